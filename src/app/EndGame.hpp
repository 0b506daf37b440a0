// Ends the game as if its process had ended: the next start finds nothing but what was stored. For tests, and for tools that
// kill the game. What the device keeps, such as its clock and its network, stays.
#pragma once
#include "app/ScreenShow.hpp"
#include "app/console/Console.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune {

inline void EndGame() {
    ScreenShow::End();
    Scheduler::StopAll();
    Scene::UnloadAll();
    Tillgrove::Common::GlobalEventDetector::Reset();
    ForgetSingletons();
    Input::Reset();
    Time::SetTimeScale(1);
    Platform::wantsToQuit = false;
    Console::isTestDevice = false;
    BattleData::prstDebugAttr = {};
    DataManager::Instance().SetUserDataProxy(nullptr);
    AppData::requestServerTime = nullptr;
    AppData::pauseFlag = AppData::PauseFlag::None;
    AppData::SetTimeStartingPoint(0);
    ServiceSetting::Reset();
}

}  // namespace Kestrune
