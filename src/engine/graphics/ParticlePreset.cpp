#include "engine/graphics/ParticlePreset.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Mistakes.hpp"

namespace Engine {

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
    for (size_t i = 0; i < momentCount; ++i) {
        const float life = float(i) / float(momentCount - 1);
        moments_[i] = {sizeOverLife.Evaluate(life), colorOverLife.Evaluate(life)};
    }
}

std::shared_ptr<const ParticlePreset> ParticlePreset::Load(std::string_view name) {
    static AssetCache<const ParticlePreset> cache;
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<const ParticlePreset> {
        const std::string file = "particles/" + std::string(wanted) + ".jsonc";
        const std::optional<std::string> text = Assets::ReadText(file);
        if (!text) return nullptr;
        auto preset = std::make_shared<ParticlePreset>();
        try {
            ReadFile(*preset, file, ParseJson(*text, JsonForm::Commented));
        } catch (const JsonError& error) {
            ReportMistake({file, error.line}, error.what());
        }
        return preset;
    });
}

std::vector<std::string> ParticlePreset::Names() { return Assets::List("particles/", ".jsonc"); }

void ParticlePreset::ReadFile(ParticlePreset& preset, const std::string& file, const JsonValue& json) {
    const Record& record = RecordOf<ParticlePreset>();
    for (const JsonValue::Member& member : json.members) {
        if (record.Find(member.name)) continue;
        std::vector<std::string_view> known;
        for (const Field& field : record.all) known.push_back(field.name);
        ReportMistake({file, member.line}, "unknown \"" + member.name + '"' + DidYouMean(member.name, known));
    }
    std::vector<ReadProblem> problems;
    ReadRecord(&preset, record, json, problems);
    for (const ReadProblem& problem : problems) ReportMistake({file, problem.line}, problem.path + ": " + problem.what);
}

}  // namespace Engine
