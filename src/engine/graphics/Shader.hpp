// A program for the graphics card: assets/shaders/<name>.glsl, one text for both of its steps (VERTEX and FRAGMENT are
// defined in turn), after common.glsl. A line "#pragma keywords A B" names switches; each combination in use is compiled
// once, when it is first needed. "#pragma transparent" says that surfaces blend with what lies below them.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/graphics/GpuObject.hpp"
#include "engine/graphics/Material.hpp"

namespace Engine {

class Shader {
public:
    static std::shared_ptr<Shader> Load(std::string_view name);  // null if there is none

    const std::string& name() const { return name_; }
    const std::vector<std::string>& keywords() const { return keywords_; }
    bool isTransparent() const { return isTransparent_; }

    // Values that all shaders see unless a material has its own, and keywords that count for all materials.
    static Properties& Globals();
    static void SetGlobalKeyword(std::string_view keyword, bool on);
    static bool HasGlobalKeyword(std::string_view keyword);

    // The card draws with this shader from now on, with the values of a material and of one renderer; either may be null.
    // False if the shader doesn't compile, which is logged once.
    bool Use(const Material* material, const Properties* overrides);
    void Prepare(const Material& material) { Find(&material); }  // compiles it ahead
    static void ReleaseCompiler();                               // frees its memory until there is more to compile

private:
    struct Uniform {
        ValueName name;
        bool isPlacement;  // <texture>_ST: the scale and offset of a texture
        uint32_t type;
        int location;
        int textureUnit;  // -1: a number, vector or colour
    };
    struct Program {
        GpuObject onCard{GpuObject::Kind::Program};
        bool failed = false;
        std::vector<Uniform> uniforms;
    };

    Program& Find(const Material* material);
    void Compile(Program& program, uint32_t keywords) const;
    static void FindUniforms(Program& program);
    static void Send(const Uniform& uniform, const Material* material, const Properties* overrides);

    std::string name_, text_;
    std::vector<std::string> keywords_;
    bool isTransparent_ = false;
    std::unordered_map<uint32_t, Program> programs_;  // by a bit for each keyword
};

// Lists of materials whose shaders are compiled while a loading screen shows, so that no frame of the battle waits for
// one: assets/<folder>/<name>.jsonc, a list of names.
class ShaderCollection {
public:
    static std::vector<std::shared_ptr<const ShaderCollection>> LoadAll(std::string_view folder);  // "WarmupShaderVariants"
    const std::string& name() const { return name_; }
    void WarmUp() const;

private:
    std::string name_;
    std::vector<std::string> materials_;
};

}  // namespace Engine
