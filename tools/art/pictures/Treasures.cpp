// Sheets "GemsAtlas" and "Chests".
#include "Pictures.hpp"

namespace Art {

namespace {

// As it was found: a dull stone, still half in the rock.
Solid RawGem(const Outline& cut, Paint paint) {
    const Outline rock = {{-0.92f, 0.1f}, {-0.7f, -0.62f}, {0.02f, -0.9f}, {0.78f, -0.6f}, {0.94f, 0.14f}, {0.5f, 0.74f}, {-0.36f, 0.84f}};
    const Paint grey = Rgb(0x7c8294);
    Solid gem = Pyramid(rock, 0.2f, 0.3f, grey, Darker(grey));
    return gem.Add(Pyramid(Scaled(cut, 0.66f, 0.66f), 0.32f, 0.3f, paint, Darker(paint, 0.2f)), {.at = {0.04f, 0.03f, 0.22f}, .turn = {0, 0, 14}});
}

// A gem of a colour and a cut of its own. It grows with its level; from level 3 on it has a setting.
Solid Gem(const Outline& cut, Paint paint, int level) {
    if (level == 1) return RawGem(cut, paint);
    float size = 0.8f + 0.045f * float(level);
    Solid gem;
    Outline girdle = Scaled(cut, size, size), table = Scaled(cut, size * 0.55f, size * 0.55f);
    for (size_t i = 0; i < girdle.size(); i++) {
        size_t next = (i + 1) % girdle.size();
        glm::vec3 a(girdle[i], 0), b(girdle[next], 0), c(table[next], 0.3f), d(table[i], 0.3f);
        gem.middle = {0, 0, -2};
        gem.Quad(a, b, c, d, paint);
        gem.Tri(d, c, {0, 0, 0.34f}, Lighter(paint, 0.2f));
    }
    if (level < 3) return gem;
    const Paint metal = level == 3 ? kSteel : kGold;
    gem.Add(Plate(Scaled(cut, size + 0.16f, size + 0.16f), 0.24f, 0.07f, metal, Darker(metal)), {.at = {0, 0, -0.13f}});
    for (int i = 0; level == 5 && i < 6; i++)
        gem.Add(Pyramid({{-0.16f, 0.8f}, {0.16f, 0.8f}, {0, 1.42f}}, 0, 0.14f, kGold, kGold), {.at = {0, 0, -0.2f}, .turn = {0, 0, 60 * float(i)}});
    return gem;
}

}  // namespace

void DrawGems(Sheet& sheet) {
    const std::pair<Outline, Paint> kinds[] = {{Regular(6), kRed}, {Regular(4), kGold},          {Regular(8, 1, 22.5f), kGreen},
                                               {Drop(), kBlue},    {Regular(3, 1.15f), kPurple}, {Scaled(Rectangle(1.5f, 1.9f, 0.4f), 1, 1), kCyan}};
    for (int kind = 0; kind < 6; kind++) {
        for (int level = 1; level <= 5; level++) {
            std::string name = "gem_" + std::to_string(kind + 1) + "_" + std::to_string(level);
            sheet.Add(name, Portrait(Gem(kinds[kind].first, kinds[kind].second, level), {.size = 192, .turn = {10, -16, 0}, .zoom = 66}));
        }
    }
}

namespace {

struct ChestLook {
    const char* name;
    Paint body, metal;
    Solid lock;  // stands in the middle of the front
    float width = 2.2f;
    float ownWidth = 0;  // on a screen that shows it in its own size
};

Solid Lid(const ChestLook& look) {
    float half = look.width / 2;
    Outline profile = {{-0.75f, 0}, {0.75f, 0}, {0.75f, 0.2f}, {0.45f, 0.56f}, {-0.45f, 0.56f}, {-0.75f, 0.2f}};
    Solid lid;
    lid.Add(Plate(profile, look.width, 0.05f, look.body, look.body), {.turn = {0, 90, 0}});
    for (float side : {-1.0f, 1.0f})  // a little lower than the lid, so that they show on its inside too
        lid.Add(Plate(Scaled(profile, 1.07f, 1.1f), 0.26f, 0.05f, look.metal, look.metal), {.at = {side * (half - 0.17f), -0.02f, 0}, .turn = {0, 90, 0}});
    return lid;
}

Solid Chest(const ChestLook& look, bool open) {
    float half = look.width / 2;
    Solid chest = Box({look.width, 1.05f, 1.5f}, 0.06f, look.body, look.body);
    for (float side : {-1.0f, 1.0f}) chest.Add(Box({0.26f, 1.14f, 1.6f}, 0.05f, look.metal), {.at = {side * (half - 0.17f), 0, 0}});
    chest.Add(Box({look.width + 0.04f, 0.16f, 1.56f}, 0.04f, look.metal), {.at = {0, open ? 0.46f : 0.5f, 0}});
    if (open) {
        chest.Add(Lid(look), {.at = {0, 0.58f, -0.78f}, .turn = {-72, 0, 0}});
        chest.Add(Box({look.width - 0.5f, 0.1f, 1.1f}, 0.02f, kGoldLight), {.at = {0, 0.52f, 0}});
        for (int i = 0; i < 5; i++) chest.Add(Cut(0.5f, 0.5f, i % 2 ? kCyan : kGold, 6), {.at = {(float(i) - 2) * 0.34f, 0.74f, 0.2f - 0.25f * float(i % 2)}});
    } else {
        chest.Add(Lid(look), {.at = {0, 0.56f, 0}});
    }
    return chest.Add(look.lock, {.at = {0, open ? 0.1f : 0.42f, 0.8f}});
}

}  // namespace

Solid TreasureChest(const Solid& content) {
    Solid chest = Chest({"", kPurple, kGold, Solid()}, true);
    return chest.Add(Heap(content, 15, 1.45f), {.at = {0, 0.78f, 0.25f}, .scale = glm::vec3(0.29f)});
}

void DrawChests(Sheet& sheet) {
    auto lock = [](const Outline& sign, Paint plate, Paint stone) {
        Solid solid = Plate(Regular(6, 0.42f, 30), 0.16f, 0.04f, plate, Darker(plate));
        return solid.Add(Pyramid(Scaled(sign, 0.27f, 0.27f), 0.1f, 0.06f, stone, stone), {.at = {0, 0, 0.1f}});
    };
    const ChestLook looks[] = {{"low", Rgb(0x8a5a35), kSteel, lock(Regular(4), kIron, kWhite)},
                               {"high", kRed, kGold, lock(Star(5), kGold, kGoldLight)},
                               {"material", kTeal, kIron, lock(Gear(), kGold, kWhite)},
                               {"fighter", kBlue, kWhite, lock(Jet(), kWhite, kCyan)},
                               {"gem", kPurple, kGold, lock(Regular(6), kGold, kPink)},
                               {"mission", kGreen, kSteel, lock(Regular(4), kSteel, kGold), 1.8f, 128},
                               {"mission_last", kOrange, kGold, lock(Star(5), kRed, kGoldLight), 1.8f, 176}};
    for (const ChestLook& look : looks) {
        // The shop's chests fill half the screen when they are opened; those of the missions stay small.
        const int size = look.width > 2 ? 416 : 224;
        const Look seen{.size = size, .turn = {22, -26, 0}, .rim = 0.016f, .zoom = float(size) * 66 / 224};
        for (const bool isOpen : {false, true}) {
            const std::string name = std::string(look.name) + (isOpen ? "_open" : "_closed");
            sheet.Add(name, Portrait(Chest(look, isOpen), seen));
            if (look.ownWidth > 0) sheet.SetWidth(name, look.ownWidth);
        }
    }
}

}  // namespace Art
