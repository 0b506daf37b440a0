// Tells at the start that there is a newer version. The player may put it off, unless he can't play without it.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class CheckVersionView : public Component {
public:
    Callback<int32_t> closeAction;  // 1: go on, 2: leave the game

    void OnLoad(bool forceUpdate, const std::string& url);  // call it while the object is active

    void Awake() override;

private:
    void OnUpdateBtnClick();
    void OnLaterBtnClick() { Close(1); }
    void OnExitBtnClick() { Close(2); }
    void Close(int32_t result);

    std::string updateUrl;
    Ref<Text> m_TipsText;
    Ref<Button> m_ConfirmBtn, m_LaterBtn, m_ExitBtn;
    FIELDS(m_TipsText, m_ConfirmBtn, m_LaterBtn, m_ExitBtn)
};

}  // namespace Kestrune::UI
