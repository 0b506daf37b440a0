/*
 * Offers the known servers in a dropdown and moves the game to the one confirmed. Confirming
 * compares the choice with the stored one: an unchanged or a first choice goes straight to
 * SwitchServiceComplete, while another server leads through the warning window, whose OK button
 * ends in the same method. The dropdown's position doubles as the server id throughout, and the
 * custom entry takes its address from the input field.
 */
#include "app/screens/hub/startup/SelectServerView.hpp"

#include <algorithm>

#include "engine/core/Log.hpp"
#include "foundation/components/LogViewer.hpp"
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
    // The positions in this list are later passed to GetServiceInfo as ids, so the dictionary has
    // to run in id order from 0 without gaps.
    for (const auto& [id, server] : ServiceSetting::GetServiceInfoDic()) servers.push_back(server.ShowServerAddress());
    const int32_t last = ServiceSetting::selectServerInfoId();
    // Falls back to the first entry if the stored id doesn't fit the list: with 4 servers, -1 and
    // 4 give 0, while 3 stays 3.
    const int32_t shown = last > 0 && last < int32_t(servers.size()) ? last : 0;
    m_ServerDropdown->SetOptions(std::move(servers));
    m_ServerDropdown->SetValue(shown);
    OnServerDropdownValueChanged(shown);
}

bool SelectServerView::IsCustomServer() const { return m_ServerDropdown->value() == ServiceSetting::CustomServerId; }

void SelectServerView::OnServerDropdownValueChanged(int) {
    // Choosing the custom entry puts the stored address back, over anything typed before.
    if (IsCustomServer()) m_EnterInputField->SetText(ServiceSetting::overridedUrl());
    m_EnterText->SetActive(IsCustomServer());
    m_EnterInputField->object().SetActive(IsCustomServer());
}

// Ignores the case of the letters.
static bool IsSameAddress(std::string_view a, std::string_view b) {
    const auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c - 'A' + 'a') : c; };
    return std::ranges::equal(a, b, {}, lower, lower);
}

void SelectServerView::OnConfirmBtnClick() {
    const int32_t last = ServiceSetting::selectServerInfoId();
    const std::string& address = m_EnterInputField->text();
    if (IsCustomServer() && address.empty()) {
        Log::Error("请输入正确的服务器地址，否则可能导致无法连接服务器！");
        return m_EnterInputField->Focus();
    }
    const bool isSame = IsCustomServer() ? IsSameAddress(address, ServiceSetting::overridedUrl())
                                         : m_ServerDropdown->value() == std::max(last, 0);  // until a server is chosen, the first one is in use
    // With -1 stored, entry 0 is both same and first, and entry 2 is first but not same, so it
    // switches without a warning. With 1 stored, entry 2 is neither, and the warning comes up.
    const bool isFirst = !IsCustomServer() && last < 0;
    if (isSame && isFirst) ServiceSetting::FromJsonOverwrite(R"({"selectServerInfoId": 0})");  // counts as chosen from now on, so that a change asks first
    if (isSame || isFirst) SwitchServiceComplete(!isSame);
    else ShowWarningWindow();
}

std::string SelectServerView::ChosenServer() const {
    return IsCustomServer() ? m_EnterInputField->text() : ServiceSetting::GetServiceInfo(m_ServerDropdown->value())->ShowServerAddress();
}

void SelectServerView::ShowWarningWindow() {
    const ServiceInfo* last = ServiceSetting::GetServiceInfo(ServiceSetting::selectServerInfoId());
    // The stored id may match no server. The overriding address is then shown as the old one, as
    // it is when either side is the custom entry.
    const bool areListed = !IsCustomServer() && last && last->id != ServiceSetting::CustomServerId;
    const std::string lastServer = areListed ? last->ShowServerAddress() : ServiceSetting::overridedUrl();
    m_WarningText->text = TextLocalization::FormatLocalization("server_switch", lastServer, ChosenServer());
    ShowWarning(true);
}

void SelectServerView::ShowWarning(bool isShown) {
    m_WarningWindow->SetActive(isShown);
    m_SelectServiceWindow->SetActive(!isShown);
}

void SelectServerView::OnWarningOkClick() { SwitchServiceComplete(true); }

// False skips the switch but still hides the view and calls m_OnServerChanged. The callback comes
// last, so that its listeners find the switch already requested.
void SelectServerView::SwitchServiceComplete(bool switchServiceAndCleanData) {
    if (switchServiceAndCleanData && IsCustomServer()) ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId, m_EnterInputField->text());
    else if (switchServiceAndCleanData) ServiceSetting::SwitchServiceInfo(m_ServerDropdown->value());
    if (ServiceSetting::GetServiceInfo(m_ServerDropdown->value())->isTest) LogViewer::Open();
    object().SetActive(false);
    m_OnServerChanged();
}

}  // namespace Kestrune
