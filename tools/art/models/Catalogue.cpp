#include "Models.hpp"

namespace Art {

std::vector<ModelGroup> MakeAllModels() { return {{"fighters", false, MakeFighters()}}; }

}  // namespace Art
