// Music as text. A score is written section by section; a section is a row of chords, and the parts play
// along with them. Bars are divided by "|"; what stands in a bar shares it evenly, "-" goes on, "." is a rest.
// "3* x" stands for three such bars; a text with fewer bars than its section is repeated.
//     Score score(120, {.seconds = 2});
//     score.Section("Dm Bb F C");
//     score.Melody(flute, "A4 - F4 G4 | ~A4 - - -");  // notes; "~" slides there from the one before
//     score.Bass(bass, "1..1..8>");                    // 1 the chord's root, 5 its fifth, 8 the octave, > a step before the next root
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
    float chorus = 0;      // how much is heard of a second and a third player, who are never quite in tune
    float loose = 0.005f;  // seconds that a note may come early or late: nobody plays like a clock
    float duck = 0;        // how far it gives way to the drum that pushes
    bool pushes = false;

    Part Louder(float decibels) const;
    Part Higher(int octaves) const;
};

class Score {
public:
    Score(float beatsPerMinute, const Room& room) : bar_(4 * 60 / beatsPerMinute), room_(room) {}

    void Swing(float share) { swing_ = share; }            // delays every second sixteenth by this share of its length
    void Transpose(int semitones) { shift_ = semitones; }  // all that follows is written in the old key and heard in the new one
    void Section(std::string_view chords);                 // one a bar, or two with a comma: "G Asus4,A"

    void Melody(const Part& part, std::string_view notes);
    void Chords(const Part& part, int lowest);  // held; the notes lie within the octave above the lowest
    void Broken(const Part& part, std::string_view pattern, int lowest);
    void Bass(const Part& part, std::string_view pattern, int lowest = 33);
    void Stabs(const Part& part, std::string_view pattern, int lowest);  // the whole chord, short
    void Drums(const Part& part, std::string_view pattern);

    Sound Mix() const;

    // Melody notes that rub against their chord or another melody for longer than in passing, as text.
    std::vector<std::string> Clashes() const;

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
        float from = 0;  // Hz; slides from there
    };
    struct Line {
        Part part;
        std::vector<Note> notes;
        bool isMelody = false;
    };
    struct Step {
        std::string token;
        double start, length;
        bool onBeat;
    };

    Chord ReadChord(std::string_view name) const;
    std::vector<Step> Steps(std::string_view text, bool letters) const;  // the steps of the whole section; held ones are joined
    const Chord& ChordAt(double time) const;
    int StepTowardsNext(double time, int lowest) const;
    static std::vector<int> Within(const Chord& chord, int lowest);
    double Swung(double time) const;
    Sound Play(const Line& line, size_t length) const;
    std::vector<float> PushAt(size_t length) const;

    double bar_;
    Room room_;
    double swing_ = 0;
    int shift_ = 0;
    int firstBar_ = 0, bars_ = 0;  // of the section
    std::vector<Chord> chords_;
    std::vector<Line> lines_;
};

}  // namespace Art
