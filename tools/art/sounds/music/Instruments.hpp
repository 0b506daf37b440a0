// The orchestra: what the pieces are played with.
#pragma once
#include "Score.hpp"

namespace Art::Instruments {

extern const Part keys, bell, flute, lead, pluck, pad, strings, brass, lowStrings, choir;
extern const Part reed, lute, glass, neon, guitar, mallet, steel;
extern const Part bass, softBass, pulseBass;
extern const Part kick, softKick, snare, gatedSnare, rim, clap, hat, openHat, shaker, crash, tom, drum;
extern const Part dum, tek, conga;
extern const Part rise;  // a wind that swells for one bar and ends on the next beat

}  // namespace Art::Instruments
