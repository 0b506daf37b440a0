// Makes and moves the particles of a preset. Play, Stop and so on also reach the systems on the objects below, so that the
// topmost system plays a whole effect.
#pragma once
#include <vector>

#include "engine/graphics/ParticlePreset.hpp"
#include "engine/graphics/Renderer.hpp"

namespace Engine {

enum class Below : uint8_t { Too, No };  // whether the systems on the objects below are meant as well

class ParticleSystem : public Renderer {
public:
    std::shared_ptr<const ParticlePreset> preset;
    float duration = 0;    // 0: the preset's
    bool looping = false;  // true: loops even if the preset doesn't
    bool playOnEnable = true;
    bool emitting = true;  // off: no new particles; those that fly go on
    FIELDS(preset, duration, looping, playOnEnable, emitting, material, sortingLayer, sortingOrder)
    OPTIONAL(material)

    ParticleSystem() { sortingLayer = SortingLayer::Explosions; }

    void Play(Below below = Below::Too);           // goes on if it plays already, starts anew if it ended
    void Stop(Below below = Below::Too);           // no new particles; those that fly go on
    void Clear(Below below = Below::Too);          // removes the particles
    bool IsAlive(Below below = Below::Too) const;  // still makes particles, or has some
    bool isPlaying() const { return playing_; }
    size_t particleCount() const { return particles_.size(); }

    float time() const { return time_; }
    void SetTime(float seconds, Below below = Below::Too);  // begins anew and lets this time pass at once
    float Duration() const;                                 // of one round
    bool isRoot() const;                                    // no system on any object above

    static void StepAll(float seconds);  // called by the frame loop after everything has moved

    Sphere Bounds() const override;
    void Draw(DrawList& list, const View& view) override;
    const std::shared_ptr<const Texture>& texture() const override;
    void OnEnable() override;
    void OnDisable() override;

private:
    struct Particle {
        Vector3 position, velocity;
        float age, life, size, rotation, spin;
        uint32_t sprite;
        Color color;
    };
    template <class F>
    void ForEach(Below below, F&& call);
    void Step(float seconds);
    void Emit(float seconds);
    void EmitBursts(float from, float to);
    void Add(int count, float age, float back);  // back: 0 puts them where the object is, 1 where it was in the last frame
    void Move(float seconds);
    void Enlist();
    Vector4 PictureOf(const Particle& particle) const;

    std::vector<Particle> particles_;
    float time_ = 0;
    float due_ = 0;  // how much of the next particle the rate has already made
    Vector3 lastPlace_{0};
    bool playing_ = false, placeKnown_ = false, enlisted_ = false;
};

}  // namespace Engine
