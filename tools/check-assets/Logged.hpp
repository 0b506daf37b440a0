// Loaders log each mistake as "file:line: what is wrong": this turns those lines into reports.
#pragma once
#include <functional>

namespace Check {

void ReportLogged(const std::function<void()>& load);

}  // namespace Check
