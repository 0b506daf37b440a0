#include "battle/patterns/EmitterParams.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

float EmitterParams::RangeFloat::Draw() const { /* NOT BUILT YET */
    throw std::logic_error("EmitterParams::RangeFloat::Draw");
}

}  // namespace Kestrune::BattleCore
