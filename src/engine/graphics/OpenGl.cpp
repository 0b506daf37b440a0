/*
 * Looks up the OpenGL functions and manages the objects made with them. Each successful Load gives
 * the context a new number, and a GpuObject keeps the number under which it was made, so its id
 * reads as 0 once that context is gone. Make therefore needs a Load before it, and has to run
 * again after a new context.
 */
#include "engine/graphics/OpenGl.hpp"

#include <SDL_video.h>

#include <string>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/GpuObject.hpp"

namespace Engine {

std::atomic<uint32_t> OpenGl::context = 0;

namespace {

// Forget doesn't reset this: after context 1 is lost the next one is 2, so objects of 1 can't pass
// for living ones.
uint32_t contexts = 0;

template <class Function>
bool LoadFunction(Function& function, const char* name) {
    function = reinterpret_cast<Function>(SDL_GL_GetProcAddress(name));
    if (!function) Log::Error(std::string("the graphics driver has no ") + name);
    return function != nullptr;
}

}  // namespace

bool OpenGl::Load() {
    bool complete = true;
// &= doesn't stop at the first failure, so a single run logs all the missing functions.
#define ENGINE_GL_LOAD(TYPE, Name) complete &= LoadFunction(gl##Name, "gl" #Name);
    ENGINE_GL_FUNCTIONS(ENGINE_GL_LOAD)
#undef ENGINE_GL_LOAD
    context = complete ? ++contexts : 0;
    return complete;
}

void OpenGl::Forget() { context = 0; }

void OpenGl::LogErrors(const char* where) {
    while (const GLenum error = glGetError()) Log::Error(Format("OpenGL error {0} in {1}", error, where));
}

// --- GpuObject ----------------------------------------------------------------------------------

GpuObject::GpuObject(GpuObject&& other) noexcept : kind_(other.kind_), id_(std::exchange(other.id_, 0)), context_(other.context_) {}

GpuObject& GpuObject::operator=(GpuObject&& other) noexcept {
    if (this == &other) return *this;
    Release();
    kind_ = other.kind_;
    id_ = std::exchange(other.id_, 0);
    context_ = other.context_;
    return *this;
}

uint32_t GpuObject::get() const { return context_ == OpenGl::contextNumber() ? id_ : 0; }

uint32_t GpuObject::Make() {
    if (get() || !OpenGl::isReady()) return get();
    context_ = OpenGl::contextNumber();
    switch (kind_) {
        case Kind::Texture: glGenTextures(1, &id_); break;
        case Kind::Buffer: glGenBuffers(1, &id_); break;
        case Kind::VertexArray: glGenVertexArrays(1, &id_); break;
        case Kind::Framebuffer: glGenFramebuffers(1, &id_); break;
        case Kind::Renderbuffer: glGenRenderbuffers(1, &id_); break;
        case Kind::Program: id_ = glCreateProgram(); break;
    }
    return id_;
}

void GpuObject::Release() {
    // An id from a lost context counts as 0 here: the new context may have given the same number
    // to another object, which a delete would destroy.
    const uint32_t id = get();
    id_ = 0;
    if (!id) return;
    switch (kind_) {
        case Kind::Texture: glDeleteTextures(1, &id); break;
        case Kind::Buffer: glDeleteBuffers(1, &id); break;
        case Kind::VertexArray: glDeleteVertexArrays(1, &id); break;
        case Kind::Framebuffer: glDeleteFramebuffers(1, &id); break;
        case Kind::Renderbuffer: glDeleteRenderbuffers(1, &id); break;
        case Kind::Program: glDeleteProgram(id); break;
    }
}

}  // namespace Engine
