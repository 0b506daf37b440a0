// The pause menu of a battle ("BattleMenuView"): what the player has collected, his settings, and the exit, which asks first.
#pragma once
#include "app/screens/battle/pause/BattleMenuProperties.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/SettingToggle.hpp"

namespace Kestrune::UI {

// The window keeps no copy of settings or battle state: each switch click goes straight to a
// setter in the properties, and the lists are filled from the getters. Whether the leave question
// is up is read from tipsWindow's active flag, with no field beside it.
class BattleMenuVC : public AWindowController<BattleMenuProperties> {
public:
    void UI_Close() override;  // however the menu closes, the fight goes on
    // While the question is up, the back key answers the question and not the menu. The object
    // stays active until its fade-out ends, so the key still goes to closeTipsBtn during that
    // short time.
    Button* BackButton() const override { return tipsWindow->activeSelf() ? closeTipsBtn.get() : closeBtn.get(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void ShowSwitches();
    void FillCards();
    void FillEquipment();
    void LayOut();
    void Leave();
    void ShowTips(bool visible);
    // Run by the end of the fade-out, since switching the object off earlier would cut the fade
    // short.
    void HideTips() { tipsWindow->SetActive(false); }
    void AskToLeave() { ShowTips(true); }
    void Stay() { ShowTips(false); }
    // The switch flips first and the setter gets what Toggle returns, so the setting follows the
    // switch. Sound and shake work the same way.
    void OnMusicClick() { Properties().setMusic(musicT->Toggle()); }
    void OnSoundClick() { Properties().setSound(soundT->Toggle()); }
    void OnShakeClick() { Properties().setShake(shakeT->Toggle()); }

    Ref<RectTransform> topContTrans;
    Ref<UIListView> rewardListView, equipListView;
    Ref<SettingToggle> musicT, soundT, shakeT;
    Ref<Button> closeBtn, exitBtn;
    Ref<SceneObject> tipsWindow, noCards;
    Ref<Button> closeTipsBtn, cancelTipsBtn, exitTipsBtn;
    FIELDS_OF(AWindowController, topContTrans, rewardListView, equipListView, musicT, soundT, shakeT, closeBtn, exitBtn, tipsWindow, noCards,
              closeTipsBtn, cancelTipsBtn, exitTipsBtn)
    MESSAGES(Stay)
};

}  // namespace Kestrune::UI
