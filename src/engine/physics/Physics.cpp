#include "engine/physics/Physics.hpp"

#include <algorithm>
#include <array>
#include <bit>

#include "engine/core/Find.hpp"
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

// The collider that an id belongs to. A collider gets a new id whenever it is switched on, so that it counts as another one
// then; the old id is free again only after OnTriggerExit was called for its touches.
struct Tenant {
    Ref<Collider> collider;
    bool on = false;
};

std::vector<Tenant> tenants(1);  // id 0 stands for none
std::vector<uint32_t> freeIds, leavingIds;

// Pairs of ids, each once, in the order in which they came.
class PairSet {
public:
    const std::vector<uint64_t>& pairs() const { return pairs_; }
    bool Has(uint64_t pair) const { return places_[PlaceOf(pair)] == pair; }
    void Add(uint64_t pair) {
        uint64_t& place = places_[PlaceOf(pair)];
        if (place == pair) return;
        place = pair;
        pairs_.push_back(pair);
        if (pairs_.size() * 2 > places_.size()) Grow();
    }
    void Clear() {
        pairs_.clear();
        std::fill(places_.begin(), places_.end(), 0);
    }

private:
    size_t PlaceOf(uint64_t pair) const {
        size_t place = pair * 0x9E3779B97F4A7C15u >> 32;
        while (places_[place &= places_.size() - 1] && places_[place] != pair) ++place;
        return place;
    }
    void Grow() {
        places_.assign(places_.size() * 2, 0);
        for (const uint64_t pair : pairs_) places_[PlaceOf(pair)] = pair;
    }

    std::vector<uint64_t> pairs_;
    std::vector<uint64_t> places_ = std::vector<uint64_t>(1024);  // 0: free
};

PairSet touching, before;
std::vector<uint64_t> begins, ends, untold;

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

// A part of the battle's plane, cut into columns and rows. Each of them has a bit for every collider that reaches into it. A shape
// can only touch colliders that have a bit both in one of its columns and in one of its rows.
class Strips {
public:
    void Begin(const Bounds& around, size_t count) {
        min_ = around.min;
        scale_ = float(number) / glm::max(around.max - around.min, Vector3(1e-3f));
        words_ = (count + 63) / 64;
        columns_.assign(number * words_, 0);
        rows_.assign(number * words_, 0);
    }
    void Add(uint32_t index, const Bounds& bounds) {
        const uint64_t bit = uint64_t(1) << (index & 63);
        for (size_t i = Column(bounds.min); i <= Column(bounds.max); ++i) columns_[i * words_ + index / 64] |= bit;
        for (size_t i = Row(bounds.min); i <= Row(bounds.max); ++i) rows_[i * words_ + index / 64] |= bit;
    }
    template <class F>
    void ForEachNear(const Bounds& bounds, F&& visit) const {
        const size_t words = words_;
        const Band columns(columns_.data(), words, Column(bounds.min), Column(bounds.max)), rows(rows_.data(), words, Row(bounds.min), Row(bounds.max));
        for (size_t word = 0; word < words; ++word)
            for (uint64_t near = columns.Bits(word) & rows.Bits(word); near; near &= near - 1) visit(uint32_t(word * 64) + uint32_t(std::countr_zero(near)));
    }

private:
    static constexpr int number = 64;

    // Strips that lie side by side. Most bullets reach into one or two, for which Bits is quick: its loop never runs.
    struct Band {
        const uint64_t *first, *last;
        size_t words;
        Band(const uint64_t* strips, size_t words, size_t first, size_t last) : first(strips + first * words), last(strips + last * words), words(words) {}
        uint64_t Bits(size_t word) const {
            uint64_t bits = first[word] | last[word];
            for (const uint64_t* between = first + words; between < last; between += words) bits |= between[word];
            return bits;
        }
    };
    // With min and max in this order, NaN comes into the first strip.
    static size_t Clamp(float strip) { return size_t(int(std::max(0.0f, std::min(strip, number - 1.0f)))); }
    size_t Column(Vector3 point) const { return Clamp((point.x - min_.x) * scale_.x); }
    size_t Row(Vector3 point) const { return Clamp((point.z - min_.z) * scale_.z); }

    Vector3 min_{0}, scale_{1};
    size_t words_ = 0;
    std::vector<uint64_t> columns_, rows_;
};

Strips strips;

}  // namespace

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

void Physics::DeliverTriggers() {
    if (Time::deltaTime() <= 0) return;
    UpdateShapes();
    FindPairs();
    TellBeginsAndEnds();
}

void Physics::FollowPlace(SphereCollider& collider, const Vector3* center) {
    if (collider.id_) all[collider.index_].place = center;
}

// Sorts all colliders into their layers, as they are now.
void Physics::UpdateShapes() {
    for (std::vector<Entry>& layer : layers) layer.clear();
    withOwnLayers.clear();
    for (uint32_t i = 0; i < all.size(); ++i) {
        Active& active = all[i];
        if (active.place && active.hasWay) {  // a sphere with FollowPlace; the first time it is read like all others
            const Vector3 center = *active.place, halfWay = active.swept ? (center - active.lastCenter) * 0.5f : Vector3(0);
            active.shape.center = center - halfWay;
            active.shape.halfLine = halfWay;
            active.lastCenter = center;
            active.stretched = true;
        } else Read(active);
        Entry& entry = layers[size_t(active.layer)].emplace_back();
        entry.active = i;
        entry.bounds = BoundsOf(active.shape);
        if (active.alsoMeets) withOwnLayers.push_back(i);
    }
}

void Physics::Read(Active& active) {
    Collider& collider = *active.collider;
    const int layer = collider.object().layer;
    active.layer = layer >= 0 && layer < Layers::count ? int8_t(layer) : int8_t(0);  // the object may have a layer that doesn't exist
    active.alsoMeets = collider.alsoMeets;
    active.swept = collider.swept;
    const uint32_t version = collider.transform().version();
    if (version == active.version && !collider.shapeChanged_ && !active.stretched) return;
    active.version = version;
    collider.shapeChanged_ = false;
    collider.UpdateShape(active.shape);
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
    touching.Clear();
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
        touching.Add(PairOf(all[a.active].id, all[b.active].id));
}

// The colliders of the smaller layer are sorted into strips; those of the larger one look there for what is near.
void Physics::TestLayers(const std::vector<Entry>& fewer, const std::vector<Entry>& more) {
    if (fewer.size() < 4) {
        for (const Entry& a : fewer)
            for (const Entry& b : more) Test(a, b);
        return;
    }
    Bounds around{Vector3(INFINITY), Vector3(-INFINITY)};
    for (const Entry& entry : fewer) around = {glm::min(around.min, entry.bounds.min), glm::max(around.max, entry.bounds.max)};
    strips.Begin(around, fewer.size());
    for (uint32_t i = 0; i < fewer.size(); ++i) strips.Add(i, fewer[i].bounds);
    for (const Entry& b : more)
        if (b.bounds.Overlaps(around)) strips.ForEachNear(b.bounds, [&](uint32_t index) { Test(fewer[index], b); });
}

void Physics::TellBeginsAndEnds() {
    begins.clear();
    ends.clear();
    for (const uint64_t pair : before.pairs())
        if (!touching.Has(pair) && !Contains(untold, pair)) ends.push_back(pair);
    for (const uint64_t pair : touching.pairs())
        if (!before.Has(pair)) begins.push_back(pair);
    std::swap(before, touching);
    untold.clear();

    const size_t leaving = leavingIds.size();
    for (const uint64_t pair : ends) Tell(false, pair);
    for (const uint64_t pair : begins) {
        // An earlier OnTriggerEnter or OnTriggerExit may have switched one of the two off.
        const bool areOn = tenants[pair >> 32].on && tenants[uint32_t(pair)].on;
        areOn ? Tell(true, pair) : untold.push_back(pair);
    }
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
