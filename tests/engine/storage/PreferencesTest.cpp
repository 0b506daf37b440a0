#include "engine/storage/Preferences.hpp"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "engine/core/Log.hpp"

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

TEST_F(PreferencesTest, ADamagedFileIsPutAside) {
    Preferences::Set("core", "value");
    Preferences::KeepCopy();
    Preferences::Open({});
    for (const char* part : {"-wal", "-shm"}) std::filesystem::remove(file.string() + part);
    std::ofstream(file) << "this is no database, and it is long enough to be looked at as one by whoever opens it; so it fails for sure";
    LogCapture log;
    Preferences::Open(file);
    EXPECT_FALSE(Preferences::Has("core"));
    EXPECT_EQ(Preferences::FromCopy("core"), "value");
    EXPECT_TRUE(std::filesystem::exists(file.string() + ".bad"));
    EXPECT_NE(log.errors(), "");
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
