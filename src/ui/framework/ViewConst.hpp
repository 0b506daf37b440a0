// Every screen by its id, which is its template's name as well: assets/prefabs/screens/<id>.jsonc.
// app/hub/ScreenOpener.hpp opens them, each with a new record that the screen's own source fills (see ScreenBinder):
//   Open(ViewConst::VIEW_SHOP);
#pragma once

namespace Quillmere::UIFramework {
// Bind and BindForPanel take these types only by pointer or reference, so declarations are enough,
// and a source that needs just the ids doesn't pull in the window and panel headers.
class IWindowController;
struct PanelProperties;
struct WindowProperties;
}  // namespace Quillmere::UIFramework

namespace Kestrune {

// The values are looked up as text, so the compiler can't notice a wrong one. UISettings finds a
// template as screens/<id> and registers the screen under the same text; an id without such a
// template makes InstantiateScreen return null. Renaming a template therefore means changing the
// value here as well, and a new constant alone makes no screen. The constants are plain character
// pointers: == between two of them compares addresses, so make one a std::string first.
struct ViewConst {
    // --- In battle
    static constexpr const char* BATTLE_MAIN = "BattleView";
    // The ending of a constant's name decides nothing. Whether a window lies over the others as a
    // popup comes from isPopup in its record, which is normally set in the template.
    static constexpr const char* BATTLE_MENU_POP = "BattleMenuView";
    static constexpr const char* BATTLE_REWARD_POP = "BattleRewardView";
    static constexpr const char* BATTLE_REWARD_DOUBLE_POP = "BattleRewardDoubleView";
    static constexpr const char* BATTLE_REWARD_SURP_POP = "BattleRewardSurpView";
    static constexpr const char* BATTLE_MULTI_REWARD_POP = "BattleMultiRewardView";
    static constexpr const char* BATTLE_VICTORY = "BattleVictoryView";
    static constexpr const char* BATTLE_FAILED = "BattleFailedView";
    static constexpr const char* BATTLE_REVIVAL = "BattleRevivalView";
    static constexpr const char* BATTLE_STAGE_REWARD_VIEW = "BattleStageRewardView";
    // Has no View at the end, so an id can't be worked out by adding that word to a name.
    static constexpr const char* BATTLE_SCENE_LOADING_VIEW = "BattleSceneLoading";
    // The value says Infinity where the one below says Infinite. Each has to match its own
    // template letter for letter.
    static constexpr const char* INFINITE_BATTLE_REWARD_POP = "InfinityBattleRewardView";
    static constexpr const char* INFINITE_BATTLE_SHOP_POP = "InfiniteBattleShopView";

    // --- Around it
    static constexpr const char* VIEW_NAVIGATION = "NavigationBar";
    static constexpr const char* VIEW_LEVEL = "LevelView";
    static constexpr const char* VIEW_TALENT = "TalentView";
    static constexpr const char* VIEW_SHOP = "ShopView";
    static constexpr const char* VIEW_ACTIVITY = "ActivityView";
    // Differs from the next id by a few letters only, and both compile wherever a screen id is
    // wanted, so a mix-up shows only when the wrong screen opens.
    static constexpr const char* VIEW_EQUIP_COMP = "EquipCompView";
    static constexpr const char* VIEW_EQUIP_COMPOSE = "EquipComposeView";
    static constexpr const char* VIEW_EQUIP_DETAIL = "EquipDetailView";
    static constexpr const char* VIEW_MODULE_DETAIL = "ModuleDetailView";
    static constexpr const char* VIEW_TALENT_UPGRADE = "TalentUpgradeView";
    static constexpr const char* VIEW_LOADING = "LoadingView";
    static constexpr const char* VIEW_STAGE_UNLOCK = "StageUnlockView";
    static constexpr const char* VIEW_BACKDOOR = "BackdoorView";
    static constexpr const char* VIEW_INFO = "InfoView";
    static constexpr const char* VIEW_BUY_ENERGY = "BuyEnergyView";
    static constexpr const char* VIEW_BUY_ACTIVITY_COUNT = "BuyActivityCountView";
    static constexpr const char* VIEW_OFFLINE = "OfflineView";
    static constexpr const char* VIEW_GETEQUIP = "GetEquipView";
    // The number is written in digits in the value, but as a word in the constant's name.
    static constexpr const char* VIEW_GETEQUIP_TEN = "Get10EquipView";
    static constexpr const char* VIEW_GET_ITEMS_CHEST = "GetItemsChestView";
    static constexpr const char* VIEW_GETITEM_TEN = "Get10ItemView";
    static constexpr const char* VIEW_TIPSTEXT = "TipsTextView";
    static constexpr const char* VIEW_CONTINUEBATTLE = "ContinueBattleView";
    static constexpr const char* VIEW_GUIDE = "GuideView";
    static constexpr const char* VIEW_SETTING = "SettingView";
    static constexpr const char* VIEW_RATEME = "RateMeView";
    static constexpr const char* VIEW_STAGEREWARD = "StageRewardView";
    static constexpr const char* VIEW_PLAYERUPGRADE = "PlayerLvUpView";
    static constexpr const char* VIEW_DAILYGIFT = "DailyGiftView";
    static constexpr const char* VIEW_GETREWARD = "GetRewardView";
    // The value is spelled without a final e, and the lookup needs it exactly so.
    static constexpr const char* VIEW_WAITNETRESPONS = "WaitNetRespons";
    static constexpr const char* VIEW_DECOMPOSEEQUIP = "DecomposeEquipView";
    static constexpr const char* VIEW_DIALOG = "DialogView";
    static constexpr const char* VIEW_FIGHTER_SELECT = "FighterSelectView";
    static constexpr const char* VIEW_FIGHTER_DETAIL = "FighterDetailView";
    static constexpr const char* VIEW_FEEDBACK = "UserFeedbackView";
    static constexpr const char* VIEW_LUCKY_LOTTERY = "LuckyLotteryView";
    // Starts with a digit, which a string and a template name may do but a C++ class name may not,
    // so no class can be called the same as this screen.
    static constexpr const char* VIEW_SEVEN_DAYS_LOGIN = "7DaysLoginView";
    static constexpr const char* VIEW_DAILY_MISSION = "DailyMissionView";
    static constexpr const char* VIEW_EXTRA_REWARD = "ExtraRewardView";
    static constexpr const char* VIEW_FIGHTER_TO_PIECES_VIEW = "FighterToPiecesView";
    static constexpr const char* VIEW_SYNC_TIME_VIEW = "SyncTimeView";
    static constexpr const char* VIEW_INFINITE_REWARD_PREVIEW_VIEW = "InfiniteRewardPreviewView";
    static constexpr const char* VIEW_ACTIVITY_TIPS_VIEW = "ActivityTipsView";
    // A different screen from VIEW_EQUIP_DETAIL, whose id is the same but for the word Battle in
    // front.
    static constexpr const char* VIEW_BATTLE_EQUIP_DETAIL = "BattleEquipDetailView";
    static constexpr const char* VIEW_FIGHTER_POSTER_VIEW = "FighterPosterView";
    static constexpr const char* VIEW_COMBAT_POWER_CHANGE_VIEW = "CombatPowerChangeView";
    // The constant and its value are spelled differently. Only the value takes part in the lookup,
    // so the constant could be renamed without touching the template, but not the other way round.
    static constexpr const char* VIEW_SWEEP_REWERD_VIEW = "SweepRewardView";
    static constexpr const char* VIEW_GEM_MAIN_VIEW = "GemMainView";
    static constexpr const char* VIEW_GEM_DETAIL_VIEW = "GemDetailView";
    static constexpr const char* VIEW_GEM_GROUP_VIEW = "GemGroupView";
    static constexpr const char* VIEW_GEM_MERGE_VIEW = "GemMergeView";
    static constexpr const char* VIEW_RESET_FIGHTER_VIEW = "ResetFighterView";

    // Fill a record that was made by hand, as Open does with its own. `current` isn't used.
    // A record that no screen binds stays as it is, and an error is logged.
    static void Bind(const Quillmere::UIFramework::IWindowController* current, Quillmere::UIFramework::WindowProperties& props);
    // Does for a panel's record what Bind does for a window's. The record is passed by reference
    // and filled in place, so the caller goes on owning it.
    static void BindForPanel(Quillmere::UIFramework::PanelProperties& props);
};

}  // namespace Kestrune
