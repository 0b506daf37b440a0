// Walks over a list from its last entry to its first while the calls may take any entries out, or clear it.
// One that throws is logged and handed to `failed`, so that a broken object leaves the battle and the others go on.
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/Log.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

template <class T, class F, class G>
void WalkBackwards(std::vector<Ref<T>>& list, std::string_view where, F&& visit, G&& failed) {
    for (size_t i = list.size(); i-- > 0;) {
        if (i >= list.size()) continue;
        const Ref<T> entry = list[i];
        if (!entry) list.erase(list.begin() + std::ptrdiff_t(i));
        else if (!Guard(where, [&] { visit(*entry); }) && entry) Guard(where, [&] { failed(*entry); });
    }
}

}  // namespace Kestrune
