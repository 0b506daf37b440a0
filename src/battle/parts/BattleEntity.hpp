// A part of a unit: a hit box with HP and weapons. The unit initialises it when its step begins, then calls UpdateState once
// a frame. It takes hits only while it runs and has HP; all that happens at a hit happens here, not in the bullet.
// The sources: BattleEntity.cpp has its upkeep, BattleEntity.Weapons.cpp how it fires and what shows then, BattleEntity.Hits.cpp
// how it is hit, hurt, healed and destroyed.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/BattleObjectId.hpp"
#include "battle/IBattleEntity.hpp"
#include "battle/IBattleManager.hpp"
#include "battle/parts/BattleEntityBase.hpp"
#include "battle/units/BattleEffect.hpp"
#include "battle/units/SeenPlace.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::Obj {

class BattleEntity : public BattleEntityBase, public IBattleEntity {
public:
    // --- Called by its unit --------------------------------------------------------------------------
    void InitProperties(BattleUnit* ownerUnit, BattleObjectId id);
    void SetLayer(int32_t layer, int32_t layerBullet);
    void UpdateState(float deltaTime);
    void SetRun(bool value);
    bool GetRun() const { return isRun; }
    void SetShooting(bool value) { shooting = value; }  // takes effect at its next update
    bool GetShooting() const { return shooting; }
    void Clear() override;
    void Ready() override;

    // --- HP ------------------------------------------------------------------------------------------
    int64_t hp() const { return mHp; }
    int64_t hpMAX() const { return mHpMAX; }
    void CheckHP(bool toFull, bool recoverDiff);  // to be called when the maximum may have changed
    void Recover(int64_t value);
    void SetHP(int64_t value);
    // Damage by anything but a bullet of the player. Unless it is forced, it is ignored in god mode, by parts with IgnoreDamage,
    // and by the player's side while the stage isn't in its normal state.
    void DamageDmmediate(int64_t hp, bool /*isCrit*/, bool forced) { Damage(hp, forced, false); }
    bool IgnoreDamage = false;  // a shield is up

    // --- Strength: its unit's values and its own. Good until the next call ------------------------------
    const BattleAttribute& GetAttribute();
    UnitBranch unitBranch() const;

    // --- As others see it ----------------------------------------------------------------------------
    Transform& transform() const override { return Component::transform(); }
    Vector3 position() const override { return transform().position(); }
    Vector3 positionInBattlePlane() const override;
    bool IsInBattleFrustum() const override;
    bool IsDestroy() const override { return mHp <= 0; }
    int32_t uniqueId() const override { return mUniqueId; }
    BattleObjectId id() const { return mId; }
    bool selfDestruct() const { return m_SelfDestruct; }
    bool HasColliderEnabled() const;
    void SetCollidersEnabled(bool value);
    IBattleEntity* GetClosestTarget(float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const;

    BattleUnit* ownerUnit() const { return mOwnerUnit.get(); }
    IBattleManager* battleManager() const;  // the unit's services; null without a unit
    IObjManagerProxy* objManagerProxy() const;
    IBattleModelProxy* modelProxy() const;
    IEffectPlayer* effectPlayer() const;

    // --- Weapons -------------------------------------------------------------------------------------
    EmittingSystem* GetEmittingSystem(int32_t index) const;                                       // null if there is none
    void SetEmittingPreset(int32_t index, std::shared_ptr<EmittingSystemPreset> emittingPreset);  // null takes the pattern away
    std::shared_ptr<EmittingSystemPreset> GetEmittingPreset(int32_t index) const;
    void AddManuaShootEmittingSys(int32_t index);  // from then on this part neither starts nor stops that system
    void SetShootingEnabled(bool value);
    int32_t layerBullet() const { return mLayerBullet; }
    bool isFirePreparing() const { return mIsFirePreparing; }
    bool isFireReleasing() const { return mIsFireReleasing; }

    void SetBulletProperties(BattleBullet* bullet, EmittingSystem* emittingSys) override;
    void OnFire(EmittingSystem* emittingSys, Emitter* emitter) override;
    void OnFireWarning(EmittingSystem* emittingSys, Emitter* emitter) override;
    void OnFireWarningFinish(EmittingSystem* emittingSys, Emitter* emitter) override;
    void OnFireReleaseFinish(EmittingSystem* emittingSys, Emitter* emitter) override;

    // Keeps the hit boxes in the battle's plane, where the player sees the model.
    void UpdateCollidersPos();

    BattleEntityId entityId;          // within its unit
    float crashCD = 0;                // seconds until it can crash again; they go on in its next life
    bool resetLookAtTrigger = false;  // a clip switches it on to turn the part back
    FIELDS_OF(BattleEntityBase, resetLookAtTrigger)

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void OnAnimated() override;
    void OnTriggerEnter(Collider& collider) override;
    void OnTriggerExit(Collider& collider) override;

protected:
    virtual void OnColliderEnter(Collider& collider);
    virtual void OnColliderExit(Collider& collider);
    virtual void UpdateEmittingSysShooting();

private:
    // A collider as its template has it: its place and size before they are brought into the plane.
    struct AuthoredCollider {
        enum class Kind : uint8_t { Box, Sphere, Capsule, Other } kind = Kind::Other;
        Ref<Collider> collider;
        Vector3 center{0};
        Vector3 size{0};  // sphere: radius; capsule: radius, height

        void Place(Vector3 place, float scale) const;  // in its object's space
    };
    // A bullet that stays and hits again.
    struct DotItem {
        Leased<BattleBullet> bullet;
        Ref<Collider> collider;
        float cooldown = 0;
        float timer = 0;
    };
    // What is seen while a system fires.
    struct FireEffects {
        std::vector<Leased<BattleEffect>> effects;  // the oldest first
        float timer = 0;                            // seconds left of a persistent effect; 0: no end
    };

    void Damage(int64_t hp, bool forced, bool isPlayerBullet);
    void ToDestory(bool isPlayerBullet);
    void HandleBulletHit(BattleBullet& bullet, Collider& collider);
    void HandleBulletDamage(BattleBullet& bullet);
    void Burn(BattleBullet& bullet, Collider& collider, float cooldown);
    void HandleCrashDamage(BattleEntity& other);
    void PlayHitEffect(BattleBullet& bullet, Vector3 anchorPos);
    void UpdateDamageOverTime(float deltaTime);
    void RecoverDelta(float deltaTime);

    void UpdateFireEffects(float deltaTime);
    void RemoveFireEffects(FireEffects& shown);
    void RemoveAllFireEffects();
    void GiveSoundChannelBack();
    bool ShowFireEffect(EmittingSystem& emittingSys, Emitter& emitter, const FireEffect& fireEffect);
    void UpdateLookAt(float deltaTime);
    void ResetLookAt();
    void UpdateSelfDestruct(float deltaTime);
    void FeelTouchesAnew();
    Ref<BattleUnit> mOwnerUnit;
    int32_t mUniqueId = 0;
    BattleObjectId mId = BattleObjectId::Null;
    int64_t mHp = 0, mHpMAX = 0;
    float recover = 0;  // the part of a point that has healed so far
    bool isRun = false;
    bool shooting = true;
    bool mIsFirePreparing = false, mIsFireReleasing = false;
    const EmittingSystem* aimingGun = nullptr;  // has warned: the part holds still until it has fired, whatever its other guns do
    int32_t mLayerBullet = 0;

    BattleAttribute attribute;       // filled by GetAttribute
    BattleAttribute levelAttribute;  // from the tables

    std::vector<AuthoredCollider> col;
    SeenPlace seenPlace;

    Ref<Transform> lookRotateTarget;
    Quaternion lookOrigRotation = noRotation;
    bool lastResetLookAtTrigger = false;
    float selfDestructTime = 0;

    std::vector<FireEffects> fireEffects;  // one for each system
    Ref<AudioSource> curAudioSource;       // for the sounds of all its volleys

    std::vector<DotItem> dotItems;
};

}  // namespace Kestrune::Obj
