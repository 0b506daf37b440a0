// A pool of plain objects: the one that has been free longest is used next.
#pragma once
#include <algorithm>
#include <cstddef>
#include <deque>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Type.hpp"

namespace Kestrune::Common {

// Each object taken from the pool is held in used_ until it is released, and then waits at the end
// of the queue free_. Get takes from the front of that queue.
template <class T>
class ObjectPool {
public:
    using Item = std::shared_ptr<T>;

    ObjectPool(std::function<Item()> factory, size_t initSize) : factory_(std::move(factory)), initSize_(initSize) { CheckInitSize(); }

    // Counts the free objects alone: with initSize_ 3, two free and one in use, it makes one more.
    void CheckInitSize() {
        while (free_.size() < initSize_) free_.push_back(factory_());
    }

    Item Get() {
        // An empty pool grows by one object instead of failing.
        if (free_.empty()) free_.push_back(factory_());
        used_.push_back(std::move(free_.front()));
        free_.pop_front();
        return used_.back();
    }

    // Takes back only what is in use, so releasing an object twice gives a warning and no second
    // place in the queue.
    void Release(const Item& item) {
        if (Forget(item)) free_.push_back(item);
        else Log::Warning("这池子中不存在包含 " + std::string(TypeName<T>()) + "的容器！");
    }

    // The object leaves the pool for good.
    void ReleaseToClear(const Item& item) { Forget(item); }

    void ReleaseAll() {
        // They return in the order in which they were handed out.
        free_.insert(free_.end(), used_.begin(), used_.end());
        used_.clear();
    }

    size_t freeCount() const { return free_.size(); }

private:
    // Compares pointers, not contents, and tells whether the object was in use.
    bool Forget(const Item& item) { return std::erase(used_, item) > 0; }

    std::function<Item()> factory_;
    size_t initSize_;
    std::deque<Item> free_;
    std::vector<Item> used_;
};

}  // namespace Kestrune::Common
