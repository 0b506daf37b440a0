// The base of what units do by themselves, with the data that says how.
#pragma once
#include <utility>

#include "battle/IBattleUnitAI.hpp"
#include "battle/units/BattleUnit.hpp"

namespace Kestrune::BattleCore {

template <class T>
class BattleUnitAI : public IBattleUnitAI {
public:
    BattleUnitAI(BattleUnit* targetUnit, T data) : data(std::move(data)), unit(targetUnit) {}

    BattleUnit* targetUnit() const override { return unit.get(); }
    float rotationSpeed() const override { return 1; }
    void Update(float) override {}
    void Startup() override {}
    void Dispose() override {}

    T data;

protected:
    Ref<BattleUnit> unit;
};

}  // namespace Kestrune::BattleCore
