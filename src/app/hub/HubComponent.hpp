// Base of the controllers that work between the battles. There is one of each for the whole run: Instance() looks for it in
// the scenes, else makes one that stays when scenes are closed.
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
