// Walks over a list from its last entry to its first while the calls may take any entries out, or clear it.
#pragma once
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Log.hpp"

namespace Kestrune {

template <class T, class F>
void WalkBackwards(std::vector<Ref<T>>& list, F&& visit) {
    for (size_t i = list.size(); i-- > 0;) {
        if (i >= list.size()) continue;
        const Ref<T> entry = list[i];
        if (entry) visit(*entry);
        else list.erase(list.begin() + std::ptrdiff_t(i));
    }
}

// An entry whose call throws is logged and handed to `failed`, so that a broken object leaves the battle and the others go on.
template <class T, class F, class G>
void WalkBackwards(std::vector<Ref<T>>& list, std::string_view where, F&& visit, G&& failed) {
    WalkBackwards(list, [&](T& entry) {
        const Ref<T> visited = &entry;
        if (!Guard(where, [&] { visit(entry); }) && visited) Guard(where, [&] { failed(entry); });
    });
}

}  // namespace Kestrune
