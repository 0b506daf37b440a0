// Coins or medals that burst out at one place and fly to another, one after the other: where a reward comes from and
// which counter it goes to. The coins are copies of a template, made below this component.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune::UI {

class CoinFlyingAnim : public Component {
public:
    // `from` and `to` are places in the world, that is in canvas units. Between two coins pass `interval` seconds.
    void FlyCoin(Vector3 from, Vector3 to, float scaleFrom, float scaleTo, int quantity, float duration = 0.6f, float blastDuration = 0.1f, float interval = 0.03f);
    bool IsFlying() const { return !coins_.empty(); }

    void Update() override;
    void OnDisable() override;

private:
    struct Coin {
        Ref<Transform> transform;
        Vector2 from, blast, to;
        float scaleFrom, scaleTo;
        float age, blastSeconds, flightBegins, flightSeconds;
    };
    bool Move(Coin& coin) const;  // false: it has arrived

    Ref<Transform> m_CoinTemplate;
    Curve m_BlastCurve, m_AnimCurve;
    Vector2 m_BlastRange{400, 100};  // how far coins burst out from their start at most, to each side
    FIELDS(m_CoinTemplate, m_BlastCurve, m_AnimCurve, m_BlastRange)

    std::vector<Coin> coins_;
};

}  // namespace Kestrune::UI
