// Shows one of several options; a touch opens the list of all of them.
#pragma once
#include <string>
#include <vector>

#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"
#include "engine/ui/Text.hpp"

namespace Engine {

class Canvas;

class Dropdown : public Selectable, public ClickHandler, public SubmitHandler {
public:
    std::vector<std::string> options;
    Ref<Text> captionText;      // shows the chosen option
    Ref<RectTransform> list;    // inactive; a copy of it is opened, above everything else
    Ref<RectTransform> item;    // inside the list: a Button with a Text below; copied for each option
    Event<int> onValueChanged;  // the player has chosen another one

    int value() const { return value_; }
    void SetValue(int value);  // listeners aren't called
    void SetOptions(std::vector<std::string> options);

    void Open();
    void Close();
    bool isOpen() const { return bool(opened_); }

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override { Open(); }
    void OnEnable() override;
    void OnDisable() override;
    void LateUpdate() override;  // the back key closes the list only, not the screen behind it
    void CheckTemplate(FilePlace place) override;

private:
    static constexpr int32_t listOrder = 30000;

    void OpenBlocker(Canvas& root);
    void OnTouchBeside();
    void KeepOnScreen(RectTransform& shown) const;
    void Choose(int value);
    void ShowValue();

    int value_ = 0;
    double openedAt = 0;
    Ref<SceneObject> opened_, blocker_;

    FIELDS_OF(Selectable, options, value_, captionText, list, item, onValueChanged)
    OPTIONAL(targetGraphic)
};

}  // namespace Engine
