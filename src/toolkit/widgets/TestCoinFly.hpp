// A button that lets coins fly from one place of the interface to another, to see how a burst looks.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/widgets/CoinFlyingAnim.hpp"

namespace Kestrune::UI {

class TestCoinFly : public Component {
public:
    void Start() override;
    void PlayFlyingAnim();

private:
    Ref<CoinFlyingAnim> flyingAnim;
    Ref<Button> StartBtn;
    Ref<RectTransform> startTrans, endTrans;
    float startScale = 1, endScale = 1;
    int32_t quantity = 10;
    float duration = 0.6f, blastDuration = 0.1f, interval = 1;
    FIELDS(flyingAnim, StartBtn, startTrans, endTrans, startScale, endScale, quantity, duration, blastDuration, interval)
};

}  // namespace Kestrune::UI
