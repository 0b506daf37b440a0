#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

constexpr auto kGallop = "1.11.11.11.1|1.11.11.18.>";

void Hooves(Score& score, float decibels = 0) {
    score.Bass(guitar.Louder(decibels), kGallop, 40);
    score.Bass(bass, kGallop, 28);
}

void Charge(Score& score) {
    score.Drums(kick, "X..x..X..x..|X..x..X..x.x");
    score.Drums(drum.Louder(-3), "X.....X.....|X.....X..x.x");
    score.Drums(snare, "3* ...X.....X.. | ...X.x...XxX");
    score.Drums(hat, "x.xx.xx.xx.x");
}

}  // namespace

// The last worlds' bosses: older and larger than what built them. Twelve to the bar, at a gallop.
Score LateBossMusic() {
    Score score(138, {.seconds = 2.2f, .bright = 3000, .size = 1.5f});
    constexpr auto dark = "Bm Bm G F# Bm C Em F#";
    constexpr auto theme =
        "F#4 - B4 F#5 - - - - - E5 - D5 | B4 - - D5 - - - - - C#5 - D5 | G4 - B4 G5 - - - - - F#5 - D5 | C#5 - - F#5 - - A#5 - - F#5 - - |"
        "F#4 - B4 F#5 - - - - - E5 - F#5 | E5 - - G5 - - - - - E5 - G5 | B5 - - G5 - - E5 - - B4 - E5 | C#5 - - A#4 - - C#5 - - F#5 - -";

    score.Section(dark);
    score.Melody(brass.Louder(3), theme);
    score.Chords(choir, 55);
    Hooves(score, -1);
    score.Drums(drum, "X..x..X..x.x");
    score.Drums(hat, "x.xx.xx.xx.x");
    score.Drums(crash, "X... | 3* . | x... | 3* .");

    score.Section(dark);
    score.Melody(lead.Louder(1), theme);
    score.Melody(choir.Louder(2), "D5 F#5 | D5 B4 | B4 D5 | A#4 C#5 | D5 F#5 | E5 G5 | G5 B4 | A#4 C#5");
    Hooves(score);
    score.Drums(crash, "X... | 3* . | x... | 3* .");
    Charge(score);

    // It opens.
    score.Section("Bm Dm Bm Dm G A#m G F#");
    score.Melody(choir.Louder(4), "F#5 D5 | F5 A5 | B5 F#5 | A5 F5 | G5 B5 | A#5 F5 | B5 G5 | A#5 F#5");
    score.Stabs(brass.Louder(-1), "X..x.....x..|X..x..x.....", 52);
    score.Broken(pluck.Louder(-1), "012012012012", 67);
    score.Bass(bass, "1-----------|1--------1-1", 28);
    score.Drums(drum.Louder(2), "X..x........|X..x.....x.x");
    score.Drums(rim.Louder(3), "x.xx.xx.xx.x");
    score.Drums(snare.Louder(-2), "6* . | o..o..o..o.. | x.xx.xxxxXXX");
    score.Drums(rise, "7* . | X");

    // And still we fly at it.
    constexpr auto brave = "G A Bm F#m G A F# F#";
    constexpr auto song =
        "D5 - - G5 - - B5 - - A5 - G5 | A5 - - E5 - - - - - C#5 - E5 | F#5 - - B5 - - D6 - - C#6 - B5 | C#6 - - A5 - - F#5 - - - - - |"
        "D5 - - G5 - - B5 - - D6 - B5 | C#6 - - A5 - - E5 - - A5 - - | A#5 - - - - - F#5 - - A#5 - - | C#6 - - - - - - - - F#5 - -";
    score.Section(brave);
    score.Melody(lead.Louder(1), song);
    score.Chords(choir, 55);
    score.Melody(brass, "B4 G4 | C#5 A4 | D5 B4 | C#5 A4 | B4 D5 | E5 C#5 | C#5 A#4 | C#5 F#4");
    Hooves(score, -1);
    score.Drums(crash, "X... | 3* . | x... | 3* .");
    Charge(score);

    // One breath.
    score.Section("Bm C Bm F#");
    score.Melody(bell.Louder(6), "F#5 - - - - - . . . D5 - B4 | E5 - - - - - . . . C5 - G4 | F#5 - - - - - . . . B5 - F#5 | C#6 - - - - - A#5 - - F#5 - -");
    score.Chords(pad, 55);
    score.Bass(lowStrings.Louder(-2), "1.11.11.11.1", 40);
    score.Bass(bass.Louder(-6), "1-----------", 28);
    score.Drums(drum.Louder(-3), "X..x........ | X..x........ | X..x.....x.x | X..X..x.xXxX");

    score.Section(brave);
    score.Melody(brass.Louder(3), song);
    score.Melody(lead.Louder(-1), song);
    score.Chords(choir.Louder(1), 55);
    score.Broken(pluck, "012321012321", 67);
    Hooves(score);
    score.Drums(crash, "X... | . | x... | .");
    score.Drums(kick, "X..X..X..X..|X..X..X..X.x");
    score.Drums(drum.Louder(-3), "X.....X..... | X.....X..x.x | X.....X..... | X.....X..x.x | X.....X..... | X.....X..x.x | X.....X..... | X..X..X.xXXX");
    score.Drums(snare, "3* ...X.....X.. | ...X.x...XxX | 3* ...X.....X.. | X..X..X.XXXX");
    score.Drums(openHat, "x..x..x..x..");
    return score;
}

}  // namespace Art
