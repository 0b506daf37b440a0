/*
 * Fails when two points are a thousandth of a unit or more apart, and prints both.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/core/Math.hpp"

inline void ExpectNear(Engine::Vector3 a, Engine::Vector3 b) {
    EXPECT_LT(glm::distance(a, b), 0.001f) << a.x << ' ' << a.y << ' ' << a.z << " is not " << b.x << ' ' << b.y << ' ' << b.z;
}
