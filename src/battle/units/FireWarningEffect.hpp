// Shows where an enemy is about to fire: a line, or a stretched mark, from its gun beyond the player.
#pragma once
#include <memory>

#include "battle/units/BattleEffect.hpp"
#include "engine/graphics/LineRenderer.hpp"

namespace Kestrune::Obj {

class FireWarningEffect : public BattleEffect {
public:
    MEMBER_ENUM(EffectWay, Scale, LineRenderer)

    void SetTargets(std::shared_ptr<Emitter> emitter, BattleUnit* aimingUnit);

    void UpdateState(float deltaTime) override;
    void Clear() override;
    void CheckTemplate(FilePlace place) override;

private:
    void Aim();
    void Hide();

    EffectWay m_EffectWay = EffectWay::Scale;
    float m_LengthOverflow = 10;  // beyond the target
    Ref<LineRenderer> m_LineRenderer;

    std::shared_ptr<Emitter> ownerEmitter;
    Ref<BattleUnit> aimingUnit;

    FIELDS_OF(BattleEffect, m_EffectWay, m_LengthOverflow, m_LineRenderer)
    OPTIONAL(m_LineRenderer)
};

}  // namespace Kestrune::Obj
