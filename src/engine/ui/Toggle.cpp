#include "engine/ui/Toggle.hpp"

#include <algorithm>

namespace Engine {

COMPONENT(ToggleGroup, Component)
COMPONENT(Toggle, Selectable)

Toggle* ToggleGroup::selected() const {
    const auto found = std::find_if(toggles_.begin(), toggles_.end(), [](const Toggle* toggle) { return toggle->isOn(); });
    return found == toggles_.end() ? nullptr : *found;
}

void Toggle::SetIsOn(bool on, bool tell) {
    if (on == isOn_) return;
    isOn_ = on;
    ShowValue();
    // The others are switched off first, so that a listener finds only this one on.
    if (on && group_ && isActiveAndEnabled()) {
        const std::vector<Toggle*> others = group_->toggles_;
        for (Toggle* other : others)
            if (other != this) other->SetIsOn(false, tell);
    }
    if (tell) onValueChanged.Invoke(on);
}

void Toggle::SetGroup(ToggleGroup* group) {
    Leave();
    group_ = group;
    if (isActiveAndEnabled()) Join();
}

void Toggle::Join() {
    if (!group_) return;
    if (isOn_ && group_->selected()) SetIsOn(false);
    group_->toggles_.push_back(this);
}

void Toggle::Leave() {
    if (group_) std::erase(group_->toggles_, this);
}

void Toggle::OnPointerClick(PointerEvent& event) {
    if (event.button == MouseButton::Left) OnSubmit();
}

void Toggle::OnSubmit() {
    if (!isActiveAndEnabled() || !IsInteractable()) return;
    if (isOn_ && group_ && !group_->allowSwitchOff) return;
    SetIsOn(!isOn_);
}

void Toggle::OnEnable() {
    Selectable::OnEnable();
    Join();
    ShowValue();
}

void Toggle::OnDisable() {
    Leave();
    Selectable::OnDisable();
}

void Toggle::ShowValue() {
    if (graphic) graphic->SetEnabled(isOn_);
}

}  // namespace Engine
