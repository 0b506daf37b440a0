#include "foundation/helpers/ProgressCollection.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

void ProgressCollection::RegisterSegment(int32_t segment, float weight) { /* NOT BUILT YET */
    throw std::logic_error("ProgressCollection::RegisterSegment");
}
void ProgressCollection::SetProgress(int32_t segment, float value) { /* NOT BUILT YET */
    throw std::logic_error("ProgressCollection::SetProgress");
}
float ProgressCollection::GetTotalProgress() { /* NOT BUILT YET */
    throw std::logic_error("ProgressCollection::GetTotalProgress");
}
void ProgressCollection::Clear() { /* NOT BUILT YET */
    throw std::logic_error("ProgressCollection::Clear");
}

}  // namespace Kestrune::Common
