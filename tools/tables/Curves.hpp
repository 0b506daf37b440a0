// How numbers grow in this game. Whoever wants it faster, slower or dearer changes them here or where they are used.
#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>

namespace Tables {

// With two digits that aren't zero, as prices are: 1234 becomes 1200.
inline int32_t RoundPrice(double value) {
    const double unit = value < 100 ? 1 : std::pow(10, std::floor(std::log10(value)) - 1);
    return int32_t(std::lround(value / unit) * std::lround(unit));
}

// Grows by the same factor with every step; step 0 has the first value.
struct Curve {
    double first;
    double factor;

    double At(double step) const { return first * std::pow(factor, step); }
    int32_t Price(int step) const { return RoundPrice(At(step)); }
};

// A price that follows what a player earns: it grows fast in the first weeks, and slowly from a step on.
struct BentCurve {
    Curve early;
    int bend;
    double lateFactor;

    int32_t Price(int step) const { return RoundPrice(early.At(std::min(step, bend)) * std::pow(lateFactor, std::max(0, step - bend))); }
};

// A level of enemies is a step of combat power. A fighter as strong as a stage asks has HP in proportion to its power, and
// its guns gain a little more; enemies grow by the same, so that a stage is as hard at its power as the first one is at its own.
// HP are small change: a shot of the first gun takes dozens of them, so that whole numbers tell what an upgrade adds.
inline constexpr Curve powerOfLevel{900, 1.115};
inline constexpr Curve enemyHp{9.3, 1.142};
inline constexpr Curve enemyAttack{0.7, 1.115};

// The deck of cards for a stage that asks for so much power: one for each world, and two for what comes after the campaign.
inline constexpr int32_t decks = 6;
constexpr int32_t DeckFor(double power) {
    int32_t deck = 1;
    for (const double next : {5000, 14000, 26000, 41000, 70000}) deck += power > next;
    return deck;
}

inline constexpr int fighterLevels = 40;
inline constexpr int equipmentRatings = 5;
inline constexpr int levelsInRating = 10;
inline constexpr int playerLevels = 60;
inline constexpr int battleLevels = 30;
inline constexpr int enemyLevels = 60;

}  // namespace Tables
