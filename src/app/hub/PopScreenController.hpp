// Pop-ups that wait for a certain screen, their trigger. While the trigger is on top they open one after the other, in the order
// in which they came. Whenever another screen comes to the top, the tutorial looks where to point.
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
    // Opens the pop-up at once if it has no trigger, or if the trigger is on top and no other pop-up waits before it.
    void ShowPopScreenFromQueue(const std::string& screenId, std::shared_ptr<IScreenProperties> screenProperties, const std::string& triggerScreenId);
    bool HasScreen(const std::string& screenId) const;  // whether this pop-up waits or is open
    bool CurScreenHasWindowToShow() const;              // whether a pop-up is open, or about to open over the top screen

private:
    void Update();
    void CloseServed();
    void ShowNextPopScreen();
    static const std::string& TopScreenId();  // empty: no window is open

    OrderedMap<std::string, std::deque<PopScreenInfo>> triggerScreenDic;
    std::string currShownScreenId;    // the pop-up that was opened last, until it has closed
    std::string currTriggerScreenId;  // what it had waited for
    std::string lastTopScreenId;
};

}  // namespace Kestrune
