/*
 * Reads curved paths and turns them into chains of short straight pieces that can be looked up by
 * distance. Points without handles get some first, then each section between two points is
 * sampled, and each sample stores its distance from the start and its direction. A lookup brings
 * the distance into the path's length, finds the samples around it and blends them. Only then does
 * the result go from the root's space to the world's, so a moving root carries the path along.
 */
#include "engine/animation/BezierPath.hpp"

#include <algorithm>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"

namespace Engine {

COMPONENT(Path, Component)

namespace {

ForgettingCache<const BezierPath> paths;

}  // namespace

// --- Reading -------------------------------------------------------------------------------------

bool FromJson(BezierPoint& to, const JsonValue& from) {
    // A plain array sets the position alone; a new point keeps its zero handles and so counts as
    // smooth.
    if (from.IsArray()) return FromJson(to.at, from);
    return from.IsObject() && ReadRecord(&to, RecordOf<BezierPoint>(), from).empty();
}

JsonValue ToJson(const BezierPoint& from) { return ToJsonValue(&from, RecordOf<BezierPoint>()); }

std::shared_ptr<const BezierPath> BezierPath::Load(std::string_view name) {
    return paths.Get(name, [](std::string_view wanted) -> std::shared_ptr<const BezierPath> {
        const std::string file = "paths/" + std::string(wanted) + ".jsonc";
        const auto path = std::make_shared<BezierPath>();
        if (!ReadRecordFile(file, *path)) return nullptr;
        // Too short a path is reported and still returned; VertexPath copes with a single point or
        // none.
        if (path->points.size() < 2) ReportMistake({file, 1}, "a path needs two \"points\" at least");
        return path;
    });
}

std::vector<std::string> BezierPath::Names() { return Assets::List("paths/", ".jsonc"); }

// --- Measuring -------------------------------------------------------------------------------------

namespace {

constexpr int stepsBetweenPoints = 24;

// At a smooth point the path runs parallel to the line between the point's neighbours.
void SetSmoothHandles(std::vector<BezierPoint>& points, bool closed) {
    const size_t count = points.size();
    for (size_t i = 0; i < count; ++i) {
        BezierPoint& point = points[i];
        if (point.in != Vector3(0) || point.out != Vector3(0)) continue;
        // An end of an open path stands in for its own missing neighbour. With points at x = 0, 3
        // and 9, the middle one gets handles of -1 and 2, a third of the way to either side.
        const Vector3 before = i > 0 || closed ? points[(i + count - 1) % count].at : point.at;
        const Vector3 after = i + 1 < count || closed ? points[(i + 1) % count].at : point.at;
        const Vector3 along = Normalize(after - before);
        point.in = -along * (glm::distance(before, point.at) / 3);
        point.out = along * (glm::distance(after, point.at) / 3);
    }
}

Vector3 PointBetween(const BezierPoint& from, const BezierPoint& to, float t) {
    const float s = 1 - t;
    return from.at * (s * s * s) + (from.at + from.out) * (3 * s * s * t) + (to.at + to.in) * (3 * s * t * t) + to.at * (t * t * t);
}

}  // namespace

VertexPath::VertexPath(const BezierPath& path, Transform* root) : isRelative_(path.relative), root_(root) {
    std::vector<BezierPoint> points = path.points;
    // length() and Find read the last vertex without asking, so even an empty path needs a point.
    if (points.empty()) points.emplace_back();
    SetSmoothHandles(points, path.closed);
    vertices_.push_back({points.front().at, Vector3(0)});
    const size_t sections = path.closed ? points.size() : points.size() - 1;
    for (size_t i = 0; i < sections; ++i)
        for (int step = 1; step <= stepsBetweenPoints; ++step) {
            const Vector3 point = PointBetween(points[i], points[(i + 1) % points.size()], float(step) / stepsBetweenPoints);
            const Vertex& last = vertices_.back();
            const float way = glm::distance(last.point, point);
            // A step that hardly moves adds no vertex, so points that all lie on one spot give a
            // path of length 0.
            if (way > 1e-5f) vertices_.push_back({point, Vector3(0), last.distance + way});
        }
    const size_t last = vertices_.size() - 1;
    for (size_t i = 0; i <= last; ++i) vertices_[i].direction = Normalize(vertices_[std::min(i + 1, last)].point - vertices_[i > 0 ? i - 1 : 0].point);
    // The first and last vertex of a closed path lie on the same spot and share one direction, so
    // a follower doesn't jerk there.
    if (path.closed) vertices_[0].direction = vertices_[last].direction = Normalize(vertices_[0].direction + vertices_[last].direction);
}

VertexPath::Place VertexPath::Find(float distance, EndOfPathInstruction end) const {
    bool isReversed = false;
    const float whole = length();
    if (end == EndOfPathInstruction::Stop || whole <= 0) distance = std::clamp(distance, 0.0f, whole);
    else {
        // Rounding down also brings negative distances into range: on a path of 10, -2 is in lap
        // -1 and becomes 8. With Reverse the odd laps run backwards, so 13 is in lap 1, becomes 3
        // and then 7.
        const float lap = std::floor(distance / whole);
        isReversed = end == EndOfPathInstruction::Reverse && std::fmod(std::abs(lap), 2.0f) == 1;
        distance -= lap * whole;
        if (isReversed) distance = whole - distance;
    }
    const auto isBefore = [](const Vertex& vertex, float wanted) { return vertex.distance < wanted; };
    const auto after = std::lower_bound(vertices_.begin(), vertices_.end(), distance, isBefore);
    if (after == vertices_.end()) return {vertices_.back(), vertices_.back(), 0, isReversed};
    if (after == vertices_.begin()) return {*after, *after, 0, isReversed};
    const Vertex& before = *(after - 1);
    // Here before.distance < distance <= after->distance holds, so the divisor is above 0.
    return {before, *after, (distance - before.distance) / (after->distance - before.distance), isReversed};
}

Vector3 VertexPath::GetPointAtDistance(float distance, EndOfPathInstruction end) const {
    const Place place = Find(distance, end);
    const Vector3 point = LerpUnclamped(place.before.point, place.after.point, place.share);
    return root_ ? root_->PointToWorld(point) : point;
}

Quaternion VertexPath::GetRotationAtDistance(float distance, EndOfPathInstruction end, Quaternion fallback) const {
    const Place place = Find(distance, end);
    const Vector3 direction = LerpUnclamped(place.before.direction, place.after.direction, place.share) * (place.isReversed ? -1.0f : 1.0f);
    // Opposite directions can cancel out between two vertices, and nothing can look along a zero
    // vector.
    if (glm::dot(direction, direction) < 1e-8f) return fallback;
    return LookRotation(root_ ? root_->DirectionToWorld(direction) : direction);
}

const std::shared_ptr<const VertexPath>& Path::vertices() {
    // Once this has run, changes to path have no effect on the measured vertices.
    if (!vertices_) vertices_ = std::make_shared<VertexPath>(path, &transform());
    return vertices_;
}

}  // namespace Engine
