// The stages. Each has one idea: its first wave shows it, the next ones vary it and mix it with others, and the boss asks for it
// again. Whoever wants a stage harder or later changes its power; whoever wants it different changes its waves.
#include "Campaign.hpp"

namespace Tables {

namespace {

enum World { Coast, Desert, Ice, City };

// --- Flights ---------------------------------------------------------------------------------------
// Each wave also comes mirrored: what flies on the left here then flies on the right.

constexpr int32_t hovering = 2, roaming = 3, drifting = 4, watching = 5, swaying = 6;  // rows of ai_config

constexpr Flight sweepLeft{"SweepFromLeft"}, sweepRight{"SweepFromRight"}, loopLeft{"LoopLeft"}, loopRight{"LoopRight"};
constexpr Flight snakeLeft{"SnakeFromLeft"}, snakeRight{"SnakeFromRight"}, circleLeft{"CircleLeft"}, circleRight{"CircleRight"};
constexpr Flight turnBackLeft{"TurnBackLeft"}, turnBackRight{"TurnBackRight"}, pincerLeft{"PincerLeft"}, pincerRight{"PincerRight"};
constexpr Flight diveLeft{"DiveLeft"}, diveMiddle{"DiveMiddle"}, diveRight{"DiveRight"};
constexpr Flight lane1{"LaneFarLeft", 0.5f}, lane2{"LaneLeft", 0.5f}, lane3{"LaneMiddle", 0.5f}, lane4{"LaneRight", 0.5f}, lane5{"LaneFarRight", 0.5f};
constexpr Flight crossLeft{"CrossFromLeft", 0.6f}, crossRight{"CrossFromRight", 0.6f}, fleeLeft{"FleeLeft", 1.2f}, fleeRight{"FleeRight", 1.2f};

constexpr Flight Stays(const char* enter, float seconds, int32_t ai) { return {enter, 0.8f, seconds, ai, ai == hovering || ai == watching, "ExitUp"}; }
constexpr Flight hoverLeft = Stays("EnterLeft", 16, hovering), hoverMiddle = Stays("EnterMiddle", 18, hovering), hoverRight = Stays("EnterRight", 16, hovering);
constexpr Flight topLeft = Stays("TopLeft", 16, watching), topMiddle = Stays("TopMiddle", 16, watching), topRight = Stays("TopRight", 16, watching);
constexpr Flight frontLeft = Stays("FrontLeft", 18, swaying), frontMiddle = Stays("FrontMiddle", 18, swaying), frontRight = Stays("FrontRight", 18, swaying);
constexpr Flight flankLeft = Stays("FlankLeft", 9, watching), flankRight = Stays("FlankRight", 9, watching);
constexpr Flight beatLeft{"FlankLeft", 2.4f, 7, watching, true, "ExitUp"}, beatRight{"FlankRight", 2.4f, 7, watching, true, "ExitUp"};  // one by one, in turn
// Hold the corners, where nobody hits them from the middle, until somebody flies there.
constexpr Flight sentryLeft = Stays("CornerLeft", 180, watching), sentryRight = Stays("CornerRight", 180, watching);
constexpr Flight guard{"EnterMiddle", 1, -1, roaming, true}, guardLeft{"EnterLeft", 1, -1, hovering, true}, guardRight{"EnterRight", 1, -1, hovering, true};
constexpr Flight boss{"EnterBoss", 0, -1, drifting};

// Whoever isn't shot down comes once more, and after so many passes it has had enough and dives at the fighter, again and again.
constexpr Flight Vengeful(Flight flight, int32_t passes, float pause = 1.3f) {
    flight.again = pause;
    flight.patience = passes;
    return flight;
}
constexpr Flight Comes(Flight flight, float pause) {
    flight.again = pause;
    return flight;
}
// Grows angrier each time that so many seconds have passed.
constexpr Flight Hot(Flight flight, float seconds) {
    flight.temper = seconds;
    return flight;
}
constexpr Flight ramLeft = Vengeful(diveLeft, 1), ramMiddle = Vengeful(diveMiddle, 1), ramRight = Vengeful(diveRight, 1);

constexpr bool helps = true;
constexpr int32_t bossMusic = 70032, lateBossMusic = 70036, surpriseMusic = 70037;

}  // namespace

// One fight a line.
// clang-format off

const std::vector<Stage>& MainStages() {
    static const std::vector<Stage> stages{
        // --- Coast: wasps over the sea -----------------------------------------------------------------

        // First light. A flock flies one line and turns as one: shoot where it will be.
        {10001, 900, Coast, {
            {{{1, "Midge", 7, snakeLeft}, {7, "Midge", 7, snakeRight}}},
            {{{1, "Midge", 6, turnBackLeft}, {4, "Midge", 6, turnBackRight}, {8, "Midge", 8, snakeLeft}, {11, "Midge", 8, snakeRight}}},
            {{{1, "Midge", 8, loopLeft}, {4, "Midge", 8, loopRight}, {9, "Hornet", 4, diveMiddle}, {12, "Midge", 8, sweepLeft}}},
            {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Midge", 8, snakeRight}, {8, "Midge", 8, snakeLeft}, {12, "Hornet", 4, diveRight}, {15, "Midge", 8, sweepLeft}}},
            {{{1, "Midge", 10, circleLeft}, {6, "Midge", 10, circleRight}, {10, "Hornet", 4, diveMiddle}, {14, "Midge", 8, sweepRight}}},
            {{{1, "Midge", 8, turnBackLeft}, {2, "Midge", 8, turnBackRight}, {7, "Midge", 10, snakeLeft}, {9, "Midge", 10, snakeRight}, {14, "Hornet", 4, diveMiddle}}},
            {{{1, "MantisQueen", 1, guard, 6.5f}, {4, "Midge", 8, circleLeft, 0, helps}, {13, "Midge", 8, circleRight, 0, helps}, {22, "Midge", 8, circleLeft, 0, helps}}}}},

        // Cliff divers. Hornets fall in columns and aim at where you are: wait, then one step aside for all of them. Whoever you let pass
        // climbs again, and the next time he dives at you.
        {10002, 1300, Coast, {
            {{{1, "Hornet", 4, diveLeft}, {5, "Hornet", 4, diveRight}, {9, "Hornet", 4, diveMiddle}, {13, "Midge", 8, sweepLeft}}},
            {{{1, "Hornet", 2, ramLeft}, {1.4f, "Hornet", 2, ramRight}, {7, "Midge", 8, snakeLeft}, {10, "Hornet", 3, ramMiddle}, {13, "Midge", 8, snakeRight}}},
            {{{1, "Mantis", 1, hoverLeft}, {6, "Hornet", 3, ramRight}, {10, "Hornet", 4, diveMiddle}, {14, "Midge", 8, circleLeft}}},
            {{{1, "Hornet", 2, lane1}, {2.5f, "Hornet", 2, lane2}, {4, "Hornet", 2, lane3}, {5.5f, "Hornet", 2, lane4}, {7, "Hornet", 2, lane5}, {10.5f, "Hornet", 2, lane4}, {12, "Hornet", 2, lane3},
              {13.5f, "Hornet", 2, lane2}}},
            {{{1, "Mantis", 1, hoverLeft}, {8, "Mantis", 1, hoverRight}, {14, "Hornet", 4, diveMiddle}}},
            {{{1, "Hornet", 4, turnBackLeft}, {5, "Hornet", 4, turnBackRight}, {10, "Hornet", 4, ramLeft}, {13, "Midge", 8, loopLeft}}},
            {{{1, "Stag", 1, guard, 0.8f}, {14, "Hornet", 3, ramLeft, 0, helps}, {26, "Hornet", 3, ramRight, 0, helps}}}}, {}, {.toughness = -0.15f}},

        // Lantern bay. Moths hang like lamps and send out slow rings: wait for the next gap, there is time.
        {10003, 1900, Coast, {
            {{{1, "Moth", 1, hoverMiddle}, {4, "Midge", 8, sweepLeft}, {9, "Midge", 8, sweepRight}, {15, "Midge", 8, snakeLeft}}},
            {{{1, "Moth", 1, hoverLeft}, {5, "Moth", 1, hoverRight}, {7, "Midge", 8, snakeLeft}, {11, "Midge", 8, snakeRight}, {16, "Midge", 8, circleLeft}}},
            {{{1, "Moth", 1, hoverMiddle}, {5, "Midge", 8, circleLeft}, {10, "Midge", 8, circleRight}, {14, "Midge", 8, snakeLeft}}},
            {{{0.5f, "Magpie", 1, fleeRight}, {3, "Hornet", 4, diveLeft}, {6, "Moth", 1, hoverMiddle}, {9, "Hornet", 4, diveRight}, {13, "Midge", 8, loopLeft}, {17, "Midge", 8, loopRight}}},
            {{{1, "Midge", 8, turnBackLeft}, {3, "Midge", 8, turnBackRight}, {7, "Moth", 1, hoverLeft}, {10, "Hornet", 4, diveMiddle}, {14, "Midge", 10, circleLeft}}},
            {{{1, "Moth", 1, hoverLeft}, {1, "Moth", 1, hoverRight}, {5, "Midge", 8, sweepLeft}, {8, "Mantis", 1, hoverMiddle}, {12, "Midge", 8, sweepRight}, {17, "Midge", 8, circleRight}}},
            {{{1, "Moth", 1, Hot(guard, 12), 1.7f}, {2, "Moth", 1, guardLeft, 0.85f}, {3, "Moth", 1, guardRight, 0.85f}, {9, "Hornet", 4, diveLeft, 0, helps}, {16, "Hornet", 4, diveRight, 0, helps},
              {22, "Midge", 8, circleLeft, 0, helps}, {30, "Hornet", 4, diveMiddle, 0, helps}}}}, {}, {.toughness = -0.42f}},

        // Smugglers' run. Thieves with full bags overtake you and flee: chase them, but mind what they drop and who waits ahead.
        {10004, 2700, Coast, {
            {{{0.5f, "Magpie", 1, fleeLeft}, {7, "Magpie", 1, fleeRight}, {9, "Midge", 6, sweepLeft}, {13, "Midge", 8, sweepRight}}},
            {{{1, "Hornet", 4, turnBackLeft}, {3, "Magpie", 1, fleeRight}, {6, "Hornet", 4, turnBackRight}, {10, "Hornet", 4, turnBackLeft}, {14, "Midge", 8, snakeLeft}, {18, "Midge", 8, circleRight}}},
            {{{1, "Mantis", 1, hoverLeft}, {3, "Magpie", 1, fleeRight}, {8, "Magpie", 1, fleeLeft}, {11, "Midge", 8, loopRight}}},
            {{{0.5f, "Magpie", 2, Comes(fleeLeft, 3)}, {5, "Magpie", 2, Comes(fleeRight, 3)}, {11, "Midge", 8, sweepRight}}, 20},
            {{{1, "Midge", 8, circleLeft}, {3, "Magpie", 1, fleeRight}, {6, "Midge", 8, circleRight}, {9, "Magpie", 1, fleeLeft}, {13, "Hornet", 4, diveMiddle}}},
            {{{1, "Moth", 1, hoverMiddle}, {4, "Magpie", 1, fleeLeft}, {7, "Hornet", 5, turnBackRight}, {11, "Hornet", 5, turnBackLeft}, {15, "Midge", 8, sweepLeft}}},
            {{{1, "Jackdaw", 1, guard, 1}, {7, "Magpie", 1, fleeLeft, 0, helps}, {15, "Magpie", 1, fleeRight, 0, helps}, {23, "Magpie", 1, fleeLeft, 0, helps},
              {31, "Magpie", 1, fleeRight, 0, helps}}}}, {}, {.moreShots = 0.25f, .toughness = -0.35f}},

        // Leviathan. Its escort comes first, and each wave shows one of its weapons: streams, fans, rings.
        {10005, 3800, Coast, {
            {{{1, "Mantis", 1, hoverLeft}, {1.5f, "Mantis", 1, hoverRight}, {6, "Midge", 10, snakeLeft}, {12, "Midge", 10, snakeRight}}},
            {{{1, "Moth", 1, hoverMiddle}, {4, "Hornet", 5, diveLeft}, {8, "Hornet", 5, diveRight}, {12, "Hornet", 5, diveMiddle}, {16, "Midge", 8, sweepLeft}}},
            {{{1, "Stag", 1, guard, -0.1f}, {8, "Midge", 8, circleLeft, 0, helps}}},
            {{{1, "Midge", 10, snakeLeft}, {3, "Midge", 10, snakeRight}, {7, "Hornet", 5, diveLeft}, {9, "Hornet", 5, diveRight}, {12, "Midge", 10, circleLeft}, {15, "Hornet", 5, diveMiddle}}, 21},
            {{{1, "Moth", 1, hoverLeft}, {1, "Moth", 1, hoverRight}, {5, "Mantis", 1, hoverMiddle}, {9, "Midge", 10, circleRight}}},
            {{{1, "Leviathan", 1, boss, 0.4f}}}}, {"GunTurret", "Tank", "MissileTurret", "Frigate"}, {.moreShots = 0.3f, .toughness = -0.3f}, bossMusic},

        // --- Desert: hammers and iron --------------------------------------------------------------------

        // Iron rain. Rivets never aim: their lanes are closed, all others are open. Look where they fly.
        {10006, 5100, Desert, {
            {{{1, "Rivet", 5, lane2}, {1, "Rivet", 5, lane4}, {5, "Rivet", 5, lane1}, {5, "Rivet", 5, lane3}, {5, "Rivet", 5, lane5}}},
            {{{1, "Rivet", 5, lane1}, {2, "Rivet", 5, lane2}, {3, "Rivet", 5, lane3}, {4, "Rivet", 5, lane4}, {5, "Rivet", 5, lane5}, {9, "Rivet", 5, lane4}, {10, "Rivet", 5, lane3}, {11, "Rivet", 5, lane2}}},
            {{{1, "Mallet", 1, hoverMiddle}, {5, "Rivet", 6, lane1}, {5, "Rivet", 6, lane5}, {10, "Rivet", 6, lane3}}},
            {{{1, "Rivet", 8, crossLeft}, {2, "Rivet", 8, crossRight}, {7, "Wedge", 4, diveMiddle}, {9, "Rivet", 8, crossLeft}, {10, "Rivet", 8, crossRight}}},
            {{{1, "Mallet", 1, hoverLeft}, {2, "Mallet", 1, hoverRight}, {7, "Rivet", 6, lane3}, {11, "Rivet", 6, lane2}, {11, "Rivet", 6, lane4}}},
            {{{1, "Rivet", 5, lane1}, {1, "Rivet", 5, lane2}, {4, "Rivet", 5, lane4}, {4, "Rivet", 5, lane5}, {7, "Rivet", 5, lane2}, {7, "Rivet", 5, lane3}, {10, "Rivet", 5, lane3},
              {10, "Rivet", 5, lane4}, {13, "Mallet", 1, hoverMiddle}}},
            {{{1, "Foundry", 1, guard, 2}, {7, "Rivet", 6, lane1, 0, helps}, {7, "Rivet", 6, lane5, 0, helps}, {14, "Rivet", 6, lane2, 0, helps}, {14, "Rivet", 6, lane4, 0, helps},
              {21, "Rivet", 6, lane1, 0, helps},
              {21, "Rivet", 6, lane3, 0, helps}, {28, "Rivet", 6, lane5, 0, helps}}}}, {}, {.toughness = -0.15f}},

        // The gate. Walls with one door, and the door wanders: follow it, don't wait for it.
        {10007, 6600, Desert, {
            {{{1, "Bulwark", 1, hoverMiddle}}},
            {{{1, "Rivet", 2, lane1}, {1, "Rivet", 2, lane2}, {1, "Rivet", 2, lane3}, {1, "Rivet", 2, lane4}, {4, "Rivet", 2, lane2}, {4, "Rivet", 2, lane3},
              {4, "Rivet", 2, lane4}, {4, "Rivet", 2, lane5}, {7, "Rivet", 2, lane1}, {7, "Rivet", 2, lane2}, {7, "Rivet", 2, lane4},
              {7, "Rivet", 2, lane5}, {10, "Rivet", 2, lane1}, {10, "Rivet", 2, lane3}, {10, "Rivet", 2, lane4}, {10, "Rivet", 2, lane5}}},
            {{{1, "Bulwark", 1, hoverLeft}, {6, "Wedge", 4, diveRight}, {9, "Bulwark", 1, hoverRight}}},
            {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Rivet", 2, lane1}, {3, "Rivet", 2, lane2}, {3, "Rivet", 2, lane4}, {3, "Rivet", 2, lane5},
              {5.5f, "Rivet", 2, lane1}, {5.5f, "Rivet", 2, lane2}, {5.5f, "Rivet", 2, lane3}, {5.5f, "Rivet", 2, lane5}, {8, "Rivet", 2, lane1},
              {8, "Rivet", 2, lane2}, {8, "Rivet", 2, lane3}, {8, "Rivet", 2, lane4}, {10.5f, "Rivet", 2, lane1}, {10.5f, "Rivet", 2, lane2},
              {10.5f, "Rivet", 2, lane3}, {10.5f, "Rivet", 2, lane5}, {13, "Rivet", 2, lane1}, {13, "Rivet", 2, lane2}, {13, "Rivet", 2, lane4},
              {13, "Rivet", 2, lane5}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {5, "Mallet", 1, hoverLeft}, {12, "Wedge", 4, diveRight}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {5, "Rivet", 2, lane1}, {5, "Rivet", 2, lane2}, {5, "Rivet", 2, lane3}, {5, "Rivet", 2, lane5}, {8, "Rivet", 2, lane1},
              {8, "Rivet", 2, lane3}, {8, "Rivet", 2, lane4}, {8, "Rivet", 2, lane5}, {11, "Rivet", 2, lane1}, {11, "Rivet", 2, lane2},
              {11, "Rivet", 2, lane3}, {11, "Rivet", 2, lane5}, {14, "Rivet", 2, lane1}, {14, "Rivet", 2, lane3}, {14, "Rivet", 2, lane4},
              {14, "Rivet", 2, lane5}}},
            {{{1, "Bulwark", 1, Hot(guardLeft, 14), 1.7f}, {4, "Bulwark", 1, Hot(guardRight, 14), 1.7f}, {12, "Wedge", 4, diveMiddle, 0, helps}, {19, "Rivet", 3, lane1, 0, helps}, {19, "Rivet", 3, lane3, 0, helps},
              {19, "Rivet", 3, lane5, 0, helps},
              {27, "Wedge", 4, diveMiddle, 0, helps}}}}},

        // Minefield. What is laid above you sinks, and what has a fuse bursts: shoot the next one, and keep an open way in mind.
        {10008, 8200, Desert, {
            {{{1, "Burr", 1, lane3}, {4, "Burr", 1, lane2}, {5, "Burr", 1, lane4}, {9, "Wedge", 5, crossLeft}, {12, "Burr", 2, {"LaneMiddle", 1.5f}}}},
            {{{1, "Sower", 1, crossLeft}, {4, "Burr", 1, lane2}, {4, "Burr", 1, lane4}, {8, "Sower", 1, crossRight}, {13, "Wedge", 4, diveMiddle}}},
            {{{1, "Sower", 1, crossLeft}, {3, "Rivet", 5, lane2}, {3, "Rivet", 5, lane4}, {6, "Sower", 1, crossRight}, {10, "Burr", 1, lane1}, {10.7f, "Burr", 1, lane3}, {11.4f, "Burr", 1, lane5}}},
            {{{1, "Sower", 1, crossRight}, {2, "Magpie", 1, fleeLeft}, {6, "Sower", 1, crossLeft}, {8, "Magpie", 1, fleeRight}, {12, "Rivet", 6, sweepRight}}},
            {{{1, "Mallet", 1, hoverMiddle}, {3, "Burr", 1, lane1}, {3, "Burr", 1, lane5}, {8, "Sower", 1, crossRight}, {13, "Burr", 1, lane2}, {13, "Burr", 1, lane4}}},
            {{{1, "Burr", 1, lane1}, {1.6f, "Burr", 1, lane2}, {2.2f, "Burr", 1, lane3}, {2.8f, "Burr", 1, lane4}, {3.4f, "Burr", 1, lane5}, {9, "Wedge", 5, crossRight}, {14, "Mallet", 1, hoverMiddle}}},
            {{{1, "Harrow", 1, guard, 1}, {7, "Sower", 1, crossLeft, 0, helps}, {14, "Burr", 1, lane2, 0, helps}, {14, "Burr", 1, lane4, 0, helps}, {21, "Sower", 1, crossRight, 0, helps},
              {28, "Burr", 1, lane1, 0, helps}, {28, "Burr", 1, lane5, 0, helps}, {35, "Sower", 1, crossLeft, 0, helps}}}}},

        // The long convoy. The prize drives below you: road trains and their guns. What flies only wants to keep you busy.
        {10009, 9800, Desert, {
            {{{3, "Rivet", 5, sweepLeft}, {9, "Rivet", 5, sweepRight}, {15, "Wedge", 3, diveMiddle}}, 22},
            {{{2, "Wedge", 4, ramLeft}, {8, "Rivet", 6, sweepRight}, {14, "Wedge", 4, ramRight}, {18, "Rivet", 6, sweepLeft}}},
            {{{2, "Rivet", 6, loopLeft}, {8, "Rivet", 6, loopRight}, {14, "Wedge", 4, turnBackLeft}, {18, "Rivet", 5, sweepLeft}}, 24},
            {{{1, "Magpie", 1, fleeLeft}, {6, "Wedge", 4, ramLeft}, {11, "Magpie", 1, fleeRight}, {15, "Rivet", 8, loopRight}}},
            {{{2, "Mallet", 1, hoverLeft}, {8, "Wedge", 3, ramRight}, {12, "Rivet", 8, sweepLeft}}},
            {{{1, "Mallet", 1, Hot(guardLeft, 12), 2}, {3, "Mallet", 1, Hot(guardRight, 12), 2}, {12, "Wedge", 4, ramMiddle, 0, helps}, {20, "Wedge", 4, ramMiddle, 0, helps}}}}, {"Hauler", "Hauler", "Tank", "Warden"}},

        // Scorpion. Its brood snaps from both sides, like its claws; between two bites the middle is free.
        {10010, 12800, Desert, {
            {{{1, "Wedge", 5, pincerLeft}, {1, "Wedge", 5, pincerRight}, {6, "Rivet", 6, lane2}, {6, "Rivet", 6, lane4}, {11, "Wedge", 4, Vengeful(pincerLeft, 1)}, {11, "Wedge", 4, Vengeful(pincerRight, 1)}}},
            {{{1, "Mallet", 1, hoverLeft}, {1, "Mallet", 1, hoverRight}, {9, "Wedge", 5, pincerLeft}, {11, "Wedge", 5, pincerRight}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {5, "Mallet", 1, hoverLeft}, {10, "Rivet", 5, lane1}, {10, "Rivet", 5, lane5}, {13, "Wedge", 4, pincerLeft}}},
            {{{1, "Rivet", 8, loopLeft}, {3, "Rivet", 8, loopRight}, {7, "Wedge", 5, pincerLeft}, {7, "Wedge", 5, pincerRight}, {12, "Rivet", 6, lane2}, {12, "Rivet", 6, lane4}, {15, "Rivet", 6, lane3}}, 21},
            {{{1, "Sower", 1, crossLeft}, {4, "Mallet", 1, hoverMiddle}, {7, "Sower", 1, crossRight}, {12, "Wedge", 4, pincerRight}}},
            {{{1, "Foundry", 1, guard, -0.4f}, {7, "Wedge", 4, pincerLeft, 0, helps}, {9, "Wedge", 4, pincerRight, 0, helps}}},
            {{{1, "Scorpion", 1, boss}}}}, {"Warden", "GunTurret", "RocketTruck", "FlakTower"}, {}, bossMusic},

        // --- Ice: shards of light ------------------------------------------------------------------------

        // White silence. One needle at a time, from the left, from the right: it has a beat, and you can dance to it.
        {10011, 14600, Ice, {
            {{{1, "Splinter", 4, beatLeft}, {2.2f, "Splinter", 4, beatRight}}},
            {{{1, "Splinter", 6, sweepLeft}, {4, "Splinter", 6, sweepRight}, {7, "Mote", 5, diveMiddle}, {10, "Splinter", 8, snakeLeft}}},
            {{{1, "Prism", 1, hoverMiddle}, {4, "Splinter", 4, beatLeft}, {5.2f, "Splinter", 4, beatRight}}},
            {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Mote", 6, loopLeft}, {5, "Mote", 6, loopRight}, {9, "Splinter", 8, snakeLeft}, {11, "Splinter", 8, snakeRight}}},
            {{{1, "Prism", 1, hoverLeft}, {2, "Prism", 1, hoverRight}, {8, "Splinter", 4, beatLeft}, {9.2f, "Splinter", 4, beatRight}}},
            {{{1, "Splinter", 5, beatLeft}, {2.2f, "Splinter", 5, beatRight}, {5, "Geode", 1, hoverMiddle}, {12, "Mote", 8, snakeLeft}}},
            {{{1, "Prism", 1, guardLeft, 3}, {1, "Prism", 1, guardRight, 3}, {8, "Splinter", 4, beatLeft, 0, helps}, {9.2f, "Splinter", 4, beatRight, 0, helps}, {20, "Splinter", 4, beatLeft, 0, helps},
              {21.2f, "Splinter", 4, beatRight, 0, helps}}}}},

        // Behind the shield. In front stands who stops your shots, behind him who shoots: find the angle, or break through.
        {10012, 18000, Ice, {
            {{{1, "Aegis", 1, frontMiddle}, {2, "Splinter", 6, {"TopMiddle", 0.9f, 14, hovering, true, "ExitUp"}}}},
            {{{1, "Aegis", 1, frontLeft}, {1, "Aegis", 1, frontRight}, {3, "Heron", 1, topLeft}, {6, "Heron", 1, topRight}}},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Prism", 1, hoverMiddle}, {9, "Mote", 5, sweepLeft}}},
            {{{1, "Mote", 6, turnBackLeft}, {4, "Mote", 6, turnBackRight}, {8, "Aegis", 1, frontMiddle}, {9, "Heron", 1, topLeft}, {10, "Heron", 1, topRight}}},
            {{{1, "Splinter", 6, sweepLeft}, {4, "Aegis", 1, frontMiddle}, {5, "Prism", 1, hoverMiddle}, {11, "Mote", 6, snakeRight}}},
            {{{1, "Aegis", 1, frontLeft}, {1, "Aegis", 1, frontRight}, {3, "Lancet", 1, hoverMiddle}, {11, "Splinter", 6, sweepRight}}},
            {{{1, "Diadem", 1, guard, 0.2f}, {3, "Aegis", 1, frontLeft, 0, helps}, {3, "Aegis", 1, frontRight, 0, helps}, {9, "Heron", 1, topLeft, 0, helps}, {13, "Heron", 1, topRight, 0, helps},
              {24, "Aegis", 1, frontMiddle, 0, helps}, {26, "Heron", 1, topLeft, 0, helps}}}}},

        // Two by two. Bring both low, then finish them together: the one who is left alone fights for two.
        {10013, 19600, Ice, {
            {{{1, "Yoke", 1, hoverMiddle}}},
            {{{1, "Yoke", 1, hoverLeft}, {8, "Mote", 5, diveRight}, {12, "Splinter", 6, sweepLeft}}},
            {{{1, "Yoke", 1, hoverMiddle}, {5, "Splinter", 4, flankLeft}, {9, "Splinter", 4, flankRight}}},
            {{{0.5f, "Magpie", 2, fleeLeft}, {3, "Mote", 6, loopLeft}, {3, "Mote", 6, loopRight}, {9, "Splinter", 8, snakeLeft}}},
            {{{1, "Yoke", 1, hoverLeft}, {9, "Yoke", 1, hoverRight}}},
            {{{1, "Geode", 1, hoverLeft}, {1, "Geode", 1, hoverRight}, {9, "Mote", 6, sweepLeft}}},
            {{{1, "Gemini", 1, boss}}}}, {}, {.moreShots = 0.15f}},

        // Lattice. Lancets show where their light will burn. Each band leaves room; together they leave one place.
        {10014, 21100, Ice, {
            {{{1, "Lancet", 1, hoverLeft}, {8, "Splinter", 6, sweepLeft}}},
            {{{1, "Lancet", 1, hoverLeft}, {3, "Lancet", 1, hoverRight}}},
            {{{1, "Lancet", 1, hoverMiddle}, {5, "Mote", 6, diveLeft}, {9, "Geode", 1, hoverLeft}}},
            {{{1, "Splinter", 8, snakeLeft}, {4, "Splinter", 8, snakeRight}, {8, "Mote", 6, loopLeft}, {11, "Mote", 6, loopRight}, {14, "Splinter", 6, sweepLeft}, {17, "Splinter", 6, sweepRight}}, 21},
            {{{1, "Lancet", 1, topLeft}, {3, "Lancet", 1, topRight}, {8, "Splinter", 8, snakeLeft}, {11, "Splinter", 8, snakeRight}}},
            {{{1, "Lancet", 1, topLeft}, {2.5f, "Lancet", 1, topRight}, {4, "Prism", 1, hoverMiddle}}},
            {{{1, "Loom", 1, guard, 1.2f}, {9, "Splinter", 6, sweepLeft, 0, helps}, {18, "Splinter", 6, sweepRight, 0, helps}, {26, "Lancet", 1, topLeft, 0, helps}}}}},

        // Aurora. Spirals and flowers: what turns has its calm where the arms have just crossed.
        {10015, 24200, Ice, {
            {{{1, "Prism", 1, hoverLeft}, {3, "Geode", 1, hoverRight}, {10, "Splinter", 8, snakeLeft}}},
            {{{1, "Mote", 6, circleLeft}, {5, "Mote", 6, circleRight}, {11, "Yoke", 1, hoverMiddle}}},
            {{{1, "Lancet", 1, hoverMiddle}, {5, "Splinter", 8, sweepLeft}, {8, "Splinter", 8, sweepRight}}},
            {{{0.5f, "Magpie", 1, fleeRight}, {3, "Geode", 1, hoverLeft}, {3.5f, "Geode", 1, hoverRight}, {7, "Mote", 8, snakeRight}, {11, "Splinter", 8, circleLeft}}, 21},
            {{{1, "Diadem", 1, guard, 0.3f}}},
            {{{1, "Aurora", 1, boss, 0.05f}}}}, {}, {}, lateBossMusic},

        // --- City: the night patrol ----------------------------------------------------------------------

        // Rain on glass. Sickles come from both sides and their shots bend together, like shears: pass before they close, or wait outside.
        {10016, 27400, City, {
            {{{1, "Sickle", 5, pincerLeft}, {3, "Sickle", 5, pincerRight}, {8, "Sickle", 8, sweepLeft}}},
            {{{1, "Sickle", 6, pincerLeft}, {1, "Sickle", 6, pincerRight}, {6, "Sickle", 8, loopLeft}, {8, "Sickle", 8, loopRight}, {13, "Sickle", 8, snakeLeft}}},
            {{{1, "Mantis", 1, hoverLeft}, {2, "Mantis", 1, hoverRight}, {6, "Sickle", 6, pincerLeft}, {8, "Sickle", 6, pincerRight}}},
            {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Sickle", 8, snakeLeft}, {5, "Sickle", 8, snakeRight}, {10, "Sickle", 6, pincerLeft}, {10, "Sickle", 6, pincerRight}, {14, "Sickle", 8, sweepLeft}}},
            {{{1, "Lancet", 1, hoverMiddle}, {5, "Sickle", 6, pincerLeft}, {5, "Sickle", 6, pincerRight}, {11, "Sickle", 8, circleLeft}}},
            {{{1, "Sickle", 8, circleLeft}, {2, "Sickle", 8, circleRight}, {7, "Mantis", 1, hoverMiddle}, {9, "Sickle", 5, Vengeful(pincerLeft, 1)}, {9, "Sickle", 5, Vengeful(pincerRight, 1)}}},
            {{{1, "Reaper", 1, guard, 2.2f}, {7, "Sickle", 5, pincerLeft, 0, helps}, {9, "Sickle", 5, pincerRight, 0, helps}, {17, "Sickle", 5, pincerLeft, 0, helps}, {17, "Sickle", 5, pincerRight, 0, helps},
              {27, "Sickle", 6, pincerLeft, 0, helps}, {27, "Sickle", 6, pincerRight, 0, helps}}}}},

        // Rooftops. Snipers above, lamps below: a thin line on you means a second to live. Move late, but move.
        {10017, 29000, City, {
            {{{1, "Heron", 1, topLeft}, {5, "Heron", 1, topRight}}},
            {{{1, "Heron", 1, topLeft}, {1.8f, "Heron", 1, topMiddle}, {2.6f, "Heron", 1, topRight}, {9, "Sickle", 6, sweepLeft}}},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Heron", 1, topLeft}, {3, "Heron", 1, topRight}, {9, "Sickle", 5, pincerLeft}}},
            {{{0.5f, "Magpie", 2, fleeLeft}, {2, "Sickle", 8, loopLeft}, {5, "Sickle", 8, loopRight}, {8, "Wedge", 5, diveLeft}, {11, "Wedge", 5, diveRight}, {15, "Sickle", 6, sweepLeft}}, 21},
            {{{1, "Mallet", 1, hoverMiddle}, {4, "Heron", 1, topLeft}, {5, "Heron", 1, topRight}, {13, "Heron", 1, topMiddle}}},
            {{{1, "Sickle", 5, pincerLeft}, {3, "Heron", 1, topMiddle}, {5, "Sickle", 5, pincerRight}, {8, "Heron", 1, topLeft}, {9, "Heron", 1, topRight}}},
            {{{1, "Aegis", 1, guardLeft}, {1, "Aegis", 1, guardRight}, {3, "Heron", 1, {"TopLeft", 1, -1, watching, true}, 1.5f}, {4, "Heron", 1, {"TopMiddle", 1, -1, watching, true}, 1.5f},
              {5, "Heron", 1, {"TopRight", 1, -1, watching, true}, 1.5f}, {11, "Sickle", 6, pincerLeft, 0, helps}, {11, "Sickle", 6, pincerRight, 0, helps},
              {19, "Sickle", 6, pincerLeft, 0, helps}, {19, "Sickle", 6, pincerRight, 0, helps}, {26, "Magpie", 1, fleeLeft, 0, helps}}}}, {"Beacon", "GunTurret", "Beacon", "Beacon"}},

        // The roost. What swarms has a nest: close its hatches and only its gates are left to pass.
        {10018, 30700, City, {
            {{{1, "Sickle", 8, snakeLeft}, {5, "Sickle", 8, circleLeft}, {11, "Sickle", 8, circleRight}, {15, "Sickle", 8, snakeRight}}},
            {{{1, "Roost", 1, guard, -0.2f}}},
            {{{1, "Heron", 1, topLeft}, {1.8f, "Heron", 1, topRight}, {5, "Sickle", 6, pincerLeft}, {8, "Sickle", 6, pincerRight}, {12, "Sickle", 8, snakeRight}}},
            {{{0.5f, "Magpie", 2, fleeLeft}, {4, "Sickle", 8, snakeRight}, {8, "Sickle", 8, snakeLeft}, {12, "Wedge", 5, diveMiddle}, {15, "Sickle", 8, circleRight}}},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Lancet", 1, topLeft}, {3, "Lancet", 1, topRight}, {10, "Sickle", 6, sweepLeft}}},
            {{{1, "Roost", 1, guard, 2.5f}, {7, "Sickle", 6, Comes(circleLeft, 3), 0, helps}, {16, "Sickle", 6, Comes(circleRight, 3), 0, helps}, {28, "Sickle", 6, Vengeful(circleLeft, 2), 0, helps}}}}},

        // Blockade. Everything stands in a row to stop you: one wall after another, each with a weak stone.
        {10019, 33000, City, {
            {{{1, "Aegis", 1, frontLeft}, {1, "Bulwark", 1, hoverMiddle}, {1, "Aegis", 1, frontRight}}},
            {{{1, "Mallet", 1, hoverLeft}, {1, "Mallet", 1, hoverRight}, {5, "Burr", 1, lane2}, {5, "Burr", 1, lane3}, {5, "Burr", 1, lane4}, {10, "Sickle", 8, snakeLeft}}},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Heron", 1, topLeft}, {2.6f, "Heron", 1, topMiddle}, {3.2f, "Heron", 1, topRight}}},
            {{{1, "Sickle", 8, pincerLeft}, {1, "Sickle", 8, pincerRight}, {6, "Wedge", 6, crossLeft}, {10, "Wedge", 6, crossRight}, {14, "Sickle", 8, circleLeft}}, 22},
            {{{1, "Bulwark", 1, hoverLeft}, {3, "Lancet", 1, hoverRight}, {9, "Aegis", 1, frontMiddle}}},
            {{{1, "Citadel", 1, boss}}}}},

        // Overseer. It has watched you all the way, and sends what you know best; then it looks itself.
        {10020, 40000, City, {
            {{{1, "Heron", 1, topLeft}, {1.8f, "Heron", 1, topRight}, {4, "Sickle", 8, snakeLeft}, {9, "Sickle", 8, snakeRight}}},
            {{{1, "Yoke", 1, hoverMiddle}, {6, "Sickle", 6, pincerLeft}, {9, "Sickle", 6, pincerRight}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {4, "Sower", 1, crossLeft}, {8, "Burr", 1, lane1}, {8, "Burr", 1, lane3}, {8, "Burr", 1, lane5}, {12, "Sower", 1, crossRight}}},
            {{{0.5f, "Magpie", 2, fleeLeft}, {3, "Sickle", 8, loopLeft}, {5, "Sickle", 8, loopRight}, {9, "Wedge", 6, Vengeful(diveLeft, 1)}, {11, "Wedge", 6, Vengeful(diveRight, 1)}, {15, "Sickle", 8, circleLeft}}, 22},
            {{{1, "Roost", 1, guard, -0.3f}, {8, "Lancet", 1, topLeft, 0, helps}}},
            {{{1, "Mallet", 1, hoverMiddle}, {5, "Aegis", 1, frontMiddle}, {6, "Heron", 1, topLeft}, {11, "Sickle", 8, snakeLeft}}},
            {{{1, "Overseer", 1, boss}}}}, {}, {}, lateBossMusic},
    };
    return stages;
}

// Bosses that come back, each under a rule of its own.
const std::vector<Stage>& HiddenStages() {
    static const std::vector<Stage> stages{
        // Leviathan returns. Locusts: hundreds, and every shot fells one.
        {20001, 11300, Coast, {
            {{{1, "Midge", 16, {"SnakeFromLeft", 0.22f}}, {3, "Midge", 16, {"SnakeFromRight", 0.22f}}, {9, "Midge", 16, {"CircleLeft", 0.22f}}, {14, "Midge", 16, {"CircleRight", 0.22f}}}},
            {{{1, "Hornet", 8, diveLeft}, {2, "Hornet", 8, diveRight}, {6, "Midge", 16, {"LoopLeft", 0.22f}}, {8, "Midge", 16, {"LoopRight", 0.22f}}, {13, "Hornet", 8, diveMiddle},
              {16, "Midge", 16, {"SnakeFromLeft", 0.22f}}}},
            {{{1, "Moth", 1, hoverLeft, 0.85f}, {1, "Moth", 1, hoverRight, 0.85f}, {4, "Midge", 16, {"CircleLeft", 0.22f}}, {9, "Midge", 16, {"CircleRight", 0.22f}}}},
            {{{1, "Midge", 20, {"SnakeFromLeft", 0.2f}}, {2, "Midge", 20, {"SnakeFromRight", 0.2f}}, {6, "Hornet", 10, diveMiddle}, {9, "Midge", 20, {"CircleLeft", 0.2f}},
              {11, "Midge", 20, {"CircleRight", 0.2f}}, {16, "Hornet", 8, diveLeft}}, 22},
            {{{1, "Hornet", 8, diveLeft}, {3, "Hornet", 8, diveRight}, {7, "Midge", 20, {"TurnBackLeft", 0.2f}}, {10, "Midge", 20, {"TurnBackRight", 0.2f}}, {15, "Midge", 16, {"SnakeFromLeft", 0.22f}}}},
            {{{1, "Leviathan", 1, boss, 1.4f}, {12, "Midge", 12, circleLeft, 0, helps}, {24, "Midge", 12, circleRight, 0, helps}, {36, "Midge", 12, circleLeft, 0, helps}}}}, {}, {.toughness = -0.85f}, bossMusic},

        // Scorpion returns. High noon: few shots, and the quickest in the desert.
        {20002, 16400, Desert, {
            {{{1, "Rivet", 5, lane1}, {1, "Rivet", 5, lane3}, {1, "Rivet", 5, lane5}, {6, "Rivet", 5, lane2}, {6, "Rivet", 5, lane4}}},
            {{{1, "Mallet", 1, hoverLeft}, {5, "Mallet", 1, hoverRight}}},
            {{{1, "Foundry", 1, guard, -0.3f}}},
            {{{1, "Wedge", 5, pincerLeft}, {3, "Wedge", 5, pincerRight}, {8, "Bulwark", 1, hoverMiddle}}},
            {{{1, "Wedge", 5, crossLeft}, {4, "Wedge", 5, crossRight}, {8, "Rivet", 6, lane2}, {8, "Rivet", 6, lane4}, {12, "Mallet", 1, hoverMiddle}}},
            {{{1, "Scorpion", 1, boss}}}}, {}, {.bulletSpeed = 0.45f}, bossMusic},

        // Aurora returns. Hall of mirrors: whoever comes, comes twice.
        {20003, 25800, Ice, {
            {{{1, "Splinter", 8, snakeLeft}, {1, "Splinter", 8, snakeRight}, {7, "Mote", 6, loopLeft}, {7, "Mote", 6, loopRight}}},
            {{{1, "Prism", 1, hoverLeft}, {1, "Prism", 1, hoverRight}, {9, "Mote", 6, circleLeft}, {9, "Mote", 6, circleRight}}},
            {{{1, "Lancet", 1, hoverLeft}, {1, "Lancet", 1, hoverRight}, {8, "Splinter", 6, sweepLeft}, {8, "Splinter", 6, sweepRight}}},
            {{{1, "Splinter", 8, circleLeft}, {1, "Splinter", 8, circleRight}, {6, "Magpie", 1, fleeLeft}, {6, "Magpie", 1, fleeRight}, {11, "Mote", 6, sweepLeft}, {11, "Mote", 6, sweepRight}}},
            {{{1, "Yoke", 1, hoverLeft}, {1, "Yoke", 1, hoverRight}}},
            {{{1, "Aurora", 1, boss, 0.05f}}}}, {}, {}, lateBossMusic},

        // Overseer returns. The parade: four worlds have sent their champions.
        {20004, 40500, City, {
            {{{1, "Stag", 1, guard}}},
            {{{1, "Foundry", 1, guard}}},
            {{{1, "Diadem", 1, guard, 0.2f}}},
            {{{1, "Roost", 1, guard, 0.3f}}},
            {{{1, "Overseer", 1, boss, 0.5f}}}}, {}, {}, lateBossMusic},

        // The twins return. Thick air: half as many shots again, and each does half the harm.
        {20005, 22600, Ice, {
            {{{1, "Mote", 6, sweepLeft}, {4, "Mote", 6, sweepRight}, {8, "Mote", 6, diveMiddle}}},
            {{{1, "Prism", 1, hoverMiddle}, {8, "Splinter", 8, snakeLeft}}},
            {{{1, "Yoke", 1, hoverMiddle}, {7, "Mote", 6, loopLeft}}},
            {{{1, "Splinter", 8, loopLeft}, {3, "Splinter", 8, loopRight}, {8, "Prism", 1, hoverMiddle}, {11, "Mote", 6, diveMiddle}}},
            {{{1, "Diadem", 1, guard, 0.3f}}},
            {{{1, "Gemini", 1, boss, 0.05f}}}}, {}, {.attack = -0.5f, .moreShots = 0.5f}, lateBossMusic},

        // The citadel returns. Gold fever: thieves everywhere, and no time.
        {20006, 34100, City, {
            {{{0.5f, "Magpie", 3, fleeLeft}, {5, "Magpie", 3, fleeRight}, {9, "Sickle", 8, snakeLeft}}, 20},
            {{{1, "Heron", 1, topLeft}, {1.8f, "Heron", 1, topRight}, {3, "Magpie", 2, fleeLeft}, {8, "Magpie", 2, fleeRight}}, 20},
            {{{0.5f, "Magpie", 3, fleeRight}, {3, "Aegis", 1, frontMiddle}, {6, "Magpie", 3, fleeLeft}, {10, "Sickle", 8, snakeRight}}, 20},
            {{{1, "Sower", 1, crossLeft}, {3, "Magpie", 3, fleeRight}, {8, "Sower", 1, crossRight}, {10, "Magpie", 3, fleeLeft}}, 20},
            {{{0.5f, "Magpie", 4, fleeLeft}, {2, "Magpie", 4, fleeRight}, {8, "Sickle", 8, pincerLeft}, {10, "Sickle", 8, pincerRight}}, 20},
            {{{1, "Sickle", 8, circleLeft}, {3, "Magpie", 3, fleeRight}, {6, "Sickle", 8, circleRight}, {9, "Magpie", 3, fleeLeft}, {13, "Magpie", 3, fleeRight}}, 20},
            {{{1, "Citadel", 1, boss}}}}, {}, {}, lateBossMusic},

        // What comes after the campaign. Their champions no longer come alone.

        // The stags return. Rut: two of them, and neither gives way.
        {20007, 50000, Coast, {
            {{{1, "Hornet", 6, diveLeft}, {2.5f, "Hornet", 6, diveRight}, {7, "Sickle", 8, snakeLeft}, {11, "Hornet", 6, diveMiddle}, {14, "Sickle", 8, snakeRight}}},
            {{{1, "Mantis", 1, hoverLeft}, {1.5f, "Mantis", 1, hoverRight}, {7, "Hornet", 6, turnBackLeft}, {11, "Hornet", 6, turnBackRight}}},
            {{{1, "Stag", 1, guard}, {8, "Hornet", 6, diveLeft, 0, helps}}},
            {{{1, "Moth", 1, hoverLeft}, {1, "Moth", 1, hoverRight}, {5, "Sickle", 8, pincerLeft}, {9, "Sickle", 8, pincerRight}}},
            {{{0.5f, "Magpie", 2, fleeLeft}, {3, "Hornet", 6, diveLeft}, {5, "Hornet", 6, diveRight}, {9, "Magpie", 2, fleeRight}, {11, "Sickle", 8, circleLeft}, {15, "Sickle", 8, circleRight}}, 22},
            {{{1, "Stag", 1, guardLeft, 0.4f}, {3, "Stag", 1, guardRight, 0.4f}, {16, "Hornet", 6, diveMiddle, 0, helps}, {28, "Hornet", 6, diveMiddle, 0, helps}}}}, {}, {.attack = 2, .toughness = 0.25f}, bossMusic},

        // The foundry returns. Double shift: whatever stands in the desert comes off the same belt.
        {20008, 66000, Desert, {
            {{{1, "Rivet", 6, lane1}, {1, "Rivet", 6, lane5}, {4, "Rivet", 6, lane2}, {4, "Rivet", 6, lane4}, {8, "Wedge", 6, diveMiddle}, {12, "Rivet", 6, lane3}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {5, "Sower", 1, crossLeft}, {9, "Wedge", 6, pincerLeft}, {11, "Wedge", 6, pincerRight}}},
            {{{1, "Mallet", 1, hoverLeft}, {2, "Mallet", 1, hoverRight}, {8, "Rivet", 6, lane3}}},
            {{{1, "Sower", 1, crossLeft}, {3, "Sower", 1, crossRight}, {7, "Wedge", 6, crossLeft}, {10, "Wedge", 6, crossRight}, {14, "Rivet", 8, sweepLeft}}},
            {{{1, "Foundry", 1, guard}}},
            {{{1, "Foundry", 1, guardLeft, 0.3f}, {3, "Foundry", 1, guardRight, 0.3f}, {16, "Wedge", 6, diveMiddle, 0, helps}, {28, "Sower", 1, crossLeft, 0, helps}}}}, {}, {.attack = 0.7f, .toughness = 0.1f}, bossMusic},

        // The crown returns. All its jewels: light from every side, and each ray is a weak one.
        {20009, 85000, Ice, {
            {{{1, "Splinter", 8, snakeLeft}, {3, "Splinter", 8, snakeRight}, {8, "Mote", 8, loopLeft}, {11, "Mote", 8, loopRight}}},
            {{{1, "Prism", 1, hoverLeft}, {2, "Prism", 1, hoverRight}, {9, "Splinter", 8, circleLeft}}},
            {{{1, "Lancet", 1, topLeft}, {2, "Lancet", 1, topRight}, {6, "Mote", 8, diveMiddle}, {10, "Splinter", 8, sweepLeft}}},
            {{{1, "Diadem", 1, guard, -0.2f}}},
            {{{1, "Yoke", 1, hoverMiddle}, {4, "Prism", 1, hoverLeft}, {9, "Splinter", 8, snakeRight}}},
            {{{1, "Diadem", 1, guardLeft, 0.3f}, {3, "Diadem", 1, guardRight, 0.3f}, {18, "Mote", 8, diveMiddle, 0, helps}}}}, {}, {.attack = -0.1f, .moreShots = 0.4f, .toughness = 0.2f}, lateBossMusic},

        // The roost returns. Full house: nobody is asleep any more.
        {20010, 108000, City, {
            {{{1, "Sickle", 8, pincerLeft}, {2, "Sickle", 8, pincerRight}, {7, "Sickle", 8, snakeLeft}, {9, "Sickle", 8, snakeRight}, {14, "Sickle", 8, circleLeft}}},
            {{{1, "Heron", 1, topLeft}, {2, "Heron", 1, topRight}, {3, "Aegis", 1, frontMiddle}, {9, "Sickle", 8, loopLeft}}},
            {{{1, "Roost", 1, guard, -0.2f}}},
            {{{1, "Lancet", 1, hoverLeft}, {2, "Lancet", 1, hoverRight}, {7, "Wedge", 6, diveLeft}, {10, "Wedge", 6, diveRight}}},
            {{{0.5f, "Magpie", 3, fleeLeft}, {3, "Sickle", 8, loopLeft}, {5, "Sickle", 8, loopRight}, {9, "Magpie", 3, fleeRight}, {11, "Sickle", 8, circleLeft}, {15, "Sickle", 8, circleRight}}, 22},
            {{{1, "Roost", 1, guardLeft, 0.3f}, {3, "Roost", 1, guardRight, 0.3f}, {20, "Heron", 1, topMiddle, 0, helps}}}}, {}, {.attack = 0.1f, .toughness = 0.1f}, lateBossMusic},
    };
    return stages;
}

// For every day: fields of gems and convoys with parts, the easy ones first.
const std::vector<Stage>& DailyStages() {
    static const std::vector<Stage> stages{
        // Crystal fields. They only hang there and shine: break them before they drift away. Their splinters are less patient.
        {90001, 4500, Ice, {
            {{{1, "Mote", 5, {"EnterLeft", 1, 8, hovering, true, "ExitUp"}}, {2, "Mote", 5, {"EnterRight", 1, 8, hovering, true, "ExitUp"}}, {12, "Splinter", 6, sweepLeft}}},
            {{{1, "Prism", 1, hoverMiddle}, {6, "Mote", 6, circleLeft}}},
            {{{1, "Splinter", 4, beatLeft}, {2.2f, "Splinter", 4, beatRight}, {6, "Mote", 6, diveMiddle}, {11, "Splinter", 8, snakeLeft}}},
            {{{1, "Prism", 1, hoverLeft}, {3, "Prism", 1, hoverRight}, {8, "Splinter", 6, sweepLeft}}},
            {{{1, "Mote", 8, snakeLeft}, {4, "Mote", 8, snakeRight}, {7, "Splinter", 4, beatLeft}, {8.2f, "Splinter", 4, beatRight}}},
            {{{1, "Mote", 6, loopLeft}, {3, "Mote", 6, loopRight}, {8, "Splinter", 8, snakeRight}, {12, "Mote", 6, diveMiddle}, {16, "Splinter", 6, sweepLeft}}},
            {{{1, "Diadem", 1, guard, 1.2f}, {9, "Splinter", 4, beatLeft, 0, helps}, {10.2f, "Splinter", 4, beatRight, 0, helps}}}}, {}, {}, surpriseMusic},

        // Deep crystal fields. Where it is dark, the light burns.
        {90002, 13000, Ice, {
            {{{1, "Lancet", 1, hoverMiddle}, {6, "Mote", 6, circleLeft}, {10, "Splinter", 6, sweepRight}}},
            {{{1, "Splinter", 4, beatLeft}, {2.2f, "Splinter", 4, beatRight}, {5, "Mote", 8, snakeLeft}, {11, "Mote", 6, loopLeft}}},
            {{{1, "Prism", 1, hoverLeft}, {3, "Lancet", 1, hoverRight}}},
            {{{1, "Yoke", 1, hoverMiddle}, {8, "Mote", 8, snakeLeft}}},
            {{{1, "Lancet", 1, topLeft}, {2, "Lancet", 1, topRight}, {6, "Splinter", 4, beatLeft}, {7.2f, "Splinter", 4, beatRight}}},
            {{{1, "Mote", 6, circleLeft}, {4, "Mote", 6, circleRight}, {9, "Splinter", 8, snakeLeft}, {13, "Splinter", 8, snakeRight}}},
            {{{1, "Diadem", 1, guard, 1.3f}, {8, "Splinter", 4, beatLeft, 0, helps}, {10, "Lancet", 1, topLeft, 0, helps}}}}, {}, {.toughness = 0.05f}},

        // Scrap convoy. Parts drive by below, and thieves want them too.
        {90003, 4500, Desert, {
            {{{1, "Magpie", 1, fleeLeft}, {5, "Rivet", 6, sweepLeft}, {9, "Magpie", 1, fleeRight}}, 20},
            {{{1, "Wedge", 4, crossLeft}, {5, "Magpie", 2, fleeRight}, {10, "Rivet", 6, loopLeft}}, 20},
            {{{1, "Wedge", 5, ramLeft}, {4, "Rivet", 5, lane3}, {7, "Wedge", 5, diveRight}, {10, "Wedge", 4, diveMiddle}, {14, "Rivet", 6, sweepLeft}}},
            {{{1, "Mallet", 1, hoverMiddle}, {5, "Magpie", 1, fleeLeft}, {9, "Rivet", 5, lane3}}},
            {{{1, "Magpie", 1, fleeRight}, {3, "Wedge", 5, crossRight}, {8, "Rivet", 6, snakeLeft}, {13, "Wedge", 5, diveMiddle}}},
            {{{1, "Rivet", 6, lane2}, {1, "Rivet", 6, lane4}, {5, "Magpie", 2, fleeLeft}, {9, "Wedge", 5, crossLeft}, {13, "Rivet", 6, sweepRight}}},
            {{{1, "Foundry", 1, guard, 0.65f}, {9, "Wedge", 3, diveMiddle, 0, helps}, {17, "Rivet", 5, lane3, 0, helps}}}}, {"Hauler", "Tank", "Hauler", "RocketTruck"}},

        // Armed convoy. The same road, and this time they have walls.
        {90004, 13000, Desert, {
            {{{1, "Bulwark", 1, hoverMiddle}, {7, "Magpie", 1, fleeLeft}}},
            {{{1, "Sower", 1, crossLeft}, {4, "Magpie", 2, fleeRight}, {9, "Sower", 1, crossRight}}, 20},
            {{{1, "Wedge", 5, pincerLeft}, {4, "Wedge", 5, pincerRight}, {8, "Rivet", 6, lane3}}},
            {{{1, "Mallet", 1, hoverLeft}, {3, "Mallet", 1, hoverRight}}},
            {{{1, "Bulwark", 1, hoverLeft}, {5, "Magpie", 1, fleeRight}, {8, "Wedge", 5, diveRight}}},
            {{{1, "Rivet", 6, lane1}, {1, "Rivet", 6, lane5}, {5, "Magpie", 2, fleeLeft}, {9, "Wedge", 5, crossRight}, {13, "Wedge", 5, diveMiddle}}},
            {{{1, "Foundry", 1, guard, 1}, {10, "Sower", 1, crossLeft, 0, helps}, {16, "Wedge", 4, diveMiddle, 0, helps}}}}, {"Hauler", "FlakTower", "Hauler", "RocketTruck"}, {.attack = 0.2f}},

        // Singing ice. It rings before it breaks: one beat left, one beat right.
        {90005, 27000, Ice, {
            {{{1, "Splinter", 5, beatLeft}, {2.2f, "Splinter", 5, beatRight}, {7, "Mote", 8, circleLeft}, {12, "Mote", 6, diveMiddle}}},
            {{{1, "Prism", 1, hoverMiddle}, {5, "Splinter", 8, snakeLeft}, {9, "Splinter", 8, snakeRight}}},
            {{{1, "Yoke", 1, hoverMiddle}, {7, "Splinter", 5, beatLeft}}},
            {{{1, "Mote", 8, loopLeft}, {3, "Mote", 8, loopRight}, {8, "Splinter", 5, beatLeft}, {9.2f, "Splinter", 5, beatRight}}},
            {{{1, "Lancet", 1, hoverLeft}, {3, "Prism", 1, hoverRight}}},
            {{{1, "Splinter", 8, sweepLeft}, {3, "Splinter", 8, sweepRight}, {8, "Mote", 8, snakeLeft}, {12, "Mote", 8, snakeRight}}},
            {{{1, "Diadem", 1, guard, 0.8f}, {9, "Splinter", 5, beatLeft, 0, helps}, {10.2f, "Splinter", 5, beatRight, 0, helps}}}}, {}, {.attack = 0.2f, .toughness = 0.1f}},

        // Walled convoy. Whoever guards so much has much to lose.
        {90006, 27000, Desert, {
            {{{1, "Bulwark", 1, hoverMiddle}, {6, "Wedge", 5, diveLeft}, {9, "Magpie", 1, fleeRight}}},
            {{{1, "Magpie", 2, fleeLeft}, {4, "Sower", 1, crossLeft}, {8, "Magpie", 2, fleeRight}, {11, "Rivet", 6, sweepLeft}}, 20},
            {{{1, "Mallet", 1, hoverLeft}, {2, "Mallet", 1, hoverRight}}},
            {{{1, "Wedge", 6, pincerLeft}, {3, "Wedge", 6, pincerRight}, {8, "Rivet", 6, lane2}, {8, "Rivet", 6, lane4}, {13, "Magpie", 2, fleeLeft}}},
            {{{1, "Bulwark", 1, hoverLeft}, {4, "Sower", 1, crossRight}, {9, "Wedge", 6, diveMiddle}}},
            {{{1, "Rivet", 6, lane1}, {1, "Rivet", 6, lane3}, {1, "Rivet", 6, lane5}, {7, "Magpie", 2, fleeRight}, {10, "Mallet", 1, hoverMiddle}}},
            {{{1, "Foundry", 1, guard, 1.3f}, {10, "Magpie", 1, fleeLeft, 0, helps}, {17, "Wedge", 5, diveMiddle, 0, helps}}}}, {"Hauler", "FlakTower", "Hauler", "RocketTruck"}, {.attack = 0.1f, .toughness = -0.18f}},

        // Frozen twins. What hangs there in pairs wants to fall in pairs.
        {90007, 42000, Ice, {
            {{{1, "Yoke", 1, hoverMiddle}, {6, "Mote", 8, loopLeft}}},
            {{{1, "Prism", 1, hoverLeft}, {1, "Prism", 1, hoverRight}, {9, "Splinter", 8, snakeLeft}}},
            {{{1, "Splinter", 8, circleLeft}, {1, "Splinter", 8, circleRight}, {7, "Mote", 8, diveLeft}, {7, "Mote", 8, diveRight}}},
            {{{1, "Lancet", 1, topLeft}, {1, "Lancet", 1, topRight}, {7, "Splinter", 6, sweepLeft}, {7, "Splinter", 6, sweepRight}}},
            {{{1, "Yoke", 1, hoverLeft}, {8, "Prism", 1, hoverRight}}},
            {{{1, "Mote", 8, snakeLeft}, {1, "Mote", 8, snakeRight}, {8, "Splinter", 8, loopLeft}, {8, "Splinter", 8, loopRight}}},
            {{{1, "Diadem", 1, guard, 0.8f}, {10, "Yoke", 1, hoverMiddle, 0, helps}}}}, {}, {.attack = 0.3f, .toughness = 0.45f}},

        // Night convoy. The desert patrol has hired guards from the city.
        {90008, 42000, Desert, {
            {{{1, "Heron", 1, topLeft}, {2, "Heron", 1, topRight}, {6, "Rivet", 8, sweepLeft}, {10, "Magpie", 1, fleeRight}}},
            {{{1, "Magpie", 2, fleeLeft}, {3, "Sickle", 8, snakeLeft}, {7, "Magpie", 2, fleeRight}, {10, "Sickle", 8, snakeRight}}, 20},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Mallet", 1, hoverMiddle}}},
            {{{1, "Sower", 1, crossLeft}, {3, "Wedge", 6, pincerLeft}, {6, "Sower", 1, crossRight}, {8, "Wedge", 6, pincerRight}, {12, "Sickle", 8, circleLeft}}},
            {{{1, "Bulwark", 1, hoverMiddle}, {3, "Heron", 1, topRight}, {9, "Magpie", 2, fleeLeft}}},
            {{{1, "Sickle", 8, loopLeft}, {4, "Sickle", 8, loopRight}, {8, "Magpie", 2, fleeRight}, {11, "Mallet", 1, hoverMiddle}}},
            {{{1, "Foundry", 1, guard, 1.2f}, {9, "Heron", 1, topLeft, 0, helps}, {18, "Magpie", 1, fleeRight, 0, helps}}}}, {"Hauler", "FlakTower", "Hauler", "Tank"}, {.attack = -0.1f, .toughness = -0.2f}},

        // Heart of the glacier. So much light that only the shadows are safe.
        {90009, 62000, Ice, {
            {{{1, "Lancet", 1, hoverLeft}, {2, "Lancet", 1, hoverRight}, {8, "Mote", 8, circleLeft}}},
            {{{1, "Splinter", 8, snakeLeft}, {3, "Splinter", 8, snakeRight}, {7, "Prism", 1, hoverMiddle}}},
            {{{1, "Aegis", 1, frontMiddle}, {2, "Prism", 1, hoverMiddle}, {9, "Mote", 6, sweepLeft}}},
            {{{1, "Mote", 8, loopLeft}, {2, "Mote", 8, loopRight}, {7, "Splinter", 5, beatLeft}, {8.2f, "Splinter", 5, beatRight}, {13, "Mote", 8, diveMiddle}}},
            {{{1, "Yoke", 1, hoverMiddle}, {3, "Lancet", 1, topLeft}}},
            {{{1, "Prism", 1, hoverLeft}, {2, "Prism", 1, hoverRight}, {9, "Splinter", 8, circleRight}}},
            {{{1, "Diadem", 1, guard, 0.8f}, {9, "Lancet", 1, topLeft, 0, helps}, {17, "Lancet", 1, topRight, 0, helps}}}}, {}, {.attack = 0.3f, .toughness = 0.15f}},

        // Iron road. Everything that rolls, and everything that hits.
        {90010, 62000, Desert, {
            {{{1, "Mallet", 1, hoverLeft}, {3, "Mallet", 1, hoverRight}, {9, "Magpie", 1, fleeLeft}}},
            {{{1, "Magpie", 2, fleeRight}, {3, "Wedge", 6, crossLeft}, {6, "Wedge", 6, crossRight}, {9, "Magpie", 2, fleeLeft}, {12, "Rivet", 8, sweepRight}}, 21},
            {{{1, "Bulwark", 1, hoverLeft}, {3, "Bulwark", 1, hoverRight}}},
            {{{1, "Rivet", 8, lane1}, {1, "Rivet", 8, lane3}, {1, "Rivet", 8, lane5}, {7, "Sower", 1, crossLeft}, {10, "Magpie", 2, fleeRight}, {12, "Wedge", 6, diveMiddle}}},
            {{{1, "Aegis", 1, frontLeft}, {1, "Aegis", 1, frontRight}, {3, "Mallet", 1, hoverMiddle}}},
            {{{1, "Wedge", 6, pincerLeft}, {3, "Wedge", 6, pincerRight}, {7, "Magpie", 2, fleeLeft}, {9, "Bulwark", 1, hoverMiddle}}},
            {{{1, "Foundry", 1, guard, 0.8f}, {9, "Mallet", 1, hoverLeft, 0, helps}, {18, "Magpie", 2, fleeRight, 0, helps}}}}, {"Hauler", "FlakTower", "Hauler", "RocketTruck"}, {.attack = 0.15f, .toughness = -0.35f}},

        // First crystal. All others have grown from it.
        {90011, 92000, Ice, {
            {{{1, "Prism", 1, hoverMiddle}, {3, "Lancet", 1, topLeft}, {8, "Splinter", 8, snakeRight}}},
            {{{1, "Yoke", 1, hoverMiddle}, {6, "Mote", 8, circleLeft}, {10, "Mote", 8, circleRight}}},
            {{{1, "Aegis", 1, frontLeft}, {1, "Aegis", 1, frontRight}, {3, "Lancet", 1, hoverMiddle}}},
            {{{1, "Splinter", 8, pincerLeft}, {2, "Splinter", 8, pincerRight}, {7, "Mote", 8, loopLeft}, {8, "Mote", 8, loopRight}, {13, "Splinter", 8, circleLeft}}},
            {{{1, "Prism", 1, hoverLeft}, {2, "Prism", 1, hoverRight}, {8, "Lancet", 1, topMiddle}}},
            {{{1, "Yoke", 1, hoverLeft}, {9, "Splinter", 5, beatLeft}, {10.2f, "Splinter", 5, beatRight}}},
            {{{1, "Diadem", 1, guard, 0.9f}, {9, "Prism", 1, hoverLeft, 0, helps}, {18, "Lancet", 1, topRight, 0, helps}}}}, {}, {.attack = 0.4f, .toughness = 0.1f}},

        // Last train. Nobody has seen what it carries.
        {90012, 92000, Desert, {
            {{{1, "Bulwark", 1, hoverMiddle}, {3, "Heron", 1, topLeft}, {9, "Magpie", 2, fleeRight}}},
            {{{1, "Magpie", 2, fleeLeft}, {3, "Sower", 1, crossRight}, {6, "Sickle", 8, pincerLeft}, {8, "Sickle", 8, pincerRight}, {11, "Magpie", 2, fleeRight}}, 21},
            {{{1, "Mallet", 1, hoverLeft}, {1.5f, "Mallet", 1, hoverRight}, {4, "Aegis", 1, frontMiddle}}},
            {{{1, "Wedge", 8, crossLeft}, {3, "Wedge", 8, crossRight}, {8, "Rivet", 8, lane2}, {8, "Rivet", 8, lane4}, {13, "Magpie", 2, fleeLeft}}},
            {{{1, "Heron", 1, topLeft}, {2, "Heron", 1, topRight}, {4, "Bulwark", 1, hoverMiddle}}},
            {{{1, "Sower", 1, crossLeft}, {3, "Sower", 1, crossRight}, {6, "Magpie", 3, fleeRight}, {9, "Mallet", 1, hoverMiddle}}},
            {{{1, "Foundry", 1, guard, 0.9f}, {9, "Heron", 1, topRight, 0, helps}, {18, "Magpie", 2, fleeLeft, 0, helps}, {24, "Wedge", 8, diveMiddle, 0, helps}}}}, {"Hauler", "FlakTower", "Hauler", "RocketTruck"}, {.toughness = -0.4f}},
    };
    return stages;
}

const std::vector<std::vector<Wave>>& EndlessSegments() {
    static const std::vector<std::vector<Wave>> segments{
        // Coast: flocks, and two snipers who end each flight that nobody steers.
        {{{{1, "Midge", 8, snakeLeft}, {5, "Midge", 8, snakeRight}, {9, "Hornet", 4, diveMiddle}}},
         {{{1, "Hornet", 4, diveLeft}, {4, "Hornet", 4, diveRight}, {8, "Heron", 1, sentryLeft}, {9, "Heron", 1, sentryRight}}},
         {{{1, "Moth", 1, hoverLeft}, {4, "Moth", 1, hoverRight}}},
         {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Midge", 10, circleLeft}, {8, "Midge", 10, circleRight}}},
         {{{1, "Stag", 1, guard}, {9, "Midge", 8, circleLeft, 0, helps}}}},
        // Desert: lanes and mines.
        {{{{1, "Rivet", 5, lane2}, {1, "Rivet", 5, lane4}, {6, "Rivet", 5, lane1}, {6, "Rivet", 5, lane3}, {6, "Rivet", 5, lane5}}},
         {{{1, "Sower", 1, crossLeft}, {6, "Sower", 1, crossRight}, {9, "Wedge", 4, diveMiddle}}},
         {{{1, "Bulwark", 1, hoverMiddle}, {8, "Rivet", 6, sweepLeft}}},
         {{{0.5f, "Magpie", 1, fleeRight}, {3, "Mallet", 1, hoverLeft}, {5, "Mallet", 1, hoverRight}}},
         {{{1, "Foundry", 1, guard}, {10, "Rivet", 6, lane1, 0, helps}, {10, "Rivet", 6, lane5, 0, helps}}}},
        // Ice: light that turns.
        {{{{1, "Mote", 6, loopLeft}, {4, "Mote", 6, loopRight}, {8, "Splinter", 8, snakeLeft}}},
         {{{1, "Prism", 1, hoverLeft}, {4, "Prism", 1, hoverRight}}},
         {{{1, "Yoke", 1, hoverMiddle}, {8, "Splinter", 6, sweepLeft}}},
         {{{0.5f, "Magpie", 1, fleeLeft}, {3, "Lancet", 1, hoverMiddle}, {8, "Mote", 6, circleLeft}}},
         {{{1, "Diadem", 1, guard}, {10, "Lancet", 1, topLeft, 0, helps}}}},
        // City: the patrol.
        {{{{1, "Sickle", 5, pincerLeft}, {4, "Sickle", 5, pincerRight}, {9, "Sickle", 8, snakeLeft}}},
         {{{1, "Heron", 1, topLeft}, {6, "Sickle", 6, loopLeft}, {12, "Heron", 1, topRight}}},
         {{{1, "Aegis", 1, frontMiddle}, {2, "Lancet", 1, topMiddle}, {9, "Wedge", 5, diveLeft}}},
         {{{0.5f, "Magpie", 2, fleeLeft}, {3, "Mallet", 1, hoverMiddle}, {8, "Sickle", 8, circleLeft}}},
         {{{1, "Roost", 1, guard}, {9, "Sickle", 6, circleLeft, 0, helps}}}},
    };
    return segments;
}

}  // namespace Tables
