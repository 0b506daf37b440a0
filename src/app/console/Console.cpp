/*
 * Turns a typed line into a call: Execute splits it into a word and arguments, looks the word up
 * in the joined command lists and runs what it finds. ShowBackdoorView hands Execute to the
 * developers' screen, after IsAllowed has agreed. Execute itself doesn't ask IsAllowed, so code
 * such as AutoPlay can use commands directly.
 */
#include "app/console/Console.hpp"

#include <algorithm>
#include <sstream>

#include "app/ReadNumber.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/developer/BackdoorVC.hpp"
#include "app/screens/hub/developer/InfoVC.hpp"
#include "engine/platform/Settings.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune {

// Only testers choose a server. If that server doesn't answer, isTestDevice stays false, and only the console leads back.
bool Console::IsAllowed() { return isTestDevice || Settings::GetBool("developerConsole") || !ServiceSetting::overridedUrl().empty(); }

const std::vector<Console::Command>& Console::All() {
    // Joined on the first call, not during start-up: the lists are globals of other sources, and
    // the order in which those are initialised isn't fixed.
    static const std::vector<Command> all = [] {
        std::vector<Command> commands = playerCommands;
        commands.insert(commands.end(), battleCommands.begin(), battleCommands.end());
        commands.insert(commands.end(), deviceCommands.begin(), deviceCommands.end());
        return commands;
    }();
    return all;
}

std::vector<std::string> Console::Commands() {
    std::vector<std::string> words;
    for (const Command& command : All()) words.push_back(command.word);
    return words;
}

bool Console::Execute(std::string_view line) {
    std::istringstream text{std::string(line)};
    std::string word;
    text >> word;
    // Only the word loses its capitals, so "ItemStar 1000" works, while arguments such as player
    // ids keep theirs.
    std::ranges::transform(word, word.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
    Arguments arguments;
    for (std::string argument; text >> argument;) arguments.push_back(argument);

    const auto found = std::ranges::find_if(All(), [&word](const Command& command) { return word == command.word; });
    if (found == All().end()) return false;
    // With too few arguments nothing runs, yet the result is true, since the command exists.
    if (arguments.size() >= found->neededArguments) Guard("console command " + word, [&] { found->run(arguments); });
    return true;
}

int32_t NumberOf(const std::string& text) { return ReadNumber<int32_t>(text).value_or(0); }

void ShowInfo(const std::string& title, std::string message) {
    auto record = std::make_shared<InfoProperties>();
    record->tile = title;
    record->message = std::move(message);
    OpenScreen(ViewConst::VIEW_INFO, record);
}

void GameController::ShowBackdoorView() {
    if (!Console::IsAllowed()) return;
    auto record = std::make_shared<BackdoorProperties>();
    record->executeCmdFunc = [](const std::string& line) { Console::Execute(line); };
    OpenScreen(ViewConst::VIEW_BACKDOOR, record);
}

}  // namespace Kestrune
