// The developers' console: one command a line, a word and its arguments ("itemstar 1000"). Unknown words and missing arguments
// do nothing. Commands that change the player's record work only while the device keeps the record. The console opens on test
// devices, where somebody has chosen a server, or where the settings say "developerConsole".
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Kestrune {

class Console {
public:
    static inline bool isTestDevice = false;  // as the server says
    static bool IsAllowed();

    static bool Execute(std::string_view line);  // false if there is no such command
    static std::vector<std::string> Commands();
    static void SpeedTestModeOn();  // for getting through a battle as fast as possible

    using Arguments = std::vector<std::string>;
    struct Command {
        const char* word;
        size_t neededArguments;
        void (*run)(const Arguments& arguments);
    };

private:
    static const std::vector<Command>& All();
};

// The commands by theme, each in its own source.
extern const std::vector<Console::Command> playerCommands;  // what changes the record
extern const std::vector<Console::Command> battleCommands;
extern const std::vector<Console::Command> deviceCommands;  // clock, server, player's identity, and what the game knows of them

int32_t NumberOf(const std::string& text);  // 0 if the text isn't a number
void ShowInfo(const std::string& title, std::string message);

}  // namespace Kestrune
