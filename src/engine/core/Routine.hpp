// Routines: functions that wait. They run at once up to their first wait and are resumed by the frame loop.
//   Routine Boss::Attack(std::string pattern) {
//       co_await Seconds(0.5f);
//       co_await Aim();                    // another routine, to its end
//   }
//   StartRoutine(Attack("fan"));           // on a component: ends with its object's deactivation or destruction
// Parameters are taken by value, never by reference; a lambda that captures can't be a routine.
#pragma once
#include <atomic>
#include <coroutine>
#include <cstdint>
#include <exception>
#include <memory>
#include <utility>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {

enum class RoutineEnd : uint8_t {
    Done,
    Failed,   // it threw; that has been logged
    Stopped,  // by hand, or with its owner
};

// Something that ends by itself: a scene that loads, an answer from the network.
class Operation {
public:
    virtual ~Operation() = default;
    virtual bool IsDone() const = 0;
};

// A routine that runs. The moment it ends its memory is freed, and every RoutineRef to it reads null.
class RunningRoutine : public Tracked {
public:
    void Stop();  // also stops a routine that this one started with co_await, but not one that was started before it was awaited

protected:
    friend class Scheduler;
    friend class Routine;

    enum class Wait : uint8_t { Frame, Time, UnscaledTime, EndOfFrame, Operation, Routine };

    std::coroutine_handle<> handle_;
    Ref<Tracked> owner_;
    std::vector<Ref<RunningRoutine>> waiters_;
    Ref<RunningRoutine> child_;    // started by awaiting it
    std::shared_ptr<const Operation> operation_;
    uint32_t index_ = 0;           // in the scheduler's list
    RoutineEnd end_ = RoutineEnd::Done;
    RoutineEnd awaitedEnd_ = RoutineEnd::Done;  // how the routine it waited for ended
    bool running_ = false;
    bool ended_ = false;
};

using RoutineRef = Ref<RunningRoutine>;

// A routine that was called but not yet started: start it, or co_await it.
class [[nodiscard("start it or co_await it")]] Routine {
public:
    struct promise_type;

    Routine(Routine&& other) noexcept : promise_(std::exchange(other.promise_, nullptr)) {}
    Routine& operator=(Routine&&) = delete;
    ~Routine();

private:
    friend class Scheduler;
    explicit Routine(promise_type* promise) : promise_(promise) {}
    promise_type* promise_;
};

class Scheduler {
public:
    // Runs the routine to its first wait. It is stopped when its owner is destroyed; without an owner it runs to its own end.
    static RoutineRef Start(Routine routine, Ref<Tracked> owner = nullptr);
    static void StopAllOf(const Tracked* owner);
    static void StopAll();

    static void StepFrame();       // after the components' updates
    static void StepEndOfFrame();  // after drawing

    static size_t Count();

private:
    friend class RunningRoutine;
    friend class Routine;

    // All that Step reads of each routine stands side by side in one list, so that a step is quick.
    struct Entry {
        RunningRoutine* routine;  // null: ended
        double time;
        uint32_t frame;  // not resumed in the frame in which it began to wait
        RunningRoutine::Wait wait;
        bool hasOwner;
        Ref<Tracked> owner;
    };

    static RunningRoutine* Add(Routine routine, Ref<Tracked> owner);
    static void SetWait(RunningRoutine& routine, RunningRoutine::Wait wait, double time = 0);
    static bool IsDue(const Entry& entry);
    static void Step(bool endOfFrame);
    static void Resume(RunningRoutine* routine);
    static void End(RunningRoutine* routine);

    static std::vector<Entry> entries;
};

// --- What a routine can wait for -------------------------------------------------------------

struct NextFrame {};

// In the game's time, which stands still while the game is paused. 0: until the next frame.
struct Seconds {
    explicit Seconds(float seconds) : seconds(seconds) {}
    float seconds;
};

struct UnscaledSeconds {
    explicit UnscaledSeconds(float seconds) : seconds(seconds) {}
    float seconds;
};

// After this frame has been laid out and drawn.
struct EndOfFrame {};

struct Routine::promise_type : RunningRoutine {
    Routine get_return_object() {
        handle_ = std::coroutine_handle<promise_type>::from_promise(*this);
        return Routine(this);
    }
    std::suspend_always initial_suspend() const noexcept { return {}; }
    std::suspend_always final_suspend() noexcept {
        ended_ = true;
        return {};
    }
    void return_void() const noexcept {}
    void unhandled_exception() noexcept;

    // Gives how the other routine ended: RoutineEnd end = co_await other;
    struct EndOfAwaited : std::suspend_always {
        explicit EndOfAwaited(const RunningRoutine& waiter) : waiter(waiter) {}
        RoutineEnd await_resume() const noexcept;
        const RunningRoutine& waiter;
    };

    std::suspend_always await_transform(NextFrame);
    std::suspend_always await_transform(Seconds wait);
    std::suspend_always await_transform(UnscaledSeconds wait);
    std::suspend_always await_transform(EndOfFrame);
    std::suspend_always await_transform(std::shared_ptr<const Operation> operation);
    EndOfAwaited await_transform(Routine&& child);  // runs on its own, with the same owner
    EndOfAwaited await_transform(RoutineRef running);
};

}  // namespace Engine
