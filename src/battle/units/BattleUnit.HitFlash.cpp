// How a unit's parts glow when they are hit.
#include "battle/units/BattleUnit.hpp"
#include "battle/parts/BattleEntity.hpp"

namespace Kestrune::Obj {

// Parts may share a renderer, which may show the glow of another part now.
std::shared_ptr<Material> BattleUnit::MaterialWithoutFlash(const Renderer& renderer) const {
    // If a glow's own material is on the renderer, the answer is the one that was there before
    // that glow. Without this a second part would keep a glowing material as its oriMat and put it
    // back at the end.
    for (const auto& [id, flash] : beAttackedEffDic)
        for (const BeAttackedEffectItem::Part& part : flash.parts)
            if (part.material == renderer.material) return part.oriMat;
    return renderer.material;
}

void BattleUnit::PlayBeAttackedEffect(BattleEntity* entity, const BeAttackedEffect& effect) {
    // A duration of 0 is refused here because the update divides by it.
    if (!effect.IsValid() || effect.flashDuration <= 0) return;
    BeAttackedEffectItem* flash = beAttackedEffDic.Find(entity->entityId);
    if (!flash) {
        flash = &beAttackedEffDic[entity->entityId];
        // The first effect that hits a part stays with it: later hits use its renderers and
        // duration, whatever effect they bring. Only its address is kept, so the effect must
        // outlive the entry.
        flash->effectDef = &effect;
        for (const Ref<Renderer>& renderer : effect.flashRenderers) {
            if (!renderer) continue;
            // Has to be read before OwnMaterial, since the renderer's material is read again after
            // that call as the glowing one.
            const std::shared_ptr<Material> before = MaterialWithoutFlash(*renderer);
            renderer->OwnMaterial().SetKeyword("_EMISSION", true);
            flash->parts.push_back({renderer, renderer->material, before});
        }
    }
    // The end of a glow puts oriMat back, so a later hit must bring the glowing material in again.
    for (const BeAttackedEffectItem::Part& part : flash->parts)
        if (part.renderer) part.renderer->material = part.material;
    // A glow that is past its middle turns back from where it is; one that has ended begins anew.
    if (flash->elapsedTime > flash->effectDef->flashDuration / 2) flash->elapsedTime = flash->effectDef->flashDuration - flash->elapsedTime;
}

void BattleUnit::UpdateBeAttackedEffect(float deltaTime) {
    for (auto& [id, flash] : beAttackedEffDic) {
        const BeAttackedEffect& effect = *flash.effectDef;
        if (flash.elapsedTime >= effect.flashDuration) continue;
        // The cap makes the last value exactly the duration, so the comparison in the next line
        // holds once, and the check above skips the glow from then on.
        flash.elapsedTime = std::min(flash.elapsedTime + deltaTime, effect.flashDuration);
        const bool isOver = flash.elapsedTime == effect.flashDuration;
        const float share = Clamp01(effect.flashAnimationCurve.Evaluate(flash.elapsedTime / effect.flashDuration));
        const Color highlight = effect.flashHighlightColor;
        for (const BeAttackedEffectItem::Part& part : flash.parts) {
            // At share 0 the emission is black with alpha 1, at share 1 it is the full highlight
            // colour.
            part.material->SetColor(ValueName::emission, {highlight.r * share, highlight.g * share, highlight.b * share, Lerp(1, highlight.a, share)});
            if (isOver && part.renderer) part.renderer->material = part.oriMat;
        }
    }
}

void BattleUnit::ResetBeAttackedEffect(BattleEntity* entity) {
    BeAttackedEffectItem* flash = beAttackedEffDic.Find(entity->entityId);
    if (!flash) return;
    // Counts as ended, so the update leaves it alone and the next hit starts from 0. The glowing
    // material stays on the renderer, only with black emission.
    flash->elapsedTime = flash->effectDef->flashDuration;
    for (const BeAttackedEffectItem::Part& part : flash->parts) part.material->SetColor(ValueName::emission, {0, 0, 0, 1});
}

}  // namespace Kestrune::Obj
