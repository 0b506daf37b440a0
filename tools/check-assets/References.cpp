#include "References.hpp"

#include "engine/core/Type.hpp"

namespace Check {

namespace {

void CollectReferred(const void* value, const Type& type, std::vector<const SceneObject*>& found) {
    switch (type.kind) {
        case Type::Kind::Reference: {
            Tracked* target = type.referred(value);
            if (const auto* component = dynamic_cast<Component*>(target)) found.push_back(&component->object());
            else if (const auto* object = dynamic_cast<SceneObject*>(target)) found.push_back(object);
            break;
        }
        case Type::Kind::List:
        case Type::Kind::Optional:
            for (size_t i = 0; i < type.count(value); ++i) CollectReferred(type.at(const_cast<void*>(value), i), *type.element, found);
            break;
        case Type::Kind::Record:
            for (const Field& field : type.record().all) CollectReferred(field.In(value), *field.type, found);
            break;
        default: break;
    }
}

}  // namespace

std::vector<const SceneObject*> ReferredBy(const SceneObject& prefab) {
    std::vector<const SceneObject*> found;
    prefab.Visit(true, [&found](const SceneObject& object) {
        for (const Component* component : object.components())
            for (const Field& field : component->classInfo().record->all) CollectReferred(field.In(component), *field.type, found);
        return false;
    });
    std::erase(found, &prefab);  // what refers to itself brings nothing along
    return found;
}

}  // namespace Check
