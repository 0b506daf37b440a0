// The equipment: main and assistant guns, missiles, drones, armour, ultimate weapons.
// Each kind has its colour; its pieces differ in build, simple ones first.
#include <algorithm>

#include "Glyphs.hpp"
#include "Pictures.hpp"

namespace Art {

namespace {

// Guns and missiles lie across the picture, muzzle to the upper right.
const Look kAcross{.size = 192, .turn = {34, 0, -42}};
const Look kUpright{.size = 192, .turn = {14, -24, 0}};

// From y = 0 upwards, with a thicker muzzle and a dark bore.
Solid Barrel(float radius, float length, Paint metal = kSteel, Paint muzzle = kIron) {
    float r = radius;
    return Lathe({{r, 0, metal},
                  {r, length * 0.78f, muzzle},
                  {r * 1.4f, length * 0.8f, muzzle},
                  {r * 1.4f, length, Lighter(muzzle)},
                  {r * 0.85f, length, kBlack},
                  {r * 0.8f, length * 0.99f, kBlack}},
                 8);
}

// The housing of a gun, its front at y = 0: a tapered body with a coloured back and dark vents.
Solid Housing(float width, float length, Paint accent) {
    float x = width / 2;
    Outline body = {{-x * 0.6f, -length}, {x * 0.6f, -length}, {x, -length * 0.8f},   {x, -length * 0.22f},
                    {x * 0.74f, 0},       {-x * 0.74f, 0},     {-x, -length * 0.22f}, {-x, -length * 0.8f}};
    Solid housing = Plate(body, 0.66f, 0.12f, kSteel, kIron);
    housing.Add(Plate(Moved(Scaled(Moved(body, {0, length / 2}), 0.68f, 0.6f), {0, -length * 0.58f}), 0.24f, 0.07f, accent, Darker(accent)), {.at = {0, 0, 0.32f}});
    housing.Add(Box({width * 0.5f, 0.09f, 0.1f}, 0, kBlack), {.at = {0, -length * 0.17f, 0.32f}});
    return housing.AddMirrored(Plate({{0, -length * 0.7f}, {0.34f, -length * 0.92f}, {0.34f, -length * 0.5f}, {0, -length * 0.25f}}, 0.2f, 0.06f, accent, Darker(accent)),
                               {.at = {x, 0, 0}});
}

Solid RotaryGun(Paint accent) {
    Solid gun = Housing(1.05f, 1.25f, accent);
    for (int i = 0; i < 6; i++) {
        float angle = glm::radians(60.0f * float(i));
        gun.Add(Barrel(0.13f, 1.7f, i % 2 ? kSteel : kIron), {.at = {std::cos(angle) * 0.31f, 0, std::sin(angle) * 0.31f}});
    }
    gun.Add(Tube(0.5f, 0.16f, accent), {.at = {0, 0.8f, 0}});
    return gun.Add(Tube(0.5f, 0.16f, kDark), {.at = {0, 0.25f, 0}});
}

Solid FanGun(Paint accent) {
    Solid gun = Housing(1.35f, 1, accent);
    for (float side : {-1.0f, 0.0f, 1.0f}) gun.Add(Barrel(0.19f, 1.35f - 0.15f * std::abs(side), kSteel), {.at = {side * 0.38f, -0.1f, 0}, .turn = {0, 0, -side * 22}});
    return gun;
}

Solid PlasmaGun(Paint accent) {
    Solid gun = Housing(0.95f, 1.1f, accent);
    gun.Add(Lathe({{0.24f, -0.1f, kCyanLight}, {0.3f, 0.5f, kCyanLight}, {0.2f, 1.15f, kCyanLight}}, 8));
    for (float y : {0.2f, 0.6f, 1.0f}) gun.Add(Torus(0.36f, 0.09f, kIron, 10), {.at = {0, y, 0}, .turn = {90, 0, 0}});
    gun.Add(Torus(0.34f, 0.13f, accent, 10), {.at = {0, 1.35f, 0}, .turn = {90, 0, 0}});
    return gun;
}

Solid RailGun(Paint accent) {
    Solid gun = Housing(1.1f, 1, accent);
    Solid rail = Plate({{0.2f, -0.1f}, {0.58f, -0.1f}, {0.5f, 1.9f}, {0.26f, 2.2f}}, 0.4f, 0.07f, kSteel, kIron);
    gun.AddMirrored(rail, {});
    gun.AddMirrored(Plate({{0.42f, 0.3f}, {0.72f, 0.2f}, {0.68f, 1.1f}, {0.46f, 1.3f}}, 0.3f, 0.05f, accent, accent), {});
    return gun.Add(Box({0.22f, 1.9f, 0.14f}, 0.03f, kGoldLight), {.at = {0, 0.9f, 0}});
}

std::vector<Icon> MainGuns() {
    Solid single = Housing(0.9f, 1.2f, kRed);
    single.Add(Barrel(0.24f, 1.6f, kSteel));
    Solid twin = Housing(1.25f, 1.2f, kRed);
    twin.AddMirrored(Barrel(0.2f, 1.6f, kSteel), {.at = {0.32f, 0, 0}});
    return {{"main_1", single, kAcross},          {"main_2", twin, kAcross},         {"main_3", FanGun(kRed), kAcross}, {"main_4", RotaryGun(kRed), kAcross},
            {"main_5", PlasmaGun(kRed), kAcross}, {"main_6", RailGun(kRed), kAcross}};
}

// Assistant guns sit in pods with a wing stub.
Solid Pod(Paint accent) {
    Solid pod = Lathe({{0.2f, -1.3f, kDark}, {0.42f, -0.9f, kSteel}, {0.46f, 0.2f, accent}, {0.42f, 0.45f, kDark}, {0.3f, 0.55f, kDark}}, 8);
    return pod.Add(Plate({{-1.15f, -0.9f}, {0, -0.8f}, {0, 0.15f}, {-1.0f, -0.45f}}, 0.16f, 0.05f, accent, Darker(accent)));
}

std::vector<Icon> AssistGuns() {
    Solid light = Pod(kGold);
    light.Add(Barrel(0.2f, 1.3f), {.at = {0, 0.4f, 0}});
    Solid pair = Pod(kGold);
    pair.AddMirrored(Barrel(0.15f, 1.2f), {.at = {0.24f, 0.4f, 0}}).Add(Tube(0.5f, 0.3f, kIron, 10), {.at = {0.62f, -0.5f, 0}, .turn = {90, 0, 0}});
    Solid flak = Pod(kGold);
    flak.Add(Lathe({{0.24f, 0, kIron}, {0.26f, 0.35f, kSteel}, {0.78f, 1.1f, kGold}, {0.6f, 1.1f, kBlack}, {0.2f, 0.6f, kBlack}}, 8), {.at = {0, 0.4f, 0}});
    Solid spark = Pod(kGold);
    spark.Add(Tube(0.14f, 1, kIron), {.at = {0, 0.8f, 0}}).Add(Ball(0.46f, kCyanLight, 10), {.at = {0, 1.6f, 0}});
    for (float y : {0.62f, 0.88f, 1.12f}) spark.Add(Tube(0.34f, 0.12f, kBronze), {.at = {0, y, 0}});
    Solid beam = Pod(kGold);
    beam.Add(Lathe({{0.3f, 0, kGreenLight}, {0.44f, 0.5f, kGreenLight}, {0.03f, 1.5f, kGreenLight}}, 6), {.at = {0, 0.45f, 0}});
    beam.AddMirrored(Plate({{0.3f, 0}, {0.62f, 0.1f}, {0.66f, 0.9f}, {0.46f, 0.6f}}, 0.2f, 0.05f, kSteel, kIron), {.at = {0, 0.4f, 0}});
    return {{"assist_1", light, kAcross}, {"assist_2", pair, kAcross}, {"assist_3", flak, kAcross}, {"assist_4", spark, kAcross}, {"assist_5", beam, kAcross}};
}

std::vector<Icon> Missiles() {
    Solid twin;
    for (float side : {-1.0f, 1.0f}) twin.Add(Missile(kWhite, kOrange, 0.26f, 3), {.at = {side * 0.48f, side * 0.35f, 0}});
    Solid torpedo = Lathe({{0.3f, -1.2f, kDark}, {0.55f, -0.9f, kIron}, {0.62f, 0.3f, kOrange}, {0.6f, 0.5f, kIron}, {0.42f, 0.95f, kOrange}, {0.12f, 1.2f, kOrange}}, 8);
    for (int i = 0; i < 4; i++)
        torpedo.Add(Plate({{0.3f, -1.4f}, {0.95f, -1.4f}, {0.95f, -0.95f}, {0.4f, -0.5f}}, 0.12f, 0.03f, kOrange, kOrange), {.turn = {0, 90 * float(i) + 30, 0}});
    Solid salvo = Box({1.5f, 1.3f, 1.1f}, 0.14f, kSteel, kIron);
    for (float x : {-0.36f, 0.36f}) {
        for (float z : {-0.26f, 0.26f}) salvo.Add(Lathe({{0.24f, 0, kWhite}, {0.24f, 0.3f, kOrange}, {0.02f, 0.85f, kOrange}}, 8), {.at = {x, 0.6f, z}});
    }
    salvo.Add(Box({1.56f, 0.24f, 1.16f}, 0.05f, kOrange), {.at = {0, -0.2f, 0}});
    Solid seeker = Missile(kSteel, kOrange, 0.3f, 3);
    seeker.Add(Ball(0.3f, kCyanLight, 8), {.at = {0, 1.2f, 0.05f}}).Add(Torus(0.52f, 0.1f, kOrange, 12), {.at = {0, 0.1f, 0}, .turn = {90, 0, 0}});
    Solid nova = Lathe({{0.3f, -1.4f, kDark}, {0.46f, -1.1f, kWhite}, {0.46f, 0.05f, kPurple}, {0.52f, 0.25f, kPurpleLight}, {0.03f, 1.5f, kPurpleLight}}, 6);
    for (int i = 0; i < 3; i++)
        nova.Add(Plate({{0.4f, -1.2f}, {1.05f, -1.65f}, {1.05f, -0.9f}, {0.4f, 0}}, 0.14f, 0.04f, kOrange, kOrange), {.turn = {0, 120 * float(i) + 25, 0}});
    return {{"missile_1", Missile(kWhite, kOrange), kAcross},
            {"missile_2", twin, kAcross},
            {"missile_3", torpedo, kAcross},
            {"missile_4", salvo, kAcross},
            {"missile_5", seeker, kAcross},
            {"missile_6", nova, kAcross}};
}

std::vector<Icon> Drones() {
    Solid scout = Ball(0.55f, kSteel, 8);
    scout.Add(Ball(0.3f, kCyanLight, 8), {.at = {0, 0, 0.38f}});
    scout.AddMirrored(Plate({{0.35f, -0.3f}, {1.5f, -0.55f}, {1.6f, -0.2f}, {0.35f, 0.35f}}, 0.16f, 0.05f, kCyan, Darker(kCyan)), {});
    scout.Add(Tube(0.05f, 0.5f, kDark), {.at = {0, 0.75f, 0}});

    Solid hover = Lathe({{0.2f, -0.4f, kDark}, {0.62f, -0.15f, kCyan}, {0.62f, 0.08f, kSteel}, {0.3f, 0.36f, kCyanLight}, {0.1f, 0.44f, kCyanLight}}, 8);
    for (int i = 0; i < 4; i++) {
        float angle = glm::radians(45 + 90.0f * float(i));
        glm::vec3 at(std::cos(angle) * 1.15f, 0.05f, std::sin(angle) * 1.15f);
        hover.Add(Box({1, 0.14f, 0.18f}, 0.03f, kDark), {.at = at * 0.55f, .turn = {0, -45 - 90 * float(i), 0}});
        hover.Add(Torus(0.42f, 0.08f, kCyan, 10), {.at = at, .turn = {90, 0, 0}})
            .Add(Box({0.74f, 0.05f, 0.12f}, 0.01f, kWhite), {.at = at, .turn = {0, 30 * float(i), 0}});
    }

    Solid orbiter = Ball(0.78f, kWhite, 10);
    orbiter.Add(Torus(1.15f, 0.17f, kCyan, 16), {.turn = {58, 0, 0}}).Add(Ball(0.42f, kRedLight, 8), {.at = {0, 0.1f, 0.5f}});
    for (int i = 0; i < 3; i++)
        orbiter.Add(Box({0.42f, 0.42f, 0.42f}, 0.1f, kIron),
                    {.at = glm::vec3(Turned({{0, 1.15f}}, 60 + 120 * float(i))[0] * glm::vec2(1, 0.53f), i == 1 ? 0.97f : -0.5f)});

    Solid claw = Plate(Regular(6, 0.62f), 0.6f, 0.16f, kSteel, kIron);
    claw.Add(Pyramid(Regular(6, 0.34f), 0.2f, 0.1f, kGoldLight, kGoldLight), {.at = {0, 0, 0.3f}});
    claw.AddMirrored(Plate({{0.4f, -0.5f}, {1.2f, -0.3f}, {1.35f, 0.5f}, {0.8f, 1.25f}, {0.95f, 0.45f}, {0.4f, 0.2f}}, 0.3f, 0.08f, kCyan, Darker(kCyan)), {});

    Solid prism = Torus(0.82f, 0.11f, kIron, 12);
    prism.Add(Pyramid(Scaled(Regular(6), 0.62f, 0.62f), 0.5f, 0.1f, kCyanLight, kCyanLight));
    for (int i = 0; i < 3; i++)
        prism.Add(Plate({{-0.34f, 0.7f}, {0.34f, 0.7f}, {0.5f, 1.15f}, {0, 1.8f}, {-0.5f, 1.15f}}, 0.34f, 0.1f, kCyan, Darker(kCyan)), {.turn = {0, 0, 120 * float(i)}});
    return {{"uav_1", scout, kUpright},
            {"uav_2", hover, {.size = 192, .turn = {38, -20, 0}}},
            {"uav_3", orbiter, kUpright},
            {"uav_4", claw, kUpright},
            {"uav_5", prism, kUpright}};
}

Solid ArmourPlate(Paint face, Paint trim) {
    Outline shape = {{0, -1},        {0.62f, -0.72f}, {0.8f, 0.1f},    {0.98f, 0.62f}, {0.45f, 0.95f},  {0.2f, 0.72f},
                     {-0.2f, 0.72f}, {-0.45f, 0.95f}, {-0.98f, 0.62f}, {-0.8f, 0.1f},  {-0.62f, -0.72f}};
    Solid plate = Plate(shape, 0.4f, 0.1f, trim, Darker(trim));
    return plate.Add(Pyramid(Inset(shape, 0.17f), 0.22f, 0.1f, face, face), {.at = {0, 0, 0.2f}});
}

std::vector<Icon> Armour() {
    Solid plain = ArmourPlate(kSteel, kGreen);
    Solid riveted = ArmourPlate(kGreen, kSteel);
    for (float side : {-1.0f, 1.0f})
        riveted.Add(Ball(0.14f, kGold, 6), {.at = {side * 0.62f, 0.48f, 0.34f}}).Add(Ball(0.14f, kGold, 6), {.at = {side * 0.42f, -0.52f, 0.34f}});
    Solid spiked = ArmourPlate(kIron, kGreen);
    for (float side : {-1.0f, 0.0f, 1.0f})
        spiked.Add(Lathe({{0.22f, 0, kSteel}, {0.01f, 0.7f, kSteel}}, 4), {.at = {side * 0.5f, 0.12f - 0.3f * std::abs(side), 0.3f}, .turn = {90, 0, 0}});
    spiked.AddMirrored(Lathe({{0.2f, 0, kSteel}, {0.01f, 0.85f, kSteel}}, 4), {.at = {0.75f, 0.55f, 0}, .turn = {0, 0, -52}});
    Solid electric = ArmourPlate(kDark, kGreen);
    electric.Add(Emblem(Bolt(), 0.62f, kCyanLight, 0.2f), {.at = {0, 0, 0.44f}});
    Solid field = Plate(Regular(6, 1, 30), 0.2f, 0.06f, kGreen, Darker(kGreen));
    for (int i = 0; i < 7; i++) {
        float angle = glm::radians(60.0f * float(i)), reach = i == 6 ? 0.0f : 0.56f;
        field.Add(Pyramid(Regular(6, 0.29f), 0.1f, 0.08f, i == 6 ? kWhite : kGreenLight, kGreen), {.at = {std::cos(angle) * reach, std::sin(angle) * reach, 0.13f}});
    }
    return {{"armor_1", plain, kUpright}, {"armor_2", riveted, kUpright}, {"armor_3", spiked, kUpright}, {"armor_4", electric, kUpright}, {"armor_5", field, kUpright}};
}

// A round charge with a fuse, an aerial bomb with fins, and a mine.
Solid Charge() {
    Solid bomb = Ball(0.8f, kIron, 10);
    bomb.Add(Tube(0.83f, 0.2f, kPurple, 10)).Add(Tube(0.28f, 0.3f, kDark), {.at = {0, 0.86f, 0}});
    return bomb.Add(Ball(0.2f, kPurpleLight, 6), {.at = {0, 1.1f, 0}});
}
Solid AerialBomb() {
    Solid bomb = Lathe({{0.1f, -1.25f, kCyanLight},
                        {0.42f, -0.95f, kIron},
                        {0.62f, -0.45f, kPurple},
                        {0.64f, -0.15f, kIron},
                        {0.5f, 0.55f, kIron},
                        {0.24f, 1, kDark},
                        {0.24f, 1.15f, kDark}},
                       10);
    for (int i = 0; i < 4; i++)
        bomb.Add(Plate({{0.2f, 0.6f}, {0.74f, 0.95f}, {0.74f, 1.45f}, {0.2f, 1.2f}}, 0.1f, 0.03f, kPurple, Darker(kPurple)), {.turn = {0, 90 * float(i) + 35, 0}});
    return bomb;
}
Solid Mine() {
    Solid bomb = Ball(0.8f, kPurple, 10);
    bomb.Add(Tube(0.83f, 0.2f, kGold, 10)).Add(Ball(0.2f, kRedLight, 6), {.at = {0, 0.86f, 0}});
    for (int i = 0; i < 6; i++) bomb.Add(Lathe({{0.2f, 0.7f, kGold}, {0.01f, 1.15f, kGold}}, 4), {.turn = {0, 0, 30 + 60 * float(i)}});
    return bomb;
}

Solid Laser(int prongs, Paint light, Paint metal) {
    Solid laser = Housing(0.85f + 0.15f * float(prongs - 1), 1, kPurple);
    laser.Add(Lathe({{0.2f, 0, light}, {0.34f, 0.7f, light}, {0.02f, 1.55f, light}}, 6));
    Solid prong = Plate({{0.34f, -0.1f}, {0.62f, -0.05f}, {0.7f, 0.8f}, {0.34f, 1.35f}, {0.44f, 0.7f}}, 0.2f, 0.05f, metal, Darker(metal));
    for (int i = 0; i < prongs; i++) laser.Add(prong, {.turn = {0, 360 * float(i) / float(prongs) + (prongs == 3 ? 90.0f : 0.0f), 0}});
    return laser;
}

std::vector<Icon> Ultimates() {
    const Look tilted{.size = 192, .turn = {18, -24, -18}};
    return {{"laser_1", Laser(2, kPurpleLight, kSteel), kAcross},
            {"laser_2", Laser(3, kCyanLight, kSteel), kAcross},
            {"laser_3", Laser(4, kRedLight, kGold), kAcross},
            {"bomb_1", Charge(), tilted},
            {"bomb_2", AerialBomb(), {.size = 192, .turn = {16, 0, -36}}},
            {"bomb_3", Mine(), tilted}};
}

std::vector<Icon> AllPieces() {
    std::vector<Icon> all;
    for (const auto& family : {MainGuns(), AssistGuns(), Missiles(), Drones(), Armour(), Ultimates()}) all.insert(all.end(), family.begin(), family.end());
    return all;
}

}  // namespace

Solid EquipmentPiece(const std::string& name) {
    static const std::vector<Icon> pieces = AllPieces();
    auto piece = std::ranges::find(pieces, name, &Icon::name);
    if (piece == pieces.end()) throw std::runtime_error("no equipment is called " + name);
    return piece->solid;
}

namespace {

constexpr float kSockets = 0.7f;  // how far they are from the middle of the forge

glm::vec2 Towards(float degrees, float distance) { return distance * glm::vec2(std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees))); }

// Where three things become one: a round plate as the hangar has them, channels from three sockets to its middle.
Picture Forge() {
    Canvas canvas(560, 560, 1.02f);
    canvas.Colour(Rgb(0x1c2260)).Disc({0, -0.02f}, 1).Colour(Rgb(0x7c8bee)).Disc({0, 0}, 0.97f);
    for (int i = 0; i < 24; i++) {
        const float from = 15 * float(i), light = 0.5f + 0.5f * std::sin(glm::radians(from + 37.5f));
        canvas.Colour(Rgb(0x4a58bc) * (0.92f + 0.16f * light + 0.05f * float(i % 2))).Fill({{0, 0}, Towards(from, 0.94f), Towards(from + 15.2f, 0.94f)});
    }
    canvas.Colour(Rgb(0xffc94d)).Arc({0, 0}, kSockets, 0, 360, 0.035f);
    canvas.Colour(Rgb(0x3a469f)).Disc({0, 0}, 0.34f);
    for (const float angle : {90.0f, 210.0f, 330.0f}) {
        canvas.Colour(Rgb(0x3a469f)).Line({{0, 0}, Towards(angle, kSockets)}, 0.2f).Colour(Rgb(0x20276b)).Line({{0, 0}, Towards(angle, kSockets)}, 0.13f);
        for (const float side : {-1.0f, 1.0f}) canvas.Colour(Rgb(0x8e9cf5)).Line({Towards(angle + 60 + side * 9, 0.8f), Towards(angle + 60, 0.87f)}, 0.035f);
    }
    canvas.Colour(Rgb(0x20276b)).Disc({0, 0}, 0.3f);
    return canvas.Develop();
}

// The light that runs through the forge's channels. White: templates tint it.
Picture ForgeLight() {
    Canvas canvas(560, 560, 1.02f);
    canvas.Colour(Rgb(0xffffff));
    for (const float angle : {90.0f, 210.0f, 330.0f}) canvas.Line({{0, 0}, Towards(angle, kSockets)}, 0.08f);
    return canvas.Disc({0, 0}, 0.24f).Develop();
}

// An empty place, as large as the skin's frames: one of them shows in its stead when the place is filled.
Picture Socket() {
    Canvas canvas(192, 192);
    canvas.Colour(Rgb(0x10133a), 0.85f).Box(0, 0, 192, 192, 30).Colour(Rgb(0x5a69cc)).Box(3, 3, 189, 189, 27);
    return canvas.Colour(Rgb(0x171c54)).Box(8, 8, 184, 184, 22).Colour(Rgb(0x252c74)).Box(8, 8, 184, 178, 22).Develop();
}

// Lies over a thing that is chosen.
Picture Chosen() {
    Canvas canvas(96, 96, 1);
    canvas.Colour(Rgb(0x125c34)).Disc({0, -0.04f}, 0.94f).Colour(Rgb(0x2fb85f)).Disc({0, 0.02f}, 0.84f);
    return canvas.Draw(DrawGlyph("check", 68), {0, 0}).Develop();
}

}  // namespace

void DrawEquipment(Sheet& sheet) {
    const std::vector<Icon> pieces = AllPieces();
    AddIcons(sheet, pieces);
    for (const Icon& piece : pieces) sheet.SetWidth(piece.name, 120);  // in its place; sharp enough to be shown larger
    sheet.Add("forge", Forge());
    sheet.Add("forge_light", ForgeLight());
    sheet.Add("socket", Socket());
    sheet.Add("chosen", Chosen());
    sheet.Add("locked", DrawGlyph("lock", 64, Rgb(0x141947)));
    const std::pair<const char*, const char*> types[] = {{"type_main", "gun"},  {"type_assist", "assistant"}, {"type_missile", "missile"},
                                                         {"type_uav", "drone"}, {"type_armor", "armour"},     {"type_ultimate", "ultimate"}};
    for (const auto& [name, glyph] : types) sheet.Add(name, DrawGlyph(glyph, 48));
}

}  // namespace Art
