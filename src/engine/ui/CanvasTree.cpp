/*
 * Walks down from the root canvases and notes what is drawn, touched or laid out in flat lists,
 * whose entries point to the canvas, group and mask around them by index. Current() is the way in:
 * it walks again only if the tree's version or a canvas's sorting has changed, then reads alpha,
 * touchability and clips afresh on each call. Walk() empties the lists, Visit() fills them from
 * parent to child, and Sort() puts the items in drawing order. ReadValues() relies on parents
 * standing before their children in the lists.
 */
#include "engine/ui/CanvasTree.hpp"

#include <algorithm>
#include <tuple>
#include <unordered_map>

#include "engine/graphics/Renderer.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/RectMask.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

namespace {

// What a class is to the interface; worked out once a class.
enum class Role { None, Canvas, Group, Mask, Graphic, Effect, Renderer, Selectable };

struct ClassRole {
    Role role;
    bool controlsLayout;
};

// The first match wins, so a class that fits several roles gets the one asked for first. A
// renderer that can give itself as a mesh gets no role.
Role FindRole(const Component& component) {
    if (dynamic_cast<const Graphic*>(&component)) return Role::Graphic;
    if (dynamic_cast<const Selectable*>(&component)) return Role::Selectable;
    if (dynamic_cast<const CanvasGroup*>(&component)) return Role::Group;
    if (dynamic_cast<const Canvas*>(&component)) return Role::Canvas;
    if (dynamic_cast<const RectMask*>(&component)) return Role::Mask;
    if (dynamic_cast<const MeshEffect*>(&component)) return Role::Effect;
    const auto* renderer = dynamic_cast<const Renderer*>(&component);
    return renderer && !renderer->AsMesh() ? Role::Renderer : Role::None;
}

// The first object met of a class decides for all of that class, which spares the row of casts on
// later walks. References into an unordered_map stay valid as it grows, so callers may hold on to
// the result.
const ClassRole& RoleOf(const Component& component) {
    static std::unordered_map<const ClassInfo*, ClassRole> known;
    const auto [entry, isNew] = known.try_emplace(&component.classInfo());
    if (isNew) entry->second = {FindRole(component), dynamic_cast<const LayoutController*>(&component) != nullptr};
    return entry->second;
}

// The upright box around the four corners: a rotated mask clips by this larger box, not by its own
// slanted edges.
Rect BoundsInWorld(const RectTransform& rect) {
    Vector3 corners[4];
    rect.WorldCorners(corners);
    const Vector2 flat[]{corners[0], corners[1], corners[2], corners[3]};
    return Rect::Around(flat);
}

}  // namespace

const CanvasTree& CanvasTree::Current() {
    static CanvasTree tree;
    if (tree.IsStale()) tree.Walk();
    tree.ReadValues();
    return tree;
}

bool CanvasTree::IsStale() const {
    // The version is compared first: the canvas pointers below are followed only while the tree is
    // still the one that was walked.
    if (seenVersion_ != RectTransform::treeVersion()) return true;
    return std::any_of(surfaces_.begin(), surfaces_.end(), [](const Surface& surface) {
        const Canvas& canvas = *surface.canvas;
        return surface.layer != canvas.sortingLayer || surface.order != canvas.sortingOrder || surface.overrideSorting != canvas.overrideSorting;
    });
}

// --- The walk --------------------------------------------------------------------------------

void CanvasTree::Walk() {
    seenVersion_ = RectTransform::treeVersion();
    surfaces_.clear();
    groups_.clear();
    masks_.clear();
    items_.clear();
    effects_.clear();
    selectables_.clear();
    controllers_.clear();
    // Renderers claimed by the last walk are released before the new one claims its own, so one
    // that has left the interface doesn't keep the flag. The list holds Refs because a renderer
    // may be gone by now.
    for (const Ref<Renderer>& renderer : renderers_)
        if (renderer) renderer->isDrawnByCanvas = false;
    renderers_.clear();
    // Canvases inside others are skipped here, since Visit() reaches them from their root;
    // starting from them as well would list their items twice.
    for (Canvas* canvas : Canvas::All())
        if (canvas->object().activeInHierarchy() && canvas->isRoot()) Visit(canvas->transform(), {});
    Sort();
}

// The place is passed by value: what Enter() changes holds for this object and those below, but
// not for its siblings.
void CanvasTree::Visit(Transform& transform, Place place) {
    const std::vector<Component*>& components = transform.object().components();
    const int maskAround = place.mask;                                            // an object's own mask clips what is below it
    // All components are entered before any part is added, so a group counts for a graphic on the
    // same object even if it comes later in the list.
    for (size_t i = 1; i < components.size(); ++i) Enter(*components[i], place);  // the first one is the transform
    for (size_t i = 1; i < components.size(); ++i)
        if (components[i]->isActiveAndEnabled()) AddPart(*components[i], place, maskAround);
    for (Transform* child : transform.children())
        if (child->object().activeInHierarchy()) Visit(*child, place);
}

// Notes a canvas, group or mask, which counts for its object and all below.
void CanvasTree::Enter(Component& component, Place& place) {
    const Role role = RoleOf(component).role;
    if (role == Role::Canvas) {
        auto& canvas = static_cast<Canvas&>(component);
        // A disabled canvas still gets its surface, so that indexes below it stay right. Once
        // false, isVisible stays false further down, even below an enabled canvas.
        place.isVisible &= canvas.isActiveAndEnabled();
        surfaces_.push_back({&canvas, place.surface, canvas.overrideSorting, canvas.sortingLayer, canvas.sortingOrder});
        place.surface = int(surfaces_.size()) - 1;
    } else if (role == Role::Group && component.isActiveAndEnabled()) {
        // The entry takes the old index as its parent before the new one replaces it, so a
        // parent's index is always smaller than its child's.
        groups_.push_back({static_cast<CanvasGroup*>(&component), place.group});
        place.group = int(groups_.size()) - 1;
    } else if (role == Role::Mask && component.isActiveAndEnabled()) {
        masks_.push_back({component.transform().asRect(), place.mask});
        place.mask = int(masks_.size()) - 1;
    }
}

void CanvasTree::AddPart(Component& component, const Place& place, int mask) {
    const ClassRole& role = RoleOf(component);
    // Asked apart from the role, as a component may control layout and be a graphic too.
    // Controllers and selectables are also gathered below a disabled canvas; only items are left
    // out there.
    if (role.controlsLayout) controllers_.push_back(dynamic_cast<LayoutController*>(&component));
    if (role.role == Role::Selectable) selectables_.push_back(static_cast<Selectable*>(&component));
    Item item{nullptr, nullptr, place.surface, place.group, mask, 0, 0, uint32_t(items_.size())};
    if (role.role == Role::Graphic) {
        item.graphic = static_cast<Graphic*>(&component);
        // The effects of one graphic lie side by side in effects_, in component order, so a start
        // and a count are enough to find them.
        item.firstEffect = uint32_t(effects_.size());
        for (Component* other : component.object().components())
            if (RoleOf(*other).role == Role::Effect && other->isActiveAndEnabled()) effects_.push_back(static_cast<MeshEffect*>(other));
        item.effectCount = uint32_t(effects_.size()) - item.firstEffect;
    } else if (role.role == Role::Renderer) {
        item.renderer = static_cast<Renderer*>(&component);
        item.renderer->isDrawnByCanvas = true;
        renderers_.emplace_back(item.renderer);
    } else return;
    if (place.isVisible) items_.push_back(item);
}

// Canvases with an order of their own are taken out of the tree's order, together with the canvases inside that have none.
void CanvasTree::Sort() {
    const auto sorting = [this](const Item& item) {
        // Climbs to the nearest canvas with an order of its own, or to the root. With a root of
        // order 0 and an inner canvas that overrides with 5, an item at place 3 in the inner one
        // comes after one at place 9 in the root, if the layers are equal. Places differ, so there
        // are no ties.
        const Surface* surface = &surfaces_[size_t(item.surface)];
        while (surface->above >= 0 && !surface->overrideSorting) surface = &surfaces_[size_t(surface->above)];
        return std::tuple(surface->layer, surface->order, item.place);
    };
    const auto isBelow = [&](const Item& a, const Item& b) { return sorting(a) < sorting(b); };
    if (!std::is_sorted(items_.begin(), items_.end(), isBelow)) std::sort(items_.begin(), items_.end(), isBelow);
}

// --- Values that change without the tree -------------------------------------------------------

void CanvasTree::ReadValues() {
    // One pass from the front is enough here and for groups and masks, because the values of the
    // parent are already up to date.
    for (Surface& surface : surfaces_) surface.touchable = surface.canvas->touchable && (surface.above < 0 || surfaces_[size_t(surface.above)].touchable);
    for (Group& group : groups_) {
        // A group that ignores its parents starts afresh with alpha 1. Otherwise alphas multiply:
        // 0.5 inside 0.5 gives 0.25.
        const Group* above = group.above < 0 || group.group->ignoreParentGroups() ? nullptr : &groups_[size_t(group.above)];
        group.alpha = Clamp01(group.group->alpha) * (above ? above->alpha : 1);
        group.blocksRaycasts = group.group->blocksRaycasts() && (!above || above->blocksRaycasts);
    }
    for (Mask& mask : masks_) {
        const Rect own = BoundsInWorld(*mask.rect);
        mask.clip = mask.above < 0 ? own : own.Intersection(masks_[size_t(mask.above)].clip);
    }
}

// Alpha isn't looked at: a fully transparent graphic can still be touched.
bool CanvasTree::CanBeTouched(const Item& item, Vector2 point) const {
    if (!item.graphic) return false;
    const Graphic& graphic = *item.graphic;
    if (!graphic.raycastTarget || !surfaces_[size_t(item.surface)].touchable) return false;
    if (item.group >= 0 && !groups_[size_t(item.group)].blocksRaycasts) return false;
    if (item.mask >= 0 && !masks_[size_t(item.mask)].clip.Contains(point)) return false;
    // Only x and y count: an animation may leave an object without any depth.
    const Matrix4& matrix = graphic.transform().matrix();
    // The determinant of the x and y axes. Near zero the object is flattened to a line or point,
    // and the division below would fail.
    const float area = matrix[0].x * matrix[1].y - matrix[1].x * matrix[0].y;
    if (std::abs(area) < 1e-9f) return false;
    const Vector2 from = point - Vector2(matrix[3]);
    // Undoes the matrix by Cramer's rule. With scale 2 and position (10, 0) the area is 4; the
    // point (14, 6) gives from = (4, 6) and local = (8, 12) / 4 = (2, 3).
    const Vector2 local = Vector2(from.x * matrix[1].y - from.y * matrix[1].x, from.y * matrix[0].x - from.x * matrix[0].y) / area;
    return graphic.rect().Contains(local);
}

}  // namespace Engine
