/*
 * Each click starts one FlyCoin with the current field values; both places are read anew as
 * anchored positions, with z at 0.
 */
#include "toolkit/widgets/TestCoinFly.hpp"

namespace Kestrune::UI {

COMPONENT(TestCoinFly, Component)

void TestCoinFly::Start() { StartBtn->onClick.AddListener(this, &TestCoinFly::PlayFlyingAnim); }

void TestCoinFly::PlayFlyingAnim() {
    flyingAnim->FlyCoin(Vector3(startTrans->anchoredPosition(), 0), Vector3(endTrans->anchoredPosition(), 0), startScale, endScale, quantity, duration, blastDuration,
                        interval);
}

}  // namespace Kestrune::UI
