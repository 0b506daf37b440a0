// The scrolling map, as the spawner of ground units sees it.
#pragma once
#include <vector>

#include "battle/map/BackgroundTile.hpp"
#include "stage/managers/ManagerEvents.hpp"

namespace Kestrune {

class IMapManager {
public:
    virtual ~IMapManager() = default;
    virtual ManagerEvents::TileChangedEvent& onMapTileChanged() = 0;
    virtual const std::vector<Ref<BackgroundTile>>& curTiles() const = 0;  // the nearest first
};

}  // namespace Kestrune
