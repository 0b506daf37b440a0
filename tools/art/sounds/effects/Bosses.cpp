#include <cmath>

#include "Effect.hpp"

namespace Art {

namespace {

// A bird of tin: the beak opens, and the cry breaks downwards.
std::vector<Tone> Caw(float at, float pitch, float length) {
    return {{.wave = Wave::saw,
             .at = at,
             .attack = 0.015f,
             .decay = length,
             .pitch = {pitch * 1.4f, pitch * 0.8f, length / 3},
             .vibrato = {0.8f, 17},
             .voices = {2, 30, 0.4f},
             .drive = 2,
             .bright = {900, 2700, 0.03f},
             .resonance = 0.6f,
             .thin = 250},
            {.wave = Wave::noise, .at = at, .level = 0.35f, .attack = 0.01f, .decay = length * 0.7f, .bright = {3000, 1200, length / 3}, .resonance = 0.4f, .thin = 700}};
}

// An iron flap falls on its stop.
std::vector<Tone> Flap(float at, float pitch, float pan) {
    return {{.at = at, .level = 0.9f, .pan = pan, .decay = 0.22f, .pitch = {pitch * 1.7f, pitch, 0.02f}, .drive = 2, .bright = {1700}},
            {.at = at, .level = 0.6f, .pan = pan, .decay = 0.3f, .pitch = {pitch * 2.2f}, .ring = {2.2f, 1.414f, 0.15f}, .bright = {2800}}};
}

// A thread of light is drawn to its note.
Tone Thread(float from, float to, float pan) {
    return {
        .pan = pan, .attack = 0.25f, .decay = 1.3f, .pitch = {from, to, 0.4f}, .vibrato = {0.15f, 7}, .voices = {2, 12, 0.3f}, .ring = {0.9f, 3, 0.9f}, .bright = {4200}};
}

// Steel along steel.
std::vector<Tone> Blade(float at, float pitch, float length, float pan) {
    return {{.wave = Wave::noise,
             .at = at,
             .pan = pan,
             .attack = length / 2,
             .decay = length,
             .voices = {2, 0, 0.4f},
             .bright = {pitch, pitch * 3, length / 2},
             .resonance = 0.7f,
             .thin = pitch / 2},
            {.at = at + length / 2, .level = 0.3f, .pan = pan, .decay = length * 2, .pitch = {pitch * 1.2f}, .ring = {1.3f, 1.414f, length}, .bright = {4200}}};
}

constexpr Room kSky = {.seconds = 2, .bright = 3000, .size = 1.2f};

}  // namespace

std::vector<Effect> Bosses() {
    // Mines without number: its flaps open one after the other, from the left to the right.
    std::vector<Tone> flaps, fallen;
    for (int i = 0; i < 5; i++) {
        float pan = 0.35f * float(i - 2);
        flaps = flaps + Flap(0.5f + 0.13f * float(i), 130 + 12 * float(i), pan);
        fallen = fallen + Flap(0.3f + 0.05f * float(i * i + i), 150 - 17 * float(i), -pan);
    }
    // Threads that tear, and wings that come to rest.
    std::vector<Tone> torn, spun;
    for (int i = 0; i < 7; i++) {
        float side = i % 2 ? 0.6f : -0.6f, late = float(i * i);
        float pitch = 880 * std::pow(0.8f, float(i));
        torn.push_back(
            {.at = 0.07f * float(i) + 0.008f * late, .level = 0.8f, .pan = side, .decay = 0.45f, .pitch = {pitch * 1.5f, pitch * 0.7f, 0.12f}, .ring = {1.2f, 3, 0.12f}});
        spun = spun + Blade(0.09f * float(i) + 0.018f * late, 1500 * std::pow(0.84f, float(i)), 0.1f + 0.025f * float(i), side);
    }
    return {
        {"jackdaw", -18, Caw(0, 560, 0.13f) + Caw(0.16f, 520, 0.13f) + Caw(0.32f, 545, 0.13f) + Caw(0.52f, 470, 0.42f), 0.3f, kSky},
        {"jackdaw_end", -17, Caw(0, 640, 0.2f) + Caw(0.2f, 520, 1.1f), 0.35f, kSky},
        {"harrow", -18,
         std::vector<Tone>{
             {.wave = Wave::noise,
              .level = 0.7f,
              .attack = 0.3f,
              .decay = 1.1f,
              .voices = {2, 0, 1},
              .drive = 2,
              .bright = {400, 1100, 0.4f},
              .resonance = 0.5f,
              .thin = 100},
             {.wave = Wave::saw, .level = 0.5f, .attack = 0.3f, .decay = 1.4f, .pitch = {55, 82, 0.5f}, .voices = {4, 24, 0.8f}, .drive = 2, .bright = {900}}} +
             flaps,
         0.25f, kSky},
        {"harrow_end", -17,
         std::vector<Tone>{{.wave = Wave::saw,
                            .attack = 0.05f,
                            .decay = 1.9f,
                            .pitch = {196, 49, 0.7f},
                            .vibrato = {0.6f, 6},
                            .voices = {4, 40, 0.9f},
                            .drive = 2,
                            .bright = {1600, 500, 0.8f},
                            .resonance = 0.4f}} +
             fallen,
         0.3f, kSky},
        {"loom", -16,
         std::vector<Tone>{Thread(440, 880, -0.7f), Thread(1760, 932, 0.7f)} +
             Notes({"A4", "Bb5"}, 0, {.at = 0.95f, .level = 0.8f, .decay = 0.9f, .voices = {2, 8, 0.8f}, .ring = {1, 3, 0.2f}}),
         0.35f, kSky},
        {"loom_end", -17, torn, 0.4f, kSky},
        {"reaper", -18, Blade(0, 1100, 0.2f, -0.6f) + Blade(0.26f, 1300, 0.2f, 0.6f) + Blade(0.6f, 900, 0.12f, 0) + Flap(0.7f, 220, 0), 0.3f, kSky},
        {"reaper_end", -17, spun + Flap(1.35f, 165, 0), 0.3f, kSky},
    };
}

}  // namespace Art
