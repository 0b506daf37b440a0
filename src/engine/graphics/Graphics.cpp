/*
 * Runs a frame from BeginFrame through DrawCameras and Draw to EndFrame, all into one shared
 * texture that a window or a screenshot can read afterwards. Draw puts lists of quads over what
 * the cameras left, so it has to come after DrawCameras, which clears the texture. Counters add up
 * in counting and are copied to counted at the end, so readers see a whole frame.
 */
#include "engine/graphics/Graphics.hpp"

#include <SDL_image.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FrameValues.hpp"
#include "engine/graphics/OpenGl.hpp"
#include "engine/graphics/QuadBatches.hpp"
#include "engine/graphics/RenderPass.hpp"
#include "engine/platform/Screen.hpp"

namespace Engine {

Graphics::Statistics Graphics::counting;
Graphics::Statistics Graphics::counted;
bool Graphics::measuresBlending = false;

namespace {

std::shared_ptr<RenderTexture> frameTexture;
bool hasNewFrame = false;

// The interface draws several lists a frame; each keeps its buffers.
QuadBatches& NextBatches(bool newFrame) {
    // Pointers, so that a batch already handed out stays where it is when the vector grows.
    static std::vector<std::unique_ptr<QuadBatches>> batches;
    static size_t next = 0;
    if (newFrame) next = 0;
    else ++next;
    while (batches.size() <= next) batches.push_back(std::make_unique<QuadBatches>());
    return *batches[next];
}

}  // namespace

bool Graphics::Open(int samples) {
    if (!OpenGl::Load()) return false;
#ifdef __GLIBC__
    // Blocks from 1 MiB on get their own mapping, which free() returns at once. Setting the
    // threshold also stops glibc from raising it by itself. A picture of 1024 x 1024 pixels with 4
    // bytes each takes 4 MiB and falls under this.
    mallopt(M_MMAP_THRESHOLD, 1 << 20);  // so that the memory of a picture goes back to the system with the picture
    mallopt(M_ARENA_MAX, 1);             // other threads rarely need memory
#endif
    frameTexture = RenderTexture::Create(int(Screen::width()), int(Screen::height()), samples);
    return true;
}

void Graphics::Close() {
    frameTexture = nullptr;
    OpenGl::Forget();
}

bool Graphics::isOpen() { return OpenGl::isReady(); }
std::string Graphics::CardName() { return isOpen() ? reinterpret_cast<const char*>(glGetString(GL_RENDERER)) : ""; }

const std::shared_ptr<RenderTexture>& Graphics::frame() { return frameTexture; }
const Graphics::Statistics& Graphics::statistics() { return counted; }

void Graphics::BeginFrame() {
    if (!isOpen()) return;
    // Still set only if nobody has called TakeNewFrame since the last EndFrame.
    if (hasNewFrame) glFinish();  // no window has shown the last frame: without a wait, frames would pile up
    counting = {};
    NextBatches(true);
    frameTexture->Resize(int(Screen::width()), int(Screen::height()));
}

void Graphics::DrawCameras() {
    if (!isOpen()) return;
    // A copy, because drawing calls game code, which may switch cameras on or off.
    static std::vector<Ref<Camera>> cameras;
    cameras.assign(Camera::All().begin(), Camera::All().end());
    // Cameras with a texture of their own don't count here. Without any cameras the result is true
    // as well.
    frameTexture->SetFlat(std::ranges::all_of(cameras, [](const Ref<Camera>& camera) { return camera->target || RenderPass::IsEmpty(*camera); }));
    frameTexture->BeginDrawing();
    // glClear respects the scissor rectangle, so a leftover one would keep part of the old frame.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    for (const Ref<Camera>& camera : cameras)
        if (camera && camera->isActiveAndEnabled()) camera->Render();
    frameTexture->EndDrawing();
}

void Graphics::EndFrame() {
    if (!isOpen()) return;
    OpenGl::LogErrors("the frame");
    counted = counting;
    hasNewFrame = true;
}

bool Graphics::TakeNewFrame() { return std::exchange(hasNewFrame, false); }

void Graphics::CountBlending(const DrawList& list, const Matrix4& worldToClip) { counting.blendedScreens += QuadBatches::CoveredScreens(list, worldToClip); }

void Graphics::Draw(const DrawList& list, const Matrix4& worldToClip, RenderTexture* target) {
    if (!isOpen() || list.batches().empty()) return;
    RenderTexture& canvas = target ? *target : *frameTexture;
    canvas.BeginQuads();
    // Replaces the values in the one buffer that cameras use too.
    FrameValues::Flat(worldToClip).Send();
    QuadBatches& batches = NextBatches(false);
    batches.Upload(list);
    glDisable(GL_DEPTH_TEST);
    glEnable(GL_BLEND);
    // DrawColor has multiplied colour by opacity already, so the source counts in full. With an
    // alpha of 0 nothing below is dimmed and the colour is simply added.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (const DrawList::Batch& batch : list.batches()) {
        if (!SetScissor(batch, worldToClip, canvas.size())) continue;
        batches.Draw(list, batch);
    }
    glDisable(GL_SCISSOR_TEST);
    if (measuresBlending) CountBlending(list, worldToClip);
}

// Limits drawing to the batch's clip rectangle; false if nothing is left of it.
bool Graphics::SetScissor(const DrawList::Batch& batch, const Matrix4& worldToClip, Vector2 size) {
    if (!batch.isClipped) {
        glDisable(GL_SCISSOR_TEST);
        return true;
    }
    // Takes the matrix as the caller gave it and flips y here, as FrameValues::Flat does for the
    // shaders: a clip y of 1 lands in row 0.
    const auto toPixels = [&](float x, float y) {
        const Vector4 clip = worldToClip * Vector4(x, y, 0, 1);
        return (Vector2(clip.x, -clip.y) / clip.w * 0.5f + 0.5f) * size;  // rows count from the top
    };
    const Vector2 a = toPixels(batch.clip.x, batch.clip.y), b = toPixels(batch.clip.xMax(), batch.clip.yMax());
    // The flip swaps which corner has the lower row, hence min and max. Edges go to whole pixels:
    // 10.4 to 20.6 becomes 10 to 21, a width of 11. Two corners are enough only as long as the
    // matrix doesn't turn the rectangle.
    const Vector2 low = glm::clamp(glm::round(glm::min(a, b)), Vector2(0), size), high = glm::clamp(glm::round(glm::max(a, b)), Vector2(0), size);
    // Also true for a rectangle wholly outside the canvas, since clamping moves both edges to the
    // same border. Draw then skips the batch.
    if (high.x <= low.x || high.y <= low.y) return false;
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(low.x), int(low.y), int(high.x - low.x), int(high.y - low.y));
    return true;
}

bool Graphics::SaveScreenshot(const std::filesystem::path& file) {
    std::vector<uint8_t> pixels = frameTexture ? frameTexture->ReadPixels() : std::vector<uint8_t>();
    if (pixels.empty()) {
        Log::Error("there is no frame to save in " + file.string());
        return false;
    }
    // Blending can leave an alpha below 255, which would make the saved picture see-through.
    for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
    const int width = frameTexture->width(), height = frameTexture->height();
    // The surface uses the memory of pixels without owning it, so pixels must outlive it.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_RWops* to = SDL_RWFromFile(file.string().c_str(), "wb");
    const auto save = file.extension() == ".bmp" ? SDL_SaveBMP_RW : IMG_SavePNG_RW;
    const bool saved = surface && to && save(surface, to, 1) == 0;
    if (!saved) Log::Error(Format("can't write {0}: {1}", file.string(), SDL_GetError()));
    SDL_FreeSurface(surface);
    return saved;
}

}  // namespace Engine
