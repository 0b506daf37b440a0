// Lets the game's code write the names of the engine, of the tables' rows and of its own parts without their namespaces.
#pragma once

namespace Engine {}
namespace KRConfig {
using namespace Engine;
}
namespace Kestrune {
namespace BattleCore {}
namespace Common {}
namespace Data {}
namespace Obj {}
namespace UI {}
using namespace Engine;
using namespace KRConfig;
using namespace BattleCore;
using namespace Common;
using namespace Data;
using namespace Obj;
using namespace UI;
}  // namespace Kestrune
namespace Tillgrove {
using namespace Engine;
}
