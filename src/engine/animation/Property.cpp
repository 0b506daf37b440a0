/*
 * Gives clips and tweens one way to read and write very different values, each as up to four
 * numbers in a Vector4. At resolves an address to an object and a component, Of follows a field
 * path to its memory, and the constructor keeps the kind that Get and Set switch on. Values that
 * aren't numbers have the kind Other and pass only through the Set for JSON. The reference to the
 * owner is tested before its memory is touched.
 */
#include "engine/animation/Property.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/ObjectPath.hpp"
#include "engine/scene/RectTransform.hpp"

namespace Engine {

// For a rectangle's place, an axis with differing anchors takes the position at this moment as its
// zero. If x is 12 now, Get returns 0 and Set with 5 puts it at 17. A property made after the
// rectangle has moved counts from the new position. The cast needs a Transform as owner, which
// Place passes.
Property::Property(Component& owner, Kind kind, void* memory, const Type* type) : owner_(&owner), memory_(memory), type_(type), kind_(kind) {
    const RectTransform* rect = kind == Kind::Place ? static_cast<Transform&>(owner).asRect() : nullptr;
    if (!rect) return;
    for (int axis = 0; axis < 2; ++axis)
        if (rect->anchorMin()[axis] != rect->anchorMax()[axis]) base_[axis] = rect->anchoredPosition()[axis];  // the position contains the margins
}

Property::Kind Property::KindOf(const Type& type) {
    // These types are told by identity, before the switch, which would make any record Other.
    if (&type == &typeOf<Vector2>) return Kind::Vector2;
    if (&type == &typeOf<Vector3>) return Kind::Vector3;
    if (&type == &typeOf<Vector4>) return Kind::Vector4;
    if (&type == &typeOf<Engine::Color>) return Kind::Color;
    switch (type.kind) {
        // Get and Set treat the memory as a 4-byte float, so a floating-point type of another size
        // must not pass as one.
        case Type::Kind::Float: return type.size == 4 ? Kind::Float : Kind::Other;
        case Type::Kind::Int:
        case Type::Kind::UInt: return Kind::Integer;
        case Type::Kind::Bool: return Kind::Bool;
        default: return Kind::Other;
    }
}

// Walks the path part by part, moving the record and the memory along together. For "values.x" the
// first round finds values and steps into its record, the second finds x there. The step of the
// loop runs only when a dot is left, so it cuts off exactly one part.
Property Property::Of(Component& component, std::string_view path) {
    const Record* record = component.classInfo().record;
    void* memory = &component;
    for (;; path.remove_prefix(path.find('.') + 1)) {
        const Field* field = record->Find(path.substr(0, path.find('.')));
        // The enabled state is reached through the component's methods, not a listed field, so it
        // is recognised only for the component itself; deeper in a path the same word must be a
        // field.
        if (!field) return path == "enabled" && memory == &component ? Property(component, Kind::Enabled) : Property();
        memory = field->In(memory);
        if (path.find('.') == path.npos) return Property(component, KindOf(*field->type), memory, field->type);
        if (field->type->kind != Type::Kind::Record) return {};
        record = &field->type->record();
    }
}

Property Property::At(SceneObject& from, std::string_view text, std::string* why) {
    const auto fail = [why](const std::string& reason) {
        if (why) *why = reason;
        return Property();
    };
    const FieldAddress address(text);
    Transform* target = &from.transform();
    if (!address.object.empty()) {
        const std::string_view path = address.object.substr(1);
        std::vector<Transform*> found;
        // A path that Find resolves from here wins. Only otherwise are the objects below searched
        // for the ending, and then more than one match is an error rather than a choice.
        target = from.transform().Find(path);
        if (!target) FindBelow(from.transform(), address.object, found);
        if (found.size() > 1) return fail(Format("{0} and {1} both end so: write more of the path", PathOf(*found[0]), PathOf(*found[1])));
        if (!found.empty()) target = found.front();
        if (!target) return fail(Format("no object {0} below{1}", Quoted(address.object), DidYouMean(path, from.AllBelow<Transform>(true), &Transform::name)));
    }

    // Without a field, the word names something of the object itself. A size needs a rectangle,
    // since Get and Set use asRect() for it unchecked.
    if (address.field.empty()) {
        if (address.component == "pos") return Place(*target);
        if (address.component == "rotate") return Angles(*target);
        if (address.component == "scale") return Scale(*target);
        if (address.component == "size" && target->asRect()) return Size(*target);
        if (address.component == "active") return Active(target->object());
        return fail("expected Component.field, or one of pos, rotate, scale, size, active" + DidYouMean(address.component, {"pos", "rotate", "scale", "size", "active"}));
    }
    // An unknown class leaves this null; the loop then skips all components and the last message
    // is given.
    const ClassInfo* wanted = ClassInfo::Find(address.component);
    for (Component* component : target->object().components()) {
        if (!wanted || !component->classInfo().Is(*wanted)) continue;
        // The first component of the class decides. If it lacks the field, later ones of the same
        // class are not tried.
        if (const Property property = Of(*component, address.field)) return property;
        const ClassInfo& info = component->classInfo();
        return fail(Format("{0} has no {1}{2}", info.name, Quoted(address.field), DidYouMean(address.field, info.record->fields, &Field::name)));
    }
    return fail(Format("{0} has no {1}", target->name(), address.component));
}

int Property::count() const {
    switch (kind_) {
        case Kind::None:
        case Kind::Other: return 0;
        case Kind::Active:
        case Kind::Enabled:
        case Kind::Float:
        case Kind::Integer:
        case Kind::Bool: return 1;
        case Kind::Size:
        case Kind::Vector2: return 2;
        case Kind::Vector4:
        case Kind::Color: return 4;
        // The places, angles, scale and Vector3. A rectangle's place counts 3 as well, though Set
        // uses only x and y of it.
        default: return 3;
    }
}

// Only answers whether the number of parts fits. Set writes the parts as they come, so a single
// number must be spread over the Vector4 before.
bool Property::Takes(int given) const {
    const bool isFlat = kind_ == Kind::Place && owner_->transform().asRect();
    return given == count() || (given == 1 && count() > 0) || (given == 2 && isFlat);
}

Vector4 Property::Get() const {
    const Component* owner = owner_.get();
    if (!owner) return Vector4(0);
    const Transform& transform = owner->transform();
    switch (kind_) {
        case Kind::Place:
            if (const RectTransform* rect = transform.asRect()) return Vector4(rect->anchoredPosition() - base_, rect->localPosition().z, 0);
            // The place of an object that is no rectangle is its local position.
            [[fallthrough]];
        case Kind::LocalPosition: return Vector4(transform.localPosition(), 0);
        case Kind::Position: return Vector4(transform.position(), 0);
        case Kind::Angles: return Vector4(transform.localEuler(), 0);
        case Kind::Scale: return Vector4(transform.localScale(), 0);
        case Kind::Size: return Vector4(transform.asRect()->size(), 0, 0);
        case Kind::Active: return Vector4(owner->object().activeSelf());
        case Kind::Enabled: return Vector4(owner->enabled());
        case Kind::Float: return Vector4(As<float>());
        // Integers come in several sizes, so the type guides the access. As a float, whole numbers
        // are exact only up to 16777216.
        case Kind::Integer: return Vector4(float(GetInteger(memory_, *type_).AsInt()));
        case Kind::Bool: return Vector4(As<bool>());
        case Kind::Vector2: return Vector4(As<Vector2>(), 0, 0);
        case Kind::Vector3: return Vector4(As<Vector3>(), 0);
        case Kind::Vector4: return As<Vector4>();
        case Kind::Color: {
            const Engine::Color& color = As<Engine::Color>();
            return {color.r, color.g, color.b, color.a};
        }
        case Kind::None:
        case Kind::Other: break;
    }
    return Vector4(0);
}

// Does nothing once the owner is gone. Parts of the value beyond count() are ignored.
void Property::Set(Vector4 value) {
    Component* owner = owner_.get();
    if (!owner) return;
    Transform& transform = owner->transform();
    switch (kind_) {
        case Kind::Place:
            if (RectTransform* rect = transform.asRect()) return rect->SetAnchoredPosition(base_ + Vector2(value));
            [[fallthrough]];
        case Kind::LocalPosition: return transform.SetLocalPosition(Vector3(value));
        case Kind::Position: return transform.SetPosition(Vector3(value));
        case Kind::Angles: return transform.SetLocalEuler(Vector3(value));
        case Kind::Scale: return transform.SetLocalScale(Vector3(value));
        case Kind::Size: return transform.asRect()->SetSize(Vector2(value));
        // Switches at the middle: a straight curve from 0 to 1 activates the object halfway. Bool
        // fields and the enabled state follow the same rule.
        case Kind::Active: return owner->object().SetActive(value.x >= 0.5f);
        case Kind::Enabled: return owner->SetEnabled(value.x >= 0.5f);
        // From here on the field is written directly and the component isn't told; ClipPose calls
        // OnAnimated for its listeners after writing.
        case Kind::Float: As<float>() = value.x; break;
        // Rounded, not cut off: 2.6 becomes 3.
        case Kind::Integer: PutInteger(memory_, *type_, RoundToInt(value.x)); break;
        case Kind::Bool: As<bool>() = value.x >= 0.5f; break;
        case Kind::Vector2: As<Vector2>() = Vector2(value); break;
        case Kind::Vector3: As<Vector3>() = Vector3(value); break;
        case Kind::Vector4: As<Vector4>() = value; break;
        case Kind::Color: As<Engine::Color>() = {value.x, value.y, value.z, value.w}; break;
        case Kind::None:
        case Kind::Other: break;
    }
}

void Property::Set(const JsonValue& value) {
    // Other comes only from Of, which also supplies the memory and the type. Kinds made of numbers
    // ignore this call.
    if (owner_ && kind_ == Kind::Other) ReadValue(memory_, *type_, value);
}

}  // namespace Engine
