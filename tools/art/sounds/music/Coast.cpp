#include "Instruments.hpp"
#include "Music.hpp"

namespace Art {

using namespace Instruments;

namespace {

void DriveOn(Score& score) {
    score.Drums(kick, "X...x...x...x...|X...x...x...x.x.");
    score.Drums(snare, "3* ....X.......X... | ....X..o....X.xx");
    score.Drums(hat, "x.o.x.o.x.o.x.oo");
    score.Drums(openHat, "..x...x...x...x.");
}

}  // namespace

// The first world: low over the water, sun in the back.
Score CoastMusic() {
    Score score(140, {.seconds = 1.6f, .bright = 4500, .size = 1});
    constexpr auto minor = "Bm G D A Bm G D A";
    constexpr auto theme =
        "F#4 B4 F#5 - - E5 D5 - | B4 - D5 - - - - - | F#4 A4 F#5 - - E5 D5 - | C#5 - E5 - - - C#5 - |"
        "F#4 B4 F#5 - - G5 F#5 - | D5 - G5 - - - F#5 G5 | A5 - - F#5 D5 - F#5 - | E5 - - - C#5 - - -";
    constexpr auto running = "0121312131213121";
    constexpr auto eighths = "1.1.8.1.1.1.8.>.";

    score.Section(minor);
    score.Melody(lead, theme);
    score.Broken(pluck, running, 59);
    score.Chords(pad.Louder(-2), 57);
    score.Bass(bass, eighths);
    score.Drums(crash, "X... | 7* .");
    DriveOn(score);

    score.Section(minor);
    score.Melody(lead, theme);
    score.Melody(strings, "D5 - | G4 B4 | A4 - | A4 C#5 | D5 - | B4 D5 | D5 F#5 | C#5 A4");
    score.Broken(pluck, running, 59);
    score.Stabs(brass.Louder(-5), "x..x..x.........", 57);
    score.Bass(bass, eighths);
    DriveOn(score);

    // Above the clouds.
    score.Section("Em F#m G A Em F#m G A");
    score.Melody(keys,
                 "B4 E5 B5 - - A5 G5 - | F#5 - A5 - - - - - | B4 D5 B5 - - A5 G5 - | E5 - C#5 - - - - - |"
                 "B4 E5 B5 - - C#6 B5 - | A5 - F#5 - - - - - | G5 - A5 - B5 - D6 - | C#6 - - - E6 - - -");
    score.Chords(pad.Louder(3), 57);
    score.Broken(pluck.Louder(-2), running, 64);
    score.Bass(bass.Louder(-2), "1---------------");
    score.Drums(kick.Louder(-3), "4* X............... | X.......X....... | X.......X....... | X...X...X...X... | X...X...X...X...");
    score.Drums(hat, "....x.......x...");
    score.Drums(snare.Louder(-3), "6* . | o...o...o...o... | x.x.x.x.xxxxXXXX");

    constexpr auto chorus = "G A Bm D G A Bm Bm";
    constexpr auto high =
        "D5 - - G5 - - B5 - | A5 - - - E5 - - - | F#5 - - B5 - - D6 - | A5 - - - F#5 - - - |"
        "B5 - - A5 - - G5 - | A5 - - G5 - - E5 - | F#5 - - - - - B4 C#5 | D5 - - C#5 - - B4 -";
    for (bool second : {false, true}) {
        score.Section(chorus);
        score.Melody(lead.Louder(1), high);
        score.Melody(strings, second ? "B4 D5 | C#5 E5 | D5 F#5 | F#5 D5 | D5 G5 | E5 C#5 | D5 - | F#5 -" : "B4 - | C#5 - | D5 - | F#5 - | D5 - | E5 - | D5 - | F#5 -");
        score.Chords(pad, 57);
        score.Broken(pluck, second ? "0132435231423121" : running, 62);
        score.Bass(bass, "1..1..1.1..1..8.");
        score.Drums(crash, "X... | 3* . | x... | 3* .");
        DriveOn(score);
    }

    // Down again; the last bar runs into the first.
    score.Section("Bm G D A Bm G A A");
    score.Broken(pluck.Louder(5), "0.3.2.3.1.3.2.4.", 59);
    score.Stabs(brass, "x..x..x.........|................", 54);
    score.Melody(strings.Louder(-2), "F#5 - | D5 - | F#5 - | E5 - | F#5 - | G5 - | E5 A5 | C#6 -");
    score.Bass(bass, eighths);
    score.Drums(kick, "X...x...x...x...");
    score.Drums(clap, "....x.......x...");
    score.Drums(hat, "x.o.x.o.x.o.x.oo");
    score.Drums(tom, "3* . | ..........x.x.xx | 3* . | x..x..x.x.xxX.X.");

    return score;
}

}  // namespace Art
