/*
 * Keeps the indices of the selected toggles in selected_ and makes the toggles follow. A touch on
 * a toggle, Select and Unselect all end in HandleToggleChange, which applies the group's rules and
 * passes each change through SetToggle. Join must have filled m_OwnedToggles before an index means
 * anything, so the lookups call it first.
 */
#include "ui/widgets/UIToggleGroup.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"

namespace Quillmere::UIFramework {

COMPONENT(UIToggleGroup, Component)

// Finds the toggles. A screen may need its tabs before the group's Awake.
void UIToggleGroup::Join() {
    if (std::exchange(hasJoined_, true)) return;
    if (m_OwnedToggles.empty())
        for (UIToggleBase* toggle : object().AllBelow<UIToggleBase>(true)) m_OwnedToggles.push_back(toggle);
    for (const Ref<UIToggleBase>& toggle : m_OwnedToggles)
        if (toggle) toggle->SetGroup(this);
}

// Selects the default toggle, unless code has already chosen another one.
void UIToggleGroup::Start() {
    if (isChosen_) return;
    // Goes past HandleToggleChange, so the group's onChanged stays silent here; a default of -1
    // selects none.
    for (int i = 0; i < int(m_OwnedToggles.size()); ++i) SetToggle(i, i == m_DefaultSelected);
}

const std::vector<Ref<UIToggleBase>>& UIToggleGroup::ownedToggles() {
    Join();
    return m_OwnedToggles;
}

UIToggleBase* UIToggleGroup::ToggleAt(int index) { return index >= 0 && index < int(ownedToggles().size()) ? m_OwnedToggles[size_t(index)].get() : nullptr; }

int UIToggleGroup::ToggleIndexOf(const UIToggleBase& toggle) {
    const auto found = std::find_if(ownedToggles().begin(), ownedToggles().end(), [&](const Ref<UIToggleBase>& owned) { return owned == &toggle; });
    return found == m_OwnedToggles.end() ? -1 : int(found - m_OwnedToggles.begin());
}

bool UIToggleGroup::IsSelected(int index) const { return Contains(selected_, index); }

void UIToggleGroup::Select(int index) {
    if (!IsSelected(index)) HandleToggleChange(index);
}

void UIToggleGroup::Unselect(int index) {
    if (IsSelected(index)) HandleToggleChange(index);
}

void UIToggleGroup::HandleToggleChange(int toggleIdx) {
    // A toggle that isn't in the list comes with index -1 and ends here.
    if (!ToggleAt(toggleIdx)) return;
    const bool turnsOn = !IsSelected(toggleIdx);
    const bool isLast = m_RequiredSelection && selected_.size() < 2;
    // With 0 on and single choice, a touch on 2 switches 0 off, then 2 on; a second touch on 2
    // changes nothing while a selection is required.
    if (turnsOn && !m_AllowMultiselection && selectedIndex() >= 0) SetToggle(selectedIndex(), false);
    if (turnsOn || !isLast) SetToggle(toggleIdx, turnsOn);
    isChosen_ = true;
    onChanged.Invoke(selectedIndex());
}

void UIToggleGroup::SetToggle(int index, bool selected) {
    // Erasing first keeps an index from standing in the list twice.
    std::erase(selected_, index);
    if (selected) selected_.push_back(index);
    if (UIToggleBase* toggle = ToggleAt(index)) toggle->SetSelectedNo(selected);
}

}  // namespace Quillmere::UIFramework
