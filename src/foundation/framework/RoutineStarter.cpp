/*
 * Hands routines to one hidden component, which is made on first use and sits on an object kept
 * across scene changes.
 */
#include "foundation/framework/RoutineStarter.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Tillgrove::Common {

namespace {

class RoutineOwner : public Component {};
COMPONENT(RoutineOwner, Component)

}  // namespace

RoutineRef RoutineStarter::StartRoutine(Routine routine) { return Inst().StartRoutine(std::move(routine)); }

Component& RoutineStarter::Inst() {
    static Ref<Component> owner;
    // A destroyed owner counts as null, too, and is then replaced.
    if (!owner) {
        owner = &SceneObject::Create("[RoutineStarter]").Add<RoutineOwner>();
        owner->object().KeepAcrossScenes();
    }
    return *owner;
}

}  // namespace Tillgrove::Common
