// Stat blocks and what adds to them.
#include <gmock/gmock.h>

#include "config/DataManager.hpp"
#include "config/tables/AttributeLevel.hpp"
#include "config/tables/CombineAttr.hpp"
#include "config/tables/UnitData.hpp"

using namespace Kestrune;
using enum EquipData::CompType;

namespace {

using ValueType = CombineAttr::ValueType;

// Every number of a block, as text; made from the list of its fields, so that none can be forgotten.
template <class T>
T Filled(double number) {
    T block;
    // Fields of other kinds, such as lists, keep their defaults and aren't covered by the sums
    // below.
    for (const Field& field : RecordOf<T>().fields) {
        void* value = field.In(&block);
        if (field.type->kind == Type::Kind::Float) *static_cast<float*>(value) = float(number);
        // The size picks the pointer type, because writing 8 bytes into a field of 4 would
        // overwrite its neighbour.
        if (field.type->kind == Type::Kind::Int && field.type->size == 4) *static_cast<int32_t*>(value) = int32_t(number);
        if (field.type->kind == Type::Kind::Int && field.type->size == 8) *static_cast<int64_t*>(value) = int64_t(number);
        // Any number but 0 gives true, so a flag filled from 3 plus one filled from 4 still
        // matches one filled from 7.
        if (field.type->kind == Type::Kind::Bool) *static_cast<bool*>(value) = number != 0;
    }
    return block;
}

template <class T>
void ExpectSumOfAllFields() {
    T sum = Filled<T>(3);
    sum.Add(Filled<T>(4));
    // Only blocks with a member flag get here. Add must leave it at 3; it is then set to 7 by
    // hand, so that the comparison of the whole block below still fits.
    if constexpr (requires { sum.flag; }) EXPECT_EQ(std::exchange(sum.flag, 7), 3) << "Add leaves the source of a block alone";
    // Comparing the JSON texts covers the listed fields at once: 3 plus 4 has to give 7 in each
    // number.
    EXPECT_EQ(ToJsonText(sum), ToJsonText(Filled<T>(7)));
    sum.Clear();
    EXPECT_EQ(ToJsonText(sum), ToJsonText(T()));
}

// A new kind of block needs its own line here; its fields are then found without further work.
TEST(StatBlockTest, AddSumsEveryFieldAndClearEmptiesIt) {
    ExpectSumOfAllFields<BattleAttribute>();
    ExpectSumOfAllFields<ArmorAttribute>();
    ExpectSumOfAllFields<ShooterBuff>();
    ExpectSumOfAllFields<SpecialBuff>();
    ExpectSumOfAllFields<TrainingBuff>();
}

TEST(StatBlockTest, ValuesAgainstOneKindOfUnitAreMerged) {
    BattleAttribute air;
    // BranchAttr makes the entry if there is none and returns a reference to it, while FindBranch
    // only looks it up.
    air.BranchAttr(UnitBranch::Air) = {UnitBranch::Air, 5, 0.1f};
    BattleAttribute sum;
    sum.Add(air);
    // The second Add must raise the existing entry to 5 + 5 = 10 and not append another one for
    // the same kind.
    sum.Add(air);
    EXPECT_EQ(sum.FindBranch(UnitBranch::Air)->atk, 10);
    EXPECT_FLOAT_EQ(sum.BranchDmgReductionP(UnitBranch::Air), 0.2f);
    EXPECT_EQ(sum.BranchDmgReductionP(UnitBranch::Boss), 0);
    // The source still has 5, so sum holds its own entry and doesn't share the one of air.
    EXPECT_EQ(air.FindBranch(UnitBranch::Air)->atk, 5);

    std::vector<std::pair<UnitBranch, float>> attacks;
    sum.BranchesAtk(attacks);
    EXPECT_THAT(attacks, testing::ElementsAre(testing::Pair(UnitBranch::Air, 10.0f)));
}

TEST(StatBlockTest, GemLinesGoWhereTheyBelong) {
    struct Case {
        const char* what;
        CombineAttr::CombineAttrDef line;
        bool withBuff;
        int32_t buffAtk, atk;
        int64_t hpMAX;
        int32_t branches, branchAtk;
    };
    // Makes a gem line from the four members that decide where its value goes.
    const auto line = [](EquipData::CompType part, UnitBranch branch, ValueType type, float value) {
        return CombineAttr::CombineAttrDef{.compType = part, .unitBranch = branch, .valueType = type, .value = value};
    };
    // A line for a weapon goes to the buff, cut to a whole number (12.9 gives 12), and is dropped
    // when there is no buff; it never lands in the fighter's block. The last case still makes an
    // entry for the kind of unit, but the HP reach neither that entry's attack nor the block.
    const Case cases[] = {
        {"a weapon's line, with its buff", line(AssistantGun, UnitBranch::All, ValueType::Atk, 12.9f), true, 12, 0, 0, 0, 0},
        {"a weapon's line, with a block only", line(AssistantGun, UnitBranch::All, ValueType::Atk, 12), false, 0, 0, 0, 0, 0},
        {"the fighter's attack", line(Unknown, UnitBranch::All, ValueType::Atk, 7), true, 0, 7, 0, 0, 0},
        {"the fighter's HP", line(Unknown, UnitBranch::All, ValueType::HpMAX, 70), false, 0, 0, 70, 0, 0},
        {"against bosses", line(Unknown, UnitBranch::Boss, ValueType::Atk, 3), false, 0, 0, 0, 1, 3},
        {"HP against one kind means nothing", line(Unknown, UnitBranch::Defaut, ValueType::HpMAX, 70), false, 0, 0, 0, 1, 0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        BattleAttribute block;
        ShooterBuff buff;
        c.line.AddToBattleAttrOrShooterBufff(&block, c.withBuff ? &buff : nullptr);
        EXPECT_EQ(buff.atk, c.buffAtk);
        EXPECT_EQ(block.atk, c.atk);
        EXPECT_EQ(block.hpMAX, c.hpMAX);
        // An ASSERT, because the next line reads the first entry, which must exist.
        ASSERT_EQ(block.unitBranchAttrDic.size(), size_t(c.branches));
        if (c.branches) EXPECT_EQ(block.unitBranchAttrDic[0].atk, c.branchAtk);
    }
}

TEST(StatBlockTest, GemTexts) {
    using Util = CombineAttr::CombineAttrUtil;
    EXPECT_EQ(Util::GetFormatedValueString(ValueType::Atk, 120), "+120");
    // Fractions are shown as percent with at most one decimal and no needless zero: 0.125 gives
    // 12.5, 0.0725 gives 7.2, and 0.1 further down gives 10.
    EXPECT_EQ(Util::GetFormatedValueString(ValueType::Crit, 0.125f), "+12.5%");
    EXPECT_EQ(Util::GetFormatedValueString(ValueType::DodgeProb, 0.0725f), "+7.2%");
    EXPECT_EQ(Util::GetFormatedValueString(ValueType::None, 5), "");

    std::vector<CombineAttr> lines;
    const CombineAttr::CombineAttrDef crit{.compType = Missile, .unitBranch = UnitBranch::Air, .valueType = ValueType::Crit, .value = 0.1f};
    // The two unlocked lines are alike and merge into one of 0.2. The third is locked until level
    // 6 and must stay separate, which leaves two lines.
    Util::ExtractAttrDefToAttrs(lines, crit, 0, true);
    Util::ExtractAttrDefToAttrs(lines, crit, 0, true);
    Util::ExtractAttrDefToAttrs(lines, crit, 6, false);
    ASSERT_EQ(lines.size(), 2u);

    // The numbers at the end of the keys are those of the part, the kind of unit and the value
    // type. The blanks between the words come from the texts themselves.
    DataManager::Instance().ParseLanguageCSV(
        "key,English\n,en\nname,English\ngem_attr_part_3,Missile \ngem_attr_type_1,against aircraft: \ngem_attr_value_2,critical\ngem_attr_unlock,level {0}\n");
    DataManager::Instance().SetCurrLanguage("en");
    EXPECT_EQ(Util::GetFormatedDescStringList(lines, "white", false),
              "Missile against aircraft: critical  <color=white>+20%</color>\nMissile against aircraft: critical  <color=white>+10%</color>");
    // Leaves only the locked line. With true as the last argument it turns grey, ignores the given
    // colour and names its level; with false above it looked like an unlocked one.
    lines.erase(lines.begin());
    EXPECT_EQ(Util::GetFormatedDescStringList(lines, "white", true), "<color=grey>Missile against aircraft: critical  +10%</color><color=grey> (level 6)</color>");
}

TEST(StatBlockTest, ExtraSkillsOfFighters) {
    using enum EmittingPartType;
    UnitData::FighterExtraSkill skill;
    // Parts and presets belong together by position: Main gets "spread", and Missile has an empty
    // preset.
    skill.emittingPart = {Main, Missile};
    skill.emittingPreset = {"spread", ""};
    skill.shooterBuff.atk = 10;

    struct Case {
        const char* what;
        std::vector<int32_t> constraints;
        int32_t equipped;
        bool applies;
    };
    const Case cases[] = {
        {"for any equipment", {}, 3, true},
        {"-1 means any, whatever follows", {-1, 5}, 3, true},
        {"for this equipment", {3}, 3, true},
        {"for another", {5}, 3, false},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        skill.equipConstrains = c.constraints;
        ShooterBuff buff;
        UnitDataExtension::AddToShooterBuff(skill, Main, c.equipped, buff);
        // Armor isn't among the parts of the skill, so this call must add nothing; otherwise the
        // buff would have 20 instead of 10.
        UnitDataExtension::AddToShooterBuff(skill, Armor, c.equipped, buff);
        EXPECT_EQ(buff.atk, c.applies ? 10 : 0);

        OrderedMap<EmittingPartType, std::string> presets{{Main, "own"}, {Missile, "own"}};
        // Only Main is given as equipped. Missile keeps its own preset in all cases, as it has no
        // equipment here and the skill's preset for it is empty.
        UnitDataExtension::OverrideEmittingPresets(skill, {{Main, c.equipped}}, presets);
        EXPECT_EQ(presets.At(Main), c.applies ? "spread" : "own");
        EXPECT_EQ(presets.At(Missile), "own");
    }
}

TEST(StatBlockTest, PointsByName) {
    AttributeLevel level;
    level.pointAtk = 12;
    level.pointPetAtk = 5;
    // The short name "atk" reads pointAtk. A name that isn't on the list gives 0 and no error,
    // even if it is spelled like a member that holds 5.
    EXPECT_EQ(AttributeExt::GetPointValue(level, "atk"), 12);
    EXPECT_EQ(AttributeExt::GetPointValue(level, "pointPetAtk"), 0) << "screens don't list the pets' values";
}

}  // namespace
