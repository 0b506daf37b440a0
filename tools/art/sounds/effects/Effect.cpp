#include "Effect.hpp"

#include <cmath>

#include "synth/Loudness.hpp"
#include "synth/Pitch.hpp"

namespace Art {

namespace {

// A little higher and shorter, or lower and longer; hiss and crackle fall differently each time.
std::vector<Tone> TakeOf(std::vector<Tone> tones, int take) {
    constexpr float kPitches[] = {1, 1.05f, 0.955f};
    for (Tone& tone : tones) {
        float pitch = kPitches[take];
        tone.pitch.from *= pitch;
        tone.pitch.to *= pitch;
        tone.bright.from *= pitch;
        tone.decay /= pitch;
    }
    return tones;
}

}  // namespace

Effect Effect::Often() const {
    Effect effect = *this;
    effect.takes = 3;
    return effect;
}

Sound Render(const Effect& effect, int take) {
    Sound sound = Play(TakeOf(effect.tones, take));
    if (effect.wet > 0) sound.Add(AnswerOf(effect.room, sound, Ends::open), 0, effect.wet);
    sound.TrimEnd();
    float loudness = (LoudestMoment(sound) + LoudestMoment(ThroughPhone(sound))) / 2;
    sound.Scale(std::pow(10.f, (effect.loudness - loudness) / 20));
    Limit(sound, 0.85f, Ends::open);
    return sound;
}

std::vector<Tone> Notes(std::initializer_list<std::string_view> notes, float gap, const Tone& tone) {
    std::vector<Tone> tones;
    for (std::string_view note : notes) {
        Tone played = tone;
        played.pitch.from = Frequency(note);
        played.at += gap * float(tones.size());
        tones.push_back(played);
    }
    return tones;
}

std::vector<Tone> operator+(std::vector<Tone> tones, const std::vector<Tone>& more) {
    tones.insert(tones.end(), more.begin(), more.end());
    return tones;
}

}  // namespace Art
