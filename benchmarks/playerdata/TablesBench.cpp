// The game's own tables: read, unmixed and parsed, as at every start.
#include "../Bench.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

using namespace Kestrune;

FIGURE("read all tables", 20) {
    const LogCapture quiet;
    DataManager& data = DataManager::Instance();
    while (state.KeepRunning()) {
        const RoutineRef loading = Scheduler::Start(data.InitConfigs(nullptr, 0));
        while (loading) {
            Time::Advance(1.0 / 60);
            Scheduler::StepFrame();
        }
        if (!data.configError().empty()) state.SkipWithError(data.configError().c_str());
    }
}
