#include "engine/graphics/Texture.hpp"

#include <SDL_image.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <semaphore>

#include "engine/assets/Assets.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/OpenGl.hpp"

namespace Engine {

namespace {

// Both formats write the highest byte first.
size_t NumberAt(std::string_view file, size_t at, size_t bytes) {
    size_t number = 0;
    for (; bytes > 0 && at < file.size(); ++at, --bytes) number = number << 8 | uint8_t(file[at]);
    return number;
}

// Checked here, because the library allocates any size that a file claims to have and hangs at a PNG that was cut off.
constexpr size_t longestSide = 8192;
constexpr size_t headerBytes = 65536;  // at the start of a file; the picture's size stands there

struct Header {
    const char* kind = nullptr;  // null: no picture that can be read
    size_t width = 0, height = 0;
};

bool IsWholePng(std::string_view file) {
    for (size_t chunk = 8; chunk + 12 <= file.size(); chunk += 12 + NumberAt(file, chunk, 4))
        if (file.substr(chunk + 4, 4) == "IEND") return true;
    return false;
}

Header ReadJpegHeader(std::string_view file) {
    for (size_t segment = 2; file.starts_with("\xFF\xD8") && segment + 9 <= file.size(); segment += 2 + NumberAt(file, segment + 2, 2)) {
        const size_t kind = NumberAt(file, segment + 1, 1);
        const bool tellsSize = kind == 0xC0 || (kind > 0xC0 && kind < 0xD0 && kind % 4 != 0);
        if (tellsSize) return {"JPG", NumberAt(file, segment + 7, 2), NumberAt(file, segment + 5, 2)};
    }
    return {};
}

Header ReadHeader(std::string_view file) {
    const Header header = file.starts_with("\x89PNG") ? Header{"PNG", NumberAt(file, 16, 4), NumberAt(file, 20, 4)} : ReadJpegHeader(file);
    return std::min(header.width, header.height) > 0 && std::max(header.width, header.height) <= longestSide ? header : Header{};
}

// Colours are blended as colour times opacity: soft edges then have no dark rim.
void MultiplyByOpacity(uint8_t* pixels, size_t count) {
    for (uint8_t* pixel = pixels; pixel != pixels + count * 4; pixel += 4) {
        const uint32_t opacity = pixel[3];
        if (opacity == 255) continue;
        for (int i = 0; i < 3; ++i) pixel[i] = uint8_t((pixel[i] * opacity + 127) / 255);
    }
}

// Four bytes a pixel, as they are blended; null if they can't be read. They stay where the library wrote them.
std::shared_ptr<uint8_t[]> Decode(std::string_view file, int width, int height) {
    const Header header = ReadHeader(file);
    if (!header.kind || (file.starts_with("\x89PNG") && !IsWholePng(file))) return nullptr;
    SDL_Surface* surface = IMG_LoadTyped_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1, header.kind);
    if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32) {
        SDL_Surface* converted = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0);
        SDL_FreeSurface(std::exchange(surface, converted));
    }
    if (!surface || surface->w != width || surface->h != height || surface->pitch != width * 4) {
        SDL_FreeSurface(surface);
        return nullptr;
    }
    std::shared_ptr<uint8_t[]> pixels(static_cast<uint8_t*>(surface->pixels), [surface](uint8_t*) { SDL_FreeSurface(surface); });
    MultiplyByOpacity(pixels.get(), size_t(width) * size_t(height));
    return pixels;
}

// A scene asks for many pictures at once, but only four are decoded at a time: more threads would only take turns.
std::future<std::shared_ptr<uint8_t[]>> DecodeBeside(const std::string& file, int width, int height) {
    static std::counting_semaphore free(4);
    struct Turn {  // released even if Decode throws
        Turn() { free.acquire(); }
        ~Turn() { free.release(); }
    };
    IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);  // otherwise several threads would do this at the same time
    return std::async(std::launch::async, [file, width, height] {
        const Turn turn;
        return Decode(Assets::ReadText(file).value_or(""), width, height);
    });
}

AssetCache<Texture>& Cache() {
    static AssetCache<Texture> cache;
    return cache;
}

}  // namespace

std::shared_ptr<Texture> Texture::Load(std::string_view name) {
    std::string path = Assets::Map(name);
    if (!path.starts_with("art/")) path = "art/" + path;
    return Cache().Get(path, [](std::string_view found) -> std::shared_ptr<Texture> {
        for (const char* ending : {".png", ".jpg"}) {
            const std::string file = std::string(found) + ending;
            const std::optional<std::string> start = Assets::ReadPart(file, 0, headerBytes);
            if (!start) continue;
            const Header header = ReadHeader(*start);
            if (!header.kind) {
                Log::Error(file + " is no picture that can be read");
                return nullptr;
            }
            std::shared_ptr<Texture> texture(new Texture(int(header.width), int(header.height), Format::Color));
            texture->name_ = found.substr(4);
            texture->file_ = file;
            return texture;
        }
        return nullptr;
    });
}

std::shared_ptr<Texture> Texture::FromBytes(std::string_view pictureFile) {
    const Header header = ReadHeader(pictureFile);
    std::shared_ptr<Texture> texture(new Texture(int(header.width), int(header.height), Format::Color));
    texture->pixels_ = Decode(pictureFile, texture->width_, texture->height_);
    return texture->pixels_ ? texture : nullptr;
}

std::shared_ptr<Texture> Texture::Create(int width, int height, Format format) {
    std::shared_ptr<Texture> texture(new Texture(width, height, format));
    // With calloc only those parts of the memory that are written to take room.
    auto* pixels = static_cast<uint8_t*>(std::calloc(size_t(width) * height, texture->bytesPerPixel()));
    if (!pixels) throw std::bad_alloc();
    texture->pixels_ = {pixels, std::free};
    return texture;
}

std::vector<std::string> Texture::Names() {
    std::vector<std::string> names = Assets::List("art/", ".png");
    for (std::string& name : Assets::List("art/", ".jpg")) names.push_back(std::move(name));
    return names;
}

std::vector<std::shared_ptr<Texture>> Texture::Loaded() {
    std::vector<std::shared_ptr<Texture>> textures;
    Cache().ForEach([&](const std::shared_ptr<Texture>& texture) { textures.push_back(texture); });
    return textures;
}

void Texture::ReadAhead() {
    if (!file_.empty() && !pixels_ && !decoding_.valid() && !onCard_.get()) decoding_ = DecodeBeside(file_, width_, height_);
}

void Texture::Release() {
    if (file_.empty()) return;
    if (decoding_.valid()) decoding_.get();
    pixels_ = nullptr;
    onCard_.Release();
}

const std::shared_ptr<Texture>& Texture::White() {
    static const std::shared_ptr<Texture> white = [] {
        const uint8_t pixel[4] = {255, 255, 255, 255};
        std::shared_ptr<Texture> texture = Create(1, 1);
        texture->SetPixels(0, 0, 1, 1, pixel, 4);
        return texture;
    }();
    return white;
}

void Texture::SetRepeats(bool repeats) {
    repeats_ = repeats;
    samplingSent_ = false;
}

bool Texture::ReadPicture() const {
    if (pixels_) return true;
    pixels_ = decoding_.valid() ? decoding_.get() : Decode(Assets::ReadText(file_).value_or(""), width_, height_);
    if (!pixels_) Log::Error(file_ + " is no picture that can be read");
    return pixels_ != nullptr;
}

Color Texture::PixelAt(int x, int y) const {
    if (x < 0 || y < 0 || x >= width_ || y >= height_ || !ReadPicture()) return Color::clear;
    const uint8_t* pixel = &pixels_[(size_t(y) * width_ + x) * bytesPerPixel()];
    if (format_ == Format::Alpha) return {1, 1, 1, float(*pixel) / 255};
    return {float(pixel[0]) / 255, float(pixel[1]) / 255, float(pixel[2]) / 255, float(pixel[3]) / 255};
}

void Texture::SetPixels(int x, int y, int width, int height, const uint8_t* rows, size_t pitch) {
    if (x < 0 || y < 0 || x + width > width_ || y + height > height_) throw std::out_of_range("pixels outside the texture");
    if (width <= 0 || height <= 0 || !ReadPicture()) return;
    for (int row = 0; row < height; ++row) {
        uint8_t* to = &pixels_[(size_t(y + row) * width_ + x) * bytesPerPixel()];
        std::memcpy(to, rows + size_t(row) * pitch, size_t(width) * bytesPerPixel());
        if (format_ == Format::Color) MultiplyByOpacity(to, size_t(width));
    }
    changedFrom_ = changedTo_ > changedFrom_ ? std::min(changedFrom_, y) : y;
    changedTo_ = std::max(changedTo_, std::min(y + height + 1, height_));  // with the row below: smooth edges reach into it
    writtenTo_ = std::max(writtenTo_, changedTo_);
}

uint32_t Texture::Prepare() const {
    if (!OpenGl::isReady()) return 0;
    if (!onCard_.get()) Allocate();
    else if (changedTo_ > changedFrom_) SendRows(changedFrom_, changedTo_);
    if (!std::exchange(samplingSent_, true)) {
        const GLint wrap = repeats_ ? GL_REPEAT : GL_CLAMP_TO_EDGE;
        glBindTexture(GL_TEXTURE_2D, onCard_.get());
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    }
    return onCard_.get();
}

void Texture::Allocate() const {
    glBindTexture(GL_TEXTURE_2D, onCard_.Make());
    samplingSent_ = false;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    if (format_ == Format::Alpha) {
        for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A}) glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
        glTexImage2D(GL_TEXTURE_2D, 0, GL_R8, width_, height_, 0, GL_RED, GL_UNSIGNED_BYTE, nullptr);
    } else glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    if (!ReadPicture()) return;
    SendRows(0, format_ == Format::Alpha ? writtenTo_ : height_);  // nobody draws what lies below the last glyph
    const bool canBeReadAgain = !file_.empty();
    if (canBeReadAgain) pixels_ = nullptr;
}

void Texture::SendRows(int from, int to) const {
    const uint8_t* rows = &pixels_[size_t(from) * width_ * bytesPerPixel()];
    glBindTexture(GL_TEXTURE_2D, onCard_.get());
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, from, width_, to - from, format_ == Format::Color ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE, rows);
    changedFrom_ = changedTo_ = 0;
}

}  // namespace Engine
