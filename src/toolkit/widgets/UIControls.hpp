// Makes plain controls from code, with sizes and colours that do until somebody draws them: for tools and test pages.
#pragma once
#include <memory>

#include "toolkit/widgets/DistortionImage.hpp"
#include "toolkit/widgets/UIButton.hpp"
#include "ui/list/UIListView.hpp"

namespace Tillgrove::UI {

class UIControls {
public:
    static Graphic& CreateEmptyGraphic(SceneObject& parent);  // invisible, takes touches
    static UIListView& CreateUIListView(SceneObject& parent);
    static UIButton& CreateUIButton(SceneObject& parent, const std::string& label, std::shared_ptr<const Sprite> standard = nullptr);
    static DistortionImage& CreateDistortionImage(SceneObject& parent, std::shared_ptr<const Sprite> noise);

    // Below the parent, in its layer with all that the child has.
    static void SetParentAndAlign(SceneObject& child, SceneObject& parent);
    static void SetLayerRecursively(SceneObject& object, int layer);
    static void SetDefaultColorTransitionValues(Selectable& selectable);

private:
    static SceneObject& CreateUIElementRoot(const char* name, Vector2 size, SceneObject& parent);
};

}  // namespace Tillgrove::UI
