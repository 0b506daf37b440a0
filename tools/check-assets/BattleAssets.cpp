// Templates, patterns and paths that tables name.
#include "Checks.hpp"
#include "Values.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Mistakes.hpp"

namespace Check {

namespace {

template <class Row>
void ExpectFile(const Table<Row>& table, const typename Table<Row>::Entry& row, std::string_view folder, const std::string& name) {
    if (name.empty() || Engine::Assets::Exists(std::string(folder) + name + ".jsonc")) return;
    table.Expect(false, row, "there is no {0}{1}.jsonc{2}", Engine::Assets::Map(folder), name, DidYouMean(name, Engine::Assets::List(folder, ".jsonc")));
}

}  // namespace

void CheckBattleAssets(const Tables& t) {
    for (const auto& item : t.items) {
        ExpectFile(t.items, item, "", item.res);
        ExpectFile(t.items, item, "Prefabs/Effect/", item.collectEffect);
        ExpectFile(t.items, item, "Prefabs/Effect/", item.usedEffect);
    }
    for (const auto& batch : t.batches) {
        ExpectFile(t.batches, batch, "Prefabs/Unit/", batch.unitName);
        ExpectFile(t.batches, batch, "DanmakuData/", batch.danmakuRes);
        ExpectFile(t.batches, batch, "PathData/", batch.pathRes);
        ExpectFile(t.batches, batch, "PathData/", batch.pathExitRes);
    }
    for (const auto& unit : t.landBatches) {
        ExpectFile(t.landBatches, unit, "Prefabs/Unit/", unit.unitName);
        ExpectFile(t.landBatches, unit, "DanmakuData/", unit.danmakuRes);
    }
    for (const auto& wave : t.waves) ExpectFile(t.waves, wave, "Prefabs/EvnEffect/", wave.envRes);
    for (const auto& behaviour : t.ai) ExpectFile(t.ai, behaviour, "PathData/", behaviour.walkPathRes);
    for (const auto& fighter : t.fighters) {
        ExpectFile(t.fighters, fighter, "Prefabs/Unit/", fighter.unitName);
        ExpectFile(t.fighters, fighter, "Prefabs/UI/3DUnit/", fighter.previewName);
    }
    for (const auto& skill : t.fighterSkills)
        for (const std::string& preset : skill.emittingPreset) ExpectFile(t.fighterSkills, skill, "DanmakuData/", preset);
    for (const auto& card : t.skills) {
        ExpectFile(t.skills, card, "DanmakuData/", card.emittingPreset);
        for (const std::string& effect : card.effectRes) ExpectFile(t.skills, card, "Prefabs/Effect/", effect);
    }
    for (const auto& assistant : t.assistants)
        for (const auto& [member, folder] : {std::pair{"petRes", "Prefabs/Unit/"}, {"phantomUnitRes", "Prefabs/Unit/"}, {"bulletRes", "Prefabs/Bullets/"}})
            if (const JsonValue* name = assistant.config.json.Find(member)) ExpectFile(t.assistants, assistant, folder, name->text);
    for (const auto& piece : t.equipment) {
        for (const std::string& preset : piece.defaultEmittingPresets) ExpectFile(t.equipment, piece, "DanmakuData/", preset);
        for (const auto& unit : piece.unitRes)
            for (const std::string& name : unit.unitNames) ExpectFile(t.equipment, piece, "Prefabs/Unit/", name);
    }
}

}  // namespace Check
