// The graphics card: opens it, draws frames and saves screenshots. Without a card (in most tests) all functions can be
// called as usual, but nothing is drawn.
#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>

#include "engine/core/Math.hpp"
#include "engine/graphics/DrawList.hpp"
#include "engine/graphics/RenderTexture.hpp"

namespace Engine {

class Graphics {
public:
    static bool Open(int samples = 0);  // for the window's context; called by Window
    static void Close();
    static bool isOpen();
    static std::string CardName();  // as its driver calls it

    // One frame: the cameras in their order, then the interface draws over them.
    static void BeginFrame();
    static void DrawCameras();
    static void EndFrame();

    static bool TakeNewFrame();  // whether one was drawn since the last call

    // Draws a list over what is there already, into the frame or into a texture.
    static void Draw(const DrawList& list, const Matrix4& worldToClip, RenderTexture* target = nullptr);

    // The last frame, whether a window shows it or not.
    static const std::shared_ptr<RenderTexture>& frame();
    static bool SaveScreenshot(const std::filesystem::path& file);  // a .png, or a .bmp, which is written faster; false, and logged, if that fails

    struct Statistics {
        int drawCalls = 0;
        int triangles = 0;
        int quads = 0;             // bullets, particles, letters...
        float blendedScreens = 0;  // the area of all quads, in screens; only worked out while measuresBlending is set
    };
    static const Statistics& statistics();  // of the last whole frame
    static bool measuresBlending;

private:
    friend class MeshBatches;
    friend class QuadBatches;
    friend class RenderPass;
    static bool SetScissor(const DrawList::Batch& batch, const Matrix4& worldToClip, Vector2 size);
    static void CountBlending(const DrawList& list, const Matrix4& worldToClip);
    static Statistics counting, counted;
};

}  // namespace Engine
