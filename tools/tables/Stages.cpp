// Makes the rows of the stage tables from the stages in Campaign.cpp: waves and their squads, what they drop, who stands on the
// ground, and what a stage pays for the first time.
#include <algorithm>
#include <map>
#include <stdexcept>

#include "Campaign.hpp"
#include "Curves.hpp"
#include "Drops.hpp"
#include "Enemies.hpp"
#include "Skies.hpp"
#include "Strikes.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/StageData.hpp"

namespace Tables {

namespace {

using namespace StageData;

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

// The flight on the other side of the screen.
std::string Mirrored(std::string path) {
    if (const size_t at = path.find("Left"); at != path.npos) return path.replace(at, 4, "Right");
    if (const size_t at = path.find("Right"); at != path.npos) return path.replace(at, 5, "Left");
    return path;
}

// What makes an enemy frantic: passes that it has flown in vain, or time on the screen.
std::vector<LoopAttr> TemperOf(const Flight& flight) {
    constexpr int32_t passes = 1, secondsOfWork = 2;
    BattleAttribute frenzy;
    if (flight.patience > 0) {
        frenzy.speed = 1;
        return {{passes, float(flight.patience), frenzy}, {passes, 1, {}}};
    }
    frenzy.atkP = frenzy.atkRate = 0.25f;
    frenzy.bulletSpeedP = 0.15f;
    return std::vector<LoopAttr>(flight.temper > 0 ? 3 : 0, {secondsOfWork, flight.temper, frenzy});
}

// Squads that are alike share a row, but not within a wave: the battle writes their time into it.
int32_t AddBatch(const Squad& squad, bool isMirrored, float hpMAXP, const std::vector<BatchTrigger>& ofThisWave) {
    const Enemy& enemy = EnemyCalled(squad.unit, squad.line);
    Batch batch;
    batch.unitID = enemy.id;
    batch.unitName = enemy.unit;
    batch.unitCount = squad.count;
    batch.interval = squad.flight.interval;
    batch.pathRes = isMirrored ? Mirrored(squad.flight.enter) : squad.flight.enter;
    batch.pathExitRes = squad.flight.exit;
    batch.unitDuring = squad.flight.stay;
    batch.unitAI = squad.flight.ai;
    batch.isLook = squad.flight.looks;
    batch.unitInfoShow = squad.flight.stay < 0;  // a fight to the end shows how far it is
    batch.unitType = batch.unitInfoShow ? anyBoss : enemy.id;
    batch.unitBranch = batch.unitInfoShow ? UnitBranch::Boss : enemy.branch;  // gems help against the same ones that missions count
    batch.unitReentryTime = squad.flight.again;
    batch.loopAttr = TemperOf(squad.flight);
    batch.attribute.hpMAXP = hpMAXP;
    batch.notCounted = squad.isHelper;
    static std::multimap<std::string, int32_t> known;
    const std::string text = ToJsonText(batch);
    const auto isFree = [&](int32_t id) {
        return std::none_of(ofThisWave.begin(), ofThisWave.end(), [id](const BatchTrigger& trigger) { return trigger.batchIDs[0] == id; });
    };
    for (auto [at, last] = known.equal_range(text); at != last; ++at)
        if (isFree(at->second)) return at->second;
    batch.id = int32_t(rows.batches.size()) + 1;
    known.emplace(text, batch.id);
    rows.batches.push_back(std::move(batch));
    return rows.batches.back().id;
}

// How tough a wave's squads are. Attributes can only add HP, so the whole wave comes as many levels lower as its softest squad asks
// for, and the others get more; all of them hit as hard as before.
class Toughness {
public:
    Toughness(const Wave& plan, int level, const Rule& rule) : rule(rule) {
        for (const Squad& squad : plan.squads) levelsLower = std::max(levelsLower, int(std::ceil(-std::log(Of(squad)) / std::log(enemyHp.factor) - 0.01)));
        levelsLower = std::min(levelsLower, level - 1);
    }
    int LevelsLower() const { return levelsLower; }
    double AttackFactor() const { return std::pow(enemyAttack.factor, levelsLower); }
    float AddedHp(const Squad& squad) const { return float(std::max(0.0, std::round(100 * Of(squad) * std::pow(enemyHp.factor, levelsLower)) / 100 - 1)); }

private:
    double Of(const Squad& squad) const { return 1 + rule.toughness + squad.tougher; }

    const Rule& rule;
    int levelsLower = 0;
};

// Adds the wave both as planned and mirrored: a battle draws one of the two.
WaveTemplate& AddWave(int32_t id, int level, const Wave& plan, const Toughness& toughness, WaveType type) {
    WaveTemplate& wave = (id < 10000 ? rows.waves : rows.otherWaves).emplace_back();
    wave.id = id;
    wave.unitsLevel = level - toughness.LevelsLower();
    wave.waveType = type;
    wave.finishDelay = type == WaveType::Normal;  // with a boss all is won at once
    if (plan.seconds > 0) {
        wave.finishWay = WaveFinishWay::Countdown;
        wave.duration = plan.seconds;
    }
    const bool isBoss = type == WaveType::Boss || type == WaveType::FinalBoss;
    const float alreadyWaited = isBoss ? 1 : 0;  // while the map ran on to the boss
    for (const bool isMirrored : {false, true}) {
        const int32_t group = 1 + isMirrored;
        for (const Squad& squad : plan.squads) {
            if (plan.seconds > 0 && squad.time + squad.flight.interval * float(squad.count - 1) >= plan.seconds)
                throw std::logic_error("tools/tables/Campaign.cpp:" + std::to_string(squad.line) + ": the wave ends before the last " + squad.unit + " has come");
            wave.batchTrigger.push_back({.time = std::max(squad.time - alreadyWaited, 0.0f),
                                         .weightGroup = group,
                                         .groupID = 0,
                                         .batchIDs = {AddBatch(squad, isMirrored, toughness.AddedHp(squad), wave.batchTrigger)},
                                         .batchAttributes = {},
                                         .batchTime = {}});
        }
        wave.batchTriggerWeight.push_back({group, 10});
    }
    wave.landBatchTriggerWeight = {{1, 10}, {2, 10}};
    wave.landForbidTime = type == WaveType::FinalBoss ? 40 : isBoss ? 1 : 0;  // a walker comes below the last boss
    wave.waveDropIds = StarDrops(level);
    const std::vector<int32_t> others = isBoss ? std::vector<int32_t>{dropExp, dropPlayerExp, dropUltimate, dropBossLoot, dropEquipment, dropGem}
                                               : std::vector<int32_t>{dropExp, dropPlayerExp, dropUltimate, dropHeal, dropCard, dropModules};
    wave.waveDropIds.insert(wave.waveDropIds.end(), others.begin(), others.end());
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

// --- Worlds --------------------------------------------------------------------------------------

struct World {
    const char* map;
    const char* weather;
    int32_t music;
    std::vector<const char*> ground;  // units on dry places
    const char* boat;                 // on the water
    bool hasRoad;                     // a road leads through all tiles
    bool hasField;                    // a field below its boss, for the walker
    float haste;                      // of its enemies' bullets
};

const std::vector<World> worlds{
    {"Coast", StageWeather::Normal, 70031, {"GunTurret", "Tank", "MissileTurret", "GunTurret"}, "PatrolBoat", false, true, 0},
    {"Desert", StageWeather::Sandstorm, 70033, {"Tank", "GunTurret", "RocketTruck", "FlakTower"}, "", true, true, 0.1f},
    {"Ice", StageWeather::Normal, 70034, {"GunTurret", "Tank", "MissileTurret", "FlakTower"}, "", false, true, 0.2f},
    {"City", StageWeather::Rain, 70035, {"GunTurret", "Beacon", "RocketTruck", "FlakTower"}, "PatrolBoat", true, false, 0.25f},
};

// Puts units on the places of a world's tiles: those on land are counted from 1, those on water from 11, those on the road from 21.
// A stage has two sets of units, of which each tile draws one. The road belongs to the stage's convoy, or else to whatever has
// wheels or tracks.
void AddGround(int32_t stage, const World& world, const std::vector<const char*>& convoy = {}) {
    constexpr const char* tiles[] = {"A", "B", "C", "D", "E", "F", "G", "H"};
    constexpr size_t wardensTile = 5;  // Wardens keep up with the fighter: with one on each tile they would gather
    constexpr int32_t firstOnWater = 11, firstOnRoad = 21, field = 31;
    std::vector<const char*> units = convoy.empty() ? world.ground : convoy;
    const bool hasFrigates = std::erase_if(units, [](std::string_view unit) { return unit == "Frigate"; }) > 0;
    const char* boat = hasFrigates ? "Frigate" : world.boat;
    const auto drives = [&](std::string_view unit) {
        return world.hasRoad && (convoy.empty() ? unit == "Tank" || unit == "RocketTruck" : unit == "Hauler" || unit == "Warden");
    };
    BattleAttribute strength;
    strength.atkP = StrikeOf(stage) - 1;
    for (size_t tile = 0; tile < std::size(tiles); ++tile)
        for (int32_t group = 1; group <= 2; ++group) {
            const auto add = [&](int32_t place, std::string_view unit) {
                rows.landTriggers.push_back({.ownerStage = stage,
                                             .mapTile = std::string(world.map) + tiles[tile],
                                             .unitPlace = place,
                                             .placeAttribute = strength,
                                             .weightGroup = group,
                                             .batchIDs = {EnemyCalled(unit).id}});
            };
            const bool hasBoat = *boat && group == 2;
            int32_t onLand = 1, onRoad = firstOnRoad;
            for (size_t i = 1; i <= (convoy.empty() ? 2u : 3u) - hasBoat; ++i) {
                std::string_view unit = units[(tile + i + 2 * size_t(group)) % units.size()];
                if (unit == "Warden" && tile != wardensTile) unit = "Tank";
                add(drives(unit) ? onRoad++ : onLand++, unit);
            }
            if (hasBoat) add(firstOnWater, boat);
        }
    if (!world.hasField) return;
    rows.landTriggers.push_back({.ownerStage = stage,
                                 .mapTile = std::string(world.map) + "BossLoop2",
                                 .unitPlace = field,
                                 .placeAttribute = strength,
                                 .weightGroup = 1,
                                 .batchIDs = {EnemyCalled("Crab").id}});
}

void AddLandBatches() {
    for (const Enemy& enemy : AllEnemies())
        if (enemy.branch == UnitBranch::Land)
            rows.landBatches.push_back({.id = enemy.id,
                                        .unitName = enemy.unit,
                                        .danmakuRes = {},
                                        .isStay = enemy.stays,
                                        .unitInfoShow = false,
                                        .unitType = enemy.id,
                                        .unitBranch = enemy.branch});
}

// --- Stages --------------------------------------------------------------------------------------

// The level of enemies that are a match for a fighter of that power.
int LevelOf(double power) { return std::max(1, int(std::lround(1 + std::log(power / powerOfLevel.first) / std::log(powerOfLevel.factor)))); }

bool HasBoss(const Wave& wave) {
    return std::any_of(wave.squads.begin(), wave.squads.end(), [](const Squad& squad) { return EnemyCalled(squad.unit, squad.line).branch == UnitBranch::Boss; });
}

constexpr float bossStrike = 1.3f, bossHaste = 2;  // against the other fights: the last one is the one to fear

// breakWave comes after the third fight: a supply ship's wave or the shop's; 0: none.
std::vector<int32_t> AddWaves(int32_t firstId, const World& world, int level, const std::vector<Wave>& plans, int32_t breakWave, float strike, const Rule& rule = {}) {
    std::vector<int32_t> ids;
    for (size_t i = 0; i < plans.size(); ++i) {
        const bool isLast = i + 1 == plans.size();
        const WaveType type = !isLast ? WaveType::Normal : HasBoss(plans[i]) ? WaveType::FinalBoss : WaveType::Boss;
        const int waveLevel = level + (i >= 3);
        const Toughness toughness(plans[i], waveLevel, rule);
        WaveTemplate& wave = AddWave(firstId + int32_t(i), waveLevel, plans[i], toughness, type);
        wave.waveAttribute.atkP = (1 + rule.attack) * strike * (isLast ? bossStrike : 1) * float(toughness.AttackFactor()) - 1;
        wave.waveAttribute.bulletSpeedP = world.haste * (isLast ? bossHaste : 1) + rule.bulletSpeed;
        wave.waveAttribute.atkRate = wave.waveAttribute.loopRate = rule.moreShots;  // more ways would only share out the same bullets
        if (type == WaveType::FinalBoss) wave.envRes = std::string(world.map) + "Boss";
        ids.push_back(wave.id);
        if (i == 2 && breakWave) ids.push_back(breakWave);
    }
    return ids;
}

// Daily missions ask for Midges and Magpies, and any stage should have them. Where its own waves have none, they pass through two
// of its fights.
std::vector<Wave> WithPassersBy(std::vector<Wave> waves) {
    static const Squad passersBy[]{{9, "Midge", 10, {"SweepFromLeft"}, 0, true}, {5, "Magpie", 2, {"FleeLeft", 1.2f}, 0, true}};
    for (const Squad& passer : passersBy) {
        const auto isAlike = [&passer](const Squad& squad) { return std::string_view(squad.unit) == passer.unit; };
        const bool isNative = std::ranges::any_of(waves, [&](const Wave& wave) { return std::ranges::any_of(wave.squads, isAlike); });
        if (isNative) continue;
        for (const size_t fight : {1, 4})
            if (fight < waves.size()) waves[fight].squads.push_back(passer);
    }
    return waves;
}

Template& AddStage(const Stage& plan, int32_t firstWave, int32_t breakWave) {
    const World& world = worlds[size_t(plan.world)];
    const int level = LevelOf(double(plan.power));
    const std::string name = "stage_" + std::to_string(plan.id);
    Template& stage = rows.stages.emplace_back();
    stage.id = plan.id;
    stage.name = name;
    stage.nameS1 = name + "_short";
    stage.serialName = name + "_serial";
    stage.unlockPlayerLevel = 1 + level / 12;  // whoever wins each stage once may always go on, even if he shot down few
    stage.runConsume = {ItemType::Energy, 5};
    stage.recommendCombatPower = plan.power;
    stage.backgroundMusicID = plan.music ? plan.music : world.music;
    const Sky sky = SkyOf(stage.id, {world.map, world.weather});
    stage.mapSceneName = sky.map;
    stage.skillPool = DeckFor(double(plan.power));
    stage.dropsume = {{dropHeal, 4}, {dropCard, 1}, {dropModules, 4}, {dropEquipment, 1}, {dropGem, 1}, {dropLandHeal, 2}};
    stage.useBossSpecialTile = true;
    stage.weather = sky.weather;
    stage.waveId = AddWaves(firstWave, world, level, WithPassersBy(plan.waves), breakWave, StrikeOf(stage.id), plan.rule);
    AddGround(stage.id, world, plan.ground);
    return stage;
}

std::vector<int32_t>& LootOfBoss(const Template& stage) {
    auto& waves = stage.waveId.back() < 10000 ? rows.waves : rows.otherWaves;
    return std::ranges::find(waves, stage.waveId.back(), &WaveTemplate::id)->waveDropIds;
}

// Rewards pay for the fighter's next steps. The first ones also bring the key of a chest, so that the fighter's empty places fill
// up; the last boss of each world has the key of an elite chest, where the best guns are.
std::vector<ItemRewardConf> RewardOf(int32_t number, bool isForBoss) {
    std::vector<ItemRewardConf> rewards{{.itemType = ItemType::Diamond, .itemCount = 10},
                                        {.itemType = ItemType::Star, .itemCount = RoundPrice(150 * std::pow(number, 1.4))},
                                        {.itemType = ItemType::FighterModule, .itemCount = 2 + number}};
    if (number >= 2 && number <= 4) rewards.push_back({.itemType = ItemType::ChestKey1, .itemCount = 1});
    if (number % 5 == 0 && isForBoss) rewards.push_back({.itemType = ItemType::ChestKey2, .itemCount = 1});
    return rewards;
}

// Two rewards a stage: half way, and for its boss.
void AddMainStages() {
    int32_t previous = 0;
    for (const Stage& plan : MainStages()) {
        const int32_t number = plan.id % 10000;
        Template& stage = AddStage(plan, 100 * number, supplyWave);
        stage.prevID = std::exchange(previous, stage.id);
        const size_t halfWay = 2, boss = stage.waveId.size() - 1;
        const auto reward = [&](size_t wave) {
            rows.rewards.push_back({int32_t(rows.rewards.size()) + 1, stage.id, stage.waveId[wave], RewardOf(number, wave == boss)});
        };
        if (halfWay < boss) reward(halfWay);
        reward(boss);
        // The first bosses always bring parts for the fighter: stars alone don't raise it. Later ones have weapons of their own.
        constexpr int32_t lastOfFirst = 6, firstWithSpecial = 7, firstWithRare = 14;
        std::vector<int32_t>& loot = LootOfBoss(stage);
        if (number <= lastOfFirst) loot.push_back(sureFighterModules);
        if (number >= firstWithSpecial) loot.push_back(number < firstWithRare ? dropSpecial : dropRare);
    }
}

// A hidden stage appears once the boss that returns in it has been beaten. The first four follow each other, the next two stand
// alone, and the last ones follow each other after the campaign.
void AddHiddenStages() {
    constexpr int32_t originals[] = {10005, 10010, 10015, 10020, 10013, 10019, 10016, 10008, 10014, 10018}, lastOfCampaign = 10020, firstAfterIt = 7;
    for (const Stage& plan : HiddenStages()) {
        const int32_t number = plan.id % 10000;
        Template& stage = AddStage(plan, 5000 + 100 * (number - 1), bigSupplyWave);
        stage.settledID = originals[number - 1];
        const bool standsAlone = number == 1 || number == 5 || number == 6;
        stage.prevID = standsAlone ? stage.settledID : number == firstAfterIt ? lastOfCampaign : stage.id - 1;
        stage.runConsume = {ItemType::Energy, 8};
        stage.dropitemids = {int32_t(ItemType::FighterStarModule), int32_t(ItemType::Gem), int32_t(ItemType::Equipment)};  // just what its boss drops
        std::vector<int32_t>& loot = LootOfBoss(stage);
        std::erase(loot, dropGem);
        loot.insert(loot.end(), {number < firstAfterIt ? dropGems + 1 : dropGems + 3, number < 3 ? dropSpecial : dropRare});
        if (number >= firstAfterIt) loot.push_back(sureStarModules);
    }
}

// Gems and parts, each in several difficulties.
void AddDailyStages() {
    int32_t gemFields = 0, convoys = 0;
    for (const Stage& plan : DailyStages()) {
        const bool hasGems = plan.ground.empty();
        const int32_t difficulty = hasGems ? gemFields++ : convoys++;
        Template& stage = AddStage(plan, 20000 + 100 * (plan.id - 90001), 0);
        stage.sweepReward = {StarsOfSweep(LevelOf(double(plan.power)))};
        stage.sweepReward.insert(stage.sweepReward.end(), hasGems ? 1 : 2, (hasGems ? sureGems : sureParts) + difficulty);
        for (WaveTemplate& wave : rows.otherWaves)
            if (wave.id >= stage.waveId[0]) wave.waveDropIds.push_back((hasGems ? dropGems : dropParts) + difficulty);
    }
}

// Twice through the four worlds, each harder than the one before. Then they come in any order, at a level that ends every run. The
// fighter's HP hardly grow on the way, so hits grow slower than levels: the first ones count already.
void AddInfiniteStage() {
    constexpr int levels[] = {8, 15, 22, 29, 36, 43, 50, 57, 59, 59, 59, 59};
    constexpr Curve strikes{3.2, 0.69};
    constexpr int32_t firstLoop = 9, firstDearWave = 30500;  // from the sixth world on all is dearer, and more enemies get away
    InfiniteTemplate& stage = rows.infiniteStages.emplace_back();
    stage.id = 80001;
    stage.backgroundMusicID = 70038;
    stage.skillPool = 1;
    stage.skillMaxCount = 3;
    stage.equipPool = 1;
    stage.entryEquipMaxCount = 3;
    stage.equipMaxCount = 3;
    stage.equipUpdPool = 1;
    stage.equipUpdMaxCount = 3;
    stage.dropsume = {{dropHeal, 20}, {dropCard, 10}};
    for (int32_t id = 1; id <= int32_t(std::size(levels)); ++id) {
        const size_t i = size_t(id - 1) % worlds.size();
        const bool isLoop = id >= firstLoop;
        const float strike = float(strikes.At(std::min(id, firstLoop - 1) - 1));
        std::vector<Wave> plans = EndlessSegments()[i];
        if (size_t(id) > worlds.size())  // whoever comes back to a world does steer, and shouldn't wait for a sniper who holds his corner
            for (Wave& plan : plans)
                for (Squad& squad : plan.squads) squad.flight.stay = std::min(squad.flight.stay, 30.0f);
        const std::vector<int32_t> waves = AddWaves(30000 + 100 * (id - 1), worlds[i], levels[id - 1], plans, shopWave, strike);
        const Sky sky = SkyOf(100 * stage.id + id, {worlds[i].map, worlds[i].weather});
        stage.segments.push_back({id, isLoop ? firstLoop : id, sky.map, waves, isLoop ? SegmentType::Loop : SegmentType::Normal, true, false, sky.weather});
    }
    for (const World& world : worlds) AddGround(stage.id, world);
    for (WaveTemplate& wave : rows.otherWaves) {
        if (wave.id < 30000) continue;
        wave.waveDropIds = {dropExp, dropLittlePlayerExp, dropUltimate, dropBattleStars, dropHeal, dropCard};
        if (wave.id >= firstDearWave) wave.waveDropIds.push_back(dropBattleStars);
        wave.landsDropIds = {dropLandBattleStars, dropLandHeal};  // other stars are worth nothing there
    }
    constexpr int rewards = 12, firstWithKey = 4, firstWithTwo = 7;
    for (int i = 0; i < rewards; ++i) {
        auto& row = rows.infiniteRewards.emplace_back(InfiniteRewardsTemplate{i + 1, 5 * (i + 1), {{.itemType = ItemType::Star, .itemCount = Curve{800, 1.5}.Price(i)}}});
        row.rewards.push_back({.itemType = i % 2 ? ItemType::Diamond : ItemType::FighterStarModule, .itemCount = 10 + 5 * i});
        if (i >= firstWithKey) row.rewards.push_back({.itemType = ItemType::ChestKey2, .itemCount = i < firstWithTwo ? 1 : 2});
    }
}

// A reinforcement that may be one of two kinds: the only use of batch groups.
void AddBatchGroup() {
    const auto dive = [](const char* unit, const char* path) { return AddBatch({0, unit, 4, {path}}, false, 0, {}); };
    for (const char* unit : {"Midge", "Hornet"})
        rows.groups.push_back({.id = 1, .batchIDs = {dive(unit, "DiveLeft"), dive(unit, "DiveRight")}, .batchAttributes = {}, .batchTime = {0, 1.5f}, .weight = 10});
    for (WaveTemplate& wave : rows.waves)
        if (wave.id == 101)
            for (const int32_t group : {1, 2})
                wave.batchTrigger.push_back({.time = 13, .weightGroup = group, .groupID = 1, .batchIDs = {}, .batchAttributes = {}, .batchTime = {}});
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
