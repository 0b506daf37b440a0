// The small things: references, ordered maps, random numbers, formats, dates, numbers, maths.
#include <gtest/gtest.h>

#include <memory>

#include "engine/core/Callback.hpp"
#include "engine/core/DateTime.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Ref.hpp"

using namespace Engine;

namespace {

struct Shape {
    virtual ~Shape() = default;
    int sides = 3;
};
struct Body : Tracked, Shape {};

TEST(Ref, ReadsNullOnceItsTargetIsGoneAndNeverSeesTheNextOne) {
    auto body = std::make_unique<Body>();
    const Ref<Body> ref = body.get();
    const Ref<Shape> shape = ref;
    EXPECT_EQ(shape->sides, 3);
    body.reset();
    const Body next;
    EXPECT_EQ(ref, nullptr);
    EXPECT_EQ(shape, nullptr);
    EXPECT_THROW((void)shape->sides, NullReference);
}

TEST(Callback, ForgetsADeadObject) {
    struct Counter : Tracked {
        void Count(int by) { total += by; }
        int& total;
        explicit Counter(int& total) : total(total) {}
    };
    int total = 0;
    auto counter = std::make_unique<Counter>(total);
    const Callback<int> callback(counter.get(), &Counter::Count);
    callback(2);
    counter.reset();
    callback(5);
    Callback<int>()(1);
    EXPECT_EQ(total, 2);
}

TEST(Callback, IsEqualToOneOfTheSameObjectAndFunction) {
    struct Counter : Tracked {
        void Count() {}
        void Reset() {}
    } a, b;
    const Callback<> count(&a, &Counter::Count), closure([] {});
    EXPECT_TRUE(count == Callback<>(&a, &Counter::Count));
    EXPECT_FALSE(count == Callback<>(&b, &Counter::Count));
    EXPECT_FALSE(count == Callback<>(&a, &Counter::Reset));
    EXPECT_TRUE(closure == Callback<>(closure));
    EXPECT_FALSE(closure == Callback<>([] {}));
    EXPECT_FALSE(count == nullptr);
}

TEST(OrderedMap, KeepsTheOrderOfTheFirstAddingAndItsValuesInPlace) {
    OrderedMap<std::string, int> map{{"c", 3}, {"a", 1}};
    const int* first = map.Find("c");
    for (int i = 0; i < 100; ++i) map["k" + std::to_string(i)] = i;
    EXPECT_EQ(map.Find("c"), first);
    map["c"] = 4;
    for (int i = 0; i < 100; ++i) EXPECT_TRUE(map.Erase("k" + std::to_string(i)));
    map["b"] = 2;
    std::string order;
    for (const auto& [key, value] : map) order += key + std::to_string(value);
    EXPECT_EQ(order, "c4a1b2");
    EXPECT_THROW(map.Add("a", 0), std::invalid_argument);
    EXPECT_THROW(map.At("k5"), std::out_of_range);
    const OrderedMap<std::string, int> moved = std::move(map);
    EXPECT_EQ(moved.size(), 3u);
    EXPECT_EQ(map.size(), 0u);
}

TEST(OrderedMap, AWalkMeetsEachRowOnceWhileOthersComeAndGo) {
    OrderedMap<int, int> map;
    for (int i = 0; i < 8; ++i) map[i] = i;
    for (int i = 0; i < 4; ++i) map.Erase(i);
    std::vector<int> met;
    for (const auto& [key, value] : map) {
        const int present = met.emplace_back(key);
        if (present == 5) map.Erase(5);
        for (int i = 0; i < 10 && present < 8; ++i) map[100 + present * 10 + i] = 0;  // the map tidies itself as it grows
    }
    EXPECT_EQ(std::vector(met.begin(), met.begin() + 4), (std::vector{4, 5, 6, 7}));
    EXPECT_EQ(met.size(), 44u);
}

TEST(Random, CanBeScriptedAndStaysInItsRange) {
    Random::Script({2, 0.25});
    EXPECT_EQ(Random::Range(0, 5), 2);
    EXPECT_EQ(Random::Range(0.0f, 1.0f), 0.25f);
    Random::Script({5});
    EXPECT_THROW(Random::Range(0, 5), std::out_of_range);
    Random::Seed(1);
    int seen[3] = {};
    for (int i = 0; i < 300; ++i) ++seen[Random::RangeInclusive(-1, 1) + 1];
    EXPECT_TRUE(seen[0] > 60 && seen[1] > 60 && seen[2] > 60);
    EXPECT_EQ(Random::Range(4, 4), 4);
}

TEST(Format, FillsGaps) {
    const FormatValue moment = DateTime(2026, 3, 9, 7, 5, 2, 31);
    const struct {
        const char* pattern;
        FormatValue value;
        const char* text;
    } cases[] = {
        {"{0}/{0}", int64_t(3), "3/3"},  {"{0}", 120.0f, "120"},           {"{0}", 12.5f, "12.5"},     {"{0}", 0.1f, "0.1"},
        {"{0:D2}", int64_t(7), "07"},    {"{0:D}", int64_t(-7), "-7"},    {"{0:F2}", 1.005f, "1.00"},       {"{0:f0}", 2.5, "2"},       {"{0:P1}", 0.5f, "50.0%"},
        {"{0:P0}", 0.256, "26%"},        {"{0:N0}", 1234567.0, "1,234,567"}, {"{0,5}|", int64_t(42), "   42|"}, {"{{{0}}}", std::string("x"), "{x}"},
        {"{0:HH:mm:ss.fff}", moment, "07:05:02.031"},
    };
    for (const auto& [pattern, value, text] : cases) EXPECT_EQ(Format(pattern, value), text) << pattern;
    for (const char* bad : {"{1}", "{", "}", "{x}", "{0:Q}", "{0"}) EXPECT_THROW(Format(bad, 1), FormatError) << bad;
}

TEST(DateTime, KnowsTheCalendar) {
    const DateTime leap(2028, 2, 29, 23, 59, 59);
    EXPECT_EQ(leap.AddSeconds(1), DateTime(2028, 3, 1));
    EXPECT_EQ(DateTime(2026, 12, 20).dayOfWeek(), 7);
    EXPECT_EQ(DateTime(1969, 12, 31, 23).ToDays(), -1);
    EXPECT_EQ(DateTime::Parse("2026-05-17 08:30:00"), DateTime(2026, 5, 17, 8, 30));
    EXPECT_EQ(DateTime::Parse("08:30"), DateTime(1970, 1, 1, 8, 30));
    for (const char* bad : {"", "tomorrow", "2026-13-01", "25:00"}) EXPECT_FALSE(DateTime::Parse(bad)) << bad;
}

TEST(Numbers, SaturateInsteadOfOverflowing) {
    EXPECT_EQ(TruncToInt(1e20f), INT32_MAX);
    EXPECT_EQ(TruncToInt(-1e20f), INT32_MIN);
    EXPECT_EQ(TruncToInt(NAN), 0);
    EXPECT_EQ(TruncToInt(-2.9f), -2);
    EXPECT_EQ(TruncToLong(1e30), INT64_MAX);
    EXPECT_EQ(RoundToInt(2.5f), 2);
    EXPECT_EQ(SaturatingAdd(INT64_MAX, int64_t(1)), INT64_MAX);
}

TEST(Math, RotationsFollowTheGamesAxes) {
    const auto near = [](Vector3 a, Vector3 b) { return Near(a, b, 0.001f); };
    EXPECT_TRUE(near(FromEuler({0, 90, 0}) * forward, right)) << "a positive yaw turns z towards x";
    EXPECT_TRUE(near(FromEuler({90, 0, 0}) * forward, -up)) << "a positive pitch looks down";
    EXPECT_TRUE(near(LookRotation({1, 0, 0}) * forward, right));
    EXPECT_TRUE(near(LookRotation({0, 1, 0}) * forward, up));
    for (const Vector3 euler : {Vector3(10, 200, 30), Vector3(350, 5, 359), Vector3(0, 0, 0)}) EXPECT_TRUE(near(ToEuler(FromEuler(euler)), euler));
    EXPECT_NEAR(SignedAngle(forward, right, up), 90, 0.001f);
    EXPECT_TRUE(near(FromToRotation(forward, -forward) * forward, -forward));
}

TEST(Math, SmoothDampArrivesWithoutOvershoot) {
    Vector3 position(0), velocity(0);
    for (int i = 0; i < 120; ++i) {
        position = SmoothDamp(position, {10, 0, 0}, velocity, 0.2f, unlimited, 1 / 60.0f);
        EXPECT_LE(position.x, 10);
    }
    EXPECT_NEAR(position.x, 10, 0.01f);
}

}  // namespace
