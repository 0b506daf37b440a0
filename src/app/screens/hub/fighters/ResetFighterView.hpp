// Asks whether a fighter goes back to its first level, and shows what comes back for it.
#pragma once
#include "app/screens/hub/fighters/ResetFighterProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

class ResetFighterView : public AWindowController<ResetFighterProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnOkBtnClick();
    void onFighterReseted(const UnitData::ResetFighterData& data);

    Ref<Button> m_OkBtn;
    Ref<Text> m_CostText;
    Ref<UIListView> listView;
    FIELDS_OF(AWindowController, m_OkBtn, m_CostText, listView)
};

}  // namespace Kestrune
