// Adds up what the steps of loading take, without what happens between two of them.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune {

class LoadingClock {
public:
    void Run() { begin = Clock::Current().Seconds(); }
    int64_t Stop() {  // the milliseconds of all steps so far
        seconds += Clock::Current().Seconds() - begin;
        return int64_t(seconds * 1000);
    }

private:
    double begin = Clock::Current().Seconds(), seconds = 0;
};

}  // namespace Kestrune
