#include "Music.hpp"

#include <cmath>

#include "synth/Loudness.hpp"

namespace Art {

// Quieter than what happens in front of it.
std::vector<Piece> Music() {
    constexpr float battle = 0.5f;
    return {
        {"music_hangar", Ends::loop, -22, 1, HangarMusic},           {"music_coast", Ends::loop, -21, battle, CoastMusic},
        {"music_desert", Ends::loop, -21, battle, DesertMusic},      {"music_ice", Ends::loop, -21, battle, IceMusic},
        {"music_city", Ends::loop, -21, battle, CityMusic},          {"music_boss", Ends::loop, -20, battle, BossMusic},
        {"music_boss_late", Ends::loop, -20, battle, LateBossMusic}, {"music_surprise", Ends::loop, -21, battle, SurpriseMusic},
        {"music_endless", Ends::loop, -21, battle, EndlessMusic},    {"music_victory", Ends::open, -18, 1, VictoryMusic},
        {"music_defeat", Ends::open, -20, 1, DefeatMusic},
    };
}

Sound Render(const Piece& piece) {
    Sound sound = piece.write().Mix(piece.ends);
    if (piece.clear < 1) Hollow(sound, 3200, piece.clear, piece.ends);
    if (piece.ends == Ends::open) sound.TrimEnd();
    sound.Scale(std::pow(10.f, (piece.loudness - LoudnessOf(sound)) / 20));
    Limit(sound, 0.8f, piece.ends);
    return sound;
}

}  // namespace Art
