// The gems' tables.
#pragma once
#include <cstdint>

#include "config/language/TableText.hpp"
#include "config/tables/GemData.hpp"

namespace KRConfig {

namespace GemData = Kestrune::Data::GemData;

class GemConfig {
public:
    static constexpr int32_t GROUP_SLOT_COUNT = 2;
    static constexpr int32_t MERGE_NEEDS_COUNT = 3;
    static inline int32_t maxRating = 0;  // the highest level of any gem

    void FromJson(const TableText& gemDefJson, const TableText& gemGroupDefJson);

    // Both log an error without such a gem.
    const GemData::GemDef* GetGemDefById(int32_t id) const;
    const GemData::GemDef* GetGemDef(int32_t gemType, int32_t level) const;

    Engine::OrderedMap<int32_t, GemData::GemDef> gemDefDic;
    Engine::OrderedMap<int32_t, GemData::GemGroupDef> gemGoupDefDic;
};

}  // namespace KRConfig
