#include "Instruments.hpp"

namespace Art::Instruments {

const Part keys = {.tones = {{.attack = 0.004f, .decay = 2.8f, .pitch = {1}, .voices = {2, 5, 0.6f}, .ring = {1.2f, 1, 0.9f}},
                             {.level = 0.3f, .attack = 0.003f, .decay = 0.6f, .pitch = {1}, .ring = {1, 5, 0.15f}, .bright = {6000}}},
                   .loudness = -2,
                   .room = 0.3f,
                   .echo = 0.12f,
                   .chorus = 0.35f};
const Part bell = {.tones = {{.attack = 0.004f, .decay = 2.4f, .pitch = {1}, .voices = {2, 4, 0.8f}, .ring = {1.3f, 3.5f, 0.4f}, .bright = {6000}}},
                   .loudness = -8,
                   .room = 0.5f,
                   .echo = 0.4f};
const Part flute = {
    .tones = {{.wave = Wave::triangle, .attack = 0.05f, .decay = 0.4f, .hold = {0.85f, 0, 0.2f}, .pitch = {1}, .vibrato = {0.16f, 5.1f}, .bright = {4000}},
              {.level = 0.12f, .attack = 0.08f, .decay = 0.4f, .hold = {0.8f, 0, 0.2f}, .pitch = {2}, .vibrato = {0.16f, 5.1f}},
              {.wave = Wave::noise, .level = 0.05f, .attack = 0.03f, .decay = 0.3f, .hold = {0.5f, 0, 0.1f}, .pitch = {1}, .bright = {3500}, .thin = 1200}},
    .loudness = -3.5f,
    .room = 0.4f,
    .echo = 0.15f};
const Part lead = {.tones = {{.wave = Wave::saw,
                              .attack = 0.012f,
                              .decay = 0.25f,
                              .hold = {0.8f, 0, 0.16f},
                              .pitch = {1},
                              .vibrato = {0.16f, 5.6f},
                              .voices = {3, 9, 0.5f},
                              .bright = {4200, 2700, 0.15f}},
                             {.wave = Wave::pulse, .level = 0.35f, .attack = 0.012f, .decay = 0.25f, .hold = {0.8f, 0, 0.16f}, .pitch = {0.5f}, .bright = {2200}}},
                   .room = 0.25f,
                   .echo = 0.22f,
                   .chorus = 0.3f};
const Part pluck = {
    .tones = {{.wave = Wave::saw, .attack = 0.004f, .decay = 0.5f, .pitch = {1}, .voices = {2, 9, 0.8f}, .bright = {3800, 500, 0.07f}, .resonance = 0.25f}},
    .loudness = -8,
    .room = 0.25f,
    .echo = 0.25f,
    .chorus = 0.4f,
    .duck = 0.25f};
const Part pad = {
    .tones = {{.wave = Wave::saw, .attack = 0.5f, .decay = 1, .hold = {0.9f, 0, 1.4f}, .pitch = {1}, .voices = {6, 14, 1}, .bright = {900, 3600, 0.8f}, .thin = 130}},
    .loudness = -6,
    .room = 0.4f,
    .chorus = 0.7f,
    .duck = 0.35f};
const Part strings = {.tones = {{.wave = Wave::saw,
                                 .attack = 0.12f,
                                 .decay = 0.5f,
                                 .hold = {0.9f, 0, 0.4f},
                                 .pitch = {1},
                                 .vibrato = {0.1f, 5.4f},
                                 .voices = {5, 12, 0.9f},
                                 .bright = {1600, 4200, 0.15f},
                                 .thin = 200}},
                      .loudness = -4,
                      .room = 0.45f,
                      .chorus = 0.6f,
                      .loose = 0.012f};
const Part lowStrings = {
    .tones = {{.wave = Wave::saw, .attack = 0.012f, .decay = 0.2f, .hold = {0.5f, 0, 0.06f}, .pitch = {1}, .voices = {4, 12, 0.6f}, .bright = {2400, 900, 0.06f}}},
    .loudness = -3,
    .room = 0.25f,
    .duck = 0.2f};
const Part brass = {
    .tones = {{.wave = Wave::saw, .attack = 0.03f, .decay = 0.4f, .hold = {0.75f, 0, 0.25f}, .pitch = {1}, .voices = {4, 10, 0.7f}, .bright = {500, 2800, 0.06f}}},
    .loudness = -3,
    .room = 0.4f,
    .chorus = 0.3f,
    .loose = 0.007f};
// "Ah": two bands of what a throat lets through, and breath.
const Part choir = {
    .tones = {{.wave = Wave::saw,
               .attack = 0.16f,
               .decay = 0.6f,
               .hold = {0.9f, 0, 0.45f},
               .pitch = {1},
               .vibrato = {0.14f, 4.9f},
               .voices = {6, 16, 0.9f},
               .bright = {760},
               .resonance = 0.6f,
               .thin = 180},
              {.wave = Wave::saw,
               .level = 0.45f,
               .attack = 0.16f,
               .decay = 0.6f,
               .hold = {0.9f, 0, 0.4f},
               .pitch = {1},
               .vibrato = {0.14f, 5.2f},
               .voices = {4, 13, 1},
               .bright = {1250},
               .resonance = 0.7f,
               .thin = 850},
              {.wave = Wave::noise, .level = 0.05f, .attack = 0.1f, .decay = 0.6f, .hold = {0.7f, 0, 0.3f}, .voices = {2, 0, 1}, .bright = {2400}, .thin = 900}},
    .loudness = -4,
    .room = 0.55f,
    .chorus = 0.5f,
    .loose = 0.014f};

// A double reed from the desert, never without a sob.
const Part reed = {.tones = {{.wave = Wave::pulse,
                              .attack = 0.028f,
                              .decay = 0.3f,
                              .hold = {0.85f, 0, 0.1f},
                              .pitch = {1},
                              .vibrato = {0.26f, 5.7f},
                              .voices = {2, 6, 0.3f},
                              .bright = {2100, 1500, 0.2f},
                              .resonance = 0.5f,
                              .thin = 300},
                             {.wave = Wave::triangle, .level = 0.5f, .attack = 0.03f, .decay = 0.3f, .hold = {0.85f, 0, 0.1f}, .pitch = {1}, .vibrato = {0.26f, 5.7f}}},
                   .loudness = -1,
                   .room = 0.35f,
                   .echo = 0.2f,
                   .chorus = 0.15f,
                   .loose = 0.009f};
const Part lute = {
    .tones = {{.wave = Wave::saw, .attack = 0.003f, .decay = 0.7f, .pitch = {1}, .voices = {2, 7, 0.4f}, .bright = {2900, 550, 0.06f}, .resonance = 0.3f, .thin = 110},
              {.wave = Wave::noise, .level = 0.12f, .attack = 0.002f, .decay = 0.025f, .bright = {2600}, .thin = 500}},
    .loudness = -6,
    .pan = -0.2f,
    .room = 0.25f,
    .chorus = 0.3f,
    .loose = 0.007f};
const Part glass = {.tones = {{.attack = 0.006f, .decay = 2.8f, .pitch = {1}, .voices = {3, 7, 0.9f}, .ring = {0.7f, 4, 0.35f}},
                              {.level = 0.2f, .attack = 0.01f, .decay = 1.6f, .pitch = {2.003f}, .voices = {2, 6, 1}}},
                    .loudness = -3,
                    .room = 0.5f,
                    .echo = 0.3f,
                    .chorus = 0.4f};
const Part neon = {.tones = {{.wave = Wave::saw,
                              .attack = 0.016f,
                              .decay = 0.35f,
                              .hold = {0.8f, 0, 0.2f},
                              .pitch = {1},
                              .vibrato = {0.15f, 5.2f},
                              .voices = {3, 8, 0.6f},
                              .bright = {3000, 1700, 0.2f},
                              .resonance = 0.25f},
                             {.wave = Wave::pulse, .level = 0.45f, .attack = 0.016f, .decay = 0.35f, .hold = {0.8f, 0, 0.2f}, .pitch = {1.003f}, .bright = {1900}}},
                   .room = 0.3f,
                   .echo = 0.3f,
                   .chorus = 0.5f};
const Part guitar = {.tones = {{.wave = Wave::saw,
                                .attack = 0.004f,
                                .decay = 0.35f,
                                .hold = {0.6f, 0, 0.05f},
                                .pitch = {1},
                                .voices = {2, 11, 0.9f},
                                .drive = 6,
                                .bright = {2300, 1500, 0.08f},
                                .resonance = 0.15f,
                                .thin = 110}},
                     .loudness = -5,
                     .room = 0.15f,
                     .chorus = 0.3f,
                     .duck = 0.2f};
const Part mallet = {
    .tones = {{.attack = 0.003f, .decay = 0.55f, .pitch = {1}, .ring = {1, 4, 0.06f}}, {.level = 0.2f, .attack = 0.002f, .decay = 0.09f, .pitch = {3.93f}}},
    .loudness = -4,
    .pan = -0.15f,
    .room = 0.25f,
    .echo = 0.1f,
    .chorus = 0.2f};
const Part steel = {.tones = {{.attack = 0.005f, .decay = 0.9f, .pitch = {1}, .vibrato = {0.08f, 6}, .voices = {2, 7, 0.5f}, .ring = {1.3f, 2, 0.2f}, .bright = {4000}}},
                    .loudness = -2,
                    .room = 0.35f,
                    .echo = 0.2f,
                    .chorus = 0.3f};

const Part bass = {
    .tones =
        {{.wave = Wave::saw, .attack = 0.005f, .decay = 0.25f, .hold = {0.6f, 0, 0.05f}, .pitch = {1}, .voices = {2, 6, 0}, .drive = 1.5f, .bright = {1900, 600, 0.08f}},
         {.attack = 0.005f, .decay = 0.3f, .hold = {0.8f, 0, 0.05f}, .pitch = {1}}},
    .loudness = 1,
    .room = 0,
    .duck = 0.5f};
const Part softBass = {.tones = {{.attack = 0.01f, .decay = 1.2f, .hold = {0.5f, 0, 0.2f}, .pitch = {1}, .ring = {0.8f, 1, 0.4f}, .drive = 1.2f, .bright = {1400}}},
                       .loudness = -2,
                       .room = 0.05f,
                       .duck = 0.2f};
const Part pulseBass = {.tones = {{.wave = Wave::saw,
                                   .attack = 0.004f,
                                   .decay = 0.22f,
                                   .hold = {0.35f, 0, 0.04f},
                                   .pitch = {1},
                                   .voices = {2, 6, 0.2f},
                                   .drive = 1.5f,
                                   .bright = {2000, 380, 0.07f},
                                   .resonance = 0.4f},
                                  {.attack = 0.004f, .decay = 0.3f, .hold = {0.7f, 0, 0.04f}, .pitch = {1}}},
                        .loudness = 0.5f,
                        .room = 0,
                        .loose = 0.002f,
                        .duck = 0.5f};

const Part kick = {.tones = {{.attack = 0.002f, .decay = 0.32f, .pitch = {210, 49, 0.022f}, .drive = 2, .bright = {3500}},
                             {.wave = Wave::noise, .level = 0.25f, .attack = 0.001f, .decay = 0.03f, .bright = {4500}, .thin = 700}},
                   .loudness = 1.5f,
                   .room = 0.02f,
                   .loose = 0,
                   .pushes = true};
const Part softKick = {.tones = {{.attack = 0.004f, .decay = 0.32f, .pitch = {150, 52, 0.025f}, .drive = 1, .bright = {1500}}},
                       .loudness = -4,
                       .room = 0.05f,
                       .loose = 0.002f,
                       .pushes = true};
const Part snare = {.tones = {{.wave = Wave::noise, .attack = 0.002f, .decay = 0.26f, .voices = {2, 0, 0.5f}, .bright = {7000}, .thin = 700},
                              {.wave = Wave::triangle, .level = 0.8f, .attack = 0.002f, .decay = 0.15f, .pitch = {280, 185, 0.02f}}},
                    .loudness = -3,
                    .room = 0.2f,
                    .loose = 0.002f};
// Rings in a large room, until somebody shuts the door.
const Part gatedSnare = {
    .tones = {{.wave = Wave::noise, .attack = 0.002f, .decay = 0.7f, .hold = {0, 0.19f, 0.03f}, .voices = {2, 0, 1}, .bright = {5200, 3000, 0.1f}, .thin = 450},
              {.wave = Wave::triangle, .level = 0.9f, .attack = 0.002f, .decay = 0.2f, .pitch = {260, 172, 0.025f}, .drive = 1.5f}},
    .loudness = -2.5f,
    .room = 0.3f,
    .loose = 0.002f};
const Part clap = {.tones = {{.wave = Wave::noise, .level = 0.7f, .attack = 0.002f, .decay = 0.03f, .voices = {2, 0, 0.7f}, .bright = {5000}, .thin = 800},
                             {.wave = Wave::noise, .at = 0.013f, .level = 0.7f, .attack = 0.002f, .decay = 0.03f, .voices = {2, 0, 0.7f}, .bright = {5000}, .thin = 800},
                             {.wave = Wave::noise, .at = 0.026f, .attack = 0.002f, .decay = 0.24f, .voices = {2, 0, 0.7f}, .bright = {4500}, .thin = 800}},
                   .loudness = -6,
                   .room = 0.3f,
                   .loose = 0.003f};
const Part rim = {
    .tones = {{.wave = Wave::triangle, .attack = 0.002f, .decay = 0.06f, .pitch = {880, 620, 0.01f}, .bright = {5000}}}, .loudness = -12, .pan = 0.15f, .room = 0.4f};
const Part hat = {
    .tones = {{.wave = Wave::noise, .attack = 0.002f, .decay = 0.07f, .bright = {11000}, .thin = 6500}}, .loudness = -16, .pan = 0.25f, .room = 0.05f, .loose = 0.003f};
const Part openHat = {
    .tones = {{.wave = Wave::noise, .attack = 0.003f, .decay = 0.28f, .bright = {10000}, .thin = 6000}}, .loudness = -15, .pan = 0.25f, .room = 0.05f, .loose = 0.002f};
const Part shaker = {.tones = {{.wave = Wave::noise, .attack = 0.025f, .decay = 0.1f, .bright = {9000}, .thin = 4500}}, .loudness = -15, .pan = -0.3f, .room = 0.15f};
const Part crash = {
    .tones = {{.wave = Wave::noise, .attack = 0.004f, .decay = 2.6f, .voices = {2, 0, 1}, .bright = {9000, 4500, 0.6f}, .thin = 2500}}, .loudness = -11, .room = 0.3f};
const Part tom = {.tones = {{.attack = 0.003f, .decay = 0.45f, .pitch = {190, 105, 0.04f}, .drive = 1.5f},
                            {.wave = Wave::noise, .level = 0.2f, .attack = 0.002f, .decay = 0.08f, .bright = {2500}}},
                  .loudness = -5,
                  .room = 0.3f};
// A large drum in a large hall.
const Part drum = {.tones = {{.attack = 0.004f, .decay = 0.9f, .pitch = {150, 58, 0.035f}, .drive = 2.5f, .bright = {1300}},
                             {.wave = Wave::noise, .level = 0.45f, .attack = 0.003f, .decay = 0.2f, .voices = {2, 0, 0.6f}, .bright = {1800, 500, 0.04f}}},
                   .loudness = 0.5f,
                   .room = 0.5f,
                   .loose = 0.003f,
                   .pushes = true};
// A frame drum: its middle, and its rim.
const Part dum = {.tones = {{.attack = 0.003f, .decay = 0.42f, .pitch = {150, 76, 0.03f}, .drive = 1.5f, .bright = {1100}},
                            {.wave = Wave::noise, .level = 0.3f, .attack = 0.002f, .decay = 0.06f, .bright = {1500}}},
                  .loudness = 0,
                  .room = 0.2f,
                  .loose = 0.003f,
                  .pushes = true};
const Part tek = {.tones = {{.wave = Wave::noise, .attack = 0.002f, .decay = 0.075f, .voices = {2, 0, 0.3f}, .bright = {4200, 2200, 0.03f}, .thin = 800},
                            {.wave = Wave::triangle, .level = 0.8f, .attack = 0.002f, .decay = 0.09f, .pitch = {620, 470, 0.015f}}},
                  .loudness = -7,
                  .pan = 0.25f,
                  .room = 0.25f};
const Part conga = {.tones = {{.attack = 0.003f, .decay = 0.22f, .pitch = {290, 215, 0.02f}, .drive = 1.2f},
                              {.wave = Wave::noise, .level = 0.15f, .attack = 0.002f, .decay = 0.03f, .bright = {2800}, .thin = 400}},
                    .loudness = -6,
                    .pan = -0.25f,
                    .room = 0.2f};

const Part rise = {
    .tones = {{.wave = Wave::noise, .attack = 1.6f, .decay = 1, .hold = {1, 0, 0.08f}, .voices = {2, 0, 1}, .bright = {260, 3600, 0.9f}, .resonance = 0.3f, .thin = 200}},
    .loudness = -13,
    .room = 0.4f,
    .loose = 0};

}  // namespace Art::Instruments
