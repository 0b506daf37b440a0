// How prices, gains and waiting times are written, everywhere alike.
#pragma once
#include <cstdint>
#include <string>

#include "config/tables/Bundles.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::Data {
class IUserDataProxy;
}

namespace Kestrune::UI {

class PriceText {
public:
    // What is owned, in red if it is less than needed; for texts that show both.
    static std::string Owned(int64_t owned, int64_t needed);
    // What is needed, "x1400", in red if less is owned; for prices that stand alone.
    static std::string Needed(int64_t owned, int64_t needed);
    // A plain price on a button turns red while it can't be paid.
    static void Show(Text& text, const ItemBundle& price, const Data::IUserDataProxy& player);
    static void Mark(Text& price, bool isPayable);  // for a text that says more than the number
};

// What the next step adds, behind the number that it adds to: " +12" in green; " +0" if there is no next step.
class GainText {
public:
    template <class Number>
    static std::string Of(Number gain) {
        return TextLocalization::FormatLocalization("gain", gain);
    }
};

// Writes the time that is left, given in seconds; below 0 it counts as 0. A clock always ends in seconds: a text without them names
// its units, "23 h 05 min".
class CountdownText {
public:
    static std::string MinutesSeconds(int64_t seconds);       // 04:37, 125:00
    static std::string HoursMinutesSeconds(int64_t seconds);  // 26:03:04
};

}  // namespace Kestrune::UI
