// When objects touch: who is told, how often, and what callbacks may do meanwhile.
#include <gtest/gtest.h>

#include <iterator>
#include <set>
#include <sstream>

#include "engine/core/Time.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/physics/Physics.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

// Every witness appends here: a sign, its own name, the other's name and a space, which Step later
// splits into words.
std::string told;

// Notes an entry before it calls onEnter, so the record stands even if the callback switches a
// collider off.
struct Witness : Component {
    Callback<Collider&> onEnter;
    void OnTriggerEnter(Collider& other) override {
        told += '+' + name() + other.name() + ' ';
        onEnter(other);
    }
    void OnTriggerExit(Collider& other) override { told += '-' + name() + other.name() + ' '; }
};

class TriggerTest : public testing::Test {
protected:
    // The layer table is global, so it is emptied before and after each test. Only layers 1 and 2
    // are set to meet; 1 with 1 and 2 with 2 are not.
    TriggerTest() {
        Layers::Clear();
        Layers::Define(1, "Enemy");
        Layers::Define(2, "Bullet");
        Layers::LetMeet(1, 2);
    }
    ~TriggerTest() {
        Scene::UnloadAll();
        Layers::Clear();
        told.clear();
    }

    // Two objects of the default radius touch when their x differ by less than 2: 0 and 1 do, 0
    // and 9 don't.
    SphereCollider& Add(const char* name, int layer, float x, float radius = 1) {
        SceneObject& object = SceneObject::Create(name);
        object.layer = layer;
        object.transform().SetPosition({x, 0, 0});
        object.Add<Witness>();
        SphereCollider& collider = object.Add<SphereCollider>();
        collider.SetRadius(radius);
        return collider;
    }

    // What was told in one frame, in alphabetical order: "+EB" is E hearing that B touches it.
    std::string Step() {
        told.clear();
        Time::Advance(1.0 / 60);
        Physics::DeliverTriggers();
        std::istringstream words(told);
        // A multiset keeps duplicates, so a callback that came twice shows up twice. Sorting hides
        // the order of the calls, which no test may rely on: '+' sorts before '-', so beginnings
        // stand first even if the ends were told earlier.
        std::multiset<std::string> sorted{std::istream_iterator<std::string>(words), {}};
        std::string result;
        for (const std::string& word : sorted) result += word + ' ';
        return result;
    }
};

TEST_F(TriggerTest, BothSidesHearOfTheBeginningAndTheEndOnce) {
    Add("E", 1, 0);
    Add("X", 1, 0);   // the same layer: never meets E
    Add("N", -1, 0);  // a layer that no table knows
    SphereCollider& bullet = Add("B", 2, 9);
    EXPECT_EQ(Step(), "");
    bullet.transform().SetPosition({1, 0, 0});
    EXPECT_EQ(Step(), "+BE +BX +EB +XB ");
    EXPECT_EQ(Step(), "");
    bullet.transform().SetPosition({9, 0, 0});
    EXPECT_EQ(Step(), "-BE -BX -EB -XB ");
}

TEST_F(TriggerTest, OffAndOnAgainIsANewTouch) {
    SphereCollider& enemy = Add("E", 1, 0);
    SphereCollider& bullet = Add("B", 2, 1);
    Step();
    // Both switches fall between two Steps, yet the touch counts as ended and begun again, so one
    // frame tells two ends and two beginnings.
    bullet.SetEnabled(false);
    bullet.SetEnabled(true);
    EXPECT_EQ(Step(), "+BE +EB -BE -EB ");
    // Switched off for good, the touch just ends, and the disabled side hears of it too: "-EB" is
    // told by E.
    enemy.SetEnabled(false);
    EXPECT_EQ(Step(), "-BE -EB ");
    EXPECT_EQ(Step(), "");
    enemy.SetEnabled(true);
    Step();
    Destroy(&bullet.object());
    EXPECT_EQ(Step(), "") << "nobody is left to name";
}

TEST_F(TriggerTest, ACallThatReleasesAColliderEndsItsOtherTouchesBeforeTheyBegin) {
    SphereCollider& enemy = Add("E", 1, 0);
    Add("A", 2, 1);
    Add("B", 2, -1);
    // A and B both touch E, and either pair may come first. E goes off within the first one, whose
    // two sides still both hear, while the second pair never begins.
    enemy.Get<Witness>()->onEnter = [&](Collider&) { enemy.SetEnabled(false); };
    const std::string first = Step();
    EXPECT_TRUE(first == "+AE +EA " || first == "+BE +EB ") << first;
    // "+AE +EA " has 8 characters and so has "-AE -EA ". Ends for both bullets would make 16.
    EXPECT_EQ(Step().size(), first.size()) << "the other bullet never heard of a beginning, so it hears of no end";
}

TEST_F(TriggerTest, FastBulletsDontPassThrough) {
    // The radii add up to 0.25, and the bullet jumps from -5 to 5 between two Steps. It is far
    // from E at both places, so only the way between them can give the touch.
    Add("E", 1, 0, 0.2f);
    SphereCollider& bullet = Add("B", 2, -5, 0.05f);
    bullet.swept = true;
    Step();
    bullet.transform().SetPosition({5, 0, 0});
    EXPECT_EQ(Step(), "+BE +EB ");
    // Takes the end of the first touch out of the way, so that the last Step could only tell of a
    // new one.
    Step();
    bullet.SetEnabled(false);
    bullet.transform().SetPosition({-5, 0, 0});
    bullet.SetEnabled(true);
    EXPECT_EQ(Step(), "") << "started anew from the pool, it flew no way";
}

TEST_F(TriggerTest, NothingIsToldWhileTimeStandsStill) {
    Add("E", 1, 0);
    Add("B", 2, 1);
    // The pair overlaps all along, so the beginning is put off until time runs again and not lost.
    // The fixture doesn't restore the time scale; the test has to.
    Time::SetTimeScale(0);
    EXPECT_EQ(Step(), "");
    Time::SetTimeScale(1);
    EXPECT_EQ(Step(), "+BE +EB ");
}

TEST_F(TriggerTest, SomeMeetALayerOfTheirOwn) {
    SphereCollider& shield = Add("S", 2, 0);
    Add("B", 2, 1);
    EXPECT_EQ(Step(), "");
    // Bit 2 stands for layer 2, the layer of both objects. Setting it on one of them is enough for
    // both to be told.
    shield.alsoMeets = 1u << 2;
    EXPECT_EQ(Step(), "+BS +SB ");
}

TEST_F(TriggerTest, WhatIsNowhereTouchesNobody) {
    // Comparisons with NaN are false, which can upset a sort or a grid that holds such a place.
    // The pairs after it stand 10 apart with a reach of 2, so each touches just its partner, and
    // "f" at 50 has none.
    Add("L", 1, 0).transform().SetPosition({NAN, 0, NAN});
    for (const char* name : {"A", "B", "C", "D", "E"}) Add(name, 1, float(*name - 'A') * 10);
    for (const char* name : {"a", "b", "c", "d", "e", "f"}) Add(name, 2, float(*name - 'a') * 10);
    EXPECT_EQ(Step(), "+Aa +Bb +Cc +Dd +Ee +aA +bB +cC +dD +eE ");
}

// Every pair that the grid finds is found by testing each against each, and the other way round.
TEST_F(TriggerTest, TheGridMissesNothing) {
    // A fixed seed gives the same numbers in every run, so a failure can be repeated.
    uint32_t seed = 7;
    const auto chance = [&seed](float low, float high) {
        // Unsigned overflow wraps by definition. The shift leaves 24 bits, which a float holds
        // exactly, so the quotient stays below 1.
        seed = seed * 1664525u + 1013904223u;
        return low + (high - low) * float(seed >> 8) / 16777216.0f;
    };
    std::vector<Collider*> enemies, bullets;
    for (int i = 0; i < 300; ++i) {
        SceneObject& object = SceneObject::Create(std::to_string(i));
        // Every third object is an enemy, which makes 100 enemies and 200 bullets. Boxes and
        // capsules alternate, so both shapes occur on both layers.
        object.layer = i % 3 ? 2 : 1;
        object.transform().SetPositionAndRotation({chance(-6, 6), chance(-1, 1), chance(-10, 10)}, FromEuler({chance(0, 360), chance(0, 360), 0}));
        object.transform().SetLocalScale(Vector3(chance(0.5f, 2)));
        Collider* collider;
        if (i % 2) {
            BoxCollider& box = object.Add<BoxCollider>();
            box.SetSize({chance(0.2f, 2), chance(0.2f, 2), chance(0.2f, 2)});
            collider = &box;
        } else {
            CapsuleCollider& capsule = object.Add<CapsuleCollider>();
            capsule.radius = chance(0.1f, 0.5f);
            collider = &capsule;
        }
        object.Add<Witness>();
        (i % 3 ? bullets : enemies).push_back(collider);
    }
    int expected = 0;
    for (const Collider* enemy : enemies)
        for (const Collider* bullet : bullets) expected += Overlap(enemy->WorldShape(), bullet->WorldShape());
    // The result isn't needed: told keeps its text until the next Step clears it.
    Step();
    // Guards against a scene so sparse that the comparison below would prove nothing.
    EXPECT_GT(expected, 50);
    // Each pair is told to both sides. The names are plain numbers, so every '+' is the sign of a
    // beginning.
    EXPECT_EQ(std::count(told.begin(), told.end(), '+'), expected * 2);
}

TEST(Shape, ClosestPointLiesOnTheSurfaceOrInside) {
    Shape box;
    box.kind = Shape::Kind::Box;
    box.halfSize = {1, 2, 3};
    EXPECT_EQ(ClosestPoint(box, {5, 0, 0}), Vector3(1, 0, 0));
    EXPECT_EQ(ClosestPoint(box, {0.5f, 1, -2}), Vector3(0.5f, 1, -2));
    // The box now spans -0.99 to 1.01 in x and more in y and z, so each point of the loop lies
    // inside and has to come back as it is. Subtracting the centre and adding it again could round
    // to a neighbour.
    box.center = {0.01f, 0.37f, 0.7f};  // where sums are rounded
    for (float x = -0.9f; x < 0.9f; x += 0.07f) EXPECT_EQ(ClosestPoint(box, {x, x, x}), Vector3(x));
    Shape sphere;
    sphere.radius = 2;
    EXPECT_EQ(ClosestPoint(sphere, {0, 0, 10}), Vector3(0, 0, 2));
}

}  // namespace
