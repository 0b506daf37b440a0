// The way from the loading picture to the home screen: the player's record, the gates that may stand before it (age, a new
// version, a tester's choice of server), tables, screens, the battle's world, the login. It stands in the scene "Start" and
// ends with GameController::StartGame. If a server doesn't answer, the start goes on without it; only missing tables stop the
// start, and then the player can try again.
#pragma once
#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "playerdata/records/SysRmtData.hpp"
#include "services/ServiceError.hpp"
#include "stage/loading/LoadingClock.hpp"

namespace Kestrune {

class AppMain : public Component {
public:
    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Start() override;

private:
    void FetchSysConfig();
    void OnFetchSysConfigSuccess(int32_t sendId, const SysRmtData::SysInfoResult& result);
    void OnFetchSysConfigError(int32_t sendId, const ServiceError& error);
    void OnCheckVersionViewClose(int32_t detail);
    void ContinueInit();
    Routine FinishInit();
    Routine InitResourcesAndLogin();
    void OnLoginResponse(int32_t sendId, bool success);
    Routine AfterLoginResponse();
    void OfferRetry();
    int64_t LogPhase(const char* phase);  // gives the milliseconds that it logs

    Ref<Transform> uiRoot;
    FIELDS(uiRoot)

    LoadingClock loadingClock;
};

}  // namespace Kestrune
