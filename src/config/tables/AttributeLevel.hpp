// One level of a fighter, a fighter's star, a piece of equipment or a talent: what it gives and what the next one costs.
#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "config/tables/Bundles.hpp"

namespace KRConfig {

struct AttributeLevel {
    int32_t ownerId = 0;
    int32_t levelValue = 0;
    int32_t stage = 0;  // the star rating that an equipment level belongs to
    int32_t requiredPlayerLevel = 0;
    float progress = 0;                       // within a star
    int32_t requiredLv = 0;                   // the fighter's level that the step to the next star needs
    std::vector<ItemBundle> updConsumeItems;  // the price of the step to the next row
    int32_t pointExtraCombatPower = 0;
    int32_t pointHpMAX = 0;
    int32_t pointAtk = 0;
    float pointHpRecovery = 0;
    float pointEmitSpeed = 0;
    int32_t pointBattleRwdOffer = 0;
    float pointOffLineReward = 0;
    int32_t pointHpRecoveryAddition = 0;
    float pointEquipEnhance = 0;
    int32_t pointPetAtk = 0;
    int32_t pointPetCount = 0;

    FIELDS(ownerId, levelValue, stage, requiredPlayerLevel, progress, requiredLv, updConsumeItems, pointExtraCombatPower, pointHpMAX, pointAtk, pointHpRecovery,
           pointEmitSpeed, pointBattleRwdOffer, pointOffLineReward, pointHpRecoveryAddition, pointEquipEnhance, pointPetAtk, pointPetCount)
};

struct AttributeExt {
    // A value by the name that screens use for it: "atk", "hpMAX", "hpRecovery"...; 0 for an unknown name.
    static float GetPointValue(const AttributeLevel& attrLevel, std::string_view pointKey);
};

}  // namespace KRConfig
