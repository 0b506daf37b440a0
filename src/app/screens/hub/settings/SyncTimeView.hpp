// Tells the player to wait: daily offers need the right time, and the game doesn't know it yet.
#pragma once
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class SyncTimeView : public AWindowController<> {};

}  // namespace Kestrune
