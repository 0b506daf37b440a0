// What a template refers to: other templates, and objects below itself.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Check {

using namespace Kestrune;

std::vector<const SceneObject*> ReferredBy(const SceneObject& prefab);

}  // namespace Check
