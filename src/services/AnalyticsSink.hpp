// Where reports of what players do go: the analytics service, the advertisers' action reports, the engine's own events.
// Here all are written to a local log; a phone's services take its place.
#pragma once
#include <memory>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/JsonValue.hpp"

namespace Kestrune {

class AnalyticsSink {
public:
    virtual ~AnalyticsSink() = default;

    virtual void EnableAutoTrack() {}  // the service reports starts, ends, crashes and installations by itself from now on
    virtual void Track(std::string_view event, const JsonValue& properties) = 0;
    virtual void SetUserProperties(const JsonValue& properties) = 0;
    virtual void SetUserPropertiesOnce(const JsonValue& properties) = 0;
    virtual void ReportAction(std::string_view action, const JsonValue& parameters) = 0;  // to the advertisers
    virtual void TrackByEngine(std::string_view event, const JsonValue& properties) = 0;

    static AnalyticsSink& Current();
    static std::shared_ptr<AnalyticsSink> Replace(std::shared_ptr<AnalyticsSink> sink);  // null: the local log
};

}  // namespace Kestrune
