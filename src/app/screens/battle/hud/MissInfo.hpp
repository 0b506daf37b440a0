// A word that rises from where a shot was dodged, and goes.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class MissInfo : public Component {
public:
    void Show(float x, float y, std::string text);

private:
    void Close() { Destroy(&object()); }

    Ref<Text> infoText;
    float duration = 0.6f;
    float flyDist = 20;
    FIELDS(infoText, duration, flyDist)
};

}  // namespace Kestrune::UI
