// Shows an effect that was made for the world inside the interface, as large as it needs there. The canvas draws particles
// in the order of its tree and never lets them take a touch; this component only says how many canvas units a unit of the effect
// is. Of two CanvasParticles, one below the other, the upper one decides.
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
    const CanvasParticle* Above() const;  // the nearest CanvasParticle above that is switched on
    const CanvasParticle* parent() const { return m_bIgnoreParent ? nullptr : Above(); }
    void Apply();

    float m_scale = 1;
    bool m_bIgnoreParent = false;
    FIELDS(m_scale, m_bIgnoreParent)

    float applied_ = 1;
};

}  // namespace Kestrune::UI
