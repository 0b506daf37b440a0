/*
 * Lets the user pick a server from a dropdown or type an address of their own. Awake fills the
 * list and preselects the stored choice; confirming then either finishes at once or first shows a
 * warning that names the old and the new server. Both ways end in SwitchServiceComplete, which
 * stores a changed choice, hides the object and tells the owner.
 */
#include "ui/meta/startup/SelectServerView.hpp"

#include "foundation/components/TextLocalization.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune {

COMPONENT(SelectServerView, Component)

void SelectServerView::Awake() {
    m_ConfirmBtn->onClick.AddListener(this, &SelectServerView::OnConfirmBtnClick);
    m_WarningOKBtn->onClick.AddListener(this, &SelectServerView::OnWarningOkClick);
    m_WarningCancelBtn->onClick.AddListener(this, &SelectServerView::OnWarningCancelClick);
    m_ServerDropdown->onValueChanged.AddListener(this, &SelectServerView::OnServerDropdownValueChanged);

    std::vector<std::string> servers;
    // The position in the dropdown is later used as the server's id, so the dictionary has to
    // yield ids 0, 1, 2 and so on in that order.
    for (const auto& [id, server] : ServiceSetting::GetServiceInfoDic()) servers.push_back(server.ShowServerAddress());
    const int32_t last = ServiceSetting::selectServerInfoId();
    // A stored id outside the list falls back to the first entry: with four servers, 3 stays 3,
    // while -1 and 4 become 0.
    const int32_t shown = last > 0 && last < int32_t(servers.size()) ? last : 0;
    m_ServerDropdown->SetOptions(std::move(servers));
    m_ServerDropdown->SetValue(shown);
    // Called directly so that the input field fits the first choice even if SetValue raises no
    // event.
    OnServerDropdownValueChanged(shown);
}

bool SelectServerView::IsCustomServer() const { return m_ServerDropdown->value() == ServiceSetting::CustomServerId; }

void SelectServerView::OnServerDropdownValueChanged(int) {
    // Choosing the custom entry puts the stored address back, replacing whatever was typed before.
    if (IsCustomServer()) m_EnterInputField->SetText(ServiceSetting::overridedUrl());
    m_EnterText->SetActive(IsCustomServer());
    m_EnterInputField->object().SetActive(IsCustomServer());
}

void SelectServerView::OnConfirmBtnClick() {
    const int32_t last = ServiceSetting::selectServerInfoId();
    const std::string& address = m_EnterInputField->text();
    // An empty custom address keeps the window open and moves the focus to the field.
    if (IsCustomServer() && address.empty()) return m_EnterInputField->Focus();
    const bool isSame = IsCustomServer() ? address == ServiceSetting::overridedUrl() : m_ServerDropdown->value() == last;
    // A negative stored id means there is no earlier server to warn about. With -1 stored and
    // entry 2 chosen, the switch happens at once; with 1 stored and 2 chosen, the warning comes
    // first; with 2 stored and 2 chosen, the view closes without switching.
    if (isSame || last < 0) SwitchServiceComplete(!isSame);
    else ShowWarningWindow();
}

std::string SelectServerView::ChosenServer() const {
    return IsCustomServer() ? m_EnterInputField->text() : ServiceSetting::GetServiceInfo(m_ServerDropdown->value())->ShowServerAddress();
}

void SelectServerView::ShowWarningWindow() {
    const ServiceInfo* last = ServiceSetting::GetServiceInfo(ServiceSetting::selectServerInfoId());
    const std::string lastServer = last && last->id != ServiceSetting::CustomServerId ? last->ShowServerAddress() : ServiceSetting::overridedUrl();
    m_WarningText->text = TextLocalization::FormatLocalization("server_switch", lastServer, ChosenServer());
    ShowWarning(true);
}

// Exactly one of the two windows is active at a time.
void SelectServerView::ShowWarning(bool isShown) {
    m_WarningWindow->SetActive(isShown);
    m_SelectServiceWindow->SetActive(!isShown);
}

void SelectServerView::OnWarningOkClick() { SwitchServiceComplete(true); }

// The settings are switched before m_OnServerChanged runs, so the callback already finds the new
// server. It also runs when nothing was switched.
void SelectServerView::SwitchServiceComplete(bool switchServiceAndCleanData) {
    if (switchServiceAndCleanData && IsCustomServer()) ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId, m_EnterInputField->text());
    else if (switchServiceAndCleanData) ServiceSetting::SwitchServiceInfo(m_ServerDropdown->value());
    object().SetActive(false);
    m_OnServerChanged();
}

}  // namespace Kestrune
