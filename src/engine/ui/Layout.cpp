#include "engine/ui/Layout.hpp"

#include <algorithm>

#include "engine/core/Log.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/ui/CanvasTree.hpp"

namespace Engine {

namespace {

// A child's new size may change its parent's layout, and the other way round. Real screens settle in two rounds.
constexpr int maximumRounds = 8;

// One of the six values of LayoutSizes, and the highest priority of those that gave it so far.
struct Opinion {
    float value = 0;
    int priority = INT32_MIN;

    void Hear(float said, int saidPriority) {
        if (said < 0 || saidPriority < priority) return;
        value = saidPriority > priority ? said : std::max(value, said);
        priority = saidPriority;
    }
};

}  // namespace

LayoutSizes Layout::SizesOf(const RectTransform& rect) {
    Opinion opinions[3][2];
    for (const Component* component : rect.object().components()) {
        const auto* sized = component->enabled() ? dynamic_cast<const LayoutSized*>(component) : nullptr;
        if (!sized) continue;
        const LayoutSizes said = sized->layoutSizes();
        for (int axis = 0; axis < 2; ++axis) {
            opinions[0][axis].Hear(said.min[axis], said.priority);
            opinions[1][axis].Hear(said.preferred[axis], said.priority);
            opinions[2][axis].Hear(said.flexible[axis], said.priority);
        }
    }
    const auto both = [](const Opinion(&of)[2]) { return Vector2(of[0].value, of[1].value); };
    LayoutSizes sizes;
    sizes.min = both(opinions[0]);
    sizes.preferred = glm::max(both(opinions[1]), sizes.min);
    sizes.flexible = both(opinions[2]);
    return sizes;
}

bool Layout::Run(LayoutController& controller) {
    const uint64_t inputs = controller.LayoutInputs();
    if (inputs == controller.seenInputs_) return false;
    Guard("layout", [&] {
        controller.SetLayoutHorizontal();
        controller.SetLayoutVertical();
    });
    controller.seenInputs_ = controller.LayoutInputs();  // its own work is no reason to run again
    return true;
}

void Layout::Rebuild(RectTransform& rect) {
    RectTransform::MarkTreeChanged();  // what changed below an inactive object was not noted
    const std::vector<LayoutController*> controllers = rect.object().AllBelow<LayoutController>(true);
    for (LayoutController* controller : controllers) controller->seenInputs_ = 0;
    bool changed = true;
    for (int round = 0; changed && round < maximumRounds; ++round) {
        changed = false;
        for (size_t i = controllers.size(); i-- > 0;) changed |= Run(*controllers[i]);
    }
}

void Layout::Update() {
    bool changed = true;
    for (int round = 0; changed && round < maximumRounds; ++round) {
        changed = false;
        const CanvasTree* tree = &CanvasTree::Current();
        for (size_t i = tree->controllers().size(); i-- > 0;) {
            changed |= Run(*tree->controllers()[i]);
            if (!tree->IsStale()) continue;
            changed = true;
            break;  // a component that was told of its new size has changed the tree
        }
    }
}

}  // namespace Engine
