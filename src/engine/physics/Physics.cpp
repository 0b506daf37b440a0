#include "engine/physics/Physics.hpp"

#include <algorithm>
#include <array>

#include "engine/core/Time.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

std::vector<Physics::Active> Physics::all;
std::array<std::vector<Physics::Entry>, Layers::count> Physics::layers;
std::vector<uint32_t> Physics::withOwnLayers;

namespace {

// Who an id belongs to. A collider gets a new one whenever it is switched on, so that off and on again counts as another
// collider; the old id is given away only after the ends of its touches have been told.
struct Tenant {
    Ref<Collider> collider;
    bool on = false;
};

std::vector<Tenant> tenants(1);  // id 0 stands for none
std::vector<uint32_t> freeIds, leavingIds;

std::vector<uint64_t> touching, before, still;  // pairs of ids
std::vector<uint64_t> begins, ends;

uint64_t PairOf(uint32_t a, uint32_t b) { return a < b ? uint64_t(a) << 32 | b : uint64_t(b) << 32 | a; }

// Lets a shape cover its way since the last frame: exact for what flies along its own length.
void Stretch(Shape& shape, Vector3 way) {
    const bool isBall = shape.kind == Shape::Kind::Capsule && shape.halfLine == Vector3(0);
    if (isBall) shape.halfLine = way * 0.5f;
    else {
        const float length = glm::length(way);
        if (length < 1e-5f) return;
        const auto along = [direction = way / length](Vector3 axis) { return glm::dot(axis, direction); };
        if (shape.kind == Shape::Kind::Capsule) {
            const float share = along(Normalize(shape.halfLine));
            if (std::abs(share) < 0.95f) return;
            shape.halfLine += way * (0.5f * Sign(share));
        } else {
            int axis = 0;
            while (axis < 3 && std::abs(along(shape.axes[axis])) < 0.95f) ++axis;
            if (axis == 3) return;
            shape.halfSize[axis] += length * 0.5f;
        }
    }
    shape.center -= way * 0.5f;
}

constexpr int cells = 32;  // a side of the grid
std::vector<uint32_t> cellStarts, cellItems;

// Cuts the plane under some bounds into cells.
class Grid {
public:
    explicit Grid(const Bounds& around) : min_(around.min), scale_(float(cells) / glm::max(around.max - around.min, Vector3(1e-3f))) {}
    int Column(float x) const { return int(std::clamp((x - min_.x) * scale_.x, 0.0f, cells - 1.0f)); }
    int Row(float z) const { return int(std::clamp((z - min_.z) * scale_.z, 0.0f, cells - 1.0f)); }
    template <class F>
    void ForEachCell(const Bounds& bounds, F&& visit) const {
        const int lastColumn = Column(bounds.max.x), lastRow = Row(bounds.max.z);
        for (int row = Row(bounds.min.z); row <= lastRow; ++row)
            for (int column = Column(bounds.min.x); column <= lastColumn; ++column) visit(row * cells + column);
    }

private:
    Vector3 min_, scale_;
};

}  // namespace

size_t Physics::ActiveCount() { return all.size(); }

void Physics::Add(Collider& collider) {
    if (collider.id_) return;
    if (freeIds.empty()) {
        freeIds.push_back(uint32_t(tenants.size()));
        tenants.emplace_back();
    }
    collider.id_ = freeIds.back();
    freeIds.pop_back();
    tenants[collider.id_] = {&collider, true};
    collider.index_ = uint32_t(all.size());
    collider.shapeChanged_ = true;
    all.push_back({.collider = &collider, .id = collider.id_});
}

void Physics::Remove(Collider& collider) {
    if (!collider.id_) return;
    tenants[collider.id_].on = false;
    leavingIds.push_back(collider.id_);
    collider.id_ = 0;
    all[collider.index_] = all.back();
    all[collider.index_].collider->index_ = collider.index_;
    all.pop_back();
}

void Physics::ForgetWay(Collider& collider) {
    if (collider.id_) all[collider.index_].hasWay = false;
}

void Physics::DeliverTriggers() {
    if (Time::deltaTime() <= 0) return;
    UpdateShapes();
    FindPairs();
    TellBeginsAndEnds();
}

// One that hasn't been read yet is asked as all others are.
void Physics::Place(SphereCollider& collider, Vector3 center) {
    if (!collider.id_) return;
    Active& active = all[collider.index_];
    if (!active.hasWay) return;
    active.shape.center = center;
    active.wasTold = true;
}

// Sorts all colliders into their layers, as they are now.
void Physics::UpdateShapes() {
    for (std::vector<Entry>& layer : layers) layer.clear();
    withOwnLayers.clear();
    for (uint32_t i = 0; i < all.size(); ++i) {
        Active& active = all[i];
        if (std::exchange(active.wasTold, false)) {
            active.shape.halfLine = Vector3(0);
            FollowWay(active);
        } else Read(active);
        layers[size_t(active.layer)].push_back({BoundsOf(active.shape), i});
        if (active.alsoMeets) withOwnLayers.push_back(i);
    }
}

void Physics::Read(Active& active) {
    Collider& collider = *active.collider;
    active.layer = int8_t(collider.object().layer);
    active.alsoMeets = collider.alsoMeets;
    active.swept = collider.swept;
    const uint32_t version = collider.transform().version();
    if (version == active.version && !collider.shapeChanged_ && !active.stretched) return;
    active.version = version;
    collider.shapeChanged_ = false;
    active.shape = collider.WorldShape();
    FollowWay(active);
}

void Physics::FollowWay(Active& active) {
    const Vector3 center = active.shape.center;
    active.stretched = active.swept && active.hasWay && center != active.lastCenter;
    if (active.stretched) Stretch(active.shape, center - active.lastCenter);
    active.lastCenter = center;
    active.hasWay = true;
}

void Physics::FindPairs() {
    touching.clear();
    for (int a = 0; a < Layers::count; ++a) {
        if (layers[size_t(a)].empty()) continue;
        const uint32_t met = Layers::MetBy(a);
        for (int b = a; b < Layers::count; ++b) {
            if (!(met >> b & 1) || layers[size_t(b)].empty()) continue;
            const bool aIsFewer = layers[size_t(a)].size() <= layers[size_t(b)].size();
            TestLayers(layers[size_t(aIsFewer ? a : b)], layers[size_t(aIsFewer ? b : a)]);
        }
    }
    for (const uint32_t own : withOwnLayers) {
        const Entry entry{BoundsOf(all[own].shape), own};
        for (int layer = 0; layer < Layers::count; ++layer)
            if (all[own].alsoMeets >> layer & 1)
                for (const Entry& other : layers[size_t(layer)]) Test(entry, other);
    }
}

void Physics::Test(const Entry& a, const Entry& b) {
    if (a.active != b.active && a.bounds.Overlaps(b.bounds) && Overlap(all[a.active].shape, all[b.active].shape))
        touching.push_back(PairOf(all[a.active].id, all[b.active].id));
}

// The smaller layer is sorted into the grid, the larger one looks itself up. A pair that shares several cells is
// tested only in the one that holds the corner of what they have in common.
void Physics::TestLayers(const std::vector<Entry>& fewer, const std::vector<Entry>& more) {
    if (fewer.size() < 4) {
        for (const Entry& a : fewer)
            for (const Entry& b : more) Test(a, b);
        return;
    }
    Bounds around = fewer[0].bounds;
    for (const Entry& entry : fewer) around = {glm::min(around.min, entry.bounds.min), glm::max(around.max, entry.bounds.max)};
    const Grid grid(around);
    cellStarts.assign(cells * cells + 1, 0);
    for (const Entry& entry : fewer) grid.ForEachCell(entry.bounds, [](int cell) { ++cellStarts[size_t(cell)]; });
    uint32_t sum = 0;
    for (uint32_t& start : cellStarts) start = sum += start;
    cellItems.resize(sum);
    for (uint32_t i = 0; i < fewer.size(); ++i) grid.ForEachCell(fewer[i].bounds, [i](int cell) { cellItems[--cellStarts[size_t(cell)]] = i; });
    for (const Entry& b : more) {
        if (!b.bounds.Overlaps(around)) continue;
        grid.ForEachCell(b.bounds, [&](int cell) {
            for (uint32_t at = cellStarts[size_t(cell)]; at < cellStarts[size_t(cell) + 1]; ++at) {
                const Entry& a = fewer[cellItems[at]];
                if (!a.bounds.Overlaps(b.bounds)) continue;
                const int corner = grid.Row(std::max(a.bounds.min.z, b.bounds.min.z)) * cells + grid.Column(std::max(a.bounds.min.x, b.bounds.min.x));
                if (corner == cell) Test(a, b);
            }
        });
    }
}

void Physics::TellBeginsAndEnds() {
    std::sort(touching.begin(), touching.end());
    touching.erase(std::unique(touching.begin(), touching.end()), touching.end());
    begins.clear(), ends.clear(), still.clear();
    std::set_difference(before.begin(), before.end(), touching.begin(), touching.end(), std::back_inserter(ends));
    std::set_difference(touching.begin(), touching.end(), before.begin(), before.end(), std::back_inserter(begins));
    std::set_intersection(touching.begin(), touching.end(), before.begin(), before.end(), std::back_inserter(still));

    const size_t leaving = leavingIds.size();
    for (const uint64_t pair : ends) Tell(false, pair);
    for (const uint64_t pair : begins) {
        // An earlier call may have released one of the two.
        if (!tenants[pair >> 32].on || !tenants[uint32_t(pair)].on) continue;
        still.push_back(pair);
        Tell(true, pair);
    }
    std::sort(still.begin(), still.end());
    before.swap(still);
    freeIds.insert(freeIds.end(), leavingIds.begin(), leavingIds.begin() + std::ptrdiff_t(leaving));
    leavingIds.erase(leavingIds.begin(), leavingIds.begin() + std::ptrdiff_t(leaving));
}

void Physics::Tell(bool begins, uint64_t pair) {
    const Ref<Collider> sides[2] = {tenants[pair >> 32].collider, tenants[uint32_t(pair)].collider};
    for (int side = 0; side < 2; ++side) {
        const Ref<Collider>& self = sides[side];
        const Ref<Collider>& other = sides[1 - side];
        if (!self || !other) continue;
        SceneObject& object = self->object();
        for (size_t i = 0; i < object.components().size() && self && other; ++i)
            ComponentLists::Guarded(*object.components()[i], begins ? "OnTriggerEnter" : "OnTriggerExit",
                                    [&](Component& component) { begins ? component.OnTriggerEnter(*other) : component.OnTriggerExit(*other); });
    }
}

}  // namespace Engine
