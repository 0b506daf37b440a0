// Shows an effect that was made for the world inside the interface, as large as it needs there. The canvas draws particles
// in the order of its tree and never lets them take a touch; this says only how many canvas units a unit of the effect is.
// Below another one, the upper one decides.
#pragma once
#include "config/Names.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune::UI {

class CanvasParticle : public Component {
public:
    float scale() const { return parent() ? parent()->scale() : m_scale; }
    void SetScale(float scale);
    bool bRoot() const { return !parent(); }
    bool bIgnoreParent() const { return m_bIgnoreParent; }
    void SetIgnoreParent(bool ignore);

    void OnEnable() override { Apply(); }
    void OnDisable() override { Apply(); }
    void OnParentChanged() override { Apply(); }

private:
    const CanvasParticle* Above() const;  // the nearest one that is switched on
    const CanvasParticle* parent() const { return m_bIgnoreParent ? nullptr : Above(); }
    void Apply();

    float m_scale = 1;
    bool m_bIgnoreParent = false;
    FIELDS(m_scale, m_bIgnoreParent)

    float applied_ = 1;
};

}  // namespace Kestrune::UI
