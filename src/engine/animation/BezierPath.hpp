// Curved paths that units follow, from files such as assets/paths/Swoop.jsonc or from the component Path in a template:
//   { "points": [[0, 0, 12], [4, 0, 5], { "at": [0, 0, -8], "in": [2, 0, 1], "out": [-2, 0, -1] }], "closed": false }
// The path runs smoothly through a plain point; at a point with handles it follows their directions. With "relative": true
// it begins wherever the unit that follows it stands.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

struct BezierPoint {
    Vector3 at{0};
    Vector3 in{0}, out{0};  // handles, relative to the point; both zero: smooth
    FIELDS(at, in, out)
};
bool FromJson(BezierPoint& to, const JsonValue& from);  // also reads a plain [x, y, z]
JsonValue ToJson(const BezierPoint& from);

class BezierPath {
public:
    std::vector<BezierPoint> points;
    bool closed = false;
    bool relative = false;
    FIELDS(points, closed, relative)

    static std::shared_ptr<const BezierPath> Load(std::string_view name);  // null if there is none
    static std::vector<std::string> Names();
};

// What a unit does at the end of its path: begin again, turn round or stay there.
ENUM(EndOfPathInstruction, Loop, Reverse, Stop)

// A path measured by distance. Its points are relative to a transform, which may move: each call reads where it is now.
class VertexPath {
public:
    VertexPath(const BezierPath& path, Transform* root);

    float length() const { return vertices_.back().distance; }
    bool isRelative() const { return isRelative_; }  // the caller adds the position where the unit began
    Vector3 GetPointAtDistance(float distance, EndOfPathInstruction end = EndOfPathInstruction::Loop) const;
    // The rotation that looks along the path; a path without length gives the fallback.
    Quaternion GetRotationAtDistance(float distance, EndOfPathInstruction end = EndOfPathInstruction::Loop, Quaternion fallback = noRotation) const;

private:
    struct Vertex {
        Vector3 point, direction;
        float distance = 0;  // from the start
    };
    struct Place {
        const Vertex &before, &after;
        float share;
        bool isReversed;
    };
    Place Find(float distance, EndOfPathInstruction end) const;

    std::vector<Vertex> vertices_;  // at least one
    bool isRelative_;
    Ref<Transform> root_;
};

// A path that belongs to an object of a template, a tile of the map for instance.
class Path : public Component {
public:
    BezierPath path;
    FIELDS(path)
    const std::shared_ptr<const VertexPath>& vertices();  // relative to the object; measured at the first call

private:
    std::shared_ptr<const VertexPath> vertices_;
};

}  // namespace Engine
