// The bullet that the game pools and fires: with its damage, its looks over its life, and what shows where it hits and ends.
// Hits are worked out by the part that was hit; a bullet by itself only sweeps away other bullets.
#pragma once
#include <cstdint>
#include <utility>
#include <vector>

#include "battle/bullets/BattleBulletBase.hpp"
#include "battle/units/BattleEffect.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/graphics/Renderer.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::Obj {

class BattleBullet : public BattleBulletBase {
public:
    // What changes over the bullet's life: colours of renderers, scales of transforms.
    struct EffectGroup {
        std::vector<Ref<Renderer>> renderers;
        std::vector<Ref<Transform>> transforms;
        FIELDS(renderers, transforms)
    };

    bool m_IsPersistent = false;       // hits don't use it up
    bool m_AttackOtherBullet = false;  // removes bullets that touch it
    Ref<Transform> m_Body;             // for lasers: stretched along its z axis to the bullet's length
    Ref<BattleEffect> m_HitEffectPrefab;
    bool m_LinkTarget = false;  // shows a beam to its emitter, and one for each jump
    float m_TotalLength = 1;    // stored, but has no effect
    Ref<BattleEffect> m_LinkEffectPrefab;
    Ref<BattleEffect> m_RefractEffectPrefab;
    Ref<BattleEffect> m_CloseEffectPrefab;  // plays where the bullet ends
    EffectGroup m_LifeEffectGroup;
    FIELDS(m_IsPersistent, m_AttackOtherBullet, m_Body, m_HitEffectPrefab, m_LinkTarget, m_TotalLength, m_LinkEffectPrefab, m_RefractEffectPrefab, m_CloseEffectPrefab,
           m_LifeEffectGroup)
    OPTIONAL(m_Body, m_HitEffectPrefab, m_LinkEffectPrefab, m_RefractEffectPrefab, m_CloseEffectPrefab)

    // --- Its damage, reset each time it leaves the pool --------------------------------------------------
    float atk = 1;
    float crit = 0;
    float critDamage = 1;
    bool damageByLife = false;  // whether damageMultipleByLife counts
    float damageRatio = 1;
    int32_t pierceCount = 0;                                 // hits that it survives
    UnitBranch unitBranch = UnitBranch::Defaut;              // of the unit that fired it
    std::vector<std::pair<UnitBranch, float>> branchAtkDic;  // extra attack by the kind of target
    Leased<IBattleEntity> lastCollidedEntity;                // the part that it hit last: it doesn't hit the same part twice in a row
    int32_t sparedObjectId = 0;                              // for a bullet of a blast: the part that the blast hit, which this one spares; 0: none

    float BranchAtk(UnitBranch branch) const;
    int32_t lastCollidedObjectId() const;  // 0: nobody
    void CostPierceCount() { --pierceCount; }
    void SetLayer(int32_t layer);
    // Called by the part that was hit, with the gun's buff from before the hit. The bullet flies on, or is used up.
    virtual void AfterHit(BattleEntity& hit, const ShooterBuff& buff);
    virtual bool isRefractBullet() const { return false; }
    virtual bool isBlastBullet() const { return false; }

    float length() const override { return mLength; }
    void SetLength(float length) override;
    void RemoveThis() override;

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void OnRetrieve() override;
    void OnRelease() override;  // gives back a close effect that still plays
    void OnTriggerEnter(Collider& collider) override;

protected:
    void AfterShot() override;
    void UpdateForRemoving(float deltaTime) override;
    void UpdateForLife() override;
    BattleUnit* FiringUnit() const;                         // null once the unit is gone
    LinkEffect* PlayLink(const Ref<BattleEffect>& prefab);  // null if this bullet shows no beams

private:
    void SetSize(float size);
    void SetTint(Color tint);
    void ResetLooks();
    void ReleaseCloseEffect();

    float mLength = 1;
    Leased<BattleEffect> closeEffect;
    std::vector<Color> origColor;    // of the life effects' renderers
    std::vector<Vector3> origScale;  // of the life effects' transforms
};

}  // namespace Kestrune::Obj
