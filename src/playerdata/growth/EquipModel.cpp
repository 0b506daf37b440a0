/*
 * Works out what worn equipment contributes to a fight: emitting presets, attack per second,
 * attributes and shooter buffs. A shooter part is turned into a place through the config, the
 * place into a component through the user data, and the component's definition names the preset
 * whose rate and attack share feed the damage sums. Nothing is cached here, so results follow the
 * records at the time of the call. The enhancement factor from talents is asked of the proxy
 * whenever an equipment value is scaled.
 */
#include "playerdata/growth/EquipModel.hpp"

#include <algorithm>

#include "battle/patterns/EmittingSystemPreset.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

using EquipData::CompEntity;

void EquipModel::GetEmittingPresetAttackValue(const EquipData::CompDef& comDef, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const {
    atkFreq = atkAddition = 0;
    const std::vector<std::string>& presets = comDef.defaultEmittingPresets;
    // Both outputs are already 0 here, so a bad index, an empty name or a preset that doesn't load
    // leaves the component with no attack, and callers need no check of their own.
    if (emittingSysIndex < 0 || size_t(emittingSysIndex) >= presets.size() || presets[size_t(emittingSysIndex)].empty()) return;
    const auto preset = EmittingSystemPreset::Load(presets[size_t(emittingSysIndex)]);
    if (!preset) return;
    // An ultimate weapon is fired by hand.
    atkFreq = comDef.compType == EquipData::CompType::UltimateSkill ? 1 : preset->bulletNumPerSec();
    atkAddition = preset->m_atkAddition;
}

void EquipModel::GetEntityAttackValue(const CompEntity* entity, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const {
    atkFreq = atkAddition = 0;
    if (entity && entity->ownerDef) GetEmittingPresetAttackValue(*entity->ownerDef, emittingSysIndex, atkFreq, atkAddition);
}

// The piece's own level is looked up when none is passed, and without any level the definition's
// base attack still counts. With 40 from the level, 60 from the definition, a share of 0.5, 4
// shots a second and an enhancement of 1.2 the result is 1.2 * (100 * 0.5 * 4) = 240.
float EquipModel::GetEntityAPS(const CompEntity* compEntity, int32_t emittingSysIndex, const AttributeLevel* level) const {
    if (!compEntity || !compEntity->ownerDef) return 0;
    if (!level) level = EquipExtension::GetAttrLevel(*compEntity);
    const int32_t atk = SaturatingAdd(level ? level->pointAtk : 0, compEntity->ownerDef->defaultAttribute.atk);
    float freq, addition;
    GetEntityAttackValue(compEntity, emittingSysIndex, freq, addition);
    return modelProxy.GetEquipEnhancedValueWithTalent() * (float(atk) * addition * freq);
}

float EquipModel::GetEntityAPS(const CompEntity* compEntity, int32_t emittingSysIndex, const BattleAttribute& attribute, const ShooterBuff& buff) const {
    float freq, addition;
    GetEntityAttackValue(compEntity, emittingSysIndex, freq, addition);
    // The two percentages are summed before they multiply: 0.2 and 0.3 give a factor of 1.5, not
    // 1.2 * 1.3.
    const float atk = (attribute.atkP + 1 + buff.atkP) * float(SaturatingAdd(attribute.atk, buff.atk));
    // Of the two rates just the larger counts, so 0.2 and 0.5 speed the fire up by 1.5 and not by
    // 1.7.
    return freq * (addition * atk) * (std::max(buff.atkRate, buff.loopRate) + 1);
}

float EquipModel::GetUsedEntityAPS(EmittingPartType emittintPartType) const {
    int32_t index;
    // GetPlaceId also fills index, the shooter's position within that place, which picks the
    // preset in the last step.
    const auto entity = userData.GetUsedEquipEntity(config.GetPlaceId(emittintPartType, index));
    if (!entity) return 0;
    BattleAttribute attribute;
    modelProxy.AddToAttributesWithTalent(attribute);
    modelProxy.AddToAttributeWithFighter(userData.UsedFighterId(), attribute);
    ShooterBuff buff;
    modelProxy.AddToShooterBuffWithFighter(userData.UsedFighterId(), emittintPartType, entity->compId, buff);
    AddToShooterBuffWithEquip(emittintPartType, buff);
    return GetEntityAPS(entity.get(), index, attribute, buff);
}

// Clearing first gives every part an entry and drops presets left from an earlier call. If two
// records affect the same part, the later one wins.
void EquipModel::GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const {
    for (int32_t part = 0; part < emittingPartTypeCount; ++part) coll[EmittingPartType(part)].clear();
    for (const EquipUsedRecord& record : userData.GetUsedEquipRecord()) {
        const EquipData::PlaceDef* place = config.GetPlaceDef(record.placeID);
        const auto entity = userData.GetOwnedEquipEntity(record.compEntityID);
        if (!place || !entity || !entity->ownerDef) continue;
        const std::vector<std::string>& presets = entity->ownerDef->defaultEmittingPresets;
        // Presets and shooters are paired by position, and the shorter list ends the loop: three
        // presets on a place with two shooters use the first two.
        for (size_t i = 0; i < std::min(presets.size(), place->affectedShooters.size()); ++i)
            if (int32_t(place->affectedShooters[i]) < emittingPartTypeCount) coll[place->affectedShooters[i]] = presets[i];
    }
}

void EquipModel::GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const {
    for (const EquipUsedRecord& record : userData.GetUsedEquipRecord()) {
        const auto entity = userData.GetOwnedEquipEntity(record.compEntityID);
        if (!entity) continue;
        // Appends without clearing coll. The id is taken before the place is looked up, so a
        // component in a place unknown to the config is still listed and is missing from collDic
        // alone.
        coll.push_back(entity->compId);
        const EquipData::PlaceDef* place = config.GetPlaceDef(record.placeID);
        if (!collDic || !place) continue;
        for (const EmittingPartType part : place->affectedShooters) (*collDic)[part] = entity->compId;
    }
}

void EquipModel::AddToAttributeWithEquip(EquipData::PlaceId placeId, BattleAttribute& attr) const {
    if (const auto entity = userData.GetUsedEquipEntity(placeId)) EquipExtension::AddToAttribute(*entity, modelProxy.GetEquipEnhancedValueWithTalent(), attr);
}

void EquipModel::AddToShooterBuffWithEquip(EmittingPartType shooterType, ShooterBuff& buff) const {
    // Needed for the call, though the buff belongs to the whole component and doesn't depend on
    // the position.
    int32_t index;
    const auto entity = userData.GetUsedEquipEntity(config.GetPlaceId(shooterType, index));
    if (entity) EquipExtension::AddToShooterBuff(*entity, modelProxy.GetEquipEnhancedValueWithTalent(), buff);
}

}  // namespace Kestrune::Data
