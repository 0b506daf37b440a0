// A texture that cameras draw into: previews, reflections, the game's own frame.
#pragma once
#include "engine/graphics/Texture.hpp"

namespace Engine {

class RenderTexture : public Texture {
public:
    // samples: 4 smooths the edges of meshes.
    static std::shared_ptr<RenderTexture> Create(int width, int height, int samples = 0);

    void Resize(int width, int height);
    void SetFlat(bool flat);  // true while no camera sees anything: leaves out depth and smoothed edges, which cost a phone much

    uint32_t Prepare() const override;  // for drawing with it, as with any texture
    void BeginDrawing();                // cameras draw into it from here on
    void EndDrawing();                  // from here on the texture shows what the cameras drew
    void BeginQuads();                  // flat quads are drawn over the picture from here on, without depth or smoothed edges
    void CopyToWindow(int width, int height);
    std::vector<uint8_t> ReadPixels();  // 4 bytes a pixel, rows from the top; empty without a card

private:
    RenderTexture(int width, int height, int samples) : Texture(width, height, Format::Color), samples_(samples) {}
    void Allocate();
    void AllocateForCameras();

    int samples_;
    bool isFlat_ = false;
    GpuObject framebuffer_{GpuObject::Kind::Framebuffer};
    // Made when a camera first sees something. With several samples cameras draw into these, then the result is copied over.
    GpuObject depth_{GpuObject::Kind::Renderbuffer}, sampledFramebuffer_{GpuObject::Kind::Framebuffer}, sampledColor_{GpuObject::Kind::Renderbuffer};
};

}  // namespace Engine
