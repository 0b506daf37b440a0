/*
 * Plays the result of a merge: the gem grows in, title and name fade in, then the rows appear one
 * by one. Refresh() stores both gems and locks the close button, and must come before the object
 * is enabled, because OnEnable() builds the animation from them. Only the end of the sequence
 * unlocks the button. Sequence and closing hint share running_, so Stop() ends whichever is
 * playing.
 */
#include "app/screens/hub/gems/GemMergeDonePanel.hpp"

namespace Kestrune::UI {

COMPONENT(GemMergeDonePanel, Component)

void GemMergeDonePanel::Refresh(std::shared_ptr<GemData::GemEntity> before, std::shared_ptr<GemData::GemEntity> after, Callback<> onClose) {
    oldGemEntity = std::move(before);
    newGemEntity = std::move(after);
    closeBtn->interactable = false;
    // The panel is used again for later merges; without this, earlier onClose callbacks would run
    // as well.
    closeBtn->onClick.RemoveAllListeners();
    closeBtn->onClick.AddListener([onClose] { onClose(); });
    closeTipsText->object().SetActive(false);
    gemSlot->Refresh(newGemEntity, false);
    for (const Row& row : attrItems) row.root->SetActive(false);
}

void GemMergeDonePanel::OnEnable() {
    // Enabled before any Refresh(), there is no gem to show yet.
    if (!newGemEntity) return;
    gemNameText->SetKey(newGemEntity->ownDef->nameKey, true);
    Stop();
    Sequence sequence;
    sequence.Append(Tween::Scale(gemSlot->transform(), 1, 0.3f).SetEase(Ease::OutBack).From(Vector3(0)));
    sequence.AppendInterval(0.25f).Append(FadeIn(*title)).Append(FadeIn(*gemNameText));
    const size_t rows = FillRows();
    for (size_t i = 0; i < rows; ++i) AppendRow(sequence, attrItems[i]);
    // Unscaled time keeps the animation going even while the game's time scale is 0.
    sequence.SetDelay(0.2f).SetUnscaled().SetOwner(*this).OnComplete(this, &GemMergeDonePanel::WaitForTouch);
    running_ = sequence;
}

void GemMergeDonePanel::Stop() { running_.Kill(); }

Tween GemMergeDonePanel::FadeIn(Component& target) const { return Tween::Fade(target, 1, fadeTime).SetEase(Ease::Linear).From(0); }

void GemMergeDonePanel::AppendRow(Sequence& sequence, const Row& row) const {
    // The row stays hidden until its turn. The reference is captured by value, as the callback
    // runs long after this method has returned.
    sequence.AppendCallback([root = row.root] { root->SetActive(true); });
    sequence.Append(FadeIn(*row.AttrNameText)).Join(Tween::Scale(row.AttrNameText->transform(), 1, 0.2f).SetEase(Ease::Linear).From(Vector3(2)));
    sequence.Append(FadeIn(*row.AttrChangeBox));
}

// The level first, then a row for each thing that the new gem does.
size_t GemMergeDonePanel::FillRows() {
    std::vector<CombineAttr> before, after;
    oldGemEntity->ExtractAttrDefToAttrs(before);
    newGemEntity->ExtractAttrDefToAttrs(after);
    // One more than the attributes, for the level, but no more than there are rows: three
    // attributes and three rows show the level and the first two attributes.
    const size_t rows = std::min(after.size() + 1, attrItems.size());
    for (size_t i = 0; i < rows; ++i) {
        const Row& row = attrItems[i];
        row.AttrNameText->text = i ? after[i - 1].ToFormatedDescString() : TextLocalization::GetLocalization("star_level");
        row.NewValueText->text = i ? after[i - 1].GetValueString() : std::to_string(newGemEntity->level);
        // Old and new values are paired by position, so both gems must list their attributes in
        // the same order. If the old gem has one attribute and the new one two, row 1 shows the
        // old value and row 2 shows "0".
        row.OldValueText->text = !i ? std::to_string(oldGemEntity->level) : i <= before.size() ? before[i - 1].GetValueString() : "0";
    }
    return rows;
}

void GemMergeDonePanel::WaitForTouch() {
    closeBtn->interactable = true;
    closeTipsText->object().SetActive(true);
    // Blinks between 0.2 and 1 without end, until Stop() kills it.
    running_ = Tween::Fade(*closeTipsText, 1, 1).SetEase(Ease::Linear).SetLoops(Tween::endless, LoopType::Yoyo).SetUnscaled().From(0.2f);
}

}  // namespace Kestrune::UI
