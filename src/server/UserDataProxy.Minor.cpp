// What the device alone decides: it is marked when it changes, and uploaded every ten seconds, so that the player finds it on
// the next device. What fails is tried again after 20, 40 ... 300 seconds, or once the server has answered anything else: each try
// wakes up the phone's radio.
#include "server/UserDataProxy.hpp"

#include <algorithm>

#include "engine/core/Time.hpp"
#include "playerdata/WireRecord.hpp"
#include "playerdata/records/BattlePrstData.hpp"

namespace Kestrune::Data {

using Flag = RmtUserData::TypeFlag;

namespace {

constexpr float longestMinorDataPause = 300;

}  // namespace

// Waits for the first login: until then the server may know choices of the player that this device doesn't.
void UserDataProxy::UploadMinorData() {
    minorDataTimer += Time::realDeltaTime();
    if (minorDataTimer < minorDataPause) return;
    minorDataTimer = 0;
    if (MinorDataChangedFlag() > 0 && !minorDataSent && HasLoggedIn()) SaveMinorData(MinorDataChangedFlag());
}

// The marks stay until the server has answered; what is marked again meanwhile is sent once more.
void UserDataProxy::SaveMinorData(int32_t dataTypeFlag) {
    PostData::SaveMinor question;
    PostData::DataParts& parts = question.airData;
    if (dataTypeFlag & Flag::CORE) parts.Add(Flag::STR_CORE, RmtUserData::CoreDataMinor{UsedFighterId(), FaceID(), SelectedStageID(), 0, GuideId()});
    if (dataTypeFlag & Flag::EQUIP) parts.Add(Flag::STR_EQUIP, WirePlaces(*this));
    if (dataTypeFlag & Flag::RUNNING) parts.Add(Flag::STR_RUNNING, RmtUserData::RunningDataMinor{OpenGameCount(), IsRated(), int32_t(LastChooseSortType())});
    if (dataTypeFlag & Flag::BATTLING) {
        const auto* endless = dynamic_cast<const InfBattlingPrstData*>(&GetBattlingData());  // an infinite battle's snapshot has more members
        JsonValue flight = JsonValue::Object();
        flight.Set("has_battling_stage", false);
        flight.Set("battling_record", endless ? ToJsonValue(endless, RecordOf<InfBattlingPrstData>()) : ToJsonValue(&GetBattlingData(), RecordOf<BattlingPrstData>()));
        parts.parts.Set(Flag::STR_BATTLING, std::move(flight));
    }
    if (dataTypeFlag & Flag::USERSETTING) parts.Add(Flag::STR_USERSETTING, RmtUserData::UserSettingDataMinor{GetUserSettingData()});
    minorDataSent = dataTypeFlag;
    Ask<RmtUserData::SaveMinorResult>(
        Wait::Background, OnFail::Ignore, std::move(question),
        [this](const PostData::SaveMinor&, const RmtUserData::SaveMinorResult&) {
            const int32_t rest = MinorDataChangedFlag() & ~std::exchange(minorDataSent, {}).value_or(0);
            ClearMinorDataChangedFlag();
            MarkMinorDataChange(rest);
        },
        [this](const PostData::SaveMinor&, const ServiceError&) {
            minorDataSent.reset();
            minorDataPause = std::min(minorDataPause * 2, longestMinorDataPause);
        });
}

void UserDataProxy::MarkMinor(bool isChanged, int32_t typeFlag) {
    if (!isChanged) return;
    if (minorDataSent) *minorDataSent &= ~typeFlag;
    minorDataPause = minorDataSendInterval;
    MarkMinorDataChange(typeFlag);
}

void UserDataProxy::SetFaceId(int32_t id) {
    MarkMinor(id != FaceID(), Flag::CORE);
    AbstractUserDataProxy::SetFaceId(id);
}
void UserDataProxy::SetUsedFighterId(int32_t id) {
    MarkMinor(id != UsedFighterId(), Flag::CORE);
    AbstractUserDataProxy::SetUsedFighterId(id);
}
void UserDataProxy::SetSelectedStageID(int32_t id) {
    MarkMinor(id != SelectedStageID(), Flag::CORE);
    AbstractUserDataProxy::SetSelectedStageID(id);
}

void UserDataProxy::SetGuideId(int32_t id) {
    if (id <= GuideId()) return;
    AbstractUserDataProxy::SetGuideId(id);
    MarkMinor(true, Flag::CORE);
}

void UserDataProxy::UseEquipEntity(PlaceId placeId, const CompEntity& entity) {
    MarkMinor(true, Flag::EQUIP);
    AbstractUserDataProxy::UseEquipEntity(placeId, entity);
}
void UserDataProxy::UseEquipEntity(const CompEntity& entity) {
    MarkMinor(true, Flag::EQUIP);
    AbstractUserDataProxy::UseEquipEntity(entity);
}
void UserDataProxy::UnuseEquipEntity(const CompEntity& entity) {
    MarkMinor(true, Flag::EQUIP);
    AbstractUserDataProxy::UnuseEquipEntity(entity);
}
void UserDataProxy::SetMusicOn(bool on) {
    MarkMinor(on != MusicOn(), Flag::USERSETTING);
    AbstractUserDataProxy::SetMusicOn(on);
}
void UserDataProxy::SetSoundOn(bool on) {
    MarkMinor(on != SoundOn(), Flag::USERSETTING);
    AbstractUserDataProxy::SetSoundOn(on);
}
void UserDataProxy::SetShakeOn(bool on) {
    MarkMinor(on != ShakeOn(), Flag::USERSETTING);
    AbstractUserDataProxy::SetShakeOn(on);
}
void UserDataProxy::SetOpenGameCount(int32_t count) {
    MarkMinor(count != OpenGameCount(), Flag::RUNNING);
    AbstractUserDataProxy::SetOpenGameCount(count);
}
void UserDataProxy::SetIsRated(bool isRated) {
    MarkMinor(isRated != IsRated(), Flag::RUNNING);
    AbstractUserDataProxy::SetIsRated(isRated);
}
void UserDataProxy::SetLastChooseSortType(EquipSortType type) {
    MarkMinor(type != LastChooseSortType(), Flag::RUNNING);
    AbstractUserDataProxy::SetLastChooseSortType(type);
}
void UserDataProxy::SetIsComposeBtnShow(bool isShown) {
    MarkMinor(isShown != IsComposeBtnShow(), Flag::RUNNING);
    AbstractUserDataProxy::SetIsComposeBtnShow(isShown);
}

}  // namespace Kestrune::Data
