// The fighting values of every battle object, as blocks that are added up: those of fighters, talents, equipment, gems,
// skill cards and levels. An owner keeps a sum of its own and rebuilds it by Clear and a run of Add.
// A field that ends in P is a fraction: 0.2 is 20 %.
#pragma once
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/core/Record.hpp"

namespace KRConfig {

// What kind a battle unit is; some values count only against one kind.
ENUM(UnitBranch, Defaut, Air, Land, Boss, All = 99)

// What the equipped armour does.
struct ArmorAttribute {
    bool force = false;  // dodgeProb counts
    float dodgeProb = 0;
    bool elec = false;  // the armour's weapon gains attack from the other weapons' shots per second
    float elecApsRate = 0;
    bool shock = false;  // the armour's weapon gains attack from the fighter's maximum HP
    float shockAtkRate = 0;

    void Add(const ArmorAttribute& attr);
    void Clear() { *this = {}; }
    FIELDS(force, dodgeProb, elec, elecApsRate, shock, shockAtkRate)
};

// What counts only against units of one kind.
struct UnitBranchAttr {
    UnitBranch branch = UnitBranch::Defaut;
    int32_t atk = 0;          // added to the attack of bullets that hit them
    float dmgReductionP = 0;  // taken off the damage of their bullets

    void Add(const UnitBranchAttr& attr);
};

struct BattleAttribute {
    // Where a block comes from.
    MEMBER_ENUM(Flag, None, Skill, Talent, Fighter, Gem)

    int32_t flag = 0;  // a Flag; Add leaves it alone
    int64_t hp = 0;    // restored at once when the card that carries it is taken; hpP: of the maximum
    float hpP = 0;
    int64_t hpMAX = 0;
    float hpMAXP = 0;
    int32_t atk = 0;
    float atkP = 0;
    int32_t def = 0;
    float defP = 0;
    float crit = 0;  // probability
    float critDamage = 0;
    float speed = 0;  // units per second
    float speedP = 0;
    float bulletSpeed = 0;
    float bulletSpeedP = 0;
    float cooldown = 0;  // seconds between shots
    float atkRate = 0;   // divides the time between shots by 1 + atkRate
    float loopDelay = 0;
    float loopRate = 0;
    float bulletNumP = 0;     // more bullets a shot
    float bulletWayNumP = 0;  // more ways a shot
    int32_t petAtk = 0;
    float petAtkP = 0;
    float recover = 0;        // HP per second
    float recoverReward = 0;  // HP restored with the card of a level-up
    int32_t itemRecoveryAdd = 0;
    float itemRecoveryAddP = 0;
    float shieldDurable = 0;
    bool readyReward = false;  // a card is offered before the first wave
    float dmgReductionP = 0;
    float atkDmgRatio = 0;
    bool isAimingPlayer = false;
    bool isSuicide = false;
    float dodgeProb = 0;
    bool godMode = false;
    std::vector<UnitBranchAttr> unitBranchAttrDic;  // one entry a kind at most; never in tables
    ArmorAttribute armor;

    void Add(const BattleAttribute& b);
    void Clear();

    void MergeUnitBranchAttr(const std::vector<UnitBranchAttr>& comingAttr);
    const UnitBranchAttr* FindBranch(UnitBranch branch) const;
    UnitBranchAttr& BranchAttr(UnitBranch branch);  // made if there is none
    float BranchDmgReductionP(UnitBranch unitBranch) const;
    void BranchesAtk(std::vector<std::pair<UnitBranch, float>>& coll) const;  // appends the attack against each kind

    FIELDS(flag, hp, hpP, hpMAX, hpMAXP, atk, atkP, def, defP, crit, critDamage, speed, speedP, bulletSpeed, bulletSpeedP, cooldown, atkRate, loopDelay, loopRate,
           bulletNumP, bulletWayNumP, petAtk, petAtkP, recover, recoverReward, itemRecoveryAdd, itemRecoveryAddP, shieldDurable, readyReward, dmgReductionP, atkDmgRatio,
           isAimingPlayer, isSuicide, dodgeProb, godMode, armor)
};

}  // namespace KRConfig
