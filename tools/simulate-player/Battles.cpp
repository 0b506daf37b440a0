#include "Battles.hpp"

#include <cmath>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "stage/spawning/WaveDrops.hpp"

namespace Simulation {

namespace {

const DataManager& Data() { return DataManager::Instance(); }

// What a battle drops by the game's own rules, though nobody flies in it.
class Loot {
public:
    explicit Loot(const StageData::Template& stage) {
        battle.currStageTmpl = &stage;
        battle.PrepareStageData();
        battle.InitStage(nullptr);
    }

    void AddWaves(int32_t count) {
        for (int32_t i = 0; i < count; ++i) {
            const StageData::WaveTemplate& wave = *battle.currWaves[size_t(i)];
            for (const int32_t id : wave.waveDropIds) {
                const ItemDropConfGroup* group = WaveDrops::FindGroup(id);
                const ItemDropConf* drop = group && WaveDrops::Happens(*group, battle) ? WaveDrops::DrawDrop(id) : nullptr;
                if (drop)
                    Take({.itemId = drop->itemId, .itemCount = Random::RangeInclusive(drop->countMin, drop->countMax), .equipId = drop->equipId, .gemId = drop->gemId});
            }
            WaveDrops ground;
            for (int32_t unit = 0; unit < assumed.groundUnitsAWave; ++unit)
                for (const ItemDropBundle& drop : ground.GetLandObjItemDropBundles(&wave, battle)) Take(drop);
        }
        battle.currWaveIndex = count - 1;
    }

    int32_t Stars() const { return battle.ItemCount(ItemType::Star); }

    // Takes away what isn't collected, except equipment and gems: bosses drop them, and nobody leaves them behind.
    RmtUserData::BattleSettleStageInfo Settle(bool isVictory, double collected) {
        for (const auto& [type, count] : battle.ItemData()) battle.AddItem(type, -int32_t(std::lround(count * (1 - collected))));
        return StageController::ResultOf(battle, isVictory);
    }

private:
    void Take(const ItemDropBundle& drop) {
        if (drop.isEquip()) return battle.AddEquip(drop.equipId, drop.itemCount);
        if (drop.isGem()) return battle.AddGem(drop.gemId, drop.itemCount);
        const ItemDef& item = *Data().GetItemDef(drop.itemId);
        battle.AddItem(int32_t(item.type), item.type == ItemType::Star ? drop.itemCount * item.value : drop.itemCount);
    }

    BattleData battle;
};

// How much of what a stage has to give is brought home: what was measured against what its tables drop on average.
double CollectedIn(const StageData::Template& stage) {
    static std::map<int32_t, double> shares;
    const auto [share, isNew] = shares.emplace(stage.id, 0);
    if (!isNew) return share->second;
    constexpr int battles = 100;
    double stars = 0;
    for (int i = 0; i < battles; ++i) {
        Loot loot(stage);
        loot.AddWaves(int32_t(stage.waveId.size()));
        stars += loot.Stars();
    }
    return share->second = std::min(1.0, MeasuredOf(stage).stars * battles / stars);
}

std::map<int32_t, MeasuredStage> ReadMeasured() {
    const std::string name = (Assets::Root().parent_path() / "tools/simulate-player/battles.txt").string();
    std::ifstream file(name);
    std::map<int32_t, MeasuredStage> rows;
    std::string line;
    if (!std::getline(file, line)) throw std::runtime_error("can't read " + name);
    std::vector<int32_t> targets;  // their types are the names of columns
    std::istringstream head(line);
    for (std::string column; head >> column;)
        if (const int32_t type = std::atoi(column.c_str())) targets.push_back(type);
    for (int32_t id = 0; std::getline(file, line);) {
        MeasuredStage row;
        double power, harm, shot, newcomers, good, still;
        std::istringstream columns(line);
        columns >> id >> power >> row.seconds >> harm >> shot >> row.stars >> row.exp >> row.wins >> newcomers >> good >> still;
        for (const int32_t type : targets) columns >> row.missionTargets[type];
        if (!columns) throw std::runtime_error(name + ": " + line);
        row.wins /= 100;
        rows[id] = row;
    }
    return rows;
}

}  // namespace

const MeasuredStage& MeasuredOf(const StageData::Template& stage) {
    static std::map<int32_t, MeasuredStage> rows = ReadMeasured();
    const auto row = rows.find(stage.id);
    if (row != rows.end()) return row->second;
    ++unmeasuredStages;
    std::puts(Format("     stage {0} hasn't been measured: add to tools/simulate-player/battles.txt the row that "
                     "\"build/release/bin/play-stages --measure build/release/players {0}\" prints",
                     stage.id)
                  .c_str());
    const auto next = rows.lower_bound(stage.id);  // as the stage before it, so that the player goes on until he can be measured there
    return rows[stage.id] = (next == rows.begin() ? next : std::prev(next))->second;
}

bool HasPowerFor(const StageData::Template& stage, int64_t combatPower) { return combatPower >= stage.recommendCombatPower; }

RmtUserData::BattleSettleStageInfo Fight(const StageData::Template& stage, int64_t combatPower) {
    const int32_t waves = int32_t(stage.waveId.size());
    const double wins = MeasuredOf(stage).wins;
    const bool isVictory = HasPowerFor(stage, combatPower) && Random::Value() < wins + (1 - wins) * assumed.winsWithARevival;
    Loot loot(stage);
    loot.AddWaves(isVictory ? waves : int32_t(waves * assumed.wavesWhenLost));
    RmtUserData::BattleSettleStageInfo result = loot.Settle(isVictory, CollectedIn(stage));
    IUserDataProxy& player = Data().userDataProxy();
    constexpr int32_t equipGuideStage = 10002, firstMissile = 120;  // the tutorial's present
    if (stage.id == equipGuideStage && !player.IsStageFinished(stage.id))
        result.acquired_equip_comps.push_back(RmtUserData::EquipComp::FromCompEntity(*player.GenerateEquipEntity(firstMissile, 1)));
    return result;
}

RmtUserData::BattleSettleStageInfo Sweep(const StageData::Template& stage) {
    BattleData battle;
    WaveDrops::Collect(stage.sweepReward, battle);
    return StageController::ResultOf(battle, true);
}

OrderedMap<int32_t, int32_t> MissionTargetsIn(const StageData::Template& stage, int32_t waves) {
    OrderedMap<int32_t, int32_t> counts;
    for (const auto& [type, count] : MeasuredOf(stage).missionTargets) counts[type] = int32_t(count * waves / double(stage.waveId.size()) + Random::Value());
    return counts;
}

}  // namespace Simulation
