// From the icon to the home screen, whatever state the device is in.
#include <set>

#include "GameTest.hpp"
#include "app/screens/hub/startup/AntiIndulgenceView.hpp"
#include "config/GameConst.hpp"
#include "engine/assets/AssetCatalog.hpp"
#include "engine/ui/Dropdown.hpp"
#include "engine/ui/InputField.hpp"
#include "stage/model/BattleData.hpp"

namespace {

// Brings the game up under many conditions and watches where it lands: the home screen, or a
// battle with a player's aircraft in it. Some tests use Begin for the whole start, others load the
// Loading scene themselves so that they can act while it is still there. End followed by a new
// start plays the part of a closed and reopened game, with Preferences carrying the record across.
// The network, the clock and the settings are global, so a replaced network or clock is put back
// with nullptr once its cases are over.
class StartTest : public GameTest {};

TEST_F(StartTest, ANewPlayerFliesAtOnce) {
    Begin();
    EXPECT_FALSE(Shows(ViewConst::VIEW_LEVEL));
    EXPECT_TRUE(GameController::battleData().GetPlayerTransform());
}

TEST_F(StartTest, EveryRecordReachesTheHomeScreen) {
    // An old player: the tutorial's first battle is over.
    Begin();
    Player().SetGuideId(GameConst::GUIDE_1);
    // The copy below is taken from Preferences, so what the running game still holds has to be
    // written there first.
    Preferences::Flush();
    OrderedMap<std::string, std::string> good;
    for (const std::string& key : Preferences::Keys()) good[key] = Preferences::GetString(key);
    ASSERT_FALSE(good.empty());

    // Ends the running game, lays out the good record, spoils one thing in it and starts again.
    // The change has to come after the copy, which would overwrite it otherwise. As the good
    // values are written anew for each case, damages don't add up.
    const auto startsWith = [&](const char* what, const std::function<void()>& change) {
        End();
        Preferences::Open({});
        for (const auto& [key, value] : good) Preferences::Set(key, value);
        change();
        Begin();
        // Either place will do, because a damaged record may turn the player into a new one, who
        // starts in a battle. Cases that must keep the progress check for the home screen
        // themselves afterwards.
        EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL) || GameController::battleData().GetPlayerTransform()) << what;
    };
    startsWith("as it was", [] {});
    EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL));
    // Cuts one value to its first half: eleven characters become five, and a single one becomes an
    // empty string. JSON cut like this lacks its closing brace.
    for (const auto& [key, value] : good) startsWith(("damaged " + key).c_str(), [&key, &value] { Preferences::Set(key, value.substr(0, value.size() / 2)); });
    startsWith("the chosen stage has left the tables", [] { Preferences::Set("stage", R"({"selectedStageID":10999})"); });
    // A selected stage that the tables don't know falls back to 10001 instead of stopping the
    // start.
    EXPECT_EQ(Player().SelectedStageID(), 10001);
    startsWith("the clock was set back by a year", [] { Clock::Replace(std::make_shared<ScriptedClock>(Clock::Current().UtcNow().AddDays(-365))); });
    // Without this the next case would also run a year in the past.
    Clock::Replace(nullptr);
    startsWith("the server doesn't answer", [] {
        HttpClient::Replace(std::make_shared<DeadNetwork>());
        Settings::Override(R"({"server": {"address": "game.example"}})");
    });
    // Stricter than the check in startsWith: a silent server must not cost the player his
    // progress, so a battle isn't enough here.
    EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL));
    HttpClient::Replace(nullptr);
}

TEST_F(StartTest, TheFirstWordIsInThePlayersLanguage) {
    Begin();
    GameController::Instance().SetLanguage("cn");
    // The language has to be stored before the game ends, since the next loading screen takes it
    // from there.
    Preferences::Flush();
    End();
    std::set<std::string> hints;
    const auto load = Scene::LoadBeside("Loading");
    // Looks at the hint again and again while the scene loads and goes; the set keeps each wording
    // once. The wait also asks for load->done, because before the scene is there Find would come
    // back empty and end the wait at once.
    EXPECT_TRUE(PassUntil([&] {
        if (const SceneObject* hint = Scene::FindObject("LoadingHintText")) hints.insert(hint->Get<Text>()->text);
        return load->done && !Scene::Find("Loading");
    }));
    // More than one wording must have been seen, or the loop below would prove little.
    EXPECT_GT(hints.size(), 1u);
    for (const std::string& hint : hints) EXPECT_EQ(hint.find("..."), hint.npos) << hint;
}

TEST_F(StartTest, ASecondStartOnTheSameDayGivesNothing) {
    Begin();
    Player().SetGuideId(GameConst::GUIDE_1);
    // Leaves exactly one unit of energy, so that a refill by the second start would show in the
    // count.
    Player().ConsumeEnergyForStage(Player().EnergyCount() - 1);
    while (Player().HaveCanGetDailyGift()) Player().OpenDailyGiftBox(1, true);
    SevenDaysLoginRecord before, after;
    // Read after the gifts are taken and before the end, so that the comparison covers just the
    // restart.
    Player().GetSevenDaysLoginRecord(before);
    End();
    Begin();
    EXPECT_EQ(Player().EnergyCount(), 1);
    EXPECT_FALSE(Player().HaveCanGetDailyGift());
    Player().GetSevenDaysLoginRecord(after);
    EXPECT_EQ(after.currentDay, before.currentDay);
}

TEST_F(StartTest, MissingTablesCanBeFetchedOnceMore) {
    // Has to be set before the scene loads. It concerns the next fetch alone, so the one that the
    // retry button starts goes through.
    AssetCatalog::FailNext(AssetCatalog::Step::Fetch, "no network");
    Scene::LoadBeside("Loading");
    PassSeconds(1);
    Play("PreloadView/RetryBtn");
    EXPECT_TRUE(PassUntil([] { return !Scene::Find("Loading"); }));
    EXPECT_TRUE(GameController::battleData().GetPlayerTransform());
}

// What may come between the icon and the game: name and age, a new version, a tester's choice of server.
TEST_F(StartTest, EveryGateLeadsOn) {
    // The test keeps its own pointer to the server, to change answers and read the requests while
    // HttpClient uses it.
    const auto server = std::make_shared<SmallServer>();
    HttpClient::Replace(server);
    Settings::Override(R"({"server": {"address": "game.example"}, "realNameCheck": true, "version": "1.2.9"})");
    // One whole start: sets the server's answer, plays the taps, waits for the loading scene to go
    // and ends the game. Empty taps mean that no gate may hold the player up.
    const auto passes = [&](const char* sysconfig, const std::string& taps) {
        server->answers["sysconfig"] = sysconfig;
        Scene::LoadBeside("Loading");
        PassSeconds(0.5);
        Play(taps);
        EXPECT_TRUE(PassUntil([] { return !Scene::Find("Loading"); })) << taps;
        EXPECT_TRUE(GameController::battleData().GetPlayerTransform()) << taps;
        End();
    };
    // This start isn't run through passes, because the name form needs text in its fields before
    // the button is tapped.
    server->answers["ANTI_INDULGENCE"] = R"({"result": 0, "age": 18})";
    Scene::LoadBeside("Loading");
    PassSeconds(0.5);
    Scene::FindObject("NameInput")->Get<InputField>()->SetText("\u98de\u884c");
    Scene::FindObject("IDInput")->Get<InputField>()->SetText("11010119900307123X");
    Play("AntiIndulgenceView/ComitBtn; CloseVerifySuccessBtn");
    EXPECT_TRUE(PassUntil([] { return !Scene::Find("Loading"); }));
    End();

    Preferences::Set("offline", R"({"battleStages":[{"stage_id":10001,"acquired_exp":20}]})");
    // Forgets the requests of the first start, so that the order checked below belongs to the next
    // one.
    server->asked.clear();
    passes("{}", "");  // and nobody is asked for his name again
    // Compares positions in the list of requests. Were there no login, its position would be npos,
    // the largest value, and the check would fail.
    EXPECT_LT(server->asked.find("LOGIN"), server->asked.find("FIGHT_RESULT")) << "the login comes first, and takes results along";
    passes(R"({"version": "1.2.9"})", "");
    passes(R"({"version": "soon"})", "");
    // Versions are compared part by part as numbers: 10 is more than 9, so 1.2.10 is newer than
    // 1.2.9, though as text it would sort before it. The same version and the unreadable "soon"
    // above bring no question.
    passes(R"({"version": "1.2.10"})", "CheckVersionView/LaterBtn");
    passes(R"({"isTestDevice": true})", "SelectServerView/ConfirmBtn");
    EXPECT_FALSE(Scene::FindObject("[FPSInfo]"));

    // The server still answers that this is a test device, so the choice of server comes up again.
    Scene::LoadBeside("Loading");
    PassSeconds(0.5);
    Scene::FindObject("ServerDropdown")->Get<Dropdown>()->SetValue(1);
    Play("SelectServerView/ConfirmBtn");
    const SceneObject* warning = Scene::FindObject("WarningWindow");
    // Being found isn't enough, the window must also be visible. The test stops here otherwise, as
    // the text below belongs to it.
    ASSERT_TRUE(warning && warning->activeInHierarchy()) << "what the device has stored is at stake";
    const std::string& text = Scene::FindObject("WarningText")->Get<Text>()->text;
    for (const int32_t server : {0, 1}) EXPECT_THAT(text, testing::HasSubstr(ServiceSetting::GetServiceInfo(server)->ShowServerAddress())) << "from where to where";
    Play("SelectServerView/WarningOKBtn");
    EXPECT_TRUE(Scene::FindObject("[FPSInfo]")) << "who tests sees what the game needs";
    HttpClient::Replace(nullptr);
}

TEST_F(StartTest, TheRealNameFormWarnsUntilTheMistakeIsGone) {
    HttpClient::Replace(std::make_shared<SmallServer>());
    Settings::Override(R"({"server": {"address": "game.example"}, "realNameCheck": true})");
    Scene::LoadBeside("Loading");
    PassSeconds(0.5);
    auto &name = *Scene::FindObject("NameInput")->Get<InputField>(), &id = *Scene::FindObject("IDInput")->Get<InputField>();
    const SceneObject& warning = Scene::FindObject("VerifyWindow")->transform().FindDescendant("WarningObj")->object();
    name.onEndEdit.Invoke("");
    // Correct text alone doesn't take the name's warning away; that happens when the editing ends.
    name.SetText("\u98de");
    EXPECT_TRUE(warning.activeSelf()) << "he still types his name";
    name.onEndEdit.Invoke(name.text());
    EXPECT_FALSE(warning.activeSelf());
    id.SetText("1101011990");
    // Ten digits are too few, but before the first try to submit this isn't held against him.
    id.onEndEdit.Invoke(id.text());
    EXPECT_FALSE(warning.activeSelf());
    Play("AntiIndulgenceView/ComitBtn");
    id.onEndEdit.Invoke(id.text());
    EXPECT_TRUE(warning.activeSelf()) << "it is still too short";
    // Eleven digits are still too few, yet the warning goes with the first change, unlike that of
    // the name.
    id.SetText("11010119900");
    EXPECT_FALSE(warning.activeSelf());
    End();
    HttpClient::Replace(nullptr);
}

TEST(AntiIndulgenceTest, SaysWhatIsWrongAsSoonAsItIsSure) {
    struct Case {
        const char *name, *id;
        const char *whileTyping, *onSubmit;
    };
    // A mistake that more typing can't mend is named at once, such as the letter in "1101a"; 17
    // digits may still become 18, so they are short only on submit. Digits 7 to 14 are the date of
    // birth, which rules out month 13 and day 00. With both fields empty the name is reported
    // first, and a small x at the end is accepted.
    const Case cases[] = {
        {"", "", "verify_name_empty", "verify_name_empty"},
        {"Ada", "", "verify_name_signs", "verify_name_signs"},
        {"Ada\u98de", "", "", "verify_id_signs"},
        {"\u98de", "1101a", "verify_id_signs", "verify_id_signs"},
        {"\u98de", "11010119900307123", "", "verify_id_short"},
        {"\u98de", "110101199013071234", "verify_id_unknown", "verify_id_unknown"},
        {"\u98de", "110101199003001234", "verify_id_unknown", "verify_id_unknown"},
        {"\u98de", "11010119900307123x", "", ""},
    };
    for (const Case& c : cases) {
        // The last argument tells whether he has submitted; an empty result means that there is
        // nothing to complain about.
        EXPECT_EQ(AntiIndulgenceView::FindMistake(c.name, c.id, false), c.whileTyping) << c.name << c.id;
        EXPECT_EQ(AntiIndulgenceView::FindMistake(c.name, c.id, true), c.onSubmit) << c.name << c.id;
    }
}

// The phone rings, or the process ends, at any moment between the icon and the battle.
TEST_F(StartTest, NoMomentIsBadForALeave) {
    // The frame counts spread the interruption over the start, from its first frame to the 300th.
    // For each there is a pause that ends and then a start that is broken off.
    for (const int frames : {1, 3, 10, 30, 60, 100, 150, 200, 300}) {
        SCOPED_TRACE(frames);
        Scene::LoadBeside("Loading");
        PassFrames(frames);
        FrameLoop::NotifyPause(true);
        PassSeconds(0.1);
        FrameLoop::NotifyPause(false);
        EXPECT_TRUE(PassUntil([] { return !Scene::Find("Loading"); })) << "it went on after a pause";
        End();

        Scene::LoadBeside("Loading");
        PassFrames(frames);
        End();
        // Starts from whatever the broken start had stored by then, which may be half a record.
        Begin();
        EXPECT_TRUE(GameController::battleData().GetPlayerTransform()) << "it began anew after its process had ended";
        End();
    }
    // Other messages may appear after such interruptions; just this one is ruled out.
    EXPECT_THAT(log.errors(), testing::Not(testing::HasSubstr("null reference")));
}

}  // namespace
