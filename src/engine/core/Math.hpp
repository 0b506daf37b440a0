// Vectors, rotations and the small helpers that steering, aiming and banking are made of.
// x right, y up, z forward (left-handed); angles in degrees; a positive yaw turns z towards x.
#pragma once
#define GLM_FORCE_LEFT_HANDED
#define GLM_FORCE_XYZW_ONLY
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <limits>
#include <optional>
#include <span>
#include <string_view>

namespace Engine {

class JsonValue;

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

// Red, green, blue and opacity from 0 to 1, as painted (sRGB).
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static const Color white, black, clear;
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    bool operator==(const Color&) const = default;
};
Color operator*(const Color& a, const Color& b);
std::optional<Color> ParseColor(std::string_view text);  // "#ff9f2e", "#ff9f2e80"

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    float xMax() const { return x + width; }
    float yMax() const { return y + height; }
    Vector2 center() const { return {x + width / 2, y + height / 2}; }
    Vector2 size() const { return {width, height}; }
    bool Contains(Vector2 point) const { return point.x >= x && point.x < xMax() && point.y >= y && point.y < yMax(); }
    bool Overlaps(const Rect& other) const { return x < other.xMax() && other.x < xMax() && y < other.yMax() && other.y < yMax(); }
    Rect Intersection(const Rect& other) const;  // width or height 0 where they don't meet
    Rect Union(const Rect& other) const;         // the smallest one that holds both
    static Rect Around(std::span<const Vector2> points);  // the smallest one that holds all; none for no points
    bool operator==(const Rect&) const = default;
};

struct Ray {
    Vector3 origin{0}, direction{0, 0, 1};
};

// All points p with dot(normal, p) + distance = 0.
struct Plane {
    Vector3 normal{0, 1, 0};
    float distance = 0;
    float DistanceTo(Vector3 point) const { return glm::dot(normal, point) + distance; }
    // Where the ray hits the plane; nothing if it runs parallel to the plane or away from it.
    std::optional<Vector3> Hit(const Ray& ray) const;
};

inline constexpr Vector3 right{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1};
inline constexpr Quaternion noRotation{1, 0, 0, 0};

// Numbers
inline float Clamp01(float value) { return value < 0 ? 0 : value > 1 ? 1 : value; }
inline float Sign(float value) { return value < 0 ? -1.0f : 1.0f; }
inline float LerpUnclamped(float a, float b, float t) { return a + (b - a) * t; }
inline float Lerp(float a, float b, float t) { return LerpUnclamped(a, b, Clamp01(t)); }
float InverseLerp(float a, float b, float value);  // clamped to 0..1; 0 if a = b
float MoveTowards(float current, float target, float maxStep);
bool Approximately(float a, float b);
float PerlinNoise(float x, float y);  // 0 to 1, smooth

// Angles
float NormalizeAngle(float degrees);            // 0 to 360, 360 left out
float DeltaAngle(float from, float to);         // the shorter way, -180 to 180
float MoveTowardsAngle(float current, float target, float maxStep);

// Vectors
inline Vector3 LerpUnclamped(Vector3 a, Vector3 b, float t) { return a + (b - a) * t; }
inline Vector3 Lerp(Vector3 a, Vector3 b, float t) { return LerpUnclamped(a, b, Clamp01(t)); }
inline Vector2 Lerp(Vector2 a, Vector2 b, float t) { return a + (b - a) * Clamp01(t); }
Vector3 Normalize(Vector3 vector);  // zero stays zero
Vector2 Normalize(Vector2 vector);
Vector3 MoveTowards(Vector3 current, Vector3 target, float maxStep);  // without overshoot
Vector3 ClampLength(Vector3 vector, float maxLength);
Vector3 Slerp(Vector3 a, Vector3 b, float t);
Vector3 ProjectOnPlane(Vector3 vector, Vector3 normal);
float Angle(Vector3 a, Vector3 b);
float SignedAngle(Vector3 from, Vector3 to, Vector3 axis);
bool Near(Vector3 a, Vector3 b, float tolerance = 0.00001f);  // == is exact

// Critically damped following: no overshoot, and the velocity carries over between calls.
inline constexpr float unlimited = std::numeric_limits<float>::infinity();
Vector3 SmoothDamp(Vector3 current, Vector3 target, Vector3& velocity, float smoothTime, float maxSpeed, float deltaTime);
float SmoothDamp(float current, float target, float& velocity, float smoothTime, float maxSpeed, float deltaTime);

// Rotations. Euler angles apply roll (z), then pitch (x), then yaw (y), and are read back in 0 to 360.
Quaternion FromEuler(Vector3 degrees);
Vector3 ToEuler(Quaternion rotation);
Quaternion AngleAxis(float degrees, Vector3 axis);
Quaternion LookRotation(Vector3 direction, Vector3 upwards = up);  // none for a zero direction
Quaternion FromToRotation(Vector3 from, Vector3 to);
Quaternion RotateTowards(Quaternion from, Quaternion to, float maxDegrees);
Quaternion Slerp(Quaternion a, Quaternion b, float t);
Quaternion Lerp(Quaternion a, Quaternion b, float t);
Matrix4 MakeMatrix(Vector3 position, Quaternion rotation, Vector3 scale);

// In files: vectors as {"x":1,"y":2} or [1, 2], colours as "#rrggbb", "#rrggbbaa" or {"r":1,...}.
// A single number stands for a vector with equal parts.
bool FromJson(Vector2& to, const JsonValue& from);
bool FromJson(Vector3& to, const JsonValue& from);
bool FromJson(Vector4& to, const JsonValue& from);
bool FromJson(Color& to, const JsonValue& from);
bool FromJson(Rect& to, const JsonValue& from);  // [x, y, width, height]
JsonValue ToJson(const Vector2& from);
JsonValue ToJson(const Vector3& from);
JsonValue ToJson(const Vector4& from);
JsonValue ToJson(const Color& from);
JsonValue ToJson(const Rect& from);

}  // namespace Engine
