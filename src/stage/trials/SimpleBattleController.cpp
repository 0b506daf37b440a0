/*
 * Runs a small battle without the real stage: it sets up the managers and pools, creates units and
 * moves everything on each frame. Awake prepares the plane and the viewport; InitAsync must then
 * finish before units are taken from the pools. A unit gets its properties before the unit manager
 * receives it, and LaunchUnit then gives it a place and an AI. Frames do nothing until
 * CreatePlayer has stored a fighter, which the per-frame update and the viewport depend on.
 */
#include "stage/trials/SimpleBattleController.hpp"

#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "engine/core/Time.hpp"
#include "foundation/camera/CameraExtensions.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "stage/managers/ClipMessages.hpp"
#include "stage/managers/EffectPlayer.hpp"
#include "stage/managers/ObjManagerProxy.hpp"
#include "stage/spawning/BatchFactory.hpp"

namespace Kestrune {

COMPONENT(SimpleBattleController, Component)

namespace {

constexpr Vector2 fighterPlace{0.5f, 0.33f};  // of the screen

}  // namespace

// --- Start-up ----------------------------------------------------------------------------------------

void SimpleBattleController::Awake() {
    // A plane's distance is the negated height along its normal, so a unit manager at height 3
    // gives -3.
    battlePlane = {up, -m_UnitM->transform().position().y};
    auto* shake = m_MainCamera->FindAbove<::CameraShake>();
    EffectPlayer::Inst().Init(shake);
    battleVpController = Get<BattleViewportController>();
    battleVpController->Init(this, m_MainCamera.get(), shake, battlePlane, m_MapTilePos);
}

Routine SimpleBattleController::InitAsync() {
    ObjManagerProxy::Inst().Init(m_UnitM.get(), m_BulletM.get(), m_EffectM.get(), m_MainCamera.get());
    m_UnitM->unitCamera = m_MainCamera;
    m_UnitM->Init(nullptr, this);
    m_BulletM->Init();
    m_EffectM->Init();
    m_UnitM->SetPause(false);
    m_BulletM->SetPause(false);
    m_EffectM->SetPause(false);
    co_await NextFrame();
    // The pools are filled one after another, each awaited before the next begins.
    co_await BattleUnitPool::instance()->InitAsync(1, nullptr, 0);
    co_await BulletPool::instance()->InitAsync(1, nullptr, 0);
    co_await EffectPool::instance()->InitAsync(1, nullptr, 0);
}

// --- Units -------------------------------------------------------------------------------------------

const BattleUnit* SimpleBattleController::FindUnit(const std::string& name) {
    if (name.empty()) return nullptr;
    const SceneObject* prefab = ResourceManager::LoadPrefab("Prefabs/Unit/" + name);
    if (!prefab) Log::Error("there is no unit \"" + name + '"');
    return prefab ? prefab->Get<BattleUnit>() : nullptr;
}

std::shared_ptr<const VertexPath> SimpleBattleController::FindPath(const std::string& name, Transform& root) {
    if (name.empty()) return nullptr;
    const std::shared_ptr<const BezierPath> path = BezierPath::Load(name);
    if (!path) Log::Error("there is no path \"" + name + '"');
    return path ? std::make_shared<VertexPath>(*path, &root) : nullptr;
}

// The id passed in is not used: the fighter is set up with the Null id at level 1. The presets are
// matched to parts by position, so the first goes to the part with value 0.
PlayerAircraft* SimpleBattleController::CreatePlayer(BattleObjectId, const BattleUnit* playerPrefab,
                                                     const std::vector<std::shared_ptr<EmittingSystemPreset>>& emittingSysPresets, const BattleUnit* uavLPrefab,
                                                     const BattleUnit* uavRPrefab, const BattleUnit* armorPrefab) {
    // The cast gives null both for an empty result and for a unit that is no PlayerAircraft, so
    // one check covers both.
    auto* player = dynamic_cast<PlayerAircraft*>(BattleUnitPool::instance()->Get(playerPrefab));
    if (!player) {
        Log::Error("there is no fighter to play with");
        return nullptr;
    }
    // From here on Update runs the managers, since it tests this reference.
    playerUnit = player;
    InitUnitProperties(player, BattleObjectId::Null, 1, BattleUnitProperty::Null);
    // The fighter starts where a ray through this screen place meets the battle plane, so its
    // position follows the camera's view.
    player->transform().SetPosition(CameraExtensions::ViewportToPlanePoint(*m_MainCamera, fighterPlace, m_MainCamera->transform().position(), battlePlane));
    m_UnitM->AddUnit(player);
    if (uavLPrefab) player->AddUAV(uavLPrefab->name(), 1);
    if (uavRPrefab) player->AddUAV(uavRPrefab->name(), 2);
    if (armorPrefab) player->AddArmorUnit(armorPrefab->name());
    for (size_t i = 0; i < emittingSysPresets.size(); ++i) player->SetEmittingPreset(EmittingPartType(i), emittingSysPresets[i]);
    player->SetState(BattleUnit::BattleUnitState::Ready);
    player->ResetUAV();
    // Patterns get the fighter's current entity, not the unit itself, so this has to follow the
    // unit's set-up.
    EmittingUpdater::instance()->player = Ref<IBattleEntity>(player->curEntity());
    battleVpController->SetPlayer(player);
    return player;
}

BattleUnit* SimpleBattleController::CreateUnit(BattleObjectId id, const BattleUnit* unitPrefab, int32_t level, BattleUnitProperty unitProperty) {
    BattleUnit* unit = BattleUnitPool::instance()->Get(unitPrefab);
    if (!unit) {
        Log::Error(Format("<color=red>Empty unit:{0}</color>", unitPrefab ? unitPrefab->name() : std::string("none")));
        return nullptr;
    }
    InitUnitProperties(unit, id, level, unitProperty);
    m_UnitM->AddUnit(unit);
    return unit;
}

// Shared by fighters and other units. This controller serves the unit as both its model proxy and
// its battle manager, so the unit's questions about the stage come back to the overrides here or
// in a derived class.
void SimpleBattleController::InitUnitProperties(BattleUnit* unit, BattleObjectId id, int32_t level, BattleUnitProperty unitProperty) {
    unit->Ready();
    unit->Init(Ref<IBattleModelProxy>(this), Ref<IBattleManager>(this), Ref<IObjManagerProxy>(&ObjManagerProxy::Inst()), Ref<IEffectPlayer>(&EffectPlayer::Inst()));
    unit->SetBattlePlane(m_MainCamera.get(), battlePlane);
    unit->InitProperties(id, level, unitProperty);
}

void SimpleBattleController::LaunchUnit(BattleUnit* unit, StandardUnitAI::Data AIData) {
    // The unit is placed first because the next line moves AIData away.
    BatchFactory::PositionUnit(*unit, AIData);
    unit->AI = std::make_shared<StandardUnitAI>(unit, std::move(AIData));
    unit->SetState(BattleUnit::BattleUnitState::Pose);
}

// Every id, level and name gets the same record. It is static, so the returned pointer stays valid
// after the call.
const UnitData::EntityLevel* SimpleBattleController::GetEntityLevel(int32_t, int32_t, std::string_view) const {
    static const UnitData::EntityLevel level = [] {
        UnitData::EntityLevel same;
        same.hpMAX = 100;
        same.atk = 1;
        return same;
    }();
    return &level;
}

// --- Each frame --------------------------------------------------------------------------------------

void SimpleBattleController::Update() {
    if (playerUnit) UpdateManagers(Time::deltaTime());
}

void SimpleBattleController::UpdateManagers(float deltaTime) {
    // The background goes first: the bullets' forward speed and the mileage given to units and
    // effects are then this frame's values.
    m_background->UpdateState(deltaTime);
    BulletUpdater::instance()->battleForwardSpeed = m_background->speed();
    m_UnitM->UpdateState(deltaTime, m_background->mileage());
    m_BulletM->UpdateState(deltaTime);
    m_EffectM->UpdateState(deltaTime, m_background->mileage());
    // Checked again because UpdateManagers can also be called by a derived class, without the
    // check in Update.
    if (playerUnit) battleVpController->UpdateState(deltaTime);
}

void SimpleBattleController::HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) {
    using enum AnimationMessage::Type;
    // Text that can't be read becomes a default message instead of stopping the event.
    const AnimationMessage message = ReadAnimationMessage(evtParam).value_or(AnimationMessage());
    if (message.type == SelfDestruct) m_UnitM->ShowDeadUnit(unit);
    // A speed of zero is ignored, so an event can't halt the floor this way; ResetMapScrollSpeed
    // brings back the speed that the scene set.
    if (message.type == SetMapScrollSpeed && message.floatVal1 != 0) m_background->SetSpeed(message.floatVal1);
    if (message.type == ResetMapScrollSpeed) m_background->ResetSpeed();
}

void SimpleBattleController::HandleFeedbackEffectEvent(BattleUnit*, const std::string& evtParam) { PlayFeedbackEffect(evtParam); }

}  // namespace Kestrune
