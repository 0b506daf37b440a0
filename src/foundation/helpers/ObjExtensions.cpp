/*
 * Finds components by name and type, filters stages, sets animations to one end of their clips,
 * returns buttons to their normal state and prints JSON values as debug text. Two workers carry
 * much of it: PlayEachAt serves Replay and SetToEndSimple, and Dump, which calls itself for nested
 * values, serves ToStringEx.
 */
#include "foundation/helpers/ObjExtensions.hpp"

#include <algorithm>

#include "engine/animation/StateMachine.hpp"
#include "foundation/helpers/GameUtil.hpp"

using namespace Engine;

// --- Objects -----------------------------------------------------------------------------------------

Component* ObjExtensions::FindAChildByType(const Transform& transform, std::string_view name, std::string_view componentType) {
    const Transform* found = FindAChild(transform, name);
    // A class name that isn't known gives null, just like a missing child.
    const ClassInfo* type = ClassInfo::Find(componentType);
    if (!found || !type) return nullptr;
    const std::vector<Component*>& all = found->object().components();
    const auto wanted = std::find_if(all.begin(), all.end(), [type](const Component* component) { return component->classInfo().Is(*type); });
    return wanted == all.end() ? nullptr : *wanted;
}

void ObjExtensions::DestroyAllChildren(Transform& transform) { Kestrune::GameUtil::ClearChild(&transform.object()); }

// Keeps the order and copies pointers alone, so the templates must outlive the result.
std::vector<const KRConfig::StageData::Template*> ObjExtensions::GetStageTemplatesByMode(const std::vector<const KRConfig::StageData::Template*>& stageTemplates,
                                                                                         KRConfig::LevelMode levelMode) {
    std::vector<const KRConfig::StageData::Template*> found;
    std::copy_if(stageTemplates.begin(), stageTemplates.end(), std::back_inserter(found), [levelMode](const auto* stage) { return stage->levelMode() == levelMode; });
    return found;
}

// --- Motion ------------------------------------------------------------------------------------------

namespace {

void PlayEachAt(Animation* animation, float normalizedTime) {
    if (!animation) return;
    for (Animation::State& state : animation->states()) {
        // The order matters: the clip is started, then moved to the wanted time (0 its start, 1
        // its end), and sampled there before the next clip takes its turn.
        animation->Play(state.name());
        state.SetNormalizedTime(normalizedTime);
        animation->Sample();
    }
}

}  // namespace

void ObjExtensions::Replay(Animation* animation) { PlayEachAt(animation, 0); }
void ObjExtensions::SetToEndSimple(Animation* animation) { PlayEachAt(animation, 1); }

void ObjExtensions::ResetAnimtorTriggers(Selectable& selectable) {
    auto* machine = selectable.Get<StateMachine>();
    if (!machine) return;
    const AnimationTriggers& triggers = selectable.animationTriggers;
    // Cleared before the normal trigger is set, since one still waiting could pull the machine
    // away from the normal state again.
    for (const std::string* trigger : {&triggers.highlightedTrigger, &triggers.pressedTrigger, &triggers.disabledTrigger}) machine->ResetTrigger(*trigger);
    machine->SetTrigger(triggers.normalTrigger);
}

// --- Debug lines -------------------------------------------------------------------------------------

std::string ObjExtensions::Dump(const JsonValue& value, std::string_view separator) {
    std::string text;
    if (value.IsArray()) {
        // A list of 7 and 8 gives "[2]", then each item on its own line; a single 7 gives
        // "[1]==>7", an empty list "[0]==>". The separator isn't put between items, but is passed
        // on to records inside them.
        text = Format(value.items.size() > 1 ? "[{0}]\n" : "[{0}]==>", value.items.size());
        for (const JsonValue& item : value.items) text.append(&item == &value.items.front() ? "" : "\r\n").append(Dump(item, separator));
    } else if (value.IsObject()) {
        // Nested records get no brackets: a = 1 and b holding c = 2 read "a=1, b=c=2". Comparing
        // addresses finds the first member, so the loop must go by reference.
        for (const JsonValue::Member& member : value.members)
            text.append(&member == &value.members.front() ? "" : separator).append(member.name + '=').append(Dump(member.value, separator));
    } else text = value.IsString() ? value.text : WriteJson(value);
    return text;
}
