// How the hub opens screens: each time with a new record, which the screen's own source fills (ScreenBinder).
//   Open(ViewConst::VIEW_SHOP);
//   Open<FighterDetailProperties>(ViewConst::VIEW_FIGHTER_DETAIL, [&](auto& record) { record.fighterId = id; });
#pragma once
#include <memory>
#include <string>
#include <utility>

#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

namespace Kestrune {

// A new, filled record of whatever kind the screen shows. Null, and logged, if there is no such screen.
std::shared_ptr<IScreenProperties> NewRecord(const std::string& screenId);

// The record's type says whether a window or a panel opens; without a record, the screen's own type does.
void OpenScreen(const std::string& screenId, const std::shared_ptr<IScreenProperties>& record);

void HidePanel(const std::string& screenId);  // does nothing before there are any screens
void CloseIfOnTop(const std::string& screenId);

inline void Open(const std::string& screenId) { OpenScreen(screenId, NewRecord(screenId)); }

// A new, filled record, to which add() gives what only the opener knows.
template <class Props, class Add>
std::shared_ptr<Props> NewRecord(Add&& add) {
    auto record = std::make_shared<Props>();
    ScreenBinders::Apply(*record);
    add(*record);
    return record;
}

template <class Props, class Add>
void Open(const std::string& screenId, Add&& add) {
    OpenScreen(screenId, NewRecord<Props>(std::forward<Add>(add)));
}

}  // namespace Kestrune
