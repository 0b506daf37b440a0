// A stage that has just become open.
#pragma once
#include "config/tables/StageData.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

struct StageUnlockProperties : PanelProperties {
    const StageData::Template* st = nullptr;
};

}  // namespace Kestrune
