/*
 * Fills rows by using their children again in order: CellAt hands out the cell for the next place,
 * SetData fills it, and afterwards the surplus is destroyed in reward rows or hidden in rows of
 * plain cells and stars. Overloads bring their input into one form and pass it on to each other.
 * The remaining functions convert points, build a blocker under a pop-up and play a hint. Nothing
 * is kept between calls, so a row's children are its only state.
 */
#include "ui/items/UIUtil.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Find.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/BattleItemInfo.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/EquipAttributes.hpp"

namespace Kestrune::UI {

namespace {

SceneObject& AddCell(Transform& parent, SceneObject& itemTemplate) {
    SceneObject& cell = Clone(itemTemplate, &parent);
    cell.SetActive(true);
    return cell;
}

// The cell at a place of its row, made if it is missing.
SceneObject& CellAt(Transform& parent, SceneObject& itemTemplate, size_t index) {
    // Callers must ask for places in ascending order, because one call adds one cell, however far
    // the index lies beyond the end. The template may itself be a child of the row, and then it
    // serves as a cell.
    if (index >= parent.childCount()) return AddCell(parent, itemTemplate);
    SceneObject& cell = parent.child(index).object();
    cell.SetActive(true);
    return cell;
}

void HideFrom(Transform& parent, size_t index) {
    for (; index < parent.childCount(); ++index) parent.child(index).object().SetActive(false);
}

// Destroys the cells that a reward row no longer needs: screens let all children of the row appear, one by one.
void RemoveFrom(Transform& parent, size_t index, const SceneObject& itemTemplate) {
    // The loop below spares the template, so hiding is what takes it out of view when it lies
    // behind the last used place.
    HideFrom(parent, index);
    // Runs backwards, so that a removal can't shift the places still to come: with 5 children and
    // index 3 it visits 4, then 3.
    for (size_t i = parent.childCount(); i-- > index;)
        if (SceneObject& cell = parent.child(i).object(); &cell != &itemTemplate) Destroy(&cell);
}

void SetData(SceneObject& cell, int32_t id, int32_t count, SuperiorItemType kind) {
    if (auto* info = cell.Get<BattleItemInfo>()) info->SetData(id, count, kind);
}

// Both conditions must hold: a type that the filter names still gets no cell if CellIcon knows no
// picture for it.
bool IsShown(int32_t type, UIUtil::Types includeTypes) {
    const bool isWanted = includeTypes.empty() || Contains(includeTypes, ItemType(type));
    return isWanted && CellIcon::OfItem(ItemType(type)).isKnown();
}

}  // namespace

// --- Rewards -----------------------------------------------------------------------------------------------

void UIUtil::DisplayRwdItems(Transform& parent, SceneObject& itemTemplate, const Counts& items, Types includeTypes) {
    // Rises only for types that pass, so skipped ones leave no gap. If the second of three types
    // is filtered out, the third takes place 1, and the cells from place 2 on go.
    size_t shown = 0;
    for (const auto& [type, count] : items)
        if (IsShown(type, includeTypes)) SetData(CellAt(parent, itemTemplate, shown++), type, count, SuperiorItemType::Item);
    RemoveFrom(parent, shown, itemTemplate);
}

void UIUtil::DisplayRwdItems(Transform& parent, SceneObject& itemTemplate, std::span<const ItemBundle> items, Types includeTypes) {
    // Bundles with the same id are added up and share a cell: 5 and 3 of one id show as 8.
    Counts counts;
    for (const ItemBundle& item : items) counts[item.GetId()] += item.itemCount;
    DisplayRwdItems(parent, itemTemplate, counts, includeTypes);
}

void UIUtil::DisplayModulesEquips(Transform& parent, SceneObject& itemTemplate, const Counts* equips, const Counts* items, const Counts* gems, Types includeTypes) {
    const DataManager& data = DataManager::Instance();
    size_t shown = 0;
    // The three calls below share the counter, so each kind goes on where the previous one
    // stopped, and their order is the order in the row. An id without a definition is refused
    // before CellAt, so it takes no place.
    const auto show = [&](const Counts* counts, SuperiorItemType kind, auto&& isKnown) {
        if (!counts) return;
        for (const auto& [id, count] : *counts)
            if (isKnown(id)) SetData(CellAt(parent, itemTemplate, shown++), id, count, kind);
    };
    show(items, SuperiorItemType::Item, [&](int32_t type) { return IsShown(type, includeTypes); });
    show(equips, SuperiorItemType::Equip, [&](int32_t id) { return data.equipConfig->GetCompDef(id) != nullptr; });
    show(gems, SuperiorItemType::Gem, [&](int32_t id) { return data.gemConfig->GetGemDefById(id) != nullptr; });
    RemoveFrom(parent, shown, itemTemplate);
}

void UIUtil::DisplayObjPreviewIcon(Transform& parent, SceneObject& itemTemplate, std::span<const int32_t> ids) {
    std::vector<std::string> paths, names;
    for (const int32_t id : ids) {
        const ObjPreviewDef* preview = DataManager::Instance().baseConfig->GetObjPreviewDef(id);
        // Skipped before either list grows, so a path and its name keep the same index.
        if (!preview) continue;
        paths.push_back(preview->atlas_path);
        names.push_back(preview->file_name);
    }
    DisplayObjPreviewIcon(parent, itemTemplate, paths, names);
}

void UIUtil::DisplayObjPreviewIcon(Transform& parent, SceneObject& itemTemplate, std::span<const std::string> paths, std::span<const std::string> names) {
    // The surplus of the longer list is ignored: 3 paths and 2 names give 2 cells.
    const size_t count = std::min(paths.size(), names.size());
    for (size_t i = 0; i < count; ++i)
        if (auto* info = CellAt(parent, itemTemplate, i).Get<BattleItemInfo>()) info->SetData(paths[i], names[i], 0);
    RemoveFrom(parent, count, itemTemplate);
}

void UIUtil::DisplayEquip(const EquipData::CompEntity& piece, Image& icon, Text& level, Transform& stars, Image& starTemplate) {
    CellIcon::OfEquip(piece).ShowIn(&icon);
    level.text = std::to_string(EquipAttributes::GetShownLevel(piece).first);
    DisplayRatingItems(stars, starTemplate, EquipExtension::GetRating(piece));
}

// --- Other rows --------------------------------------------------------------------------------------------

void UIUtil::DisplayItems(Transform& parent, SceneObject& itemTemplate, int count) {
    // A negative count has to become 0 before the cast, or it would turn into a huge number of
    // cells.
    const size_t shown = size_t(std::max(count, 0));
    for (size_t i = 0; i < shown; ++i) CellAt(parent, itemTemplate, i);
    HideFrom(parent, shown);
}

void UIUtil::DisplayRatingItems(Transform& parent, Image& starTemplate, int count) {
    const int stars = std::clamp(count, 0, GameConst::MAX_STAR_COUNT);
    DisplayItems(parent, starTemplate.object(), stars);
    for (int i = 0; i < stars; ++i) {
        auto* image = parent.child(size_t(i)).object().FindBelow<Image>(true);
        if (!image) continue;
        // Each star above the maximum turns one star red, from the first on. With a maximum of 6,
        // a count of 8 gives 2 red stars and 4 yellow ones; a count of 6 gives none in red.
        const bool isRed = i < count - GameConst::MAX_STAR_COUNT;
        image->SetEnabled(true);
        image->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLING, isRed ? GameConst::RED_STAR_NAME : GameConst::YELLOW_STAR_NAME);
    }
}

// Adds to what the row already holds, unlike DisplayItems: two calls with 3 make 6 cells.
void UIUtil::CreateStars(Transform& parent, SceneObject& star, int count) {
    for (int i = 0; i < count; ++i) AddCell(parent, star);
}

// --- Canvases ----------------------------------------------------------------------------------------------

Vector3 UIUtil::WorldToUILocalPoint(const Camera& worldCamera, Vector3 worldPosition, const RectTransform& target) {
    // Goes from the world through the screen to the canvas, then into the target's own space. The
    // depth is dropped at the end, so the point lies in the target's plane.
    const Vector2 onScreen = Canvas::ScreenToCanvas(worldCamera.WorldToScreen(worldPosition));
    const Vector3 local = target.PointToLocal(Vector3(onScreen, 0));
    return {local.x, local.y, 0};
}

Canvas* UIUtil::GetRootCanvas(const SceneObject& object) {
    auto* canvas = object.FindAbove<Canvas>();
    return canvas ? &canvas->root() : nullptr;
}

Button& UIUtil::CreateBlocker(Canvas& rootCanvas, const Canvas& popup) {
    SceneObject& blocker = Tillgrove::Common::CanvasUtil::CreateUIObject("Blocker", &rootCanvas.object());
    RectTransform& rect = *blocker.transform().asRect();
    // Anchors in opposite corners and no extra size make the blocker as large as the root canvas.
    rect.SetAnchors(Vector2(0), Vector2(1));
    rect.SetSizeDelta(Vector2(0));
    Canvas& canvas = blocker.Add<Canvas>();
    canvas.overrideSorting = true;
    canvas.sortingLayer = popup.sortingLayer;
    // One below the pop-up in the same layer: a pop-up at 10 puts the blocker at 9.
    canvas.sortingOrder = popup.sortingOrder - 1;
    blocker.Add<Graphic>();
    Button& button = blocker.Add<Button>();
    button.transition = Selectable::Transition::None;
    return button;
}

void UIUtil::ShowSimpleHint(CanvasGroup& group, Vector3 place, Vector3 offset, float moveSeconds, float holdSeconds) {
    constexpr float fadeSeconds = 0.3f, fadeOutAt = 0.6f;
    Transform& hint = group.transform();
    group.object().SetActive(true);
    // Fades run on the group and moves on its transform, so both must be stopped. Otherwise the
    // end of an earlier call's last move would hide the new hint.
    Tween::KillAll(group);
    Tween::KillAll(hint);
    Tween::Fade(group, 1, fadeSeconds).SetUnscaled().From(0);
    Tween::LocalMove(hint, place, moveSeconds).SetUnscaled().From(place - offset);
    // The fades keep fixed times, in from 0 to 0.3 seconds and out from 0.6 to 0.9, while the
    // moves follow the parameters. holdSeconds counts from the call, not from the end of the first
    // move, and the object is hidden at holdSeconds + moveSeconds.
    Tween::Fade(group, 0, fadeSeconds).SetDelay(fadeOutAt).SetUnscaled();
    // The callback holds a Ref instead of the group itself, so it can tell whether the object
    // still exists.
    Tween::LocalMove(hint, place + offset, moveSeconds).SetDelay(holdSeconds).SetUnscaled().OnComplete([hidden = Ref<SceneObject>(&group.object())] {
        if (hidden) hidden->SetActive(false);
    });
}

}  // namespace Kestrune::UI
