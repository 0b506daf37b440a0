// A frame of a fight as hard as it gets, without drawing.
#include <algorithm>

#include "Bench.hpp"
#include "engine/core/Random.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "stage/trials/FightScene.hpp"

using namespace Kestrune;

namespace {

constexpr size_t pickups = 100;
constexpr double slowestFrame = 2;  // milliseconds, for 99 of 100 frames

// As many emitters as 2,000 bullets take; nobody is ever shot down.
constexpr const char* siege = R"({
    "fighter": { "attribute": { "hpMAX": 1000000000 } },
    "batches": [
        { "unit": "Prism", "count": 29, "interval": 0.1, "enterPath": "EnterMiddle", "walkPath": "Roam", "attribute": { "hpMAX": 1000000000 } },
        { "unit": "Moth", "count": 30, "interval": 0.1, "enterPath": "EnterMiddle", "walkPath": "Hover", "attribute": { "hpMAX": 1000000000 } }] })";

double SlowestOf99(std::vector<double>& frames) {
    const auto place = frames.begin() + std::ptrdiff_t(frames.size() * 99 / 100);
    std::nth_element(frames.begin(), place, frames.end());
    return *place;
}

}  // namespace

FIGURE("a frame of a fight: 60 units, 2,000 bullets, 100 pickups", 1) {
    Random::Seed(1);
    FrameLoop::SetDrawing(false);
    const auto loading = Scene::LoadBeside("battle/Wave");
    while (!loading->done) FrameLoop::Step();
    auto& fight = *Scene::FindObject("Controller")->Get<FightScene>();
    FromJsonText(fight, siege);
    while (fight.fightTime() == 0) FrameLoop::Step();
    auto& items = *Scene::FindObject("Items")->Get<ItemManager>();
    const auto step = [&items] {
        if (items.items().size() < pickups) items.Drop({{.itemId = 1, .itemCount = int32_t(pickups - items.items().size())}}, {0, 0, 5});
        FrameLoop::Step();
    };
    for (int i = 0; i < 60 * 12; ++i) step();

    std::vector<double> frames;
    while (state.KeepRunning()) {
        const double start = Bench::Milliseconds();
        step();
        frames.push_back(Bench::Milliseconds() - start);
    }
    const double slow = SlowestOf99(frames);
    if (slow > slowestFrame) state.SkipWithError(("one frame in a hundred takes " + std::to_string(slow) + " ms").c_str());
    Scene::UnloadAll();
    ForgetSingletons();
}
