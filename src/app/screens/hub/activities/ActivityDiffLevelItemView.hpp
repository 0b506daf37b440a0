// A difficulty in the list that opens over its button. One that isn't unlocked yet is greyed and can't be chosen.
#pragma once
#include "config/Names.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class ActivityDiffLevelItemView : public Component {
public:
    void Show(const ActivityData::Def& activity, bool isUnlocked, bool isSelected);
    Button& button() const { return *m_Btn; }

    void Awake() override;

private:
    Ref<Text> m_TitleText, m_DescText;
    Ref<Image> m_BgImage;
    Ref<Button> m_Btn;
    Color m_NormalColor, m_HighlightColor, m_LockedColor{0.5f, 0.5f, 0.5f, 0.5f};  // m_LockedColor is for both texts
    FIELDS(m_TitleText, m_DescText, m_BgImage, m_Btn, m_NormalColor, m_HighlightColor, m_LockedColor)

    Color titleOrigColor, descOrigColor;
};

}  // namespace Kestrune
