#include "Effect.hpp"

namespace Art {

namespace {

// Brass, or what a synthesiser makes of it: opens like a mouth.
Tone Brass(float at, float length, float bright = 2600) {
    return {.wave = Wave::saw, .at = at, .attack = 0.03f, .decay = 0.4f, .hold = {0.75f, length, 0.5f}, .voices = {4, 12, 0.7f}, .bright = {500, bright, 0.06f}};
}

// One call of a siren: two notes that slide into each other.
Tone Siren(float at, float from, float to) {
    return {
        .wave = Wave::saw, .at = at, .attack = 0.04f, .decay = 0.3f, .hold = {0.8f, 0.36f, 0.16f}, .pitch = {from, to, 0.12f}, .voices = {3, 12, 0.5f}, .bright = {1700}};
}

Tone Drop(float at, float level = 0.4f) { return {.at = at, .level = level, .attack = 0.004f, .decay = 0.9f, .pitch = {170, 40, 0.08f}, .drive = 5, .bright = {1600}}; }

Tone Rise(float length, float level) {
    return {
        .wave = Wave::noise, .level = level, .attack = length, .decay = 0.2f, .voices = {2, 0, 1}, .bright = {250, 4200, length * 0.6f}, .resonance = 0.4f, .thin = 150};
}

constexpr Room kHall = {.seconds = 2.2f, .bright = 3000, .size = 1.2f};

}  // namespace

std::vector<Effect> Moments() {
    return {
        {"warning_boss", -15, std::vector<Tone>{Siren(0, 294, 415), Siren(0.62f, 294, 415), Siren(1.24f, 294, 415), Drop(0), Drop(0.62f), Drop(1.24f)}, 0.25f, kHall},
        // It comes out of the clouds, and is larger than one thought.
        {"boss_enter", -15,
         std::vector<Tone>{{.wave = Wave::noise, .attack = 1.1f, .decay = 2.4f, .voices = {2, 0, 1}, .drive = 1.5f, .bright = {200, 900, 0.6f}, .thin = 50},
                           {.wave = Wave::saw,
                            .level = 0.7f,
                            .attack = 0.5f,
                            .decay = 2.6f,
                            .pitch = {49, 41.2f, 0.8f},
                            .voices = {4, 24, 0.8f},
                            .drive = 2,
                            .bright = {500, 1500, 0.5f}},
                           Drop(1, 0.2f)} +
             Notes({"E3", "B3", "F4"}, 0, Brass(1, 1.1f, 1900)),
         0.3f, kHall},
        // A step of a boss is over: plates tear off, and what lay below wakes up.
        {"boss_step",
         -18,
         {{.wave = Wave::saw,
           .level = 0.8f,
           .attack = 0.02f,
           .decay = 0.8f,
           .pitch = {311, 78, 0.2f},
           .voices = {4, 80, 0.8f},
           .bright = {1900, 500, 0.25f},
           .resonance = 0.45f},
          {.level = 0.8f, .attack = 0.003f, .decay = 0.6f, .pitch = {165}, .ring = {2.4f, 1.414f, 0.3f}, .bright = {2800}},
          Drop(0.02f, 0.25f),
          {.wave = Wave::saw,
           .at = 0.5f,
           .level = 0.7f,
           .attack = 0.45f,
           .decay = 0.5f,
           .pitch = {82.4f, 247, 0.3f},
           .voices = {4, 16, 0.8f},
           .bright = {500, 2200, 0.3f}}},
         0.25f,
         kHall},
        // Doors as large as houses slide open; behind them something hums.
        {"boss_open",
         -18,
         {{.wave = Wave::noise, .attack = 0.12f, .decay = 1.2f, .voices = {2, 0, 1}, .drive = 2, .bright = {500, 1300, 0.4f}, .resonance = 0.5f, .thin = 120},
          {.wave = Wave::saw, .level = 0.4f, .attack = 0.1f, .decay = 1.1f, .pitch = {147, 196, 0.5f}, .voices = {3, 60, 0.7f}, .bright = {900}, .resonance = 0.4f},
          Drop(0.85f, 0.15f),
          {.at = 0.85f, .level = 0.6f, .attack = 0.003f, .decay = 0.5f, .pitch = {196}, .ring = {2, 1.414f, 0.2f}, .bright = {2600}},
          {.wave = Wave::saw, .at = 0.7f, .level = 0.6f, .attack = 0.4f, .decay = 1.1f, .pitch = {247}, .voices = {5, 18, 1}, .bright = {600, 2200, 0.4f}}},
         0.25f,
         kHall},
        {"wave_clear", -21, Notes({"F#4", "A4", "D5"}, 0.09f, Brass(0, 0.08f, 2200)) + Notes({"D4", "A4", "F#5"}, 0, Brass(0.27f, 0.35f, 2000)), 0.3f, kHall},
        {"warning_supply", -19,
         Notes({"D5", "A5"}, 0.12f, {.wave = Wave::triangle, .attack = 0.006f, .decay = 0.5f, .bright = {3500}}) +
             Notes({"D5", "A5"}, 0.12f, {.wave = Wave::triangle, .at = 0.4f, .attack = 0.006f, .decay = 0.7f, .bright = {3500}}),
         0.3f},
        {"take_off",
         -18,
         {{.wave = Wave::noise, .attack = 0.5f, .decay = 2.4f, .voices = {2, 0, 1}, .drive = 1.5f, .bright = {250, 2400, 0.5f}, .thin = 60},
          {.wave = Wave::saw, .level = 0.4f, .attack = 0.5f, .decay = 2.2f, .pitch = {55, 165, 0.6f}, .voices = {3, 20, 0.6f}, .bright = {900}}},
         0.2f,
         kHall},

        // The sky over the third and the fourth world's storms.
        {"thunder",
         -19,
         {{.wave = Wave::crackle, .level = 0.6f, .attack = 0.01f, .decay = 0.5f, .pitch = {700, 60, 0.12f}, .voices = {3, 0, 1}, .bright = {2400}, .thin = 200},
          {.wave = Wave::noise, .at = 0.08f, .attack = 0.12f, .decay = 2.8f, .voices = {2, 0, 1}, .drive = 2, .bright = {700, 130, 0.8f}},
          {.wave = Wave::noise, .at = 0.7f, .level = 0.7f, .attack = 0.3f, .decay = 2.6f, .voices = {2, 0, 1}, .drive = 1.5f, .bright = {420, 120, 0.8f}}},
         0.3f,
         kHall},
        {"gust",
         -25,
         {{.wave = Wave::noise, .attack = 1.2f, .decay = 2.8f, .voices = {2, 0, 1}, .bright = {350, 1500, 0.8f}, .resonance = 0.6f, .thin = 200},
          {.wave = Wave::noise,
           .at = 0.9f,
           .level = 0.7f,
           .attack = 0.9f,
           .decay = 2.2f,
           .voices = {2, 0, 1},
           .bright = {900, 420, 0.9f},
           .resonance = 0.7f,
           .thin = 250}},
         0.25f,
         kHall},

        // Charges for 0.4 s, and burns as long as the laser is there. After its start it is quieter, and leaves room for other sounds.
        {"ultimate_laser",
         -13,
         {Rise(0.4f, 0.5f),
          Drop(0.4f),
          {.wave = Wave::saw,
           .at = 0.4f,
           .attack = 0.02f,
           .decay = 0.5f,
           .hold = {0.45f, 4.3f, 0.5f},
           .pitch = {73.4f},
           .vibrato = {0.15f, 9},
           .voices = {6, 24, 1},
           .drive = 2,
           .bright = {2600, 1300, 0.5f},
           .resonance = 0.2f},
          {.wave = Wave::saw,
           .at = 0.4f,
           .level = 0.8f,
           .attack = 0.02f,
           .decay = 0.5f,
           .hold = {0.4f, 4.3f, 0.5f},
           .pitch = {587, 293.7f, 0.1f},
           .voices = {4, 18, 1},
           .bright = {2800}},
          {.wave = Wave::noise,
           .at = 0.4f,
           .level = 0.35f,
           .attack = 0.02f,
           .decay = 0.5f,
           .hold = {0.35f, 4.3f, 0.5f},
           .voices = {2, 0, 1},
           .bright = {3000},
           .thin = 400}},
         0.2f,
         kHall},
        // Falls for half a second, then everything shakes.
        {"ultimate_bomb",
         -12,
         {{.attack = 0.05f, .decay = 0.9f, .hold = {0.5f, 0.48f, 0.05f}, .pitch = {880, 220, 0.35f}, .bright = {2500}},
          Drop(0.5f),
          {.at = 0.5f, .level = 0.5f, .attack = 0.004f, .decay = 2.6f, .pitch = {70, 29, 0.3f}, .drive = 3, .bright = {500}},
          {.wave = Wave::noise, .at = 0.5f, .attack = 0.006f, .decay = 1.8f, .voices = {2, 0, 1}, .drive = 2, .bright = {4200, 160, 0.3f}},
          {.wave = Wave::noise, .at = 0.62f, .level = 0.9f, .attack = 0.3f, .decay = 3.4f, .voices = {2, 0, 1}, .bright = {900, 200, 0.8f}}},
         0.3f,
         kHall},
    };
}

}  // namespace Art
