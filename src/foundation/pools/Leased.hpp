// A reference to a pooled object that ends with its use: it reads null once the object was released, even if the pool has
// handed it out again since. For whatever remembers a bullet, an effect or a unit across frames.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Ref.hpp"

namespace Kestrune::Common {

template <class T>
class Leased {
public:
    Leased() = default;
    Leased(std::nullptr_t) {}
    Leased(T* object) : object_(object), lease_(object ? object->lease() : 0) {}

    T* get() const {
        T* object = object_.get();
        return object && object->lease() == lease_ ? object : nullptr;
    }
    T* operator->() const {
        T* object = get();
        if (!object) [[unlikely]]
            ThrowNullReference(typeid(T));
        return object;
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return get() != nullptr; }
    friend bool operator==(const Leased& a, const T* b) { return a.get() == b; }

private:
    Ref<T> object_;
    uint32_t lease_ = 0;
};

}  // namespace Kestrune::Common
