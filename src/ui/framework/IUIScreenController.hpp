// A screen as its neighbours see it: the layers, and whoever wants to know when it has come or gone.
#pragma once
#include <string>

#include "engine/core/Enum.hpp"
#include "engine/core/Event.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

ENUM(ShowSource, Normal, History, Queue)  // opened by a caller; back because the window over it closed; its turn in the queue

class IUIScreenController {
public:
    using ScreenEvent = Event<IUIScreenController*>;

    virtual ~IUIScreenController() = default;
    virtual const std::string& ScreenId() const = 0;  // the name of its template
    virtual ShowSource showSource() const = 0;
    virtual bool showing() const = 0;    // from the moment it is opened until it is closed
    virtual bool IsVisible() const = 0;  // from the end of its appearing to the end of its disappearing

    ScreenEvent InTransitionFinished;
    ScreenEvent OutTransitionFinished;
    ScreenEvent CloseRequest;
    ScreenEvent ScreenDestroyed;
};

}  // namespace Quillmere::UIFramework
