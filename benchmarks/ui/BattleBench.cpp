// What a boss fight asks of the graphics card, with the whole display over it and the fighter nearly lost.
#include "Bench.hpp"
#include "app/ScreenShow.hpp"
#include "app/hub/GameController.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "stage/controller/StageController.hpp"
#include "stage/trials/Pilot.hpp"

using namespace Kestrune;

namespace {

StageController& Stage() { return *StageController::Instance(); }

// The last stage, from its last wave on.
void FlyToTheBoss(Pilot& pilot) {
    Stage().SelectStage(DataManager::Instance().stageConfig->GetStageTemplate(10020));
    GameController::Instance().EnterBattle();
    const auto isThere = [] { return Stage().GetCurrState() == StageState::Normal && Stage().battleData.IsLastWave() && Stage().battleData.waveElapsedTime > 5; };
    while (!isThere()) {
        if (Stage().GetCurrState() == StageState::Ready) Stage().HandleEnterBattleAction();
        if (Stage().GetCurrState() == StageState::WaitSkillSelect) Stage().FinishMultiSkillReward({}, "");
        if (Stage().GetCurrState() == StageState::Entering)
            Stage().battleData.currWaveIndex = Stage().battleData.currWaveIndexOfSegment = Stage().battleData.waveTotals - 1;
        pilot.Update();
        FrameLoop::Step();
    }
}

template <class F>
std::vector<double> Watch(F&& count) {
    if (!Window::Open("", {540, 960}, true)) return {};
    Random::Seed(1);
    FrameLoop::SetDrawing(false);
    ScreenShow::Prepare("BattleView");
    Scene::LoadBeside("Loading");
    while (ScreenShow::isBusy()) FrameLoop::Step();
    std::vector<double> frames;
    {
        Pilot pilot(Stage());
        FlyToTheBoss(pilot);
        PlayerAircraft& fighter = *Stage().GetPlayerAircraft();
        fighter.curEntity()->DamageDmmediate(fighter.hpMAX() * 9 / 10, false, true);
        Graphics::measuresBlending = true;
        FrameLoop::SetDrawing(true);
        for (int i = 0; i < 600; ++i) {
            pilot.Update();
            FrameLoop::Step();
            frames.push_back(count(Graphics::statistics()));
        }
        Graphics::measuresBlending = false;
    }
    ScreenShow::End();
    Scene::UnloadAll();
    ForgetSingletons();
    Window::Close();
    return frames;
}

}  // namespace

COUNT("draw calls of a boss fight with its display", 120) {
    return Watch([](const Graphics::Statistics& frame) { return double(frame.drawCalls); });
}
COUNT("blended pixels of a boss fight with its display, % of the screen", 150) {
    return Watch([](const Graphics::Statistics& frame) { return frame.blendedScreens * 100.0; });
}
