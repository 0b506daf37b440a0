/*
 * Keeps a chosen index within the options and shows its text in the caption. Open() puts a blocker
 * over the root canvas and a filled copy of the list above it; a row's button leads to Choose(), a
 * touch on the blocker to OnTouchBeside(), and both end in Close(). opened_ tells whether a list
 * is showing, so it guards against opening twice.
 */
#include "engine/ui/Dropdown.hpp"

#include <algorithm>

#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Layout.hpp"

namespace Engine {

COMPONENT(Dropdown, Selectable)

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
    options = std::move(newOptions);
    // Clamps the old value to the new options and refreshes the caption; listeners aren't told,
    // even if the value moves.
    SetValue(value_);
}

void Dropdown::SetValue(int value) {
    // With three options, 7 becomes 2. Without options the value is 0, and ShowValue() then leaves
    // the caption empty.
    value_ = std::clamp(value, 0, std::max(int(options.size()) - 1, 0));
    ShowValue();
}

void Dropdown::ShowValue() {
    if (captionText) captionText->text = size_t(value_) < options.size() ? options[size_t(value_)] : std::string();
}

void Dropdown::OnEnable() {
    Selectable::OnEnable();
    ShowValue();
}

void Dropdown::OnDisable() {
    Close();
    Selectable::OnDisable();
}

void Dropdown::LateUpdate() {
    if (isOpen() && Input::WasBackPressed()) Close();
}

void Dropdown::OnPointerClick(PointerEvent& event) {
    if (event.button == MouseButton::Left) Open();
}

void Dropdown::CheckTemplate(FilePlace place) {
    if (list && item && !item->IsAtOrBelow(*list)) ReportMistake(place, "the item of a Dropdown has to be inside its list");
}

// --- The list --------------------------------------------------------------------------------------

void Dropdown::Open() {
    Canvas* canvas = FindAbove<Canvas>();
    if (opened_ || options.empty() || !canvas || !isActiveAndEnabled() || !IsInteractable()) return;
    if (!list || !item || !item->IsAtOrBelow(*list)) return;
    openedAt = Time::unscaledTime();
    OpenBlocker(canvas->root());

    // A copy, so that the list in the template stays as it was drawn.
    SceneObject& copy = Clone(list->object(), list->parent());
    opened_ = &copy;
    // Found by name within the copy, because item itself points into the template. Another object
    // of the same name in the list could be taken for it.
    Transform* pattern = copy.transform().FindDescendant(item->name());
    for (size_t i = 0; i < options.size(); ++i) {
        SceneObject& row = Clone(pattern->object(), pattern->parent());
        if (Text* text = row.FindBelow<Text>(true)) text->text = options[i];
        if (Button* button = row.FindBelow<Button>(true)) button->onClick.AddListener([this, i] { Choose(int(i)); });
        row.SetActive(true);
    }
    // Hidden only after the loop, since each row is cloned from it.
    pattern->object().SetActive(false);
    copy.SetActive(true);
    // The rows have to be laid out first: KeepOnScreen() measures the corners of the finished
    // list.
    Layout::Rebuild(*copy.transform().asRect());
    KeepOnScreen(*copy.transform().asRect());

    Canvas& own = copy.GetOrAdd<Canvas>();
    own.overrideSorting = true;
    own.sortingLayer = canvas->sortingLayer;
    own.sortingOrder = listOrder;
}

// Where there is no room below, the list opens upwards, as far away as it was meant to be below.
void Dropdown::KeepOnScreen(RectTransform& shown) const {
    Vector3 ofList[4], own[4];
    shown.WorldCorners(ofList);
    transform().asRect()->WorldCorners(own);
    if (ofList[0].y >= -Canvas::size().y / 2) return;
    // Corner 0 is at the bottom, corner 1 at the top. With the dropdown from -400 to -360 and the
    // list from -610 to -410, the gap is 10 and the shift -360 + 10 + 610 = 260, which puts the
    // list's bottom at -350, 10 above the dropdown.
    const float gap = own[0].y - ofList[1].y;
    shown.Translate({0, own[1].y + gap - ofList[0].y, 0});
}

// Behind the list, in front of everything else: a touch beside the list closes it.
void Dropdown::OpenBlocker(Canvas& root) {
    SceneObject& blocker = SceneObject::CreateRect("Blocker", &root.transform());
    blocker_ = &blocker;
    // Anchors at opposite corners and no extra size stretch it over the whole root canvas.
    blocker.transform().asRect()->SetAnchors(Vector2(0), Vector2(1));
    blocker.transform().asRect()->SetSizeDelta(Vector2(0));
    Canvas& canvas = blocker.Add<Canvas>();
    canvas.overrideSorting = true;
    canvas.sortingLayer = root.sortingLayer;
    canvas.sortingOrder = listOrder - 1;
    blocker.Add<Graphic>();
    blocker.Add<Button>().onClick.AddListener(this, &Dropdown::OnTouchBeside);
}

// The second tap of a double tap on the dropdown comes here too: it leaves the list open.
void Dropdown::OnTouchBeside() {
    constexpr double doubleTap = 0.2;
    if (Time::unscaledTime() - openedAt >= doubleTap) Close();
}

void Dropdown::Close() {
    // The members are emptied before Destroy() gets the objects, so isOpen() is already false by
    // then.
    Destroy(std::exchange(opened_, nullptr));
    Destroy(std::exchange(blocker_, nullptr));
}

void Dropdown::Choose(int value) {
    Close();
    // Picking the option already shown closes the list without an event. Otherwise the value is
    // set before the event, so listeners that ask value() get the new one.
    if (value == value_) return;
    SetValue(value);
    onValueChanged.Invoke(value_);
}

}  // namespace Engine
