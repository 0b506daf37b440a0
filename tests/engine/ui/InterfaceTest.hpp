// A screen of 1080 x 1920 with an empty canvas, for the tests of the interface.
#pragma once
#include <gtest/gtest.h>

#include "Fingers.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Pointer.hpp"

class InterfaceTest : public testing::Test {
protected:
    InterfaceTest() {
        Engine::Input::Reset();
        Engine::Time::Reset();
        Engine::Screen::Set({1080, 1920});
        canvas = &Engine::SceneObject::CreateRect("Canvas").Add<Engine::Canvas>();
    }
    ~InterfaceTest() override {
        Engine::Scene::UnloadAll();
        Engine::FreeDestroyed();
        Engine::Input::Reset();
        EXPECT_EQ(log.errors(), "");
    }

    // A rectangle of that size around a place in its parent, measured from its middle.
    Engine::RectTransform& Add(std::string name, Engine::Vector2 size, Engine::Vector2 position = Engine::Vector2(0), Engine::Transform* parent = nullptr) {
        Engine::RectTransform& rect = *Engine::SceneObject::CreateRect(std::move(name), parent ? parent : &canvas->transform()).transform().asRect();
        rect.SetSize(size);
        rect.SetAnchoredPosition(position);
        return rect;
    }
    Engine::Image& AddImage(std::string name, Engine::Vector2 size, Engine::Vector2 position = Engine::Vector2(0), Engine::Transform* parent = nullptr) {
        return Add(std::move(name), size, position, parent).object().Add<Engine::Image>();
    }
    // Fields as a template sets them.
    static void Set(Engine::Component& component, const char* fields) {
        EXPECT_TRUE(ReadRecord(&component, *component.classInfo().record, Engine::ParseJson(fields)).empty());
    }

    Engine::Ref<Engine::Canvas> canvas;
    Engine::LogCapture log;
};
