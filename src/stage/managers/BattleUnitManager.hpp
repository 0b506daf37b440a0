// Keeps the live units of a stage and steps them, the last one first. It decides whom the player's homing shots and pets
// follow, and takes away what has died or, on the ground, left the screen. It starts paused.
#pragma once
#include <vector>

#include "battle/IBattleManager.hpp"
#include "battle/units/BattleUnit.hpp"
#include "stage/IBattleUnitEventHandler.hpp"

namespace Kestrune {

class BattleUnitManager : public Component {
public:
    void Init(IBattleUnitEventHandler* unitEventHandler, IBattleManager* battleManager);  // the first may be null
    void SetPause(bool pause) { isPause = pause; }
    void UpdateState(float deltaTime, float landMileage);

    void AddUnit(BattleUnit* unit);
    void RemoveUnit(BattleUnit* unit);
    const std::vector<Ref<BattleUnit>>& units() const { return curUnitList; }
    bool IsBattleUnitInScreen(BattleUnit* unit, bool ignoreAxisX, bool forEnter) const;
    IBattleEntity* GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange, const std::vector<Ref<IBattleEntity>>* excludes) const;
    void ShowDeadUnit(BattleUnit* unit);  // as a wreck, which moves with the ground

    void ClearTrackingTargets();
    void ClearCurrLandUnits();
    void ClearCurrFlyingUnits();
    void ClearForSegment();  // all but the fighter
    void Clear();

    Transform* GetLandRoot() const { return landRoot.get(); }
    Ref<Camera> unitCamera;
    Ref<PlayerAircraft> curPlayer;

private:
    void TakeOut(BattleUnit& unit);  // removes the unit here and from the stage's list
    void UpdateUnit(BattleUnit& unit, float deltaTime);
    void SetPlayerHomingTarget(BattleUnit& unit);
    bool IsHomingTarget(BattleEntity& entity) const;
    bool IsPointInScreen(Vector3 wpos, bool ignoreAxisX, const Rect& activeRange) const;

    static constexpr Rect unitActiveRange{-0.2f, -0.2f, 1.4f, 1.4f};
    static constexpr Rect unitActiveRangeForEnter{0, 0, 1, 1};
    static constexpr float homingRange = 10;

    Ref<Transform> landRoot;
    FIELDS(landRoot)

    std::vector<Ref<BattleUnit>> curUnitList;  // in the order of their coming
    bool isPause = true;
    Ref<BattleEntity> currHomingEntity;
    Ref<IBattleUnitEventHandler> unitEventHandler;
    Ref<IBattleManager> battleManager;
};

}  // namespace Kestrune
