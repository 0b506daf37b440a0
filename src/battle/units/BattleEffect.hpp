// An effect from its pool. With particles it lives as long as they do; without, for its duration.
// The effect manager advances it and takes it back; see IEffectManager.
#pragma once
#include <string_view>

#include "battle/Names.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Obj {

class BattleEffect : public ReusableMono {
public:
    float m_Duration = 0;                   // seconds; below 0: endless, 0: as long as its particles
    Ref<BattleEffect> m_CloseEffectPrefab;  // follows when its time has run out
    FIELDS(m_Duration, m_CloseEffectPrefab)
    OPTIONAL(m_CloseEffectPrefab)

    void Play(float overridedDuration);  // 0: its own duration
    void PlayAnimation(std::string_view animation) { PlayLegacyAnimation(animation); }
    void Stop();
    virtual void UpdateState(float deltaTime);
    virtual void Clear();
    bool IsAlive() const;
    float duration() const { return overridedDuration != 0 ? overridedDuration : m_Duration; }

    float overridedDuration = 0;
    float timer = 0;          // seconds played
    bool isFinished = false;  // its time has run out
};

}  // namespace Kestrune::Obj
