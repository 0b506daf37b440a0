// A pet: a small aircraft with a weapon of its own. Its controller does the rest.
#pragma once
#include "battle/units/SkyObject.hpp"

namespace Kestrune::Obj {

class BattlePet : public SkyObject {};

}  // namespace Kestrune::Obj
