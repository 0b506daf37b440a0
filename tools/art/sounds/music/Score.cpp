#include "Score.hpp"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <stdexcept>

#include "synth/Loudness.hpp"
#include "synth/Pitch.hpp"
#include "synth/Random.hpp"

namespace Art {

namespace {

std::vector<std::string> Split(std::string_view text, char at) {
    std::vector<std::string> parts;
    std::istringstream stream{std::string(text)};
    for (std::string part; std::getline(stream, part, at);) {
        if (part.find_first_not_of(' ') != std::string::npos) parts.push_back(part);
    }
    return parts;
}

std::vector<std::string> Bars(std::string_view text) {
    std::vector<std::string> bars;
    for (const std::string& part : Split(text, '|')) {
        size_t star = part.find('*');
        bars.insert(bars.end(), star == std::string::npos ? 1 : size_t(std::stoi(part)), part.substr(star + 1));
    }
    return bars;
}

std::vector<std::string> Letters(const std::string& text) {
    std::vector<std::string> letters;
    for (char letter : text) {
        if (letter != ' ') letters.emplace_back(1, letter);
    }
    return letters;
}

// Semitones above the root.
std::vector<int> Intervals(std::string_view kind) {
    struct Kind {
        std::string_view name;
        std::vector<int> notes;
    };
    static const Kind kinds[] = {
        {"", {0, 4, 7}},         {"m", {0, 3, 7}},        {"5", {0, 7}},        {"7", {0, 4, 7, 10}}, {"maj7", {0, 4, 7, 11}}, {"m7", {0, 3, 7, 10}},
        {"add9", {0, 2, 4, 7}},  {"madd9", {0, 2, 3, 7}}, {"6", {0, 4, 7, 9}},  {"sus4", {0, 5, 7}},  {"sus2", {0, 2, 7}},     {"dim", {0, 3, 6}},
        {"maj9", {0, 2, 4, 11}}, {"m9", {0, 2, 3, 10}},   {"9", {0, 2, 4, 10}}, {"m6", {0, 3, 7, 9}}, {"dim7", {0, 3, 6, 9}},
    };
    for (const Kind& known : kinds) {
        if (known.name == kind) return known.notes;
    }
    throw std::runtime_error("no chord: " + std::string(kind));
}

int RootOf(std::string_view name) { return NoteNumber(std::string(name) + "4") % 12; }

}  // namespace

Part Part::Louder(float decibels) const {
    Part part = *this;
    part.loudness += decibels;
    return part;
}

Part Part::Higher(int octaves) const {
    Part part = *this;
    for (Tone& tone : part.tones) tone.pitch.from = std::ldexp(tone.pitch.from, octaves);
    return part;
}

Score::Chord Score::ReadChord(std::string_view name) const {
    size_t slash = name.find('/');
    std::string_view upper = name.substr(0, slash);
    size_t letters = upper.size() > 1 && (upper[1] == '#' || upper[1] == 'b') ? 2 : 1;
    int root = RootOf(upper.substr(0, letters)) + shift_;
    Chord chord{0, 0, slash == std::string_view::npos ? root : RootOf(name.substr(slash + 1)) + shift_, Intervals(upper.substr(letters))};
    for (int& note : chord.notes) note += root;
    return chord;
}

void Score::Section(std::string_view chords) {
    firstBar_ += bars_;
    bars_ = 0;
    for (const std::string& bar : Split(chords, ' ')) {
        std::vector<std::string> names = Split(bar, ',');
        for (size_t i = 0; i < names.size(); i++) {
            Chord chord = ReadChord(names[i]);
            chord.length = bar_ / double(names.size());
            chord.start = (firstBar_ + bars_) * bar_ + double(i) * chord.length;
            chords_.push_back(chord);
        }
        bars_++;
    }
}

std::vector<Score::Step> Score::Steps(std::string_view text, bool letters) const {
    std::vector<std::string> bars = Bars(text);
    std::vector<Step> steps;
    for (int i = 0; i < bars_; i++) {
        const std::string& bar = bars[size_t(i) % bars.size()];
        std::vector<std::string> tokens = letters ? Letters(bar) : Split(bar, ' ');
        if (16 % tokens.size() != 0 && 12 % tokens.size() != 0) throw std::runtime_error("miscounted bar: " + bar);
        double length = bar_ / double(tokens.size());
        for (size_t k = 0; k < tokens.size(); k++) {
            if (tokens[k] == "-" && !steps.empty()) {
                steps.back().length += length;
            } else {
                steps.push_back({tokens[k], Swung((firstBar_ + i) * bar_ + double(k) * length), length, k * 4 % tokens.size() == 0});
            }
        }
    }
    std::erase_if(steps, [](const Step& step) { return step.token == "." || step.token == "-"; });
    return steps;
}

double Score::Swung(double time) const {
    double sixteenths = time / bar_ * 16;
    bool isSecond = std::abs(std::remainder(sixteenths - 1, 2)) < 0.01;
    return isSecond ? time + swing_ * bar_ / 16 : time;
}

const Score::Chord& Score::ChordAt(double time) const {
    auto after = std::ranges::upper_bound(chords_, time + 1e-6, {}, &Chord::start);
    return *std::prev(after);
}

std::vector<int> Score::Within(const Chord& chord, int lowest) {
    std::vector<int> notes;
    for (int note : chord.notes) notes.push_back(lowest + ((note - lowest) % 12 + 12) % 12);
    std::ranges::sort(notes);
    return notes;
}

// From below or above, in the section's own scale. Nobody knows yet what follows the section: its last chord goes on to its first.
int Score::StepTowardsNext(double time, int lowest) const {
    auto first = std::ranges::lower_bound(chords_, firstBar_ * bar_ - 1e-6, {}, &Chord::start);
    auto next = std::ranges::upper_bound(chords_, time + 1e-6, {}, &Chord::start);
    auto rootOf = [=](const Chord& chord) { return lowest + ((chord.bass - lowest) % 12 + 12) % 12; };
    auto isInScale = [&](int note) {
        return std::any_of(first, chords_.end(),
                           [=](const Chord& chord) { return std::ranges::any_of(chord.notes, [=](int known) { return (known - note) % 12 == 0; }); });
    };
    int root = rootOf(*std::prev(next)), goal = rootOf(next == chords_.end() ? *first : *next);
    if (std::abs(goal - root) <= 2) return root + 7;  // the next root is a step away already
    int near = goal > root ? goal - 1 : goal + 1;
    return isInScale(near) ? near : 2 * near - goal;
}

void Score::Melody(const Part& part, std::string_view notes) {
    Line line{part, {}, true};
    for (const Step& step : Steps(notes, false)) {
        bool slides = step.token[0] == '~' && !line.notes.empty();
        float pitch = Frequency(float(NoteNumber(step.token.substr(step.token[0] == '~')) + shift_));
        line.notes.push_back({step.start, step.length, pitch, step.onBeat ? 1 : 0.85f, slides ? line.notes.back().pitch : 0});
    }
    lines_.push_back(line);
}

void Score::Chords(const Part& part, int lowest) {
    Line line{part, {}};
    for (const Chord& chord : chords_) {
        if (chord.start < firstBar_ * bar_ - 1e-6) continue;
        for (int note : Within(chord, lowest)) line.notes.push_back({chord.start, chord.length, Frequency(float(note)), 1});
    }
    lines_.push_back(line);
}

void Score::Broken(const Part& part, std::string_view pattern, int lowest) {
    Line line{part, {}};
    for (const Step& step : Steps(pattern, true)) {
        std::vector<int> notes = Within(ChordAt(step.start), lowest);
        size_t index = size_t(step.token[0] - '0');
        int note = notes[index % notes.size()] + 12 * int(index / notes.size());
        line.notes.push_back({step.start, step.length, Frequency(float(note)), step.onBeat ? 1 : 0.75f});
    }
    lines_.push_back(line);
}

void Score::Bass(const Part& part, std::string_view pattern, int lowest) {
    Line line{part, {}};
    for (const Step& step : Steps(pattern, true)) {
        int root = lowest + ((ChordAt(step.start).bass - lowest) % 12 + 12) % 12;
        int above = step.token == "5" ? 7 : step.token == "8" ? 12 : 0;
        int note = step.token == ">" ? StepTowardsNext(step.start, lowest) : root + above;
        line.notes.push_back({step.start, step.length, Frequency(float(note)), step.onBeat ? 1 : 0.85f});
    }
    lines_.push_back(line);
}

void Score::Stabs(const Part& part, std::string_view pattern, int lowest) {
    Line line{part, {}};
    for (const Step& step : Steps(pattern, true)) {
        for (int note : Within(ChordAt(step.start), lowest)) line.notes.push_back({step.start, step.length, Frequency(float(note)), 1});
    }
    lines_.push_back(line);
}

void Score::Drums(const Part& part, std::string_view pattern) {
    Line line{part, {}};
    for (const Step& step : Steps(pattern, true)) {
        line.notes.push_back({step.start, step.length, 1, step.token == "X" ? 1 : step.token == "x" ? 0.75f : 0.4f});
    }
    lines_.push_back(line);
}

Sound Score::Play(const Line& line, size_t length) const {
    Sound sound(length);
    Random hand(uint32_t(&line - lines_.data()) + 1);  // a player of its own for each line
    for (size_t index = 0; index < line.notes.size(); index++) {
        const Note& note = line.notes[index];
        float level = note.level * hand.Between(0.88f, 1.06f);
        double start = std::max(0.0, note.start + hand.Between(-1, 1) * line.part.loose);
        for (Tone tone : line.part.tones) {
            tone.pitch.from *= note.pitch;
            tone.pitch.to *= note.pitch;
            if (note.from > 0) tone.pitch = {tone.pitch.from * note.from / note.pitch, tone.pitch.from, 0.035f};
            tone.level *= level;
            tone.bright.from *= 0.6f + 0.4f * level;  // what is struck harder is brighter
            tone.pan = std::clamp(tone.pan + line.part.pan, -1.f, 1.f);
            tone.decay *= 1 + 0.015f * float(index % 5);  // no two strokes are quite alike
            if (tone.hold.level > 0) tone.hold.length = float(note.length) * 0.96f;
            sound.AddAround(Art::Play(tone), SamplesIn(start + tone.at));
        }
    }
    return sound;
}

// How far the other parts have to give way at each moment.
std::vector<float> Score::PushAt(size_t length) const {
    std::vector<float> push(length);
    for (const Line& line : lines_) {
        if (!line.part.pushes) continue;
        for (const Note& note : line.notes) {
            size_t at = SamplesIn(note.start), fade = SamplesIn(0.35);
            for (size_t i = 0; i < fade; i++) {
                float& value = push[(at + i) % length];
                value = std::max(value, note.level * std::min(1.f, float(i) / 200) * std::exp(-4 * float(i) / float(fade)));
            }
        }
    }
    return push;
}

Sound Score::Mix() const {
    size_t length = SamplesIn((firstBar_ + bars_) * bar_);
    std::vector<float> push = PushAt(length);
    Sound mix(length), toRoom(length), toEcho(length);
    for (const Line& line : lines_) {
        Sound sound = Play(line, length);
        if (line.part.chorus > 0) sound.Add(ChorusOf(sound, Ends::loop), 0, line.part.chorus);
        sound.Scale(std::pow(10.f, (line.part.loudness - 20 - LoudestMoment(sound)) / 20));
        for (size_t i = 0; i < length && line.part.duck > 0; i++) {
            sound.left[i] *= 1 - line.part.duck * push[i];
            sound.right[i] *= 1 - line.part.duck * push[i];
        }
        mix.Add(sound, 0);
        toRoom.Add(sound, 0, line.part.room);
        toEcho.Add(sound, 0, line.part.echo);
    }
    Sound echoes = EchoesOf(toEcho, float(bar_) * 3 / 16, 0.4f, Ends::loop);
    toRoom.Add(echoes, 0, 0.3f);
    mix.Add(echoes, 0);
    mix.Add(AnswerOf(room_, toRoom, Ends::loop), 0);
    return mix;
}

}  // namespace Art
