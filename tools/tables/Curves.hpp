// How numbers grow in this game. Who wants it faster, slower or dearer changes them here or where they are used.
#pragma once
#include <cmath>
#include <cstdint>

namespace Tables {

// Grows by the same factor with every step; step 0 has the first value.
struct Curve {
    double first;
    double factor;

    double At(int step) const { return first * std::pow(factor, step); }
    int32_t Value(int step) const { return int32_t(std::lround(At(step))); }
    // With two digits that aren't zero, as prices are: 1234 becomes 1200.
    int32_t Price(int step) const {
        const double value = At(step);
        const double unit = value < 100 ? 1 : std::pow(10, std::floor(std::log10(value)) - 1);
        return int32_t(std::lround(value / unit) * std::lround(unit));
    }
};

// Enemies grow with the stages a little faster than a fighter that is only levelled, and a little slower than one whose
// owner also merges equipment, sets gems and learns talents.
inline constexpr Curve enemyHp{1, 1.066};
inline constexpr Curve enemyAttack{1, 1.055};

inline constexpr int fighterLevels = 40;
inline constexpr int equipmentRatings = 5;
inline constexpr int levelsInRating = 10;
inline constexpr int playerLevels = 60;
inline constexpr int battleLevels = 30;
inline constexpr int enemyLevels = 60;

}  // namespace Tables
