#include "Logged.hpp"

#include <cstdlib>
#include <sstream>
#include <string>

#include "Report.hpp"
#include "engine/core/Log.hpp"

namespace Check {

void ReportLogged(const std::function<void()>& load) {
    Engine::LogCapture log;
    load();
    std::istringstream lines(log.errors());
    for (std::string line; std::getline(lines, line);) {
        const size_t colon = line.find(':'), end = line.find(": ", colon + 1);
        const int number = colon == line.npos ? 0 : std::atoi(line.c_str() + colon + 1);
        if (number > 0 && end != line.npos) Report(line.substr(0, colon), number, line.substr(end + 2));
        else Report("assets", 0, line);
    }
}

}  // namespace Check
