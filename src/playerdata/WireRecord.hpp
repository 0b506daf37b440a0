// The record on this device in the words of the wire: what an answer leaves out comes from here, and a test server answers so.
#pragma once
#include "playerdata/UserData.hpp"
#include "playerdata/records/RmtUserData.hpp"

namespace Kestrune {

RmtUserData::VerifiedData WireRecord(UserData& player);

RmtUserData::ItemData WireItems(const UserData& player);
std::vector<RmtUserData::EquipComp> WirePieces(const UserData& player);
RmtUserData::UserEquipDataMinor WirePlaces(const UserData& player);
OrderedMap<EquipData::PlaceId, int32_t> PiecesByPlace(const RmtUserData::UserEquipDataMinor& wire);
std::vector<RmtUserData::GemComp> WireGems(UserData& player);
RmtUserData::FighterRecord WireFighter(const UserData& player, int32_t id);
RmtUserData::ChestInfo WireChest(const OpenChestRecord& record);

}  // namespace Kestrune
