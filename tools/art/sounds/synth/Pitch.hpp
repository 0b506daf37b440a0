// Notes by name: "A4" is 440 Hz, "F#5", "Bb3".
#pragma once
#include <string_view>

namespace Art {

int NoteNumber(std::string_view name);  // semitones; middle C ("C4") is 60
float Frequency(float noteNumber);
float Frequency(std::string_view name);

}  // namespace Art
