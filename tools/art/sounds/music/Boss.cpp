#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

// Three, three, three, three and four: never where one expects it.
constexpr auto kLimping = "X..x..X..x..X.x.";

void Ostinato(Score& score, float decibels = 0) {
    score.Bass(lowStrings.Louder(decibels), "1.11.1811.11.151", 40);
    score.Bass(bass.Louder(-1), "1..1..1..1..1.1.", 28);
}

}  // namespace

// Something large comes out of the clouds.
Score BossMusic() {
    Score score(150, {.seconds = 1.9f, .bright = 3200, .size = 1.3f});
    constexpr auto phrygian = "Em F Em F Em C Am B";
    constexpr auto theme =
        "B4 E5 B5 - - A5 G5 - | F5 - A5 - - - - - | B4 E5 B5 - - A5 G5 - | C6 - A5 - F5 - - - |"
        "E5 - G5 - B5 - - - | C6 - - B5 G5 - E5 - | A5 - C6 - E5 - - - | D#5 - F#5 - B5 - - -";

    score.Section(phrygian);
    score.Melody(brass.Louder(2), theme);
    Ostinato(score);
    score.Chords(strings.Louder(-4), 52);
    score.Drums(drum, kLimping);
    score.Drums(hat, "x.xxx.xxx.xxx.xx");
    score.Drums(crash, "X... | 7* .");

    score.Section(phrygian);
    score.Melody(lead, theme);
    score.Melody(strings, "G4 B4 | A4 C5 | G4 B4 | A4 F4 | G4 - | E4 G4 | C5 A4 | F#4 D#4");
    Ostinato(score);
    score.Drums(drum, kLimping);
    score.Drums(snare, "....X.......X..x");
    score.Drums(hat, "x.xxx.xxx.xxx.xx");
    score.Drums(crash, "X... | 3* . | x... | 3* .");

    // It looks at you.
    score.Section("Em Gm Em Gm Am Cm B B7");
    score.Melody(strings.Louder(3), "B5 | Bb5 | G5 B5 | D6 Bb5 | C6 | Eb6 C6 | D#6 B5 | F#5 A5");
    score.Stabs(brass.Louder(2), "X..x..........x.", 52);
    score.Chords(pad.Louder(2), 52);
    score.Bass(bass, "1---------------", 28);
    score.Drums(drum.Louder(1), "X..x............|X..x......x.x...");
    score.Drums(rim.Louder(3), "x.x.x.x.x.x.x.x.");
    score.Drums(snare.Louder(-3), "6* . | o.o.o.o.o.o.o.o. | x.x.x.x.xxxxXXXX");

    score.Section("Em C Am B Em C F B");
    score.Melody(lead.Louder(1),
                 "E5 - - G5 - - B5 - | C6 - - B5 - - G5 - | A5 - - C6 - - E6 - | D#6 - - B5 - - F#5 - |"
                 "E5 - - B5 - - E6 - | G6 - - E6 - - C6 - | A5 - - C6 - - F6 - | D#6 - - - B5 - - -");
    score.Chords(strings, 52);
    score.Broken(pluck, "0120120120120121", 64);
    Ostinato(score, -1);
    score.Drums(kick, "X...X...X...X...|X...X...X...X.X.");
    score.Drums(drum.Louder(-2), "...x..x..x....x.");
    score.Drums(snare, "....X.......X...|....X.......X.xx");
    score.Drums(openHat, "..x...x...x...x.");
    score.Drums(crash, "X... | 3* .");

    // Breath; then it begins again.
    score.Section("Em F Em F Em F F#dim B");
    score.Melody(bell.Louder(4),
                 "B5 - - - . . . . | . . . . A5 - F5 - | B5 - - - . . . . | . . . . C6 - A5 - |"
                 "B5 - G5 - E5 - - - | A5 - F5 - C5 - - - | A5 - F#5 - C6 - A5 - | B5 - - - D#6 - F#6 -");
    score.Chords(pad.Louder(2), 52);
    Ostinato(score, 1);
    score.Drums(drum,
                "X..x............ | X.....x......... | X..x............ | X.....x...x.x... | X..x..x......... | X..x..x...x..... | X..x..X..x..X.x. | X.x.X.x.XxXxXXXX");
    score.Drums(hat.Louder(-1), "x...x...x...x...");

    return score;
}

}  // namespace Art
