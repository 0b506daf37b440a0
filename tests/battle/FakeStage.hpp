// A stage for tests of battle objects: it answers what they ask, keeps what they show, and writes down what they tell.
#pragma once
#include <algorithm>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "battle/IBattleManager.hpp"
#include "battle/IBattleModelProxy.hpp"
#include "battle/IEffectPlayer.hpp"
#include "battle/IObjManagerProxy.hpp"
#include "battle/LayerUtil.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Environment.hpp"

namespace Kestrune {

// One object plays all four roles, so whichever of them a unit asks, the answer comes from the
// same fields. Most answers are read from these fields at the moment of the call: a test may
// change them at any time, and the next question gets the new value.
class FakeStage : public Tracked, public IBattleManager, public IBattleModelProxy, public IObjManagerProxy, public IEffectPlayer {
public:
    FakeStage() : camera(&SceneObject::Create("Camera").Add<Camera>()) {
        // Twenty above the origin and turned to look straight down, so that x and z run across the
        // view and y is the height towards the camera.
        camera->transform().SetPositionAndRotation({0, 20, 0}, FromEuler({90, 0, 0}));
        level.hpMAX = 100;
        level.atk = 10;
    }

    // A unit from its pool, as a stage brings it in, without AI and in the state Ready.
    template <class T = BattleUnit>
    T* Bring(SceneObject* prefab, BattleUnitProperty property = {1, UnitBranch::Air, false}) {
        // The result is null if the unit from the pool isn't a T, so a test that asks for a
        // special kind of unit has to check it or be sure of its prefab.
        T* unit = dynamic_cast<T*>(BattleUnitPool::instance()->Get(prefab));
        if (!unit) return nullptr;
        unit->Ready();
        unit->Init(Ref<IBattleModelProxy>(this), Ref<IBattleManager>(this), Ref<IObjManagerProxy>(this), Ref<IEffectPlayer>(this));
        unit->SetBattlePlane(camera.get(), Plane{});
        unit->InitProperties({0, 1, -1, -1}, 1, property);
        // Only units in this list are found by GetClosestTarget and given back by RemoveUnit.
        units.emplace_back(unit);
        return unit;
    }

    // --- What tests set -------------------------------------------------------------------------------
    Ref<Camera> camera;
    // IsBattlingState follows this and is true for Normal alone, while IsFlyingState stays true
    // whatever is set here.
    StageState state = StageState::Normal;
    // Decides about places only, through IsInBattleFrustum. IsBattleUnitInScreen doesn't ask it
    // and is always true.
    std::function<bool(Vector3)> isInView = [](Vector3) { return true; };
    float ratio = 1;
    UnitData::EntityLevel level;  // of all parts
    // By the id with which GetShooterBuff is asked.
    OrderedMap<int32_t, ShooterBuff> buffs;
    // Empty until a test sets it: bringing in a player's unit doesn't do so. GetPlayerAircraft and
    // CurPlayer both answer with it.
    Ref<PlayerAircraft> player;
    Ref<AudioSource> channel;  // for the sounds of whoever keeps one

    // --- What they look at ----------------------------------------------------------------------------
    std::vector<Ref<BattleUnit>> units;
    std::vector<Ref<BattleEffect>> effects;
    // In the order of the calls, so a test can check what came before what.
    std::vector<std::string> told;  // "sound boom", "shake 0.5"

    // --- The stage ------------------------------------------------------------------------------------
    void AddUnit(BattleUnit* unit) override { units.emplace_back(unit); }
    // The number erased tells whether the unit was still here, so a second call does nothing and
    // the pool doesn't get the same unit twice. The unit is cleared before it goes back. Erasing
    // moves the later entries, so a loop over units that removes some must run over a copy.
    void RemoveUnit(BattleUnit* unit) override {
        if (!std::erase(units, Ref<BattleUnit>(unit))) return;
        unit->Clear();
        BattleUnitPool::instance()->Release(unit);
    }
    // The first id is 1, and none is used again when its owner goes.
    int32_t GenerateObjectUniqueId() override { return ++lastId; }
    bool IsInBattleFrustum(Vector3 place) const override { return isInView(place); }
    float CalcLimitPosAxisX(Vector3) const override { return 0; }
    Vector2 CalcLimitPosAxisY(Vector3) const override { return Vector2(0); }
    Light* GetMainLight() const override { return nullptr; }
    void HandleAnimationEvent(BattleUnit*, const std::string& text) override { told.push_back("event " + text); }
    void HandleFeedbackEffectEvent(BattleUnit*, const std::string& text) override { told.push_back("feedback " + text); }
    bool IsPaused() const override { return false; }
    StageState GetCurrState() const override { return state; }
    bool IsBattlingState() const override { return state == StageState::Normal; }
    bool IsFlyingState() const override { return true; }
    bool CanMoveCamera() const override { return true; }
    bool CanSwitchTimeScale() const override { return true; }
    PlayerAircraft* GetPlayerAircraft() const override { return player.get(); }
    RewardSource currRewardSource() const override { return RewardSource::Normal; }
    float combatPowerRatio() const override { return ratio; }

    // Whoever asks, for whatever part and level, gets the address of the one field, so a later
    // change to it also shows through a pointer that was kept.
    const UnitData::EntityLevel* GetEntityLevel(int32_t, int32_t, std::string_view) const override { return &level; }
    const ShooterBuff* GetShooterBuff(int32_t id) const override { return buffs.Find(id); }

    // --- Its registers --------------------------------------------------------------------------------
    bool IsBattleUnitInScreen(BattleUnit*, bool, bool) const override { return true; }
    Camera* stageCamera() const override { return camera.get(); }
    Transform* GetUnitLandRoot() const override { return nullptr; }
    // Looks through the current parts of all units in the layer. A part at exactly findRange still
    // counts, and of two equally far the first found stays. With parts at 7 and 10 and a range of
    // 10 the answer is the one at 7; if that one is excluded or has no hit points left, it is the
    // one at 10. Null means that nobody fits.
    IBattleEntity* GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange, const std::vector<Ref<IBattleEntity>>* excludes) const override {
        BattleEntity* closest = nullptr;
        for (const Ref<BattleUnit>& unit : units) {
            // The entries are references that may have become empty, hence the check before the
            // layer is read.
            if (!unit || unit->layer != targetLayer) continue;
            for (const Ref<BattleEntity>& entity : unit->curEntities) {
                const float distance = glm::distance(center, entity->positionInBattlePlane());
                const bool isExcluded = excludes && std::find(excludes->begin(), excludes->end(), Ref<IBattleEntity>(entity)) != excludes->end();
                if (isExcluded || entity->hp() <= 0 || distance > findRange) continue;
                if (!closest || distance < glm::distance(center, closest->positionInBattlePlane())) closest = entity.get();
            }
        }
        return closest;
    }
    PlayerAircraft* CurPlayer() const override { return player.get(); }
    // Starts the effect as well, so PlayEffect doesn't have to, and the effect already plays when
    // it is hung on its anchor.
    void AddEffect(BattleEffect* effect) override {
        effects.emplace_back(effect);
        effect->Play(0);
    }
    void RemoveEffect(BattleEffect* effect) override {
        if (!std::erase(effects, Ref<BattleEffect>(effect))) return;
        effect->Clear();
        EffectPool::instance()->Release(effect);
    }
    Transform* GetEffectLandRoot() const override { return nullptr; }
    // Bullets aren't kept here: tests find those in flight in the BulletUpdater.
    void AddBullet(BattleBullet*) override {}
    void RemoveBullet(BattleBullet*) override {}

    // --- Effects --------------------------------------------------------------------------------------
    void CameraShake(float duration, CameraShakeLevel) override { told.push_back(Format("shake {0}", duration)); }
    void PlaySingleSoundByClipName(std::string_view clip, bool) override { told.push_back("sound " + std::string(clip)); }
    void PlaySingleSound(std::string_view clip, bool) override { told.push_back("sound " + std::string(clip)); }
    // The source handed in is ignored. The caller gets the test's channel, or null if there is
    // none, but the sound is noted either way.
    AudioSource* PlayMultipleSoundClipName(std::string_view clip, AudioSource*) override {
        told.push_back("sound " + std::string(clip));
        return channel.get();
    }
    AudioSource* PlayMultipleSound(std::string_view clip, AudioSource* source) override { return PlayMultipleSoundClipName(clip, source); }
    void DespawnMultipleAudioSource(AudioSource* source) override {
        if (source) told.emplace_back("channel back");
    }
    void TapticEngineImpact(ImpactFeedback) override { told.emplace_back("impact"); }
    // A prefab gives a real effect, which is kept in effects and not written down in told. Without
    // an anchor it appears at the origin.
    BattleEffect* PlayEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) override {
        BattleEffect* effect = EffectPool::instance()->Get(prefab, anchor ? anchor->position() : Vector3(0));
        if (!effect) return nullptr;
        AddEffect(effect);
        if (asAnchorChild && anchor) effect->transform().SetParent(anchor);
        return effect;
    }
    // A name is only written down, and the caller has to get along with null.
    BattleEffect* PlayEffect(std::string_view name, Transform*, bool) override {
        told.push_back("effect " + std::string(name));
        return nullptr;
    }
    BattleEffect* PlayLandEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) override { return PlayEffect(prefab, anchor, asAnchorChild); }
    BattleEffect* PlayLandEffect(std::string_view, Transform*, bool) override { return nullptr; }

private:
    int32_t lastId = 0;
};

}  // namespace Kestrune
