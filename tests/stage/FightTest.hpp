// Whole fights from the game's own scenes, step by step.
#pragma once
#include <gmock/gmock.h>

#include "engine/core/Random.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "stage/trials/FightScene.hpp"

namespace Kestrune {

class FightTest : public testing::Test {
protected:
    FightTest() {
        Random::Seed(1);
        FrameLoop::SetDrawing(false);
    }
    ~FightTest() override {
        Scene::UnloadAll();
        ForgetSingletons();
    }

    // Leaves a fight as the game does: the next fight has to manage with what is left.
    static void Unload() { Scene::UnloadAll(); }

    static void Open(const std::string& name) {
        const auto loading = Scene::LoadBeside("battle/" + name);
        while (!loading->done) FrameLoop::Step();
    }
    static FightScene& Load(const std::string& name) {
        Open(name);
        return *Scene::FindObject("Controller")->Get<FightScene>();
    }
    static void Run(float seconds) {
        for (int i = 0; i < int(seconds * 60); ++i) FrameLoop::Step();
    }
};

}  // namespace Kestrune
