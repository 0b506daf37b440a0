// A player who does everything at the wrong time: answers twice and too late, pauses, gets rewards and falls between two waves.
#pragma once
#include "stage/trials/StageScene.hpp"

namespace PlayStages {

class ClumsyPlayer : public Kestrune::StageScene {
public:
    void ShowBattleSkillView(Kestrune::RewardSource source) override;
    void ShowBattleEquipView() override;
    void ShowBattleRevivalView() override;

    void Start() override {}  // the scene's own player has made all ready
    void Update() override;

private:
    void DoSomethingSilly();
    int32_t pausedFrames = 0;
};

}  // namespace PlayStages
