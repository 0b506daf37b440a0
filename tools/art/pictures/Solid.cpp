#include "Solid.hpp"

#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace Art {

using glm::vec3;

namespace {

glm::mat4 Matrix(const Pose& pose) {
    glm::mat4 matrix = glm::translate(glm::mat4(1), pose.at);
    matrix = glm::rotate(matrix, glm::radians(pose.turn.z), vec3(0, 0, 1));
    matrix = glm::rotate(matrix, glm::radians(pose.turn.y), vec3(0, 1, 0));
    matrix = glm::rotate(matrix, glm::radians(pose.turn.x), vec3(1, 0, 0));
    return glm::scale(matrix, pose.scale);
}

vec3 OnRing(float radius, float height, float turns) {
    float angle = turns * 2 * glm::pi<float>();
    return {std::sin(angle) * radius, height, std::cos(angle) * radius};
}

vec3 At(glm::vec2 point, float z) { return {point.x, point.y, z}; }

// The corners lie anticlockwise when seen from outside.
void Triangle(Solid& solid, vec3 a, vec3 b, vec3 c, Paint paint) {
    vec3 outward = glm::cross(b - a, c - a);
    if (glm::length(outward) < 1e-7f) return;
    solid.middle = (a + b + c) / 3.0f - glm::normalize(outward);
    solid.Tri(a, b, c, paint);
}

void Quad(Solid& solid, vec3 a, vec3 b, vec3 c, vec3 d, Paint paint) {
    Triangle(solid, a, b, c, paint);
    Triangle(solid, a, c, d, paint);
}

}  // namespace

Paint Darker(Paint paint, float amount) { return Mix(paint, Rgb(0x101826), amount); }
Paint Lighter(Paint paint, float amount) { return Mix(paint, Rgb(0xffffff), amount); }

Solid& Solid::Add(const Mesh& part, const Pose& pose) {
    Mesh::Add(part, Matrix(pose));
    return *this;
}

Solid& Solid::AddMirrored(const Mesh& part, const Pose& pose) {
    Solid placed;
    placed.Add(part, pose);
    Mesh::AddMirrored(placed);
    return *this;
}

Solid Lathe(const std::vector<Hoop>& rings, int sides, float turnDegrees) {
    Solid solid;
    for (int i = 0; i < sides; i++) {
        float from = (float(i) - 0.5f) / float(sides) + turnDegrees / 360, to = from + 1.0f / float(sides);
        const Hoop &bottom = rings.front(), &top = rings.back();
        Triangle(solid, vec3(0, bottom.height, 0), OnRing(bottom.radius, bottom.height, to), OnRing(bottom.radius, bottom.height, from), bottom.paint);
        Triangle(solid, vec3(0, top.height, 0), OnRing(top.radius, top.height, from), OnRing(top.radius, top.height, to), top.paint);
        for (size_t k = 0; k + 1 < rings.size(); k++) {
            const Hoop &low = rings[k], &high = rings[k + 1];
            Quad(solid, OnRing(low.radius, low.height, from), OnRing(low.radius, low.height, to), OnRing(high.radius, high.height, to),
                 OnRing(high.radius, high.height, from), low.paint);
        }
    }
    return solid;
}

Solid Plate(const Outline& outline, float thickness, float bevel, Paint face, Paint side) {
    Solid solid;
    Outline inner = bevel > 0 ? Inset(outline, bevel) : outline;
    float front = thickness / 2, edge = std::max(front - bevel, 0.0f);
    for (const auto& [a, b, c] : Triangles(inner)) {
        Triangle(solid, At(inner[a], front), At(inner[b], front), At(inner[c], front), face);
        Triangle(solid, At(inner[c], -front), At(inner[b], -front), At(inner[a], -front), face);
    }
    for (size_t i = 0; i < outline.size(); i++) {
        size_t next = (i + 1) % outline.size();
        Quad(solid, At(outline[i], edge), At(outline[next], edge), At(inner[next], front), At(inner[i], front), face);
        Quad(solid, At(outline[next], -edge), At(outline[i], -edge), At(inner[i], -front), At(inner[next], -front), face);
        Quad(solid, At(outline[i], -edge), At(outline[next], -edge), At(outline[next], edge), At(outline[i], edge), side);
    }
    return solid;
}

Solid Pyramid(const Outline& outline, float height, float thickness, Paint face, Paint side) {
    Solid solid;
    float edge = thickness / 2;
    for (size_t i = 0; i < outline.size(); i++) {
        glm::vec2 a = outline[i], b = outline[(i + 1) % outline.size()];
        Triangle(solid, At(a, edge), At(b, edge), vec3(0, 0, edge + height), face);
        Triangle(solid, At(b, -edge), At(a, -edge), vec3(0, 0, -edge - height), face);
        Quad(solid, At(a, -edge), At(b, -edge), At(b, edge), At(a, edge), side);
    }
    return solid;
}

Solid Box(vec3 size, float bevel, Paint paint, Paint side) { return Plate(Rectangle(size.x, size.y, bevel), size.z, bevel, paint, side); }
Solid Box(vec3 size, float bevel, Paint paint) { return Box(size, bevel, paint, paint); }

Solid Ball(float radius, Paint paint, int sides) {
    std::vector<Hoop> rings;
    int steps = std::max(sides / 2, 3);
    for (int i = 0; i <= steps; i++) {
        float angle = glm::pi<float>() * (float(i) / float(steps) - 0.5f);
        rings.push_back({std::cos(angle) * radius, std::sin(angle) * radius, paint});
    }
    return Lathe(rings, sides);
}

Solid Tube(float radius, float length, Paint paint, int sides) { return Lathe({{radius, -length / 2, paint}, {radius, length / 2, paint}}, sides); }

Solid Torus(float radius, float thickness, Paint paint, int sides) {
    Solid solid;
    auto corner = [&](int i, int k) {
        float around = 2 * glm::pi<float>() * float(i) / float(sides), section = 2 * glm::pi<float>() * float(k) / 6;
        float r = radius + std::cos(section) * thickness;
        return vec3(std::cos(around) * r, std::sin(around) * r, std::sin(section) * thickness);
    };
    for (int i = 0; i < sides; i++) {
        for (int k = 0; k < 6; k++) Quad(solid, corner(i, k), corner(i + 1, k), corner(i + 1, k + 1), corner(i, k + 1), paint);
    }
    return solid;
}

}  // namespace Art
