// Runs all figures and prints a line for each: name, median, goal, and "over" where the goal is missed.
#include <algorithm>
#include <cstdio>
#include <ctime>
#include <map>
#include <regex>

#include "Bench.hpp"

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
    std::printf("%-64s %9.*f %-2s %9.*f %-2s%s\n", name.c_str(), decimals, median, unit, decimals, goal, unit, median > goal ? "  over" : "");
    std::fflush(stdout);
}

class Lines : public benchmark::BenchmarkReporter {
public:
    bool ReportContext(const Context&) override {
        std::printf("%-64s %9s    %9s\n", "figure", "median", "goal");
        return true;
    }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (const Run& run : runs) {
            const std::string& name = run.run_name.function_name;
            if (run.error_occurred) std::printf("%-64s failed: %s\n", name.c_str(), run.error_message.c_str());
            else if (run.aggregate_name == "median") Print(name, run.GetAdjustedCPUTime(), Goals()[name], "ms", 4);
        }
        std::fflush(stdout);
    }
};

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

int main(int count, char** arguments) {
    benchmark::Initialize(&count, arguments);
    Lines lines;
    benchmark::RunSpecifiedBenchmarks(&lines);
    const std::regex wanted(benchmark::GetBenchmarkFilter());
    for (const Counted& count : Counts()) {
        if (!std::regex_search(count.name, wanted)) continue;
        std::vector<double> frames = count.run();
        if (frames.empty()) {
            std::printf("%-64s failed\n", count.name.c_str());
            continue;
        }
        const auto middle = frames.begin() + std::ptrdiff_t(frames.size() / 2);
        std::nth_element(frames.begin(), middle, frames.end());
        Print(count.name, *middle, count.goal, "", 0);
    }
}
