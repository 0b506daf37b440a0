// Safe references to things that may die: scene objects, components, routines, rule models.
// A Ref reads as null from the moment its target is destroyed; -> on null throws NullReference.
#pragma once
#include <cstdint>
#include <stdexcept>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

namespace Engine {

struct NullReference : std::runtime_error {
    using std::runtime_error::runtime_error;
};

[[noreturn]] void ThrowNullReference(const std::type_info& type);

// The base of everything that a Ref can refer to. When an object dies, its slot number is used again with a new generation,
// so that a Ref to the old object never finds the new one.
class Tracked {
public:
    Tracked() : slot_(Take()) {}
    Tracked(const Tracked&) : Tracked() {}
    Tracked& operator=(const Tracked&) { return *this; }
    virtual ~Tracked() { Untrack(); }

    uint32_t slot() const { return slot_; }
    static uint32_t generation(uint32_t slot) { return generations[slot]; }

protected:
    // From here on every Ref to this object reads null, although its memory is still there.
    void Untrack() {
        if (slot_) GiveBack(std::exchange(slot_, 0));
    }

private:
    static uint32_t Take();
    static void GiveBack(uint32_t slot);
    static inline std::vector<uint32_t> generations;
    static inline std::vector<uint32_t> freeSlots;

    uint32_t slot_;
};

[[noreturn]] void ThrowUntracked(const std::type_info& type);

// The Tracked part of an object, of which the caller may know only an interface. Throws if it has none, since nobody could
// tell whether such an object still lives: derive its class from Tracked.
template <class T>
Tracked& TrackedOf(T* object) {
    if (!object) ThrowNullReference(typeid(T));
    if constexpr (std::is_convertible_v<T*, Tracked*>) return *object;
    else {
        static_assert(std::is_polymorphic_v<T> && !std::is_final_v<T>, "whoever is referred to or listens is a component, or derives from Tracked");
        if (auto* tracked = dynamic_cast<Tracked*>(object)) return *tracked;
        ThrowUntracked(typeid(*object));
    }
}

// T may be incomplete where a Ref is declared, and may be an interface that isn't Tracked itself.
template <class T>
class Ref {
public:
    using Target = T;

    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
        requires std::is_convertible_v<U*, T*>
    Ref(U* object) {
        if (!object) return;
        slot_ = TrackedOf(const_cast<std::remove_const_t<U>*>(object)).slot();
        if (!slot_) return;  // it is being destroyed
        pointer_ = object;
        generation_ = Tracked::generation(slot_);
    }
    template <class U>
        requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>)
    Ref(const Ref<U>& other) : Ref(other.get()) {}

    T* get() const { return slot_ && Tracked::generation(slot_) == generation_ ? pointer_ : nullptr; }
    T* operator->() const {
        T* object = get();
        if (!object) [[unlikely]]
            ThrowNullReference(typeid(T));
        return object;
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return get() != nullptr; }

    // Two references to dead objects are equal: both read null.
    friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
    friend bool operator==(const Ref& a, std::nullptr_t) { return a.get() == nullptr; }
    friend bool operator==(const Ref& a, const T* b) { return a.get() == b; }

private:
    T* pointer_ = nullptr;
    uint32_t slot_ = 0;
    uint32_t generation_ = 0;
};

}  // namespace Engine
