/*
 * Turns drops into pickups on the field and steps them until they are removed. Drop filters the
 * bundles, makes one pickup per piece through AddItemUnit and sends each to a scattered point.
 * UpdateState first removes those that have left the field, then tells the rest where the target
 * is, so that they can be drawn to it. SetLimits and SetTarget supply the bounds and the target
 * that these steps use.
 */
#include "stage/managers/ItemManager.hpp"

#include "battle/BattleUtil.hpp"
#include "battle/pickups/ItemPool.hpp"
#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Random.hpp"
#include "foundation/helpers/TransformExtension.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune {

COMPONENT(ItemManager, Component)

namespace {

// Whether an item falls to the ground; all others are granted without a pickup.
bool CanDrop(ItemType type) {
    switch (type) {
        case ItemType::Star:
        case ItemType::BattleStar:
        case ItemType::Reward:
        case ItemType::Equipment:
        case ItemType::RecoverHp:
        case ItemType::Gem: return true;
        default: return ItemUtil::IsMaterial(type);
    }
}

// A drop of equipment or a gem may name only the piece itself. Then the item is the general one for its kind.
int32_t ItemIdOf(const ItemDropBundle& bundle) {
    // A bundle with itemId 0 and a gem gets the id of the general Gem item. An itemId above 0 wins
    // even if the bundle names a piece.
    if (bundle.itemId > 0) return bundle.itemId;
    return ItemUtil::ToItemId(bundle.isEquip() ? ItemType::Equipment : bundle.isGem() ? ItemType::Gem : ItemType::None);
}

}  // namespace

void ItemManager::SetLimits(float min, float max) {
    limitMin = min;
    limitMax = max;
}

void ItemManager::SetTarget(Transform* target, float range) {
    this->target = target;
    targetRange = range;
}

Vector3 ItemManager::ScatterPoint(Vector3 position) const {
    const float angle = glm::radians(float(Random::Range(0, 359)));
    const float radius = Random::Range(dropRadiusMin, dropRadiusMax);
    // An angle of 90 degrees and a radius of 2 move the point by 2 along x and leave z as it is.
    // The height doesn't change.
    const Vector3 point = position + Vector3(radius * std::sin(angle), 0, radius * std::cos(angle));
    // Only x is limited. With limits of -3 and 3, an x of 4 becomes 3.
    return {std::max(limitMin, std::min(limitMax, point.x)), point.y, point.z};
}

void ItemManager::Drop(const std::vector<ItemDropBundle>& drops, Vector3 position) {
    for (const ItemDropBundle& bundle : drops) {
        // Tested by the resolved id, so that a bundle naming only a piece of equipment or a gem
        // passes as well.
        if (!CanDrop(ItemUtil::ToItemType(ItemIdOf(bundle)))) continue;
        // An itemCount of 3 gives three pickups with a count of 1 each, every one with its own
        // point and duration. A count of 0 gives none.
        for (int32_t i = 0; i < bundle.itemCount; ++i) {
            BattleItem* item = AddItemUnit(bundle);
            if (!item) continue;
            item->count = 1;
            item->transform().SetPosition(position);
            const Vector3 point = ScatterPoint(position);
            item->SetDrop(point, Random::Range(dropDurationMin, dropDurationMax), dropAnimCurve, collectSpeed, collectAccellDuration, collectSpeedCurve);
            // SetPosition has put the pickup at the height of the drop's origin, so its local
            // height is set back to 0.
            TransformExtension::SetLocalPositionY(item->transform(), 0);
        }
    }
}

BattleItem* ItemManager::AddItemUnit(const ItemDropBundle& bundle) {
    const DataManager& data = DataManager::Instance();
    const ItemDef* itemDef = data.GetItemDef(ItemIdOf(bundle));
    const EquipData::CompDef* compDef = bundle.isEquip() ? data.equipConfig->GetCompDef(bundle.equipId) : nullptr;
    const GemData::GemDef* gemDef = bundle.isGem() ? data.gemConfig->GetGemDefById(bundle.gemId) : nullptr;
    // A bundle whose piece isn't in the tables is refused before anything is taken from the pool.
    if (!itemDef || (bundle.isEquip() && !compDef) || (bundle.isGem() && !gemDef)) return nullptr;
    // The piece's own look goes before that of the general item.
    BattleItem* item = ItemPool::instance()->GetBattleItem(compDef ? compDef->dropRes : gemDef ? gemDef->dropRes : itemDef->resName);
    if (!item) return nullptr;
    item->itemDef = itemDef;
    item->compDef = compDef;
    item->gemDef = gemDef;
    curItemList.emplace_back(item);
    if (itemDef->isLand) item->transform().SetParent(&landRoot->transform());
    // A pickup on the ground is carried by the land root, so it gets no speed of its own.
    item->forwardSpeed = itemDef->isLand ? 0 : itemForwardSpeed;
    TransformExtension::SetLocalPositionY(item->transform(), 0);
    return item;
}

void ItemManager::CheckItem() {
    WalkBackwards(curItemList, [this](BattleItem& item) {
        // Pickups on the ground are exempt, so leaving the field doesn't remove them here.
        if (!item.itemDef->isLand && !rang.Contains(TransformExtension::GetVector2LocalPositionXZ(item.transform()))) RemoveItem(&item);
    });
}

void ItemManager::UpdateState(float deltaTime) {
    if (isPause) return;
    CheckItem();
    const Plane ground;
    // The target's position is projected through the camera onto the plane of the pickups, so that
    // they fly to where the target is seen. It is worked out once a frame for all of them.
    const std::optional<Vector3> anchor = target ? std::optional(BattleUtil::CalcPosInPlane(*itemCamera, ground, target->position())) : std::nullopt;
    WalkBackwards(
        curItemList, "pickup",
        [&](BattleItem& item) {
            // A pickup with isAutoSuction keeps the collect range it has. For the others the range
            // is 0 while there is no target.
            if (!item.itemDef->isAutoSuction) item.SetCollectRange(anchor ? targetRange : 0);
            // Without a target to draw it near, the pickup only drifts.
            item.SetCollectAnchor(anchor.value_or(Vector3(unlimited)));
            item.UpdateState(deltaTime);
        },
        [this](BattleItem& item) { RemoveItem(&item); });
}

void ItemManager::RemoveItem(BattleItem* item) {
    const auto found = std::find(curItemList.begin(), curItemList.end(), item);
    if (!item || found == curItemList.end()) return;
    // Off the list before it is cleared and released, so that a repeated call finds nothing and
    // the pool gets the pickup only once.
    curItemList.erase(found);
    item->Clear();
    ItemPool::instance()->Release(item);
}

void ItemManager::Clear() {
    WalkBackwards(curItemList, [this](BattleItem& item) { RemoveItem(&item); });
}

}  // namespace Kestrune
