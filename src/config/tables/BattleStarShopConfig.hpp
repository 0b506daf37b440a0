// What the shop inside an infinite battle sells for battle stars.
#pragma once
#include <cstdint>
#include <string>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace KRConfig {

struct BattleStarShopDef {
    int32_t id = 0;
    std::string nameKey;
    bool isad = false;  // taken for a rewarded video instead of the price
    std::string icon;
    ItemRewardConf price;
    ItemRewardConf number;
    bool active = false;
    FIELDS(id, nameKey, isad, icon, price, number, active)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class BattleStarShopConfig {
public:
    void FromJson(const TableText& defJson) { ReadRowsById(BattleStarShopDefDic, defJson, &BattleStarShopDef::id); }
    const BattleStarShopDef* GetBattleStarShopDef(int32_t id) const { return BattleStarShopDefDic.Find(id); }

    OrderedMap<int32_t, BattleStarShopDef> BattleStarShopDefDic;
};

}  // namespace Kestrune::Data
