#include "MockUps.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

using glm::vec2;

namespace {

const Paint kGround = Rgb(0x141e2a), kPanel = Rgb(0x1d2a3a), kQuiet = Rgb(0x3d5068), kMain = Rgb(0xff9f2e), kInk = Rgb(0xdbe6f2), kFaint = Rgb(0x9fb4c9);

// Where a stretched sprite takes its pixel from: borders keep their size, or shrink together where there is no room.
int Source(int at, int shown, int full, int low, int high) {
    if (!low && !high) return at * full / shown;
    float shrink = std::min(1.0f, float(shown) / float(low + high)), from = float(low) * shrink, to = float(shown) - float(high) * shrink, x = float(at) + 0.5f;
    if (x < from) return int(x / shrink);
    if (x >= to) return std::min(full - 1, full - high + int((x - to) / shrink));
    return low + int((x - from) / std::max(to - from, 1.0f) * float(full - low - high));
}

Picture Stretched(const Sheet::Sprite& sprite, int width, int height, Paint tint) {
    const auto& [from, border, pivot] = sprite;
    Picture picture(width, height);
    for (int y = 0; y < height; y++) {
        for (int x = 0; x < width; x++) {
            Pixel pixel = from.At(Source(x, width, from.width, border.left, border.right), Source(y, height, from.height, border.top, border.bottom));
            picture.At(x, y) = {uint8_t(float(pixel.r) * tint.r), uint8_t(float(pixel.g) * tint.g), uint8_t(float(pixel.b) * tint.b), pixel.a};
        }
    }
    return picture;
}

// A phone's screen: 1080 x 1920, its origin at the lower left.
class Screen {
public:
    explicit Screen(const Sheets& sheets) : sheets_(sheets), canvas_(1080, 1920) { canvas_.Colour(kGround).Everything(); }

    void Box(const char* sprite, vec2 middle, vec2 size, Paint tint = {1, 1, 1}, float alpha = 1) {
        canvas_.Draw(Stretched(Find("ui", sprite), int(size.x), int(size.y), tint), middle, 1, alpha);
    }
    void Icon(const char* sheet, const std::string& sprite, vec2 middle, float size) {
        const Picture& picture = Find(sheet, sprite).picture;
        canvas_.Draw(picture, middle, size / float(std::max(picture.width, picture.height)));
    }
    void Sign(const char* glyph, vec2 middle, int size, Paint tint) { canvas_.Draw(Stretched(Find("ui", glyph), 96, 96, tint), middle, float(size) / 96); }
    void Text(const std::string& text, vec2 at, float size, Paint paint = kInk) { canvas_.Colour(paint).Text(text, at - vec2(0, size * 0.36f), size); }

    void Button(const std::string& text, vec2 middle, vec2 size, bool main) {
        Box("button", middle, size, main ? kMain : kQuiet);
        Text(text, middle + vec2(0, 4), 34, main ? Rgb(0x23170a) : kInk);
    }
    void Price(const char* icon, const std::string& text, vec2 middle, vec2 size, bool main = false) {
        Box("button", middle, size, main ? kMain : kQuiet);
        Icon("MainUI", icon, middle + vec2(-size.x * 0.27f, 4), 46);
        Text(text, middle + vec2(size.x * 0.12f, 4), 32, main ? Rgb(0x23170a) : kInk);
    }
    void Currency(const char* icon, const std::string& text, float x) {
        Box("pill", {x, 1850}, {230, 60}, Rgb(0x0b121a));
        Icon("MainUI", icon, {x - 84, 1850}, 58);
        Text(text, {x + 10, 1850}, 30);
        Box("pill", {x + 90, 1850}, {44, 44}, Rgb(0x35b878));
        Sign("plus", {x + 90, 1850}, 30, kInk);
    }
    void Tabs(int selected) {
        const char* icons[] = {"nav_shop", "nav_fighter", "nav_level", "nav_equip", "nav_talent"};
        const char* names[] = {"Shop", "Fighters", "Battle", "Hangar", "Talents"};
        for (int i = 0; i < 5; i++) {
            vec2 middle(108 + 216 * float(i), 75);
            bool on = i == selected;
            Box(on ? "tab_selected" : "tab", middle + vec2(0, on ? 8 : 0), {212, on ? 166.0f : 150.0f}, on ? Rgb(0x35506e) : Rgb(0x1f2d3f));
            Icon("MainUI", icons[i], middle + vec2(0, on ? 34 : 18), on ? 112 : 88);
            Text(names[i], middle - vec2(0, 48), 26, on ? Rgb(0xffffff) : kFaint);
        }
        Icon("ui", "badge", {396, 138}, 34);
    }
    void Strip() {
        Currency("Main_energy", "24/30", 250);
        Currency("Main_star", "128.4K", 540);
        Currency("Main_diamond", "1,620", 830);
        Sign("gear", {1012, 1850}, 60, kFaint);
        Icon("MainUI", "face", {66, 1850}, 96);
    }
    const Canvas& canvas() const { return canvas_; }

private:
    const Sheet::Sprite& Find(const std::string& sheet, const std::string& sprite) const { return sheets_.at(sheet).sprites().at(sprite); }

    const Sheets& sheets_;
    Canvas canvas_;
};

Picture Shop(const Sheets& sheets) {
    Screen screen(sheets);
    screen.Strip();
    const std::tuple<const char*, const char*, const char*> chests[] = {{"high_closed", "Officer's chest", "300"}, {"gem_closed", "Gem chest", "120"}};
    screen.Text("Chests", {120, 1740}, 40);
    for (int i = 0; i < 2; i++) {
        const auto& [icon, name, price] = chests[i];
        vec2 middle(285 + 510 * float(i), 1490);
        screen.Box("shadow", middle, {560, 480}, {1, 1, 1}, 0.6f);
        screen.Box("round", middle, {490, 410}, Rgb(0x24364c));
        screen.Box("spot", middle + vec2(0, 40), {420, 340}, i ? Rgb(0xa266ee) : Rgb(0xff8a4a), 0.35f);
        screen.Icon("Chests", icon, middle + vec2(0, 36), 224);
        screen.Text(name, middle + vec2(0, 166), 34);
        i ? screen.Price("Main_diamond", price, middle - vec2(0, 142), {380, 96}) : screen.Button("Open free", middle - vec2(0, 142), {380, 96}, true);
    }
    screen.Box("divider", {540, 1250}, {900, 4}, kFaint, 0.5f);
    screen.Text("Diamonds", {140, 1200}, 40);
    const char* amounts[] = {"60", "330", "700", "1,500", "4,000", "9,000"};
    for (int i = 0; i < 6; i++) {
        vec2 middle(200 + 340 * float(i % 3), 960 - 420 * float(i / 3));
        screen.Box("round", middle, {320, 390}, Rgb(0x24364c));
        screen.Icon("Shop", "diamonds_" + std::to_string(i + 1), middle + vec2(0, 46), 192);
        screen.Text(amounts[i], middle + vec2(0, 162), 36);
        screen.Button("$ " + std::to_string(1 + 3 * i * i) + ".99", middle - vec2(0, 134), {270, 88}, false);
        if (i == 3) screen.Box("ribbon", middle + vec2(-60, 186), {210, 56}, Rgb(0xe0402c)), screen.Text("Best value", middle + vec2(-60, 188), 24, Rgb(0xffffff));
    }
    screen.Tabs(0);
    return screen.canvas().Develop();
}

Picture Hangar(const Sheets& sheets) {
    Screen screen(sheets);
    screen.Strip();
    screen.Box("spot", {540, 1420}, {760, 760}, Rgb(0x3f95ee), 0.4f);
    screen.Icon("FighterUI", "Fighter01", {540, 1440}, 420);
    const std::tuple<const char*, const char*, int> places[] = {{"main_6", "Main gun", 5},    {"missile_5", "Missiles", 4}, {"uav_4", "Drone", 3},
                                                                {"assist_3", "Assistant", 2}, {"armor_2", "Armour", 3},     {"uav_1", "Drone", 1}};
    for (int i = 0; i < 6; i++) {
        const auto& [icon, name, rarity] = places[i];
        vec2 middle(i < 3 ? 135 : 945, 1660 - 250 * float(i % 3));
        screen.Box(("frame_" + std::to_string(rarity)).c_str(), middle, {190, 190});
        screen.Icon("EquipComp", icon, middle + vec2(0, 6), 128);
        for (int star = 0; star < rarity; star++) screen.Icon("Battling", "Equipn_star", middle + vec2(26 * (float(star) - float(rarity - 1) / 2), -72), 30);
        screen.Text(name, middle - vec2(0, 116), 26, kFaint);
        screen.Box("pill", middle + vec2(-62, 74), {58, 36}, Rgb(0x0b121a)), screen.Text(std::to_string(12 - i), middle + vec2(-62, 74), 24);
    }
    screen.Sign("up", {1010, 1725}, 44, Rgb(0x4fd98a));
    screen.Sign("attack", {370, 1130}, 50, Rgb(0xff8a6a)), screen.Text("1,520", {460, 1130}, 36);
    screen.Sign("hp", {600, 1130}, 50, Rgb(0x6ae09a)), screen.Text("1,251", {690, 1130}, 36);
    screen.Button("Upgrade all", {540, 1020}, {420, 110}, true);
    screen.Button("Merge", {190, 1020}, {230, 96}, false);
    screen.Button("Gems", {890, 1020}, {230, 96}, false);
    screen.Icon("ui", "badge", {994, 1060}, 36);

    screen.Box("panel", {540, 540}, {1040, 780}, kPanel);
    screen.Text("My collection", {180, 880}, 36);
    screen.Box("field", {900, 880}, {220, 64}, kQuiet), screen.Text("By rarity", {880, 880}, 26), screen.Sign("open", {980, 880}, 34, kInk);
    const char* owned[] = {"main_5",  "laser_3", "bomb_3", "missile_6", "armor_5",   "main_4",   "assist_4", "uav_3",
                           "armor_4", "laser_1", "main_3", "uav_5",     "missile_2", "assist_2", "bomb_1"};
    for (int i = 0; i < 15; i++) {
        vec2 middle(148 + 196 * float(i % 5), 738 - 200 * float(i / 5));
        screen.Box(("frame_" + std::to_string(5 - i / 3)).c_str(), middle, {180, 180});
        screen.Icon("EquipComp", owned[i], middle, 122);
    }
    screen.Box("scroll_bottom", {540, 210}, {1030, 110});
    screen.Tabs(3);
    return screen.canvas().Develop();
}

Picture LevelMap(const Sheets& sheets) {
    Screen screen(sheets);
    screen.Icon("Map", "coast", {540, 690}, 1080), screen.Icon("Map", "desert", {540, 1770}, 1080);
    const vec2 stages[] = {{300, 430}, {640, 560}, {800, 790}, {470, 930}, {250, 1130}, {560, 1290}, {820, 1470}};
    for (int i = 1; i < 7; i++) {
        vec2 way = stages[i] - stages[i - 1];
        for (float along = 0.22f; along < 0.8f; along += 0.11f)
            screen.Box("pill", stages[i - 1] + way * along, {16, 12}, i < 4 ? Rgb(0xffd34d) : Rgb(0xdbe6f2), i < 4 ? 1 : 0.5f);
    }
    for (int i = 0; i < 7; i++) {
        bool open = i < 4;
        if (i == 3) screen.Icon("LevelSelect", "stage_light", stages[i], 330);
        screen.Icon("LevelSelect", i == 3 ? "stage_select" : open ? "stage_unlock" : "stage_lock", stages[i], 168);
        open ? screen.Text(std::to_string(i + 1), stages[i] + vec2(0, 10), 52, Rgb(0xffffff)) : screen.Icon("LevelSelect", "lock", stages[i] + vec2(0, 12), 72);
    }
    const char* sides[] = {"side_gift", "side_lottery", "side_missions", "side_achievement", "side_activity", "side_seven_days"};
    for (int i = 0; i < 6; i++) {
        vec2 middle(i < 3 ? 84 : 996, 1690 - 150 * float(i % 3));
        screen.Box("card", middle, {124, 124}, Rgb(0x1d2a3a), 0.85f), screen.Icon("MainUI", sides[i], middle, 104);
    }
    screen.Box("scroll_bottom", {540, 290}, {1080, 300});
    screen.Button("Start", {540, 260}, {460, 130}, true);
    screen.Strip(), screen.Tabs(2);
    return screen.canvas().Develop();
}

// A dialog with every kind of control, and the buttons as they look when pressed and disabled.
Picture Settings(const Sheets& sheets) {
    Screen screen(sheets);
    screen.Box("vignette", {540, 960}, {1080, 1920});
    screen.Box("shadow", {540, 1130}, {1000, 1150});
    screen.Box("round", {540, 1130}, {900, 1050}, kPanel);
    screen.Box("panel_title", {540, 1595}, {900, 120}, Rgb(0x2b3f57));
    screen.Text("Settings", {540, 1595}, 48);
    screen.Box("button", {930, 1595}, {84, 84}, kQuiet), screen.Sign("close", {930, 1599}, 50, kInk);
    const std::tuple<const char*, const char*, bool> switches[] = {{"music", "Music", true}, {"sound", "Sounds", true}, {"vibration", "Vibration", false}};
    for (int i = 0; i < 3; i++) {
        const auto& [sign, name, on] = switches[i];
        float y = 1450 - 120 * float(i);
        screen.Sign(sign, {180, y}, 60, kFaint), screen.Text(name, {320, y}, 36);
        screen.Box("toggle", {860, y}, {120, 64}, on ? Rgb(0x4fd98a) : kQuiet);
        screen.Box("knob", {on ? 888.0f : 832.0f, y}, {56, 56});
    }
    screen.Box("bar", {540, 1085}, {780, 28}, kQuiet), screen.Box("bar_fill", {390, 1085}, {472, 20}, Rgb(0x4db8ff)), screen.Box("knob", {626, 1085}, {60, 60});
    screen.Sign("globe", {180, 980}, 60, kFaint), screen.Text("Language", {340, 980}, 36);
    screen.Box("field", {790, 980}, {270, 72}, kQuiet), screen.Text("English", {760, 980}, 30), screen.Sign("open", {880, 980}, 36, kInk);
    screen.Box("box", {190, 870}, {56, 56}, kQuiet), screen.Sign("check", {190, 870}, 44, Rgb(0x4fd98a)), screen.Text("Show the damage of each hit", {520, 870}, 30);
    screen.Button("Feedback", {320, 710}, {360, 104}, false), screen.Button("Done", {750, 710}, {360, 104}, true);
    const char* looks[] = {"button", "button_pressed", "button_disabled"};
    for (int i = 0; i < 3; i++) {
        screen.Box(looks[i], {210 + 330 * float(i), 470}, {300, 104}, kMain),
            screen.Text(looks[i] + std::string(i ? "" : " "), {210 + 330 * float(i), 474}, 28, Rgb(0x23170a));
        screen.Box(looks[i], {210 + 330 * float(i), 340}, {300, 104}, kQuiet);
    }
    screen.Box("card", {300, 200}, {420, 110}, kInk), screen.Box("bubble_tail", {300, 134}, {48, 28}, kInk), screen.Text("Tap here to fight!", {300, 204}, 34, kGround);
    screen.Box("halo", {800, 190}, {240, 180}, kMain), screen.Box("frame", {800, 190}, {170, 120}, kQuiet);
    return screen.canvas().Develop();
}

}  // namespace

void SaveMockUps(const Sheets& sheets, const std::filesystem::path& file) {
    Canvas all(4380, 1920);
    SavePng(file, all.Draw(Shop(sheets), {540, 960}).Draw(Hangar(sheets), {1640, 960}).Draw(Settings(sheets), {2740, 960}).Draw(LevelMap(sheets), {3840, 960}).Develop());
}

}  // namespace Art
