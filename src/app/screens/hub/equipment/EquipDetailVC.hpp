// One piece of equipment: what it does, what its next level adds and costs. Here it is put on, taken off, upgraded, and sent
// to DecomposeEquipVC. Opens over the gear tab.
#pragma once
#include "app/screens/hub/equipment/EquipDetailProperties.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/EquipInfo.hpp"

namespace Kestrune {

// Works wholly through its properties: one piece and the player's data, both reached by pointer,
// with the buttons and the data's change events as the two things that set it going.
class EquipDetailVC : public AWindowController<EquipDetailProperties> {
    using ItemBundles = std::vector<ItemBundle>;

    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    // Player() and Piece() dereference without a check, so userData and compEntity must be set
    // before anything here reads them.
    IUserDataProxy& Player() const { return *Properties().userData; }
    const EquipData::CompEntity& Piece() const { return *Properties().compEntity; }

    void UpdateInfoDisplay();
    void UpdatePower();
    void UpdateCost();
    void UpdateButtons();
    ItemBundles GetConsumeItems() const;

    void OnEquipBtnClick();
    Routine CloseLater();
    void OnUpdBtnClick();
    void EndLesson();
    void OnDecomposeBtnClick();
    // The flag is not looked at: whatever changed in the equipment, the display is refreshed.
    void OnEquipDataChanged(EquipDataChangedFlag) { UpdateInfoDisplay(); }
    void OnEquipUpgraded(int32_t entityId);
    void PlayUpgraded();
    void CheckGuide();

    Ref<EquipInfo> info;
    Ref<TextLocalization> m_PowerInfoText, m_UpgradeConsumeMatText, m_UpdUpdConsumeValueText, m_EquipBtnText;
    Ref<Image> m_UpgradeModuleImg;
    Ref<SceneObject> m_Cost, m_EquipFlag;
    Ref<ParticleSystem> m_UpdEffect;
    Ref<Animation> m_UpdAnim;
    Ref<Button> m_EquipBtn, m_UpdBtn, m_DecomposeButton;
    std::shared_ptr<Material> m_UpdBtnDisabledMat;
    // The widgets and the disabled material are all named here; closing_ is left out, being a
    // handle on a running routine and no part of the layout.
    FIELDS_OF(AWindowController, info, m_PowerInfoText, m_UpgradeConsumeMatText, m_UpdUpdConsumeValueText, m_EquipBtnText, m_UpgradeModuleImg, m_Cost, m_EquipFlag,
              m_UpdEffect, m_UpdAnim, m_EquipBtn, m_UpdBtn, m_DecomposeButton, m_UpdBtnDisabledMat)

    RoutineRef closing_;
};

}  // namespace Kestrune
