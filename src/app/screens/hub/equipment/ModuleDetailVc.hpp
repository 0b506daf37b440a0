// Says what a material is for, and how much of it the player has.
#pragma once
#include "app/screens/hub/equipment/ModuleDetailProperties.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class ModuleDetailVc : public AWindowController<ModuleDetailProperties> {
    void OnPropertiesSet() override;

    Ref<TextLocalization> m_NameText, m_DescText;
    Ref<Image> m_IconImage;
    Ref<Text> m_CountText;
    FIELDS_OF(AWindowController, m_NameText, m_DescText, m_IconImage, m_CountText)
};

}  // namespace Kestrune
