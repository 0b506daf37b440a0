// A line, or several, that the player types into, with the phone's keyboard and input methods.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"
#include "engine/ui/Text.hpp"

namespace Engine {

// The caret, or what is selected.
class TextMarks : public Graphic {
public:
    std::vector<Rect> marks;
    FIELDS_OF(Graphic)

    Rect Bounds() const override;
    void Fill(DrawList& list) override;
};

class InputField : public Selectable, public DragHandler {
public:
    Ref<Text> textComponent;   // shows what is typed
    Ref<Graphic> placeholder;  // shown while there is nothing
    int characterLimit = 0;    // characters, not bytes; 0: none
    bool multiLine = false;
    bool readOnly = false;
    bool password = false;  // shows dots
    Color selectionColor{0.30f, 0.72f, 1, 0.4f};
    Event<const std::string&> onValueChanged;
    Event<const std::string&> onEndEdit;  // the player is done: by Enter, or by touching something else

    const std::string& text() const { return text_; }
    void SetText(std::string text, bool tell = true);
    void Focus() { Pointer::Select(&object()); }

    // Places in the text, in bytes.
    size_t caret() const { return caret_; }
    size_t selectionStart() const { return std::min(caret_, anchor_); }
    size_t selectionEnd() const { return std::max(caret_, anchor_); }
    void SelectRange(size_t from, size_t to);

    void OnPointerDown(PointerEvent& event) override;
    bool WantsDrag(const PointerEvent&) const override { return focused_; }
    void OnBeginDrag(PointerEvent&) override {}
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent&) override {}
    void OnSelect() override;
    void OnDeselect() override;
    void OnEnable() override;
    void OnDisable() override;
    void LateUpdate() override;

private:
    void Insert(std::string_view added);
    void Erase(size_t from, size_t to);
    void Replace(std::string text, size_t caret);
    void MoveCaret(size_t to, bool select);
    void HandleKeys();
    void HandleCommands();
    size_t PlaceAt(Vector2 canvasPoint) const;
    size_t ToShown(size_t place) const;
    size_t FromShown(size_t place) const;
    void ShowText();
    void KeepCaretInSight();
    void ShowMarks();

    std::string text_;
    size_t caret_ = 0, anchor_ = 0;  // the selection lies between them
    bool focused_ = false;
    double blinkStart_ = 0;
    Vector2 scroll_{0};  // how far a text that is too long was moved, to the left or up
    Ref<TextMarks> marks_;

    FIELDS_OF(Selectable, text_, textComponent, placeholder, characterLimit, multiLine, readOnly, password, selectionColor, onValueChanged, onEndEdit)
    OPTIONAL(placeholder, targetGraphic)
};

}  // namespace Engine
