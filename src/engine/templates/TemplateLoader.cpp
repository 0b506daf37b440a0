/*
 * Reads template files into trees of nodes, which hold the written values but no scene objects
 * yet. The parsed JSON of a file is kept, and Load makes a fresh tree from it at each call. Where
 * an object has "use", Make goes back to Load for the used template and then applies the object's
 * own members on top, so the outer file wins. The nodes point into the kept JSON, so Forget must
 * wait until they are no longer needed. loading_ holds the names that are being read at the
 * moment, to catch a template that uses itself.
 */
#include "engine/templates/TemplateLoader.hpp"

#include <algorithm>
#include <unordered_map>

#include "engine/assets/Assets.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/ObjectPath.hpp"
#include "engine/scene/Transform.hpp"
#include "engine/templates/TemplateBinder.hpp"

namespace Engine {

// --- Files -----------------------------------------------------------------------------------

namespace {

std::unordered_map<std::string, std::unique_ptr<TemplateFile>>& Files() {
    static std::unordered_map<std::string, std::unique_ptr<TemplateFile>> files;
    return files;
}

// "scenes/Menu" becomes "scenes/Menu.jsonc", while "Dialog" becomes "prefabs/Dialog.jsonc".
std::string PathOfTemplate(std::string_view name) {
    std::string path(name.starts_with("scenes/") ? "" : "prefabs/");
    return path.append(name).append(".jsonc");
}

}  // namespace

// Returns null just when there is no text to read. A file with broken JSON is kept all the same,
// so its mistakes are reported once and not at each use.
TemplateFile* TemplateFile::Find(std::string_view name) {
    // A name without a file leaves an empty entry behind, and the next call looks for the file
    // again.
    std::unique_ptr<TemplateFile>& known = Files()[std::string(name)];
    if (known) return known.get();
    const std::string path = PathOfTemplate(name);
    const std::optional<std::string> text = Assets::ReadText(path);
    if (!text) return nullptr;
    known = std::make_unique<TemplateFile>(TemplateFile{.name = std::string(name), .path = path, .json = {}});
    try {
        std::vector<JsonError> repeated;
        // Repeated keys are collected and don't stop the parser; other errors are thrown and end
        // up in the handler below.
        known->json = ParseJson(*text, JsonForm::Commented, &repeated);
        for (const JsonError& error : repeated) ReportMistake({known->path, error.line}, error.what());
        known->isReadable = known->json.IsObject();
        if (!known->isReadable) ReportMistake({known->path, known->json.line}, "a template is an object: { ... }");
    } catch (const JsonError& error) {
        ReportMistake({known->path, error.line}, error.what());
    }
    return known.get();
}

std::vector<std::string> TemplateFile::Names() { return Assets::List("prefabs/", ".jsonc"); }
// Destroys the JSON that words and values point to, so trees that were loaded before can't be read
// any more.
void TemplateFile::Forget() { Files().clear(); }

// --- From files to nodes -----------------------------------------------------------------------

TemplateNode* TemplateLoader::Load(std::string_view name, FilePlace asked) {
    TemplateFile* file = TemplateFile::Find(name);
    if (!file) {
        ReportMistake(asked, "no template " + Quoted(name) + DidYouMean(name, TemplateFile::Names()));
        return nullptr;
    }
    // Without this test Load and Make would call each other without end. If A uses B and B uses A,
    // loading_ holds A and B, and the message shows "A > B > A".
    if (Contains(loading_, name)) {
        std::string circle;
        for (const std::string_view step : loading_) circle.append(step).append(" > ");
        ReportMistake(asked, Format("{0} uses itself: {1}{2}", Quoted(name), circle, name));
        return nullptr;
    }
    if (!file->isReadable) return nullptr;
    // Loading from outside finds the list empty and doesn't count as a use.
    if (!loading_.empty()) file->isUsed = true;

    loading_.push_back(file->name);
    // "ui/Dialog" gives "Dialog". Without a slash rfind returns npos, and adding 1 wraps around to
    // 0, which keeps the whole name.
    const std::string_view lastWord = std::string_view(file->name).substr(file->name.rfind('/') + 1);
    TemplateNode* root = Make(file->json, lastWord, {file->path, file->json.line}, nullptr);
    loading_.pop_back();
    // Comes before Make gives the root its new name and parent, so a used template looks up its
    // references while it still stands alone.
    TemplateBinder::Bind(*root);
    return root;
}

// A bare string is short for an object with just "use". Each use gets nodes of its own, so
// changing one leaves the others as they are.
TemplateNode* TemplateLoader::Make(const JsonValue& json, std::string_view name, FilePlace place, TemplateNode* parent) {
    const JsonValue* use = json.IsString() ? &json : json.Find("use");
    TemplateNode* node = use ? Load(use->text, {place.file, use->line}) : nullptr;
    const bool isBroken = use && !node;
    // If the template can't be loaded, an empty node takes its place and the rest of the object is
    // still read. isBroken then holds back messages about things that the template might have had.
    if (!node) node = &nodes_.emplace_back();
    node->name_ = name;
    node->place = place;
    node->parent_ = parent;
    node->isUsed = use != nullptr;
    node->isBroken |= isBroken;
    // Has to come before Apply: the words that are set by now come from the used template, and a
    // word that Apply writes replaces its whole entry.
    for (TemplateNode::Word& word : node->words) word.isOfUsed = word.json != nullptr;
    if (json.IsObject()) Apply(*node, json, place.file);
    return node;
}

void TemplateLoader::Apply(TemplateNode& node, const JsonValue& json, std::string_view file) {
    const JsonValue *at = json.Find("at"), *size = json.Find("size");
    if (at && size && at->text == "fill") ReportMistake({file, size->line}, "\"fill\" takes its size from the parent: use \"margin\"");
    for (const JsonValue::Member& member : json.members) ApplyMember(node, member, {file, member.line});
}

// The first letter tells what a key is: "/" a child, a capital a component, a small one a word.
void TemplateLoader::ApplyMember(TemplateNode& node, const JsonValue::Member& member, FilePlace place) {
    const std::string& name = member.name;
    if (name.starts_with('/')) return ChangeChild(node, member, place);
    // Make has already loaded this template before the members are applied.
    if (name == "use") return;
    if (name == "params") return Declare(node, member.value, place.file);

    // Parameters are tried before component classes, so a parameter with the name of a class hides
    // that class on this node.
    const auto parameter = std::find_if(node.parameters.begin(), node.parameters.end(), [&](const TemplateParameter& known) { return known.name == name; });
    if (parameter != node.parameters.end()) return Set(*parameter, member.value, place);
    const auto word = std::find(templateWords.begin(), templateWords.end(), name);
    // The position in templateWords is the value of the enum. On a broken node an unknown key
    // passes in silence, since it may be a parameter of the template that couldn't be loaded.
    if (word != templateWords.end()) node[TemplateWord(word - templateWords.begin())] = {&member.value, place};
    else if (const ClassInfo* info = ClassInfo::Find(name)) ChangeComponent(node, *info, member.value, place);
    else if (!node.isBroken) ReportUnknown(node, name, place);
}

void TemplateLoader::ReportUnknown(const TemplateNode& node, std::string_view word, FilePlace place) {
    std::vector<std::string_view> known(templateWords.begin(), templateWords.end());
    known.insert(known.end(), {"use", "params"});
    for (const TemplateParameter& parameter : node.parameters) known.push_back(parameter.name);
    for (const ClassInfo* info : ClassInfo::All()) known.push_back(info->name);
    ReportMistake(place, "unknown " + Quoted(word) + DidYouMean(word, known));
}

// --- Children ----------------------------------------------------------------------------------

void TemplateLoader::ChangeChild(TemplateNode& node, const JsonValue::Member& member, FilePlace place) {
    const auto noChild = [&](const TemplateNode& above, std::string_view name, std::string_view toChange) {
        const std::string where = above.parent() ? PathOf(above) : "the root";
        return Format("{0}: {1} has no child {2}{3}{4}", Quoted(member.name), where, Quoted(name), toChange, DidYouMean(name, above.children(), &TemplateNode::name));
    };

    TemplateNode* above = &node;
    std::string_view name = std::string_view(member.name).substr(1);
    // Walks down to the object above the last name. "/Panel/Title" looks up "Panel", cuts six
    // characters and leaves "Title" as the child to change or make.
    for (size_t slash; (slash = name.find('/')) != name.npos; name.remove_prefix(slash + 1)) {
        TemplateNode* next = above->FindChild(name.substr(0, slash));
        if (!next) return above->isBroken ? void() : ReportMistake(place, noChild(*above, name.substr(0, slash), ""));
        above = next;
    }

    const JsonValue& json = member.value;
    TemplateNode* child = above->FindChild(name);
    const bool uses = json.IsString() || json.Find("use");
    const auto makesSomething = [](const JsonValue::Member& part) { return part.name.starts_with('/') || ClassInfo::Find(part.name); };
    if (!child && above->isBroken) return;  // the template that is missing might have had this child
    // null removes, and a child that exists is changed in place. One that doesn't exist is made,
    // but on a used template or further down the path it has to bring "use", a component or a
    // child. Otherwise a misspelt name in a change would quietly add an empty object.
    if (json.IsNull()) Remove(child, member.name, place);
    else if (!json.IsString() && !json.IsObject())
        ReportMistake(place, Format("{0}: expected an object or a template's name, found {1}", Quoted(member.name), json.Describe()));
    else if (child && uses) ReportMistake(place, Quoted(member.name) + " exists already: leave out \"use\" to change it, or take another name");
    else if (child) Apply(*child, json, place.file);
    else if (name.empty() || name.find('.') != name.npos) ReportMistake(place, Quoted(member.name) + ": a name has letters, and neither \"/\" nor \".\"");
    else if ((above != &node || node.isUsed) && !uses && std::none_of(json.members.begin(), json.members.end(), makesSomething))
        ReportMistake(place, noChild(*above, name, " to change") + "; a new one needs \"use\" or a component");
    else above->children_.push_back(Make(json, name, place, above));
}

void TemplateLoader::Remove(TemplateNode* child, std::string_view path, FilePlace place) {
    if (!child) return ReportMistake(place, Quoted(path) + " can't be removed: it isn't there");
    // The node itself lives on in nodes_, because parameters may still point to it; the flag lets
    // Set report that its target is gone.
    child->isRemoved = true;
    std::erase(child->parent_->children_, child);
}

// --- Parameters ----------------------------------------------------------------------------------

void TemplateLoader::Declare(TemplateNode& node, const JsonValue& parameters, std::string_view file) {
    for (const JsonValue::Member& member : parameters.members) {
        const bool isWord = Contains(templateWords, member.name);
        if (isWord || member.name == "use" || member.name == "params") {
            ReportMistake({file, member.line}, Quoted(member.name) + " is a word of the format: take another name");
            continue;
        }
        // Declaring a name again replaces the parameter that a used template had under it.
        std::erase_if(node.parameters, [&](const TemplateParameter& known) { return known.name == member.name; });
        node.parameters.push_back({member.name, member.value.text, {file, member.line}});
    }
}

void TemplateLoader::Set(const TemplateParameter& parameter, const JsonValue& json, FilePlace place) {
    if (!parameter.node) return;  // its address is wrong, which has been reported
    const auto reportRemoved = [&] { ReportMistake(place, Format("{0} sets {1}, which was removed", Quoted(parameter.name), parameter.address)); };
    const FieldAddress address(parameter.address);
    if (parameter.node->IsRemoved()) return reportRemoved();
    // Without a field, the first part of the address is a word such as "size". The result of the
    // search isn't tested, so a parameter that has a node must have an address that exists.
    if (address.field.empty()) {
        const auto word = std::find(templateWords.begin(), templateWords.end(), address.component);
        (*parameter.node)[TemplateWord(word - templateWords.begin())] = {&json, place};
        return;
    }
    TemplateComponent* component = parameter.node->FindComponent(*ClassInfo::Find(address.component));
    if (!component) return reportRemoved();
    component->isOpen = true;
    component->changedAt = place;
    std::vector<TemplateValue>* values = &component->fields;
    const Record* record = component->info->record;
    // Goes one record deeper with each name. For "properties.isPopup" the first round finds or
    // adds properties, and the second writes isPopup among its parts. The names before the last
    // must be records, since record() is called on their types.
    for (std::string_view path = address.field;; path.remove_prefix(path.find('.') + 1)) {
        const Field* field = record->Find(path.substr(0, path.find('.')));
        if (!field) return reportRemoved();  // the field belonged to a derived class, which was replaced by its base
        TemplateValue& value = FindOrAdd(*values, field->name, field->type);
        if (path.find('.') == path.npos) return Write(value, json, place);
        value.isOpen = true;
        values = &value.parts;
        record = &field->type->record();
    }
}

// --- Components ----------------------------------------------------------------------------------

void TemplateLoader::ChangeComponent(TemplateNode& node, const ClassInfo& info, const JsonValue& json, FilePlace place) {
    const std::string name(info.name);
    TemplateComponent* component = node.FindComponent(info);  // also finds a component of a derived class
    // As the search also finds derived classes, null under the name of a base removes the derived
    // component.
    if (json.IsNull()) {
        if (!component) return ReportMistake(place, name + " can't be removed: it isn't there");
        node.components.erase(node.components.begin() + (component - node.components.data()));
        return;
    }
    if (info.Is(ClassOf<Transform>())) return ReportMistake(place, Format("every object has a {0}: use \"at\", \"pos\", \"size\"", name));
    if (!json.IsObject()) return ReportMistake(place, name + ": expected { ... }, found " + json.Describe());
    if (!component) {
        // A derived class takes the place of its base and keeps the fields.
        const auto base = std::find_if(node.components.begin(), node.components.end(), [&](const TemplateComponent& known) { return info.Is(*known.info); });
        // A replaced base keeps its position among the components, while a new one goes to the
        // end.
        component = base == node.components.end() ? &node.components.emplace_back() : &*base;
        component->info = &info;
        component->place = place;
        // A class without create can't be made into a component. Its name still works for changing
        // a derived one, because FindComponent has then found it and this branch is skipped.
        if (!info.create) {
            ReportMistake(place, name + " is only the base of others: name one of them");
            node.components.erase(node.components.begin() + (component - node.components.data()));
            return;
        }
    }
    component->isOpen = true;
    component->changedAt = place;
    // The record comes from the component and not from info, so fields of a derived class can be
    // written under the name of its base.
    WriteFields(component->fields, *component->info->record, component->info->name, json, place.file);
}

// The reference holds until the list grows again. The name is kept as a view, so callers pass
// names of fields or literals, which outlive the value.
TemplateValue& TemplateLoader::FindOrAdd(std::vector<TemplateValue>& values, std::string_view name, const Type* type) {
    const auto found = std::find_if(values.begin(), values.end(), [name](const TemplateValue& value) { return value.name == name; });
    if (found != values.end()) return *found;
    return values.emplace_back(TemplateValue{.name = name, .type = type, .json = nullptr, .place = {}, .parts = {}});
}

void TemplateLoader::WriteFields(std::vector<TemplateValue>& values, const Record& record, std::string_view owner, const JsonValue& json, std::string_view file) {
    // Records inside components come here too, with the name of their type as owner. The answer
    // decides whether "enabled" or "in" is accepted beside the fields.
    const bool isComponent = ClassInfo::Find(owner) && ClassInfo::Find(owner)->record == &record;
    for (const JsonValue::Member& member : json.members) {
        const FilePlace place{file, member.line};
        if (const Field* field = record.Find(member.name)) Write(FindOrAdd(values, field->name, field->type), member.value, place);
        else if (isComponent && member.name == "enabled") Write(FindOrAdd(values, "enabled", &typeOf<bool>), member.value, place);
        else if (!isComponent && member.name == "in") Write(FindOrAdd(values, "in", nullptr), member.value, place);
        else {
            std::vector<std::string_view> known{isComponent ? "enabled" : "in"};
            for (const Field& other : record.fields) known.push_back(other.name);
            ReportMistake(place, Format("{0} has no {1}{2}", owner, Quoted(member.name), DidYouMean(member.name, known)));
        }
    }
}

// Records are merged field by field; everything else is replaced.
void TemplateLoader::Write(TemplateValue& value, const JsonValue& json, FilePlace place) {
    // Looks through an optional, so that an optional record is merged like a plain one.
    const Type* type = value.type && value.type->kind == Type::Kind::Optional ? value.type->element : value.type;
    const bool isRecord = type && type->kind == Type::Kind::Record && json.IsObject();
    const bool isList = !type || type->kind == Type::Kind::List || type->kind == Type::Kind::Event;
    // After { "a": 1, "b": 2 }, writing { "b": 3 } keeps a at 1, while [5] written over [1, 2]
    // leaves a single part. A record that is set to null loses its parts as well.
    if (!isRecord) value.parts.clear();
    value.json = &json;
    value.place = place;
    // A target that was found for the earlier text no longer holds for the new one.
    value.target = nullptr;
    value.isOpen = true;
    value.isByName = false;
    if (isRecord) return WriteFields(value.parts, type->record(), type->typeName(), json, place.file);
    if (!isList || !json.IsArray()) return;
    for (const JsonValue& item : json.items) {
        // Items of a list get the type of its elements; listeners of an event, and items of a
        // value without a type, take over that of the whole.
        const Type* element = type && type->kind == Type::Kind::List ? type->element : type;
        value.parts.push_back({.name = {}, .type = element, .json = nullptr, .place = {}, .parts = {}});
        Write(value.parts.back(), item, {place.file, item.line});
    }
}

}  // namespace Engine
