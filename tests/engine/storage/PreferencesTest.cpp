#include "engine/storage/Preferences.hpp"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <sstream>
#include <thread>

#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

using namespace Engine;

namespace {

class PreferencesTest : public testing::Test {
protected:
    PreferencesTest() : folder(std::filesystem::temp_directory_path() / ("values-" + std::to_string(getpid()))), file(folder / "values.db") {
        std::filesystem::remove_all(folder);
        Preferences::Open(file);
    }
    ~PreferencesTest() {
        Preferences::Open({});
        std::filesystem::remove_all(folder);
    }

    const std::filesystem::path folder, file;
};

TEST_F(PreferencesTest, AValueCountsAtOnceAndIsThereAfterARestart) {
    Preferences::Set("name", std::string_view("a\0b", 3));
    Preferences::Set("count", -7);
    Preferences::Set("volume", 0.1f);
    Preferences::Set("gone", "x");
    Preferences::Delete("gone");
    EXPECT_EQ(Preferences::GetInt("count"), -7);
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetString("name"), std::string("a\0b", 3));
    EXPECT_EQ(Preferences::GetInt("count"), -7);
    EXPECT_EQ(Preferences::GetFloat("volume"), 0.1f);
    EXPECT_FALSE(Preferences::Has("gone"));
    EXPECT_EQ(Preferences::GetInt("name", 3), 3) << "what is no number gives the fallback";
}

TEST_F(PreferencesTest, TheCopyKeepsWhatWasGood) {
    Preferences::Set("core", "good");
    Preferences::KeepCopy();
    Preferences::Set("core", "damaged");
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetString("core"), "damaged");
    EXPECT_EQ(Preferences::FromCopy("core"), "good");
    EXPECT_EQ(Preferences::FromCopy("other"), std::nullopt);
}

// Damage in any place of the file, or no file at all: what can be read stays, and the rest comes from the copy.
TEST_F(PreferencesTest, ADamagedFileIsPutAsideAndReplacedByTheCopy) {
    const std::string large(20000, 'x');
    for (const int damage : {0, 5000, 30000, -1}) {
        std::filesystem::remove_all(folder);
        Preferences::Open(file);
        for (const char* key : {"core", "equip", "gem"}) Preferences::Set(key, key + large);
        Preferences::KeepCopy();
        Preferences::Open({});
        for (const char* part : {"-wal", "-shm"}) std::filesystem::remove(file.string() + part);
        if (damage < 0) std::filesystem::remove(file);
        else std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(damage) << std::string(9000, '\xa5');

        LogCapture log;
        Preferences::Open(file);
        for (int start = 0; start < 2; ++start, Preferences::Open(file))
            for (const char* key : {"core", "equip", "gem"})
                EXPECT_EQ(Preferences::GetString(key).size(), large.size() + std::string(key).size()) << key << ' ' << damage;
        if (damage == 0) EXPECT_TRUE(std::filesystem::exists(file.string() + ".bad"));
        if (damage == 0) EXPECT_NE(log.errors(), "");
    }
}

// While a FullDisk lives, no file can grow.
class FullDisk {
public:
    FullDisk() {
        getrlimit(RLIMIT_FSIZE, &before);
        const rlimit none{0, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &before);
        signal(SIGXFSZ, signalBefore);
    }

private:
    rlimit before{};
    void (*signalBefore)(int) = signal(SIGXFSZ, SIG_IGN);
};

TEST_F(PreferencesTest, OneDamagedByteIsNoticed) {
    Preferences::Set("core", R"({"itemBundles":[1800]})");
    Preferences::Settle();  // nobody has said that all is good
    EXPECT_EQ(Preferences::FromCopy("core"), std::nullopt);
    Preferences::KeepCopy();
    Preferences::Set("core", R"({"itemBundles":[1900]})");
    Preferences::Settle();
    Preferences::Open({});
    std::string bytes = (std::stringstream() << std::ifstream(file, std::ios::binary).rdbuf()).str();
    const size_t place = bytes.find("itemBundles");
    ASSERT_NE(place, bytes.npos) << "the log was folded in";
    bytes[place] = 'j';
    std::ofstream(file, std::ios::binary) << bytes;

    LogCapture log;
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetString("core"), R"({"itemBundles":[1900]})") << "as it was at the last pause";
    EXPECT_EQ(Preferences::GetString("core.bad"), R"({"jtemBundles":[1900]})");
    EXPECT_NE(log.errors(), "");
}

// A file that can't be written for now is no damaged one.
TEST_F(PreferencesTest, AFullDiskCostsNothing) {
    Preferences::Set("core", "old");
    Preferences::KeepCopy();
    Preferences::Open({});
    LogCapture log;
    int told = 0;
    const ListenerToken listener = Preferences::onTrouble.AddListener([&] { ++told; });
    {
        const FullDisk full;
        Preferences::Open(file);
        EXPECT_EQ(Preferences::GetString("core"), "old");
        Preferences::Set("core", "new");
        Preferences::Flush();
        Preferences::Flush();
        EXPECT_NE(log.errors(), "");
        EXPECT_EQ(told, 1);
        EXPECT_EQ(Preferences::trouble(), Preferences::Trouble::NotStored);
    }
    Preferences::onTrouble.RemoveListener(listener);
    Preferences::Flush();  // there is room again
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetString("core"), "new");
    EXPECT_FALSE(std::filesystem::exists(file.string() + ".bad"));
}

// A new player on a full disk, or without a folder to write to: his record begins as soon as it can.
TEST_F(PreferencesTest, AFileThatCantBeMadeYetIsMadeLater) {
    const auto clock = std::make_shared<ScriptedClock>();
    const auto before = Clock::Replace(clock);
    Preferences::Open({});
    std::filesystem::remove_all(folder);
    std::ofstream(folder) << "in the way";
    LogCapture log;
    Preferences::Open(file);
    for (const char* key : {"core", "equip"}) {
        Preferences::Set(key, "value");
        Preferences::Flush();
    }
    EXPECT_EQ(Preferences::trouble(), Preferences::Trouble::NotStored);
    std::filesystem::remove(folder);
    clock->Advance(10);
    Preferences::Flush();
    EXPECT_EQ(Preferences::trouble(), Preferences::Trouble::None);
    Preferences::Open(file);
    EXPECT_EQ(Preferences::Keys(), (std::vector<std::string>{"core", "equip"}));
    Clock::Replace(before);
}

// A failing disk is taken for reading only, or somebody else once started the game with all rights.
TEST_F(PreferencesTest, WhatCantBeWrittenIsReadAllTheSame) {
    Preferences::Set("core", "value");
    Preferences::Open({});
    constexpr std::filesystem::perms readable{0444}, enterable{0555};
    std::filesystem::permissions(file, readable);
    std::filesystem::permissions(folder, enterable);
    const pid_t child = fork();
    if (child == 0) {
        LogCapture log;
        constexpr uid_t nobody = 65534;
        if (getuid() == 0 && setuid(nobody) != 0) _exit(2);  // who may do everything is refused nothing
        Preferences::Open(file);
        const bool isRead = Preferences::GetString("core") == "value";
        Preferences::Set("core", "new");
        Preferences::Flush();
        _exit(isRead && Preferences::trouble() == Preferences::Trouble::NotStored ? 0 : 1);
    }
    int status = -1;
    waitpid(child, &status, 0);
    EXPECT_EQ(status, 0);
    std::filesystem::permissions(folder, std::filesystem::perms::owner_all);
}

// Whoever can't read his record begins a new one in memory; the old one is never written over, also when it can be read again.
TEST_F(PreferencesTest, WhatCouldntBeReadStaysAsItIs) {
    const auto clock = std::make_shared<ScriptedClock>();
    const auto before = Clock::Replace(clock);
    Preferences::Set("core", "a full hangar");
    Preferences::Open({});
    const std::filesystem::path elsewhere = folder / "elsewhere";
    std::filesystem::rename(file, elsewhere);
    std::filesystem::create_directory(file);  // can be opened by nobody
    LogCapture log;
    Preferences::Open(file);
    EXPECT_EQ(Preferences::trouble(), Preferences::Trouble::NotRead);
    Preferences::Set("core", "a new player");
    Preferences::Flush();
    std::filesystem::remove(file);
    std::filesystem::rename(elsewhere, file);
    clock->Advance(10);
    Preferences::Flush();
    Preferences::KeepCopy();
    EXPECT_EQ(Preferences::trouble(), Preferences::Trouble::NotRead);
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetString("core"), "a full hangar");
    EXPECT_EQ(Preferences::FromCopy("core"), std::nullopt);
    Clock::Replace(before);
}

TEST_F(PreferencesTest, ACopyThatFoundNoRoomIsMadeUpForByTheNext) {
    Preferences::Set("core", "value");
    {
        LogCapture log;
        const FullDisk full;
        Preferences::KeepCopy();
    }
    EXPECT_FALSE(Preferences::FromCopy("core"));
    Preferences::KeepCopy();
    Preferences::Open(file);
    EXPECT_EQ(Preferences::FromCopy("core"), "value");
}

TEST_F(PreferencesTest, DeletedValuesDontComeBackFromTheCopy) {
    Preferences::Set("core", "value");
    Preferences::KeepCopy();
    Preferences::DeleteAll();
    Preferences::Open(file);
    EXPECT_TRUE(Preferences::Keys().empty());
}

// A process that is killed at any moment has all frames before, and never half a frame.
TEST_F(PreferencesTest, AKilledProcessLosesAtMostTheFrameItWasIn) {
    Preferences::Open({});
    for (int round = 0; round < 20; ++round) {
        int frames[2];
        ASSERT_EQ(pipe(frames), 0);
        const pid_t child = fork();
        if (child == 0) {
            Preferences::Open(file);
            for (int frame = Preferences::GetInt("a") + 1;; ++frame) {
                Preferences::Set("a", frame);
                Preferences::Set("b", frame);
                Preferences::Flush();
                if (write(frames[1], &frame, sizeof frame) < 0) _exit(1);
            }
        }
        close(frames[1]);
        std::this_thread::sleep_for(std::chrono::milliseconds(3 + round));
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        int finished = 0, next = 0;
        while (read(frames[0], &next, sizeof next) == sizeof next) finished = next;
        close(frames[0]);
        Preferences::Open(file);
        EXPECT_GE(Preferences::GetInt("a"), finished);
        EXPECT_EQ(Preferences::GetInt("a"), Preferences::GetInt("b"));
        Preferences::Open({});
    }
}

}  // namespace
