// A text in the interface, in Chinese, Latin and whatever else the game's fonts hold.
// Colour tags may be nested: "<color=red>12</color> of 30", also <color=#EF382C> and <color=EF382C>.
#pragma once
#include <string>

#include "engine/ui/Alignment.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/TextLayout.hpp"

namespace Engine {

class Text : public Graphic, public LayoutSized {
public:
    std::string text;
    int fontSize = 34;
    bool bold = false;
    Alignment alignment = Alignment::MiddleCenter;
    bool wrap = true;      // else only line ends in the text begin a new line
    bool richText = true;  // whether tags are read
    float lineSpacing = 1;
    int bestFit = 0;  // above 0: the text shrinks down to this size until it fits into its rectangle

    float outline = 0;  // width in canvas units
    Color outlineColor{0, 0, 0, 0.8f};
    Vector2 shadow{0};  // how far it lies from the text; y up
    Color shadowColor{0, 0, 0, 0.5f};
    FIELDS_OF(Graphic, text, fontSize, bold, alignment, wrap, richText, lineSpacing, bestFit, outline, outlineColor, shadow, shadowColor)

    // Of the text as it is now, also on inactive objects.
    float preferredWidth() const;   // in as few lines as possible
    float preferredHeight() const;  // in lines as wide as the rectangle

    // The lines and characters as they are drawn. Their origin is the rectangle's upper left corner.
    const TextLayout& layout() const;

    const std::shared_ptr<const Texture>& texture() const override { return Font::Glyphs(); }
    Rect Bounds() const override;
    void FillBelow(DrawList& list) override;
    void Fill(DrawList& list) override;
    bool AlignsToPixels() const override { return true; }
    LayoutSizes layoutSizes() const override;

private:
    TextStyle Style() const;
    void AddGlyphs(DrawList& list, Vector2 offset, float outline, const Color* color) const;

    mutable TextLayout layout_, unlimited_;
};

}  // namespace Engine
