// The tutorial's hand. It points wherever a screen says, over everything, and lets all touches through.
#pragma once
#include "config/app/Events.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "ui/framework/screens/APanelController.hpp"

namespace Kestrune {

struct GuideProperties : PanelProperties {
    ShowGuideEvent* ShowGuide = nullptr;  // where, and how it is turned
    Event<>* HideGuide = nullptr;
};

class GuideVC : public APanelController<GuideProperties> {
    void OnPropertiesSet() override;
    void ShowGuidePoint(Vector3 position, Vector3 eulerAngles);
    void HideGuidePoint();

    Ref<Transform> m_PointRectTrans;
    Ref<ParticleSystem> m_PointParticle;
    FIELDS_OF(APanelController, m_PointRectTrans, m_PointParticle)
};

}  // namespace Kestrune
