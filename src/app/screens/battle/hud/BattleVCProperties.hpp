// What the battle's display shows and asks for. A new record for each battle: the display begins anew with it.
#pragma once
#include <memory>

#include "battle/BattleEvents.hpp"
#include "battle/IBattleManager.hpp"
#include "battle/player/ActiveSkillData.hpp"
#include "battle/player/UltimateSkillData.hpp"
#include "config/Events.hpp"
#include "engine/core/Callback.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/Canvas.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
class IUserDataProxy;
}  // namespace Data

namespace UI {

struct BattleVCProperties : WindowProperties {
    int32_t setCount = 0;     // how often this record was shown
    int32_t userTopWave = 0;  // the best wave of this stage so far; 0: none
    Ref<Camera> worldCamera;
    Ref<Canvas> uiCanvas;
    Data::BattleData* battleData = nullptr;
    Ref<IBattleManager> battleManager;
    const Data::IUserDataProxy* userDataProxy = nullptr;

    Callback<> menuEvent;
    Callback<float /*seconds*/, float /*level*/> shakeCameraAction;
    Callback<> enterBattleAction;
    Callback<const std::shared_ptr<UltimateSkillData>&> releasetUltimateSkillAction;
    Callback<const std::shared_ptr<ActiveSkillData>&> releasetActiveSkillAction;

    IntEvent* battleState = nullptr;    // 1 the fighter comes in, 2 it waits for a tap, 0 the fight begins
    BoolEvent* runawayState = nullptr;  // slow motion: the finger is lifted
    BattleWaveEvent* waveInfo = nullptr;
    BattleUnitEvent* showInfo = nullptr;
    BattleEvents::HPChangedEvent* hpInfo = nullptr;
    BattleEvents::DamageDodgedEvent* damageDodgedInfo = nullptr;
};

}  // namespace UI
}  // namespace Kestrune
