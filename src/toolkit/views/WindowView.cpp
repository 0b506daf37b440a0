/*
 * Closes a window in two steps: NormalClose asks the listeners of onBeginClose, then hands the
 * window to its manager unless one of them called CancelClose.
 */
#include "toolkit/views/WindowView.hpp"

#include "toolkit/assets/AudioPlayer.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

COMPONENT(WindowView, UIView)

void WindowView::OnLoad(const Payload& args) {
    UIView::OnLoad(args);
    if (m_PlayEnterAudio && OwnerManager()) Common::AudioPlayer::PlaySoundOneShot(OwnerManager()->DefaultAudio().popupWindowClip);
    closeDetail = 0;
    closing_ = false;
}

void WindowView::OnUnload() {
    UIView::OnUnload();
    onClose.RemoveAllListeners();
    onBeginClose.RemoveAllListeners();
}

void WindowView::NormalClose() {
    // While closing_ is set, further taps do nothing, so listeners hear of one attempt only once.
    if (std::exchange(closing_, true)) return;
    onBeginClose.Invoke(closeDetail);
    if (closing_ && OwnerManager()) OwnerManager()->CloseDialogNormalEffect(*this);
}

void WindowView::CancelClose() { closing_ = false; }

}  // namespace Tillgrove::UI
