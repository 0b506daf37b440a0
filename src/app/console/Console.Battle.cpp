// Commands for battles: the next one, or the one that runs.
#include "app/console/Console.hpp"
#include "app/ReadNumber.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

namespace {

using Arguments = Console::Arguments;

BattleData& Battle() { return StageController::Instance()->battleData; }

bool IsOn(const std::string& text) { return text == "on" || text == "ON" || text == "On"; }

void SetTimeScale(const std::string& text) {
    if (const auto scale = ReadNumber(text)) StageController::Instance()->vpController->workTimeScale = *scale;
}

void DebugInfiniteStage(const Arguments& arguments) {
    if (!IsOn(arguments[0])) Battle().debugInfWave = 0;
    else if (arguments.size() > 1) Battle().debugInfWave = NumberOf(arguments[1]);
}

void PlayByItself(const Arguments& arguments) {
    SceneObject* player = GameUtil::FindInActiveObjectByName("AutoPlay");
    if (!player) return;
    Console::Execute("reporter");
    if (!arguments.empty()) SetTimeScale(arguments[0]);
    if (arguments.size() > 1) BattleData::prstDebugAttr.atk = NumberOf(arguments[1]);
    player->SetActive(true);
}

// Through a battle as fast as can be.
void SpeedTestModeOn(const Arguments&) {
    for (const char* line : {"godmode on", "atk 999999", "timescale 3", "battlestar 999999"}) Console::Execute(line);
}

}  // namespace

const std::vector<Console::Command> battleCommands = {
    {"battlestar", 1, [](const Arguments& arguments) { Battle().debugBattleStar = NumberOf(arguments[0]); }},
    {"infdebug", 1, DebugInfiniteStage},
    {"godmode", 1, [](const Arguments& arguments) { BattleData::prstDebugAttr.godMode = IsOn(arguments[0]); }},
    {"atk", 1, [](const Arguments& arguments) { BattleData::prstDebugAttr.atk = NumberOf(arguments[0]); }},
    {"timescale", 1, [](const Arguments& arguments) { SetTimeScale(arguments[0]); }},
    {"autoplay", 0, PlayByItself},
    {"speedtest", 0, SpeedTestModeOn},
};

}  // namespace Kestrune
