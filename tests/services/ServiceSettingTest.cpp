/*
 * Checks which server address and player id the game uses, and what a change of server does to the
 * stored data. The choice lives in Preferences under "service_setting", and ServiceSetting keeps
 * it in memory until Reset, so the tests call Reset to prove that it was really stored. The
 * default address comes from Settings, which the fixture overrides before its own Reset and
 * reloads at the end.
 */
#include "services/ServiceSetting.hpp"

#include <gmock/gmock.h>

#include "engine/platform/Settings.hpp"
#include "engine/storage/Preferences.hpp"

using namespace Kestrune;

namespace {

class ServiceSettingTest : public testing::Test {
protected:
    ServiceSettingTest() {
        Preferences::Open({});
        Settings::Override(R"({"server": {"address": "https://game.example/pavluneFB/option.do"}})");
        ServiceSetting::Reset();
    }
    ~ServiceSettingTest() override {
        Settings::Reload();
        ServiceSetting::Reset();
    }
};

TEST_F(ServiceSettingTest, ASwitchForgetsThePlayer) {
    EXPECT_EQ(ServiceSetting::GetUrl(), "https://game.example/pavluneFB/option.do");
    Preferences::Set("core", "the old player");
    ServiceSetting::SwitchServiceInfo(7);
    // Neither 7 nor -1 is a known server, so nothing may be erased.
    ServiceSetting::SwitchServiceInfo(-1);
    EXPECT_TRUE(Preferences::Has("core")) << "there is no such server";

    ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId, "http://test.example:8080/pavluneFB/option.do");
    // A real change empties the Preferences except for the choice itself, which has to survive the
    // restart that Reset plays.
    EXPECT_THAT(Preferences::Keys(), testing::ElementsAre("service_setting"));
    ServiceSetting::Reset();
    EXPECT_EQ(ServiceSetting::GetUrl(), "http://test.example:8080/pavluneFB/option.do");

    Preferences::Set("core", "the new player");
    ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId);
    EXPECT_TRUE(Preferences::Has("core")) << "it is chosen already";
}

TEST_F(ServiceSettingTest, PlayingAsSomebodyElse) {
    ServiceSetting::ForceChangePlayerId("other");
    ServiceSetting::ForceChangePlayerId("");
    ServiceSetting::Reset();
    EXPECT_EQ(ServiceSetting::overridedPlayerId(), "other");
    ServiceSetting::ForceChangePlayerId("--");
    EXPECT_EQ(ServiceSetting::overridedPlayerId(), "");
}

TEST_F(ServiceSettingTest, ABrokenChoiceIsIgnored) {
    Preferences::Set("service_setting", "{\"selectServ");
    ServiceSetting::Reset();
    // The capture starts after Reset and still gets the error, because the stored text is read
    // only when a value is first asked for.
    LogCapture log;
    EXPECT_EQ(ServiceSetting::selectServerInfoId(), -1);
    EXPECT_NE(log.errors(), "");
}

}  // namespace
