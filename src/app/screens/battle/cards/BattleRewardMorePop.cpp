#include "app/screens/battle/cards/BattleRewardMorePop.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "config/GameConst.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardMorePop, PanelController)

SCREEN_BINDER(BattleRewardMoreProperties& props) {
    StageController* stage = StageController::Instance();
    props.doubleReward = {stage, &StageController::FinishDoubleSkillReward};
    props.SkipDoubleReward = {stage, &StageController::SkipDoubleSkillReward};
}

void BattleRewardMorePop::AddListeners() {
    continueBtn->onClick.AddListener(this, &BattleRewardMorePop::OnContinueBtnClick);
    doubleBtn->onClick.AddListener(this, &BattleRewardMorePop::OnDoubleBtnClick);
}

void BattleRewardMorePop::OnPropertiesSet() {
    SetBusy(false);
    doubleBtn->object().SetActive(Properties().doubleCardId >= 0);
    doubleBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::DoubleBattleReward);
    const BattleSkillDef* skill = Properties().doubleSkillDef;
    if (!skill) return;
    skillName->SetKey(skill->name, true);
    skillDec->SetKey(skill->describe, true);
    skillIcon->overrideSprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, skill->iconRes);
    skillIcon->SetNativeSize();
}

void BattleRewardMorePop::SetBusy(bool busy) { continueBtn->interactable = doubleBtn->interactable = !busy; }

void BattleRewardMorePop::OnContinueBtnClick() {
    if (showing()) Properties().SkipDoubleReward();
}

void BattleRewardMorePop::OnDoubleBtnClick() {
    SetBusy(true);
    AdManagerBase::Inst().ShowRewardAd(AdPoint::DoubleBattleReward, {this, &BattleRewardMorePop::OnVideoEnd});
}

void BattleRewardMorePop::OnVideoEnd(bool isRewarded) {
    SetBusy(false);
    if (!isRewarded || !showing()) return;
    AudioManager::Sound(rewardSound);
    Properties().doubleReward(Properties().doubleCardId, Properties().doubleSkillDef);
}

}  // namespace Kestrune::UI
