// The tutorial's hand on the home screen: whoever taps where it points learns everything, also if the game was closed in between.
#include "GameTest.hpp"
#include "app/console/Console.hpp"
#include "config/GameConst.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Pointer.hpp"

namespace {

// Follows the tutorial's hand by tapping exactly where it points, and checks that the guide step
// moves on until a section ends. The helpers share one source, the position of PointRectTrans on
// the canvas: one finds what a touch there would hit, another taps it. Tests set the guide step
// and call StartAgain, so that the hand has to come from the stored record.
class TutorialTest : public GameTest {
protected:
    // What lies where the hand points; null if it doesn't.
    static const ClickHandler* PointedAt() {
        // Asks for what a real touch would meet and then climbs to the nearest click handler, so a
        // label lying on a button counts as that button. Something that covers the target would be
        // found in its place.
        const SceneObject* hand = Scene::FindObject("PointRectTrans");
        const Graphic* hit = hand && Shows(ViewConst::VIEW_GUIDE) ? Pointer::Hit(Canvas::CanvasToScreen(hand->transform().position())) : nullptr;
        return hit ? hit->FindAbove<ClickHandler>() : nullptr;
    }
    // The picture of the hand must lie beside the target, and only point at it.
    static bool HidesItsTarget() {
        // Call it only when PointedAt has found something, since the result is used unchecked. The
        // hand's position is turned into the target's own coordinates, in which its rectangle is
        // given.
        const RectTransform& target = *dynamic_cast<const Component*>(PointedAt())->transform().asRect();
        const RectTransform& hand = *Scene::FindObject("PointRectTrans")->transform().FindDescendant("Hand")->asRect();
        return target.rect().Contains(Vector2(target.PointToLocal(hand.position())));
    }
    static bool IsPointing() { return Scene::FindObject("PointRectTrans") != nullptr; }
    static void TapThere() {
        const Vector2 place = Canvas::CanvasToScreen(Scene::FindObject("PointRectTrans")->transform().position());
        Input::Press(1, place);
        PassSeconds(0.1);
        Input::Release(1);
        PassSeconds(1.2);
    }
};

TEST_F(TutorialTest, TheHandLeadsOnFromWhereThePlayerWas) {
    Begin();
    for (const char* command : {"unlockstage 3", "itemstar 5000", "itemexp 500", "giveequipcomp 120 1 1"}) Console::Execute(command);
    Player().SetIsEquipLocked(false);
    for (const int32_t step : {1, 4, 7}) {
        SCOPED_TRACE(step);
        Player().SetGuideId(step);
        StartAgain();
        // Steps before GUIDE_3 lead up to it, later ones to GUIDE_9.
        const int32_t end = step < GameConst::GUIDE_3 ? GameConst::GUIDE_3 : GameConst::GUIDE_9;
        // Eight taps are the limit, so a hand that leads nowhere ends the loop and fails the check
        // below it.
        for (int taps = 0; taps < 8 && Player().GuideId() < end; ++taps) {
            ASSERT_TRUE(PointedAt()) << "at step " << Player().GuideId() << " after " << taps << " taps";
            EXPECT_FALSE(HidesItsTarget()) << "at step " << Player().GuideId();
            TapThere();
        }
        EXPECT_EQ(Player().GuideId(), end);
        EXPECT_FALSE(IsPointing());
    }
    EXPECT_EQ(log.errors(), "");
}

TEST_F(TutorialTest, TheHandGoesIfTheServersRecordIsFurther) {
    Begin();
    for (const char* command : {"unlockstage 3", "itemstar 5000"}) Console::Execute(command);
    Player().SetGuideId(1);
    StartAgain();
    ASSERT_TRUE(IsPointing());
    // The step jumps ahead without a tap, so the hand must notice it through the event that
    // follows.
    Player().SetGuideId(GameConst::GUIDE_9);
    Player().onUserDataVerifyNotCorrect.Invoke();
    PassSeconds(1);
    UIFrame::Main()->CloseCurrentWindow();  // the notice
    PassSeconds(1);
    EXPECT_FALSE(IsPointing());
}

}  // namespace
