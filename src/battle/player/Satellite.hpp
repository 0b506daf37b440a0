// A ring of bullets that turns round the fighter. The bullets never fly: they hit what they touch, with the satellite's attack.
#pragma once
#include <string_view>
#include <vector>

#include "battle/bullets/BattleBullet.hpp"
#include "battle/player/BattleExtensionObj.hpp"
#include "config/tables/AssistSkillConfig.hpp"

namespace Kestrune::Obj {

class Satellite : public BattleExtensionObj {
public:
    void SetSatelliteTemplate(const SatelliteConfig* tmpl);
    void SetSatelliteTemplate(std::string_view jsonConfig);  // none if it can't be read

    void UpdateState(float deltaTime) override;
    void ToRun() override;  // makes the ring anew
    void Clear() override;

private:
    void CommitSatelliteTemplate();
    void SetBulletProperty(BattleBullet& bullet) const;
    void ReleaseBullets();

    static constexpr float rotDelta = 300;  // degrees a second

    Ref<Transform> m_bulletCont;  // carries the bullets
    int32_t m_BulletCount = 3;
    float m_Size = 1;
    float m_Speed = 1;
    bool m_RotateSatellite = true;  // spreads the bullets round the ring
    FIELDS_OF(BattleUnit, m_bulletCont, m_BulletCount, m_Size, m_Speed, m_RotateSatellite)

    const SatelliteConfig* satelliteTmpl = nullptr;
    SatelliteConfig ownTmpl;                    // read from a text
    std::vector<Leased<BattleBullet>> bullets;  // Leased, so that a bullet that was swept away isn't released again
};

}  // namespace Kestrune::Obj
