// HP as a bar and in figures, for the displays of units and of their parts. What a template leaves out isn't written.
#pragma once
#include <cstdint>
#include <string>

#include "config/Names.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

struct HpReadout {
    float hpSStart = 0, hpSEnd = 1;  // the bar's value without HP, and with full HP
    Ref<Slider> hpS;
    Ref<Text> hpText, hpPcntText;
    std::string hpFmt = "{0}/{1}";
    std::string hpPcntFmt = "P1";

    int64_t hpCache = 1, hpMaxCache = 1;
    float hpPercent = 1;

    void Read(int64_t hp, int64_t hpMax);
    void Display() const;
};

}  // namespace Kestrune::UI
