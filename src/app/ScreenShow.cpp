#include "app/ScreenShow.hpp"

#include <iterator>

#include "app/Options.hpp"
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Find.hpp"
#include "engine/storage/Preferences.hpp"
#include "engine/templates/Template.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UISettings.hpp"

namespace Kestrune {

namespace {

// A player who has come far enough that nothing is locked, and who owns something of each kind.
void MakeSamplePlayer() {
    for (const char* command :
         {"unlockstage 13", "itemexp 20000", "itemstar 12840", "itemdiamond 1620", "giveequipcomps", "givegems", "item 19 48", "item 20 31", "item 22 3"})
        Console::Execute(command);
    IUserDataProxy& player = DataManager::Instance().userDataProxy();
    player.SetGuideId(GameConst::GUIDE_9);
}

constexpr const char* battleScreens[] = {ViewConst::BATTLE_MAIN,
                                         ViewConst::BATTLE_MENU_POP,
                                         ViewConst::BATTLE_REWARD_POP,
                                         ViewConst::BATTLE_REWARD_DOUBLE_POP,
                                         ViewConst::BATTLE_REWARD_SURP_POP,
                                         ViewConst::BATTLE_MULTI_REWARD_POP,
                                         ViewConst::BATTLE_VICTORY,
                                         ViewConst::BATTLE_FAILED,
                                         ViewConst::BATTLE_REVIVAL,
                                         ViewConst::BATTLE_STAGE_REWARD_VIEW};

constexpr const char* endlessScreens[] = {ViewConst::BATTLE_SCENE_LOADING_VIEW, ViewConst::INFINITE_BATTLE_REWARD_POP, ViewConst::INFINITE_BATTLE_SHOP_POP,
                                          ViewConst::VIEW_BATTLE_EQUIP_DETAIL};

StageController& Stage() { return *StageController::Instance(); }

// Makes the choices that a player would make on the way into the fight.
void GoOn() {
    if (Stage().GetCurrState() == StageState::Ready) Stage().HandleEnterBattleAction();
    if (Stage().GetCurrState() != StageState::WaitSkillSelect) return;
    if (Stage().IsNormalStage()) {
        BattleSkills cards;
        Stage().battleData.SelectBattleSkills(1, 0, cards);
        return Stage().FinishMultiSkillReward(cards, "");
    }
    EquipData::CompEntities offered;
    Stage().battleData.SelectEntryEquipEntities(offered);
    Stage().FinishEquipReward(offered.empty() ? nullptr : offered.front());
}

Routine FlyIntoBattle(bool isEndless) {
    Console::Execute("godmode on");
    Console::Execute("itemenergy 5");
    Stage().ClearStage();
    Stage().SelectStage(isEndless ? 80001 : 10002);
    GameController::Instance().EnterBattle();
    for (; !Stage().IsBattlingState(); co_await NextFrame()) GoOn();
    co_await Seconds(4);
}

// Closes all but the battle's display. That stays open, because it follows the battle from the start on.
Routine ShowBattle(bool isEndless) {
    if (!Stage().IsBattlingState() || Stage().IsInfiniteStage() != isEndless) co_await FlyIntoBattle(isEndless);
    UIFrame& frame = *UIFrame::Main();
    frame.HideAllPanels(false);
    GameController::Instance().PreperTipsTextView();
    while (frame.CurrentWindows() && frame.CurrentWindows()->ScreenId() != ViewConst::BATTLE_MAIN) frame.CloseCurrentWindow();
}

void ShowHome() {
    if (Stage().GetCurrState() != StageState::None) Stage().ClearStage();
    UIFrame::Main()->HideAll(false);
    GameController::Instance().PreperTipsTextView();
    GameController::Instance().PrepareCombatPowerView();
    GameController::Instance().OpenNavigate();
    GameController::Instance().ChangeNavigationBarState(true, true);
    Open(ViewConst::VIEW_LEVEL);
}

}  // namespace

bool ScreenShow::Exists(const std::string& screenId) {
    return Template::Find<ScreenController>("screens/" + screenId) || Options::Miss("screen", screenId, UISettings::ScreenIds());
}

void ScreenShow::Prepare(std::string screenId, std::string language) {
    isOn_ = true;
    hasBegun_ = false;
    screenId_ = std::move(screenId);
    language_ = std::move(language);
    Preferences::Open({});
}

void ScreenShow::End() {
    isOn_ = false;
    Console::Execute("godmode off");
}

void ScreenShow::Begin() {
    MakeSamplePlayer();
    GameController& hub = GameController::Instance();
    hub.SetLanguage(language_);
    hub.PreperTipsTextView();
    hub.PrepareCombatPowerView();
    Open(screenId_.empty() ? ViewConst::VIEW_LEVEL : screenId_);
    hub.EndPreloading();
    hasBegun_ = true;
}

void ScreenShow::Open(const std::string& screenId) {
    if (opening_) opening_->Stop();
    opening_ = Scheduler::Start(OpenLater(screenId));
}

Routine ScreenShow::OpenLater(std::string screenId) {
    const Ref<ScreenController> screen = UIFrame::Main()->Find(screenId);
    if (!screen) throw std::runtime_error("there is no screen " + screenId);
    if (Contains(battleScreens, screenId) || Contains(endlessScreens, screenId)) co_await ShowBattle(Contains(endlessScreens, screenId));
    else ShowHome();
    if (screenId == ViewConst::VIEW_TIPSTEXT) GameController::Instance().ShowTipsText("diamond_not_enough");
    if (screen->showing()) co_return;
    PopScreenController::Instance().Init();  // forgets the pop-ups that the screen before has left waiting
    const std::shared_ptr<IScreenProperties> record = screen->NewProperties();
    ScreenBinders::Apply(*record);
    SampleRecords::Apply(*record);
    OpenScreen(screenId, record);
}

}  // namespace Kestrune
