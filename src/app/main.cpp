// The game's start and its loop. A frame is FrameLoop::Step; the scene that is loaded here says what the game does first.
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <future>
#include <optional>
#include <string>
#include <vector>

#include "app/Options.hpp"
#include "app/ScreenShow.hpp"
#include "app/selfplay/TapScript.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/FramePacer.hpp"
#include "engine/loop/Window.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Font.hpp"
#include "stage/trials/Pilot.hpp"
#include "stage/trials/StageScene.hpp"

using namespace Engine;
using namespace Kestrune;

namespace {

constexpr const char* title = "Skylance";

bool SceneExists(const std::string& name) { return Assets::Exists("scenes/" + name + ".jsonc") || Options::Miss("scene", name, Assets::List("scenes/", ".jsonc")); }

bool StageExists(int32_t wanted) {
    StageConfig stages;
    std::vector<std::string> known;
    const auto add = [&known](const auto& rows) {
        for (const auto& [id, stage] : rows) known.push_back(std::to_string(id));
    };
    const auto read = [&] { stages.StageFromJson(*Assets::ReadText("config/stage_config.json"), *Assets::ReadText("config/infinite_stage_config.json")); };
    if (!Guard("stages", read)) return false;
    add(stages.stageDic);
    add(stages.dailyStageDic);
    add(stages.infiniteStageDic);
    const std::string id = std::to_string(wanted);
    return Contains(known, id) || Options::Miss("stage", id, known);
}

// A double click may start the game twice, and two games would overwrite each other's record.
bool IsPlayedAlready(const Options& options) {
    if (!options.isGame() || ScreenShow::isOn() || Platform::ClaimPlayerFolder()) return false;
    constexpr const char* notice = "The game is open already.";
    std::fprintf(stderr, "%s Another record: --player DIR\n", notice);
    if (options.shot.empty()) Window::ShowNotice(title, notice);
    return true;
}

// Runs on a thread of its own while the window opens, which takes as long.
void ReadFirstPicture(const std::string& scene) {
    Guard("scene", [&] { Template::Find("scenes/" + scene); });
    for (const auto& picture : Texture::Loaded()) picture->ReadAhead();
    Font::Regular();
    Font::Bold();
}

void Play(const Options& options) {
    const TapScript script(options.taps);
    Audio::Open();
    FrameLoop::onPause.AddListener(&Audio::PauseAll);
    FramePacer pacer;
    while (Window::ReadEvents()) {
        FrameLoop::Step(pacer.WaitForStep());
        Window::Present();
    }
    FrameLoop::NotifyQuit();
    Audio::Close();
}

std::filesystem::path Numbered(const std::filesystem::path& file, int number) {
    return file.parent_path() / (file.stem().string() + Format("-{0}", number) + file.extension().string());
}

// Takes the same pictures each time: even time steps, a fixed seed. The last one is taken even if the taps failed, to see why.
bool TakePictures(const Options& options, const Scene::Load& load) {
    Random::Seed(1);
    FrameLoop::SetDrawing(false);
    while (!load.done) FrameLoop::Step();
    if (!load.scene) return false;
    while (ScreenShow::isBusy()) FrameLoop::Step();
    if (!options.screen.empty() && !ScreenShow::isOn()) return false;  // the game can't start; the log says why

    std::optional<Pilot> pilot;
    double next = 0;
    int taken = 0;
    for (const std::string& steps : {options.taps, Format("wait {0}; shot {1}", options.seconds, options.shot)})
        for (const TapScript script(steps); script.isRunning();) {
            StageController* stage = options.isSteered ? StageController::Instance() : nullptr;
            if (stage && !pilot) pilot.emplace(*stage, PilotManner::Lags);
            if (pilot) pilot->Update();
            FrameLoop::Step();
            if (options.every <= 0 || Time::unscaledTime() < next) continue;
            next = Time::unscaledTime() + options.every;
            FrameLoop::SaveScreenshot(Numbered(options.shot, ++taken));
        }
    return !TapScript::hasFailed();
}

}  // namespace

int main(int count, char** arguments) {
    if (count == 2 && std::strcmp(arguments[1], "--help") == 0) {
        std::fputs(Options::usage, stdout);
        return 0;
    }
    Options options;
    if (!options.Read(count, arguments)) {
        std::fputs(Options::usage, stderr);
        return 2;
    }
    if (!SceneExists(options.scene) || (!options.screen.empty() && !ScreenShow::Exists(options.screen))) return 2;
    if (StageScene::wantedStage != 0 && !StageExists(StageScene::wantedStage)) return 2;
    const bool isPicture = !options.shot.empty();
    if (!isPicture && !Window::HasDisplay()) {
        std::fputs("There is no display to play on. A picture of the game: ./play --shot FILE.png\n", stderr);
        return 1;
    }
    if (IsPlayedAlready(options)) return 1;
    if (isPicture && options.size == Vector2(0)) options.size = {1080, 1920};
    const std::future<void> reading = std::async(std::launch::async, ReadFirstPicture, options.scene);
    if (!Window::Open(title, options.size, isPicture)) return 1;
    reading.wait();
    if (options.notch > 0) Screen::Set(Screen::size(), {0, options.notch, Screen::width(), Screen::height() - options.notch});

    bool succeeded = true;
    const auto load = Scene::LoadBeside(options.scene);
    if (isPicture) succeeded = TakePictures(options, *load);
    else Play(options);
    Scene::UnloadAll();
    Window::Close();
    return succeeded ? 0 : 1;
}
