// Music as text. A score is written section by section; a section is a row of chords, and the parts play
// along with them. Bars are divided by "|"; what stands in a bar shares it evenly, "-" goes on, "." is a rest.
// A text with fewer bars than its section is repeated.
//     Score score(120);
//     score.Section("Dm Bb F C");
//     score.Melody(flute, "A4 - F4 G4 | A4 - - -");  // notes
//     score.Bass(bass, "1..1..8.");                    // 1 the chord's root, 5 its fifth, 8 the octave
//     score.Broken(harp, "01234321");                  // the chord's notes from below
//     score.Drums(kick, "X...x...");                   // X loud, x normal, o soft
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "synth/Space.hpp"
#include "synth/Tone.hpp"

namespace Art {

// Who plays. The pitches of its tones are multiples of the note; a drum's are Hz.
struct Part {
    std::vector<Tone> tones;
    float loudness = 0;  // dB against the other parts, however few notes it has
    float pan = 0;
    float room = 0.2f, echo = 0;
    float duck = 0;  // how far it gives way to the drum that pushes
    bool pushes = false;

    Part Louder(float decibels) const;
};

class Score {
public:
    explicit Score(float beatsPerMinute) : bar_(4 * 60 / beatsPerMinute) {}

    void Section(std::string_view chords);  // one a bar, or two with a comma: "G Asus4,A"

    void Melody(const Part& part, std::string_view notes);
    void Chords(const Part& part, int lowest);  // held; the notes lie within the octave above the lowest
    void Broken(const Part& part, std::string_view pattern, int lowest);
    void Bass(const Part& part, std::string_view pattern, int lowest = 33);
    void Stabs(const Part& part, std::string_view pattern, int lowest);  // the whole chord, short
    void Drums(const Part& part, std::string_view pattern);

    Sound Mix(const Room& room, Ends ends) const;

private:
    struct Chord {
        double start, length;  // seconds
        int bass;              // 0 to 11
        std::vector<int> notes;
    };
    struct Note {
        double start, length;
        float pitch;  // Hz; 1 for drums
        float level;
    };
    struct Line {
        Part part;
        std::vector<Note> notes;
    };
    struct Step {
        std::string token;
        double start, length;
        bool onBeat;
    };

    static Chord ReadChord(std::string_view name);
    std::vector<Step> Steps(std::string_view text, bool letters) const;  // of the whole section, held ones joined
    const Chord& ChordAt(double time) const;
    static std::vector<int> Within(const Chord& chord, int lowest);
    Sound Play(const Line& line, size_t length, Ends ends) const;
    std::vector<float> PushAt(size_t length) const;

    double bar_;
    int firstBar_ = 0, bars_ = 0;  // of the section
    std::vector<Chord> chords_;
    std::vector<Line> lines_;
};

}  // namespace Art
