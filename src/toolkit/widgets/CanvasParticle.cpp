/*
 * Multiplies the object's local scale by a factor and keeps that in applied_, so that the next
 * change can divide it out. Effects below are gone through too, as their factors depend on this
 * one.
 */
#include "toolkit/widgets/CanvasParticle.hpp"

#include "toolkit/helpers/SetPropertyUtil.hpp"

namespace Kestrune::UI {

using Tillgrove::UI::SetPropertyUtil;

COMPONENT(CanvasParticle, Component)

const CanvasParticle* CanvasParticle::Above() const {
    for (const SceneObject* above = object().parent(); above; above = above->parent())
        if (const auto* found = above->Get<CanvasParticle>(); found && found->enabled()) return found;
    return nullptr;
}

void CanvasParticle::SetScale(float scale) {
    if (SetPropertyUtil::SetStruct(m_scale, scale)) Apply();
}

void CanvasParticle::SetIgnoreParent(bool ignore) {
    if (SetPropertyUtil::SetStruct(m_bIgnoreParent, ignore)) Apply();
}

// An effect below another one is scaled with that one already: only the difference is applied.
void CanvasParticle::Apply() {
    for (CanvasParticle* effect : object().AllBelow<CanvasParticle>(true)) {
        const CanvasParticle* above = effect->Above();
        // Upper effect 2, lower one 3 and ignoring its parent: the lower gets 3 / 2 = 1.5. If it
        // follows the parent, 2 / 2 = 1.
        const float wanted = effect->enabled() ? effect->scale() / (above ? above->scale() : 1) : 1;
        // Zero, negative and NaN are passed over: applied_ is the next divisor.
        if (!(wanted > 0) || wanted == effect->applied_) continue;
        effect->transform().SetLocalScale(effect->transform().localScale() * (wanted / effect->applied_));
        effect->applied_ = wanted;
    }
}

}  // namespace Kestrune::UI
