// What a piece of equipment does, and what its next step adds: the three lines that its windows show.
//   EquipAttributes(*piece).ShowIn(*m_AttrPointValueText, *m_AttrPointValueText2, *m_AttrPointValueText3);
#pragma once
#include "config/tables/EquipData.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class EquipAttributes {
public:
    explicit EquipAttributes(const EquipData::CompEntity& piece);

    // Lines that the piece has no use for are hidden.
    void ShowIn(TextLocalization& points, TextLocalization& speed, TextLocalization& effect) const;

    // The level that is told to the player, and the last one: within the rating.
    static std::pair<int32_t, int32_t> GetShownLevel(const EquipData::CompEntity& piece);

    std::string PointsName() const;
    int32_t PointsAt(const AttributeLevel* row) const;  // attack or HP at a level, as the player has it; 0 without a row

private:
    float ExactPointsAt(const AttributeLevel* row) const;
    void ShowSpeed(TextLocalization& line) const;
    void ShowEffect(TextLocalization& line) const;
    float DamagePerSecond(const AttributeLevel* row) const;

    const EquipData::CompEntity& piece_;
    int32_t weaponPart_ = 0;
    float frequency_ = 0, addition_ = 0;  // of its bullets
};

}  // namespace Kestrune::UI
