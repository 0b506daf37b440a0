// Sheet "Effects": what particles are made of. White or grey, so that a system can give any colour.
// What flies or points, flies or points upwards.
#include <cmath>

#include "Drawing.hpp"
#include "Sheets.hpp"

namespace Art {

namespace {

using glm::vec2;

float Power(float value, float exponent) { return std::pow(std::clamp(value, 0.f, 1.f), exponent); }

// The same number between 0 and 1 for the same point of a grid, and everything between smooth.
float Noise(vec2 p) {
    auto at = [](int x, int y) {
        uint32_t n = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u;
        n = (n ^ (n >> 13)) * 1274126177u;
        return float((n ^ (n >> 16)) & 0xffff) / 65535;
    };
    vec2 cell = glm::floor(p), t = p - cell;
    t = t * t * (3.f - 2.f * t);
    int x = int(cell.x), y = int(cell.y);
    return glm::mix(glm::mix(at(x, y), at(x + 1, y), t.x), glm::mix(at(x, y + 1), at(x + 1, y + 1), t.x), t.y);
}

float Clouds(vec2 p) { return (Noise(p) * 4 + Noise(p * 2.1f + 7.f) * 2 + Noise(p * 4.3f + 3.f)) / 7; }

Picture White(int width, int height, const std::function<float(vec2)>& alpha) {
    return Drawing(width, height).Shade([&](vec2 p) { return Colour{1, 1, 1, std::clamp(alpha(p), 0.f, 1.f)}; }).Develop();
}
Picture White(int size, const std::function<float(vec2)>& alpha) { return White(size, size, alpha); }

Picture Shape(int size, const Field& field) { return Drawing(size).Fill(field, {}).Develop(); }

// Rays of all lengths, for explosions and hits.
float Flash(vec2 p) {
    float light = Power(1 - glm::length(p) * 2.2f, 1.2f) * 1.5f;
    for (int i = 0; i < 11; i++) {
        float angle = 0.571f * (float(i) + 0.6f * Noise({float(i), 40})), length = 0.5f + 0.48f * Noise({float(i), 50});
        vec2 way{std::cos(angle), std::sin(angle)};
        float along = glm::dot(p, way) / length, across = std::abs(p.x * way.y - p.y * way.x);
        if (along > 0 && along < 1) light = std::max(light, 1.4f * Power(1 - along, 0.7f) * Power(1 - across / (0.13f * (1 - along) + 0.015f), 1));
    }
    return light;
}

void AddLights(Sheet& sheet) {
    sheet.Add("dot", White(64, [](vec2 p) { return Power(1 - glm::length(p), 2); }));
    sheet.Add("disc", Shape(64, Disc(0.94f)));
    sheet.Add("spark", White(32, [](vec2 p) { return 1.6f * Power(1 - glm::length(p), 1.4f); }));
    sheet.Add("streak", White(16, 64, [](vec2 p) {  // a spark in flight: round head, thin tail
                  float along = (p.y + 4) / 8, width = 0.15f + 0.8f * Power(along, 1.5f);
                  return Power(1 - std::abs(p.x) / width, 1.2f) * Power(along, 0.8f) * Smooth(1, 0.86f, along) * 1.5f;
              }));
    sheet.Add("ring", White(128, [](vec2 p) { return Power(1 - std::abs(glm::length(p) - 0.82f) / 0.15f, 1.5f); }));
    sheet.Add("shock_ring", White(128, [](vec2 p) {  // sharp outside, fading inwards
                  float r = glm::length(p);
                  return Smooth(0.97f, 0.92f, r) * Power((r - 0.35f) / 0.6f, 3);
              }));
    sheet.Add("shock_front", White(128, [](vec2 p) {  // a thin one that flies upwards
                  float r = glm::length(p);
                  return Smooth(0.97f, 0.93f, r) * Smooth(0.82f, 0.92f, r) * Smooth(0.3f, 0.8f, p.y / std::max(r, 0.01f));
              }));
    sheet.Add("flare", White(128, [](vec2 p) {
                  vec2 a = glm::abs(p);
                  float rays = 0.02f / (a.x + 0.012f) * Power(1 - a.y, 3) + 0.02f / (a.y + 0.012f) * Power(1 - a.x, 3);
                  return rays * Power(1 - glm::length(p), 0.8f) + Power(1 - glm::length(p) * 2.2f, 2);
              }));
    sheet.Add("flash", White(128, Flash));
    sheet.Add("muzzle", White(64, 128, [](vec2 p) {  // grows out of a gun below
                  float along = (p.y + 1.9f) / 3.7f, width = 0.85f * Power(along * 2.6f, 0.6f) * Power(1 - along, 0.8f);
                  float side = 0.8f * Power(1 - std::abs(p.y + 1.35f - std::abs(p.x) * 0.5f) / 0.3f, 1.5f) * Power(1 - std::abs(p.x), 1);
                  return along < 0 ? 0 : std::max(1.5f * Power(1 - std::abs(p.x) / std::max(width, 0.01f), 0.9f), side);
              }));
}

// A puff is a heap of balls, lit from the upper left in three tones like the facets of the models.
Picture Puff(int seed) {
    auto chance = [&](int i, int what) { return Noise({float(i * 7 + what), float(seed * 13 + what)}); };
    std::vector<glm::vec3> balls;
    for (int i = 0; i < 14; i++) {
        bool core = i < 4;
        float size = core ? 0.46f + 0.1f * chance(i, 0) : 0.24f + 0.12f * chance(i, 0), angle = 6.283f * (float(i) * (core ? 0.25f : 0.1f) + chance(i, 1) * 0.15f);
        float away = core ? 0.25f : 0.52f + 0.1f * chance(i, 2);
        balls.push_back({std::cos(angle) * away, std::sin(angle) * away, size});
    }
    return Drawing(96)
        .Shade([&](vec2 p) {
            float highest = 0, edge = 1;
            glm::vec3 normal{0, 0, 1};
            for (const glm::vec3& ball : balls) {
                vec2 away = (p - vec2(ball)) / ball.z;
                edge = std::min(edge, (glm::length(away) - 1) * ball.z);
                float height = ball.z * std::sqrt(std::max(0.f, 1 - glm::dot(away, away)));
                if (height > highest) highest = height, normal = {away, height / ball.z};
            }
            normal = glm::normalize(normal + glm::vec3(p * 1.2f, 0.6f));  // the heap as a whole is round, too
            float light = glm::dot(normal, glm::normalize(glm::vec3(-0.55f, 0.7f, 0.6f)));
            float tone = 0.66f + 0.18f * Smooth(0.1f, 0.3f, light) + 0.16f * Smooth(0.55f, 0.75f, light);
            return Colour::Grey(tone, Smooth(0, -0.2f, edge));
        })
        .Develop();
}

void AddSmoke(Sheet& sheet) {
    for (int i = 1; i <= 4; i++) sheet.Add("smoke_" + std::to_string(i), Puff(i));
    sheet.Add("haze", White(128, [](vec2 p) {  // smoke without a shape
                  return Power(1 - glm::length(p) - 0.35f * (Clouds(p * 1.7f + 11.f) - 0.5f), 1.3f) * (0.5f + Clouds(p * 3.f + 5.f));
              }));
    sheet.Add("flame", White(64, 128, [](vec2 p) {  // an engine's, its nozzle above
                  float along = (1.9f - p.y) / 3.7f, width = 0.8f * Power(along * 6, 0.5f) * Power(1 - along, 0.7f);
                  return along < 0 ? 0 : 1.4f * Power(1 - std::abs(p.x) / std::max(width, 0.01f), 1.2f) * Power(1 - along, 0.6f);
              }));
    sheet.Add("cloud", White(256, 96, [](vec2 p) {
                  float wisps = Clouds({p.x * 0.9f + 4, p.y * 2.2f + 1.2f * Clouds({p.x, p.y + 9})});
                  return Power(1 - glm::length(vec2(p.x / 2.6f, p.y)), 1) * (0.25f + 1.5f * Smooth(0.3f, 0.8f, wisps));
              }));
}

// A splinter with facets.
Picture Shard(const Outline& outline, vec2 ridge) {
    Drawing drawing(48);
    for (size_t i = 0; i < outline.size(); i++) {
        vec2 a = outline[i], b = outline[(i + 1) % outline.size()], out = glm::normalize(vec2(b.y - a.y, a.x - b.x));
        float light = 0.68f + 0.32f * glm::dot(out, glm::normalize(vec2(-0.6f, 0.8f)));
        drawing.Fill(Rounded(Polygon({a, b, ridge}), 0.015f), Colour::Grey(light));
    }
    return drawing.Develop();
}

// Broken ground, seen from above: cracks run outwards and fork, thinner and thinner.
Picture Crack() {
    Field cracks = Polygon({{-0.12f, -0.06f}, {0.02f, -0.13f}, {0.13f, 0.03f}, {0, 0.12f}});
    const auto chance = [](int i, int what) { return Noise({float(i) * 3.7f, 20 + float(what) * 5.3f}) - 0.5f; };
    const auto run = [&](vec2 from, float angle, float length, float width, int seed) {
        for (int step = 0; step < 3; step++) {
            angle += 1.3f * chance(seed, step);
            const vec2 to = from + length / 3 * vec2(std::cos(angle), std::sin(angle)), side = width * vec2(-std::sin(angle), std::cos(angle));
            width *= 0.55f;
            cracks = Joined(cracks, Polygon({from - side, to - side * 0.5f, to + side * 0.5f, from + side}));
            from = to;
        }
    };
    for (int i = 0; i < 7; i++) {
        const float angle = 0.9f * float(i) + 0.4f * chance(i, 7), length = 0.72f + 0.4f * chance(i, 8);
        run({0, 0}, angle, length, 0.075f, i);
        run(length * 0.4f * vec2(std::cos(angle), std::sin(angle)), angle + (i % 2 ? 0.7f : -0.7f), 0.36f, 0.035f, i + 10);
    }
    return Shape(128, cracks);
}

void AddDebris(Sheet& sheet) {
    sheet.Add("crack", Crack());
    sheet.Add("shard_1", Shard({{-0.2f, -0.9f}, {0.55f, -0.3f}, {0.25f, 0.85f}, {-0.5f, 0.2f}}, {0.05f, 0}));
    sheet.Add("shard_2", Shard({{-0.85f, -0.45f}, {0.8f, -0.55f}, {0.1f, 0.75f}}, {0, -0.15f}));
    sheet.Add("shard_3", Shard({{-0.6f, -0.6f}, {0.35f, -0.75f}, {0.85f, 0.1f}, {0.2f, 0.7f}, {-0.75f, 0.45f}}, {-0.1f, 0.1f}));
    sheet.Add("shard_4", Shard({{-0.25f, -0.95f}, {0.25f, -0.7f}, {0.2f, 0.95f}, {-0.15f, 0.8f}}, {0, 0}));
}

// Both ends are in the middle of their edge, so that pieces can be joined.
Picture Lightning(int seed) {
    Outline way{{0, -2}};
    for (int i = 1; i < 8; i++) way.push_back({1.1f * (Noise({float(i) * 1.7f, float(seed) * 9 + 0.3f}) - 0.5f), -2 + 0.5f * float(i)});
    way.push_back({0, 2});
    Field line = Capsule(way[0], way[1], 0.03f);
    for (size_t i = 1; i + 1 < way.size(); i++) line = Joined(line, Capsule(way[i], way[i + 1], 0.03f));
    return White(64, 128, [=](vec2 p) { return std::max(Power(1 - line(p) / 0.08f, 1), 0.55f * Power(1 - line(p) / 0.4f, 2)); });
}

void AddLines(Sheet& sheet) {
    sheet.Add("lightning_1", Lightning(1));
    sheet.Add("lightning_2", Lightning(2));
    sheet.Add("beam", White(64, [](vec2 p) { return std::max(Smooth(0.5f, 0.3f, std::abs(p.x)), 0.6f * Power(1 - std::abs(p.x), 2)); }));
    sheet.Add("beam_end", White(64, [](vec2 p) {
                  float r = p.y > 0 ? glm::length(p) : std::abs(p.x);
                  return std::max(Smooth(0.5f, 0.3f, r), 0.6f * Power(1 - r, 2));
              }));
    sheet.Add("line", White(16, [](vec2 p) { return Smooth(1, 0.5f, std::abs(p.x)); }));
    // Where a laser will burn: slanted stripes that repeat upwards, with firm edges.
    sheet.Add("warning_stripe", White(64, [](vec2 p) {
                  float slant = (p.x + p.y) / 1.f;
                  float stripe = Smooth(0.03f, -0.03f, std::abs(slant - 2 * std::round(slant / 2)) - 0.5f);
                  float edge = Smooth(0.84f, 0.88f, std::abs(p.x)) * Smooth(1, 0.96f, std::abs(p.x));
                  return std::max(0.5f * stripe * Smooth(0.88f, 0.84f, std::abs(p.x)), edge);
              }));
    sheet.Add("rain", White(8, 64, [](vec2 p) { return 0.8f * Smooth(-8, 6, p.y) * Smooth(8, 7, p.y) * Smooth(0.7f, 0.1f, std::abs(p.x)); }));
}

Picture Snowflake() {
    Field flake = Disc(0.1f);
    for (int i = 0; i < 6; i++) {
        float turn = 60.f * float(i);
        flake = Joined(flake, Turned(Capsule({0, 0}, {0, 0.85f}, 0.055f), turn));
        flake = Joined(flake, Turned(Joined(Capsule({0, 0.5f}, {0.24f, 0.72f}, 0.045f), Capsule({0, 0.5f}, {-0.24f, 0.72f}, 0.045f)), turn));
    }
    return Shape(48, flake);
}

void AddSigns(Sheet& sheet) {
    sheet.Add("chevron", Shape(64, Rounded(Polygon(Moved(Scaled(Chevron(), 0.95f, 0.95f), {0, 0.1f})), 0.05f)));
    sheet.Add("arrow_up", Shape(64, Rounded(Polygon(Scaled(Arrow(), 0.85f, 0.85f)), 0.08f)));
    sheet.Add("cross", Shape(64, Rounded(Polygon(Scaled(Cross(0.6f), 0.75f, 0.75f)), 0.1f)));
    sheet.Add("heart", Shape(64, Rounded(Polygon(Scaled(Heart(), 0.82f, 0.82f)), 0.08f)));
    sheet.Add("star", Shape(64, Rounded(Polygon(Star(5, 0.85f, 0.42f)), 0.06f)));
    sheet.Add("snowflake", Snowflake());
    sheet.Add("snow", White(16, [](vec2 p) { return 1.5f * Power(1 - glm::length(p), 0.8f); }));
    sheet.Add("leaf", Shape(32, Turned(Lens(0.36f, 0.9f), -30)));
}

// A coin that turns about its upright axis, in eight pictures for half a turn.
Picture Coin(int frame) {
    float angle = glm::radians(22.5f * float(frame)), face = std::cos(angle), thick = 0.24f * std::sin(angle);
    auto shape = [=](vec2 p, float shift, float radius) {
        return (glm::length(vec2((p.x - shift) / std::max(std::abs(face), 0.04f), p.y)) - radius) * std::max(std::abs(face), 0.2f);
    };
    Field back = [=](vec2 p) { return shape(p, thick / 2, 0.86f); }, front = [=](vec2 p) { return shape(p, -thick / 2, 0.86f); };
    Field between = [=](vec2 p) { return std::max(std::abs(p.x) - thick / 2, std::abs(p.y) - 0.86f); };
    Field inner = [=](vec2 p) { return shape(p, -thick / 2, 0.64f); };
    Field star = [=, sign = Polygon(Star(5, 0.46f, 0.21f))](vec2 p) {
        return sign({(p.x + thick / 2) / std::max(std::abs(face), 0.04f), p.y}) * std::max(std::abs(face), 0.2f);
    };
    float shine = 0.82f + 0.18f * std::cos(2 * angle + 0.6f);
    return Drawing(64)
        .Fill(Joined(Joined(back, front), between), Colour::Grey(0.5f))
        .Fill(front, Colour::Grey(shine))
        .Fill(inner, Colour::Grey(shine * 0.78f))
        .Fill(star, Colour::Grey(std::min(1.f, shine * 1.1f)))
        .Develop();
}

}  // namespace

void DrawParticles(Sheet& sheet) {
    AddLights(sheet);
    AddSmoke(sheet);
    AddDebris(sheet);
    AddLines(sheet);
    AddSigns(sheet);
    for (int i = 0; i < 8; i++) sheet.Add("coin_" + std::to_string(i + 1), Coin(i));
}

}  // namespace Art
