/*
 * Runs state graphs written as JSON and checks which state they are in and what their clips write
 * after a number of 0.05 s frames. Make stores the graph, loads it and wakes a machine on a new
 * object; the test then sets parameters and lets frames pass, since transitions are taken during
 * frames and not when a parameter is set. Wrong graphs are told by their one line in the captured
 * log.
 */
#include "PassTime.hpp"
#include "engine/animation/StateMachine.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/core/Log.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;
using testing::HasSubstr;

class StateMachineTest : public testing::Test {
protected:
    // Has loaded assets dropped, so that a graph or clip of the same name from an earlier test is
    // not used again.
    StateMachineTest() { Assets::OnForget().Invoke(); }
    ~StateMachineTest() override { Scene::UnloadAll(); }

    StateMachine& Make(const std::string& name, const std::string& text) {
        assets.Write("statemachines/" + name + ".jsonc", text);
        SceneObject& object = SceneObject::Create("door");
        // The object sleeps while it is put together, so the machine first becomes active with its
        // graph already set.
        object.SetActive(false);
        StateMachine& machine = object.Add<StateMachine>();
        machine.graph = StateGraph::Load(name);
        object.SetActive(true);
        return machine;
    }
    static void PassFrames(int frames) { ::PassFrames(frames, 0.05); }
    // A machine tells its state only as a hash, so the name is hashed for the comparison.
    static bool IsIn(const StateMachine& machine, std::string_view state, size_t layer = 0) { return machine.CurrentState(layer).nameHash == StateMachine::Hash(state); }

    AssetFolder assets;
    LogCapture log;
};

TEST_F(StateMachineTest, GoesFromStateToState) {
    assets.Write("clips/Open.jsonc", R"({ "length": 1, "tracks": { "rotate": [[0, [0, 0, 0]], [1, [0, 80, 0]]] } })");
    assets.Write("clips/Swing.jsonc", R"({ "length": 0.5, "loop": true, "tracks": { "rotate": [[0, [0, 80, 0]], [0.5, [0, 60, 0]]] } })");
    // The first state is where the machine starts. A list under "when" needs all its conditions,
    // and "after" counts in lengths of the state, not in seconds. A transition without "from" can
    // be taken from whichever state is current.
    StateMachine& door = Make("Door", R"({
        "parameters": { "Wind": 0.0, "Locks": 2, "Open": false, "Knock": "trigger" },
        "states": { "Closed": {}, "Opening": { "clip": "Open", "speed": 2 }, "Swinging": { "clip": "Swing" }, "Answering": { "length": 0.2 } },
        "transitions": [
            { "from": "Closed", "to": "Opening", "when": ["Open", "Locks < 1"] },
            { "from": "Opening", "to": "Swinging", "after": 1, "when": "Wind > 0.5" },
            { "from": "Swinging", "to": "Closed", "when": "!Open", "fade": 0.2 },
            { "from": "Answering", "to": "Closed", "after": 1 },
            { "to": "Answering", "when": "Knock" } ] })");
    const auto angle = [&] { return door.transform().localEuler().y; };
    door.SetBool("Open", true);
    // Open alone is not enough while Locks is still 2.
    PassFrames(1);
    EXPECT_TRUE(IsIn(door, "Closed"));
    door.SetInteger("Locks", 0);
    // The frame that changes the state already counts for the new one: 5 * 0.05 s at speed 2 is
    // half the clip, so 40 of 80 degrees.
    PassFrames(5);
    EXPECT_TRUE(IsIn(door, "Opening"));
    EXPECT_NEAR(angle(), 40, 0.1f);
    // The clip's 1 s divided by the speed of 2.
    EXPECT_EQ(door.CurrentState().length, 0.5f);
    door.SetFloat("Wind", 1);
    // The state has just reached its end. The transition is taken in the next frame.
    PassFrames(5);
    EXPECT_TRUE(IsIn(door, "Opening"));
    EXPECT_NEAR(angle(), 80, 0.1f);
    // All six frames belong to Swinging: 0.3 s of 0.5 s, so 80 - 20 * 0.6 = 68.
    PassFrames(6);
    EXPECT_TRUE(IsIn(door, "Swinging"));
    EXPECT_NEAR(angle(), 68, 0.1f);
    door.SetTrigger("Knock");
    PassFrames(2);
    EXPECT_TRUE(IsIn(door, "Answering"));
    EXPECT_EQ(door.Get("Knock"), 0);  // used up
    // Answering has no clip and takes its length of 0.2 s from the graph. Four frames fill it and
    // the fifth leaves it.
    PassFrames(3);
    EXPECT_TRUE(IsIn(door, "Closed"));
    door.SetTrigger("Knock");
    // Taken back before a frame passes, so no transition sees it.
    door.ResetTrigger("Knock");
    door.speed = 0;
    door.SetBool("Open", false);
    PassFrames(3);
    EXPECT_TRUE(IsIn(door, "Closed"));
    EXPECT_EQ(log.errors(), "");
}

TEST_F(StateMachineTest, FadesFromOneClipToTheNext) {
    assets.Write("clips/Up.jsonc", R"({ "length": 1, "tracks": { "pos": [[0, [0, 10, 0]]] } })");
    assets.Write("clips/Down.jsonc", R"({ "length": 1, "tracks": { "pos": [[0, [0, 0, 0]]] } })");
    StateMachine& lift = Make("Lift", R"({ "parameters": { "Call": "trigger" }, "states": { "Up": { "clip": "Up" }, "Down": { "clip": "Down" } },
        "transitions": [{ "to": "Down", "when": "Call", "fade": 0.2 }] })");
    // Lets the machine start in Up, so that there is a pose to fade from.
    PassFrames(1);
    // The trigger can also be set by a message to the object, with its name as the argument.
    lift.object().Send("SetTrigger", std::string("Call"));
    PassFrames(2);
    // 0.1 s of the fade's 0.2 s have passed, so both clips weigh the same: 10 * 0.5 + 0 * 0.5 = 5.
    EXPECT_NEAR(lift.transform().localPosition().y, 5, 0.001f);
    PassFrames(3);
    EXPECT_EQ(lift.transform().localPosition().y, 0);
}

TEST_F(StateMachineTest, LayersRunSideBySide) {
    // Each layer has its own states and its own current one, while the parameters belong to the
    // whole graph. Walk is both a parameter and a state here, and the two do not clash.
    StateMachine& robot = Make("Robot", R"({ "parameters": { "Walk": false }, "layers": [
        { "states": { "Stand": {}, "Walk": {} }, "transitions": [{ "to": "Walk", "when": "Walk" }] }, { "states": { "Look": {} } } ] })");
    robot.SetBool("Walk", true);
    PassFrames(1);
    EXPECT_EQ(robot.layerCount(), 2u);
    EXPECT_TRUE(IsIn(robot, "Walk", 0));
    EXPECT_TRUE(IsIn(robot, "Look", 1));
    ASSERT_EQ(robot.parameters().size(), 1u);
    // Pins the number behind the type of a parameter declared with false, so renumbering the types
    // fails here.
    EXPECT_EQ(int(robot.parameters()[0].type), 4);
}

TEST_F(StateMachineTest, TellsWhatIsWrong) {
    struct Case {
        const char* transition;
        const char* message;
    };
    int number = 0;
    for (const auto& [transition, message] : std::initializer_list<Case>{
             {R"({ "from": "Opn", "to": "Closed", "when": "Key" })", "no state \"Opn\"; did you mean Open?"},
             {R"({ "to": "Closed" })", "a transition needs \"when\" or \"after\""},
             {R"({ "to": "Closed", "after": 1, "wen": "Key" })", "unknown \"wen\"; did you mean when?"},
             {R"({ "to": "Closed", "after": 1, "when": "Kee" })", "no parameter \"Kee\"; did you mean Key?"},
             {R"({ "to": "Closed", "after": 1, "when": "Key > much" })", "expected a number in \"Key > much\""},
             {R"({ "to": "Closed", "after": 1, "when": "Key >= 1" })", "expected <, >, == or != in \"Key >= 1\""},
         }) {
        log.Clear();
        // Each case gets a file name of its own, as nothing is forgotten between cases and an
        // earlier graph might be given again.
        Make("Bad" + std::to_string(number++),
             std::string(R"({ "parameters": { "Key": false }, "states": { "Open": {}, "Closed": {} }, "transitions": [)") + transition + "] }");
        EXPECT_THAT(log.errors(), HasSubstr(message)) << transition;
        // One mistake gives one line, with no further complaints following from it.
        EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << log.errors();
    }
}

}  // namespace
