// What of a map is known before its scene is there: assets/maps/<map>.jsonc. The scene's own surroundings say the rest.
#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune {

struct BattleMapData {
    int32_t id = 0;
    std::string sceneName;
    bool fog = false;
    Engine::Color fogColor;
    float fogStartDistance = 0, fogEndDistance = 0;
    FIELDS(id, sceneName, fog, fogColor, fogStartDistance, fogEndDistance)

    static std::optional<BattleMapData> Load(const std::string& mapSceneName);  // nothing, and logged, without such a map
};

}  // namespace Kestrune
