// What is fixed to the fighter: satellites and shields.
#pragma once
#include "battle/units/BattleUnit.hpp"

namespace Kestrune::BattleCore {

ENUM(BattleExtensionType, Unknown, Satellite, Shield, RevivalShield)

class IBattleExtensionObj {
public:
    virtual ~IBattleExtensionObj() = default;
    virtual BattleExtensionType extType() const = 0;
    virtual void SetExtType(BattleExtensionType type) = 0;
};

}  // namespace Kestrune::BattleCore

namespace Kestrune::Obj {

class BattleExtensionObj : public BattleUnit, public IBattleExtensionObj {
public:
    using Type = BattleExtensionType;  // the fighter takes these as the extensions' ids

    Type extType() const override { return mExtType; }
    void SetExtType(Type type) override { mExtType = type; }

    virtual void ToRun() { isRunning = true; }
    void StopRun() { isRunning = false; }
    bool HasEnded() const { return IsDied() || !isRunning; }

    void UpdateState(float deltaTime) override;
    void Clear() override;

    void Awake() override;

private:
    Type mExtType = Type::Unknown;
    bool isRunning = false;
};

}  // namespace Kestrune::Obj
