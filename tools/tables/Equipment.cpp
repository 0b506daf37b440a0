// Equipment: guns, side guns, missiles, drones, armour and ultimate skills, each in five ratings of ten levels.
#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/BattleSkillData.hpp"
#include "config/tables/EquipData.hpp"

namespace Tables {

namespace {

using namespace EquipData;
using enum CompType;

constexpr int fighterCount = 8;

// What the pieces of a kind have in common.
struct Kind {
    CompType type;
    const char* icon;    // typeRes
    const char* pickup;  // the template that drops in a battle
    ItemType material;
    Curve points;  // attack of weapons, HP of armour
    double early;  // on top of it, most of it with the first ten levels: they must be felt
};

const Kind kinds[] = {
    {MainGun, "type_main", "Gun", ItemType::MainModule, {12, 1.075}, 20},
    {AssistantGun, "type_assist", "SideGun", ItemType::AssistModule, {9, 1.075}, 20},
    {CompType::Missile, "type_missile", "Missile", ItemType::MissileModule, {14, 1.075}, 20},
    {UAV, "type_uav", "Drone", ItemType::UVAModule, {8, 1.075}, 20},
    {CompType::Armor, "type_armor", "Armor", ItemType::ArmorModule, {160, 1.072}, 200},
    {UltimateSkill, "type_ultimate", "Ultimate", ItemType::USModule, {30, 1.075}, 20},
};

struct Piece {
    int32_t id;
    CompType type;
    const char* icon;
    std::vector<std::string> patterns;  // one for each weapon part of its place
    double strength;                    // against the first piece of its kind
    const char* unit = "";              // a drone or an armour plate
};

const std::vector<Piece> pieces{
    {101, MainGun, "main_1", {"player/SingleGun", ""}, 1.0},
    {102, MainGun, "main_2", {"player/TwinGun", ""}, 1.05},
    {103, MainGun, "main_3", {"player/FanGun", ""}, 1.1},
    {104, MainGun, "main_4", {"player/RotaryGun", ""}, 1.15},
    {105, MainGun, "main_5", {"player/PlasmaGun", ""}, 1.25},
    {106, MainGun, "main_6", {"player/RailGun", ""}, 1.35},
    {111, AssistantGun, "assist_1", {"player/SideCannon"}, 1.0},
    {112, AssistantGun, "assist_2", {"player/PairCannon"}, 1.05},
    {113, AssistantGun, "assist_3", {"player/Flak"}, 1.15},
    {114, AssistantGun, "assist_4", {"player/SparkCannon"}, 1.2},
    {115, AssistantGun, "assist_5", {"player/BeamCannon"}, 1.3},
    {120, CompType::Missile, "missile_1", {"player/Rocket"}, 1.0},
    {121, CompType::Missile, "missile_2", {"player/TwinRocket"}, 1.05},
    {122, CompType::Missile, "missile_3", {"player/Torpedo"}, 1.15},
    {123, CompType::Missile, "missile_4", {"player/Salvo"}, 1.2},
    {124, CompType::Missile, "missile_5", {"player/Seeker"}, 1.25},
    {125, CompType::Missile, "missile_6", {"player/Nova"}, 1.35},
    {131, UAV, "uav_1", {"player/DroneVulcan"}, 1.0, "DroneVulcan"},
    {132, UAV, "uav_2", {"player/DroneRocket"}, 1.1, "DroneRocket"},
    {133, UAV, "uav_3", {"player/DroneBeam"}, 1.2, "DroneBeam"},
    {134, UAV, "uav_5", {"player/DroneArc"}, 1.3, "DroneArc"},
    {141, CompType::Armor, "armor_1", {"player/ArmorPlate"}, 1.0, "ArmorPlate"},
    {142, CompType::Armor, "armor_3", {"player/ArmorSpike"}, 1.0, "ArmorSpike"},
    {143, CompType::Armor, "armor_4", {"player/ArmorTower"}, 0.95, "ArmorTower"},
    {144, CompType::Armor, "armor_5", {"player/ArmorShock"}, 1.1, "ArmorShock"},
    {151, UltimateSkill, "laser_1", {"player/UltimateLaser1", ""}, 1.0},
    {152, UltimateSkill, "laser_2", {"player/UltimateLaser2", ""}, 1.15},
    {153, UltimateSkill, "laser_3", {"player/UltimateLaser3", ""}, 1.3},
    {161, UltimateSkill, "bomb_1", {"", "player/UltimateBomb1"}, 1.0},
    {162, UltimateSkill, "bomb_2", {"", "player/UltimateBomb2"}, 1.15},
    {163, UltimateSkill, "bomb_3", {"", "player/UltimateBomb3"}, 1.3},
};

const Kind& KindOf(CompType type) { return kinds[int(type) - 1].type == type ? kinds[int(type) - 1] : throw std::logic_error("the kinds are out of order"); }

double PointsAt(const Kind& kind, int level) { return kind.points.At(level) + kind.early * (1 - std::exp(-level / 6.0)); }

// The other two plates shoot with what the guns, or the fighter's HP, give them.
bool HasGunsOfItsOwn(const Piece& piece) { return piece.id == 141 || piece.id == 142; }

std::vector<AttributeLevel> Levels(const Piece& piece) {
    const Kind& kind = KindOf(piece.type);
    const int count = equipmentRatings * levelsInRating;
    std::vector<AttributeLevel> rows;
    int32_t points = 0;
    for (int i = 0; i < count; ++i) {
        AttributeLevel& row = rows.emplace_back();
        row.ownerId = piece.id;
        row.levelValue = i + 1;
        row.stage = i / levelsInRating + 1;
        row.requiredPlayerLevel = 1 + 3 * i / 4;
        points = std::max(points + 1, int32_t(PointsAt(kind, i) * piece.strength));
        (kind.type == CompType::Armor ? row.pointHpMAX : row.pointAtk) = points;
        if (HasGunsOfItsOwn(piece)) row.pointAtk = int32_t(PointsAt(KindOf(MainGun), i));
        if (i + 1 < count) row.updConsumeItems = {{ItemType::Star, Curve{150, 1.12}.Price(i)}, {kind.material, Curve{3, 1.075}.Price(i)}};
    }
    return rows;
}

// What makes a piece more than its numbers.
void AddSpecialty(CompDef& def) {
    ShooterBuff& buff = def.defaultBuff;
    ArmorAttribute& armor = def.defaultAttribute.armor;
    switch (def.id) {
        case 105: buff.damageByLife = true; break;                                       // plasma: strongest at the muzzle
        case 106: buff.bulletPierceCount = 2; break;                                     // rail gun
        case 114: buff.chainCount = 2, buff.chainDis = 5; break;                         // sparks jump on
        case 115: buff.lockingDis = 8, buff.dot = true, buff.dotCooldown = 0.2f; break;  // a beam that stays on whoever is nearest
        case 124: buff.lockingDis = 8; break;                                            // seeker
        case 134: buff.chainCount = 1, buff.chainDis = 4; break;                         // lightning between enemies
        case 142: armor.force = true, armor.dodgeProb = 0.08f; break;                    // spikes deflect
        case 143: armor.elec = true, armor.elecApsRate = 0.12f; break;                   // charged by the other weapons
        case 144: armor.shock = true, armor.shockAtkRate = 0.3f; break;                  // strikes with the weight of the fighter
        default: break;
    }
    if (def.ultimateSkillId == UltimateSkillId::Laser) buff.dot = true, buff.dotCooldown = 0.1f;
}

CompDef MakePiece(const Piece& piece) {
    const Kind& kind = KindOf(piece.type);
    const bool isArmor = piece.type == CompType::Armor;
    CompDef def;
    def.id = piece.id;
    def.compType = piece.type;
    def.name = "equip_" + std::to_string(piece.id);
    def.desc = def.name + "_desc";
    def.defaultEmittingPresets = piece.patterns;
    if (*piece.unit)
        for (int32_t fighter = 1; fighter <= fighterCount; ++fighter)
            def.unitRes.push_back({fighter, isArmor ? std::vector<std::string>{piece.unit} : std::vector<std::string>{piece.unit, piece.unit}});
    def.pointKeys = {isArmor ? "hpMAX" : "atk"};
    def.pointNames = {isArmor ? "attr_hpMAX" : "attr_atk"};
    def.attrLevels = Levels(piece);
    def.iconRes = piece.icon;
    def.typeRes = kind.icon;
    def.dropRes = kind.pickup;
    def.effectRes = "PickupTaken";
    if (piece.type == UltimateSkill) def.ultimateSkillId = piece.id < 160 ? UltimateSkillId::Laser : UltimateSkillId::MegaBomb;
    AddSpecialty(def);
    return def;
}

// An infinite battle has ten levels of its own; each stands for four of the hangar's. Its players have left the first ones behind.
constexpr int32_t HangarLevel(int battleLevel) { return 7 + 4 * battleLevel; }

std::vector<BattleAttrLevel> BattleLevels() {
    std::vector<BattleAttrLevel> rows;
    for (const Kind& kind : kinds)
        for (int i = 0; i < 10; ++i) {
            BattleAttrLevel& row = rows.emplace_back(BattleAttrLevel{kind.type, i + 1, HangarLevel(i + 1), {}});
            if (i < 9) row.costItems = {{ItemType::BattleStar, Curve{40, 1.3}.Price(i)}};
        }
    return rows;
}

// Group 1: what the entry offers, and what is found on the way. The fighter begins bare, so it is all guns and missiles.
// Group 2: what the battle's shop sells.
std::vector<BattleEquipData::EquipPool> BattlePool() {
    BattleEquipData::EquipPool pool{.id = 1, .normalGroup = 2, .entryGroup = 1, .equipConf = {}, .reselectConf = {}};
    const auto weight = [](const Piece& piece) { return piece.strength < 1.2 ? 20 : 8; };
    for (const Piece& piece : pieces)
        if (piece.type <= CompType::Missile) pool.equipConf.push_back({1, piece.id, HangarLevel(1), weight(piece), {}});
    for (const Piece& piece : pieces)
        pool.equipConf.push_back({2, piece.id, HangarLevel(1), weight(piece), {{ItemType::BattleStar, int32_t(45 * std::pow(piece.strength, 4))}}});
    for (int32_t i = 1; i <= 5; ++i) pool.reselectConf.push_back({2, {{ItemType::BattleStar, 10 * i}}});
    return {pool};
}

}  // namespace

void MakeEquipment() {
    std::vector<CompDef> defs;
    for (const Piece& piece : pieces) defs.push_back(MakePiece(piece));
    Save("equip_comp_def", defs);
    Save("equip_battle_levels", BattleLevels());
    Save("battle_equip_pool", BattlePool());
}

}  // namespace Tables
