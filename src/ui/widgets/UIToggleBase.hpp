// A switch that is on or off, alone or in a group that decides what may change. UIToggle gives it its looks.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"

namespace Quillmere::UIFramework {

using namespace Engine;

class UIToggleGroup;

class UIToggleBase : public Selectable, public ClickHandler, public SubmitHandler {
public:
    Event<bool> onChanged;

    bool selected() const { return m_Selected; }
    void SetSelected(bool selected) { CommitSelected(selected, true, false); }   // a group may refuse
    void SetSelectedNo(bool selected) { CommitSelected(selected, true, true); }  // without asking the group
    bool locked() const { return m_Locked; }
    void SetToggleLockState(bool isLock);  // locked: nothing changes it, and it can't be touched
    UIToggleGroup* group() const;
    void SetGroup(UIToggleGroup* group);  // the group lists its toggles itself

    virtual void UpdateViewState() {}

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override;
    void OnEnable() override;

private:
    friend class UIToggleGroup;
    void CommitSelected(bool value, bool sendCallback, bool pastGroup);

    Ref<UIToggleGroup> m_Group;
    bool m_Selected = false, m_Locked = false;
    FIELDS_OF(Selectable, m_Group, m_Selected, m_Locked, onChanged)
    OPTIONAL(m_Group, targetGraphic)
};

}  // namespace Quillmere::UIFramework

namespace Kestrune {
using Quillmere::UIFramework::UIToggleBase;
}

#include "ui/widgets/UIToggleGroup.hpp"
