// The gem that came out of a merge, and what it has become better at, row by row. The merge's clip switches it on.
#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/items/GemSlot.hpp"

namespace Kestrune::UI {

class GemMergeDonePanel : public Component {
public:
    // Prepares the panel for the clip. onClose is called by a touch anywhere, once all rows have been shown.
    void Refresh(std::shared_ptr<GemData::GemEntity> before, std::shared_ptr<GemData::GemEntity> after, Callback<> onClose);

    Button* CloseButton() const { return closeBtn.get(); }

    void OnEnable() override;
    void OnDisable() override { Stop(); }

private:
    struct Row {
        Ref<SceneObject> root;
        Ref<Text> AttrNameText, OldValueText, NewValueText;
        Ref<CanvasGroup> AttrChangeBox;
        FIELDS(root, AttrNameText, OldValueText, NewValueText, AttrChangeBox)
    };

    size_t FillRows();  // returns how many rows are needed
    void AppendRow(Sequence& sequence, const Row& row) const;
    Tween FadeIn(Component& target) const;
    void WaitForTouch();
    void Stop();

    Ref<GemSlot> gemSlot;
    std::vector<Row> attrItems;
    Ref<Button> closeBtn;
    Ref<Text> title, closeTipsText;
    Ref<TextLocalization> gemNameText;
    float fadeTime = 0.3f;
    FIELDS(gemSlot, attrItems, closeBtn, title, closeTipsText, gemNameText, fadeTime)

    std::shared_ptr<GemData::GemEntity> oldGemEntity, newGemEntity;
    Tween running_;  // the rows that appear one by one, then the pulse of the last line
};

}  // namespace Kestrune::UI
