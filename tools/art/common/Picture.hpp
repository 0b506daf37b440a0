// Pictures in memory and as PNG files: what every program that makes sprites hands around.
#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <glm/glm.hpp>
#include <vector>

namespace Art {

// Straight alpha: the colour is not multiplied by it.
struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;
};

struct Picture {
    Picture() = default;
    Picture(int w, int h) : width(w), height(h), pixels(size_t(w) * size_t(h)) {}

    Pixel& At(int x, int y) { return pixels[size_t(y) * size_t(width) + size_t(x)]; }
    const Pixel& At(int x, int y) const { return pixels[size_t(y) * size_t(width) + size_t(x)]; }

    int width = 0, height = 0;
    std::vector<Pixel> pixels;  // rows from the top
};

// Gives transparent pixels next to visible ones their colour, so that filtering shows no dark rim.
void BleedColours(Picture& picture, int distance);

// A smooth picture out of a finer one: each pixel is the mean of `perPixel` by `perPixel` samples.
Picture MeanOfSamples(int width, int height, int perPixel, const std::function<glm::vec3(int x, int y)>& sample);

void SavePng(const std::filesystem::path& file, const Picture& picture);

}  // namespace Art
