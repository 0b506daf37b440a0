// Sounds and player levels; its first table also sets the game's constants.
#pragma once
#include <cstdint>
#include <string>

#include "config/Names.hpp"
#include "config/language/TableText.hpp"

namespace KRConfig {

struct SoundTemplate {
    enum Type { Music, PrioritySound, Sound };  // one with priority takes another's place when too many play

    int32_t id = 0;
    std::string res;  // the clip's path
    int32_t type = Music;
    FIELDS(id, res, type)
};

struct UserLevelTemplate {
    int32_t level = 0;
    int64_t requiredExp = 0;
    int32_t talentSkillPoint = 0;
    float offlinestars = 0;  // stars a minute of absence
    int32_t Rewarddiamond = 0;
    FIELDS(level, requiredExp, talentSkillPoint, offlinestars, Rewarddiamond)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class OtherConfig {
public:
    void FromJson(const TableText& baseJson, const TableText& soundJson, const TableText& userLevelJson);

    const SoundTemplate* GetSoundTemplate(int32_t id) const { return soundDic.Find(id); }
    const UserLevelTemplate* GetUserLevelTemplate(int32_t level) const { return userLevelDic.Find(level); }
    const UserLevelTemplate* GetMaxUserLevelTemplate() const { return userLevelDic.Find(maxUserLevel); }

    OrderedMap<int32_t, SoundTemplate> soundDic;
    OrderedMap<int32_t, UserLevelTemplate> userLevelDic;
    int32_t maxUserLevel = 0;
};

}  // namespace Kestrune::Data
