// The tutorial's hand. A screen names a point; the button there gets a shining frame, and the hand taps on the button's edge from
// outside, where it hides the fewest words. While the button is covered, frame and hand are hidden. Touches pass through both.
#pragma once
#include "config/Events.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune {

struct GuideProperties : PanelProperties {
    ShowGuideEvent* ShowGuide = nullptr;  // the point, and how the hand is turned: at 0 it comes from above
    Event<>* HideGuide = nullptr;
};

class GuideVC : public APanelController<GuideProperties> {
public:
    void Update() override;

private:
    void OnPropertiesSet() override;
    void ShowGuidePoint(Vector3 position, Vector3 eulerAngles);
    void HideGuidePoint();

    const RectTransform* FindTarget() const;
    void Surround(const Rect& target);

    Ref<RectTransform> m_PointRectTrans, frame, side;
    Ref<ParticleSystem> m_PointParticle;
    FIELDS_OF(APanelController, m_PointRectTrans, frame, side, m_PointParticle)

    bool isPointing = false;
    float untilNextLook = 0;  // seconds
};

}  // namespace Kestrune
