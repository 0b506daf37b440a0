// Whole fights from the game's own scenes, step by step.
#pragma once
#include <gmock/gmock.h>

#include "PassTime.hpp"
#include "engine/core/Random.hpp"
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

    static void Open(const std::string& name) { LoadScene("battle/" + name); }
    static FightScene& Load(const std::string& name) {
        Open(name);
        return *Scene::FindObject("Controller")->Get<FightScene>();
    }
};

}  // namespace Kestrune
