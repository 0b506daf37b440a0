// How lists of equipment are ordered.
#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"

namespace Kestrune::Data {

ENUM(EquipSortType, Place, Quality)

struct EquipCompSort {
    template <class T>
    using Condition = std::function<bool(const T& a, const T& b)>;  // whether a belongs behind b

    // Neighbours change places for as long as the condition says so; all others keep their order.
    template <class T>
    static void Sort(std::vector<T>& list, const std::type_identity_t<Condition<T>>& condition) {
        for (size_t sorted = 0; sorted + 1 < list.size(); ++sorted)
            for (size_t i = 0; i + 1 < list.size() - sorted; ++i)
                if (condition(list[i], list[i + 1])) std::swap(list[i], list[i + 1]);
    }
};

}  // namespace Kestrune::Data
