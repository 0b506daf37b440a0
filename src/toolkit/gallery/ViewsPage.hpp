// The buttons on the gallery's page of the view manager: each view of gallery/Views carries one of these, and its buttons
// reach it by their names.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Text.hpp"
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
    void OnBtnPartClick();
    void OnBtnMessageClick();
    void OnBtnWaitClick();

private:
    Ref<Text> m_Name;       // the view's own
    Ref<Transform> m_Part;  // where one more part may be
    FIELDS(m_Name, m_Part)
    OPTIONAL(m_Name, m_Part)
    MESSAGES(OnBtnNextClick, OnBtnWindowClick, OnBtnAllClick, OnBtnWidgetClick, OnBtnPartClick, OnBtnMessageClick, OnBtnWaitClick)
};

}  // namespace Kestrune
