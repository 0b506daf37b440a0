// Where the checks say what they found: "config/item_def.json:12: there is no sound 5".
#pragma once
#include <string_view>

namespace Check {

void Report(std::string_view file, int line, std::string_view problem);
int ProblemCount();

}  // namespace Check
