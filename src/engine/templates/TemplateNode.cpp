#include "engine/templates/TemplateNode.hpp"

#include <algorithm>

#include "engine/scene/Component.hpp"

namespace Engine {

namespace {

const TemplateValue* FindValue(const std::vector<TemplateValue>& values, std::string_view name) {
    const auto found = std::find_if(values.begin(), values.end(), [name](const TemplateValue& value) { return value.name == name; });
    return found == values.end() ? nullptr : &*found;
}

}  // namespace

const TemplateValue* TemplateValue::Find(std::string_view part) const { return FindValue(parts, part); }
const TemplateValue* TemplateComponent::Find(std::string_view field) const { return FindValue(fields, field); }

TemplateAddress::TemplateAddress(std::string_view text) {
    if (text.starts_with('/')) {
        const size_t dot = text.find('.');
        object = text.substr(0, dot);
        text = dot == text.npos ? std::string_view() : text.substr(dot + 1);
    }
    const size_t dot = text.find('.');
    component = text.substr(0, dot);
    if (dot != text.npos) field = text.substr(dot + 1);
}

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
