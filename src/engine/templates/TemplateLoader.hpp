// Reads template files into a tree of nodes: starts from what "use" names, then applies the changes of each file on top.
#pragma once
#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/templates/TemplateNode.hpp"

namespace Engine {

// A template's text, read once. "ui/Popup" lies in prefabs/ui/Popup.jsonc, "scenes/Start" in scenes/Start.jsonc.
struct TemplateFile {
    std::string name;
    std::string path;
    JsonValue json;
    bool isReadable = false;
    bool isUsed = false;   // by another template
    bool isNamed = false;  // by a field of another template, which clones it

    static TemplateFile* Find(std::string_view name);  // null if there is none
    static std::vector<std::string> Names();
    static void Forget();
};

class TemplateLoader {
public:
    // The merged tree, whose references within it are bound; it lives as long as the loader. Null if the file is missing or
    // can't be read, which is reported at the place that asked.
    TemplateNode* Load(std::string_view name, FilePlace asked);

private:
    TemplateNode* Make(const JsonValue& json, std::string_view name, FilePlace place, TemplateNode* parent);
    void Apply(TemplateNode& node, const JsonValue& json, std::string_view file);
    void ApplyMember(TemplateNode& node, const JsonValue::Member& member, FilePlace place);

    void ChangeChild(TemplateNode& node, const JsonValue::Member& member, FilePlace place);
    void Remove(TemplateNode* child, std::string_view path, FilePlace place);
    void Declare(TemplateNode& node, const JsonValue& parameters, std::string_view file);
    void Set(const TemplateParameter& parameter, const JsonValue& json, FilePlace place);
    void ChangeComponent(TemplateNode& node, const ClassInfo& info, const JsonValue& json, FilePlace place);
    static void ReportUnknown(const TemplateNode& node, std::string_view word, FilePlace place);

    static TemplateValue& FindOrAdd(std::vector<TemplateValue>& values, std::string_view name, const Type* type);
    static void WriteFields(std::vector<TemplateValue>& values, const Record& record, std::string_view owner, const JsonValue& json, std::string_view file);
    static void Write(TemplateValue& value, const JsonValue& json, FilePlace place);

    std::deque<TemplateNode> nodes_;
    std::vector<std::string_view> loading_;  // the templates that are being read: one that uses itself is found by this
};

}  // namespace Engine
