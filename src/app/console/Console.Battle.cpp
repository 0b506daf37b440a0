// Commands for battles: the next one, or the one that runs.
#include "app/console/Console.hpp"
#include "app/ReadNumber.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

namespace {

using Arguments = Console::Arguments;

BattleData& Battle() { return StageController::Instance()->battleData; }

// Setting bit 32 turns a capital into its small letter: 'O' is 79, and 79 | 32 is 111, 'o'. Other
// texts, "1" and "true" among them, mean off.
bool IsOn(const std::string& text) { return text.size() == 2 && (text[0] | 32) == 'o' && (text[1] | 32) == 'n'; }

void SetTimeScale(const std::string& text) {
    if (const auto scale = ReadNumber(text)) StageController::Instance()->vpController->workTimeScale = *scale;
}

// "infdebug on 5" sets wave 5, "infdebug on" leaves the wave as it was, and any other first word
// sets it back to 0.
void DebugInfiniteStage(const Arguments& arguments) {
    if (!IsOn(arguments[0])) Battle().debugInfWave = 0;
    else if (arguments.size() > 1) Battle().debugInfWave = NumberOf(arguments[1]);
}

// Both arguments are optional: "autoplay 3 500" sets time scale 3 and attack 500, and one left out
// changes nothing. The object is activated last, so the settings are in place when
// AutoPlay::OnEnable runs.
void PlayByItself(const Arguments& arguments) {
    SceneObject* player = GameUtil::FindInActiveObjectByName("AutoPlay");
    if (!player) return;
    Console::Execute("reporter");
    if (!arguments.empty()) SetTimeScale(arguments[0]);
    if (const auto atk = ReadNumber<int32_t>(arguments.size() > 1 ? arguments[1] : "")) BattleData::prstDebugAttr.atk = *atk;
    player->SetActive(true);
}

}  // namespace

// Goes through Execute, so each line does just what it does when typed.
void Console::SpeedTestModeOn() {
    for (const char* line : {"godmode on", "atk 999999", "timescale 3", "battlestar 999999"}) Execute(line);
}

const std::vector<Console::Command> battleCommands = {
    {"battlestar", 1, [](const Arguments& arguments) { Battle().debugBattleStar = NumberOf(arguments[0]); }},
    {"infdebug", 1, DebugInfiniteStage},
    {"godmode", 1, [](const Arguments& arguments) { BattleData::prstDebugAttr.godMode = IsOn(arguments[0]); }},
    {"atk", 1, [](const Arguments& arguments) { BattleData::prstDebugAttr.atk = NumberOf(arguments[0]); }},
    {"timescale", 1, [](const Arguments& arguments) { SetTimeScale(arguments[0]); }},
    {"autoplay", 0, PlayByItself},
};

}  // namespace Kestrune
