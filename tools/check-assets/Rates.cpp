// Guns that fire faster. A pause lasts whole frames, so a gun may gain nothing from a card, or far too much: here each card and
// skill is tried on each gun that it is for, in every order in which they can come.
#include <cmath>

#include "Checks.hpp"
#include "Values.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"

namespace Check {

namespace {

using BattleCore::EmittingSystemPreset;

constexpr float tolerance = 0.1f;  // how far the rate may be from what a step promises, as a share
constexpr float frame = 1 / 60.0f;

struct Gun {
    std::string pattern;
    float pause;   // between two volleys
    bool repeats;  // one shot without end; otherwise the pattern begins anew each time

    // Counted as emitters and patterns count.
    int Frames(float rate) const {
        int frames = 0;
        if (repeats)
            for (float left = pause / (1 + rate); left >= 0; left -= frame) ++frames;
        else
            for (float waited = 0; waited < pause / (1 + rate); waited += frame) ++frames;
        return frames;
    }
};

// What makes a gun faster step by step: cards of one kind, or a fighter's skill.
struct Belt {
    std::string name;
    std::vector<float> gains;
    size_t taken = 0;
};

// Tells of the first step that fails; false if there is one.
bool TryAllOrders(const Gun& gun, std::vector<Belt>& belts, float rate) {
    for (Belt& belt : belts) {
        if (belt.taken == belt.gains.size()) continue;
        const float gain = belt.gains[belt.taken];
        const float promised = gain / (1 + rate), real = float(gun.Frames(rate)) / float(gun.Frames(rate + gain)) - 1;
        if (real <= 0 || std::abs(real - promised) > tolerance) {
            const auto percent = [](float share) { return int32_t(std::lround(share * 100)); };
            Report("patterns/" + gun.pattern + ".jsonc", 0,
                   Format("at {0}% of its rate, \"{1}\" makes it {2}% faster instead of {3}%: choose another pause", percent(1 + rate), belt.name, percent(real),
                          percent(promised)));
            return false;
        }
        ++belt.taken;
        const bool isRight = TryAllOrders(gun, belts, rate + gain);
        --belt.taken;
        if (!isRight) return false;
    }
    return true;
}

// Cards and skills have the same members for what they change.
template <class Skill>
float GainOf(const Skill& skill, EmittingPartType part, bool repeats) {
    const float ofPart = repeats ? skill.shooterBuff.atkRate : skill.shooterBuff.loopRate;
    return (Contains(skill.emittingPart, part) ? ofPart : 0) + (repeats ? skill.attribute.atkRate : skill.attribute.loopRate);
}

std::vector<Belt> BeltsFor(const Tables& t, int32_t piece, EmittingPartType part, bool repeats) {
    std::vector<Belt> belts;
    for (const auto& card : t.skills) {
        const bool isForPiece = Contains(card.canUseEquipIds, piece) || Contains(card.canUseEquipIds, -1);
        const float gain = isForPiece ? GainOf(card, part, repeats) : 0;
        if (gain <= 0) continue;
        if (belts.empty() || belts.back().name != card.name) belts.push_back({card.name, {}});
        belts.back().gains.push_back(gain);
    }
    for (const auto& skill : t.fighterSkills)
        if (const float gain = GainOf(skill, part, repeats); gain > 0) belts.push_back({skill.name, {gain}});
    return belts;
}

void CheckGun(const Tables& t, const std::string& pattern, int32_t piece, EmittingPartType part) {
    const std::shared_ptr<EmittingSystemPreset> preset = pattern.empty() ? nullptr : EmittingSystemPreset::Load(pattern);
    if (!preset || preset->m_emitterQueues.empty()) return;
    const auto& entry = preset->m_emitterQueues.front();
    const bool repeats = entry.m_emitParam.m_bulletNum < 0;
    if (!preset->m_loop && !repeats) return;
    const Gun gun{pattern, repeats ? entry.m_emitParam.m_betweenDelay : entry.m_afterDelay, repeats};
    std::vector<Belt> belts = BeltsFor(t, piece, part, repeats);
    if (!TryAllOrders(gun, belts, 0)) return;
    for (const auto& talent : t.talents)
        for (const auto& level : talent.levels)
            if (level.pointEmitSpeed > 0 && !TryAllOrders(gun, belts, level.pointEmitSpeed)) return;
}

}  // namespace

void CheckRates(const Tables& t) {
    for (const auto& piece : t.equipment)
        for (const auto& place : t.places) {
            if (place.canEquipped != piece.compType) continue;
            const size_t count = std::min(place.affectedShooters.size(), piece.defaultEmittingPresets.size());
            for (size_t i = 0; i < count; ++i)
                if (place.affectedShooters[i] != EmittingPartType::Armor) CheckGun(t, piece.defaultEmittingPresets[i], piece.id, place.affectedShooters[i]);
        }
}

}  // namespace Check
