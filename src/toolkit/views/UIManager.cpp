/*
 * Takes views from their templates to the cache or to their end, and changes screens in routines
 * that spread over several frames. InitAsync has to run before a view is opened, because it makes
 * the layers and the sorter that opening relies on. GoToScreen loads the next screen and blocks
 * input; ChangeScreen then plays both effects, closes the old screen and tries to give input back.
 * CloseView is the shared ending of screens, windows, widgets, notices and the loading bar.
 */
#include "toolkit/views/UIManager.hpp"

#include <algorithm>
#include <cctype>
#include <stdexcept>

#include "engine/core/Find.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "toolkit/views/TransformExtension.hpp"

namespace Tillgrove::UI {

COMPONENT(UIManager, UIViewBase)

UIManager* UIManager::Main() {
    static Ref<UIManager> main;
    // The search runs again only when the manager found earlier has gone.
    if (main) return main.get();
    for (const Scene* scene : Scene::Loaded())
        for (const Transform* root : scene->roots())
            for (UIManager* manager : root->object().AllBelow<UIManager>()) {
                std::string tag = manager->object().tag;
                std::transform(tag.begin(), tag.end(), tag.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
                // A tag that contains "root" in any case, such as "UIRoot", wins at once;
                // otherwise the first manager found is taken.
                if (tag.find("root") != tag.npos) return (main = manager).get();
                if (!main) main = manager;
            }
    return main.get();
}

void UIManager::ShowMessage(const std::string& msg, const std::string& title, const Payload& args) {
    if (UIManager* manager = Main()) manager->PopupMessage(msg, title, args);
}

// --- Beginning -------------------------------------------------------------------------------------------------

Transform& UIManager::MakeLayer(const char* layerName) {
    SceneObject& layer = Common::CanvasUtil::CreateUIObject(layerName, &(m_ViewRoot ? m_ViewRoot->object() : object()));
    Common::TransformExtension::ToFull(*layer.transform().asRect());
    return layer.transform();
}

void UIManager::InitAsync() {
    // The layer doubles as the mark that this has run, so a second call changes nothing.
    if (screenLayer_) return;
    for (const Ref<SceneObject>& source : {m_ModelOverlayTemplate, m_LoadingBarTemplate, m_MessageTemplate})
        if (source && source->activeInHierarchy()) source->SetActive(false);  // it lies in the scene, where only its copies shall show
    messageTemplate_.value = m_MessageTemplate;
    loadingBarTemplate_.value = m_LoadingBarTemplate;
    screenLayer_ = &MakeLayer("ScreenLayer");
    popupLayer_ = &MakeLayer("PopupLayer");
    sorter_ = std::make_unique<PopupSorter>(*popupLayer_);
    StartRoutine(Preload());
}

Routine UIManager::Preload() {
    co_await NextFrame();
    for (size_t i = 0; i < m_ViewTemplates.size(); ++i) {
        // The routine waits inside this loop. The index and this copy stay usable even if the list
        // of templates grows meanwhile.
        const ViewTemplate source = m_ViewTemplates[i];
        // A template whose view was cached during an earlier wait needs no second one.
        if (!source.preload || !source.value || Cached(source.name)) continue;
        UIView* view = nullptr;
        if (source.type == ViewType::Screen) view = &TakeView<ScreenView>(*screenLayer_, source.name, false);
        if (source.type == ViewType::Window) view = &TakeView<WindowView>(*popupLayer_, source.name, false);
        if (source.type == ViewType::Widget) view = &TakeView<WidgetView>(*popupLayer_, source.name, false);
        if (!view) continue;
        view->OnPreload();
        while (!view->Preloaded()) co_await NextFrame();
        co_await NextFrame();
        if (!view->LoadCount()) view->OnUnload();  // else the view was opened meanwhile
        // A preloaded view is cached even if its template doesn't ask for that, so its first
        // opening can find it.
        CacheView(*view);
        co_await NextFrame();
    }
    initialized_ = true;
    onInitialized.Invoke();
}

// --- Views -----------------------------------------------------------------------------------------------------

const ViewTemplate* UIManager::GetViewTemplate(std::string_view tmplName) const {
    // The manager's own two templates come before one of the same name in the list.
    for (const ViewTemplate* own : {&messageTemplate_, &loadingBarTemplate_})
        if (own->name == tmplName) return own;
    return FindBy(m_ViewTemplates, &ViewTemplate::name, tmplName);
}

const ViewTemplate& UIManager::NeedTemplate(std::string_view tmplName) const {
    const ViewTemplate* found = GetViewTemplate(tmplName);
    // A template without a value counts as missing, since there would be nothing to copy.
    if (!found || !found->value) throw std::invalid_argument("[Tillgrove.UI.UIManager] no found template definition in UIManager.");
    return *found;
}

UIViewBase* UIManager::Cached(std::string_view tmplName) const {
    const auto found = std::find_if(cache_.begin(), cache_.end(), [&](const Ref<UIViewBase>& view) { return view && view->TemplateName() == tmplName; });
    return found == cache_.end() ? nullptr : found->get();
}

void UIManager::CacheView(UIViewBase& view) {
    // Holds at most one living view for each template; Cached passes over references whose view
    // has gone.
    if (!Cached(view.TemplateName())) cache_.emplace_back(&view);
}

void UIManager::CloseView(UIViewBase& view) {
    view.OnUnload();
    if (sorter_) sorter_->UnregisterChild(view.transform());
    // The template decides: with its cache flag the view is kept, unloaded but whole, for the next
    // opening.
    if (const ViewTemplate* source = GetViewTemplate(view.TemplateName()); source && source->cache) return CacheView(view);
    // A preloaded view may be in the cache without that flag, and must leave it before it is
    // destroyed.
    std::erase(cache_, Ref<UIViewBase>(&view));
    Destroy(&view.object());
}

// --- Screens ---------------------------------------------------------------------------------------------------

std::string UIManager::GoToScreen(std::string_view tmplName, std::string enterEffectTag, std::string exitEffectTag, const Payload& args) {
    // One change at a time: until ChangeScreen has emptied nextScreen_, further requests get an
    // empty name.
    if (nextScreen_) return {};
    ScreenView& next = TakeView<ScreenView>(*screenLayer_, tmplName, false);
    if (&next == currentScreen_.get()) {  // a cached screen can't replace itself
        next.SetVisible(true);
        return next.ViewName();
    }
    nextScreen_ = &next;
    SetInteractable(false);
    // The screen has its arguments before ChangeScreen makes it visible.
    next.OnLoad(args);
    StartRoutine(ChangeScreen(std::move(enterEffectTag), std::move(exitEffectTag)));
    return next.ViewName();
}

// Becomes true when the view has played the effect; at once if it has none.
std::shared_ptr<bool> UIManager::PlayEffect(UIView* view, const std::string& effectTag) {
    auto played = std::make_shared<bool>(true);
    auto* effect = view && !effectTag.empty() ? view->Get<IUIViewTransitionAnim>() : nullptr;
    if (!effect) return played;
    *played = false;
    // The callback shares the flag, so it may come after the waiting routine has ended.
    effect->PlayTransitionAnim(effectTag, [played] { *played = true; });
    return played;
}

// Undoes what an exit effect did to a cached view, so that it can be seen when it opens again without an effect.
void UIManager::UndoEffect(UIView* view, const std::string& effectTag) {
    if (auto* effect = view ? view->Get<IUIViewTransitionAnim>() : nullptr) effect->UndoTransitionAnim(effectTag);
}

Routine UIManager::ChangeScreen(std::string enterEffectTag, std::string exitEffectTag) {
    co_await NextFrame();
    if (currentScreen_) currentScreen_->OnExitBegin();
    if (nextScreen_) {
        nextScreen_->SetVisible(true);
        nextScreen_->OnEnterBegin();
    }
    // Both effects run at the same time, so the change takes as long as the longer one: 0.3 and
    // 0.5 seconds make 0.5.
    const std::shared_ptr<bool> entered = PlayEffect(nextScreen_.get(), enterEffectTag), left = PlayEffect(currentScreen_.get(), exitEffectTag);
    while (!*entered || !*left) co_await NextFrame();
    co_await NextFrame();
    if (currentScreen_) {
        currentScreen_->OnExitEnd();
        co_await NextFrame();
        // Tested again because the screen may have gone during the wait.
        if (currentScreen_) CloseView(*currentScreen_);
        UndoEffect(currentScreen_.get(), exitEffectTag);
        co_await NextFrame();
    }
    if (nextScreen_) nextScreen_->OnEnterEnd();
    prevScreen_ = currentScreen_ ? currentScreen_->TemplateName() : std::string();
    // Emptying nextScreen_ lets GoToScreen accept a new target, and comes before TrySetEnable so
    // that this change no longer counts as running.
    currentScreen_ = std::exchange(nextScreen_, nullptr);
    TrySetEnable();
}

ScreenView* UIManager::GetScreen(std::string_view viewName) const {
    // During a change both screens can be found, the coming one first.
    for (const Ref<ScreenView>& screen : {nextScreen_, currentScreen_})
        if (screen && screen->ViewName() == viewName) return screen.get();
    return nullptr;
}

void UIManager::TrySetEnable() {
    // Called at the end of each screen change and of each window's opening or closing. A
    // disableFlag above 0 keeps input blocked even when nothing moves any more.
    if (!IsTransiting() && disableFlag <= 0) SetInteractable(true);
}

// --- Everything that shows -------------------------------------------------------------------------------------

std::vector<UIView*> UIManager::AllViews(bool alsoNextScreen) const {
    std::vector<UIView*> views;
    const auto add = [&views](UIView* view) {
        if (view) views.push_back(view);
    };
    add(currentScreen_.get());
    if (alsoNextScreen) add(nextScreen_.get());
    // These lists rise by sortingOrder, so going backwards gives the highest first; windows come
    // before widgets.
    for (const Popups* popups : {&windows_, &widgets_})
        for (size_t i = popups->size(); i-- > 0;) add((*popups)[i]->view.get());
    for (size_t i = messages_.size(); i-- > 0;) add(messages_[i].get());
    return views;
}

void UIManager::Update() {
    // The back key is ignored while a finger is on the screen.
    if (!Input::WasBackPressed() || !Input::touches().empty()) return;
    // The loading bar takes the key from everything below it, even when it can't be used itself.
    UIView* target = loadingBar_ ? loadingBar_.get() : GetCurrScreenOrWindow();
    if (!target || !target->IsInteractable()) return;
    // A negative time means that no press has counted yet. Dropped presses don't restart the
    // interval: with 1 second and presses at 10.0, 10.4 and 11.2, the first and the third count.
    if (lastBackTime_ >= 0 && Time::unscaledTime() - lastBackTime_ < m_AndroidBackInterval) return;
    lastBackTime_ = Time::unscaledTime();
    target->object().Send("OnAndroidBack");
}

}  // namespace Tillgrove::UI
