#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

// The motif, home at last; then somebody opens a window, and it is told again at leisure.
Score VictoryMusic() {
    Score score(126, {.seconds = 2.4f, .bright = 4500, .size = 1.3f});
    score.Section("D A/C# Bm,G Asus4,A D");
    score.Melody(brass.Louder(2), "A4 D5 A5 - - G5 F#5 - | E5 - A5 - - - - - | A4 D5 B5 - D6 - B5 - | D6 - - - C#6 - E6 - | D6 - - - - - . .");
    score.Chords(strings, 57);
    score.Broken(bell.Louder(2), "0213|0213|0213|0213|0123456789......", 74);
    score.Bass(bass, "1-1-1-1-|1-1-1-1-|1-1-1-1-|1-1-1-1-|1-----..");
    score.Drums(drum, "X..x..x.|X..x..x.|X..x..x.|X.x.X.x.XxXxXXXX|X...");
    score.Drums(snare.Louder(-2), "....X.......X...|....X.......X...|....X.......X...|x.x.x.x.xxxxXXXX|....");
    score.Drums(crash.Louder(2), "X...|....|....|....|X...");

    score.Section("D G D/F# A Bm G Em7 A");
    score.Melody(keys,
                 "A4 D5 A5 - - - G5 F#5 | G5 - - - D5 - B4 - | A4 D5 F#5 - - - E5 D5 | E5 - - - C#5 - A4 - |"
                 "B4 F#5 B5 - - - A5 F#5 | G5 - - - D5 - B4 - | G4 B4 E5 - - - F#5 G5 | A5 - - - E5 - C#5 -");
    score.Chords(pad, 55);
    score.Broken(pluck.Louder(-2), "0.2.1.3.", 62);
    score.Bass(softBass, "1--.1-5-|1--.1-8-");
    score.Drums(softKick, "X.......x.......");
    score.Drums(rim, "....x.......x..o");
    score.Drums(shaker, "x.o.x.o.x.o.x.oo");

    score.Section("Bm F#m G D G D/F# Em7 Asus4,A");
    score.Melody(flute,
                 "F#5 - - - D5 - B4 - | A4 - C#5 - F#5 - - - | B5 - - - G5 - D5 - | A5 - - - F#5 - D5 - |"
                 "B4 D5 G5 - - - F#5 E5 | F#5 - - - A4 - D5 - | E5 - G5 - B5 - A5 G5 | A5 - - - - - E5 -");
    score.Melody(strings.Louder(-3), "D4 - | C#4 - | D4 - | F#4 - | G4 - | F#4 - | E4 G4 | D4 E4");
    score.Chords(pad, 55);
    score.Broken(pluck.Louder(-1), "0123234312343234", 62);
    score.Bass(softBass.Louder(1), "1--11-5-|1--11-8-");
    score.Drums(softKick.Louder(1), "X.....x.X..x....");
    score.Drums(clap.Louder(-7), "....x.......x...");
    score.Drums(shaker.Louder(1), "x.o.x.o.x.o.x.oo");
    score.Drums(rise.Louder(-4), "7* . | X");
    return score;
}

// The motif doesn't get up again, but the chord leaves the door open, and after a while one thinks of the next flight.
Score DefeatMusic() {
    Score score(84, {.seconds = 3, .bright = 3000, .size = 1.4f});
    score.Section("Bm G Em7,Gmaj7");
    score.Melody(keys, "F#4 B4 F#5 - - E5 D5 - | B4 - D5 - - - - - | G4 - E4 - F#4 - A4 -");
    score.Chords(strings.Louder(-4), 52);
    score.Bass(softBass, "1-------");
    score.Drums(drum.Louder(-6), "X...|X...|..X.");

    score.Section("D A/C# Bm G Em7 A Bm7 G,A");
    score.Melody(keys,
                 "F#4 A4 D5 - - - E5 F#5 | E5 - - - C#5 - A4 - | B4 D5 F#5 - - - E5 D5 | D5 - - - B4 - G4 - |"
                 "G4 B4 E5 - - - D5 B4 | C#5 - - - A4 - E4 - | D4 F#4 B4 - - - A4 F#4 | B4 - D5 - C#5 - E5 -");
    score.Melody(flute.Louder(-4), "3* . | . . B5 - D6 - B5 - | . | . . E5 - A5 - - - | . | .");
    score.Chords(pad, 52);
    score.Bass(softBass, "1-------|1---5---");
    score.Drums(softKick.Louder(-3), "4* . | X.......x.......");
    score.Drums(shaker.Louder(-3), "4* . | x...o...x...o...");
    return score;
}

}  // namespace Art
