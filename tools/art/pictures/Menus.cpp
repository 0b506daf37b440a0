// The sheets of the screens around the battles: talents, gifts, shops, the main menu, the first lessons and the stage buttons.
#include <algorithm>
#include <cmath>

#include "Canvas.hpp"
#include "Glyphs.hpp"
#include "Pictures.hpp"

namespace Art {

namespace {

const glm::vec3 kFront{10, -20, 0}, kAbove{22, -26, 0};

Solid StarPiece() { return Pyramid(Star(5, 1, 0.5f), 0.36f, 0.3f, kGold, Darker(kGold)); }

// Rows of stars, the lower ones in front, all showing their faces.
Solid StarPile(int rows) {
    Solid pile;
    for (int row = 0; row < rows; row++) {
        for (int i = 0; i <= row; i++)
            pile.Add(StarPiece(),
                     {.at = {(float(i) - float(row) / 2) * 1.4f, -1.05f * float(row), 0.6f * float(row)}, .turn = {0, 0, 12 * float((i * 2 + row) % 3 - 1)}});
    }
    return pile;
}

}  // namespace

namespace {

constexpr int kGlow = 40;

// A rim of light round a card, for templates to tint. It runs over the talents while one is drawn.
Picture LightRim() {
    constexpr int kSize = 120 + 2 * kGlow;
    constexpr float kHalf = 60, kCorner = 34, kRim = 9;
    Picture rim(kSize, kSize);
    for (int y = 0; y < kSize; y++) {
        for (int x = 0; x < kSize; x++) {
            const glm::vec2 off = glm::abs(glm::vec2(float(x), float(y)) + 0.5f - float(kSize) / 2) - kHalf + kCorner;
            const float out = glm::length(glm::max(off, 0.0f)) + std::min(std::max(off.x, off.y), 0.0f) - kCorner;  // how far outside the card
            const float fade = 1 - std::min(std::max(out, -out - kRim) / float(kGlow), 1.0f);
            const float strength = out > -kRim && out < 0 ? 1 : (out > 0 ? 0.85f : 0.6f) * fade * fade;
            rim.At(x, y) = {255, 255, 255, uint8_t(strength * 255)};
        }
    }
    return rim;
}

}  // namespace

void DrawTalents(Sheet& sheet) {
    sheet.Add("light", LightRim(), {90, 90, 90, 90});
    const std::pair<Paint, Paint> ratings[] = {{kSteel, Rgb(0x2b62c4)}, {Rgb(0xc9a2ff), Rgb(0x6a35bd)}, {kGold, Rgb(0xd9701c)}};  // rim and face
    for (int rating = 1; rating <= 3; rating++) {
        const auto [rim, face] = ratings[rating - 1];
        Solid plate = Plate(Regular(6, 1), 0.3f, 0.1f, rim, Darker(rim));
        plate.Add(Plate(Regular(6, 0.84f), 0.12f, 0.04f, face, Darker(face)), {.at = {0, 0, 0.13f}});
        plate.Add(Pyramid(Regular(6, 0.74f), 0.1f, 0.02f, Lighter(face, 0.08f), face), {.at = {0, 0, 0.2f}});
        sheet.Add("Talent_skill_bg" + std::to_string(rating), Portrait(plate, {.size = 240, .turn = {0, 0, 0}, .margin = 0.01f}));
        sheet.Add("Talent_skill_lock" + std::to_string(rating), Portrait(Padlock(rim), {.size = 112, .turn = kFront}));
    }
    Solid emblem = Plate(Regular(6, 1.1f), 0.5f, 0.16f, kGold, Darker(kGold));  // the player's new level stands on it
    emblem.Add(Plate(Regular(6, 0.86f), 0.2f, 0.06f, kBlue, Darker(kBlue)), {.at = {0, 0, 0.24f}});
    emblem.AddMirrored(Plate(Wing(), 0.24f, 0.07f, kWhite, kIron), {.at = {0.8f, 0.25f, -0.12f}, .turn = {0, 0, 14}, .scale = {2, 1.7f, 1}});
    emblem.AddMirrored(Plate(Wing(), 0.2f, 0.07f, kGold, Darker(kGold)), {.at = {0.72f, -0.24f, -0.3f}, .turn = {0, 0, -6}, .scale = {1.4f, 1.2f, 1}});
    sheet.Add("level", Trimmed(Portrait(emblem, {.size = 800, .turn = {6, 0, 0}, .rim = 0.007f})));
    Solid gear = Plate(Gear(), 0.4f, 0.1f, kSteel, kIron);
    gear.Add(Emblem(Arrow(), 0.5f, kGreen, 0.2f), {.at = {0, 0, 0.25f}});
    const Look front{.size = 144, .turn = kFront};
    AddIcons(sheet, {{"hp", SkillThing("hp"), front},
                     {"attack", SkillThing("attack"), {.size = 144, .turn = {10, -20, -36}}},
                     {"recovery", SkillThing("heal"), front},
                     {"attack_speed", SkillThing("bullet_speed"), {.size = 144, .turn = {20, 0, -40}}},
                     {"battle_reward", SkillThing("star_gain"), front},
                     {"offline_reward", SkillThing("offline_gain"), front},
                     {"healing", SkillThing("recovery"), front},
                     {"equipment", gear, front}});
}

namespace {

Solid GiftBox(Paint paper, Paint ribbon, const Solid& topping) {
    Solid box = Box({1.7f, 1.2f, 1.7f}, 0.06f, paper, paper);
    box.Add(Box({1.9f, 0.4f, 1.9f}, 0.06f, Lighter(paper, 0.12f)), {.at = {0, 0.75f, 0}});
    box.Add(Box({0.4f, 1.24f, 1.76f}, 0.03f, ribbon)).Add(Box({0.4f, 0.44f, 1.96f}, 0.03f, ribbon), {.at = {0, 0.75f, 0}});
    box.Add(Box({1.76f, 1.24f, 0.4f}, 0.03f, ribbon)).Add(Box({1.96f, 0.44f, 0.4f}, 0.03f, ribbon), {.at = {0, 0.75f, 0}});
    box.AddMirrored(Plate({{0, 0}, {0.75f, 0.1f}, {0.8f, 0.55f}, {0.3f, 0.6f}}, 0.3f, 0.08f, ribbon, Darker(ribbon)), {.at = {0, 0.92f, 0}});
    return box.Add(topping, {.at = {0, 0.1f, 1.02f}, .scale = glm::vec3(0.5f)});
}

}  // namespace

void DrawGifts(Sheet& sheet) {
    Solid diamond = Cut(2, 2, kCyan);
    sheet.Add("gift_star", Portrait(GiftBox(kBlue, kGold, StarPiece()), {.size = 320, .turn = kAbove}));
    sheet.Add("gift_resource", Portrait(GiftBox(kGreen, kWhite, Plate(Gear(), 0.4f, 0.1f, kSteel, kIron)), {.size = 320, .turn = kAbove}));
    sheet.Add("gift_diamond", Portrait(GiftBox(kPurple, kPink, diamond), {.size = 320, .turn = kAbove}));
    AddIcons(sheet, {{"prize_stars", StarPile(2), {.size = 128, .turn = kFront}},
                     {"prize_diamonds", Heap(diamond, 3, 1.7f), {.size = 128, .turn = kAbove}},
                     {"prize_energy", Heap(Battery(kGreen), 2, 1.4f), {.size = 128, .turn = {10, 10, 0}}},
                     {"prize_equipment", GiftBox(kRed, kGold, Solid()), {.size = 128, .turn = kAbove}},
                     {"prize_gem", Heap(Cut(1.8f, 1.7f, kPink, 6), 3, 1.5f), {.size = 128, .turn = kAbove}},
                     {"prize_key", Key(kGold, 3, Regular(6), kRed), {.size = 128, .turn = {24, 0, -38}}}});
}

// The wheel of prizes: six fields, the first at the top. The ring and the cursor turn about their middle.
void DrawLottery(Sheet& sheet) {
    const float degrees = 60;
    Outline field{{0, 0.06f}};
    for (float angle = 62; angle < 119; angle += 8) field.push_back(glm::vec2(std::cos(glm::radians(angle)), std::sin(glm::radians(angle))));
    Solid wheel = Plate(Regular(48, 1.03f), 0.1f, 0.02f, kGold, Darker(kGold));
    Solid ring = Torus(1.12f, 0.09f, kDark, 48);
    for (int i = 0; i < 6; i++) {
        const Paint paint = i % 2 ? Rgb(0x34539a) : Rgb(0x6346ac);
        wheel.Add(Plate(Inset(field, 0.012f), 0.06f, 0.01f, paint, Lighter(paint)), {.at = {0, 0, 0.06f}, .turn = {0, 0, degrees * float(i)}});
        wheel.Add(Plate(Regular(20, 0.25f), 0.06f, 0.01f, Darker(paint, 0.3f), Lighter(paint)), {.at = {Turned({{0, 0.66f}}, degrees * float(i))[0], 0.08f}});
        for (float half : {0.0f, 0.5f}) {
            const glm::vec2 at = Turned({{0, 1.12f}}, degrees * (float(i) + half))[0];
            ring.Add(Ball(0.055f, half > 0 ? kGoldLight : Rgb(0xffffff, 1), 8), {.at = {at, 0.09f}});
        }
    }
    Solid cursor = Plate({{-0.09f, 0}, {0.09f, 0}, {0.05f, 0.44f}, {0.16f, 0.42f}, {0, 0.74f}, {-0.16f, 0.42f}, {-0.05f, 0.44f}}, 0.1f, 0.02f, kOrange, Darker(kOrange));
    cursor.Add(Plate({{-0.07f, 0}, {-0.02f, -0.74f}, {0.02f, -0.74f}, {0.07f, 0}}, 0.08f, 0.01f, kSteel, kIron));
    cursor.Add(Plate(Regular(12, 0.2f), 0.2f, 0.05f, kGold, Darker(kGold))).Add(Emblem(Star(5, 1, 0.5f), 0.11f, kWhite), {.at = {0, 0, 0.1f}});
    const auto add = [&](const char* name, const Solid& part, int size) {
        sheet.Add(name, Portrait(part, {.size = size, .turn = {0, 0, 0}, .rim = 0.005f, .zoom = 270}));
    };
    add("wheel", wheel, 580);
    add("wheel_ring", ring, 680);
    add("wheel_cursor", cursor, 420);
}

namespace {

// Full to the brim.
Solid Bucket(const Solid& content) {
    Solid bucket = Lathe({{1.5f, -1.6f, kBronze},
                          {1.7f, -0.7f, kSteel},
                          {1.78f, -0.4f, kBronze},
                          {2, 0.6f, kSteel},
                          {2.1f, 0.6f, kSteel},
                          {2.12f, 0.9f, kSteel},
                          {1.8f, 0.9f, kBlack},
                          {1.8f, 0.7f, kBlack}},
                         12);
    return bucket.Add(Heap(content, 10, 1.2f), {.at = {0, 1.1f, 0.5f}, .scale = glm::vec3(0.86f)});
}
Solid Crate(const Solid& content) {
    Solid crate = Box({5.2f, 2, 3.4f}, 0.12f, kBlue, Darker(kBlue, 0.15f));
    crate.Add(Box({5.5f, 0.4f, 3.7f}, 0.1f, kWhite), {.at = {0, 0.9f, 0}}).Add(Box({4.8f, 0.3f, 3}, 0, kBlack), {.at = {0, 1, 0}});
    crate.Add(Emblem(Regular(4), 0.7f, kCyan), {.at = {0, -0.2f, 1.75f}});
    return crate.Add(Heap(content, 15, 1.25f), {.at = {0, 1.35f, 0.6f}, .scale = glm::vec3(0.82f)});
}

}  // namespace

void DrawShop(Sheet& sheet) {
    // The larger the pack, the larger what holds it.
    const Solid diamond = Cut(1.6f, 1.6f, kCyan);
    const Solid packs[] = {Heap(diamond, 1, 1), Heap(diamond, 3, 1.45f), Heap(diamond, 6, 1.45f), Bucket(diamond), Crate(diamond), TreasureChest(diamond)};
    for (int i = 0; i < 6; i++) sheet.Add("diamonds_" + std::to_string(i + 1), Portrait(packs[i], {.size = 192, .turn = kAbove}));
    for (int rows = 1; rows <= 4; rows++) sheet.Add("stars_" + std::to_string(rows), Portrait(StarPile(rows), {.size = 192, .turn = kFront}));
    for (auto [name, face, border] : {std::tuple("no_ads_month", kBlue, kSteel), std::tuple("no_ads_forever", kPurple, kGold)}) {
        Canvas canvas(192, 192);
        canvas.Draw(Portrait(Card(face, border), {.size = 192, .turn = {10, -24, -8}}), {96, 96});
        sheet.Add(name, canvas.Draw(DrawGlyph("no_ads", 96), {94, 98}).Develop());
    }
    sheet.Add("energy", Portrait(Heap(Battery(kGreen), 3, 1.4f), {.size = 192, .turn = {14, 10, 0}}));
}

void DrawBattleShop(Sheet& sheet) {
    sheet.Add("buy", PaleButton(), {36, 50, 36, 44});
    sheet.Add("3", FreeButton(), {36, 50, 36, 44});  // for a video, or in exchange
    sheet.Add("BattleShopStar", Portrait(Heap(Coin(kBlue, Star(5, 1, 0.48f), kWhite), 3, 1.3f), {.size = 160, .turn = {14, -12, 0}}));
}

namespace {

Solid Trophy() {
    Solid cup = Lathe({{0.6f, -1.2f, kDark},
                       {0.6f, -0.95f, kDark},
                       {0.3f, -0.9f, kGold},
                       {0.14f, -0.7f, kGold},
                       {0.14f, -0.45f, kGold},
                       {0.62f, -0.1f, kGold},
                       {0.8f, 0.9f, kGold},
                       {0.66f, 0.9f, Darker(kGold)}},
                      10);
    cup.AddMirrored(Torus(0.38f, 0.09f, kGold, 12), {.at = {0.85f, 0.42f, 0}});
    return cup.Add(Pyramid(Star(5, 0.36f, 0.17f), 0.12f, 0.1f, kWhite, kWhite), {.at = {0, 0.38f, 0.74f}});
}

Solid Wheel() {
    const Paint paints[] = {kRed, kWhite, kBlue, kGold, kGreen, kPurple};
    Solid wheel = Torus(1.05f, 0.16f, kGold, 18);
    for (int i = 0; i < 6; i++) {
        Outline slice = {{0, 0}, {0.55f, 0.86f}, {0, 1.02f}, {-0.55f, 0.86f}};
        wheel.Add(Plate(slice, 0.16f, 0.02f, paints[i], paints[i]), {.turn = {0, 0, 60 * float(i)}});
    }
    wheel.Add(Ball(0.24f, kGold, 8), {.at = {0, 0, 0.12f}});
    return wheel.Add(Pyramid({{0, -0.42f}, {0.3f, 0.3f}, {-0.3f, 0.3f}}, 0.12f, 0.24f, kRed, Darker(kRed)), {.at = {0, 1.15f, 0.3f}});
}

Solid Calendar() {
    Solid page = Box({1.8f, 1.8f, 0.3f}, 0.1f, kWhite, kIron);
    page.Add(Box({1.84f, 0.5f, 0.36f}, 0.08f, kRed), {.at = {0, 0.68f, 0}});
    for (int i = 0; i < 7; i++)
        page.Add(Box({0.3f, 0.3f, 0.1f}, 0.03f, i == 6 ? kGold : kBlue), {.at = {-0.56f + 0.56f * float(i % 3), 0.18f - 0.42f * float(i / 3), 0.18f}});
    return page.AddMirrored(Box({0.14f, 0.4f, 0.2f}, 0.04f, kDark), {.at = {0.5f, 0.98f, 0.05f}});
}

Solid Clipboard() {
    Solid board = Box({1.6f, 2, 0.2f}, 0.1f, kBronze);
    board.Add(Box({1.36f, 1.66f, 0.1f}, 0.03f, kWhite), {.at = {0, -0.06f, 0.12f}}).Add(Box({0.7f, 0.3f, 0.24f}, 0.06f, kSteel), {.at = {0, 0.9f, 0.14f}});
    for (int i = 0; i < 3; i++) {
        float y = 0.4f - 0.46f * float(i);
        board.Add(Box({0.26f, 0.26f, 0.08f}, 0.03f, i < 2 ? kGreen : kIron), {.at = {-0.42f, y, 0.18f}})
            .Add(Box({0.66f, 0.14f, 0.06f}, 0.02f, kIron), {.at = {0.16f, y, 0.18f}});
    }
    return board;
}

Solid Stall() {
    Solid stall = Box({1.8f, 0.8f, 1}, 0.06f, kBronze, Darker(kBronze));
    stall.AddMirrored(Box({0.12f, 1.2f, 0.12f}, 0.02f, kWhite), {.at = {0.82f, 0.8f, 0.4f}});
    for (int i = 0; i < 5; i++) {
        Outline awning = {{-0.22f, -0.36f}, {0.22f, -0.36f}, {0.2f, 0.3f}, {-0.2f, 0.3f}};
        stall.Add(Plate(awning, 0.14f, 0.04f, i % 2 ? kWhite : kRed, kDark), {.at = {(float(i) - 2) * 0.43f, 1.6f, 0.35f}, .turn = {-38, 0, 0}});
    }
    stall.Add(Box({1.7f, 1.2f, 0.1f}, 0.02f, kDark), {.at = {0, 0.9f, -0.4f}});
    return stall.Add(Cut(0.8f, 0.8f, kCyan, 6), {.at = {-0.4f, 0.78f, 0.2f}})
        .Add(Pyramid(Star(5, 0.42f, 0.2f), 0.14f, 0.12f, kGold, kGold), {.at = {0.42f, 0.72f, 0.3f}});
}

Solid Helmet() {
    Solid helmet = Plate(Scaled(Regular(10, 1, 18), 1, 1.02f), 1.2f, 0.34f, kWhite, kSteel);
    helmet.Add(Plate(Rectangle(1.44f, 0.78f, 0.3f), 0.4f, 0.12f, kDark, kDark), {.at = {0, 0, 0.54f}})
        .Add(Plate(Rectangle(1.24f, 0.58f, 0.24f), 0.2f, 0.08f, kCyan, kBlue), {.at = {0, 0.01f, 0.7f}});
    helmet.Add(Box({0.34f, 0.7f, 0.3f}, 0.06f, kRed), {.at = {0, 0.78f, 0.44f}, .turn = {-36, 0, 0}});
    return helmet.Add(Box({0.6f, 0.36f, 0.5f}, 0.1f, kIron), {.at = {0, -0.72f, 0.5f}});
}

}  // namespace

void DrawMainMenu(Sheet& sheet) {
    AddIcons(sheet, {{"Main_star", StarPiece(), {.size = 64, .turn = {0, 0, 0}}},
                     {"Main_diamond", Cut(2, 2, kCyan), {.size = 64, .turn = {26, 10, 0}}},
                     {"Main_energy", Battery(kGreen), {.size = 64, .turn = {16, -20, -14}}},
                     {"nav_shop", Stall(), {.size = 120, .turn = kAbove}},
                     {"nav_fighter", Fighter(1), {.size = 120, .turn = {-24, 0, -24}}},
                     {"nav_level",
                      Plate(Shield(), 0.3f, 0.1f, kOrange, Darker(kOrange))
                          .Add(Sword(kWhite, kGold), {.at = {0, 0, 0.3f}, .turn = {0, 0, 45}, .scale = glm::vec3(1.05f)})
                          .Add(Sword(kWhite, kGold), {.at = {0, 0, 0.55f}, .turn = {0, 0, -45}, .scale = glm::vec3(1.05f)}),
                      {.size = 120, .turn = {4, -8, 0}}},
                     {"nav_equip", EquipmentPiece("main_2"), {.size = 120, .turn = {34, 0, -42}}},
                     {"nav_talent", SkillThing("ultimate_charge"), {.size = 120, .turn = kFront}},
                     {"side_achievement", Trophy(), {.size = 120, .turn = {14, -16, 0}}},
                     {"side_gift", GiftBox(kRed, kGold, Solid()), {.size = 120, .turn = kAbove}},
                     {"side_lottery", Wheel(), {.size = 120, .turn = {6, -14, 0}}},
                     {"side_seven_days", Calendar(), {.size = 120, .turn = kFront}},
                     {"side_missions", Clipboard(), {.size = 120, .turn = {10, -22, -8}}},
                     {"side_activity", Missile(kWhite, kRed, 0.42f), {.size = 120, .turn = {30, 0, -36}}},
                     {"medal", Coin(kGold, Star(5, 1, 0.5f), kRed), {.size = 96, .turn = kFront}},
                     {"face", Helmet(), {.size = 120, .turn = {6, -20, 0}}}});
    DrawEvents(sheet);
}

namespace {

// The white hand with a dark rim, so that it shows on anything.
void DrawHand(Canvas& canvas, glm::vec2 at, int size) {
    for (int i = 0; i < 12; i++) canvas.Draw(DrawGlyph("hand", size, kBlack), at + glm::vec2(std::cos(float(i) * 0.5236f), std::sin(float(i) * 0.5236f)) * 5.0f);
    canvas.Draw(DrawGlyph("hand", size), at);
}

}  // namespace

// How to steer: three small scenes with a finger.
void DrawTutorial(Sheet& sheet) {
    Picture fighter = Portrait(Fighter(1), {.size = 130, .turn = {0, 0, 0}});
    struct Lesson {
        const char* name;
        glm::vec2 fighter, hand;
        const char* sign;
    };
    const Lesson lessons[] = {{"hold", {120, 140}, {132, 74}, ""}, {"move", {92, 150}, {104, 84}, "arrow_right"}, {"release", {96, 140}, {166, 62}, "pause"}};
    for (const auto& [name, at, hand, sign] : lessons) {
        Canvas canvas(240, 240);
        canvas.Colour(kBlue, 0.25f).Disc({120, 120}, 112).Colour(kCyanLight, 0.9f).Arc({120, 120}, 112, 0, 360, 5).Draw(fighter, at);
        if (*sign) canvas.Draw(DrawGlyph(sign, 52, kGoldLight), {188, 146});
        DrawHand(canvas, hand, 96);
        sheet.Add(name, canvas.Develop());
    }
    Canvas pointer(128, 128);
    DrawHand(pointer, {64, 64}, 112);
    sheet.Add("hand", pointer.Develop());
}

namespace {

// A landing pad on the map. Its face is flat, so that the stage's number reads well on it.
Solid Pad(Paint rim, Paint face, bool armed) {
    Solid pad = Plate(Regular(8, 1, 22.5f), 0.34f, 0.08f, rim, Darker(rim, 0.5f));
    pad.Add(Plate(Regular(8, 0.78f, 22.5f), 0.1f, 0.03f, face, face), {.at = {0, 0, 0.15f}});
    for (int i = 0; armed && i < 4; i++)
        pad.Add(Pyramid({{-0.2f, 0.92f}, {0.2f, 0.92f}, {0, 1.34f}}, 0.1f, 0.2f, rim, Darker(rim)), {.turn = {0, 0, 45 + 90 * float(i)}});
    return pad;
}

// Of a hidden stage: the skull tells it from the plain numbers beside it.
Picture HiddenNumber(int number) {
    static const Picture skull = Portrait(Skull(kWhite), {.size = 60, .turn = kFront});
    Canvas canvas(120, 64);
    const std::string text = std::to_string(number);
    return canvas.Draw(skull, {32, 32}).Colour(kBlack).TextOutline(text, {86, 16}, 44, 9).Fade({0, 16}, kGold, {0, 48}, kGoldLight).Text(text, {86, 16}, 44).Develop();
}

// The ground of the switch between normal and hidden stages: round like its neighbours beside the map, with a plate for the name.
Picture ModeButton(Paint rim, Paint ground, Paint plate) {
    Canvas canvas(168, 152);
    canvas.Colour(ground, 0.66f).Disc({84, 92}, 60).Colour(rim).Arc({84, 92}, 57, 0, 360, 5);
    return canvas.Colour(Rgb(0x1a1f52)).Box(2, 0, 166, 46, 23).Fade({0, 44}, Lighter(plate), {0, 4}, plate).Box(6, 4, 162, 42, 19).Develop();
}

// Where the player is on the map: a token in place of whichever fighter he flies.
Solid Marker() {
    Solid token = Plate(Scaled(Jet(), 1.5f, 1.5f), 0.3f, 0.1f, kGold, Darker(kOrange));
    return token.Add(Plate(Scaled(Jet(), 0.9f, 0.9f), 0.2f, 0.08f, kWhite, kSteel), {.at = {0, 0.05f, 0.2f}});
}

Picture SoftLight() {  // a colour in the air; it stays faint at full strength
    Picture light(256, 256);
    for (int y = 0; y < 256; y++) {
        for (int x = 0; x < 256; x++) {
            const float near = std::max(1 - glm::length(glm::vec2(x, y) / 127.5f - 1.0f), 0.0f);
            light.At(x, y) = {255, 255, 255, uint8_t(90 * near * near * (3 - 2 * near))};
        }
    }
    return light;
}

}  // namespace

void DrawStageButtons(Sheet& sheet) {
    const Look lying{.size = 176, .turn = {-50, 0, 0}, .margin = 0.02f};  // as the islands are seen
    const Paint elite = Rgb(0xd83a4a);
    AddIcons(sheet, {{"stage_unlock", Pad(kWhite, Darker(kBlue, 0.4f), false), lying},
                     {"stage_lock", Pad(kIron, kDark, false), lying},
                     {"stage_unlock1", Pad(kGold, Darker(elite, 0.35f), true), lying},
                     {"stage_lock1", Pad(Darker(elite, 0.55f), kBlack, true), lying},
                     {"stage_select", Pad(kGold, Darker(kOrange, 0.35f), false), lying},
                     {"stage_new", Pad(kGold, Darker(kOrange, 0.35f), false), {.size = 460, .turn = {-50, 0, 0}, .margin = 0.01f, .rim = 0.01f}},
                     {"lock_new", Padlock(kSteel), {.size = 200, .turn = kFront}},
                     {"trophy", Trophy(), {.size = 300, .turn = {14, -16, 0}, .rim = 0.014f}},
                     {"marker", Marker(), {.size = 300, .turn = {-24, 0, -24}, .rim = 0.014f}},
                     {"lock", Padlock(kSteel), {.size = 72, .turn = kFront}},
                     {"lock1", Padlock(elite), {.size = 72, .turn = kFront}},
                     {"flag",
                      Box({0.16f, 2.4f, 0.16f}, 0.03f, kSteel)
                          .Add(Plate({{0, -0.5f}, {1.3f, -0.3f}, {0.95f, 0}, {1.3f, 0.35f}, {0, 0.5f}}, 0.14f, 0.04f, elite, Darker(elite)), {.at = {0.08f, 0.62f, 0}}),
                      {.size = 120, .turn = {6, -16, 0}}},
                     {"level_normal_icon", Fighter(2), {.size = 112, .turn = {-24, 0, -24}}},
                     {"level_elite_icon", Skull(kGold), {.size = 112, .turn = kFront}}});
    for (int number = 1; number <= 20; number++) sheet.Add("text_" + std::to_string(number), HiddenNumber(number));
    sheet.Add("level_model_btn1", ModeButton(kGold, Rgb(0x0d1138), Rgb(0xffc95c)));
    sheet.Add("level_model_btn2", ModeButton(elite, Rgb(0x4a0f22), Darker(elite, 0.2f)));
    Canvas line(560, 26);
    for (float x = 14; x < 560; x += 56)
        line.Colour(Rgb(0x1a1f52), 0.55f).Box(x - 4, 1, x + 36, 25, 12).Colour(kWhite).Box(x, 5, x + 32, 21, 8);  // dashes, stretched along the way
    sheet.Add("line", line.Develop());
    sheet.Add("light", SoftLight());
}

}  // namespace Art
