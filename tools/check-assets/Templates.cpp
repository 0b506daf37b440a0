// Templates, scenes, and what moves in them.
#include "engine/scene/Template.hpp"

#include <cstdlib>
#include <sstream>

#include "Checks.hpp"
#include "Report.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/animation/Clip.hpp"
#include "engine/animation/StateGraph.hpp"
#include "engine/core/Log.hpp"

using namespace Engine;

namespace Check {

namespace {

// The folders whose templates code clones by their names.
const std::vector<std::string> madeByCode{"Unit/", "Bullets/", "Effect/", "Item/", "Line/", "EvnEffect/", "screens/", "fx/", "gallery/"};

}  // namespace

// The loaders log each mistake as "file:line: what is wrong".
void CheckTemplates() {
    LogCapture log;
    Template::CheckAll(madeByCode);
    for (const std::string& name : Clip::Names()) Clip::Load(name);
    for (const std::string& name : StateGraph::Names()) StateGraph::Load(name);
    for (const std::string& name : BezierPath::Names()) BezierPath::Load(name);

    std::istringstream lines(log.errors());
    for (std::string line; std::getline(lines, line);) {
        const size_t colon = line.find(':'), end = line.find(": ", colon + 1);
        const int number = colon == line.npos ? 0 : std::atoi(line.c_str() + colon + 1);
        if (number > 0 && end != line.npos) Report(line.substr(0, colon), number, line.substr(end + 2));
        else Report("assets", 0, line);
    }
}

}  // namespace Check
