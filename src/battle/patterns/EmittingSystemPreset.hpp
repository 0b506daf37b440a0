// A bullet pattern: entries that fire one after the other. One file a pattern, assets/patterns/<name>.jsonc, with the names
// of the records' members without "m_". There are no switches to write: an entry with "wayNum" is a fan, one with "warningParam" warns.
//   { "startDelay": 1, "fireEffect": { "soundClip": "enemy_shot" },
//     "emitterQueues": [
//       { "afterDelay": 1.5, "emitParam": { "bulletPrefab": "Bullets/EnemyRound", "bulletNum": 15, "bulletSpeed": 4,
//           "wayNum": 5, "distParam": { "betweenAngle": 12 }, "aimingParam": { "aimingPlayer": true } } } ] }
// A gun that never stops is a shot without end ("bulletNum": -1) in a pattern that doesn't loop.
// A pattern is loaded once and shared by all that play it: what is written into it counts for all.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "battle/patterns/EmitterParams.hpp"
#include "battle/patterns/EmittingUtil.hpp"
#include "battle/units/FireEffect.hpp"
#include "engine/animation/Clip.hpp"

namespace Kestrune::BattleCore {

class EmittingSystemPreset {
public:
    static std::shared_ptr<EmittingSystemPreset> Load(std::string_view name);  // "mantis_fan" or "DanmakuData/mantis_fan"; null if there is none
    static std::vector<std::string> Names();
    static void Forget();  // changed files are read again

    float m_atkAddition = 1;  // multiplies the attack of its bullets
    float m_startDelay = 0;
    EmittingUtil::AXIS m_axisMove = EmittingUtil::AXIS::X_AND_Z;
    bool m_inheritAngle = false;  // angles are counted from where the emit point looks
    FireEffect m_fireEffect;
    bool m_loop = true;
    bool m_atRandom = false;  // in any order, each entry once a round
    bool m_useEmitterAnimation = false;
    std::shared_ptr<const Clip> m_emitterAnimationClip;  // plays on the system whenever an entry begins
    std::vector<EmitterParams::EmitterQueue> m_emitterQueues;
    FIELDS(m_atkAddition, m_startDelay, m_axisMove, m_inheritAngle, m_fireEffect, m_loop, m_atRandom, m_useEmitterAnimation, m_emitterAnimationClip, m_emitterQueues)

    const std::string& name() const { return name_; }
    float bulletNumPerSec() const;  // an estimate; true for the player's weapons, whose damage is reckoned with it

    // These append what the pattern may fire or show, and what its blast bullets fire. The names are without folders.
    void GetUsedBulletPrefabs(std::vector<const BattleBullet*>& coll) const;
    void GetUsedBulletPrefabs(std::vector<std::string>& coll) const;
    void GetUsedEffectPrefabs(std::vector<const BattleEffect*>& coll) const;
    void GetUsedEffectPrefabs(std::vector<std::string>& coll) const;

private:
    std::string name_;
};

}  // namespace Kestrune::BattleCore
