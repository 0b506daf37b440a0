// The game's sound effects: every one is a few tones, a room and a loudness.
// Several play at once, some ten times a second, so all begin softly, none has much above 5 kHz,
// and the more often one is heard, the quieter it is. Those with a pitch keep to D major, like the music.
#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "synth/Space.hpp"
#include "synth/Tone.hpp"

namespace Art {

struct Effect {
    std::string name;
    float loudness;  // dB, of its loudest moment: half-way between good headphones and a phone's speaker
    std::vector<Tone> tones;
    float wet = 0;  // how much of the room is heard
    Room room = {.seconds = 0.8f, .bright = 3500, .size = 0.6f};
    int takes = 1;

    // For sounds that are heard all the time: makes three takes that differ a little, <name>.ogg, <name>_2.ogg and <name>_3.ogg.
    Effect Often() const;
};

std::vector<Effect> Shots();
std::vector<Effect> Hits();  // and explosions
std::vector<Effect> Pickups();
std::vector<Effect> Interface();
std::vector<Effect> Hangar();   // everything outside the battles that is worth a sound of its own
std::vector<Effect> Bosses();   // those with a voice: how they come, and how they end
std::vector<Effect> Moments();  // warnings, ultimate skills, victory: what happens once in a while

Sound Render(const Effect& effect, int take);

// The notes one after another, every `gap` seconds, each played with the same tone.
std::vector<Tone> Notes(std::initializer_list<std::string_view> notes, float gap, const Tone& tone);

// `size` times as long and deep as a small aircraft's.
std::vector<Tone> Explosion(float size);

std::vector<Tone> operator+(std::vector<Tone> tones, const std::vector<Tone>& more);

}  // namespace Art
