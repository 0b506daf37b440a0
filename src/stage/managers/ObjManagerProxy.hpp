// The stage's managers as battle objects see them. Each stage that wakes puts its own managers behind it.
#pragma once
#include "battle/IObjManagerProxy.hpp"
#include "stage/managers/BattleUnitManager.hpp"
#include "stage/managers/BulletManager.hpp"
#include "stage/managers/EffectManager.hpp"

namespace Kestrune {

// Holds no battle state of its own: a call goes straight to the manager that the last Init gave,
// so battle code can keep using the same proxy while stages change.
class ObjManagerProxy : public Tracked, public IObjManagerProxy {
public:
    static ObjManagerProxy& Inst();
    // Must come before units, effects or bullets are added or removed, because those calls follow
    // the manager pointers unchecked. A later call replaces all four targets.
    void Init(BattleUnitManager* unitMgr, BulletManager* bulletMgr, EffectManager* effectMgr, Camera* stageCamera);

    void AddUnit(BattleUnit* unit) override { unitMgr->AddUnit(unit); }
    void RemoveUnit(BattleUnit* unit) override { unitMgr->RemoveUnit(unit); }
    bool IsBattleUnitInScreen(BattleUnit* unit, bool ignoreAxisX, bool forEnter) const override { return unitMgr->IsBattleUnitInScreen(unit, ignoreAxisX, forEnter); }
    Camera* stageCamera() const override { return mainCamera.get(); }
    Transform* GetUnitLandRoot() const override { return unitMgr->GetLandRoot(); }
    IBattleEntity* GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange, const std::vector<Ref<IBattleEntity>>* excludes) const override {
        return unitMgr->GetClosestTarget(targetLayer, center, findRange, excludes);
    }
    // Can be asked while there is no unit manager, and then answers null as it does without a
    // player; callers have to expect null.
    PlayerAircraft* CurPlayer() const override { return unitMgr ? unitMgr->curPlayer.get() : nullptr; }

    void AddEffect(BattleEffect* effect) override { effectMgr->AddEffect(effect); }
    void RemoveEffect(BattleEffect* effect) override { effectMgr->RemoveEffect(effect); }
    // Effects have a ground root from their own manager, apart from the one that GetUnitLandRoot
    // takes from the unit manager.
    Transform* GetEffectLandRoot() const override { return effectMgr->GetLandRoot(); }

    void AddBullet(BattleBullet* bullet) override { bulletMgr->AddBullet(bullet); }
    void RemoveBullet(BattleBullet* bullet) override { bulletMgr->RemoveBullet(bullet); }

private:
    Ref<BattleUnitManager> unitMgr;
    Ref<BulletManager> bulletMgr;
    Ref<EffectManager> effectMgr;
    Ref<Camera> mainCamera;
};

}  // namespace Kestrune
