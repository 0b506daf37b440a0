/*
 * Brings the text of the tables from the asset catalogue into memory and hands each one out by its
 * name. LoadAllConfig has to finish first: it opens the catalogue, fetches what carries the Config
 * label and fills contentDic. GetConfigText then looks a name up there and undoes the mixing only
 * on demand, with the result kept in unmixedDic. The pointers it returns lead into these two maps,
 * so they end with the loader.
 */
#include "config/ConfigLoader.hpp"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "config/language/CodingUtil.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/assets/AssetCatalog.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Trim.hpp"

namespace Kestrune::Data {

using Tillgrove::Common::CodingUtil;

// The span points into a static array, so it stays valid after the call. LoadAllConfig doesn't use
// this list; it goes by CONFIG_LABEL. The size has to follow the entries: too small doesn't
// compile, too large adds empty names at the end.
std::span<const std::string_view> ConfigLoader::allConfigKeys() {
    static constexpr std::array<std::string_view, 51> keys{
        "language",
        "game_base_config",
        "sound_config",
        "user_level_config",
        "item_def",
        "item_drop_def",
        "item_drop_group",
        "fighter_def",
        "fighter_extra_attr",
        "fighter_extra_skill",
        "talent_skill_config",
        "talent_def_config",
        "equip_comp_def",
        "equip_place_def",
        "equip_battle_levels",
        "battle_skill_def",
        "battle_skill_pool",
        "battle_skill_cost",
        "assist_skill_config",
        "ultimate_skill_def",
        "battle_equip_pool",
        "battle_equipupd_pool",
        "battle_skill_pool_config",
        "entity_property",
        "entity_property_levels",
        "emitter_buff",
        "stage_config",
        "infinite_stage_config",
        "stage_wave_config",
        "stage_wave_c2",
        "batch_group_config",
        "batch_factory_config",
        "batch_trigger_land_config",
        "batch_land_factory_config",
        "ai_config",
        "stage_level_config",
        "stage_rewards",
        "infinite_rewards",
        "open_chest_chance",
        "open_chest_config",
        "store",
        "purchase",
        "daily_gift_config",
        "activity_config",
        "seven_days_login_config",
        "battle_store",
        "daily_mission_def",
        "daily_mission_reward",
        "gem_def",
        "gem_group_def",
        "firebase_custom_event",
    };
    return keys;
}

Routine ConfigLoader::LoadAllConfig(IProgressCollection* progressCollection, int32_t progressSegment) {
    contentDic->Clear();
    co_await AssetCatalog::Open();
    Log::Info("[aa] Init complete.");
    Log::Info("[aa] Start loading local catalog.");
    co_await AssetCatalog::LoadList();

    const std::shared_ptr<AssetCatalog::Result> fetched = AssetCatalog::Fetch(CONFIG_LABEL);
    co_await fetched;
    if (!fetched->succeeded) throw std::runtime_error("[aa] Failed to download config file. " + fetched->error);
    if (progressCollection) progressCollection->SetProgress(progressSegment, 1);
    Log::Info("[aa] Download dependencies complete.");

    // The step holds its own share of the map, so a text that arrives after the loader is gone
    // still has a place to go. A name that comes twice keeps the later text.
    const auto add = [texts = contentDic](std::string_view name, const std::string& text) { (*texts)[name] = text; };
    const std::shared_ptr<AssetCatalog::Result> loaded = AssetCatalog::LoadTexts(CONFIG_LABEL, add);
    co_await loaded;
    if (!loaded->succeeded) throw std::runtime_error("[aa] Failed to load config texts. " + loaded->error);
    // Optional: without this entry validConfigCode keeps the value it had.
    if (const std::string* code = contentDic->Find("_config_code")) UserAttribute::validConfigCode = Trim(*code);
}

const std::string* ConfigLoader::GetConfigText(std::string_view key, bool skipDecrypt) {
    const std::string* text = contentDic->Find(key);
    if (!text) Log::Error(Format("<color=red>The config with key {0} was not found.</color>", key));
    if (!text || skipDecrypt) return text;
    // No result or an empty one means that the text is handed out as it was loaded. Otherwise the
    // unmixed copy is stored; asking for the same key again unmixes anew and overwrites it.
    const std::optional<std::string> unmixed = CodingUtil::CharXorDecrypt(*text, decryptKey);
    return unmixed && !unmixed->empty() ? &(unmixedDic[key] = *unmixed) : text;
}

}  // namespace Kestrune::Data
