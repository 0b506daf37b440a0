// Lists what an endless flight brings, wave by wave ("InfiniteRewardPreviewView").
#pragma once
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

namespace Data {
// A declaration is enough for the pointer below; the full table is needed only where its rewards
// are read.
class StageConfig;
}

struct InfiniteRewardPreviewProperties : WindowProperties {
    // Not owned; the screen binder takes it from the DataManager.
    const Data::StageConfig* stageConfig = nullptr;
};

namespace UI {

class InfiniteRewardPreviewView : public AWindowController<InfiniteRewardPreviewProperties> {
public:
    // Going back uses the same button as confirming, so both close the window in one way.
    Button* BackButton() const override { return m_SureBtn.get(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnSureBtnClick();

    Ref<Button> m_SureBtn;
    Ref<UIListView> m_List;
    FIELDS_OF(AWindowController, m_SureBtn, m_List)
};

class InfiniteRewardPreviewItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    // Rows are there to be read, so one that takes no input keeps its full opacity.
    float NoninteractableAlpha() const override { return 1; }

private:
    Ref<Text> m_LevelText;
    Ref<Transform> m_RewardGroup;
    Ref<SceneObject> m_RewardItem;
    FIELDS(m_LevelText, m_RewardGroup, m_RewardItem)
};

}  // namespace UI
}  // namespace Kestrune
