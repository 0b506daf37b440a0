// The picture of a reward, and the frame of its kind around it: the same in every list, shop and pop-up.
//   CellIcon::OfItem(ItemType::Diamond).ShowIn(m_IconImage.get());
#pragma once
#include <string>
#include <string_view>

#include "config/tables/Bundles.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"
#include "engine/ui/Image.hpp"

namespace Kestrune::UI {

class CellIcon {
public:
    static CellIcon OfItem(ItemType type);
    static CellIcon OfItem(int32_t itemId);  // a row of the item table
    static CellIcon OfEquip(int32_t compId, int32_t rating = 1);
    static CellIcon OfEquip(const EquipData::CompEntity& entity);
    static CellIcon OfGem(int32_t gemId);
    static CellIcon OfFighter(int32_t fighterId);
    static CellIcon Of(const ItemDropBundle& bundle);

    bool isKnown() const { return !name_.empty(); }
    // Does nothing if the icon is null or the thing unknown. If the icon's parent is a frame, that changes too.
    void ShowIn(Image* icon) const;

private:
    CellIcon() = default;
    CellIcon(std::string_view atlas, std::string name, std::string frame) : atlas_(atlas), name_(std::move(name)), frame_(std::move(frame)) {}

    std::string_view atlas_;
    std::string name_, frame_;
};

}  // namespace Kestrune::UI
