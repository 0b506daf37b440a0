/*
 * Solves a chain of joints by moving points first and transforms last. Init records lengths,
 * directions and rotations of the pose it finds, measured relative to Root. ResolveIK then turns
 * Root, reads the joints into Bone::position, lets Reach and BendToPole shift only those points,
 * and has Apply write them back as rotations and places. Rotations are built on the recorded pose,
 * so calling Init again makes the present pose the new base.
 */
#include "battle/rig/IKResolver.hpp"

#include <stdexcept>

#include "engine/scene/SceneObject.hpp"

namespace Brenvale::CCDIK {

using namespace Engine;

COMPONENT(IKResolver, Component)

void IKResolver::Init() {
    Bones.assign(size_t(ChainLength) + 1, {});
    Transform* current = &transform();
    // Fills the list from its end while climbing: with ChainLength 2, Bones[2] is this object,
    // Bones[1] its parent and Bones[0] the one above. What current holds afterwards becomes Root,
    // and may be null.
    for (auto bone = Bones.rbegin(); bone != Bones.rend(); ++bone, current = current->parent()) {
        if (!current) throw std::runtime_error("The chain value is longer than the ancestor chain!");
        bone->transform = current;
    }
    Root = current;

    if (!Target) {
        Target = &SceneObject::Create(name() + " Target").transform();
        Target->SetPosition(transform().position());
    }
    StartRotationTarget = GetRotationRootSpace(*Target);
    CompleteLength = 0;
    for (size_t i = Bones.size(); i--;) {
        Bone& bone = Bones[i];
        const bool isEnd = i + 1 == Bones.size();
        bone.startRotation = GetRotationRootSpace(*bone.transform);
        bone.startDirection = GetPositionRootSpace(isEnd ? *Target : *Bones[i + 1].transform) - GetPositionRootSpace(*bone.transform);
        bone.length = isEnd ? 0 : glm::length(bone.startDirection);
        CompleteLength += bone.length;
    }
}

void IKResolver::ResolveIK() {
    if (!Target) return;
    if (Bones.size() != size_t(ChainLength) + 1) Init();
    // Must come before the target is read, because turning Root changes the target's place in root
    // space.
    TurnRoot();
    for (Bone& bone : Bones) bone.position = GetPositionRootSpace(*bone.transform);
    Reach(GetPositionRootSpace(*Target));
    if (Pole) BendToPole();
    Apply();
}

void IKResolver::TurnRoot() const {
    if (!Root || rootRotateType == RootRotateAxis::None) return;
    const Vector3 root = Root->position();
    Vector3 goal = Target->position();
    if (rootRotateType == RootRotateAxis::X) goal.x = root.x;
    // Root at (0, 1, 0) and target at (3, 5, 4) give the goal (3, 1, 4), so Root turns without
    // tilting.
    if (rootRotateType == RootRotateAxis::Y) goal.y = root.y;
    if (rootRotateType == RootRotateAxis::Z) goal.z = root.z;
    Root->LookAt(goal);
}

// The top bone never moves. If the target is out of reach, the chain points at it. Otherwise the chain is pulled to the target
// from its end, then back to the top, until both ends fit.
void IKResolver::Reach(Vector3 targetPosition) {
    const Vector3 way = targetPosition - Bones[0].position;
    // Compares squares, which saves a root: lengths 1 and 1 reach 2, so a target 3 away gives 9 >=
    // 4 and the joints land at 1 and 2 along the way.
    if (glm::dot(way, way) >= CompleteLength * CompleteLength) {
        const Vector3 direction = Normalize(way);
        for (size_t i = 1; i < Bones.size(); ++i) Bones[i].position = Bones[i - 1].position + direction * Bones[i - 1].length;
        return;
    }
    for (size_t i = 1; i < Bones.size(); ++i) Bones[i].position = Lerp(Bones[i].position, Bones[i - 1].position + Bones[i - 1].startDirection, SnapBackStrength);
    Vector3& end = Bones.back().position;
    for (int32_t round = 0; round < Iterations; ++round) {
        end = targetPosition;
        // Runs from the last but one down to index 1, so the top bone stays. The pass after it
        // restores the lengths from the top, which may pull the end off the target again.
        for (size_t i = Bones.size() - 1; i-- > 1;) Bones[i].position = Bones[i + 1].position + Normalize(Bones[i].position - Bones[i + 1].position) * Bones[i].length;
        for (size_t i = 1; i < Bones.size(); ++i) Bones[i].position = Bones[i - 1].position + Normalize(Bones[i].position - Bones[i - 1].position) * Bones[i - 1].length;
        const Vector3 missing = end - targetPosition;
        if (glm::dot(missing, missing) < DistanceDelta * DistanceDelta) break;
    }
}

// Turns each joint about the line between its neighbours, towards the pole.
void IKResolver::BendToPole() {
    const Vector3 pole = GetPositionRootSpace(*Pole);
    for (size_t i = 1; i + 1 < Bones.size(); ++i) {
        const Vector3 before = Bones[i - 1].position;
        const Vector3 axis = Normalize(Bones[i + 1].position - before);
        const float angle = SignedAngle(ProjectOnPlane(Bones[i].position - before, axis), ProjectOnPlane(pole - before, axis), axis);
        // The turn is about the line through both neighbours, so the joint keeps its distance to
        // each and the lengths hold.
        Bones[i].position = AngleAxis(angle, axis) * (Bones[i].position - before) + before;
    }
}

void IKResolver::Apply() {
    const Quaternion targetRotation = GetRotationRootSpace(*Target);
    for (size_t i = 0; i < Bones.size(); ++i) {
        const Bone& bone = Bones[i];
        const bool isEnd = i + 1 == Bones.size();
        const Quaternion turn = isEnd ? glm::conjugate(targetRotation) * StartRotationTarget : FromToRotation(bone.startDirection, Bones[i + 1].position - bone.position);
        // Goes from the top down, because moving a bone carries its children along; each child is
        // then set right in its own round.
        SetRotationRootSpace(*bone.transform, turn * glm::conjugate(bone.startRotation));
        SetPositionRootSpace(*bone.transform, bone.position);
    }
}

Vector3 IKResolver::GetPositionRootSpace(const Transform& current) const {
    return Root ? glm::conjugate(Root->rotation()) * (current.position() - Root->position()) : current.position();
}

void IKResolver::SetPositionRootSpace(Transform& current, Vector3 position) const {
    current.SetPosition(Root ? Root->rotation() * position + Root->position() : position);
}

Quaternion IKResolver::GetRotationRootSpace(const Transform& current) const { return Root ? glm::conjugate(current.rotation()) * Root->rotation() : current.rotation(); }

void IKResolver::SetRotationRootSpace(Transform& current, Quaternion rotation) const { current.SetRotation(Root ? Root->rotation() * rotation : rotation); }

}  // namespace Brenvale::CCDIK
