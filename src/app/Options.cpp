#include "app/Options.hpp"

#include <cstdio>

#include "app/ReadNumber.hpp"
#include "app/ScreenShow.hpp"
#include "engine/graphics/HitBoxes.hpp"
#include "engine/platform/Platform.hpp"
#include "services/ServiceSetting.hpp"
#include "stage/trials/StageScene.hpp"

namespace Kestrune {

using namespace Engine;

const char* Options::usage =
    "play [--scene NAME] [--size WIDTHxHEIGHT] [--boxes]            plays the game, or one scene of it\n"
    "play --shot FILE.png [--seconds S] [--scene NAME] [...]        writes a picture of it, without a display\n"
    "play --screen ID [--language cn] [--shot FILE.png] [...]       opens one screen as a sample player sees it\n"
    "play --stage ID [--shot FILE.png] [...]                        a whole stage that plays by itself, without the game around it\n"
    "  --server URL  plays with a server; build/release/bin/responder is one for tests\n"
    "  --player DIR  the folder with the player's record; a fresh one is a new player\n"
    "  --taps STEPS  plays by itself: \"LevelView/SureBtn; wait 20; shot fight.png; BattleMenuView/ExitBtn; back\"\n"
    "                \"NavigationBar/Level#2\" is the second thing of that name\n"
    "  --seconds S   how long the scene runs, after the taps, before the picture is taken (1)\n"
    "  --every S     takes one more each S seconds on the way there: FILE-1.png and so on\n"
    "  --steer       somebody steers in the battles on the way\n"
    "  --notch N     how many pixels at the top a phone's camera covers\n"
    "  --boxes       draws the outlines of all that can be hit\n";

namespace {

// Uses a record of its own, so that the record of the game without a server stays as it is.
void PlayOnServer(const std::string& address) {
    Platform::SetPlayerFolder(Platform::PlayerFolder() / "server");
    if (ServiceSetting::overridedUrl() != address) ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId, address);
}

template <class T>
bool IsNumber(const std::string& text, T& number) {
    const std::optional<T> read = ReadNumber<T>(text);
    if (read) number = *read;
    return read.has_value();
}

}  // namespace

bool Options::Read(int count, char** arguments) {
    std::string language = "en", server;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--boxes") {
            HitBoxes::isShown = true;
            continue;
        }
        if (name == "--steer") {
            isSteered = true;
            continue;
        }
        bool isRight = ++i < count;
        const std::string value = isRight ? arguments[i] : "";
        if (name == "--scene") scene = value;
        else if (name == "--shot") shot = value;
        else if (name == "--taps") taps = value;
        else if (name == "--screen") screen = value;
        else if (name == "--language") language = value;
        else if (name == "--stage") {
            scene = "StageAlone";
            isRight = IsNumber(value, StageScene::wantedStage);
        } else if (name == "--server") server = value;
        else if (name == "--player") Platform::SetPlayerFolder(value);
        else if (name == "--seconds") isRight = IsNumber(value, seconds);
        else if (name == "--every") isRight = IsNumber(value, every);
        else if (name == "--notch") isRight = IsNumber(value, notch);
        else isRight = name == "--size" && std::sscanf(value.c_str(), "%fx%f", &size.x, &size.y) == 2;
        if (isRight) continue;
        std::fprintf(stderr, "Not understood: %s %s\n", name.c_str(), value.c_str());
        return false;
    }
    if (!server.empty()) PlayOnServer(server);
    if (!screen.empty()) ScreenShow::Prepare(screen, language);
    return true;
}

bool Options::Miss(const char* kind, const std::string& name, const std::vector<std::string>& known) {
    std::fprintf(stderr, "There is no %s \"%s\". There are:", kind, name.c_str());
    for (const std::string& each : known) std::fprintf(stderr, " %s", each.c_str());
    std::fputs("\n", stderr);
    return false;
}

}  // namespace Kestrune
