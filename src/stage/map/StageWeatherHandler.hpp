// Shows the stage's weather before its camera: a StageWeather.
#pragma once
#include <string>

#include "engine/scene/Component.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

class StageWeatherHandler : public Component {
public:
    void Init(std::string weather);  // hidden
    void SetDisplayWeather(bool isDisplay);
};

}  // namespace Kestrune
