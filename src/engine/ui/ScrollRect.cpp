/*
 * Moves a content rectangle behind a viewport by drag, wheel and glide. All measuring is done in
 * the viewport's space: WayBack tells how far the content is from a permitted place, and
 * MoveContent is what shifts it. A drag holds the content by a fixed grip and records a trail of
 * positions, from which its end takes the speed; LateUpdate then lets it glide or spring back.
 * Listeners hear of a change through RaiseIfMoved, which compares with the position last told.
 */
#include "engine/ui/ScrollRect.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.hpp"

namespace Engine {

COMPONENT(ScrollRect, Component)

namespace {

constexpr float speedLeftAfterSecond = 0.135f;
constexpr float springSeconds = 0.1f;
constexpr float slowest = 8;        // units a second: below, it stands still
constexpr float caughtSpeed = 250;  // a touch that stops a faster glide isn't a click
constexpr float wheelNotch = 140;
constexpr float flingSeconds = 0.08f;  // how much of a drag's end gives the speed when the finger lets go
constexpr float give = 0.55f;          // how willingly the ends give way
constexpr float slack = 0.02f;         // what rounding may do to a position

// How far the content follows a pull beyond its end: less and less, never more than the viewport's length.
float Stretch(float pull, float length) { return length <= 0 ? 0 : std::copysign((1 - 1 / (std::abs(pull) * give / length + 1)) * length, pull); }
// The inverse of Stretch: in a length of 100, a pull of 100 shows as 35.5, and 35.5 gives 100
// again. The cap at 95% keeps the divisor above zero.
float PullFor(float stretch, float length) {
    const float shown = std::min(std::abs(stretch), length * 0.95f);
    return length <= 0 ? 0 : std::copysign(shown * length / (give * (length - shown)), stretch);
}

}  // namespace

const RectTransform& ScrollRect::Viewport() const { return viewport ? *viewport : *transform().asRect(); }

Vector2 ScrollRect::ToViewport(Vector2 canvasPoint) const { return Viewport().PointToLocal(Vector3(canvasPoint, 0)); }

Rect ScrollRect::ContentRect() const {
    // Needs content; callers check for it first.
    Vector3 corners[4];
    content->WorldCorners(corners);
    const Vector2 low = ToViewport(corners[0]), high = ToViewport(corners[2]);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Vector2 ScrollRect::hiddenSize() const { return content ? glm::max(ContentRect().size() - Viewport().size(), Vector2(0)) : Vector2(0); }

// --- Position ----------------------------------------------------------------------------------------

Vector2 ScrollRect::normalizedPosition() const {
    const Vector2 hidden = hiddenSize();
    if (!content) return {0, 1};
    const Rect view = Viewport().rect(), shown = ContentRect();
    // With 200 units hidden and the content's lower edge 50 below the viewport's, y is 50 / 200 =
    // 0.25. An axis with nothing hidden reports its left or top end.
    return {hidden.x > 0 ? (view.x - shown.x) / hidden.x : 0, hidden.y > 0 ? (view.y - shown.y) / hidden.y : 1};
}

void ScrollRect::SetNormalizedPosition(Vector2 position) {
    // The content moves against the position: from 1 to 0.25 with 200 hidden, it goes up by 150.
    // Without content this is zero, so MoveContent isn't reached.
    const Vector2 hidden = hiddenSize(), way = (normalizedPosition() - glm::clamp(position, 0.0f, 1.0f)) * hidden;
    velocity_ = Vector2(0);
    if (way == Vector2(0)) return;
    MoveContent(way);
    RaiseIfMoved();
}

void ScrollRect::SetHorizontalNormalizedPosition(float x) { SetNormalizedPosition({x, normalizedPosition().y}); }
void ScrollRect::SetVerticalNormalizedPosition(float y) { SetNormalizedPosition({normalizedPosition().x, y}); }

void ScrollRect::MoveContent(Vector2 way) {
    constexpr float grid = 64;  // rounded, so that content at an end is exactly there
    content->SetAnchoredPosition(glm::round((content->anchoredPosition() + way) * grid) / grid);
}

Vector2 ScrollRect::WayBack() const {
    const Rect view = Viewport().rect();
    Rect shown = ContentRect();
    // Content that is smaller than the viewport rests on the side of its pivot.
    const Vector2 missing = glm::max(view.size() - shown.size(), Vector2(0));
    // Padded to the viewport's size: content 60 tall in a view of 100, with its pivot at the top,
    // gets 40 below and so rests at the top.
    shown = {shown.x - missing.x * content->pivot().x, shown.y - missing.y * content->pivot().y, shown.width + missing.x, shown.height + missing.y};
    const auto back = [](float viewLow, float viewHigh, float low, float high) {
        // A gap at the low end gives a negative way: content from 10 to 310 in a view from 0 to
        // 100 has to go -10.
        return low > viewLow + slack ? viewLow - low : high < viewHigh - slack ? viewHigh - high : 0;
    };
    return {horizontal ? back(view.x, view.xMax(), shown.x, shown.xMax()) : 0, vertical ? back(view.y, view.yMax(), shown.y, shown.yMax()) : 0};
}

// --- Fingers -----------------------------------------------------------------------------------------

bool ScrollRect::WantsDrag(const PointerEvent& event) const {
    if (!content || dragging_ || event.button != MouseButton::Left) return false;
    const Vector2 hidden = hiddenSize(), way = glm::abs(event.position - event.pressPosition);
    const bool alongX = horizontal && hidden.x > 0, alongY = vertical && hidden.y > 0;
    // The stronger direction decides, and a tie counts as vertical. Refusing lets a list further
    // up that scrolls the other way have the drag.
    return way.x > way.y ? alongX : alongY;
}

void ScrollRect::OnDragPossible(PointerEvent& event) {
    if (dragging_) return;
    if (glm::length(velocity_) > caughtSpeed) event.canClick = false;
    velocity_ = Vector2(0);
}

void ScrollRect::OnBeginDrag(PointerEvent& event) {
    if (!content || dragging_) return;
    dragging_ = true;
    finger_ = event.id;
    velocity_ = Vector2(0);
    const Vector2 position = content->anchoredPosition(), beyond = -WayBack(), view = Viewport().size();
    const Vector2 pull(PullFor(beyond.x, view.x), PullFor(beyond.y, view.y));
    // Content caught while stretched is gripped as if the finger had pulled it there, so it
    // doesn't jump when OnDrag stretches it again.
    grip_ = position - beyond + pull - ToViewport(event.position - event.delta);  // a slow phone sees a whole flick in this frame
    trail_.fill({position, 0});
}

void ScrollRect::OnDrag(PointerEvent& event) {
    if (!dragging_ || event.id != finger_ || !content) return;
    // Measured from the grip instead of adding up deltas, so rounding and stretching don't pile
    // up.
    Vector2 way = grip_ + ToViewport(event.position) - content->anchoredPosition();
    if (!horizontal) way.x = 0;
    if (!vertical) way.y = 0;
    MoveContent(way);
    const Vector2 back = WayBack(), view = Viewport().size();
    // The content has just followed the finger in full; this takes it back to the end and adds the
    // softened rest. 100 too far in a view of 100 becomes 35.5, or 0 if not elastic.
    MoveContent(back + (elastic ? Vector2(Stretch(-back.x, view.x), Stretch(-back.y, view.y)) : Vector2(0)));
}

void ScrollRect::OnEndDrag(PointerEvent& event) {
    if (!dragging_ || event.id != finger_) return;
    dragging_ = false;
    if (!inertia || !content) return;
    if (content->anchoredPosition() != trail_.front().position) NotePosition();  // the finger moved in its last frame
    float seconds = 0;
    size_t first = 0;
    // Goes back from the newest step until 0.08 seconds are covered: with frames of 0.03 that
    // takes three steps, if the trail is long enough.
    for (; first + 1 < trail_.size() && seconds < flingSeconds; ++first) seconds += trail_[first].seconds;
    if (seconds > 0) velocity_ = (trail_.front().position - trail_[first].position) / seconds;
}

void ScrollRect::NotePosition() {
    // The oldest entry comes to the front and is overwritten, so the newest is always first.
    std::rotate(trail_.begin(), trail_.end() - 1, trail_.end());
    trail_.front() = {content->anchoredPosition(), Time::unscaledDeltaTime()};
}

void ScrollRect::OnWheel(PointerEvent& event) {
    if (!content) return;
    velocity_ = Vector2(0);
    const bool sideways = horizontal && (!vertical || hiddenSize().y <= 0);
    MoveContent(sideways ? Vector2((event.wheel.y - event.wheel.x) * wheelNotch, 0) : Vector2(0, vertical ? -event.wheel.y * wheelNotch : 0));
    // The wheel stops at the ends, even when elastic.
    MoveContent(WayBack());
}

// --- Time --------------------------------------------------------------------------------------------

void ScrollRect::OnEnable() { told_ = normalizedPosition(); }

void ScrollRect::OnDisable() {
    // Later drag events of the same finger are now ignored.
    dragging_ = false;
    velocity_ = Vector2(0);
}

void ScrollRect::LateUpdate() {
    if (!content) return;
    const float seconds = Time::unscaledDeltaTime();
    // Noted even when the finger rests, so a pause before letting go lowers the speed.
    if (dragging_) NotePosition();
    else if (seconds > 0) Glide(seconds);
    RaiseIfMoved();
}

void ScrollRect::Glide(float seconds) {
    const Vector2 back = WayBack();
    Vector2 way(0);
    for (int axis = 0; axis < 2; ++axis) {
        float& speed = velocity_[axis];
        if (back[axis] != 0 && elastic) {
            // Takes over the glide's speed and updates it, so running past an end turns smoothly
            // into the spring.
            way[axis] = SmoothDamp(0, back[axis], speed, springSeconds, unlimited, seconds);
            if (std::abs(back[axis] - way[axis]) < 0.5f && std::abs(speed) < slowest * 10) {
                way[axis] = back[axis];
                speed = 0;
            }
        } else if (back[axis] != 0) {
            way[axis] = back[axis];
            speed = 0;
        } else {
            // Depends on time, not on frames: 1000 falls to about 367 after half a second and to
            // 135 after a whole one.
            speed *= std::pow(speedLeftAfterSecond, seconds);
            if (std::abs(speed) < slowest) speed = 0;
            way[axis] = speed * seconds;
        }
    }
    if (way == Vector2(0)) return;
    MoveContent(way);
    if (!elastic) MoveContent(WayBack());
}

void ScrollRect::RaiseIfMoved() {
    const Vector2 position = normalizedPosition();
    if (position == told_) return;
    // Stored before the call, so a listener that sets the position again doesn't get the same
    // value twice.
    told_ = position;
    onValueChanged.Invoke(position);
}

}  // namespace Engine
