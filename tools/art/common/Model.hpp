// The mesh kit: flat-shaded low-poly models put together from a few kinds of solid, and their glTF files.
// Used by the programs that make aircraft and ground. x right, y up, z forward, left-handed.
//     Node hull{.name = "Hull"};
//     hull.mesh.Loft(Sections::hull, {{-1, 0, .2f, .1f, .1f}, {1, 0, .4f, .3f, .2f}}, Plain(grey));
//     hull.AddPoint("GunLeft", {-.5f, 0, 1});
//     SaveModel("Raptor.glb", hull);
#pragma once
#include <array>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <glm/glm.hpp>
#include <list>
#include <span>
#include <string>
#include <vector>

namespace Art {

// A colour as painted (sRGB, 0 to 1). A glow of 1 is a lamp: it keeps its colour in the dark.
struct Paint {
    float r = 0, g = 0, b = 0;
    float glow = 0;
};
Paint Rgb(uint32_t hex, float glow = 0);  // Rgb(0xe0402c)
Paint operator*(Paint paint, float brightness);
Paint Mix(Paint a, Paint b, float t);

// The colour of each facet of a solid: `part` counts along its length, `side` goes round its section.
using Painter = std::function<Paint(int part, int side)>;
Painter Plain(Paint paint);

// A closed outline that a loft carries along z. Points lie within -1 to 1; `side` is what the painter gets
// for the edge that begins there: 0 top, 1 shoulder, 2 flank, 3 belly.
struct Section {
    struct Corner {
        float x, y;
        int side;
    };
    std::vector<Corner> corners;
};
namespace Sections {
extern const Section hull;     // eight corners, with a ridge and a chine: bodies
extern const Section round;    // eight equal corners: engines, tanks
extern const Section barrel;   // six equal corners: guns, small pods
extern const Section diamond;  // four corners: fins, spikes, masts
extern const Section crate;    // a box with cut upper edges
}  // namespace Sections

// One station of a loft: half its width, and its height above and below y.
struct Ring {
    float z = 0, y = 0, width = 0, top = 0, bottom = 0;
    float x = 0;
};

// One station of a wing, from root to tip: where its section begins and ends, and half its thickness.
struct Rib {
    float x = 0, y = 0, front = 0, back = 0, thickness = 0;
};

// One station of a sweep: half its width (level) and half its height.
struct Joint {
    glm::vec3 at{0};
    float width = 0, height = 0;
};

struct Bounds {
    glm::vec3 low{0}, high{0};
    glm::vec3 size() const { return high - low; }
    glm::vec3 middle() const { return (low + high) / 2.0f; }
};

// Triangles with one colour each. Solids turn their facets outwards by themselves.
class Mesh {
public:
    struct Triangle {
        std::array<glm::vec3, 3> corners;
        glm::vec3 normal;
        Paint paint;
    };

    void Facet(glm::vec3 a, glm::vec3 b, glm::vec3 c, Paint paint);  // faces where cross(b - a, c - a) points

    // Facets added by Tri and Quad face away from this point. For ground, put it far below.
    glm::vec3 middle{0};
    void Tri(glm::vec3 a, glm::vec3 b, glm::vec3 c, Paint paint);
    void Quad(glm::vec3 a, glm::vec3 b, glm::vec3 c, glm::vec3 d, Paint paint);

    // A body along z with closed ends. The front end has the paint of the last part, side 3.
    void Loft(const Section& section, std::span<const Ring> rings, const Painter& paint);
    void Loft(const Section& section, std::initializer_list<Ring> rings, const Painter& paint) { Loft(section, std::span(rings), paint); }
    // A wing with a sharp front edge, a ridge and a sharp back edge. Sides: 0 top front, 1 top back, 2 belly back, 3 belly front.
    void Wing(std::span<const Rib> ribs, const Painter& paint);
    void Wing(std::initializer_list<Rib> ribs, const Painter& paint) { Wing(std::span(ribs), paint); }
    // A bent spar with four edges, led through any points: horns, claws, legs, hoops. Sides: 0 and 1 top, 2 and 3 belly.
    void Sweep(std::span<const Joint> joints, const Painter& paint, bool closed = false);
    void Sweep(std::initializer_list<Joint> joints, const Painter& paint, bool closed = false) { Sweep(std::span(joints), paint, closed); }
    // A plate with the outline given in x and z (any simple polygon), from `bottom` to `top`, its upper edge cut by `bevel`.
    // Sides: 0 top, 1 bevel, 2 flank, 3 belly; the part is the number of the outline's edge.
    void Slab(std::span<const glm::vec2> outline, float bottom, float top, float bevel, const Painter& paint);
    void Slab(std::initializer_list<glm::vec2> outline, float bottom, float top, float bevel, const Painter& paint) {
        Slab(std::span(outline), bottom, top, bevel, paint);
    }
    void Box(glm::vec3 centre, glm::vec3 size, const Painter& paint);  // sides: 0 top, 2 flank, 3 belly
    // A solid of revolution about y: profile points are (radius, height), from the top down.
    void Lathe(std::span<const glm::vec2> profile, int corners, const Painter& paint);
    void Lathe(std::initializer_list<glm::vec2> profile, int corners, const Painter& paint) { Lathe(std::span(profile), corners, paint); }

    void Add(const Mesh& other);
    void Add(const Mesh& other, const glm::mat4& placed);
    void AddMirrored(const Mesh& other);  // as it is, and once more with left and right exchanged
    Mesh Mirrored() const;
    Mesh Repainted(const std::function<Paint(const Triangle&)>& paint) const;

    Bounds Measure() const;
    const std::vector<Triangle>& triangles() const { return triangles_; }
    bool empty() const { return triangles_.empty(); }

private:
    std::vector<Triangle> triangles_;
};

// A part of a model, or, without a mesh, a point where the game attaches guns, engines and effects.
struct Node {
    std::string name;
    glm::vec3 pos{0};
    glm::vec3 euler{0};  // degrees: roll (z) first, then pitch (x), then yaw (y)
    glm::vec3 scale{1};
    Mesh mesh{};
    std::list<Node> children{};  // a list, so that references to parts stay good while others are added

    Node& Add(Node child);
    void AddPoint(const std::string& pointName, glm::vec3 at, glm::vec3 turned = glm::vec3(0));
    void AddPoints(const std::string& pointName, glm::vec3 right);  // "<name>Left" and "<name>Right"
    glm::mat4 Matrix() const;
    Mesh Merged() const;        // the meshes of this node and all below it, in its parent's coordinates
    void Resize(float factor);  // also resizes all nodes below; places and meshes change, `scale` stays
};

// A turned, scaled and moved place, for Mesh::Add.
glm::mat4 Placed(glm::vec3 pos, glm::vec3 euler = glm::vec3(0), glm::vec3 scale = glm::vec3(1));

size_t CountTriangles(const Node& root);

// Writes a glTF binary. Colours go to COLOR_0 as painted; its alpha is 1 - glow.
void SaveModel(const std::filesystem::path& file, const Node& root);

}  // namespace Art
