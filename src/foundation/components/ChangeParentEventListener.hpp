// Tells somebody that its object gets another parent. Added at run time, to the root of a walker for instance.
#pragma once
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"

class ChangeParentEventListener : public Engine::Component {
public:
    Engine::Callback<> BeforeParentChanged, ParentChanged;

    void OnBeforeParentChanged() override { BeforeParentChanged(); }
    void OnParentChanged() override { ParentChanged(); }
};
