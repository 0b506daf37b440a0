/*
 * Shows the cooldown of one skill and passes clicks on together with its data. Update turns the
 * elapsed time into a share each frame, and UpdateProgress derives the ring, the icons, the text
 * and the button's state from it.
 */
#include "app/screens/battle/hud/ActiveSkillButton.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(ActiveSkillButton, Component)

void ActiveSkillButton::Awake() { button->onClick.AddListener(this, &ActiveSkillButton::OnClick); }

void ActiveSkillButton::SetSkillData(std::shared_ptr<ActiveSkillData> skill) {
    skillData = std::move(skill);
    activeImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLING, skillData->activeIcon);
    deactiveImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLING, skillData->deactiveIcon);
}

// Without a skill or a cooldown the share is 1, which also avoids dividing by zero.
void ActiveSkillButton::Update() { UpdateProgress(skillData && skillData->cd > 0 ? skillData->cdElapsed / skillData->cd : 1); }

void ActiveSkillButton::UpdateProgress(float progress) {
    const float shown = std::min(progress, 1.0f);
    progressImage->fillAmount = shown;
    button->interactable = shown >= 1;
    activeImage->SetEnabled(shown >= 1);
    deactiveImage->SetEnabled(shown < 1);
    const int percent = int(std::lround(shown * 100));
    // The text is rebuilt only when the whole percent changes: 0.501 and 0.504 both give 50.
    if (percent == shownPercent) return;
    shownPercent = percent;
    progressText->text = std::to_string(percent) + "%";
}

}  // namespace Kestrune::UI
