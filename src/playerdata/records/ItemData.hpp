// How many of which item, by the items' names on the wire. Written as an object of thirty fixed members, zeros included;
// items without such a member are neither sent nor received. What was read has only the counts that the text tells.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/Bundles.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Data::RmtUserData {

class ItemData {
public:
    OrderedMap<std::string, int32_t> dic;

    ItemData() = default;
    explicit ItemData(std::span<const ItemBundle> bundles) { FromItemBundlesOverwrite(bundles); }

    int32_t Get(std::string_view key) const;  // 0 for an absent one
    bool Has(ItemType type) const;
    void Set(std::string_view key, int32_t count) { dic[key] = count; }

    static std::span<const std::string_view> Names();  // of all that travel, in the order in which they are written

    // Leaves out counts below 1 and items without a name. Of two bundles of one type the later counts.
    void FromItemBundlesOverwrite(std::span<const ItemBundle> bundles);
    std::vector<ItemBundle> ToItemBundles() const;  // counts above 0 only

    // The same as an object that holds only the items there are: {"item_star":500}.
    std::string ToJson() const;
    void FromJsonOverwrite(std::string_view json);
};

bool FromJson(ItemData& to, const JsonValue& from);
JsonValue ToJson(const ItemData& from);

}  // namespace Kestrune::Data::RmtUserData
