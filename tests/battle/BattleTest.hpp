// What all tests of battle objects begin and end with: files of their own, a stage, and not a word of complaint in the log.
#pragma once
#include "../AssetFolder.hpp"
#include "../PassTime.hpp"
#include "FakeStage.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"
#include "engine/core/Random.hpp"
#include "engine/templates/Template.hpp"

namespace Kestrune {

class BattleTest : public testing::Test {
protected:
    static constexpr float frame = 1 / 64.0f;  // a power of two, so that frames add up exactly

    BattleTest() {
        FrameLoop::SetDrawing(false);
        assets.Write("layers.jsonc", R"({ "layers": { "Player_Bullet": 10, "Enemy_Bullet": 11, "Player": 12, "Enemy": 13 },
            "meet": [["Enemy", "Player_Bullet"], ["Player", "Enemy_Bullet"]] })");
        Layers::Clear();
        Template::Forget();
    }
    ~BattleTest() override {
        Random::Script({});
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        ForgetSingletons();
        EmittingSystemPreset::Forget();
        Template::Forget();
        Layers::Clear();
    }

    static void PassFrames(int frames) { ::PassFrames(frames, frame); }
    void Prefab(const std::string& name, const std::string& text) { assets.Write("prefabs/" + name + ".jsonc", "{ " + text + " }"); }

    AssetFolder assets;
    LogCapture log;
    std::unique_ptr<FakeStage> stage = std::make_unique<FakeStage>();
};

}  // namespace Kestrune
