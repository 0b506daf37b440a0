// Makes the scene objects of a template, from which all copies are cloned.
#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/templates/TemplateNode.hpp"

namespace Engine {

class Component;
class RectTransform;
class SceneObject;
class Transform;

class TemplateBuilder {
public:
    // First the tree with its components, so that others can already refer to it; then Fill sets the fields.
    SceneObject& Create(TemplateNode& root);
    void Fill(TemplateNode& root);

private:
    SceneObject& CreateObject(const TemplateNode& node, SceneObject* parent);
    static void Place(const TemplateNode& node, SceneObject& object);
    static void PlaceInWorld(const TemplateNode& node, Transform& transform);
    static void PlaceRect(const TemplateNode& node, RectTransform& rect);

    void FillComponent(const TemplateComponent& from, Component& component);
    void WriteField(const TemplateValue& value, void* memory);
    void WriteValue(const TemplateValue& value, const Type& type, void* memory);
    void WriteList(const TemplateValue& value, const Type& type, void* memory);
    void WriteEnum(const TemplateValue& value, const Type& type, void* memory);
    void WriteReference(const TemplateValue& value, const Type& type, void* memory);
    void WriteAsset(const TemplateValue& value, const Type& type, void* memory);
    void WriteListeners(const TemplateValue& value, const Type& type, void* memory);
    void ReportNoValue(const TemplateValue& value, std::string_view name, const EnumNames& names) const;
    void Expected(const TemplateValue& value, std::string_view what) const;

    std::unordered_map<const TemplateNode*, SceneObject*> objects_;
    std::string path_;  // of the field that is being written, for messages
};

}  // namespace Engine
