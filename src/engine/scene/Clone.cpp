// Cloning: copies the tree with the listed fields of its components, then turns references inside it to the copy.
#include <unordered_map>

#include "engine/scene/Scene.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/RectTransform.hpp"

namespace Engine {

namespace {

bool HoldsReferences(const Type& type) {
    switch (type.kind) {
        case Type::Kind::Reference:
        case Type::Kind::Event: return true;
        case Type::Kind::List:
        case Type::Kind::Optional: return HoldsReferences(*type.element);
        case Type::Kind::Record:
            for (const Field& field : type.record().all)
                if (HoldsReferences(*field.type)) return true;
            return false;
        default: return false;
    }
}

// The fields of a class that have to be looked at once more when all objects exist.
const std::vector<const Field*>& ReferringFields(const ClassInfo& info) {
    static std::unordered_map<const ClassInfo*, std::vector<const Field*>> known;
    const auto [entry, isNew] = known.try_emplace(&info);
    if (isNew)
        for (const Field& field : info.record->all)
            if (HoldsReferences(*field.type)) entry->second.push_back(&field);
    return entry->second;
}

void CopyField(void* to, const void* from, const Type& type) {
    if (type.copy) return type.copy(to, from);
    switch (type.kind) {
        case Type::Kind::Event: *type.bound(to) = *type.bound(const_cast<void*>(from)); break;
        case Type::Kind::Record:
            for (const Field& field : type.record().all) CopyField(field.In(to), field.In(from), *field.type);
            break;
        case Type::Kind::List: {
            type.resize(to, type.count(from));
            for (size_t i = 0; i < type.count(from); ++i) CopyField(type.at(to, i), type.at(const_cast<void*>(from), i), *type.element);
            break;
        }
        default: break;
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
            for (const Field& field : from.class_->record->all) CopyField(field.In(&to), field.In(&from), *field.type);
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
        switch (type.kind) {
            case Type::Kind::Reference:
                if (Tracked* target = type.referred(value)) type.refer(value, CopyOf(target));
                break;
            case Type::Kind::Event:
                for (BoundMessage& bound : *type.bound(value)) bound.target = CopyOf(bound.target.get());
                break;
            case Type::Kind::List:
            case Type::Kind::Optional:
                for (size_t i = 0; i < type.count(value); ++i) TurnReferences(type.at(value, i), *type.element);
                break;
            case Type::Kind::Record:
                for (const Field& field : type.record().all) TurnReferences(field.In(value), *field.type);
                break;
            default: break;
        }
    }

    void TurnAllReferences() const {
        for (const auto& [source, copy] : objects)
            for (Component* component : copy->components_)
                for (const Field* field : ReferringFields(component->classInfo())) TurnReferences(field->In(component), *field->type);
    }

    static SceneObject& Run(const SceneObject& source, Transform* parent) {
        CloneJob job;
        Scene& scene = parent ? parent->object().scene() : Scene::Current();
        SceneObject* copy = job.Copy(source, scene);
        copy->name_ += "(Clone)";
        job.TurnAllReferences();
        copy->transform_->parent_ = parent;
        copy->transform_->Siblings().push_back(copy->transform_);
        if (RectTransform* rect = copy->transform_->asRect()) rect->ResolveBelow();
        copy->RefreshActive();
        return *copy;
    }
};

SceneObject& Clone(const SceneObject& source, Transform* parent) { return CloneJob::Run(source, parent); }

}  // namespace Engine
