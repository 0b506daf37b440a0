#include "Effect.hpp"

namespace Art {

namespace {

// Struck metal: two tones that don't fit each other.
Tone Clank(float pitch, float decay, float level = 1) {
    return {.level = level, .attack = 0.003f, .decay = decay, .pitch = {pitch}, .ring = {2.2f, 1.414f, decay}, .bright = {3800}};
}

Tone Dust(float level, float bright, float decay) {
    return {.wave = Wave::noise, .level = level, .attack = 0.003f, .decay = decay, .bright = {bright, bright / 4, decay / 4}, .thin = 200};
}

constexpr Room kOutside = {.seconds = 1.6f, .bright = 1800, .size = 1.2f};

}  // namespace

// The blow, the fire that goes out, and what falls down.
// The fire has its weight between 300 and 1500 Hz, where a phone's speaker still moves air.
std::vector<Tone> Explosion(float size) {
    float deep = 1 / size;
    return {
        {.level = 0.35f, .attack = 0.004f, .decay = 0.3f + 0.3f * size, .pitch = {190 + 80 * deep, 38 + 26 * deep, 0.05f + 0.03f * size}, .drive = 5, .bright = {1600}},
        {.wave = Wave::noise,
         .level = 1.1f,
         .attack = 0.005f,
         .decay = 0.5f * size,
         .voices = {2, 0, 0.7f},
         .drive = 2,
         .bright = {4200, 500, 0.08f * size},
         .thin = 180},
        {.wave = Wave::noise,
         .at = 0.03f * size,
         .level = 0.9f,
         .attack = 0.08f * size,
         .decay = 1.3f * size,
         .voices = {2, 0, 1},
         .bright = {1300, 260, 0.35f * size},
         .resonance = 0.2f},
        {.wave = Wave::crackle,
         .at = 0.05f * size,
         .level = 0.9f,
         .attack = 0.03f,
         .decay = 1.2f * size,
         .pitch = {300, 25, 0.3f * size},
         .voices = {2, 0, 1},
         .bright = {2800},
         .thin = 350},
    };
}

std::vector<Effect> Hits() {
    return {
        // Hits come in showers.
        {"hit_shield", -25, {{.attack = 0.006f, .decay = 0.34f, .pitch = {587, 440, 0.1f}, .voices = {3, 20, 0.6f}, .ring = {1.1f, 1.5f, 0.2f}}}, 0.2f},
        Effect{"hit_blast", -25, Explosion(0.5f), 0.1f, kOutside}.Often(),

        // A shot goes by.
        Effect{"miss", -30, {{.wave = Wave::noise, .attack = 0.05f, .decay = 0.2f, .voices = {2, 0, 0.8f}, .bright = {900, 2800, 0.06f}, .resonance = 0.5f, .thin = 400}}}
            .Often(),

        // The player must notice these three in any noise.
        {"player_hurt",
         -17,
         {{.level = 0.45f, .attack = 0.004f, .decay = 0.42f, .pitch = {210, 60, 0.05f}, .drive = 4, .bright = {1800}},
          {.wave = Wave::saw, .level = 0.8f, .attack = 0.006f, .decay = 0.36f, .pitch = {415, 311, 0.1f}, .voices = {2, 90, 0.4f}, .bright = {2200, 700, 0.1f}},
          Dust(0.9f, 3200, 0.2f)},
         0.12f},
        {"shield_up",
         -22,
         {{.attack = 0.09f, .decay = 0.9f, .pitch = {294, 587, 0.09f}, .voices = {3, 14, 0.8f}, .ring = {0.8f, 2, 0.5f}},
          {.wave = Wave::noise, .level = 0.25f, .attack = 0.12f, .decay = 0.6f, .voices = {2, 0, 1}, .bright = {700, 3500, 0.15f}, .thin = 400}},
         0.3f},
        {"shield_break",
         -21,
         {{.attack = 0.004f, .decay = 0.7f, .pitch = {587, 147, 0.14f}, .voices = {3, 24, 0.8f}, .ring = {2, 1.5f, 0.3f}, .bright = {3500}},
          {.wave = Wave::crackle, .level = 0.8f, .attack = 0.01f, .decay = 0.6f, .pitch = {420, 60, 0.1f}, .voices = {2, 0, 1}, .bright = {4000}, .thin = 900}},
         0.25f},

        Effect{"explosion_small", -25, Explosion(0.8f), 0.12f, kOutside}.Often(),
        Effect{"explosion_medium", -21, Explosion(1.3f), 0.16f, kOutside}.Often(),
        {"explosion_big", -17, Explosion(2.2f), 0.2f, kOutside},
        {"explosion_huge", -13,
         Explosion(3.6f) +
             std::vector<Tone>{{.at = 0.35f, .level = 0.4f, .attack = 0.01f, .decay = 1.6f, .pitch = {90, 32, 0.12f}, .drive = 3, .bright = {600}},
                               {.wave = Wave::noise, .at = 0.35f, .level = 0.7f, .attack = 0.01f, .decay = 1.4f, .voices = {2, 0, 1}, .bright = {2600, 150, 0.25f}}},
         0.25f, kOutside},
        // On the ground the blow is dull and short, and earth rains down.
        Effect{"explosion_ground", -20,
               std::vector<Tone>{
                   {.level = 0.3f, .attack = 0.004f, .decay = 0.5f, .pitch = {190, 62, 0.06f}, .drive = 6, .bright = {1200}},
                   {.wave = Wave::noise, .level = 1.1f, .attack = 0.004f, .decay = 0.45f, .voices = {2, 0, 0.7f}, .drive = 2, .bright = {2400, 420, 0.07f}, .thin = 200},
                   {.wave = Wave::noise, .at = 0.12f, .level = 0.7f, .attack = 0.12f, .decay = 1.1f, .voices = {2, 0, 1}, .bright = {900, 450, 0.4f}, .thin = 250},
                   {.wave = Wave::crackle,
                    .at = 0.22f,
                    .level = 1.3f,
                    .attack = 0.08f,
                    .decay = 1.1f,
                    .pitch = {140, 12, 0.4f},
                    .voices = {3, 0, 1},
                    .bright = {1700},
                    .resonance = 0.3f,
                    .thin = 250}},
               0.1f, kOutside}
            .Often(),
        // A wing or turret comes off: torn metal over a small explosion.
        Effect{"part_break", -20,
               Explosion(0.9f) + std::vector<Tone>{Clank(232, 0.5f, 0.7f),
                                                   {.wave = Wave::saw,
                                                    .at = 0.05f,
                                                    .level = 0.4f,
                                                    .attack = 0.03f,
                                                    .decay = 0.6f,
                                                    .pitch = {330, 92, 0.16f},
                                                    .voices = {3, 70, 0.7f},
                                                    .bright = {1900, 500, 0.2f},
                                                    .resonance = 0.4f}},
               0.2f, kOutside}
            .Often(),
    };
}

}  // namespace Art
