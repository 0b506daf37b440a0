// Toggles alone and in groups.
#include <gmock/gmock.h>

#include "engine/ui/InterfaceTest.hpp"
#include "ui/widgets/UIToggle.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

// Puts three toggles under one group and checks which stay selected and which index listeners hear
// after taps, choices made by code and locking. The group's listener writes each index it is told
// into a shared list, which is compared with the expected one.
class ToggleTest : public InterfaceTest {
protected:
    UIToggleGroup& AddGroup(const char* fields) {
        SceneObject& object = Add("Tabs", {900, 100}).object();
        // The toggles exist before the group is added, and the fields are set before the first
        // frame, when the default selection is made.
        for (int i = 0; i < 3; ++i) AddImage("Tab" + std::to_string(i), {100, 100}, {float(i) * 200, 0}, &object.transform()).object().Add<UIToggle>();
        UIToggleGroup& group = object.Add<UIToggleGroup>();
        Set(group, fields);
        group.onChanged.AddListener([this](int index) { raised.push_back(index); });
        return group;
    }
    std::vector<int> raised;
};

TEST_F(ToggleTest, AGroupDecidesWhatATouchChanges) {
    struct Case {
        const char* fields;
        std::vector<int> touched, selected, raised;
    };
    // Listeners hear the tab selected longest, not the one touched, and -1 when none is left. In
    // the third case tab 0 is the default: touching 2 gives {0, 2} and raises 0, touching 0 leaves
    // {2} and raises 2, and the last two touches can't clear a required selection but still raise
    // 2.
    const Case cases[] = {{"{}", {1, 1, 2}, {2}, {1, 1, 2}},
                          {R"({ "m_RequiredSelection": false })", {1, 1}, {}, {1, -1}},
                          {R"({ "m_AllowMultiselection": true })", {2, 0, 2, 2}, {2}, {0, 2, 2, 2}},
                          {R"({ "m_AllowMultiselection": true, "m_RequiredSelection": false, "m_DefaultSelected": -1 })", {2, 1, 2}, {1}, {2, 2, 1}}};
    for (const Case& c : cases) {
        UIToggleGroup& group = AddGroup(c.fields);
        PassFrames(1);
        EXPECT_THAT(raised, ElementsAre()) << "nobody is told of the default";
        for (const int tab : c.touched) Tap("Tab" + std::to_string(tab));
        EXPECT_EQ(group.selectedIndices(), c.selected) << c.fields;
        EXPECT_EQ(raised, c.raised) << c.fields;
        for (int i = 0; i < 3; ++i) EXPECT_EQ(group.ownedToggles()[size_t(i)]->selected(), std::count(c.selected.begin(), c.selected.end(), i) > 0) << c.fields << i;
        raised.clear();
        // Each case makes tabs of the same names, and taps find them by name, so the old ones must
        // go first.
        Destroy(&group.object());
    }
}

TEST_F(ToggleTest, WhatCodeChoseBeforeTheFirstFrameStays) {
    UIToggleGroup& group = AddGroup("{}");
    // Were the default applied regardless in the first frame, tab 0 would be selected instead.
    // Unlike the default, a choice by code is told to listeners.
    group.Select(2);
    PassFrames(1);
    EXPECT_THAT(group.selectedIndices(), ElementsAre(2));
    group.Select(1);
    EXPECT_THAT(raised, ElementsAre(2, 1));
}

TEST_F(ToggleTest, ALockedToggleStaysAsItIs) {
    UIToggleGroup& group = AddGroup("{}");
    PassFrames(1);
    group.ownedToggles()[1]->SetToggleLockState(true);
    Tap("Tab1");
    EXPECT_EQ(group.selectedIndex(), 0);
    group.ownedToggles()[1]->SetToggleLockState(false);
    Tap("Tab1");
    EXPECT_EQ(group.selectedIndex(), 1);
}

}  // namespace
