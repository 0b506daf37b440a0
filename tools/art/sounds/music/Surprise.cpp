#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

void Dance(Score& score) {
    score.Drums(kick.Louder(-1), "X.....x.X.....x.|X.....x.X..x....");
    score.Drums(clap.Louder(1), "3* ....x.......x... | ....x.......x.xx");
    score.Drums(conga, "x.oxo.x.o.oxx.xo");
    score.Drums(shaker.Louder(2), "xoxoxoxoxoxoxoxo");
}

}  // namespace

// Nobody shoots, and it rains stars.
Score SurpriseMusic() {
    Score score(116, {.seconds = 1.4f, .bright = 5000, .size = 0.9f});
    score.Swing(0.22f);
    constexpr auto sunny = "D G D A Bm7 G Em7 A";
    constexpr auto theme =
        "A4 . D5 A5 - . A5 - G5 - F#5 . D5 - . . | D5 . G5 B5 - . B5 - A5 - G5 . D5 - . . |"
        "F#5 . A5 D6 - . D6 - A5 - F#5 . A5 - . . | E5 . A5 C#6 - . A5 - E5 - . . C#5 - E5 - |"
        "A4 . D5 A5 - . A5 - B5 - A5 . F#5 - . . | D5 . G5 B5 - . B5 - A5 - G5 . B5 - . . |"
        "G5 . B5 D6 - . B5 - G5 - E5 . G5 - . . | A5 . C#6 E6 - . . . C#6 . A5 . E5 - . .";
    constexpr auto walking = "1.....8.1..1..>.|1.....8.1.5.8.>.";
    constexpr auto rain = "9.8.7.6.5.4.3.2.|................";

    score.Section(sunny);
    score.Melody(steel, theme);
    score.Broken(mallet, "0.2.1..20.2.1.2.", 57);
    score.Broken(bell.Louder(-1), rain, 74);
    score.Bass(pulseBass, walking);
    score.Drums(crash.Louder(-3), "X... | 7* .");
    Dance(score);

    score.Section(sunny);
    score.Melody(steel.Louder(2.5f), theme);
    score.Melody(flute.Louder(-3.5f), "F#5 - | D5 B4 | A4 D5 | C#5 E5 | F#5 D5 | B4 D5 | E5 G5 | E5 A5");
    score.Stabs(brass.Louder(-4), "x..x............|..........x..x..", 57);
    score.Broken(mallet, "0.2.1..20.2.1.2.", 57);
    score.Broken(bell, "................|9.8.7.6.5.4.3.2.", 74);
    score.Bass(pulseBass.Louder(1), walking);
    Dance(score);

    // Arms wide open.
    score.Section("G A F#m7 Bm7 G A D A");
    score.Melody(lead,
                 "B5 - - A5 G5 - D5 - | C#6 - - B5 A5 - E5 - | A5 - - F#5 C#5 - E5 - | D5 - F#5 - B5 - - - |"
                 "B5 - - A5 G5 - B5 - | C#6 - - E6 - - C#6 - | D6 - - A5 F#5 - A5 - | C#6 - - - E5 - - -");
    score.Melody(strings.Louder(-2.5f), "D5 B4 | E5 C#5 | C#5 A4 | D5 F#5 | D5 G5 | E5 A5 | F#5 D5 | E5 C#5");
    score.Chords(pad.Louder(1), 57);
    score.Broken(mallet.Louder(-1), "0123212301232123", 62);
    score.Broken(bell, rain, 74);
    score.Bass(bass, "1..1..1.1..8..>.");
    score.Drums(kick, "X...x...x...x...");
    score.Drums(snare.Louder(-3), "3* ....X.......X... | ....X..o....X.xx");
    score.Drums(shaker.Louder(2), "xoxoxoxoxoxoxoxo");
    score.Drums(crash, "X... | 3* . | x... | 3* .");

    // First with fingers only, then everybody.
    score.Section(sunny);
    score.Melody(mallet.Louder(5), theme);
    score.Stabs(brass, "4* . | x..x............|..........x..x..|x..x............|..........x..x..", 57);
    score.Broken(steel.Louder(-6), "....2.......1...|....1.......2...", 69);
    score.Broken(bell.Louder(1), "9.8.7.6.5.4.3.2.", 74);
    score.Bass(softBass, "4* 1-----8---5---8- | 4* .");
    score.Bass(pulseBass.Louder(1), "4* . | 1.....8.1..1..>. | 1.....8.1.5.8.>. | 1.....8.1..1..>. | 1.....8.1.5.8.>.");
    score.Drums(kick.Louder(-1), "4* . | X.....x.X.....x. | X.....x.X..x.... | X.....x.X.....x. | X.....x.X...x.x.");
    score.Drums(clap.Louder(1), "4* ............x... | 3* ....x.......x... | ....x.......x.xx");
    score.Drums(conga, "x.oxo.x.o.oxx.xo");
    score.Drums(shaker.Louder(2), "xoxoxoxoxoxoxoxo");
    score.Drums(tom, "7* . | ........x.x.XxXX");
    return score;
}

}  // namespace Art
