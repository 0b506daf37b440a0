// Player levels, battle levels, talents and gems.
#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/GemData.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageData.hpp"
#include "config/tables/TalentConfig.hpp"

namespace Tables {

namespace {

std::vector<UserLevelTemplate> PlayerLevels() {
    std::vector<UserLevelTemplate> rows;
    for (int i = 0; i < playerLevels; ++i) rows.push_back({i + 1, Curve{120, 1.11}.Price(i), 1, float(std::round(Curve{19, 1.015}.At(i)) / 10), 10 + 5 * (i / 10)});
    return rows;
}

// The last row has nothing to reach any more.
std::vector<StageData::LevelTemplate> BattleLevels() {
    std::vector<StageData::LevelTemplate> rows;
    for (int i = 0; i < battleLevels; ++i) {
        StageData::LevelTemplate row{.id = 1001 + i, .level = i + 1, .expMax = i + 1 < battleLevels ? 45 + 15 * i : 0, .hpMAX = 20 * i, .atk = i, .petAtk = i};
        rows.push_back(row);
    }
    return rows;
}

// --- Talents -----------------------------------------------------------------------------------

constexpr BentCurve starsForTalent{{230, 1.083}, 70, 1.006};

// Each level adds more than the one before, as whatever else a fighter has grows too.
int32_t SumOf(Curve added, int level) {
    double sum = 0;
    for (int i = 0; i < level; ++i) sum += added.At(i);
    return int32_t(std::lround(sum));
}

struct Talent {
    TalentSkillType type;
    const char* icon;
    const char* pointKey;
    int starRating, skillValue, levels;
    int firstStep;  // from which it can be drawn: what is felt at once comes first
    Curve power;    // that a level adds, where the attributes don't show it
    void (*set)(AttributeLevel& row, int level);
};

const Talent talents[] = {
    {TalentSkillType::HpMAX, "hp", "hpMAX", 1, 1, 48, 1, {0, 1}, [](AttributeLevel& row, int level) { row.pointHpMAX = SumOf({50, 1.064}, level); }},
    {TalentSkillType::Atk, "attack", "atk", 1, 2, 48, 1, {0, 1}, [](AttributeLevel& row, int level) { row.pointAtk = SumOf({3.2, 1.073}, level); }},
    {TalentSkillType::HpRecovery, "healing", "hpRecovery", 1, 1, 12, 11, {20, 1.38},
     [](AttributeLevel& row, int level) { row.pointHpRecovery = float(Curve{60, 1.4}.Price(level - 1)); }},
    {TalentSkillType::EmitSpeed, "attack_speed", "emitSpeed", 3, 2, 10, 7, {60, 1.4}, [](AttributeLevel& row, int level) { row.pointEmitSpeed = float(level) / 100; }},
    {TalentSkillType::BattleRwdOffer, "battle_reward", "battleRwdOffer", 3, 3, 1, 7, {100, 1}, [](AttributeLevel& row, int) { row.pointBattleRwdOffer = 1; }},
    {TalentSkillType::OfflineReward, "offline_reward", "offLineReward", 2, 1, 9, 19, {0, 1}, [](AttributeLevel& row, int level) { row.pointOffLineReward = float(level * 5 / 3); }},
    {TalentSkillType::HpRecoveryAddition, "recovery", "pointHpRecoveryAddition", 2, 2, 12, 15, {20, 1.38},
     [](AttributeLevel& row, int level) { row.pointHpRecoveryAddition = Curve{120, 1.4}.Price(level - 1); }},
    {TalentSkillType::EquipEnhance, "equipment", "pointEquipEnhance", 2, 3, 14, 11, {0, 1},
     [](AttributeLevel& row, int level) { row.pointEquipEnhance = float(SumOf({1, 1.12}, level)) / 100; }},
};

std::vector<TalentSkillTemplate> Talents() {
    std::vector<TalentSkillTemplate> rows;
    for (const Talent& talent : talents) {
        const int32_t id = int32_t(talent.type);
        TalentSkillTemplate& row = rows.emplace_back();
        row.id = id;
        row.name = "talent_" + std::to_string(id);
        row.desc = row.name + "_desc";
        row.starRating = talent.starRating;
        row.skillValue = talent.skillValue;
        row.iconRes = talent.icon;
        row.pointKeys = {talent.pointKey};
        row.site = id;
        for (int level = 1; level <= talent.levels; ++level) {
            AttributeLevel& points = row.levels.emplace_back();
            points.ownerId = id;
            points.levelValue = level;
            points.pointExtraCombatPower = SumOf(talent.power, level);
            talent.set(points, level);
        }
    }
    return rows;
}

// The limits of all talents rise with the steps, so that every step has one that can still rise.
std::vector<TalentDefTemplate> TalentSteps() {
    int count = 0;
    for (const Talent& talent : talents) count += talent.levels;
    std::vector<TalentDefTemplate> rows;
    for (int step = 1; step <= count; ++step) {
        TalentDefTemplate& row = rows.emplace_back(
            TalentDefTemplate{.id = step, .levelNeed = 1 + (step + 1) / 4, .costPoint = 1, .costStars = starsForTalent.Price(step - 1), .pointLvAttr = {}});
        for (const Talent& talent : talents)
            row.pointLvAttr.push_back({int32_t(talent.type), step < talent.firstStep ? 0 : std::min(talent.levels, talent.levels * (step + 8) / count + 1)});
    }
    return rows;
}

// --- Gems --------------------------------------------------------------------------------------

using Line = CombineAttr::CombineAttrDef;
using enum CombineAttr::ValueType;
using EquipData::CompType;

struct GemKind {
    CompType part;
    UnitBranch branch;
    CombineAttr::ValueType value;
    double first, factor;
    int32_t power;
};

// Two kinds fit each sort of group: attack, defence, weapons.
const std::vector<GemKind> gemKinds{
    {CompType::Unknown, UnitBranch::All, Atk, 6, 2.1, 60},    {CompType::Unknown, UnitBranch::All, Crit, 0.01, 1.5, 60},
    {CompType::Unknown, UnitBranch::All, HpMAX, 90, 2.1, 60}, {CompType::Unknown, UnitBranch::All, DmgReductionP, 0.01, 1.45, 60},
    {CompType::MainGun, UnitBranch::All, Atk, 9, 2.1, 70},    {CompType::Missile, UnitBranch::All, Atk, 12, 2.1, 70},
};

Line MakeLine(int32_t id, const GemKind& kind, int level) {
    const double value = kind.first * std::pow(kind.factor, level - 1);
    const bool isFraction = kind.value == Crit || kind.value == DmgReductionP;
    return {
        id, kind.part, kind.branch, kind.value, float(isFraction ? std::round(value * 1000) / 1000 : std::round(value)), int32_t(kind.power * std::pow(2.1, level - 1))};
}

int32_t GroupOf(int kind) { return kind / 2 + 1; }

std::vector<GemData::GemDef> Gems() {
    std::vector<GemData::GemDef> rows;
    for (int kind = 0; kind < int(gemKinds.size()); ++kind)
        for (int level = 1; level <= 5; ++level) {
            const int32_t id = (kind + 1) * 10 + level;
            const std::string number = std::to_string(kind + 1);
            GemData::GemDef& gem = rows.emplace_back(GemData::GemDef{
                id, "gem_" + number, "gem_" + number + "_desc", kind + 1, level, GroupOf(kind), "Gem", "gem_" + number + "_" + std::to_string(level), "PickupTaken", {}});
            gem.cmbAttrDefs = {MakeLine(id * 10 + 1, gemKinds[size_t(kind)], level)};
            if (level >= 4) gem.cmbAttrDefs.push_back(MakeLine(id * 10 + 2, {CompType::Unknown, UnitBranch::Boss, Atk, 40, 2, 20}, level));
        }
    return rows;
}

// The reward of a group is a stronger line of its own sort at 4, 7 and 10 levels together.
std::vector<GemData::GemGroupDef> GemGroups() {
    std::vector<GemData::GemGroupDef> rows;
    for (int32_t id = 1; id <= 6; ++id) {
        const int32_t type = (id - 1) % 3 + 1;
        GemData::GemGroupDef& group = rows.emplace_back(GemData::GemGroupDef{id, type, {4, 7, 10}, {2 * id - 1, 2 * id}, "gem_group_" + std::to_string(id), {}});
        for (int step = 0; step < 3; ++step) group.groupCmbAttrDefs.push_back(MakeLine(id * 1000 + step + 1, gemKinds[size_t(2 * (type - 1) + (id > 3))], 2 + step));
    }
    return rows;
}

}  // namespace

void MakeGrowth() {
    Save("user_level_config", PlayerLevels());
    Save("stage_level_config", BattleLevels());
    Save("talent_skill_config", Talents());
    Save("talent_def_config", TalentSteps());
    Save("gem_def", Gems());
    Save("gem_group_def", GemGroups());
}

}  // namespace Tables
