// Steers a stage's fighter as a player does, with a finger on the screen: for the tools and tests that play whole stages.
// Call Update once before each frame.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/core/OrderedMap.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

// Absent: no finger at all. Rests: holds the finger still. Sweeps: from side to side, blindly. Dodges: looks ten times a second
// where bullets go, and otherwise flies below an enemy that it can hit. Lags: dodges as most players do, a quarter of a second
// late. Learns: half a second late, as on the first day.
ENUM(PilotManner, Absent, Rests, Sweeps, Dodges, Lags, Learns)

class Pilot {
public:
    explicit Pilot(StageController& stage, PilotManner manner = PilotManner::Dodges) : stage(&stage), manner(manner) {}
    ~Pilot() { LetGo(); }
    void Update();

    static constexpr int64_t finger = 1;  // the touch that it steers with

private:
    struct Danger {
        Vector3 place, velocity;
        float berth;  // how far away from it the pilot wants to stay
    };
    // Where the finger goes, and when.
    struct Plan {
        double time;
        Vector3 goal;
    };

    void LetGo();
    void HoldAt(Vector3 place);
    Vector3 Sweep() const;
    void Dodge();
    Vector3 BestPlace(float delay);  // seconds until the finger moves
    std::vector<Danger> SeenDangers(Vector3 near);
    Vector3 WantedPlace(Vector3 own) const;

    Ref<StageController> stage;
    PilotManner manner;
    bool isHolding = false;
    float sinceLook = 0;
    Vector3 goal{0};
    std::vector<Plan> plans;                          // the next first
    OrderedMap<int32_t, Vector3> lastSeen, movement;  // where each bullet and enemy was at the last look, and at the one before
};

}  // namespace Kestrune
