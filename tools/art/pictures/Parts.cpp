#include "Parts.hpp"

#include <algorithm>

#include "Canvas.hpp"

namespace Art {

void AddIcons(Sheet& sheet, const std::vector<Icon>& icons) {
    for (const Icon& icon : icons) sheet.Add(icon.name, Portrait(icon.solid, icon.look));
}

Picture WithMark(const Picture& icon, const Picture& mark, float scale) {
    Canvas canvas(icon.width, icon.height);
    float side = float(icon.width), part = side * scale;
    canvas.Draw(icon, {side / 2, side / 2}).Draw(mark, {side - part / 2, part / 2}, part / float(mark.width));
    return canvas.Develop();
}

Picture Greyed(Picture picture, float brightness) {
    for (Pixel& pixel : picture.pixels) {
        float grey = (0.3f * float(pixel.r) + 0.55f * float(pixel.g) + 0.15f * float(pixel.b)) * brightness;
        pixel = {uint8_t(grey * 0.92f), uint8_t(grey * 0.97f), uint8_t(grey), pixel.a};
    }
    return picture;
}

Picture Trimmed(const Picture& picture) {
    int left = picture.width, right = -1, top = picture.height, bottom = -1;
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            if (picture.At(x, y).a) left = std::min(left, x), right = std::max(right, x), top = std::min(top, y), bottom = std::max(bottom, y);
        }
    }
    Picture trimmed(right - left + 1, bottom - top + 1);
    for (int y = 0; y < trimmed.height; y++) {
        for (int x = 0; x < trimmed.width; x++) trimmed.At(x, y) = picture.At(left + x, top + y);
    }
    return trimmed;
}

Solid Emblem(const Outline& outline, float size, Paint paint, float thickness) {
    return Plate(Scaled(outline, size, size), thickness, std::min(thickness / 3, size * 0.12f), paint, Darker(paint));
}

Solid Cut(float width, float height, Paint paint, int sides) {
    float r = width / 2;
    return Lathe({{0.02f, -height * 0.62f, paint}, {r, height * 0.08f, paint}, {r, height * 0.14f, paint}, {r * 0.58f, height * 0.38f, Lighter(paint, 0.25f)}}, sides);
}

Solid Battery(Paint cell) {
    Solid battery = Lathe(
        {{0.5f, -0.9f, kDark}, {0.6f, -0.85f, kIron}, {0.6f, -0.6f, cell}, {0.6f, 0.6f, kIron}, {0.6f, 0.85f, kIron}, {0.25f, 0.9f, kSteel}, {0.25f, 1.1f, kSteel}}, 10);
    return battery.Add(Emblem(Bolt(), 0.52f, kGoldLight, 0.2f), {.at = {0, 0, 0.62f}});
}

Solid Sword(Paint blade, Paint grip) {
    Solid sword = Pyramid({{0.24f, -0.4f}, {0.3f, 1}, {0, 1.6f}, {-0.3f, 1}, {-0.24f, -0.4f}}, 0.14f, 0.06f, blade, blade);
    sword.Add(Box({1.1f, 0.2f, 0.3f}, 0.06f, grip), {.at = {0, -0.45f, 0}}).Add(Box({0.2f, 0.6f, 0.2f}, 0.05f, kDark), {.at = {0, -0.8f, 0}});
    return sword.Add(Ball(0.17f, grip, 6), {.at = {0, -1.15f, 0}});
}

Solid Magnet() {
    Solid magnet = Plate(Arch(0.48f, 6), 0.5f, 0.08f, kRed, Darker(kRed));
    for (float side : {-0.74f, 0.74f}) magnet.Add(Box({0.56f, 0.42f, 0.54f}, 0.07f, kWhite), {.at = {side, -0.8f, 0}});
    return magnet;
}

Solid Skull(Paint bone) {
    Solid skull = Plate(Scaled(Regular(10, 1), 0.85f, 0.78f), 0.9f, 0.22f, bone, Darker(bone, 0.2f));
    skull.Add(Box({0.86f, 0.5f, 0.7f}, 0.1f, bone), {.at = {0, -0.78f, 0}});
    for (float side : {-1.0f, 1.0f})
        skull.Add(Plate(Regular(6, 0.23f), 0.1f, 0, kBlack, kBlack), {.at = {side * 0.34f, -0.05f, 0.45f}})
            .Add(Box({0.08f, 0.26f, 0.1f}, 0, kBlack), {.at = {side * 0.14f, -0.86f, 0.34f}});
    return skull.Add(Plate(Regular(3, 0.12f), 0.1f, 0, kBlack, kBlack), {.at = {0, -0.4f, 0.45f}});
}

Solid Bullet(Paint glow) {
    return Lathe({{0.02f, -1.5f, glow}, {0.3f, -0.5f, Lighter(glow, 0.5f)}, {0.36f, 0.45f, Rgb(0xffffff, 1)}, {0.24f, 0.85f, Rgb(0xffffff, 1)}, {0.03f, 1.1f, glow}}, 8);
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
    Solid missile =
        Lathe({{r * 0.8f, -1.6f, kDark}, {r, -1.35f, hull}, {r * 1.04f, 0.45f, accent}, {r, 0.68f, hull}, {r * 0.8f, 1.05f, accent}, {r * 0.08f, 1.6f, accent}}, 8);
    Solid fin = Plate({{r * 0.8f, -1.5f}, {r + 0.55f, -1.72f}, {r + 0.55f, -1.3f}, {r * 0.8f, -0.6f}}, 0.09f, 0.02f, accent, accent);
    for (int i = 0; i < fins; i++) missile.Add(fin, {.turn = {0, 360 * float(i) / float(fins) + 28, 0}});
    return missile;
}

Solid Card(Paint face, Paint border) {
    Solid card = Plate(Rectangle(1.5f, 2, 0.16f), 0.14f, 0.05f, border, Darker(border));
    return card.Add(Plate(Rectangle(1.22f, 1.72f, 0.1f), 0.1f, 0.02f, face, face), {.at = {0, 0, 0.06f}});
}

Solid Heap(const Solid& thing, int count, float spacing) {
    Solid heap;
    int row = 1;
    while (row * (row + 1) / 2 < count) row++;
    for (int level = 0, left = count; row > 0 && left > 0; level++, row--) {
        for (int i = 0; i < row && left > 0; i++, left--) {
            float x = (float(i) - float(row - 1) / 2) * spacing, z = 0.35f * spacing * float((i + level) % 2) - 0.3f * spacing * float(level);
            heap.Add(thing, {.at = {x, float(level) * spacing * 0.62f, z}, .turn = {0, 40 * float(i + level), 12 * float((i * 7 + level * 3) % 5 - 2)}});
        }
    }
    return heap;
}

}  // namespace Art
