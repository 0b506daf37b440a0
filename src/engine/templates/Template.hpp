// Templates: object trees in text files, assets/prefabs/<name>.jsonc, that screens, units and effects are cloned from.
// The format is described in assets/prefabs/README.md. Every mistake in a file is logged with file and line, and the
// rest still loads.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/SceneObject.hpp"

namespace Engine {

class Template {
public:
    // The template's root object, built at the first call and kept: "Unit/Mantis", "ui/Button"; for scenes "scenes/Start".
    // Null if there is no such file; nothing is logged then.
    static SceneObject* Find(std::string_view name);

    // The first component of a kind on the template's root; null if there is none.
    template <class T>
    static T* Find(std::string_view name) {
        SceneObject* root = Find(name);
        return root ? root->Get<T>() : nullptr;
    }

    static void Release(std::string_view name);  // for a template that won't be cloned soon; it is built anew if needed
    static void ReleaseTexts();                  // frees the texts of all files; built templates stay

    // Forgets all built templates, and the clips, state machines and paths in them, so that changed files are read again.
    // Clones live on, with all that they refer to.
    static void Forget();

    // Builds all templates and scenes, so that the log tells every mistake in them.
    // madeByCode: the folders whose templates code clones by their names, "Unit/". Others are building blocks, or named by
    // a field of another template; one that nobody uses is reported, unless it is a standard part, below "ui/".
    static void CheckAll(const std::vector<std::string>& madeByCode);
};

}  // namespace Engine
