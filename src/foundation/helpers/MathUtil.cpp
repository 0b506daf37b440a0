#include "foundation/helpers/MathUtil.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

int32_t MathUtil::RandomWithWeight(std::vector<int32_t>& weights) { /* NOT BUILT YET */
    throw std::logic_error("MathUtil::RandomWithWeight");
}
std::vector<int32_t> MathUtil::DistributeToInt(int32_t total, const std::vector<int32_t>& weights) { /* NOT BUILT YET */
    throw std::logic_error("MathUtil::DistributeToInt");
}

}  // namespace Kestrune
