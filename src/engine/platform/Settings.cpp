#include "engine/platform/Settings.hpp"

#include <fstream>
#include <optional>
#include <sstream>

#include "engine/assets/Assets.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"

namespace Engine {

namespace {

std::optional<JsonValue> build, own;

JsonValue Parse(std::string_view text, std::string_view file) {
    JsonValue value = JsonValue::Object();
    try {
        if (!text.empty()) value = ParseJson(text, JsonForm::Commented);
    } catch (const JsonError& error) {
        Log::Error(Format("{0}:{1}: {2}", file, error.line, error.what()));
    }
    return value;
}

const JsonValue& BuildSettings() {
    if (!build) build = Parse(Assets::ReadText("settings.json").value_or(""), "settings.json");
    return *build;
}

const JsonValue& OwnSettings() {
    if (!own) {
        std::ostringstream text;
        std::ifstream file(Platform::PlayerFolder() / "settings.json");
        if (file) text << file.rdbuf();
        own = Parse(text.str(), "the player's settings.json");
    }
    return *own;
}

const JsonValue* FindIn(const JsonValue& settings, std::string_view name) {
    const JsonValue* at = &settings;
    while (at && !name.empty()) {
        const size_t dot = name.find('.');
        at = at->Find(name.substr(0, dot));
        name = dot == name.npos ? std::string_view() : name.substr(dot + 1);
    }
    return at;
}

const JsonValue* Find(std::string_view name) {
    const JsonValue* value = FindIn(OwnSettings(), name);
    return value ? value : FindIn(BuildSettings(), name);
}

}  // namespace

std::string Settings::GetString(std::string_view name, std::string_view fallback) {
    const JsonValue* value = Find(name);
    return value && value->IsString() ? value->text : std::string(fallback);
}

bool Settings::GetBool(std::string_view name, bool fallback) {
    const JsonValue* value = Find(name);
    return value && value->IsBool() ? value->integer != 0 : fallback;
}

std::string Settings::GetBuildString(std::string_view name, std::string_view fallback) {
    const JsonValue* value = FindIn(BuildSettings(), name);
    return value && value->IsString() ? value->text : std::string(fallback);
}

void Settings::Reload() {
    build.reset();
    own.reset();
}

void Settings::Override(std::string_view json) { own = Parse(json, "settings"); }

}  // namespace Engine
