// Moves a screen in or out. Put one on a child called AnimIn or AnimOut of the screen's template, and the screen uses it.
// A screen whose template plays a clip when it appears, as all popups do, needs no AnimIn. Runs on unscaled time: menus open in a
// paused game.
#pragma once
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

class ATransitionComponent : public Component {
public:
    void Animate(Transform& target, Callback<> callWhenFinished);  // a transition that still runs is finished first
    void Finish();                                                 // at once

    void Update() override;

protected:
    virtual float Begin(Transform& target) = 0;  // returns the transition's length in seconds; throws if it can't be played
    virtual void Pose(float share) = 0;          // shows the target as it is after this share of the way, 0 to 1

private:
    Ref<Transform> target_;
    float duration_ = 0;
    float passed_ = 0;
    Callback<> callWhenFinished_;
    bool isRunning_ = false;
};

}  // namespace Quillmere::UIFramework
