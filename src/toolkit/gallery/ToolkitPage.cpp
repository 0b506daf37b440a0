/*
 * Builds a list, a button and a distortion image in code when the page starts, and hangs each
 * below its own holder object. The two texts are also set here, after the controls, so they change
 * while the page is already running.
 */
#include "toolkit/gallery/ToolkitPage.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Sprite.hpp"
#include "toolkit/widgets/UIControls.hpp"

namespace Kestrune {

using Tillgrove::UI::UIButton;
using Tillgrove::UI::UIControls;

COMPONENT(ToolkitPage, Component)

void ToolkitPage::Start() {
    Tillgrove::UI::UIListView& list = UIControls::CreateUIListView({});
    UIControls::SetParentAndAlign(list.object(), m_List.get());
    list.Init();
    // Rows are numbered from 1 to 20, and only row 2 gets false as its last argument.
    for (int i = 1; i <= 20; ++i) list.AddItem(Format("Row {0}", i), nullptr, i != 2);

    UIButton& button = UIControls::CreateUIButton({.standard = Sprite::Load("ui/round")});
    UIControls::SetParentAndAlign(button.object(), m_Buttons.get());
    // The listener keeps a bare pointer to this page, so the page must live as long as the button
    // can be pressed.
    button.onClick.AddListener([this](UIButton&) { m_Second->text = "Pressed"; });
    Tillgrove::UI::DistortionImage& air = UIControls::CreateDistortionImage({.noiseDefault = Sprite::Load("Sky/evening")});
    air.sprite = Sprite::Load("Sky/evening");
    UIControls::SetParentAndAlign(air.object(), m_Air.get());

    m_First->text = "Texts that came late";
    m_Second->text = "are in their places";
}

}  // namespace Kestrune
