/*
 * Turns a tree of template nodes into scene objects, in two passes over the same tree. Create
 * makes each object with its transform, placement and components, and notes in objects_ which
 * object belongs to which node. Fill then writes the fields through the types' descriptions, so a
 * reference can lead to an object anywhere in the tree, whatever the order of the nodes. Both
 * passes need the same builder, Create first, since Fill looks the objects up in that map. A wrong
 * value is reported with its place in the file, and the work goes on with the next one.
 */
#include "engine/templates/TemplateBuilder.hpp"

#include <ranges>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Record.hpp"
#include "engine/core/Trim.hpp"
#include "engine/graphics/Mesh.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/templates/TemplateLoader.hpp"

namespace Engine {

namespace {

// What the word "at" means: a rectangle's anchors in its parent. Where min and max differ, the rectangle is stretched.
struct Hold {
    // Coordinates run from 0 at the left and bottom to 1 at the right and top. The pivot is the
    // midpoint of the anchors: "wide top", from (0, 1) to (1, 1), gives (0.5, 1).
    std::string_view name;
    Vector2 min, max;
    Vector2 pivot() const { return (min + max) / 2.0f; }
};

// "center" has to stay first: PlaceRect takes that entry when "at" isn't written or names no known
// place.
constexpr Hold holds[] = {
    {"center", {0.5f, 0.5f}, {0.5f, 0.5f}}, {"top", {0.5f, 1}, {0.5f, 1}},  {"bottom", {0.5f, 0}, {0.5f, 0}}, {"left", {0, 0.5f}, {0, 0.5f}},
    {"right", {1, 0.5f}, {1, 0.5f}},        {"top left", {0, 1}, {0, 1}},   {"top right", {1, 1}, {1, 1}},    {"bottom left", {0, 0}, {0, 0}},
    {"bottom right", {1, 0}, {1, 0}},       {"wide", {0, 0.5f}, {1, 0.5f}}, {"wide top", {0, 1}, {1, 1}},     {"wide bottom", {0, 0}, {1, 0}},
    {"tall", {0.5f, 0}, {0.5f, 1}},         {"tall left", {0, 0}, {0, 1}},  {"tall right", {1, 0}, {1, 1}},   {"fill", {0, 0}, {1, 1}},
};

bool AreNumbers(const JsonValue& json) {
    return std::all_of(json.items.begin(), json.items.end(), [](const JsonValue& item) { return item.IsNumber(); });
}

// Two or three numbers; parts that aren't written keep their value.
bool ReadVector(Vector3& to, const JsonValue& json) {
    // The tests come before the first write, so a refused value leaves the target as it was.
    if (!json.IsArray() || json.items.size() < 2 || json.items.size() > 3 || !AreNumbers(json)) return false;
    for (size_t i = 0; i < json.items.size(); ++i) to[int(i)] = float(json.items[i].AsDouble());
    return true;
}

// One number, [x, y] or [left, top, right, bottom].
bool ReadMargin(Vector4& to, const JsonValue& json) {
    if (json.IsNumber()) to = Vector4(float(json.AsDouble()));
    if (json.IsNumber()) return true;
    const size_t count = json.items.size();
    // A count of 0 ends here too, so the modulo below never divides by zero.
    if ((count != 2 && count != 4) || !AreNumbers(json)) return false;
    // Two numbers repeat: [10, 20] gives left 10, top 20, right 10, bottom 20.
    for (size_t i = 0; i < 4; ++i) to[int(i)] = float(json.items[i % count].AsDouble());
    return true;
}

bool ReadScale(Vector3& to, const JsonValue& json) {
    if (json.IsNumber()) to = Vector3(float(json.AsDouble()));
    return json.IsNumber() || ReadVector(to, json);
}

bool ReadSize(Vector2& to, const JsonValue& json) { return (json.IsNumber() || json.items.size() == 2) && FromJson(to, json); }

// The enum's value is the index into templateWords, so the two must keep the same order.
void WrongWord(TemplateWord word, const TemplateNode::Word& written, std::string_view expected) {
    ReportMistake(written.place, Format("{0}: expected {1}, found {2}", templateWords[size_t(word)], expected, written.json->Describe()));
}

// Hands the word's value to a reader, if the word is written.
template <class T>
bool ReadWord(const TemplateNode& node, TemplateWord word, T& to, bool (*read)(T&, const JsonValue&), std::string_view expected) {
    // A missing word and a written null both return false without a message, and the caller goes
    // on with its default.
    const TemplateNode::Word& written = node[word];
    if (!written.json || written.json->IsNull()) return false;
    if (read(to, *written.json)) return true;
    WrongWord(word, written, expected);
    return false;
}

// A word counts as soon as it is written, even if its value is null or wrong.
bool NeedsRect(const TemplateNode& node) {
    for (const TemplateWord word : {TemplateWord::At, TemplateWord::Size, TemplateWord::Margin, TemplateWord::Pivot})
        if (node[word].json) return true;
    return std::any_of(node.components.begin(), node.components.end(), [](const TemplateComponent& component) { return component.info->needsRect; });
}

}  // namespace

// --- The tree ------------------------------------------------------------------------------------

SceneObject& TemplateBuilder::Create(TemplateNode& root) {
    SceneObject& object = CreateObject(root, nullptr);
    // The root has no parent to list it as a child, so the scene has to list it.
    Scene::Templates().roots_.push_back(object.transform_);
    // Anchors refer to the parent's rectangle, so this waits until the whole tree is there.
    if (RectTransform* rect = object.transform().asRect()) rect->ResolveBelow();
    return object;
}

// Works from the top down, because a child of a rectangle becomes a rectangle too, even if nothing
// in its own node asks for one.
SceneObject& TemplateBuilder::CreateObject(const TemplateNode& node, SceneObject* parent) {
    const bool isRect = NeedsRect(node) || (parent && parent->transform().asRect());
    auto* object = new SceneObject(node.name(), Scene::Templates(), isRect);
    // The key is the node's address, so nodes must stay where they are until Fill is done.
    objects_[&node] = object;
    if (parent) {
        // Linked in both directions before Place runs, so a rectangle already has its parent when
        // its anchors are set.
        object->transform_->parent_ = parent->transform_;
        parent->transform_->children_.push_back(object->transform_);
    }
    Place(node, *object);
    // The order of the node's list must be kept: Fill pairs components and values by index.
    for (const TemplateComponent& component : node.components) object->Attach(component.info->create(), *component.info);
    for (const TemplateNode* child : node.children()) CreateObject(*child, object);
    return *object;
}

void TemplateBuilder::Place(const TemplateNode& node, SceneObject& object) {
    if (const JsonValue* active = node[TemplateWord::Active].json) {
        if (active->IsBool()) object.activeSelf_ = active->integer != 0;
        else WrongWord(TemplateWord::Active, node[TemplateWord::Active], "bool");
    }
    if (const JsonValue* tag = node[TemplateWord::Tag].json) object.tag = tag->text;
    if (const JsonValue* layer = node[TemplateWord::Layer].json) {
        const int number = Layers::Find(layer->text);
        if (number >= 0) object.layer = number;
        else {
            std::vector<std::string_view> known;
            for (int i = 0; i < Layers::count; ++i) known.push_back(Layers::NameOf(i));
            ReportMistake(node[TemplateWord::Layer].place, "no layer " + layer->Describe() + DidYouMean(layer->text, known));
        }
    }
    // Has to come before PlaceRect, which starts from the local position that "pos" sets here.
    PlaceInWorld(node, object.transform());
    if (RectTransform* rect = object.transform().asRect()) PlaceRect(node, *rect);
}

void TemplateBuilder::PlaceInWorld(const TemplateNode& node, Transform& transform) {
    // Parts that aren't written keep these values: a scale of [2, 3] leaves z at 1.
    Vector3 position(0), angles(0), scale(1);
    const TemplateNode::Word& pos = node[TemplateWord::Pos];
    if (pos.json && pos.json->IsString()) {  // where an attachment point of a model lies
        const std::optional<ModelPlace> place = ModelPoint(pos.json->text);
        if (place) {
            transform.localPosition_ = place->position;
            transform.localRotation_ = place->rotation;
        } else ReportMistake(pos.place, "no attachment point " + pos.json->Describe());
    } else if (ReadWord(node, TemplateWord::Pos, position, ReadVector, "[x, y], [x, y, z] or a model's point")) transform.localPosition_ = position;
    // Comes after "pos", so a written rotation replaces the one that an attachment point brought
    // along.
    if (ReadWord(node, TemplateWord::Rotate, angles, ReadVector, "degrees [x, y, z]")) transform.localRotation_ = FromEuler(angles);
    if (ReadWord(node, TemplateWord::Scale, scale, ReadScale, "a number or [x, y, z]")) transform.localScale_ = scale;
}

// On an axis where the two anchors meet, "size" counts and the margin is ignored. On a stretched
// axis the margin counts and "size" is ignored.
void TemplateBuilder::PlaceRect(const TemplateNode& node, RectTransform& rect) {
    const Hold* hold = &holds[0];
    if (const TemplateNode::Word& at = node[TemplateWord::At]; at.json) {
        if (const Hold* found = FindBy(holds, &Hold::name, at.json->text)) hold = found;
        else ReportMistake(at.place, Format("at: {0} is no place{1}", at.json->Describe(), DidYouMean(at.json->text, holds, &Hold::name)));
    }
    // Unless it is written, the pivot follows from the place, so that the rectangle lies against
    // the edge that holds it.
    Vector2 size(100), pivot = hold->pivot();
    Vector4 margin(0);  // left, top, right, bottom
    ReadWord(node, TemplateWord::Size, size, ReadSize, "a number or [width, height]");
    ReadWord(node, TemplateWord::Pivot, pivot, ReadSize, "[x, y]");
    ReadWord(node, TemplateWord::Margin, margin, ReadMargin, "a number, [x, y] or [left, top, right, bottom]");

    // Regrouped by axis: before has left and bottom, after has right and top, because y grows
    // upwards.
    const Vector2 before(margin.x, margin.w), after(margin.z, margin.y);
    Vector2 offset(rect.localPosition()), delta = size;
    for (int axis = 0; axis < 2; ++axis) {
        if (hold->min[axis] == hold->max[axis]) continue;
        // The size delta is what the rectangle has beyond the distance of its anchors, so margins
        // make it negative. "wide" with the margin [10, 0, 30, 0] gives -40 in x, and the offset
        // grows by 10 + 0.5 * -40 = -10. That puts the left edge 10 and the right edge 30 inside
        // the parent.
        delta[axis] = -before[axis] - after[axis];
        offset[axis] += before[axis] + pivot[axis] * delta[axis];
    }
    rect.SetAnchors(hold->min, hold->max);
    rect.SetPivot(pivot);
    rect.SetSizeDelta(delta);
    rect.SetAnchoredPosition(offset);
}

// --- Fields ------------------------------------------------------------------------------------------

void TemplateBuilder::Fill(TemplateNode& root) {
    root.Visit([this](TemplateNode& node) {
        // Throws for a node that Create hasn't seen, so the tree must not gain nodes between the
        // two passes.
        const std::vector<Component*>& components = objects_.at(&node)->components();
        for (size_t i = 0; i < node.components.size(); ++i) FillComponent(node.components[i], *components[i + 1]);  // the transform is the first
    });
}

// A name that the record lacks is taken for "enabled", the one extra name that the loader lets
// through for a component. afterRead comes last, when the fields are complete, and also runs if
// none was written.
void TemplateBuilder::FillComponent(const TemplateComponent& from, Component& component) {
    const Record& record = *from.info->record;
    path_ = from.info->name;
    for (const TemplateValue& value : from.fields) {
        if (const Field* field = record.Find(value.name)) WriteField(value, field->In(&component));
        else WriteField(value, &component.enabled_);
    }
    if (record.afterRead) record.afterRead(&component);
}

// The path grows for the time of the write and is then cut back, so an inner field reports its
// full path and the next field starts from the right length.
void TemplateBuilder::WriteField(const TemplateValue& value, void* memory) {
    const size_t length = path_.size();
    path_.append(".").append(value.name);
    WriteValue(value, *value.type, memory);
    path_.resize(length);
}

void TemplateBuilder::Expected(const TemplateValue& value, std::string_view what) const {
    ReportMistake(value.place, Format("{0}: expected {1}, found {2}", path_, what, value.json->Describe()));
}

// The plain kinds are checked before memory is touched, so a wrong value leaves the default in
// place. Optionals and lists come back here for their elements, and records for their fields by
// way of WriteField.
void TemplateBuilder::WriteValue(const TemplateValue& value, const Type& type, void* memory) {
    using Kind = Type::Kind;
    const auto check = [&](bool fits, std::string_view expected) {
        if (fits) ReadValue(memory, type, *value.json);
        else Expected(value, expected);
    };
    switch (type.kind) {
        case Kind::Bool: return check(value.json->IsBool(), "bool");
        case Kind::Int:
        // An integer of one byte also takes true and false.
        case Kind::UInt: return check(value.json->IsWhole() || (value.json->IsBool() && type.size == 1), "int");
        case Kind::Float: return check(value.json->IsNumber(), "float");
        case Kind::String: return check(value.json->IsString(), "string");
        case Kind::Enum: return WriteEnum(value, type, memory);
        case Kind::Value:
            // The present value, turned back into JSON, serves as the example in the message.
            if (!type.fromJson(memory, *value.json)) Expected(value, "something like " + WriteJson(type.toJson(memory)));
            return;
        case Kind::Record:
            // A record may have no JSON of its own: if a parameter sets just one inner field, the
            // loader adds the record around it without any.
            if (value.json && !value.json->IsObject()) return Expected(value, "{ ... }");
            // The parts are what counts, since the record's JSON is just the object written last,
            // while the parts hold the merged fields. A part without a type, such as "in", is no
            // field and is skipped.
            for (const TemplateValue& part : value.parts)
                if (part.type) WriteField(part, type.record().Find(part.name)->In(memory));
            if (type.record().afterRead) type.record().afterRead(memory);
            return;
        case Kind::Optional: {
            // null empties the optional. Otherwise it gets one element, and the same value is
            // written again with the inner type.
            const bool isEmpty = value.json && value.json->IsNull();
            type.resize(memory, isEmpty ? 0 : 1);
            if (!isEmpty) WriteValue(value, *type.element, type.at(memory, 0));
            return;
        }
        case Kind::List: return WriteList(value, type, memory);
        case Kind::Reference: return WriteReference(value, type, memory);
        case Kind::Asset: return WriteAsset(value, type, memory);
        case Kind::Event: return WriteListeners(value, type, memory);
    }
}

void TemplateBuilder::WriteList(const TemplateValue& value, const Type& type, void* memory) {
    if (!value.json->IsArray() && value.parts.empty()) return value.json->text.ends_with("/*") ? void() : Expected(value, "a list");
    type.resize(memory, 0);  // elements start from their defaults
    type.resize(memory, value.parts.size());
    // resize may give less room than asked for, so the count is read back. With 5 parts and room
    // for 3, the excess is reported and elements 0 to 2 are still written.
    const size_t room = type.count(memory), length = path_.size();
    if (room < value.parts.size()) Expected(value, std::to_string(room) + " elements at most");
    for (size_t i = 0; i < std::min(room, value.parts.size()); ++i) {
        path_.append("[").append(std::to_string(i)).append("]");
        WriteValue(value.parts[i], *type.element, type.at(memory, i));
        path_.resize(length);
    }
}

// "Warm", or "Gem | Store" for values that are combined bit by bit.
void TemplateBuilder::WriteEnum(const TemplateValue& value, const Type& type, void* memory) {
    const EnumNames* names = type.names ? type.names() : nullptr;
    if (!(names ? value.json->IsString() : value.json->IsWhole())) return Expected(value, names ? "the name of a value" : "int");
    int64_t number = names ? 0 : value.json->AsInt();
    std::string_view rest = value.json->text;
    // bar starts at 0 just to let the first round in. "Gem | Store" has its bar at 4: "Gem" is
    // looked up, five characters are cut, and the next round takes "Store" and finds no further
    // bar. An unknown name returns before PutInteger, so memory keeps its value.
    for (size_t bar = 0; names && bar != rest.npos; rest.remove_prefix(bar == rest.npos ? 0 : bar + 1)) {
        bar = rest.find('|');
        const std::string_view name = Trim(rest.substr(0, bar));
        if (const int64_t* known = names->Find(name)) number |= *known;
        else return ReportNoValue(value, name, *names);
    }
    PutInteger(memory, type, number);
}

void TemplateBuilder::ReportNoValue(const TemplateValue& value, std::string_view name, const EnumNames& names) const {
    std::string all;
    for (const auto& [other, number] : names.all()) all.append(all.empty() ? "" : ", ").append(other);
    ReportMistake(value.place, Format("{0}: \"{1}\" is none of {2}{3}", path_, name, all, DidYouMean(name, std::views::keys(names.all()))));
}

void TemplateBuilder::WriteReference(const TemplateValue& value, const Type& type, void* memory) {
    // Offers the object itself first, then its components in order, and stops at the first that
    // the type accepts.
    const auto refer = [&](const SceneObject& object) {
        if (type.refer(memory, const_cast<SceneObject*>(&object))) return true;
        return std::any_of(object.components().begin(), object.components().end(), [&](Component* component) { return type.refer(memory, component); });
    };
    // A target that is already bound goes before the text, which is then no longer read as a
    // template's name.
    if (value.target) {
        const auto found = objects_.find(value.target);
        if (found == objects_.end() || refer(*found->second)) return;  // not there: it was removed
        ReportMistake(value.place, Format("{0}: {1} is no {2}", path_, PathOf(*value.target), type.typeName()));
        return;
    }
    if (!value.json || value.json->IsNull()) return;
    const std::string& name = value.json->text;
    if (name.starts_with('/') || name == "..") return;  // found nothing, which has been reported
    if (name.empty()) return Expected(value, "an object such as \"/Name\", or a template");
    const SceneObject* object = Template::Find(name);
    if (TemplateFile* file = TemplateFile::Find(name)) file->isNamed = true;
    if (!object) ReportMistake(value.place, Format("{0}: no template {1}{2}", path_, value.json->Describe(), DidYouMean(name, TemplateFile::Names())));
    else if (!refer(*object)) ReportMistake(value.place, Format("{0}: template {1} is no {2}", path_, value.json->Describe(), type.typeName()));
}

void TemplateBuilder::WriteAsset(const TemplateValue& value, const Type& type, void* memory) {
    if (!value.json->IsString() && !value.json->IsNull()) return Expected(value, "the name of a " + std::string(type.typeName()));
    // load both finds the asset and stores it. Names for a suggestion are gathered only after it
    // fails, and a type without assetNames has none to offer.
    if (type.load(memory, value.json->text)) return;
    const std::vector<std::string> names = type.assetNames ? type.assetNames() : std::vector<std::string>();
    ReportMistake(value.place, Format("{0}: no {1} {2}{3}", path_, type.typeName(), value.json->Describe(), DidYouMean(value.json->text, names)));
}

void TemplateBuilder::WriteListeners(const TemplateValue& value, const Type& type, void* memory) {
    std::vector<BoundMessage>& bound = *type.bound(memory);
    bound.clear();
    const auto add = [&](const TemplateValue& listener) {
        if (!listener.json->IsString()) return Expected(listener, "\"Component.Message\"");
        const auto object = objects_.find(listener.target);
        if (object == objects_.end()) return;  // no receiver: reported where the template is complete
        const FieldAddress address(listener.json->text);
        const ClassInfo* receiver = ClassInfo::Find(address.component);
        // A component of a derived class will do as the receiver, and the message is looked up in
        // its actual class. The search ends at the first match, so one listener is bound at most
        // once.
        for (Component* component : object->second->components()) {
            const bool isMeant = receiver && component->classInfo().Is(*receiver);
            if (const Message* message = isMeant ? component->classInfo().FindMessage(address.field) : nullptr) return bound.push_back({component, message, {}});
        }
    };
    // A single listener may stand without brackets, and null leaves the list empty.
    if (value.json->IsArray()) std::for_each(value.parts.begin(), value.parts.end(), add);
    else if (!value.json->IsNull()) add(value);
}

}  // namespace Engine
