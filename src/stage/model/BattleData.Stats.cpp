// How strong the fighter is: what his owner has made of him, what this battle has added, and the weapons that follow from it.
#include "stage/model/BattleData.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"
#include "battle/player/BansheeAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/selectors/BattleEquipSelector.hpp"

namespace Kestrune::Data {

namespace {

using FormType = BansheeAircraft::FormType;
using Flag = BattleAttribute::Flag;
using EquipData::PlaceId;

constexpr int32_t leftPlace = 1, rightPlace = 2;

IUserDataProxy& User() { return DataManager::Instance().userDataProxy(); }

// Runs through the part numbers from 0 up to emittingPartTypeCount, so a dictionary filled with it
// gets an entry for each part, even where the buff stays empty.
template <class F>
void ForEachPart(F&& call) {
    for (int32_t part = 0; part < emittingPartTypeCount; ++part) call(EmittingPartType(part));
}

// Empties a layer and says where it comes from.
BattleAttribute& Renew(BattleAttribute& layer, Flag flag) {
    // The flag is written after the clearing, so it holds whatever Clear does to the layer.
    layer.Clear();
    layer.flag = int32_t(flag);
    return layer;
}

}  // namespace

// --- A fighter for this battle ---------------------------------------------------------------------------

void BattleData::InitPlayer(PlayerAircraft* player) {
    currPlayer = player;
    combatPowerRatio = 1;
    InitInherentAssistSkill();
    // This step and FetchFighter read usedEquipCompDic, so FetchUsedEquipComps must have filled it
    // before the fighter comes in. The selectors must exist by then too.
    FetchEmittingPresets();
    FetchAttributesAndBuffs(ChangeFlag::ALL);
    SetAttributesAndBuffs();
    SetupEmittingSystem(true, true);
    // battlingData is the copy that InitStage has made, so InitStage has to run before this
    // method.
    const bool isResumed = battlingData && battlingData->IsValid();
    // The level comes before ResumePlayer, which reports currLevel() and the expMax of that
    // level's template to the listeners.
    SetLevel(isResumed ? battlingData->stageLevel : 1);
    if (isResumed) ResumePlayer();
    CheckPlayerHP(false, false);
    // HP is written after the level, the cards and CheckPlayerHP, since these settle hpMAX. A
    // resumed fighter gets the HP he had in the snapshot, a new one starts full.
    player->SetHP(isResumed ? battlingData->playerHP : player->hpMAX());
    SetUltimateSkillData();
    SetActiveSkillData();
    GrantDeveloperWishes();
}

void BattleData::ResumePlayer() {
    currPlayer->revivalCount = battlingData->revivalCount;
    onBattleExpChanged.Invoke(ItemCount(ItemType::Exp), mCurrLevelTmpl ? mCurrLevelTmpl->expMax : 0, currLevel(), false);
    // The cards are taken again before the values below are copied, so the snapshot has the last
    // word on the card due, the waiting rewards and the kills. The ids are passed by value, and
    // the snapshot's own list stays as it is.
    ReuseBattlingSkills(battlingData->usedSkills);
    destroyBattleUnitIdList = battlingData->destroyBattleUnitIds;
    IsWaveLevelUp = battlingData->isCardDue;
    waitingRewards = battlingData->rewardsDue;
    enemyTotals = battlingData->enemyTotals;
    enemyKilled = battlingData->enemyKilled;
}

void BattleData::GrantDeveloperWishes() {
    constexpr int mostOffers = 200;  // an offer may have no gun
    // Replaces the count instead of adding to it, also where a snapshot has just restored another
    // one.
    if (debugBattleStar != 0) itemDicWithType[int32_t(ItemType::BattleStar)] = debugBattleStar;
    if (!IsInfiniteStage() || debugInfWave <= 0) return;
    const auto isGun = [](const std::shared_ptr<CompEntity>& piece) { return EquipExtension::GetEquipType(*piece) == EquipData::CompType::MainGun; };
    for (int i = 0; i < mostOffers; ++i) {  // a battle that begins at a late wave needs one
        CompEntities offer;
        SelectEquipEntities(0, offer);
        const auto gun = std::find_if(offer.begin(), offer.end(), isGun);
        // Stops at the first gun and doesn't save. If no offer has one, the loop simply runs out
        // and the fighter keeps what he has.
        if (gun != offer.end()) return UseEquipEntity(*gun, false);
    }
}

void BattleData::InitInherentAssistSkill() {
    const UnitData::FighterExtraSkill* skill = User().GetFighterInherentSkill(User().UsedFighterId());
    if (skill && skill->type == BattleSkillType::Assist)
        currPlayer->InitInherentAssistSkill(DataManager::Instance().battleConfig->GetAssistSkillConfig<AssistSkillConfig>(skill->assistConfigId));
}

Transform* BattleData::GetPlayerTransform() const { return currPlayer ? &currPlayer->transform() : nullptr; }

// --- Where the fighter's strength comes from ---------------------------------------------------------------

// Calls with what the fighter carries: in an infinite stage the equipment of this run, otherwise the player's own.
template <class F>
auto BattleData::WithEquipment(F&& call) const {
    // Both branches are compiled for each callable, so the player's data and the selector must
    // offer the called method under the same name and with the same result type. The return type
    // is deduced from this body, so the definition has to stand above its callers and can't be
    // used from another source file.
    return IsInfiniteStage() ? call(*_battleEquipSelector) : call(User());
}

std::shared_ptr<BattleData::CompEntity> BattleData::GetUsedEquipEntity(PlaceId placeId) const {
    return WithEquipment([placeId](const auto& equipment) { return equipment.GetUsedEquipEntity(placeId); });
}

void BattleData::ClearUsedEquipComps() {
    usedEquipCompIds.clear();
    // Writes 0 for each part instead of emptying the dictionary, so a lookup finds "none" and not
    // a missing entry.
    ForEachPart([this](EmittingPartType part) { usedEquipCompDic[part] = 0; });
}

void BattleData::FetchUsedEquipComps() {
    ClearUsedEquipComps();
    WithEquipment([this](const auto& equipment) { equipment.GetUsedEquipCompIds(usedEquipCompIds, &usedEquipCompDic); });
}

// The fighter may have patterns of its own for a weapon, and a card may replace either.
void BattleData::FetchEmittingPresets() {
    emittingPresetDic.Clear();
    WithEquipment([this](const auto& equipment) { equipment.GetUsedEmittingPresets(emittingPresetDic); });
    // The order decides who wins: equipment first, then the fighter's own patterns, then the
    // cards.
    User().OverrideEmittingPresetsWithFighter(User().UsedFighterId(), usedEquipCompDic, emittingPresetDic);
    _skillSelector->OverrideUsedEmittingPresets(emittingPresetDic);
}

// Each bit renews only its own layers: TALENT | SKILL is 2 + 16 = 18 and leaves fighter, gems and
// equipment as they were. The six bits add up to 63, so ALL (255) covers them. This only fills the
// layers; SetAttributesAndBuffs and SetupEmittingSystem hand them to the fighter.
void BattleData::FetchAttributesAndBuffs(int32_t changeFlag) {
    if (changeFlag & ChangeFlag::DEBUG) debugAttr = prstDebugAttr;
    if (changeFlag & ChangeFlag::FIGHTER) FetchFighter();
    if (changeFlag & ChangeFlag::TALENT) User().AddToAttributesWithTalent(Renew(talentAttr, Flag::Talent));
    if (changeFlag & ChangeFlag::GEM) {
        User().AddGemSystemBattleAttr(Renew(gemAttr, Flag::Gem));
        gemShooterBuffDic.Clear();
        ForEachPart([this](EmittingPartType part) { User().AddGemSystemShootBuff(part, gemShooterBuffDic[part]); });
    }
    if (changeFlag & ChangeFlag::EQUIP) FetchEquipment();
    if (changeFlag & ChangeFlag::SKILL) FetchSkills();
    // Runs whatever the flags are, and last, because it is worked out from the fighter, talent and
    // equipment layers filled above.
    FetchElectricArmor();
}

void BattleData::FetchFighter() {
    const int32_t fighterId = User().UsedFighterId();
    fighterSpecailBuff.Clear();
    User().AddToSpecialBuffWithFighter(fighterId, fighterSpecailBuff);
    User().AddToAttributeWithFighter(fighterId, Renew(fighterAttr, Flag::Fighter));
    fighterShooterBuffDic.Clear();
    // These buffs depend on the weapon in each part. After a change of weapon, refresh
    // usedEquipCompDic first and pass FIGHTER along with EQUIP, or they still belong to the old
    // weapon.
    ForEachPart([&](EmittingPartType part) { User().AddToShooterBuffWithFighter(fighterId, part, usedEquipCompDic[part], fighterShooterBuffDic[part]); });
}

void BattleData::FetchEquipment() {
    equipAttr.Clear();
    equipShooterBuffDic.Clear();
    WithEquipment([this](const auto& equipment) {
        // The places are walked by number up to and including UltimateSkill, and their values add
        // up in one layer. A place numbered higher would not count.
        for (int32_t place = 0; place <= int32_t(PlaceId::UltimateSkill); ++place) equipment.AddToAttributeWithEquip(PlaceId(place), equipAttr);
        ForEachPart([&](EmittingPartType part) { equipment.AddToShooterBuffWithEquip(part, equipShooterBuffDic[part]); });
    });
}

void BattleData::FetchSkills() {
    skillSpecialBuff.Clear();
    skillShooterBuffDic.Clear();
    _skillSelector->AddToAttributeAndBuff(Renew(skillAttr, Flag::Skill), skillSpecialBuff, skillShooterBuffDic);
    // Only the ids are gathered here; SetupAssistSkills turns them into extensions of the fighter.
    usedAssistSkillConfIds.clear();
    _skillSelector->GetAssistConfIds(usedAssistSkillConfIds);
}

// Electric armour shoots the harder, the more the player's own guns do, also in an infinite stage, where he flies with others.
void BattleData::FetchElectricArmor() {
    elecShooterBuff.Clear();
    // A copy, so that adding the other two layers leaves fighterAttr unchanged.
    ArmorAttribute armor = fighterAttr.armor;
    armor.Add(talentAttr.armor);
    armor.Add(equipAttr.armor);
    // The buff was cleared above, so without electric armour it gives nothing.
    if (!armor.elec) return;
    float aps = 0;
    // The guns are read from the player's own equipment, while the armour below comes from
    // GetUsedEquipEntity, which in an infinite stage means the equipment of this run.
    for (const EmittingPartType part : {EmittingPartType::Main, EmittingPartType::Assist, EmittingPartType::Missile}) aps += User().GetUsedEquipEntityAPS(part);
    float atkFreq, atkAddition;
    User().GetEquipAttackValue(GetUsedEquipEntity(PlaceId::Armor).get(), 0, atkFreq, atkAddition);
    // With aps 1000, atkFreq 2, atkAddition 5 and elecApsRate 0.5 this gives 1000 / 2 / 5 * 0.5 =
    // 50. The check keeps a zero out of the divisions.
    if (atkFreq > 0 && atkAddition > 0) elecShooterBuff.atk = TruncToInt(aps / atkFreq / atkAddition * armor.elecApsRate);
}

// --- Passing the strength on to the fighter ----------------------------------------------------------------

void BattleData::SetAttributesAndBuffs() {
    if (!currPlayer) return;
    PushAttributes();
    // Cleared before the three layers are added, so that calling this again doesn't count them
    // twice.
    currPlayer->ClearSpecialBuff();
    for (const SpecialBuff* layer : {&fighterSpecailBuff, &skillSpecialBuff, &stageSpecialBuff}) currPlayer->AddSpecialBuff(*layer);
}

// A new attribute layer has to be listed here to reach the fighter, and in Clear to be emptied
// between battles.
void BattleData::PushAttributes() { currPlayer->SetAttributes({&levelAttr, &fighterAttr, &talentAttr, &gemAttr, &equipAttr, &skillAttr, &activeSkillAttr, &debugAttr}); }

void BattleData::SetupEmittingSystem(bool setPreset, bool setBuff) {
    if (!currPlayer) return;
    if (setPreset) {
        SetupCompanions();
        for (const auto& [part, preset] : emittingPresetDic) {
            currPlayer->ClearEmittingPreset(part);
            // An empty name leaves the part cleared, without a pattern. Parts that have no entry
            // in emittingPresetDic are not touched.
            if (!preset.empty()) currPlayer->SetEmittingPreset(part, EmittingSystemPreset::Load(preset));
        }
    }
    if (!setBuff) return;
    // All parts are cleared first, because the layers below are added one on top of the other and
    // would pile up with each call.
    ForEachPart([this](EmittingPartType part) { currPlayer->ClearShooterBuff(part); });
    const auto add = [this](const ShooterBuffs& layer) {
        for (const auto& [part, buff] : layer) currPlayer->AddShooterBuff(part, buff);
    };
    add(equipShooterBuffDic);
    currPlayer->AddShooterBuff(EmittingPartType::Armor, elecShooterBuff);
    add(fighterShooterBuffDic);
    add(gemShooterBuffDic);
    add(skillShooterBuffDic);
    currPlayer->AddShooterBuff(EmittingPartType::Armor, hpMAXShooterBuff);
}

// Drones come in pairs: their unit for the right side is the second one.
void BattleData::SetupCompanions() {
    // The old companions go first, so a place that is now empty ends up without one.
    currPlayer->RemoveArmorUnit(0);
    currPlayer->RemoveUAV(leftPlace);
    currPlayer->RemoveUAV(rightPlace);
    const auto unitOf = [this](PlaceId place, size_t index) -> std::string {
        const auto entity = GetUsedEquipEntity(place);
        const std::vector<std::string>* units = entity ? DataManager::Instance().equipConfig->GetUnitNames(entity->compId, User().UsedFighterId()) : nullptr;
        // An empty name stands for an empty place, for equipment without units and for an index
        // beyond the list. A right drone with a single unit therefore isn't added.
        return units && index < units->size() ? (*units)[index] : "";
    };
    if (const std::string left = unitOf(PlaceId::UAV_L, 0); !left.empty()) currPlayer->AddUAV(left, leftPlace);
    if (const std::string right = unitOf(PlaceId::UAV_R, 1); !right.empty()) currPlayer->AddUAV(right, rightPlace);
    if (const std::string armor = unitOf(PlaceId::Armor, 0); !armor.empty()) currPlayer->AddArmorUnit(armor);
}

void BattleData::SetupAssistSkills() {
    constexpr int32_t satellite = int32_t(BattleExtensionType::Satellite);
    // The old satellites are destroyed before the list is built again. Ids for which no
    // SatelliteConfig is found are passed over.
    currPlayer->DestroyExtension(satellite);
    for (const int32_t id : usedAssistSkillConfIds)
        if (const auto* config = DataManager::Instance().battleConfig->GetAssistSkillConfig<SatelliteConfig>(id)) currPlayer->AddExtension(satellite, config);
}

// Shock armour shoots the harder, the more HP the fighter can have. An endless stage may have replaced that armour by another.
void BattleData::CheckPlayerHP(bool toFull, bool recoverDiff) {
    currPlayer->CheckHP(toFull, recoverDiff);
    const ArmorAttribute& armor = currPlayer->GetAttribute().armor;
    const int32_t atk = armor.shock ? TruncToInt(armor.shockAtkRate * float(currPlayer->hpMAX())) : 0;
    // The exchange stores the new value and compares the old one with it, so the shooter buffs are
    // rebuilt only on a change. With shockAtkRate 0.5 and hpMAX 2000 the value is 1000; once the
    // armour has no shock it drops to 0, which takes the bonus off again.
    if (std::exchange(hpMAXShooterBuff.atk, atk) != atk) SetupEmittingSystem(false, true);
}

void BattleData::DelayShowEffect() {
    if (currPlayer) currPlayer->DelayPlayBufferEffect(delayShowEffectList);
}

// --- The ultimate skill ------------------------------------------------------------------------------------

void BattleData::SetUltimateSkillData() {
    const auto entity = GetUsedEquipEntity(PlaceId::UltimateSkill);
    const UltimateSkillDef* def = entity && entity->ownerDef ? DataManager::Instance().battleConfig->GetUltimateSkill(entity->ownerDef->ultimateSkillId) : nullptr;
    ultimateSkillData = nullptr;
    if (def) {
        // The item is counted in tenths: 35 collected are 3.5 points.
        const float collected = float(ItemCount(ItemType::USPower)) / tenths;
        ultimateSkillData =
            std::make_shared<UltimateSkillData>(UltimateSkillData{.def = def, .duration = float(def->duration), .powerPoint = collected, .soundClipPath = ""});
    }
    // Also raised when there is no ultimate skill; listeners then find ultimateSkillData null.
    onUltimateDataSet.Invoke();
}

void BattleData::ConsumeUltimateSkillPowerPoint(int32_t value) {
    if (!ultimateSkillData) return;
    // The points and the item count fall together: using 3 of 3.5 points leaves 0.5 here and 35 -
    // 30 = 5 in the dictionary. Neither is held at zero, so the caller must make sure that there
    // is enough.
    ultimateSkillData->powerPoint -= float(value);
    int32_t* collected = itemDicWithType.Find(int32_t(ItemType::USPower));
    if (!collected) return;
    *collected -= value * tenths;
    onUltimatePowerChanged.Invoke(ultimateSkillData->powerPoint);
}

// --- The fighter with two forms: one of them is the stronger, the less HP it has ---------------------------

void BattleData::SetActiveSkillData() {
    // Removed before it is added below, so a second call doesn't register the listener twice.
    currPlayer->onHPChanged.RemoveListener(this, &BattleData::OnPlayerHpChanged);
    auto* banshee = dynamic_cast<BansheeAircraft*>(currPlayer.get());
    if (!banshee) return;
    // This drops each listener of the event, including those that other code has added to this
    // fighter.
    banshee->onFormChanged.RemoveAllListeners();
    banshee->onFormChanged.AddListener([self = Ref<BattleData>(this)](FormType form) { self->OnPlayerChangeForm(form == FormType::Berserker); });
    banshee->onHPChanged.AddListener(this, &BattleData::OnPlayerHpChanged);
}

void BattleData::OnPlayerChangeForm(bool isBerserker) {
    // The bonus is emptied on each change of form. Leaving the Berserker form then pushes the
    // layers without it.
    activeSkillAttr.Clear();
    if (isBerserker) ApplyBerserkerEffect();
    else PushAttributes();
}

void BattleData::OnPlayerHpChanged(BattleUnit* unit, BattleEntity*, int64_t, bool) {
    const auto* banshee = dynamic_cast<BansheeAircraft*>(unit);
    // HP counts only while the current fighter is in Berserker form; events of another unit are
    // ignored.
    if (banshee && banshee == currPlayer.get() && banshee->form() == FormType::Berserker) ApplyBerserkerEffect();
}

void BattleData::ApplyBerserkerEffect() {
    const auto* config = currPlayer->InherentAssistSkillConfigAs<BansheeSkillConfig>();
    if (!config) return;
    // RemainHpPcnt is a fraction: with 0.4 left and attBuffPerPct 2 the bonus is 0.6 * 100 * 2 =
    // 120. It is assigned, not added, so repeated HP changes don't pile up, and healing lowers it
    // again.
    activeSkillAttr.atkP = (1 - currPlayer->RemainHpPcnt()) * 100 * config->attBuffPerPct;
    PushAttributes();
}

}  // namespace Kestrune::Data
