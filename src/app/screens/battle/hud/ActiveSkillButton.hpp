// The button of the skill that the fighter has of its own. Its ring fills while the skill cools down.
#pragma once
#include <memory>

#include "battle/player/ActiveSkillData.hpp"
#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class ActiveSkillButton : public Component {
public:
    Callback<const std::shared_ptr<ActiveSkillData>&> OnClickButton;

    void SetSkillData(std::shared_ptr<ActiveSkillData> skill);
    void UpdateProgress(float progress);

    void Awake() override;
    void Update() override;

private:
    void OnClick() { OnClickButton(skillData); }

    Ref<Image> deactiveImage, activeImage, progressImage;
    Ref<Text> progressText;
    Ref<Button> button;
    FIELDS(deactiveImage, activeImage, progressImage, progressText, button)

    std::shared_ptr<ActiveSkillData> skillData;
    int shownPercent = -1;
};

}  // namespace Kestrune::UI
