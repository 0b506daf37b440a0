#include "foundation/helpers/RK4.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

RK4::Derivative RK4::evaluate(const State& initial, float dt, const Derivative& d) const { /* NOT BUILT YET */
    throw std::logic_error("RK4::evaluate");
}
RK4::State RK4::integrate(const State& from, float dt) const { /* NOT BUILT YET */
    throw std::logic_error("RK4::integrate");
}

}  // namespace Kestrune::Common
