/*
 * Read stores the HP and its share of the maximum, and Display writes them out, so Read comes
 * first.
 */
#include "app/screens/battle/hud/HpReadout.hpp"

#include "engine/core/Format.hpp"

namespace Kestrune::UI {

void HpReadout::Read(int64_t hp, int64_t hpMax) {
    hpCache = hp;
    hpMaxCache = hpMax;
    // A maximum of 0 counts as empty, which avoids a division by zero.
    hpPercent = hpMax > 0 ? float(hp) / float(hpMax) : 0;
}

void HpReadout::Display() const {
    // With hpSStart 0.2 and hpSEnd 0.8, half HP gives 0.5.
    if (hpS) hpS->SetValue(hpSStart + hpPercent * (hpSEnd - hpSStart));
    if (hpText) hpText->text = Format(hpFmt, hpCache, hpMaxCache);
    if (hpPcntText) hpPcntText->text = Format("{0:" + hpPcntFmt + "}", hpPercent);
}

}  // namespace Kestrune::UI
