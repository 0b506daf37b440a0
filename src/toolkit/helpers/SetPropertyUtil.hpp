// For setters that have work to do only if their value changes: each stores the new value, and says whether it is another one.
//   if (SetPropertyUtil::SetStruct(m_scale, scale)) Apply();
#pragma once
#include <memory>

#include "config/Names.hpp"
#include "engine/core/Math.hpp"

namespace Tillgrove::UI {

class SetPropertyUtil {
public:
    template <class T>
    static bool SetStruct(T& current, const T& next) {
        if (current == next) return false;
        current = next;
        return true;
    }
    static bool SetColor(Color& current, const Color& next) { return SetStruct(current, next); }
    template <class T>
    static bool SetClass(std::shared_ptr<T>& current, const std::shared_ptr<T>& next) {
        return SetStruct(current, next);
    }
};

}  // namespace Tillgrove::UI
