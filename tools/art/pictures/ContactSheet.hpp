// Shows all sprites with their names on dark and on mid ground, as large as on the phone: to be looked at, not to be shipped.
#pragma once
#include "Canvas.hpp"
#include "Sheet.hpp"

namespace Art {

class ContactSheet {
public:
    explicit ContactSheet(int columns = 9) : columns_(columns) {}

    void Add(const std::string& title, const Sheet& sheet);
    void Save(const std::filesystem::path& file) const;

private:
    struct Row {
        std::string title;
        std::vector<std::pair<std::string, Picture>> cells;
    };
    void DrawRow(Canvas& canvas, const Row& row, float top, float left) const;

    int columns_;
    std::vector<Row> rows_;
};

}  // namespace Art
