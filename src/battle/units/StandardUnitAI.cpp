#include "battle/units/StandardUnitAI.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "engine/core/Random.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::BattleCore {

namespace {

constexpr int32_t countsEntries = 1;  // a rule counts either entries or seconds of work
constexpr int32_t countsWork = 2;
constexpr float diveEnd = -1;  // a dive ends below this z

}  // namespace

StandardUnitAI::StandardUnitAI(BattleUnit* unit, Data data)
    : BattleUnitAI(unit, std::move(data)), during(this->data.unitDuring), reentryTime(this->data.unitReentryTime) {
    if (unit) unit->isLookOnMoving = this->data.isLookOnMoving;
}

// A phase with nothing to do goes on to the next at once. The state is stored last: while the unit is sent on its way,
// or removed, it still has the old one.
void StandardUnitAI::SetState(State aState) {
    if (aState == State::Entrying) {
        if (data.enterVertexPath) {
            unit->ToMove(data.enterVertexPath);
            unit->SetPhySync(true);
        } else aState = State::Working;
    }
    if (aState == State::Working) {
        if (during != 0) {
            walkCD = Random::Range(data.walkCD[0], data.walkCD[1]);
            unit->SetPhySync(true);
        } else aState = State::Exiting;
    }
    if (aState == State::Exiting) {
        if (data.exitVertexPath) unit->ToMove(data.exitVertexPath);
        else aState = State::Sleeping;
    }
    if (aState == State::Sleeping) BattleUnitSleep(unit.get());
    state = aState;
}

void StandardUnitAI::SetReentryTime(float aTime) {
    reentryTime = aTime;
    reentryCD = -1;
}

void StandardUnitAI::Update(float deltaTime) {
    switch (state) {
        case State::Entrying: UpdateEntrying(deltaTime); break;
        case State::Working:
            CountWork(deltaTime);
            UpdateWorking(deltaTime);
            break;
        case State::Exiting:
            if (!unit->IsMoving()) SetState(State::Sleeping);
            break;
        default: break;
    }
}

// --- Rules that make a unit stronger the longer it stays ---------------------------------------------

const StageData::LoopAttr* StandardUnitAI::CurrentRule() const {
    if (data.loopAttr.empty()) return nullptr;
    return &data.loopAttr[std::min(size_t(curFranticCount), data.loopAttr.size() - 1)];
}

void StandardUnitAI::CountWork(float deltaTime) {
    walkTime += deltaTime;
    const StageData::LoopAttr* rule = CurrentRule();
    if (!rule || rule->type != countsWork || walkTime < rule->count) return;
    walkTime = 0;
    ApplyRule(*rule);
}

void StandardUnitAI::ApplyRule(const StageData::LoopAttr& rule) {
    isFrantic = true;
    if (size_t(curFranticCount) >= data.loopAttr.size()) return;  // the last rule goes on counting, but gives nothing more
    unit->AddAttribute(rule.attr);
    ++curFranticCount;
}

// --- Coming in, once or again and again ---------------------------------------------------------------

void StandardUnitAI::UpdateEntrying(float deltaTime) {
    if (unit->IsMoving()) {
        if (unit->IsPuppetState()) SetState(State::Working);
        return;
    }
    if (reentryTime <= 0) return SetState(State::Working);
    if (unit->IsDestroying() || unit->IsDied()) return;  // shot down as it arrived, the unit doesn't come again
    if (reentryCD < 0) BeginReentry();
    reentryCD -= deltaTime;
    const bool isShotDown = unit->IsStepDied();  // all its parts fell while it was parked: it comes back at once, to die
    if (reentryCD > 0 && !isShotDown) return;
    unit->SetState(BattleUnit::BattleUnitState::Normal);
    unit->SetPause(false);
    reentryCD = -1;
    if (isShotDown) return;
    if (isFrantic) unit->ToMove(diveEnd);
    else if (data.enterVertexPath) unit->ToMove(data.enterVertexPath);
}

// Parks the unit where its next entry will begin.
void StandardUnitAI::BeginReentry() {
    reentryCD = reentryTime;
    ++pathLoopCount;
    const StageData::LoopAttr* rule = CurrentRule();
    Transform& place = unit->transform();
    if (rule && rule->type == countsEntries && pathLoopCount >= rule->count) {
        // Above the top edge, in any column, from where it will dive.
        const Camera& camera = *unit->objManagerProxy->stageCamera();
        const Vector3 above = camera.ViewportToWorld({Random::Value(), 2, camera.WorldToViewport(place.position()).z});
        place.SetPosition({above.x, place.position().y, above.z});
        pathLoopCount = 0;
        ApplyRule(*rule);
    } else if (data.enterVertexPath && (!rule || data.enterVertexPath->isRelative())) {  // a relative way would begin where the last one ended
        place.SetPosition(data.enterVertexPath->GetPointAtDistance(0, EndOfPathInstruction::Stop));
    }
    unit->SetPause(true);
    unit->SetState(BattleUnit::BattleUnitState::Ready);
}

// --- On the screen ---------------------------------------------------------------------------------------

void StandardUnitAI::UpdateWorking(float deltaTime) {
    if (during > 0 && !unit->IsDestroying()) {  // a unit that bursts stays until it has burst
        during -= deltaTime;
        if (during <= 0) {
            during = 0;
            return SetState(State::Exiting);  // the unit may have been removed here, and be another one by now
        }
    }
    const BattleEntity* first = unit->curEntity();
    if (unit->IsPuppetState() || (first && first->m_SelfDestruct) || unit->IsStillWreck()) return unit->StopMove();
    if (unit->IsMoving()) return;
    UpdateWalk(deltaTime);
    if (data.isLook) unit->LookAtPlayer(deltaTime);
}

void StandardUnitAI::UpdateWalk(float deltaTime) {
    if (walkCD < 0) return;
    walkCD -= deltaTime;
    if (walkCD > 0) return;
    if (data.walkVertexPath) unit->ToMove(data.walkVertexPath, data.walkType, false);
    walkCD = Random::Range(data.walkCD[0], data.walkCD[1]);
}

}  // namespace Kestrune::BattleCore
