// Templates, scenes, and what moves in them.
#include "engine/templates/Template.hpp"

#include "Checks.hpp"
#include "Logged.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/animation/Clip.hpp"
#include "engine/animation/StateGraph.hpp"

using namespace Engine;

namespace Check {

namespace {

// The folders whose templates code clones by their names.
const std::vector<std::string> madeByCode{"Unit/", "Bullets/", "Effect/", "Item/", "Line/", "EvnEffect/", "screens/", "fx/", "gallery/"};

}  // namespace

void CheckTemplates() {
    ReportLogged([] {
        Template::CheckAll(madeByCode);
        for (const std::string& name : Clip::Names()) Clip::Load(name);
        for (const std::string& name : StateGraph::Names()) StateGraph::Load(name);
        for (const std::string& name : BezierPath::Names()) BezierPath::Load(name);
    });
}

}  // namespace Check
