// What the engine knows of the type of a record's field: how to read, write, copy and list it.
// Any other type can be a field if its namespace has these two functions:
//   bool FromJson(T& to, const JsonValue& from);   JsonValue ToJson(const T& from);
#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Message.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class JsonValue;
struct Record;
template <class... Args>
class Event;

struct Type {
    enum class Kind : uint8_t {
        Bool, Int, UInt, Float, Enum, String,
        List,       // std::vector, std::array
        Optional,   // std::optional; std::shared_ptr to a record
        Record,
        Value,      // reads and writes itself: vectors, colours, curves
        Reference,  // Ref to an object or component of the same template, or of another one
        Asset,      // std::shared_ptr to something that is loaded by name
        Event,
    };

    Kind kind;
    uint8_t size = 0;              // of numbers, in bytes
    const Type* element = nullptr;  // of lists and optionals
    bool isPointer = false;         // a std::shared_ptr, whose record a plain copy would share

    void (*copy)(void* to, const void* from) = nullptr;

    // For lists and optionals: counts the elements, changes their number, gives the element at an index.
    size_t (*count)(const void* list) = nullptr;
    void (*resize)(void* list, size_t count) = nullptr;
    void* (*at)(void* list, size_t index) = nullptr;

    const Record& (*record)() = nullptr;
    const EnumNames* (*names)() = nullptr;  // null: the values have no names, only numbers

    bool (*fromJson)(void* to, const JsonValue& from) = nullptr;
    JsonValue (*toJson)(const void* from) = nullptr;

    // refer sets a reference; false if the object isn't of the wanted class. load sets an asset by name; false if there is none.
    bool (*refer)(void* reference, Tracked* target) = nullptr;
    bool (*accepts)(const Tracked& target) = nullptr;  // whether an object is of the wanted class
    Tracked* (*referred)(const void* reference) = nullptr;
    bool (*load)(void* asset, std::string_view name) = nullptr;
    std::vector<std::string> (*assetNames)() = nullptr;  // of all assets of the class, if it has T::Names()
    std::string_view (*typeName)() = nullptr;  // of a record, and of what a reference or asset names: "Button", "Sprite"

    std::vector<BoundMessage>* (*bound)(void* event) = nullptr;
    const std::vector<BoundMessage>* (*boundIfAny)(const void* event) = nullptr;
};

template <class T>
const Record& RecordOf();

// The class's name without namespaces, as templates write it.
template <class T>
std::string_view TypeName();

namespace Detail {

template <class T>
inline constexpr bool isRef = false;
template <class T>
inline constexpr bool isRef<Ref<T>> = true;
template <class T>
inline constexpr bool isEvent = false;
template <class... A>
inline constexpr bool isEvent<Event<A...>> = true;
template <class T>
inline constexpr bool isShared = false;
template <class T>
inline constexpr bool isShared<std::shared_ptr<T>> = true;

template <class T>
concept SelfReading = requires(T& to, const T& from, const JsonValue& json) {
    FromJson(to, json);
    ToJson(from);
};

// Assets are loaded by a static T::Load(name) that gives a shared pointer, null when there is none.
template <class T>
concept Loadable = requires(std::string_view name) { std::shared_ptr<T>(std::remove_const_t<T>::Load(name)); };

template <class T>
constexpr Type MakeType();

}  // namespace Detail

template <class T>
inline constexpr Type typeOf = Detail::MakeType<T>();

namespace Detail {

template <class T>
constexpr Type MakeListType() {
    using Element = typename T::value_type;
    static_assert(!std::is_same_v<T, std::vector<bool>>, "a list of bool has no addressable elements: use std::vector<uint8_t>");
    Type type{.kind = Type::Kind::List, .element = &typeOf<Element>};
    type.count = [](const void* list) { return size_t(static_cast<const T*>(list)->size()); };
    type.resize = [](void* list, size_t count) {
        if constexpr (requires(T t) { t.resize(count); }) static_cast<T*>(list)->resize(count);
    };
    type.at = [](void* list, size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
    return type;
}

template <class T, class Element>
constexpr Type MakeOptionalType() {
    Type type{.kind = Type::Kind::Optional, .element = &typeOf<Element>, .isPointer = isShared<T>};
    type.count = [](const void* value) { return size_t(bool(*static_cast<const T*>(value))); };
    type.resize = [](void* value, size_t count) {
        T& optional = *static_cast<T*>(value);
        if (!count) optional.reset();
        else if (optional) return;
        else if constexpr (isShared<T>) optional = std::make_shared<Element>();
        else optional.emplace();
    };
    type.at = [](void* value, size_t) -> void* { return &**static_cast<T*>(value); };
    return type;
}

template <class T>
constexpr Type MakeReferenceType() {
    using Target = typename T::Target;
    Type type{.kind = Type::Kind::Reference};
    type.refer = [](void* reference, Tracked* target) {
        Target* wanted = nullptr;
        if (target && !(wanted = dynamic_cast<Target*>(target))) return false;
        *static_cast<T*>(reference) = wanted;
        return true;
    };
    type.referred = [](const void* reference) -> Tracked* {
        Target* target = static_cast<const T*>(reference)->get();
        if constexpr (std::is_convertible_v<Target*, Tracked*>) return target;
        else return dynamic_cast<Tracked*>(target);
    };
    type.accepts = [](const Tracked& target) { return dynamic_cast<const Target*>(&target) != nullptr; };
    type.typeName = &TypeName<Target>;
    return type;
}

template <class T>
constexpr Type MakeAssetType() {
    using Asset = typename T::element_type;
    Type type{.kind = Type::Kind::Asset};
    type.load = [](void* asset, std::string_view name) {
        T loaded = name.empty() ? nullptr : T(std::remove_const_t<Asset>::Load(name));
        const bool found = loaded || name.empty();
        *static_cast<T*>(asset) = std::move(loaded);
        return found;
    };
    if constexpr (requires { std::vector<std::string>(std::remove_const_t<Asset>::Names()); })
        type.assetNames = [] { return std::vector<std::string>(std::remove_const_t<Asset>::Names()); };
    type.typeName = &TypeName<std::remove_const_t<Asset>>;
    return type;
}

template <class T>
constexpr Type MakeTypeOfKind() {
    using Kind = Type::Kind;
    if constexpr (std::is_enum_v<T>) {
        Type type{.kind = Kind::Enum, .size = sizeof(T)};
        if constexpr (NamedEnum<T>) type.names = [] { return &NamesOf<T>(); };
        return type;
    } else if constexpr (std::is_same_v<T, bool>) return {.kind = Kind::Bool, .size = 1};
    else if constexpr (std::is_integral_v<T>) return {.kind = std::is_signed_v<T> ? Kind::Int : Kind::UInt, .size = sizeof(T)};
    else if constexpr (std::is_floating_point_v<T>) return {.kind = Kind::Float, .size = sizeof(T)};
    else if constexpr (std::is_same_v<T, std::string>) return {.kind = Kind::String};
    else if constexpr (isRef<T>) return MakeReferenceType<T>();
    else if constexpr (isEvent<T>) {
        Type type{.kind = Kind::Event};
        type.bound = [](void* event) { return &static_cast<T*>(event)->Bound(); };
        type.boundIfAny = [](const void* event) { return static_cast<const T*>(event)->BoundIfAny(); };
        return type;
    } else if constexpr (SelfReading<T>) {
        Type type{.kind = Kind::Value};
        type.fromJson = [](void* to, const JsonValue& from) { return FromJson(*static_cast<T*>(to), from); };
        type.toJson = [](const void* from) { return ToJson(*static_cast<const T*>(from)); };
        return type;
    } else if constexpr (isShared<T>) {
        if constexpr (Loadable<typename T::element_type>) return MakeAssetType<T>();
        else return MakeOptionalType<T, typename T::element_type>();
    } else if constexpr (requires(T t) { t.has_value(); t.reset(); }) return MakeOptionalType<T, typename T::value_type>();
    else if constexpr (requires(T t) { t.size(); t[0]; }) return MakeListType<T>();
    else return {.kind = Kind::Record, .record = &RecordOf<T>, .typeName = &TypeName<T>};
}

template <class T>
constexpr Type MakeType() {
    Type type = MakeTypeOfKind<T>();
    if constexpr (std::is_copy_assignable_v<T>) type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    return type;
}

std::string_view ShortTypeName(std::string_view signature);

}  // namespace Detail

template <class T>
std::string_view TypeName() {
    static const std::string_view name = Detail::ShortTypeName(__PRETTY_FUNCTION__);
    return name;
}

}  // namespace Engine
