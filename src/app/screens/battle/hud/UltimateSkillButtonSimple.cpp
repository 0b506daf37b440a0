/*
 * Draws one skill as a button and hands a tap on to the callback given with it. SetData draws name
 * and icons once and computes the first progress; from then on the button follows the points only
 * through calls of UpdateProgress. Without a skill the widgets stay as they are and a tap does
 * nothing.
 */
#include "app/screens/battle/hud/UltimateSkillButtonSimple.hpp"

#include "config/GameConst.hpp"
#include "config/tables/BattleConfig.hpp"
#include "engine/core/Format.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(UltimateSkillButtonSimple, Component)

static constexpr float release = 100;  // points for one use

void UltimateSkillButtonSimple::SetData(std::shared_ptr<UltimateSkillData> skill, Release releaseSkill) {
    skillData = std::move(skill);
    releaseSkillAction = std::move(releaseSkill);
    UpdateDisplay();
    UpdateProgress(true);
    // Removed before it is added, so that a second SetData does not make one tap release the skill
    // twice.
    releaseBtn->onClick.RemoveListener(this, &UltimateSkillButtonSimple::OnClick);
    releaseBtn->onClick.AddListener(this, &UltimateSkillButtonSimple::OnClick);
}

void UltimateSkillButtonSimple::UpdateDisplay() {
    if (!skillData) return;
    if (nameText) nameText->text = TextLocalization::GetLocalization(skillData->def->name);
    const auto show = [](Image& image, const std::string& name) {
        image.sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLING, name);
        image.SetNativeSize();
    };
    show(*activeIconImg, skillData->def->iconRes);
    show(*deactiveIconImg, skillData->def->deactiveIconRes);
}

void UltimateSkillButtonSimple::UpdateProgress(bool calcProgress) {
    if (!skillData) return;
    const float points = skillData->powerPoint, limit = float(skillData->def->pointLimit);
    // Without calcProgress the slider and the readiness below keep the last computed share.
    if (calcProgress) progressValue = points / limit;
    progressSlider->SetValue(progressValue);
    // Shows the way to the next use only: 250 points are 2.5 uses, which reads as 50%.
    progressText->text = Format("{0:P1}", std::fmod(points / release, 1.0f));
    progressText->SetEnabled(points < limit);
    // With a limit of 300 the button is ready from a share of 1/3, which is 100 points.
    const bool isReady = progressValue >= release / limit;
    for (const Ref<Graphic>& graphic : activeGraphics) graphic->SetEnabled(isReady);
    for (const Ref<Graphic>& graphic : deactiveGraphics) graphic->SetEnabled(!isReady);
}

void UltimateSkillButtonSimple::OnClick() {
    if (skillData) releaseSkillAction(skillData);
}

}  // namespace Kestrune::UI
