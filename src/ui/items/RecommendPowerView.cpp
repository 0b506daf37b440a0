/*
 * Writes a power value and colours it by rank through a GradientText; SetPower first fills in what
 * the template left out.
 */
#include "ui/items/RecommendPowerView.hpp"

namespace Kestrune::UI {

COMPONENT(RecommendPowerView, Component)

void RecommendPowerView::TakeDefaults() {
    if (!m_GradientText) m_GradientText = &m_PowerValueText->object().GetOrAdd<GradientText>();
    if (m_Ranks.empty())
        for (const auto& [begin, end] : {std::pair("#c9ffd2", "#6fe08a"), std::pair("#fff3c9", "#ffd25e"), std::pair("#ffc2b8", "#ff6a5f")})
            m_Ranks.push_back({*ParseColor(begin), *ParseColor(end)});
}

void RecommendPowerView::SetPower(int64_t value, int rank) {
    TakeDefaults();
    m_PowerValueText->text = std::to_string(value);
    // Ranks count from 1. With the three default ranks, 0 or 4 changes the number but keeps the
    // colours set before.
    if (rank < 1 || rank > int(m_Ranks.size())) return;
    m_GradientText->OneColor = m_Ranks[size_t(rank - 1)].beginColor;
    m_GradientText->TwoColor = m_Ranks[size_t(rank - 1)].endColor;
}

}  // namespace Kestrune::UI
