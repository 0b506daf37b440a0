// The game without a server: what each operation raises and stores, that none can be had twice, and that none runs up debts.
#include "playerdata/LocalUserDataProxy.hpp"

#include "PlayerTest.hpp"
#include "playerdata/DailyMissionModel.hpp"
#include "playerdata/FighterModel.hpp"
#include "playerdata/GemModel.hpp"

namespace {

// --- What an event carried, as text

template <class T>
    requires std::is_arithmetic_v<T>
std::string Text(T value) {
    return std::to_string(value);
}
template <NamedEnum E>
std::string Text(E value) {
    const std::string_view name = NameOf(value);
    return name.empty() ? std::to_string(int32_t(value)) : std::string(name);
}
std::string Text(const ItemBundle& item) { return std::to_string(item.itemCount) + " " + Text(item.itemType); }
std::string Text(const ItemDropBundle& drop) { return drop.isGem() ? "gem " + Text(drop.gemId) : drop.ToString(); }
std::string Text(const std::shared_ptr<GemData::GemEntity>& gem) { return "gem " + Text(gem->ownDef->id); }
std::string Text(const EquipData::ComposeData& data) { return "level " + Text(data.newCompEntity->level); }
std::string Text(const EquipData::DecomposeData& data) { return "level " + Text(data.newLevels.at(0)); }
std::string Text(const UnitData::ResetFighterData& data) { return "level " + Text(data.newLevel); }
template <class T>
std::string Text(const std::vector<T>& list) {
    std::string text;
    for (const T& each : list) text += (text.empty() ? "" : " and ") + Text(each);
    return text;
}

class LocalPlayer : public LocalUserDataProxy {
public:
    using UserData::SetItemCount, UserData::SetRemainFreeEnergyCount, UserData::StoreItemRecord, UserData::LastRefreshOfflineRewardTime;
};

class LocalUserDataProxyTest : public PlayerTest {
protected:
    void Begin() {
        player = nullptr;
        StartClock();
        player = std::make_unique<LocalPlayer>();
        player->Preinit();
        player->Init({}, [this](std::string_view key) { events.push_back("hint(" + std::string(key) + ")"); });
        Listen();
    }

    // A new player whom somebody has given a lot, at the end of the first login.
    void BeginRich() {
        Preferences::Open({});
        Begin();
        player->UserLogin();
        for (const ItemType type : {ItemType::Star, ItemType::Diamond, ItemType::MainModule, ItemType::FighterStarModule, ItemType::FighterPiece2})
            player->SetItemCount(type, 10000);
        for (int i = 0; i < 3; ++i) player->AcquireEquipEntity(player->GenerateEquipEntity(101, 2));  // 3, 4 and 5
        player->AquireGems({player->GenerateGemEntity(1, 1), player->GenerateGemEntity(1, 1), player->GenerateGemEntity(1, 1)});
        player->SetStageRecord({.stageID = 10001, .isFinished = true, .waveHighest = 2});
    }

    // The events and changed parts of the record since the last call.
    std::string Raised() {
        std::string text;
        for (const std::string& event : std::exchange(events, {})) text += (text.empty() ? "" : ", ") + event;
        return text;
    }
    std::string StoredParts() {
        Preferences::Flush();
        std::string changed;
        for (const std::string& key : Preferences::Keys()) {
            const std::string text = Preferences::GetString(key);
            if (std::exchange(parts[key], text) != text) changed += (changed.empty() ? "" : " ") + key;
        }
        return changed;
    }

    EquipData::CompEntities Pieces() const {
        EquipData::CompEntities pieces;
        player->GetOwnedEquipEntities(pieces);
        return pieces;
    }
    GemData::GemEntities Gems() const {
        GemData::GemEntities gems;
        player->GetOwnedGems(gems, true);
        return gems;
    }

    std::unique_ptr<LocalPlayer> player;
    std::vector<std::string> events;
    std::map<std::string, std::string> parts;

private:
    template <class... Args>
    void Listen(const char* name, Event<Args...>& event) {
        event.AddListener([this, name](Args... args) {
            std::string text;
            ((text += (text.empty() ? "" : ", ") + Text(args)), ...);
            events.push_back(name + ("(" + text + ")"));
        });
    }

    void Listen() {
        LocalPlayer& p = *player;
        Listen("core", p.onCoreDataChanged), Listen("equip", p.onEquipDataChanged), Listen("talent", p.onTalentDataChanged);
        Listen("item", p.onItemDataChanged), Listen("running", p.onRunningDataChanged), Listen("gem", p.onGemDataChanged);
        Listen("login", p.onLoginResponsed), Listen("offlineRefreshed", p.onRefreshOfflineRewardResponded);
        Listen("equipUpgraded", p.onEquipUpgraded), Listen("composed", p.onEquipComposed), Listen("decomposed", p.onEquipDecomposed);
        Listen("fighterLevel", p.onFighterLevelUpgraded), Listen("fighterStar", p.onFighterStarUpgraded), Listen("talentUpgraded", p.onTalentSkillUpgraded);
        Listen("stageReward", p.onStageRewardCollected), Listen("offlineReward", p.onOfflineRewardCollected), Listen("reward", p.onRewardCollected);
        Listen("energy", p.onEnergyGot), Listen("chestInfos", p.onChestInfosChanged), Listen("chest", p.onChestOpened), Listen("itemChest", p.onItemChestOpened);
        Listen("giftInfos", p.onDailyGiftInfosChanged), Listen("gift", p.onDailyGiftOpened), Listen("activityInfos", p.onActivityInfosChanged);
        Listen("activityBought", p.onActivityCountPurchased), Listen("activityEntered", p.onActivityEntered), Listen("bought", p.onStorePurchaseFinish);
        Listen("notCorrect", p.onUserDataVerifyNotCorrect), Listen("feedback", p.onSubmitFeedbackFinish), Listen("sevenDays", p.onReceiveSevenDaysRewardEvent);
        Listen("lotteryInfos", p.onLuckyLotteryInfosChanged), Listen("lottery", p.onLuckyLotteryRewardEvent), Listen("missionReward", p.onDailyMissionRewardGeted);
        Listen("gemChest", p.onGemChestOpened), Listen("missionInfo", p.refreshDailyMissionInfo), Listen("merged", p.onGemMergeEnd), Listen("reset", p.onResetFighterEvent);
    }
};

using Test = LocalUserDataProxyTest;

// --- Every operation

struct Operation {
    const char* name;
    void (*run)(LocalPlayer&);
    const char* raises;
    const char* stores;
    bool isOnce = false;  // asked for again at once it does nothing
    void (*prepare)(LocalPlayer&) = nullptr;
};

EquipData::CompEntities PiecesToMerge(const LocalPlayer& player) { return {player.GetOwnedEquipEntity(3), player.GetOwnedEquipEntity(4), player.GetOwnedEquipEntity(5)}; }

const ItemBundle hundredStars{ItemType::Star, 100};

}  // namespace
