// What the assistants of a fighter are made of: satellites, pets, the phantom copy and the two forms.
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Record.hpp"

namespace KRConfig {

ENUM(BattleAssistSkillType, Unknown, Satellite, Pet, Shield, Banshee, Phantom)

class AssistSkillConfig {
public:
    virtual ~AssistSkillConfig() = default;
    virtual BattleAssistSkillType type() const { return BattleAssistSkillType::Unknown; }
};

// Bullets that circle round the fighter.
class SatelliteConfig : public AssistSkillConfig {
public:
    BattleAssistSkillType type() const override { return BattleAssistSkillType::Satellite; }

    int32_t bulletCount = 0;
    float rotSpeed = 0;
    float size = 0;
    std::string bulletRes;
    float bulletAtk = 0;
    FIELDS(bulletCount, rotSpeed, size, bulletRes, bulletAtk)
};

// Small aircraft that chase what the fighter aims at and come back.
class PetConfig : public AssistSkillConfig {
public:
    BattleAssistSkillType type() const override { return BattleAssistSkillType::Pet; }

    std::string petRes;
    float lockDist = 2;
    float lockDistMin = 1;
    float trackingSmoothTime = 45;
    float trackingMaxSpeed = 3;
    float trackingTurnSpeed = 500;
    float backSmoothTime = 30;
    float backMaxSpeed = 5;
    float turnSpeed = 500;
    FIELDS(petRes, lockDist, lockDistMin, trackingSmoothTime, trackingMaxSpeed, trackingTurnSpeed, backSmoothTime, backMaxSpeed, turnSpeed)
};

// The fighter with two forms: one drinks life, the other burns it for attack.
class BansheeSkillConfig : public AssistSkillConfig {
public:
    BattleAssistSkillType type() const override { return BattleAssistSkillType::Banshee; }

    float hpSuckRatio = 0.01f;
    float hpLosePerSec = 0.01f;
    float minimumHpPct = 0.1f;
    float attBuffPerPct = 0.02f;
    float transformCd = 2;
    std::string bloodFormActiveIcon = "jn_img4";
    std::string bloodFormDeactiveIcon = "jn_img6";
    std::string berserkerFormActiveIcon = "jn_img7";
    std::string berserkerFormDeactiveIcon = "jn_img8";
    FIELDS(hpSuckRatio, hpLosePerSec, minimumHpPct, attBuffPerPct, transformCd, bloodFormActiveIcon, bloodFormDeactiveIcon, berserkerFormActiveIcon,
           berserkerFormDeactiveIcon)
};

// A copy of the fighter that fights along for a while.
class PhantomSkillConfig : public AssistSkillConfig {
public:
    BattleAssistSkillType type() const override { return BattleAssistSkillType::Phantom; }

    std::string phantomUnitRes = "player07_1";
    float phantomDuration = 15;
    float phantomAtkRatio = 0.5f;
    float phantomCd = 15;
    std::string phantomActiveIcon = "jn_img2";
    std::string phantomDeactiveIcon = "jn_img5";
    FIELDS(phantomUnitRes, phantomDuration, phantomAtkRatio, phantomCd, phantomActiveIcon, phantomDeactiveIcon)
};

}  // namespace KRConfig
