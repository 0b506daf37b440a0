// Compiles the shaders that battles need while the loading screen shows.
#pragma once
#include <cstdint>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "engine/core/Routine.hpp"

namespace Kestrune::Common {

class ShaderHelper {
public:
    static Routine WarmUpAsync(IProgressCollection* progressColl, int32_t progressSegment);  // one collection a frame
};

}  // namespace Kestrune::Common
