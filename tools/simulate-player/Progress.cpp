#include "Progress.hpp"
#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/records/PlayerRecords.hpp"

#include <cstdio>

namespace Simulation {

namespace {

const DataManager& Data() { return DataManager::Instance(); }

}  // namespace

std::vector<Progress::Measure> Progress::Measures() const {
    int32_t stages = 0, hidden = 0, allStages = 0, allHidden = 0;
    for (const auto& [id, stage] : Data().stageConfig->stageDic) {
        (stage.IsHiddenStage() ? allHidden : allStages) += 1;
        (stage.IsHiddenStage() ? hidden : stages) += player.IsStageFinished(id);
    }
    const int32_t fighter = player.UsedFighterId();
    const FighterRecord record = player.GetFighterRecord(fighter).value();
    std::vector<int32_t> fighters;
    player.GetOwnedFighterIds(fighters);

    int32_t equipment = 0, bestPiece = 0;
    EquipData::CompEntities placed;
    player.GetUsedEquipEntities(placed);
    for (const auto& piece : placed) {
        equipment += piece->level;
        bestPiece = std::max(bestPiece, piece->level);
    }
    const int32_t topLevel = Data().equipConfig->compDefDic.begin()->second.attrLevels.back().levelValue;

    int32_t gems = 0;
    GemData::GemEntities used;
    player.GetUsedGemEntities(used);
    for (const auto& gem : used) gems += gem->level;
    const int32_t slots = int32_t(Data().gemConfig->gemGoupDefDic.size()) * GemConfig::GROUP_SLOT_COUNT;
    return {
        {"stages", stages, allStages},
        {"hidden stages", hidden, allHidden},
        {"player level", player.CurrLevel(), Data().otherConfig->maxUserLevel},
        {"fighter level", record.level, player.GetFighterMaxAttrLevel(fighter)->levelValue},
        {"fighter stars", record.star, player.GetFighterMaxStarAttrlevel(fighter)->levelValue},
        {"fighters", int32_t(fighters.size()), int32_t(Data().fighterConfig->defDic.size())},
        {"best piece", bestPiece, topLevel},
        {"equipment", equipment, topLevel * int32_t(Data().equipConfig->placeDefDic.size())},
        {"talents", player.GetUpgradeSkillCount(), int32_t(Data().talentConfig->talentDefDic.size())},
        {"gems", gems, slots * GemConfig::maxRating},
    };
}

void Progress::PrintHead() const {
    std::printf(" day");
    for (const Measure& measure : Measures()) std::printf(" %13s", measure.what);
    std::printf("      gun    power  stars diamonds steps choices\n");
}

void Progress::Print(int32_t day, const Habits& habits) {
    constexpr double felt = 1.005;
    const int64_t power = player.RetrieveModel<CombatPowerModel>()->GetTotalPower();
    ++days;
    feltDays += double(power) >= double(std::exchange(lastPower, power)) * felt;
    std::printf("%4d", day);
    for (const Measure& measure : Measures()) std::printf(" %9d/%-3d", measure.reached, measure.all);
    const auto gun = player.GetUsedEquipEntity(EquipData::PlaceId::Main);
    const int32_t stars = EquipExtension::GetRating(*gun);
    std::printf(" %4d %-5.*s %8lld %6d %8d %5d %7d\n", gun->compId, stars, "*****", static_cast<long long>(power), player.StarCount(), player.DiamondCount(),
                habits.upgrades, habits.choices);
}

bool Progress::PrintFeltDays() const {
    std::printf("on %d of %d days the fighter became half a percent stronger or more\n", feltDays, days);
    return 5 * feltDays >= 4 * days;
}

std::vector<std::string> Progress::NewlyComplete() {
    std::vector<std::string> added;
    for (const Measure& measure : Measures())
        if (measure.reached >= measure.all && complete.insert(measure.what).second) added.push_back(measure.what);
    return added;
}

void Progress::NoteWin(int32_t day, const Win& win) { wins.emplace(win.stage, std::pair(day, win)); }

// The first evenings decide whether a player comes back: each new stage must be worth an upgrade.
bool Progress::PrintWins(bool asksForSteps) const {
    constexpr int32_t lastOfFirst = 10006;
    bool isGood = true;
    std::printf("won first  day  battles    power  steps -> power  next asks   stars left\n");
    for (const auto& [id, row] : wins) {
        const auto& [day, win] = row;
        const StageData::Template* next = Data().stageConfig->stageDic.Find(id + 1);
        std::printf("%9d %4d %8d %8d %6d %8d %10d %12d\n", id, day, win.battles, int(win.before), win.steps, int(win.after), next ? int(next->recommendCombatPower) : 0,
                    win.starsLeft);
        if (id > lastOfFirst || ((win.steps > 0 || !asksForSteps) && !win.lacksParts)) continue;
        std::printf("     %s\n", win.lacksParts ? "stars lie idle: the fighter's parts are missing" : "no upgrade could be paid");
        isGood = false;
    }
    return isGood;
}

}  // namespace Simulation
