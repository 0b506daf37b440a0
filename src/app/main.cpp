// The game's start and its loop. A frame is FrameLoop::Step; what the game does first says the scene that is loaded here.
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <future>
#include <optional>
#include <string>

#include "app/ScreenShow.hpp"
#include "app/TapScript.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/HitBoxes.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/FramePacer.hpp"
#include "engine/loop/Window.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Font.hpp"
#include "services/ServiceSetting.hpp"
#include "stage/scenes/Pilot.hpp"
#include "stage/scenes/StageScene.hpp"

using namespace Engine;

namespace {

constexpr const char* title = "Skylance";
constexpr const char* firstScene = "Loading";
constexpr const char* usage =
    "play [--scene NAME] [--size WIDTHxHEIGHT] [--boxes]            plays the game, or one scene of it\n"
    "play --shot FILE.png [--seconds S] [--scene NAME] [...]        writes a picture of it, without a display\n"
    "play --screen ID [--language cn] [--shot FILE.png] [...]       opens one screen as a sample player sees it\n"
    "play --stage ID [--shot FILE.png] [...]                        a whole stage that plays by itself, without the game around it\n"
    "  --server URL  plays with a server; build/release/bin/responder is one for tests\n"
    "  --player DIR  the folder with the player's record; a fresh one is a new player\n"
    "  --taps STEPS  plays by itself: \"LevelView/SureBtn; wait 20; shot fight.png; BattleMenuView/ExitBtn; back\"\n"
    "  --seconds S   how long the scene runs, after the taps, before the picture is taken (1)\n"
    "  --every S     takes one more each S seconds on the way there: FILE-1.png and so on\n"
    "  --steer       somebody steers in the battles on the way\n"
    "  --notch N     how many pixels at the top a phone's camera covers\n"
    "  --boxes       draws the outlines of all that can be hit\n";

struct Options {
    std::string scene = firstScene;
    std::string shot;
    std::string taps;
    std::string screen;
    std::string language = "en";
    std::string server;
    double seconds = 1;
    double every = 0;
    bool isSteered = false;
    Vector2 size{0};
    float notch = 0;
};

// With a record of its own, so that the player without a server keeps his.
void PlayOnServer(const std::string& address) {
    Platform::SetPlayerFolder(Platform::PlayerFolder() / "server");
    if (Kestrune::ServiceSetting::overridedUrl() != address) Kestrune::ServiceSetting::SwitchServiceInfo(Kestrune::ServiceSetting::CustomServerId, address);
}

// False if an option is unknown or lacks its value.
bool Read(Options& options, int count, char** arguments) {
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--boxes") {
            HitBoxes::isShown = true;
            continue;
        }
        if (name == "--steer") {
            options.isSteered = true;
            continue;
        }
        if (++i == count) return false;
        if (name == "--scene") options.scene = arguments[i];
        else if (name == "--shot") options.shot = arguments[i];
        else if (name == "--taps") options.taps = arguments[i];
        else if (name == "--screen") options.screen = arguments[i];
        else if (name == "--language") options.language = arguments[i];
        else if (name == "--stage") {
            options.scene = "StageAlone";
            Kestrune::StageScene::wantedStage = std::atoi(arguments[i]);
        } else if (name == "--server") options.server = arguments[i];
        else if (name == "--player") Platform::SetPlayerFolder(arguments[i]);
        else if (name == "--seconds") options.seconds = std::strtod(arguments[i], nullptr);
        else if (name == "--every") options.every = std::strtod(arguments[i], nullptr);
        else if (name == "--notch") options.notch = std::strtof(arguments[i], nullptr);
        else if (name != "--size" || std::sscanf(arguments[i], "%fx%f", &options.size.x, &options.size.y) != 2) return false;
    }
    if (!options.server.empty()) PlayOnServer(options.server);
    if (!options.screen.empty()) Kestrune::ScreenShow::Prepare(options.screen, options.language);
    return true;
}

bool SceneExists(const std::string& name) {
    if (Assets::Exists("scenes/" + name + ".jsonc")) return true;
    std::fprintf(stderr, "There is no scene \"%s\". There are:", name.c_str());
    for (const std::string& known : Assets::List("scenes/", ".jsonc")) std::fprintf(stderr, " %s", known.c_str());
    std::fputs("\n", stderr);
    return false;
}

// Beside the opening of the window, which takes as long.
void ReadFirstPicture(const std::string& scene) {
    Guard("scene", [&] { Template::Find("scenes/" + scene); });
    for (const auto& picture : Texture::Loaded()) picture->ReadAhead();
    Font::Regular();
    Font::Bold();
}

void Play(const Options& options) {
    const Kestrune::TapScript script(options.taps);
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

// The same pictures each time: even steps, and the same chance. The last one is taken even where the taps failed, to see why.
bool TakePictures(const Options& options, const Scene::Load& load) {
    Random::Seed(1);
    FrameLoop::SetDrawing(false);
    while (!load.done) FrameLoop::Step();
    if (!load.scene) return false;
    while (Kestrune::ScreenShow::isBusy()) FrameLoop::Step();

    std::optional<Kestrune::Pilot> pilot;
    double next = 0;
    int taken = 0;
    for (const std::string& steps : {options.taps, Format("wait {0}; shot {1}", options.seconds, options.shot)})
        for (const Kestrune::TapScript script(steps); script.isRunning();) {
            Kestrune::StageController* stage = options.isSteered ? Kestrune::StageController::Instance() : nullptr;
            if (stage && !pilot) pilot.emplace(*stage, Kestrune::PilotManner::Lags);
            if (pilot) pilot->Update();
            FrameLoop::Step();
            if (options.every <= 0 || Time::unscaledTime() < next) continue;
            next = Time::unscaledTime() + options.every;
            FrameLoop::SaveScreenshot(Numbered(options.shot, ++taken));
        }
    return !Kestrune::TapScript::hasFailed();
}

}  // namespace

int main(int count, char** arguments) {
    if (count == 2 && std::strcmp(arguments[1], "--help") == 0) {
        std::fputs(usage, stdout);
        return 0;
    }
    Options options;
    if (!Read(options, count, arguments)) {
        std::fputs(usage, stderr);
        return 2;
    }
    if (!SceneExists(options.scene)) return 2;
    const bool isPicture = !options.shot.empty();
    if (!isPicture && !Window::HasDisplay()) {
        std::fputs("There is no display to play on. A picture of the game: ./play --shot FILE.png\n", stderr);
        return 1;
    }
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
