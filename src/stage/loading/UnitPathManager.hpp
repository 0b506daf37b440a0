// The ways that units fly, each measured once for the whole run and shared by all who follow it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Routine.hpp"

namespace Kestrune {

class UnitPathManager {
public:
    using Paths = std::vector<std::string>;

    // Loads countPerFrame paths a frame. A missing path is logged, and units that want it fly without one.
    Routine InitAsyncByNames(Ref<Transform> rootTrans, Paths names, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment);
    std::shared_ptr<const VertexPath> GetVertexPath(std::string_view pathRes) const;  // null if it wasn't loaded

private:
    OrderedMap<std::string, std::shared_ptr<const VertexPath>> vertexPathDic;
};

}  // namespace Kestrune
