#include "Picture.hpp"

#include <png.h>

#include <cmath>
#include <stdexcept>

namespace Art {

namespace {

// The mean colour of the neighbours that have one.
bool MeanOfNeighbours(const Picture& picture, const std::vector<bool>& painted, int x, int y, Pixel& mean) {
    int r = 0, g = 0, b = 0, count = 0;
    for (int v = y - 1; v <= y + 1; v++) {
        for (int u = x - 1; u <= x + 1; u++) {
            if (u < 0 || v < 0 || u >= picture.width || v >= picture.height) continue;
            if (!painted[size_t(v) * size_t(picture.width) + size_t(u)]) continue;
            const Pixel& pixel = picture.At(u, v);
            r += pixel.r, g += pixel.g, b += pixel.b, count++;
        }
    }
    if (count) mean = {uint8_t(r / count), uint8_t(g / count), uint8_t(b / count), 0};
    return count > 0;
}

}  // namespace

void BleedColours(Picture& picture, int distance) {
    std::vector<bool> painted(picture.pixels.size());
    for (size_t i = 0; i < painted.size(); i++) {
        painted[i] = picture.pixels[i].a > 0;
        if (!painted[i]) picture.pixels[i] = {};
    }
    for (; distance > 0; distance--) {
        std::vector<bool> wider = painted;
        for (int y = 0; y < picture.height; y++) {
            for (int x = 0; x < picture.width; x++) {
                size_t i = size_t(y) * size_t(picture.width) + size_t(x);
                if (!painted[i]) wider[i] = MeanOfNeighbours(picture, painted, x, y, picture.pixels[i]);
            }
        }
        painted = std::move(wider);
    }
}

Picture MeanOfSamples(int width, int height, int perPixel, const std::function<glm::vec3(int x, int y)>& sample) {
    Picture picture(width, height);
    const auto toByte = [](float value) { return uint8_t(std::lround(value * 255)); };
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) {
            glm::vec3 sum(0);
            for (int i = 0; i < perPixel * perPixel; i++) sum += glm::clamp(sample(x * perPixel + i % perPixel, y * perPixel + i / perPixel), 0.0f, 1.0f);
            sum /= float(perPixel * perPixel);
            picture.At(x, y) = {toByte(sum.x), toByte(sum.y), toByte(sum.z), 255};
        }
    return picture;
}

void SavePng(const std::filesystem::path& file, const Picture& picture) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(picture.width);
    image.height = png_uint_32(picture.height);
    image.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&image, file.c_str(), 0, picture.pixels.data(), 0, nullptr)) {
        throw std::runtime_error(file.string() + ": " + image.message);
    }
}

}  // namespace Art
