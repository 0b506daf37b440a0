// Ends the game as if its process had ended: the next start finds nothing but what was stored.
#pragma once
#include "app/ScreenShow.hpp"
#include "app/console/Console.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"
#include "stage/model/BattleData.hpp"

// Resets by hand the static state that would otherwise live on from one test to the next. Screens,
// routines and scenes go first, then the singletons, and last the plain values such as time scale,
// debug attributes and server choice. Nothing is flushed here: whoever wants preferences kept
// calls Preferences::Flush() before.
inline void EndGame() {
    using namespace Kestrune;
    ScreenShow::End();
    Scheduler::StopAll();
    Scene::UnloadAll();
    Tillgrove::Common::GlobalEventDetector::Reset();
    ForgetSingletons();
    Input::Reset();
    Time::SetTimeScale(1);
    Console::isTestDevice = false;
    BattleData::prstDebugAttr = {};
    DataManager::Instance().SetUserDataProxy(nullptr);
    AppData::requestServerTime = nullptr;
    AppData::pauseFlag = AppData::PauseFlag::None;
    AppData::SetTimeStartingPoint(0);
    ServiceSetting::Reset();
}
