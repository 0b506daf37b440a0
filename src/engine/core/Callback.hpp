// One call that may be empty: to a member function of something Tracked, or to a closure.
//   Callback<int> onPicked;              // onPicked(3) does nothing when it is empty or its object is gone
//   Question<bool, int32_t> isUnlocked;  // isUnlocked(3) then answers bool{}
// Two callbacks are equal if they call the same member function of the same object, or are copies of each other.
#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/core/Ref.hpp"

namespace Engine {

template <class R, class... Args>
class Question {
public:
    Question() = default;
    Question(std::nullptr_t) {}

    template <class T, class C>
    Question(T* object, R (C::*function)(Args...)) {
        Bind<C>(object, function);
    }
    template <class T, class C>
    Question(const T* object, R (C::*function)(Args...) const) {
        Bind<C>(const_cast<T*>(object), function);
    }

    template <class F>
        requires(std::is_invocable_r_v<R, F&, Args...> && !std::is_same_v<std::remove_cvref_t<F>, Question>)
    Question(F&& closure) : closure_(std::make_shared<const std::function<R(Args...)>>(std::forward<F>(closure))) {}

    explicit operator bool() const { return call_ || closure_; }
    bool IsGone() const { return call_ && !object_; }  // set, but its object has died

    R operator()(Args... args) const {
        if (object_) return call_(*this, std::forward<Args>(args)...);
        const auto keep = closure_;  // the call may replace this callback
        return keep && *keep ? (*keep)(std::forward<Args>(args)...) : R();
    }

    template <class T, class C>
    bool Calls(T* object, R (C::*function)(Args...)) const {
        return self_ == static_cast<C*>(object) && call_ == &CallMember<C, decltype(function)> && !std::memcmp(function_, &function, sizeof function);
    }

    friend bool operator==(const Question& a, const Question& b) {
        return a.closure_ == b.closure_ && a.self_ == b.self_ && a.call_ == b.call_ && !std::memcmp(a.function_, b.function_, sizeof a.function_);
    }

private:
    template <class C, class T, class Function>
    void Bind(T* object, Function function) {
        static_assert(sizeof function <= sizeof function_);
        object_ = &TrackedOf(object);
        self_ = static_cast<C*>(object);
        call_ = &CallMember<C, Function>;
        std::memcpy(function_, &function, sizeof function);
    }

    template <class C, class Function>
    static R CallMember(const Question& question, Args... args) {
        Function function;
        std::memcpy(&function, question.function_, sizeof function);
        return (static_cast<C*>(question.self_)->*function)(std::forward<Args>(args)...);
    }

    Ref<Tracked> object_;
    void* self_ = nullptr;  // the object as the class whose function is called
    R (*call_)(const Question&, Args...) = nullptr;
    alignas(8) unsigned char function_[2 * sizeof(void*)] = {};
    std::shared_ptr<const std::function<R(Args...)>> closure_;
};

template <class... Args>
using Callback = Question<void, Args...>;

}  // namespace Engine
