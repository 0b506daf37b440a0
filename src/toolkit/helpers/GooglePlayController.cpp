/*
 * Builds the address of the game's page from its bundle id, for the store app and for the web, and
 * tries them in that order.
 */
#include "toolkit/helpers/GooglePlayController.hpp"

#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"

using namespace Engine;

namespace Brenvale::GooglePlay {

GooglePlayController& GooglePlayController::Inst() {
    static GooglePlayController controller;
    return controller;
}

void GooglePlayController::OpenGooglePlayStore() {
    const std::string game = Platform::BundleId();
    // An empty id ends here before the phone is asked; the web link below is reached only if the
    // store page did not open.
    if (game.empty() || Platform::Phone().OpenStorePage("com.android.vending", "details?id=" + game)) return;
    Platform::OpenLink(Settings::GetString("store.address") + "/store/apps/details?id=" + game);
}

}  // namespace Brenvale::GooglePlay
