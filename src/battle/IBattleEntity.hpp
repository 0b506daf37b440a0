// A part of a unit that can be hit and aimed at, as bullets, emitters, links and pets see it.
#pragma once
#include <cstdint>

#include "battle/Names.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

class IBattleEntity {
public:
    virtual ~IBattleEntity() = default;
    virtual Transform& transform() const = 0;
    virtual Vector3 position() const = 0;
    virtual Vector3 positionInBattlePlane() const = 0;       // worked out once a frame at most
    virtual bool IsInBattleFrustum() const = 0;              // likewise
    virtual bool IsDestroy() const = 0;                      // no HP left
    uint32_t lease() const { return uint32_t(uniqueId()); }  // see Leased
    virtual int32_t uniqueId() const = 0;                    // a new one after each reuse
};

}  // namespace Kestrune::BattleCore
