/*
 * Adds up and clears blocks of fighting values. Add walks lists of member pointers, one list for
 * each value type, then hands the armour and the per-kind entries to their own Add. BranchAttr
 * keeps those entries to one a kind. Switches are combined with OR, so a block can't be subtracted
 * from a sum again; the sum has to be rebuilt.
 */
#include "config/tables/BattleAttribute.hpp"

#include "engine/core/Find.hpp"
#include "engine/core/Numbers.hpp"

namespace KRConfig {

namespace {

using Engine::SaturatingAdd;

// The members that Add and Clear go through, by their type.
constexpr auto longs = {&BattleAttribute::hp, &BattleAttribute::hpMAX};
// A number or switch that is in none of these lists is neither summed nor cleared, so a new field
// needs an entry here as well as in FIELDS.
constexpr auto ints = {&BattleAttribute::atk, &BattleAttribute::def, &BattleAttribute::petAtk, &BattleAttribute::itemRecoveryAdd};
constexpr auto floats = {
    &BattleAttribute::hpP,           &BattleAttribute::hpMAXP,        &BattleAttribute::atkP,        &BattleAttribute::defP,          &BattleAttribute::crit,
    &BattleAttribute::critDamage,    &BattleAttribute::speed,         &BattleAttribute::speedP,      &BattleAttribute::bulletSpeed,   &BattleAttribute::bulletSpeedP,
    &BattleAttribute::cooldown,      &BattleAttribute::atkRate,       &BattleAttribute::loopDelay,   &BattleAttribute::loopRate,      &BattleAttribute::bulletNumP,
    &BattleAttribute::bulletWayNumP, &BattleAttribute::petAtkP,       &BattleAttribute::recover,     &BattleAttribute::recoverReward, &BattleAttribute::itemRecoveryAddP,
    &BattleAttribute::shieldDurable, &BattleAttribute::dmgReductionP, &BattleAttribute::atkDmgRatio, &BattleAttribute::dodgeProb,
};
constexpr auto flags = {&BattleAttribute::readyReward, &BattleAttribute::isAimingPlayer, &BattleAttribute::isSuicide, &BattleAttribute::godMode};

}  // namespace

void ArmorAttribute::Add(const ArmorAttribute& attr) {
    force |= attr.force;
    dodgeProb += attr.dodgeProb;
    elec |= attr.elec;
    elecApsRate += attr.elecApsRate;
    shock |= attr.shock;
    shockAtkRate += attr.shockAtkRate;
}

void UnitBranchAttr::Add(const UnitBranchAttr& attr) {
    atk = SaturatingAdd(atk, attr.atk);
    dmgReductionP += attr.dmgReductionP;
}

void BattleAttribute::Add(const BattleAttribute& b) {
    for (const auto member : longs) this->*member = SaturatingAdd(this->*member, b.*member);
    for (const auto member : ints) this->*member = SaturatingAdd(this->*member, b.*member);
    // Fractions are summed, not multiplied: atkP 0.2 and 0.1 give 0.3. No limit is applied here,
    // to probabilities either.
    for (const auto member : floats) this->*member += b.*member;
    for (const auto member : flags) this->*member |= b.*member;
    armor.Add(b.armor);
    MergeUnitBranchAttr(b.unitBranchAttrDic);
}

void BattleAttribute::Clear() {
    flag = 0;
    for (const auto member : longs) this->*member = 0;
    for (const auto member : ints) this->*member = 0;
    for (const auto member : floats) this->*member = 0;
    for (const auto member : flags) this->*member = false;
    armor.Clear();
    unitBranchAttrDic.clear();
}

void BattleAttribute::MergeUnitBranchAttr(const std::vector<UnitBranchAttr>& comingAttr) {
    // With Air at atk 5, merging Air 3 and Boss 2 leaves Air at 8 and makes a new entry for Boss
    // with 2.
    for (const UnitBranchAttr& attr : comingAttr) BranchAttr(attr.branch).Add(attr);
}

const UnitBranchAttr* BattleAttribute::FindBranch(UnitBranch branch) const { return Engine::FindBy(unitBranchAttrDic, &UnitBranchAttr::branch, branch); }

UnitBranchAttr& BattleAttribute::BranchAttr(UnitBranch branch) {
    // The cast is allowed because this method isn't const, so the entry isn't either. A new entry
    // may move the vector's storage: don't keep the reference across a call that can add another
    // kind.
    if (const UnitBranchAttr* attr = FindBranch(branch)) return const_cast<UnitBranchAttr&>(*attr);
    return unitBranchAttrDic.emplace_back(UnitBranchAttr{.branch = branch});
}

float BattleAttribute::BranchDmgReductionP(UnitBranch unitBranch) const {
    // Looks for exactly this kind; an entry for All is not added in.
    const UnitBranchAttr* attr = FindBranch(unitBranch);
    return attr ? attr->dmgReductionP : 0;
}

void BattleAttribute::BranchesAtk(std::vector<std::pair<UnitBranch, float>>& coll) const {
    for (const UnitBranchAttr& attr : unitBranchAttrDic) coll.emplace_back(attr.branch, float(attr.atk));
}

}  // namespace KRConfig
