#include "foundation/components/FPSInfo.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(FPSInfo, Component)

void FPSInfo::ShowFPS(bool mShowFPS) { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::ShowFPS");
}
void FPSInfo::Awake() { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::Awake");
}
void FPSInfo::Update() { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::Update");
}
void FPSInfo::AddFPS(int32_t fpsValue) { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::AddFPS");
}
int32_t FPSInfo::GetAverageFPS() const { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::GetAverageFPS");
}
const char* FPSInfo::GetTextColor(int32_t value) { /* NOT BUILT YET */
    throw std::logic_error("FPSInfo::GetTextColor");
}

}  // namespace Kestrune
