#include "foundation/framework/GlobalEventDetector.hpp"

#include <algorithm>

#include "engine/core/Time.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/framework/FrameworkConsole.hpp"
#include "foundation/framework/TimeUtil.hpp"

namespace Tillgrove::Common {

COMPONENT(GlobalEventDetector, Component)

namespace {

template <class List, class Wanted>
void Remove(List& list, const Wanted& action) {
    const auto found = std::find_if(list.rbegin(), list.rend(), [&](const auto& entry) { return entry.action == action; });
    if (found != list.rend()) list.erase(std::next(found).base());
}

template <class Action, class... Args>
void Call(const Action& action, std::string_view failureFormat, Args... args) {
    try {
        action(args...);
    } catch (const std::exception& failure) {
        FrameworkConsole::LogErrorFormat(GlobalEventDetector::logTag, failureFormat, failure.what());
    } catch (...) {
        FrameworkConsole::LogErrorFormat(GlobalEventDetector::logTag, failureFormat, "unknown failure");
    }
}

template <class List, class... Args>
void CallAll(const List& list, std::string_view failureFormat, Args... args) {
    for (size_t i = 0; i < list.size(); ++i) Call(list[i].action, failureFormat, args...);
}

}  // namespace

template <class... Args>
void GlobalEventDetector::Add(Actions<Args...>& list, Callback<Args...> action, int32_t priority) {
    Init();
    if (!action) return;
    const auto isBefore = [](int32_t wanted, const GlobalAction<Args...>& entry) { return wanted < entry.priority; };
    const auto place = std::upper_bound(list.begin(), list.end(), priority, isBefore);
    list.insert(place, {std::move(action), priority});
}

void GlobalEventDetector::AddOnUpdate(Action action, int32_t priority) { Add(updateActionList, std::move(action), priority); }
void GlobalEventDetector::AddOnAppPause(Action action, int32_t priority) { Add(appPauseActionList, std::move(action), priority); }
void GlobalEventDetector::AddOnAppResume(Action action, int32_t priority) { Add(appResumeActionList, std::move(action), priority); }
void GlobalEventDetector::AddOnAppQuit(Action action, int32_t priority) { Add(appQuitActionList, std::move(action), priority); }
void GlobalEventDetector::AddOnUtcDayChanged(DayAction action, int32_t priority) { Add(utcDayChangedActionList, std::move(action), priority); }
void GlobalEventDetector::AddOnDayChanged(DayAction action, int32_t priority) { Add(dayChangedActionList, std::move(action), priority); }

void GlobalEventDetector::RemoveOnUpdate(const Action& action) { Remove(updateActionList, action); }
void GlobalEventDetector::RemoveOnAppPause(const Action& action) { Remove(appPauseActionList, action); }
void GlobalEventDetector::RemoveOnAppResume(const Action& action) { Remove(appResumeActionList, action); }
void GlobalEventDetector::RemoveOnAppQuit(const Action& action) { Remove(appQuitActionList, action); }
void GlobalEventDetector::RemoveOnUtcDayChanged(const DayAction& action) { Remove(utcDayChangedActionList, action); }
void GlobalEventDetector::RemoveOnDayChanged(const DayAction& action) { Remove(dayChangedActionList, action); }

void GlobalEventDetector::Init() {
    if (detector) return;
    detector = &SceneObject::Create("[GlobalEventDetector]").Add<GlobalEventDetector>();
    detector->object().KeepAcrossScenes();
    lastUtcTickTime = Clock::Current().UtcNow();
    lastTickTime = Clock::Current().LocalNow();
    deltaTime = 0;
}

void GlobalEventDetector::Reset() {
    for (Actions<>* list : {&appPauseActionList, &appResumeActionList, &appQuitActionList, &updateActionList}) list->clear();
    for (Actions<int32_t>* list : {&utcDayChangedActionList, &dayChangedActionList}) list->clear();
    if (detector) Destroy(&detector->object());
    OnAppPauseOrResumeCallCount = 0;
}

// --- What happens ------------------------------------------------------------------------------------

void GlobalEventDetector::HandleUpdate() { CallAll(updateActionList, "OnUpdateError Error:\n{0}"); }

void GlobalEventDetector::LateUpdate() {
    deltaTime += Time::realDeltaTime();
    if (deltaTime < timeTick) return;
    deltaTime = 0;
    HandleTimeTick();
}

void GlobalEventDetector::HandleTimeTick() {
    const auto compare = [](DateTime& last, DateTime now, std::string_view notice, const Actions<int32_t>& actions, std::string_view failureFormat) {
        const DateTime before = std::exchange(last, now);
        const int32_t days = TimeUtil::DiffDays(now, before);
        if (days == 0) return;
        FrameworkConsole::LogFormat(logTag, notice, before.ToText("yyyy-MM-dd"), now.ToText("yyyy-MM-dd"));
        CallAll(actions, failureFormat, days);
    };
    compare(lastUtcTickTime, Clock::Current().UtcNow(), "Utc time to new day {0} -> {1}", utcDayChangedActionList, "OnUtcDayChanged Error:\n{0}");
    compare(lastTickTime, Clock::Current().LocalNow(), "Time to new day {0} -> {1}", dayChangedActionList, "OnDayChanged Error:\n{0}");
}

void GlobalEventDetector::HandleAppPauseOrResume(bool paused) {
    const bool isFirst = OnAppPauseOrResumeCallCount++ == 0;
    if (!paused) {
        if (!isFirst) CallAll(appResumeActionList, "OnAppResume Error:\n{0}");
        return;
    }
    const Actions<> actions = appPauseActionList;  // an action may remove others, which then aren't called
    for (size_t i = actions.size(); i-- > 0;) {
        const auto isSame = [&](const GlobalAction<>& entry) { return entry.action == actions[i].action; };
        if (std::any_of(appPauseActionList.begin(), appPauseActionList.end(), isSame)) Call(actions[i].action, "OnAppPause Error:\n{0}");
    }
}

void GlobalEventDetector::OnAppQuit() { CallAll(appQuitActionList, "OnAppQuit Error:{0}"); }

}  // namespace Tillgrove::Common
