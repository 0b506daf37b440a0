// Looks up what the fields of a template refer to: written references, and those that a field's own name finds.
// It runs at the end of each file, so that a building block keeps working wherever it is used.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/templates/TemplateNode.hpp"

namespace Engine {

class TemplateBinder {
public:
    static void Bind(TemplateNode& root);

    // For a template that is made on its own: nothing may be missing, and each message needs a receiver.
    static void Complete(TemplateNode& root);

private:
    // Where in which component the binder is, for its messages: "DialogVC.properties.isPopup".
    struct Where {
        TemplateNode& node;
        const TemplateComponent& component;
        std::string path;
    };

    static bool BindFields(Where& where, TemplateNode& from, std::vector<TemplateValue>& fields);
    static bool BindValue(Where& where, TemplateNode& from, TemplateValue& value);
    static bool BindRecord(Where& where, TemplateNode& from, TemplateValue& value, const Record& record);
    static bool BindReference(Where& where, TemplateNode& from, TemplateValue& value, const Type& type);
    static void BindAllBelow(Where& where, TemplateNode& from, TemplateValue& value, const Type& element);
    static void BindByName(TemplateNode& from, std::vector<TemplateValue>& fields, const Record& record);
    static void BindParameter(TemplateNode& node, TemplateParameter& parameter);
    static void CheckPlacement(const TemplateNode& node);

    static void CompleteFields(Where& where, std::vector<TemplateValue>& fields, const Record& record, FilePlace place);
    static void CompleteValue(Where& where, TemplateValue& value);
    static void CompleteListener(Where& where, TemplateValue& listener);
    static void ReportWrongKind(const Where& where, const TemplateNode& target, const Type& wanted, FilePlace place);
    static void ReportUnbound(const Where& where, const Field& field, FilePlace place);

    static TemplateNode* Find(TemplateNode& from, std::string_view path, const Type* wanted, FilePlace place);
    static std::vector<TemplateNode*> FindByName(TemplateNode& from, const Field& field);
};

}  // namespace Engine
