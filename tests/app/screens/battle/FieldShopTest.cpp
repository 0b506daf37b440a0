// The shop between the waves of an endless flight: every purchase costs and brings what its cell says. Each test has a flight of
// its own, with nothing but its first gun.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/screens/battle/shop/BattleShopItemCell.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/controller/StageController.hpp"

using namespace Kestrune;

namespace {

// Buys from the tabs of the shop and compares what the cell announced with what the battle or the
// player has afterwards. The usual path is to read price and stock first, tap the cell, then read
// them again through Battle and Player. The constructor opens the shop over a fresh flight and
// pauses the stage, and the destructor lets the stage run on and expects an empty error log. Cells
// are counted from 0 here, but from 1 in tap scripts, so cell 1 is "BattleShopItemCell#2".
class FieldShopTest : public SampleGame<> {
protected:
    FieldShopTest() {
        Open(ViewConst::VIEW_LEVEL);  // leaves the last flight
        Open(ViewConst::INFINITE_BATTLE_SHOP_POP);
        StageController::Instance()->SetPause(true);  // nobody collects stars meanwhile
        Console::Execute("itemdiamond 1000");
        // Comes last, so that messages from the preparations don't count against the test.
        log.Clear();
    }
    ~FieldShopTest() override {
        // The stage controller is reached through a global instance, so a pause left on would
        // outlast this fixture.
        StageController::Instance()->SetPause(false);
        EXPECT_EQ(log.errors(), "");
    }

    static BattleData& Battle() { return StageController::Instance()->battleData; }
    static int32_t Stars() { return Battle().ItemCount(ItemType::BattleStar); }
    static void GiveStars(int32_t count) { Battle().AcquireItem(ItemType::BattleStar, count); }
    // Looks the cell up anew at each call, in the order in which AllBelow lists them. The index
    // must be below the number of cells.
    static const Transform& Cell(size_t index) { return Screen("InfiniteBattleShopView").AllBelow<UI::BattleShopItemCell>()[index]->transform(); }
    static std::string TextOf(size_t cell, const char* name) { return Cell(cell).FindDescendant(name)->Get<Text>()->text; }
    static Color ColorOf(size_t cell, const char* name) { return Cell(cell).FindDescendant(name)->Get<Text>()->color; }
    // The text has to begin with a number, as std::stoi throws otherwise.
    static int32_t PriceOf(size_t cell) { return std::stoi(TextOf(cell, "PriceText")); }
    static size_t StarsShown(size_t cell) {
        const auto stars = Cell(cell).FindDescendant("StarGroup")->object().AllBelow<Image>();
        return stars.size();
    }
    static EquipData::CompEntities Fitted() {
        EquipData::CompEntities fitted;
        Battle().GetUsedEquipEntities(fitted);
        return fitted;
    }

    LogCapture log;
};

TEST_F(FieldShopTest, GearIsBoughtOnceAndOthersAreOffered) {
    // Takes away whatever stars the flight began with, so the first tap can't pay. The later sum
    // also relies on it: from 0 stars plus 1000, a price of 120 would leave 880.
    if (Stars() > 0) Battle().TryConsumeBattleStar(Stars());
    Play("InfiniteBattleShopView/BattleShopItemCell");
    EXPECT_NE(TextOf(0, "FuncText"), "Bought") << "without stars nothing is sold";

    EXPECT_NE(ColorOf(0, "PriceText"), Color::white) << "what can't be paid is red";
    GiveStars(1000);
    // Gives the cell a moment to notice the new stars and change its colour.
    PassSeconds(0.1f);
    EXPECT_EQ(ColorOf(0, "PriceText"), Color::white);
    const int32_t price = PriceOf(0);
    const size_t rating = StarsShown(0);
    // What the cell offers is noted before the purchase, to be compared with the sold cell and the
    // fitted gear.
    const std::string name = TextOf(0, "NameText");
    Play("InfiniteBattleShopView/BattleShopItemCell");
    EXPECT_EQ(TextOf(0, "FuncText"), "Bought");
    EXPECT_EQ(StarsShown(0), rating);
    EXPECT_EQ(Stars(), 1000 - price);
    const auto fitted = Fitted();
    // The cell shows a translated name, so the name of each fitted piece is translated before
    // comparing.
    EXPECT_TRUE(std::ranges::any_of(fitted, [&](const auto& piece) { return TextLocalization::GetLocalization(EquipExtension::GetName(*piece)) == name; }));

    const int32_t stars = Stars(), cost = std::stoi(Read("InfiniteBattleShopView", "RefreshCost"));
    // Two quick taps must cost one refresh: the stars fall by cost, not by twice that.
    Play("twice InfiniteBattleShopView/RefreshBtn; wait 0.3");
    EXPECT_EQ(Stars(), stars - cost);
    EXPECT_NE(TextOf(0, "FuncText"), "Bought");
}

TEST_F(FieldShopTest, AnUpgradeRaisesTheFittedPiece) {
    GiveStars(1000);
    Play("InfiniteBattleShopView/UpgradeToggle");
    const auto piece = Fitted().at(0);
    // The level is copied as a number, because piece is a pointer and may show the raised level
    // after the purchase.
    const int32_t level = piece->battleLevel, price = PriceOf(0), stars = Stars();
    Play("InfiniteBattleShopView/BattleShopItemCell");
    EXPECT_EQ(Fitted().at(0)->battleLevel, level + 1);
    EXPECT_EQ(Stars(), stars - price);
}

TEST_F(FieldShopTest, StarsForDiamondsOnceAVisit) {
    Play("InfiniteBattleShopView/StarToggle");
    // In this tab the price is in diamonds, and LevelProgressText says how many stars they buy.
    const int32_t stars = Stars(), diamonds = Player().DiamondCount(), price = PriceOf(1), count = std::stoi(TextOf(1, "LevelProgressText"));
    Play("InfiniteBattleShopView/BattleShopItemCell#2; wait 0.5");
    EXPECT_EQ(Stars(), stars + count);
    EXPECT_EQ(Player().DiamondCount(), diamonds - price);
    EXPECT_EQ(TextOf(1, "FuncText"), "Bought");
    EXPECT_FALSE(Cell(1).object().Get<Button>()->IsInteractable());
    // Looks into the record of the running battle, not just at the battle itself, since that is
    // what a restart would go on from.
    const auto& stored = Player().GetBattlingData().items;
    const auto storedStars = std::ranges::find(stored, ItemType::BattleStar, &ItemBundle::itemType);
    EXPECT_TRUE(storedStars != stored.end() && storedStars->itemCount == Stars()) << "whoever closes the game now has paid, and has them";
}

TEST_F(FieldShopTest, AnUltimateWeaponHasItsButtonAtOnce) {
    // The button's root is there in either case; its alpha tells whether the player sees it.
    const auto isShown = [] { return Screen("BattleView").transform().FindDescendant("UltimateSkillRoot")->Get<CanvasGroup>()->alpha == 1; };
    EXPECT_EQ(isShown(), Battle().ultimateSkillData != nullptr);  // the player may have taken off with a skill
    for (const auto& [id, def] : DataManager::Instance().equipConfig->compDefDic) {
        // Takes the first piece in the tables that brings an ultimate skill, whichever it is, and
        // stops after that one.
        if (def.ultimateSkillId == UltimateSkillId::None) continue;
        const auto weapon = std::make_shared<EquipData::CompEntity>();
        weapon->compId = id;
        weapon->level = 11;
        EquipExtension::SetCompDef(*weapon, *DataManager::Instance().equipConfig);
        Battle().UseEquipEntity(weapon, false);
        break;
    }
    EXPECT_TRUE(isShown());
}

TEST_F(FieldShopTest, ACardCountsFromThenOn) {
    GiveStars(1000);
    Play("InfiniteBattleShopView/SkillToggle");
    // Just the count is compared, so it doesn't matter which card the shop happens to offer.
    const size_t cards = Battle().GetUsedSkills().size();
    const int32_t stars = Stars(), price = PriceOf(0);
    Play("InfiniteBattleShopView/BattleShopItemCell");
    EXPECT_EQ(Battle().GetUsedSkills().size(), cards + 1);
    EXPECT_EQ(Stars(), stars - price);
}

TEST_F(FieldShopTest, WhoHasAllCardsPaysForNoNewOffers) {
    GiveStars(1000);
    Play("InfiniteBattleShopView/SkillToggle");
    // Asks for up to 100 cards, to get whatever can still be offered at this moment.
    const auto offered = [] {
        BattleSkills skills;
        Battle().SelectBattleSkills(100, 0, skills);
        return skills;
    };
    // Takes one card at a time and asks again, because a card taken can change what is offered
    // next. It ends when nothing is left to offer.
    for (BattleSkills skills = offered(); !skills.empty(); skills = offered()) Battle().UseBattleSkill(skills.begin()->first, skills.begin()->second, true, false);
    Play("InfiniteBattleShopView/RefreshBtn; wait 1");
    // With no cards left the button can't be touched, so no stars are lost on it. The gear tab
    // below still has offers, and there the button is back.
    EXPECT_FALSE(TapScript::TouchPoint("InfiniteBattleShopView/RefreshBtn"));
    Play("InfiniteBattleShopView/EquipToggle; wait 1");
    EXPECT_TRUE(TapScript::TouchPoint("InfiniteBattleShopView/RefreshBtn"));
}

}  // namespace
