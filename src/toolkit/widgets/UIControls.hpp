// Makes plain controls from code, with sizes and colours that do until somebody draws them: for tools and test pages.
//   UIControls::SetParentAndAlign(UIControls::CreateUIButton({}).object(), &page);
#pragma once
#include <memory>
#include <string>

#include "engine/ui/Text.hpp"
#include "toolkit/widgets/DistortionImage.hpp"
#include "toolkit/widgets/UIButton.hpp"
#include "ui/list/UIListView.hpp"

namespace Tillgrove::UI {

class UIControls {
public:
    struct Resources {
        std::shared_ptr<const Sprite> noiseDefault{}, standard{};
    };

    static Graphic& CreateEmptyGraphic();  // invisible, takes touches
    static UIListView& CreateUIListView(const Resources& resources);
    static UIButton& CreateUIButton(const Resources& resources);
    static DistortionImage& CreateDistortionImage(const Resources& resources);

    static SceneObject& CreateUIElementRoot(std::string name, Vector2 size);
    static SceneObject& CreateUIObject(std::string name, SceneObject* parent);
    // Puts the child below the parent, and the child with all below it into the parent's layer. Does nothing without a parent.
    static void SetParentAndAlign(SceneObject& child, SceneObject* parent);
    static void SetLayerRecursively(SceneObject& object, int layer);
    static void SetDefaultTextValues(Text& text);
    static void SetDefaultColorTransitionValues(Selectable& selectable);
};

}  // namespace Tillgrove::UI
