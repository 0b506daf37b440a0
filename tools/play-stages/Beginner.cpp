#include "Beginner.hpp"

#include "app/hub/GameController.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Pointer.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "services/ads/SampleVideo.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

namespace Kestrune {

namespace {

using Reason = Beginner::Reason;

constexpr const char *home = "NavigationBar/Level", *launch = "LevelView/SureBtn";

// Another number whenever he has gained, paid or improved something. Energy comes by itself.
int64_t StateOfRecord() {
    const IUserDataProxy& player = GameController::userDataProxy();
    EquipData::CompEntities pieces;
    GemData::GemEntities gems;
    player.GetOwnedEquipEntities(pieces);
    player.GetOwnedGems(gems, true);
    int64_t state = (player.RetrieveModel<CombatPowerModel>()->GetTotalPower() * 1000 + int64_t(pieces.size())) * 1000 + int64_t(gems.size()) * 10 + player.GuideId();
    for (int32_t type = 1; type < 200; ++type)
        if (ItemType(type) != ItemType::Energy) state = state * 31 + player.GetItemCount(ItemType(type));
    return state;
}

// Whether the control itself shows that picture: one on a button inside it belongs to that button.
bool Shows(const SceneObject& control, std::string_view sprite) {
    return std::ranges::any_of(control.AllBelow<Image>(), [&](const Image* image) {
        return image->enabled() && !image->material && image->shownSprite() && image->shownSprite()->name == sprite &&
               &dynamic_cast<const Component*>(image->FindAbove<ClickHandler>())->object() == &control;
    });
}

bool IsPointedAt(const SceneObject& control) {
    const SceneObject* hand = Scene::FindObject("PointRectTrans");
    const Graphic* hit = hand ? Pointer::Hit(Canvas::CanvasToScreen(hand->transform().position())) : nullptr;
    return hit && hit->transform().IsAtOrBelow(control.transform());
}

std::optional<Reason> WhyTap(const Touchable& target) {
    const SceneObject& control = *target.object;
    const WindowController* window = UIFrame::Main()->CurrentWindows();
    const bool isInWindow = window && control.transform().IsAtOrBelow(window->transform());
    if (control.FindAbove<SampleVideoView>()) return Scene::FindObject("DoneText") ? std::optional(Reason::Leaves) : std::nullopt;  // he sees it to its end
    if (IsPointedAt(control)) return Reason::Hand;
    if (target.name == launch) return Shows(control, "button_main") ? std::optional(Reason::Launches) : std::nullopt;  // grey without energy
    if (target.name == home) return window && window->ScreenId() == ViewConst::VIEW_LEVEL ? std::nullopt : std::optional(Reason::GoesHome);
    if (Shows(control, "badge")) return isInWindow ? Reason::News : Reason::NewsElsewhere;
    if (Shows(control, "button_main")) return Reason::Golden;
    if (Shows(control, "up") && Shows(control, "chosen")) return std::nullopt;  // a piece that he has chosen
    if (Shows(control, "up") || Shows(control, "halo")) return Reason::Arrow;
    if (Shows(control, "button_free")) return Reason::Gift;
    const auto* screen = control.FindAbove<ScreenController>();
    if (screen && screen->BackButton() && &screen->BackButton()->object() == &control) return Reason::Leaves;
    return std::nullopt;
}

}  // namespace

std::optional<Beginner::Wish> Beginner::Next() {
    constexpr int patience = 2;  // taps without any effect
    if (!UIFrame::Main() || !UIFrame::Main()->CurrentWindows()) return std::nullopt;
    const int64_t state = StateOfRecord();
    std::optional<Wish> best;
    Trial* trial = nullptr;
    for (const Touchable& target : FindTouchables()) {
        const std::optional<Reason> reason = WhyTap(target);
        if (!reason || (best && *reason >= best->reason)) continue;
        Trial& last = trials[Format("{0} {1} {2}", target.name, int(target.point.x), int(target.point.y))];
        if (last.state != state) last = {state, 0};
        if (last.count >= patience && *reason < Reason::Leaves) continue;
        best = {target, *reason, last.count + 1 == patience};
        trial = &last;
    }
    if (trial) ++trial->count;
    return best;
}

const char* Beginner::NameOf(Reason reason) {
    constexpr const char* names[] = {"the hand", "news", "golden", "an arrow", "a gift", "news elsewhere", "leaves", "goes home", "launches"};
    return names[size_t(reason)];
}

}  // namespace Kestrune
