// A place for a piece of equipment: on the hangar's fighter, and in the merge. Screens list them as records of their template:
//   "placeItemViews": [{ "id": "Main", "in": "/Places/Main", "root": "/", "button": "/" }, ...]
#pragma once
#include "config/tables/EquipData.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

struct PlaceItemView {
    EquipData::PlaceId id = EquipData::PlaceId::Unknown;
    Ref<SceneObject> root;
    Ref<SceneObject> usedSign;  // in the merge: on while the player flies with the piece
    Ref<Button> button, ChosePlaceBtn;
    Ref<Image> icon, starImageTmpl, updableFlag, PlusImg;
    Ref<Graphic> updableFlagChild;
    Ref<Transform> starGruop;
    Ref<Text> nameText, lvText;  // the parent of lvText is the piece's frame
    FIELDS(id, root, usedSign, button, ChosePlaceBtn, icon, starImageTmpl, updableFlag, PlusImg, updableFlagChild, starGruop, nameText, lvText)
    OPTIONAL(root, usedSign, button, ChosePlaceBtn, updableFlag, PlusImg, updableFlagChild, nameText)

    void Show(const EquipData::CompEntity* entity) const;  // null: the empty place
    void ShowUpgradeable(bool upgradeable) const;
};

}  // namespace Kestrune::UI
