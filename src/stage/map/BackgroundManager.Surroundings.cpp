// What a map has above its ground.
#include "engine/core/Find.hpp"
#include "stage/map/BackgroundManager.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Log.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune {

// False if there is no animation or no clip at that index. The exits rely on this to know whether
// there is an end to wait for.
bool BackgroundManager::EnvData::Play(size_t clip) const { return animation && clip < animation->states().size() && animation->Play(animation->states()[clip].name()); }

// Switches the whole object, or its sounds would be heard as soon as a map has loaded.
void BackgroundManager::EnvData::Show(bool value) const {
    if (!effect) return;
    effect->SetActive(value);
    effect->object().SetActive(value);
}

// Hides surroundings once their exit clip has run out. The flags are set only when such a clip has
// started, and an animation that is gone counts as finished.
void BackgroundManager::UpdateExits() {
    if (detectEntraceEvnExiting && !(entranceEvn.animation && entranceEvn.animation->isPlaying())) {
        detectEntraceEvnExiting = false;
        entranceEvn.Show(false);
    }
    if (detectBossEvnExiting && !(currEnvData.animation && currEnvData.animation->isPlaying())) {
        detectBossEvnExiting = false;
        currEnvData.Show(false);
    }
}

// --- The entrance ------------------------------------------------------------------------------------

void BackgroundManager::CreateEntranceEvn() {
    // Made once for each manager. Without a prefab entranceEvn stays empty, and the other entrance
    // methods then do nothing.
    if (entranceEvn.rootObject || !entranceEvnPrefab) return;
    SceneObject& object = Clone(*entranceEvnPrefab, &transform());
    object.transform().SetLocalPosition(Vector3(0));
    entranceEvn = {"", &object, object.Get<BattleEffect>(), object.FindBelow<Animation>()};
    entranceEvn.Show(false);
}

void BackgroundManager::SetEntranceEvnActive(bool value) { entranceEvn.Show(value); }

// If the clip can't start, the flag stays false and the entrance remains as it is shown.
void BackgroundManager::EntranceEvnExit() { detectEntraceEvnExiting = entranceEvn.Play(0); }

void BackgroundManager::ResetEntranceEvn() {
    // Otherwise UpdateExits would hide the entrance as soon as the reset clip no longer plays.
    detectEntraceEvnExiting = false;
    if (entranceEvn.animation) entranceEvn.animation->ResetPose();
}

// --- A boss ------------------------------------------------------------------------------------------

void BackgroundManager::CreateBossEvn(const std::string& name) {
    // The name is both the end of the prefab's path and the key by which FindBossEvn finds the
    // entry later.
    const SceneObject* prefab = ResourceManager::LoadPrefab("Prefabs/EvnEffect/" + name);
    if (!prefab) return Log::Error("there are no surroundings \"" + name + '"');
    SceneObject& object = Clone(*prefab, &transform());
    object.transform().SetLocalPosition(Vector3(0));
    TransformExtension::SetPositionY(object.transform(), 0);
    // The animation is looked for only on the first child of the first child. A prefab built
    // otherwise is still kept and shown, but plays no clips.
    const bool hasClips = object.childCount() && object.child(0).childCount();
    waveEnvDatas.push_back({name, &object, object.Get<BattleEffect>(), hasClips ? object.child(0).child(0).Get<Animation>() : nullptr});
    waveEnvDatas.back().Show(false);
}

const BackgroundManager::EnvData* BackgroundManager::FindBossEvn(std::string_view name) const { return FindBy(waveEnvDatas, &EnvData::name, name); }

void BackgroundManager::SetBossEvnActive(std::string_view envName, bool value) {
    const EnvData* found = FindBossEvn(envName);
    // An unknown name leaves an empty entry, so the calls for the current boss that follow have no
    // effect.
    currEnvData = found ? *found : EnvData();
    // An exit still awaited belongs to the former surroundings; left set, it would hide the new
    // ones.
    detectBossEvnExiting = false;
    currEnvData.Show(value);
}

void BackgroundManager::SetBossEvnPos(float z) {
    if (currEnvData.rootObject) TransformExtension::SetPositionZ(currEnvData.rootObject->transform(), z);
}

// Clips are chosen by their place in the animation: 0 enters, 1 is the fast one, 2 leaves. Their
// order in the prefab matters, not their names.
void BackgroundManager::BossEvnEnter() {
    if (currEnvData.effect) currEnvData.effect->Play(0);
    currEnvData.Play(0);
}

void BackgroundManager::BossEvnChangeToFast() { currEnvData.Play(1); }

void BackgroundManager::BossEvnExit() { detectBossEvnExiting = currEnvData.Play(2); }

bool BackgroundManager::IsBossEvnActive() const { return currEnvData.effect && currEnvData.effect->isActive(); }

// Leaves the named surroundings standing at the start of clip 0: the clip is started, taken back
// to its beginning, applied and stopped. It works on the stored entry, whether or not that is the
// current one.
void BackgroundManager::ResetBossEvnAnimation(std::string_view envName) {
    const EnvData* environment = FindBossEvn(envName);
    if (!environment || !environment->Play(0)) return;
    // The animation can't be null here, since Play has just succeeded with it.
    environment->animation->Rewind();
    environment->animation->Sample();
    environment->animation->Stop();
}

// --- A surprise. Its surroundings are a scene of their own, which stays when maps come and go ----------

void BackgroundManager::CreateSurpriseNode() {
    surpriseEvnPosNode = &SceneObject::Create("Surprise", root.get()).transform();
    TransformExtension::SetPositionY(*surpriseEvnPosNode, 0);
    // Hides a surprise scene that an earlier map has left loaded. With false it never starts
    // loading one.
    SetSurpriseEvnActive(false);
}

// Hears of other scenes too, so the name is checked first. The object is hidden on arrival, which
// means that the request which began the loading doesn't show it; a later
// SetSurpriseEvnActive(true) does.
void BackgroundManager::OnSceneLoaded(Scene& scene) {
    if (scene.name() != surpriseScene) return;
    Log::Info("Scene: " + scene.name() + " Loaded!");
    surpriseObj = scene.FindRoot("Evn_surprise");
    if (surpriseObj) surpriseObj->SetActive(false);
}

void BackgroundManager::SetSurpriseEvnActive(bool value) {
    if (!surpriseEvnPosNode) return;
    if (surpriseObj) surpriseObj->SetActive(value);
    else if (value) Scene::LoadBeside(surpriseScene);
}

void BackgroundManager::SetSurpriseEvnPos(float z) {
    if (surpriseEvnPosNode) TransformExtension::SetPositionZ(*surpriseEvnPosNode, z);
}

void BackgroundManager::OnWaveInfoChange(const StageData::WaveTemplate* wave) {
    if (dayWater && wave && wave->waveType == StageData::WaveType::FinalBoss) dayWater->DoFogFadeAnim();
}

void BackgroundManager::Update() {
    // The object belongs to another scene and can't hang below the map's root, so it is moved
    // after the node in each update while it is switched on.
    if (surpriseObj && surpriseObj->activeSelf() && surpriseEvnPosNode) surpriseObj->transform().SetPosition(surpriseEvnPosNode->position());
}

}  // namespace Kestrune
