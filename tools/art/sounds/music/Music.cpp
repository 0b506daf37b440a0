#include "Music.hpp"

#include <cmath>

#include "synth/Loudness.hpp"

namespace Art {

// Quieter than what happens in front of it.
std::vector<Piece> Music() {
    constexpr float battle = 0.5f;
    return {
        {"music_hangar", Ends::loop, -25, 1, HangarMusic},           {"music_coast", Ends::loop, -24, battle, CoastMusic},
        {"music_desert", Ends::loop, -24, battle, DesertMusic},      {"music_ice", Ends::loop, -24, battle, IceMusic},
        {"music_city", Ends::loop, -24, battle, CityMusic},          {"music_boss", Ends::loop, -23, battle, BossMusic},
        {"music_boss_late", Ends::loop, -23, battle, LateBossMusic}, {"music_surprise", Ends::loop, -24, battle, SurpriseMusic},
        {"music_endless", Ends::loop, -24, battle, EndlessMusic},    {"music_victory", Ends::open, -20, 1, VictoryMusic},
        {"music_defeat", Ends::open, -23, 1, DefeatMusic},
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
