// The characters that the game's fonts cover: what its texts use and what a player may type into them.
#pragma once
#include <hb.h>

namespace Art {

// Adds Latin with the accents that the font has (Western European, Pinyin, Vietnamese), Greek, Cyrillic,
// punctuation, symbols, and the Chinese characters of GB 2312 with some that are frequent in names but missing there.
void AddCharacters(hb_set_t* characters);

}  // namespace Art
