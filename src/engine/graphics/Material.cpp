/*
 * Keeps the named numbers, vectors, colours and textures that shaders read, and loads materials
 * from JSON files. Load gives an empty Material to Read, which hands keywords, values and textures
 * to the same public setters that other code can call. Those setters raise changes_, and batch()
 * compares that counter with the one it last hashed, so its number is worked out again only after
 * a change. A new setter for something that batch() hashes must raise changes_ too, or batch()
 * would go on giving the old number.
 */
#include "engine/graphics/Material.hpp"

#include <functional>
#include <map>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/graphics/Shader.hpp"

namespace Engine {

// --- ValueName -------------------------------------------------------------------------------------

ValueName::ValueName(std::string_view name) {
    // Made at first use and never destroyed, so that ValueNames built as globals in any source
    // file find it ready, whatever the order in which globals are made and destroyed.
    static auto& ids = *new std::map<std::string, uint16_t, std::less<>>;
    auto known = ids.find(name);
    // The new number is the count of names before the insertion: the first name gets 0, the second
    // 1.
    if (known == ids.end()) known = ids.emplace(name, uint16_t(ids.size())).first;
    id_ = known->second;
}

const ValueName ValueName::color("_Color"), ValueName::tint("_TintColor"), ValueName::emission("_EmissionColor"), ValueName::mainTexture("_MainTex");

// --- Properties -----------------------------------------------------------------------------------

const Vector4* Properties::Find(ValueName name) const {
    for (const Value& value : values_)
        if (value.name == name) return &value.value;
    return nullptr;
}

// An entry may have a placement but no texture, when only its offset or scale was set. It counts
// as not found here, while FindPlacement still returns it.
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

Vector2 Properties::GetTextureOffset(ValueName name) const {
    const Vector4* placement = FindPlacement(name);
    return placement ? Vector2(placement->z, placement->w) : Vector2(0);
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

// Finds or adds the entry for a name. It counts as a change at once because its callers all write
// to the result. The reference holds only until the next entry is added.
Properties::Picture& Properties::PictureFor(ValueName name) {
    ++changes_;
    for (Picture& known : textures_)
        if (known.name == name) return known;
    return textures_.emplace_back(Picture{name, nullptr});
}

void Properties::SetTexture(ValueName name, std::shared_ptr<const Texture> texture) { PictureFor(name).texture = std::move(texture); }

void Properties::SetTextureOffset(ValueName name, Vector2 offset) {
    Vector4& placement = PictureFor(name).placement;
    placement.z = offset.x;
    placement.w = offset.y;
}

void Properties::SetTextureScale(ValueName name, Vector2 scale) {
    Vector4& placement = PictureFor(name).placement;
    placement.x = scale.x;
    placement.y = scale.y;
}

namespace {

void Mix(uint64_t& hash, const void* data, size_t size) {
    for (const auto* byte = static_cast<const uint8_t*>(data); size--; ++byte) hash = (hash ^ *byte) * 0x100000001B3;
}

}  // namespace

// Values go in by the order in which they were first set, and textures by address. The same values
// set in another order, or an equal picture held by another Texture, give another hash, which only
// keeps the two materials from sharing a draw call.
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

// Calls take for each member of "numbers", "colors"... that can be read as a T.
template <class T, class F>
void ForEachValue(const JsonValue& json, std::string_view kind, const std::string& file, F&& take) {
    const JsonValue* values = json.Find(kind);
    if (!values) return;
    if (!values->IsObject()) ReportMistake({file, values->line}, std::string(kind) + ": expected { ... }, found " + values->Describe());
    for (const JsonValue::Member& member : values->members) {
        T value{};
        const std::vector<ReadProblem> problems = ReadValue(&value, typeOf<T>, member.value);
        // A value with problems is reported and left out; the members after it are still read.
        if (problems.empty()) take(member.name, value);
        for (const ReadProblem& problem : problems) ReportMistake({file, problem.line}, member.name + ": " + problem.what);
    }
}

}  // namespace

// Callers that name the same material get the same object, so a change through one shows for all;
// Copy() gives one that can be changed alone.
std::shared_ptr<Material> Material::Load(std::string_view name) {
    static AssetCache<Material> cache;
    return cache.Get(name, [](std::string_view wanted) {
        const auto material = std::make_shared<Material>(nullptr);
        material->name_ = wanted;
        const std::string file = "materials/" + material->name_ + ".jsonc";
        return ReadJsonFile(file, [&](const JsonValue& json) { material->Read(json, file); }) ? material : nullptr;
    });
}

std::vector<std::string> Material::Names() { return Assets::List("materials/", ".jsonc"); }

void Material::Read(const JsonValue& json, const std::string& file) {
    for (const JsonValue::Member& member : json.members) {
        const std::vector<std::string_view> known{"shader", "keywords", "numbers", "vectors", "colors", "textures", "tags"};
        if (!Contains(known, member.name))
            ReportMistake({file, member.line}, "unknown " + Quoted(member.name) + DidYouMean(member.name, known));
    }
    const JsonValue* shader = json.Find("shader");
    shader_ = Shader::Load(shader ? shader->text : "mesh");
    // The material is kept without a shader; MeshBatches::Draw then falls back to its usual one.
    if (!shader_) ReportMistake({file, shader ? shader->line : 1}, "there is no such shader");
    if (const JsonValue* keywords = json.Find("keywords"))
        for (const JsonValue& keyword : keywords->items) SetKeyword(keyword.text, true);
    ForEachValue<float>(json, "numbers", file, [this](const std::string& key, float value) { SetNumber(key, value); });
    ForEachValue<Vector4>(json, "vectors", file, [this](const std::string& key, Vector4 value) { SetVector(key, value); });
    ForEachValue<Color>(json, "colors", file, [this](const std::string& key, Color value) { SetColor(key, value); });
    // Tags have no part in batch(), so they needn't raise changes_.
    ForEachValue<std::string>(json, "tags", file, [this](const std::string& key, const std::string& value) { tags_.emplace_back(key, value); });
    ForEachValue<std::shared_ptr<Texture>>(json, "textures", file, [this](const std::string& key, const std::shared_ptr<Texture>& texture) {
        if (texture) texture->SetRepeats(true);  // surfaces are larger than their pictures
        SetTexture(key, texture);
    });
}

bool Material::HasKeyword(std::string_view keyword) const { return Contains(keywords_, keyword); }

void Material::SetKeyword(std::string_view keyword, bool on) {
    // Leaves early so that no keyword is listed twice and batch() isn't worked out again for
    // nothing.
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
    // The end mark of each word is hashed with it, so that "AB", "C" and "A", "BC" differ.
    // _EMISSION is left out just as the emission colour is, so materials with and without it can
    // share a number.
    for (const std::string& keyword : keywords_)
        if (keyword != "_EMISSION") Mix(hash, keyword.c_str(), keyword.size() + 1);
    // The last bit is set because 0 means not worked out yet: a hash of 0 becomes 1.
    batch_ = SharedHash(hash) | 1;
    batchOf_ = changes_;
    return batch_;
}

}  // namespace Engine
