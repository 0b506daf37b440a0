// Covers everything while the game waits for something. After a while a touch cancels the waiting; the back key may do so at once.
#pragma once
#include "engine/ui/Text.hpp"
#include "toolkit/views/UIView.hpp"

namespace Tillgrove::UI {

class UILoadingBar : public UIView {
public:
    struct Wait {
        float cancelTime = 8;  // seconds after which a touch cancels; 0: never
        bool allowAdrbackCancelDirectly = false;
        std::string message;
    };

    Callback<> onCanceled;
    bool IsCancelled() const { return cancelled_; }
    void CancelLoading();

    void OnLoad(const Payload& args) override;  // a Wait
    void OnAndroidBack() override;

private:
    void OnBtnCloseClick(UIButton&);

    Ref<Text> m_MessageText;
    FIELDS_OF(UIView, m_MessageText)
    OPTIONAL(m_MessageText, m_SafeAreaContainer)

    Wait wait_;
    double beginTime_ = 0;
    bool cancelled_ = false;
};

}  // namespace Tillgrove::UI
