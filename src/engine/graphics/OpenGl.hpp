// OpenGL ES 3.0, loaded at run time: the same calls on phones and desktops. For the graphics folder's source files only.
#pragma once
// Declares the OpenGL functions as pointers that start null, all from one list, and keeps the
// number of the current context. The list is expanded here to define the pointers and again in
// OpenGl::Load to fill them, so a new function needs just one more entry. Calls through the
// pointers need a Load that returned true and a context that is still there. This define has to
// stand before gl3.h, which would otherwise declare real functions under the same names.
#define GL_GLES_PROTOTYPES 0
#include <GLES3/gl3.h>

#include <atomic>

// clang-format off
#define ENGINE_GL_FUNCTIONS(X)                                                                                                                            \
    X(GETERROR, GetError) X(GETSTRING, GetString) X(FINISH, Finish) X(VIEWPORT, Viewport) X(SCISSOR, Scissor) X(DEPTHRANGEF, DepthRangef) X(CLEAR, Clear) X(CLEARCOLOR, ClearColor) \
    X(ENABLE, Enable) X(DISABLE, Disable) X(BLENDFUNC, BlendFunc) X(COLORMASK, ColorMask) X(DEPTHMASK, DepthMask) X(DEPTHFUNC, DepthFunc) X(READPIXELS, ReadPixels)               \
    X(PIXELSTOREI, PixelStorei) X(GENBUFFERS, GenBuffers) X(DELETEBUFFERS, DeleteBuffers) X(BINDBUFFER, BindBuffer) X(BINDBUFFERBASE, BindBufferBase)     \
    X(BUFFERDATA, BufferData) X(BUFFERSUBDATA, BufferSubData) X(GENVERTEXARRAYS, GenVertexArrays) X(DELETEVERTEXARRAYS, DeleteVertexArrays)               \
    X(BINDVERTEXARRAY, BindVertexArray) X(ENABLEVERTEXATTRIBARRAY, EnableVertexAttribArray) X(VERTEXATTRIBPOINTER, VertexAttribPointer)                   \
    X(VERTEXATTRIBDIVISOR, VertexAttribDivisor) X(DRAWELEMENTS, DrawElements) X(DRAWELEMENTSINSTANCED, DrawElementsInstanced)                             \
    X(CREATESHADER, CreateShader) X(DELETESHADER, DeleteShader) X(SHADERSOURCE, ShaderSource) X(COMPILESHADER, CompileShader) X(GETSHADERIV, GetShaderiv) \
    X(GETSHADERINFOLOG, GetShaderInfoLog) X(CREATEPROGRAM, CreateProgram) X(DELETEPROGRAM, DeleteProgram) X(ATTACHSHADER, AttachShader)                   \
    X(LINKPROGRAM, LinkProgram) X(GETPROGRAMIV, GetProgramiv) X(GETPROGRAMINFOLOG, GetProgramInfoLog) X(USEPROGRAM, UseProgram)                           \
    X(GETUNIFORMLOCATION, GetUniformLocation) X(GETACTIVEUNIFORM, GetActiveUniform) X(GETUNIFORMBLOCKINDEX, GetUniformBlockIndex)                         \
    X(UNIFORMBLOCKBINDING, UniformBlockBinding) X(UNIFORM1I, Uniform1i) X(UNIFORM4FV, Uniform4fv) X(UNIFORM1F, Uniform1f) X(UNIFORM2FV, Uniform2fv)       \
    X(UNIFORM3FV, Uniform3fv) X(UNIFORMMATRIX4FV, UniformMatrix4fv) X(GENTEXTURES, GenTextures) X(DELETETEXTURES, DeleteTextures)                         \
    X(BINDTEXTURE, BindTexture) X(ACTIVETEXTURE, ActiveTexture) X(TEXIMAGE2D, TexImage2D) X(TEXSUBIMAGE2D, TexSubImage2D) X(TEXPARAMETERI, TexParameteri) \
    X(GENFRAMEBUFFERS, GenFramebuffers) X(DELETEFRAMEBUFFERS, DeleteFramebuffers) X(BINDFRAMEBUFFER, BindFramebuffer)                                     \
    X(FRAMEBUFFERRENDERBUFFER, FramebufferRenderbuffer) X(FRAMEBUFFERTEXTURE2D, FramebufferTexture2D) X(CHECKFRAMEBUFFERSTATUS, CheckFramebufferStatus)   \
    X(GENRENDERBUFFERS, GenRenderbuffers) X(DELETERENDERBUFFERS, DeleteRenderbuffers) X(BINDRENDERBUFFER, BindRenderbuffer)                               \
    X(RENDERBUFFERSTORAGEMULTISAMPLE, RenderbufferStorageMultisample) X(BLITFRAMEBUFFER, BlitFramebuffer)                                                 \
    X(INVALIDATEFRAMEBUFFER, InvalidateFramebuffer) X(RELEASESHADERCOMPILER, ReleaseShaderCompiler) X(DETACHSHADER, DetachShader)
// clang-format on

namespace Engine {

// X(CLEAR, Clear) becomes inline PFNGLCLEARPROC glClear = nullptr. With inline, all source files
// share one pointer, so one Load serves them all; without it the linker would find the same
// variable defined many times.
#define ENGINE_GL_POINTER(TYPE, Name) inline PFNGL##TYPE##PROC gl##Name = nullptr;
ENGINE_GL_FUNCTIONS(ENGINE_GL_POINTER)
#undef ENGINE_GL_POINTER

class OpenGl {
public:
    // The new context must be current on the calling thread. After a failure isReady() is false,
    // even though the functions that were found keep their pointers.
    static bool Load();    // finds the functions of the context that SDL just made; false, and logged, if one is missing
    static void Forget();  // the context is gone
    // Says that the functions are loaded, not that the context is current on the calling thread.
    static bool isReady() { return context != 0; }
    static uint32_t contextNumber() { return context; }  // 0 without one

    // Takes out all errors recorded so far, so one of them may come from a call long before this
    // place. Needs loaded functions, as glGetError is null until then.
    static void LogErrors(const char* where);

private:
    static std::atomic<uint32_t> context;  // atomic: the thread that reads the first scene looks at it too
};

}  // namespace Engine
