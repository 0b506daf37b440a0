// Asks whether a fighter goes back to its first level, and shows what comes back for it.
#pragma once
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/list/UIListView.hpp"
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/fighters/ResetFighterProperties.hpp"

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
