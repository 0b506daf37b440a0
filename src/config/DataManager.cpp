/*
 * Loads the tables, parses them into their holders and ties them to the player's record. Preinit
 * comes first and gives the proxy and the first texts; Init then runs InitConfigs, which fetches
 * through a ConfigLoader that exists only while the load lasts. That pointer doubles as the sign
 * that a load is going on, and configError_ carries the outcome to callers that wait. A load that
 * gets its texts builds new holders, so pointers to the old ones must not be kept across it.
 */
#include "config/DataManager.hpp"

#include <array>
#include <stdexcept>

#include "config/ConfigLoader.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/BattleStarShopConfig.hpp"
#include "config/tables/BattleUnitConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

DataManager& DataManager::Instance() {
    // Never deleted, so destructors of other static objects can still use it.
    static DataManager& inst = *new DataManager();  // lives until the end of the program
    return inst;
}

// Holders are made here too, so the public pointers can be followed before any table is loaded.
DataManager::DataManager() { CreateHolders(); }
// Defined here and not in the header, where the holders' types are only declared: unique_ptr needs
// the full types to delete them.
DataManager::~DataManager() = default;

// The record is static, so a test's own DataManager shares it. Register it before Preinit, which
// is where the proxy is made.
void DataManager::RegisterPlayerRecord(std::shared_ptr<IPlayerRecord> record) { playerRecord = std::move(record); }

IUserDataProxy& DataManager::userDataProxy() const {
    if (!proxy_) throw std::logic_error("there is no player record yet");
    return *proxy_;
}

// --- Start-up ----------------------------------------------------------------------------------

void DataManager::Preinit() {
    // Comes before the texts, because InitLocalization asks CurrLanguage, which reads the record
    // through the proxy.
    if (playerRecord) proxy_ = playerRecord->CreateProxy();
    InitLocalization();
}

Routine DataManager::Init(IProgressCollection* progressCollection, int32_t progressSegment) {
    Log::Info(Format("--User group:{0}--", UserAttribute::GetGroup()));
    if (playerRecord) versionData = playerRecord->CreateVersionData();
    // Taken before InitConfigs, which sets configLoader and clears it again. A call that comes
    // during a load finds it set, waits for the tables and skips InitProxy, so two overlapping
    // calls run InitProxy once.
    const bool isFirst = !configLoader;
    if (co_await InitConfigs(progressCollection, progressSegment) != RoutineEnd::Done) throw std::runtime_error("the tables couldn't be read");
    if (isFirst && playerRecord && proxy_) playerRecord->InitProxy(*proxy_, setNetWaitingView, showHintMessage);
}

Routine DataManager::InitConfigs(IProgressCollection* progressCollection, int32_t progressSegment) {
    if (configLoader) {  // the tables are being loaded already: a second caller waits for the same result
        while (configLoader) co_await NextFrame();
        if (!configError_.empty()) throw std::runtime_error(configError_);
        co_return;
    }
    // Set in advance, so that a failed fetch has its reason ready; a parsing error replaces it and
    // success clears it.
    configError_ = "the tables couldn't be fetched";
    configLoader = std::make_unique<ConfigLoader>(GameConst::GetDK());
    // The deleter runs whether this routine ends by return or by exception. Resetting configLoader
    // releases the waiting callers and lets a later call start a new load.
    const std::unique_ptr<DataManager, void (*)(DataManager*)> atEnd(this, [](DataManager* data) { data->configLoader = nullptr; });
    if (co_await configLoader->LoadAllConfig(progressCollection, progressSegment) != RoutineEnd::Done) throw std::runtime_error(configError_);

    // Comes after the fetch, so a failed fetch leaves the earlier holders in place. Parsing then
    // starts with holders that have no rows from an earlier load.
    CreateHolders();
    try {
        ParseConfigs();
        InitLanguageTable();
    } catch (const std::exception& error) {
        configError_ = error.what();
        // Passed on so that this routine fails too; the waiting callers learn of it from
        // configError_.
        throw;
    }
    configError_.clear();
}

void DataManager::CreateHolders() {
    otherConfig = std::make_unique<OtherConfig>();
    baseConfig = std::make_unique<BaseConfig>();
    fighterConfig = std::make_unique<FighterConfig>();
    unitConfig = std::make_unique<BattleUnitConfig>();
    stageConfig = std::make_unique<StageConfig>();
    talentConfig = std::make_unique<TalentConfig>();
    equipConfig = std::make_unique<EquipConfig>();
    battleConfig = std::make_unique<BattleConfig>();
    openChestChanceConfig = std::make_unique<OpenChestChanceConfig>();
    openChestConfig = std::make_unique<OpenChestConfig>();
    dailyGiftConfig = std::make_unique<DailyGiftConfig>();
    storeConfig = std::make_unique<StoreConfig>();
    purchaseConfig = std::make_unique<PurchaseConfig>();
    activityConfig = std::make_unique<ActivityConfig>();
    sevenDaysLoginConfig = std::make_unique<SevenDaysLoginConfig>();
    dailyMissionConfig = std::make_unique<DailyMissionConfig>();
    battleStarShopConfig = std::make_unique<BattleStarShopConfig>();
    gemConfig = std::make_unique<GemConfig>();
    // Looks at the record when it is called, so a proxy set later counts. Without a record or
    // proxy no stage is finished. Each new holder needs this set again.
    openChestChanceConfig->isStageFinished = [this](int32_t stageId) { return playerRecord && proxy_ && playerRecord->IsStageFinished(*proxy_, stageId); };
}

// Usable only while a load runs, as configLoader is null otherwise.
TableText DataManager::Text(std::string_view key, bool skipDecrypt) const {
    const std::string* text = configLoader->GetConfigText(key, skipDecrypt);
    if (!text) throw TableError(Format("the table {0} is missing", key));
    return TableText(*text, key);
}

// In the order in which tables need each other.
void DataManager::ParseConfigs() {
    // CreateHolders has just replaced baseConfig, so its new address is handed over before the
    // first table is parsed.
    ItemUtil::Init(baseConfig.get());
    otherConfig->FromJson(Text("game_base_config"), Text("sound_config"), Text("user_level_config"));
    baseConfig->FromJson(Text("item_def"), Text("item_drop_def"), Text("item_drop_group"), Text("firebase_custom_event"), Text("obj_preview"));
    fighterConfig->FromJson(Text("fighter_def"), Text("fighter_extra_attr"), Text("fighter_extra_skill"));
    talentConfig->FromJson(Text("talent_skill_config"), Text("talent_def_config"));
    equipConfig->FromJson(Text("equip_comp_def"), Text("equip_place_def"), Text("equip_battle_levels"));
    battleConfig->SkillConfFromJson(Text("battle_skill_def"), Text("battle_skill_pool"), Text("battle_skill_cost"), Text("assist_skill_config"));
    battleConfig->UltimateSkillFromJson(Text("ultimate_skill_def"));
    battleConfig->EquipConfFromJson(Text("battle_equip_pool"), Text("battle_equipupd_pool"));
    battleConfig->SkillPool2FromJson(Text("battle_skill_pool_config"));
    unitConfig->FromJson(Text("entity_property"), Text("entity_property_levels"), Text("emitter_buff"));
    stageConfig->StageFromJson(Text("stage_config"), Text("infinite_stage_config"));
    // Asked for without Text, which would throw. If it is missing, the loader still logs an error
    // and an empty text takes its place.
    const std::string* moreWaves = configLoader->GetConfigText("stage_wave_c2", false);  // may be missing
    stageConfig->StageWaveFromJson(std::array{Text("stage_wave_config"), TableText(moreWaves ? std::string_view(*moreWaves) : "", "stage_wave_c2")});
    stageConfig->BatchFromJson(Text("batch_group_config"), Text("batch_factory_config"), Text("batch_trigger_land_config"), Text("batch_land_factory_config"));
    stageConfig->BattleAIFromJson(Text("ai_config"));
    stageConfig->LvAndRewardFromJson(Text("stage_level_config"), Text("stage_rewards"), Text("infinite_rewards"));
    openChestChanceConfig->FromJson(Text("open_chest_chance"));
    openChestConfig->FromJson(Text("open_chest_config"));
    storeConfig->FromJson(Text("store"));
    purchaseConfig->FromJson(Text("purchase"));
    dailyGiftConfig->FromJson(Text("daily_gift_config"));
    activityConfig->FromJson(Text("activity_config"));
    sevenDaysLoginConfig->FromJson(Text("seven_days_login_config"));
    battleStarShopConfig->FromJson(Text("battle_store"));
    dailyMissionConfig->FromJson(Text("daily_mission_def"), Text("daily_mission_reward"));
    gemConfig->FromJson(Text("gem_def"), Text("gem_group_def"));
}

// The text is taken as loaded, without unmixing. It is parsed last, so the ids and names of the
// small first table hold until the other tables have been read.
void DataManager::InitLanguageTable() { ParseLanguageCSV(Text("language", true).text); }

const ItemDef* DataManager::GetItemDef(int32_t itemId) const { return baseConfig->GetItemDef(itemId); }
const ItemDef* DataManager::GetItemDef(ItemType itemType) const { return baseConfig->GetItemDef(itemType); }

}  // namespace Kestrune::Data
