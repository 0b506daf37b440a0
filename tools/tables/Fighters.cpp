// The eight fighters: levels, stars, and the extra skills that they have or unlock.
#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/UnitData.hpp"

namespace Tables {

namespace {

using namespace UnitData;

constexpr Curve attackOfLevel{20, 1.065}, hpOfLevel{500, 1.06};
constexpr double earlyAttack = 28, earlyHp = 250;  // on top of it, most of it with the first ten levels: they must be felt
constexpr BentCurve starsForLevel{{300, 1.185}, 31, 1.075}, modulesForLevel{{0.5, 1.2}, 28, 1.08};
constexpr int stepsInStar = 4, highestStar = 5;

struct Plan {
    int32_t id;
    double attack, hp;  // against the first fighter's
    int begins;         // as strong as the first one is after so many steps: whoever buys it needn't start from nothing
    ItemBundle price;
};

// Each has its part: all-round, quick, tough, missiles, pets, piercing shots, a phantom copy, two forms.
const std::vector<Plan> fighters{
    {1, 1.00, 1.00, 0, {ItemType::Star, 0}},
    {2, 1.10, 0.90, 16, {ItemType::Star, 30000}},
    {3, 0.90, 1.35, 16, {ItemType::FighterPiece3, 40}},
    {4, 1.35, 1.10, 22, {ItemType::Diamond, 900}},
    {5, 1.50, 1.25, 20, {ItemType::FighterPiece5, 60}},
    {6, 1.25, 1.15, 29, {ItemType::Diamond, 1800}},
    {7, 1.55, 1.15, 27, {ItemType::FighterPiece7, 80}},
    {8, 1.65, 1.35, 31, {ItemType::FighterPiece8, 100}},
};

constexpr int32_t falconer = 5;  // two falcons at first, four at last

ItemType PiecesOf(int32_t fighter) { return ItemType(int32_t(ItemType::FighterPiece1) + fighter - 1); }

std::vector<AttributeLevel> Levels(const Plan& plan) {
    std::vector<AttributeLevel> rows;
    for (int i = 0; i < fighterLevels; ++i) {
        AttributeLevel& row = rows.emplace_back();
        row.ownerId = plan.id;
        row.levelValue = i + 1;
        const double steps = plan.begins + double(i) * (fighterLevels - 1 - plan.begins) / (fighterLevels - 1);  // all end alike
        const double early = 1 - std::exp(-steps * (steps + 4) / 140);
        row.pointAtk = int32_t(std::lround((attackOfLevel.At(steps) + earlyAttack * early) * plan.attack));
        row.pointHpMAX = int32_t((hpOfLevel.At(steps) + earlyHp * early) * plan.hp);
        if (i + 1 < fighterLevels) row.updConsumeItems = {{ItemType::Star, starsForLevel.Price(i)}, {ItemType::FighterModule, modulesForLevel.Price(i)}};
    }
    return rows;
}

// Small steps cost star modules; the step that completes a star costs the fighter's own pieces.
std::vector<AttributeLevel> Stars(const Plan& plan) {
    std::vector<AttributeLevel> rows;
    for (int i = 0; i <= highestStar * stepsInStar; ++i) {
        const int star = i / stepsInStar, step = i % stepsInStar;
        AttributeLevel& row = rows.emplace_back();
        row.ownerId = plan.id;
        row.levelValue = star;
        row.progress = float(step) / stepsInStar;
        row.requiredLv = star * 6;
        row.pointAtk = int32_t(i * (5 + 0.5 * i) * plan.attack);
        row.pointHpMAX = int32_t(i * (80 + 8 * i) * plan.hp);
        if (plan.id == falconer) row.pointPetCount = 2 + star / 2, row.pointPetAtk = 250 + 40 * i;
        if (star == highestStar) continue;
        const ItemBundle material = step + 1 < stepsInStar ? ItemBundle(ItemType::FighterStarModule, 6 + 3 * i) : ItemBundle(PiecesOf(plan.id), 10 + 10 * star);
        row.updConsumeItems = {{ItemType::Star, Curve{800, 1.2}.Price(i)}, material};
    }
    return rows;
}

FighterDef MakeFighter(const Plan& plan) {
    const std::string number = std::to_string(plan.id);
    FighterDef def;
    def.id = plan.id;
    def.name = "fighter_" + number;
    def.iconRes = "Fighter0" + number;
    def.unitName = "player" + number;
    def.previewName = "Fighter0" + number;
    def.inherentAttribute.crit = 0.05f;
    def.inherentAttribute.critDamage = 1.5f;
    def.inherentSpecialBuff = {.suctionRange = 2.5f, .revivalShieldDur = 4, .revivalShieldWarningDur = 1.5f};
    def.extraSkillId = plan.id;
    def.extraSkillTitle = "fighter_skill_title";
    def.getRequiredItems = plan.price;
    def.pointKeys = {"atk", "hpMAX"};
    def.pointNames = {"attr_atk", "attr_hpMAX"};
    def.attrLevels = Levels(plan);
    // What it starts with is its own, so that the hangar can tell it before it is bought; levels add to that.
    const AttributeLevel start = def.attrLevels.front();
    def.inherentAttribute.atk = start.pointAtk;
    def.inherentAttribute.hpMAX = start.pointHpMAX;
    for (AttributeLevel& row : def.attrLevels) row.pointAtk -= start.pointAtk, row.pointHpMAX -= start.pointHpMAX;
    def.starLevels = Stars(plan);
    def.pieceItemType = PiecesOf(plan.id);
    def.piece = {PiecesOf(plan.id), 20};
    def.FighterReset = {ItemType::Diamond, 50};
    return def;
}

// --- Extra skills ------------------------------------------------------------------------------

FighterExtraSkill Skill(int32_t id, BattleSkillType type, const char* icon) {
    FighterExtraSkill skill;
    skill.id = id;
    skill.name = "fighter_skill_" + std::to_string(id);
    skill.describe = skill.name + "_desc";
    skill.iconRes = icon;
    skill.type = type;
    skill.extraCombatPower = id < 100 ? 200 : 80;
    return skill;
}

template <class F>
FighterExtraSkill AttributeSkill(int32_t id, const char* icon, F&& set) {
    FighterExtraSkill skill = Skill(id, BattleSkillType::Attribute, icon);
    set(skill.attribute);
    return skill;
}

FighterExtraSkill WeaponSkill(int32_t id, const char* icon, std::vector<EmittingPartType> parts, float attackP) {
    FighterExtraSkill skill = Skill(id, BattleSkillType::Weapon, icon);
    skill.emittingPart = std::move(parts);
    skill.shooterBuff.atkP = attackP;
    return skill;
}

FighterExtraSkill SpecialSkill(int32_t id, const char* icon, SpecialBuff buff) {
    FighterExtraSkill skill = Skill(id, BattleSkillType::Special, icon);
    skill.specialBuff = buff;
    return skill;
}

FighterExtraSkill AssistSkill(int32_t id, const char* icon, int32_t config) {
    FighterExtraSkill skill = Skill(id, BattleSkillType::Assist, icon);
    skill.assistConfigId = config;
    return skill;
}

std::vector<FighterExtraSkill> MakeSkills() {
    using enum EmittingPartType;
    std::vector<FighterExtraSkill> skills{
        // What each fighter brings along, by its id.
        AttributeSkill(1, "attack", [](BattleAttribute& a) { a.atkP = 0.08f, a.hpMAXP = 0.08f; }),
        AttributeSkill(2, "attack_speed", [](BattleAttribute& a) { a.atkRate = a.loopRate = 0.2f; }),
        AttributeSkill(3, "defence", [](BattleAttribute& a) { a.hpMAXP = 0.2f, a.dmgReductionP = 0.1f; }),
        WeaponSkill(4, "missile_power", {Missile}, 0.8f),
        AssistSkill(5, "pet", 201),
        WeaponSkill(6, "bullet_fan", {Main}, 0),
        AssistSkill(7, "phantom", 301),
        AssistSkill(8, "berserker_form", 401),
        // What they unlock.
        AttributeSkill(101, "attack", [](BattleAttribute& a) { a.atkP = 0.04f; }),
        AttributeSkill(102, "hp", [](BattleAttribute& a) { a.hpMAXP = 0.05f; }),
        AttributeSkill(103, "critical", [](BattleAttribute& a) { a.crit = 0.04f; }),
        AttributeSkill(104, "dodge", [](BattleAttribute& a) { a.dodgeProb = 0.03f; }),
        AttributeSkill(105, "heal", [](BattleAttribute& a) { a.itemRecoveryAddP = 0.2f; }),
        AttributeSkill(106, "defence", [](BattleAttribute& a) { a.dmgReductionP = 0.04f; }),
        WeaponSkill(107, "attack_speed", {Missile}, 0),
        SpecialSkill(108, "magnet", {.suctionRange = 1}),
        SpecialSkill(109, "revive", {.revivalShieldDur = 2}),
        WeaponSkill(110, "main_power", {Main, Sub}, 0.08f),
        WeaponSkill(111, "assist_power", {Assist}, 0.12f),
        WeaponSkill(112, "missile_power", {Missile}, 0.12f),
        WeaponSkill(113, "uav_power", {UAV_L, UAV_R}, 0.12f),
        WeaponSkill(114, "laser_power", {UltimateLaser, UltimateBomb}, 0.2f),
    };
    const auto By = [&skills](int32_t id) -> FighterExtraSkill& { return *std::ranges::find(skills, id, &FighterExtraSkill::id); };
    By(107).shooterBuff.atkRate = By(107).shooterBuff.loopRate = 0.1f;
    skills[3].battleSkillSet = {1};  // missile cards of its own
    skills[5].shooterBuff.bulletWayNumP = 0.5f;
    skills[5].shooterBuff.bulletPierceCount = 1;
    By(110).emittingPreset = {"", "player/WingGuns1"};
    return skills;
}

// By level: something for all fighters first, then for the owner. By star: for the owner, at last for all.
std::vector<FighterExtraAttr> MakeUnlocks() {
    constexpr int32_t byLevel[][3] = {{101, 110, 103}, {107, 111, 104}, {102, 106, 105}, {112, 108, 101},
                                      {102, 113, 107}, {110, 103, 114}, {101, 104, 109}, {105, 102, 103}};
    constexpr int32_t byStar[][3] = {{108, 114, 101}, {103, 110, 107}, {109, 105, 102}, {112, 103, 101},
                                     {113, 106, 102}, {110, 107, 103}, {104, 111, 101}, {114, 109, 102}};
    std::vector<FighterExtraAttr> rows;
    for (int32_t i = 0; i < int32_t(fighters.size()); ++i)
        for (int32_t step = 0; step < 3; ++step) {
            rows.push_back({i + 1, ExtraSkillUnlockWay::Level, step == 0 ? ExtraSkillAffect::All : ExtraSkillAffect::Own, 5 + 10 * step, byLevel[i][step]});
            rows.push_back({i + 1, ExtraSkillUnlockWay::Star, step == 2 ? ExtraSkillAffect::All : ExtraSkillAffect::Own, 1 + 2 * step, byStar[i][step]});
        }
    return rows;
}

}  // namespace

void MakeFighters() {
    std::vector<FighterDef> defs;
    for (const Plan& plan : fighters) defs.push_back(MakeFighter(plan));
    Save("fighter_def", defs);
    Save("fighter_extra_skill", MakeSkills());
    Save("fighter_extra_attr", MakeUnlocks());
}

}  // namespace Tables
