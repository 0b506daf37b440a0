/*
 * Holds the values that surfaces are lit with, and the list of switched-on lights.
 */
#include "engine/graphics/Environment.hpp"

#include <algorithm>
#include <vector>

namespace Engine {

COMPONENT(Surroundings, Component)
COMPONENT(Light, Component)

namespace {

std::vector<Light*> lights;

}  // namespace

Environment& Environment::Current() {
    static Environment current;
    return current;
}

// The light switched on first; once it goes off, the next one in the list takes over.
Light* Light::Sun() { return lights.empty() ? nullptr : lights.front(); }

Vector3 Light::SunDirection() { return Sun() ? Sun()->transform().forward() : Normalize(Vector3(0.62f, -0.7f, 0.25f)); }

void Light::OnEnable() { lights.push_back(this); }
void Light::OnDisable() { std::erase(lights, this); }

}  // namespace Engine
