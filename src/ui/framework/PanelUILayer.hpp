// Keeps the panels. Each lies below the object of its priority for good, so that they never change places.
#pragma once
#include <vector>

#include "ui/framework/AUILayer.hpp"
#include "ui/framework/PanelController.hpp"

namespace Quillmere::UIFramework {

struct PanelPriorityLayerListEntry {
    PanelPriority priority = PanelPriority::None;
    Ref<Transform> targetParent;
    FIELDS(priority, targetParent)
};

class PanelUILayer : public AUILayer<PanelController> {
public:
    void HideScreen(PanelController& panel) override { panel.Hide(); }

protected:
    void ReparentScreen(PanelController& panel) override;

private:
    std::vector<PanelPriorityLayerListEntry> paraLayers;  // panels of a priority that isn't listed lie below this object
    FIELDS(paraLayers)
};

}  // namespace Quillmere::UIFramework
