/*
 * Computes with colours, rectangles, planes, vectors, angles and rotations, and reads and writes
 * some of them as JSON. The functions keep no state: what carries over between calls, such as the
 * velocity of SmoothDamp, is held by the caller. Normalize gives exactly zero for very short
 * vectors, and LookRotation and FromToRotation test for that zero. The FromJson overloads try the
 * short forms first, where a type has one, then fall back on ReadParts, and return false for a
 * wrong shape.
 */
#include "engine/core/Math.hpp"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <glm/gtc/noise.hpp>
#include <initializer_list>

#include "engine/core/JsonValue.hpp"

namespace Engine {

const Color Color::white{1, 1, 1, 1};
const Color Color::black{0, 0, 0, 1};
const Color Color::clear{0, 0, 0, 0};

Color operator*(const Color& a, const Color& b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

std::optional<Color> ParseColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    uint32_t bits = 0;
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16);
    // Parsing stops at the first character that is no hex digit, so the end is checked too:
    // "#12345g" is refused.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // Six digits get an opaque alpha: ff9f2e becomes ff9f2eff, so both forms are split by the same
    // shifts.
    if (text.size() == 7) bits = bits << 8 | 0xFF;
    const auto part = [bits](int shift) { return float(bits >> shift & 0xFF) / 255.0f; };
    return Color{part(24), part(16), part(8), part(0)};
}

Rect Rect::Intersection(const Rect& other) const {
    const float left = std::max(x, other.x), bottom = std::max(y, other.y);
    // Apart, the difference is negative and becomes 0: x from 0 to 4 and from 6 to 8 give left 6
    // and width max(0, 4 - 6) = 0.
    return {left, bottom, std::max(0.0f, std::min(xMax(), other.xMax()) - left), std::max(0.0f, std::min(yMax(), other.yMax()) - bottom)};
}

// An empty rectangle still counts as a point: the union of a default Rect with {5, 5, 1, 1} is {0,
// 0, 6, 6}.
Rect Rect::Union(const Rect& other) const {
    const float left = std::min(x, other.x), bottom = std::min(y, other.y);
    return {left, bottom, std::max(xMax(), other.xMax()) - left, std::max(yMax(), other.yMax()) - bottom};
}

// The highest point lies on the far edge, which Contains leaves out.
Rect Rect::Around(std::span<const Vector2> points) {
    if (points.empty()) return {};
    Vector2 low = points.front(), high = low;
    for (const Vector2 point : points) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

std::optional<Vector3> Plane::Hit(const Ray& ray) const {
    const float approach = glm::dot(ray.direction, normal);
    if (std::abs(approach) < 1e-6f) return std::nullopt;
    // Counted in lengths of the direction, which needn't be 1. From a height of 10 above the
    // default plane, straight down with length 2: -10 / -2 = 5, and 5 * 2 reaches the ground.
    const float along = -DistanceTo(ray.origin) / approach;
    if (along <= 0) return std::nullopt;
    return ray.origin + ray.direction * along;
}

// Works for a falling range too: from 10 to 0, the value 7.5 gives -2.5 / -10 = 0.25. Equal ends
// would divide by zero.
float InverseLerp(float a, float b, float value) { return a == b ? 0 : Clamp01((value - a) / (b - a)); }

float MoveTowards(float current, float target, float maxStep) {
    if (std::abs(target - current) <= maxStep) return target;
    return current + Sign(target - current) * maxStep;
}

// The tolerance grows with the larger number, about 0.001 at 1000; the fixed floor takes over near
// zero, where a relative one would shrink to nothing.
bool Approximately(float a, float b) { return std::abs(b - a) < std::max(1e-6f * std::max(std::abs(a), std::abs(b)), std::numeric_limits<float>::epsilon() * 8); }

float PerlinNoise(float x, float y) { return Clamp01(0.5f + 0.5f * glm::perlin(Vector2(x, y))); }

float NormalizeAngle(float degrees) {
    degrees = std::fmod(degrees, 360.0f);
    if (degrees < 0) degrees += 360;
    // A tiny negative angle plus 360 can round to exactly 360, which is outside the range.
    return degrees >= 360 ? 0 : degrees;
}

// From 10 to 350 the difference is 340, so the shorter way is -20. An exact half turn comes out as
// 180, not -180.
float DeltaAngle(float from, float to) {
    const float delta = NormalizeAngle(to - from);
    return delta > 180 ? delta - 360 : delta;
}

// The result isn't brought back into 0 to 360: from 350 towards 10 by 15 gives 365.
float MoveTowardsAngle(float current, float target, float maxStep) {
    const float delta = DeltaAngle(current, target);
    return std::abs(delta) <= maxStep ? target : current + Sign(delta) * maxStep;
}

Vector3 Normalize(Vector3 vector) {
    const float length = glm::length(vector);
    return length > 1e-5f ? vector / length : Vector3(0);
}

Vector2 Normalize(Vector2 vector) {
    const float length = glm::length(vector);
    return length > 1e-5f ? vector / length : Vector2(0);
}

Vector3 MoveTowards(Vector3 current, Vector3 target, float maxStep) {
    const Vector3 way = target - current;
    const float distance = glm::length(way);
    // The test for 0 matters for a negative step, which moves away from the target and would
    // otherwise divide by zero when already there.
    return distance <= maxStep || distance == 0 ? target : current + way * (maxStep / distance);
}

Vector3 ClampLength(Vector3 vector, float maxLength) {
    const float length = glm::length(vector);
    return length > maxLength ? vector * (maxLength / length) : vector;
}

// Turns the direction and blends the length separately, so halfway between lengths 2 and 4 the
// length is 3. A vector of almost no length has no direction to turn from, hence the straight
// blend.
Vector3 Slerp(Vector3 a, Vector3 b, float t) {
    t = Clamp01(t);
    const float lengthA = glm::length(a), lengthB = glm::length(b);
    if (lengthA < 1e-5f || lengthB < 1e-5f) return Lerp(a, b, t);
    const Quaternion turn = Slerp(noRotation, FromToRotation(a, b), t);
    return turn * (a / lengthA) * LerpUnclamped(lengthA, lengthB, t);
}

// Dividing by the squared length lets the normal have any length: (1, 2, 3) with normal (0, 2, 0)
// loses 4 / 4 of the normal and leaves (1, 0, 3).
Vector3 ProjectOnPlane(Vector3 vector, Vector3 normal) {
    const float square = glm::dot(normal, normal);
    return square < 1e-10f ? vector : vector - normal * (glm::dot(vector, normal) / square);
}

// Rounding can push the product just past 1, where acos gives NaN. A zero vector gives a product
// of 0 and so 90 degrees.
float Angle(Vector3 a, Vector3 b) { return glm::degrees(std::acos(glm::clamp(glm::dot(Normalize(a), Normalize(b)), -1.0f, 1.0f))); }

float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) { return Angle(from, to) * Sign(glm::dot(axis, glm::cross(from, to))); }

bool Near(Vector3 a, Vector3 b, float tolerance) {
    const Vector3 way = b - a;
    return glm::dot(way, way) < tolerance * tolerance;
}

// Follows a damped spring, with the velocity read and written on each call. If no time has passed,
// position and velocity stay as they are.
Vector3 SmoothDamp(Vector3 current, Vector3 target, Vector3& velocity, float smoothTime, float maxSpeed, float deltaTime) {
    if (deltaTime <= 0) return current;
    smoothTime = std::max(smoothTime, 0.0001f);
    const float omega = 2 / smoothTime;
    const float x = omega * deltaTime;
    // Stands in for exp(-x): at x = 1 it is 1 / 2.715, or about 0.368.
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    // Limiting the distance limits the speed; current - offset below is then a nearer target on
    // the same line.
    const Vector3 offset = ClampLength(current - target, maxSpeed * smoothTime);
    const Vector3 moved = (velocity + omega * offset) * deltaTime;
    velocity = (velocity - omega * moved) * decay;
    const Vector3 result = current - offset + (offset + moved) * decay;
    // A positive product means the result has passed the real target: from 0 to 10, a result of
    // 10.2 gives 10 * 0.2. The target is returned instead, and the velocity is cleared so that the
    // next call starts at rest.
    if (glm::dot(target - current, result - target) <= 0) return result;
    velocity = Vector3(0);
    return target;
}

// Runs the vector version along x, so both follow the same curve.
float SmoothDamp(float current, float target, float& velocity, float smoothTime, float maxSpeed, float deltaTime) {
    Vector3 along(velocity, 0, 0);
    const float result = SmoothDamp(Vector3(current, 0, 0), Vector3(target, 0, 0), along, smoothTime, maxSpeed, deltaTime).x;
    velocity = along.x;
    return result;
}

Quaternion FromEuler(Vector3 degrees) { return AngleAxis(degrees.y, up) * AngleAxis(degrees.x, right) * AngleAxis(degrees.z, forward); }

Vector3 ToEuler(Quaternion q) {
    // The sine of the pitch. The branch for steep angles also catches values that rounding took
    // past 1, which asin can't take.
    const float pitchSine = 2 * (q.w * q.x - q.y * q.z);
    float pitch, yaw, roll;
    if (std::abs(pitchSine) > 0.99999f) {  // looking straight up or down: yaw and roll turn about the same axis
        pitch = Sign(pitchSine) * 90;
        yaw = glm::degrees(2 * std::atan2(q.y, q.w));
        roll = 0;
    } else {
        pitch = glm::degrees(std::asin(pitchSine));
        yaw = glm::degrees(std::atan2(2 * (q.w * q.y + q.x * q.z), 1 - 2 * (q.x * q.x + q.y * q.y)));
        roll = glm::degrees(std::atan2(2 * (q.w * q.z + q.x * q.y), 1 - 2 * (q.x * q.x + q.z * q.z)));
    }
    return {NormalizeAngle(pitch), NormalizeAngle(yaw), NormalizeAngle(roll)};
}

Quaternion AngleAxis(float degrees, Vector3 axis) { return glm::angleAxis(glm::radians(degrees), Normalize(axis)); }

Quaternion LookRotation(Vector3 direction, Vector3 upwards) {
    const Vector3 z = Normalize(direction);
    if (z == Vector3(0)) return noRotation;
    Vector3 x = Normalize(glm::cross(upwards, z));
    // The upwards vector is missing or parallel to the direction. Looking straight up, -forward
    // takes its place, and straight down, forward; either way x stays right, so there is no sudden
    // yaw.
    if (x == Vector3(0)) x = Normalize(glm::cross(std::abs(z.y) > 0.9f ? -Sign(z.y) * forward : up, z));
    return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

// The real part 1 + cosine with the cross product is a multiple of the half-angle quaternion: at
// 90 degrees both parts have length 1 and normalize to 0.707.
Quaternion FromToRotation(Vector3 from, Vector3 to) {
    const Vector3 a = Normalize(from), b = Normalize(to);
    const float cosine = glm::dot(a, b);
    if (a == Vector3(0) || b == Vector3(0) || cosine > 0.999999f) return noRotation;
    // For opposite vectors that sum vanishes and any perpendicular axis will do; right replaces up
    // when a is nearly vertical, as the cross product with up would be close to zero.
    if (cosine < -0.999999f) return AngleAxis(180, std::abs(a.y) < 0.9f ? glm::cross(a, up) : glm::cross(a, right));
    const Vector3 axis = glm::cross(a, b);
    return glm::normalize(Quaternion(1 + cosine, axis.x, axis.y, axis.z));
}

Quaternion RotateTowards(Quaternion from, Quaternion to, float maxDegrees) {
    // q and -q are the same rotation, so the sign of the product is dropped to measure the shorter
    // way.
    const float cosine = std::min(std::abs(glm::dot(from, to)), 1.0f);
    const float degrees = glm::degrees(2 * std::acos(cosine));
    // The share of the way: 90 degrees apart with a limit of 30 gives a third.
    return degrees <= maxDegrees || degrees < 1e-4f ? to : Slerp(from, to, maxDegrees / degrees);
}

Quaternion Slerp(Quaternion a, Quaternion b, float t) { return glm::slerp(a, b, Clamp01(t)); }

Quaternion Lerp(Quaternion a, Quaternion b, float t) {
    t = Clamp01(t);
    // Flipping b takes the shorter way round; the blend of two unit quaternions is shorter than 1
    // and has to be normalized.
    return glm::normalize(a * (1 - t) + (glm::dot(a, b) < 0 ? -b : b) * t);
}

// The columns are the scaled axes and the position, so a point is scaled first, then rotated, then
// moved.
Matrix4 MakeMatrix(Vector3 position, Quaternion rotation, Vector3 scale) {
    const glm::mat3 axes = glm::mat3_cast(rotation);
    return {Vector4(axes[0] * scale.x, 0), Vector4(axes[1] * scale.y, 0), Vector4(axes[2] * scale.z, 0), Vector4(position, 1)};
}

// --- In files ------------------------------------------------------------------------------

namespace {

// Numbers by name or by position; those that are absent keep their value.
bool ReadParts(const JsonValue& from, std::initializer_list<std::pair<std::string_view, float*>> parts) {
    if (from.IsObject()) {
        for (const auto& [name, part] : parts) {
            const JsonValue* value = from.Find(name);
            if (value && !value->IsNumber()) return false;
            if (value) *part = float(value->AsDouble());
        }
        return true;
    }
    if (!from.IsArray() || from.items.size() != parts.size()) return false;
    // All items are checked before the first is stored, so a refused array changes nothing.
    if (!std::all_of(from.items.begin(), from.items.end(), [](const JsonValue& item) { return item.IsNumber(); })) return false;
    size_t i = 0;
    for (const auto& [name, part] : parts) *part = float(from.items[i++].AsDouble());
    return true;
}

JsonValue WriteParts(std::initializer_list<std::pair<const char*, float>> parts) {
    JsonValue json = JsonValue::Object();
    for (const auto& [name, part] : parts) json.members.push_back({name, 0, part});
    return json;
}

// On false the target is untouched, so the callers' || can go on to ReadParts. The number 2 read
// into a Vector3 gives (2, 2, 2).
template <class V>
bool ReadEqualParts(V& to, const JsonValue& from) {
    if (from.IsNumber()) to = V(float(from.AsDouble()));
    return from.IsNumber();
}

}  // namespace

bool FromJson(Vector2& to, const JsonValue& from) { return ReadEqualParts(to, from) || ReadParts(from, {{"x", &to.x}, {"y", &to.y}}); }
bool FromJson(Vector3& to, const JsonValue& from) { return ReadEqualParts(to, from) || ReadParts(from, {{"x", &to.x}, {"y", &to.y}, {"z", &to.z}}); }
bool FromJson(Vector4& to, const JsonValue& from) {
    return ReadEqualParts(to, from) || ReadParts(from, {{"x", &to.x}, {"y", &to.y}, {"z", &to.z}, {"w", &to.w}});
}

bool FromJson(Color& to, const JsonValue& from) {
    if (from.IsString()) {
        const std::optional<Color> color = ParseColor(from.text);
        if (color) to = *color;
        return color.has_value();
    }
    return ReadParts(from, {{"r", &to.r}, {"g", &to.g}, {"b", &to.b}, {"a", &to.a}});
}

bool FromJson(Rect& to, const JsonValue& from) { return ReadParts(from, {{"x", &to.x}, {"y", &to.y}, {"width", &to.width}, {"height", &to.height}}); }

JsonValue ToJson(const Vector2& from) { return WriteParts({{"x", from.x}, {"y", from.y}}); }
JsonValue ToJson(const Vector3& from) { return WriteParts({{"x", from.x}, {"y", from.y}, {"z", from.z}}); }
JsonValue ToJson(const Vector4& from) { return WriteParts({{"x", from.x}, {"y", from.y}, {"z", from.z}, {"w", from.w}}); }
JsonValue ToJson(const Color& from) { return WriteParts({{"r", from.r}, {"g", from.g}, {"b", from.b}, {"a", from.a}}); }
JsonValue ToJson(const Rect& from) { return WriteParts({{"x", from.x}, {"y", from.y}, {"width", from.width}, {"height", from.height}}); }

}  // namespace Engine
