// What the engine knows of a component class: its name in templates, its fields and messages, the hooks it uses.
// A class that templates name is registered once in its source file: COMPONENT(SkyObject, BattleUnit)
#pragma once
#include <cstdint>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/Message.hpp"
#include "engine/core/Record.hpp"

namespace Engine {

class Component;

enum class Hook : uint8_t { Start, PhysicsStep, Update, OnAnimated, LateUpdate, OnRectChanged, OnAppPause, OnAppQuit, Count };

struct ClassInfo {
    std::string_view name;
    const ClassInfo* base = nullptr;  // set by COMPONENT
    Component* (*create)() = nullptr;  // null for abstract classes
    const Component* (*prototype)() = nullptr;  // a component with default values, on no object; null for abstract classes
    const Record* record = nullptr;    // never null
    MessageList messages;              // own ones and those of the bases that list any
    uint32_t hooks = 0;                // a bit for each Hook that the class overrides
    int updateOrder = 0;
    bool needsRect = false;

    bool Uses(Hook hook) const { return hooks >> int(hook) & 1; }
    bool Is(const ClassInfo& wanted) const;  // this class or one derived from it
    const Message* FindMessage(std::string_view name) const;  // searches the bases too

    static const ClassInfo* Find(std::string_view name);
    static const std::vector<ClassInfo*>& All();
    static void Register(ClassInfo& info, const ClassInfo& base);
};

namespace Detail {

// A hook that a class overrides has another type than the base's: void (T::*)() in place of void (Component::*)().
template <class T>
uint32_t HooksOf();

template <class T>
ClassInfo& MutableClassOf() {
    static ClassInfo& info = *[] {
        auto* made = new ClassInfo;
        made->name = TypeName<T>();
        made->hooks = HooksOf<T>();
        made->updateOrder = T::updateOrder;
        made->needsRect = T::needsRect;
        made->messages = ClassAccess::Messages<T>();
        if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>) {
            made->create = [] { return static_cast<Component*>(new T()); };
            made->prototype = [] { return static_cast<const Component*>(&PrototypeOf<T>()); };
            made->record = &ClassAccess::FieldsOrNone(PrototypeOf<T>());
        } else {
            static const Record none;
            made->record = &none;
        }
        return made;
    }();
    return info;
}

template <class T, class Base>
struct Registration {
    static_assert(std::is_base_of_v<Base, T>);
    static_assert(ClassAccess::KeepsFieldsOf<T, Base>(), "the fields of the base would be lost: write FIELDS_OF(Base, ...)");
    Registration() { ClassInfo::Register(MutableClassOf<T>(), MutableClassOf<Base>()); }
};

}  // namespace Detail

template <class T>
const ClassInfo& ClassOf() {
    return Detail::MutableClassOf<T>();
}

}  // namespace Engine

#define ENGINE_JOIN2(a, b) a##b
#define ENGINE_JOIN(a, b) ENGINE_JOIN2(a, b)
#define COMPONENT(Class, Base) static const ::Engine::Detail::Registration<Class, Base> ENGINE_JOIN(registration, __COUNTER__);
