/*
 * Keeps one binder for each record class and runs it on records that are to be filled. Both
 * ViewConst functions go through Demand, which logs a missing binder, while Apply only reports it.
 */
#include "ui/framework/ScreenBinder.hpp"

#include <typeindex>
#include <unordered_map>

#include "engine/core/Log.hpp"
#include "ui/framework/PanelProperties.hpp"
#include "ui/framework/ViewConst.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace {

std::unordered_map<std::type_index, ScreenBinders::Fill>& Binders() {
    static std::unordered_map<std::type_index, ScreenBinders::Fill> binders;
    return binders;
}

}  // namespace

void ScreenBinders::Add(const std::type_info& record, Fill fill) {
    // try_emplace leaves the binder that came first in place.
    if (!Binders().try_emplace(record, std::move(fill)).second) Log::Error(std::string("Two screens bind the record ") + record.name());
}

bool ScreenBinders::Apply(IScreenProperties& props) {
    // typeid gives the record's dynamic class, so a record derived from a bound one needs a binder
    // of its own.
    const auto found = Binders().find(typeid(props));
    if (found == Binders().end()) return false;
    Guard("screen binder", [&] { found->second(props); });
    // Guard's result isn't looked at: true says that a binder was found, not that it ran to its
    // end.
    return true;
}

void ScreenBinders::Demand(IScreenProperties& props) {
    if (!Apply(props)) Log::Error(std::string("No screen binds the record ") + typeid(props).name());
}

void ViewConst::Bind(const Quillmere::UIFramework::IWindowController*, WindowProperties& props) { ScreenBinders::Demand(props); }

void ViewConst::BindForPanel(PanelProperties& props) { ScreenBinders::Demand(props); }

}  // namespace Kestrune
