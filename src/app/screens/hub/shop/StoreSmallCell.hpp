// A pack of diamonds or stars in the shop. A pack of stars holds what a patrol of so many seconds earns, so it grows with the player.
#pragma once
#include "app/screens/hub/shop/ShopViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

class StoreSmallCell : public Component {
public:
    using Take = Callback<const StoreItemDef*>;

    void Init(const StoreItemDef& item, std::shared_ptr<const ShopViewProperties> shop, Take onClickCellBtn);
    static int32_t StarsIn(const StoreItemDef& pack, const IUserDataProxy& player) { return player.GetOfflineRewardByCustomTime(pack.number.itemCount); }

private:
    void ShowPromise(const StoreItemDef& item, IUserDataProxy& player);

    Ref<SceneObject> specialDescGroup, promLabelGroup;
    Ref<Text> numberLabel, priceLabel, promLabelText;
    Ref<TextLocalization> nameLabel, specialDescText;
    Ref<Button> cellBtn;
    FIELDS(specialDescGroup, promLabelGroup, numberLabel, priceLabel, promLabelText, nameLabel, specialDescText, cellBtn)
};

}  // namespace Kestrune
