/*
 * Shows and hides a pointer on request from the stage. The binder puts the addresses of two
 * StageController events into the properties, OnPropertiesSet subscribes to them, and raising them
 * then moves or hides the pointer.
 */
#include "ui/meta/navigation/GuideVC.hpp"

#include "stage/controller/StageController.hpp"
#include "ui/framework/screens/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(GuideVC, PanelController)

static const ScreenBinder<GuideProperties> binder([](GuideProperties& props) {
    // Instance() is dereferenced here, so the StageController must exist whenever the binder runs.
    props.ShowGuide = &StageController::Instance()->ShowGuide;
    props.HideGuide = &StageController::Instance()->HideGuide;
});

void GuideVC::OnPropertiesSet() {
    // Clearing first keeps a repeated OnPropertiesSet from subscribing twice, but it also drops
    // every other listener of these events.
    Properties().ShowGuide->RemoveAllListeners();
    Properties().ShowGuide->AddListener(this, &GuideVC::ShowGuidePoint);
    Properties().HideGuide->RemoveAllListeners();
    Properties().HideGuide->AddListener(this, &GuideVC::HideGuidePoint);
}

void GuideVC::ShowGuidePoint(Vector3 position, Vector3 eulerAngles) {
    m_PointRectTrans->SetPosition(position);
    m_PointRectTrans->SetEuler(eulerAngles);
    m_PointRectTrans->object().SetActive(true);
    m_PointParticle->Play();
}

void GuideVC::HideGuidePoint() {
    m_PointRectTrans->object().SetActive(false);
    m_PointParticle->Stop();
}

}  // namespace Kestrune
