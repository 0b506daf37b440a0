// Makes the interface's skin, all icons, the map and the loading picture.
//     make-pictures ASSETS [SHEET...]
//         --sheet FILE      also a picture of all that was made, to look at
#include <algorithm>
#include <iostream>
#include <map>

#include "ContactSheet.hpp"
#include "Pictures.hpp"

namespace {

using Sheets = std::map<std::string, Art::Sheet>;

struct SheetMaker {
    const char* name;
    void (*draw)(Art::Sheet&);
};

const SheetMaker kSheets[] = {
    {"ui", Art::DrawSkin},
    {"Battling", Art::DrawItems},
    {"BattleUI", Art::DrawBattleSkin},
    {"EquipComp", Art::DrawEquipment},
    {"BattleRewardIcon", Art::DrawSkillCards},
    {"GemsAtlas", Art::DrawGems},
    {"Chests", Art::DrawChests},
    {"FighterUI", Art::DrawFighters},
    {"Talent", Art::DrawTalents},
    {"DailyGift", Art::DrawGifts},
    {"Lottery", Art::DrawLottery},
    {"Shop", Art::DrawShop},
    {"BattleShopAtlas", Art::DrawBattleShop},
    {"MainUI", Art::DrawMainMenu},
    {"EquipPart", Art::DrawTutorial},
    {"LevelSelect", Art::DrawStageButtons},
    {"Map", Art::DrawMap},
    {"Sky", Art::DrawSky},
    {"Start", Art::DrawStart},
    {"DK", Art::DrawTableKey},
};

// What was asked for on the command line.
struct Order {
    std::filesystem::path assets, contactSheet;
    std::vector<std::string> names;  // none: all
};

Order ReadOrder(int count, char** arguments) {
    if (count < 2) throw std::runtime_error("usage: make-pictures ASSETS [SHEET...] [--sheet FILE]");
    Order order{arguments[1], {}, {}};
    for (int i = 2; i < count; i++) {
        std::string word = arguments[i];
        if (word == "--sheet" && i + 1 < count) order.contactSheet = arguments[++i];
        else order.names.push_back(word);
    }
    return order;
}

Sheets MakeSheets(const Order& order) {
    Sheets sheets;
    std::filesystem::create_directories(order.assets / "art");
    for (const auto& [name, draw] : kSheets) {
        if (!order.names.empty() && std::ranges::find(order.names, name) == order.names.end()) continue;
        draw(sheets[name]);
        sheets[name].Save(order.assets / "art", name);
    }
    return sheets;
}

void SaveContactSheet(const Sheets& sheets, const std::filesystem::path& file) {
    Art::ContactSheet contactSheet;
    for (const auto& [name, sheet] : sheets) contactSheet.Add(name, sheet);
    contactSheet.Save(file);
}

}  // namespace

int main(int count, char** arguments) {
    try {
        Order order = ReadOrder(count, arguments);
        Sheets sheets = MakeSheets(order);
        if (!order.contactSheet.empty()) SaveContactSheet(sheets, order.contactSheet);
    } catch (const std::exception& problem) {
        std::cerr << "make-pictures: " << problem.what() << "\n";
        return 1;
    }
}
