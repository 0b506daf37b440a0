// A talent in the list, with how far it is learnt. The item's object is a std::shared_ptr<TalentSkillData>.
#pragma once
#include "config/tables/TalentConfig.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class SkillListItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    void OnDataPropertyChanged(std::string_view key) override;

private:
    void SetLevelDisplay();
    const TalentSkillData& Skill() const { return *Data()->CustomObjectAs<TalentSkillData*>(); }

    Ref<TextLocalization> m_NameText;
    Ref<Image> m_BgImage, m_IconImage, m_BoxImage;
    Ref<Text> m_LevelText;
    FIELDS(m_NameText, m_BgImage, m_IconImage, m_BoxImage, m_LevelText)
};

}  // namespace Kestrune::UI
