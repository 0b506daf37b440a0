// The device's own id, and the group in which its player tests variants of the game.
#include <gtest/gtest.h>

#include "config/tables/UserAttribute.hpp"
#include "engine/core/Log.hpp"
#include "engine/storage/Preferences.hpp"

using namespace Kestrune;

namespace {

class UserAttributeTest : public testing::Test {
protected:
    UserAttributeTest() { Forget(); }
    ~UserAttributeTest() override { Forget(); }

    // Reopening drops what is stored, and Reset drops what UserAttribute holds in memory. Both are
    // needed, as after Reset alone the stored id and group come back.
    static void Forget() {
        Preferences::Open({});
        UserAttribute::Reset();
    }
};

TEST_F(UserAttributeTest, AnIdIsMadeOnce) {
    const std::string id = UserAttribute::Get();
    EXPECT_EQ(id.size(), 32u);
    EXPECT_EQ(id.find_first_not_of("0123456789abcdef"), id.npos);
    // The preferences are left as they are, so the same id has to come back from storage.
    UserAttribute::Reset();
    EXPECT_EQ(UserAttribute::Get(), id);
    EXPECT_NE(UserAttribute::CreatePesudoId(), id);
}

TEST_F(UserAttributeTest, TheIdsLastDigitChoosesTheGroup) {
    // White space behind the digit is skipped, so "125 \n" gives 2 just as "125" does. A text that
    // ends in no digit gives 1.
    for (const auto& [id, group] : {std::pair{"12f", 4}, {"120", 1}, {"125", 2}, {"125 \n", 2}, {"no digit!", 1}}) {
        Forget();
        Preferences::Set("pseudo_unique_id", id);
        EXPECT_EQ(UserAttribute::GetGroup(), group) << id;
    }
    Preferences::Set("pseudo_unique_id", "12f");
    UserAttribute::Reset();
    EXPECT_EQ(UserAttribute::GetGroup(), 1) << "once chosen it stays";
}

TEST_F(UserAttributeTest, AForcedGroupHoldsWhateverTheServerSays) {
    EXPECT_EQ(UserAttribute::GetRemoteGroup(), -1);
    // 7 lies outside the usual 1 to 4, so it cannot be mistaken for a group chosen from the id.
    UserAttribute::ForceSetGroup(7);
    UserAttribute::SetRemoteGroup(2);
    UserAttribute::Reset();
    EXPECT_EQ(UserAttribute::GetGroup(), 7);
    EXPECT_EQ(UserAttribute::GetRemoteGroup(), 2);
}

TEST_F(UserAttributeTest, ABrokenRecordCountsAsNone) {
    const LogCapture log;
    // The closing brace is missing. The group is then chosen from a fresh id, so only its range
    // can be checked.
    Preferences::Set("pseudo_user_group", "{ \"forceGroup\": 7");
    const int32_t group = UserAttribute::GetGroup();
    EXPECT_TRUE(group >= 1 && group <= 4);
    EXPECT_NE(log.errors(), "");
}

}  // namespace
