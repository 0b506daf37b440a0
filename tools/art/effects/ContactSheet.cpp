#include <algorithm>

#include "Drawing.hpp"
#include "Sheets.hpp"

namespace Art {

namespace {

constexpr int kWidth = 1500, kGap = 10;

// The four worlds' grounds as the game shows them, from dark to bright.
const uint32_t kGrounds[] = {0x1f2a44, 0x2c5878, 0x4a6a5c, 0x8d8a80, 0xa9bccb};

class Wall {
public:
    void Begin(uint32_t ground) {
        EndRow();
        ground_ = Colour::Hex(ground);
        Paint(kGap);
    }

    void Hang(const Picture& sprite, Colour tint) {
        if (x_ + sprite.width + kGap > kWidth) EndRow();
        if (sprite.height + kGap > height_) Paint(sprite.height + kGap);
        for (int y = 0; y < sprite.height; y++) {
            for (int x = 0; x < sprite.width; x++) Cover(picture_.At(x_ + x, y_ + y), sprite.At(x, y), tint);
        }
        x_ += sprite.width + kGap;
    }

    Picture Finish() {
        EndRow();
        return picture_;
    }

private:
    void EndRow() { x_ = kGap, y_ += height_, height_ = 0; }

    // Makes the row that high.
    void Paint(int height) {
        picture_.height = y_ + height;
        picture_.pixels.resize(size_t(kWidth) * size_t(y_ + height), {uint8_t(ground_.r * 255), uint8_t(ground_.g * 255), uint8_t(ground_.b * 255), 255});
        height_ = height;
    }

    static void Cover(Pixel& below, Pixel sprite, Colour tint) {
        float alpha = float(sprite.a) / 255;
        auto mix = [&](uint8_t& under, uint8_t over, float by) { under = uint8_t(float(under) * (1 - alpha) + float(over) * by * alpha); };
        mix(below.r, sprite.r, tint.r);
        mix(below.g, sprite.g, tint.g);
        mix(below.b, sprite.b, tint.b);
    }

    Picture picture_{kWidth, 0};
    Colour ground_;
    int x_ = kGap, y_ = 0, height_ = 0;
};

}  // namespace

void SaveContactSheet(const std::filesystem::path& file, const Sheet& particles, const Sheet& bullets, const Sheet& pickups) {
    Wall wall;
    wall.Begin(kGrounds[0]);
    for (const auto& [name, sprite] : particles.sprites()) wall.Hang(sprite.picture, name.starts_with("coin") ? Colour::Hex(0xffd24a) : Colour{});
    for (uint32_t ground : kGrounds) {
        wall.Begin(ground);
        for (const auto& [name, sprite] : bullets.sprites()) wall.Hang(sprite.picture, {});
        for (const auto& [name, sprite] : pickups.sprites()) wall.Hang(sprite.picture, {});
    }
    SavePng(file, wall.Finish());
}

}  // namespace Art
