// A sprite in the interface: icons, panels, bars. Without a sprite it is a plain rectangle.
#pragma once
#include "engine/core/Enum.hpp"
#include "engine/graphics/Sprite.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Layout.hpp"

namespace Engine {

class Image : public Graphic, public LayoutSized {
public:
    MEMBER_ENUM(Type,
                Simple,                                                                             // stretched
                Sliced,                                                                             // its border keeps its size, the rest is stretched
                Filled)                                                                             // only fillAmount of it shows
    MEMBER_ENUM(FillMethod, FromLeft, FromRight, FromBottom, FromTop, Clockwise, Counterclockwise)  // the last two begin at the top

    std::shared_ptr<const Sprite> sprite;
    std::shared_ptr<const Sprite> overrideSprite;  // shown in place of `sprite` while it is set
    Type type = Type::Simple;
    FillMethod fillMethod = FillMethod::FromLeft;
    float fillAmount = 1;
    bool preserveAspect = false;  // not for sliced ones
    FIELDS_OF(Graphic, sprite, type, fillMethod, fillAmount, preserveAspect)
    OPTIONAL(sprite, material)

    const std::shared_ptr<const Sprite>& shownSprite() const { return overrideSprite ? overrideSprite : sprite; }
    Vector2 nativeSize() const;  // in canvas units
    void SetNativeSize();        // takes the size of its sprite

    const std::shared_ptr<const Texture>& texture() const override;
    void Fill(DrawList& list) override;
    LayoutSizes layoutSizes() const override;

private:
    float unitsPerPixel() const;  // of the sprite
    Rect DrawnRect() const;
    void FillSliced(DrawList& list, const Rect& box, Vector4 uv) const;
    void FillPart(DrawList& list, const Rect& box, Vector4 uv) const;
    void FillRound(DrawList& list, const Rect& box, Vector4 uv, float amount) const;
};

// Any texture, or a part of it: previews that a camera draws, downloaded pictures.
class QuadGraphic : public Graphic {
public:
    std::shared_ptr<const Texture> OverrideTexture;
    Rect UVRect{0, 0, 1, 1};  // from the texture's lower left corner, as fractions
    FIELDS_OF(Graphic, OverrideTexture, UVRect)
    OPTIONAL(OverrideTexture, material)

    const std::shared_ptr<const Texture>& texture() const override { return OverrideTexture; }
    void Fill(DrawList& list) override;
};

}  // namespace Engine
