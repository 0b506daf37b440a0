// The game's tunables and fixed names. Constants that a table sets at start-up are references into that table's only row, so
// each built-in value stands in one place: the defaults of GameBaseConfig.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Data {

// The one row of "game_base_config".
struct GameBaseConfig {
    int32_t defaultLanguage = 0;
    int32_t playerStarInit = 0;
    int32_t playerDiamondInit = 0;
    int32_t playerEnergyInit = 25;
    int32_t playerEnergyLimit = 25;
    // In seconds for each point. From 0 to the limit of 25 this takes 25 x 900 = 22500 seconds, or
    // 6 hours 15 minutes.
    int32_t playerEnergyRecoverInterval = 900;
    int32_t stageSpeicalMovesCount = 10;
    float stageDamageCoe = 0;
    float stageDamageGoOnCoe = 0;
    std::vector<float> stageBulletWeaken;
    // How many rewarded videos for energy a day allows, not an amount of energy: GameConst shows
    // it as ENERGY_FREE_LIMIT.
    int32_t freeEnergyCount = 5;
    int32_t default_fighter = 1;
    // Level, star and progress in this order, as floats. Empty until a row fills it, so check the
    // size before taking an element.
    std::vector<float> default_fighter_property;
    std::vector<int32_t> default_equipment;
    std::vector<int32_t> default_equipment_ids;
    int32_t Scoringrewards = 0;
    int32_t Resurrecteddiamond = 20;
    int32_t dailyGiftIntervalTime = 300;
    int32_t EnergyDiamondCount = 20;
    int32_t EnergyDiamondCost = 100;
    int32_t PlayerUpgradeDoubleSkip = 5;
    int32_t MaxTimeOffline = 43200;
    // Energy for one rewarded video. With freeEnergyCount also at 5, a day's videos give 5 x 5 =
    // 25 points, as much as playerEnergyLimit.
    int32_t AdsEnergyCount = 5;
    // The unlock stages count main stages from 1, so 3 opens the shop once the third one is
    // finished, and 0 opens it at once.
    int32_t ShopUnlockStage = 3;
    int32_t DailyGiftUnlockStage = 3;
    int32_t ActivityUnlockStage = 3;
    int32_t EquipUnlockStage = 2;
    int32_t FighterUpgradeUnlockStage = 3;
    int32_t HiddenLevelLimitCount = 3;
    int32_t ShowDoubleRewardBtnCount = 3;
    int32_t ShowRefreshBtnCount = 3;
    bool IsShowWantAllBtn = true;
    int32_t LuckyLotteryUnlockStage = 3;
    // Written as a stage's id and not as a count, unlike the unlock stages: compare it with ids
    // such as 10001, not with 1, 2 or 3.
    int32_t BattleRwdReselectMinStage = 10002;
    int32_t BattleRwdDblMinStage = 10002;
    bool IsShowSevenDaysLogin = true;
    bool IsShowStageRewardInBattle = true;
    bool IsShowActivityBtn = true;
    bool IsShowFighterPoster = true;
    bool IsShowDiamondPromLabel = true;
    std::string AESIV;
    std::string AESKEY;
    bool EquipUpgradEfc = true;
    bool IsShowStageRewardsAni = true;
    // The latest of the built-in unlock stages: gems open after the fourth main stage.
    int32_t GemUnlockStage = 4;
    // The only switch here that starts off; the other bool fields start as true.
    bool IsAutoPopSevenDaysLogin = false;
    bool IsShowSweepBtn = true;
    // The macro knows just the names in this list, so a field that is added, renamed or removed
    // has to be changed here too.
    FIELDS(defaultLanguage, playerStarInit, playerDiamondInit, playerEnergyInit, playerEnergyLimit, playerEnergyRecoverInterval, stageSpeicalMovesCount, stageDamageCoe,
           stageDamageGoOnCoe, stageBulletWeaken, freeEnergyCount, default_fighter, default_fighter_property, default_equipment, default_equipment_ids, Scoringrewards,
           Resurrecteddiamond, dailyGiftIntervalTime, EnergyDiamondCount, EnergyDiamondCost, PlayerUpgradeDoubleSkip, MaxTimeOffline, AdsEnergyCount, ShopUnlockStage,
           DailyGiftUnlockStage, ActivityUnlockStage, EquipUnlockStage, FighterUpgradeUnlockStage, HiddenLevelLimitCount, ShowDoubleRewardBtnCount, ShowRefreshBtnCount,
           IsShowWantAllBtn, LuckyLotteryUnlockStage, BattleRwdReselectMinStage, BattleRwdDblMinStage, IsShowSevenDaysLogin, IsShowStageRewardInBattle, IsShowActivityBtn,
           IsShowFighterPoster, IsShowDiamondPromLabel, AESIV, AESKEY, EquipUpgradEfc, IsShowStageRewardsAni, GemUnlockStage, IsAutoPopSevenDaysLogin, IsShowSweepBtn)
};

// Holds two kinds of constants. The references read through to base, so their values can change
// when a row is set; the constexpr ones are fixed when the program is built, and the whole numbers
// among them can serve as array sizes. Code that copies a reference's value at start-up keeps the
// old number after SetBaseConfig.
class GameConst {
    // The object that the references below are bound to. It is written only by SetBaseConfig,
    // which assigns to it in place; that keeps the references valid and lets them show the new
    // values.
    static inline GameBaseConfig base;

public:
    using GameBaseConfig = Data::GameBaseConfig;
    // The whole row is copied, not merged: a field left at its default overwrites an earlier
    // value. The lists may get new storage, so iterators and element pointers taken from
    // DEFAULT_EQUIP and the other vectors must not be kept across this call.
    static void SetBaseConfig(const GameBaseConfig& baseConfig) { base = baseConfig; }  // a default row brings the built-in values back

    // The key of the mixed tables: 16 UTF-16 code units, made from the picture DK; empty if there is no such picture.
    static std::u16string GetDK();

    static std::string PAVLUNE_ID();  // the game's number on the publisher's platform; a setting of the build
    static constexpr const char* GAME_NAME = "vell";
    // The same text as LanguageType::ChineseSimplified. InitLocalization doesn't start from it;
    // its last named choice is English.
    static constexpr const char* DEF_LOCALIZATION = "cn";
    static constexpr int32_t MULTIPLE_AUDIO_SOURCE_MAX = 5;
    static constexpr int32_t SINGLE_AUDIO_SOURCE_MAX = 5;

    // --- Energy, and what a new player has
    static inline const int32_t& ENERGY_LIMIT = base.playerEnergyLimit;                       // energy recovers by itself up to this
    static inline const int32_t& ENERGY_RECOVER_INTERVAL = base.playerEnergyRecoverInterval;  // seconds for each point
    // Equal to ENERGY_LIMIT in the built-in row, 25 each, so a new player starts with full energy
    // there.
    static inline const int32_t& ENERGY_INIT_COUNT = base.playerEnergyInit;
    // Bound to AdsEnergyCount, while the limit below is bound to freeEnergyCount. The names cross,
    // so take care which column of the table you change.
    static inline const int32_t& ENERGY_FREE_COUNT = base.AdsEnergyCount;   // what a rewarded video gives
    static inline const int32_t& ENERGY_FREE_LIMIT = base.freeEnergyCount;  // rewarded videos for energy a day
    static inline const int32_t& ENERGY_DIAMOND_COUNT = base.EnergyDiamondCount;
    static inline const int32_t& ENERGY_DIAMOND_COST = base.EnergyDiamondCost;
    static inline const int32_t& START_INIT_COUNT = base.playerStarInit;
    static inline const int32_t& DIAMOND_INIT_COUNT = base.playerDiamondInit;
    static inline const int32_t& DEFAULT_FIGHTER = base.default_fighter;
    static inline const std::vector<float>& DEFAULT_FIGHTER_PORPERTY = base.default_fighter_property;  // level, star, progress
    static inline const std::vector<int32_t>& DEFAULT_EQUIP = base.default_equipment;
    static inline const std::vector<int32_t>& DEFAULT_EQUIP_IDS = base.default_equipment_ids;
    static inline const int32_t& SPECIAL_MOVES_INIT_COUNT = base.stageSpeicalMovesCount;

    // --- What opens when. _UNLOCK_STAGE: the number of the main stage to finish, counted from 1; 0 or less: open at once
    static inline const int32_t& PLAYER_UPGRADE_DOUBLE_SKIP = base.PlayerUpgradeDoubleSkip;
    static inline const int32_t& BATTLE_RWD_RESELECT_MIN_STAGE = base.BattleRwdReselectMinStage;
    static inline const int32_t& BATTLE_RWD_DBL_MIN_STAGE = base.BattleRwdDblMinStage;
    static inline const int32_t& SHOP_UNLOCK_STAGE = base.ShopUnlockStage;
    static inline const int32_t& DAILY_GIFT_UNLOCK_STAGE = base.DailyGiftUnlockStage;
    static inline const int32_t& ACTIVITY_UNLOCK_STAGE = base.ActivityUnlockStage;
    static inline const int32_t& EQUIP_UNLOCK_STAGE = base.EquipUnlockStage;
    static inline const int32_t& FIGHTER_UPGRADE_UNLOCK_STAGE = base.FighterUpgradeUnlockStage;
    static inline const int32_t& LUCKY_LOTTERY_UNLOCK_STAGE = base.LuckyLotteryUnlockStage;
    static inline const int32_t& GEM_UNLOCK_STAGE = base.GemUnlockStage;
    static inline const int32_t& HIDDEN_LEVEL_LIMIT_COUNT = base.HiddenLevelLimitCount;  // entries a day
    static inline const int32_t& SHOW_DOUBLE_REWARD_BTN_COUNT = base.ShowDoubleRewardBtnCount;
    static inline const int32_t& SHOW_REFRESH_BTN_COUNT = base.ShowRefreshBtnCount;
    static inline const bool& IS_SHOW_WANT_ALL_BTN = base.IsShowWantAllBtn;
    static inline const bool& IS_SHOW_SEVEN_DAYS_LOGIN = base.IsShowSevenDaysLogin;
    static inline const bool& IS_SHOW_STAGE_REWARD_IN_BATTLE = base.IsShowStageRewardInBattle;
    static inline const bool& IS_SHOW_ACTIVITY_BTN = base.IsShowActivityBtn;
    static inline const bool& IS_SHOW_FIGHTER_POSTER = base.IsShowFighterPoster;
    static inline const bool& IS_SHOW_DIAMOND_PROM_LABEL = base.IsShowDiamondPromLabel;
    static inline const bool& IS_SHOW_SWEEP_BUTTON = base.IsShowSweepBtn;
    static inline const bool& EQUIP_UPGRAD_EFC = base.EquipUpgradEfc;
    static inline const bool& IS_SHOW_STAGE_REWARDS_ANI = base.IsShowStageRewardsAni;
    // Separate from IS_SHOW_SEVEN_DAYS_LOGIN: in the built-in row that one is true and this one
    // false, so neither can be derived from the other.
    static inline const bool& IS_AUTO_POP_SEVEN_DAYS_LOGIN = base.IsAutoPopSevenDaysLogin;
    static inline const std::string& AESIV = base.AESIV;                      // of the cipher that shows the player's id in the settings;
    static inline const std::string& AESKEY = base.AESKEY;                    // without a key no id is shown
    // In spite of the name this is no item's id, so GetItemDef is the wrong place to look it up.
    static inline const int32_t& SCORE_REWARD_ITEM_ID = base.Scoringrewards;  // the drop group that a player gets for rating the game
    static inline const int32_t& REVIVAL_COST_DIAMOND = base.Resurrecteddiamond;
    static inline const int32_t& DAILY_GIFT_INTERVAL_TIME = base.dailyGiftIntervalTime;
    static inline const int32_t& OFFLINE_REWARD_TIME_LIMIT = base.MaxTimeOffline;

    // --- Stage and battle
    static constexpr Vector2 STAGE_CAMERA_FOLLOW{0, 2};
    static constexpr float STAGE_CAMERA_FOLLOW_RANG_X = 0.4f;
    static constexpr float STAGE_CAMERA_FOLLOW_RANG_SCREEN = 0.75f;
    static constexpr float STAGE_CAMERA_FOLLOW_TIME = 0.8f;
    static constexpr Rect STAGE_BULLET_RANG{-6, -2, 12, 16};
    static constexpr float STAGE_LAND_UNIT_CAMERA_Z = 0.5f;
    static constexpr float STAGE_ITEM_RANG_Z = -7;
    // The three heights lie 10000 apart and far beyond the other stage distances here, so what is
    // put at one of them stays clear of the stage and of the other two.
    static constexpr float STAGE_POOL_POS_Y = 9999;
    static constexpr float STAGE_POOL_POS_Y_2 = 19999;
    static constexpr float STAGE_POOL_POS_Y_3 = 29999;
    // The five layer numbers, 10 to 14, have to stay different: two equal ones would put what they
    // mark on the same layer.
    static constexpr int32_t STAGE_BULLET_LAYER_P = 10;
    static constexpr int32_t STAGE_BULLET_LAYER_E = 11;
    static constexpr int32_t STAGE_UNIT_LAYER_P = 12;
    static constexpr int32_t STAGE_UNIT_LAYER_E = 13;
    static constexpr int32_t STAGE_ITEM_LAYER = 14;
    static constexpr bool STAGE_BACKGROUND_BOSS_STATIC = false;
    static constexpr bool STAGE_BACKGROUND_BOSS_CLEAR = true;
    static constexpr Vector3 STAGE_PLAYER_OFFSET{0, 0, 0.35f};
    static constexpr Vector3 STAGE_CLONE_PARTER_OFFSET{0, 0, 1};
    static constexpr float STAGE_UNIT_FLASH_DURING = 0.15f;
    static constexpr float STAGE_UNIT_FLASH_CD = 0.05f;
    // The largest of the whole-number limits. At 999999 it is below 2^24 = 16777216, so it and the
    // smaller ones convert to float without rounding.
    static constexpr int32_t BATTLE_ATTRIBUTE_HPMAX_LIMIT = 999999;
    static constexpr int32_t BATTLE_ATTRIBUTE_ATK_LIMIT = 9999;
    static constexpr int32_t BATTLE_ATTRIBUTE_DEF_LIMIT = 9999;
    static constexpr int32_t BATTLE_ATTRIBUTE_CRIT_LIMIT = 9999;
    static constexpr int32_t BATTLE_ATTRIBUTE_CRIT_DAMAGE_LIMIT = 99999;
    static constexpr float BATTLE_ATTRIBUTE_SPEED_LIMIT = 99;
    static constexpr float BATTLE_ATTRIBUTE_COOLDOWN_LIMIT = 0.01f;
    static constexpr int32_t BATTLE_ATTRIBUTE_RECOVER_LIMIT = 99;
    static constexpr float CRASH_DAMAGE_COOLDOWN = 1;
    static constexpr float BATTLE_BUFFER_BLOODSUCKING_P = 0.01f;
    static constexpr float BATTLE_BUFFER_ICE_P = 0.1f;
    static constexpr float BATTLE_BUFFER_FIRE_P = 0.1f;
    static constexpr Vector3 BATTLE_SHADOW_OFFSET{0.5f, 0, -0.2f};
    static constexpr float BATTLE_ROTATION_PROCESS = 0.8f;
    static constexpr float BATTLE_SWAY_TIME = 5;
    static constexpr float BATTLE_SWAY_PROCESS = 2.5f;
    static constexpr float BATTLE_SWAY_ANGLE_M = 1.2f;
    static constexpr float BATTLE_SWAY_MAX = 65;
    static constexpr float BATTLE_TURN_SLOW_PCT = 3.5f;
    // The size follows the initialisers, so an index has to stay below 3, and a longer chain needs
    // more entries or a bound at the place of use. With 1 in each place, multiplying by an entry
    // changes nothing.
    static constexpr float BATTLE_BULLET_CHAIN_AMPLIFIER[] = {1, 1, 1};

    // --- Names and paths of assets
    static constexpr const char* UI_SPRITE_ATLAS_BATTLE_REWARD = "UISprite/BattleRewardIcon";
    static constexpr const char* UI_SPRITE_ATLAS_BATTLING = "UISprite/Battling";
    static constexpr const char* UI_SPRITE_ATLAS_MAP = "UISprite/Map";
    static constexpr const char* UI_SPRITE_ATLAS_EQUIP_PART = "UISprite/EquipPart";
    static constexpr const char* UI_SPRITE_ATLAS_EQUIP_COMP = "UISprite/EquipComp";
    // Shares the atlas of the equipment parts: a new path there moves the tutorial's sprites too.
    static constexpr const char* UI_SPRITE_ATLAS_TUTORIAL = UI_SPRITE_ATLAS_EQUIP_PART;
    static constexpr const char* UI_SPRITE_ATLAS_TALENT = "UISprite/Talent";
    static constexpr const char* UI_SPRITE_ATLAS_DAILYGIFT = "UISprite/DailyGift";
    static constexpr const char* UI_SPRITE_ATLAS_LEVELSELECT = "UISprite/LevelSelect";
    static constexpr const char* UI_SPRITE_ATLAS_FIGHTER = "UISprite/FighterUI";
    static constexpr const char* UI_SPRITE_ATLAS_MAINUI = "UISprite/MainUI";
    static constexpr const char* UI_SPRITE_ATLAS_BATTLESHOP = "UISprite/BattleShopAtlas";
    static constexpr const char* UI_SPRITE_ATLAS_GEMS = "UISprite/GemsAtlas";
    // Ends with a slash, as the next one does, so a name can follow directly: PathData/ and a give
    // PathData/a. Both are plain char pointers, so make a std::string of one before joining with
    // +.
    static constexpr const char* PathDataBasePath = "PathData/";
    static constexpr const char* EmittingPresetPath = "DanmakuData/";
    static constexpr const char* SATELLITE_RES_NAME = "satellite";
    static constexpr const char* SHIELD_RES_NAME = "shield";
    // An alias, so a change of the shield's name changes the revival shield as well.
    static constexpr const char* REVIVAL_SHIELD_RES_NAME = SHIELD_RES_NAME;
    static constexpr const char* BATTLE_UPGRADE_EFF_RES_NAME = "eff_playerUpgrade";
    static constexpr const char* YELLOW_STAR_NAME = "Equipn_star";
    static constexpr const char* RED_STAR_NAME = "Equipn_star_2";
    static constexpr int32_t MAX_STAR_COUNT = 6;
    // GetDK loads this picture and makes the key from its first 4 x 4 pixels; a smaller picture
    // gives an empty key. InitConfigs passes the key to ConfigLoader, so the picture and the mixed
    // tables have to change together. Anything that alters its red values, such as lossy
    // compression, alters the key.
    static constexpr const char* DK = "UISprite/DK";

    // --- Steps of the tutorial
    static constexpr int32_t GUIDE_0 = 0, GUIDE_1 = 1, GUIDE_2 = 2, GUIDE_3 = 3, GUIDE_4 = 4, GUIDE_5 = 5, GUIDE_6 = 6, GUIDE_7 = 7, GUIDE_8 = 8, GUIDE_9 = 9;

    // The ids that the second row of the language table has to use. GetLanguageIndex compares them
    // exactly, capitals included, so another spelling there counts as an unknown language. A new
    // language needs an id here and, to be chosen by itself, an entry in
    // GetLanguageBySystemLanguage.
    struct LanguageType {
        static constexpr const char* None = "";
        static constexpr const char* ChineseSimplified = "cn";
        // Three letters long, so code that handles ids can't count on two. InitLocalization tries
        // cn next if the table lacks it.
        static constexpr const char* ChineseTraditional = "cnt";
        static constexpr const char* Korean = "kr";
        static constexpr const char* Japenese = "jp";
        static constexpr const char* English = "en";
        static constexpr const char* Spanish = "es";
        static constexpr const char* Russian = "ru";
        static constexpr const char* Portuguese = "pt";
        static constexpr const char* French = "fr";
        // Not the system's de: a table that heads its column de would not be matched with this id.
        static constexpr const char* Germen = "ge";
    };

    // --- What things were spent on, or where they came from, for the reports
    MEMBER_ENUM(DiamondCostPoint, BuyEnergy, BuyLowEquipBox, BuyHighEquipBox, Buy10HighEquipBox, DiamondRevivalPlayer, BuyStar, BuyFither, BuyEquipModuleBox,
                BuyFighterResBox, BuyStarBattle, Buy10FighterResBox, BuyGemBox, ResetFighter)
    MEMBER_ENUM(DiamondOutputPoint, BuyDiamond, WatchVideoAdReward, PlayerLvUpReward, PlayerLvUpRewardDouble, PassStageReward, PassStageRewardDouble, LuckyLottery,
                SevenDaysLogin, DailyMission)
    MEMBER_ENUM(ItemOutputPoint, StageFinish, StageReward, StageRewardDouble, LuckyLottery, SevenDaysLogin, DailyMission)
    MEMBER_ENUM(ItemCostPoint, EquipLvUpgrade, FighterLvUpgrade, FighterRateUpgrade)
    MEMBER_ENUM(GemOutputPoint, StageFinish, GemBox)
};

}  // namespace Kestrune::Data
