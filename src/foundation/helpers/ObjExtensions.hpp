// Short forms for what is asked of objects everywhere.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/StageData.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/Selectable.hpp"

class ObjExtensions {
public:
    // A destroyed object counts as null. "if (target)" tells the same.
    template <class T>
    static bool IsNull(const Engine::Ref<T>& object) {
        return !object;
    }
    template <class T>
    static bool IsNotNull(const Engine::Ref<T>& object) {
        return bool(object);
    }
    template <class List>
    static bool HasElements(const List* list) {  // false for null, too
        return list && !list->empty();
    }

    // The first object below with this name, direct children first; or its component. Null if there is none.
    static Engine::Transform* FindAChild(const Engine::Transform& transform, std::string_view name) { return transform.FindDescendant(name); }
    template <class T>
    static T* FindAChild(const Engine::Transform& transform, std::string_view name) {
        const Engine::Transform* found = FindAChild(transform, name);
        return found ? found->Get<T>() : nullptr;
    }
    static Engine::Component* FindAChildByType(const Engine::Transform& transform, std::string_view name, std::string_view componentType);
    static void DestroyAllChildren(Engine::Transform& transform);

    // Each clip in turn is played from its start, or put to its end: the last one goes on, or rests there.
    static void SetToBeginSimple(Engine::Animation* animation) { Replay(animation); }
    static void SetToEndSimple(Engine::Animation* animation);
    static void Replay(Engine::Animation* animation);

    static void ResetAnimtorTriggers(Engine::Selectable& selectable);  // back to the look of a button that nobody touches

    static std::vector<const KRConfig::StageData::Template*> GetStageTemplatesByMode(const std::vector<const KRConfig::StageData::Template*>& stageTemplates,
                                                                                     KRConfig::LevelMode levelMode);

    // What a value holds, for debug lines: "name=value, name=value" of a record; a list begins with its length.
    template <class T>
    static std::string ToStringEx(const T& value, std::string_view separator = ", ") {
        const Held<T> held{value};
        return Dump(Engine::ToJsonValue(&held, Engine::RecordOf<Held<T>>()).members.front().value, separator);
    }
    template <class K, class V>
    static std::string ToStringEx(const Engine::OrderedMap<K, V>& map, std::string_view /*separator*/ = {}) {
        std::string lines;
        for (const auto& [key, value] : map) lines += Engine::Format("Key:{0} Value:{1}\n", key, ToStringEx(value));
        return lines;
    }

private:
    template <class T>
    struct Held {
        T value{};
        FIELDS(value)
    };
    static std::string Dump(const Engine::JsonValue& value, std::string_view separator);
};
