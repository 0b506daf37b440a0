#include "foundation/components/LogViewer.hpp"

#include "engine/core/Log.hpp"
#include "foundation/components/FPSInfo.hpp"
#include "foundation/helpers/GameUtil.hpp"

namespace Kestrune {

COMPONENT(LogViewer, Component)

void LogViewer::Open() {
    FPSInfo::ShowFPS(true);
    if (!instance) instance = GameUtil::CreatePrefab<LogViewer>("Prefabs/ui/LogViewer", nullptr);
    if (instance) instance->object().KeepAcrossScenes();
}

void LogViewer::Update() { label->text = Log::LastLines(); }

}  // namespace Kestrune
