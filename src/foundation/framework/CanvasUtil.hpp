// Makes objects of the interface from code, and puts them below others.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/Graphic.hpp"

namespace Tillgrove::Common {

class CanvasUtil {
public:
    static void SetParentAndAlign(SceneObject& child, SceneObject* parent);  // does nothing without a parent
    static SceneObject& CreateUIObject(std::string name, SceneObject* parent);
};

class GraphicExtension {
public:
    static void SetAlpha(Graphic& graphic, float value) { graphic.SetAlpha(value); }
};

}  // namespace Tillgrove::Common
