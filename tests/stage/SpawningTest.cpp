// When the units of a wave come.
#include "StageTest.hpp"
#include "stage/spawning/BatchFactory.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

struct BatchFactoryTest : StageTest {
    BatchFactoryTest() {
        // Stands in for the stage: it notes when each unit was asked for and under which batch and
        // number, before it creates it. An empty name gives null, the case of a unit that can't be
        // made.
        factory.Init([this](BattleObjectId id, const std::string& name, int32_t, const BattleUnitProperty&) {
            came.push_back({time, id.b, id.u});
            return name.empty() ? nullptr : Enter(name);
        });
    }
    void Add(float at, int32_t count, float interval, bool notCounted = false, const std::string& name = "Foe") {
        BatchData batch;
        batch.unitName = name;
        batch.unitCount = count;
        batch.generateTime = at;
        batch.generateInterval = interval;
        batch.unitProperty.notCounted = notCounted;
        factory.AddBatch(std::move(batch));
    }
    // Time is advanced before the update, so a unit is noted at the end of its step. It also runs
    // on from one call to the next, and launching again must not start the wave over.
    void PassSeconds(float seconds) {
        factory.Launch();
        for (const float end = time + seconds; time < end - 0.01f;) {
            time += 0.25f;
            factory.Update(0.25f);
        }
    }

    struct Coming {
        float time;
        int32_t batch, number;
        bool operator==(const Coming&) const = default;
    };
    BatchFactory factory;
    std::vector<Coming> came;
    float time = 0;
};

TEST_F(BatchFactoryTest, UnitsComeOneByOneFromTheirBatchsMomentOn) {
    Add(0.5f, 3, 0.5f);
    Add(0.5f, 1, 0);
    Add(1, 2, 0.6f);
    PassSeconds(3);
    // Units due at the same moment come in the order of their batches. The last is due at 1.6 s
    // and appears at the next quarter, 1.75.
    EXPECT_THAT(came, ElementsAre(Coming{0.5f, 0, 0}, Coming{0.5f, 1, 0}, Coming{1, 0, 1}, Coming{1, 2, 0}, Coming{1.5f, 0, 2}, Coming{1.75f, 2, 1}));
}

TEST_F(BatchFactoryTest, AWaveIsSentOnceAllThatCountHaveCome) {
    Add(0, 2, 1);
    // The fifth unit of this batch isn't due before 4 s, so waiting for it would keep the wave
    // open far beyond 1.25 s.
    Add(0, 5, 1, true);
    PassSeconds(1);
    EXPECT_FALSE(factory.IsFinished());
    PassSeconds(0.25f);
    EXPECT_TRUE(factory.IsFinished()) << "those that don't count still come";
    factory.Clear();
    EXPECT_FALSE(factory.HasCountedUnits());
}

TEST_F(BatchFactoryTest, AUnitThatIsntThereHoldsNobodyUp) {
    // Both units fail, yet each is asked for just once and counts as having come; otherwise the
    // wave could never finish.
    Add(0, 2, 0.25f, false, "");
    PassSeconds(1);
    EXPECT_EQ(came.size(), 2u);
    EXPECT_TRUE(factory.IsFinished());
    EXPECT_EQ(log.errors(), "<color=red>Empty unit:</color>\n<color=red>Empty unit:</color>\n");
    log.Clear();
}

}  // namespace
