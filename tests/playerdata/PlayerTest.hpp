// A player with small tables, a clock that stands still and a store in memory, for the tests of the record and its rules.
// Start() is what happens when the game starts; what was stored before is there again.
#pragma once
#include <gmock/gmock.h>

#include <memory>
#include <string>

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/UserData.hpp"
#include "playerdata/UserDataParts.hpp"
#include "services/AnalyticsSink.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

// Keeps what is reported, one line each.
class ReportList : public AnalyticsSink {
public:
    void Track(std::string_view event, const JsonValue& properties) override { Add(event, properties); }
    void SetUserProperties(const JsonValue& properties) override { Add("user", properties); }
    void SetUserPropertiesOnce(const JsonValue& properties) override { Add("user once", properties); }
    void ReportAction(std::string_view action, const JsonValue& parameters) override { Add(action, parameters); }
    void TrackByEngine(std::string_view event, const JsonValue& properties) override { Add(event, properties); }

    std::vector<std::string> lines;

private:
    void Add(std::string_view name, const JsonValue& properties) { lines.push_back(std::string(name) + " " + WriteJson(properties)); }
};

class PlayerTest : public testing::Test {
protected:
    PlayerTest() {
        Clock::Replace(clock);
        AnalyticsSink::Replace(reports);
        Preferences::Open({});
        ReadTables();
        StartClock();
    }
    ~PlayerTest() override {
        user = nullptr;
        Preferences::Open({});
        AnalyticsSink::Replace(nullptr);
        Clock::Replace(nullptr);
        GameConst::SetBaseConfig({});
    }

    UserData& Start() {
        user = nullptr;
        StartClock();
        user = std::make_unique<UserData>();
        user->Preinit();
        user->Init();
        return *user;
    }

    void StartClock() { AppData::SetTimeStartingPoint(int32_t(clock->utc.ToSeconds())); }

    // Seconds that pass while the game runs.
    void PassSeconds(double seconds) {
        clock->Advance(seconds);
        AppData::SetNowTime();
    }

    // What is stored once the frame has ended.
    static std::string Stored(std::string_view key) {
        Preferences::Flush();
        return Preferences::GetString(key);
    }

    static void ReadTables();

    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>();
    std::shared_ptr<ReportList> reports = std::make_shared<ReportList>();
    std::unique_ptr<UserData> user;
};
