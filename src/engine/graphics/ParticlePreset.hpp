// What the particles of an effect look like and how they fly: assets/particles/<name>.jsonc. Shared by all systems that
// name it. Lengths and speeds are in world units and grow with the scale of the system's object.
#pragma once
#include <array>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/animation/Curve.hpp"
#include "engine/animation/Gradient.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Record.hpp"
#include "engine/graphics/DrawList.hpp"
#include "engine/graphics/Sprite.hpp"

namespace Engine {

// A value that chance picks between two ends. In files: 2 or [1, 3].
struct Spread {
    float min = 0, max = 0;

    Spread(float value = 0) : min(value), max(value) {}
    Spread(float min, float max) : min(min), max(max) {}
    float At(float t) const { return min + (max - min) * t; }
};
bool FromJson(Spread& to, const JsonValue& from);
JsonValue ToJson(const Spread& from);

struct ParticleBurst {
    float time = 0;
    Spread count{10};
    int cycles = 1;         // how many times the burst comes
    float interval = 0.1f;  // seconds from one time to the next
    FIELDS(time, count, cycles, interval)
};

struct ParticlePreset {
    MEMBER_ENUM(Shape,
                Point,               // from the object's place, along its forward direction
                Cone,                // the same, spread by `angle` and starting within `radius`
                Ring,                // outwards from a circle that lies flat
                Sphere,              // outwards in all directions
                Box)                 // anywhere in `box`, along the forward direction
    MEMBER_ENUM(Facing, Camera, Up)  // Up: lying flat, like shock waves on water

    static std::shared_ptr<const ParticlePreset> Load(std::string_view name);  // null if there is none
    static std::vector<std::string> Names();

    // --- When they are made ------------------------------------------------------------------------
    float duration = 1;
    bool looping = false;
    float rate = 0;         // particles a second
    float ratePerUnit = 0;  // particles for each unit of the way that the object moves
    std::vector<ParticleBurst> bursts;
    int maxCount = 200;

    // --- How they start ------------------------------------------------------------------------------
    Shape shape = Shape::Point;
    float radius = 0;
    float angle = 25;  // degrees from the middle
    Vector3 box{1};
    Spread life{0.5f}, size{0.3f}, speed{0}, rotation{0}, spin{0};  // seconds, units, units a second, degrees, degrees a second
    Gradient color;                                                 // each particle gets one colour of it, by chance

    // --- How they go on ------------------------------------------------------------------------------
    Curve sizeOverLife{1};
    Gradient colorOverLife;
    float drag = 0;      // the share of the speed that is lost a second, at first
    Vector3 gravity{0};  // units a second, each second; in the world
    bool local = false;  // particles move with the object, like flames at an engine

    // --- How they look -------------------------------------------------------------------------------
    std::vector<std::shared_ptr<const Sprite>> sprites;  // of one sheet; each particle gets one, by chance
    float spritesPerSecond = 0;                          // above 0 a particle shows them one after the other, like a film
    float glow = 1;                                      // 1: light only, 0: paint only
    float stretch = 0;                                   // a particle is longer by its way in this many seconds; the picture's upper end flies ahead
    float length = 1;                                    // height of the picture in widths
    Facing facing = Facing::Camera;

    FIELDS(duration, looping, rate, ratePerUnit, bursts, maxCount, shape, radius, angle, box, life, size, speed, rotation, spin, color, sizeOverLife, colorOverLife, drag,
           gravity, local, sprites, spritesPerSecond, glow, stretch, length, facing)

    // The values of both curves over life, worked out once for momentCount moments.
    struct Moment {
        float size;
        Color color;
    };
    static constexpr size_t momentCount = 32;
    const Moment& At(float life) const { return moments_[size_t(Clamp01(life) * (momentCount - 1) + 0.5f)]; }
    void AfterRead();

private:
    std::array<Moment, momentCount> moments_{};
};

}  // namespace Engine
