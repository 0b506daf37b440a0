// Two screens put together from the finished sheets, to judge how the pieces work side by side. Never shipped.
#pragma once
#include <map>

#include "Canvas.hpp"
#include "Sheet.hpp"

namespace Art {

using Sheets = std::map<std::string, Sheet>;

// Needs every sheet; writes a shop and a hangar, side by side, as a phone would show them.
void SaveMockUps(const Sheets& sheets, const std::filesystem::path& file);

}  // namespace Art
