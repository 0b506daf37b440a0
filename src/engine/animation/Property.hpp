// A value that clips and tweens drive: where an object is, whether it is active, or any listed field of a component.
// Addresses are those of templates: "pos", "/Label.Text.color", "/Gun.EmittingSystem.shotTrigger".
#pragma once
#include <string>
#include <string_view>

#include "engine/core/JsonValue.hpp"
#include "engine/core/Math.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

class Property {
public:
    Property() = default;

    // Where an object is. Place is what templates call "pos"; a rectangle's is counted from where its anchors and margins put it.
    static Property Place(Transform& transform) { return Property(transform, Kind::Place); }
    static Property Position(Transform& transform) { return Property(transform, Kind::Position); }
    static Property LocalPosition(Transform& transform) { return Property(transform, Kind::LocalPosition); }
    static Property Angles(Transform& transform) { return Property(transform, Kind::Angles); }
    static Property Scale(Transform& transform) { return Property(transform, Kind::Scale); }
    static Property Size(Transform& transform) { return Property(transform, Kind::Size); }
    static Property Active(SceneObject& object) { return Property(object.transform(), Kind::Active); }
    // A field of a component, "color" or "values.x"; empty if the component has no such field.
    static Property Of(Component& component, std::string_view field);
    // The value that an address names, seen from an object. If there is none, the property is empty and `why` gets the reason.
    static Property At(SceneObject& from, std::string_view address, std::string* why = nullptr);

    explicit operator bool() const { return owner_ != nullptr; }  // false once the component is gone
    Component* owner() const { return owner_.get(); }

    int count() const;            // how many numbers the value has; 0: it is a text, a reference or an asset
    bool Takes(int count) const;  // whether a value of that many numbers can be set: a single one sets all parts
    Vector4 Get() const;
    void Set(Vector4 value);
    void Set(const JsonValue& value);  // for values that aren't numbers
    bool operator==(const Property& other) const { return owner_ == other.owner_ && memory_ == other.memory_ && kind_ == other.kind_; }

private:
    enum class Kind : uint8_t {
        None,
        Place,
        Position,
        LocalPosition,
        Angles,
        Scale,
        Size,
        Active,
        Enabled,
        Float,
        Integer,
        Bool,
        Vector2,
        Vector3,
        Vector4,
        Color,
        Other
    };
    Property(Component& owner, Kind kind, void* memory = nullptr, const Type* type = nullptr);
    static Kind KindOf(const Type& type);
    template <class T>
    T& As() const {
        return *static_cast<T*>(memory_);
    }

    Ref<Component> owner_;
    void* memory_ = nullptr;
    const Type* type_ = nullptr;
    Kind kind_ = Kind::None;
    Vector2 base_{0};  // a rectangle's place is counted from here
};

}  // namespace Engine
