// A template that a data file names: "Bullets/EnemyRound". It is looked up at the first use, so that patterns, bullets and
// effects may name each other in any order. Components name templates by plain references.
#pragma once
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/Log.hpp"
#include "engine/templates/Template.hpp"

namespace Kestrune {

template <class T>
class PrefabName {
public:
    PrefabName(std::string_view name = {}) : name_(name) {}

    const std::string& name() const { return name_; }  // with its folder
    std::string_view shortName() const { return std::string_view(name_).substr(name_.rfind('/') + 1); }
    explicit operator bool() const { return !name_.empty(); }

    // The component on the template's root; null, and logged once, if there is no such template.
    T* get() const {
        if (name_.empty() || found_) return found_.get();
        if (isMissing_) return nullptr;
        found_ = Template::Find<T>(name_);
        isMissing_ = !found_;
        if (isMissing_) Log::Error(Format("no {0} template \"{1}\"", TypeName<T>(), name_));
        return found_.get();
    }
    T* operator->() const { return found_ ? found_.operator->() : Ref<T>(get()).operator->(); }

    friend bool FromJson(PrefabName& to, const JsonValue& from) {
        to = PrefabName(from.text);
        return from.IsString();
    }
    friend JsonValue ToJson(const PrefabName& from) { return from.name_; }

private:
    std::string name_;
    mutable Ref<T> found_;
    mutable bool isMissing_ = false;
};

}  // namespace Kestrune
