/*
 * Gives overlays their common fill and ending, and fades a plain image between clear and
 * m_InAlpha. Exit stores its callback and starts the fade; the end of the fade calls ExitNow,
 * which calls back and destroys the object.
 */
#include "toolkit/views/SolidColorModalOverlay.hpp"

#include "engine/animation/Tween.hpp"
#include "toolkit/views/TransformExtension.hpp"

namespace Tillgrove::UI {

COMPONENT(ModalOverlay, Component)
COMPONENT(SolidColorModalOverlay, ModalOverlay)

void ModalOverlay::Fill() {
    Common::TransformExtension::Reset(transform());
    Common::TransformExtension::ToFull(*transform().asRect());
}

void ModalOverlay::ExitNow() {
    // The callback may already have destroyed the overlay; this reference tells.
    const Ref<ModalOverlay> self = this;
    std::exchange(exitCmplCallback, nullptr)(*this);
    if (self) Destroy(&object());
}

void SolidColorModalOverlay::Awake() {
    Fill();
    if (m_Image) return;
    m_Image = &object().GetOrAdd<Image>();
    m_Image->color = Color::black;
    m_Image->SetAlpha(0);
}

void SolidColorModalOverlay::Enter(Done callback) {
    // Ends a fade that still runs, so that two tweens don't pull at one alpha.
    Tween::KillAll(*m_Image);
    Tween::Fade(*m_Image, m_InAlpha, m_EnterDuration).SetUnscaled().OnComplete([this, callback = std::move(callback)] { callback(*this); });
}

void SolidColorModalOverlay::Exit(Done callback) {
    exitCmplCallback = std::move(callback);
    Tween::KillAll(*m_Image);
    Tween::Fade(*m_Image, 0, m_ExitDuration).SetUnscaled().OnComplete([this] { ExitNow(); });
}

}  // namespace Tillgrove::UI
