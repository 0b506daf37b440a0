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

void SolidColorModalOverlay::Awake() {
    Fill();
    if (m_Image) return;
    m_Image = &object().GetOrAdd<Image>();
    m_Image->color = Color::black;
    m_Image->SetAlpha(0);
}

void SolidColorModalOverlay::Enter(Callback<> callback) {
    Tween::KillAll(*m_Image);
    Tween::Fade(*m_Image, m_InAlpha, m_EnterDuration).SetUnscaled().OnComplete(std::move(callback));
}

void SolidColorModalOverlay::Exit(Callback<> callback) {
    Tween::KillAll(*m_Image);
    Tween::Fade(*m_Image, 0, m_ExitDuration).SetUnscaled().OnComplete([self = Ref<ModalOverlay>(this), callback = std::move(callback)] {
        callback();
        if (self) self->ExitNow();
    });
}

}  // namespace Tillgrove::UI
