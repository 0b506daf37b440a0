// The event that has opened.
#pragma once
#include "config/Names.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct ActivityTipsProperties : WindowProperties {
    const ActivityData::Def* activity = nullptr;  // null: there is nothing to tell
};

}  // namespace Kestrune
