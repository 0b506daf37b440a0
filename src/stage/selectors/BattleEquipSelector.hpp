// What an infinite stage offers as equipment, and what of it the fighter carries.
#pragma once

namespace Kestrune::Data {

class BattleEquipSelector {};

}  // namespace Kestrune::Data
