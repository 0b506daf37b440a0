#include "foundation/helpers/ShaderHelper.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

Routine ShaderHelper::WarmUpAsync(IProgressCollection* progressColl, int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("ShaderHelper::WarmUpAsync");
}

}  // namespace Kestrune::Common
