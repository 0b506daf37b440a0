// The synthesiser. A Tone describes one sound by what one hears in it; effects are a few tones laid over
// each other, and an instrument is a few tones that are played at the pitch of a note.
//     Sound laser = Play({.wave = Wave::saw, .decay = .2f, .pitch = {1800, 300}, .bright = {4000}});
#pragma once
#include <vector>

#include "Sound.hpp"

namespace Art {

enum class Wave {
    sine,
    triangle,
    saw,
    pulse,
    noise,    // hiss; `pitch` has no effect
    crackle,  // single small impulses, `pitch` of them a second: fire, debris, sparks
};

// A value that moves from one to another, two thirds of the way within `time` seconds. Stays when `to` is 0.
struct Sweep {
    float from, to = 0, time = 0.1f;
    float At(float seconds) const;
};

struct Tone {
    Wave wave = Wave::sine;
    float at = 0;  // seconds after the start of the effect or note
    float level = 1;
    float pan = 0;  // -1 left, 1 right

    // Loudness: rises within `attack` and falls to nothing within `decay`, or to where it is held.
    float attack = 0.003f, decay = 0.2f;

    // Stays at `level` for `length` seconds after the start, then fades.
    struct Hold {
        float level = 0, length = 1000, release = 0.05f;
    } hold{};

    Sweep pitch = {440};  // Hz

    // In semitones and Hz; comes in slowly, as a player would do it.
    struct Vibrato {
        float depth = 0, rate = 5.5f;
    } vibrato{};

    // How many play, spread in pitch (cents) and from left to right (0 to 1).
    struct Voices {
        int count = 1;
        float detune = 0, width = 0;
    } voices{};

    // A second sine that bends the first: metal, bells, electric pianos. Its frequency is a multiple of the pitch.
    struct Ring {
        float depth = 0, ratio = 2, decay = 0.3f;
    } ring{};

    float drive = 0;         // warm distortion, 1 to 10
    Sweep bright = {18000};  // what is above these Hz is cut away
    float resonance = 0;     // at that edge, 0 to 1
    float thin = 0;          // what is below these Hz is cut away
};

// The sound of one tone, beginning at its own `at`.
Sound Play(const Tone& tone);

// All tones of an effect, each at its time.
Sound Play(const std::vector<Tone>& tones);

}  // namespace Art
