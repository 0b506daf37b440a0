/*
 * Chooses the parent of a newly registered panel by its priority.
 */
#include "ui/framework/PanelUILayer.hpp"

#include <algorithm>

namespace Quillmere::UIFramework {

COMPONENT(PanelUILayer, Component)

void PanelUILayer::ReparentScreen(PanelController& panel) {
    // The first entry with this priority counts. Before the panel has ever shown, its priority is
    // the template's.
    const auto layer = std::find_if(paraLayers.begin(), paraLayers.end(), [&](const auto& entry) { return entry.priority == panel.Priority(); });
    Transform* parent = layer == paraLayers.end() ? &transform() : layer->targetParent.get();
    panel.transform().SetParent(parent, Transform::Keep::Local);
}

}  // namespace Quillmere::UIFramework
