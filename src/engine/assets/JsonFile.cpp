#include "engine/assets/JsonFile.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/core/Mistakes.hpp"

namespace Engine {

bool ReadJsonFile(const std::string& file, const std::function<void(JsonValue&)>& read) {
    const std::optional<std::string> text = Assets::ReadText(file);
    if (!text) return false;
    try {
        JsonValue json = ParseJson(*text, JsonForm::Commented);
        read(json);
    } catch (const JsonError& error) {
        ReportMistake({file, error.line}, error.what());
    }
    return true;
}

bool Detail::ReadRecordFile(const std::string& file, void* object, const Record& record) {
    return ReadJsonFile(file, [&](const JsonValue& json) {
        for (const JsonValue::Member& member : json.members) {
            if (record.Find(member.name)) continue;
            ReportMistake({file, member.line}, "unknown " + Quoted(member.name) + DidYouMean(member.name, record.fields, &Field::name));
        }
        for (const ReadProblem& problem : ReadRecord(object, record, json)) ReportMistake({file, problem.line}, problem.path + ": " + problem.what);
    });
}

}  // namespace Engine
