// The battle's pickups, by their names below prefabs/Item/.
#pragma once
#include <string>
#include <string_view>

#include "battle/pickups/BattleItem.hpp"
#include "foundation/pools/ScenePool.hpp"

namespace Kestrune::BattleCore {

class ItemPool : public ScenePool<BattleItem, ItemPool> {
public:
    BattleItem* GetBattleItem(std::string_view resName);  // null without such a template
    void AddPrefabToList() {}

private:
    OrderedMap<std::string, Ref<SceneObject>> resDic;
};

}  // namespace Kestrune::BattleCore
