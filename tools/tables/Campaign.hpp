// A stage as its designer thinks of it: an idea, told in waves of squads. Campaign.cpp has them all; Stages.cpp makes rows of them.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Tables {

// Which way a squad comes, what it does then, and which way it leaves.
struct Flight {
    const char* enter;
    float interval = 0.3f;  // seconds from one to the next
    float stay = 0;         // seconds; 0 none, below 0 until it is shot down
    int32_t ai = 1;         // a row of ai_config
    bool looks = false;     // at the fighter, while it flies in and out
    const char* exit = "";
    float again = 0;       // seconds until it comes once more, as long as it lives; 0: never
    int32_t patience = 0;  // after so many passes it dives at the fighter, again and again; 0: it keeps to its line
    float temper = 0;      // after so many seconds of fight, and twice more, it hits harder, and its shots fly faster and closer together
};

// A few enemies of one kind that follow each other.
struct Squad {
    float time;  // seconds since the wave began
    const char* unit;
    int32_t count;
    Flight flight;
    float tougher = 0;            // 1: twice the HP, -0.5: half of it
    bool isHelper = false;        // the wave doesn't wait for it
    int line = __builtin_LINE();  // where it stands in Campaign.cpp
};

struct Wave {
    std::vector<Squad> squads;  // each wave also comes mirrored
    float seconds = 0;          // above 0: the wave ends after this time, whoever is left
};

// What holds for all who fly in a stage; fractions.
struct Rule {
    float attack = 0, bulletSpeed = 0, moreShots = 0, toughness = 0;
};

struct Stage {
    int32_t id;
    int64_t power;  // the combat power that it asks for
    int world;
    std::vector<Wave> waves;            // the last one is its boss
    std::vector<const char*> ground{};  // units on the ground; empty: the usual ones of the world
    Rule rule{};
    int32_t music = 0;  // 0: the music of its world
};

const std::vector<Stage>& MainStages();
const std::vector<Stage>& HiddenStages();
const std::vector<Stage>& DailyStages();
const std::vector<std::vector<Wave>>& EndlessSegments();  // one a world

}  // namespace Tables
