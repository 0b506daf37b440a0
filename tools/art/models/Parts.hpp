// The colours and the small things that all aircraft share: canopies, barrels, engines, pods.
#pragma once
#include <string_view>

#include "Model.hpp"

namespace Art {

// The colours of one model: a hull in three tones, one accent, dark belly and intakes, and lamps.
// A pattern has one letter for each part; the last letter holds for all parts that follow:
// l light, m middle and s shaded hull, a accent, d dark, g glass, o lamp.
struct Livery {
    Paint hull, accent, dark, glass, lamp;

    Paint Tone(char letter) const;
    Painter Body(std::string_view pattern) const;  // for lofts
    Painter Wing(std::string_view pattern) const;  // for wings and sweeps: a tone darker in front of the ridge
    // For slabs and boxes: a light top, an edge in between, darker flanks.
    Painter Plate(Paint top) const;
    Painter Plate() const { return Plate(hull); }
};

struct Engine {
    glm::vec3 at{0};  // the end of the nozzle
    float radius = .1f, length = .8f;
};

void AddCanopy(Mesh& mesh, const Livery& livery, glm::vec3 middle, float length, float width, float height);
void AddBarrel(Mesh& mesh, const Livery& livery, glm::vec3 muzzle, float length, float radius);
void AddEngine(Mesh& mesh, const Livery& livery, const Engine& engine);
void AddLamp(Mesh& mesh, Paint lamp, glm::vec3 at, float length, float width, float height = .02f);

// Builds a mesh by a function: AddMirrored(Built([&](Mesh& right) { ... })).
template <class Build>
Mesh Built(Build build) {
    Mesh mesh;
    build(mesh);
    return mesh;
}
// What the function builds on the right side appears on the left side too.
template <class Build>
void AddBoth(Mesh& mesh, Build build) {
    mesh.AddMirrored(Built(build));
}

// A pair of parts "<name>Left" and "<name>Right". `right` is built about its pivot.
void AddPair(Node& root, const std::string& name, glm::vec3 pivot, const Mesh& right, glm::vec3 euler = glm::vec3(0));

// What is left of a broken part: charred, crumpled, and torn off at `reach` from its pivot, with embers at the tear.
Mesh Wrecked(const Mesh& part, float reach);

// Parts that break off: each with its "<name>Wreck" beside it.
void AddBreakable(Node& root, const std::string& name, glm::vec3 pivot, const Mesh& mesh, float reach);
void AddBreakablePair(Node& root, const std::string& name, glm::vec3 pivot, const Mesh& right, float reach);
// One part "Wreck" that takes the place of the whole model.
void AddWreck(Node& root, float reach);

}  // namespace Art
