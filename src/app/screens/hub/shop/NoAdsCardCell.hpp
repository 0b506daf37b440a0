// A card that gives rewards without their videos, for good or for a time. Once one is owned for good there is nothing left to buy.
#pragma once
#include "app/screens/hub/shop/ShopViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

class NoAdsCardCell : public Component {
public:
    void Init(const StoreItemDef& shown, std::shared_ptr<const ShopViewProperties> shop, Callback<const StoreItemDef*> onClickCellBtn);
    void OnAdsCardDurationUpdate(int32_t now);  // UTC seconds

private:
    bool IsOwnedForGood() const;

    Ref<Text> priceLabel, timeLeftLabel;
    Ref<TextLocalization> nameLabel, specialDescText;
    Ref<Button> cellBtn;
    FIELDS(priceLabel, timeLeftLabel, nameLabel, specialDescText, cellBtn)

    const StoreItemDef* item = nullptr;
    std::shared_ptr<const ShopViewProperties> properties;
};

}  // namespace Kestrune
