/*
 * Leads from a first box to a second that shows the gift, then hands the gift over, marks the
 * player as having rated and closes. Without a gift in the tables the second box is skipped, but
 * the rest happens all the same.
 */
#include "app/screens/hub/settings/RateMeVC.hpp"

#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune {

COMPONENT(RateMeVC, WindowController)

SCREEN_BINDER(RateMeProperties& props) {
    props.baseConfig = DataManager::Instance().baseConfig.get();
    props.userData = &GameController::userDataProxy();
}

void RateMeVC::AddListeners() {
    m_YesBtn1->onClick.AddListener(this, &RateMeVC::ShowSecondBox);
    m_YesBtn2->onClick.AddListener(this, &RateMeVC::GoRate);
}

void RateMeVC::OnPropertiesSet() {
    // Both boxes are reset, because an earlier showing may have ended on the second.
    m_FirstBox->SetActive(true);
    m_SecondBox->SetActive(false);
}

ItemDropBundle RateMeVC::Reward() const {
    const BaseConfig& tables = *Properties().baseConfig;
    const ItemDropConfGroup* group = tables.GetItemDropGroup(GameConst::SCORE_REWARD_ITEM_ID);
    // A missing group, an empty one and an unknown drop all end in an empty bundle. The count is
    // the drop's minimum, not a random one, so the box and GetReward, which each ask anew, arrive
    // at the same gift.
    const ItemDropConf* drop = group && !group->DropID.empty() ? tables.itemDropDic.Find(group->DropID.front()) : nullptr;
    return drop ? ItemDropBundle{.itemId = drop->itemId, .itemCount = drop->countMin, .equipId = drop->equipId} : ItemDropBundle();
}

void RateMeVC::ShowSecondBox() {
    const ItemDropBundle reward = Reward();
    if (!reward.isItem() && !reward.isEquip()) return GoRate();
    CellIcon::Of(reward).ShowIn(m_RewardIcon.get());
    m_RewardCountText->text = std::to_string(reward.itemCount);
    m_FirstBox->SetActive(false);
    m_SecondBox->SetActive(true);
}

void RateMeVC::GoRate() {
    GetReward();
    UI_Close();
}

void RateMeVC::GetReward() {
    const ItemDropBundle reward = Reward();
    IUserDataProxy& player = *Properties().userData;
    ItemBundles items;
    EquipData::CompEntities pieces;
    // Equipment takes precedence: if the reward has a piece, an item in it is left out.
    if (reward.isEquip()) pieces.push_back(player.GenerateEquipEntity(reward.equipId, 1));
    else if (reward.isItem()) items.emplace_back(Properties().baseConfig->GetItemDef(reward.itemId)->type, reward.itemCount);
    player.CollectReward(RewardType::ForRate, false, items, pieces);
    player.SetIsRated(true);
}

}  // namespace Kestrune
