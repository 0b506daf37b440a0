// How a view comes and goes. The manager looks for such a component on the view's object, asks for the effect that a tag
// names ("enter", "exit") and waits until it is called back.
#pragma once
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"

namespace Tillgrove::UI {

class IUIViewTransitionAnim {
public:
    virtual ~IUIViewTransitionAnim() = default;
    virtual void PlayTransitionAnim(std::string_view clipTag, Callback<> callback) = 0;  // calls back in any case
    virtual void UndoTransitionAnim(std::string_view) {}                                 // puts the view back as it was before that effect
};

class UIViewTransitionAnim : public Component, public IUIViewTransitionAnim {
public:
    void PlayTransitionAnim(std::string_view, Callback<> callback) override { callback(); }
};

}  // namespace Tillgrove::UI
