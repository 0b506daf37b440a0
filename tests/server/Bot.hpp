// A player who does everything that a day offers, on a server. What costs something, or needs something that isn't there, is left
// out, as the screens would.
#pragma once
#include <span>
#include <string>

#include "OpenEvent.hpp"
#include "server/UserDataProxy.hpp"

namespace Kestrune {

class Bot : public UserDataProxy {
public:
    struct Deed {
        const char* name;
        void (Bot::*act)();
    };
    static std::span<const Deed> Deeds();

    static constexpr int32_t expOfBattle = 10;
    static constexpr ItemType rareItem = ItemType::FighterPiece14;  // only rewards for rising bring it

    void Fight() { Fight(1); }
    void Fight(int32_t wealth);  // wins the newest stage, and `wealth` times what it usually gives
    void TakeLevelReward();
    void LogInAnew() { SetLoginUserId({}), UserLogin(); }  // as on a new phone: the server's record brings his choices too
    using UserDataProxy::GainFighter, UserData::SetItemCount, UserData::SetOfflineReward;
    void PurchaseActivityCount(int32_t id) override { OpenEvent(*this, id), UserDataProxy::PurchaseActivityCount(id); }
    void EnterActivity(int32_t id, bool isSweep) override { OpenEvent(*this, id), UserDataProxy::EnterActivity(id, isSweep); }

    bool IsIdle() const { return IsOfflineDataCleared() && requestFuncQueue.empty() && MinorDataChangedFlag() == 0 && !ServiceRequest::isSending(); }
    std::string Record();  // as the server would write it

private:
    void DoFlyOn();
    void DoBuyEnergy();
    void DoWatchForEnergy();
    void DoUpgradePiece();
    void DoMergePieces();
    void DoDecompose();
    void DoTalent();
    void DoFighterLevel();
    void DoFighterStar();
    void DoBuyFighter();
    void DoResetFighter();
    void DoMergeGems();
    void DoSpinWheel();
    void DoOpenChest();
    void DoMissions();
    void DoBuyStars();
    void DoBuyCard();
    void DoDailyGift();
    void DoBuyEntry();
    void DoActivity();
    void DoSweep();
    void DoSevenDays();
    void DoStageReward();
    void DoRate();
    void DoTakeAbsence();
    void DoDressUp();

    CompEntities Pieces() const;
};

}  // namespace Kestrune
