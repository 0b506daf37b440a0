// Marks on a map tile where a ground unit stands, and the ways it may go.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "battle/Names.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::Obj {

ENUM(LandUnitAIType, None, PathMove)

struct LandUnitAIParam {
    std::vector<Ref<Path>> movePaths;                                // each unit gets one of them at random
    std::vector<std::shared_ptr<const VertexPath>> moveVertexPaths;  // filled by the tile
    LandUnitAIType AIType = LandUnitAIType::None;                    // this and the next two are stored, but have no effect
    bool isLoop = false;
    LoopType loopType = LoopType::Yoyo;
    FIELDS(movePaths, AIType, isLoop, loopType)
};

class BattleUnitPlace : public Component {
public:
    int32_t m_PlaceId = 0;
    LandUnitAIParam m_AIParam;
    bool m_BattleUnitParent = false;  // the unit becomes a child of this place, and so moves with the tile
    FIELDS(m_PlaceId, m_AIParam, m_BattleUnitParent)

    int32_t placeId() const { return m_PlaceId; }
    LandUnitAIParam& AIParam() { return m_AIParam; }
};

}  // namespace Kestrune::Obj
