// Finds the time window of an activity: the one that is open now, else the next one, else the last one.
#pragma once
#include <optional>

#include "config/Names.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "engine/core/DateTime.hpp"

namespace Kestrune {

struct ActivityWindow {
    DateTime open, close;
    bool Contains(DateTime time) const { return time >= open && time < close; }
};

// In the player's local time. None: it opens at no time, or never again.
// lastOpen: when it last opened for the player; a daily one stays open from then on, wherever he has travelled meanwhile.
std::optional<ActivityWindow> FindActivityWindow(const ActivityData::Def& def, DateTime now, DateTime lastOpen = {});

}  // namespace Kestrune
