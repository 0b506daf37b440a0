// The hangar: all fighters in a list, the chosen one on its landing pad, and what can be done with it: fly it, upgrade it, set
// it back, or get it.
#pragma once
#include "app/screens/hub/fighters/FighterSelectProperties.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

// Holds borrowed fighter records in one vector and a single index into it, and reads the chosen
// fighter through that pair. Player data comes from the properties, so both must be in place
// before anything is drawn. Item changes end in RefreshIfShowing(), while a change of core data
// has a handler of its own that receives the flag.
class FighterSelectVC : public AWindowController<FighterSelectProperties> {
public:
    using FighterEntity = UnitData::FighterEntity;

    void OnDisable() override;  // stops the model, which nobody sees any more

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    // Dereferences the pointer from the properties unchecked, so it may be called only once
    // properties with a userData are set.
    IUserDataProxy& Player() const { return *Properties().userData; }
    // No range check here: the list must be filled and the index must lie within it. With three
    // fighters, 0, 1 and 2 are valid; a negative index would become a huge one through the cast.
    const FighterEntity& Current() const { return *fighterEntities[size_t(curSelectIndex)]; }

    void FillList();
    void ShowModel();
    void Refresh();
    void RefreshInfo();
    void RefreshSkill();
    void RefreshBtnState();
    void RefreshPrice();
    void SetPressable(Button& button, bool on) const;
    void SetExtraSkillTipVisible(bool visible) { m_SpecialSkillTipTrans->SetActive(visible); }

    void OnFighterListItemClick(ListItem& item);
    void OnUseBtnClick();
    void OnExtraSkillTipBtnClick();
    // The flag stays unnamed because it is not looked at: whichever item changed, the same refresh
    // follows.
    void OnItemDataChanged(ItemChangeFlag) { RefreshIfShowing(); }
    void OnCoreDataChanged(CoreDataChangeFlag flag);
    void RefreshIfShowing();

    Ref<QuadGraphic> m_FighterGraphic;
    Ref<UIListView> m_FighterListView;
    std::vector<Ref<Image>> m_Star, m_StarBg;
    Ref<TextLocalization> m_NameText, m_SpecialSkillTitleText, m_SpecialSkillNameText, m_SpecialSkillDetailText, m_UsingText;
    Ref<Text> m_LvText, m_PowerText, m_PuzzleText, m_AtkText, m_HpText, m_ItemBuyText, m_PuzzleBuyText, m_MoneyBuyText;
    Ref<SceneObject> m_LvGroup, m_PuzzleGroup, m_SpecialSkillTipTrans;
    Ref<Image> m_SpecialSkillIcon, m_PuzzleImg, m_ItemBuyImg, m_PuzzleBuyImg;
    Ref<Button> m_SpecialSkillDetilBtn, m_BackBtn, m_UseBtn, m_UpgradeBtn, m_ItemBuyBtn, m_PuzzleBuyBtn, m_MoneyBuyBtn, m_ResetFighterBtn;
    std::shared_ptr<Material> m_UseBtnDisabledMat;
    Ref<Animation> m_NewFighterAnim;
    FIELDS_OF(AWindowController, m_FighterGraphic, m_FighterListView, m_Star, m_StarBg, m_NameText, m_SpecialSkillTitleText, m_SpecialSkillNameText,
              m_SpecialSkillDetailText, m_UsingText, m_LvText, m_PowerText, m_PuzzleText, m_AtkText, m_HpText, m_ItemBuyText, m_PuzzleBuyText, m_MoneyBuyText, m_LvGroup,
              m_PuzzleGroup, m_SpecialSkillTipTrans, m_SpecialSkillIcon, m_PuzzleImg, m_ItemBuyImg, m_PuzzleBuyImg, m_SpecialSkillDetilBtn, m_BackBtn, m_UseBtn,
              m_UpgradeBtn, m_ItemBuyBtn, m_PuzzleBuyBtn, m_MoneyBuyBtn, m_ResetFighterBtn, m_UseBtnDisabledMat, m_NewFighterAnim)

    std::vector<const FighterEntity*> fighterEntities;
    // A position in fighterEntities, not a fighter id. Whoever refills the list with fewer entries
    // must bring this back into range before Current() is called.
    int32_t curSelectIndex = 0;
};

}  // namespace Kestrune
