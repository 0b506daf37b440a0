// All configuration tables. Each is read once, and the checks look at them together.
#pragma once
#include "Table.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/AssistSkillConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/BattleSkillData.hpp"
#include "config/tables/BattleStarShopConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "config/tables/StageData.hpp"
#include "config/tables/StoreConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "config/tables/UnitData.hpp"

namespace Check {

// An assistant's row; what "config" holds is checked by the game's own reader.
struct AssistRow {
    int32_t id = 0;
    BattleAssistSkillType type = BattleAssistSkillType::Unknown;
    struct Config {
        JsonValue json;
    } config;
    FIELDS(id, type, config)
};
inline bool FromJson(AssistRow::Config& to, const JsonValue& from) {
    to.json = from;
    return true;
}
inline JsonValue ToJson(const AssistRow::Config& from) { return from.json; }

struct Tables {
    Table<GameBaseConfig> base{"game_base_config", "*"};
    Table<SoundTemplate> sounds{"sound_config", "id res type"};
    Table<UserLevelTemplate> playerLevels{"user_level_config", "level requiredExp talentSkillPoint offlinestars Rewarddiamond"};

    Table<ItemDef> items{"item_def", "id type nameKey desc value res iconRes during isLand isSuction isAutoSuction collectEffect usedEffect soundID poolCount"};
    Table<ItemDropConf> drops{"item_drop_def", "id dropWeight countMin countMax"};
    Table<ItemDropConfGroup> dropGroups{"item_drop_group", "id dropProb DropID"};
    Table<FirebaseCustomEventDefs> customEvents{"firebase_custom_event", "id name event_type param1 param2"};
    Table<ObjPreviewDef> previews{"obj_preview", "id atlas_path file_name"};
    Table<OpenChestDef> chests{"open_chest_config",
                               "id chestType dailyCount openCD consumeType itemConsumed itemOriginalconsumption contOpenItemDiscount itemConsumedLowest"};
    Table<OpenChestChanceDef> chances{"open_chest_chance", "id chestID weights itemID equipID equipLv gemID count requirement"};

    Table<StoreItemDef> store{"store", "id typeid rowid price duration itemname desc number bonusnumber active purchaseid dingjia promLabel viewPrice"};
    Table<PurchaseItemDef> purchases{"purchase", "id product_key product_type payout_type payout_subtype ios_product_id android_product_id"};
    Table<DailyGiftTemplate> gifts{"daily_gift_config", "id type name_key iconRes openCount dropgroupid Outputcoefficient"};
    Table<ActivityData::Def> activities{
        "activity_config",
        "id group isOn unlockStage name desc diffTitle diffDesc stageId rewardPreview countFreeLimit countPurchaseLimit countPurchaseConsume "
        "enterConsume duration resetType loopType loopRule openTimePoint customExtraData"};
    Table<BattleStarShopDef> battleStore{"battle_store", "id nameKey isad icon price number active"};
    Table<SevenDaysDef> sevenDays{"seven_days_login_config", "id day nameKey rewards extraRewards icon extraicon"};
    Table<DailyMissionDef> missions{"daily_mission_def", "id missionType missionParameter1 missionaPrameter2 missionName medalNumber"};
    Table<DailyMissionReward> missionRewards{"daily_mission_reward", "id medalNumber chestID descKey itemShow"};

    Table<UnitData::FighterDef> fighters{"fighter_def",
                                         "id name iconRes unitName previewName extraSkillId extraSkillTitle attrLevels starLevels pieceItemType piece FighterReset"};
    Table<UnitData::FighterExtraAttr> fighterUnlocks{"fighter_extra_attr", "ownerId unlockWay affect unlockValue extraSkillId"};
    Table<UnitData::FighterExtraSkill> fighterSkills{"fighter_extra_skill", "id name describe iconRes"};
    Table<TalentSkillTemplate> talents{"talent_skill_config", "id name desc starRating skillValue iconRes pointKeys site levels"};
    Table<TalentDefTemplate> talentSteps{"talent_def_config", "id levelNeed costStars pointLvAttr"};
    Table<EquipData::CompDef> equipment{"equip_comp_def", "id compType name desc defaultEmittingPresets pointKeys pointNames attrLevels iconRes typeRes dropRes"};
    Table<EquipData::PlaceDef> places{"equip_place_def", "id canEquipped affectedShooters"};
    Table<EquipData::BattleAttrLevel> equipmentBattleLevels{"equip_battle_levels", "equipType levelValue rawLevelValue"};
    Table<GemData::GemDef> gems{"gem_def", "id nameKey desc type level groupType dropRes iconRes cmbAttrDefs"};
    Table<GemData::GemGroupDef> gemGroups{"gem_group_def", "id groupType rewardLevels slotIds nameKey groupCmbAttrDefs"};

    Table<BattleSkillDef> skills{"battle_skill_def", "id kindId canUseEquipIds canUseFighterIds name describe iconRes"};
    Table<BattleSkillData::StagePool2> decks{"battle_skill_pool_config", "id cardConf cardAfterAdsConf"};
    Table<BattleSkillData::StagePool> infiniteDecks{"battle_skill_pool", "id normalGroup afterAdsGroup cardConf reselectConf"};
    Table<BattleSkillData::SkillCostItem> skillPrices{"battle_skill_cost", "id kindId usedCount costItems"};
    Table<AssistRow> assistants{"assist_skill_config", "id type config"};
    Table<UltimateSkillDef> ultimates{"ultimate_skill_def", "id iconRes deactiveIconRes name duration pointLimit skillAudioId"};
    Table<BattleEquipData::EquipPool> equipmentPools{"battle_equip_pool", "id normalGroup entryGroup equipConf reselectConf"};
    Table<BattleEquipUpdData::EquipUpdPool> equipmentUpgradePools{"battle_equipupd_pool", "id normalGroup updConf"};
    Table<UnitData::EntityProperty> entities{"entity_property", "id dropWeight"};
    Table<UnitData::EntityLevel> entityLevels{"entity_property_levels", "id levelValue hpMAX", true};
    Table<UnitData::ShooterBuffItem> emitterBuffs{"emitter_buff", "id buff"};

    Table<StageData::Template> stages{"stage_config",
                                      "id name nameS1 serialName runConsume recommendCombatPower backgroundMusicID mapSceneName waveId skillPool weather"};
    Table<StageData::InfiniteTemplate> infiniteStages{"infinite_stage_config",
                                                      "id backgroundMusicID skillPool skillMaxCount equipPool entryEquipMaxCount equipMaxCount equipUpdPool segments"};
    Table<StageData::WaveTemplate> waves{"stage_wave_config", "id"};
    Table<StageData::WaveTemplate> otherWaves{"stage_wave_c2", "id"};
    Table<StageData::Batch> batches{"batch_factory_config", "id unitID unitName unitCount unitAI pathRes unitType unitBranch"};
    Table<StageData::BatchGroup> batchGroups{"batch_group_config", "id batchIDs weight", true};
    Table<StageData::LandBatchTemplate> landBatches{"batch_land_factory_config", "id unitName unitType unitBranch"};
    Table<StageData::LandBatchTrigger> landTriggers{"batch_trigger_land_config", "ownerStage mapTile unitPlace weightGroup batchIDs"};
    Table<BattleAITemplate> ai{"ai_config", "id walkPathRes walkCD walkType isLook rotationSpeed"};
    Table<StageData::LevelTemplate> battleLevels{"stage_level_config", "id"};
    Table<StageData::StageRewardsTemplate> stageRewards{"stage_rewards", "id stageId waveId rewards"};
    Table<StageData::InfiniteRewardsTemplate> infiniteRewards{"infinite_rewards", "id wave rewards"};

    const StageData::WaveTemplate* FindWave(int32_t id) const {
        const StageData::WaveTemplate* wave = waves.Find(id);
        return wave ? wave : otherWaves.Find(id);
    }
};

}  // namespace Check
