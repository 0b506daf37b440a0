#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

constexpr auto kTheme =
    "A4 D5 ~A5 - - G5 F#5 - | F#5 G5 F#5 Eb5 D5 - - - | Bb4 Eb5 ~Bb5 - - A5 G5 - | F#5 G5 A5 G5 ~F#5 - - - |"
    "A4 D5 ~A5 - - Bb5 A5 - | G5 - Eb5 - G5 - C6 - | ~Bb5 - - A5 G5 - Eb5 - | F#5 Eb5 D5 - - - . .";
constexpr auto kCaravan = "D D Eb D D Cm Eb D";
constexpr auto kSteps = "1.....1.1..1..>.|1.....1.1.5.8.>.";

// Dum, tek, tek, dum, tek; the hands between them never rest.
void FrameDrums(Score& score, float decibels = 0) {
    score.Drums(dum.Louder(decibels), "X.......X....... | X.......X...x... | X.......X....... | X.....x.X..x..x.");
    score.Drums(tek.Louder(decibels), "3* ..X.ooX.oo.oX.oo | ..X.ooX.o.X.XxXX");
    score.Drums(shaker, "x.oox.oox.oox.oo");
}

void Engines(Score& score) {
    score.Drums(kick.Louder(-1), "3* X...x...x...x... | X...x...x...x.x.");
    score.Drums(snare.Louder(-2), "3* ....X.......X... | ....X..x....X.xx");
    score.Drums(hat, "x.o.x.o.x.o.x.oo");
}

}  // namespace

// The second world: heat over red rock, and something old under the sand.
Score DesertMusic() {
    Score score(126, {.seconds = 1.7f, .bright = 3800, .size = 1.1f});

    score.Section(kCaravan);
    score.Melody(reed, kTheme);
    score.Broken(lute, "0.20120.20120120", 57);
    score.Bass(pulseBass, kSteps);
    FrameDrums(score);

    score.Section(kCaravan);
    score.Melody(reed.Louder(1), kTheme);
    score.Melody(strings.Louder(-1), "F#4 - | A4 - | G4 Bb4 | A4 F#4 | F#4 A4 | G4 Eb4 | G4 Bb4 | A4 -");
    score.Stabs(brass.Louder(-4), "x.....x.x.......", 54);
    score.Broken(lute, "0.20120.20120120", 57);
    score.Bass(pulseBass, kSteps);
    score.Drums(crash, "X... | 7* .");
    FrameDrums(score, -2);
    Engines(score);

    // The dunes fall away below.
    constexpr auto falling = "Gm F Eb D Gm F Eb D";
    constexpr auto song =
        "D5 - - G5 - - Bb5 - | A5 - - G5 F5 - C5 - | G5 - - F5 Eb5 - Bb4 - | F#5 - - - - - A5 - |"
        "D5 - - G5 - - ~D6 - | C6 - - A5 F5 - A5 - | Bb5 - - G5 Eb5 - G5 - | A5 - - - F#5 - D5 -";
    score.Section(falling);
    score.Melody(strings.Louder(3), song);
    score.Chords(pad.Louder(2), 55);
    score.Broken(lute.Louder(-1), "0.1.2.1.0.1.2.3.", 62);
    score.Bass(bass.Louder(-1), "1-----5-1---8->-");
    score.Drums(dum,
                "X............... | X.........x..... | X............... | X.....x.X..x.... | X.......X....... | X.......X...x... | X...x...X...x... | X.x.X.x.X.x.XxXX");
    score.Drums(shaker.Louder(1), "x.oox.oox.oox.oo");
    score.Drums(rise, "7* . | X");

    // Only hands and strings.
    score.Section("D D Eb D");
    score.Melody(lute.Louder(5),
                 "D4 . D4 Eb4 F#4 . Eb4 D4 A4 . G4 F#4 Eb4 . D4 . | F#4 . G4 A4 Bb4 . A4 G4 F#4 G4 F#4 Eb4 D4 . . . |"
                 "Eb4 . Eb4 G4 Bb4 . A4 G4 Bb4 . A4 G4 Eb4 . G4 . | A4 G4 F#4 Eb4 D4 . F#4 . A4 . C5 . D5 . . .");
    score.Bass(pulseBass, "1.......1..1....");
    score.Drums(dum.Louder(1), "X.....x.X....... | X.....x.X..x..x. | X.....x.X....... | X..x..x.X.x.XxXX");
    score.Drums(tek.Louder(2), "..X.ooX.ooXoX.oo | ..X.ooX.o.XoXoXo | ..X.ooX.ooXoX.oo | ..XoXoXxXxXxXXXX");
    score.Drums(clap.Louder(-2), "3* ....x.......x... | ....x.......x.x.");
    score.Drums(crash, "X... | 3* .");

    score.Section(falling);
    score.Melody(lead.Louder(1), song);
    score.Melody(strings, "Bb4 D5 | A4 C5 | G4 Bb4 | A4 F#4 | D5 Bb4 | C5 A4 | Bb4 G4 | F#4 A4");
    score.Chords(pad, 55);
    score.Broken(lute.Louder(1), "0120123201201232", 62);
    score.Bass(bass, "1.1.1.1.1.1.8.>.");
    score.Drums(crash, "X... | 3* . | x... | 3* .");
    FrameDrums(score, -3);
    Engines(score);

    // Home to the caravan.
    score.Section(kCaravan);
    score.Melody(lead, kTheme);
    score.Melody(reed.Louder(-2), "D5 - | A4 - | Eb5 - | A4 - | D5 - | Eb5 C5 | Eb5 Bb4 | A4 -");
    score.Stabs(brass.Louder(-3), "x.....x.x.......", 54);
    score.Broken(lute, "0.20120.20120120", 57);
    score.Bass(bass, "1..1..1.1..1..>.|1..1..1.1.5.8.>.");
    score.Drums(kick.Louder(-1), "7* X...x...x...x... | X...............");
    score.Drums(snare.Louder(-2), "3* ....X.......X... | ....X..x....X.xx | 3* ....X.......X... | .");
    score.Drums(tom, "7* . | ..x.x.x.X.x.XxXX");
    FrameDrums(score, -3);
    return score;
}

}  // namespace Art
