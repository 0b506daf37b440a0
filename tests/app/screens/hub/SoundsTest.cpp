// What the player does, and what happens to him, is heard, each thing with its own sound.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/player/Shield.hpp"
#include "config/tables/BattleConfig.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "stage/controller/StageController.hpp"

using namespace Kestrune;

namespace {

// Plays moments of the game and asks the audio channels which clips they were given. WasHeard
// looks only at the clip's name and not at whether it still plays, so a short sound that is
// already over counts too. Clips stay on their channels, so Forget has to clear them before each
// moment that is to be judged by itself.
class SoundsTest : public SampleGame<> {
protected:
    static std::vector<AudioSource*> Channels() { return AudioManager::Instance()->object().AllBelow<AudioSource>(); }
    static void Forget() {
        for (AudioSource* channel : Channels()) channel->clip = nullptr;
    }
    static bool WasHeard(std::string_view sound) {
        // A channel may have no clip, above all after Forget, so that is asked before its name.
        return std::ranges::any_of(Channels(), [sound](const AudioSource* channel) { return channel->clip && channel->clip->name() == sound; });
    }
};

// Also if the player leaves at once: the screen doesn't celebrate again when it opens the next time.
TEST_F(SoundsTest, AnUpgradeIsCelebratedOnce) {
    for (const char* command : {"itemstar 100000", "item 8 500"}) Console::Execute(command);
    for (const std::string screen : {"EquipDetailView", "FighterDetailView"}) {
        Open(screen);
        // Leaves 0.2 seconds after the upgrade, while the celebration may still be running.
        Play(screen + "/UpdBtn; wait 0.2; back");
        EXPECT_TRUE(WasHeard("upgrade")) << screen;
        // Without this the sound of the first visit would still be found when the second is
        // checked.
        Forget();
        Open(screen);
        EXPECT_FALSE(WasHeard("upgrade")) << screen;
        // Silence isn't enough: particles left switched on by the first visit would show the
        // celebration again without its sound.
        for (const ParticleSystem* stars : Screen(screen).AllBelow<ParticleSystem>()) EXPECT_FALSE(stars->isActiveAndEnabled()) << screen;
    }
}

TEST_F(SoundsTest, WhatThePlayerDoesIsHeard) {
    const auto gun = Player().GetUsedEquipEntity(EquipData::PlaceId::Main);
    // Each row names a screen, the taps on it and the sounds they must make. Sounds beyond those
    // listed don't fail the test.
    const struct {
        const char *screen, *taps;
        std::vector<std::string_view> sounds;
    } moments[] = {
        {"LevelView", "NavigationBar/SettingBtn", {"tap", "panel_open"}},
        {"DialogView", "DialogView/CloseBtn; wait 0.2", {"back", "panel_close"}},
        {"SettingView", "SettingView/ShakeT/Btn", {"toggle"}},
        {"TalentView", "NavigationBar/Shop", {"tab"}},
        {"TalentView", "TalentView/UpdButton; wait TalentUpgradeView", {"wheel", "upgrade"}},
        {"LuckyLotteryView", "LuckyLotteryView/StartBtn; wait GetRewardView", {"wheel", "reward_big"}},
        {"DecomposeEquipView", "DecomposeEquipView/OkBtn", {"decompose"}},
        {"EquipDetailView", "EquipDetailView/EquipBtn", {"equip"}},
        {"GemDetailView", "GemDetailView/EmbedBtn", {"gem"}},
        {"DailyMissionView", "DailyMissionView/GetBtn", {"mission_done"}},
        {"EquipComposeView", "EquipComposeView/1_", {"tap"}},
    };
    for (const auto& moment : moments) {
        Open(moment.screen);
        // Comes after the opening, which has sounds of its own: a panel that opens would otherwise
        // lend its sound to the taps.
        Forget();
        Play(moment.taps);
        for (const std::string_view sound : moment.sounds) EXPECT_TRUE(WasHeard(sound)) << moment.screen << ": " << moment.taps << ": " << sound;
    }
    Player().UseEquipEntity(*gun);  // one moment has taken it off
}

// However he lost it: to a bullet, a laser or a collision. What his shield takes doesn't hurt him.
TEST_F(SoundsTest, OnlyLostHpHurts) {
    Open(ViewConst::BATTLE_MAIN);
    PlayerAircraft& fighter = *StageController::Instance()->GetPlayerAircraft();
    Forget();
    // Hurts the fighter's own entity directly, with no bullet or collision, so the sound must hang
    // on the lost HP and not on its cause.
    fighter.curEntity()->DamageDmmediate(1, false, true);
    EXPECT_TRUE(WasHeard("player_hurt"));

    Forget();
    // Gives back the 1 HP taken above, so that the second part starts as the first did.
    fighter.curEntity()->Recover(1);
    fighter.AddExtension(int32_t(BattleExtensionType::Shield), nullptr);
    // The same damage goes to the shield's own entity this time. If the extension had made no
    // shield, at(0) would throw instead of letting the test pass in silence.
    fighter.object().AllBelow<Shield>().at(0)->curEntity()->DamageDmmediate(1, false, true);
    EXPECT_FALSE(WasHeard("player_hurt"));
}

// It waits in a pause, and the laser's end is its end.
TEST_F(SoundsTest, TheGreatLaserIsHeardAsLongAsItBurns) {
    Open(ViewConst::BATTLE_MAIN);
    StageController& stage = *StageController::Instance();
    const UltimateSkillDef* laser = DataManager::Instance().battleConfig->GetUltimateSkill(UltimateSkillId::Laser);
    // The skill is released directly with the duration from the tables, which is also what the
    // clip's length is measured against below.
    stage.ReleaseUltimateSkill(std::make_shared<UltimateSkillData>(UltimateSkillData{laser, float(laser->duration), 100, ""}));
    // Kept in a variable because the iterator found next points into it, and each call of
    // Channels() returns a new list.
    const std::vector<AudioSource*> channels = Channels();
    const auto sound = std::ranges::find_if(channels, [](const AudioSource* channel) { return channel->clip && channel->clip->name() == "ultimate_laser"; });
    // The end is ruled out first, since the iterator may be read only if a channel was found.
    ASSERT_TRUE(sound != channels.end() && (*sound)->isPlaying());
    // A shorter clip would fall silent while the laser still burns.
    EXPECT_GE((*sound)->clip->length(), float(laser->duration));

    stage.SetPause(true);
    EXPECT_FALSE((*sound)->isPlaying());
    stage.SetPause(false);
    EXPECT_TRUE((*sound)->isPlaying());
    // The stage fails long before the laser has burnt out, and the sound must stop with it instead
    // of playing to the end of its clip.
    stage.SetStageFailed();
    PassSeconds(1);
    EXPECT_FALSE((*sound)->isPlaying());
}

// Also when the screen opens again, and all that its clip has switched on is still there.
TEST_F(SoundsTest, AChestOpensOnce) {
    // The second round starts from the level view again, so the chest screen really opens anew.
    for (int i = 0; i < 2; ++i) {
        Open(ViewConst::VIEW_LEVEL);
        Forget();
        // Steps single frames only until the opening is no longer busy. That catches the moment in
        // which the screen stands but the chest is still falling, and the sound must come within
        // the second after it.
        ScreenShow::Open("GetEquipView");
        while (ScreenShow::isBusy()) FrameLoop::Step();
        EXPECT_FALSE(WasHeard("chest_open")) << "it has yet to land";
        PassSeconds(1);
        EXPECT_TRUE(WasHeard("chest_open"));
    }
}

}  // namespace
