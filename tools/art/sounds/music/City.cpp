#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

constexpr auto kTheme =
    "B4 E5 ~B5 - - A5 G5 - | E5 - G5 - - - - - | B4 D5 ~B5 - - A5 G5 - | F#5 - A5 - - - - - |"
    "B4 E5 ~B5 - - D6 B5 - | G5 - C6 - - - B5 - | C6 - A5 - E5 - G5 - | F#5 - - - D5 - F#5 -";
constexpr auto kStreets = "Em7 Cmaj7 G D Em7 Cmaj7 Am7 Bm7";
constexpr auto kTraffic = "1.811.811.811.81|1.811.811.815.8>";

void Beat(Score& score) {
    score.Drums(kick, "X.....x...X.....|X.....x...X...x.");
    score.Drums(gatedSnare, "3* ....X.......X... | ....X..o....X.xx");
    score.Drums(hat, "x.xox.xox.xox.xo");
}

}  // namespace

// The fourth world: a city at night, seen in the windows of other towers.
Score CityMusic() {
    Score score(124, {.seconds = 1.8f, .bright = 3800, .size = 1.1f});

    score.Section(kStreets);
    score.Melody(neon, kTheme);
    score.Broken(pluck.Louder(-2), "..0.1.2...3.2.1.", 64);
    score.Bass(pulseBass.Louder(1), kTraffic, 28);
    score.Drums(crash.Louder(-3), "X... | 7* .");
    Beat(score);

    score.Section(kStreets);
    score.Melody(neon.Louder(1), kTheme);
    score.Melody(strings.Louder(-1), "G4 B4 | E4 B4 | D4 G4 | A4 F#4 | G4 B4 | E5 G4 | C5 E5 | D5 B4");
    score.Chords(pad.Louder(1), 57);
    score.Broken(pluck, "0.120.120.120.23", 64);
    score.Bass(pulseBass.Louder(1), kTraffic, 28);
    score.Drums(clap.Louder(-3), "....x.......x...");
    Beat(score);

    // Over the bridges, with everything switched on.
    constexpr auto lights = "C D Em Bm7 C D G B";
    constexpr auto song =
        "G4 - - C5 - - E5 - | F#5 - - E5 D5 - A4 - | G4 - - B4 - - E5 - | D5 - - - B4 - F#4 - |"
        "G4 - - C5 - - ~G5 - | F#5 - - E5 D5 - F#5 - | G5 - - F#5 D5 - B4 - | B4 - - - D#5 - F#5 -";
    score.Section(lights);
    score.Melody(lead.Louder(1), song);
    score.Chords(pad.Louder(2), 57);
    score.Stabs(keys.Louder(-4), "x..x..x...x..x..", 60);
    score.Bass(bass, "1.1.1.1.1.1.8.>.", 28);
    score.Drums(crash, "X... | 3* . | x... | 3* .");
    score.Drums(openHat, "..x...x...x...x.");
    score.Drums(kick.Louder(1), "3* X...x...x...x... | X...x...x..xx...");
    score.Drums(gatedSnare, "3* ....X.......X... | ....X.......X.xx");

    // Rain on the glass, and an electric piano two floors below.
    score.Section("Am7 Bm7 Cmaj7 Em7 Am7 Bm7 Cmaj7 B");
    score.Melody(keys.Louder(2),
                 "E4 - G4 A4 - - C5 - | B4 - - A4 F#4 - D4 - | E4 - G4 B4 - - E5 - | D5 - B4 - G4 - E4 - |"
                 "E4 - G4 A4 - - E5 - | D5 - - B4 A4 - F#4 - | G4 - B4 - E5 - G5 - | F#5 - - - D#5 - B4 -");
    score.Chords(pad.Louder(-1), 55);
    score.Broken(bell.Louder(-3), "3.......2.....1.|....2.......3...", 76);
    score.Bass(softBass.Louder(-2), "1--1--5-1--8-->-", 28);
    score.Drums(softKick.Louder(-1), "X.....x...x.....");
    score.Drums(rim.Louder(2), "....x.......x..o");
    score.Drums(shaker, "x.oox.oox.oox.oo");
    score.Drums(gatedSnare.Louder(-2), "6* . | o...o...o...o... | x.x.x.x.xxxxXXXX");
    score.Drums(rise, "7* . | X");

    score.Section(lights);
    score.Melody(lead.Louder(1), song);
    score.Melody(strings, "E4 G4 | F#4 A4 | B4 G4 | F#4 B4 | E4 G4 | A4 F#4 | B4 D5 | D#5 F#4");
    score.Chords(pad, 57);
    score.Broken(pluck.Louder(1), "0123212301232123", 64);
    score.Bass(bass, "1.1.8.1.1.1.8.>.", 28);
    score.Drums(crash, "X... | 3* . | x... | 3* .");
    score.Drums(openHat, "..x...x...x...x.");
    score.Drums(kick.Louder(1), "3* X...x...x...x... | X...x...x..xx...");
    score.Drums(gatedSnare, "3* ....X.......X... | ....X.......X.xx");

    // Back into the streets.
    score.Section("Em7 Cmaj7 Am7 Bm7");
    score.Broken(pluck.Louder(4), "0.120.120.120.23", 64);
    score.Melody(neon.Louder(-2), "B4 - - - - - G4 - | E4 - - - - - G4 - | A4 - - - C5 - E5 - | D5 - - - B4 - A4 -");
    score.Bass(pulseBass.Louder(1), kTraffic, 28);
    score.Drums(kick, "3* X.....x...X..... | X...............");
    score.Drums(clap, "3* ....x.......x... | ....x...........");
    score.Drums(hat, "x.xox.xox.xox.xo");
    score.Drums(tom, "3* . | ......x.x.x.XxXX");
    return score;
}

}  // namespace Art
