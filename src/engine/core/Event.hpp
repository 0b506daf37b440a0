// Typed events. A listener is an (object, member function) pair, so that "remove, then add" leaves one.
// Listeners are called in the order of adding; one that throws is logged and the others still run.
#pragma once
#include <cstdint>
#include <cstring>
#include <functional>
#include <memory>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/Log.hpp"
#include "engine/core/Message.hpp"
#include "engine/core/Ref.hpp"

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
        Listener listener;
        C* self = object;
        if constexpr (std::is_convertible_v<T*, Tracked*>) listener.object = static_cast<Tracked*>(object);
        else listener.object = dynamic_cast<Tracked*>(object);
        listener.self = self;
        listener.call = &CallMember<C>;
        static_assert(sizeof function <= sizeof listener.function);
        std::memcpy(listener.function, &function, sizeof function);
        State().listeners.push_back(std::move(listener));
    }

    template <class T, class C>
    void RemoveListener(T* object, void (C::*function)(Args...)) {
        if (!state_) return;
        for (Listener& listener : state_->listeners)
            if (IsSame<C>(listener, object, function)) state_->Drop(listener);
        state_->Tidy();
    }

    // For closures: keep the token to remove the listener again.
    ListenerToken AddListener(std::function<void(Args...)> closure) {
        Listener listener;
        listener.closure = std::make_shared<std::function<void(Args...)>>(std::move(closure));
        listener.token = ++State().lastToken;
        listener.call = [](const Listener& self, Args... args) { (*self.closure)(args...); };
        state_->listeners.push_back(std::move(listener));
        return state_->lastToken;
    }

    void RemoveListener(ListenerToken token) {
        if (!state_ || !token) return;
        for (Listener& listener : state_->listeners)
            if (listener.token == token) state_->Drop(listener);
        state_->Tidy();
    }

    // Drops what code added; what the template bound stays.
    void RemoveAllListeners() {
        if (!state_) return;
        for (Listener& listener : state_->listeners) state_->Drop(listener);
        state_->Tidy();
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
            if (!state.listeners[i].call) continue;
            if (state.listeners[i].IsDead()) {
                state.Drop(state.listeners[i]);
                continue;
            }
            const Listener listener = state.listeners[i];  // a copy: the list may grow under us
            Guard("event listener", [&] { listener.call(listener, args...); });
        }
        --state.depth;
        state.Tidy();
    }

    size_t ListenerCount() const {
        size_t count = 0;
        if (state_)
            for (const Listener& listener : state_->listeners) count += listener.call && !listener.IsDead();
        return count;
    }

    // The listeners that a template bound; used by the template loader and by Clone.
    std::vector<BoundMessage>& Bound() { return State().bound; }
    const std::vector<BoundMessage>* BoundIfAny() const { return state_ ? &state_->bound : nullptr; }

private:
    struct Listener {
        Ref<Tracked> object;
        void* self = nullptr;
        alignas(8) unsigned char function[2 * sizeof(void*)] = {};
        void (*call)(const Listener&, Args...) = nullptr;  // null: removed
        std::shared_ptr<std::function<void(Args...)>> closure;
        ListenerToken token = 0;

        bool IsDead() const { return !closure && !object; }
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

    template <class C>
    static void CallMember(const Listener& listener, Args... args) {
        void (C::*function)(Args...);
        std::memcpy(&function, listener.function, sizeof function);
        (static_cast<C*>(listener.self)->*function)(args...);
    }

    template <class C, class T>
    static bool IsSame(const Listener& listener, T* object, void (C::*function)(Args...)) {
        C* self = object;
        if (listener.self != self || listener.call != &CallMember<C>) return false;
        void (C::*other)(Args...);
        std::memcpy(&other, listener.function, sizeof other);
        return other == function;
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
