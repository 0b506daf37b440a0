// Breaks a text into lines and places its characters. Keeps the result until something it depends on changes.
// Lengths are canvas units; the origin is the upper left corner of the box, y up.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/ui/Alignment.hpp"
#include "engine/ui/Font.hpp"

namespace Engine {

struct TextStyle {
    int size = 34;
    int minSize = 0;  // above 0: shrinks down to this until it fits into the box
    bool bold = false, wrap = true, richText = true;
    float lineSpacing = 1;
    Alignment alignment = Alignment::UpperLeft;
    Vector2 box{0};
    bool operator==(const TextStyle&) const = default;
};

class TextLayout {
public:
    struct Glyph {
        uint32_t id;    // in the font
        uint32_t byte;  // of its character in the text as it was given
        Vector2 pen;    // where it stands on the baseline
        float advance;
        int color;  // in colors(); -1: the text's own
    };
    struct Line {
        uint32_t firstGlyph = 0, endGlyph = 0;
        uint32_t firstByte = 0, endByte = 0;
        float width = 0;  // without spaces at its end
    };

    // Does nothing while text and style are those of the last time.
    void Update(const std::string& text, const TextStyle& style);

    const std::vector<Glyph>& glyphs() const { return glyphs_; }
    const std::vector<Line>& lines() const { return lines_; }
    const std::vector<Color>& colors() const { return colors_; }  // of the tags
    Vector2 size() const { return size_; }                        // of the text itself
    Rect bounds() const { return {left_, top_ - size_.y, size_.x, size_.y}; }
    int fontSize() const { return fontSize_; }  // after shrinking
    Font& font() const { return style_.bold ? Font::Bold() : Font::Regular(); }

    // For texts without tags: where the caret before a byte stands on its baseline, and the byte whose caret is nearest to a point.
    Vector2 PlaceOf(size_t byte) const;
    size_t ByteAt(Vector2 point) const;
    size_t LineOf(size_t byte) const;

private:
    struct Span {
        uint32_t plain, given;  // where a stretch without tags begins: in the text without tags, and in the text as it was given
        int color;
    };
    struct Character {
        Font::Shaped shaped;
        char breakAfter;
        bool isSpace;
    };

    void ReadTags(const std::string& text);
    void Shape();
    void BreakLines(float size);
    void EndLine(uint32_t first, uint32_t end, float size);
    void PlaceLines();
    float Baseline(size_t line) const;
    bool Fits() const;

    std::string text_;
    TextStyle style_;
    bool known_ = false;

    std::string plain_;
    std::vector<Span> spans_;
    std::vector<Color> colors_;
    std::vector<Font::Shaped> shaped_;
    std::vector<Character> characters_;

    std::vector<Glyph> glyphs_;
    std::vector<Line> lines_;
    Vector2 size_{0};
    bool cutsWord_ = false;
    float left_ = 0, top_ = 0;
    int fontSize_ = 0;
};

}  // namespace Engine
