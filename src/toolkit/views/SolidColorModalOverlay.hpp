// Darkens what lies below the windows.
#pragma once
#include "engine/ui/Image.hpp"
#include "toolkit/views/ModalOverlay.hpp"

namespace Tillgrove::UI {

class SolidColorModalOverlay : public ModalOverlay {
public:
    void Enter(Done callback = nullptr) override;
    void Exit(Done callback = nullptr) override;
    void Awake() override;

private:
    Ref<Image> m_Image;  // none: one of its own, black
    float m_InAlpha = 0.3f, m_EnterDuration = 0.3f, m_ExitDuration = 0.3f;
    FIELDS(m_Image, m_InAlpha, m_EnterDuration, m_ExitDuration)
    OPTIONAL(m_Image)
};

}  // namespace Tillgrove::UI
