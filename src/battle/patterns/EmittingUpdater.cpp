/*
 * Steps the registered patterns once per call. Each system stores its own slot in the list, so
 * adding, checking and removing need no search. A removal empties the slot, and the gaps are
 * closed at once or, during a walk, after it.
 */
#include "battle/patterns/EmittingUpdater.hpp"

#include <algorithm>

#include "battle/patterns/EmittingSystem.hpp"

namespace Kestrune::BattleCore {

COMPONENT(EmittingUpdater, Component)

void EmittingUpdater::DoAwake() { m_emittingSysList.reserve(2048); }

bool EmittingUpdater::Knows(const EmittingSystem& emittingSys) const {
    const int32_t index = emittingSys.m_updaterIndex;
    // The slot must also hold this very system, so a stale index counts as not registered.
    return index >= 0 && size_t(index) < m_emittingSysList.size() && m_emittingSysList[size_t(index)] == &emittingSys;
}

void EmittingUpdater::AddShot(EmittingSystem* emittingSys) {
    if (Knows(*emittingSys)) return;
    emittingSys->m_updaterIndex = int32_t(m_emittingSysList.size());
    m_emittingSysList.push_back(emittingSys);
}

void EmittingUpdater::RemoveShot(EmittingSystem* emittingSys) {
    if (!Knows(*emittingSys)) return;
    m_emittingSysList[size_t(emittingSys->m_updaterIndex)] = nullptr;
    emittingSys->m_updaterIndex = -1;
    hasHoles = true;
    // Erasing during a walk would shift slots: with slot 2 gone while i is 5, the system just
    // stepped lands in slot 4 and is stepped again.
    if (!isWalking) CloseHoles();
}

void EmittingUpdater::CloseHoles() {
    if (!hasHoles) return;
    hasHoles = false;
    std::erase(m_emittingSysList, nullptr);
    // With old numbers, Knows would deny systems that moved, and AddShot would list them twice.
    for (size_t i = 0; i < m_emittingSysList.size(); ++i) m_emittingSysList[i]->m_updaterIndex = int32_t(i);
}

void EmittingUpdater::UpdateShots(float deltaTime) {
    if (isPause) return;
    isWalking = true;
    // Systems added meanwhile land behind i and wait for the next call.
    for (size_t i = m_emittingSysList.size(); i-- > 0;) {
        EmittingSystem* emittingSys = m_emittingSysList[i];
        if (!emittingSys || emittingSys->isIdle()) continue;
        const bool isFine = Guard("pattern", [&] {
            emittingSys->UpdateShot(deltaTime);
            emittingSys->UpdateAllEmitters();
        });
        if (!isFine) RemoveShot(emittingSys);  // a system that has failed is silent from now on
    }
    isWalking = false;
    CloseHoles();
}

// Registrations and the pause stay as they are.
void EmittingUpdater::Clear() {
    player = nullptr;
    m_HomingEnemy = nullptr;
}

size_t EmittingUpdater::activeEmittingSysCount() const {
    return m_emittingSysList.size() - size_t(std::count(m_emittingSysList.begin(), m_emittingSysList.end(), nullptr));
}

}  // namespace Kestrune::BattleCore
