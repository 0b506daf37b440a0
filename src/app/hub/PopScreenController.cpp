/*
 * Serves a queue of pop-ups for each trigger window from two sides: a new request tries to open at
 * once, and a look each frame opens what had to wait. Both end in ShowNextPopScreen, which picks
 * the queue by the id of the top window. currShownScreenId links the steps: it is set as a queued
 * pop-up opens and cleared when that screen no longer shows. Init must have run, because it
 * registers the look at each frame.
 */
#include "app/hub/PopScreenController.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"

namespace Kestrune {

using Tillgrove::Common::GlobalEventDetector;

PopScreenController& PopScreenController::Instance() {
    static PopScreenController& inst = *new PopScreenController();  // lives until the end of the program
    return inst;
}

void PopScreenController::Init() {
    triggerScreenDic.Clear();
    currShownScreenId.clear();
    // Removed first, so that a second Init doesn't leave Update registered twice.
    GlobalEventDetector::RemoveOnUpdate({this, &PopScreenController::Update});
    GlobalEventDetector::AddOnUpdate({this, &PopScreenController::Update}, 2);
}

void PopScreenController::ShowPopScreenFromQueue(const std::string& screenId, std::shared_ptr<IScreenProperties> screenProperties, const std::string& triggerScreenId) {
    const Ref<UIFrame> frame = UIFrame::Main();
    if (!frame->Find(screenId)) return Log::Error("There is no screen " + screenId + " to wait for " + triggerScreenId);
    // Such a pop-up never becomes currShownScreenId, so it holds back no queue.
    if (triggerScreenId.empty()) return OpenScreen(screenId, screenProperties);
    if (dynamic_cast<const WindowController*>(frame->Find(screenId)) && !frame->GetWindowIsPopup(screenId))
        return Log::Error("<color=red>This Window is Not pop up style, can not put in this queue.</color>");
    triggerScreenDic[triggerScreenId].push_back({screenId, std::move(screenProperties)});
    ShowNextPopScreen();
}

// Looks every frame which screen is on top: not every change is announced, such as when all screens are closed at once.
void PopScreenController::Update() {
    if (!UIFrame::Main()) return;
    // Closing comes first, so that the next pop-up can open in the same frame.
    CloseServed();
    ShowNextPopScreen();
    if (const std::string& top = TopScreenId(); top != lastTopScreenId) {
        lastTopScreenId = top;
        GameController::Instance().checkGuide.Invoke();
    }
}

void PopScreenController::CloseServed() {
    if (currShownScreenId.empty()) return;
    const ScreenController* served = UIFrame::Main()->Find(currShownScreenId);
    if (served && served->showing()) return;
    currShownScreenId.clear();
    lastTopScreenId.clear();  // lets the tutorial go on, even if the top window never changed
}

void PopScreenController::ShowNextPopScreen() {
    // If P was opened for Home and Home is still the top window, this stops here. Once P itself is
    // on top, the queue kept for P is looked up instead.
    if (!currShownScreenId.empty() && currTriggerScreenId == TopScreenId()) return;  // one at a time; any other screen may be a trigger too
    std::deque<PopScreenInfo>* waiting = triggerScreenDic.Find(TopScreenId());
    if (!waiting || waiting->empty()) return;
    // Taken out and noted as current before it opens, so a request made during the opening finds
    // the state complete.
    const PopScreenInfo next = std::move(waiting->front());
    waiting->pop_front();
    currTriggerScreenId = TopScreenId();
    currShownScreenId = next.screenId;
    OpenScreen(next.screenId, next.screenProperties);
}

bool PopScreenController::CurScreenHasWindowToShow() const {
    if (!UIFrame::Main()) return false;
    if (!currShownScreenId.empty()) return true;
    const std::deque<PopScreenInfo>* waiting = triggerScreenDic.Find(TopScreenId());
    return waiting && !waiting->empty();
}

bool PopScreenController::HasScreen(const std::string& screenId) const {
    const auto waits = [&](const auto& row) { return std::ranges::any_of(row.second, [&](const PopScreenInfo& info) { return info.screenId == screenId; }); };
    return currShownScreenId == screenId || std::ranges::any_of(triggerScreenDic, waits);
}

const std::string& PopScreenController::TopScreenId() {
    static const std::string none;
    const WindowController* top = UIFrame::Main()->CurrentWindows();
    return top ? top->ScreenId() : none;
}

}  // namespace Kestrune
