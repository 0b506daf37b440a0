/*
 * Reads the constants, sounds and player levels, and stops with a TableError if the constants
 * table is empty, before anything is changed.
 */
#include "config/tables/OtherConfig.hpp"

#include "config/GameConst.hpp"

namespace Kestrune::Data {

void OtherConfig::FromJson(const TableText& baseJson, const TableText& soundJson, const TableText& userLevelJson) {
    const std::vector<GameBaseConfig> base = ReadRows<GameBaseConfig>(baseJson);
    if (base.empty()) throw TableError(std::string(baseJson.name) + " has no row");
    GameConst::SetBaseConfig(base.front());

    ReadRowsById(soundDic, soundJson, &SoundTemplate::id);
    ReadRowsById(userLevelDic, userLevelJson, &UserLevelTemplate::level);
    maxUserLevel = 0;
    // Nothing is compared: the level that the map yields last becomes the maximum.
    for (const auto& [level, row] : userLevelDic) maxUserLevel = level;
}

}  // namespace Kestrune::Data
