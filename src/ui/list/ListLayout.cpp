/*
 * Turns an item's index into a place, and a scroll offset into a range of indices. Items are
 * grouped into lines that follow each other along the scroll axis, and all places come from a
 * line's start and length. With measured sizes the ends of the lines are summed on demand and
 * cached, and a change to an item cuts that cache from its index on; otherwise a fixed step of
 * item size plus spacing gives them.
 */
#include "ui/list/ListLayout.hpp"

#include <algorithm>
#include <cmath>

namespace Tillgrove::UI {

using Mode = LayoutSetting::LayoutMode;

// --- Lines ---------------------------------------------------------------------------------------------

int ListLayout::axis() const {
    if (setting.layoutMode == Mode::Grid) return setting.startAxis == LayoutSetting::Axis::Horizontal ? 1 : 0;
    return setting.layoutMode == Mode::Horizontal ? 0 : 1;
}

int ListLayout::ItemsInLine() const {
    if (setting.layoutMode != Mode::Grid) return 1;
    const int across = 1 - axis(), wanted = across == 0 ? setting.column : setting.row;
    if (wanted > 0) return wanted;
    // The spacing is added to the room because the last item needs no gap behind it: items of 100
    // with spacing 10 in a room of 320 give 330 / 110 = 3, where 320 / 110 would give 2. The
    // result is at least 1, since other methods divide by it.
    const float step = (setting.itemSize + setting.spacing)[across], room = (viewport - setting.padding.total() + setting.spacing)[across];
    return step > 0 ? std::max(int(room / step), 1) : 1;
}

// Rounds up: 7 items at 3 a line make (7 + 2) / 3 = 3 lines, and no items make none.
int ListLayout::LineCount() const { return (count_ + ItemsInLine() - 1) / ItemsInLine(); }

// Continues from the last known end instead of summing anew: lengths 40 and 60 with spacing 10
// give the ends 40 and 110.
const std::vector<float>& ListLayout::Ends() const {
    while (ends_.size() < measured_.size()) ends_.push_back((ends_.empty() ? 0 : ends_.back() + setting.spacing[axis()]) + measured_[ends_.size()][axis()]);
    return ends_;
}

float ListLayout::LengthOf(int line) const { return IsMeasured() ? measured_[size_t(line)][axis()] : setting.itemSize[axis()]; }

float ListLayout::StartOf(int line) const {
    const float before = IsMeasured() ? Ends()[size_t(line)] - LengthOf(line) : float(line) * (setting.itemSize + setting.spacing)[axis()];
    return setting.padding.start()[axis()] + before;
}

int ListLayout::LineAt(float place) const {
    const int last = std::max(LineCount() - 1, 0);
    const float inside = place - setting.padding.start()[axis()];
    if (IsMeasured()) {
        const auto isBefore = [this](float end, float at) { return end + setting.spacing[axis()] <= at; };
        return std::clamp(int(std::lower_bound(Ends().begin(), Ends().end(), inside, isBefore) - Ends().begin()), 0, last);
    }
    const float step = (setting.itemSize + setting.spacing)[axis()];
    // Clamped as a float, before the conversion, so that a far offset can't leave the range of
    // int.
    return step > 0 ? int(std::clamp(std::floor(inside / step), 0.0f, float(last))) : 0;
}

// --- Items ---------------------------------------------------------------------------------------------

void ListLayout::SetCount(int count) {
    count_ = count;
    // Reads autoItemSize, so the setting has to be in place before: once it is on, a list's sizes
    // are read from measured_ by index.
    measured_.assign(setting.autoItemSize ? size_t(count) : 0, setting.itemSize);
    ends_.clear();
}

void ListLayout::Insert(int index, Vector2 measured) {
    ++count_;
    if (!setting.autoItemSize) return;
    measured_.insert(measured_.begin() + index, measured);
    // Ends before the index don't depend on the new item and stay; Ends() sums the rest again when
    // asked.
    ends_.resize(std::min(ends_.size(), size_t(index)));
}

void ListLayout::Remove(int index) {
    --count_;
    if (!setting.autoItemSize) return;
    measured_.erase(measured_.begin() + index);
    ends_.resize(std::min(ends_.size(), size_t(index)));
}

void ListLayout::SetSize(int index, Vector2 measured) {
    // An index out of range is ignored here, whereas Insert and Remove rely on the caller for a
    // valid one.
    if (!setting.autoItemSize || index < 0 || index >= count_) return;
    measured_[size_t(index)] = measured;
    ends_.resize(std::min(ends_.size(), size_t(index)));
}

Vector2 ListLayout::SizeOf(int index) const { return IsMeasured() ? measured_[size_t(index)] : setting.itemSize; }

Vector2 ListLayout::PlaceOf(int index) const {
    const int along = axis(), across = 1 - along, perLine = ItemsInLine();
    const Vector2 free = glm::max(viewport - ContentSize(), Vector2(0)) * FractionOf(setting.itemAlignment);
    Vector2 place;
    place[along] = StartOf(index / perLine) + free[along];
    const float step = (setting.itemSize + setting.spacing)[across];
    // A grid is aligned as one block, as wide as its fullest line. With 5 a line, a step of 110
    // and spacing 10, 2 items are 210 wide and get centered together, while 7 items use all 5
    // columns and the short last line starts at the first.
    const float width = perLine == 1 ? SizeOf(index)[across] : step * float(std::min(perLine, count_)) - setting.spacing[across];
    const float room = viewport[across] - setting.padding.total()[across] - width;
    place[across] = setting.padding.start()[across] + std::max(room, 0.0f) * FractionOf(setting.itemAlignment)[across] + step * float(index % perLine);
    return place;
}

Vector2 ListLayout::ContentSize() const {
    const int along = axis(), lines = LineCount();
    Vector2 size;
    size[along] = lines ? StartOf(lines - 1) + LengthOf(lines - 1) + (setting.padding.total() - setting.padding.start())[along]
                        : (setting.padding.total() - setting.spacing)[along];
    // Across the scroll axis the setting's item size counts even when rows are measured.
    const float width = float(ItemsInLine()) * (setting.itemSize + setting.spacing)[1 - along] - setting.spacing[1 - along];
    size[1 - along] = width + setting.padding.total()[1 - along];
    return size;
}

// --- What shows ----------------------------------------------------------------------------------------

ListLayout::Range ListLayout::InView(Vector2 offset, float overflow) const {
    if (!count_) return {};
    const int along = axis(), perLine = ItemsInLine();
    int first = LineAt(offset[along]);
    if (setting.layoutMode == Mode::Grid) {  // always the same number of lines, one more than the view holds
        const float step = std::max((setting.itemSize + setting.spacing)[along], 1.0f);
        // With a step of 100, spacing 10 and a viewport of 300 this is ceil(3.1) + 1 = 5 lines,
        // enough when a line is cut off at either edge.
        const int lines = int(std::ceil((viewport + setting.spacing)[along] / step)) + 1;
        return {first * perLine, std::min((first + lines) * perLine, count_)};
    }
    if (StartOf(first) + LengthOf(first) <= offset[along] && first + 1 < LineCount()) ++first;  // only the gap behind this line shows
    return {first, std::min(LineAt(offset[along] + viewport[along] + overflow) + 1, count_)};
}

ListLayout::Range ListLayout::FullyInView(Vector2 offset) const {
    // Lets a line that is flush with an edge count as whole in spite of rounding.
    constexpr float tolerance = 0.1f;
    const int along = axis(), perLine = ItemsInLine();
    Range range = InView(offset);
    const auto begins = [&](int index) { return StartOf(index / perLine) >= offset[along] - tolerance; };
    const auto ends = [&](int index) { return StartOf(index / perLine) + LengthOf(index / perLine) <= offset[along] + viewport[along] + tolerance; };
    while (range.first < range.end && !begins(range.first)) ++range.first;
    while (range.first < range.end && !ends(range.end - 1)) --range.end;
    return range;
}

// --- Scrolling -----------------------------------------------------------------------------------------

Vector2 ListLayout::OffsetAt(Vector2 position) const {
    const Vector2 hidden = glm::max(ContentSize() - viewport, Vector2(0));
    // Normalized y runs upwards and offsets run down. With content of 1000 and a viewport of 400,
    // y 0.25 gives 0.75 * 600 = 450.
    return glm::clamp(Vector2(position.x, 1 - position.y), 0.0f, 1.0f) * hidden;
}

Vector2 ListLayout::NormalizedPositionOf(int index) const {
    Vector2 position(0, 1);
    const int along = axis();
    const float hidden = ContentSize()[along] - viewport[along];
    if (!count_ || hidden <= 0) return position;
    const float before = StartOf(std::clamp(index, 0, count_ - 1) / ItemsInLine());
    // The reverse of OffsetAt: a line that starts at 150 with 600 hidden has the share 0.25, so y
    // becomes 0.75. Lines too near the end for this stop at share 1, the end of the list.
    const float share = Clamp01(before / hidden);
    position[along] = along == 0 ? share : 1 - share;
    return position;
}

}  // namespace Tillgrove::UI
