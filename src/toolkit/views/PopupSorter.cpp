/*
 * Keeps a list of registered transforms and, in Sort, brings the list into order and then the
 * container's children into the order of the list. The other methods change the list alone, apart
 * from the parent, so nothing moves on the screen until Sort is called.
 */
#include "toolkit/views/PopupSorter.hpp"

#include <algorithm>
#include <tuple>

#include "engine/core/Find.hpp"

namespace Tillgrove::UI {

PopupSorter::Item* PopupSorter::Find(const Transform& target) { return FindBy(items_, &Item::transform, &target); }

void PopupSorter::RegisterChild(Transform& target, PopupSortingLayer layer, int order) {
    Item item{&target, target.parent(), layer, order};
    Item* known = Find(target);
    // Within the same layer the target keeps its place; in another layer it goes to the end of the
    // list.
    if (known && known->layer == layer) known->order = order;
    else {
        if (known) {
            // By now the target's parent is usually the container, so the first parent has to be
            // carried over.
            item.oldParent = known->oldParent;
            UnregisterChild(target);
        }
        items_.push_back(item);
    }
    if (target.parent() != container_.get()) target.SetParent(container_.get());
}

void PopupSorter::UnregisterChild(const Transform& target) {
    std::erase_if(items_, [&](const Item& item) { return item.transform == &target; });
}

void PopupSorter::RestoreChild(const Transform& target) {
    Item* item = Find(target);
    // Emptying oldParent makes a second call do nothing.
    if (item && item->oldParent) item->transform->SetParent(std::exchange(item->oldParent, nullptr).get());
}

void PopupSorter::SetSortingOrder(const Transform& target, int order) {
    if (Item* item = Find(target)) item->order = order;
}

int PopupSorter::LayerNaturalIndexOf(const Transform& target) const {
    const Item* item = const_cast<PopupSorter*>(this)->Find(target);
    // Counts the items of this layer that precede the target, so the first one has index 0.
    return item ? int(std::count_if(items_.data(), item, [&](const Item& other) { return other.layer == item->layer; })) : -1;
}

void PopupSorter::SetLayerNaturalIndex(const Transform& target, int newIndex) {
    const Item* found = Find(target);
    if (!found) return;
    const Item moved = *found;
    UnregisterChild(target);
    auto place = items_.begin();
    // An index past the layer's last item finds no place and puts the target at the end of the
    // list.
    for (int index = 0; place != items_.end(); ++place)
        if (place->layer == moved.layer && index++ == newIndex) break;
    items_.insert(place, moved);
}

int PopupSorter::GetChildCount(PopupSortingLayer layer) const {
    return int(std::count_if(items_.begin(), items_.end(), [layer](const Item& item) { return item.layer == layer; }));
}

void PopupSorter::Sort() {
    std::erase_if(items_, [this](const Item& item) { return !item.transform || !container_ || !item.transform->IsAtOrBelow(*container_); });
    const auto isBelow = [](const Item& a, const Item& b) { return std::tuple(a.layer, a.order) < std::tuple(b.layer, b.order); };
    // An insertion sort that leaves equal items in their sequence: orders 0, 1, 0 become first,
    // third, second.
    for (auto item = items_.begin(); item != items_.end(); ++item) std::rotate(std::upper_bound(items_.begin(), item, *item, isBelow), item, item + 1);
    for (const Item& item : items_) item.transform->SetAsLastSibling();
}

}  // namespace Tillgrove::UI
