// Opens the game's page in the phone's store, or on the web if the store can't be opened.
#pragma once

namespace Brenvale::GooglePlay {

class GooglePlayController {
public:
    static GooglePlayController& Inst();
    void OpenGooglePlayStore();  // nothing for a build without a bundle id
};

}  // namespace Brenvale::GooglePlay
