/*
 * Static helpers that mostly stand alone: a curve through points, version comparison, random
 * draws, base64, cloning and clearing of scene objects, and a time log. The log alone keeps state
 * here: LogTime appends to a text shared within the file and remembers the last time per label,
 * and logTimeString hands that text out.
 */
#include "foundation/helpers/GameUtil.hpp"

#include <openssl/evp.h>

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

// --- Numbers -----------------------------------------------------------------------------------------

Vector3 GameUtil::Interp3D(std::span<const Vector3> pts, float t) {
    if (pts.size() < 4) throw std::invalid_argument("a way needs four points");
    const size_t sections = pts.size() - 3;
    const float along = std::clamp(t, 0.0f, 2.0f) * float(sections);
    // Five points make two sections: t = 0.75 gives along = 1.5, so section 1 with s = 0.5,
    // between pts[2] and pts[3]. At t = 1 the min keeps the last section, with s = 1; plain
    // truncation would read past the end.
    const size_t section = std::min(size_t(along), sections - 1);
    const Vector3 *p = &pts[section], a = p[0], b = p[1], c = p[2], d = p[3];
    const float s = along - float(section);
    // A Catmull-Rom curve: s = 0 gives b and s = 1 gives c, so neighbouring sections meet, while a
    // and d shape the tangents.
    return 0.5f * ((-a + 3.0f * b - 3.0f * c + d) * (s * s * s) + (2.0f * a - 5.0f * b + 4.0f * c - d) * (s * s) + (-a + c) * s + 2.0f * b);
}

// The sign is that of the cross product's y, so swapping the vectors flips it.
float GameUtil::AngleSigned(Vector3 v1, Vector3 v2) { return Angle(v1, v2) * Sign(glm::cross(v1, v2).y); }

float GameUtil::ToFinalLevel(CameraShakeLevel level) {
    switch (level) {
        case CameraShakeLevel::Light: return 0.1f;
        case CameraShakeLevel::Medium: return 0.2f;
        case CameraShakeLevel::Heavy: return 0.3f;
        case CameraShakeLevel::VeryHeavy: return 0.5f;
        // Leaves the switch and shares its 0.05 with values that have no case.
        case CameraShakeLevel::VeryLight: break;
    }
    return 0.05f;
}

namespace {

// Takes the next part off a version; nothing if there is none left, or if it is no number.
std::optional<int32_t> NextPart(std::string_view& version) {
    if (version.empty()) return std::nullopt;
    const std::string_view part = version.substr(0, version.find('.'));
    // Takes the dot along; the min covers the last part, which has none: "1.2" leaves "2", then
    // nothing.
    version.remove_prefix(std::min(part.size() + 1, version.size()));
    int32_t number = 0;
    const auto [end, error] = std::from_chars(part.data(), part.data() + part.size(), number);
    // The whole part must be read: "2b" stops at the b and is refused, as are an empty part and a
    // number too big for 32 bits.
    if (error == std::errc() && end == part.data() + part.size()) return number;
    Log::Warning('"' + std::string(part) + "\" is no part of a version");
    return std::nullopt;
}

}  // namespace

int32_t GameUtil::CompareVersion(std::string_view version1, std::string_view version2) {
    for (;;) {
        const std::optional<int32_t> first = NextPart(version1), second = NextPart(version2);
        // Numbers are compared, not characters, so 1.10 is above 1.9.
        if (first != second) return first > second ? 1 : -1;  // a missing part is less than any number
        if (!first) return 0;
    }
}

std::vector<int32_t> GameUtil::GetRandomArray(int32_t number, int32_t minNum, int32_t maxNum) {
    // The upper end is left out: 3 to 6 offers 3, 4 and 5. Without this check the loop below would
    // never end, as it draws again after a repeat. The difference is taken in 64 bits because it
    // can overflow 32.
    if (number > int64_t(maxNum) - minNum) throw std::invalid_argument("there aren't so many different numbers");
    std::vector<int32_t> drawn;
    while (int64_t(drawn.size()) < number) {
        const int32_t next = Random::Range(minNum, maxNum);
        if (!Contains(drawn, next)) drawn.push_back(next);
    }
    return drawn;
}

std::string GameUtil::Base64Encode(std::string_view bytes) {
    // Four characters for every three bytes begun: 4 bytes give 8.
    std::string text((bytes.size() + 2) / 3 * 4, '\0');
    // Also writes a closing zero, which lands on the string's own terminator.
    EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), reinterpret_cast<const unsigned char*>(bytes.data()), int(bytes.size()));
    return text;
}

// --- Objects -----------------------------------------------------------------------------------------

SceneObject* GameUtil::CreatChild(const SceneObject* prefab, Transform* parent, Vector3 localPosition, Vector3 localScale) {
    if (!prefab) return nullptr;
    SceneObject& child = Clone(*prefab, parent);
    child.transform().SetLocalPosition(localPosition);
    child.transform().SetLocalScale(localScale);
    return &child;
}

void GameUtil::ClearChild(SceneObject* object) {
    if (!object) return;
    // From the back, with the count asked again, so that it holds whether Destroy shortens the
    // list at once, later, or by more than one.
    for (size_t i = object->childCount(); i-- > 0;)
        if (i < object->childCount()) Destroy(&object->child(i));
}

int32_t GameUtil::ActiveChild(const SceneObject* parent) {
    if (!parent) return 0;
    const std::vector<Transform*>& children = parent->transform().children();
    return int32_t(std::count_if(children.begin(), children.end(), [](const Transform* child) { return child->object().activeSelf(); }));
}

SceneObject* GameUtil::FindInActiveObjectByName(std::string_view name) { return Scene::FindObject(name, true); }

SceneObject* GameUtil::CreatePrefab(std::string_view path, Transform* parent) {
    const SceneObject* prefab = ResourceManager::LoadPrefab(path);
    return prefab ? &Clone(*prefab, parent) : nullptr;
}

// --- Measuring ---------------------------------------------------------------------------------------

namespace {

std::string timeLog;

}  // namespace

void GameUtil::LogTime(const std::string& what, std::string_view id) {
    static OrderedMap<std::string, DateTime> lastTimes;
    const DateTime now = Clock::Current().LocalNow();
    const DateTime* last = lastTimes.Find(what);
    // Must come before the new time is stored, or the difference would be 0. The first call for a
    // label prints 0 as well.
    timeLog += Format("{0}: {1}, {2}ms \n", what, id, last ? now.ToMilliseconds() - last->ToMilliseconds() : 0);
    lastTimes[what] = now;
}

const std::string& GameUtil::logTimeString() { return timeLog; }

}  // namespace Kestrune
