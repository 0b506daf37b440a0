#include "battle/patterns/EmittingSystemPreset.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

std::shared_ptr<EmittingSystemPreset> EmittingSystemPreset::Load(std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::Load");
}
std::vector<std::string> EmittingSystemPreset::Names() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::Names");
}
void EmittingSystemPreset::Forget() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::Forget");
}
float EmittingSystemPreset::bulletNumPerSec() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::bulletNumPerSec");
}
void EmittingSystemPreset::GetUsedBulletPrefabs(std::vector<const BattleBullet*>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::GetUsedBulletPrefabs");
}
void EmittingSystemPreset::GetUsedBulletPrefabs(std::vector<std::string>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::GetUsedBulletPrefabs");
}
void EmittingSystemPreset::GetUsedEffectPrefabs(std::vector<const BattleEffect*>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::GetUsedEffectPrefabs");
}
void EmittingSystemPreset::GetUsedEffectPrefabs(std::vector<std::string>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystemPreset::GetUsedEffectPrefabs");
}

}  // namespace Kestrune::BattleCore
