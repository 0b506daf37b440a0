// How a request to a server failed.
#pragma once
#include <cstdint>
#include <string>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"

namespace Kestrune {

struct ServiceError {
    MEMBER_ENUM(Type, NetError, UnknowResponse, PostDataError, ServerOperationFail)

    Type type = Type::NetError;
    int32_t code = 0;
    std::string message;
    bool wasSent = true;  // false: the server certainly hasn't heard the request
};

}  // namespace Kestrune
