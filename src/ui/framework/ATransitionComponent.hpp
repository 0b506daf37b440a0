// Moves a screen in or out. Put one on a child called AnimIn or AnimOut of the screen's template, and the screen uses it.
// Screens that come with a clip of their own (as all popups do) need none for that. Runs on unscaled time: menus open in a paused game.
#pragma once
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

class ATransitionComponent : public Component {
public:
    void Animate(Transform& target, Callback<> callWhenFinished);  // one that still runs is finished first
    void Finish();                                                 // at once

    void Update() override;

protected:
    virtual float Begin(Transform& target) = 0;  // gives how many seconds it takes; throws if it can't be done
    virtual void Pose(float share) = 0;          // the target at 0 (how it was) to 1

private:
    Ref<Transform> target_;
    float duration_ = 0;
    float passed_ = 0;
    Callback<> callWhenFinished_;
    bool isRunning_ = false;
};

}  // namespace Quillmere::UIFramework
