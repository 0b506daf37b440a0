/*
 * Hangs one weather effect below this object and shows or hides it gradually. Init replaces what
 * was there; SetDisplayWeather first ends the changes under way, then takes the path for rain or
 * for sand. Sand fades through the alpha of its renderers' tint, while rain is switched by a
 * delayed call, and both keep their tweens in `changes`.
 */
#include "stage/map/StageWeatherHandler.hpp"

#include "config/tables/StageData.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

COMPONENT(StageWeatherHandler, Component)

namespace {

const ValueName tint = "_TintColor";

}  // namespace

void StageWeatherHandler::Init(const std::string& weather) {
    // Backwards, so that the indices still to come stay right if a child leaves the list at once.
    for (size_t i = object().childCount(); i-- > 0;) Destroy(&object().child(i));
    EndChanges();
    sandRenerer.clear();
    // Stays null for a weather without an effect or a prefab that isn't found; SetDisplayWeather
    // then does nothing.
    currWeatherGo = nullptr;
    currWeather = weather;
    const bool isSandstorm = weather == StageWeather::Sandstorm;
    if (!isSandstorm && weather != StageWeather::Rain) return;
    const SceneObject* prefab = ResourceManager::LoadPrefab(isSandstorm ? "Prefabs/Effect/sandstorm" : "Prefabs/Effect/FX_Rain");
    if (!prefab) return;
    currWeatherGo = &Clone(*prefab, &transform());
    if (isSandstorm) PrepareSandstorm();
    currWeatherGo->SetActive(false);
}

void StageWeatherHandler::SetDisplayWeather(bool isDisplay) {
    if (!currWeatherGo) return;
    EndChanges();
    if (currWeather == StageWeather::Rain) SetRain(isDisplay);
    else SetSandstorm(isDisplay);
}

void StageWeatherHandler::EndChanges() {
    for (Tween& change : changes) change.Kill();
    changes.clear();
}

// --- Sand: it fades -------------------------------------------------------------------------------------

void StageWeatherHandler::PrepareSandstorm() {
    for (MeshRenderer* renderer : currWeatherGo->AllBelow<MeshRenderer>(true)) sandRenerer.emplace_back(renderer);
    // Read before a fade has changed it. The first renderer's alpha is the goal for all of them.
    if (!sandRenerer.empty()) sandstormOriAlpha = sandRenerer.front()->GetColor(tint).a;
}

void StageWeatherHandler::SetSandstorm(bool isDisplay) {
    if (isDisplay) currWeatherGo->SetActive(true);
    for (const Ref<MeshRenderer>& renderer : sandRenerer) {
        // Read before FadeSand sets the start value. Sand that had faded out to 0 takes 2 seconds
        // to come back, other sand 1 second, though it too starts from 0.
        const float alpha = renderer->GetColor(tint).a;
        if (!isDisplay) FadeSand(*renderer, alpha, 0, 1);
        else FadeSand(*renderer, 0, sandstormOriAlpha, alpha == 0 ? 2 : 1);
    }
}

void StageWeatherHandler::FadeSand(MeshRenderer& renderer, float from, float to, float seconds) {
    // Holds a Ref of its own, since the tween calls it after FadeSand has returned.
    const auto setAlpha = [sand = Ref<MeshRenderer>(&renderer)](float alpha) { sand->overrides.SetColor(tint, sand->GetColor(tint).WithAlpha(alpha)); };
    setAlpha(from);
    changes.push_back(Tween::Value(from, to, seconds, setAlpha).SetOwner(renderer));
}

// --- Rain: it begins and ends a little later --------------------------------------------------------------

void StageWeatherHandler::SetRain(bool isDisplay) {
    // A switch that was pending has been killed by now, so only the present state counts: rain
    // that was asked for, but called off before it began, just stays hidden.
    if (currWeatherGo->activeSelf() == isDisplay) return;
    const auto change = [rain = currWeatherGo, isDisplay] { rain->SetActive(isDisplay); };
    changes.push_back(Tween::Call(isDisplay ? 2 : 1, change).SetOwner(*currWeatherGo));
}

}  // namespace Kestrune
