// Stages, their waves, and the squads that come in them. A squad is a few enemies of one kind on one flight; a wave has
// variants, of which each battle draws one.
#include "Curves.hpp"
#include "Enemies.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/StageData.hpp"

namespace Tables {

namespace {

using namespace StageData;

// --- Flights: which way a squad comes, what it does then, and which way it leaves ---------------

struct Flight {
    const char* enter;
    const char* exit;
    float stay;  // seconds; 0 none, below 0 until it is shot down
    int32_t ai;  // a row of ai_config
    float interval;
    bool looks = false;  // at the fighter, while it flies in and out
};

constexpr int32_t still = 1, hovering = 2, roaming = 3, bossDrift = 4;

const Flight sweepRight{"SweepFromLeft", "", 0, still, 0.35f}, sweepLeft{"SweepFromRight", "", 0, still, 0.35f};
const Flight diveLeft{"DiveLeft", "", 0, still, 0.3f}, diveMiddle{"DiveMiddle", "", 0, still, 0.3f}, diveRight{"DiveRight", "", 0, still, 0.3f};
const Flight loopLeft{"LoopLeft", "", 0, still, 0.3f}, loopRight{"LoopRight", "", 0, still, 0.3f};
const Flight hoverLeft{"EnterLeft", "ExitUp", 10, hovering, 0.8f, true}, hoverMiddle{"EnterMiddle", "ExitUp", 12, hovering, 0.8f, true},
    hoverRight{"EnterRight", "ExitUp", 10, hovering, 0.8f, true};
const Flight guard{"EnterMiddle", "", -1, roaming, 1.5f, true}, boss{"EnterBoss", "", -1, bossDrift, 0};

struct Squad {
    float time;
    const char* unit;
    int32_t count;
    Flight flight;
};
using Variant = std::vector<Squad>;

// --- Drop groups (item_drop_group) ---------------------------------------------------------------

constexpr int32_t dropExp = 1, dropPlayerExp = 2, dropUltimate = 3, dropHeal = 5, dropCard = 6, dropModules = 7, dropEquipment = 8, dropGem = 9, dropBattleStars = 10,
                  dropBossLoot = 11, dropLandStars = 12, dropLandHeal = 13;

// Later waves drop more stars.
int32_t StarDrop(int level) {
    constexpr int32_t groups[] = {4, 14, 15, 16};
    return groups[std::min(level / 7, 3)];
}

// --- What is being written -----------------------------------------------------------------------

struct Rows {
    std::vector<Template> stages;
    std::vector<InfiniteTemplate> infiniteStages;
    std::vector<WaveTemplate> waves, otherWaves;  // of main stages, and of all others
    std::vector<Batch> batches;
    std::vector<BatchGroup> groups;
    std::vector<LandBatchTemplate> landBatches;
    std::vector<LandBatchTrigger> landTriggers;
    std::vector<StageRewardsTemplate> rewards;
    std::vector<InfiniteRewardsTemplate> infiniteRewards;
} rows;

int32_t AddBatch(const Squad& squad) {
    const Enemy& enemy = EnemyCalled(squad.unit);
    Batch& batch = rows.batches.emplace_back();
    batch.id = int32_t(rows.batches.size());
    batch.unitID = batch.unitType = enemy.id;
    batch.unitName = enemy.unit;
    batch.unitBranch = enemy.branch;
    batch.unitCount = squad.count;
    batch.interval = squad.flight.interval;
    batch.pathRes = squad.flight.enter;
    batch.pathExitRes = squad.flight.exit;
    batch.unitDuring = squad.flight.stay;
    batch.unitAI = squad.flight.ai;
    batch.isLook = squad.flight.looks;
    batch.unitInfoShow = enemy.branch == UnitBranch::Boss;
    return batch.id;
}

WaveTemplate& AddWave(int32_t id, int level, std::vector<Variant> variants, WaveType type = WaveType::Normal) {
    WaveTemplate& wave = (id < 10000 ? rows.waves : rows.otherWaves).emplace_back();
    wave.id = id;
    wave.unitsLevel = level;
    wave.waveType = type;
    wave.finishDelay = type == WaveType::Normal ? 1 : 2;
    for (int32_t group = 1; group <= int32_t(variants.size()); ++group) {
        for (const Squad& squad : variants[size_t(group) - 1])
            wave.batchTrigger.push_back({.time = squad.time, .weightGroup = group, .groupID = 0, .batchIDs = {AddBatch(squad)}, .batchAttributes = {}, .batchTime = {}});
        wave.batchTriggerWeight.push_back({group, 10});
    }
    const bool isBoss = type == WaveType::Boss || type == WaveType::FinalBoss;
    wave.landBatchTriggerWeight = {{1, 10}, {2, 10}};
    wave.landForbidTime = isBoss ? 1 : 0;
    wave.waveDropIds = {dropExp, dropPlayerExp, dropUltimate, StarDrop(level), dropHeal, dropCard, dropModules};
    if (isBoss) wave.waveDropIds = {dropExp, dropPlayerExp, StarDrop(level), dropBossLoot, dropEquipment, dropGem};
    wave.landsDropIds = {dropLandStars, dropLandHeal};
    wave.landsDroptimes = {6, 2};
    return wave;
}

// Waves without a fight: a supply ship with cards, a big one with more, and the shop of infinite battles.
constexpr int32_t supplyWave = 1, bigSupplyWave = 2, shopWave = 10001;

void AddSupplies() {
    for (const auto& [id, type] : {std::pair(supplyWave, WaveType::Surprise), {bigSupplyWave, WaveType::SurprisePlus}, {shopWave, WaveType::Store}}) {
        WaveTemplate& wave = (id < 10000 ? rows.waves : rows.otherWaves).emplace_back();
        wave.id = id;
        wave.waveType = type;
    }
}

// --- Worlds: a family of aircraft, ground units and a boss each ----------------------------------

struct World {
    const char* map;
    const char* weather;
    const char *small, *quick, *medium, *heavy, *large, *boss;
    std::vector<const char*> ground;
};

const std::vector<World> worlds{
    {"Coast", StageWeather::Normal, "Midge", "Hornet", "Mantis", "Moth", "Stag", "Leviathan", {"GunTurret", "PatrolBoat", "MissileTurret", "Frigate"}},
    {"Desert", StageWeather::Sandstorm, "Rivet", "Wedge", "Mallet", "Bulwark", "Foundry", "Scorpion", {"Tank", "GunTurret", "RocketTruck", "FlakTower"}},
    {"Ice", StageWeather::Normal, "Splinter", "Mote", "Prism", "Lancet", "Diadem", "Aurora", {"MissileTurret", "Tank", "FlakTower", "Crab"}},
    {"City", StageWeather::Rain, "Sickle", "Wedge", "Lancet", "Mallet", "Diadem", "Overseer", {"FlakTower", "RocketTruck", "GunTurret", "Crab"}},
};

std::vector<int32_t> AddFightWaves(int32_t firstId, const World& world, int level, bool endsWithBoss) {
    AddWave(firstId, level,
            {{{1, world.small, 6, sweepRight}, {4, world.small, 6, sweepLeft}, {8, world.quick, 4, diveMiddle}},
             {{1, world.small, 5, loopLeft}, {3, world.small, 5, loopRight}, {8, world.quick, 4, diveMiddle}}});
    AddWave(firstId + 1, level,
            {{{1, world.quick, 5, diveLeft}, {3, world.quick, 5, diveRight}, {7, world.medium, 1, hoverMiddle}},
             {{1, world.medium, 1, hoverLeft}, {3, world.medium, 1, hoverRight}, {6, world.small, 8, sweepRight}}});
    AddWave(firstId + 2, level + 1,
            {{{1, world.heavy, 1, hoverMiddle}, {4, world.small, 6, loopLeft}, {7, world.small, 6, loopRight}, {11, world.quick, 6, diveMiddle}},
             {{1, world.medium, 1, hoverLeft}, {1, world.medium, 1, hoverRight}, {6, world.heavy, 1, hoverMiddle}}});
    // Swarms against the clock.
    WaveTemplate& swarm = AddWave(firstId + 3, level + 1,
                                  {{{1, world.small, 8, sweepRight},
                                    {3, world.small, 8, sweepLeft},
                                    {6, world.quick, 6, diveLeft},
                                    {9, world.quick, 6, diveRight},
                                    {13, world.small, 8, diveMiddle}}});
    swarm.finishWay = WaveFinishWay::Countdown;
    swarm.duration = 20;
    if (endsWithBoss) {
        WaveTemplate& last = AddWave(firstId + 4, level + 2, {{{1, world.boss, 1, boss}}}, WaveType::FinalBoss);
        last.envRes = std::string(world.map) + "Boss";
    } else {
        AddWave(firstId + 4, level + 2, {{{1, world.large, 1, guard}, {8, world.small, 6, sweepRight}}}, WaveType::Boss);
    }
    return {firstId, firstId + 1, supplyWave, firstId + 2, firstId + 3, firstId + 4};
}

// Two sorts of ground units take turns on the places of the world's tiles.
void AddGround(int32_t stage, const World& world) {
    constexpr const char* tiles[] = {"A", "B", "C"};
    for (int32_t tile = 0; tile < 3; ++tile)
        for (int32_t place = 1; place <= 2; ++place)
            for (int32_t group = 1; group <= 2; ++group) {
                const Enemy& enemy = EnemyCalled(world.ground[size_t(tile + place + group) % world.ground.size()]);
                rows.landTriggers.push_back({.ownerStage = stage,
                                             .mapTile = std::string(world.map) + tiles[tile],
                                             .unitPlace = place,
                                             .placeAttribute = {},
                                             .weightGroup = group,
                                             .batchIDs = {enemy.id}});
            }
}

void AddLandBatches() {
    for (const char* unit : {"GunTurret", "MissileTurret", "FlakTower", "Tank", "RocketTruck", "PatrolBoat", "Frigate", "Crab"}) {
        const Enemy& enemy = EnemyCalled(unit);
        const bool isStay = std::string_view(unit).ends_with("Turret") || std::string_view(unit).ends_with("Tower");
        rows.landBatches.push_back(
            {.id = enemy.id, .unitName = unit, .danmakuRes = {}, .isStay = isStay, .unitInfoShow = false, .unitType = enemy.id, .unitBranch = UnitBranch::Land});
    }
}

// --- Stages --------------------------------------------------------------------------------------

constexpr int32_t musicOfStages = 70031;

Template& AddStage(int32_t id, const World& world, int level) {
    const std::string name = "stage_" + std::to_string(id);
    Template& stage = rows.stages.emplace_back();
    stage.id = id;
    stage.name = name;
    stage.nameS1 = name + "_short";
    stage.serialName = name + "_serial";
    stage.unlockPlayerLevel = 1 + level / 2;
    stage.runConsume = {ItemType::Energy, 5};
    stage.recommendCombatPower = Curve{900, 1.115}.Price(level - 1);
    stage.backgroundMusicID = musicOfStages;
    stage.mapSceneName = world.map;
    stage.skillPool = 1;
    stage.dropsume = {{dropHeal, 4}, {dropCard, 1}, {dropModules, 4}, {dropEquipment, 1}, {dropGem, 1}, {dropLandHeal, 2}};
    stage.useBossSpecialTile = true;
    stage.weather = world.weather;
    return stage;
}

int LevelOf(int stage) { return 5 * stage + 1; }

void AddMainStages() {
    for (int i = 0; i < 2 * int(worlds.size()); ++i) {
        const World& world = worlds[size_t(i) / 2];
        Template& stage = AddStage(10001 + i, world, LevelOf(i));
        stage.prevID = i ? 10000 + i : 0;
        stage.waveId = AddFightWaves(100 * (i + 1), world, LevelOf(i), i % 2 == 1);
        AddGround(stage.id, world);
        for (const size_t wave : {size_t(3), stage.waveId.size() - 1}) {
            const int32_t id = int32_t(rows.rewards.size()) + 1;
            rows.rewards.push_back({id,
                                    stage.id,
                                    stage.waveId[wave],
                                    {{.itemType = ItemType::Diamond, .itemCount = 20}, {.itemType = ItemType::Star, .itemCount = Curve{500, 1.15}.Price(id - 1)}}});
        }
    }
}

// Hard copies of the boss stages; each shows itself once its original is finished.
void AddHiddenStages() {
    for (int i = 0; i < int(worlds.size()); ++i) {
        const int32_t original = 10002 + 2 * i;
        Template& stage = AddStage(20001 + i, worlds[size_t(i)], LevelOf(2 * i + 1) + 6);
        stage.prevID = i ? 20000 + i : original;
        stage.settledID = original;
        stage.runConsume = {ItemType::Energy, 8};
        stage.dropitemids = {int32_t(ItemType::FighterStarModule), int32_t(ItemType::ChestKey2), int32_t(ItemType::Diamond)};
        stage.waveId = AddFightWaves(5000 + 100 * i, worlds[size_t(i)], LevelOf(2 * i + 1) + 6, true);
        stage.waveId[2] = bigSupplyWave;
        AddGround(stage.id, worlds[size_t(i)]);
    }
}

// Gems and parts, each easy and hard.
void AddDailyStages() {
    for (int32_t i = 0; i < 4; ++i) {
        const int32_t loot = i < 2 ? dropGem : dropModules;
        const World& world = worlds[i < 2 ? 2 : 1];
        const int level = i % 2 ? 14 : 6;
        Template& stage = AddStage(90001 + i, world, level);
        stage.waveId = AddFightWaves(20000 + 100 * i, world, level, false);
        stage.sweepReward = {StarDrop(level), loot, loot};
        for (WaveTemplate& wave : rows.otherWaves)
            if (wave.id >= stage.waveId[0]) wave.waveDropIds.push_back(loot);
        AddGround(stage.id, world);
    }
}

// Begins gently; then its loop segments come again and again, stronger every time.
void AddInfiniteStage() {
    InfiniteTemplate& stage = rows.infiniteStages.emplace_back();
    stage.id = 80001;
    stage.backgroundMusicID = musicOfStages;
    stage.skillPool = 1;
    stage.skillMaxCount = 3;
    stage.equipPool = 1;
    stage.entryEquipMaxCount = 3;
    stage.equipMaxCount = 3;
    stage.equipUpdPool = 1;
    stage.equipUpdMaxCount = 3;
    stage.dropsume = {{dropHeal, 20}, {dropCard, 10}};
    for (int i = 0; i < int(worlds.size()); ++i) {
        std::vector<int32_t> waves = AddFightWaves(30000 + 100 * i, worlds[size_t(i)], 5 + 5 * i, false);
        waves[2] = shopWave;
        const SegmentType type = i ? SegmentType::Loop : SegmentType::Normal;
        stage.segments.push_back({i + 1, i ? 2 : 1, worlds[size_t(i)].map, waves, type, true, false, worlds[size_t(i)].weather});
    }
    for (WaveTemplate& wave : rows.otherWaves)
        if (wave.id >= 30000) wave.waveDropIds = {dropExp, dropUltimate, dropBattleStars, dropHeal, dropCard};
    for (int i = 0; i < 10; ++i)
        rows.infiniteRewards.push_back({i + 1,
                                        5 * (i + 1),
                                        {{.itemType = ItemType::Star, .itemCount = Curve{600, 1.25}.Price(i)},
                                         {.itemType = i % 2 ? ItemType::Diamond : ItemType::FighterStarModule, .itemCount = 10 + 5 * i}}});
}

// The first wave of the first stage also draws from a batch group, where several squads share an id.
void AddBatchGroup() {
    for (const char* unit : {"Midge", "Hornet"})
        rows.groups.push_back(
            {.id = 1, .batchIDs = {AddBatch({0, unit, 4, diveLeft}), AddBatch({0, unit, 4, diveRight})}, .batchAttributes = {}, .batchTime = {0, 1.5f}, .weight = 10});
    for (WaveTemplate& wave : rows.waves)
        if (wave.id == 100) wave.batchTrigger.push_back({.time = 12, .weightGroup = 1, .groupID = 1, .batchIDs = {}, .batchAttributes = {}, .batchTime = {}});
}

}  // namespace

void MakeStages() {
    AddSupplies();
    AddMainStages();
    AddHiddenStages();
    AddDailyStages();
    AddInfiniteStage();
    AddLandBatches();
    AddBatchGroup();
    Save("stage_config", rows.stages);
    Save("infinite_stage_config", rows.infiniteStages);
    Save("stage_wave_config", rows.waves);
    Save("stage_wave_c2", rows.otherWaves);
    Save("batch_factory_config", rows.batches);
    Save("batch_group_config", rows.groups);
    Save("batch_land_factory_config", rows.landBatches);
    Save("batch_trigger_land_config", rows.landTriggers);
    Save("stage_rewards", rows.rewards);
    Save("infinite_rewards", rows.infiniteRewards);
}

}  // namespace Tables
