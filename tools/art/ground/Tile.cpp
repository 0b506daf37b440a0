#include "Tile.hpp"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

constexpr float layerStep = .03f;
constexpr float placeRadius = 1.7f, fieldRadius = 4;

float Smooth(float from, float to, float value) { return glm::smoothstep(from, to, value); }
float Cross(vec2 a, vec2 b) { return a.x * b.y - a.y * b.x; }
vec2 Flat(vec3 v) { return {v.x, v.z}; }

// Hills end before the seam, where all tiles are alike.
float AwayFromSeam(float z) { return Smooth(.6f, 5, std::min(z, tileLength - z)); }

float RiseOf(const Hill& hill, vec2 at, const Noise& noise) {
    const float distance = glm::length((at - hill.at) / hill.radius) * (.75f + .5f * noise(at, 3));
    return hill.height * (1 - Smooth(hill.plateau, 1, distance));
}

// The part of a polygon on the right of the line from a to b.
std::vector<vec2> Clip(const std::vector<vec2>& polygon, vec2 a, vec2 b) {
    std::vector<vec2> result;
    const auto side = [&](vec2 point) { return -Cross(b - a, point - a); };
    for (size_t i = 0; i < polygon.size(); i++) {
        const vec2 from = polygon[i], to = polygon[(i + 1) % polygon.size()];
        const float before = side(from), after = side(to);
        if (before >= 0) result.push_back(from);
        if (before * after < 0) result.push_back(glm::mix(from, to, before / (before - after)));
    }
    return result;
}

float AreaOf(std::span<const vec2> polygon) {
    float area = 0;
    for (size_t i = 0; i < polygon.size(); i++) area -= Cross(polygon[i], polygon[(i + 1) % polygon.size()]) / 2;
    return area;
}

// Leaves out corners that cut off less than the smallest area.
void DropSmallCorners(std::vector<vec2>& polygon, float smallest) {
    for (size_t i = 0; i < polygon.size() && polygon.size() > 3;) {
        const vec2 before = polygon[(i + polygon.size() - 1) % polygon.size()], after = polygon[(i + 1) % polygon.size()];
        if (-Cross(polygon[i] - before, after - polygon[i]) / 2 < smallest) polygon.erase(polygon.begin() + long(i));
        else i++;
    }
}

std::vector<vec2> RoundOutline(vec2 at, float radius, int corners) {
    std::vector<vec2> outline;
    for (int i = 0; i < corners; i++) {
        const float angle = (float(i) + .5f) * 2 * std::numbers::pi_v<float> / float(corners);
        outline.push_back(at + radius * vec2(std::sin(angle), std::cos(angle)));
    }
    return outline;
}

// The clockwise outline round a cloud of points, without corners that hardly show.
std::vector<vec2> Hull(std::vector<vec2> points) {
    std::ranges::sort(points, [](vec2 a, vec2 b) { return a.x != b.x ? a.x < b.x : a.y < b.y; });
    std::vector<vec2> hull;
    for (int half = 0; half < 2; half++) {
        const size_t start = hull.size();
        for (vec2 point : points) {
            while (hull.size() >= start + 2 && Cross(hull.back() - hull[hull.size() - 2], point - hull.back()) >= 0) hull.pop_back();
            hull.push_back(point);
        }
        hull.pop_back();
        std::ranges::reverse(points);
    }
    DropSmallCorners(hull, std::min(AreaOf(hull) * .12f, .1f));
    return hull;
}

// The corners of each part of a mesh that hangs together.
std::vector<std::vector<vec3>> SolidsOf(const Mesh& mesh) {
    std::vector<std::vector<vec3>> solids;
    for (const Mesh::Triangle& triangle : mesh.triangles()) {
        std::vector<vec3> joined(triangle.corners.begin(), triangle.corners.end());
        std::erase_if(solids, [&](const std::vector<vec3>& solid) {
            const bool touches = std::ranges::any_of(triangle.corners, [&](vec3 corner) { return std::ranges::find(solid, corner) != solid.end(); });
            if (touches) joined.insert(joined.end(), solid.begin(), solid.end());
            return touches;
        });
        solids.push_back(std::move(joined));
    }
    return solids;
}

// Whether a facet looks towards any place that the camera flies over. It looks ahead from high above the middle,
// so back walls and bellies need not be there.
bool IsEverSeen(const Mesh::Triangle& triangle) {
    constexpr float cameraHeight = 44, cameraReach = 6, viewLength = 55;
    const vec3 normal = triangle.normal, at = triangle.corners[0];
    const float sideways = std::max(normal.x * (cameraReach - at.x), normal.x * (-cameraReach - at.x));
    return sideways + normal.y * (cameraHeight - at.y) + std::max(0.0f, -normal.z * viewLength) > 0;
}

}  // namespace

Tile::Tile(const World& world, const TilePlan& plan)
    : dice(SeedOf(world.name + plan.name)), noise(SeedOf(world.name), SeedOf(world.name + plan.name)), world_(world), plan_(plan) {
    const Relief relief = MakeRelief();
    floor_ = MakeSurface(relief, world.fineness, SeedOf(world.name), SeedOf(world.name + plan.name));
    PaintGround(relief);
    if (plan.IsFirst()) AddApron();
    AddSurf();
    for (const Spot& spot : plan.places) Reserve(spot.at, placeRadius);
    for (const Spot& spot : plan.moorings) Reserve(spot.at, placeRadius);
    for (const Spot& spot : plan.fields) Reserve(spot.at, fieldRadius * .8f);
}

float Tile::NaturalHeight(vec2 at) const {
    float rise = 0;
    for (const Hill& hill : plan_.hills) rise += RiseOf(hill, at, noise);
    return world_.height(at, noise) + rise * AwayFromSeam(at.y);
}

float Tile::BuiltHeight(vec2 at) const {
    float height = NaturalHeight(at);
    for (const Level& area : plan_.levels) {
        const vec2 outside = glm::max(glm::abs(at - area.at) - area.radius, 0.0f);
        height = std::lerp(height, area.height, 1 - Smooth(0, area.margin, glm::length(outside)));
    }
    return height;
}

// The highway lies on a low bank.
float Tile::AlongHighway(vec2 at, float height) const {
    if (!world_.highway || IsBridged(at.y)) return height;
    const float aside = std::abs(at.x - HighwayAt(world_, plan_, at.y)) - world_.highway->width / 2;
    return std::lerp(world_.highway->height, height, Smooth(.5f, 2.6f, aside));
}

// Places are level and dry, and moorings lie in deep water.
float Tile::FinalHeight(vec2 at) const {
    const auto nearness = [&](const Spot& spot, float radius) { return 1 - Smooth(radius, radius * 1.6f, glm::distance(at, spot.at)); };
    if (at.y <= 0) return AlongHighway(at, world_.height(at, noise));  // the seam, where all tiles are alike
    float height = BuiltHeight(at);
    if (world_.fineness.isRegular) return height;  // built-up ground is level already
    for (const Spot& spot : plan_.fields)
        if (const float weight = nearness(spot, fieldRadius); weight > 0) height = std::lerp(height, std::max(BuiltHeight(spot.at), world_.driest), weight);
    for (const Spot& spot : plan_.places)
        if (const float weight = nearness(spot, 2.4f); weight > 0) height = std::lerp(height, std::max(BuiltHeight(spot.at), world_.driest), weight);
    for (const Spot& spot : plan_.moorings) height = std::lerp(height, std::min(height, -1.0f), nearness(spot, 1.5f));
    return AlongHighway(at, height);
}

Relief Tile::MakeRelief() const {
    const auto height = [this](vec2 at) { return FinalHeight(at); };
    const auto crease = [this](vec2 at) {
        const float here = FinalHeight(at);
        return world_.crease ? world_.crease(at, here, noise) : here;
    };
    return {height, crease};
}

void Tile::PaintGround(const Relief& relief) {
    const auto liesInShadow = [&](vec3 from) {
        for (float distance = .8f; distance < 9; distance += .4f) {
            const vec3 at = from + world_.sunlight * distance;
            if (relief.height(Flat(at)) > at.y + .15f) return true;
        }
        return false;
    };
    for (Facet& facet : floor_) {
        const vec3 middle = facet.Middle();
        const auto [low, high] = std::minmax({facet.corners[0].y, facet.corners[1].y, facet.corners[2].y});
        const Patch patch{Flat(middle), middle.y, high - low, noise};
        facet.paint = facet.isWater ? world_.water(-relief.height(patch.at), patch) : world_.land(patch);
        facet.paint = facet.paint * dice.Between(.95f, 1.05f);
        // Slopes that face away from the sun would be nearly black: the ground opposite lights them a little.
        const float direct = world_.isNight ? 1 : glm::dot(facet.Normal(), world_.sunlight);
        if (direct < .35f) facet.paint = facet.paint * std::lerp(1.7f, 1.0f, std::max(direct, 0.0f) / .35f);
        else if (!world_.isNight && liesInShadow(middle)) facet.paint = facet.paint * .75f;
    }
}

// No tile lies in front of the first one: it goes on a little, or its ragged end would show at the bottom of the screen.
void Tile::AddApron() {
    constexpr float depth = 1.2f, seam = .3f;
    for (size_t i = 0, count = floor_.size(); i < count; i++)
        for (size_t corner = 0; corner < 3; corner++) {
            const Facet facet = floor_[i];
            const vec3 a = facet.corners[corner], b = facet.corners[(corner + 1) % 3];
            if (a.z > seam || b.z > seam) continue;
            const vec3 beforeA(a.x, a.y, -depth), beforeB(b.x, b.y, -depth);
            floor_.push_back({{b, a, beforeA}, facet.paint, facet.isWater});
            floor_.push_back({{b, beforeA, beforeB}, facet.paint, facet.isWater});
        }
}

// A thin bright line on the water along every shore.
void Tile::AddSurf() {
    struct Shore {
        vec3 a, b;
        vec2 outwards;
    };
    std::vector<Shore> shores;
    const auto isDry = [&](vec3 a, vec3 b) {
        return std::ranges::any_of(floor_,
                                   [&](const Facet& facet) { return !facet.isWater && std::ranges::count(facet.corners, a) && std::ranges::count(facet.corners, b); });
    };
    for (const Facet& facet : floor_)
        for (size_t i = 0; facet.isWater && i < 3; i++) {
            const vec3 a = facet.corners[i], b = facet.corners[(i + 1) % 3];
            const vec2 along = glm::normalize(Flat(b - a));
            if (isDry(a, b)) shores.push_back({a, b, {along.y, -along.x}});
        }
    const auto outer = [&](vec3 corner) {
        vec2 sum(0);
        for (const Shore& shore : shores)
            if (shore.a == corner || shore.b == corner) sum += shore.outwards;
        const bool isSeam = corner.z < .6f || corner.z > tileLength - .6f;
        const vec2 outwards = isSeam ? vec2(std::copysign(1.0f, sum.x), 0) : glm::normalize(sum + vec2(1e-5f, 0));
        return corner + vec3(outwards.x, 0, outwards.y) * .24f;
    };
    surf_.middle = vec3(0, -1e5f, 0);
    const vec3 lift(0, layerStep * 1.5f, 0);  // above shadows, which lie on the water itself
    for (const Shore& shore : shores)
        surf_.Quad(shore.a + lift, shore.b + lift, outer(shore.b) + lift, outer(shore.a) + lift, world_.water(-1, {Flat(shore.a), 0, 0, noise}));
}

const Facet* Tile::FacetAt(vec2 at) const {
    const Facet* highest = nullptr;
    for (const Facet& facet : floor_)
        if ((!highest || facet.layer > highest->layer) && facet.Covers(at)) highest = &facet;
    return highest;
}

float Tile::HeightAt(vec2 at) const {
    const Facet* facet = FacetAt(at);
    return facet ? facet->HeightAt(at) : std::max(0.0f, FinalHeight(at));
}

bool Tile::IsWater(vec2 at) const {
    const Facet* facet = FacetAt(at);
    return facet && facet->isWater;
}

bool Tile::IsFree(vec2 at, float radius) const {
    return std::ranges::none_of(reserved_, [&](const Circle& circle) { return glm::distance(circle.at, at) < circle.radius + radius; });
}

void Tile::Put(const Mesh& thing, vec2 at, float yaw, float size) { PutAt(thing, {at.x, HeightAt(at), at.y}, yaw, size); }

void Tile::PutAt(const Mesh& thing, vec3 at, float yaw, float size) {
    Mesh placed;
    placed.Add(thing, Placed(at, {0, yaw, 0}, vec3(size)));
    float radius = 0;
    for (const Mesh::Triangle& triangle : placed.triangles())
        for (vec3 corner : triangle.corners) radius = std::max(radius, glm::distance(Flat(corner), Flat(at)));
    Reserve(Flat(at), radius * .75f);
    things_.Add(placed);
    if (!world_.isNight) CastShadows(placed, at.y);
}

// One shadow for each solid that the thing is made of.
void Tile::CastShadows(const Mesh& thing, float ground) {
    constexpr float smallest = .2f;
    for (const std::vector<vec3>& solid : SolidsOf(thing)) {
        std::vector<vec2> points;
        for (vec3 corner : solid) points.push_back(Flat(corner - world_.sunlight * (std::max(corner.y - ground, 0.0f) / world_.sunlight.y)));
        std::vector<vec2> shadow = Hull(std::move(points));
        if (AreaOf(shadow) > smallest) shadows_.push_back(std::move(shadow));
    }
}

void Tile::PaintFoundations() {
    for (const Spot& spot : plan_.places) {
        Round(spot.at, 1.25f, 8, [&](Paint paint) { return Mix(paint, world_.foundation * .8f, .4f); });
        Round(spot.at, 1, 8, [&](Paint paint) { return Mix(paint, world_.foundation, .55f); });
    }
}

void Tile::PaintShadows() {
    for (const std::vector<vec2>& shadow : shadows_)
        PaintWithin(shadow, .02f, [](Facet& facet) {
            facet.paint = Mix(facet.paint, Rgb(0x1a2540), .1f) * .66f;
            facet.isShaded = true;
        });
}

void Tile::PaintLamplight() {
    for (const Lamplight& lamplight : lamplights_)
        PaintWithin(lamplight.outline, .004f, [&](Facet& facet) {
            facet.paint = Mix(facet.paint, lamplight.light, lamplight.strength);
            facet.isLamplight = true;
        });
}

void Tile::Attach(const char* thing, vec2 at, float height, float yaw) {
    moving_.push_back({.name = thing + std::to_string(moving_.size() + 1), .pos = {at.x, HeightAt(at) + height, at.y}, .euler = {0, yaw, 0}});
}

void Tile::Scatter(int count, float radius, const Where& grows, const std::function<Mesh()>& make) {
    for (int i = 0; i < count; i++) {
        const vec2 at(dice.Between(-tileReach + 2, tileReach - 2), dice.Between(.3f, tileLength - .3f));
        const Facet* facet = FacetAt(at);
        if (!facet || facet->isWater || facet->layer > 0 || !grows(at, facet->HeightAt(at)) || !IsFree(at, radius)) continue;
        Put(make(), at, dice.Between(0, 360), dice.Between(.8f, 1.25f));
    }
}

void Tile::Stain(std::span<const vec2> outline, const Recolour& recolour) {
    PaintWithin(outline, .004f, [&](Facet& facet) { facet.paint = recolour(facet.paint); });
}

// Lays a painted copy of the ground within the outline over what is there. Slivers on a facet are left out.
void Tile::PaintWithin(std::span<const vec2> outline, float smallestPiece, const std::function<void(Facet&)>& paint) {
    std::vector<vec2> border(outline.begin(), outline.end());
    if (AreaOf(border) < 0) std::ranges::reverse(border);
    std::vector<Facet> painted;
    for (const Facet& facet : floor_) {
        if (facet.isShaded) continue;
        std::vector<vec2> piece{Flat(facet.corners[0]), Flat(facet.corners[1]), Flat(facet.corners[2])};
        for (size_t i = 0; i < border.size() && !piece.empty(); i++) piece = Clip(piece, border[i], border[(i + 1) % border.size()]);
        if (piece.size() < 3 || AreaOf(piece) < smallestPiece) continue;
        DropSmallCorners(piece, smallestPiece / 3);
        vec2 middle(0);
        for (vec2 corner : piece) middle += corner / float(piece.size());
        if (const Facet* top = FacetAt(middle); top && top->layer > facet.layer) continue;

        const auto at = [&](vec2 point) { return vec3(point.x, facet.HeightAt(point) + layerStep, point.y); };
        for (size_t i = 1; i + 1 < piece.size(); i++) {
            painted.push_back({{at(piece[0]), at(piece[i]), at(piece[i + 1])}, facet.paint, facet.isWater, facet.isShaded, facet.layer + 1});
            paint(painted.back());
        }
    }
    floor_.insert(floor_.end(), painted.begin(), painted.end());
}

void Tile::Round(vec2 at, float radius, int corners, const Recolour& recolour) { Stain(RoundOutline(at, radius, corners), recolour); }

void Tile::ShineRound(vec2 at, float radius, int corners, Paint light, float strength) { Shine(RoundOutline(at, radius, corners), light, strength); }

namespace {

// A smooth line through the points.
std::vector<vec2> Curve(std::span<const vec2> points) {
    constexpr int steps = 5;
    std::vector<vec2> curve;
    for (size_t i = 0; i + 1 < points.size(); i++) {
        const vec2 a = points[i], b = points[i + 1], before = i > 0 ? points[i - 1] : a, after = i + 2 < points.size() ? points[i + 2] : b;
        for (int step = 0; step < steps; step++) {
            const float t = float(step) / steps;
            curve.push_back(.5f *
                            (2.0f * a + (b - before) * t + (2.0f * before - 5.0f * a + 4.0f * b - after) * t * t + (3.0f * a - before - 3.0f * b + after) * t * t * t));
        }
    }
    curve.push_back(points.back());
    return curve;
}

}  // namespace

void Tile::Road(std::span<const vec2> corners, float width, Paint paint) {
    const std::vector<vec2> points = corners.size() > 2 ? Curve(corners) : std::vector(corners.begin(), corners.end());
    const auto aside = [&](size_t i) {
        const vec2 along = glm::normalize(points[std::min(i + 1, points.size() - 1)] - points[i > 0 ? i - 1 : 0]);
        return vec2(along.y, -along.x) * (width / 2);
    };
    for (size_t i = 0; i + 1 < points.size(); i++) {
        Stain({points[i] + aside(i), points[i] - aside(i), points[i + 1] - aside(i + 1), points[i + 1] + aside(i + 1)}, paint);
        const float length = glm::distance(points[i], points[i + 1]);
        for (float way = 0; way <= length; way += width / 2) Reserve(glm::mix(points[i], points[i + 1], way / length), width / 2);
    }
}

void Tile::LayHighway(Paint paint, Paint line, float from, float to) {
    constexpr float step = 1.5f, dash = .7f;
    const float width = world_.highway->width;
    const auto at = [this](float z) { return vec2(HighwayAt(world_, plan_, z), z); };
    const auto strip = [&](float from, float to, float half, Paint colour) {
        const vec2 a = at(from), b = at(to), aside(half, 0);
        Stain({a - aside, b - aside, b + aside, a + aside}, colour);
    };
    for (float z = from; z < to; z += step) {
        if (IsBridged(z + step / 2)) continue;
        strip(z, z + step, width / 2 + .25f, Mix(paint, world_.foundation, .6f));
        strip(z, z + step, width / 2, paint);
        strip(z + (step - dash) / 2, z + (step + dash) / 2, .05f, line);
        Reserve(at(z), width * .6f);
    }
}

Node Tile::Finish() {
    PaintFoundations();
    PaintShadows();
    PaintLamplight();
    Node root{.name = world_.name + plan_.name}, land{.name = "Land"}, seaBed{.name = "Water"}, lamplight{.name = "Lamplight"};
    for (const Facet& facet : floor_) {
        Node& part = facet.isLamplight ? lamplight : facet.isWater && world_.hasSea ? seaBed : land;
        part.mesh.Facet(facet.corners[0], facet.corners[1], facet.corners[2], facet.paint);
    }
    land.mesh.Add(surf_);
    for (const Mesh::Triangle& triangle : things_.triangles())
        if (IsEverSeen(triangle)) land.mesh.Facet(triangle.corners[0], triangle.corners[1], triangle.corners[2], triangle.paint);
    root.Add(std::move(land));
    for (Node* part : {&seaBed, &lamplight})
        if (!part->mesh.empty()) root.Add(std::move(*part));

    const auto addPoints = [&](const char* name, const std::vector<Spot>& spots) {
        for (size_t i = 0; i < spots.size(); i++)
            root.AddPoint(name + std::to_string(i + 1), {spots[i].at.x, HeightAt(spots[i].at), spots[i].at.y}, {0, spots[i].yaw, 0});
    };
    addPoints("Place", plan_.places);
    addPoints("Water", plan_.moorings);
    for (auto place = std::prev(root.children.end(), std::ptrdiff_t(plan_.moorings.size())); const Spot& spot : plan_.moorings) {
        for (vec2 at : CourseFrom(spot.at)) place->AddPoint("Way", {spot.at.x - at.x, 0, spot.at.y - at.y});  // the boat looks down the screen
        ++place;
    }
    addPoints("Field", plan_.fields);
    if (world_.highway && !plan_.IsFirst() && !plan_.IsBossEntry()) addPoints("Road", {{{HighwayAt(world_, plan_, 5.5f), 5.5f}}, {{HighwayAt(world_, plan_, 17), 17}}});
    root.children.splice(root.children.end(), moving_);
    return root;
}

// Where a boat can go from there: down the screen, until something is before its bow.
std::vector<vec2> Tile::CourseFrom(vec2 mooring) const {
    constexpr float step = 1.5f, longest = 12, bow = 2.2f, room = .8f;
    const auto isOpen = [&](vec2 at) {
        const auto blocks = [&](const Circle& circle) { return circle.at != mooring && glm::distance(circle.at, at) < circle.radius + room; };
        const auto isInWay = [&](const Node& boat) { return glm::distance(Flat(boat.pos), at) < 2 * room; };
        return at.y > 0 && IsWater(at + vec2(room, 0)) && IsWater(at - vec2(room, 0)) && std::ranges::none_of(reserved_, blocks) && std::ranges::none_of(moving_, isInWay);
    };
    std::vector<vec2> course;
    for (vec2 at = mooring; mooring.y - at.y < longest; course.push_back(at)) {
        constexpr std::array asides{0.0f, .4f, -.4f, .8f, -.8f};
        const auto aside = std::ranges::find_if(asides, [&](float x) { return isOpen({at.x + x, at.y - step}) && isOpen({at.x + x, at.y - step - bow}); });
        if (aside == asides.end()) break;
        at += vec2(*aside, -step);
    }
    return course;
}

float HighwayAt(const World& world, const TilePlan& plan, float z) {
    constexpr float bendLength = 15;  // the rest is straight, so that a convoy may come from any tile
    const float way = std::sin(std::clamp(z / bendLength, 0.0f, 1.0f) * std::numbers::pi_v<float>);
    return world.highway->x + plan.bend * way * way;
}

// What waits for the fighter: birds that rise as it comes near, and in the city lamps that look for it. Only the nearest tile
// watches the fighter, so they lie in the tile's far half: there the fighter hasn't passed them yet.
void AddWhatHearsYou(const World& world, Tile& tile) {
    Dice dice(SeedOf((world.name + tile.plan().name + "Birds").c_str()));
    for (int tries = 0, flocks = 0; flocks < 2 && tries < 40; ++tries) {
        const vec2 at(dice.Between(-6, 6), dice.Between(tileLength / 2, tileLength - 2));
        if (!tile.IsFree(at, 1.6f)) continue;
        tile.Attach("Birds", at, .1f, dice.Between(-50, 50));
        ++flocks;
    }
    if (world.isNight)
        for (const auto& [x, z, yaw] : {std::tuple(3.7f, 13.0f, 40.0f), {9.6f, 20.0f, -140.0f}}) tile.Attach("Searchlight", {x, z}, .5f, yaw);
}

Node MakeTile(const World& world, const TilePlan& plan) {
    if (plan.places.size() != 6) throw std::logic_error(world.name + plan.name + " needs six places for ground units");
    Tile tile(world, plan);
    plan.furnish(tile);
    AddWhatHearsYou(world, tile);
    return tile.Finish();
}

std::vector<World> MakeAllWorlds() { return {MakeCoast(), MakeDesert(), MakeIce(), MakeCity()}; }

}  // namespace Art
