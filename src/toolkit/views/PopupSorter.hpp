// Keeps some children of a container in a fixed drawing order, above all its others: by layer, then by order, then in
// the sequence in which they came.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/scene/Transform.hpp"

namespace Tillgrove::UI {

ENUM(PopupSortingLayer, MaskLow = 0, Dialog = 100, Widget = 200, Mask = 300, Effect = 400, Loading = 500, Message = 600)

class PopupSorter {
public:
    explicit PopupSorter(Transform& container) : container_(&container) {}

    // Also makes the target a child of the container. A target that is registered already gets the new layer and order.
    void RegisterChild(Transform& target, PopupSortingLayer layer, int order = 0);
    void UnregisterChild(const Transform& target);
    void RestoreChild(const Transform& target);  // to the parent that it came from
    void SetSortingOrder(const Transform& target, int order);

    // The target's place within its layer, which decides between equal orders; -1: not registered.
    int LayerNaturalIndexOf(const Transform& target) const;
    void SetLayerNaturalIndex(const Transform& target, int newIndex);
    int GetChildCount(PopupSortingLayer layer) const;

    void Sort();

private:
    struct Item {
        Ref<Transform> transform, oldParent;
        PopupSortingLayer layer;
        int order;
    };
    Item* Find(const Transform& target);

    Ref<Transform> container_;
    std::vector<Item> items_;
};

}  // namespace Tillgrove::UI
