#include "engine/graphics/Shader.hpp"

#include <sstream>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/OpenGl.hpp"

namespace Engine {

namespace {

std::vector<std::string>& GlobalKeywords() {
    static std::vector<std::string> keywords;
    return keywords;
}

// The words of a "#pragma <name> ..." line; nothing if there is no such line.
std::optional<std::vector<std::string>> Pragma(const std::string& text, const std::string& name) {
    const size_t at = text.find("#pragma " + name);
    if (at == text.npos) return std::nullopt;
    std::istringstream line(text.substr(at + 8 + name.size(), text.find('\n', at) - at - 8 - name.size()));
    std::vector<std::string> words;
    for (std::string word; line >> word;) words.push_back(word);
    return words;
}

uint32_t CompileStep(GLenum step, const std::string& text, const std::string& name) {
    const uint32_t shader = glCreateShader(step);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint works = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &works);
    if (works) return shader;
    char message[2000] = "";
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    Log::Error(Format("shaders/{0}.glsl: {1}", name, message));
    glDeleteShader(shader);
    return 0;
}

}  // namespace

std::shared_ptr<Shader> Shader::Load(std::string_view name) {
    static AssetCache<Shader> cache;
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<Shader> {
        const std::optional<std::string> text = Assets::ReadText("shaders/" + std::string(wanted) + ".glsl");
        if (!text) return nullptr;
        auto shader = std::make_shared<Shader>();
        shader->name_ = wanted;
        shader->text_ = *text;
        shader->keywords_ = Pragma(*text, "keywords").value_or(std::vector<std::string>());
        shader->isTransparent_ = Pragma(*text, "transparent").has_value();
        return shader;
    });
}

Properties& Shader::Globals() {
    static Properties globals;
    return globals;
}

void Shader::SetGlobalKeyword(std::string_view keyword, bool on) {
    std::vector<std::string>& keywords = GlobalKeywords();
    if (!on) std::erase(keywords, keyword);
    else if (!Contains(keywords, keyword)) keywords.emplace_back(keyword);
}

bool Shader::HasGlobalKeyword(std::string_view keyword) { return Contains(GlobalKeywords(), keyword); }

Shader::Program& Shader::Find(const Material* material) {
    uint32_t wanted = 0;
    for (size_t i = 0; i < keywords_.size(); ++i)
        if ((material && material->HasKeyword(keywords_[i])) || HasGlobalKeyword(keywords_[i])) wanted |= 1u << i;
    Program& program = programs_[wanted];
    if (!program.onCard.get() && !program.failed && OpenGl::isReady()) Compile(program, wanted);
    return program;
}

void Shader::Compile(Program& program, uint32_t keywords) const {
    static const std::string common = Assets::ReadText("shaders/common.glsl").value_or("");
    std::string head = "#version 300 es\nprecision highp float;\nprecision highp sampler2D;\n";
    for (size_t i = 0; i < keywords_.size(); ++i)
        if (keywords >> i & 1) head += "#define " + keywords_[i] + "\n";
    const uint32_t vertex = CompileStep(GL_VERTEX_SHADER, head + "#define VERTEX\n" + common + "\n#line 1\n" + text_, name_);
    const uint32_t fragment = CompileStep(GL_FRAGMENT_SHADER, head + "#define FRAGMENT\n" + common + "\n#line 1\n" + text_, name_);
    program.failed = !vertex || !fragment;
    if (!program.failed) {
        const uint32_t id = program.onCard.Make();
        glAttachShader(id, vertex);
        glAttachShader(id, fragment);
        glLinkProgram(id);
        for (const uint32_t step : {vertex, fragment}) glDetachShader(id, step);  // otherwise both steps stay in memory as long as the program
        GLint works = 0;
        glGetProgramiv(id, GL_LINK_STATUS, &works);
        program.failed = !works;
        if (works) FindUniforms(program);
        else {
            char message[2000] = "";
            glGetProgramInfoLog(id, sizeof message, nullptr, message);
            Log::Error(Format("shaders/{0}.glsl: {1}", name_, message));
            program.onCard.Release();
        }
    }
    glDeleteShader(vertex);
    glDeleteShader(fragment);
}

void Shader::ReleaseCompiler() {
    if (OpenGl::isReady()) glReleaseShaderCompiler();
}

void Shader::FindUniforms(Program& program) {
    const uint32_t id = program.onCard.get();
    glUseProgram(id);
    const uint32_t frame = glGetUniformBlockIndex(id, "Frame");
    if (frame != GL_INVALID_INDEX) glUniformBlockBinding(id, frame, 0);
    program.uniforms.clear();
    GLint count = 0;
    glGetProgramiv(id, GL_ACTIVE_UNIFORMS, &count);
    int textures = 0;
    for (GLint i = 0; i < count; ++i) {
        char text[100] = "";
        GLint size = 0;
        GLenum type = 0;
        glGetActiveUniform(id, GLuint(i), sizeof text, nullptr, &size, &type, text);
        const int location = glGetUniformLocation(id, text);
        if (location < 0) continue;  // a member of the frame's block
        std::string name = text;
        const bool isPlacement = name.ends_with("_ST");
        if (isPlacement) name.resize(name.size() - 3);
        const int unit = type == GL_SAMPLER_2D ? textures++ : -1;
        if (unit >= 0) glUniform1i(location, unit);
        program.uniforms.push_back({ValueName(name), isPlacement, type, location, unit});
    }
}

void Shader::Send(const Uniform& uniform, const Material* material, const Properties* overrides) {
    const auto find = [&](auto get) {
        auto* value = overrides ? get(*overrides) : nullptr;
        if (!value && material) value = get(*material);
        return value ? value : get(Globals());
    };
    if (uniform.textureUnit >= 0) {
        const auto* texture = find([&](const Properties& from) { return from.FindTexture(uniform.name); });
        const uint32_t id = (texture ? *texture : Texture::White())->Prepare();
        glActiveTexture(GL_TEXTURE0 + GLenum(uniform.textureUnit));
        glBindTexture(GL_TEXTURE_2D, id);
        glActiveTexture(GL_TEXTURE0);
        return;
    }
    const Vector4* found = find([&](const Properties& from) { return uniform.isPlacement ? from.FindPlacement(uniform.name) : from.Find(uniform.name); });
    const Vector4 value = found                                                                 ? *found
                          : uniform.isPlacement                                                 ? Vector4(1, 1, 0, 0)
                          : uniform.name == ValueName::color || uniform.name == ValueName::tint ? Vector4(1)
                                                                                                : Vector4(0);
    switch (uniform.type) {
        case GL_FLOAT: glUniform1f(uniform.location, value.x); break;
        case GL_FLOAT_VEC2: glUniform2fv(uniform.location, 1, &value.x); break;
        case GL_FLOAT_VEC3: glUniform3fv(uniform.location, 1, &value.x); break;
        case GL_FLOAT_VEC4: glUniform4fv(uniform.location, 1, &value.x); break;
        default: break;
    }
}

bool Shader::Use(const Material* material, const Properties* overrides) {
    Program& program = Find(material);
    if (!program.onCard.get()) return false;
    glUseProgram(program.onCard.get());
    for (const Uniform& uniform : program.uniforms) Send(uniform, material, overrides);
    return true;
}

// --- Compiling ahead ------------------------------------------------------------------------------

std::vector<std::shared_ptr<const ShaderCollection>> ShaderCollection::LoadAll(std::string_view folder) {
    std::vector<std::shared_ptr<const ShaderCollection>> all;
    for (const std::string& name : Assets::List(folder, ".jsonc")) {
        const auto collection = std::make_shared<ShaderCollection>();
        collection->name_ = name;
        ReadJsonFile(std::string(folder) + '/' + name + ".jsonc", [&](const JsonValue& json) {
            for (const JsonValue& material : json.items) collection->materials_.push_back(material.text);
        });
        all.push_back(collection);
    }
    return all;
}

void ShaderCollection::WarmUp() const {
    for (const std::string& name : materials_) {
        const std::shared_ptr<Material> material = Material::Load(name);
        if (!material) Log::Error(Format("the shader collection {0} names no material: {1}", name_, name));
        else if (material->shader()) material->shader()->Prepare(*material);
    }
}

}  // namespace Engine
