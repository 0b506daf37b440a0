// Cloning: copies the tree with the listed fields of its components, then turns references inside it to the copy.
#include <algorithm>
#include <unordered_map>

#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

namespace {

template <class F>
bool AnyPart(const Type& type, F&& isWanted) {
    if (isWanted(type)) return true;
    if (type.kind == Type::Kind::List || type.kind == Type::Kind::Optional) return AnyPart(*type.element, isWanted);
    if (type.kind != Type::Kind::Record) return false;
    const std::vector<Field>& fields = type.record().fields;
    return std::any_of(fields.begin(), fields.end(), [&](const Field& field) { return AnyPart(*field.type, isWanted); });
}

// Whether plain copying isn't enough: events aren't copied as a whole, and records behind pointers belong to one component.
bool NeedsCare(const Type& type) {
    return AnyPart(type, [](const Type& part) { return part.kind == Type::Kind::Event || part.isPointer || !part.copy; });
}

bool HoldsReferences(const Type& type) {
    return AnyPart(type, [](const Type& part) { return part.kind == Type::Kind::Reference || part.kind == Type::Kind::Event; });
}

// How the fields of a class are copied; worked out once.
struct Plan {
    std::vector<const Field*> plain, careful, referring;
};

const Plan& PlanFor(const ClassInfo& info) {
    static std::unordered_map<const ClassInfo*, Plan> known;
    const auto [entry, isNew] = known.try_emplace(&info);
    Plan& plan = entry->second;
    if (!isNew) return plan;
    for (const Field& field : info.record->fields) {
        (NeedsCare(*field.type) ? plan.careful : plan.plain).push_back(&field);
        if (HoldsReferences(*field.type)) plan.referring.push_back(&field);
    }
    return plan;
}

void CopyWithCare(void* to, const void* from, const Type& type) {
    switch (type.kind) {
        case Type::Kind::Event:
            if (const std::vector<BoundMessage>* bound = type.boundIfAny(from); bound && !bound->empty()) *type.bound(to) = *bound;
            break;
        case Type::Kind::Record:
            if (type.copy) type.copy(to, from);  // also the members that aren't listed
            for (const Field& field : type.record().fields)
                if (!type.copy || NeedsCare(*field.type)) CopyWithCare(field.In(to), field.In(from), *field.type);
            break;
        case Type::Kind::List:
        case Type::Kind::Optional: {
            const size_t count = type.count(from);
            type.resize(to, 0);
            type.resize(to, count);
            for (size_t i = 0; i < count; ++i) CopyWithCare(type.at(to, i), type.at(const_cast<void*>(from), i), *type.element);
            break;
        }
        default:
            if (type.copy) type.copy(to, from);
    }
}

}  // namespace

struct CloneJob {
    std::vector<std::pair<const SceneObject*, SceneObject*>> objects;

    SceneObject* Copy(const SceneObject& source, Scene& scene) {
        auto* copy = new SceneObject(source.name_, scene, source.transform_->asRect() != nullptr);
        const_cast<SceneObject&>(source).cloneIndex_ = uint32_t(objects.size());
        objects.emplace_back(&source, copy);
        copy->layer = source.layer;
        copy->tag = source.tag;
        copy->activeSelf_ = source.activeSelf_;
        copy->components_.reserve(source.components_.size());
        CopyTransform(*copy->transform_, *source.transform_);
        for (size_t i = 1; i < source.components_.size(); ++i) {
            const Component& from = *source.components_[i];
            Component& to = copy->Attach(from.class_->create(), *from.class_);
            to.enabled_ = from.enabled_;
            const Plan& plan = PlanFor(*from.class_);
            for (const Field* field : plan.plain) field->type->copy(field->In(&to), field->In(&from));
            for (const Field* field : plan.careful) CopyWithCare(field->In(&to), field->In(&from), *field->type);
        }
        copy->transform_->children_.reserve(source.transform_->children_.size());
        for (const Transform* child : source.transform_->children_) {
            SceneObject* childCopy = Copy(child->object(), scene);
            childCopy->transform_->parent_ = copy->transform_;
            copy->transform_->children_.push_back(childCopy->transform_);
        }
        return copy;
    }

    static void CopyTransform(Transform& to, const Transform& from) {
        to.localPosition_ = from.localPosition_;
        to.localRotation_ = from.localRotation_;
        to.localScale_ = from.localScale_;
        if (const RectTransform* rect = from.asRect()) to.asRect()->CopyPlacement(*rect);
    }

    Tracked* CopyOf(Tracked* target) const {
        auto* component = dynamic_cast<Component*>(target);
        auto* object = component ? component->object_ : dynamic_cast<SceneObject*>(target);
        if (!object || object->cloneIndex_ >= objects.size() || objects[object->cloneIndex_].first != object) return target;
        SceneObject* copy = objects[object->cloneIndex_].second;
        if (!component) return copy;
        for (size_t i = 0; i < object->components_.size(); ++i)
            if (object->components_[i] == component) return copy->components_[i];
        return target;
    }

    void TurnReferences(void* value, const Type& type) const {
        VisitParts(value, type, [this](void* part, const Type& kind) {
            if (kind.kind == Type::Kind::Reference) {
                if (Tracked* target = kind.referred(part)) kind.refer(part, CopyOf(target));
            } else if (kind.kind == Type::Kind::Event && kind.boundIfAny(part))
                for (BoundMessage& bound : *kind.bound(part)) bound.target = CopyOf(bound.target.get());
        });
    }

    void TurnAllReferences() const {
        for (const auto& [source, copy] : objects)
            for (Component* component : copy->components_)
                for (const Field* field : PlanFor(component->classInfo()).referring) TurnReferences(field->In(component), *field->type);
    }

    // Gives the copy of the component `wanted` in `found`; it is looked up before any hook runs.
    static SceneObject& Run(const SceneObject& source, Transform* parent, const Component* wanted = nullptr, Component** found = nullptr) {
        CloneJob job;
        Scene& scene = parent ? parent->object().scene() : Scene::Current();
        SceneObject* copy = job.Copy(source, scene);
        copy->name_ += "(Clone)";
        job.TurnAllReferences();
        if (wanted) *found = copy->components_[size_t(std::find(source.components_.begin(), source.components_.end(), wanted) - source.components_.begin())];
        copy->transform_->parent_ = parent;
        copy->transform_->Siblings().push_back(copy->transform_);
        if (RectTransform* rect = copy->transform_->asRect()) rect->ResolveBelow();
        copy->RefreshActive();
        return *copy;
    }
};

SceneObject& Clone(const SceneObject& source, Transform* parent) { return CloneJob::Run(source, parent); }

Component& CloneComponent(const Component& source, Transform* parent) {
    Component* copy = nullptr;
    CloneJob::Run(source.object(), parent, &source, &copy);
    return *copy;
}

}  // namespace Engine
