// The game without a server: what each operation raises and stores, and that none can be had twice or unpaid.
#include <functional>
#include <map>

#include "LocalPlayerTest.hpp"
#include "engine/core/Random.hpp"

namespace {

// --- What an event carried, as text

template <class T>
requires std::is_arithmetic_v<T> std::string Text(T value) { return std::to_string(value); }
// Enums that have names are written by name. A value without a name of its own appears as its
// number, as in core(7) or item(34).
template <NamedEnum E>
std::string Text(E value) {
    const std::string_view name = NameOf(value);
    return name.empty() ? std::to_string(int32_t(value)) : std::string(name);
}
std::string Text(const ItemBundle& item) { return std::to_string(item.itemCount) + " " + Text(item.itemType); }
std::string Text(const ItemDropBundle& drop) { return drop.isGem() ? "gem " + Text(drop.gemId) : drop.ToString(); }
// Shown by the id of its definition, which the tables fix: gem 12 is type 1, level 2. The unique
// id stays out of the expected texts.
std::string Text(const std::shared_ptr<GemData::GemEntity>& gem) { return "gem " + Text(gem->ownDef->id); }
std::string Text(const EquipData::ComposeData& data) { return "level " + Text(data.newCompEntity->level); }
std::string Text(const EquipData::DecomposeData& data) { return "level " + Text(data.newLevels.at(0)); }
std::string Text(const UnitData::ResetFighterData& data) { return "level " + Text(data.newLevel); }
// Has to stand after the other overloads: the call for the elements finds by ordinary lookup what
// is declared above it. An empty list gives an empty text, which is why a reward without equipment
// reads reward(ForRate, 100 Star, ).
template <class T>
std::string Text(const std::vector<T>& list) {
    std::string text;
    for (const T& each : list) text += (text.empty() ? "" : " and ") + Text(each);
    return text;
}

// Brings a player into a known state and then tells, as text, what an operation has done. Listen
// turns the proxy's events into strings, Raised hands them over, StoredParts names the stored
// parts that differ, and Moved lists the items won or spent. These three compare with their own
// last call and forget what they have reported, so a test calls them once before the operation to
// drop what the preparation caused. player and PassSeconds are made public because the table of
// operations calls them from outside the class.
class LocalUserDataProxyTest : public LocalPlayerTest {
public:
    using LocalPlayerTest::PassSeconds, LocalPlayerTest::player;

    void BeginAnew() {
        player = nullptr;
        // The old player goes before the store is opened anew, so that it can't write into the new
        // one.
        Preferences::Open({});
        Begin().UserLogin();
    }

    // A new player whom somebody has given a lot, at the end of the first login.
    void BeginRich() {
        BeginAnew();
        // Comes after the login, so the events of the start aren't recorded.
        Listen();
        // SetItemCount raises no event; the refused operations below depend on that when they
        // change a count first.
        for (const ItemType type : {ItemType::Star, ItemType::Diamond, ItemType::MainModule, ItemType::FighterStarModule, ItemType::FighterPiece2})
            player->SetItemCount(type, 10000);
        // Leaves 20 of 25, which gives recovery something to add and the free energy room.
        player->ConsumeEnergyForStage(5);  // of 25
        pieces.clear();
        // The ids follow the two pieces a player starts with; expected texts such as
        // equipUpgraded(3) and chest(1, 6) count on them.
        for (int i = 0; i < 3; ++i) player->AcquireEquipEntity(pieces.emplace_back(player->GenerateEquipEntity(101, 2)));  // 3, 4 and 5
        items = {{ItemType::Star, 100}};
        gems = {player->GenerateGemEntity(1, 1), player->GenerateGemEntity(1, 1), player->GenerateGemEntity(1, 1)};
        player->AquireGems(gems);
        // With this record CollectStageReward(1) pays and CollectStageReward(2) is refused.
        player->SetStageRecord({.stageID = 10001, .isFinished = true, .waveHighest = 2});
    }

    // The events and changed parts of the record since the last call.
    std::string Raised() {
        std::string text;
        for (const std::string& event : std::exchange(events, {})) text += (text.empty() ? "" : ", ") + event;
        return text;
    }
    std::string StoredParts() {
        // Writes out what is still waiting, or a change could show up under a later operation.
        Preferences::Flush();
        std::string changed;
        for (const std::string& key : Preferences::Keys()) {
            const std::string text = Preferences::GetString(key);
            // Compares and remembers in one step. A new key counts as changed, since parts has an
            // empty text for it; a key that has vanished isn't noticed.
            if (std::exchange(parts[key], text) != text) changed += (changed.empty() ? "" : " ") + key;
        }
        return changed;
    }

    // What the player has won and spent since the last call.
    std::string Moved() {
        std::vector<ItemBundle> moved;
        for (int32_t type = 1; type <= int32_t(ItemType::FighterPiece14); ++type) {
            // A type not seen before counts from 0, so the first call reports whatever the player
            // has; later ones give differences, in the order of the type numbers.
            const int32_t count = player->GetItemCount(ItemType(type)), before = std::exchange(counts[type], count);
            if (count != before) moved.emplace_back(ItemType(type), count - before);
        }
        return Text(moved);
    }

    // Operations that must change nothing, though the player is rich. They run one after the other.
    struct Refused {
        const char* what;
        std::function<void()> run;
    };
    void ExpectNothingFrom(const std::vector<Refused>& operations) {
        // One player serves the whole list, so an operation that got through would also change the
        // ground for those after it.
        BeginRich();
        // Drops what the preparation raised and stored. The checks in the loop empty both again,
        // which makes them the starting point for the next operation.
        Raised(), StoredParts();
        for (const Refused& operation : operations) {
            SCOPED_TRACE(operation.what);
            operation.run();
            EXPECT_EQ(Raised(), "");
            EXPECT_EQ(StoredParts(), "");
        }
    }

    // Won on the stage of an activity, with something of each kind.
    static RmtUserData::BattleSettleStageInfo Battle() {
        // Touches experience, items, equipment and gems at once, on stage 90001, which belongs to
        // activity 1; settling it must store core, equip, gem, running and stage.
        RmtUserData::BattleSettleStageInfo battle;
        battle.stage_id = 90001;
        battle.is_victory = true;
        battle.acquired_exp = 10;
        battle.acquired_items.Set("item_star", 50);
        battle.acquired_equip_comps = {{100, 401, 1}};
        battle.acquired_gem_comps = {{"new", 0, 2, 1}};
        return battle;
    }

    static BattlingPrstData Snapshot() {
        BattlingPrstData snapshot;
        snapshot.stageId = 10001;
        return snapshot;
    }

    EquipData::CompEntities pieces;  // three that can be merged
    GemData::GemEntities gems;       // and three gems
    std::vector<ItemBundle> items;   // a price, or a reward
    std::vector<std::string> events;
    std::map<std::string, std::string> parts;
    std::map<int32_t, int32_t> counts;  // of items

private:
    template <class... Args>
    void Listen(const char* name, Event<Args...>& event) {
        // The arguments are taken by value and turned into text at once, so nothing of the event
        // is kept. name is kept as a bare pointer and must outlive the listener, as string
        // literals do.
        event.AddListener([this, name](Args... args) {
            std::string text;
            ((text += (text.empty() ? "" : ", ") + Text(args)), ...);
            events.push_back(name + ("(" + text + ")"));
        });
    }

    void Listen() {
        // The events belong to the player, so a new one has to be listened to again. An event that
        // isn't in this list stays unseen: an operation that raises it would still pass as having
        // raised nothing.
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
        Listen("gemChest", p.onGemChestOpened), Listen("missionInfo", p.refreshDailyMissionInfo), Listen("merged", p.onGemMergeEnd),
            Listen("reset", p.onResetFighterEvent);
    }
};

// --- Every operation

struct Operation {
    const char* name;
    std::function<void(LocalUserDataProxyTest&)> run;
    const char* raises;
    const char* stores;
    const char* moves = "";  // items won and spent
    bool isOnce = false;     // asked for again at once it does nothing
    // Runs before the starting point is taken, so its own events, writes and items aren't counted.
    std::function<void(LocalUserDataProxyTest&)> prepare = {};
};

// Puts t. in front of the first call alone; a second statement in the same argument has to name t
// itself, as in DO(PassSeconds(3600); t.player->RefreshOfflineReward()).
#define DO(call) [](LocalUserDataProxyTest& t) { t.call; }

TEST_F(LocalUserDataProxyTest, EveryOperation) {
    constexpr bool once = true;
    // A row reads: name, call, events in order, stored parts, items moved. An hour's absence at
    // 1.5 stars a minute makes 90 stars, and a video pays them again, hence 180 and two item
    // events. UpgradeEquipComp is handed a price of 100 stars but takes 10 stars and 2 modules, so
    // the caller's list doesn't decide what is paid. With GUIDE_8 set the same upgrade is free,
    // and with GUIDE_9 it costs again.
    const Operation operations[] = {
        {"a new start on the same day", DO(player->UserLogin()), "login(1, 1)", "running"},
        {"a new day", DO(PassSeconds(86400)), "running(RemainFreeEnergyCount), giftInfos(), chestInfos(), lotteryInfos()", "running"},
        {"a new day that is known already", DO(player->GetInfosForNewDay()), "", "", "", once, DO(PassSeconds(86400))},
        {"FetchUserData", DO(player->FetchUserData(255, false)), "", ""},
        {"CollectStageReward", DO(player->CollectStageReward(1, false)), "item(All), core(StageReward), stageReward(1, 0)", "core", "500 Star and 20 Diamond", once},
        {"CollectOfflineReward", DO(player->CollectOfflineReward(false)), "item(Star), offlineReward(0)", "core running", "90 Star", false,
         DO(PassSeconds(3600); t.player->RefreshOfflineReward())},
        {"CollectOfflineReward with a video", DO(player->CollectOfflineReward(true)), "item(Star), item(Star), offlineReward(1)", "core running", "180 Star", false,
         DO(PassSeconds(3600); t.player->RefreshOfflineReward())},
        {"RefreshOfflineReward", DO(player->RefreshOfflineReward()), "offlineRefreshed(1, 1)", "", "", false, DO(PassSeconds(3600))},
        {"SettleBattleStage", DO(player->SettleBattleStage(t.Battle())), "activityInfos(), item(All), equip(Owned), gem(Owned), core(7)", "core equip gem running stage",
         "50 Star"},
        {"SettleBattleStage of a sweep without loot", DO(player->SettleBattleStage({})), "item(All), core(7)", ""},
        {"ConsumeEnergyForStage", DO(player->ConsumeEnergyForStage(5)), "item(Energy)", "core", "-5 Energy"},
        {"ConsumeDiamondInBattle", DO(player->ConsumeDiamondInBattle(20)), "item(Diamond)", "core", "-20 Diamond"},
        {"GetEnergy by time", DO(player->GetEnergy(EnergyAcquireWay::AutoRecover)), "item(Energy), energy(AutoRecover)", "core running", "1 Energy", once, DO(PassSeconds(900))},
        {"GetEnergy for diamonds", DO(player->GetEnergy(EnergyAcquireWay::Diamond)), "item(Diamond), item(Energy), energy(Diamond)", "core",
         "20 Energy and -100 Diamond"},
        {"GetEnergy with a video", DO(player->GetEnergy(EnergyAcquireWay::RewardedVideo)), "running(RemainFreeEnergyCount), item(Energy), energy(RewardedVideo)",
         "core running", "5 Energy"},
        {"CollectReward", DO(player->CollectReward(RewardType::ForRate, false, t.items, {})), "item(All), equip(Owned), reward(ForRate, 100 Star, )", "core", "100 Star"},
        {"CollectReward with a video", DO(player->CollectReward(RewardType::ForRate, true, t.items, {t.player->GenerateEquipEntity(401, 1)})),
         "item(All), equip(Owned), reward(ForRate, 200 Star, )", "core equip", "200 Star"},
        {"UpgradeEquipComp", DO(player->UpgradeEquipComp(3, t.items)), "item(All), equip(CompLevel), equipUpgraded(3)", "core equip", "-10 Star and -2 MainModule", once},
        {"ComposeEquipComp", DO(player->ComposeEquipComp(t.pieces)), "equip(All), item(All), composed(level 5)", "core equip", "20 Star and 2 MainModule", once},
        {"DecomposeEquipComp", DO(player->DecomposeEquipComp({t.pieces[0]})), "equip(All), item(All), decomposed(level 1)", "core equip", "10 Star and 1 MainModule"},
        {"UpgradeTalentSkill", DO(player->UpgradeTalentSkill(6, 100)), "talent(6), item(Star), talentUpgraded(6)", "core talent", "-100 Star", once},
        {"GetChestInfo", DO(player->GetChestInfo()), "", ""},
        {"OpenChest, equipment", DO(player->OpenChest(1, true, 0)), "chestInfos(), equip(Owned), chest(1, 6)", "equip running", "", once},
        {"OpenChest, ten pieces", DO(player->OpenChest(5, false, 0)),
         "chestInfos(), item(34), equip(Owned), chest(5, 6 and 7 and 8 and 9 and 10 and 11 and 12 and 13 and 14 and 15)", "core equip running", "-900 Diamond"},
        {"OpenChest, items", DO(player->OpenChest(4, true, 0)), "chestInfos(), item(24), itemChest(4, 5 MainModule)", "core running", "5 MainModule"},
        {"OpenChest, gems", DO(player->OpenChest(24, false, 0)), "chestInfos(), item(34), gem(All), gemChest(24, gem 11)", "core gem running", "-50 Diamond"},
        {"OpenChest, a mission's reward", DO(player->OpenChest(11, false, 0)), "chestInfos(), item(34), item(All), missionReward(11, 30 Diamond)", "core running",
         "30 Diamond", once, DO(player->SetDailyMissionRecord(1, 1, true); t.player->SetDailyMissionRecord(2, 60, true))},
        {"StartLuckyLottery", DO(player->StartLuckyLottery(8)), "lotteryInfos(), item(All), lottery(8, 8, 10 MissileModule)", "core running", "10 MissileModule", once,
         [](auto&) {
             // Fixes the draw, so that the prize in the expected text is certain. Written out
             // because DO would put t. in front of the call.
             Engine::Random::Script({1, 2});
         }},
        {"ExchangeStoreItems, stars", DO(player->ExchangeStoreItems(3)), "item(All), bought(3, 90 Star, 1)", "core", "90 Star and -30 Diamond"},
        {"ExchangeStoreItems, a first time", DO(player->ExchangeStoreItems(2)), "item(All), bought(2, 120 Diamond, 1)", "core running", "120 Diamond"},
        {"ExchangeStoreItems, a card for ever", DO(player->ExchangeStoreItems(4)), "item(All), bought(4, 0 Diamond, 1)", "running", "", once},
        {"ExchangeFighter", DO(player->ExchangeFighter(2, t.items)), "item(All), core(NewFighter)", "core", "", once},
        {"GetDailyBoxInfo", DO(player->GetDailyBoxInfo()), "", ""},
        {"OpenDailyGiftBox, stars", DO(player->OpenDailyGiftBox(1, true)), "giftInfos(), item(11), gift(1, 4 Star)", "core running", "4 Star", once},
        {"OpenDailyGiftBox, drops", DO(player->OpenDailyGiftBox(2, true)), "giftInfos(), item(11), gift(2, 5 Diamond)", "core running", "5 Diamond", once},
        {"PurchaseActivityCount", DO(player->PurchaseActivityCount(1)), "item(All), activityInfos(), activityBought(1)", "core running", "-50 Diamond", once},
        {"GetAllActivitiesInfo", DO(player->GetAllActivitiesInfo()), "", ""},
        {"EnterActivity", DO(player->EnterActivity(1, true)), "item(Energy), activityInfos(), activityEntered(1, 1)", "core running", "-5 Energy", once},
        {"SaveMinorData", DO(player->SaveMinorData(255)), "", ""},
        {"SubmitUserFeedback", DO(player->SubmitUserFeedback("a@b.c", "hello")), "", ""},
        {"ClaimSevenDaysLoginReward", DO(player->ClaimSevenDaysLoginReward(1, false)), "sevenDays(1, 0, 1), item(All)", "core running", "10 Diamond", once},
        {"ClaimSevenDaysLoginReward with a video", DO(player->ClaimSevenDaysLoginReward(2, true)), "sevenDays(2, 1, 1), core(NewFighter), item(All)", "core running",
         "20 Diamond", once, DO(PassSeconds(86400); t.player->UserLogin())},
        {"GetSevenDaysLoginInfo", DO(player->GetSevenDaysLoginInfo()), "", ""},
        {"UpgradeFighterLevel", DO(player->UpgradeFighterLevel(1, t.items)), "item(All), core(FighterLevel), fighterLevel(1)", "core", "-100 Star"},
        {"UpgradeFighterStar", DO(player->UpgradeFighterStar(1, t.items)), "item(All), core(FighterStar), fighterStar(1)", "core", "-1 FighterStarModule"},
        {"MergeGems", DO(player->MergeGems(t.gems)), "gem(All), merged(gem 12)", "gem", "", once},
        {"ResetFighter", DO(player->ResetFighter(*t.player->GetFighterEntity(1))), "item(All), core(48), item(All), reset(level 1)", "core", "100 Star and -50 Diamond",
         once, DO(player->UpgradeFighterLevel(1, {}))},
        {"CollectStageReward with a video", DO(player->CollectStageReward(1, true)), "item(All), core(StageReward), stageReward(1, 1)", "core",
         "1000 Star and 40 Diamond"},
        {"UpgradeEquipComp as the tutorial teaches it", DO(player->UpgradeEquipComp(3, t.items)), "item(All), equip(CompLevel), equipUpgraded(3)", "equip", "", false,
         DO(player->SetGuideId(GameConst::GUIDE_8))},
        {"UpgradeEquipComp after the tutorial", DO(player->UpgradeEquipComp(3, t.items)), "item(All), equip(CompLevel), equipUpgraded(3)", "core equip",
         "-10 Star and -2 MainModule", false, DO(player->SetGuideId(GameConst::GUIDE_9))},
        // What the device decides alone.
        {"SetUsedFighterId", DO(player->SetUsedFighterId(2)), "core(FighterUsed)", "core", "", once},
        {"SetSelectedStageID", DO(player->SetSelectedStageID(10002)), "", "stage", "", once},
        {"SetGuideId", DO(player->SetGuideId(GameConst::GUIDE_3)), "", "core", "", once},
        {"UseEquipEntity", DO(player->UseEquipEntity(*t.pieces[0])), "equip(Used)", "equip"},
        {"UnuseEquipEntity", DO(player->UnuseEquipEntity(*t.pieces[0])), "equip(Unused)", "equip", "", false, DO(player->UseEquipEntity(*t.pieces[0]))},
        {"UseGemEntity", DO(player->UseGemEntity(1, t.gems[0])), "gem(Used)", "gem"},
        {"UnuseGemEntity", DO(player->UnuseGemEntity(t.gems[0])), "gem(Unused)", "gem", "", false, DO(player->UseGemEntity(1, t.gems[0]))},
        {"SetBattlingData", DO(player->SetBattlingData(t.Snapshot())), "", "battling", "", once},
        {"ClearBattlingStage", DO(player->ClearBattlingStage(true)), "", "battling", "", once, DO(player->SetBattlingData(t.Snapshot()))},
        {"SetMusicOn", DO(player->SetMusicOn(false)), "", "usersetting", "", once},
        {"SetLastChooseSortType", DO(player->SetLastChooseSortType(EquipSortType::Quality)), "", "running", "", once},
    };
    for (const Operation& operation : operations) {
        SCOPED_TRACE(operation.name);
        // A new player for each row, so that rows can be added or moved without changing one
        // another.
        BeginRich();
        if (operation.prepare) operation.prepare(*this);
        // The preparation sets some values without saving them. Saved here, they belong to the
        // starting point and don't appear as the operation's work.
        player->SaveEveryPart();
        Raised(), StoredParts(), Moved();

        operation.run(*this);
        EXPECT_EQ(Raised(), operation.raises);
        EXPECT_EQ(StoredParts(), operation.stores);
        EXPECT_EQ(Moved(), operation.moves);
        // After the operation has saved its parts, saving the rest must change nothing; a part
        // named here was changed in memory and would be lost at the next start.
        player->SaveEveryPart();
        EXPECT_EQ(StoredParts(), "") << "changed, but not saved";

        if (!operation.isOnce) continue;
        // Repeated without preparing again. Piece 3, for one, has gone from level 2 to 3, the last
        // of its rating, so the second upgrade finds no step and must not take a price.
        operation.run(*this);
        EXPECT_EQ(Raised(), "") << "a second time";
        EXPECT_EQ(StoredParts(), "") << "a second time";
    }
}

// --- What is refused

#define REFUSED(...) {#__VA_ARGS__, [&] { __VA_ARGS__; }}

// A player who lacks one of what a price asks for keeps the rest.
TEST_F(LocalUserDataProxyTest, WhatCannotBePaidDoesNothing) {
    // REFUSED makes the code its own label and runs it. Where a row first changes a count,
    // StoredParts in the middle swallows that write, so the check sees the last call alone. The
    // rows build on one another: with 49 diamonds left by the third row, the gem chest at 50, the
    // chest at 60 after five in a row, energy for 100 and the activity at 50 stay out of reach,
    // and 29 is then one short of the 30 for stars. Negative amounts are refused as well, or
    // spending -1000 would add 1000.
    ExpectNothingFrom({
        REFUSED(player->ConsumeDiamondInBattle(-1000)),
        REFUSED(player->ConsumeEnergyForStage(-5)),
        REFUSED(player->SetItemCount(ItemType::Diamond, 49), StoredParts(), player->OpenChest(24, false, 0)),
        REFUSED(player->OpenChest(2, false, 5)),
        REFUSED(player->GetEnergy(EnergyAcquireWay::Diamond)),
        REFUSED(player->PurchaseActivityCount(1)),
        REFUSED(player->SetItemCount(ItemType::Diamond, 29), StoredParts(), player->ExchangeStoreItems(3)),
        REFUSED(player->SetItemCount(ItemType::Energy, 4), StoredParts(), player->EnterActivity(1, false)),
        REFUSED(player->SetRemainFreeEnergyCount(0), StoredParts(), player->GetEnergy(EnergyAcquireWay::RewardedVideo)),
        // Whatever price the caller names.
        REFUSED(for (const ItemType type : {ItemType::Star, ItemType::Diamond, ItemType::MainModule, ItemType::FighterStarModule, ItemType::FighterPiece2})
                player->SetItemCount(type, 0);
            StoredParts(), player->UpgradeEquipComp(3, {})),
        REFUSED(player->UpgradeTalentSkill(6, 0)),
        REFUSED(player->UpgradeFighterLevel(1, {})),
        REFUSED(player->UpgradeFighterStar(1, {})),
    });
}

// The stage has loaded, so it isn't free.
TEST_F(LocalUserDataProxyTest, AFlightIsPaidWhateverIsLeft) {
    BeginRich();
    // BeginRich leaves 20 energy, so 22 bring it to -2. Entering an activity is refused when
    // energy is short; this isn't.
    player->ConsumeEnergyForStage(22);
    EXPECT_EQ(player->EnergyCount(), -2);
}

// What would take something and give nothing, or give what isn't due.
TEST_F(LocalUserDataProxyTest, WhatIsNotDueDoesNothing) {
    // Groups of three fail here for separate reasons: too few, the same piece twice, another
    // component, another level, and for gems also one that isn't owned or is null. Rows that first
    // acquire something clear both Raised and StoredParts, because acquiring raises an event too;
    // they use semicolons, since a declaration can't stand in a comma expression. Resetting
    // fighter 1 is refused at level 1, where it would cost 50 diamonds and return nothing, and
    // fighter 2 isn't owned yet. In the last row the rating is already recorded, so its reward
    // isn't due again.
    ExpectNothingFrom({
        REFUSED(player->UpgradeEquipComp(99, items)),
        REFUSED(player->ComposeEquipComp({pieces[0], pieces[1]})),
        REFUSED(player->ComposeEquipComp({pieces[0], pieces[1], pieces[1]})),
        REFUSED(player->ComposeEquipComp({pieces[0], pieces[1], player->GetOwnedEquipEntity(2)})),
        REFUSED(const auto better = player->GenerateEquipEntity(101, 5); player->AcquireEquipEntity(better); Raised(), StoredParts();
                player->ComposeEquipComp({pieces[0], pieces[1], better})),
        REFUSED(player->DecomposeEquipComp({player->GenerateEquipEntity(101, 3)})),
        REFUSED(player->UpgradeTalentSkill(99, 0)),
        REFUSED(player->ReplaceAllTalentSkills({{6, 2}}), StoredParts(), player->UpgradeTalentSkill(6, 0)),
        REFUSED(player->UpgradeFighterLevel(2, {})),
        REFUSED(player->UpgradeFighterStar(2, {})),
        REFUSED(player->ExchangeFighter(1, {})),
        REFUSED(player->ExchangeFighter(99, {})),
        REFUSED(player->ResetFighter(*player->GetFighterEntity(1))),
        REFUSED(player->ResetFighter(*player->GetFighterEntity(2))),
        REFUSED(player->MergeGems({gems[0], gems[1]})),
        REFUSED(player->MergeGems({gems[0], gems[1], gems[1]})),
        REFUSED(player->MergeGems({gems[0], gems[1], player->GenerateGemEntity(1, 1)})),
        REFUSED(const auto other = player->GenerateGemEntity(2, 1); player->AquireGems({other}); Raised(), StoredParts();
                player->MergeGems({gems[0], gems[1], other})),
        REFUSED(player->CollectStageReward(2, false)),
        REFUSED(player->ClaimSevenDaysLoginReward(2, false)),
        REFUSED(player->OpenChest(1, false, 0)),
        REFUSED(player->OpenChest(99, true, 0)),
        REFUSED(player->StartLuckyLottery(1)),
        REFUSED(player->OpenDailyGiftBox(1, false)),
        REFUSED(player->SetDailyGiftOpenCount(1, 2), StoredParts(), player->OpenDailyGiftBox(1, true)),
        REFUSED(player->ExchangeStoreItems(99)),
        REFUSED(player->OpenChest(11, false, 0)),
        REFUSED(player->UnuseGemEntity(nullptr)),
        REFUSED(player->MergeGems({gems[0], nullptr, gems[1]})),
        REFUSED(player->SetIsRated(true), StoredParts(), player->CollectReward(RewardType::ForRate, false, items, {})),
    });
}

TEST_F(LocalUserDataProxyTest, OnlyAWonBattleCompletesAnActivity) {
    Begin();
    RmtUserData::BattleSettleStageInfo defeat = Battle();
    // Same battle and same stage; the flag is the one difference, so it alone decides whether
    // activity 1 counts as completed.
    defeat.is_victory = false;
    player->SettleBattleStage(defeat);
    EXPECT_EQ(player->ActivityRecordOrNew(1).completeCount, 0);
    player->SettleBattleStage(Battle());
    EXPECT_EQ(player->ActivityRecordOrNew(1).completeCount, 1);
}

// --- Time

TEST_F(LocalUserDataProxyTest, EnergyComesBackUpToTheLimit) {
    struct Case {
        const char* what;
        int32_t energy;
        double away;
        int32_t expected;
        int32_t lastRecovery;  // seconds after the energy was spent
    };
    // One energy takes 900 seconds. 7800 seconds make 8 points, 10 + 8 = 18, and the recovery time
    // moves on by 8 * 900 = 7200, leaving 600 seconds for the next point. 18000 seconds would make
    // 20 points, but 25 is the limit; the time then moves to now, so nothing is saved up. With the
    // clock set back by 5000 the time follows it, or recovery would wait until the clock had
    // caught up.
    const Case cases[] = {
        {"the rest of an interval counts for the next point", 10, 7800, 18, 7200},
        {"no more than the limit", 10, 18000, 25, 18000},
        {"nothing is taken from who has more", 40, 18000, 40, 18000},
        {"a clock set back takes nothing", 10, -5000, 10, -5000},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        BeginRich();
        player->SetItemCount(ItemType::Energy, c.energy);
        const int32_t before = player->LastPowerRcvrSec();
        PassSeconds(c.away);
        player->CalcOfflineEnergy();
        EXPECT_EQ(player->EnergyCount(), c.expected);
        EXPECT_EQ(player->LastPowerRcvrSec() - before, c.lastRecovery);
    }
}

TEST_F(LocalUserDataProxyTest, EnergyBeginsToComeBackWhenItIsSpent) {
    Begin().UserLogin();
    // Ten hours at the limit would make 40 points. If they counted once energy is spent, the next
    // start would fill it up again instead of leaving 25 - 20 = 5.
    PassSeconds(10 * 3600);
    player->ConsumeEnergyForStage(20);
    Begin().UserLogin();
    EXPECT_EQ(player->EnergyCount(), 5);
}

// 1.5 stars a minute, for at most twelve hours.
TEST_F(LocalUserDataProxyTest, TheRewardForAbsence) {
    // 300 seconds are still too short to count; 301 make 301 / 60 * 1.5 = 7.5, cut to 7. Two days
    // are held at 43200 seconds, 720 minutes, which make 1080.
    for (const auto& [away, seconds, stars] : {std::tuple{300, 0, 0}, {301, 301, 7}, {2 * 86400, 43200, 1080}}) {
        SCOPED_TRACE(away);
        BeginAnew();
        PassSeconds(away);
        Begin().UserLogin();
        EXPECT_EQ(player->OfflineTime(), seconds);
        EXPECT_EQ(player->OfflineRewardStars(), stars);

        Begin().UserLogin();  // the game ended before the reward was collected
        // No time has passed since, so the stars must come from the store and not from a new
        // calculation.
        EXPECT_EQ(player->OfflineRewardStars(), stars);
        const int32_t before = player->StarCount();
        player->CollectOfflineReward(false);
        player->CollectOfflineReward(false);
        EXPECT_EQ(player->StarCount(), before + stars);
        Begin().UserLogin();
        EXPECT_EQ(player->OfflineRewardStars(), 0);
    }
}

// The second level came with a battle; the game ended before its reward was collected.
TEST_F(LocalUserDataProxyTest, TheRewardOfALevelWaitsAndComesOnce) {
    const auto settle = [this](int64_t exp) {
        RmtUserData::BattleSettleStageInfo battle;
        battle.acquired_exp = exp;
        Begin().SettleBattleStage(battle);
        return player->PrevLevel();
    };
    EXPECT_EQ(settle(100), 1);
    // PrevLevel stays at 1 while CurrLevel is already 2; the gap is what says that a level's
    // reward is still owed.
    EXPECT_EQ(settle(1), 1) << "the next battle brings it";
    EXPECT_EQ(player->CurrLevel(), 2);

    std::vector<ItemBundle> reward{{ItemType::Diamond, 10}};
    // The first call closes the gap and pays 10 diamonds, the second finds none.
    for (int i = 0; i < 2; ++i) player->CollectReward(RewardType::PlayerUpgrade, false, reward, {});
    EXPECT_EQ(player->DiamondCount(), 50 + 10);
    EXPECT_EQ(settle(1), 2);
}

TEST_F(LocalUserDataProxyTest, ANewDayRefillsWhatADayAllows) {
    BeginRich();
    player->OpenChest(1, true, 0);
    player->OpenDailyGiftBox(1, true);
    EXPECT_EQ(player->GetDailyGiftOpenCount(1), 1);
    player->GetEnergy(EnergyAcquireWay::RewardedVideo);
    player->StartLuckyLottery(8);
    player->RecordTodayPoppedView("Offer");
    // The refill brings the count from 2 back to 3 but has to keep the time of the last opening.
    const int32_t opened = player->GetOpenChestRecord(1).openTime;
    EXPECT_EQ(player->GetOpenChestRecord(1).remainCount, 2);

    PassSeconds(86400);
    // No login follows: asking for the new day's infos is enough to refill what is checked below.
    player->GetInfosForNewDay();
    EXPECT_EQ(player->GetOpenChestRecord(1), (OpenChestRecord{1, 3, opened}));
    EXPECT_EQ(player->GetLuckyLotteryRecord(8).remainCount, 2);
    EXPECT_EQ(player->GetDailyGiftOpenCount(1), 0);
    EXPECT_EQ(player->RemainFreeEnergyCount(), GameConst::ENERGY_FREE_LIMIT);
    EXPECT_EQ(player->RemainHiddenLevelCount(), GameConst::HIDDEN_LEVEL_LIMIT_COUNT);
    EXPECT_FALSE(player->IsPoppedViewToday("Offer"));
    SevenDaysLoginRecord record;
    player->GetSevenDaysLoginRecord(record);
    EXPECT_EQ(record.currentDay, 2);
}

// --- Prices and goods

TEST_F(LocalUserDataProxyTest, ChestsOpenedInARowGetCheaper) {
    // 100 for the first, 70 after three, 60 after five; the caller says how many came before.
    for (const auto& [inARow, price] : {std::pair{0, 100}, {3, 70}, {5, 60}}) {
        BeginRich();
        player->OpenChest(2, false, inARow);
        EXPECT_EQ(player->DiamondCount(), 10000 - price);
    }
}

TEST_F(LocalUserDataProxyTest, ACardGoesOnWhereTheLastOneEnds) {
    BeginRich();
    constexpr int32_t day = 86400;
    // Days count from the purchase before. After 28 days 2 are left, and 2 + 30 = 32. After 40
    // more the card has run out, so the new one starts now with 30.
    for (const auto& [after, left] : {std::pair{0, 30}, {28, 32}, {40, 30}}) {
        PassSeconds(double(after) * day);
        player->ExchangeStoreItems(1);
        EXPECT_EQ(player->GetStoreItemRecord(1).endTime - AppData::nowUtcSec(), left * day) << after;
    }
}

TEST_F(LocalUserDataProxyTest, ACardBoughtWithAClockThatIsBehindLosesNoDay) {
    BeginRich();
    // Tells the proxy a time later than the clock will show. Counted from the clock, 31 days
    // behind, the 30 days would be over a day before the right date; counted from this time they
    // are all left.
    player->SetLastQuitGameTime(AppData::nowUtcSec());
    PassSeconds(-31.0 * 86400);
    player->ExchangeStoreItems(1);
    PassSeconds(31.0 * 86400);
    EXPECT_EQ(player->GetStoreItemRecord(1).endTime - AppData::nowUtcSec(), 30 * 86400);
}

TEST_F(LocalUserDataProxyTest, TheBonusOfAFirstPurchaseComesOnce) {
    BeginRich();
    player->ExchangeStoreItems(2);
    player->ExchangeStoreItems(2);
    // 120 the first time, with the bonus, and 60 without it.
    EXPECT_EQ(player->DiamondCount(), 10000 + 120 + 60);
}

// The second day's reward is a fighter.
TEST_F(LocalUserDataProxyTest, AFighterThatIsOwnedComesAsPieces) {
    for (const bool isOwned : {false, true}) {
        BeginRich();
        // The progress of 0.5 is there to show that the owned record isn't replaced by a new one.
        if (isOwned) player->SetFighterRecord({2, 1, 0, 0.5f});
        PassSeconds(86400);
        player->UserLogin();
        player->ClaimSevenDaysLoginReward(2, false);
        EXPECT_EQ(player->GetFighterRecord(2), (FighterRecord{2, 1, 0, isOwned ? 0.5f : 0}));
        EXPECT_EQ(player->GetItemCount(ItemType::FighterPiece2), isOwned ? 10030 : 10000);
    }
}

}  // namespace
