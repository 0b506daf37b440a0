// The controllers between the battles are components of which there is one each, for the whole run: looked for in the
// scenes at the first question, else made, and kept when scenes go.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/scene/Scene.hpp"

namespace Kestrune {

template <class T>
class HubComponent : public Component {
public:
    static T& Instance() {
        if (!instance) instance = Scene::FindFirst<T>(true);
        if (!instance) {
            SceneObject& object = SceneObject::Create("[" + std::string(TypeName<T>()) + "]");
            object.KeepAcrossScenes();
            instance = &object.Add<T>();
        }
        return *instance;
    }

private:
    static inline Ref<T> instance;
};

}  // namespace Kestrune
