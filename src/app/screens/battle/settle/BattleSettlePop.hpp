// What the windows after a battle share: figures that count up, things won that appear one after the other, the way home.
#pragma once
#include <vector>

#include "app/screens/battle/settle/BattleSettleProperties.hpp"
#include "app/screens/battle/settle/BattleSummaryInfo.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/ui/Button.hpp"
#include "stage/model/BattleData.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/BattleItemInfo.hpp"

namespace Kestrune::UI {

class BattleSettlePop : public AWindowController<BattleSettleProperties> {
public:
    Button* BackButton() const override { return returnBtn.get(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    virtual void Fill();  // once per battle, not again when a pop-up above the window closes

    Data::BattleData& battleData() const { return *Properties().battleData; }
    int32_t waveCount() const { return battleData().currWaveIndex + 1; }

private:
    void FillSummary();
    void FillRewards();
    void ShowRewardItem();         // called with each change of the animated values
    void ShowModuleItem();         // sent by the clip that drives these values
    void OnApplyAnimProperties();  // if the template binds it: things won come one after the other, and shares count up
    void RevealAll(Transform& row);
    void Reveal(SceneObject& item);
    void OnInTransitionFinished(IUIScreenController*);

    Ref<AnimatableComponent> animatableComp;
    Curve itemAnimCurve;
    Ref<BattleSummaryInfo> summaryPart;
    Ref<BattleItemInfo> itemCellTemplate;
    Ref<Transform> itemRoot, moduleItemRoot;
    Ref<RectTransform> modules;
    Ref<Button> returnBtn, restartBtn;  // a restart costs no energy
    FIELDS_OF(AWindowController, animatableComp, itemAnimCurve, summaryPart, itemCellTemplate, itemRoot, moduleItemRoot, modules, returnBtn, restartBtn)
    OPTIONAL(restartBtn)
    MESSAGES(ShowModuleItem, OnApplyAnimProperties)

    bool isPopedAchieveReward = false;
    bool isBarMoved = false;
};

}  // namespace Kestrune::UI
