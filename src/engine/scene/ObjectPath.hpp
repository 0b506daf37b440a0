// Paths as templates and clips write them: "/Box/Title" is the one object whose path ends with these names.
// Works on transforms, and on the nodes of a template that is still being read.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// "/Box/Title", without the name of the topmost object; "/" for the topmost object itself.
template <class Node>
std::string PathOf(const Node& node) {
    std::string path;
    for (const Node* at = &node; at->parent(); at = at->parent()) path.insert(0, '/' + std::string(at->name()));
    return path.empty() ? "/" : path;
}

template <class Node>
bool PathEndsWith(const Node& node, std::string_view path) {
    for (const Node* at = &node; at->parent() && !path.empty(); at = at->parent()) {
        const std::string_view name = at->name();
        if (!path.ends_with(name) || path.size() <= name.size() || path[path.size() - name.size() - 1] != '/') return false;
        path.remove_suffix(name.size() + 1);
    }
    return path.empty();
}

// All objects below `from` whose path ends with `path`, in the order of the tree.
template <class Node>
void FindBelow(const Node& from, std::string_view path, std::vector<Node*>& found) {
    for (Node* child : from.children()) {
        if (PathEndsWith(*child, path)) found.push_back(child);
        FindBelow(*child, path, found);
    }
}

// "/Label.Text.color", "Image.sprite", "/Box.size": a field or a word, of this object or of one below.
struct FieldAddress {
    explicit FieldAddress(std::string_view text);
    std::string_view object, component, field;  // of a word: the word stands in component, and field is empty
};

}  // namespace Engine
