#include "battle/units/FireEffect.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

bool FireEffect::IsValid() const { /* NOT BUILT YET */
    throw std::logic_error("FireEffect::IsValid");
}

}  // namespace Kestrune::Obj
