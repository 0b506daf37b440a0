#include "engine/core/Ref.hpp"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <string>

namespace Engine {

namespace {

std::string NameOf(const std::type_info& type) {
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    return name ? name.get() : type.name();
}

}  // namespace

void ThrowNullReference(const std::type_info& type) { throw NullReference("null reference: " + NameOf(type)); }

void ThrowUntracked(const std::type_info& type) {
    throw std::logic_error(NameOf(type) + " can't be referred to or listen: it is no component and doesn't derive from Tracked");
}

uint32_t Tracked::Take() {
    if (generations.empty()) generations.push_back(0);  // slot 0 stands for null
    if (!freeSlots.empty()) {
        const uint32_t slot = freeSlots.back();
        freeSlots.pop_back();
        return slot;
    }
    generations.push_back(0);
    return uint32_t(generations.size() - 1);
}

void Tracked::GiveBack(uint32_t slot) {
    ++generations[slot];
    freeSlots.push_back(slot);
}

}  // namespace Engine
