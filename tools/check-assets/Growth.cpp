// Levels, fighters, equipment, talents and gems: no gap, no dead end, nothing that can't be paid.
#include <map>

#include "Checks.hpp"
#include "Values.hpp"

namespace Check {

namespace {

// Each row has the price of the step to the next one, so only the last row may have none.
template <class Row>
void CheckPrices(const Tables& t, const Table<Row>& table, const typename Table<Row>::Entry& owner, const std::vector<AttributeLevel>& levels) {
    for (const AttributeLevel& level : levels) {
        const bool isLast = &level == &levels.back();
        table.Expect(isLast || (!level.updConsumeItems.empty() && AreRealItems(t, level.updConsumeItems)), owner, "the step from level {0} has no price that can be paid",
                     level.levelValue);
        table.Expect(isLast || level.updConsumeItems.empty() || level.updConsumeItems[0].itemType == ItemType::Star, owner,
                     "screens show stars as the first price; level {0} has something else", level.levelValue);
    }
}

void CheckPlayerLevels(const Tables& t) {
    t.playerLevels.ExpectOfAll(CountsFromOne(t.playerLevels, &UserLevelTemplate::level), "levels count from 1 without a gap");
    for (const auto& level : t.playerLevels) t.playerLevels.Expect(level.requiredExp > 0 && level.offlinestars > 0, level, "a level needs experience, and earns stars");
    int32_t expected = 1000;
    for (const auto& level : t.battleLevels) {
        t.battleLevels.Expect(level.id == ++expected, level, "battle levels have the ids 1001, 1002... without a gap");
        const bool isLast = level.id == t.battleLevels.back().id;
        t.battleLevels.Expect(isLast ? level.expMax <= 0 : level.expMax > 0, level, "expMax is above 0, and 0 in the last row");
    }
}

// --- Fighters ------------------------------------------------------------------------------------

void CheckStars(const Tables& t, const Table<UnitData::FighterDef>::Entry& fighter) {
    const std::vector<AttributeLevel>& stars = fighter.starLevels;
    const auto placeOf = [](const AttributeLevel& row) { return std::pair(row.levelValue, row.progress); };
    const bool isAscending = std::is_sorted(stars.begin(), stars.end(), [&](const auto& a, const auto& b) { return placeOf(a) < placeOf(b); });
    const bool startsAtNothing = !stars.empty() && placeOf(stars[0]) == std::pair(0, 0.0f);
    const auto atTop = std::count_if(stars.begin(), stars.end(), [&](const AttributeLevel& row) { return row.levelValue == stars.back().levelValue; });
    t.fighters.Expect(isAscending && startsAtNothing && atTop == 1, fighter, "starLevels rise from star 0, progress 0 to one row of the highest star");
    CheckPrices(t, t.fighters, fighter, stars);
}

// How many pets a fighter has, and how strong they are, comes with its stars.
bool HasItsPets(const Tables& t, const UnitData::FighterDef& fighter) {
    const auto* skill = t.fighterSkills.Find(fighter.extraSkillId);
    const auto* assistant = skill && skill->type == BattleSkillType::Assist ? t.assistants.Find(skill->assistConfigId) : nullptr;
    return !assistant || assistant->type != BattleAssistSkillType::Pet ||
           std::ranges::all_of(fighter.starLevels, [](const AttributeLevel& row) { return row.pointPetCount > 0 && row.pointPetAtk > 0; });
}

void CheckFighters(const Tables& t) {
    t.fighters.ExpectOfAll(t.fighters.Find(1), "there is no fighter 1");
    for (const auto& fighter : t.fighters) {
        t.fighters.Expect(!fighter.attrLevels.empty() && CountsFromOne(fighter.attrLevels, &AttributeLevel::levelValue), fighter,
                          "attrLevels count from 1 without a gap");
        CheckPrices(t, t.fighters, fighter, fighter.attrLevels);
        CheckStars(t, fighter);
        t.fighters.Expect(t.fighterSkills.Find(fighter.extraSkillId), fighter, "there is no skill {0}", fighter.extraSkillId);
        t.fighters.Expect(HasItsPets(t, fighter), fighter, "each of starLevels needs pointPetCount and pointPetAtk, or its pets stay away");
        t.fighters.Expect(fighter.inherentAttribute.critDamage >= 1, fighter, "without critDamage a critical hit does less than any other");
        t.fighters.Expect(AreRealItems(t, std::span(&fighter.piece, 1)) && fighter.piece.itemType == fighter.pieceItemType, fighter,
                          "a second one must turn into its own pieces");
        t.fighters.Expect(fighter.getRequiredItems.itemType != ItemType::Money || t.purchases.Find(fighter.productId), fighter, "there is no product {0}",
                          fighter.productId);
    }
    for (const auto& unlock : t.fighterUnlocks) {
        t.fighterUnlocks.Expect(t.fighters.Find(unlock.ownerId), unlock, "there is no fighter {0}", unlock.ownerId);
        t.fighterUnlocks.Expect(t.fighterSkills.Find(unlock.extraSkillId), unlock, "there is no skill {0}", unlock.extraSkillId);
    }
    for (const auto& skill : t.fighterSkills) {
        t.fighterSkills.Expect(skill.type != BattleSkillType::Training, skill, "it does nothing: no rule of the game asks for trainingBuff");
        t.fighterSkills.Expect(skill.type != BattleSkillType::Weapon || !skill.emittingPart.empty(), skill, "for which weapon?");
        t.fighterSkills.Expect(skill.emittingPreset.size() <= skill.emittingPart.size(), skill, "more patterns than weapon parts");
        t.fighterSkills.Expect(skill.type != BattleSkillType::Assist || t.assistants.Find(skill.assistConfigId), skill, "there is no assistant {0}",
                               skill.assistConfigId);
        for (const int32_t set : skill.battleSkillSet)
            t.fighterSkills.Expect(std::any_of(t.skills.begin(), t.skills.end(), [set](const BattleSkillDef& card) { return card.setId == set; }), skill,
                                   "there is no set {0} of cards", set);
    }
}

// --- Equipment -----------------------------------------------------------------------------------

void CheckPlaces(const Tables& t) {
    using enum EquipData::CompType;
    const std::vector<EquipData::CompType> kinds{MainGun, AssistantGun, Missile, Armor, UAV, UAV, UltimateSkill};
    t.places.ExpectOfAll(t.places.size() == kinds.size() && CountsFromOne(t.places, &EquipData::PlaceDef::id), "there are the places 1 to 7");
    size_t next = 0;
    for (const auto& place : t.places)
        t.places.Expect(next < kinds.size() && place.canEquipped == kinds[next++] && !place.affectedShooters.empty(), place, "another kind of equipment belongs here");
    for (int32_t part = 0; part < emittingPartTypeCount; ++part)
        if (part != int32_t(EmittingPartType::Unused))
            t.places.ExpectOfAll(std::any_of(t.places.begin(), t.places.end(),
                                             [part](const EquipData::PlaceDef& place) { return Contains(place.affectedShooters, EmittingPartType(part)); }),
                                 "no place drives weapon part {0}", part);
}

// Merging three pieces gives the same position one rating higher, so the ratings must be equally long.
bool HasEqualRatings(const std::vector<AttributeLevel>& levels) {
    std::map<int32_t, int> sizes;
    for (const AttributeLevel& level : levels) ++sizes[level.stage];
    int32_t expected = 0;
    return std::all_of(sizes.begin(), sizes.end(), [&](const auto& entry) { return entry.first == ++expected && entry.second == sizes.begin()->second; }) &&
           sizes.begin()->second >= 2;
}

void CheckEquipment(const Tables& t) {
    constexpr int32_t tutorialPiece = 120;  // what the second stage gives
    t.equipment.ExpectOfAll(t.equipment.Find(tutorialPiece), "there is no equipment {0} for the tutorial", tutorialPiece);
    for (int32_t type = 1; type <= 6; ++type)
        t.equipment.ExpectOfAll(std::any_of(t.equipment.begin(), t.equipment.end(), [type](const auto& piece) { return int32_t(piece.compType) == type; }),
                                "there is no equipment of type {0}", type);
    for (const auto& piece : t.equipment) {
        const auto place = std::find_if(t.places.begin(), t.places.end(), [&piece](const EquipData::PlaceDef& each) { return each.canEquipped == piece.compType; });
        t.equipment.Expect(place != t.places.end() && piece.defaultEmittingPresets.size() == place->affectedShooters.size(), piece,
                           "defaultEmittingPresets has one pattern, or \"\", for each weapon part of its place");
        t.equipment.Expect(!piece.attrLevels.empty() && CountsFromOne(piece.attrLevels, &AttributeLevel::levelValue), piece, "attrLevels count from 1 without a gap");
        t.equipment.Expect(piece.attrLevels.empty() || HasEqualRatings(piece.attrLevels), piece,
                           "the ratings (stage) count from 1 and are equally long, two levels at least");
        CheckPrices(t, t.equipment, piece, piece.attrLevels);
        const ArmorAttribute& armor = piece.defaultAttribute.armor;
        const bool isStrong = armor.elec || armor.shock || std::ranges::all_of(piece.attrLevels, [](const AttributeLevel& row) { return row.pointAtk > 0; });
        t.equipment.Expect(isStrong, piece, "it shoots without an attack");
        t.equipment.Expect(piece.compType != EquipData::CompType::UltimateSkill || t.ultimates.Find(piece.ultimateSkillId), piece, "an ultimate weapon needs its skill");
        const bool bringsUnits = piece.compType == EquipData::CompType::UAV || piece.compType == EquipData::CompType::Armor;
        const size_t unitCount = piece.compType == EquipData::CompType::UAV ? 2 : 1;
        for (const auto& fighter : t.fighters) {
            const auto unit =
                std::find_if(piece.unitRes.begin(), piece.unitRes.end(), [&fighter](const EquipData::CompUnit& each) { return each.fighterId == fighter.id; });
            t.equipment.Expect(!bringsUnits || (unit != piece.unitRes.end() && unit->unitNames.size() == unitCount), piece, "unitRes needs {0} units for fighter {1}",
                               unitCount, fighter.id);
        }
    }
}

void CheckBattleLevelsOfEquipment(const Tables& t) {
    std::map<EquipData::CompType, EquipData::BattleAttrLevel> last;
    for (const auto& row : t.equipmentBattleLevels) {
        EquipData::BattleAttrLevel& before = last[row.equipType];
        t.equipmentBattleLevels.Expect(row.levelValue == before.levelValue + 1 && row.rawLevelValue > before.rawLevelValue, row,
                                       "the levels of a type count from 1, and stand for higher and higher ones");
        before = row;
    }
    t.equipmentBattleLevels.ExpectOfAll(last.size() == 6, "every type of equipment needs battle levels");
}

// --- Talents, gems -------------------------------------------------------------------------------

void CheckTalents(const Tables& t) {
    t.talents.ExpectOfAll(t.talents.size() == 8 && CountsFromOne(t.talents, &TalentSkillTemplate::id), "there are the talents 1 to 8");
    for (const auto& talent : t.talents) {
        t.talents.Expect(!talent.levels.empty() && CountsFromOne(talent.levels, &AttributeLevel::levelValue), talent, "levels count from 1 without a gap");
        t.talents.Expect(talent.starRating >= 1 && talent.starRating <= 3 && talent.skillValue <= 3, talent,
                         "starRating is 1 to 3 and skillValue at most 3, or it is never drawn");
    }
    t.talentSteps.ExpectOfAll(CountsFromOne(t.talentSteps, &TalentDefTemplate::id), "steps count from 1 without a gap");
    for (const auto& step : t.talentSteps) {
        int32_t reachable = 0;
        for (const TalentPointLvAttr& entry : step.pointLvAttr) {
            const auto* talent = t.talents.Find(entry.talentId);
            t.talentSteps.Expect(talent, step, "there is no talent {0}", entry.talentId);
            if (talent) reachable += std::min(entry.lvLimit, talent->levelMax());
        }
        t.talentSteps.Expect(reachable >= step.id, step, "here every talent may already be at its limit, and none could rise again");
        t.talentSteps.Expect(size_t(step.levelNeed) <= t.playerLevels.size(), step, "no player reaches level {0}", step.levelNeed);
    }
}

void CheckGems(const Tables& t) {
    std::map<int32_t, std::set<int32_t>> levelsOfType;
    int32_t top = 0;
    for (const auto& gem : t.gems) {
        levelsOfType[gem.type].insert(gem.level);
        top = std::max(top, gem.level);
        t.gems.Expect(!gem.cmbAttrDefs.empty(), gem, "it does nothing");
        const bool fits = std::any_of(t.gemGroups.begin(), t.gemGroups.end(), [&gem](const auto& group) { return group.groupType == gem.groupType; });
        t.gems.Expect(fits, gem, "there is no group of type {0}", gem.groupType);
    }
    for (const auto& [type, levels] : levelsOfType) t.gems.ExpectOfAll(int32_t(levels.size()) == top, "gems of type {0} don't have every level up to {1}", type, top);

    std::set<int32_t> slots;
    for (const auto& group : t.gemGroups) {
        t.gemGroups.Expect(group.slotIds.size() == 2 && group.slotIds[0] > 0 && group.slotIds[1] > 0, group, "a group has two slots");
        for (const int32_t slot : group.slotIds) t.gemGroups.Expect(slots.insert(slot).second, group, "slot {0} belongs to another group", slot);
        t.gemGroups.Expect(group.rewardLevels.size() == group.groupCmbAttrDefs.size() && std::is_sorted(group.rewardLevels.begin(), group.rewardLevels.end()), group,
                           "each reward has its threshold, and they rise");
    }
}

}  // namespace

void CheckGrowth(const Tables& tables) {
    CheckPlayerLevels(tables);
    CheckFighters(tables);
    CheckPlaces(tables);
    CheckEquipment(tables);
    CheckBattleLevelsOfEquipment(tables);
    CheckTalents(tables);
    CheckGems(tables);
}

}  // namespace Check
