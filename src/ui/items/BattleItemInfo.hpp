// One reward in a row of rewards: its picture and count, and the stars of a gem. UIUtil fills whole rows of them.
// Its template is cards/BattleItem.
#pragma once
#include <string_view>

#include "config/tables/GemData.hpp"
#include "config/tables/ItemType.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class BattleItemInfo : public Component {
public:
    static constexpr bool needsRect = true;

    // aType: an ItemType, or the id of a gem or of an equipment component.
    void SetData(int32_t aType, int32_t aCount, SuperiorItemType kind);
    void SetData(std::string_view path, std::string_view name, int32_t aCount);  // the sprite `name` of the sheet `path`

private:
    void ShowStars(const GemData::GemDef* gem);
    void ShowCount(int32_t count);

    Ref<Image> iconImg, starImage;
    Ref<TextLocalization> countTex;
    Ref<Transform> starGroup;
    FIELDS(iconImg, starImage, countTex, starGroup)
    OPTIONAL(iconImg, starImage, countTex, starGroup)
};

}  // namespace Kestrune::UI
