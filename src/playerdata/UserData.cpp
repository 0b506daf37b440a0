// How the record is loaded, brought up to date, and stored.
#include "playerdata/UserData.hpp"

#include <type_traits>

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Format.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/UserDataParts.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

namespace {

constexpr int32_t firstHighChest = int32_t(OpenChestType::FreeHighEquip);
constexpr int32_t oneDay = 86400;

// Reads a stored text over the defaults. False if anything in it can't be read; the part then holds the rest.
template <class Part>
bool Read(Part& part, std::string_view key, std::string_view text) {
    part = Part();
    std::vector<ReadProblem> problems;
    try {
        problems = ReadRecord(&part, RecordOf<Part>(), ParseJson(text));
    } catch (const JsonError& error) {
        problems.push_back({error.line, "", error.what()});
    }
    for (const ReadProblem& problem : problems) Log::Error(Format("the stored part \"{0}\": {1} {2}", key, problem.path, problem.what));
    return problems.empty();
}

// Loads a stored part. If its text is missing or damaged, the safety copy takes its place; the damaged text is kept under another
// key. False if there is no intact copy either: the part then holds what can be read of its text.
template <class Part>
bool Load(Part& part, std::string_view key) {
    const std::optional<std::string> copy = Preferences::FromCopy(key);
    if (Preferences::Has(key)) {
        const std::string text = Preferences::GetString(key);
        if (Read(part, key, text)) return true;
        Preferences::Set(std::string(key) + ".bad", text);
    } else {
        if (!copy) return true;
        Log::Error(Format("the stored part \"{0}\" is gone", key));
    }
    Part older;
    const bool isCopyGood = copy && Read(older, key, *copy);
    if (isCopyGood) part = std::move(older);
    part.isChanged = true;
    return isCopyGood;
}

// A table may have become shorter, or a member of the record may be lost.
void KeepWithinRows(FighterRecord& fighter, const UnitData::FighterDef& def) {
    fighter.level = std::clamp(fighter.level, 1, std::max(1, int32_t(def.attrLevels.size())));
    if (def.starLevels.empty() || fighter.star <= def.starLevels.back().levelValue) return;
    fighter.star = def.starLevels.back().levelValue;
    fighter.starProgress = def.starLevels.back().progress;
}

}  // namespace

UserData::UserData() {
    storeListener = Preferences::beforeFlush.AddListener([this] { StoreChangedParts(); });
    deleteListener = Preferences::onDeletedAll.AddListener([this] { OnValuesDeleted(); });
}

UserData::~UserData() {
    StoreChangedParts();
    Preferences::beforeFlush.RemoveListener(storeListener);
    Preferences::onDeletedAll.RemoveListener(deleteListener);
}

void UserData::Preinit() { Load(runningPrstData, PrefsKey::RUNNING); }

void UserData::Init() {
    LoadParts();
    if (corePrstData.isNewUser >= 1) GiveFirstThings();
    Repair();
    MigrateOldChests();
    MendStoredTimes();
    prevLevel = corePrstData.currLevel;
    prevExpInLevel = corePrstData.expInLevel;
    RefreshCanMergeComp();

    StoreChangedParts();
    Preferences::KeepCopy();
}

void UserData::LoadParts() {
    parts->Each([this](auto& part, std::string_view key) {
        if (key == PrefsKey::RUNNING) return;  // Preinit has loaded it
        const bool isIntact = Load(part, key);
        if (key == PrefsKey::CORE && !isIntact) corePrstData.isNewUser = 1;  // what was lost begins anew
    });
    isLoaded = true;
}

// Gives only what is missing: a record that has lost one part keeps the rest.
void UserData::GiveFirstThings() {
    CorePrstData& core = corePrstData;
    isLocalNewUser = true;
    core.isNewUser = 0;
    core.currLevel = std::max(core.currLevel, 1);
    if (core.guideId == 0) core.guideId = -1;
    if (SelectedStageID() == 0) stagePrstData.selectedStageID = DataManager::Instance().stageConfig->GetFirstStageId();

    const ItemBundle firstItems[] = {
        {ItemType::Star, GameConst::START_INIT_COUNT}, {ItemType::Diamond, GameConst::DIAMOND_INIT_COUNT}, {ItemType::Energy, GameConst::ENERGY_INIT_COUNT}};
    for (const ItemBundle& item : firstItems)
        if (ItemBundleListIndexOf(core.itemBundles, item.itemType) < 0) core.itemBundles.push_back(item);
    ClearBattlingStage(true);
    if (equipPrstData.ownedComps.empty()) GiveFirstEquipment();

    const OpenChestDef* chest = DataManager::Instance().openChestConfig->GetOpenChestDef(firstHighChest);
    if (chest && RecordIndexOf(runningPrstData.openChestRecords, firstHighChest) < 0) SetOpenChestRecord(firstHighChest, chest->dailyCount, AppData::nowUtcSec());
    if (LastRefreshOfflineRewardTime() == 0) SetLastRefreshOfflineRewardTime(AppData::nowUtcSec());
    if (UserRegistTime() == 0) SetUserRegistTime(AppData::nowUtcSec());
    SaveAll();
}

void UserData::GiveFirstEquipment() {
    const size_t count = std::min(GameConst::DEFAULT_EQUIP.size(), GameConst::DEFAULT_EQUIP_IDS.size());
    const EquipConfig& config = *DataManager::Instance().equipConfig;
    for (size_t i = 0; i < count; ++i) {
        std::shared_ptr<CompEntity> piece = MakePiece(GameConst::DEFAULT_EQUIP_IDS[i], GameConst::DEFAULT_EQUIP[i], 1);
        if (const EquipData::PlaceDef* place = config.GetCanEquippedPlace(*piece)) SetRecord(equipPrstData.usedComps, EquipUsedRecord{place->id, piece->id});
        equipPrstData.ownedComps.push_back(std::move(piece));
    }
}

// Mends what a damaged text, or rows that were removed from the tables, may have broken.
void UserData::Repair() {
    const DataManager& data = DataManager::Instance();
    std::vector<FighterRecord>& fighters = corePrstData.fighterRecords;
    const auto canFly = [&data](const FighterRecord& fighter) { return data.fighterConfig->defDic.Contains(fighter.id); };
    if (std::none_of(fighters.begin(), fighters.end(), canFly)) fighters.push_back({GameConst::DEFAULT_FIGHTER, 1, 0, 0});
    for (FighterRecord& fighter : fighters)
        if (canFly(fighter)) KeepWithinRows(fighter, *data.fighterConfig->defDic.Find(fighter.id));
    if (corePrstData.fighterId <= 0) corePrstData.fighterId = GameConst::DEFAULT_FIGHTER;
    const std::optional<FighterRecord> used = GetFighterRecord(UsedFighterId());
    if (!used || !canFly(*used)) corePrstData.fighterId = std::find_if(fighters.begin(), fighters.end(), canFly)->id;
    corePrstData.currLevel = std::max(corePrstData.currLevel, 1);
    if (corePrstData.rewardedLevel <= 0) corePrstData.rewardedLevel = corePrstData.currLevel;
    if (!IsGuideBattle()) corePrstData.guideId = std::max(corePrstData.guideId, GameConst::GUIDE_1);  // else the first battle would start again
    SaveCoreData();

    std::erase(equipPrstData.ownedComps, nullptr);
    if (equipPrstData.ownedComps.empty()) {
        equipPrstData.usedComps.clear();
        GiveFirstEquipment();
    }
    for (const auto& piece : equipPrstData.ownedComps) {
        EquipExtension::SetCompDef(*piece, *data.equipConfig);
        if (piece->ownerDef) piece->level = std::clamp(piece->level, 1, std::max(1, int32_t(piece->ownerDef->attrLevels.size())));
    }
    CheckUsedEquipEntities();  // or a new piece that gets the id of a lost one would be in its place
    RepairTalents();
    std::erase(gemData.ownedGems, nullptr);
    for (const auto& gem : gemData.ownedGems) gem->level = std::clamp(gem->level, 1, std::max(1, GemConfig::maxRating));
    gemData.SetDefOfGemEntities(*data.gemConfig);
}

// Older versions had no list of chests and kept two of them in members of their own.
void UserData::MigrateOldChests() {
    RunningPrstData& running = runningPrstData;
    if (running.freeEquipBoxCount == 0 && running.lastFreeEquipTime <= 0 && running.remainFreeHighEquipTime <= 0) return;
    SetOpenChestRecord(int32_t(OpenChestType::FreeLowEquip), running.freeEquipBoxCount, running.lastFreeEquipTime);
    SetOpenChestRecord(firstHighChest, -1, AppData::nowUtcSec());
    running.freeEquipBoxCount = running.lastFreeEquipTime = running.remainFreeHighEquipTime = 0;
}

void UserData::MendStoredTimes() {
    // wait: the seconds from the stored moment to the one that the player waits for.
    const auto mend = [this](int32_t& stored, int32_t now, int32_t wait = 0) {
        if (stored <= now || int64_t(stored) + std::max(wait, 0) - now <= oneDay) return;
        stored = now;
        SaveRunningData();
    };
    const auto mendChests = [&mend](std::vector<OpenChestRecord>& chests) {
        for (OpenChestRecord& chest : chests) {
            const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(chest.chestId);
            mend(chest.openTime, AppData::nowUtcSec(), def ? def->openCD : 0);
        }
    };
    RunningPrstData& running = runningPrstData;
    const int32_t now = AppData::nowUtcSec();
    mend(running.latestDayTime, AppData::nowLocalSec());
    mend(running.lastPowerRcvrSec, now);
    mend(running.lastDailyGiftTime, now, GameConst::DAILY_GIFT_INTERVAL_TIME);
    mendChests(running.openChestRecords);
    mendChests(running.getLuckyLotteryRecords);
    for (ActivityRecord& activity : running.activityRecords) {
        mend(activity.lastOpenTime, now);
        mend(activity.lastEnterTime, now);
    }
    if (int64_t(running.lastRefreshOfflineRewardTime) + running.playingTimeForOfflineReward - now <= oneDay) return;
    SetLastRefreshOfflineRewardTime(now);
    SetPlayingTimeForOfflineReward(0);
}

void UserData::ReplaceSavedGemData(const GemData::GemEntities& entities) { gemData.ReplaceSavedData(entities, *DataManager::Instance().gemConfig); }

void UserData::StoreChangedParts() {
    if (isForgotten) return;
    parts->Each([](auto& part, const char* key) {
        if (std::exchange(part.isChanged, false)) Preferences::Set(key, ToJsonText(part));
    });
}

// The player switches to another server. If the record is loaded, the game quits, and nothing of it may be written any more. Else a
// new one begins there, for the person who has just passed the age check, in his language.
void UserData::OnValuesDeleted() {
    isForgotten = isLoaded;
    if (isLoaded) return;
    RunningPrstData fresh;
    fresh.curLanguage = CurrLanguage();
    fresh.isAntiIndulgencePassed = IsAntiIndulgencePassed();
    runningPrstData = fresh;
}

}  // namespace Kestrune::Data
