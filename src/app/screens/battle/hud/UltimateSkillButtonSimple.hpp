// The button of the laser or bomb. What the fighter collects fills it with points; each use takes 100, and the rest stays.
#pragma once
#include <memory>
#include <vector>

#include "battle/player/UltimateSkillData.hpp"
#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class UltimateSkillButtonSimple : public Component {
public:
    using Release = Callback<const std::shared_ptr<UltimateSkillData>&>;

    void SetData(std::shared_ptr<UltimateSkillData> skill, Release release);  // null: the battle has no such skill
    void UpdateDisplay();
    void UpdateProgress(bool calcProgress);

private:
    void OnClick();

    std::vector<Ref<Graphic>> activeGraphics, deactiveGraphics;
    Ref<Image> activeIconImg, deactiveIconImg;
    Ref<Text> nameText;
    Ref<Button> releaseBtn;
    Ref<Slider> progressSlider;
    Ref<Text> progressText;
    FIELDS(activeGraphics, deactiveGraphics, activeIconImg, deactiveIconImg, nameText, releaseBtn, progressSlider, progressText)
    OPTIONAL(nameText)

    float progressValue = 0;
    std::shared_ptr<UltimateSkillData> skillData;
    Release releaseSkillAction;
};

}  // namespace Kestrune::UI
