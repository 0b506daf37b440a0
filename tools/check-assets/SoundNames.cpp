// Sounds that clips, patterns and templates name in a text: "soundClip": "hit_blast". A wrong one would be silent.
#include "Checks.hpp"
#include "Report.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/JsonValue.hpp"

using namespace Engine;

namespace Check {

namespace {

void CheckBelow(const std::string& file, const JsonValue& json) {
    for (const JsonValue::Member& member : json.members) {
        const std::string& sound = member.value.text;
        if (member.name == "soundClip" && !sound.empty() && !Assets::Exists("sound/" + sound + ".ogg")) Report(file, member.line, "there is no sound \"" + sound + '"');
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
                // its reader reports that
            }
        }
}

}  // namespace Check
