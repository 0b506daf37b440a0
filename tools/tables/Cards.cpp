// Skill cards, the decks that they are dealt from, and their prices in an infinite battle.
#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/BattleSkillData.hpp"

namespace Tables {

namespace {

using enum BattleSkillType;
using Parts = std::vector<EmittingPartType>;

// A kind of card. Its skills follow each other: the first card gives the first one, the next card the next.
struct Kind {
    int32_t id;
    const char* name;
    const char* icon;
    BattleSkillType type;
    int copies;                                    // in the deck
    int weight;                                    // in an infinite battle's shop
    int skills;                                    // 1: the same again and again
    void (*set)(BattleSkillDef& skill, int step);  // step from 1
    Parts parts = {};
    std::vector<int32_t> equipment = {};  // one of these must be in place
};

const Parts mainParts{EmittingPartType::Main, EmittingPartType::Sub}, sideParts{EmittingPartType::Assist}, missileParts{EmittingPartType::Missile},
    droneParts{EmittingPartType::UAV_L, EmittingPartType::UAV_R}, armorParts{EmittingPartType::Armor},
    ultimateParts{EmittingPartType::UltimateLaser, EmittingPartType::UltimateBomb};
const std::vector<int32_t> sideGuns{111, 112, 113, 114, 115}, missiles{120, 121, 122, 123, 124, 125}, drones{131, 132, 133, 134}, plates{141, 142, 143, 144};

void StrongerShots(BattleSkillDef& skill, int step) { skill.shooterBuff.atkP = 0.2f + 0.05f * float(step); }
// The same each time: check-assets sees to it that a gun gains so much at any step, in any order.
constexpr float fasterBy = 0.2f;
void FasterShots(BattleSkillDef& skill, int) { skill.shooterBuff.atkRate = skill.shooterBuff.loopRate = fasterBy; }
void MoreShots(BattleSkillDef& skill, int) { skill.shooterBuff.bulletWayNumP = 0.5f; }
void CriticalShots(BattleSkillDef& skill, int step) { skill.shooterBuff.crit = 0.08f + 0.02f * float(step), skill.shooterBuff.critDamage = 0.2f; }

const std::vector<Kind> kinds{
    // Weapons
    {101, "main_power", "main_power", Weapon, 5, 60, 5, StrongerShots, mainParts},
    {102, "main_rate", "main_rate", Weapon, 3, 50, 3, FasterShots, mainParts},
    {103, "main_more", "main_more", Weapon, 2, 20, 2, MoreShots, mainParts},
    {104, "main_crit", "main_crit", Weapon, 3, 30, 3, CriticalShots, mainParts},
    {105, "pierce", "bullet_pierce", Weapon, 2, 20, 2, [](BattleSkillDef& s, int) { s.shooterBuff.bulletPierceCount = 1; }, mainParts},
    {106,
     "chain",
     "bullet_chain",
     Weapon,
     3,
     20,
     3,
     [](BattleSkillDef& s, int step) { s.shooterBuff.chainCount = 1, s.shooterBuff.chainDis = step == 1 ? 2.0f : 1.0f; },
     sideParts,
     {114}},
    {111, "assist_power", "assist_power", Weapon, 4, 40, 4, StrongerShots, sideParts, sideGuns},
    {112, "assist_rate", "assist_rate", Weapon, 3, 30, 3, FasterShots, sideParts, sideGuns},
    {121, "missile_power", "missile_power", Weapon, 4, 40, 4, StrongerShots, missileParts, missiles},
    {122, "missile_more", "missile_more", Weapon, 2, 20, 2, MoreShots, missileParts, missiles},
    {131, "uav_power", "uav_power", Weapon, 4, 40, 4, StrongerShots, droneParts, drones},
    {132, "uav_rate", "uav_rate", Weapon, 3, 30, 3, FasterShots, droneParts, drones},
    {141, "armor_power", "armor_spikes", Weapon, 3, 20, 3, StrongerShots, armorParts, plates},
    {151, "ultimate_power", "laser_power", Weapon, 3, 20, 3, StrongerShots, ultimateParts},
    // The fighter
    {201, "attack", "attack", Attribute, 5, 60, 5, [](BattleSkillDef& s, int step) { s.attribute.atkP = 0.1f + 0.02f * float(step); }},
    {202, "attack_speed", "attack_speed", Attribute, 2, 40, 2, [](BattleSkillDef& s, int) { s.attribute.atkRate = s.attribute.loopRate = fasterBy; }},
    {203, "critical", "critical", Attribute, 3, 30, 3, [](BattleSkillDef& s, int) { s.attribute.crit = 0.08f, s.attribute.critDamage = 0.25f; }},
    {204, "hp", "hp", Attribute, 4, 50, 4, [](BattleSkillDef& s, int step) { s.attribute.hpMAXP = 0.12f + 0.03f * float(step); }},
    {205, "heal", "heal", Attribute, 3, 50, 1, [](BattleSkillDef& s, int) { s.attribute.hpP = 0.4f; }},
    {206, "recovery", "recovery", Attribute, 3, 30, 3, [](BattleSkillDef& s, int step) { s.attribute.recover = float(4 * step); }},
    {207, "defence", "defence", Attribute, 3, 30, 3, [](BattleSkillDef& s, int) { s.attribute.dmgReductionP = 0.07f; }},
    {208, "dodge", "dodge", Attribute, 2, 20, 2, [](BattleSkillDef& s, int) { s.attribute.dodgeProb = 0.06f; }},
    {209, "bullet_speed", "bullet_speed", Attribute, 2, 20, 2, [](BattleSkillDef& s, int) { s.attribute.bulletSpeedP = 0.15f; }},
    {301, "magnet", "magnet", Special, 2, 30, 2, [](BattleSkillDef& s, int) { s.specialBuff.suctionRange = 2; }},
    {302, "revive", "revive", Special, 1, 10, 1, [](BattleSkillDef& s, int) { s.specialBuff.revivalShieldDur = 3; }},
    {401, "satellite", "satellite", Assist, 3, 30, 3, [](BattleSkillDef& s, int step) { s.assistConfigId = 100 + step; }},
};

constexpr int32_t missileMore = 122, missileSet = 1;

BattleSkillDef MakeSkill(const Kind& kind, int step, int32_t id) {
    BattleSkillDef skill;
    skill.id = id;
    skill.kindId = kind.id;
    skill.skillGroup = kind.id * 10 + step;
    skill.canUseEquipIds = kind.equipment.empty() ? std::vector<int32_t>{-1} : kind.equipment;
    skill.canUseFighterIds = {-1};
    skill.type = kind.type;
    skill.name = std::string("card_") + kind.name;
    skill.describe = skill.name + "_desc";
    skill.recommendedWeight = kind.weight;
    skill.iconRes = kind.icon;
    skill.emittingPart = kind.parts;
    skill.effectRes = {kind.id == 205 ? "Cure" : "eff_playerUpgrade"};
    kind.set(skill, step);
    return skill;
}

std::vector<BattleSkillDef> Skills() {
    std::vector<BattleSkillDef> skills;
    for (const Kind& kind : kinds)
        for (int step = 1; step <= kind.skills; ++step) skills.push_back(MakeSkill(kind, step, kind.id * 10 + step));
    // A fighter that lives by its missiles gets better ones from the same card.
    for (int step = 1; step <= 2; ++step) {
        const auto kind = std::find_if(kinds.begin(), kinds.end(), [](const Kind& entry) { return entry.id == missileMore; });
        BattleSkillDef skill = MakeSkill(*kind, step, missileMore * 10 + 4 + step);
        skill.setId = missileSet;
        skill.shooterBuff.bulletWayNumP = 1;
        skill.shooterBuff.lockingDis = 12;
        skills.push_back(skill);
    }
    return skills;
}

BattleSkillData::ConfItem Cards(const Kind& kind, int32_t group) { return {group, kind.id, kind.copies, 1, kind.weight}; }

// What the first levels offer is easy to understand.
const BattleSkillData::WaveRestraint firstLevel{2, {101, 102, 201, 202, 204}};

std::vector<BattleSkillData::StagePool2> NormalDecks() {
    BattleSkillData::StagePool2 deck{.id = 1, .cardConf = {}, .cardAfterAdsConf = {}, .waveCardConf = {firstLevel}};
    for (const Kind& kind : kinds) {
        deck.cardConf.push_back(Cards(kind, 1));
        if (kind.weight <= 40) deck.cardAfterAdsConf.push_back(Cards(kind, 1));  // a new offer shows the rarer ones
    }
    return {deck};
}

std::vector<BattleSkillData::StagePool> InfiniteDecks() {
    BattleSkillData::StagePool deck{.id = 1, .normalGroup = 1, .afterAdsGroup = 2, .waveRestraints = {}, .cardConf = {}, .reselectConf = {}};
    for (const Kind& kind : kinds) deck.cardConf.push_back(Cards(kind, 1));
    for (const Kind& kind : kinds) deck.cardConf.push_back(Cards(kind, 2));
    for (int32_t i = 1; i <= 5; ++i) deck.reselectConf.push_back({1, {{ItemType::BattleStar, 10 * i}}});
    return {deck};
}

std::vector<BattleSkillData::SkillCostItem> Prices() {
    std::vector<BattleSkillData::SkillCostItem> rows;
    for (const Kind& kind : kinds)
        for (int i = 0; i < kind.copies; ++i)
            rows.push_back({kind.id * 10 + i + 1, kind.id, i + 1, {{ItemType::BattleStar, Curve{kind.weight >= 40 ? 30.0 : 50.0, 1.35}.Price(i)}}});
    return rows;
}

}  // namespace

void MakeCards() {
    Save("battle_skill_def", Skills());
    Save("battle_skill_pool_config", NormalDecks());
    Save("battle_skill_pool", InfiniteDecks());
    Save("battle_skill_cost", Prices());
}

}  // namespace Tables
