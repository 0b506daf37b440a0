/*
 * Lists what the player was given, one row for each bundle in the properties, and closes on a
 * click. It only displays: no reward is granted here.
 */
#include "app/screens/battle/rewards/GetRewardVC.hpp"

#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/RewardRow.hpp"

namespace Kestrune::UI {

COMPONENT(GetRewardVC, WindowController)

SAMPLE_RECORD(GetRewardProperties& record) { record.itemBundles = {{ItemType::Star, 12000}, {ItemType::Diamond, 60}, {ItemType::PlayerExp, 320}, {ItemType::Energy, 5}}; }

void GetRewardVC::AddListeners() { m_CloseBtn->onClick.AddListener(this, &GetRewardVC::CloseWindow); }

void GetRewardVC::OnPropertiesSet() {
    rewardListView->Init();
    rewardListView->RemoveAllItems();
    // The tag tells the list which kind of bundle the row carries. Neither loop checks which list
    // was filled, since an empty one adds no rows; if both had entries, the drop bundles would
    // come first.
    for (const ItemDropBundle& reward : Properties().itemDropBundles) rewardListView->AddItem(RewardViewItemInfo::dropBundleTag, reward, false);
    for (const ItemBundle& reward : Properties().itemBundles) rewardListView->AddItem(RewardViewItemInfo::itemBundleTag, reward, false);
}

void GetRewardVC::CloseWindow() { UIFrame::Main()->CloseWindow(ScreenId()); }

}  // namespace Kestrune::UI
