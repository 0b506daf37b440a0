// The objects that a list scrolls in, found as its template draws them or made where there are none:
// ScrollRect, View, Content, and the panel whose layout group and samples show how the rows lie.
#pragma once
#include <vector>

#include "engine/ui/ScrollRect.hpp"
#include "ui/list/ListLayout.hpp"

namespace Tillgrove::UI {

class ListArea {
public:
    Ref<ScrollRect> scroll;  // null: only code scrolls
    Ref<RectTransform> viewport, content, panel;
    std::vector<Ref<SceneObject>> samples;

    // Finds or makes the objects that aren't set yet, and replaces the layout group: from then on the list places its rows.
    void Take(SceneObject& list, LayoutSetting& setting);
    void RemoveSamples();

    Vector2 Offset() const;  // how far the content has been scrolled, y down
    void Fit(ListLayout& layout);
    void ScrollTo(const ListLayout& layout, Vector2 normalizedPosition);
    static void Place(RectTransform& rect, Vector2 upperLeft, Vector2 size);

private:
    void Find(SceneObject& list);
    void FindSamples();
};

}  // namespace Tillgrove::UI
