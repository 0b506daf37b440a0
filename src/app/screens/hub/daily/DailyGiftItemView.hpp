// A gift of the day: opened for a video, a few times a day, with a pause after each. DailyGiftVC brings it up to date every second.
#pragma once
#include "config/tables/DailyGiftConfig.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "services/AdPoint.hpp"

namespace Kestrune {

class DailyGiftItemView : public Component {
public:
    using Opener = Callback<const DailyGiftTemplate*>;

    void Init(const DailyGiftTemplate& shown, const IUserDataProxy& player, Opener openBox);
    void Refresh(const IUserDataProxy& player);
    static AdPoint GetCurAdPoint(DailyGiftType type);

    void Awake() override { m_Btn->onClick.AddListener(this, &DailyGiftItemView::OnBtnClick); }

private:
    void SetReady(bool isReady);
    void OnBtnClick();
    void OnVideoEnd(bool isRewarded);

    Ref<TextLocalization> m_NameText;
    Ref<Image> m_IconImage;
    Ref<Text> m_LeftCountText, m_CantGetText;
    Ref<Button> m_Btn;
    Ref<SceneObject> m_GetObj, m_CantGetObj;
    FIELDS(m_NameText, m_IconImage, m_LeftCountText, m_CantGetText, m_Btn, m_GetObj, m_CantGetObj)

    const DailyGiftTemplate* gift = nullptr;
    Opener openGiftBox;
};

}  // namespace Kestrune
