/*
 * Runs one gift's card from waiting to ready to opened. Init binds the gift and the opener,
 * Refresh works out from the player's record whether it can be opened, and a click starts the
 * video whose end calls the opener. Init must come before a click, which reads the gift.
 */
#include "app/screens/hub/daily/DailyGiftItemView.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune {

COMPONENT(DailyGiftItemView, Component)

AdPoint DailyGiftItemView::GetCurAdPoint(DailyGiftType type) {
    if (type == DailyGiftType::diamond) return AdPoint::DailyGiftDiamond;
    return type == DailyGiftType::resource ? AdPoint::DailyGiftResource : AdPoint::DailyGiftStar;
}

void DailyGiftItemView::Init(const DailyGiftTemplate& shown, const IUserDataProxy& player, Opener openBox) {
    gift = &shown;
    openGiftBox = std::move(openBox);
    m_NameText->SetKey(shown.name_key, true);
    m_IconImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_DAILYGIFT, shown.iconRes);
    m_Btn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    m_GetObj->SetActive(false);  // its appearance is reported anew each time the window opens
    Refresh(player);
}

// All gifts share one pause, which begins when any of them is opened.
void DailyGiftItemView::Refresh(const IUserDataProxy& player) {
    // A refresh may reach a card that has not been given its gift yet.
    if (!gift) return;
    const int32_t remainCount = gift->openCount - player.GetDailyGiftOpenCount(gift->id);
    // With a pause of 300 seconds and the last gift opened 200 seconds ago, 100 remain, shown as 1
    // and 40. The max keeps a pause long past at zero, which the test for ready relies on.
    const int32_t remainTime = std::max(0, GameConst::DAILY_GIFT_INTERVAL_TIME + player.LastDailyGiftTime() - AppData::nowUtcSec());
    const std::string clock = TextLocalization::FormatLocalization("daily_left_clock", remainTime / 60, remainTime % 60);
    m_LeftCountText->text = TextLocalization::FormatLocalization("daily_left_count", remainCount);
    m_CantGetText->text = remainCount > 0 ? TextLocalization::FormatLocalization("daily_left_time", clock) : TextLocalization::GetLocalization("daily_count_exhausted");
    SetReady(remainCount > 0 && remainTime == 0);
}

void DailyGiftItemView::SetReady(bool isReady) {
    // Refresh comes again and again, so the button is reported only when it changes from hidden to
    // shown. The test must stand before SetActive, which would wipe out the difference.
    if (isReady && !m_GetObj->activeSelf()) AnalyticsProxy::TrackAdBtnShow(GetCurAdPoint(gift->type));
    m_GetObj->SetActive(isReady);
    m_CantGetObj->SetActive(!isReady);
    m_Btn->interactable = isReady;
}

void DailyGiftItemView::OnBtnClick() { AdManagerBase::Inst().ShowRewardAd(GetCurAdPoint(gift->type), {this, &DailyGiftItemView::OnVideoEnd}); }

void DailyGiftItemView::OnVideoEnd(bool isRewarded) {
    // A video without reward changes nothing, and the gift can be tried again.
    if (isRewarded) openGiftBox(gift);
}

}  // namespace Kestrune
