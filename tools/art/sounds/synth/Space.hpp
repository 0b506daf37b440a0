// Room, echo and the last touch: what happens to a sound after its tones have been added up.
// A loop is treated as a ring: what rings on after its end is heard at its beginning.
#pragma once
#include "Sound.hpp"

namespace Art {

enum class Ends { open, loop };  // an open sound gets longer by what rings on

struct Room {
    float seconds = 1.2f;  // until the sound has died away
    float bright = 5000;   // walls swallow what is above
    float size = 1;        // 0.3 a cupboard, 1 a hall, 2 a valley
};

// Only what the room answers, without the sound itself.
Sound AnswerOf(const Room& room, const Sound& sound, Ends ends);

// Repeats, from left to right and back, each quieter and darker.
Sound EchoesOf(const Sound& sound, float delay, float feedback, Ends ends);

// A second player on the left and a third on the right, who drift a little in time and pitch.
Sound ChorusOf(const Sound& sound, Ends ends);

// Leaves room for other sounds around a frequency: of this sound only `left` (0 to 1) remains there.
void Hollow(Sound& sound, float frequency, float left, Ends ends);

// Turns down peaks above the ceiling, smoothly and ahead of time.
void Limit(Sound& sound, float ceiling, Ends ends);

}  // namespace Art
