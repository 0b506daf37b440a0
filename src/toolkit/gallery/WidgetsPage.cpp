/*
 * Fills a list with 5,000 rows and a grid with 300 cells, switches pages by tab, and shows a
 * fighter through a render texture. Start sets everything up and ends by showing the page of the
 * default tab. A row's level lives in the item's data: UI_Upgrade changes it there, and
 * OnDataPropertyChanged alone writes it to the text.
 */
#include "toolkit/gallery/WidgetsPage.hpp"

#include "engine/core/Format.hpp"
#include "engine/scene/Scene.hpp"

namespace Kestrune {

COMPONENT(SampleRow, UIListItemViewBase)
COMPONENT(WidgetsPage, Component)

// --- The long list -------------------------------------------------------------------------------------------

void SampleRow::OnCommitData(ListItem& item) {
    static constexpr const char* icons[] = {"main_1", "missile_3", "uav_2", "armor_4", "laser_2", "assist_1", "bomb_2"};
    UIListItemViewBase::OnCommitData(item);
    m_Name->text = item.Caption();
    // The remainder must match the seven icons: item 6 gets "bomb_2", item 7 "main_1" again.
    m_Icon->sprite = Sprite::Load(std::string("EquipComp/") + icons[item.ItemIndex() % 7]);
    // A newly bound row has to write its level too; the key doesn't matter, as the method ignores
    // it.
    OnDataPropertyChanged("tag");
}

void SampleRow::OnDataPropertyChanged(std::string_view) { m_About->text = Format("Level {0}", Data()->IntTag()); }

void SampleRow::UI_Upgrade() { Data()->SetIntTag(Data()->IntTag() + 1); }

void WidgetsPage::FillRows() {
    m_Rows->Init();
    // The third argument runs through 1 to 9: piece 1 has 2, piece 8 has 9, piece 9 has 1.
    for (int i = 1; i <= 5000; ++i) m_Rows->AddItem(Format("Piece {0}", i), "", i % 9 + 1, true);
}

// --- The page ------------------------------------------------------------------------------------------------

void WidgetsPage::Start() {
    m_Tabs->onChanged.AddListener(this, &WidgetsPage::ShowPage);
    preview = Scene::FindFirst<PreviewGenerator>(true);
    FillRows();
    // Set before Init, so that it is in place for whatever cells Init fills.
    m_Gems->onUpdateItem = {this, &WidgetsPage::ShowGem};
    m_Gems->Init(300);
    ShowPage(m_Tabs->defaultSelected());
}

void WidgetsPage::ShowPage(int index) {
    for (size_t i = 0; i < m_Pages.size(); ++i) m_Pages[i]->SetActive(int(i) == index);
    if (!preview) return;
    // The pages must be switched before this test, which depends on whether the fighter's page is
    // now active.
    if (!m_Fighter->object().activeInHierarchy()) return preview->Deactive();
    preview->Active();
    const Vector2 size = m_Fighter->rect().size();
    m_Fighter->OverrideTexture = preview->SetRenderTexture(int(size.x), int(size.y));
}

void WidgetsPage::ShowGem(SceneObject& cell, int index) {
    // Fifteen pictures in turn: index 7 gives gem_2_3, and index 15 is back at gem_1_1.
    cell.transform().Find("Icon")->Get<Image>()->sprite = Sprite::Load(Format("GemsAtlas/gem_{0}_{1}", index / 5 % 3 + 1, index % 5 + 1));
    cell.transform().Find("Count")->Get<Text>()->text = std::to_string(index + 1);
}

void WidgetsPage::UI_Earn() {
    constexpr int coins = 12;
    m_Coins->FlyCoin(m_EarnBtn->position(), m_StarIcon->position(), 1, 0.6f, coins);
    m_Stars->ChangeTo(1250, 1.2f, true);
}

void WidgetsPage::UI_NextFighter() {
    // Stays within 1 to 8, as 8 is followed by 1.
    fighter = fighter % 8 + 1;
    preview->Show(Format("Fighter{0:D2}", fighter));
}

}  // namespace Kestrune
