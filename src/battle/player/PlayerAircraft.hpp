// The player's fighter. The stage tells it where to fly and when, the battle model what it is armed with; it routes that to
// its weapon parts and to all that it brings along: drones, armour units, pets, shields, satellites, a phantom.
// It never reads the finger and never limits its place: the viewport controller has done both.
// The sources: PlayerAircraft.cpp has its life, PlayerAircraft.Flight.cpp how it flies, PlayerAircraft.Weapons.cpp its weapon
// parts and strength, PlayerAircraft.Companions.cpp what flies with it, PlayerAircraft.Skills.cpp its skills and effects.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "battle/ISubBattleUnit.hpp"
#include "battle/player/ActiveSkillData.hpp"
#include "battle/player/BattleExtensionObj.hpp"
#include "battle/player/BattlePetController.hpp"
#include "battle/player/UltimateSkillData.hpp"
#include "battle/units/SkyObject.hpp"
#include "config/tables/AssistSkillConfig.hpp"
#include "config/tables/EquipTypes.hpp"
#include "engine/animation/Curve.hpp"
#include "foundation/helpers/RK4.hpp"

namespace Kestrune::Obj {

class PlayerAircraft : public SkyObject {
public:
    MEMBER_ENUM(FlyingState, None, Ready, Enter, EnterCabin, ExitCabin, Battling)

    struct MoveParam {
        float smoothTime = 0.051f;              // seconds behind the finger
        float poseRotMin = -8, poseRotMax = 8;  // how far it banks, in degrees
        FIELDS(smoothTime, poseRotMin, poseRotMax)
    };
    // How the fighter comes in. Places are of the screen: x from left to right, y from the bottom up, 0 to 1.
    struct EnterParam {
        float initPlanePos = 3;  // it comes in this high above the battle's plane
        Vector3 initPos{0.5f, -0.1f, 0};
        Vector3 readyPos{0.5f, 0.33f, 0};
        Curve readyAnimCurve = Curve::Linear();
        float readyDuration = 3;
        Curve enterAnimCurve = Curve::Linear();
        float enterDuration = 2;
        FIELDS(initPlanePos, initPos, readyPos, readyAnimCurve, readyDuration, enterAnimCurve, enterDuration)
    };

    // Where companions hang or what they follow.
    Ref<Transform> aircraftRoot, extensionRoot, armorRoot;
    Ref<Transform> UAV_Left, UAV_Right;
    std::vector<Ref<Transform>> Pet_Archors;
    MoveParam moveParam;
    EnterParam enterParam;
    FIELDS_OF(SkyObject, aircraftRoot, extensionRoot, armorRoot, UAV_Left, UAV_Right, Pet_Archors, moveParam, enterParam)

    // --- Flight --------------------------------------------------------------------------------------
    void SetFlyingState(FlyingState state);
    void UpdateFlying(Vector3 tgtPos, float deltaTime);  // a step towards where the finger points
    bool IsReadyFlyFinished() const { return readyTimer >= enterParam.readyDuration; }
    bool IsEnterFlyFinished() const { return enterTimer >= enterParam.enterDuration; }
    bool IsExitCabinFinished() const;
    void InitPosition() { transform().SetPosition(initTargetPos); }
    void MoveTo(Vector3 tgtPos, Callback<> callback);  // a later call replaces this one, whose callback is then never called
    void ReturnVoyage();                               // flies away, straight ahead
    float smoothTime() const { return overridedSmoothTime > 0 ? overridedSmoothTime : moveParam.smoothTime; }
    Camera* stageCamera() const;

    FlyingState flyingState = FlyingState::None;
    float overridedSmoothTime = 0;
    Vector3 enterTargetPos{0}, readyTargetPos{0};

    // --- HP, of its main part --------------------------------------------------------------------------
    int64_t hp() const;
    int64_t hpMAX() const;
    float RemainHpPcnt() const { return float(hp()) / float(hpMAX()); }
    void Recover(int64_t value);
    void SetHP(int64_t value);
    void CheckHP(bool toFull, bool recoverDiff);
    void SetIgnoreDamage(bool value);
    virtual void Revival();

    // --- Weapon parts ----------------------------------------------------------------------------------
    EmittingSystem* GetEmittingSystem(EmittingPartType part) const;  // null if the part isn't there
    std::shared_ptr<EmittingSystemPreset> GetEmittingPreset(EmittingPartType part) const;
    void SetEmittingPreset(EmittingPartType part, std::shared_ptr<EmittingSystemPreset> preset);
    void ClearEmittingPreset(EmittingPartType part) { SetEmittingPreset(part, nullptr); }
    const ShooterBuff* GetShooterBuff(EmittingPartType part) const;
    void AddShooterBuff(EmittingPartType part, const ShooterBuff& buff);
    void ClearShooterBuff(EmittingPartType part);
    void SetShooting(bool value) override;

    // --- Strength --------------------------------------------------------------------------------------
    // Adds up the blocks. Those that have a flag are also kept one by one, for the drones.
    void SetAttributes(const std::vector<const BattleAttribute*>& blocks);
    const BattleAttribute* GetSubAttribute(int32_t flag) const { return attributeDic.Find(flag); }
    void AddSpecialBuff(const SpecialBuff& buff) override;
    void ClearSpecialBuff() override;
    float revivalShieldDur() const { return GetSpecialBuff().revivalShieldDur; }
    float revivalShieldWarningDur() const { return GetSpecialBuff().revivalShieldWarningDur; }

    // --- Companions ------------------------------------------------------------------------------------
    // Null, and logged, if there is no such unit.
    BattleUnit* CreateExtBattleUnit(std::string_view unitResName, Transform* parent, BattleObjectId objectId, int32_t unitLevel, BattleUnitProperty unitProperty);
    static void ReleaseExtBattleUnit(BattleUnit& unit);
    // The same for a unit without a place in a wave, below `parent` or free. Null, and logged, if it is of another kind.
    template <class T>
    T* CreateCompanion(std::string_view unitResName, Transform* parent) {
        return static_cast<T*>(CreateCompanion(unitResName, parent, ClassOf<T>()));
    }
    void AddUAV(std::string_view unitResName, int32_t place);  // 1 left, 2 right
    void RemoveUAV(int32_t place);
    void ResetUAV();
    void AddArmorUnit(std::string_view unitResName);
    void RemoveArmorUnit(int32_t index);
    BattleUnit* GetArmorUnit(int32_t index) const;
    void AddExtension(int32_t extId, const AssistSkillConfig* extConfig = nullptr);  // a BattleExtensionObj::Type
    void DestroyExtension(int32_t extId);
    Satellite* FetchSatellite();  // the one that is there, even if it is being destroyed, or a new one
    void AddExtensionAircraft(std::string_view unitResName, const AssistSkillConfig* extConfig);
    void RemoveExtensionAircraft(int32_t index);
    BattleUnit* GetExtensionAircraft(int32_t index) const;
    Ref<UAV> uav_Left, uav_Right;

    void FetchSubBattleUnits(std::vector<ISubBattleUnit*>& list) const;
    void NotifiySubUnitHpMAXChanged();
    void NotifiySubUnitAttributeChanged();
    void NotifiySubUnitSpecialBuffChanged();
    void NotifiySubUnitShooterBuffChanged(EmittingPartType part);
    void NotifiySubUnitEmittingPresetChanged(EmittingPartType part);

    void InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel);
    void PetsExitCabin();
    void PetsEnterCabin();
    void SetTargetForPet(BattleEntity* entity);
    Ref<BattleEntity> targetForPet;

    // --- Skills ----------------------------------------------------------------------------------------
    void InitInherentAssistSkill(const AssistSkillConfig* config);
    template <class T>
    const T* InherentAssistSkillConfigAs() const {
        return dynamic_cast<const T*>(inherentAssistSkillConfig);
    }
    const AssistSkillConfig* inherentAssistSkillConfig = nullptr;

    void AddActiveSkill(std::shared_ptr<ActiveSkillData> data);
    std::shared_ptr<ActiveSkillData> GetEnabledActiveSkill() const;  // null if none is offered
    OrderedMap<ActiveSkillId, std::shared_ptr<ActiveSkillData>> activeSkillDatas;
    Event<> onActiveSkillChanged;
    virtual void ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& data);

    void ReleaseUltimateSkill(std::shared_ptr<UltimateSkillData> data);
    bool isUltimateSkillReleasing = false;
    void PauseSkillSound(bool paused);
    void EndLaserSound();  // the laser has been taken away; a bomb still rings out

    virtual void OnDealDmg(int64_t) {}
    virtual void OnKillUnit() {}  // a bullet of the player has destroyed a part

    void PlayBufferEffect(std::string_view resName);  // on the fighter
    void PlayBufferEffect(std::string_view resName, float delay);
    // One after the other, a second apart. Each is taken out of the list when it plays; the list may grow meanwhile.
    void DelayPlayBufferEffect(std::shared_ptr<std::vector<std::string>> resNames);

    // --- Its life --------------------------------------------------------------------------------------
    void Awake() override;
    void InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) override;
    void UpdateState(float deltaTime) override;
    void SetState(BattleUnitState newState) override;
    void Clear() override;

protected:
    void ApplyPreapareDestroyState() override;
    bool IsPrepareDestroyStateFinished() override;
    void ToRevival() override;  // asks the stage whether the fighter may go on
    void UpdateMove(float deltaTime) override;
    virtual void ApplyReadyState() {}

private:
    BattleEntity& mainEntity() const;
    void UpdateRotation(float deltaTime);  // banks by how fast it moves sideways
    void CalcEnterPlaces();
    void UpdateFlyingState(float deltaTime);
    void UpdateReady(float deltaTime);
    void UpdateEnter(float deltaTime);
    void UpdateEnterCabin(float deltaTime);
    void UpdateExitCabin(float deltaTime);
    void FollowEntering(float progress);
    void ResetFlight();
    void UpdateSkills(float deltaTime);
    void FireUltimate(EmittingPartType part);
    void UpdateUAVs(float deltaTime);
    void UpdateArmors(float deltaTime);
    void UpdateExtensions(float deltaTime);
    void UpdateExtAircrafts(float deltaTime);
    Ref<UAV>* UAVSlot(int32_t place);                      // null: no such place
    UAV* UAVOf(EmittingPartType part) const;               // null: there is no such drone, or the part is no drone
    BattleEntity* PartOwner(EmittingPartType part) const;  // the entity that has this weapon part; null if there is none
    template <class F>
    void NotifiySubUnits(F&& tell);
    BattleUnit* CreateCompanion(std::string_view unitResName, Transform* parent, const ClassInfo& kind);
    static BattleUnitState StateOfArmor(BattleUnitState state);  // the state of an armour while the fighter is in this one
    void AddShield(BattleExtensionType type);
    void UpdateShieldTime(Shield& shield, float deltaTime);
    void ReleaseCompanions();
    Routine PlayBufferEffectLater(std::string resName, float delay);
    Routine PlayBufferEffects(std::shared_ptr<std::vector<std::string>> resNames);

    RK4 rk4;
    float ratio = 0;  // how much it banks when it moves sideways; less for a fast fighter
    Vector3 currVelocity{0};
    Vector3 finalMoveTgtPos{0};
    Callback<> moveFinishCallback;
    Vector3 initTargetPos{0}, capturedPos{0}, enterCabinTargetPos{0};
    float readyTimer = 0, enterTimer = 0, enterCabinTimer = 0, exitCabinTimer = 0;
    int32_t enterCabinStep = 1, exitCabinStep = 1;

    OrderedMap<int32_t, BattleAttribute> attributeDic;  // by the flags of the blocks
    std::vector<Ref<BattleUnit>> armors;
    std::vector<Ref<BattleExtensionObj>> extensionObjects;
    std::vector<Ref<PlayerAircraft>> extensionAircrafts;
    std::vector<ISubBattleUnit*> subBattleUnits;         // scratch
    std::unique_ptr<BattlePetController> petController;  // made once
    float revivalShieldTimer = 0;

    std::shared_ptr<UltimateSkillData> ultimateSkillData;
    float ultimateSkillTimer = 0;
    Ref<AudioSource> skillAudioSource;
};

}  // namespace Kestrune::Obj
