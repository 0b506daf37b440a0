// Bullet patterns: their mistakes, and what patterns can do but no file shows.
#include <algorithm>
#include <functional>

#include "Checks.hpp"
#include "Logged.hpp"
#include "Report.hpp"
#include "battle/bullets/RefractBullet.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"

using namespace Kestrune::BattleCore;

namespace Check {

namespace {

using Preset = EmittingSystemPreset;
using Param = EmitterParams::Param;
using Shift = EmitterParams::ShiftPattern;
using Homing = EmitterParams::HomingRestrictType;
using Turn = EmitterParams::TurnSpeedPattern;

struct Ability {
    const char* name;
    std::function<bool(const Preset&, const Param&)> isUsed;
};

const std::vector<Ability> abilities{
    {"begins later", [](const Preset& p, const Param&) { return p.m_startDelay > 0; }},
    {"turns with its gun", [](const Preset& p, const Param&) { return p.m_inheritAngle; }},
    {"plays once", [](const Preset& p, const Param&) { return !p.m_loop; }},
    {"plays its entries in any order", [](const Preset& p, const Param&) { return p.m_atRandom; }},
    {"moves its gun", [](const Preset& p, const Param&) { return p.m_useEmitterAnimation; }},
    {"fires without end", [](const Preset&, const Param& e) { return e.m_bulletNum < 0; }},
    {"accelerates to a limit", [](const Preset&, const Param& e) { return e.m_useMaxSpeed; }},
    {"slows down to a limit", [](const Preset&, const Param& e) { return e.m_useMinSpeed; }},
    {"holds the unit after a volley", [](const Preset&, const Param& e) { return e.m_releaseDuration > 0; }},
    {"ends after a time", [](const Preset&, const Param& e) { return e.m_lifeWay == EmitterParams::LifeWay::Time; }},
    {"ends after a way", [](const Preset&, const Param& e) { return e.m_lifeWay == EmitterParams::LifeWay::Travelled; }},
    {"changes its speed over its life", [](const Preset&, const Param& e) { return e.m_speedOverLTEnabled; }},
    {"changes its size over its life", [](const Preset&, const Param& e) { return e.m_sizeOverLTEnabled; }},
    {"changes its colour over its life", [](const Preset&, const Param& e) { return e.m_colorOverLTEnabled; }},
    {"changes its damage over its life", [](const Preset&, const Param& e) { return e.m_damageOverLTEnabled; }},
    {"leaves beside the gun", [](const Preset&, const Param& e) { return e.m_pos != 0; }},
    {"leaves from a place of its own", [](const Preset&, const Param& e) { return !e.m_emitRoot.empty(); }},
    {"turns from volley to volley", [](const Preset&, const Param& e) { return e.m_useShift && e.m_shiftParam.m_angle != 0; }},
    {"swings from side to side", [](const Preset&, const Param& e) { return e.m_useShift && e.m_shiftParam.m_anglePattern == Shift::Sin; }},
    {"gets faster from volley to volley", [](const Preset&, const Param& e) { return e.m_useShift && e.m_shiftParam.m_speed != 0; }},
    {"swings in speed", [](const Preset&, const Param& e) { return e.m_useShift && e.m_shiftParam.m_speedPattern == Shift::Sin; }},
    {"fans out", [](const Preset&, const Param& e) { return e.m_multiWay && e.m_distParam.m_betweenAngle != 0; }},
    {"fires in lanes", [](const Preset&, const Param& e) { return e.m_multiWay && e.m_distParam.m_betweenPos != 0; }},
    {"scatters", [](const Preset&, const Param& e) { return e.m_atRandom; }},
    {"aims at the player", [](const Preset&, const Param& e) { return e.m_aimTarget && e.m_aimingParam.m_aimingPlayer; }},
    {"takes a target for each bullet", [](const Preset&, const Param& e) { return e.m_aimTarget && e.m_aimingParam.m_lockTarget; }},
    {"flies a curve", [](const Preset&, const Param& e) { return e.m_useTurn && e.m_turnParam.m_accelerationSpeed != 0; }},
    {"flies in waves", [](const Preset&, const Param& e) { return e.m_useTurn && e.m_turnParam.m_speedPattern == Turn::Sin; }},
    {"homes in", [](const Preset&, const Param& e) { return e.m_useTurn && e.m_turnParam.m_speedPattern == Turn::Homing; }},
    {"homes in until it is passed", [](const Preset&, const Param& e) { return e.m_useTurn && e.m_turnParam.m_homingRestrictType == Homing::Range; }},
    {"homes in for a time", [](const Preset&, const Param& e) { return e.m_useTurn && e.m_turnParam.m_homingRestrictType == Homing::Time; }},
    {"is linked by lines", [](const Preset&, const Param& e) { return e.m_linkBullets; }},
    {"stays at its gun", [](const Preset&, const Param& e) { return e.m_useRestriction && e.m_restrictionParam.m_followEmitter; }},
    {"is a laser to a target", [](const Preset&, const Param& e) { return e.m_useRestriction && e.m_restrictionParam.m_targetedLaser; }},
    {"is a beam", [](const Preset&, const Param& e) { return e.m_useRestriction && e.m_restrictionParam.m_allInLine; }},
    {"warns before a shot", [](const Preset&, const Param& e) { return e.m_useWarning && !e.m_warningParam.m_warningAlways; }},
    {"warns before each volley", [](const Preset&, const Param& e) { return e.m_useWarning && e.m_warningParam.m_warningAlways; }},
};

void ReportIn(const Preset& preset, std::string_view problem) { Report("patterns/" + preset.name() + ".jsonc", 0, problem); }

// Size and colour over a bullet's life change only what its template lists for that.
void CheckLifeEffects(const Preset& preset) {
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues) {
        const Param& param = entry.m_emitParam;
        const Kestrune::BattleBullet* bullet = param.m_bulletPrefab.get();
        if (!bullet) continue;
        const auto expect = [&](bool isListed, const char* change) {
            if (!isListed) ReportIn(preset, bullet->object().name() + change);
        };
        expect(!param.m_sizeOverLTEnabled || !bullet->m_LifeEffectGroup.transforms.empty(), " can't change its size: m_LifeEffectGroup has no transforms");
        expect(!param.m_colorOverLTEnabled || !bullet->m_LifeEffectGroup.renderers.empty(), " can't change its colour: m_LifeEffectGroup has no renderers");
    }
}

// A jump locks a bullet to whom it leaves, and one that locks on hits nobody else: it would never hurt the next.
void CheckJumps(const Preset& preset) {
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues) {
        const Param& param = entry.m_emitParam;
        const bool locksOn = param.m_aimTarget && param.m_aimingParam.m_lockTarget;
        if (locksOn && dynamic_cast<const Kestrune::Obj::RefractBullet*>(param.m_bulletPrefab.get()))
            ReportIn(preset, param.m_bulletPrefab->object().name() + " jumps from one to the next: it can't lock on as well");
    }
}

// A pattern that plays once ends with its last entry's pause; without one at once, in the middle of the shot. A loop without any
// pause never begins.
void CheckPauses(const Preset& preset) {
    const auto hasPause = [](const EmitterParams::EmitterQueue& entry) { return entry.m_afterDelay > 0; };
    const std::vector<EmitterParams::EmitterQueue>& entries = preset.m_emitterQueues;
    if (entries.empty()) return;
    if (!preset.m_loop && !hasPause(entries.back())) ReportIn(preset, "it ends before its last shot: that needs an afterDelay too");
    if (preset.m_loop && std::ranges::none_of(entries, hasPause)) ReportIn(preset, "it never shoots: an entry needs an afterDelay");
}

// An entry that still shoots when its turn comes again misses that turn.
void CheckTurns(const Preset& preset) {
    if (!preset.m_loop) return;
    constexpr float frame = 1 / 60.0f;  // a delay ends with a frame
    float round = 0;
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues) round += entry.m_afterDelay;
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues) {
        const Param& param = entry.m_emitParam;
        const EmitterParams::RangeFloat& random = param.m_randomParam.m_delayRange;
        const float delay = param.m_betweenDelay + (param.m_atRandom && !param.m_multiWay ? (random.min + random.max) / 2 : 0) + frame;
        const int32_t delays = (param.m_bulletNum - 1) / (param.m_multiWay ? std::max(param.m_wayNum, 1) : 1);
        if (float(delays) * delay > round) ReportIn(preset, "it still shoots when it shall begin again, and misses that turn: it needs a longer afterDelay");
    }
}

void CheckBulletNum(const Preset& preset) {
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues)
        if (entry.m_emitParam.m_bulletNum == 0) ReportIn(preset, "an entry has no bulletNum, and shoots nothing");
}

}  // namespace

void CheckPatterns() {
    std::vector<std::shared_ptr<Preset>> presets;
    ReportLogged([&presets] {
        for (const std::string& name : Preset::Names()) presets.push_back(Preset::Load(name));
    });
    for (const auto& preset : presets) {
        CheckLifeEffects(*preset);
        CheckJumps(*preset);
        CheckPauses(*preset);
        CheckTurns(*preset);
        CheckBulletNum(*preset);
    }
    const auto isShown = [&presets](const Ability& ability) {
        for (const auto& preset : presets)
            for (const EmitterParams::EmitterQueue& entry : preset->m_emitterQueues)
                if (ability.isUsed(*preset, entry.m_emitParam)) return true;
        return false;
    };
    for (const Ability& ability : abilities)
        if (!isShown(ability)) Report("patterns", 0, std::string("no pattern ") + ability.name);
}

}  // namespace Check
