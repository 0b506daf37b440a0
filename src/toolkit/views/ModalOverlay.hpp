// What the view manager lays between the topmost window and all below it. It is entered when the first window opens and
// left when the last one closes; then it destroys its object.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Tillgrove::UI {

class ModalOverlay : public Component {
public:
    virtual void Enter(Callback<> callback = nullptr) = 0;
    virtual void Exit(Callback<> callback = nullptr) = 0;
    void ExitNow() { Destroy(&object()); }

protected:
    void Fill();  // its rectangle over its parent's
};

}  // namespace Tillgrove::UI
