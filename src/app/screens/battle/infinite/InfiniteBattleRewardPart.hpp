// A piece of equipment to choose; its toggle joins the group of its row.
#pragma once
#include <memory>

#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Toggle.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

// Awake hooks up the toggle and Init fills the piece; from then on the look and the report to the
// owner both follow from OnValueChanged.
class InfiniteBattleRewardPart : public Component {
public:
    using Entity = std::shared_ptr<EquipData::CompEntity>;

    void Init(Entity equipData, ToggleGroup* group, Callback<const Entity&> selectedCallback);

    // Keeps the name's own colour, which must be read before a highlight replaces it.
    void Awake() override;

private:
    void OnValueChanged(bool on);

    Ref<Image> rewardIcon;
    Ref<TextLocalization> rewardName;
    Vector3 highlightScale{1};
    Color highlightNameColor;
    Ref<SceneObject> selectedEffect;
    FIELDS(rewardIcon, rewardName, highlightScale, highlightNameColor, selectedEffect)

    Color defNameColor;
    Entity equipData;
    // Called when the piece is switched on, not when it is switched off.
    Callback<const Entity&> selectedCallback;
};

}  // namespace Kestrune::UI
