#include "Effect.hpp"

namespace Art {

namespace {

// A soft bell.
Tone Bell(float decay, float level = 1) { return {.level = level, .attack = 0.004f, .decay = decay, .ring = {0.9f, 3, decay / 4}}; }
Tone Glass(float decay, float level = 1) { return {.level = level, .attack = 0.006f, .decay = decay, .ring = {0.5f, 4, decay / 5}}; }
Tone Wood(float decay, float level = 1) { return {.wave = Wave::triangle, .level = level, .attack = 0.004f, .decay = decay, .bright = {2400}}; }

}  // namespace

std::vector<Effect> Pickups() {
    return {
        // Coins and stars rain down by the dozen: their takes are other notes, so that a shower becomes a tune.
        // Only D, G and A belong to the scales of all worlds.
        {"pickup_star", -32, Notes({"D5", "A5"}, 0.05f, Bell(0.28f))},
        {"pickup_star_2", -32, Notes({"A5", "D6"}, 0.05f, Bell(0.28f))},
        {"pickup_star_3", -32, Notes({"D5", "G5"}, 0.05f, Bell(0.28f))},
        {"pickup_exp", -34, Notes({"D5"}, 0, Wood(0.16f)) + Notes({"A5"}, 0, Wood(0.12f, 0.3f))},
        {"pickup_exp_2", -34, Notes({"G5"}, 0, Wood(0.16f)) + Notes({"D6"}, 0, Wood(0.12f, 0.3f))},
        {"pickup_exp_3", -34, Notes({"A5"}, 0, Wood(0.16f)) + Notes({"D6"}, 0, Wood(0.12f, 0.3f))},
        {"pickup_battle_star", -29, Notes({"D5", "A5", "D6"}, 0.05f, Bell(0.35f)), 0.15f},
        {"pickup_diamond", -26, Notes({"A5", "C#6", "E6", "A6"}, 0.055f, Glass(0.5f)), 0.25f},
        {"pickup_energy", -26,
         Notes({"D4", "A4", "D5"}, 0.05f, {.wave = Wave::saw, .attack = 0.006f, .decay = 0.35f, .voices = {2, 12, 0.5f}, .bright = {2600, 700, 0.08f}}), 0.15f},
        {"pickup_power", -23,
         Notes({"D4", "F#4", "A4", "D5"}, 0.055f, {.wave = Wave::saw, .attack = 0.006f, .decay = 0.45f, .voices = {3, 12, 0.6f}, .bright = {3000, 800, 0.1f}}) +
             Notes({"D5", "F#5", "A5", "D6"}, 0.055f, Bell(0.4f, 0.4f)),
         0.2f},
        {"pickup_equipment", -23,
         Notes({"D4", "A4"}, 0.09f, {.attack = 0.004f, .decay = 0.5f, .ring = {1.8f, 1.414f, 0.1f}}) + Notes({"F#5", "A5"}, 0.09f, Bell(0.5f, 0.5f)), 0.2f},
        {"pickup_crate", -23, std::vector<Tone>{{.attack = 0.004f, .decay = 0.18f, .pitch = {180, 90, 0.03f}}} + Notes({"A4", "D5", "F#5"}, 0.06f, Wood(0.4f)), 0.2f},
        // A warm breath upwards.
        {"cure", -22,
         Notes({"D4", "F#4", "A4", "E5"}, 0.07f, {.attack = 0.05f, .decay = 1.1f, .voices = {3, 9, 0.8f}, .ring = {0.4f, 2, 0.6f}}) +
             std::vector<Tone>{{.wave = Wave::noise, .level = 0.12f, .attack = 0.2f, .decay = 0.8f, .voices = {2, 0, 1}, .bright = {900, 3500, 0.3f}, .thin = 500}},
         0.35f},
        {"level_up", -18,
         Notes({"A4", "D5", "A5", "G5", "F#5"}, 0.085f, {.wave = Wave::saw, .attack = 0.006f, .decay = 0.7f, .voices = {3, 10, 0.6f}, .bright = {3200, 900, 0.15f}}) +
             Notes({"D4", "F#4", "A4", "D5"}, 0,
                   {.wave = Wave::triangle, .at = 0.34f, .level = 0.6f, .attack = 0.01f, .decay = 1.4f, .voices = {2, 8, 0.8f}, .bright = {3500}}),
         0.3f},
    };
}

}  // namespace Art
