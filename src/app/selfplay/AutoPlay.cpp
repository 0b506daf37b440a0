#include "app/selfplay/AutoPlay.hpp"

#include <algorithm>

#include "app/console/Console.hpp"
#include "app/screens/battle/cards/BattleRewardPop.hpp"
#include "app/screens/battle/hud/BattleVC.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

namespace Kestrune {

COMPONENT(AutoPlay, Component)

namespace {

constexpr float checkTime = 5;  // seconds between two changes of scenes that count
constexpr float step = 1.5f;    // seconds

void Press(const SceneObject& view, std::string_view buttonName) {
    for (Button* button : view.AllBelow<Button>())
        if (button->name() == buttonName) return button->onClick.Invoke();
}

}  // namespace

void AutoPlay::OnEnable() {
    if (!stageController) stageController = StageController::Instance();
    StartRoutine(Play());
}

void AutoPlay::Update() {
    WatchScenes();
    if (Input::touches().size() == 3 || (Input::IsHeld(MouseButton::Left) && Input::IsHeld(MouseButton::Right))) object().SetActive(false);
}

void AutoPlay::WatchScenes() {
    sceneState = Scene::Loaded().size() < 3 ? SceneState::Hall : SceneState::Battle;
    if (sceneState == lastSceneState || interval <= checkTime) {
        interval += Time::deltaTime();
        return;
    }
    interval = 0;
    lastSceneState = sceneState;
    if (sceneState == SceneState::Battle) needEnterBattle = true;
    else {
        canEntryBattle = true;
        StopSweep();
    }
}

// --- What it does, over and over ---------------------------------------------------------------------------

Routine AutoPlay::Play() {
    co_await Seconds(2);
    Console::Execute("itemenergy 1000");
    Console::Execute("godmode on");
    PriorityWindowLayerViews.clear();
    if (const SceneObject* layer = Scene::FindObject("PriorityWindowLayer"))
        for (const Transform* view : layer->transform().children()) PriorityWindowLayerViews.emplace_back(&view->object());
    for (;;) {
        co_await Seconds(step);
        for (;; co_await Seconds(step)) {
            while (Scene::FindObject("LoadingView(Clone)")) co_await Seconds(step);
            co_await ClearPopups();
            if (!FindActivePopView()) break;
        }
        co_await ClearResults();
        co_await StartStage();
        co_await EnterBattle();
        co_await Sweep();
    }
}

Routine AutoPlay::ClearPopups() {
    static constexpr const char* popups[][2] = {
        {"OfflineView(Clone)", "GetBtn"},
        {"RateMeView(Clone)", "CancelBtn"},
        {"PlayerLvUpView(Clone)", "OneGetBtn"},
        {"GetRewardView(Clone)", "GetRewardView(Clone)"},
        {"BattleRewardDoubleView(Clone)", "ContinueBtn"},
        {"ContinueBattleView(Clone)", "ConfirmBtn"},
        {"BackdoorView(Clone)", "CloseBtn"},
        {"SettingView(Clone)", "CloseBtn"},
        // These wait for a player too; while one is open, the game wouldn't go on.
        {"PlayerLvUpView(Clone)", "GetBtn"},
        {"BattleStageRewardView(Clone)", "BackBtn"},
        {"InfiniteBattleShopView(Clone)", "CloseBtn"},
        {"StageRewardView(Clone)", "BackBtn"},
        {"7DaysLoginView(Clone)", "CloseBtn"},
        {"FighterPosterView(Clone)", "CloseBtn"},
        {"FighterToPiecesView(Clone)", "OkButton"},
        {"ActivityTipsView(Clone)", "CloseBtn"},
        {"ActivityView(Clone)", "CloseBtn"},
        {"DialogView(Clone)", "ConfirmBtn"},
    };
    for (const auto& [view, button] : popups) co_await FindViewThenInvokeButton(view, button, 2);
    co_await TakeCard();
    co_await TakeSeveralCards();
    co_await TakeEquipment();
}

Routine AutoPlay::TakeCard() {
    const Ref<UI::BattleRewardPop> panel = Scene::FindFirst<UI::BattleRewardPop>();
    for (const char* button : {"BattleRewardPrefab(Clone)", "SureBtn"}) {
        if (!panel) co_return;
        co_await UnscaledSeconds(1);
        if (panel) Press(panel->object(), button);
    }
}

// Presses all of them: those beyond the number that is wanted aren't taken.
Routine AutoPlay::TakeSeveralCards() {
    const Ref<SceneObject> panel = Scene::FindObject("BattleMultiRewardView(Clone)");
    if (!panel) co_return;
    co_await UnscaledSeconds(2);
    if (!panel || !panel->activeInHierarchy()) co_return;
    for (Button* card : panel->AllBelow<Button>())
        if (card->name() == "BattleMultiRewardPrefab(Clone)") card->onClick.Invoke();
    Press(*panel, "SureBtn");
}

// An endless flight offers equipment in place of cards.
Routine AutoPlay::TakeEquipment() {
    const char* name = "InfinityBattleRewardView(Clone)";
    const SceneObject* panel = Scene::FindObject(name);
    if (Toggle* piece = panel ? panel->FindBelow<Toggle>() : nullptr) piece->SetIsOn(true);
    co_await FindViewThenInvokeButton(name, "SureBtn", 2);
}

Routine AutoPlay::ClearResults() {
    co_await FindViewThenInvokeButton("BattleVictoryView(Clone)", "ReturnBtn", 3);
    co_await FindViewThenInvokeButton("BattleFailedView(Clone)", "ReturnBtn", 3);
    co_await FindViewThenInvokeButton("BattleRewardSurpView(Clone)", "BattleRewardPrefab(Clone)", 2);
    co_await FindViewThenInvokeButton("BattleRewardSurpView(Clone)", "SureBtn", 2);
    co_await FindViewThenInvokeButton("StageRewardView(Clone)", "BackBtn", 2);
}

Routine AutoPlay::StartStage() {
    if (!canEntryBattle || FindActivePopView() || Scene::FindObject("LoadingView(Clone)")) co_return;
    const Ref<SceneObject> start = Scene::FindObject("SureBtn");
    if (!start) co_return;
    co_await UnscaledSeconds(2);
    if (start) Press(*start, start->name());
    canEntryBattle = false;
}

Routine AutoPlay::EnterBattle() {
    if (!needEnterBattle) co_return;
    co_await UnscaledSeconds(1);
    if (!stageController || stageController->GetCurrState() != StageState::Ready) co_return;
    co_await UnscaledSeconds(1);
    const SceneObject* view = Scene::FindObject("BattleView(Clone)");
    auto* battle = view ? view->Get<UI::BattleVC>() : nullptr;
    if (!battle) co_return;
    battle->EnterBattle();
    needEnterBattle = false;
}

Routine AutoPlay::Sweep() {
    if (!player) player = Scene::FindObject("player1(Clone)");
    if (needEnterBattle || isMovingPlayer || !player || !player->activeInHierarchy() || sceneState != SceneState::Battle) co_return;
    co_await UnscaledSeconds(3);
    if (!player) co_return;
    const auto move = [this](float from, float to, float seconds) { return Tween::Value(from, to, seconds, {this, &AutoPlay::MovePlayer}).SetEase(Ease::Linear); };
    playerMovingSeq = Sequence().Append(move(player->transform().position().x, 1.63f, 2)).Append(move(1.63f, -1.63f, 4)).Append(move(-1.63f, 0, 2));
    playerMovingSeq.SetLoops(Tween::endless, LoopType::Yoyo);
    isMovingPlayer = true;
}

// --- Hands ---------------------------------------------------------------------------------------------------

Routine AutoPlay::FindViewThenInvokeButton(std::string viewName, std::string buttonName, float delay) {
    const Ref<SceneObject> view = Scene::FindObject(viewName);
    if (!view) co_return;
    co_await UnscaledSeconds(delay);
    if (view && view->activeInHierarchy() && (IsPopView(viewName) || !FindActivePopView())) Press(*view, buttonName);
}

const SceneObject* AutoPlay::FindActivePopView() const {
    const auto found = std::ranges::find_if(PriorityWindowLayerViews, [](const Ref<SceneObject>& view) { return view && view->activeInHierarchy(); });
    return found == PriorityWindowLayerViews.end() ? nullptr : found->get();
}

bool AutoPlay::IsPopView(std::string_view name) const {
    return std::ranges::any_of(PriorityWindowLayerViews, [name](const Ref<SceneObject>& view) { return view && view->name() == name; });
}

void AutoPlay::MovePlayer(float x) {
    if (!player) return;
    const Vector3 place = player->transform().position();
    player->transform().SetPosition({x, place.y, place.z});
}

void AutoPlay::StopSweep() {
    playerMovingSeq.Kill();
    isMovingPlayer = false;
}

}  // namespace Kestrune
