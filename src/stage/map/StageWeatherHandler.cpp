#include "stage/map/StageWeatherHandler.hpp"

namespace Kestrune {

COMPONENT(StageWeatherHandler, Component)

void StageWeatherHandler::Init(std::string) {}
void StageWeatherHandler::SetDisplayWeather(bool) {}

}  // namespace Kestrune
