#include "app/startup/AppMain.hpp"

#include "app/ScreenShow.hpp"
#include "app/ads/AdManagerBase.hpp"
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/Pictures.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/screens/hub/startup/AntiIndulgenceView.hpp"
#include "app/screens/hub/startup/SelectServerView.hpp"
#include "app/startup/AppPreloader.hpp"
#include "config/DataManager.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "playerdata/records/SysRmtData.hpp"
#include "server/UserDataProxy.hpp"
#include "server/requests/ServiceRequest.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UISettings.hpp"
#include "ui/popups/CheckVersionView.hpp"

namespace Kestrune {

COMPONENT(AppMain, Component)

namespace {

AppPreloader& Preloader() { return *AppPreloader::inst(); }

IUserDataProxy& Player() { return DataManager::Instance().userDataProxy(); }

void AskServerTime(const std::function<void(int32_t utcSec)>& answer) {
    ServiceRequest::Send<SysRmtData::TimeResult>(
        ToJsonText(SysRmtData::PostData(SysRmtData::OP_GET_TIME)), [answer](int32_t, const SysRmtData::TimeResult& time) { answer(time.timestamp); },
        [answer](int32_t, const ServiceError&) { answer(0); });
}

}  // namespace

void AppMain::Awake() { object().KeepAcrossScenes(); }

void AppMain::Start() {
    Log::Info("^^App start time:" + Clock::Current().LocalNow().ToText("HH:mm:ss.fff"));
    AnalyticsProxy::TrackByEngine("AppMain Start");
    PlayerRecord::Register();
    PlayerRecord::createServerProxy = [] { return std::make_shared<UserDataProxy>(); };
    DataManager::Instance().Preinit();
    Preloader().preloadView().SetLoadingHintText(TextLocalization::GetLocalization("loading_7"));
    if (!Settings::GetBool("realNameCheck") || Player().IsAntiIndulgencePassed()) return FetchSysConfig();
    FrameLoop::targetFrameRate = 60;  // it waits for the player
    Preloader().Show<AntiIndulgenceView>("screens/AntiIndulgenceView").m_OnVerifySuccess = {this, &AppMain::FetchSysConfig};
}

// --- What the server says before there is a player ---------------------------------------------------------

void AppMain::FetchSysConfig() {
    if (ServiceSetting::GetUrl().empty()) return ContinueInit();
    FrameLoop::targetFrameRate = 60;
    ServiceRequest::Send<SysRmtData::SysInfoResult>(ToJsonText(SysRmtData::PostData(SysRmtData::OP_SYSCONFIG)), {this, &AppMain::OnFetchSysConfigSuccess},
                                                    {this, &AppMain::OnFetchSysConfigError});
}

void AppMain::OnFetchSysConfigSuccess(int32_t, const SysRmtData::SysInfoResult& result) {
    UserAttribute::SetRemoteGroup(result.abtestGroup);
    UserAttribute::configCode = result.appConfigCode;
    UserAttribute::configRemotePath = result.appConfigPath;
    Console::isTestDevice = result.isTestDevice;
    if (GameUtil::CompareVersion(result.version, Platform::AppVersion()) > 0) {  // a version that can't be read doesn't count as newer
        auto& view = Preloader().Show<CheckVersionView>("screens/CheckVersionView");
        view.closeAction = {this, &AppMain::OnCheckVersionViewClose};
        view.OnLoad(result.forceUpdate, result.downloadUrl);
    } else if (result.isTestDevice) {
        Preloader().Show<SelectServerView>("screens/SelectServerView").m_OnServerChanged = {this, &AppMain::ContinueInit};
    } else {
        ContinueInit();
    }
}

void AppMain::OnFetchSysConfigError(int32_t, const ServiceError&) { ContinueInit(); }

void AppMain::OnCheckVersionViewClose(int32_t detail) {
    if (detail == 2) Platform::Quit();
    else ContinueInit();
}

// --- From the tables to the home screen ---------------------------------------------------------------------

void AppMain::ContinueInit() { StartRoutine(FinishInit()); }

Routine AppMain::FinishInit() {
    FrameLoop::targetFrameRate = 0;
    GameController& hub = GameController::Instance();
    DataManager& data = DataManager::Instance();
    data.setNetWaitingView = {&hub, &GameController::SetWaitNetResponView};
    data.showHintMessage = {&hub, &GameController::ShowTipsText};
    if (!ServiceSetting::GetUrl().empty()) AppData::requestServerTime = &AskServerTime;
    if (AppData::nowUtcSec() == 0 || !AppData::IsTimeReliable()) AppData::Init();  // a second try keeps the time that the server has told
    loadingClock.Run();
    if (co_await data.Init(&Preloader().progressCollection(), int32_t(AppPreloader::ProgressSegment::InitData)) != RoutineEnd::Done) {
        OfferRetry();
        co_return;
    }
    const int64_t elapsed = LogPhase("data");
    AdManagerBase::Inst().Init();
    AnalyticsProxy::Init();
    AnalyticsProxy::TrackByEngine("Complete_DataManager_Instance_Init");
    AnalyticsProxy::TrackWithTime("Complete_DataManager_Instance_Init", elapsed);
    AnalyticsProxy::SendBindId();
    co_await InitResourcesAndLogin();
}

void AppMain::OfferRetry() {
    if (ScreenShow::isOn()) ScreenShow::End();  // ends the wait for a screen, since nobody is there to press the button
    FrameLoop::targetFrameRate = 60;
    Preloader().OfferRetry({this, &AppMain::ContinueInit});
}

Routine AppMain::InitResourcesAndLogin() {
    loadingClock.Run();
    IProgressCollection& progress = Preloader().progressCollection();
    co_await UISettings::InstantiateScreens(&UISettings::CreateUIInstance(uiRoot.get()), &progress, int32_t(AppPreloader::ProgressSegment::UI));
    AnalyticsProxy::TrackWithTime("Complete_UIFrame", LogPhase("UI"));
    GameController::Instance().IsNewPlayer() ? Pictures::ForBattle(false) : Pictures::ForHome();
    PopScreenController::Instance().Init();

    loadingClock.Run();
    StageController& stage = *StageController::Instance();
    stage.screens = &GameController::Instance();
    co_await stage.InitBaseResources(&progress);
    AnalyticsProxy::TrackWithTime("Complete_InitBaseResources", LogPhase("base resources"));

    Preloader().FillProgress();
    GameController::Instance().ShowPreLoadingMsg("login_tips");
    Player().onLoginResponsed.AddListener(this, &AppMain::OnLoginResponse);
    FrameLoop::targetFrameRate = 60;  // it waits for the server
    Player().UserLogin();
}

// Whether the server knows the player or not: with the record on the device the game goes on.
void AppMain::OnLoginResponse(int32_t, bool) {
    FrameLoop::targetFrameRate = 0;
    Player().onLoginResponsed.RemoveListener(this, &AppMain::OnLoginResponse);
    StartRoutine(AfterLoginResponse());
    AnalyticsProxy::TrackLastLoginTime();
    AnalyticsProxy::TrackUsedEquip(Player().GetUsedEquipRecord());
}

Routine AppMain::AfterLoginResponse() {
    co_await GameController::Instance().InitAsync();
    if (ScreenShow::isOn()) ScreenShow::Begin();
    else GameController::Instance().StartGame();
}

int64_t AppMain::LogPhase(const char* phase) {
    const int64_t elapsed = loadingClock.Stop();
    Log::Info(Format("^^Init {0} elapsed ms:{1}", std::string(phase), elapsed));
    return elapsed;
}

}  // namespace Kestrune
