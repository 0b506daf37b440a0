/*
 * Keeps the typed text with a caret and an anchor, and mirrors them into a text component and a
 * graphic for caret or selection. While the field has focus, LateUpdate takes typed text, then
 * keys, then draws both anew. Edits by the player pass through Insert or Erase into Replace, which
 * stores the text, sets the caret, shows the result and tells the listeners. Caret and anchor are
 * byte offsets into text_ and have to stand at the beginning of a character. The shown text can
 * hold dots or unfinished input instead, so ToShown and FromShown convert places.
 */
#include "engine/ui/InputField.hpp"

#include <cmath>

#include "engine/core/Time.hpp"
#include "engine/core/Utf8.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/ui/Canvas.hpp"

namespace Engine {

COMPONENT(InputField, Selectable)
COMPONENT(TextMarks, Graphic)

namespace {

constexpr double blinkSeconds = 1;
constexpr float caretWidth = 4;
constexpr std::string_view dot = "\u2022";

bool IsCommandHeld() {
    return Input::IsHeld(Key::LeftControl) || Input::IsHeld(Key::RightControl) || Input::IsHeld(Key::LeftCommand) || Input::IsHeld(Key::RightCommand);
}

// A stretch along the scrolling axis; for several lines it holds negated heights, so that values
// grow downwards.
struct Range {
    float from, to;
};

// Where the visible part of the text begins: as near as possible to where it began before, with the caret inside it and no
// empty space beside the text.
float Follow(float begin, float length, Range caret, Range text) { return std::clamp(std::clamp(begin, caret.to - length, caret.from), text.from, text.to - length); }

}  // namespace

Rect TextMarks::Bounds() const {
    Rect all = marks.empty() ? Rect() : marks.front();
    for (const Rect& mark : marks) all = all.Union(mark);
    return all;
}

void TextMarks::Fill(DrawList& list) {
    const DrawColor own = color;
    for (const Rect& mark : marks) list.AddRect(mark, {}, own);
}

// --- The text ------------------------------------------------------------------------------------

void InputField::SetText(std::string text, bool tell) {
    if (text == text_) return;
    text_ = std::move(text);
    // The caret stays at its byte if it can. When "abc" with the caret at 1 becomes "éa", byte 1
    // is inside é and the caret goes back to 0.
    caret_ = std::min(caret_, text_.size());
    if (caret_ < text_.size() && Utf8::IsInside(text_[caret_])) caret_ = Utf8::PlaceBefore(text_, caret_);
    anchor_ = caret_;
    ShowText();
    if (tell) onValueChanged.Invoke(text_);
}

void InputField::Insert(std::string_view added) {
    if (readOnly) return;
    std::string text = text_;
    text.erase(selectionStart(), selectionEnd() - selectionStart());
    std::string wanted;
    // Counted after the selection is taken out: with a limit of 10, ten characters and three of
    // them selected, three more fit.
    size_t room = characterLimit > 0 ? size_t(std::max(0, characterLimit - int(Utf8::Count(text)))) : SIZE_MAX;
    for (size_t at = 0; at < added.size() && room > 0; --room) {
        const size_t end = Utf8::PlaceAfter(added, at);
        const bool isControl = uint8_t(added[at]) < ' ' && !(multiLine && added[at] == '\n');
        // Makes up for the loop's --room, as a dropped character uses none. Without a limit this
        // wraps to 0 and straight back, which is defined for size_t.
        if (isControl) ++room;
        else wanted += added.substr(at, end - at);
        at = end;
    }
    const size_t start = selectionStart();
    text.insert(start, wanted);
    Replace(std::move(text), start + wanted.size());
}

void InputField::Erase(size_t from, size_t to) {
    if (readOnly || from == to) return;
    std::string text = text_;
    text.erase(from, to - from);
    Replace(std::move(text), from);
}

void InputField::Replace(std::string text, size_t caret) {
    const bool changed = text != text_;
    // Text and caret have to be in place before ShowText, which reads both, and the listeners come
    // last, so they find the field in its new state.
    text_ = std::move(text);
    MoveCaret(caret, false);
    ShowText();
    if (changed) onValueChanged.Invoke(text_);
}

void InputField::SelectRange(size_t from, size_t to) {
    // Cuts to the length but doesn't look for character boundaries; that is up to the caller. The
    // caret ends at `to`, which may lie before `from`.
    anchor_ = std::min(from, text_.size());
    caret_ = std::min(to, text_.size());
}

void InputField::MoveCaret(size_t to, bool select) {
    caret_ = to;
    if (!select) anchor_ = to;
    blinkStart_ = Time::unscaledTime();
}

// --- Fingers and focus ---------------------------------------------------------------------------

// Converts a place in the text to one in the shown text, which may be dots, and back.
size_t InputField::ToShown(size_t place) const { return password ? Utf8::Count(std::string_view(text_).substr(0, place)) * dot.size() : place; }

size_t InputField::FromShown(size_t place) const {
    if (!password) return std::min(place, text_.size());
    size_t result = 0;
    // Each dot stands for one character: shown byte 6, at three bytes a dot, is the place after
    // the second character.
    for (size_t i = 0; i < place / dot.size(); ++i) result = Utf8::PlaceAfter(text_, result);
    return result;
}

size_t InputField::PlaceAt(Vector2 canvasPoint) const {
    if (!textComponent) return 0;
    const Rect box = textComponent->rect();
    const Vector2 local = textComponent->transform().PointToLocal(Vector3(canvasPoint, 0));
    return FromShown(textComponent->layout().ByteAt(local - Vector2(box.x, box.yMax())));
}

void InputField::OnPointerDown(PointerEvent& event) {
    Selectable::OnPointerDown(event);
    if (event.button != MouseButton::Left || !IsInteractable()) return;
    Focus();
    MoveCaret(PlaceAt(event.position), false);
}

void InputField::OnDrag(PointerEvent& event) {
    if (focused_) MoveCaret(PlaceAt(event.position), true);
}

void InputField::OnSelect() {
    Selectable::OnSelect();
    if (!IsInteractable()) return;
    focused_ = true;
    blinkStart_ = Time::unscaledTime();
    const Rect box = transform().asRect()->rect();
    const Vector2 low = Canvas::CanvasToScreen(transform().PointToWorld({box.x, box.y, 0})),
                  high = Canvas::CanvasToScreen(transform().PointToWorld({box.xMax(), box.yMax(), 0}));
    // A read-only field still takes focus, for selecting and copying, but asks for no typing.
    if (!readOnly) Input::StartTyping({low.x, low.y, high.x - low.x, high.y - low.y});
}

void InputField::OnDeselect() {
    Selectable::OnDeselect();
    // Clears the focus before the rest, so that ShowText leaves out unfinished input, ShowMarks
    // removes the marks and onEndEdit comes once for each focus.
    if (!std::exchange(focused_, false)) return;
    Input::StopTyping();
    anchor_ = caret_;
    ShowText();
    ShowMarks();
    onEndEdit.Invoke(text_);
}

void InputField::OnEnable() {
    Selectable::OnEnable();
    ShowText();
}

void InputField::OnDisable() {
    if (focused_) Pointer::Select(nullptr);
    Selectable::OnDisable();
}

// --- Keys ------------------------------------------------------------------------------------------

void InputField::LateUpdate() {
    if (!focused_) return;
    if (!Input::typedText().empty()) Insert(Input::typedText());
    HandleKeys();
    // Enter may just have ended the editing, and OnDeselect has then drawn the field already.
    if (!focused_) return;
    ShowText();
    ShowMarks();
}

void InputField::HandleKeys() {
    const bool select = Input::IsHeld(Key::LeftShift) || Input::IsHeld(Key::RightShift);
    const bool isComposing = !Input::unfinishedText().empty();  // then the keys belong to the input method
    if (isComposing) return;
    if (IsCommandHeld()) return HandleCommands();
    const bool hasSelection = caret_ != anchor_;
    if (Input::WasPressedOrRepeats(Key::Backspace)) hasSelection ? Erase(selectionStart(), selectionEnd()) : Erase(Utf8::PlaceBefore(text_, caret_), caret_);
    if (Input::WasPressedOrRepeats(Key::Delete)) hasSelection ? Erase(selectionStart(), selectionEnd()) : Erase(caret_, Utf8::PlaceAfter(text_, caret_));
    // A selection without Shift collapses to its near end: from 2 to 5, Left goes to 2 and Right
    // to 5.
    if (Input::WasPressedOrRepeats(Key::Left)) MoveCaret(hasSelection && !select ? selectionStart() : Utf8::PlaceBefore(text_, caret_), select);
    if (Input::WasPressedOrRepeats(Key::Right)) MoveCaret(hasSelection && !select ? selectionEnd() : Utf8::PlaceAfter(text_, caret_), select);
    if (Input::WasPressed(Key::Home)) MoveCaret(0, select);
    if (Input::WasPressed(Key::End)) MoveCaret(text_.size(), select);
    if (Input::WasPressedOrRepeats(Key::Enter)) {
        if (multiLine) Insert("\n");
        else Pointer::Select(nullptr);
    }
}

void InputField::HandleCommands() {
    const std::string chosen = text_.substr(selectionStart(), selectionEnd() - selectionStart());
    if (Input::WasPressed(Key::A)) SelectRange(0, text_.size());
    // A password is neither copied nor cut. In a read-only field X still copies, and Erase then
    // refuses.
    if ((Input::WasPressed(Key::C) || Input::WasPressed(Key::X)) && !chosen.empty() && !password) Platform::SetClipboard(chosen);
    if (Input::WasPressed(Key::X) && !password) Erase(selectionStart(), selectionEnd());
    if (Input::WasPressed(Key::V)) Insert(Platform::Clipboard());
}

// --- Looks -------------------------------------------------------------------------------------------

void InputField::ShowText() {
    std::string shown = text_;
    if (password) {
        shown.clear();
        for (size_t i = Utf8::Count(text_); i > 0; --i) shown += dot;
    }
    // Unfinished input is only shown, not stored, and it is enough to hide the placeholder.
    if (focused_) shown.insert(ToShown(caret_), Input::unfinishedText());
    if (placeholder) placeholder->SetEnabled(shown.empty());
    if (!textComponent) return;
    textComponent->richText = false;
    textComponent->wrap = multiLine;
    textComponent->text = std::move(shown);
    KeepCaretInSight();
}

// A line that is too long moves sideways, several lines move up; a mask around the text has to hide what stands out.
void InputField::KeepCaretInSight() {
    const TextLayout& layout = textComponent->layout();
    const Rect text = layout.bounds(), view = textComponent->rect();
    Vector2 scroll(0);
    if (focused_) {
        const Vector2 caret = layout.PlaceOf(ToShown(caret_) + Input::unfinishedText().size());
        const float size = float(layout.fontSize());
        // With a view 100 wide, text from 0 to 300 and a scroll of 0, a caret at 130 moves the
        // scroll to 30; going back to 50 leaves it there. The range is widened to hold a caret
        // that stands beyond the text's bounds.
        if (!multiLine && text.width > view.width) scroll.x = Follow(scroll_.x, view.width, {caret.x, caret.x}, {text.x, std::max(text.xMax(), caret.x)});
        if (multiLine && text.height > view.height)
            scroll.y = Follow(scroll_.y, view.height, {-caret.y - Font::ascent * size, -caret.y + Font::descent * size}, {-text.yMax(), -text.y});
    }
    if (scroll == scroll_) return;
    RectTransform& place = textComponent->rectTransform();
    // Moves by the difference, so the position the text was given stays its base.
    place.SetAnchoredPosition(place.anchoredPosition() + Vector2(scroll_.x - scroll.x, scroll.y - scroll_.y));
    scroll_ = scroll;
}

void InputField::ShowMarks() {
    if (!textComponent) return;
    if (!marks_) {
        // Made on first use and below the text, so it moves along when that scrolls.
        SceneObject& object = SceneObject::CreateRect("Marks", &textComponent->transform());
        marks_ = &object.Add<TextMarks>();
        marks_->raycastTarget = false;
        marks_->rectTransform().SetAnchors(Vector2(0, 1), Vector2(0, 1));  // the origin of the text's layout
    }
    marks_->marks.clear();
    if (!focused_) return;
    const TextLayout& layout = textComponent->layout();
    const float size = float(layout.fontSize()), low = -Font::descent * size, height = (Font::ascent + Font::descent) * size;
    const size_t from = ToShown(selectionStart()), to = ToShown(selectionEnd()) + Input::unfinishedText().size();
    // Input in progress shows the caret at its end, even over a selection.
    if (from == to || !Input::unfinishedText().empty()) {
        marks_->color = textComponent->color;
        const bool isShown = std::fmod(Time::unscaledTime() - blinkStart_, blinkSeconds) < blinkSeconds / 2;
        const Vector2 place = layout.PlaceOf(to);
        if (isShown && !readOnly) marks_->marks.push_back({place.x - caretWidth / 2, place.y + low, caretWidth, height});
        return;
    }
    marks_->color = selectionColor;
    // One mark a line. With lines of bytes 0 to 6 and 6 to 14 and a selection from 3 to 8, the
    // first runs from 3 to the line's full width, the second from 6 to 8.
    for (size_t line = layout.LineOf(from); line <= layout.LineOf(to); ++line) {
        const TextLayout::Line& on = layout.lines()[line];
        const Vector2 start = layout.PlaceOf(std::max<size_t>(from, on.firstByte));
        const float end = to < on.endByte || line == layout.LineOf(to) ? layout.PlaceOf(to).x : layout.PlaceOf(on.firstByte).x + on.width;
        marks_->marks.push_back({start.x, start.y + low, end - start.x, height});
    }
}

}  // namespace Engine
