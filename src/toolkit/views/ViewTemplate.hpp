// What the view manager makes views from, and the sounds that they play.
#pragma once
#include <memory>
#include <string>

#include "config/Names.hpp"
#include "engine/audio/SoundClip.hpp"
#include "engine/core/Enum.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Tillgrove::UI {

ENUM(ViewType, Screen, Window, Widget, SubView, None)  // SubView: a part of other views

struct ViewTemplate {
    std::string name;  // code asks for views by this name, and they are named after it
    Ref<SceneObject> value;
    ViewType type = ViewType::Screen;  // only needed to preload it
    bool preload = false;              // made at the start
    bool cache = false;                // kept when it is closed, and used again
    int sortingOrder = 0;              // among windows or widgets
    FIELDS(name, value, type, preload, cache, sortingOrder)
};

struct ViewSounds {
    std::shared_ptr<SoundClip> enterScreenClip, popupWindowClip, buttonClickClip;
    FIELDS(enterScreenClip, popupWindowClip, buttonClickClip)
    OPTIONAL(enterScreenClip, popupWindowClip, buttonClickClip)
};

}  // namespace Tillgrove::UI
