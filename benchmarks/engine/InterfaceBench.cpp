// What the interface costs in a frame, without the graphics card.
#include "Bench.hpp"
#include "engine/core/Time.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/Text.hpp"

using namespace Engine;

FIGURE("a page of 400 glyphs whose text changes each frame", 1) {
    Canvas& canvas = SceneObject::CreateRect("Canvas").Add<Canvas>();
    std::vector<Text*> texts;
    for (int i = 0; i < 20; ++i) {
        SceneObject& object = SceneObject::CreateRect("Text", &canvas.transform());
        object.transform().asRect()->SetSize({900, 80});
        object.transform().asRect()->SetAnchoredPosition({0, 900.0f - i * 90});
        texts.push_back(&object.Add<Text>());
    }
    int frame = 0;
    while (state.KeepRunning()) {
        ++frame;
        for (Text* text : texts) text->text = "第" + std::to_string(frame % 90 + 10) + "波 敌方母舰正在接近 Wave " + std::to_string(frame % 9);
        Canvas::Prepare();
        benchmark::DoNotOptimize(Canvas::Draw());
    }
    Scene::UnloadAll();
}

FIGURE("a page with a list of 20 rows while it is scrolled", 0.2) {
    SceneObject& page = Clone(*Template::Find("gallery/Interface"));
    RectTransform* content = page.transform().Find("Safe/Page/Lists/Weapons/View/Content")->asRect();
    for (int i = 0; i < 20; ++i) Clone(*Template::Find("gallery/Row"), content);
    Canvas::Prepare();
    float offset = 0;
    while (state.KeepRunning()) {
        offset = offset < 1500 ? offset + 3 : 0;
        content->SetAnchoredPosition({0, offset});
        Canvas::Prepare();
        benchmark::DoNotOptimize(Canvas::Draw());
    }
    Scene::UnloadAll();
}
