// Plays the game without anybody at the screen, for long tests: takes what pops up, flies, and starts the next stage. The
// console's "autoplay" switches it on; three fingers at once or both mouse buttons switch it off.
#pragma once
#include <optional>

#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "stage/trials/Pilot.hpp"

namespace Kestrune {

class AutoPlay : public Component {
public:
    // --- Hooks ---------------------------------------------------------------------------------------
    void OnEnable() override;
    void Update() override;
    void OnDisable() override;

private:
    static Routine PressButtons();

    std::optional<Pilot> pilot;
};

}  // namespace Kestrune
