// Stages, the tutorial, fighters, the snapshot of an unfinished battle, and what progress unlocks.
#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "playerdata/UserItems.hpp"

namespace KRConfig {
enum class LevelMode : int32_t;
}

namespace Kestrune::Data {

struct FighterRecord;
struct StageRecord;

class UserStages : public UserItems {
public:
    // --- Stages
    std::optional<StageRecord> GetStageRecord(int32_t stageID) const;
    int32_t GetStageRecordCount() const;
    int32_t SetStageRecord(const StageRecord& record);  // merges with the old record; gives the stage's id if it is finished for the first time, else 0
    void ClearAllStageRecords();
    bool IsStageFinished(int32_t stageID) const;
    bool IsStageFinishedByIndex(int32_t index) const;  // by the number of a main stage, from 1
    bool IsStageSettled(int32_t stageID) const;
    bool IsGuideBattle() const { return GetStageRecordCount() == 0; }  // the first battle teaches
    int32_t GetTopFinishedStageId(LevelMode levelMode) const;
    int32_t GetTopStageRecordId(LevelMode levelMode) const;
    int32_t GetLastUnlockStageId(LevelMode levelMode) const;  // the newest that the player may enter
    static int32_t CalcStarRating(float enemyDestroyed, float damaged);
    int32_t SelectedStageID() const;
    void SetSelectedStageID(int32_t id);
    int32_t StageRewardId() const;
    void SetStageRewardId(int32_t id);
    bool HaveGetAchieveReward() const;  // the next reward for progress can be claimed
    int32_t GuideId() const;
    void SetGuideId(int32_t id);
    int32_t FaceID() const;
    void SetFaceID(int32_t id);
    int32_t EnterNormalStageCount() const;
    void SetEnterNormalStageCount(int32_t count);
    int32_t RemainHiddenLevelEnterCount() const;
    void SetRemainHiddenLevelEnterCount(int32_t count);
    void ConsumeHiddenLevelEnterCount();
    LevelMode levelMode() const;
    void SetLevelMode(LevelMode mode);

    // --- Fighters
    int32_t UsedFighterId() const;
    void SetUsedFighterId(int32_t id);
    void GetOwnedFighterIds(std::vector<int32_t>& coll) const;
    std::optional<FighterRecord> GetFighterRecord(int32_t id) const;
    void SetFighterRecord(const FighterRecord& record);
    void ClearAllFighterRecords();

    // --- The snapshot of an unfinished battle
    bool HasBattlingStage() const;
    const BattlingPrstData& GetBattlingData() const;  // the infinite stage's if there is one
    void SetBattlingData(const BattlingPrstData& newData);
    void ClearBattlingStage(bool isAutoSave);

    // --- What is still locked: a feature opens when the main stage of its number is finished
    bool ShopNavToggleLocked() const;
    bool DailyGiftLocked() const;
    bool LuckyLotteryLocked() const;
    bool ActivityNavToggleLocked() const;
    bool FighterNavToggleLocked() const;
    bool GemSystemLocked() const;

private:
    bool IsLockedByStage(int32_t unlockStage) const;
};

}  // namespace Kestrune::Data
