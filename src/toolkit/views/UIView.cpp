/*
 * Ties a view to its layer and its buttons for as long as it is loaded. OnLoad runs the base load
 * first, then stretches the view over its parent and subscribes to each button it finds. From then
 * on a click is turned into a message name and sent to the view's own object, until OnUnload
 * unsubscribes.
 */
#include "toolkit/views/UIView.hpp"

#include <cctype>

#include "engine/core/Format.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/ui/SafeArea.hpp"
#include "foundation/framework/FrameworkConsole.hpp"
#include "toolkit/assets/AudioPlayer.hpp"
#include "toolkit/views/TransformExtension.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

COMPONENT(UIView, UIViewBase)
COMPONENT(WidgetView, UIView)
COMPONENT(ScreenView, UIView)

void UIView::Fill() {
    Common::TransformExtension::Reset(transform());
    Common::TransformExtension::ToFull(*transform().asRect());
}

void UIView::OnPreload() {
    Fill();
    UIViewBase::OnPreload();
}

void UIView::OnLoad(const Payload& args) {
    UIViewBase::OnLoad(args);
    // Needed on every load, since TakeView may have moved a kept view to another parent.
    Fill();
    if (m_SafeAreaContainer) m_SafeAreaContainer->object().GetOrAdd<SafeArea>();
    if (m_SafeAreaContainer && UIManager::logEnable) LogSafeArea();
    // Buttons are gathered only here, so one added later stays unheard until the next load.
    actionButtons.clear();
    for (UIButton* button : object().AllBelow<UIButton>(true)) {
        button->onClick.RemoveListener(this, &UIView::OnActionBtnClick);  // a cached view may be loaded again while it shows
        button->onClick.AddListener(this, &UIView::OnActionBtnClick);
        actionButtons.push_back(button);
    }
}

void UIView::LogSafeArea() const {
    const Vector2 low = m_SafeAreaContainer->offsetMin(), high = m_SafeAreaContainer->offsetMax();
    const Rect safe = Screen::safeArea();
    Common::FrameworkConsole::LogFormat("UI", "{0} Set safe area container: offsetMin=({1}, {2}), offsetMax=({3}, {4}), safeRect=({5}, {6}, {7}, {8})", TemplateName(),
                                        low.x, low.y, high.x, high.y, safe.x, safe.y, safe.width, safe.height);
}

void UIView::OnUnload() {
    UIViewBase::OnUnload();
    for (const Ref<UIButton>& button : actionButtons)
        if (button) button->onClick.RemoveListener(this, &UIView::OnActionBtnClick);
}

std::string UIView::MessageFor(std::string_view buttonName) {
    std::string name(buttonName);
    const auto startsWith = [&name](std::string_view start) {
        return name.size() >= start.size() && std::equal(start.begin(), start.end(), name.begin(), [](char a, char b) { return a == std::tolower(uint8_t(b)); });
    };
    // The prefix matches in any case, and its underscore goes too: "BTN_ok" leaves "ok", which
    // gives "OnBtnOkClick". Elsewhere only "btn" and "Btn" are cut, so "PlayBTN" gives
    // "OnBtnPlayBTNClick". A bare "btn" leaves nothing and gives an empty result.
    if (startsWith("btn")) name.erase(0, startsWith("btn_") ? 4 : 3);
    for (const char* part : {"btn", "Btn"})
        for (size_t found = name.find(part); found != name.npos; found = name.find(part)) name.erase(found, 3);
    if (name.empty()) return {};
    name[0] = char(std::toupper(uint8_t(name[0])));
    return Format("OnBtn{0}Click", name);
}

void UIView::OnActionBtnClick(UIButton& target) {
    // Manager and sound choice are fetched before the message goes out, because its receivers may
    // close this view.
    const Ref<UIManager> manager = OwnerManager();
    const bool sounds = target.PlayClickAudio();
    object().Send(MessageFor(target.name()));
    if (sounds && manager) Common::AudioPlayer::PlaySoundOneShot(manager->DefaultAudio().buttonClickClip);
}

void ScreenView::OnLoad(const Payload& args) {
    UIView::OnLoad(args);
    if (m_PlayEnterAudio && OwnerManager()) Common::AudioPlayer::PlaySoundOneShot(OwnerManager()->DefaultAudio().enterScreenClip);
}

}  // namespace Tillgrove::UI
