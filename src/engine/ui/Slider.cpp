#include "engine/ui/Slider.hpp"

#include <cmath>

namespace Engine {

COMPONENT(Slider, Selectable)

float Slider::Limit(float value) const {
    if (wholeNumbers) value = std::round(value);
    return std::isnan(value) ? minValue_ : std::clamp(value, std::min(minValue_, maxValue_), std::max(minValue_, maxValue_));
}

void Slider::SetValue(float value, bool tell) {
    value = Limit(value);
    if (value == value_) return;
    value_ = value;
    ShowValue();
    if (tell) onValueChanged.Invoke(value);
}

void Slider::SetRange(float min, float max) {
    minValue_ = min;
    maxValue_ = max;
    SetValue(value_);
    ShowValue();
}

float Slider::fraction() const { return maxValue_ == minValue_ ? 0 : Clamp01((value_ - minValue_) / (maxValue_ - minValue_)); }

void Slider::ShowValue() {
    const float part = fraction();
    if (fillImage && fillImage->type == Image::Type::Filled) fillImage->fillAmount = part;
    else if (fillImage) fillImage->rectTransform().SetAnchorMax({part, fillImage->rectTransform().anchorMax().y});
    if (handle) handle->SetAnchors({part, handle->anchorMin().y}, {part, handle->anchorMax().y});
}

void Slider::OnEnable() {
    Selectable::OnEnable();
    value_ = Limit(value_);
    ShowValue();
}

bool Slider::WantsDrag(const PointerEvent& event) const { return handle && event.button == MouseButton::Left && IsInteractable(); }

void Slider::OnPointerDown(PointerEvent& event) {
    Selectable::OnPointerDown(event);
    if (WantsDrag(event)) Follow(event);
}

void Slider::OnDrag(PointerEvent& event) {
    if (WantsDrag(event)) Follow(event);
}

void Slider::Follow(const PointerEvent& event) {
    const RectTransform* track = handle->parentRect();
    if (!track || track->size().x <= 0) return;
    SetFraction(Clamp01((track->PointToLocal(Vector3(event.position, 0)).x - track->rect().x) / track->size().x));
}

}  // namespace Engine
