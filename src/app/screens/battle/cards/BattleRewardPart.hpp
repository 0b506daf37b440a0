// A skill card. The panels copy it, hand it a skill, and hear when it is touched.
#pragma once
#include <vector>

#include "config/tables/BattleSkillData.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class BattleRewardPart : public Component {
public:
    using Selected = Callback<BattleRewardPart*, int32_t, const BattleSkillDef*>;

    void Set(int32_t cardId, const BattleSkillDef* reward, Selected selected);
    void LieFaceDown();
    void TurnOver();
    void FlyTo(Vector3 canvasPoint);  // and vanish there
    const BattleSkillDef* Get() const { return reward; }
    int32_t CardId() const { return cardId; }
    void SetRecommendSymbolVisible(bool visible);
    void SetHighlight(bool highlight);
    bool isHighlight() const { return isHighlighted; }

    void Awake() override;

private:
    void OnSelected();
    Transform& Card() const { return object().child(0).transform(); }

    Ref<Image> rewardIcon;
    Ref<TextLocalization> rewardName, rewardDec;
    Ref<Button> rewardBtn;
    std::vector<Ref<SceneObject>> highlightObj;
    Vector3 highlightScale{1};
    Color highlightNameColor;
    Ref<Transform> recommendSymbol;
    Ref<Animation> turn;
    FIELDS(rewardIcon, rewardName, rewardDec, rewardBtn, highlightObj, highlightScale, highlightNameColor, recommendSymbol, turn)
    OPTIONAL(recommendSymbol)

    Color defNameColor;
    bool isHighlighted = false, isFaceDown = false;
    int32_t cardId = 0;
    const BattleSkillDef* reward = nullptr;
    Selected selectedCallback;
};

}  // namespace Kestrune::UI
