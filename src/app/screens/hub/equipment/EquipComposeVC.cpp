/*
 * Lets the player choose three pieces of one kind and rating and asks for their merge.
 * UpdateListDisplay fetches and sorts the pieces, PutGroupsFirst moves the groups that can be
 * merged to the top, and uncompseEntities holds the choice. A touch on the list, on a place or on
 * quick fill changes that array and then calls UpdateChoice, which derives the marks, the places
 * and the merge button from it. The result arrives through onEquipComposed, and the list is
 * rebuilt once its clip has ended.
 */
#include "app/screens/hub/equipment/EquipComposeVC.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(EquipComposeVC, WindowController)

SCREEN_BINDER(EquipComposeProperties& props) {
    GameController& hub = GameController::Instance();
    props.userData = &GameController::userDataProxy();
    props.backBtnAction = {&hub, &GameController::HandleBackEquipBtnClick};
    props.Sort = {&hub, &GameController::SortEquipComp};
}

SAMPLE_RECORD(EquipComposeProperties&) { GameController::Instance().ChangeNavigationBarState(true, false); }

namespace {

// Pieces with the same key can be merged with each other.
std::string KindOf(const EquipData::CompEntity& piece) { return Format("{0}_{1}", piece.compId, EquipExtension::GetRating(piece)); }

}  // namespace

void EquipComposeVC::AddListeners() {
    m_EquipListView->Init();
    m_EquipListView->onItemPointerClick.AddListener(this, &EquipComposeVC::OnEquipEntityClick);
    m_BackButton->onClick.AddListener([this] { Properties().backBtnAction(); });
    m_ComposeBtn->onClick.AddListener(this, &EquipComposeVC::OnComposeBtnClick);
    m_QuickPutinBtn->onClick.AddListener(this, &EquipComposeVC::QuickPutinBtnClick);
    m_CloseMergeAnimationPopBtn->onClick.AddListener(this, &EquipComposeVC::OnCloseMergeAnimationPopBtnClick);
    // The index is captured by value and later used on uncompseEntities, so there may be no more
    // views than its three places.
    for (size_t i = 0; i < m_UncomposePlaceViews.size(); ++i) m_UncomposePlaceViews[i].button->onClick.AddListener([this, i] { OnPlaceButtonClick(i); });
}

void EquipComposeVC::OnPropertiesSet() {
    Listen(&Player().onEquipComposed, &EquipComposeVC::OnEquipComposed);
    // A window closed in the middle of the clip would otherwise come back without a working back
    // button.
    composed = false;
    m_MergeAnimationPop->SetActive(false);
    UpdateListDisplay();
}

// --- The list --------------------------------------------------------------------------------------------------

void EquipComposeVC::UpdateListDisplay() {
    EquipData::CompEntities pieces;
    Player().GetUnderTopRatingEquipEntities(pieces);
    Properties().Sort(Player().LastChooseSortType(), pieces);
    // Has to come before the items are added and the fill button is tinted, since it sets the
    // composed flags and nextThree_.
    PutGroupsFirst(pieces);
    m_EquipListView->RemoveAllItems();
    for (const Piece& piece : pieces) m_EquipListView->AddItem("", piece);
    m_EquipListView->ScrollTo(0, 1);
    m_EmptyText->SetActive(pieces.empty());
    m_QuickPutinBtn->Get<Graphic>()->material = nextThree_.empty() ? m_GrayMat : nullptr;
    uncompseEntities.fill(nullptr);
    UpdateChoice();
}

void EquipComposeVC::PutGroupsFirst(EquipData::CompEntities& pieces) {
    OrderedMap<std::string, EquipData::CompEntities> kinds;
    for (const Piece& piece : pieces) kinds[KindOf(*piece)].push_back(piece);
    EquipData::CompEntities ordered;
    for (auto& [kind, group] : kinds) {
        // A group of 2 stays behind, while one of 5 goes to the top as a whole, in the order that
        // Sort gave it.
        const bool canMerge = group.size() >= uncompseEntities.size();
        for (const Piece& piece : group) piece->composed = canMerge;
        if (canMerge) ordered.insert(ordered.end(), group.begin(), group.end());
    }
    // Taken before the remaining pieces are appended: ordered holds whole groups of at least three
    // here, so its first three are of one kind, and without such a group nextThree_ is empty.
    nextThree_.assign(ordered.begin(), ordered.begin() + std::min<ptrdiff_t>(ptrdiff_t(ordered.size()), ptrdiff_t(uncompseEntities.size())));
    std::copy_if(pieces.begin(), pieces.end(), std::back_inserter(ordered), [](const Piece& piece) { return !piece->composed; });
    pieces = std::move(ordered);
}

// --- Choosing --------------------------------------------------------------------------------------------------

void EquipComposeVC::Toggle(const Piece& piece) {
    if (piece->locked) return;
    auto place = std::find(uncompseEntities.begin(), uncompseEntities.end(), piece);
    const bool isIn = place != uncompseEntities.end();
    // A chosen piece leaves its own place, another goes into the first free one: with the middle
    // place empty, the next piece lands there and the others don't move.
    if (!isIn) place = std::find(uncompseEntities.begin(), uncompseEntities.end(), nullptr);
    if (place == uncompseEntities.end()) return;  // all three are full
    *place = isIn ? nullptr : piece;
    UpdateChoice();
}

void EquipComposeVC::OnPlaceButtonClick(size_t place) {
    uncompseEntities[place] = nullptr;
    UpdateChoice();
}

void EquipComposeVC::OnComposeBtnClick() {
    if (composed || !IsFull()) return;
    // Compares the objects and not just the ids, so a piece that the player's data has replaced
    // counts as gone too.
    const auto isGone = [this](const Piece& piece) { return Player().GetOwnedEquipEntity(piece->id) != piece; };
    if (std::ranges::any_of(uncompseEntities, isGone)) return UpdateListDisplay();  // the server has merged them, and its answer was lost
    Player().ComposeEquipComp({uncompseEntities.begin(), uncompseEntities.end()});
}

// Puts the piece that is in use first, else the one of the highest level: the result keeps the first one's place and level.
// While nothing can be merged, it only takes out what was chosen.
void EquipComposeVC::QuickPutinBtnClick() {
    uncompseEntities.fill(nullptr);
    if (nextThree_.empty()) return UpdateChoice();
    std::copy(nextThree_.begin(), nextThree_.end(), uncompseEntities.begin());
    auto base = std::find_if(uncompseEntities.begin(), uncompseEntities.end(), [this](const Piece& piece) { return Player().IsUsedEquipEntity(*piece); });
    if (base == uncompseEntities.end())
        base = std::max_element(uncompseEntities.begin(), uncompseEntities.end(), [](const Piece& a, const Piece& b) { return a->level < b->level; });
    // Moves the base to the front and keeps the order of the others: A, B, C with base C become C,
    // A, B. At levels 4, 9, 9 with none in use, the first 9 is the base.
    std::rotate(uncompseEntities.begin(), base, base + 1);
    UpdateChoice();
}

void EquipComposeVC::UpdateChoice() {
    UpdateItemViewsSelectionAndLocked();
    for (size_t i = 0; i < m_UncomposePlaceViews.size(); ++i) {
        const Piece& piece = uncompseEntities[i];
        m_UncomposePlaceViews[i].Show(piece.get());
        m_UncomposePlaceViews[i].usedSign->SetActive(piece && Player().IsUsedEquipEntity(*piece));
        m_UncomposePlaceViews[i].button->interactable = piece != nullptr;
    }
    m_ComposeBtn->interactable = IsFull();
}

// Whatever can't join the chosen ones is locked.
void EquipComposeVC::UpdateItemViewsSelectionAndLocked() {
    const auto chosen = std::find_if(uncompseEntities.begin(), uncompseEntities.end(), [](const Piece& piece) { return piece != nullptr; });
    const std::string kind = chosen == uncompseEntities.end() ? "" : KindOf(**chosen);
    for (const auto& item : m_EquipListView->DataCollection()) {
        const Piece piece = item->CustomObjectAs<Piece>();
        piece->selected = Contains(uncompseEntities, piece);
        // With nothing chosen the kind is empty and no piece is locked, so taking the last one out
        // frees the whole list again.
        piece->locked = !kind.empty() && KindOf(*piece) != kind;
        item->NotifyPropertyChanged("locked");
    }
}

}  // namespace Kestrune
