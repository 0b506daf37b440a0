// A grid of any number of equal cells, of which only those in view exist. Cells that leave the view are used again for others,
// so each filling has to set everything. For lists with items and selection there is UIListView.
//   gemGridView->onUpdateItem = {this, &GemGroupVC::ShowGem};    // cell, index
//   gemGridView->isInited() ? gemGridView->Reload(count) : gemGridView->Init(count);
// In a template it stands beside a ScrollRect whose content holds the drawn grid; the first sample is the cell,
// unless onCreateItem makes them.
#pragma once
#include <functional>

#include "engine/core/Callback.hpp"
#include "engine/core/OrderedMap.hpp"
#include "ui/list/ListArea.hpp"

namespace Kestrune::UI {

class GridView : public Component {
public:
    static constexpr bool needsRect = true;

    std::function<SceneObject&()> onCreateItem;
    Callback<SceneObject&, int> onUpdateItem;

    bool isInited() const { return isInited_; }
    int capacity() const { return layout_.count(); }
    void Init(int capacity);    // and scrolls to the beginning
    void Reload(int capacity);  // keeps the scroll position
    void ReloadAndReset(int capacity) { Init(capacity); }
    void ClearAll();  // shows nothing; the cells wait for the next filling
    void Dispose();   // like ClearAll, but destroys the cells

    SceneObject* GetItem(int index) const;     // null while it is out of view
    Vector2 GetItemPosition(int index) const;  // from the grid's start corner, y up
    Vector2 GetZeroPos() const;                // the scroll position at which the first cell shows

    void LateUpdate() override;
    void OnRectChanged() override { needsUpdate_ = true; }

private:
    using ListLayout = Tillgrove::UI::ListLayout;
    using Corner = GridLayoutGroup::Corner;

    void Take();
    void SetCapacity(int capacity);
    void Show();
    std::vector<int> AliveAt(Vector2 offset) const;
    Vector2 FromUpperLeft(int index) const;  // y down
    Vector2 Mirrored() const;  // 1 for an axis whose cells are counted from the right or from below
    SceneObject* TakeCell(int index);
    void Park(int index);

    Ref<SceneObject> m_ItemTemplate;
    FIELDS(m_ItemTemplate)
    OPTIONAL(m_ItemTemplate)

    Tillgrove::UI::ListArea area_;
    ListLayout layout_;
    Corner startCorner_ = Corner::UpperLeft;
    OrderedMap<int, Ref<SceneObject>> cells_;
    std::vector<std::pair<int, Ref<SceneObject>>> parked_;  // with the index that each showed last
    std::vector<int> shown_;                                // ascending
    std::string baseName_;                                  // of the cells; each has its index behind it
    int fixedLines_ = 0;                                    // 0: the lines' length is fixed instead, or as many cells as fit
    Vector2 lastOffset_{0};
    bool isInited_ = false, needsUpdate_ = false;
};

}  // namespace Kestrune::UI
