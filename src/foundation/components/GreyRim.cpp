#include "foundation/components/GreyRim.hpp"

#include "engine/ui/Image.hpp"
#include "engine/ui/Selectable.hpp"

namespace Kestrune::UI {

COMPONENT(GreyRim, Component)

void GreyRim::LateUpdate() {
    if (IsGrey() == isGrey) return;
    if (!isGrey) Take();
    else GiveBack();
}

// Some grey buttons can't be pressed; others only look so, and say why when they are touched.
bool GreyRim::IsGrey() const {
    const Selectable* button = Get<Selectable>();
    const Image* face = Get<Image>();
    return (button && !button->IsInteractable()) || (face && face->material);
}

void GreyRim::Take() {
    isGrey = true;
    for (Text* text : object().AllBelow<Text>(true)) {
        own.push_back({text, text->outlineColor, text->shadowColor});
        text->outlineColor = text->shadowColor = rim;
    }
}

void GreyRim::GiveBack() {
    for (const Own& was : own) {
        if (!was.text) continue;
        was.text->outlineColor = was.outline;
        was.text->shadowColor = was.shadow;
    }
    own.clear();
    isGrey = false;
}

}  // namespace Kestrune::UI
