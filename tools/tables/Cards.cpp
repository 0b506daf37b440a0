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
    int help;                                      // the most helpful card of an offer is recommended
    int skills;                                    // 1: the same again and again
    void (*set)(BattleSkillDef& skill, int step);  // step from 1
    Parts parts = {};
    std::vector<int32_t> equipment = {};  // one of these must be in place
};

const Parts mainParts{EmittingPartType::Main, EmittingPartType::Sub}, sideParts{EmittingPartType::Assist}, missileParts{EmittingPartType::Missile},
    droneParts{EmittingPartType::UAV_L, EmittingPartType::UAV_R}, sparkParts{EmittingPartType::Assist, EmittingPartType::UAV_L, EmittingPartType::UAV_R},
    armorParts{EmittingPartType::Armor}, ultimateParts{EmittingPartType::UltimateLaser, EmittingPartType::UltimateBomb};
const std::vector<int32_t> mainGuns{101, 102, 103, 104, 105, 106}, sideGuns{111, 112, 113, 114, 115}, missiles{120, 121, 122, 123, 124, 125}, drones{131, 132, 133, 134},
    plates{141, 142, 143, 144}, ultimates{151, 152, 153, 161, 162, 163};

// Each card of a kind brings the same, so that its text can say how much. The text has the same numbers: change both together.
void MoreShots(BattleSkillDef& skill, float share) { skill.shooterBuff.bulletWayNumP = skill.shooterBuff.bulletNumP = share; }
void HalfAsManyShots(BattleSkillDef& skill, int) { MoreShots(skill, 0.5f); }
void TwiceAsManyShots(BattleSkillDef& skill, int) { MoreShots(skill, 1); }
void OneMoreJump(BattleSkillDef& skill, int step) { skill.shooterBuff.chainCount = 1, skill.shooterBuff.chainDis = step == 1 ? 2.0f : 1.0f; }
void MoreWingGuns(BattleSkillDef& skill, int step) { skill.emittingPreset = "player/WingGuns" + std::to_string(1 + step); }

// A satellite's blades don't grow with the fighter. So each deck has satellites of its own, as strong as its stages ask for.
constexpr int32_t satellites = 401;
void MoreSatellites(BattleSkillDef& skill, int step) { skill.assistConfigId = 100 + 10 * (skill.kindId - satellites) + step; }

const std::vector<Kind> kinds{
    // What one sees at once
    {103, "main_more", "main_more", Weapon, 2, 20, 88, 2, HalfAsManyShots, mainParts, mainGuns},
    {105, "pierce", "bullet_pierce", Weapon, 2, 20, 90, 2, [](BattleSkillDef& s, int) { s.shooterBuff.bulletPierceCount = 1; }, mainParts, mainGuns},
    {106, "chain", "bullet_chain", Weapon, 3, 20, 50, 3, OneMoreJump, sparkParts, {114, 134}},
    {107, "wing_guns", "bullet_fan", Weapon, 2, 30, 65, 2, MoreWingGuns, {EmittingPartType::Sub}},
    {112, "assist_more", "assist_rate", Weapon, 2, 30, 70, 2, TwiceAsManyShots, sideParts, sideGuns},
    {122, "missile_more", "missile_more", Weapon, 3, 30, 70, 3, HalfAsManyShots, missileParts, missiles},
    {132, "uav_more", "uav_rate", Weapon, 2, 30, 75, 2, TwiceAsManyShots, droneParts, drones},
    {141, "armor_more", "armor_spikes", Weapon, 2, 20, 60, 2, TwiceAsManyShots, armorParts, plates},
    {satellites, "satellite", "satellite", Assist, 3, 30, 45, 3, MoreSatellites},
    {301, "magnet", "magnet", Special, 1, 30, 42, 1, [](BattleSkillDef& s, int) { s.specialBuff.suctionRange = 30; }},  // reaches everything in view
    // What one feels
    {101, "main_power", "main_power", Weapon, 3, 60, 55, 3, [](BattleSkillDef& s, int) { s.shooterBuff.atkP = 0.25f; }, mainParts, mainGuns},
    {151, "ultimate_power", "laser_power", Weapon, 2, 20, 20, 2, [](BattleSkillDef& s, int) { s.shooterBuff.atkP = 0.5f; }, ultimateParts, ultimates},
    {201, "attack", "attack", Attribute, 3, 60, 55, 3, [](BattleSkillDef& s, int) { s.attribute.atkP = 0.15f; }},
    {202, "attack_speed", "attack_speed", Attribute, 2, 40, 85, 2, [](BattleSkillDef& s, int) { s.attribute.atkRate = s.attribute.loopRate = 0.2f; }},
    {203, "critical", "critical", Attribute, 2, 30, 50, 2, [](BattleSkillDef& s, int) { s.attribute.crit = 0.1f, s.attribute.critDamage = 0.25f; }},
    {204, "hp", "hp", Attribute, 3, 50, 45, 3, [](BattleSkillDef& s, int) { s.attribute.hpMAXP = 0.15f; }},
    {205, "heal", "heal", Attribute, 3, 50, 40, 1, [](BattleSkillDef& s, int) { s.attribute.hpP = 0.4f; }},
    {207, "defence", "defence", Attribute, 3, 30, 45, 3, [](BattleSkillDef& s, int) { s.attribute.dmgReductionP = 0.07f, s.attribute.dodgeProb = 0.05f; }},
};

std::vector<Kind> KindsOf(int32_t deck) {
    std::vector<Kind> own = kinds;
    std::ranges::find(own, satellites, &Kind::id)->id += deck - 1;
    return own;
}

// The next card of such a kind replaces the last one; those of all others add up.
bool LeadsOn(const Kind& kind) { return kind.set == MoreWingGuns || kind.set == MoreSatellites; }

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
    skill.recommendedWeight = kind.help;
    skill.iconRes = kind.icon;
    skill.emittingPart = kind.parts;
    skill.effectRes = {kind.id == 205 ? "Cure" : "eff_playerUpgrade"};
    kind.set(skill, step);
    return skill;
}

std::vector<BattleSkillDef> Skills() {
    std::vector<BattleSkillDef> skills;
    for (int32_t deck = 1; deck <= decks; ++deck)
        for (const Kind& kind : KindsOf(deck))
            for (int step = 1; step <= kind.skills && (deck == 1 || kind.id >= satellites); ++step) skills.push_back(MakeSkill(kind, step, kind.id * 10 + step));
    // A fighter that lives by its missiles gets better ones from the same card.
    const auto kind = std::ranges::find(kinds, missileMore, &Kind::id);
    for (int step = 1; step <= kind->skills; ++step) {
        BattleSkillDef skill = MakeSkill(*kind, step, missileMore * 10 + 4 + step);
        skill.setId = missileSet;
        skill.describe = "card_missile_swarm_desc";
        TwiceAsManyShots(skill, step);
        skill.shooterBuff.lockingDis = 8;
        skills.push_back(skill);
    }
    return skills;
}

BattleSkillData::ConfItem Cards(const Kind& kind, int32_t group) { return {group, kind.id, kind.copies, 1, kind.weight}; }

std::vector<BattleSkillData::StagePool2> NormalDecks() {
    std::vector<BattleSkillData::StagePool2> rows;
    for (int32_t id = 1; id <= decks; ++id) {
        BattleSkillData::StagePool2& deck = rows.emplace_back();
        deck.id = id;
        deck.waveCardConf = {{2, {103, 105, 107, 112, 122, 132, satellites + id - 1}}};  // the first card of a battle changes what one sees
        for (const Kind& kind : KindsOf(id)) {
            deck.cardConf.push_back(Cards(kind, 1));
            // A new offer shows the rarer ones. Beside a card that was kept, a second of its kind gives the same once more.
            if (kind.weight <= 40 && !LeadsOn(kind)) deck.cardAfterAdsConf.push_back(Cards(kind, 1));
        }
    }
    return rows;
}

constexpr int32_t endlessDeck = 3;

std::vector<BattleSkillData::StagePool> InfiniteDecks() {
    BattleSkillData::StagePool deck{.id = 1, .normalGroup = 1, .afterAdsGroup = 2, .waveRestraints = {}, .cardConf = {}, .reselectConf = {}};
    for (const int32_t group : {1, 2})
        for (const Kind& kind : KindsOf(endlessDeck)) deck.cardConf.push_back(Cards(kind, group));
    for (int32_t i = 1; i <= 5; ++i) deck.reselectConf.push_back({1, {{ItemType::BattleStar, 10 * i}}});
    return {deck};
}

std::vector<BattleSkillData::SkillCostItem> Prices() {
    std::vector<BattleSkillData::SkillCostItem> rows;
    for (const Kind& kind : KindsOf(endlessDeck))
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
