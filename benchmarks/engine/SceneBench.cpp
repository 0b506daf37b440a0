// What it costs to bring objects into being.
#include "Bench.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"

using namespace Engine;

namespace {

RectTransform& Add(const char* name, Transform* parent, Vector2 size) {
    RectTransform& rect = *SceneObject::CreateRect(name, parent).transform().asRect();
    rect.SetSizeDelta(size);
    return rect;
}

// A button with a frame, an icon, two texts, a bar and five stars: twelve objects.
SceneObject& MakeRow(Transform* parent) {
    RectTransform& row = Add("Row", parent, {960, 160});
    Button& button = row.object().Add<Button>();
    button.targetGraphic = &row.object().Add<Image>();
    row.object().Add<CanvasGroup>();
    Add("Frame", &row, {140, 140}).object().Add<Image>();
    Add("Icon", &row, {104, 104}).object().Add<Image>();
    for (const char* name : {"Title", "Detail"}) Add(name, &row, {500, 50}).object().Add<Text>().text = "Light cannon, second series";
    RectTransform& bar = Add("Bar", &row, {300, 24});
    bar.object().Add<Image>();
    Slider& slider = bar.object().Add<Slider>();
    slider.fillImage = &Add("Fill", &bar, {300, 24}).object().Add<Image>();
    for (int i = 0; i < 5; ++i) Add("Star", &row, {24, 24}).object().Add<Image>();
    return row.object();
}

}  // namespace

FIGURE("clone a list row of 12 objects", 0.1) {
    SceneObject& templates = SceneObject::CreateRect("Templates");
    templates.SetActive(false);
    const SceneObject& row = MakeRow(&templates.transform());
    SceneObject& list = SceneObject::CreateRect("List");
    while (state.KeepRunning()) {
        SceneObject& copy = Clone(row, &list.transform());
        state.PauseTiming();
        Destroy(&copy);
        FreeDestroyed();
        state.ResumeTiming();
    }
    Scene::UnloadAll();
}
