// The live parts of the interface in drawing order, found by one walk and kept until the tree changes.
// Drawing, touches, layout and the looks of buttons all go by it. Only the interface itself uses this.
#pragma once
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class Canvas;
class CanvasGroup;
class Component;
class Graphic;
class LayoutController;
class MeshEffect;
class RectMask;
class RectTransform;
class Renderer;
class Selectable;
class Transform;

class CanvasTree {
public:
    struct Surface {  // a canvas
        Canvas* canvas;
        int above;  // index of the surface around this one; -1: none. Likewise in Group and Mask.
        bool overrideSorting;
        int32_t layer, order;
        bool touchable = true;
    };
    struct Group {
        CanvasGroup* group;
        int above;
        float alpha = 1;
        bool blocksRaycasts = true;
    };
    struct Mask {
        const RectTransform* rect;
        int above;
        Rect clip{};  // in canvas units, with the masks around it
    };
    struct Item {
        Graphic* graphic;    // null: there is a renderer
        Renderer* renderer;  // particles, sprites, lines
        int surface, group, mask;
        uint32_t firstEffect, effectCount;
        uint32_t place;  // in the tree's order
    };

    // The tree as it is at this moment.
    static const CanvasTree& Current();
    bool IsStale() const;

    const std::vector<Item>& items() const { return items_; }  // from the bottom up
    const std::vector<Mask>& masks() const { return masks_; }
    MeshEffect* effect(size_t index) const { return effects_[index]; }
    const std::vector<Selectable*>& selectables() const { return selectables_; }
    const std::vector<LayoutController*>& controllers() const { return controllers_; }  // parents first

    float AlphaOf(const Item& item) const { return item.group < 0 ? 1 : groups_[size_t(item.group)].alpha; }
    bool CanBeTouched(const Item& item, Vector2 point) const;

private:
    struct Place {
        int surface = -1, group = -1, mask = -1;
        bool isVisible = true;
    };
    void Walk();
    void Visit(Transform& transform, Place place);
    void Enter(Component& component, Place& place);
    void AddPart(Component& component, const Place& place, int mask);
    void Sort();
    void ReadValues();

    std::vector<Surface> surfaces_;
    std::vector<Group> groups_;
    std::vector<Mask> masks_;
    std::vector<Item> items_;
    std::vector<Ref<Renderer>> renderers_;
    std::vector<MeshEffect*> effects_;
    std::vector<Selectable*> selectables_;
    std::vector<LayoutController*> controllers_;
    uint32_t seenVersion_ = ~0u;
};

}  // namespace Engine
