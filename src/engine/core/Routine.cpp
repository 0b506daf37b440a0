/*
 * Keeps started coroutines in one flat list and resumes those whose wait is over. A co_await lands
 * in an await_transform, which notes in the list entry what is awaited; Step later reads the
 * entries, resumes what is due and then closes the gaps. An entry and its routine are tied by
 * index_, so the two must change together. End frees a coroutine and lets those that awaited it go
 * on.
 */
#include "engine/core/Routine.hpp"

#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

namespace Engine {

std::vector<Scheduler::Entry> Scheduler::entries;

Routine::~Routine() {
    // Only a routine that was never handed to the scheduler still has its promise here; Add takes
    // it out of the others.
    if (promise_) std::coroutine_handle<promise_type>::from_promise(*promise_).destroy();
}

void Routine::promise_type::unhandled_exception() noexcept {
    end_ = RoutineEnd::Failed;
    LogCurrentException("routine");
}

void RunningRoutine::Stop() {
    if (ended_) return;
    ended_ = true;
    end_ = RoutineEnd::Stopped;
    if (!running_) Scheduler::End(this);  // a routine that stops itself ends at its next wait
}

RunningRoutine* Scheduler::Add(Routine routine, Ref<Tracked> owner) {
    RunningRoutine* added = std::exchange(routine.promise_, nullptr);
    added->owner_ = owner;
    added->index_ = uint32_t(entries.size());
    // hasOwner is kept apart because the Ref to a dead owner reads null, just like no owner at
    // all.
    entries.push_back({added, 0, Time::frameCount(), RunningRoutine::Wait::Frame, owner != nullptr, owner});
    return added;
}

RoutineRef Scheduler::Start(Routine routine, Ref<Tracked> owner) {
    // The routine may end and be freed inside Resume; this reference then simply reads null.
    const RoutineRef started = Add(std::move(routine), owner);
    Resume(started.get());
    return started;
}

void Scheduler::StopAllOf(const Tracked* owner) {
    // Goes by index, since destroying a coroutine runs the destructors of its locals, which may
    // add entries. Ended entries are only set to null here, so no index shifts.
    for (size_t i = 0, count = entries.size(); i < count; ++i)
        if (entries[i].routine && entries[i].hasOwner && entries[i].owner.get() == owner) entries[i].routine->Stop();
}

void Scheduler::StopAll() {
    for (size_t i = 0; i < entries.size(); ++i)
        if (entries[i].routine) entries[i].routine->Stop();
}

size_t Scheduler::Count() {
    size_t count = 0;
    for (const Entry& entry : entries) count += entry.routine != nullptr;
    return count;
}

void Scheduler::StepFrame() { Step(false); }
void Scheduler::StepEndOfFrame() { Step(true); }

bool Scheduler::IsDue(const Entry& entry) {
    using Wait = RunningRoutine::Wait;
    // A wait for another routine is never due by itself: End turns it into a wait for a frame.
    if (entry.wait == Wait::Routine || entry.frame == Time::frameCount()) return false;
    switch (entry.wait) {
        case Wait::Time: return Time::time() >= entry.time;
        case Wait::UnscaledTime: return Time::unscaledTime() >= entry.time;
        case Wait::Operation: return entry.routine->operation_->IsDone();
        default: return true;
    }
}

void Scheduler::Step(bool endOfFrame) {
    // Routines that start meanwhile have run their first part already.
    for (size_t i = 0, count = entries.size(); i < count; ++i) {
        // Stop and Resume may grow the list and so move its entries; the reference isn't used
        // after either.
        const Entry& entry = entries[i];
        if (!entry.routine || entry.routine->running_) continue;
        if (entry.hasOwner && !entry.owner) entry.routine->Stop();
        else if (endOfFrame ? entry.wait == RunningRoutine::Wait::EndOfFrame : entry.wait != RunningRoutine::Wait::EndOfFrame && IsDue(entry)) Resume(entry.routine);
    }
    // Gaps are closed only after the pass, since index_ must hold while routines run. Of A, null,
    // C the last moves from 2 to 1, and one entry is erased.
    size_t kept = 0;
    for (const Entry& entry : entries) {
        if (!entry.routine) continue;
        entry.routine->index_ = uint32_t(kept);
        if (&entries[kept] != &entry) entries[kept] = entry;
        ++kept;
    }
    entries.erase(entries.begin() + std::ptrdiff_t(kept), entries.end());
}

void Scheduler::Resume(RunningRoutine* routine) {
    routine->operation_.reset();
    routine->running_ = true;
    routine->handle_.resume();
    routine->running_ = false;
    if (routine->ended_) End(routine);
}

void Scheduler::End(RunningRoutine* routine) {
    if (routine->child_) routine->child_->Stop();
    entries[routine->index_].routine = nullptr;
    // The waiters and the end lie in the coroutine's own memory, which destroy frees, so they are
    // taken out first.
    const std::vector<Ref<RunningRoutine>> waiters = std::move(routine->waiters_);
    const RoutineEnd end = routine->end_;
    routine->handle_.destroy();
    for (const Ref<RunningRoutine>& waiter : waiters) {
        if (!waiter) continue;
        waiter->awaitedEnd_ = end;
        SetWait(*waiter, RunningRoutine::Wait::Frame);
    }
}

void Scheduler::SetWait(RunningRoutine& routine, RunningRoutine::Wait wait, double time) {
    Entry& entry = entries[routine.index_];
    entry.wait = wait;
    entry.time = time;
    entry.frame = Time::frameCount();
}

std::suspend_always Routine::promise_type::await_transform(NextFrame) {
    Scheduler::SetWait(*this, Wait::Frame);
    return {};
}

std::suspend_always Routine::promise_type::await_transform(Seconds wait) {
    Scheduler::SetWait(*this, Wait::Time, Time::time() + wait.seconds);
    return {};
}

std::suspend_always Routine::promise_type::await_transform(UnscaledSeconds wait) {
    Scheduler::SetWait(*this, Wait::UnscaledTime, Time::unscaledTime() + wait.seconds);
    return {};
}

std::suspend_always Routine::promise_type::await_transform(EndOfFrame) {
    Scheduler::SetWait(*this, Wait::EndOfFrame);
    return {};
}

std::suspend_always Routine::promise_type::await_transform(std::shared_ptr<const Operation> operation) {
    // Must come before the move, which empties the pointer. A null operation waits for one frame.
    Scheduler::SetWait(*this, operation ? Wait::Operation : Wait::Frame);
    operation_ = std::move(operation);
    return {};
}

Routine::promise_type::EndOfAwaited Routine::promise_type::await_transform(Routine&& child) {
    child_ = Scheduler::Add(std::move(child), owner_);
    // This routine becomes a waiter before the child runs; otherwise a child that ends at once
    // would find nobody to wake.
    const EndOfAwaited end = await_transform(child_);
    Scheduler::Resume(child_.get());  // the child may end at once: then this routine goes on in the next frame
    return end;
}

Routine::promise_type::EndOfAwaited Routine::promise_type::await_transform(RoutineRef running) {
    // This stands if the reference already reads null, as the ended routine's memory can't be
    // asked any more.
    awaitedEnd_ = RoutineEnd::Done;
    if (running) running->waiters_.push_back(this);
    Scheduler::SetWait(*this, running ? Wait::Routine : Wait::Frame);
    return EndOfAwaited(*this);
}

RoutineEnd Routine::promise_type::EndOfAwaited::await_resume() const noexcept { return waiter.awaitedEnd_; }

}  // namespace Engine
