// Commands that give the player something.
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/StageConfig.hpp"
#include "playerdata/LocalUserDataProxy.hpp"

namespace Kestrune {

namespace {

using Arguments = Console::Arguments;

// Null while a server keeps the record.
LocalUserDataProxy* Player() { return GameController::Instance().localUserDataProxy(); }

void Add(ItemType type, int32_t count) {
    if (Player()) Player()->AddItemCount(type, count);
}

// Marks the first count stages, in the order of stageDic, as finished and settled. The count is
// tested before it is lowered: with 2, two records are written and the third stage ends the loop;
// with 0 nothing is written. SIZE_MAX in effect means no limit, as the stages run out first.
void FinishStages(size_t count) {
    if (!Player()) return;
    for (const auto& [id, stage] : DataManager::Instance().stageConfig->stageDic) {
        if (count-- == 0) return;
        StageRecord record;
        record.stageID = id;
        record.isFinished = record.isSettled = true;
        Player()->SetStageRecord(record);
    }
}

void GiveEquip(int32_t id, int32_t level) {
    if (Player()) Player()->AcquireEquipEntity(Player()->GenerateEquipEntity(id, level));
}

// Gives each piece at level 1 and then at every fifth level below the size of attrLevels: with a
// size of 12 these are 1, 5 and 10, with a size of 10 only 1 and 5.
void GiveAllEquip(const Arguments&) {
    for (const auto& [id, def] : DataManager::Instance().equipConfig->compDefDic) {
        GiveEquip(id, 1);
        for (int32_t level = 5; level < int32_t(def.attrLevels.size()); level += 5) GiveEquip(id, level);
    }
}

// Four rounds through the definitions, so the player gets four gems of each.
void GiveAllGems(const Arguments&) {
    if (!Player()) return;
    for (int32_t i = 0; i < 4; ++i)
        for (const auto& [id, gem] : DataManager::Instance().gemConfig->gemDefDic) Player()->AquireGems({Player()->GenerateGemEntity(gem.type, gem.level)});
}

void UnlockFighter(const Arguments& arguments) {
    const int32_t id = NumberOf(arguments[0]);
    // A fighter who already has a record is left alone, as the new record would set the level back
    // to 1.
    if (!Player() || Player()->GetFighterRecord(id)) return;
    FighterRecord record;
    record.id = id;
    record.level = 1;
    Player()->SetFighterRecord(record);
}

void GiveFighterMaterial(const Arguments&) {
    // These go through "itemmodule", so a type that ItemUtil::IsMaterial refuses is skipped
    // without a word.
    for (const char* type : {"19", "20", "101", "102", "103", "104"}) Console::Execute(std::string("itemmodule ") + type + " 99999");
    Console::Execute("itemstar 9999999");
}

}  // namespace

// "unlockstage 5" finishes the first four stages, those before the fifth; without an argument, or
// with 1 or less, it finishes none.
const std::vector<Console::Command> playerCommands = {
    {"unlockallstage", 0, [](const Arguments&) { FinishStages(SIZE_MAX); }},
    {"unlockstage", 0, [](const Arguments& arguments) { FinishStages(size_t(std::max(1, arguments.empty() ? 1 : NumberOf(arguments[0])) - 1)); }},
    {"itemstar", 1, [](const Arguments& arguments) { Add(ItemType::Star, NumberOf(arguments[0])); }},
    {"itemdiamond", 1, [](const Arguments& arguments) { Add(ItemType::Diamond, NumberOf(arguments[0])); }},
    {"itemenergy", 1, [](const Arguments& arguments) { Add(ItemType::Energy, NumberOf(arguments[0])); }},
    {"itemexp", 1,
     [](const Arguments& arguments) {
         if (Player()) Player()->IncreaseExp(NumberOf(arguments[0]));
     }},
    {"itemmodule", 2,
     [](const Arguments& arguments) {
         // Unlike "item", which takes any type number, this adds nothing unless the type is a
         // material.
         if (const auto type = ItemType(NumberOf(arguments[0])); ItemUtil::IsMaterial(type)) Add(type, NumberOf(arguments[1]));
     }},
    {"item", 2, [](const Arguments& arguments) { Add(ItemType(NumberOf(arguments[0])), NumberOf(arguments[1])); }},
    {"giveequipcomps", 0, GiveAllEquip},
    {"giveequipcomp", 3,
     [](const Arguments& arguments) {
         // "giveequipcomp 12 3 2" gives piece 12 at level 3 twice; a count that isn't a number
         // reads as 0 and gives nothing.
         for (int32_t i = 0; i < NumberOf(arguments[2]); ++i) GiveEquip(NumberOf(arguments[0]), NumberOf(arguments[1]));
     }},
    {"givegems", 0, GiveAllGems},
    {"unlockfighter", 1, UnlockFighter},
    {"fighterupitem", 0, GiveFighterMaterial},
};

}  // namespace Kestrune
