#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

// Four by four pixels; their reds are the key that mixes the texts of tables.
void DrawTableKey(Sheet& sheet) {
    Picture key(4, 4);
    for (int i = 0; i < 16; i++) key.pixels[size_t(i)] = {uint8_t(40 + 80 * Chance(i, 0, 200)), uint8_t(255 * Chance(i, 1, 200)), uint8_t(255 * Chance(i, 2, 200)), 255};
    sheet.Add("DK", key);
}

}  // namespace Art
