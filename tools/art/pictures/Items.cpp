// Sheet "Battling": currencies, materials and keys, the signs of the battle display and the skill buttons.
#include <cmath>

#include "Glyphs.hpp"
#include "Pictures.hpp"

namespace Art {

namespace {

const Look kFlat{.size = 128, .turn = {10, -20, 0}};
const Look kAcross{.size = 128, .turn = {24, 0, -38}};

std::vector<Icon> Currencies() {
    Solid power = Plate(Flame(), 0.4f, 0.1f, kPurple, Darker(kPurple));
    power.Add(Emblem(Flame(), 0.52f, kPurpleLight), {.at = {0.02f, -0.32f, 0.24f}});
    Solid heart = Plate(Heart(), 0.6f, 0.17f, kRed, Darker(kRed));
    heart.Add(Emblem(Cross(0.7f), 0.42f, kWhite, 0.2f), {.at = {0, 0.1f, 0.32f}});
    Solid rank = Plate(Regular(6, 1, 30), 0.3f, 0.1f, kBlue, Darker(kBlue));
    rank.Add(Emblem(Chevron(), 0.62f, kGold), {.at = {0, 0.3f, 0.2f}}).Add(Emblem(Chevron(), 0.62f, kGold), {.at = {0, -0.2f, 0.2f}});
    Solid crate = Box({1.8f, 1.5f, 1.3f}, 0.1f, kIron, kDark);
    crate.Add(Emblem(Gear(), 0.55f, kGold), {.at = {0, 0, 0.7f}}).Add(Box({1.86f, 0.2f, 1.36f}, 0.05f, kGold), {.at = {0, 0.66f, 0}});
    Solid card = Card(kBlue, kGold);
    card.Add(Emblem(Star(5), 0.5f, kGoldLight), {.at = {0, 0, 0.16f}});
    Solid gem = Cut(1.8f, 1.7f, kPink, 6);
    return {{"star", Pyramid(Star(5, 1, 0.5f), 0.36f, 0.3f, kGold, Darker(kGold)), kFlat},
            {"battle_star", Coin(kBlue, Star(5, 1, 0.48f), kWhite), kFlat},
            {"diamond", Cut(2, 2, kCyan), {.size = 128, .turn = {26, 10, 0}}},
            {"energy", Battery(kGreen), {.size = 128, .turn = {16, -20, -14}}},
            {"exp", Pyramid(Scaled(Regular(4), 0.7f, 1), 0.4f, 0.1f, kBlue, kBlue), kFlat},
            {"player_exp", rank, kFlat},
            {"reward", card, {.size = 128, .turn = {10, -24, -8}}},
            {"equipment", crate, {.size = 128}},
            {"recover_hp", heart, kFlat},
            {"us_power", power, kFlat},
            {"gem", gem, {.size = 128, .turn = {26, 10, 0}}}};
}

// A chip that raises one kind of equipment: the kind's colour and sign.
Solid Module(Paint paint, const Outline& sign) {
    Solid chip = Plate(Rectangle(1.7f, 1.7f, 0.3f), 0.3f, 0.08f, kDark, kBlack);
    for (int i = 0; i < 4; i++) {
        for (float along : {-0.4f, 0.0f, 0.4f})
            chip.Add(Box({0.2f, 0.3f, 0.14f}, 0.03f, kGold), {.at = glm::vec3(Turned({{along, 0.94f}}, 90 * float(i))[0], 0), .turn = {0, 0, 90 * float(i)}});
    }
    chip.Add(Plate(Rectangle(1.3f, 1.3f, 0.2f), 0.16f, 0.05f, paint, Darker(paint)), {.at = {0, 0, 0.16f}});
    return chip.Add(Emblem(sign, 0.5f, kWhite, 0.14f), {.at = {0, 0, 0.28f}});
}

std::vector<Icon> Materials() {
    Solid star = Plate(Regular(8, 0.75f, 22.5f), 0.3f, 0.1f, kBlue, Darker(kBlue));
    star.AddMirrored(Plate(Wing(), 0.2f, 0.06f, kSteel, kIron), {.at = {0.5f, 0, 0}, .scale = {0.72f, 0.9f, 1}});
    star.Add(Pyramid(Star(5, 0.62f, 0.3f), 0.16f, 0.1f, kGold, kGold), {.at = {0, 0, 0.2f}});
    Solid stack;
    for (int i = 0; i < 3; i++)
        stack.Add(Module(i == 1 ? kOrange : i == 2 ? kCyan : kRed, Gear()), {.at = {0.22f * float(i), 0.16f * float(i), 0.42f * float(i)}, .scale = glm::vec3(0.8f)});
    return {{"module_1", Module(kRed, Gun()), kFlat},
            {"module_2", Module(kGold, Turned(Gun(), 45)), kFlat},
            {"module_3", Module(kOrange, Rocket()), kFlat},
            {"module_4", Module(kGreen, Shield()), kFlat},
            {"module_5", Module(kCyan, Cross(0.4f)), kFlat},
            {"module_6", Module(kPurple, Star(8, 1, 0.5f)), kFlat},
            {"fighter_module", Module(kBlue, Jet()), kFlat},
            {"fighter_star", star, kFlat},
            {"equip_modules", stack, kFlat}};
}

std::vector<Icon> Keys() {
    return {{"key_1", Key(kBronze, 2, Regular(8), kGreen), kAcross},
            {"key_2", Key(kGold, 3, Regular(6), kRed), kAcross},
            {"key_3", Key(kSteel, 2, Regular(4), kBlue), kAcross},
            {"key_4", Key(kPurple, 3, Star(5, 1.15f, 0.6f), kCyanLight), kAcross},
            {"key_5", Key(kTeal, 2, Heart(), kPink), kAcross}};
}

// Pieces show their fighter; those of fighters to come are told apart by colour and sign.
std::vector<Icon> FighterPieces() {
    const Paint paints[] = {kRed, kBlue, kGold, kGreen, kCyan, kPink, kPurple, Rgb(0x9a2336), kOrange, kTeal, kSteel, kBronze, kIron, Rgb(0xb8d93a)};
    const Outline signs[] = {Jet(), Star(5), Bolt(), Regular(4), Crescent(), Flame()};
    std::vector<Icon> icons;
    for (int i = 0; i < 14; i++) {
        Solid piece = Plate(Jigsaw(), 0.3f, 0.08f, Darker(paints[i], i < 8 ? 0.3f : 0), Darker(paints[i]));
        if (i < 8) piece.Add(Fighter(i + 1), {.at = {-0.05f, -0.1f, 0.5f}, .scale = glm::vec3(0.74f)});
        else piece.Add(Emblem(signs[i - 8], 0.55f, kWhite, 0.14f), {.at = {-0.05f, -0.13f, 0.2f}});
        icons.push_back({"piece_" + std::to_string(i + 1), piece, kFlat});
    }
    return icons;
}

// A round skill button: the sign glows while the skill can be used. It lies on glass, so that the bullets below it can be seen.
// The screen draws a ring round it.
Picture SkillButton(Paint paint, const Solid& sign, glm::vec3 turn) {
    Canvas canvas(144, 144);
    canvas.Colour(Darker(paint, 0.55f), 0.2f).Disc({72, 72}, 71);
    return canvas.Draw(Portrait(sign, {.size = 118, .turn = turn}), {72, 72}).Develop();
}

void AddSkillButtons(Sheet& sheet) {
    Solid bleeding = Pyramid(Drop(), 0.35f, 0.2f, kRed, kRed);
    Solid raging = Sword(kRedLight, kGold);
    raging.Add(Sword(kRedLight, kGold), {.at = {0.2f, 0.3f, -0.4f}, .turn = {0, 0, 80}});
    struct Button {
        const char *on, *off;
        Paint paint;
        Solid sign;
        glm::vec3 turn;
    };
    const Button buttons[] = {{"jn_img2", "jn_img5", kPurple, Fighter(7), {-20, 0, -24}},
                              {"jn_img4", "jn_img6", kRed, bleeding, {8, -18, 0}},
                              {"jn_img7", "jn_img8", kOrange, raging, {10, 0, -40}},
                              {"laser_on", "laser_off", kCyan, EquipmentPiece("laser_2"), {34, 0, -42}},
                              {"bomb_on", "bomb_off", kGold, EquipmentPiece("bomb_2"), {18, -24, -18}}};
    for (const auto& [on, off, paint, sign, turn] : buttons) {
        Picture button = SkillButton(paint, sign, turn);
        sheet.Add(off, Greyed(button));
        sheet.Add(on, std::move(button));
    }
}

// Pulses at the edge of the screen while the fighter is nearly lost. Narrow and dark: the bullets there must stay readable.
Picture RedEdge() {
    Picture edge(96, 160);
    for (int y = 0; y < edge.height; y++) {
        for (int x = 0; x < edge.width; x++) {
            glm::vec2 fromMiddle = glm::abs(glm::vec2((float(x) + 0.5f) / 48, (float(y) + 0.5f) / 80) - 1.0f);
            float strength = std::clamp(std::pow(fromMiddle.x, 11.0f) + std::pow(fromMiddle.y, 20.0f), 0.0f, 1.0f);
            edge.At(x, y) = {130, 0, 20, uint8_t(strength * 255)};
        }
    }
    return edge;
}

// Around the fighter until the player takes it: a ring with four arrows that point at it.
Picture EnterRing() {
    Canvas canvas(192, 192, 1);
    canvas.Colour(kCyanLight, 0.25f).Arc({0, 0}, 0.78f, 0, 360, 0.2f).Colour(kCyanLight).Arc({0, 0}, 0.78f, 0, 360, 0.06f);
    for (int i = 0; i < 4; i++) canvas.Fill(Turned(Moved(Turned(Scaled(Chevron(), 0.17f, 0.17f), 180), {0, 0.58f}), 90 * float(i)));
    return canvas.Develop();
}

// Held up over the cards: wings with a sword before a fight, with a star after it.
Picture Title(const Solid& middle, Paint paint) {
    Solid title = Plate(Scaled(Regular(6, 1, 30), 1, 1), 0.4f, 0.1f, paint, Darker(paint));
    title.AddMirrored(Plate(Wing(), 0.24f, 0.07f, kWhite, kIron), {.at = {0.72f, 0.05f, -0.1f}, .scale = {1.9f, 1.5f, 1}});
    title.Add(middle, {.at = {0, 0, 0.35f}, .scale = glm::vec3(0.62f)});
    return Trimmed(Portrait(title, {.size = 440, .turn = {8, 0, 0}, .rim = 0.01f}));
}

}  // namespace

void DrawItems(Sheet& sheet) {
    for (const auto& family : {Currencies(), Materials(), Keys(), FighterPieces()}) AddIcons(sheet, family);
    AddSkillButtons(sheet);
    sheet.Add("Equipn_star", Portrait(Pyramid(Star(5, 1, 0.5f), 0.36f, 0.3f, kGold, Darker(kGold)), {.size = 48, .turn = {0, 0, 0}}));
    sheet.Add("Equipn_star_2", Portrait(Pyramid(Star(5, 1, 0.5f), 0.36f, 0.3f, kRed, Darker(kRed)), {.size = 48, .turn = {0, 0, 0}}));
    const Picture start = Title(Sword(kSteel, kGold), kBlue);  // code shows it at 1.5 times its size
    sheet.Add("title_start", Canvas(start.width * 3 / 2, start.height * 3 / 2).Draw(start, glm::vec2(start.width, start.height) * 0.75f).Develop());
    sheet.Add("title_clear", Title(Pyramid(Star(5, 1.2f, 0.6f), 0.3f, 0.2f, kGold, kGold), kGreen));
    sheet.Add("kill", DrawGlyph("skull", 72));
    sheet.Add("time", DrawGlyph("clock", 72));
    sheet.Add("pause", DrawGlyph("pause"));
    sheet.Add("red_edge", RedEdge());
    sheet.Add("enter_ring", EnterRing());
}

}  // namespace Art
