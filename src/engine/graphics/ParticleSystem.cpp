/*
 * Plays particle effects on the CPU and writes them as quads into a draw list. Play enters a
 * system in the running list; StepAll then steps it, which moves the old particles before making
 * new ones by time, by distance and by bursts, and drops it once it has stopped and its last
 * particle has died. Particles of a local preset stay in the object's space until Bounds and Draw
 * apply its matrix, while Add turns the others into world space at birth.
 */
#include "engine/graphics/ParticleSystem.hpp"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Camera.hpp"

namespace Engine {

COMPONENT(ParticleSystem, Renderer)

namespace {

// A system stands here at most once, which enlisted_ ensures; a second entry would step it twice a
// frame.
std::vector<Ref<ParticleSystem>> running;

// Random numbers apart from those of the game, which must not depend on what is drawn.
float Chance() {
    // The state must not start at 0, as shifts and xors would keep it there. The upper 24 bits fit
    // a float exactly, so the result stays below 1.
    static uint32_t state = 0x9E3779B9;
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return float(state >> 8) / 16777216.0f;
}

Vector3 AroundForward(float degrees) {
    // The root spreads the directions evenly over the cone's opening instead of crowding them in
    // the middle: at 25 degrees a chance of 0.25 gives a tilt of 12.5, so a quarter of them lie
    // within half the angle.
    const float tilt = glm::radians(degrees) * std::sqrt(Chance()), turn = Chance() * 6.2831853f;
    return {std::sin(tilt) * std::cos(turn), std::sin(tilt) * std::sin(turn), std::cos(tilt)};
}

Vector3 OnSphere() {
    // Equal bands of height have equal area on a sphere, so an even height gives even directions
    // without crowding at the poles.
    const float height = Chance() * 2 - 1, turn = Chance() * 6.2831853f, flat = std::sqrt(1 - height * height);
    return {flat * std::cos(turn), height, flat * std::sin(turn)};
}

// Where a particle starts and which way it flies, seen from the object.
struct Birth {
    Vector3 place, way;
};

Birth BirthOf(const ParticlePreset& preset, float turn) {
    using Shape = ParticlePreset::Shape;
    const float out = preset.radius * std::sqrt(Chance());
    const Vector3 flat(std::cos(turn), 0, std::sin(turn));
    switch (preset.shape) {
        // The starting disc stands across the forward direction, so the z of the flat circle
        // becomes y here.
        case Shape::Cone: return {{flat.x * out, flat.z * out, 0}, AroundForward(preset.angle)};
        case Shape::Ring: return {flat * preset.radius, flat};
        case Shape::Sphere: {
            const Vector3 way = OnSphere();
            return {way * preset.radius * Chance(), way};
        }
        case Shape::Box: return {(Vector3(Chance(), Chance(), Chance()) - 0.5f) * preset.box, forward};
        case Shape::Point: break;
    }
    return {Vector3(0), forward};
}

}  // namespace

// --- Playing ------------------------------------------------------------------------------------

template <class F>
void ParticleSystem::ForEach(Below below, F&& call) {
    if (below == Below::No) return call(*this);
    object().Visit(true, [&call](const SceneObject& object) {
        if (auto* system = object.Get<ParticleSystem>()) call(*system);
        return false;
    });
}

float ParticleSystem::Duration() const { return duration > 0 || !preset ? duration : preset->duration; }

bool ParticleSystem::isRoot() const {
    const SceneObject* above = object().parent();
    return !above || !above->FindAbove<ParticleSystem>();
}

void ParticleSystem::Play(Below below) {
    ForEach(below, [](ParticleSystem& system) {
        // A system that is already playing isn't started again. Particles left from an earlier run
        // fly on.
        if (system.playing_ || !system.preset) return;
        system.playing_ = true;
        system.time_ = system.due_ = 0;
        // Makes the next Emit start from the present place; otherwise ratePerUnit would count the
        // way from where the object last played.
        system.placeKnown_ = false;
        system.Enlist();
    });
}

void ParticleSystem::Stop(Below below) {
    // Only the making of particles ends: those in the air live on, and IsAlive stays true until
    // they are gone.
    ForEach(below, [](ParticleSystem& system) { system.playing_ = false; });
}

void ParticleSystem::Clear(Below below) {
    ForEach(below, [](ParticleSystem& system) { system.particles_.clear(); });
}

bool ParticleSystem::IsAlive(Below below) const {
    const auto isAlive = [](const ParticleSystem& system) { return system.playing_ || !system.particles_.empty(); };
    if (below == Below::No || isAlive(*this)) return isAlive(*this);
    bool alive = false;
    const_cast<ParticleSystem*>(this)->ForEach(below, [&](const ParticleSystem& system) { alive |= isAlive(system); });
    return alive;
}

// Replays the effect from its start in steps of 1/30 second, 60 seconds at most: 0.05 takes a full
// step and one of about 0.017. Step makes particles only while playing_ is set, so Play has to
// come first.
void ParticleSystem::SetTime(float seconds, Below below) {
    ForEach(below, [seconds](ParticleSystem& system) {
        system.particles_.clear();
        system.time_ = system.due_ = 0;
        system.placeKnown_ = false;
        constexpr float step = 1.0f / 30;
        for (float left = std::min(seconds, 60.0f); left > 0; left -= step) system.Step(std::min(left, step));
    });
}

void ParticleSystem::OnEnable() {
    Renderer::OnEnable();
    if (playOnEnable) Play(Below::No);
}

void ParticleSystem::OnDisable() {
    Renderer::OnDisable();
    if (object().activeInHierarchy()) return;  // only this component is off: it goes on unseen, so that code that waits for its end isn't stuck
    playing_ = false;
    particles_.clear();
}

void ParticleSystem::Enlist() {
    if (std::exchange(enlisted_, true)) return;
    running.push_back(this);
    // Guesses how many live at once, to save reallocations: a rate of 20 with lives up to 0.5
    // gives 10, a burst of 10 makes it 20, and one is added. Particles by distance aren't counted;
    // the vector grows for them, and Add keeps the real limit.
    float most = preset->rate * preset->life.max;
    for (const ParticleBurst& burst : preset->bursts) most += burst.count.max * float(burst.cycles);
    particles_.reserve(size_t(std::max(0.0f, std::min(float(preset->maxCount), most + 1))));
}

void ParticleSystem::StepAll(float seconds) {
    // Step must not enlist a system, since a push_back would break this loop.
    for (const Ref<ParticleSystem>& system : running)
        if (system && seconds > 0) system->Step(seconds);
    std::erase_if(running, [](const Ref<ParticleSystem>& system) {
        const bool ended = !system || !system->IsAlive(Below::No);
        // Lets a later Play enter the system again.
        if (ended && system) system->enlisted_ = false;
        return ended;
    });
}

// --- Making particles ------------------------------------------------------------------------------

void ParticleSystem::Step(float seconds) {
    // Comes before the making of particles: Add already moves new ones by their age, and they
    // would otherwise move twice.
    Move(seconds);
    if (!playing_ || !preset) return;
    const float end = Duration(), from = time_;
    time_ += seconds;
    Emit(seconds);
    EmitBursts(from, std::min(time_, end));
    if (time_ < end) return;
    if (!looping && !preset->looping) {
        playing_ = false;
        return;
    }
    // The time beyond the end belongs to the next round: with a duration of 1, a step of 0.25 from
    // 0.9 leaves 0.15, and the bursts of that stretch come at once. fmod by 0 would give NaN.
    time_ = end > 0 ? std::fmod(time_, end) : 0;
    EmitBursts(0, time_);
}

void ParticleSystem::Emit(float seconds) {
    const Vector3 place = transform().position();
    if (!std::exchange(placeKnown_, true)) lastPlace_ = place;
    // The fraction waits for later steps: 10 a second in steps of 0.016 add 0.16 each, so the
    // seventh reaches 1.12, makes one particle and leaves 0.12.
    due_ += preset->rate * seconds + preset->ratePerUnit * glm::distance(place, lastPlace_);
    const int count = int(std::min(due_, 10000.0f));
    due_ -= float(count);
    // Spread over the way since the last frame, or fast objects would leave clouds with gaps between them.
    for (int i = 0; i < count; ++i) {
        // Share 0 is now and here, 1 is the start of the step at the last place. Of four
        // particles, the second falls between 0.25 and 0.5.
        const float share = (float(i) + Chance()) / float(count);
        Add(1, seconds * share, share);
    }
    // Only after the loop, because Add still reads the old place.
    lastPlace_ = place;
}

void ParticleSystem::EmitBursts(float from, float to) {
    for (const ParticleBurst& burst : preset->bursts)
        for (int cycle = 0; cycle < burst.cycles; ++cycle) {
            const float at = burst.time + burst.interval * float(cycle);
            // The start counts and the end doesn't, so a burst on the border of two steps comes
            // once, in the later one. A burst at exactly the duration never comes.
            if (at >= from && at < to) Add(int(burst.count.At(Chance()) + 0.5f), 0, 0);
        }
}

void ParticleSystem::Add(int count, float age, float back) {
    // Time and due_ run on meanwhile, so switching emitting on again releases no backlog.
    if (!emitting) return;
    const Matrix4& matrix = transform().matrix();
    const Vector3 moved = preset->local ? Vector3(0) : (lastPlace_ - transform().position()) * back;
    // Draw applies the object's scale to local particles, so it must not be in their size already.
    // The first column stands for all axes.
    const float scale = preset->local ? 1 : glm::length(Vector3(matrix[0]));
    const float firstTurn = Chance() * 6.2831853f;  // the particles of a burst start evenly spread round the middle
    for (int i = 0; i < count && particles_.size() < size_t(preset->maxCount); ++i) {
        Birth birth = BirthOf(*preset, firstTurn + float(i) / float(count) * 6.2831853f);
        birth.way *= preset->speed.At(Chance());
        if (!preset->local) {
            birth.place = Vector3(matrix * Vector4(birth.place, 1)) + moved;
            // The 0 leaves out the matrix's translation: a velocity is turned and scaled, but not
            // moved.
            birth.way = Vector3(matrix * Vector4(birth.way, 0));
        }
        // The least life keeps Draw from dividing by 0.
        Particle particle{
            birth.place, birth.way, age, std::max(preset->life.At(Chance()), 0.001f), preset->size.At(Chance()) * scale, 0, 0, 0, preset->color.Evaluate(Chance())};
        particle.position += particle.velocity * age;
        particle.rotation = glm::radians(preset->rotation.At(Chance()));
        particle.spin = glm::radians(preset->spin.At(Chance()));
        particle.sprite = uint32_t(Chance() * float(preset->sprites.size()));
        particles_.push_back(particle);
    }
}

void ParticleSystem::Move(float seconds) {
    if (particles_.empty()) return;
    // The exponential makes drag independent of the frame rate: two steps of 0.1 keep as much
    // speed as one of 0.2. A drag of 1 leaves about 37 percent after a second.
    const float kept = std::exp(-preset->drag * seconds);
    const Vector3 fall = preset->gravity * seconds;
    for (Particle& particle : particles_) {
        particle.age += seconds;
        particle.velocity = particle.velocity * kept + fall;
        particle.position += particle.velocity * seconds;
        particle.rotation += particle.spin * seconds;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.life; });
}

// --- Drawing ------------------------------------------------------------------------------------

const std::shared_ptr<const Texture>& ParticleSystem::texture() const {
    return preset && !preset->sprites.empty() && preset->sprites[0] ? preset->sprites[0]->texture : Renderer::texture();
}

Sphere ParticleSystem::Bounds() const {
    if (particles_.empty()) return {{}, -1};
    Vector3 low = particles_[0].position, high = low;
    float size = 0;
    for (const Particle& particle : particles_) {
        low = glm::min(low, particle.position);
        high = glm::max(high, particle.position);
        size = std::max(size, particle.size * preset->length + glm::length(particle.velocity) * preset->stretch);
    }
    const Vector3 middle = (low + high) * 0.5f;
    // Half the box's diagonal takes in all the middles: from (0, 0, 0) to (2, 4, 4) it is 3. The
    // size is added for the pictures around them.
    const float radius = glm::distance(high, middle) + size;
    if (!preset->local) return {middle, radius};
    return {transform().PointToWorld(middle), radius * glm::length(Vector3(transform().matrix()[0]))};
}

Vector4 ParticleSystem::PictureOf(const Particle& particle) const {
    const size_t count = preset->sprites.size();
    // The film starts at the particle's own sprite and wraps round: of 4 sprites, starting at 3,
    // with 10 a second at age 0.5, it shows (3 + 5) % 4 = 0.
    const Sprite* sprite = count ? preset->sprites[(particle.sprite + size_t(particle.age * preset->spritesPerSecond)) % count].get() : nullptr;
    return sprite ? sprite->uv() : Vector4(0, 1, 1, 0);
}

void ParticleSystem::Draw(DrawList& list, const View& view) {
    const Matrix4 place = preset->local ? transform().matrix() : Matrix4(1);
    const float scale = glm::length(Vector3(place[0]));
    // The camera's axes in the world are the rows of the view matrix; transposed, they become
    // columns, which GLM can index.
    const Matrix4 camera = glm::transpose(view.worldToView);
    const bool isFlat = preset->facing == ParticlePreset::Facing::Up;
    const Vector3 screenRight = isFlat ? right : Vector3(camera[0]), screenUp = isFlat ? forward : Vector3(camera[1]), toEye = isFlat ? up : Vector3(camera[2]);
    const Color tint = Tint();

    DrawVertex* vertex = list.AddQuads(particles_.size());
    for (const Particle& particle : particles_) {
        const ParticlePreset::Moment& moment = preset->At(particle.age / particle.life);
        // Half the width in world units. For particles that aren't local the scale is 1 here, as
        // Add has already put it into their size.
        const float half = particle.size * moment.size * scale * 0.5f;
        Vector3 side, top;
        const Vector3 flight = preset->stretch > 0 ? Vector3(place * Vector4(particle.velocity, 0)) : Vector3(0);
        // A particle that hardly moves has no clear direction to stretch along, so it is turned by
        // its rotation instead.
        if (const float speed = glm::length(flight); speed > 0.01f) {
            const Vector3 way = flight / speed;
            // The stretch is halved because it grows both ways from the middle: a speed of 4 and a
            // stretch of 0.1 add 0.2 at each end, 0.4 in all.
            top = way * (half * preset->length + speed * preset->stretch * 0.5f);
            // At right angles to both the flight and the view, so the stretched picture turns its
            // broad side to the viewer.
            side = Normalize(glm::cross(way, toEye)) * half;
        } else {
            const float sine = std::sin(particle.rotation), cosine = std::cos(particle.rotation);
            side = (screenRight * cosine + screenUp * sine) * half;
            top = (screenUp * cosine - screenRight * sine) * (half * preset->length);
        }
        const Vector3 middle(place * Vector4(particle.position, 1));
        const Vector4 uv = PictureOf(particle);
        const DrawColor color(particle.color * moment.color * tint, preset->glow);
        // The corners go round from lower left over the top to lower right; uv.y belongs to the
        // picture's lower edge and uv.w to its upper one.
        vertex[0] = {middle - side - top, {uv.x, uv.y}, color};
        vertex[1] = {middle - side + top, {uv.x, uv.w}, color};
        vertex[2] = {middle + side + top, {uv.z, uv.w}, color};
        vertex[3] = {middle + side - top, {uv.z, uv.y}, color};
        vertex += 4;
    }
}

}  // namespace Engine
