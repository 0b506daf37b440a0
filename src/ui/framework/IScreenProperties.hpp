// What a screen shows: whoever opens it fills a record and hands it over. Each screen's record is a header of its own,
// derived from WindowProperties or PanelProperties; whoever opens the screen needs only that.
#pragma once
#include "config/Names.hpp"

namespace Quillmere::UIFramework {
using namespace Engine;

struct IScreenProperties {
    virtual ~IScreenProperties() = default;
};

}  // namespace Quillmere::UIFramework

namespace Kestrune {
using namespace Quillmere::UIFramework;
}
