// Nothing that a player has earned may be lost: new records, damaged ones, killed processes, clocks that jump.
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "PlayerTest.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace {

// Checks that the stored record of a player survives restarts, damage, shorter tables, a killed
// process and a wrong clock. The usual path is to change the player, call Start() again, which
// begins anew from the Preferences, and compare what comes back. Where a test changes the stored
// text by hand, it mostly drops the player object first, so that the object can't get in the way.
// Start() also makes the copy of the record from which lost or damaged parts are restored.
class UserDataStoreTest : public PlayerTest {};

TEST_F(UserDataStoreTest, ANewPlayerGetsTheFirstThingsOnce) {
    // The second round begins with what the first one stored. The same counts in both rounds show
    // that the first things aren't granted again: 1000 stars, not 2000.
    for (const bool isNew : {true, false}) {
        const UserData& player = Start();
        EXPECT_EQ(player.IsLocalNewUser(), isNew);
        EXPECT_EQ(player.CurrLevel(), 1);
        EXPECT_EQ(player.GuideId(), -1);
        EXPECT_EQ(player.SelectedStageID(), 10001);
        EXPECT_EQ(player.StarCount(), 1000);
        EXPECT_EQ(player.DiamondCount(), 50);
        EXPECT_EQ(player.EnergyCount(), 20);
        EXPECT_EQ(player.GetFighterRecord(1), (FighterRecord{1, 1, 0, 0}));
        // Each pair is a place and the number of the entity in it: the gun, entity 1, in place 1
        // and the missile, entity 2, in place 3.
        EXPECT_THAT(player.GetUsedEquipRecord(), testing::ElementsAre(EquipUsedRecord{1, 1}, EquipUsedRecord{3, 2}));
        EXPECT_EQ(player.GetUsedEquipEntity(EquipData::PlaceId::Missile)->ownerDef->id, 301);
        EXPECT_EQ(player.UserRegistTime(), AppData::nowUtcSec());
    }
    // The complete list of keys, in order, after two starts. A new part of the record has to be
    // added here too.
    EXPECT_THAT(Preferences::Keys(), testing::ElementsAre("battling", "core", "equip", "gem", "infbattling", "running", "stage", "usersetting"));
}

// One part of the record was damaged since the last start.
TEST_F(UserDataStoreTest, ADamagedPartIsPutAsideAndTheRestLives) {
    // One kind of damage and what must be left after it. The damage is a plain function pointer,
    // so the lambdas below may capture nothing.
    struct Case {
        const char* what;
        const char* key;
        std::string (*damage)(std::string text);
        bool hasCopy;
        int32_t stars, level, pieces;
    };
    const auto cut = [](std::string text) { return text.substr(0, text.size() / 2); };
    const auto empty = [](std::string) { return std::string(); };
    // The text stays valid JSON, but the list of items becomes a number and the old list moves to
    // a name nobody reads. The 15 is the length of "itemBundles":[ with its quotes, so it must
    // change together with that text.
    const auto wrongKind = [](std::string text) { return text.replace(text.find("\"itemBundles\":["), 15, "\"itemBundles\":7,\"x\":["); };
    // Both names have nine letters. The record stays readable and merely no longer says whether
    // the player is new.
    const auto noMember = [](std::string text) { return text.replace(text.find("isNewUser"), 9, "isOldUser"); };
    // The copy holds 1700 stars, level 3 and two pieces, while the latest record holds 1800 stars
    // and three pieces. So 1700 means that the copy was used, 1800 that the core lived on, and
    // 1000 that the stars began anew. Level 3 beside 1000 stars shows that one unreadable member
    // doesn't take the others with it.
    const Case cases[] = {
        {"the copy replaces the core", "core", cut, true, 1700, 3, 3},
        {"an empty text is damaged too", "core", empty, true, 1700, 3, 3},
        {"without a copy the core begins anew", "core", cut, false, 1000, 1, 3},
        {"without a copy what can be read lives on", "core", wrongKind, false, 1000, 3, 3},
        {"a record that doesn't say whether it is new gets nothing twice", "core", noMember, false, 1800, 3, 3},
        {"the copy replaces the equipment", "equip", cut, true, 1800, 3, 2},
        {"without a copy the equipment begins anew", "equip", cut, false, 1800, 3, 2},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        user = nullptr;
        Preferences::Open({});
        Start().SetStarCount(1700);
        // Two levels of 100 each lead from level 1 to level 3.
        user->IncreaseExp(200);
        Start();  // which makes the copy
        user->SetStarCount(1800);
        // This piece is added after the copy was made, so the copy of the equipment has two pieces
        // and the latest one three.
        user->AcquireEquipEntity(user->GenerateEquipEntity(401, 1));
        const std::string whole = Stored(c.key);
        user = nullptr;
        // Deleting everything removes the copy without having to know its key. The three parts
        // must be read before that and are then put back.
        if (!c.hasCopy) {
            const std::string equip = Stored("equip"), stage = Stored("stage"), core = Stored("core");
            Preferences::DeleteAll();
            Preferences::Set("equip", equip);
            Preferences::Set("stage", stage);
            Preferences::Set("core", core);
        }
        const std::string damaged = c.damage(whole);
        Preferences::Set(c.key, damaged);

        LogCapture log;
        // The second start shows that the repaired record was stored: it must find the same values
        // again and neither lose nor grant anything.
        for (int start = 0; start < 2; ++start) {
            const UserData& player = Start();
            EXPECT_EQ(player.StarCount(), c.stars);
            EXPECT_EQ(player.CurrLevel(), c.level);
            EquipData::CompEntities pieces;
            player.GetOwnedEquipEntities(pieces);
            EXPECT_EQ(int32_t(pieces.size()), c.pieces);
            EXPECT_EQ(player.GetFighterRecord(1), (FighterRecord{1, 1, 0, 0}));
        }
        // The plus turns the lambda into a function pointer, which can be compared with the one in
        // the case. A record that merely lacks a member can still be read, so it isn't put aside
        // as damaged.
        if (c.damage != +noMember) {
            // The damaged text is kept unchanged under its own key with ".bad" behind it.
            EXPECT_EQ(Preferences::GetString(std::string(c.key) + ".bad"), damaged);
            EXPECT_THAT(log.errors(), testing::HasSubstr("the stored part \"" + std::string(c.key) + '"'));
        }
    }
}

// A missing core also looks like a new player. The copy tells the difference: the stars come back,
// the player isn't new, and the log says what was gone.
TEST_F(UserDataStoreTest, APartThatIsGoneComesFromTheCopy) {
    Start().SetStarCount(1700);
    Start();  // which makes the copy
    user = nullptr;
    Preferences::Delete("core");
    LogCapture log;
    EXPECT_EQ(Start().StarCount(), 1700);
    EXPECT_FALSE(user->IsLocalNewUser());
    EXPECT_THAT(log.errors(), testing::HasSubstr("\"core\" is gone"));
}

// Tables that became shorter, and members that were lost.
TEST_F(UserDataStoreTest, WhatIsStoredCanBePlayed) {
    Start();
    user = nullptr;
    // Fighter 1 is far beyond its three levels and fighter 2 has no level at all. They must come
    // back as 3 and 1.
    Preferences::Set("core", R"({"isNewUser":0,"currLevel":1,"fighterId":1,"fighterRecords":[{"id":1,"level":900,"star":90},{"id":2}]})");
    // Place 3 still names entity 2, which is no longer owned. If a new piece got the number 2
    // while that entry lived on, it would be in use at once.
    Preferences::Set("equip", R"({"ownedComps":[{"id":1,"compId":101,"level":900}],"usedComps":[{"placeID":1,"compEntityID":1},{"placeID":3,"compEntityID":2}]})");
    // A finished stage without any guide number is the sign that the player has flown before, so
    // the guide doesn't begin from the start.
    Preferences::Set("stage", R"({"records":[{"stageID":10001,"isFinished":true}]})");
    // Level 900 is beyond the two levels of talent 6, and talent 99 isn't in the tables.
    Preferences::Set("talent", R"({"skillAttrLevels":[{"attrID":6,"level":900},{"attrID":99,"level":1}]})");
    Preferences::Set("gem", R"({"ownedGems":[{"uniqueId":"a","type":1,"level":900}]})");
    Start();
    EXPECT_EQ(size_t(user->GetFighterRecord(1)->level), DataManager::Instance().fighterConfig->GetFighterDef(1)->attrLevels.size());
    EXPECT_EQ(user->GetFighterRecord(2)->level, 1);
    EXPECT_TRUE(EquipExtension::GetAttrLevel(*user->GetOwnedEquipEntity(1)));
    EXPECT_FALSE(user->IsUsedEquipEntity(*user->GenerateEquipEntity(401, 1))) << "a new drone isn't the missile that was lost";
    EXPECT_EQ(user->GuideId(), GameConst::GUIDE_1) << "he has flown before";
    EXPECT_EQ(user->GetTalentSkillLevelValue(6), 2);
    EXPECT_EQ(user->GetUpgradeSkillCount(), 3) << "as many steps as levels, or the next ones can raise nothing";
    EXPECT_EQ(user->gemPrstData().GetOwnedGemEntity("a")->ownDef->level, 3);
}

// Whatever the record says of fighters, the one in use is the player's, and still in the tables.
TEST_F(UserDataStoreTest, ThereIsAlwaysAFighterToUse) {
    // In turn: an owned fighter stays in use; without any record the first fighter is given; one
    // that isn't owned gives way to one that is; one that left the tables gives way to fighter 2,
    // which is owned; and if none is left, the player gets fighter 1.
    const std::pair<const char*, int32_t> records[] = {
        {R"("fighterId":2,"fighterRecords":[{"id":1,"level":3},{"id":2,"level":1}])", 2},
        {R"("fighterId":0,"fighterRecords":[])", 1},
        {R"("fighterId":2,"fighterRecords":[{"id":1,"level":3}])", 1},
        {R"("fighterId":99,"fighterRecords":[{"id":99,"level":3},{"id":2,"level":1}])", 2},
        {R"("fighterId":99,"fighterRecords":[{"id":99,"level":3}])", 1},
    };
    for (const auto& [record, used] : records) {
        Preferences::Set("core", std::string(R"({"isNewUser":0,"currLevel":1,)") + record + "}");
        EXPECT_EQ(Start().UsedFighterId(), used) << record;
        EXPECT_TRUE(user->GetFighterRecord(used)) << record;
    }
}

// Each operation below changes four parts of the record. Whenever the process dies, the next start finds all of them as
// they were at the end of one frame, and that is the last one that ended.
TEST_F(UserDataStoreTest, AKilledProcessLosesAtMostOneFrame) {
    // Five operations between two flushes make a half-stored frame visible: a count that isn't a
    // whole frame away from the last reported one fails the test. A billion stars fit into int32_t
    // and leave enough for all rounds.
    constexpr int32_t price = 3, starsAtFirst = 1'000'000'000, operationsAFrame = 5;
    // The process id in the name keeps two runs at the same time from sharing a folder.
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("record-" + std::to_string(getpid()));
    const std::filesystem::path file = folder / "values.db";
    std::filesystem::remove_all(folder);
    Preferences::Open(file);
    Start().SetStarCount(starsAtFirst);
    // The parent lets go of the file before it forks, so the child opens it on its own. The end of
    // each round does the same for the next one.
    user = nullptr;
    Preferences::Open({});

    // All rounds go on with the same file, so each child continues where the last one was killed
    // and the counts grow from round to round.
    for (int round = 0; round < 300; ++round) {
        int frames[2];
        ASSERT_EQ(pipe(frames), 0);
        const pid_t child = fork();
        if (child == 0) {
            Preferences::Open(file);
            UserData& player = Start();
            while (true) {
                for (int operation = 0; operation < operationsAFrame; ++operation) {
                    player.ConsumeItem(ItemType::Star, price);
                    player.SetUpgradeEquipCount(player.UpgradeEquipCount() + 1);
                    player.SetTalentSkillUpgradeCount(player.GetUpgradeSkillCount() + 1);
                    // The only piece carries the number of operations as its id. After operation
                    // 12 the player owns piece 12 and nothing else, so the equipment tells which
                    // operation it belongs to.
                    player.ReplaceAllOwnedEquipEntities({UserData::MakePiece(player.UpgradeEquipCount(), 101, 1)});
                }
                Preferences::Flush();
                const int32_t done = player.UpgradeEquipCount();
                // The number is reported after the flush, so whatever the parent reads has already
                // been stored. The other order could report a frame that was lost.
                if (write(frames[1], &done, sizeof done) < 0) _exit(1);
            }
        }
        // The parent must close its own writing end, or the loop that reads the last numbers would
        // never see the end of the pipe after the child has died.
        close(frames[1]);
        int32_t finished = 0, next = 0;
        // Every tenth round doesn't wait for a first frame, so the kill can also hit the child
        // while it opens the file and starts the player.
        const bool dieWhileLoading = round % 10 == 0;
        if (!dieWhileLoading) ASSERT_EQ(read(frames[0], &finished, sizeof finished), ssize_t(sizeof finished));
        // The pause changes from round to round, so that the kill hits different moments of a
        // frame: 37 microseconds in round 1, 74 in round 2, and 2220 % 2000 = 220 in round 60.
        std::this_thread::sleep_for(std::chrono::microseconds(round * 37 % 2000));
        kill(child, SIGKILL);
        // Waits until the process is really gone, so that it no longer has the file open when the
        // parent reads it.
        waitpid(child, nullptr, 0);
        while (read(frames[0], &next, sizeof next) == sizeof next) finished = next;
        close(frames[0]);

        LogCapture log;
        Preferences::Open(file);
        const UserData& player = Start();
        const int32_t done = player.UpgradeEquipCount();
        ASSERT_EQ(log.errors(), "");
        // Stars, equipment and talents are each compared with the same count, so a part from
        // another frame shows up. After 10 operations 30 stars must be missing.
        ASSERT_EQ(player.StarCount(), starsAtFirst - done * price);
        if (done > 0) ASSERT_TRUE(player.GetOwnedEquipEntity(done));
        ASSERT_EQ(player.GetUpgradeSkillCount(), done);
        // The kill can fall between the flush and the report, so the file may be one frame ahead
        // of the last number: after a reported 40 it holds 40 or 45. Less than 40 would be a lost
        // frame.
        if (finished) ASSERT_TRUE(done == finished || done == finished + operationsAFrame) << finished << ' ' << done;
        user = nullptr;
        Preferences::Open({});
    }
    std::filesystem::remove_all(folder);
}

TEST_F(UserDataStoreTest, MomentsFarInTheFutureBecomeNow) {
    constexpr int32_t day = 86400;
    // The limit is one day: half a day ahead is kept, and a day and one second is already too far.
    for (const int32_t ahead : {day / 2, day + 1, 30 * day, 365 * day}) {
        SCOPED_TRACE(ahead);
        const int32_t now = AppData::nowUtcSec(), then = now + ahead;
        UserData& player = Start();
        player.SetLatestDayTime(then);
        player.SetLastPowerRcvrSec(then);
        player.SetLastRefreshOfflineRewardTime(then);
        player.SetLastDailyGiftTime(then);
        player.SetOpenChestRecord(1, 2, then);
        // The chest's opening time is itself less than a day ahead, but with its cool-down of 3600
        // seconds it would be ready at now + day + 1800, which is beyond the limit. So it becomes
        // now in every round, even when the other moments stay.
        player.SetOpenChestRecord(3, 0, now + day - 1800);  // cools down for an hour
        player.SetLuckyLotteryRecord(8, 1, then);
        player.SetActivityRecord(1, 3, then);
        player.SetActivityLastOpenTime(1, then);
        // The end of something bought may lie far ahead by right, so it is the one moment here
        // that must never be pulled back.
        player.SetStoreItemRecord(1, true, now, then);

        Start();
        const int32_t expected = ahead > day ? now : then;
        EXPECT_EQ(user->LatestDayTime(), expected);
        EXPECT_EQ(user->LastPowerRcvrSec(), expected);
        EXPECT_EQ(user->LastRefreshOfflineRewardTime(), expected);
        EXPECT_EQ(user->LastDailyGiftTime(), expected);
        EXPECT_EQ(user->GetOpenChestRecord(1), (OpenChestRecord{1, 2, expected}));
        EXPECT_EQ(user->GetOpenChestRecord(3), (OpenChestRecord{3, 0, now}));
        EXPECT_EQ(user->GetLuckyLotteryRecord(8), (OpenChestRecord{8, 1, expected}));
        EXPECT_EQ(user->GetActivityRecord(1), (ActivityRecord{1, 3, expected, expected, 0, 0, 0}));
        EXPECT_EQ(user->GetStoreItemRecord(1).endTime, then) << "what was bought stays";
    }
}

// Another server is another player.
TEST_F(UserDataStoreTest, DeletedValuesStayDeleted) {
    // Deletes everything once under a player in full use and once under one that has been through
    // Preinit but not Init.
    for (const bool isRunning : {true, false}) {
        SCOPED_TRACE(isRunning);
        user = std::make_unique<UserData>();
        user->Preinit();
        if (isRunning) user->Init();
        user->SetCurrLanguage("cn");
        user->SetIsAntiIndulgencePassed(true);
        user->SetOpenGameCount(7);
        if (isRunning) user->SetStarCount(5);
        Preferences::DeleteAll();
        if (isRunning) {
            // Changes made after the deletion must not bring the record back, which the empty list
            // of keys below confirms.
            user->SetStarCount(6);
            user->SetOpenGameCount(8);
        }
        Preferences::Flush();
        EXPECT_THAT(Preferences::Keys(), testing::IsEmpty());
        // The running player is replaced by a new one that starts from nothing. The other goes on
        // with its Init, so the language and the passed check it was just given remain, while the
        // count of starts is 0 again.
        if (isRunning) Start();
        else user->Init();
        EXPECT_EQ(user->CurrLanguage(), isRunning ? "" : "cn");
        EXPECT_EQ(user->IsAntiIndulgencePassed(), !isRunning) << "he has passed it a moment ago";
        EXPECT_EQ(user->OpenGameCount(), 0);
        EXPECT_EQ(user->StarCount(), 1000);
    }
}

TEST_F(UserDataStoreTest, TheSnapshotOfABattleIsACopy) {
    Start();
    InfBattlingPrstData infinite;
    infinite.stageId = 80001;
    // This is 2^53 + 1, the first whole number that a double can't hold. It comes back unchanged
    // only if it never passes through one.
    infinite.playerHP = 9'007'199'254'740'993;
    infinite.equipPool = {user->GenerateEquipEntity(101, 2)};
    user->SetBattlingData(infinite);
    // The normal battle is stored after the infinite one, and yet the infinite one must be found
    // after the next start.
    BattlingPrstData normal;
    normal.stageId = 10001;
    user->SetBattlingData(normal);
    // Changes the piece that was handed over, after the snapshot was taken. The stored level must
    // stay 2, or a battle going on would change its own snapshot.
    infinite.equipPool[0]->level = 5;

    Start();
    EXPECT_TRUE(user->HasBattlingStage());
    // A cast to a reference throws when the stored battle is of another kind, so this line also
    // checks the type.
    const auto& stored = dynamic_cast<const InfBattlingPrstData&>(user->GetBattlingData());
    EXPECT_EQ(stored.playerHP, 9'007'199'254'740'993);
    EXPECT_EQ(stored.equipPool.at(0)->level, 2);
    user->ClearBattlingStage(true);
    EXPECT_FALSE(Start().HasBattlingStage());
}

}  // namespace
