// The four shape languages of the enemy: colours and typical pieces. Small aircraft and bosses of a family share them.
#pragma once
#include "Parts.hpp"

namespace Art {

extern const Livery waspLivery;    // insects with curved claws: plum and amber
extern const Livery hammerLivery;  // flying machinery: brick red and cream
extern const Livery shardLivery;   // floating crystals: jade and lime
extern const Livery patrolLivery;  // matt black plates with thin lit edges: violet

// The night patrol: plates whose cut edge is a light.
Painter EdgedPlate(Paint top, Paint edge = patrolLivery.lamp);

// Wasps
void AddEyes(Mesh& mesh, glm::vec3 right, float length, float width);

// Hammers: round ducts with fans. Blades that shall turn are parts of their own.
void AddDuct(Mesh& mesh, glm::vec3 at, float radius, Paint rim);
Mesh MakeBlades(float radius, int count);
void AddFanPair(Node& root, Mesh& hull, const std::string& name, glm::vec3 right, float radius);
void AddStripes(Mesh& mesh, glm::vec3 from, glm::vec3 step, int count, float length, Paint paint);

// Shards
struct Crystal {
    glm::vec3 from{0}, to{0};  // its two tips
    float width = 0, height = 0;
    float belly = .35f;  // where it is thickest, between the tips
};
void AddCrystal(Mesh& mesh, const Crystal& crystal, bool tipped = true);
void AddHeart(Mesh& mesh, float radius);
glm::vec3 OnCircle(float degrees, float radius, float height = 0);  // 0 is ahead, 90 to the right

}  // namespace Art
