#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

// Calm and hopeful: evening in the hangar, tomorrow we fly.
Score HangarMusic() {
    Score score(90, {.seconds = 2.6f, .bright = 4000, .size = 1.3f});
    constexpr auto theme =
        "A4 D5 A5 - - G5 F#5 - | C#5 - E5 - - - - - | A4 D5 B5 - - A5 F#5 - | D5 - F#5 - - - - - |"
        "B5 - A5 F#5 D5 - F#5 - | A5 - F#5 - D5 - E5 F#5 | G5 - F#5 E5 B4 - D5 - | E5 - - - - - . .";
    constexpr auto below = "D A/C# Bm7 D/A Gmaj7 D/F# Em7 Asus4,A";

    score.Section(below);
    score.Melody(keys, theme);
    score.Chords(pad, 55);
    score.Bass(softBass, "1-------");
    score.Broken(bell.Louder(-5), "....2...|......3.", 74);

    score.Section(below);
    score.Melody(flute, theme);
    score.Chords(pad, 55);
    score.Broken(keys.Louder(-7), "02431342", 57);
    score.Bass(softBass, "1--.1-5-|1--.1-8-");
    score.Drums(softKick, "X.....x.X.......");
    score.Drums(rim, "....x.......x..o");
    score.Drums(shaker, "x.o.x.o.x.o.x.oo");

    score.Section("G A F#m7 Bm7 G A D Asus4,A");
    score.Melody(flute,
                 "B4 D5 B5 - - A5 G5 - | E5 - A5 - - - - - | A5 - - F#5 E5 - C#5 - | D5 - - - F#5 - - - |"
                 "B4 D5 B5 - - A5 G5 - | C#6 - B5 - A5 - E5 - | F#5 - A5 - D6 - - - | D6 - - - C#6 - A5 -");
    score.Melody(strings.Louder(-3), "D4 - | E4 - | C#4 - | D4 - | D4 G4 | E4 A4 | F#4 A4 | D4 E4");
    score.Chords(pad, 55);
    score.Broken(pluck.Louder(-1), "0123234312343234", 62);
    score.Bass(softBass.Louder(1), "1--11-5-|1--11-8-");
    score.Drums(softKick.Louder(1), "X.....x.X..x....");
    score.Drums(clap.Louder(-7), "....x.......x...");
    score.Drums(shaker.Louder(1), "x.o.x.o.x.o.x.oo");
    score.Drums(crash.Louder(-6), "X... | 7* .");

    score.Section("D Gmaj7 D Gmaj7 Bm7 G Em7 Asus4,A");
    score.Melody(keys,
                 "A4 D5 A5 - - - . . | . . F#5 - D5 - - - | A4 D5 A5 - - - . . | . . B5 - A5 - - - |"
                 "F#5 - - - D5 - - - | G5 - - - B4 - D5 - | E5 - - - G5 - - - | A5 - - - - - E5 C#5");
    score.Melody(bell,
                 ". . . . . D6 A5 . | . . . . . . . . | . . . . . D6 A5 . | . . . . . . F#6 - |"
                 ". . D6 - . . . . | . . . . B5 - . . | . . . . . . B5 - | . . . . . . . .");
    score.Chords(pad.Louder(1), 55);
    score.Bass(softBass, "1-------");
    score.Drums(shaker.Louder(-2), "x...o...x...o...");

    return score;
}

}  // namespace Art
