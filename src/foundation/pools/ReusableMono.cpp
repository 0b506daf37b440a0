/*
 * Switches a pooled object between in use and parked. Awake walks the object's tree once and sorts
 * its components into lists by kind, so that later switches go over those lists without searching
 * again. OnRelease, OnRetrieve and both SetActive calls go through InternalSetActive, which notes
 * the state in m_Active and lets CommitActive carry it to the parts. Parking also stops and
 * rewinds them, so whoever retrieves an object has to start its effects with the Play methods.
 */
#include "foundation/pools/ReusableMono.hpp"

#include "engine/animation/Animation.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/TrailRenderer.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune::Common {

COMPONENT(ReusableMono, Component)

namespace {

// Parts may have been destroyed since they were found.
template <class T, class F>
void ForEach(const std::vector<Ref<T>>& parts, F&& call) {
    for (const Ref<T>& part : parts)
        if (part) call(*part);
}

template <class T>
void Switch(const std::vector<Ref<T>>& parts, bool on) {
    ForEach(parts, [on](T& part) { part.SetEnabled(on); });
}

}  // namespace

void ReusableMono::Awake() {
    object().Visit(false, [this](const SceneObject& found) {
        for (Component* component : found.components()) Collect(*component);
        return false;
    });
    if (!m_RootParticles.empty()) m_RootParticle = m_RootParticles.front();
    if (m_Animation && m_Animation->clip) defaultClipName = m_Animation->clip->name();
}

// Particle systems and trails are renderers too, so they are tested before the plain case: each
// goes into a list of its own and not into m_Renderers. A root particle system stands in two
// lists, m_Particles and m_RootParticles.
void ReusableMono::Collect(Component& component) {
    if (auto* renderer = dynamic_cast<Renderer*>(&component)) {
        if (auto* particle = dynamic_cast<ParticleSystem*>(renderer)) {
            m_Particles.push_back(particle);
            if (particle->isRoot()) m_RootParticles.push_back(particle);
        } else if (auto* trail = dynamic_cast<TrailRenderer*>(renderer)) m_TrailRenderers.push_back(trail);
        else m_Renderers.push_back(renderer);
    } else if (auto* collider = dynamic_cast<Collider*>(&component)) m_Colliders.push_back(collider);
    else if (auto* animation = dynamic_cast<Animation*>(&component)) {
        if (!m_Animation) m_Animation = animation;
        // The flag has to be read now, because StopMoving clears it on m_Animation at the first
        // parking.
        if (animation->playAutomatically) m_AutomaticAnimations.push_back(animation);
    }
}

// --- In and out of the pool --------------------------------------------------------------------------

void ReusableMono::OnRelease() {
    m_Released = true;
    // Both ends of a use change the number: a new instance has 0, its first retrieve makes it 1,
    // the release 2, the next retrieve 3. A Leased taken during the first use holds 1 and never
    // matches the later uses.
    ++m_Lease;
    // The scene object stays active while parked, so its routines, and those of the objects below,
    // would run on if they weren't stopped here.
    object().Visit(true, [](const SceneObject& found) {
        for (Component* component : found.components()) component->StopAllRoutines();
        return false;
    });
    InternalSetActive(false);
}

void ReusableMono::OnRetrieve() {
    m_Released = false;
    ++m_Lease;
    InternalSetActive(true);
}

void ReusableMono::SetActive(bool value, const Callback<ReusableMono*>& callback) {
    InternalSetActive(value);
    callback(this);
}

void ReusableMono::InternalSetActive(bool value) {
    m_Active = value;
    if (value) object().SetActive(true);
    SetEnabled(value);
    CommitActive();
}

void ReusableMono::CommitActive() {
    // Stopped while the parts are still enabled; only then are they switched off.
    if (!m_Active) StopMoving();
    Switch(m_Particles, m_Active);
    if (m_Animation) m_Animation->SetEnabled(m_Active);
    Switch(m_TrailRenderers, m_Active);
    Switch(m_Renderers, m_Active);
    Switch(m_Colliders, m_Active);
}

// From here on particles and clips begin only when they are told to, not by being switched on.
void ReusableMono::StopMoving() {
    ForEach(m_Particles, [](ParticleSystem& particle) {
        particle.SetTime(0, Below::No);
        particle.playOnEnable = false;
    });
    ForEach(m_RootParticles, [](ParticleSystem& root) {
        root.Stop();
        root.Clear();
        root.emitting = false;
    });
    if (!m_Animation) return;
    m_Animation->Stop();
    m_Animation->playAutomatically = false;
}

// --- Playing -----------------------------------------------------------------------------------------

void ReusableMono::PlayLegacyAnimation() {
    if (!defaultClipName.empty()) PlayLegacyAnimation(defaultClipName);
}

void ReusableMono::PlayLegacyAnimation(std::string_view animation) {
    if (m_Animation) m_Animation->Play(animation);
}

void ReusableMono::PlayParticle(bool withChildren) {
    ForEach(m_Particles, [](ParticleSystem& particle) { particle.SetTime(0, Below::No); });
    ForEach(m_RootParticles, [withChildren](ParticleSystem& root) {
        // StopMoving turned emission off, and being enabled again doesn't turn it on.
        root.emitting = true;
        root.Play(withChildren ? Below::Too : Below::No);
    });
}

void ReusableMono::PlayAutomatically() {
    // Goes by the list from Awake, since the flag on m_Animation is gone after parking.
    ForEach(m_AutomaticAnimations, [](Animation& animation) {
        animation.Stop();
        animation.Play();
    });
}

}  // namespace Kestrune::Common
