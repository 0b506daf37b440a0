// The wheel of prizes. The draw has decided before the cursor sets off: it jumps from field to field, fast at first, and stops on
// what was won. The player can't leave before he has seen it.
#pragma once
#include "config/Events.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct LuckyLotteryProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const OpenChestConfig* openChestConfig = nullptr;
    const OpenChestChanceConfig* openChestChanceConfig = nullptr;
    Question<bool, bool /*top strip*/, bool /*tabs*/> changeNavigationBarState;
    Callback<OpenChestType> StartLuckyLottery;
    Callback<const ItemBundles&> ShowRewardWindow;
    LuckyLotteryCDEvent* onLuckyLotteryCDUpdate = nullptr;
};

class LuckyLotteryView : public AWindowController<LuckyLotteryProperties> {
public:
    struct LotteryReward {
        Ref<Image> icon;
        Ref<Text> count;
        FIELDS(icon, count)
    };
    void Update() override;

private:
    static constexpr OpenChestType chest = OpenChestType::LuckyLottery;

    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    void ShowPrizes();
    void UpdateTimes();
    void OnLuckyLotteryCDUpdate(int32_t) { UpdateTimes(); }

    void OnStartBtnClick() { Properties().StartLuckyLottery(chest); }
    void OnBackBtnClick();
    void OnLuckyLotteryReward(int32_t chestId, int32_t chanceId, const ItemBundles& prize);
    void Report(const ItemBundles& prize) const;
    bool HasHiddenPrize() const { return !curRewardItemBundles.empty(); }  // the prize is drawn, but the window that shows it hasn't opened yet
    void PointCursor();
    void ShowPrizeSoon();
    void FinishLuckyLottery();

    Ref<Transform> cursorObj;
    std::vector<LotteryReward> lotteryRewards;  // in the order of rotateAngles
    Ref<Text> nextTimeText, remainTimesText;
    Ref<Button> startBtn, backBtn;
    float fastRotateDelay = 0.2f, slowRotateDelay = 0.5f;  // seconds a field
    int fastLoopCount = 4, slowLoopCount = 3;              // whole turns
    std::vector<float> rotateAngles{0, -60, -120, 180, 120, 60};
    FIELDS_OF(AWindowController, cursorObj, lotteryRewards, nextTimeText, remainTimesText, startBtn, backBtn, fastRotateDelay, slowRotateDelay, fastLoopCount,
              slowLoopCount, rotateAngles)

    bool isStartLottery = false;
    float curDelta = 0;  // since the last field
    int rotateLoopCount = 0;
    size_t curRotateIndex = 0, curRewardIndex = 0;
    std::vector<const OpenChestChanceDef*> chestChanceDefList;
    ItemBundles curRewardItemBundles;
};

}  // namespace Kestrune
