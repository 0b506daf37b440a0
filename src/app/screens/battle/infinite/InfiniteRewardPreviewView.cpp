/*
 * Fills a list with one row for each entry of the stage table's infinite rewards, and closes the
 * window on the button. The view gives each row a pointer to its entry; the row's OnCommitData
 * reads it back, writes the wave and clones a cell for each reward.
 */
#include "app/screens/battle/infinite/InfiniteRewardPreviewView.hpp"

#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune::UI {

COMPONENT(InfiniteRewardPreviewView, WindowController)
COMPONENT(InfiniteRewardPreviewItemView, UIListItemViewBase)

SCREEN_BINDER(InfiniteRewardPreviewProperties& props) { props.stageConfig = DataManager::Instance().stageConfig.get(); }

void InfiniteRewardPreviewView::AddListeners() { m_SureBtn->onClick.AddListener(this, &InfiniteRewardPreviewView::OnSureBtnClick); }

void InfiniteRewardPreviewView::OnPropertiesSet() {
    m_List->Init();
    m_List->RemoveAllItems();
    // Rows get the address of the entry and no copy, so the table must outlive the list's items.
    for (const auto& [id, rewards] : Properties().stageConfig->infiniteRewardDic) m_List->AddItem(id, &rewards, false);
}

void InfiniteRewardPreviewView::OnSureBtnClick() { UIFrame::Main()->CloseWindow(ScreenId()); }

void InfiniteRewardPreviewItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    // The type must match the pointer that OnPropertiesSet put into the item.
    const auto* rewards = item.CustomObjectAs<const StageData::InfiniteRewardsTemplate*>();
    m_LevelText->text = TextLocalization::FormatLocalization("activity_level", rewards->wave);
    for (const ItemRewardConf& reward : rewards->rewards) {
        const ItemViewInfo info = DataManager::Instance().userDataProxy().GetItemViewInfo(reward.ToItemDropBundle());
        SceneObject& cell = Clone(*m_RewardItem, m_RewardGroup.get());
        // Cells are filled by position: the template needs an Image on its second child and a Text
        // on its third.
        cell.child(1).Get<Image>()->sprite = ResourceManager::LoadCacheSprite(info.spritePath, info.spriteName);
        cell.child(2).Get<Text>()->text = "x" + std::to_string(info.count);
        // Switched on last, so the template itself can stay inactive.
        cell.SetActive(true);
    }
}

}  // namespace Kestrune::UI
