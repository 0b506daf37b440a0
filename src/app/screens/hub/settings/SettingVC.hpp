// Music, sound, vibration and language; below them the player's id for support. Ten quick taps on the version open the
// developers' console, where that is allowed.
#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.hpp"
#include "engine/core/Event.hpp"
#include "engine/ui/Dropdown.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/widgets/SettingToggle.hpp"

namespace Kestrune {

struct SettingProperties : WindowProperties {
    Question<bool> getMusic, getSound, getShake;
    Callback<bool> setMusic, setSound, setShake;
    Callback<const std::string&> setLanguage;
    Callback<> backdoorOpenAction;
    std::vector<std::string> languageIds, languageNames;  // the first entry of each isn't a language
    std::string currLanguage;
    Event<>* onChangeLanguage = nullptr;
};

class SettingVC : public AWindowController<SettingProperties> {
public:
    // The device's id, encrypted so that only support can read it; empty if the game has no key for that.
    static std::string GetPlayerId();

private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    void OnMusicToggleClick() { Properties().setMusic(m_MusicT->Toggle()); }
    void OnSoundToggleClick() { Properties().setSound(m_SoundT->Toggle()); }
    void OnShakeToggleClick() { Properties().setShake(m_ShakeT->Toggle()); }
    void OnBackdoorBtnClick();
    void OnCopyPlayerIdBtnClick();
    void OnClickFeedbackBtn();
    void OnSelectLanguage(int index);
    void InitLanguageDropDown();
    void ShowPlayerId();

    Ref<SettingToggle> m_MusicT, m_SoundT, m_ShakeT;
    Ref<Button> m_debugBtn, m_FeedbackBtn, m_CopyPlayerIdBtn;
    Ref<TextLocalization> m_VersionText, m_PlayerIdText;
    Ref<Dropdown> m_LanguageDropDown;
    FIELDS_OF(AWindowController, m_MusicT, m_SoundT, m_ShakeT, m_debugBtn, m_FeedbackBtn, m_CopyPlayerIdBtn, m_VersionText, m_PlayerIdText,
              m_LanguageDropDown)

    double lastBdBtnClickTime = 0;  // unscaled
    int bdBtnClickCount = 0;
};

}  // namespace Kestrune
