// What the text files say about an object, merged over all templates that it is made from.
// The loader writes it, the binder looks up its references, the builder makes a SceneObject of it.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/JsonValue.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/core/Type.hpp"
#include "engine/scene/ClassInfo.hpp"
#include "engine/scene/ObjectPath.hpp"

namespace Engine {

struct TemplateNode;

// What is written for a field.
struct TemplateValue {
    std::string_view name;       // of the field; empty in a list
    const Type* type = nullptr;  // null for "in": where the names of a record are looked for
    const JsonValue* json = nullptr;
    FilePlace place;
    std::vector<TemplateValue> parts;  // the written fields of a record, the elements of a list, the listeners of an event
    TemplateNode* target = nullptr;    // of a reference to an object of the same template
    bool isOpen = true;                // references in it are still to be looked up
    bool isByName = false;             // nobody wrote it: the field's name found the target

    const TemplateValue* Find(std::string_view part) const;
};

struct TemplateComponent {
    const ClassInfo* info = nullptr;
    FilePlace place;
    FilePlace changedAt;  // where it was last changed, perhaps by a file that uses this template
    std::vector<TemplateValue> fields;
    bool isOpen = true;

    const TemplateValue* Find(std::string_view field) const;
};

// The words that place an object.
enum class TemplateWord : uint8_t { At, Pos, Size, Margin, Pivot, Scale, Rotate, Active, Layer, Tag, Count };
inline constexpr std::array<std::string_view, size_t(TemplateWord::Count)> templateWords{"at",    "pos",    "size",   "margin", "pivot",
                                                                                         "scale", "rotate", "active", "layer",  "tag"};

// A short word that a building block offers to whoever uses it.
struct TemplateParameter {
    std::string_view name;
    std::string_view address;
    FilePlace place;
    TemplateNode* node = nullptr;  // null until the end of the file that declares it
};

struct TemplateNode {
    struct Word {
        const JsonValue* json = nullptr;
        FilePlace place;
        bool isOfUsed = false;  // written in the template that the object is made from, not where the object is used
    };

    // Named as in Transform, so that the functions in ObjectPath.hpp work on both.
    const std::string& name() const { return name_; }
    TemplateNode* parent() const { return parent_; }
    const std::vector<TemplateNode*>& children() const { return children_; }

    TemplateNode* FindChild(std::string_view name) const;
    TemplateComponent* FindComponent(const ClassInfo& wanted);  // of this class or one derived from it
    bool Fits(const Type& reference) const;                     // whether a reference of this type may name it
    bool IsRemoved() const;
    Word& operator[](TemplateWord word) { return words[size_t(word)]; }
    const Word& operator[](TemplateWord word) const { return words[size_t(word)]; }

    // Calls visit for this node and all below, in the order of the tree.
    template <class F>
    void Visit(F&& visit) {
        visit(*this);
        for (size_t i = 0; i < children_.size(); ++i) children_[i]->Visit(visit);
    }

    std::string name_;
    FilePlace place;
    TemplateNode* parent_ = nullptr;
    std::vector<TemplateNode*> children_;
    std::vector<TemplateComponent> components;
    std::vector<TemplateParameter> parameters;
    std::array<Word, size_t(TemplateWord::Count)> words;
    bool isUsed = false;    // made from another template
    bool isBroken = false;  // that template is missing, so nobody knows what it would contain
    bool isRemoved = false;
};

}  // namespace Engine
