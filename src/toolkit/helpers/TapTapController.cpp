/*
 * Opens the game's pages from pairs of patterns, one for the store's app and one for the web. The
 * single controller reads the game's number and looks for the app when it is created, and both
 * public methods then go through Open.
 */
#include "toolkit/helpers/TapTapController.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"

using namespace Engine;

namespace Brenvale::TapTap {

namespace {

constexpr std::string_view store = "com.taptap";

}  // namespace

TapTapController& TapTapController::Inst() {
    static TapTapController controller;
    return controller;
}

TapTapController::TapTapController() : tapAppId(Settings::GetString("secondStore.appId")), isHaveTap(Platform::Phone().IsInstalled(store)) {
    // A missing app is only logged, since Open can still use the web.
    if (!isHaveTap) Log::Error("Error: " + std::string(store) + " isn't installed");
}

void TapTapController::OpenTapUpdatePage() { Open("app?app_id={0}&source=outer|update", "/app/{0}"); }
void TapTapController::OpenTapWriteReviewPage() { Open("app?tab_name=review&app_id={0}", "/app/{0}/review"); }

void TapTapController::Open(std::string_view appPage, std::string_view webPage) const {
    // The phone is asked only if the app was found; if the page doesn't open there, the web page
    // follows.
    if (isHaveTap && Platform::Phone().OpenStorePage(store, Format(appPage, tapAppId))) return;
    Platform::OpenLink(Settings::GetString("secondStore.address") + Format(webPage, tapAppId));
}

}  // namespace Brenvale::TapTap
