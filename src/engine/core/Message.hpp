// Named messages: how templates, clips and lists call a component's operation by its name.
// A component lists the operations that may be called so: MESSAGES(UI_Close, EnterBattle).
#pragma once
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <variant>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {

// A pointer to anything, which remembers its type.
struct ObjectArgument {
    void* pointer = nullptr;
    const std::type_info* type = nullptr;
};

using Argument = std::variant<std::monostate, bool, int64_t, double, std::string, ObjectArgument>;

template <class T>
Argument MakeArgument(T&& value) {
    using V = std::remove_cvref_t<T>;
    if constexpr (std::is_same_v<V, Argument>) return std::forward<T>(value);
    else if constexpr (std::is_same_v<V, bool>) return Argument(value);
    else if constexpr (std::is_integral_v<V> || std::is_enum_v<V>) return Argument(int64_t(value));
    else if constexpr (std::is_floating_point_v<V>) return Argument(double(value));
    else if constexpr (std::is_convertible_v<T, std::string_view>) return Argument(std::string(std::string_view(value)));
    else if constexpr (std::is_pointer_v<V>) return Argument(ObjectArgument{(void*)value, &typeid(std::remove_pointer_t<V>)});
    else return Argument(ObjectArgument{(void*)&value, &typeid(V)});
}

// Reads an argument as the parameter type of the called operation; a wrong kind throws.
template <class P>
P ReadArgument(const Argument& argument) {
    using V = std::remove_cvref_t<P>;
    const auto number = [&]() -> double {
        if (auto* i = std::get_if<int64_t>(&argument)) return double(*i);
        if (auto* d = std::get_if<double>(&argument)) return *d;
        if (auto* b = std::get_if<bool>(&argument)) return *b;
        throw std::runtime_error("message argument: a number is expected");
    };
    if constexpr (std::is_same_v<V, Argument>) return argument;
    else if constexpr (std::is_same_v<V, bool>) return number() != 0;
    else if constexpr (std::is_integral_v<V> || std::is_enum_v<V>) {
        if (auto* i = std::get_if<int64_t>(&argument)) return V(*i);
        return V(int64_t(number()));
    } else if constexpr (std::is_floating_point_v<V>) return V(number());
    else if constexpr (std::is_same_v<V, std::string> || std::is_same_v<V, std::string_view>) {
        static const std::string none;
        if (std::holds_alternative<std::monostate>(argument)) return none;
        if (auto* text = std::get_if<std::string>(&argument)) return *text;
        throw std::runtime_error("message argument: a text is expected");
    } else {
        using Object = std::remove_const_t<std::remove_pointer_t<V>>;
        auto* object = std::get_if<ObjectArgument>(&argument);
        if (object && object->type && *object->type != typeid(Object)) throw std::runtime_error(std::string("message argument: another type is expected, not ") + object->type->name());
        if constexpr (std::is_pointer_v<V>) return object ? static_cast<V>(object->pointer) : nullptr;
        else {
            if (!object || !object->pointer) throw std::runtime_error("message argument: an object is expected");
            return *static_cast<Object*>(object->pointer);
        }
    }
}

// One operation that can be called by name.
struct Message {
    std::string_view name;
    void (*call)(Tracked& receiver, const Argument&) = nullptr;
};

using MessageList = std::vector<Message>;

// A message that a template bound to an event. Calling it does nothing once its target is destroyed.
struct BoundMessage {
    Ref<Tracked> target;
    const Message* message = nullptr;
    Argument argument;  // given in the template; otherwise the event's first argument is handed on

    void Call(const Argument& raised) const {
        if (Tracked* receiver = target.get()) message->call(*receiver, std::holds_alternative<std::monostate>(argument) ? raised : argument);
    }
};

namespace Detail {

template <auto function, class C, class... P>
Message MakeMessage(void (C::*)(P...)) {
    static_assert(sizeof...(P) <= 1, "a message takes one argument at most");
    const auto call = [](Tracked& receiver, [[maybe_unused]] const Argument& argument) { (dynamic_cast<C&>(receiver).*function)(ReadArgument<P>(argument)...); };
    return {{}, call};
}

// names: the text between the macro's brackets, "UI_Close, EnterBattle"
MessageList NameMessages(const char* names, std::initializer_list<Message> messages);

}  // namespace Detail

// Lets the engine read the lists of fields and messages, which are private in most classes.
struct ClassAccess;

}  // namespace Engine

#define ENGINE_PARENS ()
#define ENGINE_EXPAND(...) ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__)))
#define ENGINE_EXPAND3(...) ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__)))
#define ENGINE_EXPAND2(...) ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__)))
#define ENGINE_EXPAND1(...) __VA_ARGS__
#define ENGINE_EACH(macro, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_EACH_STEP(macro, __VA_ARGS__)))
#define ENGINE_EACH_STEP(macro, first, ...) macro(first) __VA_OPT__(ENGINE_EACH_AGAIN ENGINE_PARENS(macro, __VA_ARGS__))
#define ENGINE_EACH_AGAIN() ENGINE_EACH_STEP
#define ENGINE_ONE_MESSAGE(name) ::Engine::Detail::MakeMessage<&Self__::name>(&Self__::name),

// In a class: the operations that may be called by name. They take nothing, or one argument.
#define MESSAGES(...)                                                                                        \
    friend struct ::Engine::ClassAccess;                                                                     \
    template <class Self__>                                                                                  \
    static ::Engine::MessageList Messages__() {                                                              \
        return ::Engine::Detail::NameMessages(#__VA_ARGS__, {ENGINE_EACH(ENGINE_ONE_MESSAGE, __VA_ARGS__)}); \
    }
