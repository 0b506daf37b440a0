// The graphics card's number for a texture, buffer and so on. The number is invalid once its graphics context is gone; the
// destructor releases what it stands for.
#pragma once
#include <cstdint>

namespace Engine {

class GpuObject {
public:
    enum class Kind : uint8_t { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program };

    explicit GpuObject(Kind kind) : kind_(kind) {}
    GpuObject(GpuObject&& other) noexcept;
    GpuObject& operator=(GpuObject&& other) noexcept;
    ~GpuObject() { Release(); }

    uint32_t get() const;  // 0 if there is none yet, or none any more
    uint32_t Make();       // makes it if there is none
    void Release();

private:
    Kind kind_;
    uint32_t id_ = 0;
    uint32_t context_ = 0;
};

}  // namespace Engine
