// The two questions that the game asks its server before there is a player: the system's configuration, and the time.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Data::SysRmtData {

inline constexpr const char* OP_SYSCONFIG = "sysconfig";
inline constexpr const char* OP_GET_TIME = "GET_TIME";

struct PostData {
    std::string opType;
    std::string gameID;
    std::string playerID;
    std::string version;
    std::string os;
    int32_t channelID = 0;
    std::string bundleID;

    PostData() = default;
    explicit PostData(std::string_view operation);  // filled with what the device knows
    FIELDS(opType, gameID, playerID, version, os, channelID, bundleID)
};

struct SysInfoResult {
    std::string downloadUrl;
    bool forceUpdate = false;
    std::string version;  // the newest there is
    bool indulge = false;
    int32_t abtestGroup = 0;
    std::string appConfigCode;
    std::string appConfigPath;
    bool isTestDevice = false;  // may choose its server
    FIELDS(downloadUrl, forceUpdate, version, indulge, abtestGroup, appConfigCode, appConfigPath, isTestDevice)
};

struct TimeResult {
    int32_t timestamp = 0;  // UTC seconds; below 1 the server doesn't know
    FIELDS(timestamp)
};

}  // namespace Kestrune::Data::SysRmtData
