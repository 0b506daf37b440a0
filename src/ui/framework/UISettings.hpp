// Makes the interface at the start: the frame, then all screens, which are the templates in prefabs/screens that have a controller.
#pragma once
#include <string>

#include "config/IProgressCollection.hpp"
#include "engine/core/Routine.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Quillmere::UIFramework {

class UISettings {
public:
    static UIFrame& CreateUIInstance(Transform* parent = nullptr);

    static std::vector<std::string> ScreenIds();  // in the order in which they are made

    // One screen a frame, so that a loading picture goes on moving.
    static Routine InstantiateScreens(Ref<UIFrame> uiFrame, Kestrune::Common::IProgressCollection* progressColl = nullptr, int32_t progressSegment = 0);

    // Makes one screen, which stays switched off; null if there is no template of that name, or none with a controller.
    static ScreenController* InstantiateScreen(UIFrame& uiFrame, const std::string& screenId);
};

}  // namespace Quillmere::UIFramework
