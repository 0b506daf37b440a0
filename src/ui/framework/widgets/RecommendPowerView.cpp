/*
 * Shows a power value, with gradient colours chosen by rank.
 */
#include "ui/framework/widgets/RecommendPowerView.hpp"

namespace Kestrune::UI {

COMPONENT(RecommendPowerView, Component)

void RecommendPowerView::SetPower(int64_t value, int rank) {
    m_PowerValueText->text = std::to_string(value);
    // Ranks count from 1: with three entries, 1 to 3 are valid, while 0 or 4 keeps the earlier
    // colours.
    if (rank < 1 || rank > int(m_Ranks.size())) return;
    m_GradientText->OneColor = m_Ranks[size_t(rank - 1)].beginColor;
    m_GradientText->TwoColor = m_Ranks[size_t(rank - 1)].endColor;
}

}  // namespace Kestrune::UI
