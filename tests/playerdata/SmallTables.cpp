// The tables of PlayerTest: as small as the rules allow, with round numbers.
#include "PlayerTest.hpp"

namespace {

// Keeps the game's tables as JSON text and loads them into the configs that the DataManager holds,
// so that tests count with numbers that can be checked in the head. The rows refer to each other
// by id: a chance names its chest, a reward its stage and wave, a gift its drop group. The
// components are the exception to handwritten text, since EquipComponent builds each one as an
// EquipData::CompDef and turns it into JSON. ReadTables is the one place where all of it comes
// together. The tests compare with these very ids and counts, so a changed row changes what they
// expect.
constexpr const char* items = R"({"array": [
    {"id": 1, "type": 1, "nameKey": "star", "iconRes": "star"}, {"id": 2, "type": 2}, {"id": 14, "type": 14},
    {"id": 8, "type": 8}, {"id": 9, "type": 9}, {"id": 10, "type": 10}, {"id": 11, "type": 11}, {"id": 12, "type": 12},
    {"id": 19, "type": 19}, {"id": 20, "type": 20}, {"id": 21, "type": 21}, {"id": 22, "type": 22},
    {"id": 102, "type": 102}, {"id": 7, "type": 7}]})";

// Every level needs 100, so experience can be followed by hand: level 1 with 50 gains 270, which
// makes 320, and that is three levels and a rest of 20 at level 4. Level 5 is the last row, and
// the tests expect the experience inside it to stay 0 whatever is gained.
constexpr const char* playerLevels = R"({"array": [
    {"level": 1, "requiredExp": 100, "offlinestars": 1.5}, {"level": 2, "requiredExp": 100, "offlinestars": 3}, {"level": 3, "requiredExp": 100, "offlinestars": 21.8},
    {"level": 4, "requiredExp": 100}, {"level": 5, "requiredExp": 100}]})";

// The stages form a single chain through prevID, from 10001, whose 0 means that nothing comes
// before it, to 20002. The hidden stage 20001 follows the last normal one, so a search for the
// next normal stage must stop at 10004 instead of walking on along the chain.
constexpr const char* stages = R"({"array": [
    {"id": 10001, "prevID": 0, "waveId": [101, 102]}, {"id": 10002, "prevID": 10001, "waveId": [201, 202]},
    {"id": 10003, "prevID": 10002, "waveId": [301]}, {"id": 10004, "prevID": 10003, "waveId": [401]},
    {"id": 20001, "prevID": 10004, "waveId": [501]}, {"id": 20002, "prevID": 20001, "waveId": [502]}]})";

// Reward 1 hangs on wave 102, the second wave of stage 10001, so a record with waveHighest 1
// doesn't earn it and one with 2 does. There are two rewards, which makes 3 the number of a player
// who has taken them all.
constexpr const char* stageRewards = R"({"array": [
    {"id": 1, "stageId": 10001, "waveId": 102, "rewards": [{"itemType": 14, "itemCount": 20}, {"itemType": 1, "itemCount": 500}]},
    {"id": 2, "stageId": 10002, "waveId": 201, "rewards": [{"itemType": 1, "itemCount": 600}]}]})";

// Chest 1 opens for a video. Diamonds buy 2 and 5 (pieces), 18 (materials) and 24 (gems). 8 is the lottery, 11 a mission's reward.
constexpr const char* chests = R"({"array": [
    {"id": 1, "chestType": 1, "dailyCount": 3, "openCD": 600, "consumeType": 1},
    {"id": 2, "chestType": 1, "dailyCount": -1, "openCD": -1, "consumeType": 2, "itemConsumed": {"itemType": 14, "itemCount": 100},
     "contOpenItemDiscount": {"itemType": 14, "itemCount": 10}, "itemConsumedLowest": {"itemType": 14, "itemCount": 60}},
    {"id": 3, "chestType": 1, "dailyCount": 1, "openCD": 3600, "consumeType": 1},
    {"id": 4, "chestType": 2, "dailyCount": 3, "openCD": -1, "consumeType": 1},
    {"id": 6, "chestType": 2, "dailyCount": -1, "openCD": 600, "consumeType": 1},
    {"id": 5, "chestType": 1, "dailyCount": -1, "openCD": -1, "consumeType": 2, "itemConsumed": {"itemType": 14, "itemCount": 900},
     "itemConsumedLowest": {"itemType": 14, "itemCount": 900}},
    {"id": 8, "chestType": 3, "dailyCount": 2, "openCD": 60, "consumeType": 1},
    {"id": 9, "chestType": 2, "dailyCount": 0, "openCD": 600, "consumeType": 1},
    {"id": 11, "chestType": 4, "dailyCount": 1, "openCD": 0, "consumeType": 2},
    {"id": 18, "chestType": 2, "dailyCount": -1, "openCD": -1, "consumeType": 2, "itemConsumed": {"itemType": 14, "itemCount": 300},
     "itemConsumedLowest": {"itemType": 14, "itemCount": 300}},
    {"id": 24, "chestType": 5, "dailyCount": -1, "openCD": -1, "consumeType": 2, "itemConsumed": {"itemType": 14, "itemCount": 50},
     "itemConsumedLowest": {"itemType": 14, "itemCount": 50}}]})";

// A chest has at most one row here, so a draw has a single possible outcome and a test can name
// it. A row gives a component with equipID and equipLv, an item with itemID and count, or a gem
// with gemID and count.
constexpr const char* chestChances = R"({"array": [
    {"id": 1, "chestID": 1, "weights": 1, "equipID": 101, "equipLv": 1}, {"id": 2, "chestID": 2, "weights": 1, "equipID": 101, "equipLv": 2},
    {"id": 5, "chestID": 5, "weights": 1, "equipID": 301, "equipLv": 1}, {"id": 4, "chestID": 4, "weights": 1, "itemID": 8, "count": 5},
    {"id": 8, "chestID": 8, "weights": 1, "itemID": 21, "count": 10}, {"id": 11, "chestID": 11, "weights": 1, "itemID": 14, "count": 30},
    {"id": 18, "chestID": 18, "weights": 1, "itemID": 19, "count": 2}, {"id": 24, "chestID": 24, "weights": 1, "gemID": 11, "count": 1}]})";

// The number in canEquipped isn't the id of the place: place 4 takes kind 5, while places 5 and 6
// both take kind 4. Code that mixes up the two numbers works for places 1 to 3 and goes wrong from
// the fourth on.
constexpr const char* places = R"({"array": [
    {"id": 1, "canEquipped": 1, "affectedShooters": [0, 1]}, {"id": 2, "canEquipped": 2, "affectedShooters": [2]},
    {"id": 3, "canEquipped": 3, "affectedShooters": [3]}, {"id": 4, "canEquipped": 5, "affectedShooters": [7]},
    {"id": 5, "canEquipped": 4, "affectedShooters": [5]}, {"id": 6, "canEquipped": 4, "affectedShooters": [6]},
    {"id": 7, "canEquipped": 6, "affectedShooters": [8, 9]}]})";

// A component with levels 1 to 7 in ratings 1 1 1, 2 2 2, 3; each level costs ten stars and as many modules as its number.
std::string EquipComponent(int32_t id, EquipData::CompType type) {
    EquipData::CompDef def;
    def.id = id;
    def.compType = type;
    def.name = "comp_" + std::to_string(id);
    // Seven levels are just enough for two full ratings of three and the beginning of a third.
    for (int32_t level = 1; level <= 7; ++level) {
        AttributeLevel& row = def.attrLevels.emplace_back();
        row.levelValue = level;
        // Integer division makes the groups of three: level 3 gives 2 / 3 + 1 = 1, level 4 gives 3
        // / 3 + 1 = 2, and level 7 gives 6 / 3 + 1 = 3.
        row.stage = (level - 1) / 3 + 1;
        // This division is not shifted by one like the rating above, so the steps lie elsewhere:
        // levels 1 and 2 require 0, levels 3 to 5 require 1, and levels 6 and 7 require 2.
        row.requiredPlayerLevel = level / 3;
        row.pointAtk = row.pointHpMAX = level * 100;
        // The last level has a price like the others, so a missing price can't serve as the sign
        // that a component is at its end.
        row.updConsumeItems = {{ItemType::Star, 10}, {ItemType::MainModule, level}};
    }
    // The text is written from the struct itself, so the names of its members needn't be repeated
    // here by hand.
    return ToJsonText(def);
}

// Level 3 has no costItems, because no level follows that could be bought. The rawLevelValue is
// twice the levelValue, so a test notices when one is taken for the other.
constexpr const char* battleLevels = R"({"array": [
    {"equipType": 1, "levelValue": 1, "rawLevelValue": 2, "costItems": [{"itemType": 4, "itemCount": 50}]},
    {"equipType": 1, "levelValue": 2, "rawLevelValue": 4, "costItems": [{"itemType": 4, "itemCount": 80}]},
    {"equipType": 1, "levelValue": 3, "rawLevelValue": 6}]})";

// Fighter 1 can grow: three levels, and star rows that are told apart by levelValue and progress
// together, since 0 appears first without progress and then with 0.5. The last row of each list
// has no price. Fighter 2 has one level and one star row, the least a fighter can have here, and
// isn't among the things a new player gets.
constexpr const char* fighters = R"({"array": [
    {"id": 1, "name": "fighter_1", "unitName": "One", "previewName": "OnePreview", "attrLevels": [
        {"levelValue": 1, "pointAtk": 10, "pointHpMAX": 100, "updConsumeItems": [{"itemType": 1, "itemCount": 100}]},
        {"levelValue": 2, "pointAtk": 20, "pointHpMAX": 200, "updConsumeItems": [{"itemType": 1, "itemCount": 200}]},
        {"levelValue": 3, "pointAtk": 30, "pointHpMAX": 300}],
     "starLevels": [{"levelValue": 0, "updConsumeItems": [{"itemType": 20, "itemCount": 1}]},
        {"levelValue": 0, "progress": 0.5, "updConsumeItems": [{"itemType": 20, "itemCount": 2}]}, {"levelValue": 1, "progress": 0}],
     "piece": {"itemType": 101, "itemCount": 20}, "FighterReset": {"itemType": 14, "itemCount": 50}},
    {"id": 2, "name": "fighter_2", "unitName": "Two", "previewName": "TwoPreview", "attrLevels": [{"levelValue": 1}], "starLevels": [{"levelValue": 0}],
     "piece": {"itemType": 102, "itemCount": 30}, "FighterReset": {"itemType": 14, "itemCount": 50}}]})";

// An id is made of the type and the level, so 23 is type 2 at level 3. Level 3 is the highest of
// both types, and a stored gem with a level beyond it is expected to come back as 3. Gem 21 alone
// carries an attribute.
constexpr const char* gems = R"({"array": [
    {"id": 11, "type": 1, "level": 1, "groupType": 1}, {"id": 12, "type": 1, "level": 2, "groupType": 1}, {"id": 13, "type": 1, "level": 3, "groupType": 1},
    {"id": 21, "type": 2, "level": 1, "groupType": 2, "cmbAttrDefs": [{"id": 1, "unitBranch": 99, "valueType": 3, "value": 80}]},
    {"id": 22, "type": 2, "level": 2, "groupType": 2}, {"id": 23, "type": 2, "level": 3, "groupType": 2}]})";

// The groups share no slot: group 1 has slots 1 and 2, group 2 has 3 and 4. The extra combat power
// appears in group 1 alone.
constexpr const char* gemGroups = R"({"array": [
    {"id": 1, "groupType": 1, "rewardLevels": [2, 4], "slotIds": [1, 2], "groupCmbAttrDefs": [{"id": 1, "extraCombatPower": 10}, {"id": 2, "extraCombatPower": 20}]},
    {"id": 2, "groupType": 2, "rewardLevels": [2, 4], "slotIds": [3, 4], "groupCmbAttrDefs": [{"id": 3}, {"id": 4}]}]})";

// Items 1 and 4 have the same typeid and differ in duration: the first runs out, while -1 makes
// the last endless, which the test of the card without advertising relies on.
constexpr const char* shop = R"({"array": [
    {"id": 1, "typeid": 2, "price": {"itemType": -1, "itemCount": 6}, "duration": 2592000, "number": {"itemType": 14, "itemCount": 0}},
    {"id": 2, "typeid": 3, "price": {"itemType": -1, "itemCount": 6}, "number": {"itemType": 14, "itemCount": 60}, "bonusnumber": {"itemType": 14, "itemCount": 60}},
    {"id": 3, "typeid": 4, "price": {"itemType": 14, "itemCount": 30}, "number": {"itemType": 1, "itemCount": 3600}},
    {"id": 4, "typeid": 2, "price": {"itemType": -1, "itemCount": 60}, "duration": -1, "number": {"itemType": 14, "itemCount": 0}}]})";

// Gift 1 can be opened twice and gift 2 once, so all gifts are used up at the counts 2 and 1. Gift
// 2 draws from drop group 1, which ReadTables supplies.
constexpr const char* gifts = R"({"array": [
    {"id": 1, "type": 1, "openCount": 2, "Outputcoefficient": 3}, {"id": 2, "type": 3, "openCount": 1, "dropgroupid": [1]}]})";

// Both rows belong to group 1 and are the levels that can be selected in it. A number outside the
// group, such as 9, must not be kept as the selection. The second row leaves out the limits and
// the price of further entries.
constexpr const char* activities = R"({"array": [
    {"id": 1, "group": 1, "stageId": 90001, "countFreeLimit": 1, "countPurchaseLimit": 1, "enterConsume": [{"itemType": 2, "itemCount": 5}], "countPurchaseConsume": [{"itemType": 14, "itemCount": 50}]},
    {"id": 2, "group": 1, "stageId": 90002, "enterConsume": [{"itemType": 2, "itemCount": 5}]}]})";

// The three days give different kinds of things: an item, a fighter and a component. The table is
// shorter than the week, although a player's record keeps seven marks for claimed rewards.
constexpr const char* sevenDays = R"({"array": [
    {"id": 1, "day": 1, "rewards": {"itemType": 14, "itemCount": 10}, "extraRewards": {"itemType": 1, "itemCount": 100}},
    {"id": 2, "day": 2, "rewards": {"fighterId": 2, "fighterLv": 1}, "extraRewards": {"itemType": 14, "itemCount": 20}},
    {"id": 3, "day": 3, "rewards": {"equipId": 101, "equipLv": 1, "equipCount": 1}, "extraRewards": {"fighterId": 1}}]})";

// Five missions with 20 medals each make 100. The first medal reward at 40 takes two missions and
// the second at 80 takes four.
constexpr const char* missions = R"({"array": [
    {"id": 1, "missionType": 1, "missionaPrameter2": 1, "medalNumber": 20}, {"id": 2, "missionType": 2, "missionParameter1": 3001, "missionaPrameter2": 50, "medalNumber": 20},
    {"id": 3, "missionType": 3, "missionParameter1": 1, "missionaPrameter2": 1, "medalNumber": 20}, {"id": 4, "missionType": 4, "missionaPrameter2": 1, "medalNumber": 20},
    {"id": 5, "missionType": 5, "missionaPrameter2": 1, "medalNumber": 20}]})";

// Talent 6 ends at level 2, so a stored level of 900 has to come down to 2. There is no talent 99,
// which lets a test store a talent that the tables don't know.
constexpr const char* talents = R"({"array": [
    {"id": 6, "levels": [{"levelValue": 1, "pointOffLineReward": 1.5}, {"levelValue": 2, "pointOffLineReward": 3}]},
    {"id": 8, "levels": [{"levelValue": 1, "pointEquipEnhance": 0.15}]}]})";

// A well-formed table without rows, for the arguments whose content these tests don't need.
constexpr const char* none = R"({"array": []})";

}  // namespace

// The config objects must exist before this is called, because they are filled in place through
// the pointers of the DataManager and none is created here.
void PlayerTest::ReadTables() {
    DataManager& data = DataManager::Instance();
    ItemUtil::Init(data.baseConfig.get());
    // These are the belongings of a new player: 1000 stars, 50 diamonds, 20 energy, and fighter 1
    // at level 1 with no star. The two equipment lists go together by position, so component 101
    // becomes entity 1 and component 301 becomes entity 2. The lottery opens with the second
    // stage.
    data.otherConfig->FromJson(R"({"array": [{"playerStarInit": 1000, "playerDiamondInit": 50, "playerEnergyInit": 20, "default_fighter_property": [1, 0, 0],
                               "default_equipment": [101, 301], "default_equipment_ids": [1, 2], "LuckyLotteryUnlockStage": 2}]})",
                               none, playerLevels);
    // Equal countMin and countMax and a probability of 1 take the chance out of the drop: it is 5
    // of item 14.
    data.baseConfig->FromJson(items, R"({"array": [{"id": 1, "dropWeight": 1, "itemId": 14, "countMin": 5, "countMax": 5}]})",
                              R"({"array": [{"id": 1, "dropProb": 1, "DropID": [1]}]})", none, none);
    data.fighterConfig->FromJson(fighters, none, none);
    // The lvLimit of 2 is also the number of levels that talent 6 has in its table.
    data.talentConfig->FromJson(talents, R"({"array": [{"id": 1, "levelNeed": 1, "costStars": 100, "pointLvAttr": [{"talentId": 6, "lvLimit": 2}]}]})");
    using EquipData::CompType;
    // Components 101 and 301 are what a new player owns. Component 401 isn't given at the start,
    // so tests can add it as something new. The commas are set here because each call returns one
    // object without the array around it.
    const std::string components = EquipComponent(101, CompType::MainGun) + "," + EquipComponent(301, CompType::Missile) + "," + EquipComponent(401, CompType::UAV);
    data.equipConfig->FromJson("{\"array\": [" + components + "]}", places, battleLevels);
    data.stageConfig->StageFromJson(stages, none);
    data.stageConfig->LvAndRewardFromJson(none, stageRewards, none);
    data.openChestChanceConfig->FromJson(chestChances);
    data.openChestConfig->FromJson(chests);
    data.storeConfig->FromJson(shop);
    data.dailyGiftConfig->FromJson(gifts);
    data.activityConfig->FromJson(activities);
    data.sevenDaysLoginConfig->FromJson(sevenDays);
    // Both medal rewards lead to chest 11, whose only content is 30 of item 14.
    data.dailyMissionConfig->FromJson(missions, R"({"array": [{"id": 1, "medalNumber": 40, "chestID": 11}, {"id": 2, "medalNumber": 80, "chestID": 11}]})");
    data.gemConfig->FromJson(gems, gemGroups);
}
