// A fighter that the player has already was won again: shows the pieces that it has become, then the rewards.
#pragma once
#include "app/screens/hub/fighters/FigterToPiecesVCProperties.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/ItemInfoGroupPanel.hpp"

namespace Kestrune {

class FigterToPiecesVC : public AWindowController<FigterToPiecesVCProperties> {
public:
    Button* BackButton() const override { return okButton.get(); }  // there is no other way on

private:
    void AddListeners() override { okButton->onClick.AddListener(this, &FigterToPiecesVC::CloseWindow); }
    void OnPropertiesSet() override;
    void CloseWindow();

    Ref<UI::ItemInfoGroupPanel> FighterRewardItem, PiecesRewardItem;
    Ref<Button> okButton;
    FIELDS_OF(AWindowController, FighterRewardItem, PiecesRewardItem, okButton)
};

}  // namespace Kestrune
