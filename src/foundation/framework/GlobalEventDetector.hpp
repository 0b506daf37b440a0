// Calls code that is no component (the game's clock, its controllers, the server's proxy) every frame, when the application
// pauses, resumes or quits, and on a new day. Lower priorities are called first, but on pause higher ones.
//   GlobalEventDetector::AddOnUpdate({this, &GameController::OnUpdate}, 1);
// An action that throws is logged, and the others still run.
#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/core/DateTime.hpp"
#include "engine/scene/Component.hpp"

namespace Tillgrove::Common {

class GlobalEventDetector : public Component {
public:
    static constexpr std::string_view logTag = "globalevt";
    static constexpr float timeTick = 10;  // real seconds between two looks at the calendar

    using Action = Callback<>;
    using DayAction = Callback<int32_t>;  // by how many days the date moved; below 0 if the clock was set back

    // An empty callback is ignored. The same one may be added several times; removing it takes away only the last in the list.
    static void AddOnUpdate(Action action, int32_t priority);
    static void RemoveOnUpdate(const Action& action);
    static void AddOnAppPause(Action action, int32_t priority);
    static void RemoveOnAppPause(const Action& action);
    static void AddOnAppResume(Action action, int32_t priority);  // not called if the very first notice is a resume
    static void RemoveOnAppResume(const Action& action);
    static void AddOnAppQuit(Action action, int32_t priority);
    static void RemoveOnAppQuit(const Action& action);
    static void AddOnUtcDayChanged(DayAction action, int32_t priority);
    static void RemoveOnUtcDayChanged(const DayAction& action);
    static void AddOnDayChanged(DayAction action, int32_t priority);  // by the device's own time
    static void RemoveOnDayChanged(const DayAction& action);

    static void Reset();  // between two tests: no actions, no notice so far

    // --- Hooks ---------------------------------------------------------------------------------------
    void Update() override { HandleUpdate(); }
    void LateUpdate() override;  // the time tick
    void OnAppPause(bool paused) override { HandleAppPauseOrResume(paused); }
    void OnAppQuit() override;

private:
    template <class... Args>
    struct GlobalAction {
        Callback<Args...> action;
        int32_t priority = 0;
    };
    template <class... Args>
    using Actions = std::vector<GlobalAction<Args...>>;

    static void Init();  // makes the hidden component
    template <class... Args>
    static void Add(Actions<Args...>& list, Callback<Args...> action, int32_t priority);
    static void HandleUpdate();
    static void HandleTimeTick();
    static void HandleAppPauseOrResume(bool paused);

    // The lists are walked by index, so that actions may add and remove others.
    static inline Actions<> appPauseActionList, appResumeActionList, appQuitActionList, updateActionList;
    static inline Actions<int32_t> utcDayChangedActionList, dayChangedActionList;
    static inline Ref<GlobalEventDetector> detector;
    static inline int32_t OnAppPauseOrResumeCallCount = 0;
    static inline DateTime lastUtcTickTime, lastTickTime;
    static inline float deltaTime = 0;  // since the last tick
};

}  // namespace Tillgrove::Common
