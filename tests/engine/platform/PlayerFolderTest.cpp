// What marks an installation and its one player, whatever happens to the disk.
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>

#include "engine/platform/Platform.hpp"

using namespace Engine;

namespace {

class PlayerFolderTest : public testing::Test {
protected:
    PlayerFolderTest() { StartAnew(); }
    ~PlayerFolderTest() override {
        std::filesystem::remove_all(folder);
        Platform::SetPlayerFolder(before);
    }
    // Setting the same folder again plays the part of a restart, after which the id has to be
    // found anew.
    void StartAnew() { Platform::SetPlayerFolder(folder); }

    // Initialised before the constructor's body runs, so the old folder is noted before it is
    // replaced. The process id keeps test runs side by side apart.
    const std::filesystem::path before = Platform::PlayerFolder(), folder = std::filesystem::temp_directory_path() / ("player-" + std::to_string(getpid()));
};

TEST_F(PlayerFolderTest, TheDeviceStaysTheSame) {
    const std::string id = Platform::DeviceId();
    EXPECT_EQ(id.size(), 32u);
    for (const char* damage : {"", "\x01\x02\x03"}) {
        std::ofstream(folder / "device-id") << damage;
        StartAnew();
        EXPECT_EQ(Platform::DeviceId(), id);
    }
    // The loop left device-id damaged, so with the copy gone too, neither file as the test left it
    // can give the id.
    std::filesystem::remove(folder / "device-id.copy");
    StartAnew();
    EXPECT_EQ(Platform::DeviceId(), id);
}

TEST_F(PlayerFolderTest, TheDeviceIsTheSameAllAlongWhereNothingCanBeWritten) {
    // A plain file of the folder's name keeps anything from being created below it.
    std::ofstream(folder) << "in the way";
    const std::string id = Platform::DeviceId();
    EXPECT_EQ(Platform::DeviceId(), id);
    std::filesystem::remove(folder);
    // With the way free again, this call can store the id, before StartAnew asks for it afresh.
    EXPECT_EQ(Platform::DeviceId(), id);
    StartAnew();
    EXPECT_EQ(Platform::DeviceId(), id) << "kept as soon as that could be";
}

TEST_F(PlayerFolderTest, BelongsToOneProcessAtATime) {
    const auto isFreeForAnother = [] {
        const pid_t other = fork();
        // The claim's result becomes the exit code, 1 for success. _exit ends the child without
        // running the test program's own exit handlers.
        if (other == 0) _exit(Platform::ClaimPlayerFolder());
        int status = 0;
        // Waiting until the child has ended also ends its claim, so the parent can make its own
        // afterwards.
        waitpid(other, &status, 0);
        return WEXITSTATUS(status) == 1;
    };
    EXPECT_TRUE(isFreeForAnother());
    EXPECT_TRUE(Platform::ClaimPlayerFolder()) << "the other one has ended";
    // A forked child starts with a copy of the parent's memory and open files, and has to be
    // refused all the same.
    EXPECT_FALSE(isFreeForAnother());
}

}  // namespace
