// Fades everything below together, and says whether it can be used or touched at all.
#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {

class CanvasGroup : public Component {
public:
    static constexpr bool needsRect = true;

    float alpha = 1;  // times those of the groups above; values outside 0 to 1 count as the nearest of them

    bool interactable() const { return interactable_; }      // off: buttons below show as disabled
    bool blocksRaycasts() const { return blocksRaycasts_; }  // off: touches go through everything below
    bool ignoreParentGroups() const { return ignoreParentGroups_; }
    void SetInteractable(bool interactable) { Set(interactable_, interactable); }
    void SetBlocksRaycasts(bool blocks) { Set(blocksRaycasts_, blocks); }
    void SetIgnoreParentGroups(bool ignore) { Set(ignoreParentGroups_, ignore); }

    // Whether the groups at and above a place let it be used.
    static bool AllowInteraction(const Component& place);

    void OnEnable() override { NotifyIfItMatters(); }
    void OnDisable() override { NotifyIfItMatters(); }
    void OnAnimated() override { Notify(); }

private:
    void Notify() const;
    void NotifyIfItMatters() const {
        if (!interactable_ || ignoreParentGroups_) Notify();
    }
    void Set(bool& flag, bool value);

    bool interactable_ = true, blocksRaycasts_ = true, ignoreParentGroups_ = false;

    FIELDS(alpha, interactable_, blocksRaycasts_, ignoreParentGroups_)
};

// Told at once when a group on its object or above begins or ceases to allow interaction.
class CanvasGroupListener {
public:
    virtual ~CanvasGroupListener() = default;
    virtual void OnCanvasGroupChanged() = 0;
};

}  // namespace Engine
