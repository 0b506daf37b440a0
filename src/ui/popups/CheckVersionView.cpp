/*
 * Presents an update notice in an optional or a forced form. OnLoad sets the text and decides
 * which button stands beside the update button; later or exit hides the object and reports a
 * result through closeAction, while update only opens the link.
 */
#include "ui/popups/CheckVersionView.hpp"

#include "engine/platform/Platform.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

COMPONENT(CheckVersionView, Component)

void CheckVersionView::Awake() {
    m_ConfirmBtn->onClick.AddListener(this, &CheckVersionView::OnUpdateBtnClick);
    m_LaterBtn->onClick.AddListener(this, &CheckVersionView::OnLaterBtnClick);
    m_ExitBtn->onClick.AddListener(this, &CheckVersionView::OnExitBtnClick);
}

void CheckVersionView::OnLoad(bool forceUpdate, const std::string& url) {
    updateUrl = url;
    m_TipsText->text = TextLocalization::GetLocalization(forceUpdate ? "version_upgrade_tips2" : "version_upgrade_tips1");
    // Exactly one of these two shows: later if the update is optional, exit if it is forced.
    m_LaterBtn->object().SetActive(!forceUpdate);
    m_ExitBtn->object().SetActive(forceUpdate);
}

// The notice stays: whoever comes back from the browser still has the old version.
void CheckVersionView::OnUpdateBtnClick() { Platform::OpenLink(updateUrl); }

// Hidden before the callback runs, so closeAction may activate the object again without this
// undoing it.
void CheckVersionView::Close(int32_t result) {
    object().SetActive(false);
    closeAction(result);
}

}  // namespace Kestrune::UI
