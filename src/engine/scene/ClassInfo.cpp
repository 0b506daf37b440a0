#include "engine/scene/ClassInfo.hpp"

#include <stdexcept>
#include <string>
#include <unordered_map>

namespace Engine {

namespace {

struct ClassRegistry {
    std::vector<ClassInfo*> all;
    std::unordered_map<std::string_view, const ClassInfo*> byName;
};

ClassRegistry& Registry() {
    static ClassRegistry registry;
    return registry;
}

}  // namespace

bool ClassInfo::Is(const ClassInfo& wanted) const {
    for (const ClassInfo* info = this; info; info = info->base)
        if (info == &wanted) return true;
    return false;
}

const Message* ClassInfo::FindMessage(std::string_view wanted) const {
    for (const ClassInfo* info = this; info; info = info->base)
        for (const Message& message : info->messages)
            if (message.name == wanted) return &message;
    return nullptr;
}

const ClassInfo* ClassInfo::Find(std::string_view name) {
    const auto found = Registry().byName.find(name);
    return found == Registry().byName.end() ? nullptr : found->second;
}

const std::vector<ClassInfo*>& ClassInfo::All() { return Registry().all; }

void ClassInfo::Register(ClassInfo& info, const ClassInfo& base) {
    if (Find(info.name)) throw std::logic_error("two components are called " + std::string(info.name));
    info.base = &base;
    Registry().all.push_back(&info);
    Registry().byName.emplace(info.name, &info);
}

}  // namespace Engine
