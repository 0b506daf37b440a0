#include "Effect.hpp"

namespace Art {

namespace {

Tone Knock(float pitch, float decay, float level = 1) {
    return {.level = level, .attack = 0.003f, .decay = decay, .pitch = {pitch, pitch * 0.7f, 0.02f}, .ring = {0.6f, 2.5f, 0.02f}};
}
Tone Mallet(float decay, float level = 1) { return {.level = level, .attack = 0.004f, .decay = decay, .ring = {0.8f, 4, 0.06f}}; }
Tone Chord(float decay, float level = 1) {
    return {.wave = Wave::saw, .level = level, .attack = 0.012f, .decay = decay, .voices = {3, 10, 0.8f}, .bright = {2800, 800, decay / 5}};
}
Tone Swish(float level, float from, float to, float decay) {
    return {.wave = Wave::noise,
            .level = level,
            .attack = decay / 4,
            .decay = decay,
            .voices = {2, 0, 0.8f},
            .bright = {from, to, decay / 4},
            .resonance = 0.2f,
            .thin = 300};
}

}  // namespace

std::vector<Effect> Interface() {
    return {
        {"tap", -29, {Knock(620, 0.09f)}},
        {"tap_main", -25, {Knock(440, 0.12f), Knock(880, 0.1f, 0.3f)}, 0.08f},  // the one big button of a screen
        {"back", -29, {Knock(430, 0.1f)}},
        {"tab", -30, {Knock(740, 0.07f), Swish(0.12f, 900, 2600, 0.1f)}},
        {"toggle", -28, Notes({"A4", "D5"}, 0.05f, Mallet(0.16f))},
        {"panel_open", -28, {Swish(0.8f, 500, 2400, 0.3f), Knock(294, 0.16f, 0.5f)}, 0.1f},
        {"panel_close", -30, {Swish(0.8f, 2000, 450, 0.24f), Knock(220, 0.12f, 0.4f)}, 0.1f},
        {"count", -37, {Knock(980, 0.05f)}},  // numbers running up, twenty a second
        {"wheel", -32, {Knock(520, 0.06f)}},  // a light that runs passes a field
        {"countdown", -22, Notes({"D4"}, 0, Mallet(0.4f)) + Notes({"D5"}, 0, Mallet(0.3f, 0.9f)), 0.15f},
        {"equip",
         -24,
         {Knock(240, 0.16f), {.at = 0.06f, .level = 0.6f, .attack = 0.003f, .decay = 0.24f, .pitch = {880}, .ring = {1.6f, 1.414f, 0.08f}, .bright = {3600}}},
         0.12f},
        {"upgrade", -21,
         Notes({"D4", "F#4", "A4", "D5"}, 0.06f, Mallet(0.6f)) +
             Notes({"D5", "A5"}, 0, {.at = 0.24f, .level = 0.5f, .attack = 0.006f, .decay = 0.9f, .ring = {0.7f, 3, 0.2f}}),
         0.25f},
        {"merge", -20,
         std::vector<Tone>{Swish(0.7f, 400, 3200, 0.7f)} +
             Notes({"D5", "F#5", "A5"}, 0, {.at = 0.42f, .level = 0.7f, .attack = 0.005f, .decay = 1.1f, .ring = {0.9f, 3, 0.25f}}) +
             Notes({"D3", "D4"}, 0, {.at = 0.42f, .attack = 0.005f, .decay = 0.5f}),
         0.3f},
        {"decompose",
         -23,
         {{.wave = Wave::crackle, .attack = 0.01f, .decay = 0.6f, .pitch = {350, 60, 0.15f}, .voices = {2, 0, 1}, .bright = {3200}, .thin = 400}, Knock(196, 0.2f, 0.5f)},
         0.15f},
        {"unlock", -21,
         std::vector<Tone>{Knock(300, 0.14f), {.at = 0.1f, .attack = 0.003f, .decay = 0.3f, .pitch = {660}, .ring = {1.8f, 1.414f, 0.06f}, .bright = {3600}}} +
             Notes({"A4", "E5"}, 0.07f, {.at = 0.2f, .level = 0.7f, .attack = 0.005f, .decay = 0.8f, .ring = {0.6f, 3, 0.2f}}),
         0.25f},
        {"reward", -20, Notes({"A4", "D5", "F#5"}, 0.07f, Mallet(0.7f)) + Notes({"D4", "F#4", "A4"}, 0, Chord(0.9f, 0.5f)), 0.25f},
        {"reward_big", -16,
         Notes({"A4", "D5", "A5", "D6"}, 0.09f, Mallet(0.9f)) + Notes({"D3", "A3", "D4", "F#4", "A4"}, 0, Chord(1.6f, 0.6f)) +
             Notes({"D5", "F#5", "A5", "E6"}, 0.11f, {.at = 0.4f, .level = 0.35f, .attack = 0.005f, .decay = 1, .ring = {0.6f, 4, 0.2f}}),
         0.35f},
        {"chest_open", -18,
         std::vector<Tone>{Knock(130, 0.3f),
                           {.wave = Wave::saw, .at = 0.05f, .level = 0.25f, .attack = 0.05f, .decay = 0.5f, .pitch = {92, 175, 0.2f}, .bright = {900}, .resonance = 0.5f},
                           Swish(0.4f, 500, 3600, 1.1f)} +
             Notes({"D5", "F#5", "A5", "C#6", "E6"}, 0.08f, {.at = 0.3f, .level = 0.5f, .attack = 0.005f, .decay = 1.1f, .ring = {0.6f, 4, 0.2f}}),
         0.35f},
        {"card_show", -24, {Swish(1, 700, 3000, 0.34f), Knock(330, 0.14f, 0.5f)}, 0.15f},
        {"card_choose", -20, Notes({"D4", "A4", "D5"}, 0.03f, Chord(0.8f)) + Notes({"D5", "A5"}, 0.06f, Mallet(0.7f, 0.6f)), 0.25f},
        {"card_choose_double", -17, Notes({"D4", "A4", "D5", "F#5"}, 0.03f, Chord(1.1f)) + Notes({"D5", "A5", "D6", "F#6"}, 0.07f, Mallet(0.9f, 0.6f)), 0.3f},
        {"card_refresh",
         -24,
         {Swish(0.8f, 2600, 700, 0.22f),
          {.wave = Wave::noise, .at = 0.14f, .level = 0.8f, .attack = 0.06f, .decay = 0.26f, .voices = {2, 0, 0.8f}, .bright = {700, 3000, 0.07f}, .thin = 300}},
         0.15f},
    };
}

}  // namespace Art
