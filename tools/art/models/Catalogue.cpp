#include "Models.hpp"

namespace Art {

std::vector<ModelGroup> MakeAllModels() {
    return {{"fighters", false, MakeFighters()}, {"companions", false, MakeCompanions()}, {"wasps", true, MakeWasps()},
            {"hammers", true, MakeHammers()},    {"shards", true, MakeShards()},          {"patrol", true, MakePatrol()},
            {"ground", true, MakeGroundUnits()}, {"bosses", true, MakeBosses()},          {"hangar", false, MakeHangar()}};
}

}  // namespace Art
