// The memory that a player's phone must have for a fight over the city, with its display and its sounds.
#include <unistd.h>

#include <fstream>

#include "Bench.hpp"
#include "app/ScreenShow.hpp"
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Random.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/scene/Scene.hpp"
#include "stage/controller/StageController.hpp"

using namespace Kestrune;

namespace {

constexpr int32_t busiestStage = 10018, busiestWave = 1;  // the first roost, with its brood

// Leaves out the code of the game and of the graphics driver: a phone can drop what was read from files, and read it again.
double OwnMegabytes() {
    size_t all = 0, resident = 0, fromFiles = 0;
    std::ifstream("/proc/self/statm") >> all >> resident >> fromFiles;
    return double(resident - fromFiles) * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

}  // namespace

COUNT("megabytes in the busiest stage, without code", 130) {
    Random::Seed(1);
    if (!Window::Open("", {540, 960}, true) || !Audio::Open()) return {};
    FrameLoop::SetDrawing(false);
    ScreenShow::Prepare("");
    Scene::LoadBeside("Loading");
    while (ScreenShow::isBusy()) FrameLoop::Step();
    FrameLoop::SetDrawing(true);
    for (int i = 0; i < 10; ++i) FrameLoop::Step();  // the home screen has been seen
    FrameLoop::SetDrawing(false);
    StageController& stage = *StageController::Instance();
    stage.SelectStage(DataManager::Instance().stageConfig->GetStageTemplate(busiestStage));
    GameController::Instance().EnterBattle();
    Console::Execute("autoplay");
    while (stage.GetCurrState() != StageState::Normal || stage.battleData.currWaveIndex != busiestWave) FrameLoop::Step();
    FrameLoop::SetDrawing(true);
    std::vector<double> frames;
    for (int i = 0; i < 300; ++i) {
        FrameLoop::Step();
        frames.push_back(OwnMegabytes());
    }
    Scene::UnloadAll();
    Audio::Close();
    Window::Close();
    return frames;
}
