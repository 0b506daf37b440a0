// Records: plain classes that name their stored fields once. That one list serves configuration tables,
// the player's record, wire messages, templates and clips.
//   struct EnemyRow : BaseRow { int hp = 1; std::optional<int> next; FIELDS_OF(BaseRow, hp, next) };
// Reading goes over an existing object: absent members keep their value, unknown ones are ignored.
// A field that isn't listed isn't stored. A record may have BeforeWrite() and AfterRead().
// FIELDS(text_, colors_.pressedColor) are called "text" and "pressedColor" in files.
#pragma once
#include <cstddef>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/JsonValue.hpp"
#include "engine/core/Type.hpp"

namespace Engine {

struct Field {
    std::string_view name;
    uint32_t offset = 0;  // from the start of the record
    const Type* type = nullptr;
    bool optional = false;  // a template may leave this reference empty

    void* In(void* object) const { return static_cast<char*>(object) + offset; }
    const void* In(const void* object) const { return static_cast<const char*>(object) + offset; }
};

struct Record {
    std::vector<Field> fields;  // those of its base come first
    void (*beforeWrite)(void*) = nullptr;
    void (*afterRead)(void*) = nullptr;

    const Field* Find(std::string_view name) const;
};

// --- Reading and writing -------------------------------------------------------------------

// A mistake found while reading a record; the rest of the record is still read.
struct ReadProblem {
    int line;
    std::string path;  // "rows[3].hp"
    std::string what;
};

// Reads a parsed object over a record. Values of a wrong kind are left out; the result says which.
std::vector<ReadProblem> ReadRecord(void* object, const Record& record, const JsonValue& json);
std::vector<ReadProblem> ReadValue(void* value, const Type& type, const JsonValue& json);
JsonValue ToJsonValue(const void* object, const Record& record);

// The whole number in a field, whatever its size. One that doesn't fit becomes the nearest that does.
void PutInteger(void* to, const Type& type, const JsonValue& number);
JsonValue GetInteger(const void* from, const Type& type);

// Calls visit(void* part, const Type&) for each part of a value that has no parts itself.
template <class F>
void VisitParts(void* value, const Type& type, F&& visit) {
    if (type.kind == Type::Kind::Record)
        for (const Field& field : type.record().fields) VisitParts(field.In(value), *field.type, visit);
    else if (type.kind == Type::Kind::List || type.kind == Type::Kind::Optional)
        for (size_t i = 0; i < type.count(value); ++i) VisitParts(type.at(value, i), *type.element, visit);
    else visit(value, type);
}

// Reads a text over a record. The text is checked as a whole first: a malformed one throws JsonError and changes nothing.
// A member of a wrong kind keeps its value and is logged.
template <class T>
void FromJsonText(T& object, std::string_view text);
template <class T>
std::string ToJsonText(const T& object);

// --- Implementation ------------------------------------------------------------------------

struct ClassAccess {
    template <class T>
    static const Record& Fields(const T& object) {
        return object.template Fields__<>();
    }
    template <class T>
    static const Record& FieldsOrNone(const T& object) {
        static const Record none;
        if constexpr (requires { object.template Fields__<>(); }) return object.template Fields__<>();
        else return none;
    }
    // Whether T's own list of fields, if it has one, includes the list of its base.
    template <class T, class Base>
    static constexpr bool KeepsFieldsOf() {
        if constexpr (requires { &T::template Fields__<>; &Base::template Fields__<>; }) {
            using Lister = decltype(ListerOf(&T::template Fields__<>))::type;
            using BaseLister = decltype(ListerOf(&Base::template Fields__<>))::type;
            return std::is_same_v<Lister, BaseLister> || std::is_base_of_v<BaseLister, typename Lister::FieldsBase__>;
        } else return true;
    }
    template <class T>
    static std::string_view Optional(const T& object) {
        if constexpr (requires { object.template Optional__<>(); }) return object.template Optional__<>();
        else return {};
    }
    template <class T>
    static MessageList Messages() {
        if constexpr (requires { T::template Messages__<T>(); }) return T::template Messages__<T>();
        else return {};
    }

private:
    template <class C>
    static std::type_identity<C> ListerOf(const Record& (C::*)() const);
};

// One object of each class with its default values; lives until the end of the program.
template <class T>
const T& PrototypeOf() {
    static const T& prototype = *new T();
    return prototype;
}

template <class T>
const Record& RecordOf() {
    static const Record& record = ClassAccess::Fields(PrototypeOf<T>());
    return record;
}

namespace Detail {

struct MemberPlace {
    const void* address;
    const Type* type;
};

Record BuildRecord(const void* self, std::string_view names, std::span<const MemberPlace> members, const Record* base, const void* baseAddress, std::string_view optional);
void ReadText(void* object, const Record& record, std::string_view text, std::string_view typeName);

template <class Base, class Self, class... Members>
Record MakeRecord(const Self* self, const char* names, const Members&... members) {
    const MemberPlace places[] = {{&members, &typeOf<Members>}..., {nullptr, nullptr}};
    const Record* base = nullptr;
    const void* baseAddress = nullptr;
    if constexpr (!std::is_void_v<Base>) {
        base = &ClassAccess::Fields(static_cast<const Base&>(*self));
        baseAddress = static_cast<const Base*>(self);
    }
    Record record = BuildRecord(self, names, std::span(places, sizeof...(Members)), base, baseAddress, ClassAccess::Optional(*self));
    if constexpr (requires(Self& s) { s.BeforeWrite(); }) record.beforeWrite = [](void* object) { static_cast<Self*>(object)->BeforeWrite(); };
    if constexpr (requires(Self& s) { s.AfterRead(); }) record.afterRead = [](void* object) { static_cast<Self*>(object)->AfterRead(); };
    return record;
}

}  // namespace Detail

template <class T>
void FromJsonText(T& object, std::string_view text) {
    Detail::ReadText(&object, RecordOf<T>(), text, TypeName<T>());
}

template <class T>
std::string ToJsonText(const T& object) {
    return WriteJson(ToJsonValue(&object, RecordOf<T>()));
}

}  // namespace Engine

#define FIELDS_OF(Base, ...)                                                                                       \
    friend struct ::Engine::ClassAccess;                                                                           \
    using FieldsBase__ = Base;                                                                                     \
    template <class = void>                                                                                        \
    const ::Engine::Record& Fields__() const {                                                                     \
        static const ::Engine::Record record = ::Engine::Detail::MakeRecord<Base>(this, #__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
        return record;                                                                                             \
    }
#define FIELDS(...) FIELDS_OF(void, __VA_ARGS__)

// The references among a component's fields that a template may leave empty.
#define OPTIONAL(...)                              \
    template <class = void>                        \
    std::string_view Optional__() const {          \
        return #__VA_ARGS__;                       \
    }
