/*
 * Writes prices and countdowns; a shortage shows as a colour tag inside the string or, on buttons,
 * as the colour of the whole text.
 */
#include "ui/items/PriceText.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

namespace {

constexpr const char* tooLittle = "<color=#EF382C>{0}</color>";
constexpr Color tooMuch{1, 0.55f, 0.5f};  // a lighter red, because it lies on coloured buttons

}  // namespace

std::string PriceText::Owned(int64_t owned, int64_t needed) { return Format(owned < needed ? tooLittle : "{0}", owned); }
// The x is added first, so it lies inside the tag and turns red with the number.
std::string PriceText::Needed(int64_t owned, int64_t needed) { return Format(owned < needed ? tooLittle : "{0}", Format("x{0}", needed)); }
void PriceText::Show(Text& text, const ItemBundle& price, const Data::IUserDataProxy& player) {
    text.text = std::to_string(price.itemCount);
    Mark(text, player.CheckItem(price.itemType, price.itemCount));
}
// White is set as well, so a price loses its red once it can be paid.
void PriceText::Mark(Text& price, bool isPayable) { price.color = isPayable ? Color::white : tooMuch; }

std::string CountdownText::MinutesSeconds(int64_t seconds) {
    const int64_t left = std::max<int64_t>(seconds, 0);
    return Format("{0:D2}:{1:D2}", left / 60, left % 60);
}

std::string CountdownText::HoursMinutesSeconds(int64_t seconds) {
    const int64_t left = std::max<int64_t>(seconds, 0);
    // Hours run on past 24: 93784 seconds give 26 hours, 1563 % 60 = 3 minutes and 4 seconds.
    return Format("{0:D2}:{1:D2}:{2:D2}", left / 3600, left / 60 % 60, left % 60);
}

}  // namespace Kestrune::UI
