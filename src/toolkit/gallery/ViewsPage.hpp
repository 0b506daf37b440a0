// The buttons on the gallery's page of the view manager: each view of gallery/Views carries one of these, and its buttons
// reach it by their names.
#pragma once
#include "engine/ui/Text.hpp"
#include "foundation/Names.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Kestrune {

// Starts the page's manager.
class ViewsPage : public Component {
public:
    void Start() override;
};

class SampleViewButtons : public Component {
public:
    void OnBtnNextClick();
    void OnBtnWindowClick();
    void OnBtnAllClick();
    void OnBtnWidgetClick();
    void OnBtnMessageClick();
    void OnBtnWaitClick();

private:
    Ref<Text> m_Name;  // the view's own
    FIELDS(m_Name)
    OPTIONAL(m_Name)
    MESSAGES(OnBtnNextClick, OnBtnWindowClick, OnBtnAllClick, OnBtnWidgetClick, OnBtnMessageClick, OnBtnWaitClick)
};

}  // namespace Kestrune
