#include "stage/trials/FightScene.hpp"

#include "battle/patterns/EmittingSystemPreset.hpp"
#include "battle/player/BattleExtensionObj.hpp"
#include "battle/units/EffectPool.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Screen.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/camera/CameraExtensions.hpp"
#include "stage/managers/EffectPlayer.hpp"
#include "stage/managers/ModelProxy.hpp"

namespace Kestrune {

COMPONENT(FightScene, SimpleBattleController)

namespace {

constexpr int64_t scriptedFinger = 1;

}  // namespace

// --- Start-up ------------------------------------------------------------------------------------------

void FightScene::Start() { StartRoutine(SetUp()); }

Routine FightScene::SetUp() {
    DataManager& data = DataManager::Instance();
    co_await data.InitConfigs(nullptr, 0);
    if (data.CurrLanguage().empty()) data.SetCurrLanguage(DataManager::GetLanguageBySystemLanguage());  // for screens over the fight
    if (AudioManager* audio = AudioManager::Instance()) co_await audio->InitAsync(nullptr, nullptr, 0);
    co_await InitAsync();
    EffectPool::instance()->RegisterPrefabs(Assets::List("prefabs/Effect/", ".jsonc"));  // the tables name some of them
    m_UnitM->Init(this, this);
    m_ItemM->itemCamera = m_MainCamera;
    m_ItemM->SetLimits(battleVpController->itemLimitMin, battleVpController->itemLimitMax);
    m_ItemM->SetPause(false);
    Begin();
}

void FightScene::Begin() {
    sent.assign(batches.size(), 0);
    time = restTime = 0;
    isWon = isLost = false;
    hasBegun = true;
    CreateFighter();
}

void FightScene::Clear() {
    m_UnitM->Clear();
    m_BulletM->Clear();
    m_EffectM->Clear();
    m_ItemM->Clear();
    battleVpController->ResetTimeScale();
}

void FightScene::CreateFighter() {
    CreatePlayer(BattleObjectId::Null, FindUnit(fighter.unit), {}, FindUnit(fighter.uavLeft), FindUnit(fighter.uavRight), FindUnit(fighter.armor));
    if (!playerUnit) return;
    playerUnit->SetAttributes({&fighter.attribute});
    playerUnit->AddSpecialBuff(fighter.specialBuff);
    for (const Weapon& weapon : fighter.weapons) {
        playerUnit->SetEmittingPreset(weapon.part, weapon.preset);
        playerUnit->AddShooterBuff(weapon.part, weapon.buff);
    }
    for (const int32_t id : fighter.assistSkills) {
        const auto* skill = DataManager::Instance().battleConfig->GetAssistSkillConfig<AssistSkillConfig>(id);
        if (!skill) Log::Error("there is no assist skill " + std::to_string(id));
        else if (const auto* pets = dynamic_cast<const PetConfig*>(skill)) {
            playerUnit->InitPets(pets, nullptr);
            playerUnit->PetsExitCabin();
        } else if (skill->type() == BattleAssistSkillType::Satellite) playerUnit->AddExtension(int32_t(BattleExtensionType::Satellite), skill);
        else playerUnit->InitInherentAssistSkill(skill);
    }
    if (fighter.hasShield) playerUnit->AddExtension(int32_t(BattleExtensionType::Shield));
    playerUnit->CheckHP(true, false);
    playerUnit->SetState(BattleUnit::BattleUnitState::Normal);
}

// --- Each frame ----------------------------------------------------------------------------------------

void FightScene::Update() {
    if (!hasBegun) return;
    const float deltaTime = Time::deltaTime();
    if (isWon || isLost) restTime += deltaTime;
    if (restTime >= restBetweenFights) {
        Clear();
        Begin();
    }
    const float before = time;
    time += deltaTime;
    SteerByScript();
    if (playerUnit) {
        UseSkills(before);
        SendBatches();
    }
    m_ItemM->SetTarget(playerUnit ? &playerUnit->transform() : nullptr, playerUnit ? playerUnit->GetSpecialBuff().suctionRange : 0);
    m_ItemM->UpdateState(deltaTime);
    UpdateManagers(deltaTime);
    if (!isLost && IsFinished()) isWon = true;
}

void FightScene::SendBatches() {
    for (size_t i = 0; i < batches.size(); ++i)
        while (sent[i] < batches[i].count && time >= batches[i].time + batches[i].interval * float(sent[i])) Send(batches[i], int32_t(i), sent[i]++);
}

void FightScene::Send(const Batch& batch, int32_t index, int32_t number) {
    BattleUnit* unit = CreateUnit({index, number, -1, -1}, FindUnit(batch.unit), batch.level, BattleUnitProperty{0, UnitBranch::Defaut, false});
    if (!unit) return;
    unit->AddAttribute(batch.attribute);
    unit->AddAttribute(rank);
    unit->CurEntitiesFullHP();
    if (unit->isLandUnit()) unit->transform().SetParent(m_UnitM->GetLandRoot());
    LaunchUnit(unit, BehaviourOf(batch, unit->isLandUnit()));
    static_cast<StandardUnitAI&>(*unit->AI).BattleUnitSleep = {this, &FightScene::OnBattleUnitSleep};

    const Quaternion towardsPlayer = FromEuler({0, 180, 0});
    const Vector3 eye = m_MainCamera->transform().position();
    if (unit->isLandUnit()) unit->transform().SetPositionAndRotation(m_background->GroundPoint(batch.groundPlace), towardsPlayer);
    else if (batch.enterPath.empty() && batch.walkPath.empty())
        unit->transform().SetPositionAndRotation(CameraExtensions::ViewportToPlanePoint(*m_MainCamera, batch.place, eye, battlePlane), towardsPlayer);
}

StandardUnitAI::Data FightScene::BehaviourOf(const Batch& batch, bool isLand) const {
    Transform& root = isLand ? *m_UnitM->GetLandRoot() : m_UnitM->transform();
    StandardUnitAI::Data data;
    data.enterVertexPath = FindPath(batch.enterPath, root);
    data.walkVertexPath = FindPath(batch.walkPath, root);
    data.exitVertexPath = FindPath(batch.exitPath, root);
    data.walkType = isLand ? EndOfPathInstruction::Stop : EndOfPathInstruction::Reverse;
    data.isLook = batch.isLook && !isLand;                     // on the ground only turrets turn, or the whole tank would rear up
    data.isLookOnMoving = data.isLook && data.walkVertexPath;  // a unit that only passes looks where it flies
    data.loopAttr = batch.loopAttr;
    data.unitDuring = batch.during;
    data.unitReentryTime = batch.reentryTime;
    return data;
}

// Moves a finger along the places of the script, as a player would, until a real finger takes over.
void FightScene::SteerByScript() {
    for (const Touch& touch : Input::touches()) isTakenOver |= touch.id != scriptedFinger;
    const bool wasDown = Input::FindTouch(scriptedFinger) != nullptr;
    if (isTakenOver) {
        if (wasDown) Input::Release(scriptedFinger);
        return;
    }
    const auto next = std::find_if(steers.begin(), steers.end(), [this](const Steer& steer) { return steer.time > time; });
    if (next == steers.begin()) return;
    const Steer& before = *(next - 1);
    const Vector2 goal = next == steers.end() ? before.place : Lerp(before.place, next->place, InverseLerp(before.time, next->time, time));
    const Vector2 position = goal * Screen::size();
    if (wasDown) Input::Move(scriptedFinger, position);
    else Input::Press(scriptedFinger, position);
}

void FightScene::UseSkills(float from) {
    for (const Skill& skill : skills)
        if (skill.time > from && skill.time <= time) UseSkill(skill.ultimate);
    if (Input::WasPressed(Key::Digit1)) UseSkill(UltimateSkillId::None);
    if (Input::WasPressed(Key::Digit2)) UseSkill(UltimateSkillId::Laser);
    if (Input::WasPressed(Key::Digit3)) UseSkill(UltimateSkillId::MegaBomb);
}

void FightScene::UseSkill(UltimateSkillId ultimate) {
    if (!m_UnitM->curPlayer) return;  // the fighter has fallen
    if (ultimate == UltimateSkillId::None) {
        const std::shared_ptr<ActiveSkillData> skill = playerUnit->GetEnabledActiveSkill();
        if (skill && skill->isCharged()) playerUnit->ReleaseActiveSkill(skill);
        return;
    }
    const UltimateSkillDef* def = DataManager::Instance().battleConfig->GetUltimateSkill(ultimate);
    if (!def) return Log::Error("there is no ultimate skill " + std::to_string(int(ultimate)));
    const SoundTemplate* sound = DataManager::Instance().otherConfig->GetSoundTemplate(def->skillAudioId);
    playerUnit->ReleaseUltimateSkill(std::make_shared<UltimateSkillData>(UltimateSkillData{def, float(def->duration), 0, sound ? sound->res : ""}));
}

bool FightScene::IsFinished() const {
    for (size_t i = 0; i < sent.size(); ++i)
        if (sent[i] < batches[i].count) return false;
    return std::none_of(m_UnitM->units().begin(), m_UnitM->units().end(), [](const Ref<BattleUnit>& unit) { return unit && !unit->isPlayer() && !unit->IsDied(); });
}

// --- The stage, as battle objects see it -----------------------------------------------------------------

bool FightScene::IsInBattleFrustum(Vector3 wpos) const { return battleVpController->IsInBattleFrustum(wpos); }
Light* FightScene::GetMainLight() const { return Light::Sun(); }
const UnitData::EntityLevel* FightScene::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const {
    return ModelProxy::Inst().GetEntityLevel(id, level, unitName);
}
const ShooterBuff* FightScene::GetShooterBuff(int32_t id) const { return ModelProxy::Inst().GetShooterBuff(id); }

// --- What happens to units -------------------------------------------------------------------------------

void FightScene::OnBattleEntityHPChanged(BattleUnit*, BattleEntity*, int64_t, bool) {}
void FightScene::OnBattleEntityDamageDodged(BattleUnit*, BattleEntity*, bool) {}

void FightScene::OnBattleUnitRevival(BattleUnit* unit) { unit->SetState(BattleUnit::BattleUnitState::Destroying); }  // nobody pays for another life here

void FightScene::OnBattleUnitBeginToDied(BattleUnit* unit) {
    if (unit == playerUnit.get()) {
        isLost = true;
        return m_UnitM->RemoveUnit(unit);
    }
    if (size_t(unit->id.b) < batches.size() && !unit->isPlayer()) m_ItemM->Drop(batches[size_t(unit->id.b)].drops, unit->positionInBattlePlane());
}

void FightScene::OnBattleEntityDestory(BattleEntity*) {}

void FightScene::OnBattleUnitSleep(BattleUnit* unit) {
    if (unit) m_UnitM->RemoveUnit(unit);
}

void FightScene::OnItemCollided(BattleItem* item) {
    const ItemDef& def = *item->itemDef;
    EffectPlayer& effects = EffectPlayer::Inst();
    if (!def.collectEffect.empty()) effects.PlayEffect(def.collectEffect, &item->transform(), false);
    if (!def.usedEffect.empty()) effects.PlayEffect(def.usedEffect, &playerUnit->transform(), true);
    const SoundTemplate* sound = def.soundID.empty() ? nullptr : DataManager::Instance().otherConfig->GetSoundTemplate(def.soundID.front());
    if (sound) effects.PlaySingleSound(sound->res, false);
    if (def.type == ItemType::RecoverHp && !playerUnit->IsDied()) playerUnit->Recover(def.value);
    m_ItemM->RemoveItem(item);
}

}  // namespace Kestrune
