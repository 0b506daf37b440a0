// One callback that may be empty. Calling an empty one, or one whose object is gone, does nothing.
// Two are equal if they call the same member function of the same object, or are copies of each other.
#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/core/Ref.hpp"

namespace Engine {

template <class... Args>
class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class T, class C>
    Callback(T* object, void (C::*function)(Args...)) {
        auto call = std::make_shared<Call>();
        call->function = [target = Ref<T>(object), function](Args... args) {
            if (T* alive = target.get()) (alive->*function)(args...);
        };
        call->object = static_cast<C*>(object);
        static_assert(sizeof function <= sizeof call->member);
        std::memcpy(call->member, &function, sizeof function);
        call_ = std::move(call);
    }

    template <class F>
        requires(std::is_invocable_v<F&, Args...> && !std::is_same_v<std::remove_cvref_t<F>, Callback>)
    Callback(F&& function) {
        auto call = std::make_shared<Call>();
        call->function = std::forward<F>(function);
        call_ = std::move(call);
    }

    explicit operator bool() const { return call_ != nullptr; }

    void operator()(Args... args) const {
        const std::shared_ptr<const Call> keep = call_;  // the call may replace this callback
        if (keep && keep->function) keep->function(args...);
    }

    friend bool operator==(const Callback& a, const Callback& b) {
        if (a.call_ == b.call_) return true;
        return a.call_ && b.call_ && a.call_->object && a.call_->object == b.call_->object && !std::memcmp(a.call_->member, b.call_->member, sizeof a.call_->member);
    }

private:
    struct Call {
        std::function<void(Args...)> function;
        const void* object = nullptr;  // null: no member function
        unsigned char member[2 * sizeof(void*)] = {};
    };
    std::shared_ptr<const Call> call_;
};

}  // namespace Engine
