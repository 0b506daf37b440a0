/*
 * Steps the units of a stage and takes them out of play. A unit comes in through AddUnit, which
 * ties its events to the handler, and goes through RemoveUnit, which unties them, drops the unit
 * as fighter or homing target and hands it to the pool. Each frame moves the land root first; then
 * a unit in play may become the homing target before it steps. That target is also known to the
 * EmittingUpdater and the fighter's pets, so it has to be changed there too. Init must come before
 * AddUnit, or the units' events reach no handler.
 */
#include "stage/managers/BattleUnitManager.hpp"

#include "battle/LayerUtil.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/LandObject.hpp"
#include "engine/core/Find.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/helpers/TransformExtension.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune {

COMPONENT(BattleUnitManager, Component)

using UnitState = BattleUnit::BattleUnitState;

void BattleUnitManager::Init(IBattleUnitEventHandler* unitEventHandler, IBattleManager* battleManager) {
    this->unitEventHandler = unitEventHandler;
    this->battleManager = battleManager;
}

// --- Coming and going --------------------------------------------------------------------------------

namespace {

// Visits all events of a unit, each with the handler's operation that listens to it.
template <class F>
void ForEachEvent(BattleUnit& unit, F&& visit) {
    using Handler = IBattleUnitEventHandler;
    visit(unit.onHPChanged, &Handler::OnBattleEntityHPChanged);
    visit(unit.onDamageDodged, &Handler::OnBattleEntityDamageDodged);
    visit(unit.onUnitBeginToDied, &Handler::OnBattleUnitBeginToDied);
    visit(unit.onUnitRevival, &Handler::OnBattleUnitRevival);
    visit(unit.onEntityDestroy, &Handler::OnBattleEntityDestory);
    // Only the fighter's pickups are listened to. AddUnit and RemoveUnit both go through this
    // list, so an event added here is tied and untied alike.
    if (dynamic_cast<PlayerAircraft*>(&unit)) visit(unit.onBattleItemCollided, &Handler::OnItemCollided);
}

}  // namespace

void BattleUnitManager::AddUnit(BattleUnit* unit) {
    if (IBattleUnitEventHandler* handler = unitEventHandler.get()) ForEachEvent(*unit, [handler](auto& event, auto operation) { event.AddListener(handler, operation); });
    curUnitList.emplace_back(unit);
    if (unit->isLandUnit()) unit->transform().SetParent(&transform());
    if (auto* landUnit = dynamic_cast<LandObject*>(unit)) landUnit->projectionRoot = &object();
    // Comes after the parent is set, because the height is local to that parent.
    TransformExtension::SetLocalPositionY(unit->transform(), 0);
    if (auto* player = dynamic_cast<PlayerAircraft*>(unit)) curPlayer = player;
}

void BattleUnitManager::RemoveUnit(BattleUnit* unit) {
    const auto found = std::find(curUnitList.begin(), curUnitList.end(), unit);
    if (!unit || found == curUnitList.end()) return;
    curUnitList.erase(found);  // first of all, as the calls below may ask again to remove this unit
    if (IBattleUnitEventHandler* handler = unitEventHandler.get())
        ForEachEvent(*unit, [handler](auto& event, auto operation) { event.RemoveListener(handler, operation); });
    if (curPlayer.get() == unit) {  // or enemies would turn and shoot to the place where it is parked
        curPlayer = nullptr;
        if (auto* updater = EmittingUpdater::instance()) updater->player = nullptr;
    }
    // The shots and pets must let go of the target before its unit goes back to the pool and
    // perhaps returns as another enemy.
    if (currHomingEntity && currHomingEntity->ownerUnit() == unit) ClearTrackingTargets();
    Guard("clearing a unit", [unit] { unit->Clear(); });
    BattleUnitPool::instance()->Release(unit, unit->notReusable());
}

// A unit that stayed in the stage's list would hold up every later wave.
void BattleUnitManager::TakeOut(BattleUnit& unit) {
    if (battleManager) battleManager->RemoveUnit(&unit);
    RemoveUnit(&unit);
}

void BattleUnitManager::ShowDeadUnit(BattleUnit* unit) { unit->transform().SetParent(landRoot.get()); }

// --- Each frame ----------------------------------------------------------------------------------------

void BattleUnitManager::UpdateState(float deltaTime, float landMileage) {
    if (isPause) return;
    // A mileage of 12 puts the root at local z -12, so whatever hangs under it slides back as the
    // mileage grows. It moves before the units step, so that the screen check of a wreck uses this
    // frame's place.
    TransformExtension::SetLocalPositionZ(*landRoot, -landMileage);
    WalkBackwards(
        curUnitList, "unit", [&](BattleUnit& unit) { UpdateUnit(unit, deltaTime); },
        [this](BattleUnit& unit) {
            if (&unit == curPlayer.get()) return;  // without the fighter there is no battle
            TakeOut(unit);
        });
}

void BattleUnitManager::UpdateUnit(BattleUnit& unit, float deltaTime) {
    const bool isLand = unit.isLandUnit();
    // Only ground units and dead ones are tested. A living flyer counts as on screen wherever it
    // is, so flying out of view doesn't remove it here.
    const bool isOnScreen = isLand || unit.IsDied() ? IsBattleUnitInScreen(&unit, true, false) : true;
    // A ground unit stays in play while it is on screen, even when dead, and also while it is in
    // Prepare, so that one waiting outside the view isn't taken out. A flyer is in play until it
    // dies.
    const bool isInPlay = isLand ? isOnScreen || unit.GetCurState() == UnitState::Prepare : !unit.IsDied();
    if (isInPlay) {
        if (battleManager->GetCurrState() == StageState::Normal) SetPlayerHomingTarget(unit);
        return unit.UpdateState(deltaTime);
    }
    // What gets here is a ground unit out of view or a dead flyer. Only a flyer that outlasts its
    // death and is still on screen goes on: it leaves the stage's list, so that waves don't wait
    // for it, but stays in this one and is stepped as a wreck until it is out of view.
    if (isLand || !unit.notDestroyOnDeath() || !isOnScreen) return TakeOut(unit);
    battleManager->RemoveUnit(&unit);
    ShowDeadUnit(&unit);
    unit.UpdateState(deltaTime);
}

bool BattleUnitManager::IsPointInScreen(Vector3 wpos, bool ignoreAxisX, const Rect& activeRange) const {
    const Vector3 point = unitCamera->WorldToViewport(wpos);
    if (ignoreAxisX) return activeRange.y <= point.y && point.y <= activeRange.yMax();
    return activeRange.Contains(Vector2(point));
}

bool BattleUnitManager::IsBattleUnitInScreen(BattleUnit* unit, bool ignoreAxisX, bool forEnter) const {
    // The range for staying reaches from -0.2 to 1.2 on both axes, that for entering from 0 to 1.
    // A unit at height 1.1 thus still counts as on screen, but not yet as entered.
    const Rect& range = forEnter ? unitActiveRangeForEnter : unitActiveRange;
    if (IsPointInScreen(unit->transform().position(), ignoreAxisX, range)) return true;
    // The position alone didn't suffice, so one corner within the range is enough for a unit that
    // has bounds.
    if (!unit->hasBounds()) return false;
    const BattleUnitBounds bounds = unit->GetBounds();
    for (const Vector3 corner : {bounds.p1, bounds.p2, bounds.p3, bounds.p4})
        if (IsPointInScreen(corner, ignoreAxisX, range)) return true;
    return false;
}

// --- Targets -------------------------------------------------------------------------------------------

namespace {

// The conditions that homing and GetClosestTarget share. Homing also asks for the battle frustum
// and the range.
bool CanBeAimedAt(const BattleEntity& entity) { return entity.GetRun() && !entity.selfDestruct() && entity.hp() > 0 && entity.HasColliderEnabled(); }

}  // namespace

// Keeps the current target as long as it can be aimed at and is in the frustum. The range counts
// only when a target is chosen: one taken at distance 9 is kept when it moves off to 12, though
// homingRange is 10.
void BattleUnitManager::SetPlayerHomingTarget(BattleUnit& unit) {
    if (!curPlayer) return;
    const BattleEntity* current = currHomingEntity.get();
    if (current && !(CanBeAimedAt(*current) && current->IsInBattleFrustum())) ClearTrackingTargets();
    // Asked of the field anew, since the line above may just have cleared it. Then this same unit
    // may supply the next target.
    if (currHomingEntity) return;
    if (unit.layer != LayerUtil::enemyLayer() || unit.IsPause() || unit.IsDied() || unit.GetCurState() == UnitState::Prepare) return;
    // Takes the first entity that fits in the unit's own order, not the nearest one.
    const auto found =
        std::find_if(unit.curEntities.begin(), unit.curEntities.end(), [this](const Ref<BattleEntity>& entity) { return entity && IsHomingTarget(*entity); });
    if (found == unit.curEntities.end()) return;
    currHomingEntity = *found;
    EmittingUpdater::instance()->SetHomingEnemy(found->get());
    curPlayer->SetTargetForPet(found->get());
}

// Needs a fighter, which SetPlayerHomingTarget has checked before it calls this.
bool BattleUnitManager::IsHomingTarget(BattleEntity& entity) const {
    return CanBeAimedAt(entity) && entity.IsInBattleFrustum() && glm::distance(entity.positionInBattlePlane(), curPlayer->positionInBattlePlane()) <= homingRange;
}

IBattleEntity* BattleUnitManager::GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange, const std::vector<Ref<IBattleEntity>>* excludes) const {
    BattleEntity* closest = nullptr;
    float best = std::numeric_limits<float>::max();
    for (const Ref<BattleUnit>& unit : curUnitList) {
        if (!unit || unit->layer != targetLayer || unit->IsPause() || unit->IsDied()) continue;
        for (const Ref<BattleEntity>& entity : unit->curEntities) {
            if (!entity || !CanBeAimedAt(*entity)) continue;
            if (excludes && Contains(*excludes, Ref<IBattleEntity>(entity))) continue;
            const float distance = glm::distance(center, entity->positionInBattlePlane());
            // Distances 6, 6 and 4 with a findRange of 5 leave only the 4; with a findRange of 6
            // the first 6 is taken, the second skipped as no better, and the 4 wins. If nothing
            // fits, the result is null.
            if (distance >= best || distance > findRange) continue;
            best = distance;
            closest = entity.get();
        }
    }
    return closest;
}

void BattleUnitManager::ClearTrackingTargets() {
    currHomingEntity = nullptr;
    if (auto* updater = EmittingUpdater::instance()) updater->SetHomingEnemy(nullptr);
    // RemoveUnit has already emptied curPlayer when it is the fighter that goes.
    if (curPlayer) curPlayer->SetTargetForPet(nullptr);
}

// --- Clearing ------------------------------------------------------------------------------------------

void BattleUnitManager::ClearCurrLandUnits() {
    WalkBackwards(curUnitList, [this](BattleUnit& unit) {
        if (!unit.isLandUnit() || unit.IsDied()) return;
        // A unit still in Prepare is simply taken out; one that has begun is destroyed through its
        // own ForceDestroy.
        if (unit.GetCurState() == UnitState::Prepare) TakeOut(unit);
        else unit.ForceDestroy();
    });
}

void BattleUnitManager::ClearCurrFlyingUnits() {
    WalkBackwards(curUnitList, [](BattleUnit& unit) {
        if (!unit.isLandUnit() && !unit.isPlayer()) unit.ForceDestroy();
    });
}

void BattleUnitManager::ClearForSegment() {
    landRoot->SetLocalPosition(Vector3(0));
    ClearTrackingTargets();
    // The fighter is carried over to the next segment, so it stays listed and keeps its listeners.
    WalkBackwards(curUnitList, [this](BattleUnit& unit) {
        if (!unit.isPlayer()) TakeOut(unit);
    });
}

void BattleUnitManager::Clear() {
    if (landRoot) landRoot->SetLocalPosition(Vector3(0));
    ClearTrackingTargets();
    // Takes the fighter too, and unlike TakeOut doesn't touch the stage's list.
    WalkBackwards(curUnitList, [this](BattleUnit& unit) { RemoveUnit(&unit); });
}

}  // namespace Kestrune
