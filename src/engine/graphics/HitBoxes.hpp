// Draws the outlines of all colliders over the world, to see what can be hit: ./play --boxes
#pragma once

namespace Engine {

class HitBoxes {
public:
    static bool isShown;
    static void Draw();
};

}  // namespace Engine
