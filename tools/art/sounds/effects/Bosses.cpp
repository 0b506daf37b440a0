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

// The teeth of a wing on the edge of another.
std::vector<Tone> Trill(float at, float pitch, int count, float gap, float slower = 1) {
    std::vector<Tone> trill;
    for (int i = 0; i < count; i++, at += gap, gap *= slower) {
        trill.push_back({.wave = Wave::saw,
                         .at = at,
                         .level = 0.5f + 0.5f * float(i) / float(count),
                         .attack = 0.006f,
                         .decay = 0.07f,
                         .pitch = {pitch, pitch * 1.2f, 0.02f},
                         .voices = {2, 40, 0.6f},
                         .bright = {3600},
                         .resonance = 0.3f,
                         .thin = 500});
        pitch /= slower;
    }
    return trill;
}

// A horn as long as a street.
Tone Horn(float at, float from, float to, float length, float bright) {
    return {.wave = Wave::saw,
            .at = at,
            .attack = 0.1f,
            .decay = 0.5f,
            .hold = {0.85f, length, 0.35f},
            .pitch = {from, to, 0.12f},
            .voices = {4, 16, 0.8f},
            .drive = 2,
            .bright = {400, bright, 0.18f}};
}

// Something very large sings below the water.
Tone Song(float at, float from, float to, float length) {
    return {.at = at,
            .attack = length / 3,
            .decay = length,
            .pitch = {from, to, length / 2},
            .vibrato = {0.5f, 4.5f},
            .voices = {3, 16, 0.8f},
            .ring = {0.8f, 1.5f, length},
            .bright = {2600}};
}

Tone Steam(float at, float level, float length) {
    return {.wave = Wave::noise, .at = at, .level = level, .attack = 0.04f, .decay = length, .voices = {2, 0, 1}, .bright = {3600, 1300, length / 2}, .thin = 600};
}

Tone Rattle(float at, float from, float to, float length) {
    return {.wave = Wave::crackle,
            .at = at,
            .attack = length / 2,
            .decay = 0.3f,
            .hold = {0.9f, length, 0.1f},
            .pitch = {from, to, length / 2},
            .voices = {2, 0, 0.7f},
            .bright = {3200},
            .resonance = 0.4f,
            .thin = 500};
}

Tone Jewel(float decay) { return {.attack = 0.005f, .decay = decay, .voices = {2, 9, 0.9f}, .ring = {0.8f, 3, decay / 3}}; }

// A call over a valley.
Tone Call(float at, float pitch, float pan, float to = 1.25f) {
    return {.wave = Wave::triangle,
            .at = at,
            .pan = pan,
            .attack = 0.04f,
            .decay = 0.55f,
            .pitch = {pitch, pitch * to, 0.1f},
            .vibrato = {0.4f, 6},
            .ring = {1.1f, 2, 0.5f},
            .bright = {3400}};
}

// Figures that nobody is meant to understand.
std::vector<Tone> Signals(float at, int count, float gap, float fall) {
    constexpr float kPitches[] = {1245, 932, 1661, 1109, 740, 1480, 1245, 1865};
    std::vector<Tone> signals;
    for (int i = 0; i < count; i++) {
        float pitch = kPitches[i % 8] * std::pow(fall, float(i));
        signals.push_back({.wave = Wave::pulse,
                           .at = at + gap * float(i) * (1 + (1 - fall) * float(i)),
                           .level = 0.5f,
                           .pan = i % 2 ? 0.4f : -0.4f,
                           .attack = 0.004f,
                           .decay = 0.09f,
                           .pitch = {pitch},
                           .bright = {3000}});
    }
    return signals;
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
    // A flock: no two call at once, and none waits for the other.
    std::vector<Tone> flock, scattered;
    for (int i = 0; i < 9; i++) {
        float pitch = 640 + 60 * float(i * 5 % 7);
        flock = flock + Caw(0.11f * float(i) + 0.03f * float(i % 3), pitch, 0.1f);
        if (i % 2) scattered = scattered + Caw(0.3f + 0.16f * float(i), pitch * 0.85f, 0.14f);
    }
    // Those who only blow up need the blow, too.
    const std::vector<Tone> blow = Explosion(2.2f);
    return {
        {"mantis_queen", -18, Trill(0, 1180, 7, 0.05f) + Trill(0.48f, 1320, 7, 0.05f) + Trill(0.98f, 1480, 14, 0.036f), 0.25f, kSky},
        {"mantis_queen_end", -16, Trill(0.05f, 1760, 16, 0.032f, 1.07f) + blow, 0.25f, kSky},
        {"stag", -18, std::vector<Tone>{Horn(0, 98, 110, 0.35f, 1600), Horn(0.55f, 147, 165, 0.8f, 2000)} + Flap(1.5f, 260, -0.4f) + Flap(1.64f, 290, 0.4f), 0.3f, kSky},
        {"stag_end", -16, std::vector<Tone>{Horn(0, 165, 62, 0.9f, 1500)} + blow, 0.3f, kSky},
        {"leviathan", -18, {Song(0, 196, 330, 1.3f), Song(0.9f, 165, 110, 1.6f)}, 0.5f, kSky},
        {"leviathan_end", -17, {Song(0, 392, 98, 2.4f), Song(0.5f, 262, 82, 2.6f)}, 0.5f, kSky},
        {"foundry", -18,
         Flap(0, 165, -0.5f) + Flap(0.3f, 196, 0.5f) + Flap(0.6f, 165, -0.5f) + Flap(0.75f, 165, -0.3f) + Flap(0.9f, 220, 0.5f) +
             std::vector<Tone>{Steam(1.1f, 0.7f, 0.9f)},
         0.3f, kSky},
        {"foundry_end", -16, std::vector<Tone>{Steam(0.1f, 0.9f, 1.8f)} + Flap(0.5f, 165, -0.4f) + Flap(1, 139, 0.4f) + Flap(1.7f, 110, 0) + blow, 0.3f, kSky},
        {"scorpion", -18, std::vector<Tone>{Rattle(0, 22, 90, 1), Steam(0.2f, 0.5f, 0.8f)} + Flap(1.15f, 392, -0.6f) + Flap(1.27f, 415, 0.6f), 0.25f, kSky},
        {"scorpion_end", -17, std::vector<Tone>{Rattle(0, 110, 9, 1.9f), Song(0, 523, 131, 1.2f)} + Flap(1.8f, 262, 0), 0.3f, kSky},
        {"diadem", -18, Notes({"F#5", "C6", "F6", "B6", "F#6", "C7"}, 0.12f, Jewel(1.1f)) + Notes({"F#4", "C5"}, 0, Jewel(1.6f)), 0.45f, kSky},
        {"diadem_end", -16, Notes({"C7", "B6", "F6", "C6", "F#5", "C5", "F#4"}, 0.13f, Jewel(0.6f)) + blow, 0.4f, kSky},
        {"gemini", -18, {Call(0, 440, -0.8f), Call(0.42f, 523, 0.8f), Call(0.84f, 440, -0.8f), Call(0.98f, 587, 0.8f)}, 0.45f, kSky},
        {"gemini_end", -17, {Call(0, 523, -0.8f), Call(0.9f, 523, -0.8f, 0.9f), Call(1.8f, 440, -0.8f, 0.5f)}, 0.5f, kSky},
        {"aurora", -18,
         Notes({"A4", "E5", "B5", "F#6"}, 0.22f,
               {.wave = Wave::saw, .attack = 0.7f, .decay = 1.7f, .voices = {4, 20, 1}, .bright = {700, 4200, 0.8f}, .resonance = 0.3f, .thin = 250}),
         0.5f, kSky},
        {"aurora_end",
         -17,
         {{.wave = Wave::saw, .attack = 0.1f, .decay = 2.6f, .pitch = {1480, 185, 1}, .voices = {6, 40, 1}, .bright = {4200, 600, 1}, .resonance = 0.4f, .thin = 150},
          {.wave = Wave::saw, .attack = 0.1f, .decay = 2.6f, .pitch = {988, 123, 1.2f}, .voices = {6, 40, 1}, .bright = {4200, 600, 1}, .thin = 150}},
         0.5f,
         kSky},
        {"roost", -18, flock, 0.3f, kSky},
        {"roost_end", -16, scattered + blow, 0.3f, kSky},
        {"citadel", -17, std::vector<Tone>{Horn(0, 65.4f, 73.4f, 1.5f, 1500), Horn(0.4f, 98, 104, 1.1f, 1500)} + Flap(1.7f, 92, -0.6f) + Flap(1.95f, 92, 0.6f), 0.35f,
         kSky},
        {"citadel_end", -17,
         std::vector<Tone>{
             {.wave = Wave::saw, .attack = 0.05f, .decay = 3.2f, .pitch = {220, 28, 1.3f}, .voices = {5, 30, 0.9f}, .drive = 2, .bright = {2200, 300, 1.2f}},
             Steam(0.6f, 0.5f, 1.6f)} +
             Flap(2.4f, 82, 0),
         0.35f, kSky},
        {"overseer", -18,
         Signals(0, 14, 0.055f, 1) + Notes({"E5", "Bb5"}, 0.25f, {.at = 0.95f, .attack = 0.06f, .decay = 1.3f, .voices = {2, 6, 0.8f}, .ring = {0.4f, 2, 1}}), 0.35f,
         kSky},
        {"overseer_end", -17, Signals(0, 16, 0.05f, 0.93f) + std::vector<Tone>{Song(0.4f, 932, 58, 2.2f)}, 0.4f, kSky},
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
