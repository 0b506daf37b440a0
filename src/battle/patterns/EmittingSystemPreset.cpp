#include "battle/patterns/EmittingSystemPreset.hpp"

#include <algorithm>
#include <array>

#include "battle/bullets/BlastBullet.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/units/BattleEffect.hpp"
#include "config/GameConst.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Mistakes.hpp"

namespace Kestrune::BattleCore {

namespace {

ForgettingCache<EmittingSystemPreset> presets;

// A file needs no switches: where it writes the value `written`, `member` is set to `value` as well.
struct Implied {
    std::string_view written, member;
    int value = 1;
};
constexpr std::array implied = {
    Implied{"m_maxSpeed", "m_useMaxSpeed"},
    Implied{"m_minSpeed", "m_useMinSpeed"},
    Implied{"m_lifetime", "m_lifeWay", int(EmitterParams::LifeWay::Time)},
    Implied{"m_lifeTravelled", "m_lifeWay", int(EmitterParams::LifeWay::Travelled)},
    Implied{"m_speedCurveOverLT", "m_speedOverLTEnabled"},
    Implied{"m_sizeCurveOverLT", "m_sizeOverLTEnabled"},
    Implied{"m_colorGradientOverLT", "m_colorOverLTEnabled"},
    Implied{"m_damageCurveOverLT", "m_damageOverLTEnabled"},
    Implied{"m_shiftParam", "m_useShift"},
    Implied{"m_angleWaveRange", "m_anglePattern", int(EmitterParams::ShiftPattern::Sin)},
    Implied{"m_speedWaveRange", "m_speedPattern", int(EmitterParams::ShiftPattern::Sin)},
    Implied{"m_wayNum", "m_multiWay"},
    Implied{"m_randomParam", "m_atRandom"},
    Implied{"m_aimingParam", "m_aimTarget"},
    Implied{"m_turnParam", "m_useTurn"},
    Implied{"m_homingAngleSpeed", "m_speedPattern", int(EmitterParams::TurnSpeedPattern::Homing)},
    Implied{"m_sinWaveRange", "m_speedPattern", int(EmitterParams::TurnSpeedPattern::Sin)},
    Implied{"m_homingRadius", "m_homingRestrictType", int(EmitterParams::HomingRestrictType::Range)},
    Implied{"m_homingTime", "m_homingRestrictType", int(EmitterParams::HomingRestrictType::Time)},
    Implied{"m_chainParam", "m_linkBullets"},
    Implied{"m_restrictionParam", "m_useRestriction"},
    Implied{"m_warningParam", "m_useWarning"},
    Implied{"m_emitterAnimationClip", "m_useEmitterAnimation"},
    Implied{"effectPrefab", "useEffect"},
};

// The default values of these two records are examples that do something. What a file leaves out of them must do nothing.
const JsonValue& QuietValues(const Record& record) {
    static const JsonValue shift = ParseJson(R"({"m_angle": 0, "m_anglePattern": 0, "m_speed": 0, "m_speedPattern": 0})");
    static const JsonValue random = ParseJson(R"({"m_speedRange": [0, 0], "m_posRange": [0, 0], "m_angleRange": [0, 0], "m_delayRange": [0, 0]})");
    static const JsonValue none;
    if (&record == &RecordOf<EmitterParams::ShiftParam>()) return shift;
    return &record == &RecordOf<EmitterParams::RandomParam>() ? random : none;
}

// Completes what a file leaves out: it writes "wayNum" for "m_wayNum", and needs no "multiWay" to make a fan.
class FileReader {
public:
    explicit FileReader(const std::string& file) : file_(file) {}

    void Complete(JsonValue& json, const Record& record) {
        for (JsonValue::Member& member : json.members) {
            const Field* field = record.Find(member.name);
            if (!field) field = record.Find("m_" + member.name);
            if (!field) {
                ReportUnknown(member, record);
                continue;
            }
            member.name = field->name;
            if (member.name.ends_with("Prefab")) ExpectTemplate(member);
            CompleteValue(member.value, *field->type);
        }
        for (const Implied& rule : implied)
            if (record.Find(rule.member) && json.Find(rule.written) && !json.Find(rule.member)) json.Set(rule.member, rule.value);
        for (const JsonValue::Member& quiet : QuietValues(record).members)
            if (!json.Find(quiet.name)) json.Set(quiet.name, quiet.value);
    }

private:
    void CompleteValue(JsonValue& json, const Type& type) {
        if (type.kind == Type::Kind::Record) Complete(json, type.record());
        if (type.kind != Type::Kind::List) return;
        for (JsonValue& item : json.items) CompleteValue(item, *type.element);
    }

    // Bullets and effects are looked up at the first shot, which no longer knows where they were named.
    void ExpectTemplate(JsonValue::Member& member) const {
        std::string& name = member.value.text;
        if (name.empty() || Assets::Exists("prefabs/" + name + ".jsonc")) return;
        ReportMistake({file_, member.line}, "no template " + Quoted(name) + DidYouMean(name, Assets::List("prefabs/", ".jsonc")));
        name.clear();
    }

    void ReportUnknown(const JsonValue::Member& member, const Record& record) const {
        std::vector<std::string_view> known;
        for (const Field& field : record.fields) known.push_back(field.name.substr(field.name.starts_with("m_") ? 2 : 0));
        ReportMistake({file_, member.line}, "unknown " + Quoted(member.name) + DidYouMean(member.name, known));
    }

    const std::string& file_;
};

// A quick gun is several slow ones that take turns. The reason: pauses last whole frames, so in a gun that fires every fifth
// frame a faster ammunition belt would change nothing, or far too much.
void LetTakeTurns(std::vector<EmitterParams::EmitterQueue>& entries) {
    std::vector<EmitterParams::EmitterQueue> all;
    for (const EmitterParams::EmitterQueue& entry : entries)
        for (int32_t left = std::max(entry.m_turns, 1); left > 0; --left) {
            all.push_back(entry);
            if (left > 1) all.back().m_afterDelay = entry.m_emitParam.m_betweenDelay / float(entry.m_turns);
        }
    entries = std::move(all);
}

// Calls visit for each kind of bullet that a pattern and its blasts fire. A blast may lead back to the pattern.
void VisitBullets(const EmittingSystemPreset& preset, std::vector<const EmittingSystemPreset*>& onTheWay,
                  const std::function<void(const PrefabName<BattleBullet>&)>& visit) {
    if (Contains(onTheWay, &preset)) return;
    onTheWay.push_back(&preset);
    for (const EmitterParams::EmitterQueue& entry : preset.m_emitterQueues) {
        const PrefabName<BattleBullet>& bullet = entry.m_emitParam.m_bulletPrefab;
        if (!bullet) continue;
        visit(bullet);
        const auto* blast = dynamic_cast<const BlastBullet*>(bullet.get());
        const EmittingSystem* hit = blast ? blast->hitEmittingSystem() : nullptr;
        if (hit && hit->m_preset) VisitBullets(*hit->m_preset, onTheWay, visit);
    }
    onTheWay.pop_back();
}

// A pattern that loops and fires all its bullets in one volley fires them once a loop; one without end, as often as it can.
// For a fan that loops and goes on firing the result is too high, but guns that never stop don't loop.
float BulletsPerSecond(const EmitterParams::Param& entry, bool loops, float lastDelay) {
    const auto ways = float(entry.m_multiWay ? entry.m_wayNum : 1);
    float rate = 1 / std::max(Emitter::MIN_BETWEEN_DELAY, entry.m_betweenDelay) * ways;
    if (!loops) return rate;
    if (entry.m_bulletNum >= 1 && rate * 60 > float(entry.m_bulletNum)) rate = 1 / std::max(Emitter::MIN_BETWEEN_DELAY, lastDelay);
    return rate * ways;
}

}  // namespace

// --- Loading -------------------------------------------------------------------------------------------

std::shared_ptr<EmittingSystemPreset> EmittingSystemPreset::Load(std::string_view name) {
    constexpr std::string_view folder = GameConst::EmittingPresetPath;
    if (name.starts_with(folder)) name.remove_prefix(folder.size());
    return presets.Get(name, [&](std::string_view wanted) -> std::shared_ptr<EmittingSystemPreset> {
        const std::string file = Assets::Map(std::string(folder) + std::string(wanted) + ".jsonc");
        const auto preset = std::make_shared<EmittingSystemPreset>();
        preset->name_ = wanted;
        const auto read = [&](JsonValue& json) {
            FileReader(file).Complete(json, RecordOf<EmittingSystemPreset>());
            for (const ReadProblem& problem : ReadRecord(preset.get(), RecordOf<EmittingSystemPreset>(), json))
                ReportMistake({file, problem.line}, problem.path + ": " + problem.what);
            LetTakeTurns(preset->m_emitterQueues);
        };
        return ReadJsonFile(file, read) ? preset : nullptr;
    });
}

std::vector<std::string> EmittingSystemPreset::Names() { return Assets::List(GameConst::EmittingPresetPath, ".jsonc"); }
void EmittingSystemPreset::Forget() { presets.Clear(); }

// --- What others ask -------------------------------------------------------------------------------------

float EmittingSystemPreset::bulletNumPerSec() const {
    float sum = 0;
    for (const EmitterParams::EmitterQueue& entry : m_emitterQueues) sum += BulletsPerSecond(entry.m_emitParam, m_loop, m_emitterQueues.back().m_afterDelay);
    return sum;
}

void EmittingSystemPreset::GetUsedBulletPrefabs(std::vector<const BattleBullet*>& coll) const {
    std::vector<const EmittingSystemPreset*> onTheWay;
    VisitBullets(*this, onTheWay, [&coll](const PrefabName<BattleBullet>& bullet) {
        if (bullet.get()) coll.push_back(bullet.get());
    });
}

void EmittingSystemPreset::GetUsedBulletPrefabs(std::vector<std::string>& coll) const {
    std::vector<const EmittingSystemPreset*> onTheWay;
    VisitBullets(*this, onTheWay, [&coll](const PrefabName<BattleBullet>& bullet) { coll.emplace_back(bullet.shortName()); });
}

void EmittingSystemPreset::GetUsedEffectPrefabs(std::vector<const BattleEffect*>& coll) const {
    if (const BattleEffect* effect = m_fireEffect.effectPrefab.get()) coll.push_back(effect);
}

void EmittingSystemPreset::GetUsedEffectPrefabs(std::vector<std::string>& coll) const {
    if (m_fireEffect.effectPrefab) coll.emplace_back(m_fireEffect.effectPrefab.shortName());
}

}  // namespace Kestrune::BattleCore
