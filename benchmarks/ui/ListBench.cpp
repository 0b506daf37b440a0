// What a long list costs while a finger flicks through it.
#include "Bench.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

// Measures whole frames without drawing. Each moves the list of the gallery's page by `way`.
void Flick(benchmark::State& state, float way) {
    FrameLoop::SetDrawing(false);
    const SceneObject& page = Clone(*Template::Find("gallery/Widgets"));
    for (int i = 0; i < 60; ++i) FrameLoop::Step();
    RectTransform& content = *page.FindBelow<UIListView>()->Get<ScrollRect>()->content;
    float offset = 0;
    while (state.KeepRunning()) {
        offset = offset < 700'000 ? offset + way : 0;
        content.SetAnchoredPosition({0, offset});
        FrameLoop::Step();
    }
    Scene::UnloadAll();
}

}  // namespace

FIGURE("a frame of a list of 5,000 rows that gets a new row", 0.1) { Flick(state, 170); }
FIGURE("a frame of a list of 5,000 rows that rests", 0.05) { Flick(state, 0); }
