// Five seconds to bring the fallen fighter back, for a video or for diamonds ("BattleRevivalView").
#pragma once
#include "app/screens/battle/pause/BattleRevivalProperties.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune::UI {

class BattleRevivalVC : public AWindowController<BattleRevivalProperties> {
public:
    Button* BackButton() const override { return nullptr; }  // no back key, so that nobody gives up by accident
    void Update() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { isStartCD = false; }

private:
    void ShowTime();
    void Count(bool isRunning);
    void OnWatchVideoBtnClick();
    void OnVideoEnd(bool isRewarded);
    void OnDiamondBtnClick();
    void OnCloseBtnClick();
    void Close();

    Ref<Animation> m_Count;
    Ref<Image> m_WaitCDProgress;
    Ref<Text> m_CDText, m_DiamondText;
    Ref<Button> m_WatchVideoBtn, m_DiamondBtn, m_CloseBtn;
    float totalCDTime = 5;
    FIELDS_OF(AWindowController, m_Count, m_WaitCDProgress, m_CDText, m_DiamondText, m_WatchVideoBtn, m_DiamondBtn, m_CloseBtn, totalCDTime)

    float curCDTime = 0;  // seconds left
    bool isStartCD = false;
};

}  // namespace Kestrune::UI
