// Whatever object or value stands behind a row of a list. It is read as the type that it was stored as;
// a pointer also reads what a shared_ptr holds, and an object of a derived class.
#pragma once
#include <any>
#include <concepts>
#include <memory>
#include <type_traits>

#include "config/Names.hpp"

namespace Tillgrove::UI {

class Payload {
public:
    Payload() = default;
    Payload(std::nullptr_t) {}
    template <class T>
    requires(!std::is_same_v<std::remove_cvref_t<T>, Payload>) Payload(T&& value)
        : value_(std::forward<T>(value)), isSame_(&IsSame<std::decay_t<T>>), throwPointer_(&ThrowPointer<std::decay_t<T>>) {}

    bool isEmpty() const { return !value_.has_value(); }

    // An empty payload gives the type's default value; a wrong type throws.
    template <class T>
    T As() const {
        if (isEmpty()) return T{};
        if (const T* exact = std::any_cast<T>(&value_)) return *exact;
        if constexpr (std::is_pointer_v<T>) {
            using Object = std::remove_const_t<std::remove_pointer_t<T>>;
            if (auto* shared = std::any_cast<std::shared_ptr<Object>>(&value_)) return shared->get();
            if constexpr (std::is_const_v<std::remove_pointer_t<T>>) {
                if (auto* pointer = std::any_cast<Object*>(&value_)) return *pointer;
                if (auto* shared = std::any_cast<std::shared_ptr<const Object>>(&value_)) return shared->get();
            }
            try {
                throwPointer_(value_);
            } catch (T base) {
                return base;
            } catch (...) {
            }
        }
        throw std::bad_any_cast();
    }

    // Whether both are the same object. Two values never are.
    bool IsSameAs(const Payload& other) const {
        if (isEmpty() || other.isEmpty()) return isEmpty() == other.isEmpty();
        return value_.type() == other.value_.type() && isSame_(value_, other.value_);
    }

private:
    template <class T>
    static bool IsSame(const std::any& a, const std::any& b) {
        if constexpr (std::is_pointer_v<T> || requires(T t) { t.use_count(); }) return std::any_cast<const T&>(a) == std::any_cast<const T&>(b);
        else return false;
    }

    // Only a catch knows which classes a stored object derives from.
    template <class T>
    static void ThrowPointer(const std::any& value) {
        if constexpr (std::is_pointer_v<T>) throw std::any_cast<T>(value);
        else if constexpr (requires(T t) { t.use_count(), t.get(); }) throw std::any_cast<const T&>(value).get();
    }

    std::any value_;
    bool (*isSame_)(const std::any&, const std::any&) = nullptr;
    void (*throwPointer_)(const std::any&) = nullptr;
};

}  // namespace Tillgrove::UI
