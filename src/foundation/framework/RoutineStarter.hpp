// Runs routines for code that is no component; they go on when the scene changes.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Routine.hpp"
#include "engine/scene/Component.hpp"

namespace Tillgrove::Common {

class RoutineStarter {
public:
    static RoutineRef StartRoutine(Routine routine);

    // The hidden component that owns them, made at the first call.
    static Component& Inst();
};

}  // namespace Tillgrove::Common
