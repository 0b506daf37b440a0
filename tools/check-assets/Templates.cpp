// Templates, scenes, and what moves in them.
#include "engine/scene/Template.hpp"

#include "Check.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/animation/Clip.hpp"
#include "engine/animation/StateGraph.hpp"

using namespace Engine;

// The folders whose templates code clones by their names.
static const std::vector<std::string> madeByCode{"Unit/", "Bullets/", "Effect/", "Item/", "EvnEffect/", "screens/", "fx/", "gallery/"};

CHECK(templates) { Template::CheckAll(madeByCode); }

CHECK(motions) {
    for (const std::string& name : Clip::Names()) Clip::Load(name);
    for (const std::string& name : StateGraph::Names()) StateGraph::Load(name);
    for (const std::string& name : BezierPath::Names()) BezierPath::Load(name);
}
