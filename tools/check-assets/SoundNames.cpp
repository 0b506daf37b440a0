// Sounds that clips, patterns and templates name in a text: "soundClip": "hit_blast", or by the short words that building blocks
// have for it. A wrong one would be silent.
#include "Checks.hpp"
#include "Report.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/JsonValue.hpp"

using namespace Engine;

namespace Check {

namespace {

void CheckBelow(const std::string& file, const JsonValue& json) {
    for (const JsonValue::Member& member : json.members) {
        if (member.name == "params") continue;  // there stands what the words are short for
        const std::string& sound = member.value.text;
        const bool isSound = member.name == "soundClip" || member.name == "sound" || member.name == "voice";
        if (isSound && !sound.empty() && !Assets::Exists("sound/" + sound + ".ogg")) Report(file, member.line, "there is no sound \"" + sound + '"');
        CheckBelow(file, member.value);
    }
    for (const JsonValue& item : json.items) CheckBelow(file, item);
}

}  // namespace

void CheckSoundNames() {
    for (const std::string folder : {"clips/", "patterns/", "prefabs/"})
        for (const std::string& name : Assets::List(folder, ".jsonc")) {
            const std::string file = folder + name + ".jsonc";
            try {
                CheckBelow(file, ParseJson(Assets::ReadText(file).value_or("{}"), JsonForm::Commented));
            } catch (const JsonError&) {
                // the file's own reader reports that
            }
        }
}

}  // namespace Check
