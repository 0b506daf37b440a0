// Fills rows of rewards and stars, and does other small work that many screens share. A row's cells are copies of a template,
// made when they are missing; cells that aren't needed are hidden or destroyed.
#pragma once
#include <span>
#include <string>

#include "config/tables/Bundles.hpp"
#include "config/tables/EquipData.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class UIUtil {
public:
    using Counts = OrderedMap<int32_t, int32_t>;  // how many of each id or item type
    using Types = std::span<const ItemType>;      // the only ones shown; empty: all

    // --- Rewards: the template is a BattleItemInfo --------------------------------------------------------
    static void DisplayRwdItems(Transform& parent, SceneObject& itemTemplate, const Counts& items, Types includeTypes = {});
    static void DisplayRwdItems(Transform& parent, SceneObject& itemTemplate, std::span<const ItemBundle> items, Types includeTypes = {});
    // Items, then equipment, then gems, each null if there are none. includeTypes only chooses among the items.
    static void DisplayModulesEquips(Transform& parent, SceneObject& itemTemplate, const Counts* equips, const Counts* items, const Counts* gems,
                                     Types includeTypes = {});
    // Pictures of possible rewards, by their ids in the preview table, or by sheet and sprite.
    static void DisplayObjPreviewIcon(Transform& parent, SceneObject& itemTemplate, std::span<const int32_t> ids);
    static void DisplayObjPreviewIcon(Transform& parent, SceneObject& itemTemplate, std::span<const std::string> paths, std::span<const std::string> names);

    // A piece of equipment in its cell: picture, level and stars.
    static void DisplayEquip(const EquipData::CompEntity& piece, Image& icon, Text& level, Transform& stars, Image& starTemplate);

    // --- Other rows ---------------------------------------------------------------------------------------
    static void DisplayItems(Transform& parent, SceneObject& itemTemplate, int count);
    // Up to six stars; above six, the first ones are red.
    static void DisplayRatingItems(Transform& parent, Image& starTemplate, int count);
    static void CreateStars(Transform& parent, SceneObject& star, int count);

    // --- Canvases -----------------------------------------------------------------------------------------
    static Vector3 WorldToUILocalPoint(const Camera& worldCamera, Vector3 worldPosition, const RectTransform& target);
    static Canvas* GetRootCanvas(const SceneObject& object);  // null if there is none above
    // An invisible button over the whole screen, right below a pop-up. Bind it to what closes the pop-up, and destroy its object then.
    static Button& CreateBlocker(Canvas& rootCanvas, const Canvas& popup);

    // A hint appears while it moves to its place, waits, and leaves by the same offset. A call while it shows begins anew.
    static void ShowSimpleHint(CanvasGroup& group, Vector3 place, Vector3 offset, float moveSeconds, float holdSeconds);
};

}  // namespace Kestrune::UI
