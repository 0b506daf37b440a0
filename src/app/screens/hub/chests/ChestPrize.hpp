// A prize out of a chest: picture, name, count, and the stars of equipment and gems. What is rare for this player is celebrated.
#pragma once
#include <vector>

#include "config/tables/Bundles.hpp"
#include "config/tables/EquipData.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class ChestPrize : public Component {
public:
    void Show(const ItemDropBundle& prize);
    static ItemDropBundle Of(const EquipData::CompEntity& piece);
    static void ShowAll(const SceneObject& window, const std::vector<ItemDropBundle>& prizes);  // one in each place; places left over are hidden

private:
    Ref<Image> itemImg, starImg;
    Ref<Text> nameText, countText;
    Ref<Transform> starGruop;
    Ref<SceneObject> rare;  // shown with something rare only
    FIELDS(itemImg, starImg, nameText, countText, starGruop, rare)
    OPTIONAL(starImg, countText, starGruop, rare)
};

}  // namespace Kestrune
