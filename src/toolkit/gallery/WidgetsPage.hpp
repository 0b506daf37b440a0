// The gallery's page of widgets: a list of 5,000 rows, switches and pages, counting numbers with flying coins, and the
// turning fighter. Its template is gallery/Widgets.
#pragma once
#include <vector>

#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "toolkit/widgets/ButtonPlus.hpp"
#include "toolkit/widgets/ScrollRectOnCenter.hpp"
#include "ui/graphics/PreviewGenerator.hpp"
#include "ui/list/GridView.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/CoinFlyingAnim.hpp"
#include "ui/widgets/CountingNumber.hpp"
#include "ui/widgets/UIToggleGroup.hpp"

namespace Kestrune {

// A row of the long list.
class SampleRow : public UIListItemViewBase {
public:
    // Runs the base class first, then writes name, icon and level from the item.
    void OnCommitData(ListItem& item) override;
    // Rewrites the level whatever the key is.
    void OnDataPropertyChanged(std::string_view key) override;
    void OnItemSelect() override { m_Chosen->SetActive(true); }
    void OnItemDeselect() override { m_Chosen->SetActive(false); }
    // Raises the level by one in the item's data and leaves the row's text alone.
    void UI_Upgrade();

private:
    Ref<Text> m_Name, m_About;
    Ref<Image> m_Icon;
    Ref<SceneObject> m_Chosen;
    FIELDS(m_Name, m_About, m_Icon, m_Chosen)
    MESSAGES(UI_Upgrade)
};

// Start fills the list and the grid, the tabs choose which of m_Pages is active, and the buttons
// call the UI_ methods.
class WidgetsPage : public Component {
public:
    void Start() override;

    void UI_Top() { m_Rows->ScrollTo(0); }
    // The last index is one below the count: 4999 for 5,000 rows.
    void UI_End() { m_Rows->ScrollTo(m_Rows->ItemCount() - 1); }
    void UI_Earn();
    void UI_NextFighter();

private:
    // The index is a position in m_Pages; one outside it switches all of them off.
    void ShowPage(int index);
    // The cell needs children called "Icon" and "Count".
    void ShowGem(SceneObject& cell, int index);
    void FillRows();

    Ref<UIToggleGroup> m_Tabs;
    // Must be in the order of the tabs, because ShowPage compares the tab's index with the
    // position here.
    std::vector<Ref<SceneObject>> m_Pages;
    Ref<UIListView> m_Rows;
    Ref<GridView> m_Gems;
    Ref<CountingNumber> m_Stars;
    Ref<CoinFlyingAnim> m_Coins;
    Ref<Transform> m_EarnBtn, m_StarIcon;
    Ref<QuadGraphic> m_Fighter;
    FIELDS(m_Tabs, m_Pages, m_Rows, m_Gems, m_Stars, m_Coins, m_EarnBtn, m_StarIcon, m_Fighter)
    MESSAGES(UI_Top, UI_End, UI_Earn, UI_NextFighter)

    Ref<PreviewGenerator> preview;
    // From 1 to 8. UI_NextFighter moves it on before showing it, so the first press shows
    // "Fighter02".
    int32_t fighter = 1;
};

}  // namespace Kestrune
