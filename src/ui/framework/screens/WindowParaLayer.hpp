// Where popups lie, with what darkens everything below the newest one.
#pragma once
#include "engine/scene/SceneObject.hpp"
#include "ui/framework/screens/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

class WindowParaLayer : public Component {
public:
    static constexpr bool needsRect = true;

    void AddScreen(Transform& screen);
    void DarkenBG();       // over all popups that are open; the next one then goes on top
    void RefreshDarken();  // off, once the last popup has gone

private:
    Ref<SceneObject> darkenBgObject;  // a child of this object
    FIELDS(darkenBgObject)
};

}  // namespace Quillmere::UIFramework
