// The items of a list in their order. Whoever listens is told of each change.
#pragma once
#include <algorithm>
#include <memory>
#include <stdexcept>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Event.hpp"

namespace Tillgrove::UI {

ENUM(ListChangedKind, Add, Insert, Remove, Clear)

template <class T>
struct ListChangedValue {
    int index = -1;
    std::shared_ptr<T> data;  // what came or went; null after Clear
};

template <class T>
class ListCollection {
public:
    using Item = std::shared_ptr<T>;

    // Invoked after items_ has changed, so listeners already see the new state. After Remove, the
    // index tells where the item was.
    Event<ListChangedKind, const ListChangedValue<T>&> OnListChanged;

    int size() const { return int(items_.size()); }
    bool empty() const { return items_.empty(); }
    // Doesn't check the index, unlike Insert and RemoveAt: it must lie between 0 and size() - 1.
    const Item& operator[](int index) const { return items_[size_t(index)]; }
    auto begin() const { return items_.begin(); }
    auto end() const { return items_.end(); }
    // Compares addresses, not contents: an equal but separate object gives -1.
    int IndexOf(const T& item) const {
        const auto found = std::find_if(begin(), end(), [&](const Item& other) { return other.get() == &item; });
        return found == end() ? -1 : int(found - begin());
    }

    void Add(Item item) {
        items_.push_back(item);
        OnListChanged.Invoke(ListChangedKind::Add, {size() - 1, std::move(item)});
    }
    void Insert(int index, Item item) {
        // size() is allowed too and appends the item.
        Check(index, size());
        items_.insert(begin() + index, item);
        OnListChanged.Invoke(ListChangedKind::Insert, {index, std::move(item)});
    }
    void RemoveAt(int index) {
        Check(index, size() - 1);
        // Keeps the item alive beyond the erase, so that listeners still receive it.
        const Item removed = items_[size_t(index)];
        items_.erase(begin() + index);
        OnListChanged.Invoke(ListChangedKind::Remove, {index, removed});
    }
    // For an item that isn't in the list, IndexOf gives -1 and RemoveAt throws std::out_of_range.
    void Remove(const T& item) { RemoveAt(IndexOf(item)); }
    void Clear() {
        items_.clear();
        OnListChanged.Invoke(ListChangedKind::Clear, {});
    }

private:
    static void Check(int index, int last) {
        if (index < 0 || index > last) throw std::out_of_range("the list has no such place");
    }

    std::vector<Item> items_;
};

}  // namespace Tillgrove::UI
