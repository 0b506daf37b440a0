// A value between two ends: a bar that fills, and a handle to drag. Without a handle it only shows its value.
#pragma once
#include "engine/core/Event.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

class Slider : public Selectable, public DragHandler {
public:
    Ref<Image> fillImage;       // a Filled image shows part of itself, any other one grows in its parent from the left
    Ref<RectTransform> handle;  // moves within its parent from left to right
    bool wholeNumbers = false;
    Event<float> onValueChanged;

    float value() const { return value_; }
    void SetValue(float value, bool tell = true);  // clamped to the range; listeners are called only on a change
    void SetRange(float min, float max);
    float fraction() const;  // 0 to 1
    void SetFraction(float fraction) { SetValue(minValue_ + (maxValue_ - minValue_) * fraction); }

    void OnPointerDown(PointerEvent& event) override;
    bool WantsDrag(const PointerEvent& event) const override;
    void OnBeginDrag(PointerEvent&) override {}
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent&) override {}
    void OnEnable() override;
    void OnAnimated() override { ShowValue(); }

private:
    float Limit(float value) const;
    void Follow(const PointerEvent& event);
    void ShowValue();

    float value_ = 0, minValue_ = 0, maxValue_ = 1;

    FIELDS_OF(Selectable, value_, minValue_, maxValue_, wholeNumbers, fillImage, handle, onValueChanged)
    OPTIONAL(handle, targetGraphic)
};

}  // namespace Engine
