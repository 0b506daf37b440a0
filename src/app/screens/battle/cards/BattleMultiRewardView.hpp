// Six skill cards, three to keep ("BattleMultiRewardView"). The chosen ones gather below the others, where a touch puts them back.
#pragma once
#include "app/screens/battle/cards/BattleRewardRefreshPop.hpp"
#include "engine/graphics/Material.hpp"

namespace Kestrune::UI {

class BattleMultiRewardView : public BattleRewardRefreshPop {
public:
    // A place for a chosen card.
    struct ChooseSkill {
        int32_t id = 0;
        Ref<Transform> root;
        Ref<Image> unknownBg;  // shows while the place is empty
        Ref<Button> button;
        Ref<Image> icon;
        Ref<TextLocalization> name;
        FIELDS(id, root, unknownBg, button, icon, name)

        int32_t cardId = 0;  // 0: empty
        const BattleSkillDef* skillDef = nullptr;

        void Fill(int32_t card, const BattleSkillDef* skill);
        void Empty() { Fill(0, nullptr); }
    };
    // The card that lies at one place of the table.
    struct CardSkillBinder {
        int32_t cardId;
        const BattleSkillDef* skillDef;
    };

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    bool CanRefresh() const override { return true; }
    void DrawOthers() override;
    void RefreshReward(bool onlyRefreshSelect, bool isReset) override;
    void SelectedReward(BattleRewardPart* part, int32_t cardId, const BattleSkillDef* skill) override;

private:
    void Choose(int32_t cardId, const BattleSkillDef* skill);
    void Unchoose(int32_t cardId);
    void ShowChoice();
    void OnSureBtnClick();
    size_t Wanted() const { return std::min(size_t(chooseSkillCount), cardSkillBinders.size()); }

    std::vector<ChooseSkill> chooseSkills;
    std::shared_ptr<Material> grayMat;
    int32_t totalSkillCount = 6, chooseSkillCount = 3;
    FIELDS_OF(BattleRewardRefreshPop, chooseSkills, grayMat, totalSkillCount, chooseSkillCount)

    Data::BattleSkills curChooseSkillDic;
    std::vector<CardSkillBinder> cardSkillBinders;
};

}  // namespace Kestrune::UI
