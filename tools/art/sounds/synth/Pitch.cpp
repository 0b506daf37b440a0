#include "Pitch.hpp"

#include <cmath>
#include <stdexcept>
#include <string>

namespace Art {

int NoteNumber(std::string_view name) {
    constexpr std::string_view kLetters = "C.D.EF.G.A.B";
    size_t letter = name.empty() ? std::string_view::npos : kLetters.find(name[0]);
    if (letter == std::string_view::npos || name[0] == '.' || name.size() < 2) throw std::runtime_error("no note: " + std::string(name));
    int shift = name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0;
    int octave = name.back() - '0';
    return 12 * (octave + 1) + int(letter) + shift;
}

float Frequency(float noteNumber) { return 440 * std::exp2((noteNumber - 69) / 12); }
float Frequency(std::string_view name) { return Frequency(float(NoteNumber(name))); }

}  // namespace Art
