// The game's fonts, and the one texture that holds all characters drawn so far.
// Fonts are assets/fonts/Regular.otf and Bold.otf; characters are added to the texture when they are first shown.
#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {

class Font {
public:
    static Font& Regular();
    static Font& Bold();

    // --- Shaping: lengths are parts of the font size --------------------------------------------------
    struct Shaped {
        uint32_t glyph;
        uint32_t byte;  // of its character in the text
        float advance;
        Vector2 offset;
    };
    void Shape(std::string_view text, uint32_t from, uint32_t to, std::vector<Shaped>& result) const;

    // The room above and below the baseline, and from line to line. Chinese and Latin letters both look centred in it.
    static constexpr float ascent = 0.96f, descent = 0.24f, lineHeight = 1.25f;

    // --- Pictures of glyphs -----------------------------------------------------------------------------
    struct Glyph {
        uint16_t x = 0, y = 0, width = 0, height = 0;  // in the texture; no width: nothing to draw
        int16_t left = 0, top = 0;                     // from the pen, in pixels; y up
    };
    // All glyphs of one size, and of one outline's width; both in pixels.
    class Size {
    public:
        const Glyph& Find(uint32_t glyph);

    private:
        friend class Font;
        Size(const Font& font, int pixels, float outline) : font_(font), pixels_(pixels), outline_(outline) {}
        const Font& font_;
        int pixels_;
        float outline_;
        std::vector<uint16_t> places_;  // by glyph: its place in the list, from 1
        std::vector<Glyph> glyphs_;
    };
    Size& At(int pixels, float outline = 0);

    static const std::shared_ptr<const Texture>& Glyphs();
    // Grows when the texture was full and had to be emptied: all texts of this frame then have to be filled in again.
    static uint32_t generation();

    ~Font();

private:
    struct Face;
    explicit Font(std::string_view name);
    Glyph Draw(uint32_t glyph, int pixels, float outline) const;
    static void ForgetGlyphs();

    std::unique_ptr<Face> face_;
    std::vector<std::unique_ptr<Size>> sizes_;
};

}  // namespace Engine
