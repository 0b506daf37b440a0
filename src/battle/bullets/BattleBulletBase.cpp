#include "battle/bullets/BattleBulletBase.hpp"

#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/patterns/GameTimer.hpp"
#include "engine/physics/Collider.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleBulletBase, ReusableMono)

namespace {

Vector3 InBulletPlane(Vector3 position) { return BulletUpdater::instance()->GetPosInBulletPlane(position); }
bool IsAlive(const Leased<IBattleEntity>& entity) { return entity && !entity->IsDestroy(); }

}  // namespace

void BattleBulletBase::Awake() {
    ReusableMono::Awake();
    m_transformCache = &transform();
    auto* ball = m_Colliders.size() == 1 ? dynamic_cast<SphereCollider*>(m_Colliders[0].get()) : nullptr;
    if (ball && &ball->object() == &object() && ball->center == Vector3(0)) m_ball = ball;
}

void BattleBulletBase::OnRetrieve() {
    ReusableMono::OnRetrieve();
    isPlayerBullet = false;
    combatPowerRatio = 1;
    PlayParticle(true);
    PlayLegacyAnimation();
}

// --- Shooting ----------------------------------------------------------------------------------------

void BattleBulletBase::SetHoming(float homingRadius, float escapedRadius, float homingTime) {
    m_homingRadius = homingRadius;
    m_homingEscapedRadius = escapedRadius;
    m_homingTime = homingTime;
}

void BattleBulletBase::Shot(const BulletShot& shot) {
    if (m_shooting) return;
    m_shooting = true;
    mUniqueId = BulletUpdater::instance()->GenerateBulletId();
    m_parentEmitter = shot.parentEmitter;
    m_param = &m_parentEmitter->param();
    m_flight->position = m_transformCache->position();
    LetPartsFollow(&m_flight->position);
    if (shot.locking && !shot.lockBattleEntity) return RemoveThisImmediate();

    SetSpeedAndLife(shot.speed);
    SetCourse(shot);
    if (m_hasLifeEffects) UpdateForLife();
    SetLength(1);
    AfterShot();
}

void BattleBulletBase::SetSpeedAndLife(float speed) {
    m_flight->speed = speed;
    m_flight->accelSpeed = m_param->m_accelerationSpeed;
    m_flight->minSpeed = m_param->m_useMinSpeed ? m_param->m_minSpeed : -unlimited;
    m_flight->maxSpeed = m_param->m_useMaxSpeed ? m_param->m_maxSpeed : unlimited;
    m_speedOverLTEnabled = m_param->m_speedOverLTEnabled;
    m_hasLifeEffects = m_param->m_sizeOverLTEnabled || m_param->m_colorOverLTEnabled || m_param->m_damageOverLTEnabled;
    m_flight->lifetime = m_param->m_lifeWay == EmitterParams::LifeWay::Time ? m_param->m_lifetime : unlimited;
    m_flight->reach = m_param->m_lifeWay == EmitterParams::LifeWay::Travelled ? m_param->m_lifeTravelled : unlimited;
    m_selfFrameCount = m_flight->time = m_flight->distance = 0;
    m_DamageMultipleByLife = 1;
}

void BattleBulletBase::SetCourse(const BulletShot& shot) {
    m_axisMove = shot.axisMove;
    m_flight->isFlat = m_axisMove == EmittingUtil::AXIS::X_AND_Z;
    m_accelTurn = m_param->m_useTurn ? m_param->m_turnParam.m_accelerationSpeed : 0;
    m_motion = shot.locking ? Motion::LockOn : Motion::Free;
    m_turn = shot.homing ? Turn::Homing : shot.sinWave ? Turn::Sine : m_accelTurn != 0 ? Turn::Steady : Turn::None;
    m_flight->isStraight = m_motion == Motion::Free && m_turn == Turn::None && !m_speedOverLTEnabled && !m_hasLifeEffects;
    m_lockBattleEntity = shot.lockBattleEntity.get();
    m_homingTarget = shot.homingTarget;

    const Transform* emitTransform = m_parentEmitter->emitTransform();
    SetFixedSpeedOffset(shot.fixedSpeedOffset);
    m_angle = shot.angle;
    m_baseAngle = shot.inheritAngle && emitTransform ? HeadingOf(*emitTransform) : 0;
    SetHeading(m_baseAngle + m_angle);
    m_flight->position = InBulletPlane(m_flight->position);
}

// The map's speed is measured on the ground. In the bullets' plane, nearer to the camera, the same way has another length.
void BattleBulletBase::SetFixedSpeedOffset(float value) {
    m_flight->drift = 0;
    if (value == 0) return;
    const BulletUpdater& updater = *BulletUpdater::instance();
    const Transform* emitTransform = m_parentEmitter->emitTransform();
    const Vector3 from = emitTransform ? emitTransform->position() : m_flight->position;
    const float middle = updater.bulletCamera() ? updater.bulletCamera()->transform().position().x : 0;
    m_flight->drift =
        value * (m_axisMove == EmittingUtil::AXIS::X_AND_Z ? updater.GetPosInBulletPlane({middle, from.y, 1}).z : updater.GetPosInBulletPlane({middle, 1, from.z}).y);
}

void BattleBulletBase::SetFollowTarget(Transform* target) {
    m_followedTarget = target;
    if (!target) return RemoveThisImmediate();
    m_motion = std::max(m_motion, Motion::Follow);
    m_flight->isStraight = false;
    FollowMove();
}

void BattleBulletBase::SetAsTargetedLaser(Transform* followedTarget, IBattleEntity* lockingBattleEntity) {
    m_followedTarget = followedTarget;
    m_lockBattleEntity = lockingBattleEntity;
    if (!followedTarget || !lockingBattleEntity) return RemoveThisImmediate();
    m_motion = std::max(m_motion, Motion::TargetedLaser);
    m_flight->isStraight = false;
    LaserMove();
}

void BattleBulletBase::SetAllInLine() {
    BulletUpdater& updater = *BulletUpdater::instance();
    mInLine = true;
    SetLength(0);
    if (const auto rotation = updater.GetAllInLineRotation(m_parentEmitter->id(), wayIndex, loopIndex); rotation && shotIndex > 0) SetLook(*rotation * forward);
    updater.AddBulletForChain(this);
}

EmittingSystem* BattleBulletBase::firedBy() const { return m_parentEmitter ? m_parentEmitter->emittingSys() : nullptr; }

// --- Place and direction -----------------------------------------------------------------------------

void BattleBulletBase::LetPartsFollow(const Vector3* place) {
    m_transformCache->FollowPlace(place);
    const bool grows = m_param && m_param->m_sizeOverLTEnabled;  // then the hit box needs the transform's scale too, not only the place
    if (m_ball) m_ball->FollowPlace(grows ? nullptr : place);
}

void BattleBulletBase::SetHeading(float angle) {
    const float half = glm::radians(angle) * 0.5f, sine = std::sin(half), cosine = std::cos(half);
    const float left = 2 * sine * cosine, ahead = 1 - 2 * sine * sine;
    const bool isFlat = m_axisMove == EmittingUtil::AXIS::X_AND_Z;
    m_heading = angle;
    m_flight->direction = isFlat ? Vector3(-left, 0, ahead) : Vector3(-left, ahead, 0);
    m_transformCache->SetLocalRotation(isFlat ? Quaternion(cosine, 0, -sine, 0) : Quaternion(cosine, 0, 0, sine));
}

void BattleBulletBase::SetLook(Vector3 direction) {
    m_flight->direction = Normalize(direction);
    m_heading = EmittingUtil::GetAngleFromTwoPosition(Vector3(0), m_flight->direction, m_axisMove);
    m_transformCache->SetLocalRotation(LookRotation(m_flight->direction));
}

float BattleBulletBase::HeadingOf(const Transform& transform) const { return m_axisMove == EmittingUtil::AXIS::X_AND_Z ? -transform.euler().y : transform.euler().z; }

// --- Moving ------------------------------------------------------------------------------------------

void BattleBulletBase::UpdateMove(float deltaTime) {
    if (!m_shooting) return;
    if (m_removing) return UpdateForRemoving(deltaTime);
    switch (m_motion) {
        case Motion::Free: FreeMove(deltaTime); break;
        case Motion::Follow:
            if (!IsInBattle(m_followedTarget.get())) return RemoveThis();
            FollowMove();
            break;
        case Motion::TargetedLaser:
            if (!IsAlive(m_lockBattleEntity) || !IsInBattle(m_followedTarget.get())) return RemoveThis();
            LaserMove();
            break;
        case Motion::LockOn:
            if (!IsAlive(m_lockBattleEntity) || !m_parentEmitter->emitTransform()) return RemoveThis();
            LockOnMove(deltaTime);
            break;
    }
    if (!m_flight->Age(deltaTime)) return RemoveThis();
    if (m_hasLifeEffects) UpdateForLife();
}

// A turn shows at once, but the bullet flies in the new direction only from the next frame on.
void BattleBulletBase::FreeMove(float deltaTime) {
    const Vector3 direction = m_flight->direction;
    switch (m_turn) {
        case Turn::None: break;
        case Turn::Steady: SetHeading(m_heading + m_accelTurn * deltaTime); break;
        case Turn::Sine: TurnSine(deltaTime); break;
        case Turn::Homing: TurnHoming(deltaTime); break;
    }
    if (m_speedOverLTEnabled) m_flight->speed *= SpeedChange(deltaTime);
    else m_flight->SpeedUp(deltaTime);
    m_flight->Advance(direction, deltaTime);
}

// The curve says by how much the speed changes in a sixtieth of a second; this applies it to a frame of any length.
float BattleBulletBase::SpeedChange(float deltaTime) const { return std::pow(std::max(m_param->m_speedCurveOverLT.Evaluate(selfLife()), 0.0f), 60 * deltaTime); }

void BattleBulletBase::TurnSine(float deltaTime) {
    const EmitterParams::TurnParam& turn = m_param->m_turnParam;
    m_angle += m_accelTurn * deltaTime;
    if (turn.m_sinWaveSpeed > 0 && turn.m_sinWaveRange > 0) {
        const float wave = std::sin(turn.m_sinWaveSpeed * m_selfFrameCount / 100);
        SetHeading(m_baseAngle + m_angle + turn.m_sinWaveRange * 0.5f * (turn.m_sinWaveInverse ? -wave : wave));
    }
    m_selfFrameCount += GameTimer::instance()->deltaFrameCount();
}

void BattleBulletBase::TurnHoming(float deltaTime) {
    if (!m_homingTarget) return;
    const Ref<IBattleEntity>& target = EmittingSystem::GetHomingTarget(*this);
    if (target && target != m_homingTarget) m_homingFinised = m_homingEscaping = false;
    m_homingTarget = target;
    if (m_homingTime > 0 && m_homingTime < m_flight->time) m_homingFinised = true;
    if (m_homingFinised || !target) return;

    const Vector3 goal = target->positionInBattlePlane();
    if (m_homingRadius > 0) {
        const float distance = glm::distance(m_flight->position, goal);
        if (!m_homingEscaping) m_homingEscaping = distance < m_homingRadius;
        else if (distance > m_homingEscapedRadius) {
            m_homingFinised = true;
            return;
        }
    }
    const float turnRate = m_param->m_turnParam.m_homingAngleSpeed;
    if (turnRate > 0) SetHeading(MoveTowardsAngle(m_heading, EmittingUtil::GetAngleFromTwoPosition(m_flight->position, goal, m_axisMove), turnRate * deltaTime));
}

// Slides from its emitter's present place along the line to its target, and then stays at the target.
void BattleBulletBase::LockOnMove(float deltaTime) {
    m_flight->speed += m_flight->accelSpeed * deltaTime;
    const Vector3 origin = InBulletPlane(m_parentEmitter->emitTransform()->position());
    m_flight->position = origin + ClampLength(m_lockBattleEntity->positionInBattlePlane() - origin, m_flight->distance + m_flight->speed * deltaTime);
}

void BattleBulletBase::LaserMove() {
    const Vector3 from = InBulletPlane(m_followedTarget->position()), way = m_lockBattleEntity->positionInBattlePlane() - from;
    m_flight->position = from;
    SetLook(way);
    SetLength(glm::length(way));
}

void BattleBulletBase::LayOnRay(Vector3 from, Vector3 direction) {
    SetLook(direction);
    m_flight->position = from + direction * m_flight->distance;
    SetLength(std::min(m_flight->distance, totalLength()));
}

// A shooter that left the battle is parked far away, with its guns.
bool BattleBulletBase::IsInBattle(const Transform* gun) {
    const auto* shooter = gun ? gun->FindAbove<ReusableMono>() : nullptr;
    return gun && !(shooter && shooter->isReleased());
}

void BattleBulletBase::FollowMove() {
    SetHeading(HeadingOf(*m_followedTarget));
    m_flight->position = InBulletPlane(m_followedTarget->position());
}

// --- Its end -----------------------------------------------------------------------------------------

void BattleBulletBase::RemoveThis() { RemoveThisImmediate(); }

void BattleBulletBase::RemoveThisImmediate() {
    OnFinishedShot();
    if (BulletUpdater* updater = BulletUpdater::instance()) updater->RemoveBullet(this);
    if (BulletPool* pool = BulletPool::instance()) pool->Release(this);
}

void BattleBulletBase::OnFinishedShot() {
    if (!m_shooting) return;
    m_shooting = m_removing = m_flight->isStraight = false;
    SetLength(1);
    SetHoming(-1, -1, -1);
    m_homingFinised = m_homingEscaping = mInLine = false;
    m_motion = Motion::Free;
    m_turn = Turn::None;
    m_param = nullptr;
    m_parentEmitter = nullptr;
    m_lockBattleEntity = nullptr;
    m_homingTarget = nullptr;
    m_followedTarget = nullptr;
    mUniqueId = shotIndex = wayIndex = loopIndex = -1;
    m_flight->drift = 0;
    LetPartsFollow(nullptr);
    m_transformCache->SetLocalPosition(Vector3(0));
    m_transformCache->SetLocalRotation(noRotation);
    m_flight->direction = forward;
}

void BattleBulletBase::OnDisable() {
    if (m_shooting || m_listIndex >= 0) RemoveThisImmediate();
}

}  // namespace Kestrune::Obj
