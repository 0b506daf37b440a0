#include "References.hpp"

#include "engine/core/Record.hpp"

namespace Check {

std::vector<const SceneObject*> ReferredBy(const SceneObject& prefab) {
    std::vector<const SceneObject*> found;
    const auto collect = [&found](const void* value, const Type& type) {
        Tracked* target = type.kind == Type::Kind::Reference ? type.referred(value) : nullptr;
        if (const auto* component = dynamic_cast<Component*>(target)) found.push_back(&component->object());
        else if (const auto* object = dynamic_cast<SceneObject*>(target)) found.push_back(object);
    };
    prefab.Visit(true, [&collect](const SceneObject& object) {
        for (Component* component : object.components())
            for (const Field& field : component->classInfo().record->fields) VisitParts(field.In(component), *field.type, collect);
        return false;
    });
    std::erase(found, &prefab);  // what refers to itself brings nothing along
    return found;
}

}  // namespace Check
