// Opens every screen of the game with its sample record, as ./play --screen does, and taps each button on it. A button may not
// be dead, log an error, or leave the player unable to touch anything. One screen alone: --gtest_filter=*EveryScreen*/ShopView
#include <set>

#include "SampleGame.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "ui/framework/UISettings.hpp"
#include "ui/list/UIListItemViewBase.hpp"

using namespace Kestrune;

namespace {

// Buttons that rightly do nothing: the counters of stars and diamonds, the player's face, and those that have nothing to do because
// nothing was done before, they are chosen already, or there is no motion left to skip.
const std::set<std::string> needMore = {"NavigationBar/StarPlusBtn",
                                        "NavigationBar/DiamondPlusBtn",
                                        "NavigationBar/PlayerFaceBtn",
                                        "LevelView/LevelButton(Clone)",
                                        "BackdoorView/ExecuteBtn",
                                        "BattleView/UltimateSkillBtn",
                                        "BattleMultiRewardView/BattleMultiRewardPrefab(Clone)",
                                        "BattleRewardDoubleView/ContinueBtn",
                                        "BattleRevivalView/DiamondBtn",
                                        "GetEquipView/SkipBtn",
                                        "GetItemsChestView/SkipBtn",
                                        "SettingView/DebugBtn"};

const std::set<std::string> withoutButtons = {"BattleSceneLoading", "CombatPowerChangeView", "GuideView", "InfinityBattleRewardView", "TipsTextView", "WaitNetRespons"};

class EveryScreenTest : public SampleGame<testing::TestWithParam<std::string>> {
protected:
    ~EveryScreenTest() override {
        const bool isTurning = GetParam() == ViewConst::VIEW_LUCKY_LOTTERY || GetParam() == ViewConst::VIEW_TALENT;
        if (isTurning) PassSeconds(5);  // what the wheel or the talents' light brings would cover the next screen
    }

    static Vector2 MiddleOf(const Component& part) { return part.transform().PointToWorld(Vector3(part.transform().asRect()->rect().center(), 0)); }
    static bool TakesTouches(const Component& part) {
        const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen(MiddleOf(part)));
        return hit && hit->transform().IsAtOrBelow(part.transform());
    }

    // Opens a screen, and gives the buttons that the player could press there.
    static std::vector<Ref<Button>> Open(const std::string& id) {
        if (TapScript::TouchPoint("SampleVideoView/CloseBtn")) Play("SampleVideoView/CloseBtn");  // of the button before; it covers everything
        do {
            SampleGame::Open(id);
            PassSeconds(2);  // some buttons come last
        } while (MustFlyAgain());
        for (const char* popup : {ViewConst::VIEW_GETREWARD, ViewConst::BATTLE_STAGE_REWARD_VIEW, ViewConst::VIEW_PLAYERUPGRADE, ViewConst::VIEW_TALENT_UPGRADE})
            if (id != popup && IsOpen(popup)) {  // a prize of the screen before, or what follows a battle
                UIFrame::Main()->CloseCurrentWindow();
                PassSeconds(0.5f);
            }
        std::vector<Ref<Button>> buttons;
        for (Button* button : UIFrame::Main()->Find(id)->object().AllBelow<Button>())
            if (button->IsInteractable() && TakesTouches(*button)) buttons.push_back(button);
        return buttons;
    }

    // All that can be read and seen, without motion and clocks.
    static std::string Look() {
        std::string look;
        UIFrame::Main()->object().Visit(false, [&](const SceneObject& object) {
            look += object.name();
            if (const Text* text = object.Get<Text>(); text && text->text.find(':') == std::string::npos) look += text->text;
            if (const Image* image = object.Get<Image>(); image && image->enabled() && image->shownSprite()) look += image->shownSprite()->name;
            return false;
        });
        return look;
    }

    // What is wrong with a button, a line each.
    static std::string Press(Button& button, const LogCapture& log) {
        std::string faults;
        for (const Button* inner : button.object().AllBelow<Button>())
            if (!inner->IsInteractable() && TakesTouches(*inner)) faults += button.name() + " doesn't feel a touch on its " + inner->name() + "\n";
        for (const UIListItemViewBase* row : button.object().AllBelow<UIListItemViewBase>())
            if (!row->Data()->Interactable() && TakesTouches(*row)) faults += button.name() + " doesn't feel a touch on its " + row->name() + "\n";
        if (SceneObject* tip = Scene::FindObject("TipsText")) tip->Get<Text>()->text.clear();  // the same tip again is an answer too
        const std::string name = button.name(), look = Look();
        TapAt(MiddleOf(button));
        PassSeconds(0.5f);
        if (Look() == look && !needMore.count(GetParam() + "/" + name)) faults += name + " does nothing\n";
        if (!log.errors().empty()) faults += name + " logs: " + log.errors();
        for (int i = 0; i < 4 && !UIFrame::Main()->MainCanvas().touchable; ++i) PassSeconds(0.5f);  // a battle's result takes its time to open
        if (!UIFrame::Main()->MainCanvas().touchable) faults += name + " leaves the screen blocked\n";
        return faults;
    }
};

TEST_P(EveryScreenTest, OpensAndEachButtonDoesSomething) {
    LogCapture log;
    const size_t count = Open(GetParam()).size();
    std::string faults = log.errors();
    EXPECT_EQ(count == 0, withoutButtons.contains(GetParam()));
    for (size_t i = 0; i < count; ++i) {
        const std::vector<Ref<Button>> buttons = Open(GetParam());
        log.Clear();
        if (i < buttons.size()) faults += Press(*buttons[i], log);  // an earlier tap may have used something up
    }
    EXPECT_EQ(faults, "");
}

INSTANTIATE_TEST_SUITE_P(, EveryScreenTest, testing::ValuesIn(UISettings::ScreenIds()), [](const auto& info) { return info.param; });

}  // namespace
