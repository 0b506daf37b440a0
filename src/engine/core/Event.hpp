// Typed events. A listener is an (object, member function) pair, so that "remove, then add" leaves one.
// Listeners are called in the order of adding; one that throws is logged and the others still run.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/core/Callback.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Message.hpp"

namespace Engine {

using ListenerToken = uint32_t;

// Events belong to their owner and are not copied. A clone of a component takes over only
// the listeners that the template bound.
template <class... Args>
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;

    // object: anything Tracked, or an interface of such a thing; its listeners drop out by themselves once it is destroyed.
    template <class T, class C>
    void AddListener(T* object, void (C::*function)(Args...)) {
        State().listeners.push_back({Callback<Args...>(object, function)});
    }

    template <class T, class C>
    void RemoveListener(T* object, void (C::*function)(Args...)) {
        DropIf([&](const Listener& listener) { return listener.call.Calls(object, function); });
    }

    // For closures: keep the token to remove the listener again.
    ListenerToken AddListener(std::function<void(Args...)> closure) {
        State().listeners.push_back({std::move(closure), ++State().lastToken});
        return state_->lastToken;
    }

    void RemoveListener(ListenerToken token) {
        DropIf([&](const Listener& listener) { return token && listener.token == token; });
    }

    // Removes the listeners that code added; those that the template bound stay.
    void RemoveAllListeners() {
        DropIf([](const Listener&) { return true; });
    }

    // Calls the listeners that are present now: first those of the template, then the added ones.
    // One that is removed or destroyed meanwhile is skipped; one that is added waits for the next time.
    void Invoke(Args... args) const {
        if (!state_) return;
        const std::shared_ptr<Listeners> keep = state_;  // a listener may destroy this event
        Listeners& state = *keep;
        ++state.depth;
        for (size_t i = 0, count = state.bound.size(); i < count && i < state.bound.size(); ++i) {
            const BoundMessage bound = state.bound[i];
            Guard("event listener", [&] { bound.Call(FirstArgument(args...)); });
        }
        for (size_t i = 0, count = state.listeners.size(); i < count; ++i) {
            const Callback<Args...> call = state.listeners[i].call;  // a copy: the list may grow under us
            if (call.IsGone()) state.Drop(state.listeners[i]);
            else Guard("event listener", [&] { call(args...); });
        }
        --state.depth;
        state.Tidy();
    }

    size_t ListenerCount() const {
        size_t count = 0;
        if (state_)
            for (const Listener& listener : state_->listeners) count += listener.call && !listener.call.IsGone();
        return count;
    }

    // The listeners that a template bound; used by the template loader and by Clone.
    std::vector<BoundMessage>& Bound() { return State().bound; }
    const std::vector<BoundMessage>* BoundIfAny() const { return state_ ? &state_->bound : nullptr; }

private:
    struct Listener {
        Callback<Args...> call;  // empty: removed
        ListenerToken token = 0;
    };

    struct Listeners {
        std::vector<Listener> listeners;
        std::vector<BoundMessage> bound;
        int depth = 0;
        ListenerToken lastToken = 0;
        bool dropped = false;

        void Drop(Listener& listener) {
            listener.call = nullptr;
            dropped = true;
        }
        void Tidy() {
            if (depth || !std::exchange(dropped, false)) return;
            std::erase_if(listeners, [](const Listener& listener) { return !listener.call; });
        }
    };

    template <class Condition>
    void DropIf(Condition&& condition) {
        if (!state_) return;
        for (Listener& listener : state_->listeners)
            if (condition(listener)) state_->Drop(listener);
        state_->Tidy();
    }

    template <class First, class... Rest>
    static Argument FirstArgument(const First& first, const Rest&...) { return MakeArgument(first); }
    static Argument FirstArgument() { return {}; }

    Listeners& State() {
        if (!state_) state_ = std::make_shared<Listeners>();
        return *state_;
    }

    std::shared_ptr<Listeners> state_;  // made with the first listener
};

}  // namespace Engine
