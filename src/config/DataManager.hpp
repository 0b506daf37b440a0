// Owns the configuration, the texts in the player's language and the player's record; the way to them for all other code:
//   DataManager::Instance().stageConfig->GetStageTemplate(10001)
// The tables' holders exist from the start; Init fills them. The record belongs to a layer above and comes in by IPlayerRecord.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "config/language/TableText.hpp"
#include "config/tables/ItemType.hpp"
#include "engine/core/Callback.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Routine.hpp"

namespace KRConfig {
class GemConfig;
struct ItemDef;
}  // namespace KRConfig

namespace Kestrune::Data {

class ActivityConfig;
class BaseConfig;
class BattleConfig;
class BattleStarShopConfig;
class BattleUnitConfig;
class ConfigLoader;
class DailyGiftConfig;
class DailyMissionConfig;
class EquipConfig;
class FighterConfig;
class OpenChestChanceConfig;
class OpenChestConfig;
class OtherConfig;
class PurchaseConfig;
class SevenDaysLoginConfig;
class StageConfig;
class StoreConfig;
class TalentConfig;

class IUserDataProxy;
class VersionData;

// What DataManager needs of the player's record. The layer that has the record registers one before the game starts.
class IPlayerRecord {
public:
    virtual ~IPlayerRecord() = default;
    virtual std::shared_ptr<IUserDataProxy> CreateProxy() = 0;  // with the running part of the record loaded
    virtual std::shared_ptr<VersionData> CreateVersionData() = 0;
    virtual void InitProxy(IUserDataProxy& proxy, Callback<bool> setNetWaitingView, Callback<std::string_view> showHintMessage) = 0;
    virtual std::string CurrLanguage(IUserDataProxy& proxy) = 0;
    virtual void SetCurrLanguage(IUserDataProxy& proxy, const std::string& id) = 0;
    virtual bool IsStageFinished(IUserDataProxy& proxy, int32_t stageId) = 0;
};

class DataManager {
public:
    static DataManager& Instance();
    DataManager();  // only for tests: the game uses Instance()
    ~DataManager();

    // --- Start-up
    static void RegisterPlayerRecord(std::shared_ptr<IPlayerRecord> record);
    void Preinit();  // before anything is loaded: the proxy, and texts in the player's language
    Routine Init(IProgressCollection* progressCollection, int32_t progressSegment);
    Routine InitConfigs(IProgressCollection* progressCollection, int32_t progressSegment);
    const std::string& configError() const { return configError_; }  // why the tables couldn't be read; empty if they could

    // --- The player's record
    IUserDataProxy& userDataProxy() const;  // throws if there is none yet
    bool HasUserDataProxy() const { return proxy_ != nullptr; }
    void SetUserDataProxy(std::shared_ptr<IUserDataProxy> proxy) { proxy_ = std::move(proxy); }
    std::shared_ptr<VersionData> versionData;
    Callback<bool> setNetWaitingView;  // these two are set by the game's controller before Init
    Callback<std::string_view> showHintMessage;

    // --- Texts
    void ParseLanguageCSV(std::string_view bytes);
    int32_t GetLanguageIndex(std::string_view id) const;  // 0 for an unknown language
    static std::string GetLanguageBySystemLanguage();
    const std::vector<std::string>& GetLanguageIds() const { return languageIdArray; }
    const std::vector<std::string>& GetLanguageNames() const { return languageNameArray; }
    std::string CurrLanguage() const;
    void SetCurrLanguage(const std::string& id);

    std::string GetLocalization(std::string_view key) const;  // the key itself if there is no such text
    std::string FormatLocalization(std::string_view key, std::span<const FormatValue> args) const;
    template <class... Args>
    std::string FormatLocalization(std::string_view key, const Args&... args) const {
        const FormatValue values[] = {MakeFormatValue(args)..., FormatValue()};
        return FormatLocalization(key, std::span<const FormatValue>(values, sizeof...(Args)));
    }

    // --- Configuration
    const ItemDef* GetItemDef(int32_t itemId) const;
    const ItemDef* GetItemDef(ItemType itemType) const;

    std::unique_ptr<OtherConfig> otherConfig;
    std::unique_ptr<BaseConfig> baseConfig;
    std::unique_ptr<FighterConfig> fighterConfig;
    std::unique_ptr<BattleUnitConfig> unitConfig;
    std::unique_ptr<StageConfig> stageConfig;
    std::unique_ptr<TalentConfig> talentConfig;
    std::unique_ptr<EquipConfig> equipConfig;
    std::unique_ptr<BattleConfig> battleConfig;
    std::unique_ptr<OpenChestChanceConfig> openChestChanceConfig;
    std::unique_ptr<OpenChestConfig> openChestConfig;
    std::unique_ptr<DailyGiftConfig> dailyGiftConfig;
    std::unique_ptr<StoreConfig> storeConfig;
    std::unique_ptr<PurchaseConfig> purchaseConfig;
    std::unique_ptr<ActivityConfig> activityConfig;
    std::unique_ptr<SevenDaysLoginConfig> sevenDaysLoginConfig;
    std::unique_ptr<DailyMissionConfig> dailyMissionConfig;
    std::unique_ptr<BattleStarShopConfig> battleStarShopConfig;
    std::unique_ptr<GemConfig> gemConfig;

private:
    void InitLocalization();
    void CreateHolders();
    void ParseConfigs();
    void InitLanguageTable();
    TableText Text(std::string_view key, bool skipDecrypt = false) const;  // throws if the table is missing

    static inline std::shared_ptr<IPlayerRecord> playerRecord;

    std::unique_ptr<ConfigLoader> configLoader;
    std::string configError_;
    std::shared_ptr<IUserDataProxy> proxy_;
    std::string ownLanguage;  // the current language while there is no record

    OrderedMap<std::string, std::vector<std::string>> languageDic;  // rows by their key
    std::vector<std::string> languageIdArray;
    std::vector<std::string> languageNameArray;
};

}  // namespace Kestrune::Data
