/*
 * Keeps one built object tree per template name and builds it when it is first asked for. Find
 * looks in the table that Built holds; if the name isn't there, Build has the file loaded into
 * nodes, completes their references, creates the objects and then fills their fields. Release
 * takes one tree out, Forget drops the whole table, and CheckAll goes through all files for the
 * mistakes this brings to light. The table has no lock, so two threads must not use it at once.
 */
#include "engine/templates/Template.hpp"

#include <algorithm>
#include <unordered_map>

#include "engine/assets/Assets.hpp"
#include "engine/templates/TemplateBinder.hpp"
#include "engine/templates/TemplateBuilder.hpp"
#include "engine/templates/TemplateLoader.hpp"

namespace Engine {

namespace {

std::unordered_map<std::string, SceneObject*>& Built() {
    static std::unordered_map<std::string, SceneObject*> built;
    return built;
}

// The object has one component in front that the node doesn't list, so the node's component 0 is
// the object's component 1. Children pair up by index, so both trees must keep the same order.
void CheckComponents(TemplateNode& root, const SceneObject& object) {
    for (size_t i = 0; i < root.components.size(); ++i) object.components()[i + 1]->CheckTemplate(root.components[i].changedAt);
    for (size_t i = 0; i < root.children().size(); ++i) CheckComponents(*root.children()[i], object.child(i));
}

enum class Purpose { MadeOnItsOwn, BuildingBlock };

SceneObject* Build(const TemplateFile& file, Purpose purpose) {
    TemplateLoader loader;
    TemplateNode* root = loader.Load(file.name, {file.path, 1});
    if (!root) return nullptr;
    if (purpose == Purpose::MadeOnItsOwn) TemplateBinder::Complete(*root);
    TemplateBuilder builder;
    SceneObject& object = builder.Create(*root);
    if (purpose == Purpose::MadeOnItsOwn) Built()[file.name] = &object;  // before its fields: templates may refer to each other
    builder.Fill(*root);
    if (purpose == Purpose::MadeOnItsOwn) CheckComponents(*root, object);
    return &object;
}

}  // namespace

SceneObject* Template::Find(std::string_view name) {
    const auto found = Built().find(std::string(name));
    if (found != Built().end()) return found->second;
    const TemplateFile* file = TemplateFile::Find(name);
    // A file that fails to load leaves no entry in the table, so the next call tries it again.
    return file ? Build(*file, Purpose::MadeOnItsOwn) : nullptr;
}

void Template::Release(std::string_view name) {
    const auto found = Built().find(std::string(name));
    if (found == Built().end()) return;
    Destroy(found->second);
    Built().erase(found);
}

void Template::ReleaseTexts() { TemplateFile::Forget(); }

void Template::Forget() {
    // Unlike Release, this destroys no object, because clones may still refer to them.
    Built().clear();
    TemplateFile::Forget();
    Assets::OnForget().Invoke();
    ForgetMistakes();
}

void Template::CheckAll(const std::vector<std::string>& madeByCode) {
    Forget();
    for (const std::string& name : Assets::List("scenes/", ".jsonc")) Find("scenes/" + name);
    std::vector<std::string> parts;
    for (const std::string& name : TemplateFile::Names()) {
        const auto isAbove = [&](const std::string& folder) { return name.starts_with(folder); };
        if (std::any_of(madeByCode.begin(), madeByCode.end(), isAbove)) Find(name);
        else parts.push_back(name);
    }
    for (const std::string& name : parts)
        if (const TemplateFile* file = TemplateFile::Find(name); file && !file->isNamed)  // otherwise the field that names it has built it
            if (SceneObject* object = Build(*file, Purpose::BuildingBlock)) Destroy(object);
    // This needs a pass of its own: a part may be used by one later in the list, so none counts as
    // unused before all are built.
    for (const std::string& name : parts)
        if (const TemplateFile* file = TemplateFile::Find(name); file && !file->isUsed && !file->isNamed && !name.starts_with("ui/"))
            ReportMistake({file->path, 1}, "nobody uses this template");
}

}  // namespace Engine
