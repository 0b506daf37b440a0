// Calls back before and after its object gets another parent. Added at run time, for instance to the root of a walker.
#pragma once
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"

class ChangeParentEventListener : public Engine::Component {
public:
    Engine::Callback<> BeforeParentChanged, ParentChanged;

    void OnBeforeParentChanged() override { BeforeParentChanged(); }
    void OnParentChanged() override { ParentChanged(); }
};
