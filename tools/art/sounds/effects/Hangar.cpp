#include "Effect.hpp"

namespace Art {

namespace {

Tone Pluck(float decay, float level = 1) { return {.wave = Wave::triangle, .level = level, .attack = 0.004f, .decay = decay, .voices = {2, 6, 0.5f}, .bright = {3200}}; }
Tone Shine(float at, float decay, float level = 0.5f) {
    return {.at = at, .level = level, .attack = 0.006f, .decay = decay, .voices = {2, 7, 0.8f}, .ring = {0.6f, 4, 0.2f}};
}
Tone Warm(float at, float decay, float level = 1) {
    return {.wave = Wave::saw, .at = at, .level = level, .attack = 0.015f, .decay = decay, .voices = {4, 12, 0.9f}, .bright = {2800, 800, decay / 5}};
}
Tone Rush(float at, float level, float from, float to, float decay) {
    return {.wave = Wave::noise,
            .at = at,
            .level = level,
            .attack = decay / 3,
            .decay = decay,
            .voices = {2, 0, 0.9f},
            .bright = {from, to, decay / 3},
            .resonance = 0.25f,
            .thin = 200};
}
Tone Thud(float at, float pitch, float decay, float level = 1) {
    return {.at = at, .level = level, .attack = 0.003f, .decay = decay, .pitch = {pitch * 1.8f, pitch, 0.02f}, .drive = 1.5f, .bright = {1800}};
}
Tone Metal(float at, float pitch, float decay, float level = 0.6f) {
    return {.at = at, .level = level, .attack = 0.003f, .decay = decay, .pitch = {pitch}, .ring = {1.8f, 1.414f, decay / 3}, .bright = {3400}};
}

// A lid on its hinges.
std::vector<Tone> Rattle(float at, float level) {
    return {Thud(at, 190, 0.09f, level), Metal(at + 0.01f, 330, 0.09f, 0.6f * level), Thud(at + 0.085f, 215, 0.08f, 0.8f * level),
            Metal(at + 0.095f, 392, 0.08f, 0.5f * level)};
}

constexpr Room kHangar = {.seconds = 1.8f, .bright = 3500, .size = 1.1f};

}  // namespace

std::vector<Effect> Hangar() {
    return {
        // Fighters
        {"fighter_pick", -24, {Thud(0, 120, 0.2f, 0.6f), Rush(0.03f, 0.8f, 300, 1800, 0.45f), Metal(0.02f, 494, 0.22f, 0.4f)}, 0.2f, kHangar},
        {"fighter_new", -16,
         std::vector<Tone>{Rush(0, 0.9f, 220, 2600, 1.1f),
                           {.wave = Wave::saw, .level = 0.3f, .attack = 0.4f, .decay = 1.1f, .pitch = {62, 185, 0.35f}, .voices = {3, 20, 0.7f}, .bright = {900}},
                           Thud(0.62f, 66, 0.9f)} +
             Notes({"A4", "D5", "A5"}, 0.12f, Warm(0.62f, 0.6f, 0.9f)) + Notes({"D4", "F#4", "A4", "D5"}, 0, Warm(0.98f, 1.6f, 0.8f)) +
             Notes({"D5", "F#5", "A5", "D6"}, 0.09f, Shine(1.05f, 1.1f, 0.3f)),
         0.35f, kHangar},
        {"star_up", -18,
         Notes({"D5", "E5", "F#5", "A5", "B5", "D6"}, 0.05f, Shine(0, 0.5f, 0.6f)) + std::vector<Tone>{Thud(0.34f, 98, 0.4f, 0.7f)} +
             Notes({"D4", "A4", "D5", "F#5"}, 0, Warm(0.34f, 1.2f, 0.7f)) + Notes({"A5", "D6"}, 0.07f, Shine(0.36f, 1.2f, 0.6f)),
         0.35f, kHangar},
        {"power_up", -24, Notes({"D4", "F#4", "A4", "B4", "D5"}, 0.045f, Warm(0, 0.4f)) + Notes({"D5"}, 0, Shine(0.2f, 0.6f)), 0.2f},

        // Gems and talents
        {"gem", -23, std::vector<Tone>{Metal(0, 740, 0.1f, 0.7f)} + Notes({"A5", "E6"}, 0.04f, Shine(0.05f, 0.7f, 0.8f)), 0.25f},

        // Chests, in the order in which they are heard; chest_open comes between the two last ones.
        // It falls, and what is inside wants out.
        {"chest_land", -21,
         std::vector<Tone>{Thud(0, 98, 0.3f, 0.3f), Metal(0, 262, 0.3f, 0.9f), Rush(0, 1.1f, 2200, 500, 0.3f), Thud(0.14f, 130, 0.2f, 0.2f)} + Rattle(0.26f, 0.3f) +
             Rattle(0.38f, 0.45f) + Rattle(0.5f, 0.6f),
         0.2f, kHangar},
        {"prize", -25, Notes({"D5", "A5"}, 0.035f, Shine(0, 0.45f, 0.9f)) + std::vector<Tone>{Rush(0, 0.25f, 900, 2800, 0.14f)}, 0.2f},
        {"prize_2", -25, Notes({"E5", "B5"}, 0.035f, Shine(0, 0.45f, 0.9f)) + std::vector<Tone>{Rush(0, 0.25f, 900, 2800, 0.14f)}, 0.2f},
        {"prize_3", -25, Notes({"F#5", "D6"}, 0.035f, Shine(0, 0.45f, 0.9f)) + std::vector<Tone>{Rush(0, 0.25f, 900, 2800, 0.14f)}, 0.2f},
        {"prize_rare", -18,
         std::vector<Tone>{Rush(0, 0.4f, 500, 3200, 0.4f)} + Notes({"A4", "D5", "F#5", "A5", "C#6", "E6"}, 0.055f, Shine(0.04f, 1.2f, 0.7f)) +
             Notes({"D4", "F#4", "C#5"}, 0, Warm(0.12f, 1.3f, 0.6f)),
         0.35f, kHangar},

        // Missions, gifts, shop
        {"mission_done", -21, Notes({"A4", "D5", "F#5"}, 0.075f, Pluck(0.45f)) + Notes({"A5"}, 0, Shine(0.225f, 0.8f)), 0.25f},
        {"stamp",
         -21,
         {Thud(0, 165, 0.16f, 0.35f), {.wave = Wave::noise, .attack = 0.002f, .decay = 0.12f, .bright = {2600, 700, 0.03f}, .thin = 250}, Metal(0.02f, 440, 0.16f, 0.5f)},
         0.12f},
        {"tip", -29, Notes({"A4", "D5"}, 0.045f, Pluck(0.16f)), 0.08f},
        {"guide", -27, Notes({"D5", "F#5", "D5"}, 0.11f, Pluck(0.35f)), 0.2f},

        // The map
        {"hidden_stage", -20,
         Notes({"D4", "G#4", "C#5", "G#5"}, 0.13f, {.attack = 0.03f, .decay = 1.4f, .voices = {3, 18, 1}, .ring = {0.7f, 1.5f, 0.6f}}) +
             std::vector<Tone>{Rush(0, 0.3f, 300, 2200, 0.9f)},
         0.4f, kHangar},
        {"travel",
         -23,
         {Rush(0, 1, 300, 1900, 1.5f),
          {.wave = Wave::saw, .level = 0.3f, .attack = 0.5f, .decay = 1.4f, .pitch = {110, 165, 0.5f}, .voices = {3, 18, 0.8f}, .bright = {800}}},
         0.25f,
         kHangar},
    };
}

}  // namespace Art
