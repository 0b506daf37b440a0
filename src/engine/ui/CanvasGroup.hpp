// Fades everything below together, and says whether it can be used or touched at all.
#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {

class CanvasGroup : public Component {
public:
    static constexpr bool needsRect = true;

    float alpha = 1;  // times those of the groups above; values outside 0 to 1 count as the nearest of them
    void FadeTowards(bool isShown);  // by one frame's step of a quick fade, also while the game's time stands still

    bool interactable() const { return interactable_; }      // off: buttons below show as disabled
    bool blocksRaycasts() const { return blocksRaycasts_; }  // off: touches go through everything below
    bool ignoreParentGroups() const { return ignoreParentGroups_; }
    void SetInteractable(bool interactable) { interactable_ = interactable; }
    void SetBlocksRaycasts(bool blocks) { blocksRaycasts_ = blocks; }
    void SetIgnoreParentGroups(bool ignore) { ignoreParentGroups_ = ignore; }

    // Whether the groups at and above a place let it be used.
    static bool AllowInteraction(const Component& place);

private:
    bool interactable_ = true, blocksRaycasts_ = true, ignoreParentGroups_ = false;

    FIELDS(alpha, interactable_, blocksRaycasts_, ignoreParentGroups_)
};

}  // namespace Engine
