// What is most often asked of a list: is it in there, and which one has this number or name?
#pragma once
#include <algorithm>
#include <functional>
#include <iterator>

namespace Engine {

template <class List, class Value>
bool Contains(const List& list, const Value& value) {
    return std::find(std::begin(list), std::end(list), value) != std::end(list);
}

// The first whose member has this value, null if none has: FindBy(rows, &Row::id, 1003).
template <class List, class Member, class Value>
auto FindBy(List& list, Member member, const Value& value) -> decltype(&*std::begin(list)) {
    for (auto& each : list)
        if (std::invoke(member, each) == value) return &each;
    return nullptr;
}

}  // namespace Engine
