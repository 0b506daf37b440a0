// How a unit moves: along a path, straight to a place, or in a dive at the player.
#include "battle/units/BattleUnit.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"

namespace Kestrune::Obj {

// The distance stays: after a dive the unit may go on along its path from where it left it.
void BattleUnit::ToMove(Vector3 pos) {
    // What isn't named here falls back to its default, so an earlier path or dive ends. The target
    // lies at height 0, whatever pos.y is.
    journey = {.distance = journey.distance, .target = {pos.x, 0, pos.z}};
    isMoving = true;
}

void BattleUnit::ToMove(std::shared_ptr<const VertexPath> pathData) { ToMove(std::move(pathData), EndOfPathInstruction::Stop, true); }

void BattleUnit::ToMove(std::shared_ptr<const VertexPath> pathData, EndOfPathInstruction pathType, bool isResetDis) {
    if (!pathData) return;
    // The unit goes on from its kept distance only if the caller wants that and the end mode is
    // the same as before; otherwise it starts at 0.
    const float distance = isResetDis || pathType != journey.end ? 0 : journey.distance;
    // Lays a relative path so that its point at this distance falls on the unit, which then
    // doesn't jump. A unit at (5, 0, 2) and a path point (1, 0, 0) give a shift of (4, 0, 2),
    // added to every later point.
    const Vector3 shift = pathData->isRelative() ? transform().position() - pathData->GetPointAtDistance(distance, pathType) : Vector3(0);
    journey = {.path = std::move(pathData), .end = pathType, .distance = distance, .shift = shift};
    isMoving = true;
}

void BattleUnit::ToMove(float endPosZ) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player) return;  // nobody to dive at
    // Must come first: it replaces the whole journey and would wipe the dive's values if they were
    // set before.
    ToMove(player->transform().localPosition());
    journey.isDive = true;
    journey.diveEnd = endPosZ;
    // Taken once. The dive keeps this direction even if the player moves away.
    journey.diveDirection = Normalize(player->transform().localPosition() - transform().localPosition());
    isMoving = journey.diveDirection.z < 0;  // upwards the dive would never end
    transform().LookAt(player->transform().position());
}

void BattleUnit::UpdateMove(float deltaTime) {
    // Firing only holds the unit up: isMoving stays set, and the journey goes on afterwards.
    if (isFiring || isFirePreparing() || isFireReleasing()) return;
    if (IsDestroying() || IsStillWreck() || !isMoving || isHolding) return;
    if (journey.path) DoMoveByVertexPath(deltaTime);
    else DoMove(journey.target, deltaTime);
}

void BattleUnit::DoMoveByVertexPath(float deltaTime) {
    const VertexPath& path = *journey.path;
    journey.distance += MoveSpeed() * deltaTime;
    transform().SetPosition(path.GetPointAtDistance(journey.distance, journey.end) + journey.shift);
    if (isLookOnMoving) LookAtPlayer(deltaTime);
    else if (m_AutoOrientation) transform().SetLocalRotation(path.GetRotationAtDistance(journey.distance, journey.end, transform().localRotation()));
    // With the other end modes a path never ends by itself; the unit moves until something else
    // clears isMoving.
    if (journey.end == EndOfPathInstruction::Stop) isMoving = journey.distance < path.length();
}

void BattleUnit::DoMove(Vector3 targetPos, float deltaTime) {
    if (journey.isDive) {
        transform().SetLocalPosition(transform().localPosition() + journey.diveDirection * (MoveSpeed() * deltaTime));
        // A dive ends by height along z, not at its target: with diveEnd -20 it goes on at -19.5
        // and is over at -20.3.
        isMoving = transform().localPosition().z > journey.diveEnd;
        return;
    }
    if (m_AutoOrientation) {
        // Grows by 1 to 10 per second and stops at 1, where the Slerp below gives the full turn.
        lookAtTime = std::min(1.0f, lookAtTime + std::clamp(GameConst::BATTLE_ROTATION_PROCESS / curPathTime, 1.0f, 10.0f) * deltaTime);
        const Vector3 way = targetPos - transform().position();
        // Too short a way has no direction to look in.
        if (glm::length(way) > 0.000001f) transform().SetRotation(Slerp(transform().rotation(), LookRotation(way), lookAtTime));
    }
    transform().SetLocalPosition(MoveTowards(transform().localPosition(), targetPos, MoveSpeed() * deltaTime));
    // The exact comparison works because MoveTowards gives the target itself once it is within one
    // step.
    if (transform().localPosition() == journey.target) isMoving = false;
}

void BattleUnit::LookAtPlayer(float deltaTime) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player || !AI || isHolding || isFirePreparing() || isFireReleasing()) return;
    const Quaternion goal = LookRotation(player->transform().position() - transform().position());
    // Turns by a share of what is left, so it slows down near the goal: speed 2 at 0.02 seconds
    // covers 4% of the rest.
    transform().SetRotation(Lerp(transform().rotation(), goal, AI->rotationSpeed() * deltaTime));
}

void BattleUnit::LookAtPlayer2(float deltaTime) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player || !AI || isFirePreparing() || isFireReleasing()) return;
    // A fixed step, unlike the share in LookAtPlayer: speed 5 at 0.02 seconds gives 3.6, however
    // far the goal is.
    const float step = AI->rotationSpeed() * 36 * deltaTime;
    const auto turn = [&](Transform& part) { part.SetRotation(RotateTowards(part.rotation(), LookRotation(player->transform().position() - part.position()), step)); };
    turn(transform());
    const BattleEntity* entity = curEntity();
    // The first emitter aims from its own position, so its direction can differ from the unit's.
    if (entity && !entity->m_EmittingSysList.empty() && entity->m_EmittingSysList[0]) turn(entity->m_EmittingSysList[0]->transform());
}

}  // namespace Kestrune::Obj
