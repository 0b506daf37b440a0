// Which light and weather each stage has: no two stages of a world look alike. A sky is a map of its own (assets/scenes), made of
// the world's tiles. A stage that isn't named here has the usual sky of its world. The id of a segment of the endless flight is 100
// times the flight's id plus its own number: the second time through the four worlds it is night.
#pragma once
#include <cstdint>
#include <map>

#include "config/tables/StageData.hpp"

namespace Tables {

struct Sky {
    const char* map;
    const char* weather;
};

inline Sky SkyOf(int32_t stage, Sky ofWorld) {
    using KRConfig::StageWeather;
    constexpr const char *Normal = StageWeather::Normal, *Rain = StageWeather::Rain, *Sandstorm = StageWeather::Sandstorm;
    static const std::map<int32_t, Sky> skies{
        {10002, {"CoastNoon", Normal}},      {10003, {"CoastDusk", Normal}},   {10004, {"CoastRain", Rain}},        {10005, {"CoastRed", Normal}},
        {10006, {"DesertMorning", Normal}},  {10007, {"Desert", Normal}},      {10008, {"DesertStorm", Sandstorm}}, {10009, {"DesertEvening", Normal}},
        {10010, {"DesertNight", Normal}},    {10011, {"IceDay", Normal}},      {10012, {"IceMist", Normal}},        {10014, {"IceNight", Normal}},
        {10015, {"IceAurora", Normal}},      {10017, {"CityDusk", Normal}},    {10018, {"CityMorning", Normal}},    {10019, {"CityAlarm", Normal}},
        {10020, {"CityStorm", Rain}},        {20001, {"CoastDusk", Normal}},   {20002, {"Desert", Normal}},         {20003, {"IceAurora", Normal}},
        {20004, {"CityAlarm", Rain}},        {20005, {"IceMist", Normal}},     {20006, {"CitySmog", Normal}},       {20007, {"CoastRain", Rain}},
        {20008, {"DesertNight", Normal}},    {20009, {"IceAurora", Normal}},   {20010, {"CityAlarm", Rain}},        {90002, {"IceNight", Normal}},
        {90003, {"DesertEvening", Normal}},  {90005, {"IceDay", Normal}},      {90006, {"Desert", Normal}},         {90007, {"IceAurora", Normal}},
        {90008, {"DesertNight", Normal}},    {90009, {"IceMist", Normal}},     {90010, {"DesertMorning", Normal}},  {90011, {"IceNight", Normal}},
        {90012, {"DesertStorm", Sandstorm}}, {8000105, {"CoastDusk", Normal}}, {8000106, {"DesertNight", Normal}},  {8000107, {"IceNight", Normal}},
        {8000108, {"CityStorm", Rain}},
    };
    const auto found = skies.find(stage);
    return found == skies.end() ? ofWorld : found->second;
}

}  // namespace Tables
