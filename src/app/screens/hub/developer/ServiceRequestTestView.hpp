// For whoever builds a server: sends single requests, with what was typed in, and logs how they were answered.
//   ./play --scene Requests --server URL
// The requests are sent for a test player, "server.testPlayer" in the settings, so that nobody's record is touched.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "app/ReadNumber.hpp"
#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "services/ServiceError.hpp"

namespace Kestrune {

class ServiceRequestTestView : public Component {
public:
    void Start() override;

    // What was typed into the input field of this name. NumberOf throws if the text isn't a number, so that nothing is sent.
    std::string TextOf(std::string_view input) const;
    template <class T = int32_t>
    T NumberOf(std::string_view input) const {
        return ToNumber<T>(TextOf(input));
    }
    template <class T>
    static T ToNumber(const std::string& text) {
        if (const std::optional<T> number = ReadNumber<T>(text)) return *number;
        throw std::invalid_argument("no number: " + text);
    }

private:
    void OnServiceError(int32_t sendId, const ServiceError& error);
};

}  // namespace Kestrune
