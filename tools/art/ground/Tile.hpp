// A tile while it is being furnished: things are put on its ground, roads and shadows are painted on it.
#pragma once
#include <functional>
#include <span>

#include "World.hpp"

namespace Art {

// The middle of the highway at this depth: straight, but for one bend.
float HighwayAt(const World& world, const TilePlan& plan, float z);

class Tile {
public:
    Tile(const World& world, const TilePlan& plan);

    Dice dice;
    const Noise noise;

    float HeightAt(glm::vec2 at) const;
    bool IsWater(glm::vec2 at) const;
    bool IsFree(glm::vec2 at, float radius) const;
    const TilePlan& plan() const { return plan_; }
    void Reserve(glm::vec2 at, float radius) { reserved_.push_back({at, radius}); }

    // Puts a thing on the ground, or afloat, with its shadow, and keeps its surroundings free.
    void Put(const Mesh& thing, glm::vec2 at, float yaw = 0, float size = 1);
    void PutAll(const Mesh& thing, std::initializer_list<glm::vec2> places, float yaw = 0) {
        for (glm::vec2 at : places) Put(thing, at, yaw);
    }
    void PutAt(const Mesh& thing, glm::vec3 at, float yaw = 0, float size = 1);

    // Adds a thing that moves, by its name in assets/prefabs/map/moving, at that height above the ground or the water.
    void Attach(const char* thing, glm::vec2 at, float height = 0, float yaw = 0);

    // Tries to put `count` things where `grows` (given the place and its height) allows it.
    using Where = std::function<bool(glm::vec2 at, float height)>;
    void Scatter(int count, float radius, const Where& grows, const std::function<Mesh()>& make);

    // Paints the ground within a convex outline; the paint may depend on what was there.
    using Recolour = std::function<Paint(Paint)>;
    void Stain(std::span<const glm::vec2> outline, const Recolour& recolour);
    void Stain(std::initializer_list<glm::vec2> outline, const Recolour& recolour) { Stain(std::span(outline), recolour); }
    void Stain(std::initializer_list<glm::vec2> outline, Paint paint) {
        Stain(std::span(outline), [paint](Paint) { return paint; });
    }
    void Round(glm::vec2 at, float radius, int corners, const Recolour& recolour);
    // Lights the ground within a convex outline, as a lamp does. The light is a part of its own, which maps leave out by day.
    void Shine(std::vector<glm::vec2> outline, Paint light, float strength) { lamplights_.push_back({std::move(outline), light, strength}); }
    void ShineRound(glm::vec2 at, float radius, int corners, Paint light, float strength);
    // A road or track along the points, and nothing grows on it.
    void Road(std::span<const glm::vec2> points, float width, Paint paint);
    void Road(std::initializer_list<glm::vec2> points, float width, Paint paint) { Road(std::span(points), width, paint); }

    float HighwayX(float z) const { return HighwayAt(world_, plan_, z); }
    // The world's own road, with lines. Things put there later keep off it.
    void LayHighway(Paint paint, Paint line, float from = -1.5f, float to = tileLength);

    Node Finish();

private:
    struct Circle {
        glm::vec2 at;
        float radius;
    };

    struct Lamplight {
        std::vector<glm::vec2> outline;
        Paint light;
        float strength;
    };

    Relief MakeRelief() const;
    float NaturalHeight(glm::vec2 at) const;
    float BuiltHeight(glm::vec2 at) const;  // the ground's height with quays and airfields
    float AlongHighway(glm::vec2 at, float height) const;
    bool IsBridged(float z) const { return z > plan_.bridge.x && z < plan_.bridge.y; }
    float FinalHeight(glm::vec2 at) const;
    void PaintGround(const Relief& relief);
    void AddApron();
    void AddSurf();
    void CastShadows(const Mesh& thing, float ground);
    void PaintFoundations();
    void PaintShadows();
    void PaintLamplight();
    void PaintWithin(std::span<const glm::vec2> outline, float smallestPiece, const std::function<void(Facet&)>& paint);
    const Facet* FacetAt(glm::vec2 at) const;
    std::vector<glm::vec2> CourseFrom(glm::vec2 mooring) const;

    const World& world_;
    const TilePlan& plan_;
    std::vector<Facet> floor_;
    std::vector<Circle> reserved_;
    std::vector<std::vector<glm::vec2>> shadows_;
    std::vector<Lamplight> lamplights_;
    std::list<Node> moving_;  // things that move: only their places
    Mesh things_, surf_;
};

}  // namespace Art
