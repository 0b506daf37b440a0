#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

constexpr auto kTheme =
    "C#4 F#4 C#5 - - B4 A4 - | F#4 - A4 - - - - - | C#4 E4 C#5 - - B4 A4 - | G#4 - B4 - - - - - |"
    "C#4 F#4 C#5 - - E5 C#5 - | A4 - D5 - - - C#5 - | D5 - B4 - F#4 - B4 - | G#4 - - - E4 - - -";
constexpr auto kFloes = "F#m Dmaj7 A E F#m Dmaj7 Bm C#m";
constexpr auto kFlakes = "0213021302130231";

}  // namespace

// The third world: white, wide and silent, until something cracks.
Score IceMusic() {
    Score score(110, {.seconds = 2.8f, .bright = 5000, .size = 1.5f});

    score.Section(kFloes);
    score.Melody(glass.Higher(1), kTheme);
    score.Broken(pluck.Louder(-2), kFlakes, 61);
    score.Chords(pad.Louder(-1), 56);
    score.Bass(softBass.Louder(1), "1.....1.1.......", 28);
    score.Drums(softKick.Louder(2), "X.........x.....");
    score.Drums(rim.Louder(2), "........X.......|........X.....o.");
    score.Drums(hat, "x.ooo.oox.ooo.oo");

    score.Section(kFloes);
    score.Melody(neon, kTheme);
    score.Melody(glass.Higher(1).Louder(-5), kTheme);
    score.Melody(choir.Higher(1).Louder(-2), "A3 - | F#3 A3 | E4 - | B3 - | A3 C#4 | D4 - | B3 D4 | C#4 G#3");
    score.Broken(glass.Louder(-5), "0.2.1.3.0.2.1.3.", 78);
    score.Broken(pluck.Louder(-1), kFlakes, 61);
    score.Bass(pulseBass, "1..11...1..11.8.|1..11...1..1..>.", 28);
    score.Drums(kick, "X.....x...x.....|X.....x...x...x.");
    score.Drums(gatedSnare, "3* ........X....... | ........X....xxx");
    score.Drums(hat, "x.ooxoooxoooxooo");
    score.Drums(crash, "X... | 7* .");

    // Light through the ice.
    constexpr auto light = "A E/G# F#m D A E/G# D E";
    constexpr auto song =
        "E4 - - A4 - - C#5 - | B4 - - - G#4 - B4 - | C#5 - - - A4 - F#4 - | A4 - - - - - F#4 A4 |"
        "E5 - - C#5 A4 - C#5 - | B4 - - - E5 - B4 - | F#5 - - E5 D5 - A4 - | B4 - - - G#4 - E4 -";
    score.Section(light);
    score.Melody(choir.Louder(4.5f), song);
    score.Chords(pad.Louder(2), 56);
    score.Broken(glass.Louder(-5), "0123432101234321", 68);
    score.Bass(softBass.Louder(2), "1---1---5---8->-", 28);
    score.Drums(softKick.Louder(2), "3* X.......x....... | X.......x..x.... | 3* X...x...x...x... | X...x...x.x.x.x.");
    score.Drums(shaker, "x.oox.oox.oox.oo");
    score.Drums(gatedSnare.Louder(-2), "6* . | o...o...o...o... | x.x.x.x.xxxxXXXX");
    score.Drums(rise, "7* . | X");

    score.Section(light);
    score.Melody(neon.Louder(1), song);
    score.Melody(strings, "C#4 E4 | B3 E4 | A3 C#4 | F#4 D4 | C#4 E4 | G#4 E4 | F#4 D4 | B3 G#4");
    score.Chords(choir.Louder(-3), 52);
    score.Broken(pluck, "0132435231423121", 64);
    score.Bass(pulseBass.Louder(1), "1.1.1.8.1.1.1.>.|1.1.1.8.1.1.5.>.", 28);
    score.Drums(kick.Louder(1), "X...x...x...x...|X...x...x...x.x.");
    score.Drums(gatedSnare, "3* ....X.......X... | ....X.......X.xx");
    score.Drums(openHat, "..x...x...x...x.");
    score.Drums(hat, "x.o.x.o.x.o.x.oo");
    score.Drums(crash, "X... | 3* . | x... | 3* .");

    // The surface holds its breath.
    score.Section("Bm7 Dmaj7 Bm7 C#m");
    score.Melody(glass.Higher(1).Louder(2), "F#5 - - - D5 - - - | C#5 - - - - - A4 - | F#5 - - - A5 - - - | G#5 - - - E5 - C#5 -");
    score.Chords(pad.Louder(2), 54);
    score.Bass(softBass.Louder(1), "1---------------", 28);
    score.Drums(drum.Louder(-3), "X..x............ | X..x............ | X..x......x..... | X..x..x.x.x.xxXX");
    score.Drums(rim.Louder(2), "....o.......o..o");
    return score;
}

}  // namespace Art
