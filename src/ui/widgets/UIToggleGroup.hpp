// Decides which of its toggles are on: one, at most one, or any number.
//   m_Tabs->onChanged.AddListener(this, &FighterDetailVC::OnTabChanged);   // with the index; -1: none is on
#pragma once
#include <vector>

#include "ui/widgets/UIToggleBase.hpp"

namespace Quillmere::UIFramework {

class UIToggleGroup : public Component {
public:
    Event<int> onChanged;  // also when a touch on the selected one changed nothing

    bool allowMultiselection() const { return m_AllowMultiselection; }
    bool requiredSelection() const { return m_RequiredSelection; }
    int defaultSelected() const { return m_DefaultSelected; }
    const std::vector<Ref<UIToggleBase>>& ownedToggles();

    int selectedIndex() const { return selected_.empty() ? -1 : selected_.front(); }
    const std::vector<int>& selectedIndices() const { return selected_; }  // in the order in which they were selected
    UIToggleBase* selectedToggle() { return ToggleAt(selectedIndex()); }

    int ToggleIndexOf(const UIToggleBase& toggle);
    void Select(int index);
    void Unselect(int index);
    void HandleToggleChange(int toggleIdx);  // does the same as a touch on the toggle

    void Awake() override { Join(); }
    void Start() override;

private:
    void Join();
    UIToggleBase* ToggleAt(int index);
    bool IsSelected(int index) const;
    void SetToggle(int index, bool selected);

    bool m_AllowMultiselection = false;
    bool m_RequiredSelection = true;  // the last toggle that is on can't be switched off
    int m_DefaultSelected = 0;
    std::vector<Ref<UIToggleBase>> m_OwnedToggles;  // empty: all toggles below this object, in their order
    FIELDS(m_AllowMultiselection, m_RequiredSelection, m_DefaultSelected, m_OwnedToggles, onChanged)
    OPTIONAL(m_OwnedToggles)

    std::vector<int> selected_;
    bool hasJoined_ = false, isChosen_ = false;
};

}  // namespace Quillmere::UIFramework

namespace Kestrune {
using Quillmere::UIFramework::UIToggleGroup;
}
