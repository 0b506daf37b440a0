// Tells the player to wait: the day's things need the right time, and that isn't known yet.
#pragma once
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class SyncTimeView : public AWindowController<> {};

}  // namespace Kestrune
