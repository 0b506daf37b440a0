// Finds all that a finger could press now, on whatever screen, for code that plays the game by itself.
#pragma once
#include <string>
#include <vector>

#include "engine/core/Math.hpp"

namespace Engine {
class SceneObject;
}

namespace Kestrune {

struct Touchable {
    Engine::SceneObject* object;
    Engine::Vector2 point;  // of the screen, in pixels
    std::string name;       // with its screen: "LevelView/SureBtn"
};

std::vector<Touchable> FindTouchables();

}  // namespace Kestrune
