// Draws, shares, versions, springs and progress.
#include <gmock/gmock.h>

#include <numeric>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "foundation/helpers/MathUtil.hpp"
#include "foundation/helpers/ProgressCollection.hpp"
#include "foundation/helpers/RK4.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

// Checks small helpers for draws, shares, versions, curves, springs and progress against inputs
// whose results can be worked out by hand. The tests share no fixture, and each builds what it
// needs. Where chance decides, Random::Script fixes the next draws, so the expected index follows
// from the weights. Weighted gives the draw by weight the GetWeight it asks of a row.
struct Weighted {
    int32_t weight;
    int32_t GetWeight() const { return weight; }
};

TEST(MathUtilTest, DrawsByWeight) {
    using Rows = std::vector<Weighted>;
    // One row alone has weight, so no scripted draw is needed. Where the weights add up to
    // nothing, or there are no rows, the answer is -1, which callers must not use as an index.
    EXPECT_EQ(MathUtil::RandomWithWeight(Rows{{0}, {5}, {0}}), 1);
    EXPECT_EQ(MathUtil::RandomWithWeight(Rows{{0}, {0}}), -1);
    EXPECT_EQ(MathUtil::RandomWithWeight(Rows{}), -1);
    Random::Script({2, 3});
    // The running sums are 2 and 3. A draw of 2 still belongs to the first row and a draw of 3 to
    // the second.
    EXPECT_EQ(MathUtil::RandomWithWeight(Rows{{2}, {1}}), 0);
    EXPECT_EQ(MathUtil::RandomWithWeight(Rows{{2}, {1}}), 1);

    std::vector<int32_t> weights{0, -3, 2};
    Random::Script({3});
    // Plain numbers below 1 are raised to 1 in the caller's own vector. The running sums are then
    // 1, 2 and 4, so the draw of 3 lands on index 2.
    EXPECT_EQ(MathUtil::RandomWithWeight(weights), 2);
    EXPECT_THAT(weights, ElementsAre(1, 1, 2));
}

TEST(MathUtilTest, SharesAddUpToTheTotal) {
    EXPECT_THAT(MathUtil::DistributeToInt(10, {3, 3, 4}), ElementsAre(3, 3, 4));
    // Without any weight nothing is shared out, although the total is 5.
    EXPECT_THAT(MathUtil::DistributeToInt(5, {0, 0}), ElementsAre(0, 0));
    // With equal weights it is left open who goes without.
    EXPECT_THAT(MathUtil::DistributeToInt(2, {1, 1, 1}), testing::UnorderedElementsAre(0, 1, 1));
    // The exact shares are 0.5, 2.5 and 1. Rounded down they make 3, and the missing one goes to
    // the weight of 5.
    EXPECT_THAT(MathUtil::DistributeToInt(4, {1, 5, 2}), ElementsAre(0, 3, 1)) << "what is left over goes to the heaviest";
    // This total times a weight no longer fits 32 bits. The sum below is taken in 64 bits for the
    // same reason.
    const std::vector<int32_t> large = MathUtil::DistributeToInt(2'000'000'011, {7, 11, 13});
    EXPECT_EQ(std::accumulate(large.begin(), large.end(), int64_t(0)), 2'000'000'011);
}

TEST(MathUtilTest, ReplacingAListTellsTheDifference) {
    std::vector<int> list{1, 2, 3}, removed, added;
    // What stays keeps its old order (1, 3), and what is new follows once, although 4 is given
    // twice.
    MathUtil::ReplaceList(list, {3, 4, 1, 4}, removed, added);
    EXPECT_THAT(list, ElementsAre(1, 3, 4));
    EXPECT_THAT(removed, ElementsAre(2));
    EXPECT_THAT(added, ElementsAre(4));
}

TEST(GameUtilTest, Versions) {
    struct Case {
        const char *first, *second;
        int32_t result;
    };
    // Parts compare as numbers, so 3 is below 10. If all shared parts are equal, the version with
    // more parts is the newer one, even if the extra part is 0.
    const Case cases[] = {{"1.2.3", "1.2.10", -1}, {"1.10", "1.9", 1}, {"2", "1.9.9", 1}, {"1.2", "1.2.0", -1}, {"1.0", "1", 1}, {"1.2.3", "1.2.3", 0}};
    LogCapture log;
    for (const Case& c : cases) EXPECT_EQ(GameUtil::CompareVersion(c.first, c.second), c.result) << c.first << " and " << c.second;
    EXPECT_EQ(log.errors(), "");
    for (const char* broken : {"", "beta", "1.x.9", "1.99999999999"}) EXPECT_EQ(GameUtil::CompareVersion(broken, "1.0.3"), -1) << broken << " isn't newer than anything";
    EXPECT_EQ(GameUtil::CompareVersion("1.0.3.x", "1.0.3"), 0) << "nor is it for having one part more";
    EXPECT_THAT(log.errors(), testing::HasSubstr("\"x\" is no part of a version"));
}

TEST(GameUtilTest, AWayThroughPoints) {
    const std::vector<Vector3> points{{0, 0, 0}, {1, 0, 0}, {2, 1, 0}, {3, 0, 0}, {5, 5, 5}};
    // The way runs from the second point to the last but one. Five points make two sections, so
    // 0.5 is exactly the point between them.
    EXPECT_EQ(GameUtil::Interp3D(points, 0), points[1]);
    EXPECT_EQ(GameUtil::Interp3D(points, 0.5f), points[2]);
    EXPECT_EQ(GameUtil::Interp3D(points, 1), points[3]);
    EXPECT_THROW(GameUtil::Interp3D({points.data(), 3}, 0), std::invalid_argument);
}

TEST(GameUtilTest, SmallThings) {
    EXPECT_FLOAT_EQ(GameUtil::AngleSigned(forward, right), 90);
    EXPECT_FLOAT_EQ(GameUtil::AngleSigned(right, forward), -90);
    EXPECT_EQ(GameUtil::Base64Encode("fire"), "ZmlyZQ==");
    EXPECT_EQ(GameUtil::Base64Encode(""), "");
    // The upper bound is left out and no value comes twice. From -2 to 2 there are four values, so
    // asking for five throws.
    EXPECT_THAT(GameUtil::GetRandomArray(4, -2, 2), testing::UnorderedElementsAre(-2, -1, 0, 1));
    EXPECT_THROW(GameUtil::GetRandomArray(5, -2, 2), std::invalid_argument);
    EXPECT_EQ(GameUtil::ToFinalLevel(CameraShakeLevel(9)), 0.05f);
}

TEST(RK4Test, SwingsOverTheTargetAndSettles) {
    RK4 spring;
    spring.setTarget(1);
    spring.Update(0);
    EXPECT_EQ(spring.getValue(), 0);
    float highest = 0;
    // Ten seconds at 60 frames each. The spring first swings to about 1.49, then comes to rest at
    // 1.
    for (int frame = 0; frame < 600; ++frame) {
        spring.Update(1 / 60.0f);
        highest = std::max(highest, spring.getValue());
    }
    EXPECT_NEAR(highest, 1.49f, 0.01f);
    EXPECT_NEAR(spring.getValue(), 1, 0.001f);
}

TEST(ProgressTest, SegmentsCountByTheirWeight) {
    ProgressCollection progress;
    EXPECT_EQ(progress.GetTotalProgress(), 0);
    progress.RegisterSegment(1, 3);
    progress.RegisterSegment(2, 1);
    progress.SetProgress(1, 0.5f);
    // No segment 7 was registered, so this changes nothing: (3 * 0.5 + 1 * 0) / 4 is 0.375.
    progress.SetProgress(7, 1);
    EXPECT_EQ(progress.GetTotalProgress(), 0.375f);
    progress.Clear();
    EXPECT_EQ(progress.GetTotalProgress(), 0);
    // Had Clear kept the old segment 2 with its weight of 1, the total would stop at 4 / 5.
    progress.RegisterSegment(1, 4);
    progress.SetProgress(1, 1);
    EXPECT_EQ(progress.GetTotalProgress(), 1);
}

}  // namespace
