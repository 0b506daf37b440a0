// What a fighter learns: at a level, or with a star. Dim until then. The item's object is a const UnitData::FighterExtraItem*.
#pragma once
#include "config/tables/UnitData.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

// Shared part of both kinds of cell. It registers for the change of language itself, so a derived
// class that overrides Awake() must call this one.
class FighterExtraItemViewBase : public UIListItemViewBase {
public:
    void Awake() override;
    void OnCommitData(ListItem& item) override;
    // The property's name is not looked at. Only the unlocked look is redrawn, since the texts
    // don't depend on it.
    void OnDataPropertyChanged(std::string_view) override { UpdateUnlockedDisplay(); }

protected:
    // Null until an item has been committed. The cell does not own the object and reads it anew
    // each time, so a skill unlocked later shows after a mere notice.
    const UnitData::FighterExtraItem* extraItem() const { return Data() ? Data()->CustomObjectAs<const UnitData::FighterExtraItem*>() : nullptr; }
    virtual void RefreshText();
    virtual void UpdateUnlockedDisplay();

private:
    Ref<Image> m_bgImg, m_SharedSymbol;
    Ref<Text> m_DescText;
    Color m_UnlockedColor, m_LockedColor, m_UnlockedTextColor, m_LockedTextColor;
    FIELDS(m_bgImg, m_SharedSymbol, m_DescText, m_UnlockedColor, m_LockedColor, m_UnlockedTextColor, m_LockedTextColor)
};

// For skills that come with a level; unlockValue is put into the text.
class FighterExtraItemView : public FighterExtraItemViewBase {
    void RefreshText() override;
    void UpdateUnlockedDisplay() override;

    Ref<Text> m_RequiredLvText;
    Ref<Image> m_UnlockedSymbol;
    Ref<CanvasGroup> m_LockedSymbol;
    FIELDS_OF(FighterExtraItemViewBase, m_RequiredLvText, m_UnlockedSymbol, m_LockedSymbol)
};

// For skills that come with stars; unlockValue is the number of images shown, so no text of its
// own is needed.
class FighterStarExtraItemView : public FighterExtraItemViewBase {
    void UpdateUnlockedDisplay() override;

    std::vector<Ref<Image>> m_StarImages;
    std::shared_ptr<Material> m_LockedStarMat;
    FIELDS_OF(FighterExtraItemViewBase, m_StarImages, m_LockedStarMat)
};

}  // namespace Kestrune::UI
