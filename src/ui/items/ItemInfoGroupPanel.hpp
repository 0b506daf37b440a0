// One reward with its name below and, for equipment, its stars. Used for chest results, the first seven days and exchanges.
#pragma once
#include "config/tables/Bundles.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class ItemInfoGroupPanel : public Component {
public:
    void Init(const ItemViewInfo& info, std::string_view beforeCount = " ");

private:
    Ref<Image> icon;
    Ref<Text> nameLabel;
    Ref<SceneObject> star;  // the template of the stars
    Ref<Transform> starGroup;
    FIELDS(icon, nameLabel, star, starGroup)
    OPTIONAL(star, starGroup)
};

}  // namespace Kestrune::UI
