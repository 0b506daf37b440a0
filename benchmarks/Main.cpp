// Runs all figures and prints a line for each: name, median, goal, and "over" where the goal is missed.
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <map>
#include <regex>

#include "Bench.hpp"
#include "engine/core/Log.hpp"

extern char** environ;

namespace {

std::map<std::string, double>& Goals() {
    static std::map<std::string, double> goals;
    return goals;
}

struct Counted {
    std::string name;
    double goal;
    std::vector<double> (*run)();
};

std::vector<Counted>& Counts() {
    static std::vector<Counted> counts;
    return counts;
}

void Print(const std::string& name, double median, double goal, const char* unit, int decimals) {
    std::printf("%-72s %9.*f %-2s %9.*f %-2s%s\n", name.c_str(), decimals, median, unit, decimals, goal, unit, median > goal ? "  over" : "");
    std::fflush(stdout);
}

class Lines : public benchmark::BenchmarkReporter {
public:
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (const Run& run : runs) {
            const std::string& name = run.run_name.function_name;
            if (run.error_occurred) std::printf("%-72s failed: %s\n", name.c_str(), run.error_message.c_str());
            else if (run.aggregate_name == "median") Print(name, run.GetAdjustedCPUTime(), Goals()[name], "ms", 4);
        }
        std::fflush(stdout);
    }
};

void Run(const Counted& count) {
    std::vector<double> frames = count.run();
    if (frames.empty()) {
        std::printf("%-72s failed\n", count.name.c_str());
        return;
    }
    const auto middle = frames.begin() + std::ptrdiff_t(frames.size() / 2);
    std::nth_element(frames.begin(), middle, frames.end());
    Print(count.name, *middle, count.goal, "", *middle < 10 && *middle != std::floor(*middle) ? 2 : 0);
}

bool IsWanted(const std::string& name) { return std::regex_search(name, std::regex(benchmark::GetBenchmarkFilter())); }

}  // namespace

Bench::Figure::Figure(std::string name, double goal, void (*run)(benchmark::State&)) {
    Goals()[name] = goal;
    benchmark::RegisterBenchmark(name.c_str(), run)->Unit(benchmark::kMillisecond)->MinTime(0.1)->Repetitions(9)->ReportAggregatesOnly();
}

Bench::Count::Count(std::string name, double goal, std::vector<double> (*run)()) { Counts().push_back({std::move(name), goal, run}); }

double Bench::Milliseconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) * 1e-6;
}

bool Bench::RunProgram(const std::string& name, std::vector<std::string> arguments) {
    const std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / name;
    std::vector<char*> words{const_cast<char*>(program.c_str())};
    for (std::string& argument : arguments) words.push_back(argument.data());
    words.push_back(nullptr);
    posix_spawn_file_actions_t quietly;
    posix_spawn_file_actions_init(&quietly);
    posix_spawn_file_actions_addopen(&quietly, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
    pid_t process = 0;
    int result = 0;
    const bool succeeded = posix_spawn(&process, program.c_str(), &quietly, nullptr, words.data(), environ) == 0 && waitpid(process, &result, 0) > 0 && result == 0;
    posix_spawn_file_actions_destroy(&quietly);
    return succeeded;
}

int main(int count, char** arguments) {
    benchmark::Initialize(&count, arguments);
    if (count == 3 && std::string(arguments[1]) == "--count") {
        Run(*std::ranges::find(Counts(), arguments[2], &Counted::name));
        return 0;
    }
    const Engine::Log::Sink usual = Engine::Log::SetSink({});
    Engine::Log::SetSink([&usual](Engine::LogLevel level, std::string_view text) {
        if (level != Engine::LogLevel::Info) usual(level, text);
    });
    std::printf("%-72s %9s    %9s\n", "figure", "median", "goal");
    std::fflush(stdout);
    Lines lines;
    if (std::ranges::any_of(Goals(), IsWanted, &std::pair<const std::string, double>::first)) benchmark::RunSpecifiedBenchmarks(&lines);
    for (const Counted& counted : Counts())
        if (IsWanted(counted.name) && !Bench::RunProgram("bench", {"--count", counted.name})) std::printf("%-72s failed\n", counted.name.c_str());
}
