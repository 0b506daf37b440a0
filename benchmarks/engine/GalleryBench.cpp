// What a frame of a scene asks of the graphics card and of the memory.
#include "Allocations.hpp"
#include "Bench.hpp"
#include "engine/core/Random.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

// One number for each frame of ten seconds, once everything flies.
template <class F>
std::vector<double> Watch(const char* scene, F&& count) {
    if (!Window::Open("", {540, 960}, true)) return {};
    Random::Seed(1);
    FrameLoop::SetDrawing(true);
    const auto loading = Scene::LoadBeside(scene);
    while (!loading->done) FrameLoop::Step();
    for (int i = 0; i < 240; ++i) FrameLoop::Step();
    std::vector<double> frames;
    for (int i = 0; i < 600; ++i) frames.push_back(double(count()));
    Scene::UnloadAll();
    Window::Close();
    return frames;
}

int DrawCalls() {
    FrameLoop::Step();
    return Graphics::statistics().drawCalls;
}

size_t Allocations() {
    const size_t before = AllocationCount();
    FrameLoop::Step();
    return AllocationCount() - before;
}

}  // namespace

COUNT("draw calls of the gallery", 120) { return Watch("Gallery", DrawCalls); }
COUNT("draw calls of its page of interface", 120) { return Watch("GalleryInterface", DrawCalls); }
COUNT("draw calls of the ground alone, with a sea", 40) { return Watch("worlds/Coast", DrawCalls); }
COUNT("draw calls of the ground alone, with a river", 40) { return Watch("worlds/City", DrawCalls); }
COUNT("allocations in a steady frame of the gallery", 0) { return Watch("Gallery", Allocations); }
COUNT("allocations in a steady frame of its page of interface", 0) { return Watch("GalleryInterface", Allocations); }
