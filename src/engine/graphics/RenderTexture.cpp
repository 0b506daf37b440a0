#include "engine/graphics/RenderTexture.hpp"

#include "engine/core/Log.hpp"
#include "engine/graphics/OpenGl.hpp"

namespace Engine {

std::shared_ptr<RenderTexture> RenderTexture::Create(int width, int height, int samples) {
    return std::shared_ptr<RenderTexture>(new RenderTexture(std::max(width, 1), std::max(height, 1), samples));
}

void RenderTexture::Resize(int width, int height) {
    width = std::max(width, 1);
    height = std::max(height, 1);
    if (width == width_ && height == height_) return;
    width_ = width;
    height_ = height;
    for (GpuObject* object : {&onCard_, &framebuffer_, &depth_, &sampledFramebuffer_, &sampledColor_}) object->Release();
}

void RenderTexture::SetFlat(bool flat) {
    if (!std::exchange(isFlat_, flat) && flat)
        for (GpuObject* object : {&depth_, &sampledFramebuffer_, &sampledColor_}) object->Release();
}

void RenderTexture::Allocate() {
    glBindTexture(GL_TEXTURE_2D, onCard_.Make());
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);

    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_.Make());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, onCard_.get(), 0);
}

void RenderTexture::AllocateForCameras() {
    glBindRenderbuffer(GL_RENDERBUFFER, depth_.Make());
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples_, GL_DEPTH_COMPONENT24, width_, height_);
    if (samples_) {
        glBindRenderbuffer(GL_RENDERBUFFER, sampledColor_.Make());
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples_, GL_RGBA8, width_, height_);
        glBindFramebuffer(GL_FRAMEBUFFER, sampledFramebuffer_.Make());
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, sampledColor_.get());
    }
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth_.get());
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE) Log::Error("the graphics card refuses to draw into a texture");
}

uint32_t RenderTexture::Prepare() const { return onCard_.get(); }

void RenderTexture::BeginQuads() {
    if (!onCard_.get()) Allocate();
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_.get());
    glViewport(0, 0, width_, height_);
}

void RenderTexture::BeginDrawing() {
    BeginQuads();
    if (isFlat_) return;
    if (!depth_.get()) AllocateForCameras();
    if (samples_) glBindFramebuffer(GL_FRAMEBUFFER, sampledFramebuffer_.get());
}

void RenderTexture::EndDrawing() {
    if (!samples_ || isFlat_) return;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, sampledFramebuffer_.get());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, framebuffer_.get());
    glBlitFramebuffer(0, 0, width_, height_, 0, 0, width_, height_, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    constexpr GLenum used[] = {GL_COLOR_ATTACHMENT0, GL_DEPTH_ATTACHMENT};
    glInvalidateFramebuffer(GL_READ_FRAMEBUFFER, 2, used);  // a phone's card then needn't write them into its memory
}

void RenderTexture::CopyToWindow(int width, int height) {
    glBindFramebuffer(GL_READ_FRAMEBUFFER, framebuffer_.get());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, width_, height_, 0, height, width, 0, GL_COLOR_BUFFER_BIT, GL_NEAREST);  // the window's rows count from below
}

std::vector<uint8_t> RenderTexture::ReadPixels() {
    if (!OpenGl::isReady()) return {};
    if (!onCard_.get()) Allocate();
    std::vector<uint8_t> pixels(size_t(width_) * height_ * 4);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_.get());
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width_, height_, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
}

}  // namespace Engine
