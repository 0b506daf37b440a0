// Packs sprites into one sheet: <Name>.png and <Name>.json with the place of every sprite.
// The game names a sprite "Name/sprite". Used by all programs that make sprites:
//     Sheet sheet;
//     sheet.Add("spark", picture);
//     sheet.Add("panel", picture, {32, 32, 32, 32});
//     sheet.Save(assets / "art", "Effects");
#pragma once
#include <filesystem>
#include <map>
#include <string>

#include "Picture.hpp"

namespace Art {

// The parts of a nine-sliced sprite that keep their size, in pixels.
struct Border {
    int left = 0, bottom = 0, right = 0, top = 0;
};

// The point that sits on an object's position; (0, 0) is the lower left corner.
struct Pivot {
    float x = 0.5f, y = 0.5f;
};

class Sheet {
public:
    struct Sprite {
        Picture picture;
        Border border;
        Pivot pivot;
        float pixelsPerUnit = 100;
    };

    void Add(const std::string& name, Picture picture, Border border = {}, Pivot pivot = {});

    // How many canvas units wide a sprite is where a screen shows it in its own size. Without this a pixel is a unit.
    void SetWidth(const std::string& name, float units);

    // Throws when the sprites don't fit into 2048 x 2048 pixels.
    void Save(const std::filesystem::path& folder, const std::string& name) const;

    const std::map<std::string, Sprite>& sprites() const { return sprites_; }

private:
    std::map<std::string, Sprite> sprites_;
};

}  // namespace Art
