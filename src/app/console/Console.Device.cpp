// Commands for the clock, the server, the player's identity, and for what the game knows of all that.
#include "app/console/Console.hpp"
#include "app/ReadNumber.hpp"
#include "app/hub/GameController.hpp"
#include "app/screens/hub/developer/InfoVC.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/components/FPSInfo.hpp"
#include "foundation/components/LogViewer.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

namespace {

using Arguments = Console::Arguments;
using Tillgrove::Common::TimeUtil;

std::string Line(const char* name, const std::string& value) { return std::string(name) + ": " + value + "\n"; }

// Builds the text for both the "showinfo" command and the sample record, so the two show the same
// lines.
std::string DeviceInfo() {
    const IUserDataProxy& player = GameController::userDataProxy();
    const Rect safe = Screen::safeArea();
    const std::string& forced = ServiceSetting::overridedPlayerId();
    std::string text = Line("DeviceModel", Platform::DeviceModel()) + Line("GraphicsDevice", Graphics::CardName()) +
                       Line("ScreenResolution", Format("{0}*{1}", Screen::width(), Screen::height())) +
                       Line("ScreenSafeArea", Format("{0}, {1}, {2}, {3}", safe.x, safe.y, safe.width, safe.height)) + "\n";
    text += Line("UserPseudoId", UserAttribute::Get()) + Line("RemoteUserGroup", std::to_string(UserAttribute::GetRemoteGroup())) +
            Line("ConfigCode", UserAttribute::validConfigCode);
    // A forced player id takes precedence; the device's own id is shown only while none is forced.
    text += Line("PlayerId", forced.empty() ? UserAttribute::GetDeviceId() : forced) + Line("ServerUrl", ServiceSetting::GetUrl()) +
            Line("ConfigPath", UserAttribute::configRemotePath);
    text += Line("LastDayTime", TimeUtil::SecToDateTime(player.GetLastDayTime()).ToText()) + Line("NowDayTime", AppData::LocalNow().ToText());
    text += "RegistTime(UTC):" + TimeUtil::SecToDateTime(player.UserRegistTime()).ToText() + "\n";
    // Integer division drops the started hour: 7199 seconds after registration still show as 1h.
    text += "RegistTimeToNow(UTC):" + std::to_string((AppData::nowUtcSec() - player.UserRegistTime()) / 3600) + "h\n";
    return text + Line("IsTimeReliable", AppData::IsTimeReliable() ? "True" : "False");
}

void ShowDevice(const Arguments&) { ShowInfo("User Info", DeviceInfo()); }

SAMPLE_RECORD(InfoProperties& record) {
    record.tile = "User Info";
    record.message = DeviceInfo();
}

// Execute splits its line at blanks, so "changetime 2024-05-01 12:30:00" arrives as two arguments
// and is joined again here before it is parsed. Text that can't be parsed changes nothing and
// brings up the tip with the expected format.
void ChangeTime(const Arguments& arguments) {
    const std::string text = arguments[0] + (arguments.size() > 1 ? " " + arguments[1] : "");
    const std::optional<DateTime> moment = DateTime::Parse(text);
    if (moment && moment->year() > 1970) AppData::DebugChangeTime(text);  // a time alone reads as one of 1970
    else GameController::Instance().ShowTipsText("输入的时间格式错误，\n 请按照(yyyy-MM-dd HH:mm:SS)的格式");
}

// SwitchServer and ForcePlayer delete the record on this device; only the choice itself is kept.
void SwitchServer(const Arguments& arguments) {
    const int32_t id = NumberOf(arguments[0]);
    // NumberOf gives 0 for text that isn't a number, which would pass for server 0. Writing the
    // number out again exposes that: "abc" becomes "0" and is refused, and so is "007", since
    // to_string writes no leading zeros.
    if (std::to_string(id) != arguments[0]) return;
    ServiceSetting::SwitchServiceInfo(id);
    // The running game still holds the record of the old server in memory; an ordinary save on the
    // way out could write it back.
    GameController::Instance().QuitWithoutSaving();
}

void ForcePlayer(const Arguments& arguments) {
    ServiceSetting::ForceChangePlayerId(arguments[0]);
    // The order matters: DeleteAll clears every preference, so the new choice is taken out as JSON
    // beforehand and put back afterwards. Without that, the forced id would be lost along with the
    // record.
    const std::string choice = ServiceSetting::ToJson();
    Preferences::DeleteAll();
    ServiceSetting::FromJsonOverwrite(choice);
    GameController::Instance().QuitWithoutSaving();
}

// --- What comes out of a chest, and how often ------------------------------------------------------------

bool AreNumbers(const Arguments& arguments) { return ReadNumber<int32_t>(arguments[0]) && ReadNumber<int32_t>(arguments[1]); }

void OpenChests(const Arguments& arguments) {
    // NumberOf alone would turn a mistyped argument into 0 and run the test with it, so both are
    // checked first.
    if (!AreNumbers(arguments)) return;
    std::string text;
    int32_t number = 0;
    for (const auto& [row, count] : GameController::userDataProxy().TestOpenChestProbability(NumberOf(arguments[0]), NumberOf(arguments[1])))
        text += Format("{0}. chest change id: {1}, count: {2}.\n", ++number, row, count);
    ShowInfo("Open Chest Test", text);
}

// Tallies the drops by id and lists items and equipment separately. A new id starts at 0 in the
// map, so its first drop makes it 1.
void CountContents(const Arguments& arguments) {
    if (!AreNumbers(arguments)) return;
    OrderedMap<int32_t, int32_t> items, equips;
    for (const ItemDropBundle& drop : GameController::userDataProxy().TestOpenChestProbability1(NumberOf(arguments[0]), NumberOf(arguments[1]))) {
        // An id of 0 stands for no item or no equipment. The two checks are independent, so a drop
        // that carries both counts in both lists.
        if (drop.itemId) ++items[drop.itemId];
        if (drop.equipId) ++equips[drop.equipId];
    }
    const auto name = [](const std::string& key) { return TextLocalization::GetLocalization(key); };
    std::string text = "抽到的道具数：\n";
    for (const auto& [id, count] : items) {
        const ItemDef* def = DataManager::Instance().GetItemDef(id);
        // An id without a definition keeps its line, with an empty name, so the listed counts
        // still cover every drop tallied.
        text += Format("item id: {0}, name: {1}, count: {2}.\n", id, def ? name(def->nameKey) : std::string(), count);
    }
    text += "抽到的装备数：\n";
    for (const auto& [id, count] : equips) {
        const EquipData::CompDef* def = DataManager::Instance().equipConfig->GetCompDef(id);
        text += Format("equip id: {0}, name: {1}, count: {2}.\n", id, def ? name(def->name) : std::string(), count);
    }
    ShowInfo("Open Chest Test", text);
}

}  // namespace

// The number after each word is the least count of arguments. Execute doesn't call a command with
// fewer, which is why the functions index their arguments without checking; lowering a number here
// needs such a check there. Further arguments are passed on too: "changetime" needs one but uses a
// second. For "fps", 0 or a text that isn't a number hides the display.
const std::vector<Console::Command> deviceCommands = {
    {"fps", 1, [](const Arguments& arguments) { FPSInfo::ShowFPS(NumberOf(arguments[0]) > 0); }},
    {"reporter", 0, [](const Arguments&) { LogViewer::Open(); }},
    {"forcegroup", 1, [](const Arguments& arguments) { UserAttribute::ForceSetGroup(NumberOf(arguments[0])); }},
    {"showinfo", 0, ShowDevice},
    {"switchserver", 1, SwitchServer},
    {"forceplayer", 1, ForcePlayer},
    {"changetime", 1, ChangeTime},
    {"openchest", 2, OpenChests},
    {"openchest1", 2, CountContents},
};

}  // namespace Kestrune
