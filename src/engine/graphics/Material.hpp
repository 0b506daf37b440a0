// How a surface is drawn: a shader and the named values that it reads. Materials are files, assets/materials/<name>.jsonc:
//   { "shader": "mesh", "keywords": ["GROUND"], "numbers": {"_Gloss": 0.3}, "colors": {"_Color": "#ffffff"} }
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {

class JsonValue;
class Shader;

// The name of a value, "_TintColor": looked up once, then compared as a number.
class ValueName {
public:
    ValueName(std::string_view name);
    ValueName(const char* name) : ValueName(std::string_view(name)) {}
    ValueName(const std::string& name) : ValueName(std::string_view(name)) {}

    uint16_t id() const { return id_; }
    bool operator==(const ValueName&) const = default;

    // The first three are sent to the card for each renderer, so they may differ within one draw call.
    static const ValueName color, tint, emission;  // _Color, _TintColor, _EmissionColor
    static const ValueName mainTexture;            // _MainTex

private:
    uint16_t id_;
};

// Named values. A renderer's own values come before those of its material, and these before the values for all shaders.
class Properties {
public:
    bool Has(ValueName name) const { return Find(name) || FindTexture(name); }
    float GetNumber(ValueName name) const { return GetVector(name).x; }  // 0 if there is none
    Vector4 GetVector(ValueName name) const;
    Color GetColor(ValueName name) const;  // clear if there is none
    Vector2 GetTextureOffset(ValueName name) const;

    void SetNumber(ValueName name, float value) { SetVector(name, {value, 0, 0, 0}); }
    void SetVector(ValueName name, Vector4 value);
    void SetColor(ValueName name, Color value) { SetVector(name, {value.r, value.g, value.b, value.a}); }
    void SetTexture(ValueName name, std::shared_ptr<const Texture> texture);
    void SetTextureOffset(ValueName name, Vector2 offset);
    void SetTextureScale(ValueName name, Vector2 scale);

    const Vector4* Find(ValueName name) const;
    const std::shared_ptr<const Texture>* FindTexture(ValueName name) const;
    const Vector4* FindPlacement(ValueName texture) const;  // scale x, y, offset x, y
    bool empty() const { return values_.empty() && textures_.empty(); }

    uint64_t SharedHash(uint64_t start) const;  // of all values but color, tint and emission, which may differ within one draw call

protected:
    uint32_t changes_ = 0;

private:
    struct Value {
        ValueName name;
        Vector4 value;
    };
    struct Picture {
        ValueName name;
        std::shared_ptr<const Texture> texture;
        Vector4 placement{1, 1, 0, 0};
    };
    Picture& PictureFor(ValueName name);

    std::vector<Value> values_;
    std::vector<Picture> textures_;
};

class Material : public Properties {
public:
    static std::shared_ptr<Material> Load(std::string_view name);  // shared by all who name it; null if there is none
    static std::vector<std::string> Names();
    explicit Material(std::shared_ptr<Shader> shader) : shader_(std::move(shader)) {}

    std::shared_ptr<Material> Copy() const { return std::make_shared<Material>(*this); }

    const std::string& name() const { return name_; }
    const std::shared_ptr<Shader>& shader() const { return shader_; }

    bool HasKeyword(std::string_view keyword) const;
    void SetKeyword(std::string_view keyword, bool on);
    const std::vector<std::string>& keywords() const { return keywords_; }

    std::string_view GetTag(std::string_view name) const;  // a word about the material for game code; empty if there is none

    // Materials with the same number are drawn together: copies that differ only in their colours.
    uint64_t batch() const;

private:
    void Read(const JsonValue& json, const std::string& file);

    std::string name_;
    std::shared_ptr<Shader> shader_;
    std::vector<std::string> keywords_;
    std::vector<std::pair<std::string, std::string>> tags_;
    mutable uint64_t batch_ = 0;
    mutable uint32_t batchOf_ = 0;
};

}  // namespace Engine
