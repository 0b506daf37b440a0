// How enemies behave: they come in along a path, work on the screen with walks and looks at the player, and leave.
// Those with a re-entry time come in again and again, and dive at the player once they have become frantic.
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "battle/units/BattleUnitAI.hpp"
#include "config/tables/StageData.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/core/Callback.hpp"

namespace Kestrune::BattleCore {

struct StandardUnitAIData {
    using Path = std::shared_ptr<const VertexPath>;

    std::array<float, 2> walkCD{0, 0};  // the shortest and longest pause before a walk
    EndOfPathInstruction walkType = EndOfPathInstruction::Loop;
    bool isLook = false;          // turns to the player while it works
    bool isLookOnMoving = false;  // and while it follows a path
    float rotationSpeed = 1;
    Path walkVertexPath{}, enterVertexPath{}, exitVertexPath{};  // each may be missing
    std::vector<StageData::LoopAttr> loopAttr{};                 // type 1 counts entries, type 2 seconds of work
    float unitDuring = 0;                                        // seconds of work; 0: leaves at once, below 0: never
    float unitReentryTime = 0;                                   // above 0: seconds between two entries
};

class StandardUnitAI : public BattleUnitAI<StandardUnitAIData> {
public:
    using Data = StandardUnitAIData;
    MEMBER_ENUM(State, Ready, Entrying, Working, Exiting, Sleeping)

    StandardUnitAI(BattleUnit* unit, Data data);

    float during;                           // seconds of work left; if it is set to 0 while the unit works, there is no end
    Callback<BattleUnit*> BattleUnitSleep;  // called when the unit has left: the stage removes it, and this AI with it

    State curState() const { return state; }
    void SetState(State aState);  // a state with nothing to do leads on to the next at once
    void SetReentryTime(float aTime);

    float rotationSpeed() const override { return data.rotationSpeed; }
    void Update(float deltaTime) override;
    void Startup() override { SetState(State::Entrying); }

private:
    void UpdateEntrying(float deltaTime);
    void BeginReentry();
    void CountWork(float deltaTime);
    void UpdateWorking(float deltaTime);
    void UpdateWalk(float deltaTime);
    void UpdateFrantic(float) {}
    const StageData::LoopAttr* CurrentRule() const;
    void ApplyRule(const StageData::LoopAttr& rule);

    State state = State::Ready;
    float reentryTime;
    float reentryCD = -1;  // -1: not parked
    float walkCD = -1;     // below 0: no walk is due
    float pathLoopCount = 0;
    float walkTime = 0;
    bool isFrantic = false;
    int32_t curFranticCount = 0;  // how many rules have been applied
};

}  // namespace Kestrune::BattleCore
