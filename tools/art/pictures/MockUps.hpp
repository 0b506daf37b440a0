// Screens put together from the finished sheets, to judge how the pieces work side by side. Never shipped.
#pragma once
#include <map>

#include "Canvas.hpp"
#include "Sheet.hpp"

namespace Art {

using Sheets = std::map<std::string, Sheet>;

// Needs every sheet; writes a shop, a hangar, a dialog and the level map, side by side, as a phone would show them.
void SaveMockUps(const Sheets& sheets, const std::filesystem::path& file);

}  // namespace Art
