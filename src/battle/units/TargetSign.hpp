// Shows whether the part beside it can be hit now: its strong colours pulse while it can, and are dull and dark while it can't.
// For units whose parts open one after the other.
#pragma once
#include <vector>

#include "battle/parts/BattleEntity.hpp"
#include "engine/graphics/MeshRenderer.hpp"

namespace Kestrune::Obj {

class TargetSign : public Component {
public:
    void Awake() override { entity = Get<BattleEntity>(); }
    void OnEnable() override;
    void LateUpdate() override;

private:
    void Show(float openness, float pulse);

    std::vector<Ref<MeshRenderer>> m_Renderers;
    Color m_ShutTint{0.56f, 0.6f, 0.7f}, m_ShutAccent{0.36f, 0.38f, 0.45f};  // what it looks like when it can't be hit
    Color m_PulseAccent{1, 0.86f, 0.48f};                                    // the strong colours at the height of a pulse
    float m_PulseTime = 0.9f;
    FIELDS(m_Renderers, m_ShutTint, m_ShutAccent, m_PulseAccent, m_PulseTime)

    Ref<BattleEntity> entity;
    float openness = 0;  // 0 shut, 1 open
    float time = 0;
};

}  // namespace Kestrune::Obj
