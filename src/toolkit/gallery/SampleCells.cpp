/*
 * Waits for the configs, sets the language to English, and fills the shared cells with made-up
 * rewards, equipment and gems. The lists come from the loaded tables, so FillLists may run only
 * after InitConfigs has finished. The two toggles work on their own and just flip a state.
 */
#include "toolkit/gallery/SampleCells.hpp"

#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/RewardRow.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(SampleCells, Component)

Routine SampleCells::Load() {
    DataManager& data = DataManager::Instance();
    co_await data.InitConfigs(nullptr, 0);
    data.SetCurrLanguage("en");
    EventCenter::OnChangeLanguage.Invoke();
    const UIUtil::Counts items{{int32_t(ItemType::Star), 1200}, {int32_t(ItemType::Diamond), 30}, {int32_t(ItemType::ChestKey2), 1}}, equips{{120, 1}}, gems{{23, 2}};
    UIUtil::DisplayModulesEquips(*m_Won, *m_WonItem, &equips, &items, &gems);
    FillLists();
    ItemViewInfo day;
    day.nameKey = "item_name_star";
    day.count = 1000;
    day.spriteFullPath = "UISprite/DailyGift/gift_star";
    m_Day->Init(day);
    auto gem = std::make_shared<GemData::GemEntity>("sample", 0, 1, 3);
    // The entity gets its definition from the gem table before the slot is refreshed with it.
    gem->SetDef(*data.gemConfig);
    m_Gem->Refresh(std::move(gem), true);
    // The second slot gets no gem, to show how an empty one looks.
    m_Socket->Refresh(nullptr, false);
}

void SampleCells::FillLists() {
    const EquipConfig& config = *DataManager::Instance().equipConfig;
    m_Equipment->Init();
    for (const auto& [id, def] : config.compDefDic) {
        auto piece = std::make_shared<EquipData::CompEntity>();
        piece->compId = id;
        // Spreads the levels over the pieces so that the cells differ. With 5 levels, item counts
        // of 0, 1 and 2 give levels 1, 3 and 5. A piece without level data gets 1, which also
        // avoids a remainder by zero.
        piece->level = def.attrLevels.empty() ? 1 : int32_t(m_Equipment->ItemCount() * 7) % int32_t(def.attrLevels.size()) + 1;
        EquipExtension::SetCompDef(*piece, config);
        m_Equipment->AddItem("", piece);
    }
    m_Rewards->Init();
    for (const ItemType type : {ItemType::Star, ItemType::Diamond, ItemType::Energy, ItemType::MainModule, ItemType::FighterPiece3, ItemType::ChestKey1})
        m_Rewards->AddItem(RewardViewItemInfo::itemBundleTag, ItemBundle(type, 12), false);
}

void SampleCells::UI_Video() {
    // The flag starts as false, so the first press passes true.
    noAds = !noAds;
    m_Video->SetState(noAds);
}

}  // namespace Kestrune
