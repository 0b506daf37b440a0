// Short forms for what is asked of objects everywhere. Whether an object is there is asked with its Ref: if (target) ...
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/StageData.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/Selectable.hpp"
#include "foundation/Names.hpp"

class ObjExtensions {
public:
    static Engine::Transform* FindAChild(const Engine::Transform& transform, std::string_view name);  // at any depth; null without one
    template <class T>
    static T* FindAChild(const Engine::Transform& transform, std::string_view name) {
        Engine::Transform* child = FindAChild(transform, name);
        return child ? child->Get<T>() : nullptr;
    }
    static Engine::Component* FindAChildByType(const Engine::Transform& transform, std::string_view name, std::string_view componentType);
    static void DestroyAllChildren(Engine::Transform& transform);

    // Puts all clips of an animation to their first or last pose and stops them there.
    static void SetToBeginSimple(Engine::Animation* animation);
    static void SetToEndSimple(Engine::Animation* animation);
    static void Replay(Engine::Animation* animation);  // all from the start

    static void ResetAnimtorTriggers(Engine::Selectable& selectable);  // the look of a button that nobody touches

    static std::vector<const KRConfig::StageData::Template*> GetStageTemplatesByMode(const std::vector<const KRConfig::StageData::Template*>& stageTemplates,
                                                                                     KRConfig::LevelMode levelMode);

    // A record's fields as "name=value, name=value", for debug lines.
    template <class T>
    static std::string ToStringEx(const T& record, std::string_view separator = ", ") {
        return Dump(Engine::ToJsonValue(&record, Engine::RecordOf<T>()), separator);
    }

private:
    static std::string Dump(const Engine::JsonValue& value, std::string_view separator);
};
