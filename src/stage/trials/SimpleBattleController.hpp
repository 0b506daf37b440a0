// Stands in for the stage in test scenes: always in the middle of a fight, all in view, every part with the same few HP.
// FightScene makes a real fight of it.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "battle/IBattleManager.hpp"
#include "battle/IBattleModelProxy.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/StandardUnitAI.hpp"
#include "config/Names.hpp"
#include "stage/managers/BattleUnitManager.hpp"
#include "stage/managers/BulletManager.hpp"
#include "stage/managers/EffectManager.hpp"
#include "stage/trials/SimpleBackground.hpp"
#include "stage/viewport/BattleViewportController.hpp"

namespace Kestrune {

class SimpleBattleController : public Component, public IBattleManager, public IBattleModelProxy {
public:
    static constexpr int updateOrder = -20;  // before the patterns' clock

    Routine InitAsync();

    // By their names in assets/prefabs/Unit and assets/paths. Null for an empty name, and, logged, for one that isn't there.
    static const BattleUnit* FindUnit(const std::string& name);
    static std::shared_ptr<const VertexPath> FindPath(const std::string& name, Transform& root);

    PlayerAircraft* CreatePlayer(BattleObjectId id, const BattleUnit* playerPrefab, const std::vector<std::shared_ptr<EmittingSystemPreset>>& emittingSysPresets,
                                 const BattleUnit* uavLPrefab, const BattleUnit* uavRPrefab, const BattleUnit* armorPrefab);
    BattleUnit* CreateUnit(BattleObjectId id, const BattleUnit* unitPrefab, int32_t level, BattleUnitProperty unitProperty);  // null, and logged, without one
    void InitUnitProperties(BattleUnit* unit, BattleObjectId id, int32_t level, BattleUnitProperty unitProperty);
    void LaunchUnit(BattleUnit* unit, StandardUnitAI::Data AIData);

    Camera* mainCamera() const { return m_MainCamera.get(); }
    SimpleBackground* background() const { return m_background.get(); }
    BattleUnitManager* unitM() const { return m_UnitM.get(); }
    BulletManager* bulletM() const { return m_BulletM.get(); }
    EffectManager* effectM() const { return m_EffectM.get(); }

    // --- The stage, as battle objects see it -----------------------------------------------------------
    int32_t GenerateObjectUniqueId() override { return ++mUniqueId; }
    bool IsInBattleFrustum(Vector3) const override { return true; }
    float CalcLimitPosAxisX(Vector3) const override { return 10; }
    Vector2 CalcLimitPosAxisY(Vector3) const override { return {10, 10}; }
    Light* GetMainLight() const override { return nullptr; }
    void HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) override;
    void HandleFeedbackEffectEvent(BattleUnit* unit, const std::string& evtParam) override;
    bool IsPaused() const override { return false; }
    StageState GetCurrState() const override { return StageState::Normal; }
    bool IsBattlingState() const override { return true; }
    bool IsFlyingState() const override { return true; }
    bool CanMoveCamera() const override { return true; }
    bool CanSwitchTimeScale() const override { return true; }
    PlayerAircraft* GetPlayerAircraft() const override { return playerUnit.get(); }
    RewardSource currRewardSource() const override { return RewardSource::Normal; }
    float combatPowerRatio() const override { return 1; }
    void AddUnit(BattleUnit*) override {}
    void RemoveUnit(BattleUnit*) override {}

    const UnitData::EntityLevel* GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const override;
    const ShooterBuff* GetShooterBuff(int32_t) const override { return nullptr; }

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;  // nothing happens before there is a fighter

protected:
    void UpdateManagers(float deltaTime);

    Ref<Camera> m_MainCamera;
    Ref<SimpleBackground> m_background;
    Ref<BattleUnitManager> m_UnitM;  // its height is that of the battle's plane
    float m_MapTilePos = -10;
    Ref<BulletManager> m_BulletM;
    Ref<EffectManager> m_EffectM;
    FIELDS(m_MainCamera, m_background, m_UnitM, m_MapTilePos, m_BulletM, m_EffectM)

    Plane battlePlane;
    Ref<BattleViewportController> battleVpController;
    Ref<PlayerAircraft> playerUnit;

private:
    static inline int32_t mUniqueId = 0;
};

}  // namespace Kestrune
