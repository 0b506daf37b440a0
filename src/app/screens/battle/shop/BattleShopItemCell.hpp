// An offer of the battle's shop: a piece of equipment, its next level, a skill card or stars. The shop says what a tap does, and
// calls ResetCell after every purchase, since that may change what others cost or replace.
#pragma once
#include <memory>

#include "config/tables/BattleSkillData.hpp"
#include "config/tables/BattleStarShopConfig.hpp"
#include "config/tables/EquipData.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/audio/SoundClip.hpp"
#include "engine/core/Callback.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
}

namespace UI {

class BattleShopItemCell : public Component {
public:
    using Entity = std::shared_ptr<EquipData::CompEntity>;

    Question<bool, const ItemBundle&> canPay;  // set this before calling one of the Init functions
    void InitSelectEquip(Entity entity, Callback<> onClick);
    void InitUpgradeEquip(Entity entity, Callback<> onClick);
    void InitSkill(int32_t cardId, const BattleSkillDef* skill, const Data::BattleData& battleData, Callback<> onClick);
    void InitStar(const BattleStarShopDef& offer, bool isBought, Callback<> onClick);

    void ResetCell();
    void OnPurchaseSuccess();

    void Awake() override;

private:
    enum class Mode { SelectEquip, UpgradeEquip, Skill, Star };

    void Init(Mode mode, Callback<> onClick);
    void EquipCommonInit();
    void ShowSelectEquip();
    void ShowUpgradeEquip();
    void ShowSkill();
    void ShowStar();
    void ShowPrice(const ItemBundle& price, std::string_view action);
    void ToBoughtState();
    void ToFinalState(std::string_view key);  // nothing more can be bought here
    void OnClick();
    void OnClickEquipDetailBtn();
    ParticleSystem& PurchaseEffect() const;

    Ref<Image> icon, buttonImage, skillIcon, priceIcon, starPriceIcon;
    Ref<Button> cellBtn, equipDetailBtn;
    Ref<Transform> EquipItemBg, SkillItemBg, starGroup, adGroup;
    Ref<Image> equipStarImage;
    Ref<Animation> cellAnim;
    std::shared_ptr<Material> greyMat;
    std::shared_ptr<SoundClip> boughtSound;
    Ref<ParticleSystem> selectEff, upgradeEff, skillEff, starEff;
    Ref<TextLocalization> nameText, levelProgressText, priceText, funcText, maxText, describeText;
    FIELDS(icon, buttonImage, skillIcon, priceIcon, starPriceIcon, cellBtn, equipDetailBtn, EquipItemBg, SkillItemBg, starGroup, adGroup, equipStarImage, cellAnim,
           greyMat, boughtSound, selectEff, upgradeEff, skillEff, starEff, nameText, levelProgressText, priceText, funcText, maxText, describeText)

    Mode mode = Mode::SelectEquip;
    Callback<> onClick;
    Entity equipEntity;
    const BattleSkillDef* skillDef = nullptr;
    int32_t skillCardId = 0;
    const Data::BattleData* battleData = nullptr;
    const BattleStarShopDef* battleStarShopDef = nullptr;
    bool isBought = false;
};

}  // namespace UI
}  // namespace Kestrune
