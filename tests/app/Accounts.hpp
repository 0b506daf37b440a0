// What the player owns, and what the screens say of it: both by the pictures under which things are shown.
#pragma once
#include <algorithm>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "NumbersIn.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Format.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Accounts {

using namespace Kestrune;

using Amounts = std::map<std::string, int64_t>;  // of what is there

inline std::string ToText(const Amounts& amounts) {
    std::string text;
    for (const auto& [picture, count] : amounts) text += Format(" {0}x {1}", count, picture);
    return text.empty() ? " nothing" : text;
}

inline Amounts Difference(const Amounts& now, const Amounts& before) {
    Amounts change = now;
    for (const auto& [picture, count] : before) change[picture] -= count;
    std::erase_if(change, [](const auto& item) { return item.second == 0; });
    return change;
}

inline Amounts Owned(const IUserDataProxy& player) {
    Amounts owned;
    const DataManager& tables = DataManager::Instance();
    for (const auto& [id, item] : tables.baseConfig->itemDic)
        if (ItemUtil::ToItemId(item.type) == id)
            if (const int32_t count = player.GetItemCount(item.type)) owned[item.iconRes] += count;
    EquipData::CompEntities pieces;
    player.GetOwnedEquipEntities(pieces);
    for (const auto& piece : pieces) ++owned[EquipExtension::GetIconRes(*piece)];
    GemData::GemEntities gems;
    player.GetOwnedGems(gems, true);
    for (const auto& gem : gems) ++owned[gem->GetIconRes()];
    for (const auto& [id, fighter] : tables.fighterConfig->defDic)
        if (player.GetFighterRecord(id)) ++owned[fighter.iconRes];
    return owned;
}

// A number that changes with whatever the player buys that isn't a thing: levels, stars, talents, entries.
inline int64_t Growth(const IUserDataProxy& player) {
    int64_t sum = 0;
    EquipData::CompEntities pieces;
    player.GetOwnedEquipEntities(pieces);
    for (const auto& piece : pieces) sum += 10000 + piece->level;
    GemData::GemEntities gems;
    player.GetOwnedGems(gems, true);
    for (const auto& gem : gems) sum += gem->level;
    for (const auto& [id, fighter] : DataManager::Instance().fighterConfig->defDic)
        if (const auto record = player.GetFighterRecord(id)) sum += record->level * 1000 + record->star * 100 + int64_t(record->starProgress * 10);
    for (const auto& [id, skill] : DataManager::Instance().talentConfig->talentSkillDic) sum += player.GetTalentSkillLevelValue(id);
    for (int32_t activity = 1; activity < 40; ++activity)
        if (const auto record = player.GetActivityRecord(activity)) sum += record->enterCount + 100 * record->purchasedCount;
    return sum;
}

// A number that changes whenever the player's record does; cheap enough for every frame.
inline int64_t RecordSum(const IUserDataProxy& player) {
    int64_t sum = Growth(player);
    for (int32_t type = 1; type < 200; ++type) sum = sum * 31 + player.GetItemCount(ItemType(type));
    return sum;
}

// --- What a screen says ---------------------------------------------------------------------------------------------

// The things in the cells of a place: each has its picture, and its count beside that or one level up. No count means one.
inline Amounts ThingsShownIn(const SceneObject& place) {
    Amounts things;
    place.Visit(false, [&](const SceneObject& object) {
        const auto* icon = object.Get<Image>();
        const std::string& name = object.name();
        const bool isPicture = name.ends_with("IconImage") || name.ends_with("IconImg") || name.ends_with("ItemImg") || name == "GemIcon" || name.starts_with("Back");
        if (!icon || !icon->enabled() || !icon->shownSprite() || !isPicture || icon->shownSprite()->name == "player_exp") return false;
        int64_t count = 1;
        const SceneObject* around = object.parent();
        for (int i = 0; i < 2 && around != place.parent(); ++i, around = around->parent())
            for (size_t k = 0; k < around->childCount(); ++k) {
                const auto* text = around->child(k).Get<Engine::Text>();
                if (!text || !(around->child(k).name().starts_with("Count") || around->child(k).name().starts_with("Back"))) continue;
                if (const auto numbers = NumbersIn(text->text); !numbers.empty()) count = numbers.back(), i = 2;
            }
        things[icon->shownSprite()->name] += count;
        return false;
    });
    std::erase_if(things, [](const auto& item) { return item.second == 0; });
    return things;
}

// The price on a button: each number that isn't crossed out. Of "48/11" it is the second one.
inline std::vector<int64_t> PriceIn(const SceneObject& place) {
    std::vector<int64_t> price;
    place.Visit(false, [&](const SceneObject& object) {
        const auto* text = object.Get<Engine::Text>();
        if (!text || object.name().starts_with("Orignal")) return false;
        if (const auto numbers = NumbersIn(text->text); !numbers.empty() && numbers.back() > 0) price.push_back(numbers.back());
        return false;
    });
    return price;
}

}  // namespace Accounts
