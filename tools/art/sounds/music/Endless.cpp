#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

constexpr auto kStair = "Bm G D A Bm G Em A Bm G A A";
constexpr auto kTheme =
    "F#4 B4 F#5 - - E5 D5 - | B4 - D5 - - - G5 - | F#4 A4 F#5 - - G5 F#5 - | E5 - C#5 - - - E5 - |"
    "F#4 B4 F#5 - - A5 F#5 - | D5 - G5 - - - B5 - | G5 - - E5 B4 - E5 - | C#5 - E5 - A5 - - - |"
    "B5 - A5 - F#5 - D5 - | B5 - A5 - G5 - D5 - | A5 - - - E5 - A5 - | C#6 - - - - - A5 -";
constexpr auto kBelow = "D5 - | B4 - | A4 D5 | C#5 A4 | D5 F#5 | G5 D5 | B4 G4 | A4 C#5 | F#5 D5 | D5 B4 | C#5 E5 | E5 C#5";
constexpr auto kArrival = "X... | 11* .";

void Climb(Score& score) {
    score.Drums(kick, "3* X...x...x...x... | X...x...x...x.x.");
    score.Drums(snare, "3* ....X.......X... | ....X..o....X.xx");
    score.Drums(hat, "x.o.x.o.x.o.x.oo");
}

}  // namespace

// A stair that never ends: every landing is higher and has more of us on it,
// and the fourth is the first again, only an octave above.
Score EndlessMusic() {
    Score score(130, {.seconds = 1.9f, .bright = 4000, .size = 1.2f});

    score.Transpose(-7);
    score.Section(kStair);
    score.Melody(keys.Louder(1), kTheme);
    score.Melody(glass.Higher(1).Louder(-6), kTheme);
    score.Broken(pluck.Louder(1), "0.1.2.1.0.1.2.1.", 59);
    score.Chords(pad.Louder(-3), 57);
    score.Bass(pulseBass.Louder(-1), "4* 1.......1....... | 1...1...1...1...", 28);
    score.Drums(softKick.Louder(2), "4* . | 7* X...x...x...x... | X.x.x.x.x.x.xxxx");
    score.Drums(hat, "4* x...x...x...x... | x.o.x.o.x.o.x.o.");
    score.Drums(crash.Louder(-3), kArrival);
    score.Drums(drum.Louder(-2), "X... | 11* .");
    score.Drums(rim.Louder(1), "8* . | 3* ....x.......x... | ....x...x...x.x.");

    score.Transpose(-5);
    score.Section(kStair);
    score.Melody(lead.Louder(-1), kTheme);
    score.Chords(pad, 57);
    score.Broken(pluck, "0121012101210121", 59);
    score.Bass(pulseBass, "1..1..1.1..1..>.", 28);
    score.Drums(crash.Louder(-2), kArrival);
    Climb(score);

    score.Transpose(0);
    score.Section(kStair);
    score.Melody(brass.Louder(4), kTheme);
    score.Melody(strings, kBelow);
    score.Chords(pad, 57);
    score.Broken(pluck, "0121012101210121", 64);
    score.Broken(bell.Louder(-3), "..3...2...1...2.", 74);
    score.Bass(bass, "1.1.1.1.1.1.8.>.", 28);
    score.Drums(crash, kArrival);
    score.Drums(openHat, "..x...x...x...x.");
    Climb(score);

    score.Transpose(5);
    score.Section(kStair);
    score.Melody(lead.Higher(-1).Louder(2), kTheme);
    score.Melody(brass.Higher(-1).Louder(1), kTheme);
    score.Melody(glass.Louder(-2), kTheme);
    score.Melody(choir.Higher(-1).Louder(1), kBelow);
    score.Chords(strings.Louder(-2), 57);
    score.Broken(pluck.Louder(1), "0132435231423121", 62);
    score.Broken(bell.Louder(-2), "..3...2...1...2.", 74);
    score.Bass(bass.Louder(1), "1.1.8.1.1.1.8.>.", 28);
    score.Drums(drum.Louder(-3), "X.....x...x.....|X.....x...x...x.");
    score.Drums(crash, "X... | 3* . | x... | 3* . | X... | 3* .");
    score.Drums(openHat, "..x...x...x...x.");
    score.Drums(kick, "X...x...x...x...");
    score.Drums(
        snare,
        "3* ....X.......X... | ....X..o....X.xx | 3* ....X.......X... | ....X..o....X.xx | ....X.......X... | ....X.......X... | x.x.x.x.x.x.x.x. | xxxxxxxxXXXXXXXX");
    score.Drums(hat, "x.oox.oox.oox.oo");
    score.Drums(rise, "11* . | X");
    return score;
}

}  // namespace Art
