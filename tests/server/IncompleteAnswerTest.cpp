// What an answer of the server leaves out stays the player's. Each answer that he can get is spoilt at each of its members, in every
// way, and given to him again; a member that is new in an answer is spoilt too.
#include "ServerPlayTest.hpp"

using namespace Kestrune;

namespace {

using Values = std::map<std::string, std::string>;

// Each single value of a record by its path. An entry of a list is known by its first member.
void List(const JsonValue& json, const std::string& path, Values& values) {
    // The value is kept as JSON text. An empty object or list leaves no entry at all, so a list
    // that has been emptied shows as paths that are gone.
    if (!json.IsObject() && !json.IsArray()) values[path] = WriteJson(json);
    for (const JsonValue::Member& member : json.members) List(member.value, path + "." + member.name, values);
    // {"a": [{"id": 4, "n": 2}]} gives .a[4].id and .a[4].n, while plain entries are known by
    // their index. So a changed order of objects is no difference, but an object in a list must
    // have a member.
    for (size_t i = 0; i < json.items.size(); ++i)
        List(json.items[i], path + "[" + (json.items[i].IsObject() ? WriteJson(json.items[i].members[0].value) : std::to_string(i)) + "]", values);
}

// The path starts empty, so names begin with a dot; MayGo and IsOwnMatter count on that.
Values ValuesOf(const std::string& record) {
    Values values;
    List(ParseJson(record), "", values);
    return values;
}

// The values are indices of nameOfHarm, so the order must be the same in both.
enum class Harm { LeftOut, Null, OtherKind };
constexpr const char* nameOfHarm[] = {" left out", " null", " of another kind"};

// Spoils the nth of all members, counting those of the first entry of a list, and tells its path; "" if there are fewer.
std::string Spoil(JsonValue& answer, int& nth, Harm harm) {
    // `nth` is shared by all depths and loses one at each member passed. In {"a": 1, "b": {"c":
    // 2}} an nth of 2 passes a and b and comes to 0 at c, which gives .b.c.
    for (size_t i = 0; i < answer.members.size(); ++i) {
        auto& [name, line, value] = answer.members[i];
        // Copied before the member may be erased, since `name` refers into it.
        const std::string path = "." + name;
        if (nth-- == 0) {
            // For another kind a string becomes a number, and all else, objects and lists too,
            // becomes a string.
            if (harm == Harm::LeftOut) answer.members.erase(answer.members.begin() + ptrdiff_t(i));
            else value = harm == Harm::Null ? JsonValue() : value.IsString() ? JsonValue(7) : JsonValue("seven");
            return path;
        }
        if (const std::string found = Spoil(value, nth, harm); !found.empty()) return path + found;
    }
    if (answer.items.empty()) return "";
    // An entry of a list has no name that could be left out, but it can be null. It takes a number
    // of its own for this harm alone, so the same nth can mean different members for different
    // harms.
    if (harm == Harm::Null && answer.items[0].IsObject() && nth-- == 0) {
        answer.items[0] = JsonValue();
        return "[0]";
    }
    // The entries after the first aren't visited.
    return Spoil(answer.items[0], nth, harm);
}

// Whether he would pay or win twice if the game asked it again.
bool Counts(const std::string& question) { return !question.ends_with("_INFO") && question != "LOGIN" && question != "FETCH_DATA" && question != "SAVE_MINOR_DATA"; }

// `asked` holds the questions with a space after each. Searching with that space keeps GET_REWARD
// from being found at the start of a longer name.
int CountIn(const std::string& asked, const std::string& question) {
    int count = 0;
    for (size_t at = 0; (at = asked.find(question + " ", at)) != std::string::npos; ++at) ++count;
    return count;
}

// The test recognises the deed by this name and loses a battle's answer before it begins.
constexpr const char* afterLostReport = "log in after a battle whose report counted, but had no answer";

class IncompleteAnswerTest : public ServerPlayTest {
protected:
    using Answers = std::map<std::string, std::string>;  // by their questions

    // `stored` is what the device has saved, and `values` is the record for comparing. The absence
    // and its stars are kept apart, because GoBackTo hands them to the new player itself.
    struct State {
        Values stored, values;
        int32_t absence, stars;
    };

    State Now() {
        State state{{}, ValuesOf(player->Record()), player->OfflineTime(), player->OfflineRewardStars()};
        for (const std::string& key : Preferences::Keys()) state.stored[key] = Preferences::GetString(key);
        return state;
    }

    // Puts the device back to an earlier moment; the server is not touched. The old player goes
    // first, so that nothing of his gets into the restored store, and the keys must be there
    // before MakePlayer reads them. An empty state makes a new phone.
    void GoBackTo(const State& state) {
        player = nullptr;
        DataManager::Instance().SetUserDataProxy(nullptr);
        Preferences::Open({});
        for (const auto& [key, value] : state.stored) Preferences::Set(key, value);
        MakePlayer();
        player->SetOfflineReward(state.absence, state.stars);
    }

    void DoAgain(const Bot::Deed& deed) {
        // The same seed lets the deed choose the same piece, chest or activity as before.
        // Otherwise the answers that were kept wouldn't belong to what is asked.
        Random::Seed(1);
        Do(deed);
        PassSeconds(1);
    }

    // The answer has come: each value is as it was or as the server has it.
    void ExpectNothingLost(const Values& before, const Values& after) {
        const Values now = Now().values;
        for (const auto& [name, value] : before) {
            const auto then = after.find(name), here = now.find(name);
            // What the whole answers took away as well is no loss.
            if (then == after.end() || MayGo(name)) continue;
            if (here == now.end()) ADD_FAILURE() << name << " is gone";
            else if (here->second != value && here->second != then->second)
                ADD_FAILURE() << name << " was " << value << ", should be " << then->second << " and is " << here->second;
        }
        // The other direction: a value known neither before nor after the deed must not appear.
        // Gems are left out of this check.
        for (const auto& [name, value] : now)
            if (!before.contains(name) && !after.contains(name) && !name.starts_with(".airGemData")) ADD_FAILURE() << "nobody gave him " << name << " " << value;
    }

    // Later answers are whole, and nothing is left of it.
    void ExpectRecovery(const Values& after) {
        // The first round lets him finish what is open, then a login brings the whole record, and
        // the second round waits for what that sets off. The limit of frames ends the wait if he
        // never comes to rest.
        for (int round = 0; round < 2; ++round) {
            for (int frame = 0; frame < 2000 && !player->IsIdle(); ++frame) PassFrames(1);
            if (round == 0) {
                player->UserLogin();
                PassSeconds(1);
            }
        }
        EXPECT_TRUE(player->IsIdle()) << "it waits for good";
        for (const auto& [name, value] : Now().values)
            if (const auto then = after.find(name); !IsOwnMatter(name) && (then == after.end() || then->second != value)) ADD_FAILURE() << name << " ends as " << value;
    }

    // Lists that an answer empties by leaving them out.
    static bool MayGo(const std::string& name) {
        return name.starts_with(".airRunningData.store_item_records") || name.starts_with(".airTalentData.talent_skill_attr_levels");
    }
    // What the device alone decides.
    static bool IsOwnMatter(const std::string& name) {
        return name.ends_with(".rung_energy_rcvr_time") || name.ends_with(".stageId") || name.ends_with(".face_id") || name.starts_with(".airUserSettingData") ||
               name.starts_with(".airEquipData.equip_place");
    }
};

TEST_F(IncompleteAnswerTest, TakesNothingFromThePlayerAndGivesNothingTwice) {
    const Responder server(folder / "server", 0);
    // It begins at midnight, whatever the hour is: between two deeds of one event no new day may begin, or what was bought is gone.
    SkipSeconds(server, int32_t(86400 - Clock::Current().UtcNow().ToSeconds() % 86400));
    Begin(server);
    // Makes him rich enough for the deeds: the stars alone are 12 * 700 * 1000, which is 8.4
    // million.
    for (int i = 0; i < 12; ++i) player->Fight(1000);
    PlayUntilIdle(server);
    player->SetGuideId(1);
    const auto network = MakeUnreliableNetwork();
    std::vector<Bot::Deed> deeds(Bot::Deeds().begin(), Bot::Deeds().end());
    deeds.insert(deeds.end(), {{"log in", &Bot::UserLogin},
                               {"log in anew", &Bot::LogInAnew},
                               {afterLostReport, &Bot::UserLogin},
                               {"begin a day", &Bot::GetInfosForNewDay},
                               {"look at the events", &Bot::GetAllActivitiesInfo},
                               {"come back", &Bot::RefreshOfflineReward}});
    std::set<std::string> questions;
    for (const Bot::Deed& deed : deeds) {
        // Time passes between the deeds, and the login after it puts both sides in step before the
        // state is kept.
        SkipSeconds(server, 3600);
        player->UserLogin();
        PlayUntilIdle(server);
        if (std::string_view(deed.name) == afterLostReport) {
            // The battle counts on the server, but the player doesn't know. The state that is kept
            // next therefore holds a report that is still open.
            network->lost = {"FIGHT_RESULT"};
            player->Fight();
            PassSeconds(1);
            network->lost.clear();
        }
        // Taken when all is quiet. Every try of this deed starts from here.
        const State before = Now();
        // `heard` collects the answers by question and `asked` the questions in their order, so
        // both must be empty before the deed is done once with whole answers.
        network->heard.clear();
        network->asked.clear();
        DoAgain(deed);
        PlayUntilIdle(server);
        const Values after = Now().values;
        const Answers answers = network->heard;
        const std::string asked = network->asked;
        // For the recovery he gets whole answers. The login and the record are asked of the server
        // now, after the deed, so they show what he should end with.
        Answers later = answers;
        later["LOGIN"] = *server.Ask("/game", ToJsonText(PostData::Login()));
        later["FETCH_DATA"] = *server.Ask("/game", ToJsonText(PostData::FetchData()));
        later["SAVE_MINOR_DATA"] = R"({"result": {"saved_result": 1}})";

        network->isDead = true;  // from here on he gets these answers again
        for (const auto& [question, answer] : answers)
            for (const Harm harm : {Harm::LeftOut, Harm::Null, Harm::OtherKind})
                for (int member = 0;; ++member) {
                    // Parsed anew for each try, since Spoil changes it and each try is to have one
                    // fault.
                    JsonValue spoilt = ParseJson(answer);
                    int nth = member;
                    const std::string path = Spoil(spoilt, nth, harm);
                    // No member has this number, so this harm is through and the next one starts
                    // again at 0.
                    if (path.empty()) break;
                    SCOPED_TRACE(deed.name + (": " + question) + path + nameOfHarm[int(harm)]);
                    questions.insert(question);
                    GoBackTo(before);
                    // Emptied after going back, so that the count below covers this try alone.
                    network->asked.clear();
                    network->answers = answers;
                    network->answers[question] = WriteJson(spoilt);
                    DoAgain(deed);
                    ExpectNothingLost(before.values, after);
                    // First the spoilt answer alone must do no damage; from here on he may put
                    // things right.
                    network->answers = later;
                    ExpectRecovery(after);
                    // Goes through the questions of earlier deeds too, as a recovery may ask more
                    // than the deed did. Asking less often than in the whole run is fine, more
                    // often would pay or win twice.
                    for (const std::string& each : questions)
                        if (Counts(each)) EXPECT_LE(CountIn(network->asked, each), CountIn(asked, each)) << network->asked;
                }
        // The server has counted the deed once, while the player stands before it again. Playing
        // with the real server brings both together for the next deed.
        GoBackTo(before);
        network->isDead = false;
        network->answers.clear();
        PlayUntilIdle(server);
    }
    // Guards against a run that passes because hardly anything was asked.
    EXPECT_GE(questions.size(), 30u) << "all that he can ask";
}

TEST_F(IncompleteAnswerTest, ANewPhoneKnowsTheLevelAndPaysNoLevelTwice) {
    const Responder server(folder / "server", 0);
    Begin(server);
    for (int i = 0; i < 40; ++i) player->Fight();
    player->TakeLevelReward();
    PlayUntilIdle(server);
    // What he has after 40 battles and one reward is the measure for both rounds below.
    const int32_t level = player->CurrLevel(), rewards = player->GetItemCount(Bot::rareItem);
    const std::string whole = *server.Ask("/game", ToJsonText(PostData::Login()));
    const auto network = MakeUnreliableNetwork();
    for (const char* missing : {"exp_in_level", "exp_total"}) {
        SCOPED_TRACE(missing);
        // An empty store, as on a phone that has never seen the game.
        GoBackTo({});
        // Cuts the member together with its number and the comma after it; the rest of the answer
        // stays as it was.
        network->answers["LOGIN"] = std::regex_replace(whole, std::regex('"' + std::string(missing) + "\":\\d+,"), "");
        player->UserLogin();
        PassSeconds(1);
        // The level must be right although one of the two numbers it could be checked against is
        // gone.
        EXPECT_EQ(player->CurrLevel(), level);
        network->answers["LOGIN"] = whole;
        player->UserLogin();
        PassSeconds(1);
        // The level came with the record and was rewarded before, so the request must add nothing.
        player->TakeLevelReward();
        EXPECT_EQ(player->GetItemCount(Bot::rareItem), rewards);
    }
}

// A server may leave out what is 0, as on a day on which nothing has been opened yet.
TEST_F(IncompleteAnswerTest, WhatWasUsedYesterdayIsFreeToday) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    constexpr int32_t event = 11, wheel = int32_t(OpenChestType::LuckyLottery);
    player->EnterActivity(event, true);
    player->PurchaseActivityCount(event);
    player->StartLuckyLottery(wheel);
    PlayUntilIdle(server);
    EXPECT_EQ(player->GetActivityRecord(event)->enterCount, 1);
    EXPECT_FALSE(player->HaveCanGetLuckyLottery(wheel));

    SkipSeconds(server, 86400);
    JsonValue answer = ParseJson(*server.Ask("/game", ToJsonText(PostData::Login())));
    JsonValue& record = *answer.Find("result")->Find("verifiedData");
    // The entry is there with today's time but without its counts, which must then be read as 0
    // and not stay as they were yesterday.
    record.Set("activity_infos", ParseJson(R"([{"activity_id": 11, "last_open_time": )" + std::to_string(AppData::nowUtcSec()) + "}]"));
    record.Set("lucky_lottery_infos", ParseJson(R"([{"chest_id": 8}])"));
    MakeUnreliableNetwork()->answers["LOGIN"] = WriteJson(answer);
    player->UserLogin();
    PassSeconds(1);
    EXPECT_EQ(player->GetActivityRecord(event)->enterCount, 0);
    EXPECT_EQ(player->GetActivityRecord(event)->purchasedCount, 0);
    EXPECT_TRUE(player->HaveCanGetLuckyLottery(wheel));
}

// A server may leave out what has come to 0 here, too.
TEST_F(IncompleteAnswerTest, WhatIsAllSpentIsGone) {
    const Responder server(folder / "server", 0);
    BeginWith(1000, server);
    constexpr int32_t event = 11, chest = int32_t(OpenChestType::DiamondHighEquip);
    const DataManager& tables = DataManager::Instance();
    const ActivityData::Def& entry = *tables.activityConfig->GetActivityDef(event);
    const UnitData::FighterEntity& fighter = *player->GetFighterEntity(1);
    // `granted` is the member by which an answer to this question says yes, and `price` is what
    // the purchase uses up.
    struct Purchase {
        const char *question, *granted;
        ItemBundle price;
        std::function<void()> buy;
    };
    const Purchase purchases[] = {
        {PostData::OP_OPEN_CHEST, "collected_result", tables.openChestConfig->GetOpenChestDef(chest)->Price(1), [&] { player->OpenChest(chest, false, 1); }},
        {PostData::OP_GET_ACTIVITY_COUNT, "acquired_result", entry.countPurchaseConsume[0], [&] { player->PurchaseActivityCount(event); }},
        {PostData::OP_ENTER_ACTIVITY, "entered_result", entry.enterConsume[0], [&] { player->EnterActivity(event, true); }},
        {PostData::OP_RESET_FIGHTER, "reset_result", fighter.def->FighterReset, [&] { player->ResetFighter(fighter); }},
    };
    const auto network = MakeUnreliableNetwork();
    for (const auto& [question, granted, price, buy] : purchases) {
        // The answer names the stars and nothing else, so the item that was paid with must be
        // taken as 0. The 7 stars show that the list was read at all.
        network->answers[question] = R"({"result": {")" + std::string(granted) + R"(": 1, "current_items": {"item_star": 7}}})";
        // He owns exactly the price, so the purchase leaves nothing of it.
        player->SetItemCount(price.itemType, price.itemCount);
        buy();
        PassSeconds(1);
        EXPECT_EQ(player->StarCount(), 7) << question;
        EXPECT_EQ(player->GetItemCount(price.itemType), 0) << question;
    }
}

}  // namespace
