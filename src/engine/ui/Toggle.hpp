// A switch that a touch turns on and off; in a group, one at a time is on.
#pragma once
#include <vector>

#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

class Toggle;

class ToggleGroup : public Component {
public:
    bool allowSwitchOff = false;  // a touch on the toggle that is on turns it off, so that none is on
    FIELDS(allowSwitchOff)

    const std::vector<Toggle*>& toggles() const { return toggles_; }  // those that are active
    Toggle* selected() const;                                         // null if none is on

private:
    friend class Toggle;
    std::vector<Toggle*> toggles_;
};

class Toggle : public Selectable, public ClickHandler, public SubmitHandler {
public:
    Ref<Graphic> graphic;  // shown while it is on
    Event<bool> onValueChanged;

    bool isOn() const { return isOn_; }
    void SetIsOn(bool on, bool tell = true);  // listeners are called only on a change
    ToggleGroup* group() const { return group_.get(); }
    void SetGroup(ToggleGroup* group);

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnAnimated() override { ShowValue(); }

private:
    void Join();
    void Leave();
    void ShowValue();

    bool isOn_ = false;
    Ref<ToggleGroup> group_;

    FIELDS_OF(Selectable, isOn_, group_, graphic, onValueChanged)
    OPTIONAL(group, graphic, targetGraphic)
};

}  // namespace Engine
