/*
 * Turns the JSON of particle effects into presets: Load reads them by name through one cache, and
 * AfterRead limits the counts and fills the table that ParticlePreset::At reads. Until that table
 * is filled, a particle's size comes out as 0.
 */
#include "engine/graphics/ParticlePreset.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"

namespace Engine {

// Any other form, such as [1], returns false and leaves the target as it was.
bool FromJson(Spread& to, const JsonValue& from) {
    if (from.IsNumber()) to = Spread(float(from.AsDouble()));
    else if (from.IsArray() && from.items.size() == 2 && from.items[0].IsNumber() && from.items[1].IsNumber())
        to = Spread(float(from.items[0].AsDouble()), float(from.items[1].AsDouble()));
    else return false;
    return true;
}

JsonValue ToJson(const Spread& from) {
    if (from.min == from.max) return from.min;
    JsonValue list = JsonValue::Array();
    list.items = {from.min, from.max};
    return list;
}

void ParticlePreset::AfterRead() {
    // More than any phone could draw: a slip of the hand must not stop the game.
    maxCount = std::clamp(maxCount, 0, 10000);
    for (ParticleBurst& burst : bursts) burst.cycles = std::min(burst.cycles, 1000);
    for (size_t i = 0; i < momentCount; ++i) {
        // Dividing by 31, not 32, puts the last moment at exactly 1, so the table holds both ends
        // of the curves.
        const float life = float(i) / float(momentCount - 1);
        moments_[i] = {sizeOverLife.Evaluate(life), colorOverLife.Evaluate(life)};
    }
}

std::shared_ptr<const ParticlePreset> ParticlePreset::Load(std::string_view name) {
    static AssetCache<const ParticlePreset> cache;
    return cache.Get(name, [](std::string_view wanted) {
        const auto preset = std::make_shared<ParticlePreset>();
        return ReadRecordFile("particles/" + std::string(wanted) + ".jsonc", *preset) ? preset : nullptr;
    });
}

std::vector<std::string> ParticlePreset::Names() { return Assets::List("particles/", ".jsonc"); }

}  // namespace Engine
