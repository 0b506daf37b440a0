#include "engine/scene/ClassInfo.hpp"

#include <stdexcept>
#include <string>

namespace Engine {

namespace {

std::vector<ClassInfo*>& Registry() {
    static std::vector<ClassInfo*> registry;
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
    for (const ClassInfo* info : Registry())
        if (info->name == name) return info;
    return nullptr;
}

const std::vector<ClassInfo*>& ClassInfo::All() { return Registry(); }

void ClassInfo::Register(ClassInfo& info, const ClassInfo& base) {
    if (Find(info.name)) throw std::logic_error("two components are called " + std::string(info.name));
    info.base = &base;
    Registry().push_back(&info);
}

}  // namespace Engine
