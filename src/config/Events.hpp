// The events by which the player's record, the battle and the controllers tell screens and each other of changes.
// Events without arguments have names too: a class that declares one shows by the name what it is about.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "config/DataFlags.hpp"
#include "config/tables/Bundles.hpp"
#include "engine/core/Event.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Math.hpp"

namespace KRConfig::StageData {
struct WaveTemplate;
}
namespace KRConfig::EquipData {
struct ComposeData;
struct DecomposeData;
}  // namespace KRConfig::EquipData
namespace KRConfig::UnitData {
struct ResetFighterData;
}

namespace Kestrune::Data {

namespace GemData {
class GemEntity;
}

using CoreDataEvent = Event<CoreDataChangeFlag>;
using ItemDataEvent = Event<ItemChangeFlag>;
using RunningDatatEvent = Event<RunningDataChangeFlag>;

}  // namespace Kestrune::Data

namespace Kestrune::Obj {
class BattleUnit;
}

namespace Kestrune::BattleCore {

using ItemBundles = std::vector<ItemBundle>;

// --- For any purpose
using IntEvent = Event<int32_t>;
using BoolEvent = Event<bool>;
using StringEvent = Event<const std::string&>;
using StringFormatEvent = Event<const std::string& /*key*/, const std::vector<FormatValue>&>;
using UltimatePowerEvent = Event<float>;
using ServiceEvent = Event<int32_t /*send id*/, bool /*success*/>;

// --- Battle
using BattleGenUnitEvent = Event<int32_t /*index in its batch*/, BattleUnit*>;
using BattleIntEvent = Event<int32_t /*stage*/, int32_t>;
using BattleUnitEvent = Event<BattleUnit*>;
using BattleWaveEvent = Event<const StageData::WaveTemplate*>;
using PlayerAircraftExpEvent = Event<int32_t /*experience*/, int32_t /*of a full level*/, int32_t /*level*/, bool /*levelled up*/>;
using ShowGuideEvent = Event<Vector3, Vector3>;

// --- The player's record
using ActivityEnterEvent = Event<int32_t /*activity*/, bool /*sweep*/>;
using ActivityInfoEvent = Event<>;
using ChestInfoEvent = Event<>;
using CollectOfflineRewardEvent = Event<bool /*by rewarded video*/>;
using CollectRewardEvent = Event<RewardType, const ItemBundles&, const std::vector<int32_t>&>;
using CollectStageRewardEvent = Event<int32_t /*stage reward*/, bool /*by rewarded video*/>;
using DailyGiftInfoEvent = Event<>;
using DailyMissionRewardGeted = Event<int32_t /*chest*/, const ItemBundles&>;
using EquipComposeEvent = Event<const EquipData::ComposeData&>;
using EquipDecomposeEvent = Event<const EquipData::DecomposeData&>;
using GemChestOpened = Event<int32_t /*chest*/, const std::vector<ItemDropBundle>&>;
using GemMergeEndEvent = Event<const std::shared_ptr<GemData::GemEntity>&>;
using GetEnergyEvent = Event<EnergyAcquireWay>;
using LuckyLotteryInfoEvent = Event<>;
using LuckyLotteryRewardEvent = Event<int32_t /*chest*/, int32_t /*chance row*/, const ItemBundles&>;
using OpenChestEvent = Event<int32_t /*chest*/, const std::vector<int32_t>& /*new equipment entities*/>;
using OpenDailyGiftEvent = Event<int32_t /*box*/, const ItemBundles&>;
using OpenItemChestEvent = Event<int32_t /*chest*/, const ItemBundles&>;
using PurchaseActivityCountEvent = Event<int32_t /*activity*/>;
using ReceiveSevenDaysRewardEvent = Event<int32_t /*day*/, bool /*by rewarded video*/, bool /*success*/>;
using RefreshDailyMissionInfo = Event<>;
using ResetFighterEvent = Event<const UnitData::ResetFighterData&>;
using StorePurchaseEvent = Event<int32_t /*store item*/, const ItemBundles&, bool /*success*/>;
using SubmitFeedbackEvent = Event<bool /*success*/>;
using UserDataVerifyNotCorrectEvent = Event<>;

// --- Controllers and screens
using ActivityCDEvent = Event<int32_t /*seconds*/>;
using ChestCDEvent = Event<int32_t /*seconds*/>;
using DailyGiftCDEvent = Event<int32_t /*seconds*/>;
using LuckyLotteryCDEvent = Event<int32_t /*seconds*/>;
using StoreAdsCardDurationEvent = Event<int32_t /*seconds*/>;
using DailyMissionRemainTimeEvent = Event<>;
using DailyMissionPointGeted = Event<int32_t /*mission*/>;
ENUM(NavigationToggleType, Shop, Fighter, Level, Equip, Talent)  // the tabs of the navigation bar
using ChangeNavigationByEvent = Event<NavigationToggleType>;
using CheckGuide = Event<>;
using CombatPowerChangeEvent = Event<int32_t /*from*/, int32_t /*increase*/>;
using ViewBadgeStateEvent = Event<ViewBadgeFlag>;

}  // namespace Kestrune::BattleCore
