// How a unit moves: along a path, straight to a place, or in a dive at the player.
#include "battle/units/BattleUnit.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"

namespace Kestrune::Obj {

void BattleUnit::ToMove(Vector3 pos) {
    isUseVertexPath = false;
    isMoveToPlayer = false;
    moveTargetPos = {pos.x, 0, pos.z};
    vertexPathRes = nullptr;
    endOfPathInstruction = EndOfPathInstruction::Stop;
    isMoving = true;
}

void BattleUnit::ToMove(std::shared_ptr<const VertexPath> pathData) { ToMove(std::move(pathData), EndOfPathInstruction::Stop, true); }

void BattleUnit::ToMove(std::shared_ptr<const VertexPath> pathData, EndOfPathInstruction pathType, bool isResetDis) {
    if (!pathData) return;
    isUseVertexPath = true;
    isMoveToPlayer = false;
    vertexPathRes = std::move(pathData);
    if (isResetDis || pathType != endOfPathInstruction) distanceTravelled = 0;
    endOfPathInstruction = pathType;
    pathShift = vertexPathRes->isRelative() ? transform().position() - vertexPathRes->GetPointAtDistance(distanceTravelled, endOfPathInstruction) : Vector3(0);
    isMoving = true;
}

void BattleUnit::ToMove(float endPosZ) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player) return;  // nobody to dive at
    ToMove(player->transform().localPosition());
    isMoveToPlayer = true;
    moveToPlayerZPos = endPosZ;
    moveToPlayerDir = Normalize(player->transform().localPosition() - transform().localPosition());
    isMoving = moveToPlayerDir.z < 0;  // upwards the dive would never end
    transform().LookAt(player->transform().position());
}

void BattleUnit::UpdateMove(float deltaTime) {
    if (isFiring || isFirePreparing() || isFireReleasing()) return;
    if (IsDestroying() || IsStillWreck() || !isMoving || isHolding) return;
    if (isUseVertexPath) DoMoveByVertexPath(deltaTime);
    else DoMove(moveTargetPos, deltaTime);
}

void BattleUnit::DoMoveByVertexPath(float deltaTime) {
    distanceTravelled += MoveSpeed() * deltaTime;
    transform().SetPosition(vertexPathRes->GetPointAtDistance(distanceTravelled, endOfPathInstruction) + pathShift);
    if (isLookOnMoving) LookAtPlayer(deltaTime);
    else if (m_AutoOrientation) transform().SetLocalRotation(vertexPathRes->GetRotationAtDistance(distanceTravelled, endOfPathInstruction, transform().localRotation()));
    if (endOfPathInstruction == EndOfPathInstruction::Stop) isMoving = distanceTravelled < vertexPathRes->length();
}

void BattleUnit::DoMove(Vector3 targetPos, float deltaTime) {
    if (isMoveToPlayer) {
        transform().SetLocalPosition(transform().localPosition() + moveToPlayerDir * (MoveSpeed() * deltaTime));
        isMoving = transform().localPosition().z > moveToPlayerZPos;
        return;
    }
    if (m_AutoOrientation) {
        lookAtTime = std::min(1.0f, lookAtTime + std::clamp(GameConst::BATTLE_ROTATION_PROCESS / curPathTime, 1.0f, 10.0f) * deltaTime);
        moveVector = targetPos - transform().position();
        if (glm::length(moveVector) > 0.000001f) transform().SetRotation(Slerp(transform().rotation(), LookRotation(moveVector), lookAtTime));
    }
    transform().SetLocalPosition(MoveTowards(transform().localPosition(), targetPos, MoveSpeed() * deltaTime));
    if (transform().localPosition() == moveTargetPos) isMoving = false;
}

void BattleUnit::LookAtPlayer(float deltaTime) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player || !AI || isHolding || isFirePreparing() || isFireReleasing()) return;
    const Quaternion goal = LookRotation(player->transform().position() - transform().position());
    transform().SetRotation(Lerp(transform().rotation(), goal, AI->rotationSpeed() * deltaTime));
}

void BattleUnit::LookAtPlayer2(float deltaTime) {
    const PlayerAircraft* player = objManagerProxy->CurPlayer();
    if (!player || !AI || isFirePreparing() || isFireReleasing()) return;
    const float step = AI->rotationSpeed() * 36 * deltaTime;
    const auto turn = [&](Transform& part) { part.SetRotation(RotateTowards(part.rotation(), LookRotation(player->transform().position() - part.position()), step)); };
    turn(transform());
    const BattleEntity* entity = curEntity();
    if (entity && !entity->m_EmittingSysList.empty() && entity->m_EmittingSysList[0]) turn(entity->m_EmittingSysList[0]->transform());
}

}  // namespace Kestrune::Obj
