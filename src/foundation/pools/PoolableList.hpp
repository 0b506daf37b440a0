// What a pool makes ahead, template by template.
#pragma once
#include <cstdint>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Record.hpp"

namespace Engine {
class SceneObject;
}

namespace Kestrune::Common {

struct PoolableItem {
    Ref<SceneObject> m_prefab;
    int32_t m_initialPoolNum = 0;
    int32_t m_maxPoolNum = 0;  // carried only: pools have no upper bound
    bool m_destroyOnRelease = false;
    FIELDS(m_prefab, m_initialPoolNum, m_maxPoolNum, m_destroyOnRelease)
};

struct PoolableList {
    std::vector<PoolableItem> list;
    FIELDS(list)
};

}  // namespace Kestrune::Common
