// The whole game with the sample player, who has something of everything: for tests of what happens on the hub's screens.
// One start serves all tests of a suite, so each compares the player's record before and after.
//   class ShopTest : public SampleGame<> {};
//   TEST_F(ShopTest, SellsStars) { Open(ViewConst::VIEW_SHOP); Play("ShopView/BuyBtn"); EXPECT_EQ(Read("ShopView", "Price"), "20"); }
#pragma once
#include <gmock/gmock.h>

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "Fingers.hpp"
#include "NumbersIn.hpp"
#include "app/EndGame.hpp"
#include "app/ScreenShow.hpp"
#include "app/hub/GameController.hpp"
#include "app/selfplay/TapScript.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

template <class Base = testing::Test>
class SampleGame : public Base {
protected:
    static void SetUpTestSuite() {
        Engine::FrameLoop::SetDrawing(false);
        Kestrune::ScreenShow::Prepare("");
        Engine::Scene::LoadBeside("Loading");
        while (Kestrune::ScreenShow::isBusy()) Engine::FrameLoop::Step();
        PassSeconds(0.5f);
    }
    static void TearDownTestSuite() { Kestrune::EndGame(); }

    // From the home screen, whatever was open before.
    static void Open(const std::string& screenId) {
        do {
            Kestrune::ScreenShow::Open(screenId);
            while (Kestrune::ScreenShow::isBusy()) Engine::FrameLoop::Step();
            PassSeconds(0.5f);
        } while (MustFlyAgain());
    }
    // The fighter may find a card at any time, and the choice then covers everything. The same flight, resumed, would find that
    // card again and again, so a new one has to begin.
    static bool MustFlyAgain() {
        if (Kestrune::StageController::Instance()->GetCurrState() != Kestrune::StageState::WaitSkillSelect) return false;
        Player().ClearBattlingStage(true);
        return true;
    }
    static void Play(const std::string& taps) {
        const Kestrune::TapScript script(taps);
        while (script.isRunning()) Engine::FrameLoop::Step();
        PassSeconds(0.5f);
    }

    static const Engine::SceneObject& Screen(const std::string& id) { return Kestrune::UIFrame::Main()->Find(id)->object(); }
    static bool IsOpen(const std::string& id) { return Kestrune::UIFrame::Main()->Find(id)->showing(); }
    static std::string Read(const std::string& screenId, std::string_view object) {
        return Screen(screenId).transform().FindDescendant(object)->object().template Get<Engine::Text>()->text;
    }
    static Kestrune::IUserDataProxy& Player() { return Kestrune::GameController::userDataProxy(); }

    // How many of each item the player owns. GainedSince leaves out those whose number hasn't changed.
    using Items = std::map<Kestrune::ItemType, int32_t>;
    static Items Owned() {
        Items owned;
        for (const auto& [id, item] : Kestrune::DataManager::Instance().baseConfig->itemDic) owned[item.type] = Player().GetItemCount(item.type);
        return owned;
    }
    static Items GainedSince(const Items& before) {
        Items gained = Owned();
        for (const auto& [type, count] : before) gained[type] -= count;
        std::erase_if(gained, [](const auto& item) { return item.second == 0; });
        return gained;
    }

    // What the player owns, and where he has put it, as text to compare: now, and as the next start of the game would find it.
    static std::string Belongings(const Kestrune::IUserDataProxy& player = Player()) {
        std::string text;
        Kestrune::EquipData::CompEntities pieces;
        player.GetOwnedEquipEntities(pieces);
        for (const auto& piece : pieces)
            text += Engine::Format("piece {0}: {1} at level {2}, in use: {3}\n", piece->id, piece->compId, piece->level, player.IsUsedEquipEntity(*piece));
        Kestrune::GemData::GemEntities gems;
        player.GetOwnedGems(gems, true);
        for (const auto& gem : gems) text += Engine::Format("gem {0}: {1} at level {2}, in slot {3}\n", gem->uniqueId, gem->type, gem->level, gem->slotId);
        for (int32_t type = 1; type < 200; ++type)
            if (const int32_t count = player.GetItemCount(Kestrune::ItemType(type))) text += Engine::Format("item {0}: {1}\n", type, count);
        for (const auto& [id, def] : Kestrune::DataManager::Instance().fighterConfig->defDic)
            if (const auto fighter = player.GetFighterRecord(id))
                text += Engine::Format("fighter {0}: level {1}, star {2} + {3}\n", id, fighter->level, fighter->star, fighter->starProgress);
        for (const auto& [id, skill] : Kestrune::DataManager::Instance().talentConfig->talentSkillDic)
            text += Engine::Format("talent {0}: {1}\n", id, player.GetTalentSkillLevelValue(id));
        for (const Kestrune::DailyMissionRecord& mission : player.GetDailyMissionRecords())
            text += Engine::Format("mission {0}: {1}, collected: {2}\n", mission.dailyMissionId, mission.curCount, mission.isGeted);
        return text;
    }
    static std::string BelongingsAfterRestart() {
        Engine::Preferences::Flush();
        Kestrune::LocalUserDataProxy next;
        next.Preinit();
        next.Init({}, {});
        return Belongings(next);
    }
};
