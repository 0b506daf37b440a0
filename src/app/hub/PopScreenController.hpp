// Pop-ups that wait for a certain screen, their trigger. While that is on top they open one
// after the other, in the order in which they came. Whenever another screen is on top, the tutorial looks where to point.
#pragma once
#include <deque>
#include <memory>
#include <string>

#include "engine/core/OrderedMap.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Kestrune {

struct PopScreenInfo {
    std::string screenId;
    std::shared_ptr<IScreenProperties> screenProperties;  // null: the screen needs none
};

class PopScreenController : public Tracked {
public:
    static PopScreenController& Instance();

    void Init();  // once there are screens
    // Opens at once if there is no trigger, or if that is on top and none waits before this one.
    void ShowPopScreenFromQueue(const std::string& screenId, std::shared_ptr<IScreenProperties> screenProperties, const std::string& triggerScreenId);
    bool HasScreen(const std::string& screenId) const;  // it waits here, or is open
    bool CurScreenHasWindowToShow() const;              // one is open, or is about to open over the screen that shows

private:
    void Update();
    void CloseServed();
    void ShowNextPopScreen();
    static const std::string& TopScreenId();  // empty: no window

    OrderedMap<std::string, std::deque<PopScreenInfo>> triggerScreenDic;
    std::string currShownScreenId;  // the pop-up that was opened last, until it has closed
    std::string lastTopScreenId;
};

}  // namespace Kestrune
