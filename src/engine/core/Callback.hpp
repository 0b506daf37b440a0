// One callback that may be empty. Calling an empty one, or one whose object is gone, does nothing.
#pragma once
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
        call_ = std::make_shared<Function>([target = Ref<T>(object), function](Args... args) {
            if (T* alive = target.get()) (alive->*function)(args...);
        });
    }

    template <class F>
        requires(std::is_invocable_v<F&, Args...> && !std::is_same_v<std::remove_cvref_t<F>, Callback>)
    Callback(F&& function) : call_(std::make_shared<Function>(std::forward<F>(function))) {}

    explicit operator bool() const { return call_ != nullptr; }

    void operator()(Args... args) const {
        const std::shared_ptr<const Function> keep = call_;  // the call may replace this callback
        if (keep && *keep) (*keep)(args...);
    }

private:
    using Function = std::function<void(Args...)>;
    std::shared_ptr<const Function> call_;
};

}  // namespace Engine
