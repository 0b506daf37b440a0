// A figure that must be reached:
//   FIGURE("clone a list row of 12 objects", 0.1) { Prepare(); while (state.KeepRunning()) ... }
// The goal is in milliseconds a round. Rounds that do several things say so: state.SetItemsProcessed isn't needed.
#pragma once
#include <benchmark/benchmark.h>

#include <string>

namespace Bench {

struct Figure {
    Figure(std::string name, double goalMilliseconds, void (*run)(benchmark::State&));
};

}  // namespace Bench

#define BENCH_JOIN2(a, b) a##b
#define BENCH_JOIN(a, b) BENCH_JOIN2(a, b)
#define FIGURE(name, goal)                                                                             \
    static void BENCH_JOIN(Run, __LINE__)(benchmark::State & state);                                   \
    static const Bench::Figure BENCH_JOIN(figure, __LINE__)(name, goal, BENCH_JOIN(Run, __LINE__));    \
    static void BENCH_JOIN(Run, __LINE__)([[maybe_unused]] benchmark::State & state)
