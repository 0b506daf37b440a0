/*
 * Leads each change by click, submit or code through CommitSelected, which ignores a locked toggle
 * and a value that is there already. Alone, the toggle then changes itself; in a group, it leaves
 * the decision to the group.
 */
#include "ui/widgets/UIToggleBase.hpp"

namespace Quillmere::UIFramework {

COMPONENT(UIToggleBase, Selectable)

UIToggleGroup* UIToggleBase::group() const { return m_Group.get(); }

void UIToggleBase::SetGroup(UIToggleGroup* group) {
    m_Group = group;
    UpdateViewState();
}

void UIToggleBase::SetToggleLockState(bool isLock) {
    if (isLock == m_Locked) return;
    interactable = !isLock;
    m_Locked = isLock;
    UpdateViewState();
}

void UIToggleBase::CommitSelected(bool value, bool sendCallback, bool pastGroup) {
    if (value == m_Selected || m_Locked) return;
    // The group answers through SetSelectedNo, whose pastGroup keeps the call from coming back
    // here in a circle.
    if (m_Group && !pastGroup) return m_Group->HandleToggleChange(m_Group->ToggleIndexOf(*this));
    m_Selected = value;
    UpdateViewState();
    if (sendCallback) onChanged.Invoke(m_Selected);
}

void UIToggleBase::OnPointerClick(PointerEvent& event) {
    if (event.button == MouseButton::Left) OnSubmit();
}

void UIToggleBase::OnSubmit() {
    if (isActiveAndEnabled() && IsInteractable()) SetSelected(!m_Selected);
}

void UIToggleBase::OnEnable() {
    Selectable::OnEnable();
    UpdateViewState();
}

}  // namespace Quillmere::UIFramework
