// Runs all figures and prints a line for each: name, median, goal, and "over" where the goal is missed.
#include <cstdio>
#include <map>

#include "Bench.hpp"

namespace {

std::map<std::string, double>& Goals() {
    static std::map<std::string, double> goals;
    return goals;
}

class Lines : public benchmark::BenchmarkReporter {
public:
    bool ReportContext(const Context&) override {
        std::printf("%-62s %10s %10s\n", "figure", "median ms", "goal ms");
        return true;
    }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (const Run& run : runs) {
            const double goal = Goals()[run.run_name.function_name];
            if (run.error_occurred) std::printf("%-62s failed: %s\n", run.run_name.function_name.c_str(), run.error_message.c_str());
            else if (run.aggregate_name == "median") {
                const double median = run.GetAdjustedRealTime();
                std::printf("%-62s %10.4f %10.4f%s\n", run.run_name.function_name.c_str(), median, goal, median > goal ? "  over" : "");
            }
        }
        std::fflush(stdout);
    }
};

}  // namespace

Bench::Figure::Figure(std::string name, double goal, void (*run)(benchmark::State&)) {
    Goals()[name] = goal;
    benchmark::RegisterBenchmark(name.c_str(), run)->Unit(benchmark::kMillisecond)->UseRealTime()->MinTime(0.1)->Repetitions(9)->ReportAggregatesOnly();
}

int main(int count, char** arguments) {
    benchmark::Initialize(&count, arguments);
    Lines lines;
    benchmark::RunSpecifiedBenchmarks(&lines);
}
