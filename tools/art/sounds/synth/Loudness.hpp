// How loud a sound is to the ear, by the weighting of ITU-R BS.1770: dB below full scale.
#pragma once
#include "Sound.hpp"

namespace Art {

// Of the loudest fifth of a second: what counts for effects.
float LoudestMoment(const Sound& sound);

// Of the whole: what counts for music.
float LoudnessOf(const Sound& sound);

// What a phone's small speaker leaves of a sound.
Sound ThroughPhone(const Sound& sound);

// The frequency (Hz) below which half of what one hears lies: dull or piercing?
float Brightness(const Sound& sound);

}  // namespace Art
