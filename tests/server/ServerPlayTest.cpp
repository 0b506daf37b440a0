// A player on a server: everything that he does leaves both with the same record, also when the server misbehaves and the game is
// killed again and again, and each battle is paid once. PLAY_ROUNDS=1000 plays as many rounds, PLAY_SEED=1000 others than usual.
#include "ServerPlayTest.hpp"

#include "config/tables/DailyMissionConfig.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "playerdata/records/SysRmtData.hpp"

using namespace Kestrune;

namespace {

constexpr int32_t wheel = int32_t(OpenChestType::LuckyLottery);

// Does the deeds in the order of the table, on one player. The record must change with each, so a
// deed that finds nothing to do fails here instead of passing unseen, and afterwards both sides
// must agree. The rich battles at the start pay for it all, and the hour between two deeds lets
// time pass.
TEST_F(ServerPlayTest, WhateverThePlayerDoesBothHaveTheSameRecord) {
    const Responder server(folder / "server", 0);
    Begin(server);
    for (int i = 0; i < 12; ++i) player->Fight(1000);
    PlayUntilIdle(server);
    for (const Bot::Deed& deed : Bot::Deeds()) {
        SkipSeconds(server, 3600);
        const std::string before = player->Record();
        Do(deed);
        PlayUntilIdle(server);
        EXPECT_NE(player->Record(), before) << deed.name;
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record())) << deed.name;
    }
}

// The server of these tests knows most of it by itself; another one may not.
TEST_F(ServerPlayTest, EachQuestionTellsAllThatItIsAbout) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    const int32_t event = DataManager::Instance().activityConfig->firstActivityIds[0];
    EquipData::CompEntities pieces;
    player->GetOwnedEquipEntities(pieces);
    const auto piece = pieces.back();
    const std::string id = std::to_string(piece->id), eventId = std::to_string(event);
    std::vector<ItemBundle> reward{{ItemType::Diamond, 10}};
    // The name of the question, the call that leads to it and the text that the request must
    // contain. The reward of 10 diamonds is told as 20, since it is taken with a video. The rows
    // work on the same player, so their order counts: the piece is upgraded before it is
    // decomposed.
    const std::tuple<const char*, std::function<void()>, std::string> questions[] = {
        {"GET_STAGE_REWARD", [&] { player->CollectStageReward(1, true); }, R"("stage_reward_id":1,"collect_by_rv":1)"},
        {"GET_REWARD", [&] { player->CollectReward(RewardType::ForRate, true, reward, {}); },
         R"("reward_id":99001,"collect_by_rv":1,"reward_items":{"item_diamond":20})"},
        {"GET_ENERGY", [&] { player->GetEnergy(EnergyAcquireWay::Diamond); }, R"("acquire_way":2)"},
        {"OPEN_BOX", [&] { player->OpenChest(1, true, 0); }, R"("chest_id":1,"open_by_rv":1,"cont_open_count":0)"},
        {"OPEN_BOX", [&] { player->OpenChest(2, false, 3); }, R"("chest_id":2,"open_by_rv":0,"cont_open_count":3)"},
        {"OPEN_DAILY_BOX", [&] { player->OpenDailyGiftBox(1, true); }, R"("box_id":1,"open_by_rv":1)"},
        {"GET_SEVEN_DAYS_LOGIN_REWARD", [&] { player->ClaimSevenDaysLoginReward(1, true); }, R"("rewardDay":1,"claimByRv":1)"},
        {"ENTER_ACTIVITY", [&] { player->EnterActivity(event, true); }, R"("activity_id":)" + eventId + R"(,"is_sweep":true)"},
        {"UPGRADE_EQUIP",
         [&] {
             player->UpgradeEquipComp(piece->id, {{ItemType::Star, 10}});
         },
         R"("equip_id":)" + id + R"(,"upgrade_consume":{"item_star":10})"},
        {"EQUIP_DECOMP", [&] { player->DecomposeEquipComp({piece}); }, R"("equip_ids":[)" + id + R"(],"new_levels":[1],"return_items":{"item_)"},
        {"UPGRADE_FIGHTER_LEVEL",
         [&] {
             player->UpgradeFighterLevel(1, {{ItemType::Star, 10}});
         },
         R"("fighter_id":1,"upgrade_consume":{"item_star":10})"},
        {"RESET_FIGHTER", [&] { player->ResetFighter(*player->GetFighterEntity(1)); }, R"("fid":1,"level":1,"star":0,"starProgress":0,"return_items":{"item_)"},
    };
    for (const auto& [question, ask, text] : questions) {
        ask();
        PlayUntilIdle(server);
        // Items that are 0 may be told or not, so they are cut out before the comparison.
        // {"item_star":10,"item_x":0} first becomes {"item_star":10,} and the next line takes away
        // the comma that is left.
        const std::string withoutZeros = std::regex_replace(network->said[question], std::regex("\"item_\\w+\":0,?"), "");
        EXPECT_THAT(std::regex_replace(withoutZeros, std::regex(",\\}"), "}"), testing::HasSubstr(text));
    }
}

// A code above 1000 says that the server will never take it.
TEST_F(ServerPlayTest, AReportThatIsRefusedForGoodIsNotSentAgain) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    const auto network = MakeUnreliableNetwork();
    // Beside each code stands the experience that is to be won in the end. With 1000 the battle
    // stays open and is paid once the server answers again, which gives 10; with 1001 it is given
    // up, which gives 0.
    for (const auto& [code, gain] : {std::pair(1000, Bot::expOfBattle), {1001, 0}}) {
        SCOPED_TRACE(code);
        const int64_t exp = player->ExpTotal();
        network->answers["FIGHT_RESULT"] = R"({"result": {"STATE": "fail", "code": )" + std::to_string(code) + "}}";
        player->Fight();
        PassSeconds(1);
        // From here on the real server answers, which has not seen the battle yet.
        network->answers.clear();
        isLoggedIn = false;
        PlayUntilIdle(server);
        EXPECT_EQ(player->ExpTotal(), exp + gain);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// The game starts at once if nobody has answered it before; the login that comes later brings everything in step.
TEST_F(ServerPlayTest, ASilentServerHoldsNobodyUp) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    // A question without an answer tells the game that the server is silent. The loop below waits
    // until it has been given up.
    network->lost = {"GET_TIME"};
    ServiceRequest::Send<SysRmtData::TimeResult>(ToJsonText(SysRmtData::PostData(SysRmtData::OP_GET_TIME)), {}, {});
    while (ServiceRequest::isSending()) PassFrames(1);

    std::string starts;
    Begin(server);
    // The text collects each answer to a login, so it also shows the order if there are several.
    // After a single frame the game must have started alone, and nothing else may have been
    // reported.
    player->onLoginResponsed.AddListener([&](int32_t, bool success) { starts += success ? "with the server " : "alone "; });
    PassFrames(1);
    EXPECT_EQ(starts, "alone ");
    player->Fight();
    PlayUntilIdle(server);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// Energy and diamonds that are spent during a flight have a request of their own. If its answer is lost, they are still paid once.
TEST_F(ServerPlayTest, WhatAFlightCostsIsToldBeforeItsEnd) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    // Diamonds with an answer, diamonds whose answer is lost, and energy. The functions are called
    // through pointers with the same amount, 5.
    for (const auto& [pay, isLost] : {std::pair(&Bot::ConsumeDiamondInBattle, false), {&Bot::ConsumeDiamondInBattle, true}, {&Bot::ConsumeEnergyForStage, false}}) {
        network->asked.clear();
        if (isLost) network->lost = {"CONSUME_ITEM"};
        ((*player).*pay)(5);
        while (network->asked.empty() || ServiceRequest::isSending()) PassFrames(1);
        // Nothing else has been asked up to here, so the payment went out by itself, without a
        // battle's report.
        EXPECT_EQ(network->asked, "CONSUME_ITEM ");
        network->lost = {};
        PlayUntilIdle(server);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// A server that has lost track of the player refuses to send his record. A login tells it again, and what he asked for is done.
TEST_F(ServerPlayTest, ALostReportAndARefusedRecordDontKeepThePlayerFromBuying) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    network->lost = {"FIGHT_RESULT"};
    // Whenever he asks for his record he is refused, so the usual way to find out about the lost
    // report is closed.
    network->answers = {{"FETCH_DATA", R"({"result": {"STATE": "fail"}})"}};
    player->Fight();
    while (network->asked.empty() || ServiceRequest::isSending()) PassFrames(1);
    EXPECT_EQ(network->asked, "FIGHT_RESULT ");

    bool isBought = false;
    player->onEnergyGot.AddListener([&](EnergyAcquireWay) { isBought = true; });
    player->GetEnergy(EnergyAcquireWay::Diamond);
    // The limit ends the test with the list of questions if the purchase never goes through.
    for (int frame = 0; frame < 10'000 && !isBought; ++frame) PassFrames(1);
    EXPECT_TRUE(isBought) << network->asked;
    PlayUntilIdle(server);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// The records were compared before the first one. The second one needs a comparison of its own.
TEST_F(ServerPlayTest, OfTwoRequestsTheSecondIsSentThoughTheFirstIsLost) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    network->late = {"GET_ENERGY"};
    // Three requests in all: the first has its answer held up, and the other two are made after a
    // second, when the first is no longer fresh.
    player->GetEnergy(EnergyAcquireWay::Diamond);
    PassSeconds(1);
    player->GetEnergy(EnergyAcquireWay::Diamond);
    player->StartLuckyLottery(wheel);
    // The turn at the wheel was asked for last. When it is used up, the requests before it no
    // longer block the way.
    for (int frame = 0; frame < 10'000 && player->HaveCanGetLuckyLottery(wheel); ++frame) PassFrames(1);
    EXPECT_FALSE(player->HaveCanGetLuckyLottery(wheel)) << network->asked;
}

// A purchase that was paid back, say.
TEST_F(ServerPlayTest, AFighterThatTheServerTakesBackIsGone) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const int32_t own = player->UsedFighterId();
    // The fighter is given on the device alone and then chosen, so the record from the server must
    // take away both the fighter and the choice.
    player->GainFighter(2);
    player->SetUsedFighterId(2);
    isLoggedIn = false;
    player->UserLogin();
    PlayUntilIdle(server);
    // With the chosen fighter gone, he must fall back to the one that he used before and not keep
    // an id that he doesn't own.
    EXPECT_EQ(player->UsedFighterId(), own);
    EXPECT_FALSE(player->RetrieveModel<FighterModel>()->GetFighterEntity(2)->owned);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// He changes his mind while the first choice still waits to be sent, and the network fails once more.
TEST_F(ServerPlayTest, ThePlayersLastChoiceReachesTheServer) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    // Both questions are held back until LetGo. The one about the chests goes first and keeps the
    // line busy while the choices are made.
    network->slow = {"GET_BOX_INFO", "SAVE_MINOR_DATA"};
    player->GetChestInfo();
    // Face 3 is chosen and then 4, with 240 frames after each. Both happen while the first
    // question is still waiting.
    for (const int32_t face : {3, 4}) {
        player->SetFaceId(face);
        PassFrames(12 * 20);
    }
    while (!network->HasArrived()) PassFrames(1);
    // Frees the question about the chests; the wait below is for the choice that comes next.
    network->LetGo();
    while (!network->HasArrived()) PassFrames(1);
    network->slow.clear();
    // The refusal is in place before the choice is let go. The device must therefore keep it and
    // send it again, and what arrives in the end must be 4 and not 3.
    network->answers = {{"SAVE_MINOR_DATA", R"({"result": {"STATE": "fail"}})"}};
    network->LetGo();
    PassSeconds(15);
    network->answers.clear();
    PlayUntilIdle(server);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// Each try wakes up the phone's radio.
TEST_F(ServerPlayTest, WithoutANetworkTheServerIsAskedRarely) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    network->isDead = true;
    player->SetFaceId(3);
    PassSeconds(3600);
    // `asked` has a space after each question, so this counts them. Ten to twenty in an hour mean
    // a pause of three to six minutes on average.
    EXPECT_THAT(std::ranges::count(network->asked, ' '), testing::AllOf(testing::Ge(10), testing::Le(20))) << network->asked;
    network->isDead = false;
    // A battle gives a reason to ask at once, without waiting for the next of the rare tries.
    player->Fight();
    PassSeconds(5);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record())) << "the choice comes along as soon as the server is back";
}

// The player merges the gun that he flies with, and the network fails before he hears of it. Either the next login tells him, or the
// comparison of the records when he asks for something else.
TEST_F(ServerPlayTest, AMergeThatNobodyHeardOfLeavesNoPlaceEmpty) {
    for (const bool isLogin : {true, false}) {
        SCOPED_TRACE(isLogin ? "login" : "comparison");
        // Each case needs a new player and a new server, since the number of equal guns is checked
        // below.
        std::filesystem::remove_all(folder);
        const Responder server(folder / "server", 0);
        StartAgain(server);
        // Each of these battles brings a gun of kind 101 for certain. With the one that he has
        // from the start that makes the three for the merge.
        for (int i = 0; i < 2; ++i) player->Fight(2);
        PlayUntilIdle(server);
        // Looked up at each call, because the gun in this place is another one after the merge.
        const auto gun = [this] { return player->GetUsedEquipEntity(EquipData::PlaceId::Main); };
        EquipData::CompEntities three;
        player->GetOwnedEquipEntities(three);
        std::erase_if(three, [&](const auto& piece) { return piece->compId != gun()->compId; });
        ASSERT_EQ(three.size(), 3u);
        const auto network = MakeUnreliableNetwork();
        network->lost = {"EQUIP_COMP"};
        player->ComposeEquipComp(three);
        while (network->asked.empty() || ServiceRequest::isSending()) PassFrames(1);
        network->lost = {};
        // For the login he is cut off for some seconds first. For the comparison the network stays
        // alive and a purchase sets it off.
        network->isDead = isLogin;
        if (isLogin) PassSeconds(5);
        else player->GetEnergy(EnergyAcquireWay::Diamond);
        network->isDead = false;
        isLoggedIn = false;
        if (isLogin) player->UserLogin();
        else PassSeconds(5);
        PlayUntilIdle(server);
        // The place must hold the merged gun, not a reference to one of the three that are gone.
        // It is asserted because the next line reads from it.
        ASSERT_TRUE(gun());
        EXPECT_EQ(gun()->level, 11);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

TEST_F(ServerPlayTest, AnAnswerWithoutTheStagesLeavesThem) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    const auto network = MakeUnreliableNetwork();
    network->answers["FIGHT_RESULT"] =
        R"({"result": {"verifiedData": {"airItemData": {"item_star": 1}, "airCoreData": {"curr_level": 1, "exp_in_level": 21, "exp_total": 21}}}})";
    player->Fight(10);
    // Kept before the answer has come; the battle itself may have raised it.
    const int32_t stage = player->GetTopFinishedStageId(LevelMode::Normal);
    PassSeconds(5);
    EXPECT_EQ(player->ExpTotal(), 21) << "the answer has come";
    EXPECT_EQ(player->GetTopFinishedStageId(LevelMode::Normal), stage);
}

// On another device he has taken his gun off, muted the music and spent diamonds. This one finds out when it compares the records.
TEST_F(ServerPlayTest, GearThatWasTakenOffElsewhereIsOffHere) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto hasGun = [this] { return player->GetUsedEquipEntity(EquipData::PlaceId::Main) != nullptr; };
    EXPECT_TRUE(hasGun() && player->MusicOn());
    // The other device speaks to the server directly, past this player. Its gear is told but
    // empty, which means that nothing is worn, and that is different from not telling it.
    server.Ask("/game", R"({"opType": "SAVE_MINOR_DATA", "airData": {"airEquipData": {}, "airUserSettingData": {"user_setting": {"musicOn": false}}}})");
    // This changes the record on the server as well, so that a comparison finds a difference.
    server.Ask("/game", R"({"opType": "GET_ENERGY", "acquire_way": 2})");
    player->FetchUserData(RmtUserData::TypeFlag::ALL, true);
    player->GetChestInfo();
    PlayUntilIdle(server);
    EXPECT_FALSE(hasGun() || player->MusicOn());
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// A player looks at his gear while the answer to his last battle arrives.
TEST_F(ServerPlayTest, WhatScreensHoldStaysWhatItIs) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    // The lists hold pointers, so two looks are equal if they show the same objects in the same
    // order. Objects that were replaced by new ones with equal values would fail, and a screen
    // that still holds the old ones would show what is no longer true.
    const auto look = [this] {
        std::vector<const GemData::GemGroupEntity*> groups;
        player->GetGemGroupEntities(groups);
        GemData::GemEntities gems;
        player->GetOwnedGems(gems, true);
        EquipData::CompEntities pieces;
        player->GetOwnedEquipEntities(pieces);
        return std::tuple(groups, gems, pieces);
    };
    const auto before = look();
    player->FetchUserData(RmtUserData::TypeFlag::ALL, false);
    PlayUntilIdle(server);
    EXPECT_EQ(look(), before);
}

// A server may list only what was opened today. On a new day that is nothing; an answer without the list changes nothing.
TEST_F(ServerPlayTest, AnEmptyListOpensTheDailyGiftsAgain) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    player->OpenDailyGiftBox(1, true);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    // Puts an answer in place, asks for it and tells how often the first box counts as opened
    // afterwards.
    const auto opened = [&](const char* answer) {
        network->answers["GET_DAILY_BOX_INFO"] = answer;
        player->GetDailyBoxInfo();
        PlayUntilIdle(server);
        return player->GetDailyGiftOpenCount(1);
    };
    // Without the list the one opening stays; with an empty list it is taken back.
    EXPECT_EQ(opened(R"({"result": {}})"), 1);
    EXPECT_EQ(opened(R"({"result": {"box_infos": []}})"), 0);
}

TEST_F(ServerPlayTest, AnAnswerWithoutTheSevenDaysLeavesThem) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto days = [this] {
        SevenDaysLoginRecord record;
        player->GetSevenDaysLoginRecord(record);
        return record;
    };
    const auto network = MakeUnreliableNetwork();
    // The first answer says yes without the list of days, the second gives a day and no list. The
    // reward that was claimed must be marked all the same, and the second answer must not wipe the
    // mark.
    network->answers = {{"GET_SEVEN_DAYS_LOGIN_REWARD", R"({"result": {"result": 1}})"}, {"GET_SEVEN_DAYS_LOGIN_INFO", R"({"result": {"current_day": 2}})"}};
    player->ClaimSevenDaysLoginReward(1, false);
    player->GetSevenDaysLoginInfo();
    PlayUntilIdle(server);
    EXPECT_EQ(days().currentDay, 2);
    EXPECT_THAT(days().claimedRewards, testing::ElementsAre(1, 0, 0, 0, 0, 0, 0));

    LogCapture log;
    // Day 0 is refused and becomes 1, but the list in the same answer is still taken over. The log
    // must tell of it, which is why it is captured here.
    network->answers["GET_SEVEN_DAYS_LOGIN_INFO"] = R"({"result": {"current_day": 0, "claimed_rewards": [1, 1, 0, 0, 0, 0, 0]}})";
    player->GetSevenDaysLoginInfo();
    PlayUntilIdle(server);
    EXPECT_EQ(days().currentDay, 1) << "there is no day 0";
    EXPECT_THAT(days().claimedRewards, testing::ElementsAre(1, 1, 0, 0, 0, 0, 0));
    EXPECT_NE(log.errors(), "");
}

// --- Whoever misses an answer logs in once more when the server is back

TEST_F(ServerPlayTest, ANewPlayerWhoseFirstLoginFailsIsNoBeginnerAgain) {
    // In the first case he never reached the server. In the second it knows him, but he hasn't
    // heard so. What he does in the meantime must survive either way.
    for (const bool hasCounted : {false, true}) {
        SCOPED_TRACE(hasCounted ? "the answer was lost" : "there was no network");
        std::filesystem::remove_all(folder);
        const Responder server(folder / "server", 0);
        const auto network = MakeUnreliableNetwork();
        if (hasCounted) network->lost = {"LOGIN"};
        else network->isDead = true;
        // The network is set up before the game starts, so that its very first login is the one
        // that fails.
        StartAgain(server);
        PassSeconds(1);
        network->lost = {};
        network->isDead = false;
        player->Fight();
        player->SetGuideId(1);
        player->SetFaceId(5);
        player->SetMusicOn(false);
        // Long enough for another login, which has to carry the battle and his choices to the
        // server.
        PassSeconds(60);

        // A new start reads what was stored and logs in again. If the failed login had made him a
        // beginner once more, the choices below would be back at their first values.
        StartAgain(server);
        PassSeconds(1);
        EXPECT_TRUE(isLoggedIn);
        EXPECT_EQ(player->GuideId(), 1);
        EXPECT_EQ(player->FaceId(), 5);
        EXPECT_FALSE(player->MusicOn());
        // One battle was flown, and it must count once although it may have gone along with more
        // than one request.
        EXPECT_EQ(player->ExpTotal(), Bot::expOfBattle);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// The home screen would go on showing the old map. A battle that he has begun meanwhile goes on.
TEST_F(ServerPlayTest, WhoHasFlownOnAnotherPhoneIsToldIfHisRecordComesLate) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    player->SetGuideId(9);
    PlayUntilIdle(server);
    const auto store = folder / "game.db", oldPhone = folder / "old phone";
    Preferences::Open({});  // the file is complete once it is closed
    std::filesystem::copy(store, oldPhone);
    // He plays on after the copy was made, so the server is now ahead of the old phone.
    StartAgain(server);
    player->Fight();
    PlayUntilIdle(server);
    const int32_t stage = player->GetTopFinishedStageId(LevelMode::Normal);
    const auto network = MakeUnreliableNetwork();
    for (const bool isNewPhone : {true, false})
        for (const bool isLate : {false, true}) {
            SCOPED_TRACE(std::string(isNewPhone ? "new phone" : "old phone") + (isLate ? ", late" : ""));
            Preferences::Open({});
            // The store may have companions whose names begin the same way. They must go with it,
            // or the next start would find a mixture.
            for (const auto& file : std::filesystem::directory_iterator(folder))
                if (file.path().filename().string().starts_with("game.db")) std::filesystem::remove(file.path());
            if (!isNewPhone) std::filesystem::copy(oldPhone, store);
            // When this is set the login finds no network, and the record comes while the game is
            // already running.
            network->isDead = isLate;
            StartAgain(server);
            int told = 0;
            player->onUserDataVerifyNotCorrect.AddListener([&] { ++told; });
            // Before an answer can have come, an old phone shows its own progress and a new phone
            // none.
            EXPECT_EQ(player->ExpTotal() > 0, !isNewPhone);
            BattlingPrstData flight;
            flight.stageId = 10001;
            flight.waveIndex = 4;
            // Stands for a battle begun before the record arrives. It has to be the same at the
            // end.
            if (isLate) player->SetBattlingData(flight);
            PassSeconds(1);
            // In time, the stage is known after a second; late, it isn't known yet.
            EXPECT_EQ(player->GetTopFinishedStageId(LevelMode::Normal) == stage, !isLate);
            network->isDead = false;
            PassSeconds(30);
            EXPECT_EQ(player->GetTopFinishedStageId(LevelMode::Normal), stage);
            // Told once if the record came late, and not at all if it was there from the start.
            EXPECT_EQ(told, int(isLate));
            if (isLate) EXPECT_EQ(player->GetBattlingData().waveIndex, flight.waveIndex);
        }
}

// The day begins without a network when the game starts in the morning, or while it runs at midnight.
TEST_F(ServerPlayTest, ADayThatBeginsWithoutANetworkIsADay) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    const DailyMissionConfig& missions = *DataManager::Instance().dailyMissionConfig;
    // Found by its type, since the key under which it stands is up to the table.
    const int32_t loginMission = std::ranges::find_if(missions.dailyMissionDic, [](const auto& row) { return row.second.missionType == DailyMissionDef::LogIn; })->first;
    for (const bool isStart : {false, true}) {
        SCOPED_TRACE(isStart ? "morning" : "midnight");
        player->OpenDailyGiftBox(1, true);
        player->StartLuckyLottery(wheel);
        // All missions are done and their points taken, so anything that is left over from
        // yesterday shows up below.
        for (const auto& [id, mission] : missions.dailyMissionDic) player->SetDailyMissionRecord(id, mission.missionaPrameter2, true);
        PassSeconds(1);
        EXPECT_EQ(player->GetDailyGiftOpenCount(1), 1);
        EXPECT_FALSE(player->HaveCanGetLuckyLottery(wheel));

        network->isDead = true;
        // In the morning the game is closed while the day changes and must notice it at the start.
        // At midnight it runs on and must notice it by itself.
        if (isStart) {
            player = nullptr;
            DataManager::Instance().SetUserDataProxy(nullptr);
        }
        // The day begins while the network is dead, so the device can't learn of it from the
        // server.
        SkipSeconds(server, day);
        if (isStart) StartAgain(server);
        PassSeconds(1);
        network->isDead = false;
        // Time for a login. The record that comes with it must not bring yesterday's counts back.
        PassSeconds(60);
        EXPECT_EQ(player->GetDailyGiftOpenCount(1), 0);
        EXPECT_TRUE(player->HaveCanGetLuckyLottery(wheel));
        EXPECT_EQ(player->GetDailyMissionModel().GetTotalGetedDailyMissionPoint(), 0);
        // The mission for logging in counts 1 after a new start and 0 if the game just ran on.
        EXPECT_EQ(player->GetDailyMissionRecord(loginMission).curCount, int(isStart)) << "who plays on past midnight hasn't logged in";
    }
}

// After an empty battery a phone may believe that it is still yesterday.
TEST_F(ServerPlayTest, AWrongClockCostsNobodyADay) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    // All is done for today. If the new day were missed, these points would still be there at the
    // end.
    for (const auto& [id, mission] : DataManager::Instance().dailyMissionConfig->dailyMissionDic) player->SetDailyMissionRecord(id, mission.missionaPrameter2, true);
    const auto network = MakeUnreliableNetwork();
    network->isDead = true;
    player = nullptr;
    SkipSeconds(server, day);
    StartAgain(server);
    const int32_t now = AppData::nowUtcSec();
    // While the network is dead the time is answered with 0, and afterwards with the right one. So
    // the device first believes its own clock and learns of the day later.
    AppData::requestServerTime = [&network, now](const std::function<void(int32_t)>& answer) { answer(network->isDead ? 0 : now); };
    AppData::Init();
    // Comes after Init and sets the clock back by a day, to where the missions above were done.
    AppData::SetTimeStartingPoint(now - day);
    PassSeconds(1);
    network->isDead = false;
    PassSeconds(60);
    EXPECT_EQ(player->GetDailyMissionModel().GetTotalGetedDailyMissionPoint(), 0);
    // The function refers to this test's network and must not stay behind when the test is over.
    AppData::requestServerTime = nullptr;
}

TEST_F(ServerPlayTest, ALostAnswerLeavesNoButtonThatDoesNothing) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    const auto daysTaken = [&] {
        SevenDaysLoginRecord days;
        player->GetSevenDaysLoginRecord(days);
        return std::ranges::count(days.claimedRewards, 1);
    };
    const DailyMissionReward& reward = DataManager::Instance().dailyMissionConfig->dailyRewardDic.begin()->second;
    // A thing to tap, the question that a tap asks, and a way to see whether it is still offered.
    struct Button {
        const char* question;
        std::function<void()> tap;
        std::function<bool()> glows;
    };
    const Button buttons[] = {
        {"GET_LUCKY_LOTTERY", [&] { player->StartLuckyLottery(wheel); }, [&] { return player->HaveCanGetLuckyLottery(wheel); }},
        {"OPEN_BOX", [&] { player->OpenChest(reward.chestID, false, 0); }, [&] { return player->GetOpenChestRecord(reward.chestID).remainCount > 0; }},
        {"OPEN_DAILY_BOX", [&] { player->OpenDailyGiftBox(1, true); }, [&] { return player->GetDailyGiftOpenCount(1) == 0; }},
        {"GET_SEVEN_DAYS_LOGIN_REWARD", [&] { player->ClaimSevenDaysLoginReward(1, false); }, [&] { return daysTaken() == 0; }},
    };
    for (const Button& button : buttons) {
        SCOPED_TRACE(button.question);
        // It must be offered first, or the check after the loss would prove nothing.
        EXPECT_TRUE(button.glows());
        // The server counts the tap and the answer is lost. Within the minute that follows the
        // device has to find out and withdraw the offer, although nobody told it that the tap
        // succeeded.
        network->lost = {button.question};
        button.tap();
        PassSeconds(1);
        network->lost = {};
        PassSeconds(60);
        EXPECT_FALSE(button.glows());
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// The prize was taken on another device, or the server's midnight isn't the player's.
TEST_F(ServerPlayTest, WhatTheServerRefusesIsNoLongerOffered) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    // The turn is used up on the server without this device, which goes on offering it.
    PostData::GetLuckyLottery turn;
    turn.chest_id = wheel;
    server.Ask("/game", ToJsonText(turn));
    EXPECT_TRUE(player->HaveCanGetLuckyLottery(wheel));
    player->StartLuckyLottery(wheel);
    PassSeconds(1);
    // He gets nothing from his tap, but the offer is gone and both records agree.
    EXPECT_FALSE(player->HaveCanGetLuckyLottery(wheel));
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// Else two phones would give each of them twice.
TEST_F(ServerPlayTest, ALevelReachedOnAnotherPhoneIsRewardedThere) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    PostData::VerifyBattle elsewhere;
    // Experience for more than one level, told to the server as a battle from elsewhere.
    elsewhere.battleInfo.battle_stages.emplace_back().acquired_exp = 1000;
    server.Ask("/game", ToJsonText(elsewhere));
    player->UserLogin();
    PassSeconds(1);
    const int32_t level = player->CurrLevel();
    EXPECT_GT(level, 1);
    // The level came with the login and was not reached by flying here, so no reward may be paid.
    // The next level is won on this phone, and for that one the reward comes.
    player->TakeLevelReward();
    EXPECT_EQ(player->GetItemCount(Bot::rareItem), 0);

    while (player->CurrLevel() == level) player->Fight();
    player->TakeLevelReward();
    EXPECT_EQ(player->GetItemCount(Bot::rareItem), 1);
}

// By its own question a server can tell whether it has given it already. What it refuses there, or leaves open, comes with the next
// report, and so does a payment.
TEST_F(ServerPlayTest, TheRewardOfANewLevelHasAQuestionOfItsOwn) {
    const Responder server(folder / "server", 0);
    Begin(server);
    const auto network = MakeUnreliableNetwork();
    int32_t level = 1;
    // Two ways not to say yes, each with the questions that a payment then leads to. A clear
    // refusal lets the payment go straight into the next report. An empty answer leaves open
    // whether it counted, so the record is fetched first to find out.
    for (const auto& [answer, payment] :
         {std::pair(R"({"result": {"STATE": "fail", "code": 1001}})", "CONSUME_ITEM FIGHT_RESULT "), {"{}", "CONSUME_ITEM FETCH_DATA FIGHT_RESULT "}}) {
        SCOPED_TRACE(answer);
        while (player->CurrLevel() == level) player->Fight();
        PlayUntilIdle(server);
        // The reward and the payment get the same answer, so both go through the same way in each
        // round.
        network->answers["GET_REWARD"] = network->answers["CONSUME_ITEM"] = answer;
        network->asked.clear();
        player->TakeLevelReward();
        PassSeconds(20);
        EXPECT_THAT(network->asked, testing::StartsWith("GET_REWARD FETCH_DATA FIGHT_RESULT "));
        // Compares with the level before the rise and then moves on: one reward at level 2, two at
        // level 3. The raised number is also where the loop of battles starts from in the next
        // round.
        EXPECT_EQ(player->GetItemCount(Bot::rareItem), level++);

        network->asked.clear();
        player->ConsumeDiamondInBattle(5);
        PassSeconds(20);
        EXPECT_EQ(network->asked, payment);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// The network fails while a battle is reported, and another phone flies before this one hears from the server again. That phone has
// also won a gun, to which it gave the same number as this one to the gun that the player has put on.
TEST_F(ServerPlayTest, ABattleCountsOnceAlsoIfAnotherPhoneFliesMeanwhile) {
    for (const bool hasArrived : {false, true}) {
        SCOPED_TRACE(hasArrived ? "the answer was lost" : "the report was lost");
        std::filesystem::remove_all(folder);
        const Responder server(folder / "server", 0);
        StartAgain(server);
        PlayUntilIdle(server);
        const auto network = MakeUnreliableNetwork();
        // Either nothing gets through, or the report gets through and its answer is lost. The
        // device can't tell the two apart.
        network->isDead = !hasArrived;
        network->isLosing = hasArrived;
        // A wealth of 2 makes sure of a gun.
        player->Fight(2);
        EquipData::CompEntities pieces;
        player->GetOwnedEquipEntities(pieces);
        const auto gun = pieces.back();
        player->UseEquipEntity(*gun);
        PassSeconds(1);

        constexpr int32_t otherGun = 102;
        PostData::VerifyBattle elsewhere;
        auto& battle = elsewhere.battleInfo.battle_stages.emplace_back();
        // If the report was lost, the other phone brings exactly as much experience as this one. A
        // total that has grown by 10 is then no proof that this battle was counted.
        battle.acquired_exp = hasArrived ? 1000 : Bot::expOfBattle;  // it may be the same stage
        // The same number for a gun of another kind, so the number alone doesn't say which gun is
        // meant.
        battle.acquired_equip_comps = {{gun->id, otherGun, 1}};
        server.Ask("/game", ToJsonText(elsewhere));

        network->isDead = network->isLosing = false;
        PlayUntilIdle(server);
        player->UseEquipEntity(*gun);  // on a screen that shows it still
        PlayUntilIdle(server);
        // Both battles count once each, whichever of them the server saw first.
        EXPECT_EQ(player->ExpTotal(), battle.acquired_exp + Bot::expOfBattle);
        const auto used = player->GetUsedEquipEntity(EquipData::PlaceId::Main);
        ASSERT_TRUE(used);
        // Compared by kind, because the gun may have got a new number when the two records were
        // brought together.
        EXPECT_EQ(used->compId, gun->compId);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// He has won where there was no network, and spends it as soon as there is one again.
TEST_F(ServerPlayTest, WhatWasWonWithoutANetworkCanBeSpentOnceThereIsOne) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    network->isDead = true;
    player->Fight(10);
    PassSeconds(6);
    // Asks for the upgrade of the gun in use, waits a second and gives its level then. The gun is
    // looked up again for that, as an answer may have replaced it.
    const auto upgrade = [&] {
        network->asked.clear();
        const auto gun = player->GetUsedEquipEntity(EquipData::PlaceId::Main);
        player->UpgradeEquipComp(gun->id, EquipExtension::GetAttrLevel(*gun)->updConsumeItems);
        PassSeconds(1);
        return player->GetUsedEquipEntity(EquipData::PlaceId::Main)->level;
    };
    // Without a network the level stays. The one question is for the record, because the battle is
    // still open and must be settled before anything is spent.
    EXPECT_EQ(upgrade(), 1);
    EXPECT_EQ(network->asked, "FETCH_DATA ") << "he waits for one question that nobody answers, not for two";
    network->isDead = false;
    // The same wish, made again with the network back, must go through within a second, so no long
    // pause may be left from the failures before.
    EXPECT_EQ(upgrade(), 2) << network->asked;
}

// The answer would have told of it. The comparison that comes in its place does, too.
TEST_F(ServerPlayTest, ALostAnswerHidesNothingThatAnotherPhoneHasWon) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    PostData::VerifyBattle elsewhere;
    elsewhere.battleInfo.battle_stages.emplace_back().acquired_exp = 1000;
    // The server now has 1000 more than this device knows of. The answer to the next report would
    // have shown it, and that answer is lost.
    server.Ask("/game", ToJsonText(elsewhere));
    const auto network = MakeUnreliableNetwork();
    network->lost = {"FIGHT_RESULT"};
    player->Fight(2);
    PassSeconds(1);
    network->lost = {};
    PlayUntilIdle(server);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// What was taken just before midnight takes nothing from the new day.
TEST_F(ServerPlayTest, AnAnswerMayComeAfterMidnight) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    const DailyMissionConfig& missions = *DataManager::Instance().dailyMissionConfig;
    const auto& [id, reward] = *missions.dailyRewardDic.begin();
    // With the missions done the reward of the day can be asked for.
    for (const auto& [mission, def] : missions.dailyMissionDic) player->SetDailyMissionRecord(mission, def.missionaPrameter2, true);
    const std::pair<const char*, std::function<void()>> wishes[] = {
        {"GET_LUCKY_LOTTERY", [&] { player->StartLuckyLottery(wheel); }},
        {"OPEN_BOX", [&] { player->GetDailyMissionModel().GetDailyMissionReward(id); }},
    };
    for (const auto& [question, ask] : wishes) {
        SCOPED_TRACE(question);
        // The question is held back, so that the day can change while it is on its way.
        network->slow = {question};
        network->asked.clear();
        ask();
        // The sleep gives the server real time to work, as frames alone may pass faster than it
        // answers. After 10,000 tries the assertion below gives up.
        for (int i = 0; i < 10'000 && !network->HasArrived(); ++i) PassFrames(1), std::this_thread::sleep_for(std::chrono::milliseconds(1));
        ASSERT_TRUE(network->HasArrived()) << network->asked;
        // Midnight passes between the question and its answer.
        SkipSeconds(server, day);
        network->slow.clear();
        network->LetGo();
        PassSeconds(5);
        // The new day has its full number of turns, and the reward is open again. The late answer
        // belongs to yesterday and must not mark either as used.
        EXPECT_EQ(player->GetLuckyLotteryRecord(wheel).remainCount, DataManager::Instance().openChestConfig->GetOpenChestDef(wheel)->dailyCount);
        EXPECT_FALSE(player->GetDailyMissionRewardRecord(id).isGeted);
        // The new day has emptied the missions, so the second round needs them filled again.
        for (const auto& [mission, def] : missions.dailyMissionDic) player->SetDailyMissionRecord(mission, def.missionaPrameter2, true);
    }
}

TEST_F(ServerPlayTest, WhoSawAVideoInVainIsRemembered) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    int owed = 0;
    player->onVideoSeenInVain.AddListener([&] { ++owed; });
    // A video that brings its gift leaves no debt.
    player->OpenDailyGiftBox(1, true);
    PassSeconds(1);
    EXPECT_EQ(owed, 0);
    const auto network = MakeUnreliableNetwork();
    network->isDead = true;
    // These two fail without a video having been watched, so nothing is owed for them.
    player->GetEnergy(EnergyAcquireWay::AutoRecover);
    player->OpenDailyGiftBox(2, false);
    PassSeconds(60);
    EXPECT_EQ(owed, 0);
    // Two videos were watched and neither brought anything, which makes two.
    player->OpenDailyGiftBox(2, true);
    player->GetEnergy(EnergyAcquireWay::RewardedVideo);
    PassSeconds(60);
    EXPECT_EQ(owed, 2);

    network->isDead = false;
    PlayUntilIdle(server);
    // The claim counts, but its answer is lost, so the device's record lacks the reward. The
    // energy asked for next is dropped when that comes out, and as a video was watched for it, the
    // count rises to three.
    network->lost = {"GET_SEVEN_DAYS_LOGIN_REWARD"};
    player->ClaimSevenDaysLoginReward(1, false);
    PassSeconds(1);
    player->GetEnergy(EnergyAcquireWay::RewardedVideo);
    PassSeconds(1);
    EXPECT_EQ(owed, 3) << "it was dropped with all that the player had asked for on a record that lacked that reward";
}

// The server has let him in, but he never heard of it. He tries again: his record is put right, and the third question is lost too.
TEST_F(ServerPlayTest, APaidEventCanStillBePlayed) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    const int32_t event = DataManager::Instance().activityConfig->firstActivityIds[0];
    std::string entries;
    // Tries to enter, waits a minute and gives what was announced meanwhile, emptying the text for
    // the next use. It adds a listener at each call, so it is used once for each player; a second
    // time on the same one would note each entry twice.
    const auto enter = [&](bool isSweep) {
        player->onActivityEntered.AddListener([&](int32_t, bool swept) { entries += swept ? "swept " : "flown "; });
        player->EnterActivity(event, isSweep);
        PassSeconds(60);
        return std::exchange(entries, "");
    };
    network->answers = {{"ENTER_ACTIVITY", R"({"result": {"STATE": "fail"}})"}};
    EXPECT_EQ(enter(false), "") << "it was refused";
    network->answers.clear();
    // The server counts this entry and the player doesn't hear of it.
    network->lost = {"ENTER_ACTIVITY"};
    player->EnterActivity(event, false);
    PassSeconds(1);
    // His second try finds the records out of step and leads to a login, which is held back. The
    // third try is made while he waits for that.
    network->slow = {"LOGIN"};
    player->EnterActivity(event, false);
    for (int i = 0; i < 10'000 && !network->HasArrived(); ++i) PassFrames(1);
    player->EnterActivity(event, false);
    network->slow.clear();
    network->LetGo();
    PassSeconds(60);
    // Two entries have been counted and paid for, but none has been played, so no free one is used
    // yet.
    EXPECT_EQ(player->GetActivityRecord(event)->enterCount, 2);
    const int32_t energy = player->EnergyCount();
    EXPECT_EQ(player->GetActivityRecord(event)->FreeEntriesUsed(), 0);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));

    BattlingPrstData other;
    other.stageId = 10002;
    other.waveIndex = 4;
    // A battle on another stage is stored, and it must survive the new start together with the
    // paid entries.
    player->SetBattlingData(other);
    StartAgain(server);
    PassSeconds(1);
    EXPECT_EQ(player->GetBattlingData().waveIndex, 4);
    // The text was not emptied since the refusal, so finding nothing but this also shows that none
    // of the entries before was announced.
    EXPECT_EQ(enter(true), "swept ") << "without a second entry";
    // He plays an entry that he paid for earlier, so no energy may go now. It may have grown by
    // itself meanwhile.
    EXPECT_GE(player->EnergyCount(), energy);
    EXPECT_EQ(player->GetActivityRecord(event)->FreeEntriesUsed(), 1);
}

// The player has been without a network for a while, and his energy has come back. He asks for something before the login's answer
// comes, or that answer is lost.
TEST_F(ServerPlayTest, WhatIsAskedForDuringALoginIsDone) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    const auto network = MakeUnreliableNetwork();
    bool isBought = false;
    player->onEnergyGot.AddListener([&](EnergyAcquireWay) { isBought = true; });
    for (const bool isLost : {false, true}) {
        SCOPED_TRACE(isLost);
        // With no energy left, what comes back during the absence makes the device's number differ
        // from the server's.
        player->ConsumeEnergyForStage(player->EnergyCount());
        PlayUntilIdle(server);
        network->isDead = true;
        // A question that fails, so that a login is due when the network is back.
        player->GetChestInfo();
        PassSeconds(1);
        SkipSeconds(server, 1000);
        if (isLost) player->SetPlayingTimeForOfflineReward(1000);  // he played on: an absence would have brought stars, of which he never heard
        network->isDead = false;
        (isLost ? network->lost : network->slow) = {"LOGIN"};
        network->asked.clear();
        // The gap to ask in: either the login has been asked and given up, or it has reached the
        // network and waits there.
        const auto isOver = [&] { return isLost ? network->asked.ends_with(" LOGIN ") && !ServiceRequest::isSending() : network->HasArrived(); };
        for (int i = 0; i < 10'000 && !isOver(); ++i) PassFrames(1), std::this_thread::sleep_for(std::chrono::milliseconds(1));
        ASSERT_TRUE(isOver()) << network->asked;

        // Set back here, since the first round has already set it to true.
        isBought = false;
        player->GetEnergy(EnergyAcquireWay::Diamond);
        network->slow.clear();
        network->lost.clear();
        // Frees a login that is held back. If the login was lost instead, the purchase has to find
        // its own way to a record that fits.
        network->LetGo();
        PassSeconds(5);
        EXPECT_TRUE(isBought) << network->asked;
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

// What was spent for the battle counts once, and so does an older battle whose report may be lost; the battle itself goes on.
TEST_F(ServerPlayTest, ALoginInTheMiddleOfABattleTakesNothingFromIt) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    const auto network = MakeUnreliableNetwork();
    for (const bool hasCounted : {true, false}) {
        SCOPED_TRACE(hasCounted ? "the older battle counted" : "the older battle didn't count");
        const int64_t exp = player->ExpTotal();
        // In the first case the server gets the login with the older battle in it and the answer
        // is lost; in the second it gets nothing. The device must not count on either.
        if (hasCounted) network->lost = {"GET_BOX_INFO", "LOGIN"};
        else network->isDead = true;
        player->GetChestInfo();
        PassSeconds(1);
        player->Fight();
        PassSeconds(12);  // a login has taken it along
        // Spent after the older battle was sent, for the one that is now under way.
        player->ConsumeEnergyForStage(3);
        BattlingPrstData snapshot;
        snapshot.stageId = 10002;
        snapshot.waveIndex = 4;
        player->SetBattlingData(snapshot);
        const int32_t energy = player->EnergyCount();
        network->lost = {};
        network->isDead = false;
        network->asked.clear();
        PassSeconds(20);
        EXPECT_THAT(network->asked, testing::StartsWith("LOGIN"));
        // The login's record may not give the 3 back, nor take them a second time.
        EXPECT_EQ(player->EnergyCount(), energy);
        EXPECT_EQ(player->GetBattlingData().waveIndex, 4);

        player->Fight();
        // The battle is over, so the stored one is cleared before all is settled.
        player->ClearBattlingStage(true);
        PlayUntilIdle(server);
        // The older battle and this one, 20 in all, whether or not the older one had counted
        // before. The energy is one lower, which is the price that Fight pays.
        EXPECT_EQ(player->ExpTotal(), exp + 2 * Bot::expOfBattle);
        EXPECT_EQ(player->EnergyCount(), energy - 1);
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
    }
}

TEST_F(ServerPlayTest, WhoCantLogInPlaysOnAllTheSame) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    const auto network = MakeUnreliableNetwork();
    // Each login is answered, but with nothing in it, so he can never get his record this way.
    network->answers["LOGIN"] = "{}";
    StartAgain(server);
    player->Fight(10);
    PassSeconds(60);
    // He must come to rest and not try the login for ever.
    EXPECT_TRUE(player->IsIdle());
    const int32_t energy = player->EnergyCount();
    // Nor may the failed login hold back what he asks for: the purchase has to go through without
    // it.
    player->GetEnergy(EnergyAcquireWay::Diamond);
    PassSeconds(5);
    EXPECT_GT(player->EnergyCount(), energy);
}

// --- Answers and questions that do harm

TEST_F(ServerPlayTest, AHollowAnswerIsNoRecord) {
    const Responder server(folder / "server", 0);
    BeginWith(10, server);
    const auto network = MakeUnreliableNetwork();
    // One core without any number and one with numbers that can't be. Neither may replace what he
    // has.
    for (const char* core : {"{}", R"({"curr_level": -5, "exp_total": -9})"}) {
        const std::string record = std::string(R"({"airItemData": {}, "airCoreData": )") + core + "}";
        network->answers = {{"LOGIN", R"({"result": {"verifiedData": )" + record + "}}"}, {"FETCH_DATA", R"({"result": {"airData": )" + record + "}}"}};
        // The same hollow record comes with the login, the comparison and the report of a battle,
        // so all three ways in are tried.
        network->answers["FIGHT_RESULT"] = network->answers["LOGIN"];
        const std::string before = player->Record();
        player->UserLogin();
        PassSeconds(1);
        // A login with such an answer changes nothing at all.
        EXPECT_EQ(InLines(player->Record()), InLines(before)) << core;
        player->Fight();
        PassSeconds(20);
        player->GetEnergy(EnergyAcquireWay::Diamond);
        PassSeconds(20);
        EXPECT_EQ(player->CurrLevel(), 1) << core;
    }
    network->answers.clear();
    PlayUntilIdle(server);
    // Two battles were flown in the loop, one for each answer, and the third came with BeginWith.
    // None may be lost to an answer that said nothing of it.
    EXPECT_EQ(player->ExpTotal(), 3 * Bot::expOfBattle);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

// The device has given the report up, and the player asks for something before the server has it.
TEST_F(ServerPlayTest, AReportThatComesLateIsPaidOnce) {
    const Responder server(folder / "server", 0);
    Begin(server);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    // The report is held up so long that the device stops waiting for it, and it reaches the
    // server after LetGo.
    network->late = {"FIGHT_RESULT"};
    player->Fight();
    PassSeconds(1);
    network->late = {};
    player->GetEnergy(EnergyAcquireWay::Diamond);
    PassSeconds(3);
    // The purchase is held back while it is open whether the battle has counted. Asking now could
    // lead to a record without it, and to a second report.
    EXPECT_EQ(network->asked, "FIGHT_RESULT ");
    // Now the old report arrives after all. If the device reports the battle again, the server
    // must still pay it once.
    network->LetGo();
    PlayUntilIdle(server);
    EXPECT_EQ(player->ExpTotal(), Bot::expOfBattle);
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

TEST_F(ServerPlayTest, NothingWonIsLostOrPaidTwice) {
    // A number from the environment if it is set, else the usual one.
    const auto wish = [](const char* name, int usual) { return std::getenv(name) ? std::atoi(std::getenv(name)) : usual; };
    const int rounds = wish("PLAY_ROUNDS", 20), firstSeed = wish("PLAY_SEED", 0);
    const Responder server(folder / "server", 30);
    for (int round = 0; round < rounds; ++round) {
        // Each round is a process of its own, so it can be killed at any point and leaves just
        // what it has stored. The child must not come back from PlayUntilKilled, or it would go on
        // with this loop itself.
        const pid_t game = fork();
        if (game == 0) {
            Random::Seed(uint64_t(firstSeed + round));
            // The last number varies from 20 to 315 in steps of 5: round 0 gives 20, round 1 gives
            // 205 and round 2 gives 90. Within 60 rounds each step occurs once, so the end falls
            // at many different points.
            PlayUntilKilled(server, 20 + round * 37 % 60 * 5);
        }
        // One game at a time, since all of them use the same store.
        waitpid(game, nullptr, 0);
        // A new day after each twentieth round, so the usual 20 rounds have one before the final
        // check.
        if (round % 20 == 19) SkipSeconds(server, day);
    }

    Begin(server);
    PlayUntilIdle(server);
    // Makes sure that enough was played for the sums below to mean something: more than 5 battles
    // in 20 rounds.
    EXPECT_GT(Preferences::GetInt(battlesKey), rounds / 4);
    // The killed games kept count of their battles in the store. Each must have brought its 10
    // once: less means that one was lost, more that one was paid twice. The product is made in 64
    // bits, like the total that it is compared with.
    EXPECT_EQ(player->ExpTotal(), int64_t(Preferences::GetInt(battlesKey)) * Bot::expOfBattle);
    // The same sum for the rewards of new levels, told by the item that comes with them.
    EXPECT_EQ(player->GetItemCount(Bot::rareItem), Preferences::GetInt(rewardsKey));
    EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
}

}  // namespace
