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

    // The level that the player is told, and the highest one; both are counted within the rating.
    static std::pair<int32_t, int32_t> GetShownLevel(const EquipData::CompEntity& piece);

    int32_t PointsAt(const AttributeLevel* row) const;  // attack or HP at that level, with the player's bonuses; 0 without a row

private:
    std::string PointsName() const;
    float ExactPointsAt(const AttributeLevel* row) const;
    void ShowSpeed(TextLocalization& line) const;
    void ShowEffect(TextLocalization& line) const;
    float DamagePerSecond(const AttributeLevel* row) const;

    const EquipData::CompEntity& piece_;
    int32_t weaponPart_ = 0;
    float frequency_ = 0, addition_ = 0;  // of a weapon: shots a second, and what its attack is multiplied with
};

}  // namespace Kestrune::UI
