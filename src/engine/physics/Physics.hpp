// Finds which colliders touch and tells both sides when that begins and ends.
// Each pair of layers that meet is tested through a grid over the battle's plane (x and z).
#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/physics/Layers.hpp"
#include "engine/physics/Shape.hpp"

namespace Engine {

class Collider;
class SphereCollider;

class Physics {
public:
    // Called by the frame loop after all movement. Not while the game's time stands still.
    static void DeliverTriggers();

    static void Add(Collider& collider);
    static void Remove(Collider& collider);
    static void FollowPlace(SphereCollider& collider, const Vector3* center);

    // All active colliders, for drawing hit boxes.
    template <class F>
    static void ForEach(F&& visit) {
        for (const Active& active : all) visit(*active.collider);
    }

private:
    // What Physics remembers of a collider from frame to frame. While `place` is set, only the centre is read anew, and all that is
    // needed for it stands in the first cache line.
    struct alignas(64) Active {
        const Vector3* place = nullptr;  // set by FollowPlace: where its centre is read
        uint32_t alsoMeets = 0;
        int8_t layer = 0;
        bool swept = false;
        bool hasWay = false;     // lastCenter counts
        bool stretched = false;  // the shape covers the way since the last frame
        Vector3 lastCenter{0};
        Shape shape{};
        Collider* collider = nullptr;
        uint32_t id = 0;
        uint32_t version = 0;  // of the transform when the shape was worked out
    };
    struct Entry {
        Bounds bounds;
        uint32_t active;  // index into all
    };

    static void UpdateShapes();
    static void Read(Active& active);
    static void FollowWay(Active& active);
    static void FindPairs();
    static void TestLayers(const std::vector<Entry>& fewer, const std::vector<Entry>& more);
    static void Test(const Entry& a, const Entry& b);
    static void TellBeginsAndEnds();
    static void Tell(bool begins, uint64_t pair);

    static std::vector<Active> all;
    static std::array<std::vector<Entry>, Layers::count> layers;  // of this frame
    static std::vector<uint32_t> withOwnLayers;                   // colliders with alsoMeets, as indices into all
};

}  // namespace Engine
