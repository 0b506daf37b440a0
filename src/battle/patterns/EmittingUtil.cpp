/*
 * Turns pairs of positions into pattern angles, lays the ways of a fan around a middle, and picks
 * a scene object by its tag. The two functions for single axes both go through AngleOf, which
 * turns the result so that 0 lies ahead and brings it into 0 to 360. The class holds no state of
 * its own, so its functions can be called in any order.
 */
#include "battle/patterns/EmittingUtil.hpp"

#include <cmath>

#include "engine/core/Random.hpp"
#include "engine/scene/Scene.hpp"

namespace Kestrune::BattleCore {

namespace {

constexpr float degreesOfRadian = 57.29578f;

// atan2 counts from the right, so 90 degrees are taken off to put 0 straight ahead: a target to
// the left gives 180 - 90 = 90, one to the right 0 - 90 = -90, which becomes 270.
float AngleOf(float ahead, float toTheRight) { return EmittingUtil::GetNormalizedAngle(std::atan2(ahead, toTheRight) * degreesOfRadian - 90); }

std::vector<Transform*> AllWithTag(std::string_view tag) {
    std::vector<Transform*> all;
    for (const Scene* scene : Scene::Loaded())
        for (const Transform* root : scene->roots())
            root->object().Visit(false, [&](const SceneObject& object) {
                if (object.tag == tag) all.push_back(&object.transform());
                return false;
            });
    return all;
}

}  // namespace

float EmittingUtil::GetAngleFromTwoPosition(Vector3 fromPos, Vector3 toPos, AXIS axisMove) {
    if (axisMove == AXIS::X_AND_Z) return GetYangleFromTwoPosition(fromPos, toPos);
    return axisMove == AXIS::X_AND_Y ? GetZangleFromTwoPosition(fromPos, toPos) : 0;
}

float EmittingUtil::GetAngleFromTwoPosition(const Transform* fromTrans, const Transform* toTrans, AXIS axisMove) {
    return fromTrans && toTrans ? GetAngleFromTwoPosition(fromTrans->position(), toTrans->position(), axisMove) : 0;
}

float EmittingUtil::GetZangleFromTwoPosition(Vector3 fromPos, Vector3 toPos) { return AngleOf(toPos.y - fromPos.y, toPos.x - fromPos.x); }
float EmittingUtil::GetYangleFromTwoPosition(Vector3 fromPos, Vector3 toPos) { return AngleOf(toPos.z - fromPos.z, toPos.x - fromPos.x); }

float EmittingUtil::GetNormalizedAngle(float angle) {
    if (angle >= 0 && angle <= 360) return angle;
    const float rest = NormalizeAngle(angle);
    return angle > 0 && rest == 0 ? 360 : rest;  // whole turns give 360, not 0
}

float EmittingUtil::GetShiftedAngle(int32_t wayIndex, float baseAngle, float betweenAngle) {
    // The steps are 0, 1, 1, 2, 2 for ways 0 to 4, so with 10 degrees between them the ways lie at
    // 0, +10, -10, +20 and -20 from the base.
    const float steps = std::ceil(float(wayIndex) * 0.5f);
    return wayIndex % 2 ? baseAngle + steps * betweenAngle : baseAngle - steps * betweenAngle;
}

// Angles grow to the left but places to the right, so the gap is negated to put way 1 on the left
// in both.
float EmittingUtil::GetShiftedPos(int32_t wayIndex, float basePos, float betweenPos) { return GetShiftedAngle(wayIndex, basePos, -betweenPos); }

Transform* EmittingUtil::GetTransformFromTagName(std::string_view tagName, bool randomSelect, bool nearestSelect, const Transform* selfTrans) {
    const std::vector<Transform*> all = tagName.empty() ? std::vector<Transform*>() : AllWithTag(tagName);
    if (all.empty()) return nullptr;
    // A random pick goes before the nearest one. The index needs Range to leave out its upper
    // bound.
    if (randomSelect) return all[size_t(Random::Range(0, int32_t(all.size())))];
    if (!nearestSelect || !selfTrans) return all.front();
    const auto distance = [selfTrans](const Transform* transform) { return glm::distance(transform->position(), selfTrans->position()); };
    return *std::min_element(all.begin(), all.end(), [&](const Transform* a, const Transform* b) { return distance(a) < distance(b); });
}

}  // namespace Kestrune::BattleCore
