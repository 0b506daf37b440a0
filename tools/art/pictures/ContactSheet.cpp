#include "ContactSheet.hpp"

namespace Art {

namespace {

constexpr float kCell = 116, kLabel = 16;  // an icon of 128 pixels stands on the phone as large as 96 here
constexpr float kShown = 0.75f;

}  // namespace

void ContactSheet::Add(const std::string& title, const Sheet& sheet) {
    rows_.push_back({title, {}});
    for (const auto& [name, sprite] : sheet.sprites()) {
        if (int(rows_.back().cells.size()) == columns_) rows_.push_back({"", {}});
        rows_.back().cells.emplace_back(name, sprite.picture);
    }
}

void ContactSheet::DrawRow(Canvas& canvas, const Row& row, float top, float left) const {
    canvas.Colour(Rgb(0xffffff)).Text(row.title, {left + canvas.TextWidth(row.title, 14) / 2 + 4, top - 13}, 14);
    for (size_t i = 0; i < row.cells.size(); i++) {
        const auto& [name, picture] = row.cells[i];
        glm::vec2 middle(left + (float(i) + 0.5f) * kCell, top - kLabel - kCell / 2);
        canvas.Draw(picture, middle, std::min(kShown, (kCell - 4) / float(std::max(picture.width, picture.height))));
        canvas.Colour(Rgb(0xffffff), 0.8f).Text(name, middle - glm::vec2(0, kCell / 2 + 10), 12);
    }
}

void ContactSheet::Save(const std::filesystem::path& file) const {
    const float half = kCell * float(columns_), rowHeight = kCell + kLabel * 2;
    Canvas canvas(int(half) * 2, int(rowHeight) * int(rows_.size()));
    canvas.Colour(Rgb(0x141e2a)).Everything();
    canvas.Colour(Rgb(0x6d8a72)).Box(half, 0, 2 * half, rowHeight * float(rows_.size()));
    for (size_t i = 0; i < rows_.size(); i++) {
        float top = rowHeight * float(rows_.size() - i);
        DrawRow(canvas, rows_[i], top, 0);
        DrawRow(canvas, rows_[i], top, half);
    }
    SavePng(file, canvas.Develop());
}

}  // namespace Art
