// Opens the game's pages in a second store: in its app if that is installed, else on the web.
#pragma once
#include <string>
#include <string_view>

namespace Brenvale::TapTap {

class TapTapController {
public:
    static TapTapController& Inst();
    void OpenTapUpdatePage();
    void OpenTapWriteReviewPage();
    bool IsHaveTap() const { return isHaveTap; }  // whether the store's app is installed; asked once, at the first use

private:
    TapTapController();
    void Open(std::string_view appPage, std::string_view webPage) const;  // {0}: the game's number

    std::string tapAppId;  // the game's number there; a setting of the build
    bool isHaveTap = false;
};

}  // namespace Brenvale::TapTap
