#include "app/ScreenShow.hpp"

#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "config/app/GameConst.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "ui/framework/screens/SampleRecord.hpp"

namespace Kestrune {

namespace {

// Far enough that nothing is locked, with something of each kind to look at.
void MakeSamplePlayer() {
    for (const char* command :
         {"unlockstage 13", "itemexp 20000", "itemstar 12840", "itemdiamond 1620", "giveequipcomps", "givegems", "item 19 48", "item 20 31", "item 22 3"})
        Console::Execute(command);
    IUserDataProxy& player = DataManager::Instance().userDataProxy();
    player.SetGuideId(GameConst::GUIDE_9);
}

bool IsOverHome(const ScreenController& screen) {
    const auto* window = dynamic_cast<const WindowController*>(&screen);
    return !window || window->IsPopup();
}

}  // namespace

void ScreenShow::Prepare(std::string screenId, std::string language) {
    isOn_ = true;
    hasBegun_ = false;
    screenId_ = std::move(screenId);
    language_ = std::move(language);
    Preferences::Open({});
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
    const ScreenController* screen = UIFrame::Main()->Find(screenId);
    if (!screen) return Log::Error("There is no screen " + screenId);
    UIFrame::Main()->HideAll(false);
    GameController::Instance().PreperTipsTextView();
    if (IsOverHome(*screen)) Kestrune::Open(ViewConst::VIEW_LEVEL);
    GameController::Instance().OpenNavigate();
    const std::shared_ptr<IScreenProperties> record = screen->NewProperties();
    ScreenBinders::Apply(*record);
    SampleRecords::Apply(*record);
    OpenScreen(screenId, record);
}

}  // namespace Kestrune
