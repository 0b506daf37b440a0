// A figure that must be reached:
//   FIGURE("clone a list row of 12 objects", 0.1) { Prepare(); while (state.KeepRunning()) ... }
// The goal is in milliseconds of processor time for a round, so that a busy machine changes little.
// A figure that is counted, not timed, returns a number for each frame that it looked at. It runs in a process of its own, where
// other figures have left nothing behind:
//   COUNT("draw calls of the gallery", 120) { ... return counts; }
#pragma once
#include <benchmark/benchmark.h>

#include <string>
#include <vector>

namespace Bench {

struct Figure {
    Figure(std::string name, double goalMilliseconds, void (*run)(benchmark::State&));
};

struct Count {
    Count(std::string name, double goal, std::vector<double> (*run)());
};

// Processor time of this thread, for what is measured by hand.
double Milliseconds();

// Runs a program that lies beside this one, without its log; false if it fails.
bool RunProgram(const std::string& name, std::vector<std::string> arguments);

}  // namespace Bench

#define BENCH_JOIN2(a, b) a##b
#define BENCH_JOIN(a, b) BENCH_JOIN2(a, b)
#define FIGURE(name, goal)                                                                          \
    static void BENCH_JOIN(Run, __LINE__)(benchmark::State & state);                                \
    static const Bench::Figure BENCH_JOIN(figure, __LINE__)(name, goal, BENCH_JOIN(Run, __LINE__)); \
    static void BENCH_JOIN(Run, __LINE__)([[maybe_unused]] benchmark::State & state)

#define COUNT(name, goal)                                                                          \
    static std::vector<double> BENCH_JOIN(Run, __LINE__)();                                        \
    static const Bench::Count BENCH_JOIN(figure, __LINE__)(name, goal, BENCH_JOIN(Run, __LINE__)); \
    static std::vector<double> BENCH_JOIN(Run, __LINE__)()
