// White signs for buttons, tabs and lists, 96 pixels square; templates tint them.
#pragma once
#include "Canvas.hpp"

namespace Art {

struct Glyph {
    const char* name;
    void (*draw)(Canvas&);  // -1 to 1 both ways, in white
    bool isInSkin = true;   // else only part of other pictures
};
extern const std::vector<Glyph> kGlyphs;

Picture DrawGlyph(const std::string& name, int size = 96, Paint paint = {1, 1, 1});

}  // namespace Art
