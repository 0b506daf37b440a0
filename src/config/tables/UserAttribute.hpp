// An id for this device, and the group that decides which variant of the game its player tests.
#pragma once
#include <cstdint>
#include <string>

#include "config/Names.hpp"

namespace Kestrune::Common {

class UserAttribute {
public:
    static const std::string& Get();
    static std::string CreatePesudoId();  // 32 hexadecimal digits
    static std::string GetDeviceId();

    static int32_t GetGroup();  // 1 to 4, unless another was forced
    static void ForceSetGroup(int32_t group);
    static int32_t GetRemoteGroup();
    static void SetRemoteGroup(int32_t group);
    static void TryReadPrstInfo();  // reads the stored group, at the first call only

    static inline std::string configCode;       // from the server's system configuration
    static inline std::string validConfigCode;  // from the tables
    static inline std::string configRemotePath;
    static constexpr int32_t CHANNEL_ID = 12;

    static void Reset();  // for tests: as after a new start
};

}  // namespace Kestrune::Common
