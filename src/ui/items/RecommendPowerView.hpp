// The combat power that a stage asks for, coloured by how the player's compares.
#pragma once
#include <vector>

#include "engine/ui/Text.hpp"
#include "ui/graphics/GradientText.hpp"

namespace Kestrune::UI {

class RecommendPowerView : public Component {
public:
    struct RankData {
        Color beginColor, endColor;
        FIELDS(beginColor, endColor)
    };

    // rank: 1 the player is stronger, 2 equal, 3 weaker; others keep the colours.
    void SetPower(int64_t value, int rank);

private:
    void TakeDefaults();  // a screen may call SetPower before Awake

    Ref<Text> m_PowerValueText;
    Ref<GradientText> m_GradientText;  // none: the one on the text
    std::vector<RankData> m_Ranks;     // none: green, yellow, red
    FIELDS(m_PowerValueText, m_GradientText, m_Ranks)
    OPTIONAL(m_GradientText)
};

}  // namespace Kestrune::UI
