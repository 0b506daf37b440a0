// Makes the interface's skin, all icons, the logo and the loading picture.
//     make-pictures assets [sheet...] [--sheet FILE]     FILE: a picture of all that was made, to look at
#include <algorithm>
#include <iostream>

#include "ContactSheet.hpp"
#include "Pictures.hpp"

namespace {

struct SheetMaker {
    const char* name;
    void (*draw)(Art::Sheet&);
};

const SheetMaker kSheets[] = {
    {"ui", Art::DrawSkin},
    {"Battling", Art::DrawItems},
    {"EquipComp", Art::DrawEquipment},
    {"BattleRewardIcon", Art::DrawSkillCards},
    {"GemsAtlas", Art::DrawGems},
    {"Chests", Art::DrawChests},
    {"FighterUI", Art::DrawFighters},
    {"Talent", Art::DrawTalents},
    {"DailyGift", Art::DrawGifts},
    {"Shop", Art::DrawShop},
    {"BattleShopAtlas", Art::DrawBattleShop},
    {"MainUI", Art::DrawMainMenu},
    {"EquipPart", Art::DrawTutorial},
    {"LevelSelect", Art::DrawStageButtons},
    {"Map", Art::DrawMap},
    {"Activity", Art::DrawBanners},
    {"LoadingBg", Art::DrawLoadingPicture},
    {"Logo", Art::DrawLogo},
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
        if (std::string(arguments[i]) == "--sheet" && i + 1 < count) order.contactSheet = arguments[++i];
        else order.names.push_back(arguments[i]);
    }
    return order;
}

void MakeSheets(const Order& order) {
    Art::ContactSheet contactSheet;
    std::filesystem::create_directories(order.assets / "art");
    for (const auto& [name, draw] : kSheets) {
        if (!order.names.empty() && std::ranges::find(order.names, name) == order.names.end()) continue;
        Art::Sheet sheet;
        draw(sheet);
        sheet.Save(order.assets / "art", name);
        contactSheet.Add(name, sheet);
    }
    if (!order.contactSheet.empty()) contactSheet.Save(order.contactSheet);
}

}  // namespace

int main(int count, char** arguments) {
    try {
        MakeSheets(ReadOrder(count, arguments));
    } catch (const std::exception& problem) {
        std::cerr << "make-pictures: " << problem.what() << "\n";
        return 1;
    }
}
