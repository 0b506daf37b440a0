#include "stage/map/BackgroundManager.hpp"

namespace Kestrune {

COMPONENT(BackgroundManager, Component)

Routine BackgroundManager::InitAsync(MapSettings, IProgressCollection*, int32_t) { co_return; }
void BackgroundManager::SetBattlePlane(Camera*, const Plane&) {}
void BackgroundManager::InitTiles(Vector3, float) {}
void BackgroundManager::UpdateState(float, Vector3) {}
void BackgroundManager::Clear() {}
Light* BackgroundManager::mainLight() const { return {}; }
void BackgroundManager::SetRun(bool) {}
float BackgroundManager::currSpeed() const { return {}; }
float BackgroundManager::currMileage() const { return {}; }
void BackgroundManager::AccelScroll(float, float, float, Callback<>) {}
void BackgroundManager::DecelScroll(float, float, Callback<>) {}
void BackgroundManager::Scroll(float, float, float, float, float, Callback<>) {}
void BackgroundManager::ActiveTiles(bool) {}
bool BackgroundManager::UseBossSpecialTile() const { return {}; }
void BackgroundManager::SetInBossTile(bool) {}
float BackgroundManager::GetFirstBossTilePosZ() const { return {}; }
void BackgroundManager::SetEntranceEvnActive(bool) {}
void BackgroundManager::EntranceEvnExit() {}
void BackgroundManager::SetBossEvnActive(std::string_view, bool) {}
void BackgroundManager::SetBossEvnPos(float) {}
void BackgroundManager::BossEvnEnter() {}
void BackgroundManager::BossEvnExit() {}
bool BackgroundManager::IsBossEvnActive() const { return {}; }
void BackgroundManager::ResetBossEvnAnimation(std::string_view) {}
void BackgroundManager::SetSurpriseEvnActive(bool) {}
void BackgroundManager::SetSurpriseEvnPos(float) {}
void BackgroundManager::OnWaveInfoChange(const StageData::WaveTemplate*) {}

}  // namespace Kestrune
