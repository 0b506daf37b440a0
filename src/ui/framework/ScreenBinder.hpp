// How a screen's record is filled, said once in the screen's own source, so that who opens it needs only the record:
//   SCREEN_BINDER(TalentProperties& props) { props.userData = &DataManager::Instance().userDataProxy(); }
// ViewConst::Bind and BindForPanel then do it for every new record, and so do the hub's openers. A record is known by its
// exact class.
#pragma once
#include <functional>
#include <typeinfo>

#include "config/Names.hpp"
#include "engine/scene/AtStart.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Kestrune {

using Quillmere::UIFramework::IScreenProperties;

class ScreenBinders {
public:
    using Fill = std::function<void(IScreenProperties&)>;

    static void Add(const std::type_info& record, Fill fill);  // a second one for the same record is refused, and logged
    static bool Apply(IScreenProperties& props);               // false if nobody binds such a record
    static void Demand(IScreenProperties& props);              // the same, but then that is an error in the log
};

template <class Props>
struct ScreenBinder {
    explicit ScreenBinder(void (*fill)(Props&)) {
        ScreenBinders::Add(typeid(Props), [fill](IScreenProperties& props) { fill(static_cast<Props&>(props)); });
    }
};

}  // namespace Kestrune

#define SCREEN_BINDER(record) AT_START(::Kestrune::ScreenBinder, record)
