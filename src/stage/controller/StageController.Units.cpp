// What happens to units, and what they leave behind.
#include "stage/controller/StageController.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/ItemUtil.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/managers/ClipMessages.hpp"
#include "stage/managers/EffectPlayer.hpp"

namespace Kestrune {

// --- Units come and go ---------------------------------------------------------------------------------------

void StageController::OnBattleUnitGenerated(int32_t batchIndex, BattleUnit* unit) {
    // The index counts within waveBatchs, which CommitWave hands to the batch factory in the same
    // order, so index 1 is the second batch of the wave.
    if (waveBatchs[size_t(batchIndex)].unitInfoShow) showInfo.Invoke(unit);
    static_cast<StandardUnitAI&>(*unit->AI).BattleUnitSleep = {this, &StageController::OnBattleUnitSleep};
}

// A sleeping unit need not be dead, so if it stayed in stageCurUnit, HoldsUpWave could still count
// it and the wave would wait for it. That is why it leaves that list as well as the manager's.
void StageController::OnBattleUnitSleep(BattleUnit* unit) {
    if (!unit) return;
    RemoveUnit(unit);
    unitM->RemoveUnit(unit);
}

void StageController::OnBattleEntityHPChanged(BattleUnit* unit, BattleEntity* entity, int64_t hp, bool isPlayer) {
    onBattleEntityHPChanged.Invoke(unit, entity, hp, isPlayer);
}

void StageController::OnBattleEntityDamageDodged(BattleUnit* unit, BattleEntity* entity, bool isPlayer) { onBattleEntityDamageDodged.Invoke(unit, entity, isPlayer); }

// Called for a unit that has lost its last part. Only the fighter can get another life, once a stage.
void StageController::OnBattleUnitRevival(BattleUnit* unit) {
    if (unit == GetPlayerAircraft() && currState == StageState::Victory) return;  // after the victory the fighter can't fall any more
    // With revivalCount 0 the fighter goes on to wait for a choice; with 1 it is destroyed at
    // once, like a unit that isn't the fighter.
    if (unit != GetPlayerAircraft() || unit->revivalCount > 0) return unit->SetState(BattleUnit::BattleUnitState::Destroying);
    if (currState != StageState::WaitRevival) ApplyWaitRevivalState();
}

// The drops are laid out before a defeat of the fighter is handled. Land units take theirs from
// the current wave; the others are looked up by their own id and may have none.
void StageController::OnBattleUnitBeginToDied(BattleUnit* unit) {
    const Vector3 place = unit->positionInBattlePlane();
    if (unit->isLandUnit()) ToDrop(drops.GetLandObjItemDropBundles(currWaveTmpl(), battleData), place);
    else if (const WaveDrops::Drops* found = drops.GetItemDropBundles(unit->id)) ToDrop(*found, place);
    if (unit != GetPlayerAircraft()) {
        if (!unit->isLandUnit()) battleData.AirBattleUnitKilled(unit);
        return;
    }
    if (currState == StageState::Victory || currState == StageState::Failed) return;  // the battle has been settled
    ApplyFailedState();
    unitM->RemoveUnit(unit);
    AnalyticsProxy::TrackStageFinish(currStageId(), false);
    playerOver.Invoke(currStageId(), currWaveTmpl() ? currWaveTmpl()->id : 0);
}

void StageController::OnBattleEntityDestory(BattleEntity* entity) {
    if (const WaveDrops::Drops* found = drops.GetItemDropBundles(entity->id())) ToDrop(*found, entity->positionInBattlePlane());
}

// --- What units leave behind -----------------------------------------------------------------------------------

// Experience and power are the player's at once; all else lies there until the fighter touches it.
void StageController::ToDrop(const WaveDrops::Drops& aDrop, Vector3 aPos) {
    // The item manager gets the whole list, the three kinds credited below included. Of a drop
    // with 5 Exp and 1 gem, the 5 are booked here and the gem goes through OnItemCollided.
    itemM->Drop(aDrop, aPos);
    for (const ItemDropBundle& bundle : aDrop) {
        const ItemType type = ItemUtil::ToItemType(bundle.itemId);
        if (type == ItemType::Exp || type == ItemType::PlayerExp || type == ItemType::USPower) battleData.AcquireItem(type, bundle.itemCount);
    }
}

void StageController::OnItemCollided(BattleItem* item) {
    // Taken first, because other code runs before the item is removed: RemoveItem is reached only
    // if the lease still holds after the item has been acquired.
    const Leased<BattleItem> touched = item;
    PlayItemEffects(*item);
    if (!item->itemDef->soundID.empty()) screens->PlaySound(item->itemDef->soundID.front());
    // With a dead fighter the item still plays its effects and is removed, but gives nothing.
    if (!player().IsDied()) battleData.AcquireItem(item);
    if (touched) itemM->RemoveItem(item);
}

void StageController::PlayItemEffects(BattleItem& item) {
    const ItemDef& def = *item.itemDef;
    EffectPlayer& effects = EffectPlayer::Inst();
    // The first definition that exists decides, even if its effect is empty: a compDef without an
    // effectRes shows none and doesn't fall back on collectEffect.
    const std::string& ownEffect = item.compDef ? item.compDef->effectRes : item.gemDef ? item.gemDef->effectRes : def.collectEffect;
    if (!ownEffect.empty()) effects.PlayEffect(ownEffect, &item.transform(), false);
    if (!item.compDef && !item.gemDef && !def.usedEffect.empty()) effects.PlayEffect(def.usedEffect, &player().transform(), true);
}

// --- What the clips of units say ---------------------------------------------------------------------------------

void StageController::HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) {
    using enum AnimationMessage::Type;
    const AnimationMessage message = ReadAnimationMessage(evtParam).value_or(AnimationMessage());
    switch (message.type) {
        case SelfDestruct: return unitM->ShowDeadUnit(unit);
        case SetMapScrollSpeed: return ChangeMapSpeed(message.floatVal1, 0);
        case SetMapScrollSpeedWithEase: return ChangeMapSpeed(message.floatVal1, message.floatVal2);
        case ResetMapScrollSpeed: return ChangeMapSpeed(-1, 0);
        // The lambda uses the ground without testing it, hence the owner, which ties the tween to
        // the background manager.
        case ActiveRootTile: Tween::Call(message.floatVal1, [ground = bgM, isActive = message.boolVal1] { ground->ActiveTiles(isActive); }).SetOwner(*bgM); return;
        default: return;
    }
}

void StageController::ChangeMapSpeed(float speed, float seconds) {
    constexpr float racing = 4;  // from this speed on, a boss's sky hurries too
    if (speed >= racing && bgM->IsBossEvnActive()) bgM->BossEvnChangeToFast();
    // An ease still running would write its own values over the new speed, so it ends before
    // either way of setting it.
    mapSpeedChange.Kill();
    if (seconds <= 0) {
        bgM->overriedSpeed = speed;
        return;
    }
    // Starts from the speed the ground has now: going from 2 to 6 in 2 seconds, it passes 4 after
    // 1 second, since the ease is linear.
    mapSpeedChange = Tween::Value(bgM->currSpeed(), speed, seconds, [ground = bgM](float value) { ground->overriedSpeed = value; }).SetEase(Ease::Linear).SetOwner(*bgM);
}

void StageController::HandleFeedbackEffectEvent(BattleUnit*, const std::string& evtParam) { PlayFeedbackEffect(evtParam); }

}  // namespace Kestrune
