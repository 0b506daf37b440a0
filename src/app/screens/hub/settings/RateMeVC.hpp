// Asks whether the player likes the game, and thanks him with a gift. Only the first thing of the gift's drop group counts.
#pragma once
#include "config/tables/BaseConfig.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct RateMeProperties : WindowProperties {
    const BaseConfig* baseConfig = nullptr;
    IUserDataProxy* userData = nullptr;
};

class RateMeVC : public AWindowController<RateMeProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void ShowSecondBox();
    void GoRate();
    void GetReward();
    ItemDropBundle Reward() const;  // an empty one if the table has none

    Ref<SceneObject> m_FirstBox, m_SecondBox;
    Ref<Button> m_YesBtn1, m_YesBtn2;
    Ref<Image> m_RewardIcon;
    Ref<Text> m_RewardCountText;
    FIELDS_OF(AWindowController, m_FirstBox, m_SecondBox, m_YesBtn1, m_YesBtn2, m_RewardIcon, m_RewardCountText)
};

}  // namespace Kestrune
