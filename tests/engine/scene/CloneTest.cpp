/*
 * Checks what Clone makes of an object: a deep copy of its tree in which references to something
 * inside the tree lead to the copy's counterpart, while those to something outside stay as they
 * are. The test component holds such references in several kinds of field, as Clone has to find
 * them in each. The tests build a tree, clone it and compare both sides, since the original must
 * not change. Event listeners and anchored rectangles have tests of their own.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;

// The field hidden is missing from FIELDS, but it still takes its place in brace initialisers:
// {"kite", 5, 6, &ben} sets it to 6.
struct Toy {
    std::string name = "ball";
    int price = 1;
    int hidden = 0;
    Ref<Component> owner;
    FIELDS(name, price, owner)
};

// Holds references directly, in a vector, in a nested struct, behind shared pointers and in an
// optional. The fields wasAwake and waves aren't listed, so a clone begins with their defaults.
class Child : public Component {
public:
    void Awake() override { wasAwake = true; }
    void Wave() { ++waves; }

    int age = 3;
    Ref<Child> friendOf;
    Ref<SceneObject> home;
    std::vector<Ref<Transform>> places;
    Toy toy;
    std::vector<Toy> toys;
    std::shared_ptr<Toy> favourite;
    std::vector<std::shared_ptr<Toy>> shelf;
    std::optional<Toy> lost;
    Event<> onWave;
    FIELDS(age, friendOf, home, places, toy, toys, favourite, shelf, lost, onWave)
    MESSAGES(Wave)

    bool wasAwake = false;
    int waves = 0;
};
COMPONENT(Child, Component)

class CloneTest : public testing::Test {
protected:
    ~CloneTest() override { Scene::UnloadAll(); }
    Child& Add(const char* name, Transform* parent = nullptr) { return SceneObject::Create(name, parent).Add<Child>(); }
};

TEST_F(CloneTest, CopiesTheTreeDeeply) {
    Child& anna = Add("Anna");
    Child& ben = Add("Ben", &anna.transform());
    Child& outside = Add("Outside");
    anna.object().layer = 4;
    anna.object().tag = "kid";
    anna.age = 7;
    anna.waves = 9;
    anna.transform().SetLocalPosition({1, 2, 3});
    anna.friendOf = &ben;
    anna.home = &ben.object();
    anna.places = {&ben.transform(), &outside.transform()};
    anna.toy = {"kite", 5, 6, &ben};
    anna.toys = {{"car", 2, 0, &anna}, {"doll", 3, 0, &outside}};
    anna.favourite = std::make_shared<Toy>(Toy{"bear", 8, 0, &ben});
    anna.shelf = {std::make_shared<Toy>(Toy{"book", 4, 0, &ben})};
    anna.lost = Toy{"shoe", 1, 0, &anna};
    // Off in both ways, as component and as object. The copy has to take over both flags before it
    // could wake, or wasAwake would be true.
    ben.SetEnabled(false);
    ben.object().SetActive(false);

    Child& copy = Clone(anna);
    Child& copyOfBen = *copy.transform().child(0).Get<Child>();
    EXPECT_EQ(copy.name(), "Anna(Clone)");
    EXPECT_EQ(copyOfBen.name(), "Ben");
    EXPECT_EQ(copy.object().layer, 4);
    EXPECT_EQ(copy.object().tag, "kid");
    EXPECT_EQ(copy.transform().localPosition(), Vector3(1, 2, 3));
    EXPECT_EQ(copy.age, 7);
    EXPECT_EQ(copy.waves, 0) << "what isn't listed starts from its default";
    EXPECT_TRUE(copy.wasAwake);
    EXPECT_FALSE(copyOfBen.wasAwake || copyOfBen.enabled() || copyOfBen.object().activeSelf());

    // Ben belongs to the cloned tree, so references to him lead to his copy. Outside doesn't, so
    // references to it are kept, even in a vector that holds both kinds.
    EXPECT_EQ(copy.friendOf.get(), &copyOfBen);
    EXPECT_EQ(copy.home.get(), &copyOfBen.object());
    EXPECT_EQ(copy.places[0].get(), &copyOfBen.transform());
    EXPECT_EQ(copy.places[1].get(), &outside.transform());
    EXPECT_EQ(copy.toy.name, "kite");
    EXPECT_EQ(copy.toy.owner.get(), &copyOfBen);
    EXPECT_EQ(copy.toys[0].owner.get(), &copy);
    EXPECT_EQ(copy.toys[1].owner.get(), &outside);
    EXPECT_EQ(copy.lost->owner.get(), &copy);
    EXPECT_EQ(copy.favourite->name, "bear");
    EXPECT_EQ(copy.favourite->owner.get(), &copyOfBen);
    EXPECT_EQ(copy.shelf[0]->owner.get(), &copyOfBen);

    // The original is as it was.
    copy.favourite->price = 100;
    copy.shelf[0]->price = 100;
    // The copies' prices are 100 by now. Had Clone shared the pointers instead of copying the toys
    // behind them, Anna's would be 100 too.
    EXPECT_EQ(anna.favourite->price, 8);
    EXPECT_EQ(anna.shelf[0]->price, 4);
    EXPECT_EQ(anna.favourite->owner.get(), &ben);
    EXPECT_EQ(anna.friendOf.get(), &ben);
}

TEST_F(CloneTest, TakesOverWhatTheTemplateBoundAndNoOtherListener) {
    Child& anna = Add("Anna");
    // Bound to Anna herself by the message's name, as a template would have it. The clone's entry
    // has to lead to the clone.
    anna.onWave.Bound().push_back({&anna, anna.classInfo().FindMessage("Wave"), {}});
    anna.onWave.AddListener(&anna, &Child::Wave);
    Child& copy = Clone(anna);
    copy.onWave.Invoke();
    // Exactly one call arrives. A bound entry still aimed at Anna, or a copied listener from
    // AddListener, would have raised her count instead.
    EXPECT_EQ(copy.waves, 1);
    EXPECT_EQ(anna.waves, 0);
}

TEST_F(CloneTest, GoesBelowAParentAndKeepsItsLocalPlace) {
    RectTransform& panel = *SceneObject::CreateRect("panel").transform().asRect();
    panel.SetSizeDelta({400, 300});
    RectTransform& row = *SceneObject::CreateRect("row").transform().asRect();
    // Stretched over the parent's width and fixed to its top edge, so the size follows from the
    // parent: 400 - 20 = 380 wide and 50 high below the panel. Clone therefore has to keep anchors
    // and deltas, not the size the row had without a parent.
    row.SetAnchors({0, 1}, {1, 1});
    row.SetSizeDelta({-20, 50});
    SceneObject::CreateRect("cell", &row).transform().asRect()->SetAnchors({0, 0}, {1, 1});
    RectTransform& copy = *Clone(row.object(), &panel).transform().asRect();
    EXPECT_EQ(copy.parent(), &panel);
    EXPECT_EQ(copy.size(), Vector2(380, 50));
    // The panel is 300 high, so its top edge lies 150 above its middle.
    EXPECT_EQ(copy.localPosition().y, 150);
    // The cell spans the row's 380 by 50 and adds its own size delta, which this test leaves at
    // its default, here 100 each way.
    EXPECT_EQ(copy.child(0).asRect()->size(), Vector2(480, 150));
    EXPECT_EQ(Clone(copy).name(), "row(Clone)(Clone)") << "clones of clones tell so";
}

}  // namespace
