#include "app/screens/hub/fighters/FighterDisplay.hpp"

#include "engine/core/Numbers.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

void FighterDisplay::ShowModel(PreviewGenerator* preview, QuadGraphic& graphic, int32_t fighterId) {
    if (!preview) return;
    const Rect place = graphic.rect();
    preview->Active();
    graphic.OverrideTexture = preview->SetRenderTexture(int(place.width), int(place.height));
    preview->Refresh(fighterId);
}

void FighterDisplay::ShowStars(std::span<const Ref<Image>> lit, std::span<const Ref<Image>> places, int32_t stars, const AttributeLevel* topStar) {
    const int32_t possible = topStar ? topStar->levelValue : 0;
    for (int32_t i = 0; i < int32_t(std::min(lit.size(), places.size())); ++i) {
        lit[size_t(i)]->SetEnabled(i < stars);
        places[size_t(i)]->SetEnabled(i >= stars && i < possible);
    }
}

std::string FighterDisplay::LevelText(int32_t level, const AttributeLevel* topLevel) {
    return TextLocalization::FormatLocalization("level_format", level, topLevel ? topLevel->levelValue : level);
}

namespace {

FighterStrength StrengthOf(const BattleAttribute& attribute) {
    return {TruncToInt((attribute.atkP + 1) * float(attribute.atk)), TruncToInt((attribute.hpMAXP + 1) * float(attribute.hpMAX))};
}

}  // namespace

FighterStrength FighterStrength::Of(const IUserDataProxy& player, int32_t fighterId) {
    BattleAttribute attribute;
    player.AddToAttributeWithFighter(fighterId, attribute);
    return StrengthOf(attribute);
}

FighterStrength FighterStrength::After(const IUserDataProxy& player, int32_t fighterId, const AttributeLevel& row, const AttributeLevel& next,
                                       std::span<const UnitData::FighterExtraItem* const> skills) {
    BattleAttribute attribute;
    player.AddToAttributeWithFighter(fighterId, attribute);
    attribute.atk += next.pointAtk - row.pointAtk;
    attribute.hpMAX += next.pointHpMAX - row.pointHpMAX;
    for (const UnitData::FighterExtraItem* skill : skills) {
        const UnitData::FighterExtraSkill* gained = skill->unlocked || skill->attr->unlockValue > next.levelValue ? nullptr : skill->attr->extraSkill;
        if (gained && gained->type == BattleSkillType::Attribute) attribute.Add(gained->attribute);
    }
    return StrengthOf(attribute);
}

}  // namespace Kestrune
