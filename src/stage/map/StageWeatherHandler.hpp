// The weather of a stage, which hangs below its camera: flying sand, rain, or nothing. Surprise waves have none.
#pragma once
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/graphics/MeshRenderer.hpp"

namespace Kestrune {

class StageWeatherHandler : public Component {
public:
    void Init(const std::string& weather);  // a name of StageWeather; it begins hidden
    void SetDisplayWeather(bool isDisplay);

private:
    void EndChanges();
    void PrepareSandstorm();
    void SetSandstorm(bool isDisplay);
    void FadeSand(MeshRenderer& renderer, float from, float to, float seconds);
    void SetRain(bool isDisplay);

    std::string currWeather;
    Ref<SceneObject> currWeatherGo;
    float sandstormOriAlpha = 0;
    std::vector<Ref<MeshRenderer>> sandRenerer;
    std::vector<Tween> changes;  // a new one ends those that are under way
};

}  // namespace Kestrune
