// A number on the screen that counts up or down to its new value. Sits on the object of a plain Text.
#pragma once
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/core/Enum.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class CountingNumber : public Component {
public:
    MEMBER_ENUM(ChangeType, Linear, Easein, Easeout)  // even; slowly at first; slowly at last

    ChangeType changeType = ChangeType::Linear;
    std::string textFormat;  // "+{0}"; empty: the number alone
    int32_t startNum = 100;  // where the next count begins: at the last target, unless code changes it

    Text* ownText() const { return Get<Text>(); }
    int32_t currTime() const { return shown_; }  // the number that shows
    bool IsCounting() const { return isStartChange_; }
    void ResetStartNum(int32_t num) { startNum = num; }
    void ShowNow(int32_t num);                        // without counting
    void CountOn(int32_t targetNum, float duration);  // from what shows now, also in the middle of a count
    void SetFormat(std::string format) { textFormat = std::move(format); }

    // isContinue: targetNum is how much more than the last target.
    void ChangeTo(int32_t targetNum, float duration, bool isContinue = false, Callback<> onComplete = nullptr);

    static bool IsInt(std::string_view value);  // only digits, perhaps behind a sign; also an empty text
    static int32_t ValueAt(ChangeType type, int32_t from, int32_t to, float share);

    void Update() override;

private:
    void Show(int32_t number);

    int32_t shown_ = 0, target_ = 0;
    float duration_ = 0, time_ = 0;
    bool isStartChange_ = false;
    Callback<> onComplete_;
    FIELDS(changeType, textFormat, startNum)
};

}  // namespace Kestrune::UI
