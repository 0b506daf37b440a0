/*
 * Fills in what a new request knows from the start: the game, the player, the device and the
 * operation. Constructors run from Head over DeviceHead to the request itself, so a later one can
 * replace what Head chose, as AntiIndulgenceData does with playerID.
 */
#include "playerdata/records/PostData.hpp"

#include "config/GameConst.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Platform.hpp"
#include "playerdata/records/SysRmtData.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune::Data {

namespace PostData {

Head::Head(std::string_view operation) : gameID(GameConst::PAVLUNE_ID()), opType(operation), playerID(ServiceSetting::overridedPlayerId()) {
    // The device's id is used only if no other id was forced.
    if (playerID.empty()) playerID = UserAttribute::GetDeviceId();
}

// The division drops the part of an hour: 19800 seconds give 5, and -12600 give -3.
DeviceHead::DeviceHead(std::string_view operation)
    : Head(operation), timeZone(Clock::Current().BaseUtcOffset() / 3600), os(AppData::GetOS()), device(Platform::DeviceModel()), version(Platform::AppVersion()) {}

Login::Login() : DeviceHead(OP_LOGIN), channelID(UserAttribute::CHANNEL_ID), bundleID(Platform::BundleId()) {}

FetchData::FetchData(int32_t typeFlag) : Head(OP_FETCH_DATA), typeFlag(typeFlag) {
    using Flag = RmtUserData::TypeFlag;
    constexpr std::pair<int32_t, const char*> names[] = {{Flag::USER_PROPERTY, Flag::STR_USER_PROPERTY},
                                                         {Flag::CORE, Flag::STR_CORE},
                                                         {Flag::ITEM, Flag::STR_ITEM},
                                                         {Flag::EQUIP, Flag::STR_EQUIP},
                                                         {Flag::TALENT, Flag::STR_TALENT},
                                                         {Flag::RUNNING, Flag::STR_RUNNING},
                                                         {Flag::BATTLING, Flag::STR_BATTLING},
                                                         {Flag::USERSETTING, Flag::STR_USERSETTING}};
    // The names come in the order of the table. A bit without an entry adds no name, and a
    // typeFlag of 0 leaves dataType empty.
    for (const auto& [flag, name] : names)
        if (typeFlag & flag) dataType.emplace_back(name);
}

AntiIndulgenceData::AntiIndulgenceData() : Head(ANTI_INDULGENCE) { playerID = UserAttribute::GetDeviceId(); }

}  // namespace PostData

// Takes the device's id directly, so an id that was forced for Head has no effect here.
SysRmtData::PostData::PostData(std::string_view operation)
    : opType(operation),
      gameID(GameConst::PAVLUNE_ID()),
      playerID(UserAttribute::GetDeviceId()),
      version(Platform::AppVersion()),
      os(AppData::GetOS()),
      channelID(UserAttribute::CHANNEL_ID),
      bundleID(Platform::BundleId()) {}

}  // namespace Kestrune::Data
