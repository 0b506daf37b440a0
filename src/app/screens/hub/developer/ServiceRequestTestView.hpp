// For whoever builds a server: sends single requests, with what was typed in, and logs how they were answered.
//   ./play --scene Requests --server URL
// They go out for a player of its own, "server.testPlayer" in the settings, so that nobody's record is touched.
#pragma once
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "services/ServiceError.hpp"

namespace Kestrune {

class ServiceRequestTestView : public Component {
public:
    void Start() override;

    // What the fields of the panel hold, by the names of their objects.
    std::string TextOf(std::string_view input) const;
    int32_t NumberOf(std::string_view input) const;

private:
    void OnServiceError(int32_t sendId, const ServiceError& error);
};

}  // namespace Kestrune
