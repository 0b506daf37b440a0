/*
 * Splits an address at its dots: "/Label.Text.color" gives "/Label", "Text" and "color", while
 * "Image.sprite" has no object. The parts are views into the given text, which must outlive them.
 */
#include "engine/scene/ObjectPath.hpp"

namespace Engine {

FieldAddress::FieldAddress(std::string_view text) {
    if (text.starts_with('/')) {
        const size_t dot = text.find('.');
        object = text.substr(0, dot);
        text = dot == text.npos ? std::string_view() : text.substr(dot + 1);
    }
    const size_t dot = text.find('.');
    component = text.substr(0, dot);
    if (dot != text.npos) field = text.substr(dot + 1);
}

}  // namespace Engine
