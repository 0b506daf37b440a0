// Tiles that belong to no map's scene, by their names below prefabs/Background/.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "battle/map/BackgroundTile.hpp"
#include "foundation/pools/ScenePool.hpp"

namespace Kestrune::BattleCore {

class BackgroundPool : public ScenePool<BackgroundTile, BackgroundPool> {
public:
    SceneObject* GetPrefab(std::string_view resName);
    BackgroundTile* GetTile(std::string_view resName);
    Routine CreatObjectsPool(std::vector<std::string> resNames, int32_t createNum);
    void ClearAllPrefabs();

private:
    OrderedMap<std::string, Ref<SceneObject>> resDic;
};

}  // namespace Kestrune::BattleCore
