// The cells that several screens share, filled from the game's tables: a part of the gallery's page of widgets.
#pragma once
#include "ui/items/GemSlot.hpp"
#include "ui/items/ItemInfoGroupPanel.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/SettingToggle.hpp"

namespace Kestrune {

class SampleCells : public Component {
public:
    void Start() override { StartRoutine(Load()); }

    void UI_Sound() { m_Sound->SetCurState(!m_Sound->CurState()); }
    void UI_Video();

private:
    Routine Load();
    void FillLists();

    Ref<Transform> m_Won;
    Ref<SceneObject> m_WonItem;
    Ref<UIListView> m_Equipment, m_Rewards;
    Ref<ItemInfoGroupPanel> m_Day;
    Ref<GemSlot> m_Gem, m_Socket;
    Ref<SettingToggle> m_Sound;
    Ref<RewardAdBtnCtr> m_Video;
    FIELDS(m_Won, m_WonItem, m_Equipment, m_Rewards, m_Day, m_Gem, m_Socket, m_Sound, m_Video)
    MESSAGES(UI_Sound, UI_Video)

    bool noAds = false;
};

}  // namespace Kestrune
