#include "stage/trials/BattleUnitTester.hpp"

#include "battle/BattleUtil.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/audio/AudioManager.hpp"

namespace Kestrune {

COMPONENT(BattleUnitTester, Component)

namespace {

constexpr float enemyDepth = 10;  // in front of the camera
constexpr size_t weaponParts = 8;

BattleAttribute Strength(int32_t atk, int32_t hpMAX) {
    BattleAttribute attribute;
    attribute.atk = atk;
    attribute.hpMAX = hpMAX;
    return attribute;
}

}  // namespace

void BattleUnitTester::Awake() {
    FrameLoop::targetFrameRate = 60;
    battleController = Scene::FindFirst<SimpleBattleController>();
}

void BattleUnitTester::Start() { StartRoutine(SetUp()); }

Routine BattleUnitTester::SetUp() {
    if (m_LoadBattleMap && !m_BattleMapName.empty()) co_await LoadMap();
    if (AudioManager* audio = AudioManager::Instance()) co_await audio->InitAsync(nullptr, nullptr, 0);
    co_await battleController->InitAsync();
    CreatePlayer();
    CreateEnemy();
}

Routine BattleUnitTester::LoadMap() {
    const SceneObject* sun = Scene::FindObject("DirectionalLight");  // the map brings its own
    if (Light* light = sun ? sun->Get<Light>() : nullptr) light->SetEnabled(false);
    const auto& view = *battleController->Get<BattleViewportController>();
    map = &object().Add<BackgroundManager>();
    map->SetBattlePlane(battleController->mainCamera(), Plane());
    MapSettings settings;
    settings.mapSceneName = m_BattleMapName;
    co_await map->InitAsync(settings, nullptr, 0);
    if (!map->tileRoot()) co_return;
    battleController->background()->HidFloor();
    map->InitTiles(view.tileViewBtm, glm::distance(view.tileViewBtm, view.tileViewTop));
    map->SetRun(true);
}

void BattleUnitTester::CreatePlayer() {
    std::vector<std::shared_ptr<EmittingSystemPreset>> presets(weaponParts);
    for (size_t i = 0; i < std::min(weaponParts, m_PlayerEmittingPresets.size()); ++i)
        if (!m_PlayerEmittingPresets[i].empty()) presets[i] = EmittingSystemPreset::Load("DanmakuData/" + m_PlayerEmittingPresets[i]);
    const auto unit = [](const std::string& name) { return SimpleBattleController::FindUnit(name); };
    player = battleController->CreatePlayer(BattleObjectId::Null, unit(m_PlayerPrefabName), presets, unit(m_PlayerUAVLPrefabName), unit(m_PlayerUAVRPrefabName), nullptr);
    if (!player) return;
    player->AddAttribute(Strength(m_PlayerAtk, m_PlayerHPMax));
    for (size_t i = 0; i < m_PlayerShooterBuffs.size(); ++i) player->AddShooterBuff(EmittingPartType(i), m_PlayerShooterBuffs[i]);
    player->CheckHP(true, false);
    player->SetState(BattleUnit::BattleUnitState::Normal);
}

void BattleUnitTester::CreateEnemy() {
    enemyUnit = battleController->CreateUnit(BattleObjectId::Null, SimpleBattleController::FindUnit(m_PrefabName), 1, BattleUnitProperty::Null);
    if (!enemyUnit) return;
    const Camera& camera = *battleController->mainCamera();
    const Vector3 place = camera.ViewportToWorld(Vector3(m_GeneratePos, enemyDepth));
    enemyUnit->transform().SetPosition(BattleUtil::CalcPosInPlane(camera, Plane{up, -m_GeneratePosY}, place));
    enemyUnit->AddAttribute(Strength(m_Atk, m_HPMax));
    enemyUnit->CurEntitiesFullHP();

    Transform& root = battleController->unitM()->transform();
    StandardUnitAI::Data data;
    data.unitDuring = -1;
    data.isLook = data.isLookOnMoving = m_LookAtPlayer;
    data.rotationSpeed = m_RotationSpeed;
    data.walkType = m_WalkType;
    data.walkVertexPath = SimpleBattleController::FindPath(m_WalkPathName, root);
    data.enterVertexPath = SimpleBattleController::FindPath(m_EnterPathName, root);
    battleController->LaunchUnit(enemyUnit.get(), std::move(data));
}

void BattleUnitTester::Update() {
    if (map) {
        map->overriedSpeed = battleController->background()->speed();
        map->UpdateState(Time::deltaTime(), player ? player->positionInBattlePlane() : Vector3(0));
    }
    UpdateOverlay();
}

// --- The overlay -------------------------------------------------------------------------------------

void BattleUnitTester::UpdateOverlay() {
    if (!m_Overlay) return;
    m_Overlay->SetActive(m_Debug);
    if (!m_Debug) return;
    const bool isThere = enemyUnit && enemyUnit->uniqueId != 0;
    m_EnemyState->text = isThere ? Format("State:{0}\nStep:{1}", NameOf(enemyUnit->GetCurState()), enemyUnit->curStep) : "";
    m_HoldingButtons->SetActive(bool(player));
}

void BattleUnitTester::Hold() {
    if (enemyUnit) enemyUnit->SetHolding(true);
}

void BattleUnitTester::GoOn() {
    if (enemyUnit) enemyUnit->SetHolding(false);
}

}  // namespace Kestrune
