#include "Effect.hpp"

namespace Art {

namespace {

// The puff of air that goes with a shot.
Tone Puff(float level, float bright, float decay) {
    return {.wave = Wave::noise, .level = level, .attack = 0.004f, .decay = decay, .bright = {bright, bright / 3, decay / 3}, .thin = 250};
}

Tone Spit(float level, float decay) { return {.wave = Wave::noise, .level = level, .attack = 0.003f, .decay = decay, .bright = {4200}, .resonance = 0.3f, .thin = 2200}; }

}  // namespace

std::vector<Effect> Shots() {
    return {
        // The player's guns fire all the time: low, short and round, and together well below the music.
        Effect{"shot_main", -37, {{.wave = Wave::triangle, .attack = 0.004f, .decay = 0.13f, .pitch = {640, 190, 0.028f}, .bright = {2600}}, Puff(0.35f, 2600, 0.07f)}}
            .Often(),
        Effect{"shot_side", -40, {{.wave = Wave::triangle, .attack = 0.004f, .decay = 0.09f, .pitch = {880, 360, 0.02f}, .bright = {2800}}, Puff(0.15f, 3000, 0.04f)}}
            .Often(),
        Effect{"shot_heavy",
               -32,
               {{.wave = Wave::triangle, .attack = 0.004f, .decay = 0.26f, .pitch = {520, 110, 0.04f}, .drive = 2, .bright = {2200}}, Puff(0.9f, 2600, 0.16f)},
               0.12f}
            .Often(),
        Effect{"shot_drone", -42, {{.attack = 0.005f, .decay = 0.1f, .pitch = {1100, 620, 0.03f}}}}.Often(),
        Effect{"shot_pet", -39, {{.attack = 0.006f, .decay = 0.16f, .pitch = {740, 520, 0.05f}, .ring = {0.8f, 1.5f, 0.1f}}}}.Often(),
        Effect{"shot_missile",
               -32,
               {{.wave = Wave::noise, .attack = 0.06f, .decay = 0.75f, .voices = {2, 0, 0.5f}, .bright = {500, 2600, 0.16f}, .resonance = 0.35f, .thin = 180},
                {.level = 0.35f, .attack = 0.004f, .decay = 0.2f, .pitch = {190, 80, 0.04f}}},
               0.1f}
            .Often(),
        {"shot_laser",
         -34,
         {{.wave = Wave::saw, .attack = 0.008f, .decay = 0.34f, .pitch = {640, 290, 0.2f}, .voices = {3, 16, 0.5f}, .bright = {3200, 900, 0.2f}},
          {.attack = 0.008f, .decay = 0.22f, .pitch = {320, 145, 0.2f}}},
         0.1f},
        // Lightning between two poles, and from one enemy to the next.
        Effect{
            "shot_spark",
            -36,
            {{.wave = Wave::crackle,
              .attack = 0.003f,
              .decay = 0.2f,
              .pitch = {1500, 300, 0.06f},
              .voices = {2, 0, 0.6f},
              .bright = {3400},
              .resonance = 0.2f,
              .thin = 500},
             {.wave = Wave::pulse, .level = 0.22f, .attack = 0.003f, .decay = 0.14f, .pitch = {294, 147, 0.04f}, .voices = {2, 80, 0.5f}, .bright = {2400, 900, 0.05f}}}}
            .Often(),
        // A held beam, to be played again and again while it burns.
        {"shot_beam",
         -35,
         {{.wave = Wave::saw,
           .attack = 0.06f,
           .decay = 0.1f,
           .hold = {0.8f, 0.35f, 0.3f},
           .pitch = {293.7f},
           .voices = {4, 14, 0.7f},
           .bright = {1900},
           .resonance = 0.3f},
          {.wave = Wave::noise, .level = 0.25f, .attack = 0.06f, .decay = 0.1f, .hold = {0.8f, 0.35f, 0.3f}, .bright = {3000}, .thin = 900}}},

        // The enemies' are duller, so that one knows who fires, and begin with a spit where the music leaves room for it.
        Effect{"enemy_shot",
               -30,
               {{.attack = 0.006f, .decay = 0.12f, .pitch = {470, 260, 0.03f}, .ring = {1.2f, 0.5f}, .bright = {1800}}, Puff(0.4f, 1600, 0.06f), Spit(0.5f, 0.035f)}}
            .Often(),
        Effect{"enemy_shot_heavy",
               -27,
               {{.attack = 0.006f, .decay = 0.3f, .pitch = {380, 130, 0.07f}, .ring = {2, 0.5f}, .drive = 1.5f, .bright = {1700}},
                Puff(0.8f, 1700, 0.18f),
                Spit(0.5f, 0.06f)},
               0.15f}
            .Often(),
        Effect{"enemy_missile",
               -29,
               {{.wave = Wave::noise, .attack = 0.09f, .decay = 0.8f, .voices = {2, 0, 0.4f}, .bright = {350, 1500, 0.2f}, .resonance = 0.4f, .thin = 120}},
               0.15f}
            .Often(),
        // A laser fires anew in each frame, and its sound begins anew fifteen times a second: what is heard of it again and again is even,
        // and only its end falls. Otherwise it would rattle.
        {"enemy_laser",
         -29,
         {{.wave = Wave::saw, .attack = 0.004f, .hold = {1, 0.08f, 0.3f}, .pitch = {240}, .voices = {4, 22, 0.6f}, .bright = {1800}},
          {.level = 0.4f, .attack = 0.004f, .hold = {1, 0.08f, 0.3f}, .pitch = {120}},
          {.wave = Wave::noise, .level = 0.2f, .attack = 0.004f, .hold = {1, 0.08f, 0.2f}, .voices = {2, 0, 0.8f}, .bright = {3800}, .thin = 1500}},
         0.1f},
        // Something that will wait for you: a mine, a caltrop.
        Effect{"enemy_mine",
               -32,
               {{.attack = 0.005f, .decay = 0.16f, .pitch = {330, 150, 0.035f}, .bright = {1600}},
                {.at = 0.09f, .level = 0.5f, .attack = 0.004f, .decay = 0.1f, .pitch = {620}, .ring = {1.4f, 1.414f, 0.05f}, .bright = {2600}}}}
            .Often(),
        // The thin line before an enemy's laser burns: long enough to leave it.
        {"enemy_laser_charge",
         -23,
         {{.wave = Wave::triangle, .attack = 0.5f, .decay = 0.5f, .hold = {0.9f, 0.75f, 0.12f}, .pitch = {175, 700, 0.45f}, .voices = {3, 18, 0.6f}, .bright = {2400}}},
         0.15f},
    };
}

}  // namespace Art
