// A dictionary that iterates in the order in which keys were first added; that order shows in the game nearly
// everywhere. Values stay where they are until their key is erased, so pointers to them may be kept.
//   for (auto& [id, row] : map) ...
#pragma once
#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <iterator>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

template <class K, class V>
class OrderedMap {
    using Key = std::conditional_t<std::is_same_v<K, std::string>, std::string_view, K>;

public:
    using Row = std::pair<const K, V>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Row> rows) {
        for (const Row& row : rows) (*this)[row.first] = row.second;
    }
    OrderedMap(const OrderedMap& other) { *this = other; }
    OrderedMap(OrderedMap&& other) noexcept { Swap(other); }
    OrderedMap& operator=(const OrderedMap& other) {
        if (this == &other) return *this;
        Clear();
        for (const auto& [key, value] : other) (*this)[key] = value;
        return *this;
    }
    OrderedMap& operator=(OrderedMap&& other) noexcept {
        OrderedMap taken(std::move(other));
        Swap(taken);
        return *this;
    }

    V* Find(Key key) { return const_cast<V*>(std::as_const(*this).Find(key)); }
    const V* Find(Key key) const {
        if (index_.empty()) return nullptr;
        const uint32_t entry = index_[Slot(key)];
        return entry ? &rows_[entry - 1].row->second : nullptr;
    }
    bool Contains(Key key) const { return Find(key) != nullptr; }

    // Throws if the key is absent.
    const V& At(Key key) const {
        if (const V* value = Find(key)) return *value;
        throw std::out_of_range("the key is not in the map");
    }
    V& At(Key key) { return const_cast<V&>(std::as_const(*this).At(key)); }

    // The key's value, made from its default if the key is new.
    V& operator[](Key key) {
        if (V* value = Find(key)) return *value;
        return Append(key, V());
    }

    // Throws if the key is already there.
    V& Add(Key key, V value) {
        if (Contains(key)) throw std::invalid_argument("the key is already in the map");
        return Append(key, std::move(value));
    }

    bool Erase(Key key) {
        if (index_.empty()) return false;
        const uint32_t entry = index_[Slot(key)];
        if (!entry) return false;
        rows_[entry - 1].row.reset();  // the index entry stays, so that later keys of its run are still found
        --size_;
        return true;
    }

    void Clear() {
        rows_.clear();
        index_.clear();
        size_ = 0;
    }

    size_t size() const { return size_; }
    bool empty() const { return size_ == 0; }

private:
    struct Entry {
        std::unique_ptr<Row> row;  // null: erased
        uint32_t number;           // rises from entry to entry
    };

public:
    // Rows may be added and erased during a walk.
    template <bool isConst>
    class Iterator {
    public:
        using Rows = const std::vector<Entry>;
        using reference = std::conditional_t<isConst, const Row&, Row&>;
        using value_type = Row;
        using difference_type = std::ptrdiff_t;
        using iterator_category = std::forward_iterator_tag;

        Iterator() = default;
        Iterator(Rows* rows, size_t at) : rows_(rows), at_(at) { SkipErased(); }
        reference operator*() const { return *(*rows_)[at_].row; }
        auto* operator->() const { return &**this; }
        Iterator& operator++() {
            const bool isInPlace = !AtEnd() && (*rows_)[at_].number == number_;
            at_ = isInPlace ? at_ + 1 : FindNext();  // erased rows may have been tidied away meanwhile
            SkipErased();
            return *this;
        }
        Iterator operator++(int) {
            Iterator before = *this;
            ++*this;
            return before;
        }
        bool operator==(const Iterator& other) const { return at_ == other.at_ || (AtEnd() && other.AtEnd()); }

    private:
        bool AtEnd() const { return !rows_ || at_ >= rows_->size(); }
        void SkipErased() {
            while (!AtEnd() && !(*rows_)[at_].row) ++at_;
            if (!AtEnd()) number_ = (*rows_)[at_].number;
        }
        size_t FindNext() const {
            const auto isBefore = [this](const Entry& entry) { return entry.number <= number_; };
            return size_t(std::partition_point(rows_->begin(), rows_->end(), isBefore) - rows_->begin());
        }

        Rows* rows_ = nullptr;
        size_t at_ = 0;
        uint32_t number_ = 0;
    };

    auto begin() { return Iterator<false>(&rows_, 0); }
    auto end() { return Iterator<false>(&rows_, SIZE_MAX); }
    auto begin() const { return Iterator<true>(&rows_, 0); }
    auto end() const { return Iterator<true>(&rows_, SIZE_MAX); }

private:
    void Swap(OrderedMap& other) noexcept {
        rows_.swap(other.rows_);
        index_.swap(other.index_);
        std::swap(size_, other.size_);
    }

    static size_t Hash(Key key) {
        size_t hash;
        if constexpr (std::is_enum_v<K>) hash = size_t(key);
        else hash = std::hash<Key>{}(key);
        return ((hash ^ hash >> 32) * 0x9E3779B97F4A7C15ull) >> 20;
    }

    // Where the key stands in the index, or the free place at which its search ends.
    size_t Slot(Key key) const {
        const size_t mask = index_.size() - 1;
        size_t slot = Hash(key) & mask;
        while (index_[slot]) {
            const Row* row = rows_[index_[slot] - 1].row.get();
            if (row && row->first == key) break;
            slot = (slot + 1) & mask;
        }
        return slot;
    }

    V& Append(Key key, V value) {
        if ((rows_.size() + 1) * 2 > index_.size()) Rebuild();
        rows_.push_back({std::make_unique<Row>(K(key), std::move(value)), rows_.empty() ? 0 : rows_.back().number + 1});
        index_[Slot(key)] = uint32_t(rows_.size());
        ++size_;
        return rows_.back().row->second;
    }

    void Rebuild() {
        std::erase_if(rows_, [](const Entry& entry) { return !entry.row; });
        size_t capacity = 16;
        while (capacity < rows_.size() * 2 + 2) capacity *= 2;
        index_.assign(capacity, 0);
        for (size_t i = 0; i < rows_.size(); ++i) index_[Slot(rows_[i].row->first)] = uint32_t(i + 1);
    }

    std::vector<Entry> rows_;
    std::vector<uint32_t> index_;  // row + 1, open addressing; 0: free
    size_t size_ = 0;
};

}  // namespace Engine
