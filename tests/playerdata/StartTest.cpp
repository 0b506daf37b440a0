// The game's start with its own tables: the proxy, the language, the version, the record.
#include "AssetFolder.hpp"
#include "PlayerTest.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "playerdata/VersionData.hpp"

namespace {

// Checks what happens when the game starts: which versions are remembered, whether the player
// lives on a server or on the device, and whether everything loads with the game's own tables. The
// tests work on state that belongs to the whole process, namely the DataManager, the factory for
// the server's proxy and the Settings. The destructor puts these back, so the next test doesn't
// find them changed.
class StartTest : public PlayerTest {
protected:
    // The factory set by a test may hold a reference to a local variable of that test, so it must
    // be gone before anyone could call it again. A destructor also does this work when an ASSERT
    // has ended the test early.
    ~StartTest() override {
        DataManager::Instance().SetUserDataProxy(nullptr);
        DataManager::RegisterPlayerRecord(nullptr);
        PlayerRecord::createServerProxy = nullptr;
        Settings::Reload();
    }
};

TEST_F(StartTest, Versions) {
    const std::string running = Platform::AppVersion();
    struct Case {
        const char* what;
        bool hasPlayer;
        std::string stored, install, previous, current;
    };
    const Case cases[] = {
        {"a new installation", false, "", running, running, running},
        {"one from before versions were kept", true, "", "1.2.8", "1.2.8", running},
        {"an update", true, R"({"installVer":"1.2.9","prevVer":"1.2.9","ver":"1.2.10"})", "1.2.9", "1.2.10", running},
        {"the same version again", true, R"({"installVer":"1.2.9","prevVer":"1.2.10","ver":")" + running + "\"}", "1.2.9", "1.2.10", running},
        {"an older game over a newer record", true, R"({"installVer":"1.2.9","prevVer":"1.2.10","ver":"99.0"})", "1.2.9", "1.2.10", "99.0"},
    };
    for (const Case& c : cases) {
        Preferences::Open({});
        if (c.hasPlayer) Preferences::Set("core", "{}");
        if (!c.stored.empty()) Preferences::Set("version", c.stored);
        VersionData versions;
        versions.Init();
        EXPECT_EQ(versions.InstallVersion(), c.install) << c.what;
        EXPECT_EQ(versions.PrevVersion(), c.previous) << c.what;
        EXPECT_EQ(versions.CurVersion(), c.current) << c.what;
    }
}

// The factory counts its calls and returns a local proxy, so no server is needed. Settings without
// an address must leave it uncalled.
TEST_F(StartTest, WithAnAddressThePlayerIsOnAServer) {
    int made = 0;
    PlayerRecord::createServerProxy = [&made] {
        ++made;
        return std::make_shared<LocalUserDataProxy>();
    };
    PlayerRecord record;
    Settings::Override("{}");
    record.CreateProxy();
    EXPECT_EQ(made, 0);
    Settings::Override(R"({"server": {"address": "https://game.example/"}})");
    record.CreateProxy();
    EXPECT_EQ(made, 1);
}

TEST_F(StartTest, TheWholeGame) {
    const std::filesystem::path before = Assets::Root();
    Assets::SetRoot(ASSETS);
    LogCapture log;
    PlayerRecord::Register();
    DataManager& data = DataManager::Instance();
    data.Preinit();
    EXPECT_NE(data.CurrLanguage(), "");
    std::string hint;
    data.showHintMessage = [&hint](std::string_view key) { hint = key; };
    const RoutineRef loading = Scheduler::Start(data.Init(nullptr, 0));
    // Loading is a routine that goes on only when the scheduler steps, so the test plays the
    // frames itself, moving the time before each step. The limit of 100 frames keeps a loading
    // that hangs from blocking the whole run.
    for (int frame = 0; loading && frame < 100; ++frame) Time::Advance(1.0 / 60), Scheduler::StepFrame();
    ASSERT_EQ(log.errors(), "");

    IUserDataProxy& player = data.userDataProxy();
    player.UserLogin();
    EXPECT_EQ(player.StarCount(), GameConst::START_INIT_COUNT);
    EXPECT_TRUE(player.GetUsedEquipEntity(EquipData::PlaceId::Main));
    player.SubmitUserFeedback("", "good");
    EXPECT_EQ(hint, "No internet connect");
    EXPECT_EQ(log.errors(), "");
    Assets::SetRoot(before);
}

}  // namespace
