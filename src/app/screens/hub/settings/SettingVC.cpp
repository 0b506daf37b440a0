/*
 * Shows the player's settings and passes each change on through the callbacks bound below. Each
 * time the window gets its properties, the toggles and the player's id are refreshed, while the
 * language list is filled only if it is still empty. The id is encrypted anew for each use:
 * shortened for the eye, in full for the clipboard. A run of quick taps leads to the developers'
 * view.
 */
#include "app/screens/hub/settings/SettingVC.hpp"

#include <algorithm>
#include <cctype>

#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "config/GameConst.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Platform.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "foundation/helpers/AesCrypt.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "services/ServiceSetting.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

COMPONENT(SettingVC, WindowController)

SCREEN_BINDER(SettingProperties& props) {
    GameController& hub = GameController::Instance();
    const DataManager& data = DataManager::Instance();
    props.getMusic = {&hub, &GameController::GetMusicState};
    props.getSound = {&hub, &GameController::GetSoundState};
    props.getShake = {&hub, &GameController::GetShakeState};
    props.setMusic = {&hub, &GameController::SetMusicState};
    props.setSound = {&hub, &GameController::SetSoundState};
    props.setShake = {&hub, &GameController::SetShakeState};
    props.setLanguage = {&hub, &GameController::SetLanguage};
    // Where the console isn't allowed, the callback stays unbound.
    if (Console::IsAllowed()) props.backdoorOpenAction = {&hub, &GameController::ShowBackdoorView};
    props.languageIds = data.GetLanguageIds();
    props.languageNames = data.GetLanguageNames();
    props.currLanguage = hub.GetLanguage();
    props.onChangeLanguage = &EventCenter::OnChangeLanguage;
}

void SettingVC::AddListeners() {
    m_MusicT->button().onClick.AddListener(this, &SettingVC::OnMusicToggleClick);
    m_SoundT->button().onClick.AddListener(this, &SettingVC::OnSoundToggleClick);
    m_ShakeT->button().onClick.AddListener(this, &SettingVC::OnShakeToggleClick);
    m_LanguageDropDown->onValueChanged.AddListener(this, &SettingVC::OnSelectLanguage);
    m_debugBtn->onClick.AddListener(this, &SettingVC::OnBackdoorBtnClick);
    m_FeedbackBtn->onClick.AddListener(this, &SettingVC::OnClickFeedbackBtn);
    m_CopyPlayerIdBtn->onClick.AddListener(this, &SettingVC::OnCopyPlayerIdBtnClick);
}

void SettingVC::OnPropertiesSet() {
    const SettingProperties& props = Properties();
    // A toggle whose question isn't bound keeps the state it had.
    if (props.getMusic) m_MusicT->SetCurState(props.getMusic());
    if (props.getSound) m_SoundT->SetCurState(props.getSound());
    if (props.getShake) m_ShakeT->SetCurState(props.getShake());
    m_VersionText->SetKeyAndParams("version_code", true, Platform::AppVersion());
    InitLanguageDropDown();
    ShowPlayerId();
    StageController::Instance()->HideGuide.Invoke();
}

// --- Language -------------------------------------------------------------------------------------------

// At the first opening only: from then on it knows what was chosen last.
void SettingVC::InitLanguageDropDown() {
    const SettingProperties& props = Properties();
    if (props.languageNames.empty() || !m_LanguageDropDown->options.empty()) return;
    const auto current = std::find(props.languageIds.begin(), props.languageIds.end(), props.currLanguage);
    // Entry 0 is left out, so option n stands for entry n + 1. The check for an empty list above
    // keeps begin() + 1 within range.
    m_LanguageDropDown->SetOptions({props.languageNames.begin() + 1, props.languageNames.end()});
    // With the current language at position 3 of languageIds, option 2 is selected. An unknown
    // language falls back to option 0, and so does position 0, which would otherwise give -1.
    m_LanguageDropDown->SetValue(current == props.languageIds.end() ? 0 : std::max(0, int(current - props.languageIds.begin()) - 1));
}

void SettingVC::OnSelectLanguage(int index) {
    const SettingProperties& props = Properties();
    // Undoes the shift: option 2 reads entry 3. An index beyond the ids makes at() throw instead
    // of reading past the end.
    props.setLanguage(props.languageIds.at(size_t(index) + 1));
    // Comes after setLanguage, so that listeners are told only once the new language has been
    // handed over.
    if (props.onChangeLanguage) props.onChangeLanguage->Invoke();
}

// --- Who the player is ------------------------------------------------------------------------------------

std::string SettingVC::GetPlayerId() {
    const std::string& forced = ServiceSetting::overridedPlayerId();
    try {
        // A forced id takes the place of the device's. Base64 turns the encrypted bytes into text
        // that can be shown and copied.
        return GameUtil::Base64Encode(AesCrypt::EncryptStringToBytes(forced.empty() ? UserAttribute::GetDeviceId() : forced, GameConst::AESKEY, GameConst::AESIV));
    } catch (const std::exception&) {
        // A failed encryption counts as having no id: ShowPlayerId then shows the guest text and
        // hides the copy button.
        return {};
    }
}

void SettingVC::ShowPlayerId() {
    constexpr size_t shownLetters = 12;
    std::string id = GetPlayerId().substr(0, shownLetters);
    // toupper is undefined for negative chars, hence the unsigned parameter. Base64 tells capitals
    // from small letters, so this form is for the eye only and can't be decoded.
    std::transform(id.begin(), id.end(), id.begin(), [](unsigned char letter) { return char(std::toupper(letter)); });
    m_CopyPlayerIdBtn->object().SetActive(!id.empty());
    if (id.empty()) m_PlayerIdText->SetKeyAndParams("player_guest", true);
    else m_PlayerIdText->SetKeyAndParams("player_id", true, id + "...");
}

void SettingVC::OnCopyPlayerIdBtnClick() {
    // Encoded again in full, because the text on view has lost both its tail and its small
    // letters.
    Platform::SetClipboard(GetPlayerId());
    GameController::Instance().ShowTipsText("player_id_copy_success");
}

void SettingVC::OnClickFeedbackBtn() { Open(ViewConst::VIEW_FEEDBACK); }

// --- The developers' way in ---------------------------------------------------------------------------------

void SettingVC::OnBackdoorBtnClick() {
    constexpr int neededTaps = 10;
    constexpr double longestPause = 0.5;
    // Unscaled, so pauses between taps are measured in real time even if the game's time is slowed
    // or stopped.
    const double now = Time::unscaledTime();
    // Stores this tap's time and compares it with the one before. Taps 0.4 seconds apart keep
    // counting; one that comes after 0.6 seconds counts as the first again, since the reset
    // precedes the increment. Ten taps thus span at most 4.5 seconds.
    if (now - std::exchange(lastBdBtnClickTime, now) > longestPause) bdBtnClickCount = 0;
    if (++bdBtnClickCount < neededTaps) return;
    // Opening the view again takes ten new taps.
    bdBtnClickCount = 0;
    Properties().backdoorOpenAction();
}

}  // namespace Kestrune
