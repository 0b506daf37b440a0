/*
 * Shapes text with HarfBuzz and draws glyphs with FreeType into one texture shared by both fonts
 * and all sizes. Shape() gives glyph numbers and advances; Size::Find() turns such a number into a
 * place in the texture, drawing the glyph the first time. When the texture is full, Draw() empties
 * it, all sizes forget their glyphs and the generation goes up, so places handed out earlier no
 * longer hold.
 */
#include "engine/ui/Font.hpp"

#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include <cmath>
#include <string>

#include "engine/assets/Assets.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

// Places glyphs in rows from the top, a pixel apart.
class GlyphSheet {
public:
    static constexpr int size = 2048;
    // A free pixel on each side: 1 + 2046 + 1 is just 2048, so any glyph up to this size fits into
    // an empty sheet.
    static constexpr int largestGlyph = size - 2;

    // False means there is no room left below. A glyph 100 wide at x 1950 would need 2051 pixels,
    // so it starts a new row under the tallest glyph of the current one.
    bool Place(Font::Glyph& glyph, const FT_Bitmap& bitmap) {
        if (x_ + glyph.width + 1 > size) {
            x_ = 1;
            y_ += rowHeight_ + 1;
            rowHeight_ = 0;
        }
        if (y_ + glyph.height + 1 > size) return false;
        glyph.x = uint16_t(x_);
        glyph.y = uint16_t(y_);
        x_ += glyph.width + 1;
        rowHeight_ = std::max(rowHeight_, int(glyph.height));
        texture_->SetPixels(glyph.x, glyph.y, glyph.width, glyph.height, bitmap.buffer, size_t(bitmap.pitch));
        return true;
    }

    void Clear() {
        // Zeroes everything, since Place() writes only a glyph's own pixels: old ones would
        // otherwise show in the gaps between new glyphs.
        const std::vector<uint8_t> nothing(size * size);
        texture_->SetPixels(0, 0, size, size, nothing.data(), size);
        x_ = y_ = 1;
        rowHeight_ = 0;
        ++generation;
    }

    const std::shared_ptr<const Texture>& texture() const { return shared_; }
    uint32_t generation = 1;

private:
    std::shared_ptr<Texture> texture_ = Texture::Create(size, size, Texture::Format::Alpha);
    // The same texture seen as const, kept as a member so that texture() can return a reference.
    std::shared_ptr<const Texture> shared_ = texture_;
    int x_ = 1, y_ = 1, rowHeight_ = 0;
};

GlyphSheet& Sheet() {
    static GlyphSheet sheet;
    return sheet;
}

FT_Library Library() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

hb_buffer_t* ShapingBuffer() {
    static hb_buffer_t* buffer = hb_buffer_create();
    return buffer;
}

}  // namespace

struct Font::Face {
    hb_blob_t* file = nullptr;  // FreeType and HarfBuzz read from it as they go: only the parts in use lie in memory
    FT_Face drawn = nullptr;
    hb_font_t* shaped = nullptr;
    float unitsPerSize = 1000;

    // The file goes last, because the FreeType face reads straight from its bytes until it is
    // done.
    ~Face() {
        if (shaped) hb_font_destroy(shaped);
        if (drawn) FT_Done_Face(drawn);
        hb_blob_destroy(file);
    }
};

Font::Font(std::string_view name) : face_(std::make_unique<Face>()) {
    const std::string path = "fonts/" + std::string(name) + ".otf";
    face_->file = hb_blob_create_from_file((Assets::Root() / path).string().c_str());
    unsigned size = 0;
    const auto* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(face_->file, &size));
    // A missing file gives an empty blob of size 0. The font then stays without faces: Shape()
    // adds nothing and Draw() returns an empty glyph.
    if (!size || FT_New_Memory_Face(Library(), bytes, FT_Long(size), 0, &face_->drawn)) {
        face_->drawn = nullptr;
        Log::Error("no font " + path);
        return;
    }
    hb_face_t* face = hb_face_create(face_->file, 0);
    face_->shaped = hb_font_create(face);
    face_->unitsPerSize = float(hb_face_get_upem(face));
    // The HarfBuzz font holds its own reference to the face, so this one can be let go.
    hb_face_destroy(face);
}

Font::~Font() = default;

Font& Font::Regular() {
    static Font font("Regular");
    return font;
}

Font& Font::Bold() {
    static Font font("Bold");
    return font;
}

// Adds to the result without clearing it, so a text can be shaped piece by piece.
void Font::Shape(std::string_view text, uint32_t from, uint32_t to, std::vector<Shaped>& result) const {
    if (!face_->shaped || from >= to) return;
    hb_buffer_t* buffer = ShapingBuffer();
    hb_buffer_clear_contents(buffer);
    // The whole text goes in, with the range marked, so that HarfBuzz sees the letters on either
    // side and counts clusters in bytes from the start of the text.
    hb_buffer_add_utf8(buffer, text.data(), int(text.size()), from, int(to - from));
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    // Fills in only what is still unset, such as the script; the direction set above stays.
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(face_->shaped, buffer, nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, &count);
    // From font units to parts of the font size: with 1000 units, an advance of 500 becomes 0.5,
    // which is 20 pixels at size 40.
    const float scale = 1 / face_->unitsPerSize;
    for (unsigned i = 0; i < count; ++i) {
        const Vector2 offset = Vector2(positions[i].x_offset, positions[i].y_offset) * scale;
        result.push_back({infos[i].codepoint, infos[i].cluster, float(positions[i].x_advance) * scale, offset});
    }
}

// --- Pictures --------------------------------------------------------------------------------

const std::shared_ptr<const Texture>& Font::Glyphs() { return Sheet().texture(); }
uint32_t Font::generation() { return Sheet().generation; }

// The sizes are held by pointer, so a reference returned here stays valid when more are added.
Font::Size& Font::At(int pixels, float outline) {
    for (const auto& size : sizes_)
        if (size->pixels_ == pixels && size->outline_ == outline) return *size;
    sizes_.emplace_back(new Size(*this, pixels, outline));
    return *sizes_.back();
}

// A place of 0 means not drawn yet, so places count from 1 and the first glyph lies at index 0.
// Empty glyphs are kept too and aren't tried again. The reference holds only until the next
// Find(), which may move or empty the list.
const Font::Glyph& Font::Size::Find(uint32_t glyph) {
    if (glyph >= places_.size()) places_.resize(glyph + 256);
    if (!places_[glyph]) {
        const Glyph drawn = font_.Draw(glyph, pixels_, outline_);  // may empty the texture, and these lists with it
        // If Draw() emptied the texture, places_ is empty now and needs its room back before the
        // new glyph is noted.
        if (glyph >= places_.size()) places_.resize(glyph + 256);
        glyphs_.push_back(drawn);
        places_[glyph] = uint16_t(glyphs_.size());
    }
    return glyphs_[places_[glyph] - 1u];
}

void Font::ForgetGlyphs() {
    Sheet().Clear();
    // Both fonts draw into the same sheet, so both have to forget. The Size objects themselves
    // stay, and so do references to them.
    for (Font* font : {&Regular(), &Bold()})
        for (const auto& size : font->sizes_) {
            size->places_.clear();
            size->glyphs_.clear();
        }
}

Font::Glyph Font::Draw(uint32_t index, int pixels, float outline) const {
    Glyph result;
    FT_Face face = face_->drawn;
    if (!face || pixels > GlyphSheet::size || FT_Set_Pixel_Sizes(face, 0, FT_UInt(pixels)) || FT_Load_Glyph(face, index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
        return result;
    FT_Glyph glyph = nullptr;
    if (FT_Get_Glyph(face->glyph, &glyph)) return result;
    if (outline > 0) {
        static FT_Stroker stroker = [] {
            FT_Stroker made = nullptr;
            FT_Stroker_New(Library(), &made);
            return made;
        }();
        // FreeType takes the radius in 64ths of a pixel: 1.5 becomes 96. StrokeBorder then
        // replaces the glyph with its outer border, a thicker filled shape.
        FT_Stroker_Set(stroker, FT_Fixed(std::lround(outline * 64)), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    }
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
        result.width = uint16_t(drawn->bitmap.width);
        result.height = uint16_t(drawn->bitmap.rows);
        result.left = int16_t(drawn->left);
        result.top = int16_t(drawn->top);
        // Too large for even an empty sheet, so it is dropped here rather than emptying the
        // texture in vain. A glyph without width, such as a space, takes no room but keeps its
        // result.
        if (std::max(result.width, result.height) > GlyphSheet::largestGlyph) result = {};
        else if (result.width && !Sheet().Place(result, drawn->bitmap)) {
            ForgetGlyphs();
            // Can't fail for lack of room: the sheet is empty and the glyph is no larger than
            // largestGlyph.
            Sheet().Place(result, drawn->bitmap);
        }
    }
    // Frees the bitmap, or the outline if the conversion failed, as FT_Glyph_To_Bitmap replaces
    // the glyph only on success.
    FT_Done_Glyph(glyph);
    return result;
}

}  // namespace Engine
