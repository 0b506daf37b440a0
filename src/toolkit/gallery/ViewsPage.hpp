// The gallery's page of the view manager. Each view of gallery/Views carries a SampleViewButtons, and each of its buttons calls
// the method that has the button's name.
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
    Ref<Transform> m_Part;  // where OnBtnPartClick adds a part, or removes it
    FIELDS(m_Name, m_Part)
    OPTIONAL(m_Name, m_Part)
    MESSAGES(OnBtnNextClick, OnBtnWindowClick, OnBtnAllClick, OnBtnWidgetClick, OnBtnPartClick, OnBtnMessageClick, OnBtnWaitClick)
};

}  // namespace Kestrune
