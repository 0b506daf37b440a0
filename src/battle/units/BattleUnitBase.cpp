/*
 * Holds what every unit shares from its template: it checks the steps and their guns, keeps the
 * measuring box switched off, and moves the animators and actions on by one frame. Derived units
 * build their own life on top of UpdateState.
 */
#include "battle/units/BattleUnitBase.hpp"

#include <set>

#include "battle/units/BattleEffect.hpp"
#include "engine/core/Mistakes.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleUnitBase, ReusableMono)

void BattleUnitBase::Awake() {
    ReusableMono::Awake();
    if (m_BoundsCollider) m_BoundsCollider->SetEnabled(false);
}

void BattleUnitBase::CheckTemplate(FilePlace place) {
    if (m_UnitSteps.empty() || m_UnitSteps.front().isEmpty()) ReportMistake(place, "a unit needs a first step with entities: m_UnitSteps");
    std::set<const EmittingSystem*> used;
    for (const UnitStep& step : m_UnitSteps)
        for (const Ref<BattleEntityBase>& part : step.m_Entities)
            if (part)
                for (const Ref<EmittingSystem>& gun : part->m_EmittingSysList) used.insert(gun.get());
    for (const EmittingSystem* gun : object().AllBelow<EmittingSystem>(true))
        if (!used.contains(gun)) ReportMistake(place, "\"" + gun->object().name() + "\" never shoots: it is in the guns of no part, or that part is in no step");
}

void BattleUnitBase::CommitActive() {
    ReusableMono::CommitActive();
    if (m_Active) PlayAutomatically();
    if (m_BoundsCollider) m_BoundsCollider->SetEnabled(false);
}

void BattleUnitBase::UpdateState(float deltaTime) {
    // Both animators go first, so that whatever the actions then ask of them already reflects this
    // frame.
    combinedAnimator.Update(deltaTime);
    idleCombinedAnimator.Update(deltaTime);
    actionExecuter.Update(deltaTime);
}

BattleUnitBounds BattleUnitBase::GetBounds() const {
    if (!m_BoundsCollider) return {};
    const Transform& box = m_BoundsCollider->transform();
    const Vector3 center = m_BoundsCollider->center, half = m_BoundsCollider->size / 2.0f;
    // Corners are set in the box's own space and then brought to the world, so they follow its
    // turn. With centre x 1 and size x 4 they lie at -1 and 3.
    const auto corner = [&](float x, float z) { return box.PointToWorld({center.x + x * half.x, 0, center.z + z * half.z}); };
    return {corner(-1, -1), corner(-1, 1), corner(1, -1), corner(1, 1)};
}

}  // namespace Kestrune::Obj
