#include "Sheet.hpp"

#include <algorithm>
#include <fstream>
#include <optional>
#include <stdexcept>
#include <utility>

namespace Art {

namespace {

constexpr int kLargestSide = 2048;
constexpr int kRim = 2;  // every sprite's edge is repeated this far, so that filtering never reaches a neighbour

struct Place {
    const std::string* name;
    const Sheet::Sprite* sprite;
    int x = 0, y = 0;
};

struct Packing {
    int width = 0, height = 0, rim = kRim;
    std::vector<Place> places;
};

// Puts the sprites, tallest first, into rows of the given width.
std::optional<Packing> PackRows(std::vector<Place> places, int width) {
    Packing packing{0, 0, places.size() > 1 ? kRim : 0, std::move(places)};  // a picture alone has no neighbour
    const int rim = packing.rim;
    int x = 0, rowHeight = 0;
    for (Place& place : packing.places) {
        int w = place.sprite->picture.width + 2 * rim, h = place.sprite->picture.height + 2 * rim;
        if (w > width) return {};
        if (x + w > width) x = 0, packing.height += std::exchange(rowHeight, 0);
        place.x = x + rim;
        place.y = packing.height + rim;
        x += w;
        rowHeight = std::max(rowHeight, h);
        packing.width = std::max(packing.width, x);
    }
    packing.height += rowHeight;
    if (packing.height > kLargestSide) return {};
    return packing;
}

// Tries widths and keeps the smallest sheet; of equal ones the squarest.
Packing Pack(const std::map<std::string, Sheet::Sprite>& sprites, const std::string& sheetName) {
    std::vector<Place> places;
    for (const auto& [name, sprite] : sprites) places.push_back({&name, &sprite});
    std::ranges::sort(places, {}, [](const Place& place) { return std::pair(-place.sprite->picture.height, *place.name); });

    std::optional<Packing> best;
    auto cost = [](const Packing& packing) { return std::pair(packing.width * packing.height, std::max(packing.width, packing.height)); };
    for (int width = 16; width <= kLargestSide; width += 4) {
        std::optional<Packing> packing = PackRows(places, width);
        if (packing && (!best || cost(*packing) < cost(*best))) best = std::move(packing);
    }
    if (!best) throw std::runtime_error("the sprites of sheet " + sheetName + " don't fit into " + std::to_string(kLargestSide) + " pixels");
    return *best;
}

void CopyWithRim(const Picture& from, Picture& to, int left, int top, int rim) {
    for (int y = -rim; y < from.height + rim; y++) {
        for (int x = -rim; x < from.width + rim; x++) {
            to.At(left + x, top + y) = from.At(std::clamp(x, 0, from.width - 1), std::clamp(y, 0, from.height - 1));
        }
    }
}

void WriteSprite(std::ostream& out, const Place& place) {
    const auto& [picture, border, pivot, pixelsPerUnit] = *place.sprite;
    out << "    \"" << *place.name << "\": {\"rect\": [" << place.x << ", " << place.y << ", " << picture.width << ", " << picture.height << "]";
    if (border.left || border.bottom || border.right || border.top) {
        out << ", \"border\": [" << border.left << ", " << border.bottom << ", " << border.right << ", " << border.top << "]";
    }
    if (pivot.x != 0.5f || pivot.y != 0.5f) out << ", \"pivot\": [" << pivot.x << ", " << pivot.y << "]";
    if (pixelsPerUnit != 100) out << ", \"pixelsPerUnit\": " << pixelsPerUnit;
    out << "}";
}

}  // namespace

void Sheet::Add(const std::string& name, Picture picture, Border border, Pivot pivot) {
    if (picture.width <= 0 || picture.height <= 0) throw std::runtime_error("sprite " + name + " is empty");
    BleedColours(picture, 4);
    if (!sprites_.try_emplace(name, Sprite{std::move(picture), border, pivot}).second) throw std::runtime_error("two sprites are called " + name);
}

void Sheet::SetWidth(const std::string& name, float units) {
    Sprite& sprite = sprites_.at(name);
    sprite.pixelsPerUnit = float(sprite.picture.width) * 100 / units;
}

void Sheet::Save(const std::filesystem::path& folder, const std::string& name) const {
    Packing packing = Pack(sprites_, name);
    std::ranges::sort(packing.places, {}, [](const Place& place) { return *place.name; });

    Picture page(packing.width, packing.height);
    std::ofstream list(folder / (name + ".json"));
    list << "{\"sprites\": {\n";
    for (const Place& place : packing.places) {
        CopyWithRim(place.sprite->picture, page, place.x, place.y, packing.rim);
        WriteSprite(list, place);
        list << (&place == &packing.places.back() ? "\n" : ",\n");
    }
    list << "}}\n";
    if (!list.flush()) throw std::runtime_error("can't write " + (folder / name).string() + ".json");
    SavePng(folder / (name + ".png"), page);
}

}  // namespace Art
