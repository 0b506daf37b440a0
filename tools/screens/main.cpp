// draw-screens FOLDER LANGUAGE [ID...]: a picture of each screen in each shape, FOLDER/9x16-en/ShopView.png.
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <string>
#include <vector>

#include "app/ScreenShow.hpp"
#include "engine/core/Random.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"
#include "ui/framework/UISettings.hpp"

using namespace Kestrune;

namespace {

struct Shape {
    const char* name;
    Vector2 size;
    float notch;
};
constexpr Shape shapes[] = {{"9x16", {540, 960}, 0}, {"9x20", {540, 1200}, 55}, {"3x4", {720, 960}, 0}};

void PassTime(float seconds) {
    for (float time = 0; time < seconds; time += 1.0f / 60) FrameLoop::Step();
}

void StartGame(const std::string& language) {
    ScreenShow::Prepare("", language);
    Scene::LoadBeside("Loading");
    while (ScreenShow::isBusy()) FrameLoop::Step();
}

bool Draw(const std::string& id, const std::filesystem::path& file) {
    Random::Seed(1);
    ScreenShow::Open(id);
    while (ScreenShow::isBusy()) FrameLoop::Step();
    PassTime(1.4f);
    if (UIFrame::Main()->Find(id)->isInTransition()) PassTime(0.25f);  // a battle's result, whose pop-ups would cover it after that
    return FrameLoop::SaveScreenshot(file);
}

}  // namespace

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("draw-screens FOLDER LANGUAGE [ID...]\n", stderr);
        return 2;
    }
    const std::string language = arguments[2];
    std::vector<std::string> ids(arguments + 3, arguments + count);
    if (!std::ranges::all_of(ids, &ScreenShow::Exists)) return 2;
    if (!Window::Open("", shapes[0].size, true)) return 1;
    FrameLoop::SetDrawing(false);
    StartGame(language);
    if (!ScreenShow::isOn()) return 1;  // no screen can be shown; the log says why
    if (ids.empty()) ids = UISettings::ScreenIds();
    bool succeeded = true;
    for (const Shape& shape : shapes) {
        Screen::Set(shape.size, {0, shape.notch, shape.size.x, shape.size.y - shape.notch});
        const std::filesystem::path folder = std::filesystem::path(arguments[1]) / (std::string(shape.name) + "-" + language);
        std::filesystem::create_directories(folder);
        for (const std::string& id : ids) succeeded &= Draw(id, folder / (id + ".png"));
    }
    Scene::UnloadAll();
    Window::Close();
    return succeeded ? 0 : 1;
}
