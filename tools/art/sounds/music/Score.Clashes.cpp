#include <algorithm>
#include <array>
#include <cmath>

#include "Score.hpp"

namespace Art {

namespace {

int NumberOf(float pitch) { return int(std::lround(69 + 12 * std::log2(pitch / 440))); }

std::string NameOf(int number) {
    static constexpr std::array<const char*, 12> names = {"C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"};
    return names[size_t(number % 12)] + std::to_string(number / 12 - 1);
}

}  // namespace

std::vector<std::string> Score::Clashes() const {
    std::vector<std::string> clashes;
    auto add = [&](double time, const std::string& text) {
        int sixteenth = int(std::lround(time / bar_ * 16));
        clashes.push_back("bar " + std::to_string(sixteenth / 16 + 1) + ", sixteenth " + std::to_string(sixteenth % 16 + 1) + ": " + text);
    };
    const double passing = bar_ / 8 + 0.01;
    std::vector<Note> notes;
    for (const Line& line : lines_) {
        if (line.isMelody) notes.insert(notes.end(), line.notes.begin(), line.notes.end());
    }
    for (const Note& note : notes) {
        int number = NumberOf(note.pitch);
        for (const Chord& chord : chords_) {
            double together = std::min(note.start + note.length, chord.start + chord.length) - std::max(note.start, chord.start);
            if (together < passing) continue;
            auto has = [&](int wanted) { return std::ranges::any_of(chord.notes, [=](int known) { return (known - wanted) % 12 == 0; }); };
            if (!has(number) && has(number - 1)) add(std::max(note.start, chord.start), NameOf(number) + " above the chord's " + NameOf(number - 1));
        }
        for (const Note& other : notes) {
            double together = std::min(note.start + note.length, other.start + other.length) - std::max(note.start, other.start);
            int distance = number - NumberOf(other.pitch);
            if (together > passing && distance > 0 && distance % 12 == 1)
                add(std::max(note.start, other.start), NameOf(number) + " and " + NameOf(NumberOf(other.pitch)));
        }
    }
    return clashes;
}

}  // namespace Art
