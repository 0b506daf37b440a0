// The gallery's page of windows: each button opens something that the player meets everywhere. Its template is gallery/Windows.
#pragma once
#include "config/Events.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune {

class WindowsPage : public Component {
public:
    void Start() override { StartRoutine(Load()); }

    void UI_Tell() { Say("This needs no answer.", false); }
    void UI_Ask();  // the answer opens the next dialog
    void UI_Tip() { tips.Invoke("diamond_not_enough"); }
    void UI_Load();  // may be given up after five seconds
    void UI_Wait() { StartRoutine(WaitForServer()); }

private:
    Routine Load();
    Routine WaitForServer();
    static void Say(std::string content, bool isQuestion, Callback<> confirmed = {}, Callback<> cancelled = {});

    StringEvent tips;
    MESSAGES(UI_Tell, UI_Ask, UI_Tip, UI_Load, UI_Wait)
};

}  // namespace Kestrune
