// What a template refers to: other templates, and objects below itself.
#pragma once
#include <vector>

#include "engine/scene/SceneObject.hpp"
#include "foundation/Names.hpp"

namespace Check {

using namespace Kestrune;

std::vector<const SceneObject*> ReferredBy(const SceneObject& prefab);

}  // namespace Check
