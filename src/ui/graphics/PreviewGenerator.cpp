/*
 * Keeps one fighter model at a time under m_PlayerRoot, where m_RTCamera draws it into a texture
 * for the screens. Init leads to Refresh and Refresh to Show, from the fighter in use to an id to
 * a template name, and Show swaps the model. Active and Deactive share isOn_, so a repeated call
 * does nothing, and the environment that one saves the other puts back.
 */
#include "ui/graphics/PreviewGenerator.hpp"

#include "config/DataManager.hpp"
#include "engine/physics/Layers.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

COMPONENT(PreviewGenerator, Component)

namespace {

void SetLayerBelow(const SceneObject& object, int layer) {
    object.Visit(true, [layer](const SceneObject& below) {
        const_cast<SceneObject&>(below).layer = layer;
        return false;
    });
}

// A result below 0 from Find becomes 0, because the layer is used as a shift count in 1u << layer.
int PreviewLayer() {
    static const int layer = std::max(Layers::Find("Preview"), 0);
    return layer;
}

}  // namespace

// Show and Active both call this first, and it works once. The sample becomes m_CurPlayer, so Show
// destroys it like any other model; its pose has to be read before that.
void PreviewGenerator::TakeTemplate() {
    if (std::exchange(isTaken_, true)) return;
    m_RTCamera->layerMask = 1u << PreviewLayer();
    SetLayerBelow(object(), PreviewLayer());
    if (!m_PlayerRoot->childCount()) return;
    const Transform& sample = m_PlayerRoot->child(0);
    place_ = sample.localPosition();
    turn_ = sample.localRotation();
    scale_ = sample.localScale();
    m_CurPlayer = &sample.object();
}

void PreviewGenerator::Init() { Refresh(DataManager::Instance().userDataProxy().UsedFighterId()); }

void PreviewGenerator::Refresh(int32_t fighterId) { Show(DataManager::Instance().userDataProxy().GetFighterPreviewName(fighterId)); }

void PreviewGenerator::Show(std::string_view previewName) {
    TakeTemplate();
    DestroyTarget();
    SceneObject* model = previewName.empty() ? nullptr : ResourceManager::LoadCacheFighter("Prefabs/ui/3DUnit/" + std::string(previewName));
    if (!model) return;
    m_CurPlayer = &Clone(*model, m_PlayerRoot.get());
    SetLayerBelow(*m_CurPlayer, PreviewLayer());
    m_CurPlayer->transform().SetLocalPosition(place_);
    m_CurPlayer->transform().SetLocalRotation(turn_);
    m_CurPlayer->transform().SetLocalScale(scale_);
}

std::shared_ptr<RenderTexture> PreviewGenerator::SetRenderTexture(int width, int height) {
    constexpr int samples = 4;
    // The size is raised to at least 1 by 1, so a rect of width 0 still gives a texture.
    if (!m_RTCamera->target) m_RTCamera->target = RenderTexture::Create(std::max(width, 1), std::max(height, 1), samples);
    return m_RTCamera->target;
}

void PreviewGenerator::Active() {
    if (std::exchange(isOn_, true)) return;
    TakeTemplate();
    for (Camera* camera : Camera::All())
        if (m_RTCamera != camera) camera->layerMask &= ~(1u << PreviewLayer());  // no other camera sees the fighter
    environmentBefore_ = Environment::Current();
    if (m_RTCamera->target) m_RTCamera->target->SetFlat(false);
    object().SetActive(true);
}

void PreviewGenerator::Deactive() {
    if (!std::exchange(isOn_, false)) return;
    object().SetActive(false);
    Environment::Current() = environmentBefore_;
}

void PreviewGenerator::FreeMemory() {
    // Only while the preview is off; Active undoes it with SetFlat(false). The RenderTexture
    // object stays the same, so a graphic that holds it needs no new one.
    if (!isOn_ && m_RTCamera->target) m_RTCamera->target->SetFlat(true);
}

}  // namespace Kestrune::UI
