#include "Music.hpp"

#include <cmath>

#include "synth/Loudness.hpp"

namespace Art {

// Quieter than what happens in front of it.
std::vector<Piece> Music() {
    return {
        {"music_hangar", Ends::loop, -25, HangarMusic},   {"music_coast", Ends::loop, -24, CoastMusic},   {"music_boss", Ends::loop, -23, BossMusic},
        {"music_victory", Ends::open, -20, VictoryMusic}, {"music_defeat", Ends::open, -23, DefeatMusic},
    };
}

Sound Render(const Piece& piece) {
    Sound sound = piece.play();
    if (piece.ends == Ends::open) sound.TrimEnd();
    sound.Scale(std::pow(10.f, (piece.loudness - LoudnessOf(sound)) / 20));
    Limit(sound, 0.8f, piece.ends);
    return sound;
}

}  // namespace Art
