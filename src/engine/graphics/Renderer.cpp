#include "engine/graphics/Renderer.hpp"

namespace Engine {

COMPONENT(Renderer, Component)

namespace {

std::vector<Renderer*> renderers;
size_t holes = 0;

}  // namespace

const std::vector<Renderer*>& Renderer::All() { return renderers; }

void Renderer::OnEnable() {
    if (holes > 64 && holes > renderers.size() / 2) {
        std::erase(renderers, nullptr);
        for (size_t i = 0; i < renderers.size(); ++i) renderers[i]->index_ = i;
        holes = 0;
    }
    index_ = renderers.size();
    renderers.push_back(this);
}

void Renderer::OnDisable() {
    renderers[index_] = nullptr;
    ++holes;
}

Material& Renderer::OwnMaterial() {
    if (!ownMaterial_ || material != ownMaterial_) material = ownMaterial_ = material ? material->Copy() : std::make_shared<Material>(nullptr);
    return *material;
}

const Vector4* Renderer::FindValue(ValueName name) const {
    if (const Vector4* value = overrides.Find(name)) return value;
    return material ? material->Find(name) : nullptr;
}

Color Renderer::GetColor(ValueName name) const {
    const Vector4* value = FindValue(name);
    return value ? Color{value->x, value->y, value->z, value->w} : Color::white;
}

Color Renderer::Tint() const {
    if (!material && overrides.empty()) return Color::white;
    return GetColor(ValueName::color) * GetColor(ValueName::tint);
}

Color Renderer::Emission() const {
    const Vector4* value = material && material->HasKeyword("_EMISSION") ? FindValue(ValueName::emission) : nullptr;
    return value ? Color{value->x, value->y, value->z, value->w} : Color::clear;
}

const std::shared_ptr<const Texture>& Renderer::texture() const {
    static const std::shared_ptr<const Texture> none;
    return none;
}

}  // namespace Engine
