#include "stage/trials/Pilot.hpp"

#include "battle/bullets/BattleBulletBase.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"

namespace Kestrune {

namespace {

constexpr float lookInterval = 0.1f;  // seconds
constexpr float sight = 3.5f;         // bullets and enemies farther away than this are ignored
constexpr float foresight = 0.7f;     // seconds
constexpr float lag = 0.25f;          // seconds from the look to the finger's move, for most players; a beginner takes twice as long
constexpr float comfort = 0.45f;      // how far away it wants bullets to stay
constexpr float wideBerth = 0.9f;     // the same for enemies
constexpr float aimAhead = 0.35f;     // seconds until its shots arrive
constexpr float halfWidth = 2.6f;     // of the field that it uses
constexpr float homeDepth = 2.2f;

float Flat(Vector3 way) { return std::hypot(way.x, way.z); }

}  // namespace

void Pilot::Update() {
    PlayerAircraft* fighter = stage ? stage->GetPlayerAircraft() : nullptr;
    if (manner == PilotManner::Absent || !fighter || !stage->IsBattlingState() || fighter->GetCurState() != BattleUnit::BattleUnitState::Normal) return LetGo();
    sinceLook += Time::deltaTime();
    if (!isHolding) goal = fighter->transform().position();  // where the finger comes down, the fighter stays
    else if (manner == PilotManner::Sweeps) goal = Sweep();
    else if (manner >= PilotManner::Dodges) Dodge();
    HoldAt(goal);
}

void Pilot::LetGo() {
    if (std::exchange(isHolding, false)) Input::Release(finger);
    lastSeen.Clear();
    plans.clear();
}

void Pilot::HoldAt(Vector3 place) {
    const Vector2 position(stage->stageCamera->WorldToScreen(place));
    if (isHolding) Input::Move(finger, position);
    else Input::Press(finger, position);
    isHolding = true;
}

// --- Manners -------------------------------------------------------------------------------------------------

Vector3 Pilot::Sweep() const { return {1.63f * float(std::sin(Time::time() * 0.8)), 0, homeDepth}; }

void Pilot::Dodge() {
    const float delay = manner == PilotManner::Lags ? lag : manner == PilotManner::Learns ? 2 * lag : 0;
    if (sinceLook >= lookInterval) plans.push_back({Time::time() + delay, BestPlace(delay)});
    for (; !plans.empty() && plans.front().time <= Time::time(); plans.erase(plans.begin())) goal = plans.front().goal;
}

// The best of the places nearby: far from where bullets will be by the time that the finger moves, near to where it wants to go.
Vector3 Pilot::BestPlace(float delay) {
    const Vector3 own = plans.empty() ? stage->GetPlayerAircraft()->transform().position() : plans.back().goal;
    const std::vector<Danger> dangers = SeenDangers(own);
    const Vector3 wanted = WantedPlace(own);
    sinceLook = 0;
    float best = std::numeric_limits<float>::max();
    Vector3 chosen = own;
    for (const float dx : {0.0f, -0.2f, 0.2f, -0.5f, 0.5f, -1.1f, 1.1f})
        for (const float dz : {0.0f, -0.3f, 0.3f, -0.8f, 0.8f}) {
            const Vector3 place(std::clamp(own.x + dx, -halfWidth, halfWidth), own.y, std::clamp(own.z + dz, 0.8f, 5.0f));
            float cost = Flat(place - wanted) * 0.4f;
            for (const Danger& danger : dangers)
                for (float time = 0; time <= foresight; time += 0.1f) {
                    const Vector3 there = Lerp(own, place, std::min(1.0f, time / 0.2f));
                    cost += 6 * std::max(0.0f, danger.berth - Flat(danger.place + danger.velocity * (delay + time) - there));
                }
            if (cost >= best) continue;
            best = cost;
            chosen = place;
        }
    return chosen;
}

// A bullet or enemy that is seen for the first time is left out: nobody knows yet where it goes.
std::vector<Pilot::Danger> Pilot::SeenDangers(Vector3 near) {
    std::vector<Danger> dangers;
    OrderedMap<int32_t, Vector3> seen;
    const auto look = [&](int32_t id, Vector3 place, float berth) {
        seen[id] = place;
        const Vector3* before = lastSeen.Find(id);
        if (before && Flat(place - near) <= sight) dangers.push_back({place, (place - *before) / sinceLook, berth});
    };
    for (const Ref<BattleUnit>& unit : stage->units())
        if (unit && !unit->isPlayer() && !unit->isLandUnit() && !unit->IsDied()) look(-unit->uniqueId, unit->positionInBattlePlane(), wideBerth);
    for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList()) {
        if (bullet && !bullet->isPlayerBullet) look(bullet->uniqueId(), bullet->position(), comfort);
    }
    movement = std::move(lastSeen);
    lastSeen = std::move(seen);
    return dangers;
}

// The place below the nearest enemy that it can hit.
Vector3 Pilot::WantedPlace(Vector3 own) const {
    Vector3 wanted(0, own.y, homeDepth);
    float nearest = std::numeric_limits<float>::max();
    for (const Ref<BattleUnit>& unit : stage->units())
        for (const Ref<BattleEntity>& part : unit && !unit->isPlayer() ? unit->curEntities : std::vector<Ref<BattleEntity>>()) {
            if (!part || part->IsDestroy() || !part->IsInBattleFrustum()) continue;
            const Vector3* before = movement.Find(-unit->uniqueId);
            const Vector3 moved = before ? (unit->positionInBattlePlane() - *before) / lookInterval : Vector3(0);
            const Vector3 place = part->positionInBattlePlane() + moved * aimAhead;
            const float distance = std::abs(place.x - own.x) + 0.3f * std::abs(place.z - own.z);
            if (place.z < own.z || distance >= nearest) continue;
            nearest = distance;
            wanted.x = place.x;
        }
    return wanted;
}

}  // namespace Kestrune
