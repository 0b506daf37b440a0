/*
 * Turns what was typed into the scene's input fields into single requests to a server. Start
 * connects each button to its entry in a table; on a click the entry's function reads its fields
 * through TextOf and NumberOf, and Text adds the test player and makes JSON of the record.
 * ServiceRequest then sends it, and the answer or the error is logged with the id of the request.
 * The fields are read anew at each click, so nothing typed is kept here. Some buttons send nothing
 * and only write to the log.
 */
#include "app/screens/hub/developer/ServiceRequestTestView.hpp"

#include <sstream>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "engine/platform/Settings.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "playerdata/records/PostData.hpp"
#include "server/requests/ServiceRequest.hpp"

namespace Kestrune {

COMPONENT(ServiceRequestTestView, Component)

namespace {

using View = ServiceRequestTestView;

// Nothing of an answer is used; that one came is all a tester wants to know.
struct AnyResult {
    int32_t result = 0;
    FIELDS(result)
};

// Draws an id at random, from 900000 upward, for a piece of equipment that the request makes up.
int32_t NewId() { return Random::Range(900000, INT32_MAX); }

// Reads numbers between commas: "4,,7" gives 4 and 7, and an empty text gives an empty list. A
// part that can't be read as a number throws, so the whole request is dropped rather than sent
// with a gap.
std::vector<int32_t> ParseIntArray(const std::string& text) {
    std::vector<int32_t> numbers;
    std::istringstream parts(text);
    for (std::string part; std::getline(parts, part, ',');)
        if (!part.empty()) numbers.push_back(View::ToNumber<int32_t>(part));
    return numbers;
}

// "1:20 2:5" or "1:20,2:5" is twenty of the first type and five of the second.
RmtUserData::ItemData ParseItemData(std::string text) {
    std::ranges::replace(text, ',', ' ');
    std::vector<ItemBundle> items;
    std::istringstream parts(text);
    for (std::string part; parts >> part;) {
        // For "1:20" the colon is at 1, so the type is "1" and the count "20". Without a colon,
        // find returns npos; cut down to the length, it makes the whole part the type and leaves
        // an empty text for the count. Uncut, npos + 1 would wrap to 0 and "7" would be read as
        // its own count. The second min keeps substr from throwing when nothing follows.
        const size_t colon = std::min(part.find(':'), part.size());
        const auto type = ReadNumber<int32_t>(part.substr(0, colon)), count = ReadNumber<int32_t>(part.substr(std::min(colon + 1, part.size())));
        // Unlike ParseIntArray, this skips a part that can't be read and keeps the others.
        if (type && count) items.emplace_back(ItemType(*type), *count);
    }
    return RmtUserData::ItemData(items);
}

// Builds a battle with a single stage from the "Offline" fields, for both the login and the battle
// check. A number field that can't be read throws; the item fields go through ParseItemData, which
// leaves out what it can't read.
RmtUserData::BattleSettleInfo OfflineBattle(const View& view) {
    RmtUserData::BattleSettleStageInfo stage;
    stage.stage_id = view.NumberOf("OfflineStageIdInput");
    stage.passed_wave_count = view.NumberOf("OfflinePassedWaveInput");
    stage.acquired_exp = view.NumberOf<int64_t>("OfflineAcquiredExpInput");
    stage.acquired_items = ParseItemData(view.TextOf("OfflineAcquiredItemsInput"));
    // One made-up piece for each one asked for, with a new id every time; 0 or less adds none.
    for (int32_t i = 0; i < view.NumberOf("OfflineAcquiredEquipCountInput"); ++i) stage.acquired_equip_comps.push_back({NewId(), 101, 1});
    RmtUserData::BattleSettleInfo info;
    info.battle_stages = {stage};
    info.player_upgrade_reward = ParseItemData(view.TextOf("OfflinePlayerupgRewardInput"));
    info.consumed_energy = view.NumberOf("OfflineConsumedEnergyInput");
    return info;
}

// Makes the JSON text of one request. The player is set before fill runs, so an entry only has to
// supply the fields of its own request.
template <class Post, class Fill>
std::string Text(Fill&& fill) {
    Post post;
    post.playerID = Settings::GetString("server.testPlayer");
    fill(post);
    return ToJsonText(post);
}
// For requests that need nothing but the player; the other fields keep their defaults.
template <class Post>
std::string Text() {
    return Text<Post>([](Post&) {});
}

// Ties a button's name in the scene to the function that writes its request. A plain function
// pointer can't capture anything, so the view comes in as an argument.
struct Request {
    const char* button;
    std::string (*write)(const View& view);
};

// The names must match the scene, since buttons and fields are found by them. The table lives as
// long as the program, which lets the listeners in Start keep references to its entries.
const Request requests[] = {
    {"LoginButton",
     [](const View& view) {
         return Text<PostData::Login>([&](auto& post) {
             post.channelID = 0;
             post.bundleID.clear();
             post.verifyOfflineBattle = true;
             post.offlineBattleInfo = OfflineBattle(view);
         });
     }},
    {"VerifyBattleButton",
     [](const View& view) {
         return Text<PostData::VerifyBattle>([&](auto& post) {
             post.timeZone = 0;
             post.os = post.device = post.version = "";
             post.battleInfo = OfflineBattle(view);
         });
     }},
    {"GetOfflineRewardButton", [](const View&) { return Text<PostData::CollectOfflineReward>(); }},
    {"GetStageRewardButton",
     [](const View& view) {
         return Text<PostData::CollectStageReward>([&](auto& post) {
             post.stage_reward_id = view.NumberOf("GetStageRewardIdInput");
             post.collect_by_rv = view.NumberOf("GetStageRewardRvInput");
         });
     }},
    {"ConsumeEnergyButton",
     [](const View& view) { return Text<PostData::ConsumeItem>([&](auto& post) { post.consumed_count = view.NumberOf("ConsumeEnergyCountInput"); }); }},
    {"GetEnergyButton", [](const View& view) { return Text<PostData::GetEnergy>([&](auto& post) { post.acquire_way = view.NumberOf("GetEnergyWayInput"); }); }},
    {"UpgradeEquipButton",
     [](const View& view) {
         return Text<PostData::UpgradeEquip>([&](auto& post) {
             post.equip_id = view.NumberOf("UpgradeEquipIdInput");
             post.upgrade_consume = ParseItemData(view.TextOf("UpgradeConsumeItemsInput"));
         });
     }},
    {"ComposeEquipButton",
     [](const View& view) {
         return Text<PostData::ComposeEquip>([&](auto& post) {
             post.equip_ids = ParseIntArray(view.TextOf("ComposeEquipIdsInput"));
             post.new_equip_comp = {NewId(), view.NumberOf("ComposeEquipNewCompidInput"), view.NumberOf("ComposeEquipNewLevelInput")};
             post.return_items = ParseItemData(view.TextOf("ComposeEquipReturnitemsInput"));
         });
     }},
    {"UpgradeTalentSkillButton",
     [](const View& view) { return Text<PostData::UpgradeTalentSkill>([&](auto& post) { post.upgrade_skill_id = view.NumberOf("UpgradeTalentSkillIdInput"); }); }},
};

// These buttons send nothing; they only log the name of their request.
constexpr std::pair<const char*, const char*> logged[] = {{"GetChestInfoButton", PostData::OP_GET_CHEST_INFO},
                                                          {"OpenChestButton", PostData::OP_OPEN_CHEST},
                                                          {"GetDailyBoxInfoButton", PostData::OP_GET_DAILY_BOX_INFO},
                                                          {"OpenDailyBoxButton", PostData::OP_OPEN_DAILY_BOX}};

struct TestData {
    int32_t valueA = 0;
    std::string valueB;
    FIELDS(valueA, valueB)
};

// Shows what becomes of a record when the names in a text aren't its own: nothing is read.
void ReadForeignNames() {
    TestData data;
    FromJsonText(data, R"({ "value1": 10, "value2": "string val" })");
    // The log shows valueA still at 0, not 10.
    Log::Info(ToJsonText(data));
}

}  // namespace

void ServiceRequestTestView::Start() {
    const auto button = [this](const char* name) { return transform().FindDescendant(name)->object().Get<Button>(); };
    for (const auto& [name, operation] : logged) button(name)->onClick.AddListener([operation = operation] { Log::Info(operation); });
    button("JsonButton")->onClick.AddListener(&ReadForeignNames);
    for (const Request& request : requests) {
        // The text is written at the click, before Send is called: if a number can't be read, the
        // exception leaves the listener and no request goes out.
        button(request.button)->onClick.AddListener([this, &request] {
            ServiceRequest::Send<AnyResult>(request.write(*this), [](int32_t id, const AnyResult&) { Log::Info(Format("request {0} was answered", id)); },
                                            {this, &ServiceRequestTestView::OnServiceError});
        });
    }
}

void ServiceRequestTestView::OnServiceError(int32_t sendId, const ServiceError& error) { Log::Error(Format("request {0}: {1}", sendId, error.message)); }

std::string ServiceRequestTestView::TextOf(std::string_view input) const { return transform().FindDescendant(input)->object().Get<InputField>()->text(); }

}  // namespace Kestrune
