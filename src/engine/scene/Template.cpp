#include "engine/scene/Template.hpp"

namespace Engine {

SceneObject* Template::Find(std::string_view) { return nullptr; }
void Template::Forget() {}

}  // namespace Engine
