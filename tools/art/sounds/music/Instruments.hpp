// The orchestra: what the pieces are played with.
#pragma once
#include "Score.hpp"

namespace Art::Instruments {

extern const Part keys, bell, flute, lead, pluck, pad, strings, brass, lowStrings;
extern const Part bass, softBass;
extern const Part kick, softKick, snare, rim, clap, hat, openHat, shaker, crash, tom, drum;

}  // namespace Art::Instruments
