// The base of every pooled battle object: bullets, effects, units, tiles, pickups.
// Parking one leaves its scene object active and switches off what is seen, heard or hit: its renderers, colliders,
// particles, trails, animation, and the component itself. A derived class that overrides a hook calls the one here first.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"
#include "foundation/pools/IActiveable.hpp"
#include "foundation/pools/IReusable.hpp"

namespace Engine {
class Animation;
class Collider;
class ParticleSystem;
class Renderer;
class TrailRenderer;
}  // namespace Engine

namespace Kestrune::Common {

class ScenePoolBase;

class ReusableMono : public Component, public IActiveable, public IReusable {
public:
    void SetActive(bool value) final { InternalSetActive(value); }
    void SetActive(bool value, const Callback<ReusableMono*>& callback);
    bool isActive() const final { return m_Active; }
    bool isReleased() const final { return m_Released; }
    uint32_t lease() const { return m_Lease; }  // a new number for each use; see Leased

    // Called by the pool. Retrieving brings everything back but plays neither particles nor animation.
    void OnRelease() override;
    void OnRetrieve() override;

    void PlayLegacyAnimation();  // the default clip
    void PlayLegacyAnimation(std::string_view animation);
    void PlayParticle(bool withChildren);  // from the start
    void PlayAutomatically();              // restarts what the template plays by itself, because parking has ended it

    void Awake() override;  // collects the parts of this object and those below, except on objects that are inactive then

protected:
    friend class ScenePoolBase;

    virtual void InternalSetActive(bool value);
    virtual void CommitActive();  // makes the parts follow m_Active

    bool m_Active = true;
    bool m_Released = true;
    uint32_t m_PoolKey = 0;       // the id of the template that it was made from; set by its pool
    Ref<ScenePoolBase> m_Pool;    // the pool that made it
    uint32_t m_Lease = 0;         // grows with every retrieve and release
    std::string defaultClipName;  // of m_Animation; empty: it has none

    // What was found on the object and below it.
    Ref<Animation> m_Animation;
    Ref<ParticleSystem> m_RootParticle;  // the first of the roots
    std::vector<Ref<ParticleSystem>> m_Particles;
    std::vector<Ref<ParticleSystem>> m_RootParticles;  // without a particle system on any object above
    std::vector<Ref<Renderer>> m_Renderers;            // meshes, sprites and lines
    std::vector<Ref<TrailRenderer>> m_TrailRenderers;
    std::vector<Ref<Collider>> m_Colliders;
    std::vector<Ref<Animation>> m_AutomaticAnimations;

private:
    void Collect(Component& component);
    void StopMoving();
};

}  // namespace Kestrune::Common
