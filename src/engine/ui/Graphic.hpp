// The base of all that the interface draws. Its fields are read in every frame, so it is enough to change them.
// By itself it draws nothing but can be touched: an invisible touch area or blocker.
#pragma once
#include <memory>
#include <vector>

#include "engine/graphics/DrawList.hpp"
#include "engine/scene/Component.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Engine {

class Canvas;

class Graphic : public Component {
public:
    static constexpr bool needsRect = true;

    Color color;
    bool raycastTarget = true;           // also while it is transparent
    std::shared_ptr<Material> material;  // null: the usual look
    FIELDS(color, raycastTarget, material)
    OPTIONAL(material)

    void SetAlpha(float alpha) { color.a = alpha; }

    // Fades to a tint that is multiplied with the colour: how buttons show their state. Runs on unscaled time.
    void FadeTint(Color tint, float seconds);
    Color tint() const { return tint_; }

    RectTransform& rectTransform() const { return *transform().asRect(); }
    Rect rect() const { return rectTransform().rect(); }

    // --- For those who make graphics -----------------------------------------------------------------
    // The picture that all its quads are cut from; null: plain colour.
    virtual const std::shared_ptr<const Texture>& texture() const;
    // What it covers, in its own space. What lies outside may be left out of the picture.
    virtual Rect Bounds() const { return rect(); }
    // Adds its quads, in its own space. Those of FillBelow come first and are left alone by effects.
    virtual void Fill(DrawList&) {}
    virtual void FillBelow(DrawList&) {}
    // Whether its own origin is moved to a whole pixel of the screen.
    virtual bool AlignsToPixels() const { return false; }

private:
    friend class Canvas;
    void StepFade();

    Color tint_ = Color::white, tintFrom_, tintTo_ = Color::white;
    float fadeTime_ = 0, fadeSeconds_ = 0;
};

// Changes what the graphic on the same object has filled in, each time it is drawn.
class MeshEffect : public Component {
public:
    // Three vertices a triangle. Texts have six for every visible character, in reading order.
    virtual void Modify(std::vector<DrawVertex>& triangles) = 0;
};

}  // namespace Engine
