// An operation counts on the server, its answer is lost, and the player goes on, on screens that still show what was. Each
// operation is lost in turn, and each other one follows it, before the records are in step again and after that.
#include "ServerPlayTest.hpp"
#include "playerdata/growth/GemModel.hpp"

using namespace Kestrune;

namespace {

// The parameter says whether there is time for a login before the player goes on.
class LostAnswerTest : public ServerPlayTest, public testing::WithParamInterface<bool> {};

TEST_P(LostAnswerTest, ThePlayerGoesOn) {
    const bool isLoginFirst = GetParam();
    const Responder server(folder / "server", 0);
    Begin(server);
    for (int i = 0; i < 12; ++i) player->Fight(1000);
    PlayUntilIdle(server);
    const auto network = MakeUnreliableNetwork();
    bool areScreensTold = false;
    player->onUserDataVerifyNotCorrect.AddListener([&] { areScreensTold = true; });
    const auto deeds = Bot::Deeds();
    for (size_t first = 0; first < deeds.size(); ++first) {
        SCOPED_TRACE(deeds[first].name);
        SkipSeconds(server, 86400);
        // With a wealth of 2 each battle brings a piece and a gem for certain.
        for (int i = 0; i < 2; ++i) player->Fight(2);
        PlayUntilIdle(server);
        // These lists stand for the screens: they are filled before the loss and used after it.
        EquipData::CompEntities pieces;
        GemData::GemEntities gems;
        player->GetOwnedEquipEntities(pieces);
        player->GetOwnedGems(gems, true);

        areScreensTold = false;
        network->isLosing = true;
        Do(deeds[first]), PassUntilQuiet();
        network->isLosing = false;
        if (isLoginFirst) PassSeconds(15);
        // A piece is told from a gem by its compId, as each has its own way to be looked up.
        const auto isGone = [this](const auto& thing) {
            if constexpr (requires { thing->compId; }) return !player->GetOwnedEquipEntity(thing->id);
            else return !player->GetOwnedGem(thing->uniqueId);
        };
        // Things may vanish from under a screen if the listeners were told; otherwise all must
        // still be there.
        EXPECT_TRUE(areScreensTold || (std::ranges::none_of(pieces, isGone) && std::ranges::none_of(gems, isGone)));
        for (const auto& piece : pieces) {
            player->UseEquipEntity(*piece);
            // Putting on what is gone must not work.
            EXPECT_FALSE(isGone(piece) && player->IsUsedEquipEntity(*piece));
        }
        for (const auto& gem : gems) {
            player->RetrieveModel<GemModel>()->UseGemEntity(1, gem);
            EXPECT_FALSE(isGone(gem) && gem->IsUsed());
        }

        // Does all deeds once, from a different start each time: with 28 deeds and `first` at 2
        // the order is 10, 11 and so on, round to 9.
        for (size_t next = 0; next < deeds.size(); ++next) Do(deeds[(first * 5 + next) % deeds.size()]), PassUntilQuiet();
        PlayUntilIdle(server);
        EXPECT_TRUE(player->GetUsedEquipEntity(EquipData::PlaceId::Main));
        EXPECT_EQ(InLines(player->Record()), InLines(server.Record()));
        EXPECT_EQ(log.errors(), "");
    }
}
INSTANTIATE_TEST_SUITE_P(, LostAnswerTest, testing::Bool());

}  // namespace
