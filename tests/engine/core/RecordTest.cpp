#include "engine/core/Record.hpp"

#include <gtest/gtest.h>

#include "engine/core/Log.hpp"

using namespace Engine;

namespace {

ENUM(Size, Small = 1, Large = 4)
FLAGS(Badge, None = 0, Gem = 1, Store = 1 << 3, Both = Gem | Store)

struct BaseRow {
    int id = 7;
    std::string name = "none";
    FIELDS(id, name)
};

struct Drop {
    int item = 1;
    float chance = 0.5f;
    FIELDS(item, chance)
};

struct Row : BaseRow {
    int64_t big = 0;
    float real = 1.5f;
    bool flag = true;
    Size size = Size::Small;
    std::optional<int> next;
    std::optional<std::vector<int>> chests;
    std::vector<Drop> drops{{}, {}};
    std::shared_ptr<Drop> shared;
    Vector3 place{1, 2, 3};
    int notStored = 5;
    int reads = 0;
    mutable int writes = 0;
    void AfterRead() { ++reads; }
    void BeforeWrite() { ++writes; }
    FIELDS_OF(BaseRow, big, real, flag, size, next, chests, drops, shared, place)
};

TEST(Record, WritesBaseFieldsFirstInTheOrderOfTheList) {
    Row row;
    row.big = 9007199254740993;
    row.real = 0.1f;
    row.drops.resize(1);
    EXPECT_EQ(ToJsonText(row),
              R"({"id":7,"name":"none","big":9007199254740993,"real":0.1,"flag":true,"size":1,"next":null,"chests":null,)"
              R"("drops":[{"item":1,"chance":0.5}],"shared":null,"place":{"x":1,"y":2,"z":3}})");
    EXPECT_EQ(row.writes, 1);
}

TEST(Record, ReadsOverAnObjectAndLeavesWhatIsAbsent) {
    Row row;
    FromJsonText(row, R"({"big":9007199254740993,"unknown":{"a":[1]},"real":120,"size":"Large","chests":[],"drops":[{"item":9}],"shared":{"item":3},"place":[4,5,6],"notStored":1})");
    EXPECT_EQ(row.id, 7);
    EXPECT_EQ(row.big, 9007199254740993);
    EXPECT_EQ(row.real, 120);
    EXPECT_EQ(row.size, Size::Large);
    EXPECT_FALSE(row.next.has_value());
    EXPECT_TRUE(row.chests && row.chests->empty()) << "absent and empty differ";
    ASSERT_EQ(row.drops.size(), 1u);
    EXPECT_EQ(row.drops[0].chance, 0.5f) << "elements start from their defaults";
    EXPECT_EQ(row.shared->item, 3);
    EXPECT_EQ(row.place, Vector3(4, 5, 6));
    EXPECT_EQ(row.notStored, 5);
    EXPECT_EQ(row.reads, 1);
}

TEST(Record, FloatsAndWholeNumbersSurviveARoundTrip) {
    for (const float value : {0.1f, 1.0f / 3, 1e-30f, 16777217.0f, -0.0f, 3.4028235e38f}) {
        Drop drop, back;
        drop.chance = value;
        FromJsonText(back, ToJsonText(drop));
        EXPECT_EQ(back.chance, value);
    }
    Row row, back;
    row.big = INT64_MIN;
    FromJsonText(back, ToJsonText(row));
    EXPECT_EQ(back.big, INT64_MIN);
}

TEST(Record, AMalformedTextChangesNothingAndAWrongKindOnlyItsField) {
    LogCapture log;
    Row row;
    EXPECT_THROW(FromJsonText(row, "{\"id\":1,\n\"name\":}"), JsonError);
    EXPECT_EQ(row.id, 7);
    FromJsonText(row, "{\"id\":\"one\",\n\"drops\":[{\"chance\":true}],\"name\":\"x\",\"size\":\"Tiny\",\"big\":1e300}");
    EXPECT_EQ(row.id, 7);
    EXPECT_EQ(row.name, "x");
    EXPECT_EQ(row.big, INT64_MAX);
    EXPECT_EQ(log.errors(),
              "Row, line 1, id: expected a whole number, found \"one\"\n"
              "Row, line 2, drops[0].chance: expected a number, found true\n"
              "Row, line 2, size: expected one of the enumeration's values, found \"Tiny\"\n");
}

TEST(Enum, KnowsNamesAndValues) {
    EXPECT_EQ(NameOf(Size::Large), "Large");
    EXPECT_EQ(*NamesOf<Badge>().Find("Both"), 9);
    EXPECT_TRUE(Has(Badge::Both, Badge::Gem));
    EXPECT_FALSE(Has(Badge::Store, Badge::Gem));
}

TEST(Json, NumbersKeepTheirKindAndAllTheirDigits) {
    const JsonValue values = ParseJson("[9007199254740993, 18446744073709551615, -0.25, 1e2, 0e-222, 1e-999]");
    using Kind = JsonValue::Kind;
    const std::pair<Kind, double> wanted[] = {{Kind::Int, 9007199254740992.0}, {Kind::UInt, 18446744073709551616.0}, {Kind::Float, -0.25}, {Kind::Float, 100}, {Kind::Float, 0}, {Kind::Float, 0}};
    for (size_t i = 0; i < std::size(wanted); ++i) EXPECT_EQ(std::pair(values.items[i].kind, values.items[i].AsDouble()), wanted[i]) << i;
    EXPECT_EQ(values.items[0].AsInt(), 9007199254740993);
    EXPECT_THROW(ParseJson("1e999"), JsonError);
}

TEST(Json, ATextOfEndlessListsIsRefused) { EXPECT_THROW(ParseJson(std::string(1'000'000, '[')), JsonError); }

TEST(Json, TemplatesMayHaveCommentsButNoNameTwice) {
    const JsonValue value = ParseJson("{ // a fan\n \"a\": 1,\n \"b\": [2, 3,], }", JsonForm::Commented);
    EXPECT_EQ(value.members[1].line, 3);
    try {
        ParseJson("{\"a\":1,\n\"a\":2}", JsonForm::Commented);
        FAIL();
    } catch (const JsonError& error) {
        EXPECT_EQ(error.line, 2);
        EXPECT_STREQ(error.what(), "\"a\" stands here twice");
    }
}

}  // namespace
