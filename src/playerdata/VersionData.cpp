#include "playerdata/VersionData.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void VersionData::Init() { NotBuiltYet(); }
bool VersionData::IsNewUser() { NotBuiltYet(); }

}  // namespace Kestrune::Data
