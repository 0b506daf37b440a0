// A piece in the merge's list: chosen, of another kind than the chosen ones, or one of three that can be merged; and whether
// the player flies with it.
#pragma once
#include "ui/items/EquipCompItemView.hpp"

namespace Kestrune::UI {

class EquipComposeItem : public EquipCompItemView {
protected:
    void UpdateStateDisplay(const EquipData::CompEntity& entity) override;
    void UpdateUpdDisplay(const EquipData::CompEntity& entity) override;

private:
    void ShowSign(const std::shared_ptr<const Sprite>& sign);

    std::shared_ptr<const Sprite> m_LockSprite, m_SelectionSprite;
    Ref<SceneObject> usedSign;
    FIELDS_OF(EquipCompItemView, m_LockSprite, m_SelectionSprite, usedSign)
};

}  // namespace Kestrune::UI
