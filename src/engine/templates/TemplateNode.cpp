#include "engine/templates/TemplateNode.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

const TemplateValue* TemplateValue::Find(std::string_view part) const { return FindBy(parts, &TemplateValue::name, part); }
const TemplateValue* TemplateComponent::Find(std::string_view field) const { return FindBy(fields, &TemplateValue::name, field); }

TemplateNode* TemplateNode::FindChild(std::string_view name) const {
    const auto found = std::find_if(children_.begin(), children_.end(), [name](const TemplateNode* child) { return child->name_ == name; });
    return found == children_.end() ? nullptr : *found;
}

TemplateComponent* TemplateNode::FindComponent(const ClassInfo& wanted) {
    const auto found = std::find_if(components.begin(), components.end(), [&](const TemplateComponent& component) { return component.info->Is(wanted); });
    return found == components.end() ? nullptr : &*found;
}

bool TemplateNode::Fits(const Type& reference) const {
    const std::string_view wanted = reference.typeName();
    if (wanted == "SceneObject" || wanted == "Transform" || wanted == "RectTransform") return true;
    return std::any_of(components.begin(), components.end(), [&](const TemplateComponent& component) { return reference.accepts(*component.info->prototype()); });
}

bool TemplateNode::IsRemoved() const { return isRemoved || (parent_ && parent_->IsRemoved()); }

}  // namespace Engine
