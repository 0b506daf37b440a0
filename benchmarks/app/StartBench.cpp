// How long a player waits: the game as a process of its own, from its start until it has written the picture of what shows.
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>

#include "Bench.hpp"

extern char** environ;

namespace {

// Each time with the same new player. --seconds doesn't count the time in which a loading picture shows.
std::vector<double> TimeStart(const char* scene, const char* seconds) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("start-" + std::to_string(getpid()));
    const std::string game = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "game", player = folder / "player", picture = folder / "picture.png";
    posix_spawn_file_actions_t quietly;
    posix_spawn_file_actions_init(&quietly);
    posix_spawn_file_actions_addopen(&quietly, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
    std::vector<double> times;
    for (int i = 0; i < 9; ++i) {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        const char* arguments[] = {game.c_str(), "--player", player.c_str(), "--scene", scene,           "--seconds",
                                   seconds,      "--size",   "540x960",      "--shot",  picture.c_str(), nullptr};
        const auto begin = std::chrono::steady_clock::now();
        pid_t process = 0;
        int result = 0;
        if (posix_spawn(&process, game.c_str(), &quietly, nullptr, const_cast<char**>(arguments), environ) || waitpid(process, &result, 0) < 0 || result) return {};
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count());
    }
    posix_spawn_file_actions_destroy(&quietly);
    std::filesystem::remove_all(folder);
    return times;
}

}  // namespace

COUNT("milliseconds until the first picture", 300) { return TimeStart("Loading", "0"); }
COUNT("milliseconds until a new player's first battle", 2000) { return TimeStart("Loading", "0.05"); }
