// What the view manager lays between the topmost window and all below it. It is entered whenever a window opens above the
// others, and left when the last one closes; then it destroys its object.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Tillgrove::UI {

class UIManager;

class ModalOverlay : public Component {
public:
    using Done = Callback<ModalOverlay&>;

    virtual void Enter(Done callback = nullptr) = 0;
    virtual void Exit(Done callback = nullptr) = 0;
    virtual void ExitNow();  // ends Exit at once, and calls its callback

    Ref<UIManager> uiManager;

protected:
    void Fill();  // makes it as large as its parent

    Done exitCmplCallback;
};

}  // namespace Tillgrove::UI
