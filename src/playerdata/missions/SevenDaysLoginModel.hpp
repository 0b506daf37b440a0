// The rewards of the first seven days.
#pragma once
#include <cstdint>

#include "config/Names.hpp"

namespace Kestrune::Data {

class UserData;

class SevenDaysLoginModel {
public:
    explicit SevenDaysLoginModel(UserData& localUserData) : userData(localUserData) {}

    void UpdateSevenDaysLoginRecord();  // a new day
    void RecordClaimedReward(int32_t day);
    bool HasAvaliableReward();  // the reward of a day that was reached is unclaimed

private:
    UserData& userData;
};

}  // namespace Kestrune::Data
