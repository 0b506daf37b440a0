// What all of a scene's surfaces have in common: fog, the light from all around, and the one sun.
// The component Surroundings brings a scene's own values; code may change them at any time.
#pragma once
#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

struct Environment {
    bool fog = false;
    Color fogColor{0.45f, 0.56f, 0.66f};
    float fogStart = 40, fogEnd = 120;

    // Light from all around, by the direction a surface faces.
    Color lightFromAbove{0.30f, 0.40f, 0.58f}, lightFromBelow{0.16f, 0.13f, 0.20f};

    // The ground is pulled towards a dark blue, so that aircraft and bullets stand out.
    Color groundTint{0.20f, 0.30f, 0.44f};
    float groundPull = 0.42f;

    // Aircraft throw flat shadows on a plane this far below them: the real ground is too far away to read.
    float shadowDepth = 3.2f;
    float shadowStrength = 0.38f;

    FIELDS(fog, fogColor, fogStart, fogEnd, lightFromAbove, lightFromBelow, groundTint, groundPull, shadowDepth, shadowStrength)

    static Environment& Current();
};

class Surroundings : public Component {
public:
    Environment environment;
    FIELDS(environment)

    void OnEnable() override { Environment::Current() = environment; }
};

// The sun shines along its object's forward direction. Without one there is a default sun.
class Light : public Component {
public:
    Color color{1, 0.94f, 0.84f};
    float intensity = 1.6f;
    FIELDS(color, intensity)

    static Light* Sun();
    static Vector3 SunDirection();  // the direction in which the sun shines

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
