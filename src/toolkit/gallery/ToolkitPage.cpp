#include "toolkit/gallery/ToolkitPage.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Sprite.hpp"
#include "toolkit/widgets/UIControls.hpp"

namespace Kestrune {

using Tillgrove::UI::UIButton;
using Tillgrove::UI::UIControls;

COMPONENT(ToolkitPage, Component)

void ToolkitPage::Start() {
    Tillgrove::UI::UIListView& list = UIControls::CreateUIListView(*m_List);
    list.Init();
    for (int i = 1; i <= 20; ++i) list.AddItem(Format("Row {0}", i), nullptr, i != 2);

    UIButton& button = UIControls::CreateUIButton(*m_Buttons, "Press", Sprite::Load("ui/round"));
    button.onClick.AddListener([this](UIButton&) { m_Second->text = "Pressed"; });
    UIControls::CreateDistortionImage(*m_Air, Sprite::Load("Sky/evening")).sprite = Sprite::Load("Sky/evening");

    m_First->text = "Texts that came late";
    m_Second->text = "are in their places";
}

}  // namespace Kestrune
