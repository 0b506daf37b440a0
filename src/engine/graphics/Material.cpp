#include "engine/graphics/Material.hpp"

#include <algorithm>
#include <deque>
#include <unordered_map>

#include "engine/assets/Assets.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Shader.hpp"

namespace Engine {

// --- ValueName -------------------------------------------------------------------------------------

namespace {

struct KnownNames {
    std::deque<std::string> names;  // their texts stay where they are
    std::unordered_map<std::string_view, uint16_t> ids;
};

KnownNames& Names() {
    static KnownNames& names = *new KnownNames;
    return names;
}

}  // namespace

ValueName::ValueName(std::string_view name) {
    KnownNames& known = Names();
    const auto found = known.ids.find(name);
    if (found != known.ids.end()) {
        id_ = found->second;
        return;
    }
    id_ = uint16_t(known.names.size());
    known.ids.emplace(known.names.emplace_back(name), id_);
}

std::string_view ValueName::name() const { return Names().names[id_]; }

const ValueName ValueName::color("_Color"), ValueName::tint("_TintColor"), ValueName::emission("_EmissionColor"), ValueName::mainTexture("_MainTex");

// --- Properties -----------------------------------------------------------------------------------

const Vector4* Properties::Find(ValueName name) const {
    for (const Value& value : values_)
        if (value.name == name) return &value.value;
    return nullptr;
}

const std::shared_ptr<const Texture>* Properties::FindTexture(ValueName name) const {
    for (const Picture& picture : textures_)
        if (picture.name == name && picture.texture) return &picture.texture;
    return nullptr;
}

const Vector4* Properties::FindPlacement(ValueName texture) const {
    for (const Picture& picture : textures_)
        if (picture.name == texture) return &picture.placement;
    return nullptr;
}

Vector4 Properties::GetVector(ValueName name) const {
    const Vector4* found = Find(name);
    return found ? *found : Vector4(0);
}

Color Properties::GetColor(ValueName name) const {
    const Vector4 value = GetVector(name);
    return {value.x, value.y, value.z, value.w};
}

std::shared_ptr<const Texture> Properties::GetTexture(ValueName name) const {
    const auto* found = FindTexture(name);
    return found ? *found : nullptr;
}

Vector2 Properties::GetTextureOffset(ValueName name) const {
    const Vector4* placement = FindPlacement(name);
    return placement ? Vector2(placement->z, placement->w) : Vector2(0);
}

Vector2 Properties::GetTextureScale(ValueName name) const {
    const Vector4* placement = FindPlacement(name);
    return placement ? Vector2(placement->x, placement->y) : Vector2(1);
}

void Properties::SetVector(ValueName name, Vector4 value) {
    ++changes_;
    for (Value& known : values_)
        if (known.name == name) {
            known.value = value;
            return;
        }
    values_.push_back({name, value});
}

Properties::Picture& Properties::PictureFor(ValueName name) {
    ++changes_;
    for (Picture& known : textures_)
        if (known.name == name) return known;
    return textures_.emplace_back(Picture{name, nullptr});
}

void Properties::SetTexture(ValueName name, std::shared_ptr<const Texture> texture) { PictureFor(name).texture = std::move(texture); }

void Properties::SetTextureOffset(ValueName name, Vector2 offset) {
    Vector4& placement = PictureFor(name).placement;
    placement.z = offset.x, placement.w = offset.y;
}

void Properties::SetTextureScale(ValueName name, Vector2 scale) {
    Vector4& placement = PictureFor(name).placement;
    placement.x = scale.x, placement.y = scale.y;
}

void Properties::Clear() {
    ++changes_;
    values_.clear();
    textures_.clear();
}

namespace {

void Mix(uint64_t& hash, const void* data, size_t size) {
    for (const auto* byte = static_cast<const uint8_t*>(data); size--; ++byte) hash = (hash ^ *byte) * 0x100000001B3;
}

}  // namespace

uint64_t Properties::SharedHash(uint64_t hash) const {
    for (const Value& value : values_) {
        if (value.name == ValueName::color || value.name == ValueName::tint || value.name == ValueName::emission) continue;
        Mix(hash, &value, sizeof value.name);
        Mix(hash, &value.value, sizeof value.value);
    }
    for (const Picture& picture : textures_) {
        const Texture* texture = picture.texture.get();
        Mix(hash, &texture, sizeof texture);
        Mix(hash, &picture.placement, sizeof picture.placement);
    }
    return hash;
}

// --- Material -------------------------------------------------------------------------------------

namespace {

// Reads the members of "numbers", "colors"... of a material's file.
template <class T, class F>
void ReadValues(const JsonValue& json, std::string_view kind, const std::string& file, F&& take) {
    const JsonValue* values = json.Find(kind);
    if (!values) return;
    for (const JsonValue::Member& member : values->members) {
        T value{};
        if (typeOf<T>.fromJson(&value, member.value)) take(member.name, value);
        else Log::Error(file + ", line " + std::to_string(member.line) + ": " + member.name + " can't be " + member.value.Describe());
    }
}

}  // namespace

std::shared_ptr<Material> Material::Load(std::string_view name) {
    static AssetCache<Material> cache;
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<Material> {
        const std::string file = "materials/" + std::string(wanted) + ".jsonc";
        const std::optional<std::string> text = Assets::ReadText(file);
        if (!text) return nullptr;
        std::shared_ptr<Material> material;
        Guard(file, [&] { material = Read(std::string(wanted), file, ParseJson(*text, JsonForm::Commented)); });
        return material;
    });
}

std::vector<std::string> Material::Names() { return Assets::List("materials/", ".jsonc"); }

std::shared_ptr<Material> Material::Read(std::string name, const std::string& file, const JsonValue& json) {
    const JsonValue* shaderName = json.Find("shader");
    std::shared_ptr<Shader> shader = Shader::Load(shaderName ? shaderName->text : "mesh");
    if (!shader) Log::Error(file + ", line " + std::to_string(shaderName ? shaderName->line : 1) + ": there is no such shader");
    auto material = std::make_shared<Material>(std::move(shader));
    material->name_ = std::move(name);
    if (const JsonValue* keywords = json.Find("keywords"))
        for (const JsonValue& keyword : keywords->items) material->SetKeyword(keyword.text, true);
    if (const JsonValue* numbers = json.Find("numbers"))
        for (const JsonValue::Member& member : numbers->members) material->SetNumber(member.name, float(member.value.AsDouble()));
    ReadValues<Vector4>(json, "vectors", file, [&](const std::string& key, Vector4 value) { material->SetVector(key, value); });
    ReadValues<Color>(json, "colors", file, [&](const std::string& key, Color value) { material->SetColor(key, value); });
    if (const JsonValue* textures = json.Find("textures"))
        for (const JsonValue::Member& member : textures->members) {
            const std::shared_ptr<Texture> texture = Texture::Load(member.value.text);
            if (texture) {
                texture->SetRepeats(true);  // surfaces are larger than their pictures
                material->SetTexture(member.name, texture);
            } else Log::Error(file + ", line " + std::to_string(member.line) + ": there is no picture " + member.value.Describe());
        }
    if (const JsonValue* tags = json.Find("tags"))
        for (const JsonValue::Member& member : tags->members) material->tags_.emplace_back(member.name, member.value.text);
    return material;
}

bool Material::HasKeyword(std::string_view keyword) const { return std::find(keywords_.begin(), keywords_.end(), keyword) != keywords_.end(); }

void Material::SetKeyword(std::string_view keyword, bool on) {
    if (HasKeyword(keyword) == on) return;
    ++changes_;
    if (on) keywords_.emplace_back(keyword);
    else std::erase(keywords_, keyword);
}

std::string_view Material::GetTag(std::string_view name) const {
    for (const auto& [tag, value] : tags_)
        if (tag == name) return value;
    return {};
}

uint64_t Material::batch() const {
    if (batch_ && batchOf_ == changes_) return batch_;
    const Shader* shader = shader_.get();
    uint64_t hash = 0xCBF29CE484222325;
    Mix(hash, &shader, sizeof shader);
    for (const std::string& keyword : keywords_)
        if (keyword != "_EMISSION") Mix(hash, keyword.c_str(), keyword.size() + 1);
    batch_ = SharedHash(hash) | 1;
    batchOf_ = changes_;
    return batch_;
}

}  // namespace Engine
