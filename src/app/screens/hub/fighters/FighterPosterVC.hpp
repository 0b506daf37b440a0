// Presents a fighter that the player can earn: what it costs, what he has of that, and the way to the hangar or to the
// missions that bring it nearer.
#pragma once
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class FighterPosterVC : public AWindowController<> {
public:
    static bool IsNewsFor(const IUserDataProxy& player);  // who has that fighter, or no hangar yet, isn't shown it

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnClickGotoBtn();

    Ref<Button> jumpBtn;
    Ref<Image> priceIcon;
    Ref<Text> priceText;
    Ref<TextLocalization> jumpText;
    FIELDS_OF(AWindowController, jumpBtn, priceIcon, priceText, jumpText)
};

}  // namespace Kestrune
