#include "Music.hpp"

#include <cmath>

#include "synth/Loudness.hpp"

namespace Art {

// Quieter than what happens in front of it.
std::vector<Piece> Music() {
    constexpr float battle = 0.5f;
    return {
        {"music_hangar", -22, 1, HangarMusic},           {"music_coast", -21, battle, CoastMusic},
        {"music_desert", -21, battle, DesertMusic},      {"music_ice", -21, battle, IceMusic},
        {"music_city", -21, battle, CityMusic},          {"music_boss", -20, battle, BossMusic},
        {"music_boss_late", -20, battle, LateBossMusic}, {"music_surprise", -21, battle, SurpriseMusic},
        {"music_endless", -21, battle, EndlessMusic},    {"music_victory", -20, 1, VictoryMusic},
        {"music_defeat", -22, 1, DefeatMusic},
    };
}

Sound Render(const Piece& piece) {
    Sound sound = piece.write().Mix();
    if (piece.clear < 1) Hollow(sound, 3200, piece.clear, Ends::loop);
    sound.Scale(std::pow(10.f, (piece.loudness - LoudnessOf(sound)) / 20));
    Limit(sound, 0.8f, Ends::loop);
    return sound;
}

}  // namespace Art
