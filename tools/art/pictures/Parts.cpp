#include "Parts.hpp"

namespace Art {

void AddIcons(Sheet& sheet, const std::vector<Icon>& icons) {
    for (const Icon& icon : icons) sheet.Add(icon.name, Portrait(icon.solid, icon.look));
}

Solid Emblem(const Outline& outline, float size, Paint paint, float thickness) {
    return Plate(Scaled(outline, size, size), thickness, std::min(thickness / 3, size * 0.12f), paint, Darker(paint));
}

Solid Coin(Paint metal, const Outline& relief, Paint reliefPaint) {
    Solid coin = Plate(Regular(12, 1, 15), 0.36f, 0.1f, Darker(metal, 0.18f), metal);
    coin.Add(Torus(0.9f, 0.11f, metal, 12), {.at = {0, 0, 0.16f}, .turn = {0, 0, 15}});
    return coin.Add(Emblem(relief, 0.6f, reliefPaint), {.at = {0, 0, 0.22f}});
}

Solid Padlock(Paint body) {
    Solid lock = Box({1.5f, 1.15f, 0.6f}, 0.14f, body, Darker(body, 0.2f));
    Solid shackle = Torus(0.46f, 0.13f, kSteel, 14);
    lock.Add(shackle, {.at = {0, 0.72f, 0}, .scale = {1, 1.25f, 1}});
    lock.Add(Plate(Regular(8, 0.19f), 0.1f, 0.02f, kBlack, kBlack), {.at = {0, 0.08f, 0.3f}});
    return lock.Add(Box({0.16f, 0.42f, 0.1f}, 0.02f, kBlack), {.at = {0, -0.16f, 0.3f}});
}

Solid Key(Paint metal, int teeth, const Outline& bow, Paint stone) {
    Solid key = Box({0.26f, 1.7f, 0.26f}, 0.06f, metal);
    for (int i = 0; i < teeth; i++) key.Add(Box({0.5f, 0.2f, 0.2f}, 0.04f, metal), {.at = {0.3f, -0.78f + 0.32f * float(i), 0}});
    key.Add(Plate(Scaled(bow, 0.72f, 0.72f), 0.3f, 0.08f, metal, Darker(metal)), {.at = {0, 1.15f, 0}});
    return key.Add(Pyramid(Scaled(bow, 0.4f, 0.4f), 0.16f, 0.1f, stone, stone), {.at = {0, 1.15f, 0.14f}});
}

Solid Missile(Paint hull, Paint accent, float radius, int fins) {
    float r = radius;
    Solid missile = Lathe({{r * 0.8f, -1.6f, kDark}, {r, -1.35f, hull}, {r * 1.04f, 0.45f, accent}, {r, 0.68f, hull}, {r * 0.8f, 1.05f, accent}, {r * 0.08f, 1.6f, accent}}, 8);
    Solid fin = Plate({{r * 0.8f, -1.5f}, {r + 0.55f, -1.72f}, {r + 0.55f, -1.3f}, {r * 0.8f, -0.6f}}, 0.09f, 0.02f, accent, accent);
    for (int i = 0; i < fins; i++) missile.Add(fin, {.turn = {0, 360 * float(i) / float(fins) + 28, 0}});
    return missile;
}

Solid Jet(Paint hull, Paint accent) {
    Solid jet = Lathe({{0.2f, -0.95f, kDark}, {0.26f, -0.8f, hull}, {0.3f, 0.1f, hull}, {0.2f, 0.7f, accent}, {0.02f, 1.3f, accent}}, 8);
    Outline wing = {{0.1f, -0.75f}, {1.25f, -0.85f}, {1.3f, -0.6f}, {0.2f, 0.35f}};
    jet.AddMirrored(Plate(wing, 0.14f, 0.05f, hull, Darker(hull)), {});
    jet.AddMirrored(Plate({{0.62f, -0.83f}, {0.92f, -0.86f}, {0.92f, -0.34f}, {0.62f, -0.08f}}, 0.2f, 0.02f, accent, accent), {});
    jet.AddMirrored(Plate({{0, -0.2f}, {0.5f, -0.1f}, {0.5f, 0.2f}, {0, 0.5f}}, 0.07f, 0.02f, accent, accent), {.at = {0.28f, -0.85f, 0.1f}, .turn = {0, -70, 0}});
    return jet.Add(Ball(0.17f, kCyan, 8), {.at = {0, 0.3f, 0.2f}, .scale = {1, 2, 1}});
}

Solid Card(Paint face, Paint border) {
    Solid card = Plate(Rectangle(1.5f, 2, 0.16f), 0.14f, 0.05f, border, Darker(border));
    return card.Add(Plate(Rectangle(1.22f, 1.72f, 0.1f), 0.1f, 0.02f, face, face), {.at = {0, 0, 0.06f}});
}

}  // namespace Art
