// The two decks of cards: which are offered, what they lead to, and what becomes of them when the equipment changes.
#include "BattleModelTest.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::UnorderedElementsAre;

namespace {

using BattleSkillData::ConfItem;
using Cards = std::vector<int32_t>;

// Kind 1 has three skills, kind 2 one, kind 3 two that need the guns 101 and 102, and belong to one group.
class SkillCardTest : public BattleModelTest {
protected:
    // Replaces the skills and empties both decks, so that each test counts its cards from 1.
    // Skills 31 and 41 share group 7 but need different guns, which makes them each other's
    // counterpart when the gun changes.
    SkillCardTest() {
        auto& skills = data.battleConfig->skillDefDic;
        skills.Clear();
        const auto add = [&](int32_t id, int32_t kind, int32_t group, std::vector<int32_t> equipment) {
            BattleSkillDef& skill = skills[id];
            skill.id = id;
            skill.kindId = kind;
            skill.skillGroup = group;
            skill.canUseEquipIds = std::move(equipment);
            skill.type = BattleSkillType::Training;
        };
        add(11, 1, 0, {-1});
        add(12, 1, 0, {-1});
        add(13, 1, 0, {-1});
        add(21, 2, 0, {-1});
        add(31, 3, 7, {101});
        add(41, 4, 7, {102});
        add(51, 5, 0, {});
        pool.cardConf.clear();
        pool.cardAfterAdsConf.clear();
        pool.waveCardConf.clear();
        shop.cardConf.clear();
        shop.waveRestraints.clear();
    }
    // Quantity is the number of cards the row puts into the deck; atOnce limits how many of the
    // kind a single offer may show. In the shop test, group 2 marks rows for an exchange.
    static ConfItem Row(int32_t kind, int32_t quantity, int32_t atOnce, int32_t weight = 10, int32_t group = 1) {
        return {.group = group, .kindId = kind, .quantity = quantity, .waveMaxQuantity = atOnce, .weight = weight};
    }
    // Returns the card numbers without their skills. The count is an upper limit: fewer cards come
    // back when the rules allow no more.
    Cards Offer(int32_t count, int32_t reselectCount = 0, const Cards& excludes = {}) {
        BattleSkills offer;
        battle.SelectBattleSkills(count, reselectCount, excludes, offer);
        Cards cards;
        for (const auto& [card, skill] : offer) cards.push_back(card);
        return cards;
    }
    Cards UsedSkills() const {
        Cards ids;
        for (const BattleSkillDef* skill : battle.GetUsedSkills()) ids.push_back(skill->id);
        return ids;
    }

    // Both are references into the shared config, so a test can change the decks directly. Rows
    // that make up the cards are set before Load().
    BattleSkillData::StagePool2& pool = *data.battleConfig->skillPoolDic2.Find(firstStage().skillPool);
    BattleSkillData::StagePool& shop = *data.battleConfig->skillPoolDic.Find(endlessStage().skillPool);
};

TEST_F(SkillCardTest, AnOfferShowsWhatItsKindAllows) {
    pool.cardConf = {Row(1, 3, 1), Row(2, 3, 2)};  // cards 1 to 3, and 4 to 6
    // Kinds 1 and 2 have cards already, which an exchange uses again. Kind 5 is new and gets card
    // 7. The limits of these rows apply there, so kind 2 shows one card instead of two.
    pool.cardAfterAdsConf = {Row(1, 1, 1), Row(2, 1, 1), Row(5, 1, 1)};
    Load(firstStage());
    BringFighter();
    EXPECT_THAT(Offer(9), UnorderedElementsAre(1, 4, 5));
    EXPECT_THAT(Offer(9, 0, {1, 4}), UnorderedElementsAre(2, 5, 6)) << "others come in their place";
    EXPECT_THAT(Offer(9, 1), UnorderedElementsAre(1, 4, 7)) << "in exchange: some of them, and one of its own";
    EXPECT_THAT(Offer(2), SizeIs(2));
    // Set after Load() and still obeyed, so this table is read when an offer is made.
    pool.waveCardConf = {{.level = 1, .kindIds = {2}}};
    EXPECT_THAT(Offer(9), UnorderedElementsAre(4, 5)) << "at this level only the second kind";
}

TEST_F(SkillCardTest, EachCardOfAKindBringsItsNextSkill) {
    // Kind 1 has four cards but three skills, so after three takes card 4 leads nowhere. Kind 2
    // has cards 5 to 7; two are taken and 7 is left.
    pool.cardConf = {Row(1, 4, 4), Row(2, 3, 1)};
    Load(firstStage());
    BringFighter();
    for (int i = 0; i < 3; ++i) Take(1);
    for (int i = 0; i < 2; ++i) Take(2);
    EXPECT_THAT(UsedSkills(), ElementsAre(11, 12, 13, 21, 21)) << "one skill alone can be taken again and again";
    LogCapture expected;
    EXPECT_THAT(Offer(9), ElementsAre(7)) << "a card whose kind has nothing left isn't shown";
    EXPECT_EQ(expected.errors(), "<color=red>Battle skill config exception, kindId=1.</color>\n");
}

TEST_F(SkillCardTest, TheShopDrawsByWeightAndSetsPrices) {
    // The row of weight 0 is never drawn in a normal offer, which leaves cards 1 and 2. An
    // exchange draws from group 2, where one card at once is allowed.
    shop.cardConf = {Row(1, 2, 2, 10), Row(2, 2, 1, 0), Row(2, 2, 1, 8, 2)};  // the second kind only in exchange
    data.battleConfig->skillCostDic.Clear();
    // The price depends on how many of the kind have been taken: 5 stars for the first, 9 for the
    // second.
    data.battleConfig->skillCostDic[1] = {{.id = 1, .kindId = 1, .usedCount = 1, .costItems = {{ItemType::BattleStar, 5}}},
                                          {.id = 2, .kindId = 1, .usedCount = 2, .costItems = {{ItemType::BattleStar, 9}}}};
    Load(endlessStage());
    BringFighter();
    EXPECT_THAT(Offer(9), UnorderedElementsAre(1, 2));
    EXPECT_THAT(Offer(9, 1), SizeIs(1)) << "drawn by their weight in an exchange, one of its kind";
    // Kind 1 is the only one that can be drawn here, so a single offer is enough to read its
    // price.
    const auto price = [this] {
        BattleSkills offer;
        battle.SelectBattleSkills(1, 0, offer);
        return offer.begin()->second->battleCostItems.at(0).itemCount;
    };
    EXPECT_EQ(price(), 5);
    Take(1);
    EXPECT_EQ(price(), 9);
    // The price must be put on a copy of the skill. Written into the table, it would carry over
    // into later offers.
    EXPECT_THAT(data.battleConfig->GetFirstSkillDefByKind(1)->battleCostItems, IsEmpty()) << "the tables stay as they are";
}

TEST_F(SkillCardTest, CardsFollowTheEquipment) {
    shop.cardConf = {Row(1, 2, 1), Row(3, 2, 2), Row(4, 1, 1)};  // cards 1 and 2, 3 and 4, 5
    Load(endlessStage());
    BringFighter();
    EquipData::CompEntities guns;
    battle.SelectEquipEntities(0, guns);
    // Draws again until the wanted gun is among the pieces. A gun that the entry draw can't give
    // would keep this loop running forever.
    const auto gun = [&](int32_t compId) {
        for (;;) {
            guns.clear();
            battle.SelectEntryEquipEntities(guns);
            for (const auto& piece : guns)
                if (piece->compId == compId) return piece;
        }
    };
    battle.UseEquipEntity(gun(101), false);
    BattleSkills offer;
    battle.SelectBattleSkills(9, 0, offer);
    EXPECT_THAT(offer, SizeIs(3));  // of kind 1 one, of kind 3 two
    Take(3);
    Take(1);
    battle.UseEquipEntity(gun(102), false);
    // The skill for the old gun turns into its counterpart in the same position. Card 3 becomes
    // free again, and card 5, the single one of kind 4, is used in its place.
    EXPECT_THAT(UsedSkills(), ElementsAre(41, 11));
    EXPECT_EQ(battle.GetSkillCardState(3), BattleSkillData::CardState::UNUSED);
    battle.ReplaceToEquivalentSkills(offer);
    EXPECT_THAT(offer, SizeIs(1)) << "the only card for the new gun is taken: what it can't use leaves the offer";
    // Going back to the first gun reverses the exchange, again without changing the order.
    battle.UseEquipEntity(gun(101), false);
    EXPECT_THAT(UsedSkills(), ElementsAre(31, 11));
}

}  // namespace
