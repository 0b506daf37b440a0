/*
 * Turns what a template file writes as paths, ".." or nothing at all into pointers to the nodes
 * that are meant. Bind runs at the end of each file; what only a using file can supply stays
 * marked isOpen and is tried again by that file's Bind. Complete comes after the last Bind, for
 * what is made on its own, and reports references that are still missing, removed or of the wrong
 * class. Find searches by path and FindByName by field name. Where carries the place in the
 * component for the messages, and mistakes are reported while the rest goes on.
 */
#include "engine/templates/TemplateBinder.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/Component.hpp"
#include "engine/scene/ObjectPath.hpp"

namespace Engine {

namespace {

// Looks at the first letter, so the name must not be empty: "Image" gives "an Image", "Button"
// gives "a Button".
std::string WithArticle(std::string_view name) { return (std::string_view("AEIO").find(name.front()) == std::string_view::npos ? "a " : "an ") + std::string(name); }

// Other text is no path, not even "../Guns": ".." counts only when it stands alone.
bool IsPath(const JsonValue* json) { return json && json->IsString() && (json->text.starts_with('/') || json->text == ".."); }

// Both prefixes can go, in this order: "m_speed" and "_speed" both become "speed".
std::string_view WithoutPrefix(std::string_view field) {
    if (field.starts_with("m_")) field.remove_prefix(2);
    if (field.starts_with('_')) field.remove_prefix(1);
    return field;
}

// Passing both ends makes words of different length unequal. The casts are needed because tolower
// is undefined for negative values, which a char beyond ASCII can have.
bool IsSameWord(std::string_view a, std::string_view b) {
    return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](char x, char y) { return std::tolower(uint8_t(x)) == std::tolower(uint8_t(y)); });
}

// Appends to the path for as long as it lives.
class Step {
public:
    // The step's text is copied into the path here, so a temporary will do. Steps have to end in
    // reverse order, as nested scopes do, because each cuts the path back to the length it found:
    // "Panel.rows" becomes "Panel.rows[2]" and then "Panel.rows" again.
    Step(std::string& path, std::string_view step) : path_(path), length_(path.size()) { path_.append(step); }
    Step(std::string& path, size_t index) : Step(path, '[' + std::to_string(index) + ']') {}
    ~Step() { path_.resize(length_); }
    Step(const Step&) = delete;

private:
    std::string& path_;
    size_t length_;
};

}  // namespace

// --- At the end of each file ---------------------------------------------------------------------

void TemplateBinder::Bind(TemplateNode& root) {
    root.Visit([](TemplateNode& node) {
        for (TemplateComponent& component : node.components) {
            Where where{node, component, std::string(component.info->name)};
            if (component.isOpen) component.isOpen = BindFields(where, node, component.fields);
            // This runs even if nothing is open any more: a file that uses this one may have added
            // or removed objects, which changes what a name finds.
            BindByName(node, component.fields, *component.info->record);
        }
        for (TemplateParameter& parameter : node.parameters)
            if (!parameter.node) BindParameter(node, parameter);
        CheckPlacement(node);
    });
}

// Returns whether a reference is still open: ".." may mean an object of the file that uses this one.
bool TemplateBinder::BindFields(Where& where, TemplateNode& from, std::vector<TemplateValue>& fields) {
    bool isOpen = false;
    for (TemplateValue& field : fields) {
        const Step step(where.path, '.' + std::string(field.name));
        // The |= has no short cut, so the fields after an open one are bound too.
        isOpen |= BindValue(where, from, field);
    }
    return isOpen;
}

bool TemplateBinder::BindValue(Where& where, TemplateNode& from, TemplateValue& value) {
    if (!value.isOpen || !value.type) return false;
    const Type& type = value.type->kind == Type::Kind::Optional ? *value.type->element : *value.type;
    // Cleared first, then set again only by a record, a reference or a list part that still waits.
    // A value of another kind is thus settled at its first pass, and later calls return at the
    // top.
    value.isOpen = false;
    if (type.kind == Type::Kind::Record) value.isOpen = BindRecord(where, from, value, type.record());
    if (type.kind == Type::Kind::Reference && IsPath(value.json)) value.isOpen = BindReference(where, from, value, type);
    if (type.kind == Type::Kind::List) {
        // This replaces the parts with bound ones that aren't open, so the loop below passes over
        // them.
        if (type.element->kind == Type::Kind::Reference && IsPath(value.json)) BindAllBelow(where, from, value, *type.element);
        for (size_t i = 0; i < value.parts.size(); ++i) {
            const Step step(where.path, i);
            value.isOpen |= BindValue(where, from, value.parts[i]);
        }
    }
    if (type.kind == Type::Kind::Event) {
        for (TemplateValue& listener : value.parts) BindValue(where, from, listener);
        // Only the object in front is looked up here. Whether it has the component and the message
        // is left to CompleteListener, when the tree is whole.
        const std::string_view object = value.json && value.json->IsString() ? FieldAddress(value.json->text).object : std::string_view();
        if (!object.empty()) value.target = Find(from, object, nullptr, value.place);
    }
    return value.isOpen;
}

// "in" names the objects at and below which the record's references are looked for.
bool TemplateBinder::BindRecord(Where& where, TemplateNode& from, TemplateValue& value, const Record& record) {
    std::vector<TemplateNode*> places;
    // A value without a type is no field of the record. If the record has a field of its own
    // called "in", that one is bound like the others.
    if (const TemplateValue* in = value.Find("in"); in && !in->type) {
        const auto add = [&](const JsonValue& path) {
            TemplateNode* place = Find(from, path.text, nullptr, in->place);
            if (place) places.push_back(place);
        };
        if (in->json->IsArray()) std::for_each(in->json->items.begin(), in->json->items.end(), add);
        else add(*in->json);
    }
    // Written paths start from the first place only, or from the outer object if "in" is absent or
    // found nothing.
    const bool isOpen = BindFields(where, places.empty() ? from : *places.front(), value.parts);
    // Names are looked for in each place in turn, and the first place with a single match wins,
    // because BindByName leaves fields that have a value alone. Without "in" a record gets nothing
    // by name.
    for (TemplateNode* place : places) BindByName(*place, value.parts, record);
    return isOpen;
}

bool TemplateBinder::BindReference(Where& where, TemplateNode& from, TemplateValue& value, const Type& type) {
    if (value.json->text == "..") {
        // The search starts at the parent, so an object never finds itself, and the nearest one
        // that fits is taken. If there is none, the value stays open, since the file that uses
        // this one puts more parents above.
        for (TemplateNode* above = from.parent(); above && !value.target; above = above->parent())
            if (above->Fits(type)) value.target = above;
        return !value.target;
    }
    TemplateNode* target = Find(from, value.json->text, &type, value.place);
    if (target && target->Fits(type)) value.target = target;
    else if (target) ReportWrongKind(where, *target, type, value.place);
    // Never open, found or not: a path that fails has been dealt with here and in Find, and a
    // later Bind doesn't repeat it.
    return false;
}

// "/Guns/*": all children that are of the wanted class.
void TemplateBinder::BindAllBelow(Where& where, TemplateNode& from, TemplateValue& value, const Type& element) {
    const std::string& path = value.json->text;
    if (!path.ends_with("/*")) return;  // the builder reports that a list is expected
    TemplateNode* above = Find(from, path == "/*" ? "/" : path.substr(0, path.size() - 2), nullptr, value.place);
    if (!above) return;
    value.parts.clear();
    for (TemplateNode* child : above->children())
        if (child->Fits(element))
            value.parts.push_back({.name = {}, .type = &element, .json = nullptr, .place = value.place, .parts = {}, .target = child, .isOpen = false});
    if (value.parts.empty()) ReportMistake(value.place, Format("{0}: nothing below {1} is {2}", where.path, PathOf(*above), WithArticle(element.typeName())));
}

// A reference that nobody wrote takes the only object at or below that has the field's name and the wanted component.
void TemplateBinder::BindByName(TemplateNode& from, std::vector<TemplateValue>& fields, const Record& record) {
    // Drops what an earlier Bind found by name if the object has since been removed or no longer
    // fits, so that the search below can choose anew. Values marked isByName need a target here;
    // Complete may clear targets and therefore has to come after the last Bind.
    std::erase_if(fields, [](const TemplateValue& value) { return value.isByName && (value.target->IsRemoved() || !value.target->Fits(*value.type)); });
    for (const Field& field : record.fields) {
        const auto isThis = [&](const TemplateValue& value) { return value.name == field.name; };
        // A value that is there wins over the name, even a null one: writing null keeps a field
        // empty. Optional types, lists and assets are not bound by name.
        if (field.type->kind != Type::Kind::Reference || std::any_of(fields.begin(), fields.end(), isThis)) continue;
        const std::vector<TemplateNode*> found = FindByName(from, field);
        // None or several is no mistake yet, as a using file may still change that. CompleteFields
        // judges it at the end.
        if (found.size() != 1) continue;
        fields.push_back(
            {.name = field.name, .type = field.type, .json = nullptr, .place = from.place, .parts = {}, .target = found.front(), .isOpen = false, .isByName = true});
    }
}

// Returns all matches, because the callers differ: BindByName wants exactly one, while
// CompleteFields and ReportUnbound ask whether there are several. For a field "m_closeButton" an
// object "CloseButton" matches, "Close Button" doesn't.
std::vector<TemplateNode*> TemplateBinder::FindByName(TemplateNode& from, const Field& field) {
    std::vector<TemplateNode*> found;
    const std::string_view name = WithoutPrefix(field.name);
    from.Visit([&](TemplateNode& node) {
        if (IsSameWord(node.name(), name) && node.Fits(*field.type)) found.push_back(&node);
    });
    return found;
}

void TemplateBinder::BindParameter(TemplateNode& node, TemplateParameter& parameter) {
    const FieldAddress address(parameter.address);
    const auto report = [&](const std::string& what) { ReportMistake(parameter.place, Quoted(parameter.address) + ": " + what); };
    TemplateNode* target = address.object.empty() ? &node : Find(node, address.object, nullptr, parameter.place);
    if (!target) return;
    // Without a dot the whole word arrives as the component, so it is compared with the words a
    // template knows.
    if (address.field.empty()) {
        if (!Contains(templateWords, address.component))
            return report("expected Component.field, or a word such as \"size\"" + DidYouMean(address.component, templateWords));
        parameter.node = target;
        return;
    }
    const ClassInfo* info = ClassInfo::Find(address.component);
    const TemplateComponent* component = info ? target->FindComponent(*info) : nullptr;
    // A broken object gets no second report, as the component may be missing only because of what
    // broke it.
    if (!component) return target->isBroken ? void() : report(Format("{0} has no {1}", PathOf(*target), address.component));
    const Record* record = component->info->record;
    // Goes down one record per name. For "margin.left" the first round finds "margin", cuts off 7
    // characters with the dot, and goes on with "left" in that record; the round whose name is all
    // that remains ends the loop.
    for (std::string_view path = address.field;;) {
        const std::string_view name = path.substr(0, path.find('.'));
        const Field* field = record ? record->Find(name) : nullptr;
        if (!field) return report(Format("no {0} there{1}", Quoted(name), DidYouMean(name, record ? record->fields : std::vector<Field>(), &Field::name)));
        if (name.size() == path.size()) break;
        path.remove_prefix(name.size() + 1);
        // If more names follow a field that is no record, record becomes null and the next round
        // reports the name as unknown.
        record = field->type->kind == Type::Kind::Record ? &field->type->record() : nullptr;
    }
    parameter.node = target;
}

// A row, column or grid places its children.
void TemplateBinder::CheckPlacement(const TemplateNode& node) {
    // Looked up once for all nodes. If there is no such class, the check has nothing to do.
    static const ClassInfo* const layoutGroup = ClassInfo::Find("LayoutGroup");
    static const ClassInfo* const layoutElement = ClassInfo::Find("LayoutElement");
    const TemplateComponent* group = layoutGroup && node.parent() ? node.parent()->FindComponent(*layoutGroup) : nullptr;
    if (!group) return;
    const TemplateComponent* element = layoutElement ? const_cast<TemplateNode&>(node).FindComponent(*layoutElement) : nullptr;
    const TemplateValue* ignores = element ? element->Find("ignoreLayout") : nullptr;
    // An element that opts out of the layout may keep its own position.
    if (ignores && ignores->json && ignores->json->integer) return;
    // The first hit returns, so a node with both words gets one report. Values marked isOfUsed are
    // let through.
    for (const TemplateWord word : {TemplateWord::At, TemplateWord::Pos})
        if (node[word].json && !node[word].isOfUsed)
            return ReportMistake(node[word].place, Format("{0} lies in a {1}, which places it: leave out \"at\" and \"pos\"", PathOf(node), group->info->name));
}

// The one object whose path ends with `path`: searched below this one first, then below its parents.
TemplateNode* TemplateBinder::Find(TemplateNode& from, std::string_view path, const Type* wanted, FilePlace place) {
    if (path == "/") return &from;
    TemplateNode* top = &from;
    // Goes outwards from the object and stops at the first level with any match, so a near object
    // hides one of the same name further out.
    for (TemplateNode* at = &from; at; at = at->parent()) {
        top = at;
        std::vector<TemplateNode*> found;
        FindBelow(*at, path, found);
        const auto fits = [&](const TemplateNode* node) { return node->Fits(*wanted); };
        // The class narrows the choice only if some match has it. Otherwise all stay, so that the
        // caller can report a wrong class instead of a missing object.
        if (wanted && std::any_of(found.begin(), found.end(), fits)) std::erase_if(found, [&](const TemplateNode* node) { return !fits(node); });
        if (found.size() == 1) return found.front();
        if (found.empty()) continue;
        // Below "/Menu", the path "/Guns" may match both "/Menu/Guns" and "/Menu/Left/Guns". The
        // first is exactly the level's path plus what was written, so it is taken without a
        // complaint.
        const std::string wholePath = at->parent() ? PathOf(*at) + std::string(path) : std::string(path);
        for (TemplateNode* node : found)
            if (PathOf(*node) == wholePath) return node;  // the whole path was written, so this one is meant
        std::string all;
        for (const TemplateNode* node : found) all.append(all.empty() ? "" : " or ").append(PathOf(*node));
        ReportMistake(place, Format("{0} could be {1}: write more of the path", Quoted(path), all));
        return nullptr;
    }
    std::vector<std::string> names;
    bool isBroken = false;
    // The names get a slash in front to be comparable with the path. With a broken object anywhere
    // in the tree nothing is reported, since the one looked for may be missing because of it.
    // Callers therefore get null without having to report it themselves.
    top->Visit([&](TemplateNode& node) {
        names.push_back('/' + node.name());
        isBroken |= node.isBroken;
    });
    if (!isBroken) ReportMistake(place, "no object " + Quoted(path) + DidYouMean(path, names));
    return nullptr;
}

// --- For what is made on its own -------------------------------------------------------------------

void TemplateBinder::Complete(TemplateNode& root) {
    root.Visit([](TemplateNode& node) {
        if (node.isBroken) return;
        for (TemplateComponent& component : node.components) {
            Where where{node, component, std::string(component.info->name)};
            CompleteFields(where, component.fields, *component.info->record, component.place);
        }
    });
}

void TemplateBinder::CompleteFields(Where& where, std::vector<TemplateValue>& fields, const Record& record, FilePlace place) {
    for (const Field& field : record.fields) {
        const auto value = std::find_if(fields.begin(), fields.end(), [&](const TemplateValue& known) { return known.name == field.name; });
        // A path that was written but found nothing has its text, so it doesn't count as empty and
        // isn't reported a second time.
        const bool isEmpty = value == fields.end() || (!value->target && (!value->json || value->json->IsNull()));
        const bool refers = field.type->kind == Type::Kind::Reference || field.type->kind == Type::Kind::Asset;
        // One that may stay empty must not do so because two objects have its name. (A record in a list has its own place to look.)
        const auto isAmbiguous = [&] {
            // The search through the tree runs only for an empty field that may stay so. A written
            // null settles the matter, as the value then exists.
            return &record == where.component.info->record && value == fields.end() && field.type->kind == Type::Kind::Reference && FindByName(where.node, field).size() > 1;
        };
        if (refers && isEmpty && (!field.optional || isAmbiguous())) ReportUnbound(where, field, place);
        if (value == fields.end()) continue;
        const Step step(where.path, '.' + std::string(field.name));
        CompleteValue(where, *value);
    }
}

void TemplateBinder::CompleteValue(Where& where, TemplateValue& value) {
    const Type& type = value.type->kind == Type::Kind::Optional ? *value.type->element : *value.type;
    if (type.kind == Type::Kind::Event) {
        for (TemplateValue& listener : value.parts) CompleteListener(where, listener);
        if (value.json && value.json->IsString()) CompleteListener(where, value);
        return;
    }
    // Bind has checked the target, but a file that uses this one can remove the object or change
    // its components afterwards. Clearing the target here also skips the next check, so one
    // mistake gives one report.
    if (value.target && value.target->IsRemoved()) {
        ReportMistake(value.place, Format("{0} refers to {1}, which was removed", where.path, PathOf(*value.target)));
        value.target = nullptr;
    }
    if (value.target && !value.target->Fits(type)) {
        ReportWrongKind(where, *value.target, type, value.place);
        value.target = nullptr;
    }
    // No further file will add parents now, so a ".." that is still open is a mistake.
    if (value.isOpen && type.kind == Type::Kind::Reference && IsPath(value.json))
        ReportMistake(value.place, Format("{0}: \"..\" finds no {1} above {2}", where.path, type.typeName(), PathOf(where.node)));
    // Only a record that was written is looked into; one that was left out isn't searched for
    // missing references.
    if (type.kind == Type::Kind::Record && value.json && value.json->IsObject()) CompleteFields(where, value.parts, type.record(), value.place);
    if (type.kind != Type::Kind::List) return;
    for (size_t i = 0; i < value.parts.size(); ++i) {
        const Step step(where.path, i);
        CompleteValue(where, value.parts[i]);
    }
}

// "DialogVC.UI_Close": the nearest such component at or above receives it; with "/Panel." in front, the one of that object.
void TemplateBinder::CompleteListener(Where& where, TemplateValue& listener) {
    if (!listener.json->IsString()) return;  // the builder reports it
    const FieldAddress address(listener.json->text);
    const ClassInfo* info = ClassInfo::Find(address.component);
    if (!info || address.field.empty()) {
        const std::string hint = DidYouMean(address.component, ClassInfo::All(), &ClassInfo::name);
        return ReportMistake(listener.place, Format("{0}: expected \"Component.Message\", found {1}{2}", where.path, listener.json->Describe(), hint));
    }
    if (!address.object.empty() && !listener.target) return;  // no such object: reported
    // With an object given, the loop has just one round. Otherwise it climbs to the root.
    for (TemplateNode* node = address.object.empty() ? &where.node : listener.target; node; node = address.object.empty() ? node->parent() : nullptr) {
        const TemplateComponent* receiver = node->FindComponent(*info);
        if (!receiver) continue;
        // The nearest component of the class decides. If it lacks the message, that is reported
        // and nobody further up is asked.
        if (receiver->info->FindMessage(address.field)) listener.target = node;
        else {
            std::vector<std::string_view> known;
            // Messages of the base classes can be received too, so the hint has to know them.
            for (const ClassInfo* at = receiver->info; at; at = at->base)
                for (const Message& message : at->messages) known.push_back(message.name);
            ReportMistake(listener.place, Format("{0} receives no {1}{2}", receiver->info->name, Quoted(address.field), DidYouMean(address.field, known)));
        }
        return;
    }
    const std::string nobody = address.object.empty() ? "nobody at or above " + PathOf(where.node) : PathOf(*listener.target);
    ReportMistake(listener.place, Format("{0}: {1} is {2}", where.path, nobody, WithArticle(address.component)));
    listener.target = nullptr;
}

void TemplateBinder::ReportWrongKind(const Where& where, const TemplateNode& target, const Type& wanted, FilePlace place) {
    // What a broken object has says little about what was written in the file, so there is no
    // report.
    if (target.isBroken) return;
    std::string has;
    for (const TemplateComponent& component : target.components) has.append(has.empty() ? "" : ", ").append(component.info->name);
    ReportMistake(place, Format("{0}: {1} is no {2}; it has {3}", where.path, PathOf(target), wanted.typeName(), has.empty() ? "no component" : has));
}

void TemplateBinder::ReportUnbound(const Where& where, const Field& field, FilePlace place) {
    const std::string needs = Format("{0}.{1} needs {2}: ", where.path, field.name, WithArticle(field.type->typeName()));
    if (field.type->kind == Type::Kind::Asset) return ReportMistake(place, needs + "name the asset");
    // Searched again only to choose the advice: with several matches a name can't help, and the
    // first two are shown as examples.
    const std::vector<TemplateNode*> found = FindByName(where.node, field);
    if (found.size() > 1) return ReportMistake(place, needs + Format("{0} and {1} both have its name, write the reference", PathOf(*found[0]), PathOf(*found[1])));
    // For "m_closeButton" it suggests "CloseButton"; the capital is only for looks, since names
    // are compared without regard to case. Nothing but a prefix would leave no first letter, so a
    // field needs more than that.
    std::string name(WithoutPrefix(field.name));
    name.front() = char(std::toupper(uint8_t(name.front())));
    ReportMistake(place, needs + "write the reference, or name an object " + Quoted(name));
}

}  // namespace Engine
