// A growable array whose buffer a caller may take over without a copy. Clear keeps the buffer and what is in it, so that
// texts that are filled in again and again keep their memory.
#pragma once
#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

#include "config/Names.hpp"

namespace Kestrune::Common {

template <class T>
class BetterList {
public:
    std::vector<T> buffer;  // its length is the capacity
    size_t size = 0;        // how many of its elements are in use

    T* begin() { return buffer.data(); }
    T* end() { return buffer.data() + size; }
    const T* begin() const { return buffer.data(); }
    const T* end() const { return buffer.data() + size; }
    T& operator[](size_t i) { return buffer[i]; }
    const T& operator[](size_t i) const { return buffer[i]; }

    void Clear() { size = 0; }
    void Release() {
        size = 0;
        buffer = {};
    }

    void Add(T item) { Next() = std::move(item); }

    // Adds an element at the end and returns it. It may still hold a value from before Clear: overwrite it.
    T& Next() {
        if (size == buffer.size()) buffer.resize(std::max<size_t>(32, 2 * size));
        return buffer[size++];
    }

    // An index outside the list appends.
    void Insert(ptrdiff_t index, T item) {
        Add(std::move(item));
        if (index >= 0 && size_t(index) < size - 1) std::rotate(begin() + index, end() - 1, end());
    }

    ptrdiff_t IndexOf(const T& item) const {
        const T* found = std::find(begin(), end(), item);
        return found == end() ? -1 : found - begin();
    }
    bool Contains(const T& item) const { return IndexOf(item) >= 0; }

    bool Remove(const T& item) {
        const ptrdiff_t index = IndexOf(item);
        RemoveAt(index);
        return index >= 0;
    }
    void RemoveAt(ptrdiff_t index) {
        if (index < 0 || size_t(index) >= size) return;
        std::rotate(begin() + index, begin() + index + 1, end());
        buffer[--size] = T();
    }

    T Pop() { return size ? std::exchange(buffer[--size], T()) : T(); }

    // The buffer itself, cut to what is in use. Move it away, or use it until the list changes.
    std::vector<T>& ToArray() {
        buffer.resize(size);
        return buffer;
    }

    // comparer(a, b) > 0: a belongs after b. Equal elements keep their order.
    template <class F>
    void Sort(F&& comparer) {
        const auto isBefore = [&](const T& a, const T& b) { return comparer(b, a) > 0; };
        for (T* next = begin(); next != end(); ++next) std::rotate(std::upper_bound(begin(), next, *next, isBefore), next, next + 1);
    }
};

}  // namespace Kestrune::Common
