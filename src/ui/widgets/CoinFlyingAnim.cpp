/*
 * Plays a reward as copies of a template. FlyCoin makes all of them at once and notes their times
 * in coins_; Update ages each one, lets Move place it, and destroys it on arrival. A coin bursts
 * to a random spot, waits there for its turn, then flies to the goal while its scale changes.
 */
#include "ui/widgets/CoinFlyingAnim.hpp"

#include <algorithm>

#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::UI {

COMPONENT(CoinFlyingAnim, Component)

void CoinFlyingAnim::FlyCoin(Vector3 from, Vector3 to, float scaleFrom, float scaleTo, int quantity, float duration, float blastDuration, float interval) {
    for (int i = 0; i < quantity; ++i) {
        Transform& coin = Clone(*m_CoinTemplate, &transform());
        // ResetLocal would lose the template's scale, so it is kept and put back.
        const Vector3 ownScale = coin.localScale();
        coin.ResetLocal();
        coin.SetLocalScale(ownScale);
        coin.object().SetActive(true);
        const float x = Random::Range(-m_BlastRange.x, m_BlastRange.x), y = Random::Range(-m_BlastRange.y, m_BlastRange.y);
        const Vector3 blast = transform().PointToWorld(transform().PointToLocal(from) + Vector3(x, y, 0));
        // All coins burst together and leave in turn: with the default times the third one (i = 2)
        // sets off at 0.1 + 2 * 0.03 = 0.16 seconds.
        coins_.push_back({&coin, from, blast, to, scaleFrom, scaleTo, 0, blastDuration, blastDuration + float(i) * interval, duration});
        coin.SetPosition({from.x, from.y, coin.position().z});
    }
}

void CoinFlyingAnim::Update() {
    std::erase_if(coins_, [this](Coin& coin) {
        coin.age += Time::deltaTime();
        if (coin.transform && Move(coin)) return false;
        if (coin.transform) Destroy(&coin.transform->object());
        return true;
    });
}

bool CoinFlyingAnim::Move(Coin& coin) const {
    const auto place = [&coin](Vector2 start, Vector2 end, float share) {
        const Vector2 now = start + (end - start) * share;
        coin.transform->SetPosition({now.x, now.y, coin.transform->position().z});
    };
    // A blast time of 0 skips this branch, and with it the division.
    if (coin.age < coin.blastSeconds) {
        place(coin.from, coin.blast, m_BlastCurve.Evaluate(coin.age / coin.blastSeconds));
        return true;
    }
    const float flown = coin.age - coin.flightBegins;
    if (flown >= coin.flightSeconds) return false;
    // Before its turn flown is negative, and a share of 0 holds the coin at the blast point.
    const float share = flown > 0 ? m_AnimCurve.Evaluate(flown / coin.flightSeconds) : 0;
    place(coin.blast, coin.to, share);
    if (flown > 0) coin.transform->SetLocalScale(Vector3(LerpUnclamped(coin.scaleFrom, coin.scaleTo, share)));
    return true;
}

// A screen that closes in the middle of a flight finds no leftovers when it opens again.
void CoinFlyingAnim::OnDisable() {
    for (const Coin& coin : coins_)
        if (coin.transform) Destroy(&coin.transform->object());
    coins_.clear();
}

}  // namespace Kestrune::UI
