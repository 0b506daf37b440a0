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
    // What follows the bullet's life: colours of renderers, scales of transforms.
    struct EffectGroup {
        std::vector<Ref<Renderer>> renderers;
        std::vector<Ref<Transform>> transforms;
        FIELDS(renderers, transforms)
    };

    bool m_IsPersistent = false;       // hits don't use it up
    bool m_AttackOtherBullet = false;  // removes bullets that touch it
    Ref<Transform> m_Body;             // stretched along its z by the length: lasers
    Ref<BattleEffect> m_HitEffectPrefab;
    bool m_LinkTarget = false;  // shows beams: to its emitter, and for each jump
    float m_TotalLength = 1;    // carried only
    Ref<BattleEffect> m_LinkEffectPrefab;
    Ref<BattleEffect> m_RefractEffectPrefab;
    Ref<BattleEffect> m_CloseEffectPrefab;  // plays where it ends
    EffectGroup m_LifeEffectGroup;
    FIELDS(m_IsPersistent, m_AttackOtherBullet, m_Body, m_HitEffectPrefab, m_LinkTarget, m_TotalLength, m_LinkEffectPrefab, m_RefractEffectPrefab, m_CloseEffectPrefab,
           m_LifeEffectGroup)
    OPTIONAL(m_Body, m_HitEffectPrefab, m_LinkEffectPrefab, m_RefractEffectPrefab, m_CloseEffectPrefab)

    // --- Its damage, as new after each retrieval ---------------------------------------------------------
    float atk = 1;
    float crit = 0;
    float critDamage = 1;
    bool damageByLife = false;  // damageMultipleByLife counts
    float damageRatio = 1;
    int32_t pierceCount = 0;                                 // hits that it survives
    UnitBranch unitBranch = UnitBranch::Defaut;              // of who fired it
    std::vector<std::pair<UnitBranch, float>> branchAtkDic;  // extra attack by the kind of target
    Leased<IBattleEntity> lastCollidedEntity;                // who took the last hit; forgotten when it leaves that part
    int32_t sparedObjectId = 0;                              // whom the blast has hit that fired it; 0: nobody

    float BranchAtk(UnitBranch branch) const;
    int32_t lastCollidedObjectId() const;  // 0: nobody
    void CostPierceCount() { --pierceCount; }
    void SetLayer(int32_t layer);
    // Called by whom it has hurt; the buff is that of its gun before the blow. It flies on, or is used up.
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
    BattleUnit* FiringUnit() const;                         // null once it is gone
    LinkEffect* PlayLink(const Ref<BattleEffect>& prefab);  // null unless it shows beams

private:
    void SetSize(float size);
    void SetTint(Color tint);
    void ResetLooks();
    void ReleaseCloseEffect();

    float mLength = 1;
    Leased<BattleEffect> closeEffect;
    std::vector<Color> origColor;    // of the life effects' renderers
    std::vector<Vector3> origScale;  // of their transforms
};

}  // namespace Kestrune::Obj
