// Sheet "BattleRewardIcon": the pictures of the skill cards and of the fighters' extra skills.
// Most are a thing with a small mark that says what happens to it: stronger, faster, more of them.
// The stone that it lies on says what it is for: weapons red, the hull green, what helps blue, companions violet.
#include <algorithm>
#include <cmath>

#include "Canvas.hpp"
#include "Pictures.hpp"

namespace Art {

namespace {

constexpr int kSize = 200;
const glm::vec3 kAcross{34, 0, -42}, kFront{10, -20, 0};

enum class Mark { None, Stronger, Faster, More, Critical };

Picture Draw(Mark mark) {
    Solid sign;
    switch (mark) {
        case Mark::None: return {};
        case Mark::Stronger: sign = Plate(Arrow(), 0.5f, 0.12f, kGreen, Darker(kGreen)); break;
        case Mark::More: sign = Plate(Cross(0.7f), 0.5f, 0.12f, kGold, Darker(kGold)); break;
        case Mark::Critical: sign = Pyramid(Star(8, 1, 0.55f), 0.3f, 0.2f, kRed, kRed); break;
        case Mark::Faster:
            for (float x : {-0.45f, 0.45f}) sign.Add(Plate(Turned(Scaled(Chevron(), 1, 1.1f), -90), 0.4f, 0.1f, kCyan, Darker(kCyan)), {.at = {x, 0, 0}});
    }
    return Portrait(sign, {.size = 92, .turn = {0, 0, 0}});
}

struct SkillCard {
    std::string name;
    Solid thing;
    glm::vec3 turn = kFront;
    Mark mark = Mark::None;
    Paint ground{};
};

// A stone cut into facets, brightest in the middle.
Picture Stone(Paint paint) {
    constexpr float kMiddle = kSize / 2.0f, kCorner = 32;
    const Outline rim{{0, 58}, {38, 0}, {102, 0}, {170, 0}, {200, 48}, {200, 114}, {200, 172}, {148, 200}, {82, 200}, {22, 200}, {0, 138}};
    Canvas canvas(kSize, kSize);
    canvas.Colour(Darker(paint, 0.2f)).Everything();
    for (size_t i = 0; i < rim.size(); i++) {
        const glm::vec2 heart(kMiddle), from = rim[i], to = rim[(i + 1) % rim.size()], side = (from + to) / 2.0f - heart;
        const float lit = 0.08f * side.y / kMiddle + (i % 2 ? 0.03f : -0.03f);
        const auto between = [&](glm::vec2 point) { return heart + (point - heart) * 0.56f; };
        for (const auto& [facet, brightness] : {std::pair(Outline{from, to, between(to), between(from)}, -0.14f), std::pair(Outline{between(from), between(to), heart}, 0.16f)})
            canvas.Colour(brightness + lit < 0 ? Darker(paint, -brightness - lit) : Lighter(paint, brightness + lit)).Fill(facet).Line(facet, 0.7f, true);
    }
    Picture stone = canvas.Develop();
    Canvas cut(kSize, kSize);
    cut.Colour(kWhite).Box(1, 1, kSize - 1, kSize - 1, kCorner);
    const Picture shape = cut.Develop();
    for (size_t i = 0; i < stone.pixels.size(); i++) stone.pixels[i].a = shape.pixels[i].a;
    return stone;
}

std::vector<SkillCard> Weapons() {
    const struct {
        const char *kind, *piece;
        glm::vec3 turn;
    } weapons[] = {{"main", "main_2", kAcross}, {"assist", "assist_2", kAcross}, {"missile", "missile_1", kAcross}, {"uav", "uav_4", kFront}};
    std::vector<SkillCard> cards;
    for (const auto& [kind, piece, turn] : weapons) {
        for (auto [suffix, mark] :
             {std::pair("power", Mark::Stronger), std::pair("rate", Mark::Faster), std::pair("more", Mark::More), std::pair("crit", Mark::Critical)}) {
            cards.push_back({std::string(kind) + "_" + suffix, EquipmentPiece(piece), turn, mark});
        }
    }
    for (auto [name, piece] : {std::pair("armor_spikes", "armor_3"), std::pair("armor_electric", "armor_4"), std::pair("armor_shock", "armor_5")})
        cards.push_back({name, EquipmentPiece(piece)});
    cards.push_back({"laser_power", EquipmentPiece("laser_2"), kAcross, Mark::Stronger});
    cards.push_back({"bomb_power", EquipmentPiece("bomb_2"), {18, -24, -18}, Mark::Stronger});
    return cards;
}

// What bullets learn to do.
std::vector<SkillCard> Bullets() {
    Solid fan;
    for (float side : {-1.0f, -0.5f, 0.0f, 0.5f, 1.0f})
        fan.Add(Bullet(kBlue), {.at = {side * 1.25f, -std::abs(side) * 0.4f, 0}, .turn = {0, 0, side * -28}, .scale = glm::vec3(0.8f)});
    Solid through;  // two plates on one bullet
    for (float y : {-0.55f, 0.45f}) through.Add(Plate(Regular(8, 0.95f), 0.22f, 0.06f, kSteel, kIron), {.at = {0, y, 0}, .turn = {62, 0, 0}});
    through.Add(Lathe({{0.2f, -1.7f, kBlue}, {0.26f, 0.9f, kCyanLight}, {0.44f, 0.95f, kCyanLight}, {0.02f, 1.9f, kCyanLight}}, 8));
    Solid chain;
    const glm::vec3 spots[] = {{-1.1f, 0.85f, 0}, {0.35f, 0.15f, 0}, {0.9f, -1.3f, 0}};
    for (glm::vec3 spot : spots) chain.Add(Ball(0.42f, kPurple, 8), {.at = spot});
    for (int i = 1; i < 3; i++) {
        glm::vec3 way = spots[i] - spots[i - 1];
        chain.Add(Emblem(Scaled(Bolt(), 0.8f, 1), glm::length(way) * 0.62f, kGoldLight),
                  {.at = (spots[i] + spots[i - 1]) / 2.0f + glm::vec3(0, 0, 0.42f), .turn = {0, 0, glm::degrees(std::atan2(way.y, way.x)) + 90}});
    }
    Solid burst = Pyramid(Star(9, 1.3f, 0.75f), 0.4f, 0.1f, kOrange, kOrange);
    burst.Add(Pyramid(Star(9, 0.8f, 0.45f), 0.3f, 0.1f, kGoldLight, kGoldLight), {.at = {0, 0, 0.3f}, .turn = {0, 0, 20}});
    Solid burn = Plate(Flame(), 0.4f, 0.12f, kOrange, kRed);
    burn.Add(Emblem(Flame(), 0.55f, kGoldLight), {.at = {0.02f, -0.3f, 0.24f}});
    Solid seek = Torus(1, 0.12f, kRed, 20);
    for (int i = 0; i < 4; i++)
        seek.Add(Box({0.2f, 0.62f, 0.2f}, 0.04f, kRed), {.at = glm::vec3(Turned({{0, 1.05f}}, 90 * float(i))[0], 0), .turn = {0, 0, 90 * float(i)}});
    seek.Add(Bullet(kBlue), {.at = {-0.1f, -0.1f, 0.3f}, .turn = {0, 0, -40}, .scale = glm::vec3(0.62f)});
    Solid swift;
    for (int i = 0; i < 3; i++) swift.Add(Bullet(i == 2 ? kCyan : kBlue), {.at = {0.1f * float(i), float(i) * 1.5f, 0}, .scale = glm::vec3(0.5f + 0.28f * float(i))});
    Solid ricochet = Plate({{-1.2f, -0.9f},
                            {-0.85f, -1},
                            {-0.1f, 0.2f},
                            {0.42f, -0.55f},
                            {0.95f, 0.45f},
                            {1.2f, 0.3f},
                            {1.15f, 1.1f},
                            {0.5f, 0.75f},
                            {0.7f, 0.6f},
                            {0.38f, 0},
                            {-0.15f, 0.75f}},
                           0.4f, 0.08f, kCyan, Darker(kCyan));
    return {{"bullet_fan", fan, {0, 0, 0}}, {"bullet_pierce", through, {24, 0, -36}}, {"bullet_chain", chain},      {"bullet_burst", burst}, {"bullet_burn", burn},
            {"bullet_homing", seek},        {"bullet_speed", swift, {20, 0, -40}},    {"bullet_ricochet", ricochet}};
}

std::vector<SkillCard> Attributes() {
    Solid heart = Plate(Heart(), 0.6f, 0.17f, kRed, Darker(kRed));
    Solid recovery = heart;
    recovery.Add(Plate(Cross(0.72f), 0.3f, 0.08f, kGreen, Darker(kGreen)), {.at = {0.62f, -0.5f, 0.42f}, .scale = glm::vec3(0.58f)});
    Solid heal = Plate(Cross(0.72f), 0.6f, 0.14f, kGreen, Darker(kGreen));
    Solid target = Plate(Regular(12, 1, 15), 0.2f, 0.05f, kWhite, kIron);
    for (auto [radius, paint] : {std::pair(0.78f, kRed), std::pair(0.52f, kWhite), std::pair(0.28f, kRed)})
        target.Add(Plate(Regular(12, radius, 15), 0.1f, 0.02f, paint, paint), {.at = {0, 0, 0.16f - radius * 0.05f}});
    target.Add(Sword(kSteel, kGold), {.at = {0.5f, 0.5f, 0.75f}, .turn = {0, 0, 135}, .scale = glm::vec3(0.72f)});
    Solid shield = Pyramid(Shield(), 0.3f, 0.24f, kBlue, kDark);
    Solid dodge = Fighter(1);
    for (int i = 1; i < 3; i++)
        dodge.Add(Plate(Jet(), 0.1f, 0.03f, Mix(kCyan, kBlue, 0.5f * float(i)), kBlue), {.at = {-0.85f * float(i), 0, -0.6f * float(i)}, .scale = glm::vec3(1.3f)});
    return {{"attack", Sword(kSteel, kRed), {10, -20, -36}, Mark::Stronger},
            {"attack_speed", Sword(kSteel, kRed), {10, -20, -36}, Mark::Faster},
            {"critical", target},
            {"hp", heart, kFront, Mark::Stronger},
            {"recovery", recovery},
            {"heal", heal},
            {"defence", shield, kFront, Mark::Stronger},
            {"dodge", dodge, {-20, 0, -24}}};
}

// What helps in other ways.
std::vector<SkillCard> Helpers() {
    Solid magnet = Magnet();
    for (float side : {-0.74f, 0.0f, 0.74f}) magnet.Add(Pyramid(Star(5, 0.3f, 0.15f), 0.1f, 0.1f, kGold, kGold), {.at = {side, -1.45f - 0.2f * std::abs(side), 0}});
    Solid phoenix = Plate(Heart(), 0.6f, 0.17f, kRed, Darker(kRed));
    phoenix.AddMirrored(Plate(Wing(), 0.24f, 0.07f, kWhite, kIron), {.at = {0.5f, 0.2f, -0.1f}, .turn = {0, 0, 34}, .scale = {0.95f, 1.3f, 1}});
    Solid coins;
    const glm::vec3 places[] = {{-0.75f, -0.2f, 0.3f}, {0.8f, -0.35f, 0}, {0.05f, 0.85f, -0.5f}};
    for (glm::vec3 at : places) coins.Add(Coin(kGold, Star(5, 1, 0.5f), kWhite), {.at = at});
    Solid book = Card(kBlue, kWhite);
    book.Add(Emblem(Chevron(), 0.5f, kGold), {.at = {0, 0.25f, 0.16f}}).Add(Emblem(Chevron(), 0.5f, kGold), {.at = {0, -0.25f, 0.16f}});
    Solid moon = Plate(Crescent(), 0.4f, 0.1f, kGold, Darker(kGold));
    moon.Add(Pyramid(Star(5, 0.36f, 0.18f), 0.1f, 0.1f, kWhite, kWhite), {.at = {0.55f, 0.45f, 0}});
    Solid charge = Pyramid(Star(8, 1, 0.55f), 0.3f, 0.2f, kPurple, Darker(kPurple));
    charge.Add(Emblem(Bolt(), 0.6f, kGoldLight, 0.2f), {.at = {0, 0, 0.42f}});
    return {{"magnet", magnet, {10, -20, 30}},
            {"revive", phoenix},
            {"star_gain", coins},
            {"exp_gain", book, {10, -24, -8}, Mark::More},
            {"offline_gain", moon},
            {"ultimate_charge", charge}};
}

// Companions and forms that the fighter gains.
std::vector<SkillCard> Companions() {
    Solid satellite = Fighter(1);
    satellite.Add(Torus(1.75f, 0.06f, kBlue, 24));
    for (int i = 0; i < 3; i++) satellite.Add(Ball(0.42f, kCyanLight, 8), {.at = glm::vec3(Turned({{0, 1.75f}}, 40 + 120 * float(i))[0], 0)});
    Solid pet = Ball(0.72f, kWhite, 8);
    pet.AddMirrored(Plate(Regular(3, 0.42f), 0.24f, 0.06f, kCyan, Darker(kCyan)), {.at = {0.45f, 0.72f, 0}, .turn = {0, 0, -24}});
    pet.AddMirrored(Ball(0.15f, kCyanLight, 6), {.at = {0.27f, 0.08f, 0.62f}});
    pet.Add(Box({1.1f, 0.34f, 0.3f}, 0.08f, kDark), {.at = {0, 0.08f, 0.5f}})
        .AddMirrored(Plate(Wing(), 0.16f, 0.05f, kCyan, Darker(kCyan)), {.at = {0.55f, -0.2f, -0.1f}, .turn = {0, 0, 20}, .scale = {0.62f, 0.9f, 1}});
    Solid bubble = Fighter(1);
    for (glm::vec3 turn : {glm::vec3(0), glm::vec3(0, 60, 0), glm::vec3(0, 120, 0), glm::vec3(90, 0, 0)}) bubble.Add(Torus(1.75f, 0.07f, kCyanLight, 24), {.turn = turn});
    Solid phantom = Fighter(7);
    phantom.Add(Plate(Jet(), 0.14f, 0.04f, kPurple, kPurple), {.at = {1.5f, 1.1f, -1}, .scale = glm::vec3(1.15f)});
    return {{"satellite", satellite, {-30, 0, -14}},
            {"pet", pet},
            {"shield", bubble, {-24, -12, -20}},
            {"phantom", phantom, {-20, 0, -20}},
            {"blood_form", Pyramid(Drop(), 0.35f, 0.2f, kRed, kRed), kFront, Mark::Stronger},
            {"berserker_form", Skull(kWhite), kFront, Mark::Critical}};
}

const std::vector<SkillCard>& AllCards() {
    static const std::vector<SkillCard> cards = [] {
        std::vector<SkillCard> all;
        for (const auto& [family, ground] : {std::pair(Weapons(), Rgb(0xf2603f)), std::pair(Bullets(), Rgb(0xf2603f)), std::pair(Attributes(), Rgb(0x35bd72)),
                                             std::pair(Helpers(), Rgb(0x479ff0)), std::pair(Companions(), Rgb(0x9766f5))}) {
            for (const SkillCard& card : family) all.emplace_back(card).ground = ground;
        }
        return all;
    }();
    return cards;
}

}  // namespace

Solid SkillThing(const std::string& name) {
    auto card = std::ranges::find(AllCards(), name, &SkillCard::name);
    if (card == AllCards().end()) throw std::runtime_error("no skill card is called " + name);
    return card->thing;
}

void DrawSkillCards(Sheet& sheet) {
    for (const auto& [name, thing, turn, mark, ground] : AllCards()) {
        Picture picture = Portrait(thing, {.size = kSize, .turn = turn});
        if (mark != Mark::None) picture = WithMark(picture, Draw(mark));
        sheet.Add(name, Canvas(kSize, kSize).Draw(Stone(ground), glm::vec2(kSize / 2)).Draw(picture, glm::vec2(kSize / 2), 0.88f).Develop());
    }
}

}  // namespace Art
