#include "engine/ui/TextLayout.hpp"

#include <linebreak.h>

#include <array>
#include <optional>

#include "engine/core/Utf8.hpp"

namespace Engine {

namespace {

constexpr std::pair<std::string_view, Color> namedColors[] = {
    {"white", {1, 1, 1}},        {"black", {0, 0, 0}},         {"red", {1, 0.2f, 0.2f}},     {"green", {0.2f, 0.85f, 0.35f}}, {"blue", {0.3f, 0.55f, 1}},
    {"yellow", {1, 0.9f, 0.2f}}, {"orange", {1, 0.6f, 0.15f}}, {"gray", {0.5f, 0.5f, 0.5f}}, {"grey", {0.5f, 0.5f, 0.5f}},
};

std::optional<Color> ReadColor(std::string_view text) {
    if (text.size() > 1 && text.front() == '"' && text.back() == '"') text = text.substr(1, text.size() - 2);
    for (const auto& [name, color] : namedColors)
        if (name == text) return color;
    if (const auto color = ParseColor(text)) return color;
    return ParseColor("#" + std::string(text));
}

// A change of colour, at the start of a text: "<color=red>" or "</color>".
struct Tag {
    size_t length = 0;  // 0: none
    std::optional<Color> color;
};

Tag ReadTag(std::string_view text) {
    constexpr std::string_view start = "<color=", end = "</color>";
    if (text.starts_with(end)) return {end.size(), {}};
    if (!text.starts_with(start)) return {};
    const size_t close = text.find('>');
    if (close == text.npos) return {};
    const std::optional<Color> color = ReadColor(text.substr(start.size(), close - start.size()));
    return color ? Tag{close + 1, color} : Tag{};
}

bool IsSpace(char c) { return c == ' ' || c == '\t' || c == '\n' || c == '\r'; }

// Where lines may end, a mark for each byte.
const std::string& FindBreaks(const std::string& text) {
    static std::string breaks;
    static const bool ready = (init_linebreak(), true);
    breaks.resize(text.size());
    if (ready) set_linebreaks_utf8(reinterpret_cast<const utf8_t*>(text.data()), text.size(), "zh", breaks.data());
    return breaks;
}

}  // namespace

void TextLayout::Update(const std::string& text, const TextStyle& style) {
    const bool sameText = known_ && text == text_ && style.richText == style_.richText && style.bold == style_.bold;
    if (sameText && style == style_) return;
    style_ = style;
    if (!sameText) {
        text_ = text;
        ReadTags(text);
        Shape();
    }
    known_ = true;

    const auto lay = [this](int size) {
        fontSize_ = size;
        BreakLines(float(size));
    };
    lay(std::max(style.size, 1));
    if (style.minSize > 0 && !Fits()) {
        int low = std::min(style.minSize, style.size), high = style.size;  // low is taken even if it is too large
        while (high - low > 1) {
            const int middle = (low + high) / 2;
            lay(middle);
            (Fits() ? low : high) = middle;
        }
        lay(low);
    }
    PlaceLines();
}

bool TextLayout::Fits() const { return !cutsWord_ && size_.x <= style_.box.x + 0.5f && size_.y <= style_.box.y + 0.5f; }

void TextLayout::ReadTags(const std::string& text) {
    plain_.clear();
    spans_.clear();
    colors_.clear();
    spans_.push_back({0, 0, -1});
    if (!style_.richText || text.find('<') == text.npos) {
        plain_ = text;
        return;
    }
    std::vector<int> open;
    for (size_t at = 0; at < text.size();) {
        const Tag tag = text[at] == '<' ? ReadTag(std::string_view(text).substr(at)) : Tag{};
        if (!tag.length || (!tag.color && open.empty())) {
            plain_ += text[at++];
            continue;
        }
        at += tag.length;
        if (tag.color) {
            open.push_back(int(colors_.size()));
            colors_.push_back(*tag.color);
        } else open.pop_back();
        spans_.push_back({uint32_t(plain_.size()), uint32_t(at), open.empty() ? -1 : open.back()});
    }
}

void TextLayout::Shape() {
    Utf8::Mend(plain_);  // some bytes that are no UTF-8 make the library that finds line breaks end the program
    shaped_.clear();
    characters_.clear();
    // Each paragraph on its own: a line end has no glyph.
    for (size_t from = 0; from <= plain_.size();) {
        const size_t end = std::min(plain_.find('\n', from), plain_.size());
        font().Shape(plain_, uint32_t(from), uint32_t(end), shaped_);
        if (end < plain_.size()) shaped_.push_back({0, uint32_t(end), 0, Vector2(0)});
        from = end + 1;
    }
    const std::string& breaks = FindBreaks(plain_);
    characters_.reserve(shaped_.size());
    for (size_t i = 0; i < shaped_.size(); ++i) {
        const uint32_t byte = shaped_[i].byte;
        const uint32_t next = i + 1 < shaped_.size() ? shaped_[i + 1].byte : uint32_t(plain_.size());
        const char after = next > byte ? breaks[next - 1] : char(LINEBREAK_NOBREAK);
        const bool isEnd = plain_[byte] == '\n';
        characters_.push_back({shaped_[i], isEnd ? char(LINEBREAK_MUSTBREAK) : after == LINEBREAK_MUSTBREAK ? char(LINEBREAK_NOBREAK) : after, IsSpace(plain_[byte])});
    }
}

void TextLayout::BreakLines(float size) {
    lines_.clear();
    glyphs_.clear();
    size_ = Vector2(0);
    cutsWord_ = false;
    const float room = style_.wrap ? style_.box.x / size + 0.001f : unlimited;
    const uint32_t count = uint32_t(characters_.size());
    uint32_t first = 0, mayEnd = 0;
    float width = 0;
    for (uint32_t i = 0; i < count; ++i) {
        const Character& character = characters_[i];
        width += character.shaped.advance;
        if (width > room && !character.isSpace && i > first) {
            cutsWord_ |= mayEnd <= first;  // too long for a line
            const uint32_t end = mayEnd > first ? mayEnd : i;
            EndLine(first, end, size);
            first = end;
            width = 0;
            for (uint32_t j = first; j <= i; ++j) width += characters_[j].shaped.advance;
        }
        if (character.breakAfter == LINEBREAK_MUSTBREAK) {
            EndLine(first, i + 1, size);
            first = i + 1;
            width = 0;
        } else if (character.breakAfter == LINEBREAK_ALLOWBREAK) mayEnd = i + 1;
    }
    EndLine(first, count, size);
    size_.y = (Font::ascent + Font::descent + float(lines_.size() - 1) * Font::lineHeight * style_.lineSpacing) * size;
}

void TextLayout::EndLine(uint32_t first, uint32_t end, float size) {
    Line line;
    line.firstGlyph = uint32_t(glyphs_.size());
    const auto byteOf = [this](uint32_t character) { return character < characters_.size() ? characters_[character].shaped.byte : uint32_t(plain_.size()); };
    line.firstByte = byteOf(first);
    line.endByte = byteOf(end);
    float pen = 0;
    for (uint32_t i = first; i < end; ++i) {
        const Font::Shaped& shaped = characters_[i].shaped;
        const Span& span = *(std::upper_bound(spans_.begin(), spans_.end(), shaped.byte, [](uint32_t byte, const Span& s) { return byte < s.plain; }) - 1);
        glyphs_.push_back({shaped.glyph, span.given + shaped.byte - span.plain, Vector2(pen, 0) + shaped.offset * size, shaped.advance * size, span.color});
        pen += shaped.advance * size;
        if (!characters_[i].isSpace) line.width = pen;
    }
    line.endGlyph = uint32_t(glyphs_.size());
    size_.x = std::max(size_.x, line.width);
    lines_.push_back(line);
}

float TextLayout::Baseline(size_t line) const { return top_ - (Font::ascent + float(line) * Font::lineHeight * style_.lineSpacing) * float(fontSize_); }

void TextLayout::PlaceLines() {
    const Vector2 fraction = FractionOf(style_.alignment);
    top_ = (size_.y - style_.box.y) * fraction.y;
    left_ = (style_.box.x - size_.x) * fraction.x;
    for (size_t i = 0; i < lines_.size(); ++i) {
        const Vector2 start((style_.box.x - lines_[i].width) * fraction.x, Baseline(i));
        for (uint32_t glyph = lines_[i].firstGlyph; glyph < lines_[i].endGlyph; ++glyph) glyphs_[glyph].pen += start;
    }
}

// --- Carets ----------------------------------------------------------------------------------

size_t TextLayout::LineOf(size_t byte) const {
    size_t line = 0;
    while (line + 1 < lines_.size() && lines_[line + 1].firstByte <= byte) ++line;
    return line;
}

Vector2 TextLayout::PlaceOf(size_t byte) const {
    const size_t index = LineOf(byte);
    const Line& line = lines_[index];
    for (uint32_t i = line.firstGlyph; i < line.endGlyph; ++i)
        if (glyphs_[i].byte >= byte) return {glyphs_[i].pen.x, Baseline(index)};
    if (line.firstGlyph == line.endGlyph) return {style_.box.x * FractionOf(style_.alignment).x, Baseline(index)};
    const Glyph& last = glyphs_[line.endGlyph - 1];
    return {last.pen.x + last.advance, Baseline(index)};
}

size_t TextLayout::ByteAt(Vector2 point) const {
    size_t index = 0;
    while (index + 1 < lines_.size() && point.y < Baseline(index) - Font::descent * float(fontSize_)) ++index;
    const Line& line = lines_[index];
    for (uint32_t i = line.firstGlyph; i < line.endGlyph; ++i) {
        const bool isLineEnd = plain_[glyphs_[i].byte] == '\n';
        if (isLineEnd || point.x < glyphs_[i].pen.x + glyphs_[i].advance / 2) return glyphs_[i].byte;
    }
    return line.endByte;
}

}  // namespace Engine
