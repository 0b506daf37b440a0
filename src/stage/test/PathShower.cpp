#include "stage/test/PathShower.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(PathShower, Component)

void PathShower::SetDefPath(std::string_view json) { /* NOT BUILT YET */
    throw std::logic_error("PathShower::SetDefPath");
}
std::string PathShower::GetDefPath() const { /* NOT BUILT YET */
    throw std::logic_error("PathShower::GetDefPath");
}
void PathShower::DeletPath(int32_t index) { /* NOT BUILT YET */
    throw std::logic_error("PathShower::DeletPath");
}
void PathShower::RefreshSmoothPath() { /* NOT BUILT YET */
    throw std::logic_error("PathShower::RefreshSmoothPath");
}

}  // namespace Kestrune
