// A picture on the graphics card. Its rows count from the top: (0, 0) is the upper left corner, also of what cameras draw.
// It is sent to the card when it is first drawn; without a card everything but drawing works. A file is decoded when it is
// first drawn, or on another thread before that, if ReadAhead was called.
#pragma once
#include <cstdint>
#include <future>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/GpuObject.hpp"

namespace Engine {

class Texture {
public:
    enum class Format : uint8_t { Color, Alpha };  // Alpha: opacity only, white; for glyphs

    static std::shared_ptr<Texture> Load(std::string_view name);                                   // "Effects": assets/art/Effects.png (or .jpg)
    static std::shared_ptr<Texture> FromBytes(std::string_view pictureFile);                       // the content of a PNG or JPEG file; null if it is none
    static std::shared_ptr<Texture> Create(int width, int height, Format format = Format::Color);  // clear
    static const std::shared_ptr<Texture>& White();
    static std::vector<std::string> Names();
    static std::vector<std::shared_ptr<Texture>> Loaded();  // those from files

    void ReadAhead();  // for a picture that will be drawn soon
    void Release();    // for a picture that won't: frees its memory until it is drawn again

    virtual ~Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    const std::string& name() const { return name_; }
    int width() const { return width_; }
    int height() const { return height_; }
    Vector2 size() const { return {width_, height_}; }
    Format format() const { return format_; }

    // Pictures are drawn smoothly and without repetition unless told otherwise.
    bool repeats() const { return repeats_; }
    void SetRepeats(bool repeats);

    Color PixelAt(int x, int y) const;  // y from the top; its colour times its opacity; clear outside

    // Replaces part of a picture that was made by Create. rows: 4 bytes a pixel, or 1 for Alpha; `pitch` bytes from row to row.
    void SetPixels(int x, int y, int width, int height, const uint8_t* rows, size_t pitch);

    // Sends what has changed since the last time and gives the card's number for the texture; 0 without a card.
    virtual uint32_t Prepare() const;

protected:
    Texture(int width, int height, Format format) : width_(width), height_(height), format_(format) {}

    int width_, height_;
    Format format_;
    mutable GpuObject onCard_{GpuObject::Kind::Texture};

private:
    size_t bytesPerPixel() const { return format_ == Format::Color ? 4 : 1; }
    using Pixels = std::shared_ptr<uint8_t[]>;
    bool ReadPicture() const;  // the pixels of a file are dropped once the card has them, and read again if needed
    void Allocate() const;
    void SendRows(int from, int to) const;

    std::string name_, file_;
    bool repeats_ = false;
    mutable bool samplingSent_ = false;
    mutable std::future<Pixels> decoding_;
    mutable Pixels pixels_;
    mutable int changedFrom_ = 0, changedTo_ = 0;  // rows that the card doesn't have yet
    int writtenTo_ = 0;                            // below this row nothing was ever written
};

}  // namespace Engine
