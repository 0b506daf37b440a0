#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

// The motif, home at last.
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

    score.Section("D D");  // rings out
    return score;
}

// The motif doesn't get up again, but the chord leaves the door open.
Score DefeatMusic() {
    Score score(84, {.seconds = 3, .bright = 3000, .size = 1.4f});
    score.Section("Bm G Em7,Gmaj7");
    score.Melody(keys, "F#4 B4 F#5 - - E5 D5 - | B4 - D5 - - - - - | G4 - E4 - F#4 - A4 -");
    score.Chords(strings.Louder(-4), 52);
    score.Bass(softBass, "1-------");
    score.Drums(drum.Louder(-6), "X...|X...|..X.");

    score.Section("G G");
    return score;
}

}  // namespace Art
