// Says once, in the screen's own source, how its record is filled. Whoever opens the screen then needs only the record:
//   SCREEN_BINDER(TalentProperties& props) { props.userData = &DataManager::Instance().userDataProxy(); }
// ViewConst::Bind, ViewConst::BindForPanel and app/hub/ScreenOpener.hpp fill every new record that way. The record's exact class
// says which binder is meant.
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

    static void Add(const std::type_info& record, Fill fill);  // a second binder for the same record is refused, and logged
    static bool Apply(IScreenProperties& props);               // false if nobody binds such a record
    static void Demand(IScreenProperties& props);              // like Apply, but logs an error if nobody binds it
};

template <class Props>
struct ScreenBinder {
    explicit ScreenBinder(void (*fill)(Props&)) {
        ScreenBinders::Add(typeid(Props), [fill](IScreenProperties& props) { fill(static_cast<Props&>(props)); });
    }
};

}  // namespace Kestrune

#define SCREEN_BINDER(record) AT_START(::Kestrune::ScreenBinder, record)
