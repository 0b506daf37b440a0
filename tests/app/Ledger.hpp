// Keeps the books of a player in the whole game: what his record loses must be what a button said that he pressed, and what it
// gains must be shown to him, once, by the screen that tells of it.
//   Ledger ledger;  ledger.Open();  ledger.Press(point);  ... ledger.Frame();  EXPECT_EQ(ledger.faults, "");
#pragma once
#include "Accounts.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Pointer.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

class Ledger {
public:
    // To be called at each start of the game.
    void Open() {
        last_ = Accounts::Owned(Player());
        growth_ = Accounts::Growth(Player());
        sum_ = Accounts::RecordSum(Player());
        shown_.clear();
        given_.clear();
        Player().onEnergyGot.AddListener([this](Kestrune::EnergyAcquireWay way) { OnEnergyGot(way); });
        Player().onRewardCollected.AddListener([this](Kestrune::RewardType, const std::vector<Kestrune::ItemBundle>& items, const std::vector<int32_t>&) {
            for (const Kestrune::ItemBundle& item : items)
                if (item.itemType == Kestrune::ItemType::Energy) energyGot_ += item.itemCount;
        });
    }

    // To be called before a finger touches the screen: reads what the button there says.
    void Press(Engine::Vector2 point) {
        ++presses;
        const Engine::Graphic* hit = Engine::Pointer::Hit(point);
        for (const Engine::SceneObject* up = hit ? &hit->object() : nullptr; up; up = up->parent())
            if (up->Get<Engine::Button>()) return Read(*up);
    }

    // To be called after each frame.
    void Frame() {
        ++frames_;
        if (const int64_t sum = Accounts::RecordSum(Player()); std::exchange(sum_, sum) != sum) Book();
        for (const GiftPlace& where : giftPlaces) Compare(where);
        if (!Shows(Kestrune::ViewConst::VIEW_DAILY_MISSION)) std::erase_if(given_, &Gift::isFromMissions);  // he left before the chest had opened
        constexpr int longestWait = 900;                                                                    // frames, until the wheel stands still
        for (const Gift& gift : given_)
            if (frames_ - gift.frame == longestWait) faults += "gave" + Accounts::ToText(gift.things) + " and never showed it; ";
    }

    std::string faults;
    int presses = 0;
    int paidPress = 0;  // the last press that has cost something

private:
    using Amounts = Accounts::Amounts;
    using ViewConst = Kestrune::ViewConst;

    struct ButtonText {
        int press;
        std::vector<int64_t> price, beside;
    };
    struct Gift {
        Amounts things;
        int frame;
        bool isFromMissions;
    };
    // Where a screen shows what was just given; null: anywhere on it.
    struct GiftPlace {
        const char* screen;
        const char* place;
    };
    static constexpr GiftPlace giftPlaces[] = {{ViewConst::VIEW_GETREWARD, "RewardListView"},
                                               {ViewConst::VIEW_GETEQUIP, "Prize"},
                                               {ViewConst::VIEW_GET_ITEMS_CHEST, "Prize"},
                                               {ViewConst::VIEW_GETEQUIP_TEN, "Cells"},
                                               {ViewConst::VIEW_GETITEM_TEN, "Cells"},
                                               {ViewConst::VIEW_SWEEP_REWERD_VIEW, "ItemRoot"},
                                               {ViewConst::VIEW_EQUIP_COMPOSE, "Back"},
                                               {ViewConst::VIEW_GEM_MERGE_VIEW, "GemMergeDonePanel"},
                                               {ViewConst::BATTLE_FAILED, nullptr},
                                               {ViewConst::BATTLE_VICTORY, nullptr}};

    static Kestrune::IUserDataProxy& Player() { return Kestrune::GameController::userDataProxy(); }
    static bool Shows(const char* screenId) {
        const auto* screen = Kestrune::UIFrame::Main() ? Kestrune::UIFrame::Main()->Find(screenId) : nullptr;
        return screen && screen->showing();
    }
    static bool Has(const std::vector<int64_t>& numbers, int64_t number) { return std::ranges::find(numbers, number) != numbers.end(); }

    // --- What is taken --------------------------------------------------------------------------------------------------
    void Read(const Engine::SceneObject& button) {
        ButtonText said{presses, Accounts::PriceIn(button), {}};
        const Engine::SceneObject* around = button.parent();
        if (around) said.beside = Accounts::PriceIn(*around);
        for (size_t i = 0; around && i < around->childCount(); ++i)
            if (around->child(i).name() == "Cost" && around->child(i).activeInHierarchy())
                for (const int64_t number : Accounts::PriceIn(around->child(i))) said.price.push_back(number);
        if (button.name() == "ComposeBtn" || button.name() == "MergeBtn") said.price = {2, 3};  // three become one, of the same kind or the next
        const Engine::SceneObject* stars = Engine::Scene::FindObject("RewardCurrentText");
        starsForAbsence_ = stars && stars->activeInHierarchy() ? Accounts::PriceIn(*stars).at(0) : 0;
        said_.push_back(std::move(said));
        if (said_.size() > 20) said_.erase(said_.begin());
    }

    void Book() {
        const Amounts now = Accounts::Owned(Player());
        const int64_t growth = Accounts::Growth(Player());
        Amounts taken, got;
        for (const auto& [picture, count] : Accounts::Difference(now, last_)) (count < 0 ? taken : got)[picture] = std::abs(count);
        const bool isInBattle = Kestrune::StageController::Instance()->GetCurrState() != Kestrune::StageState::None;
        if (!taken.empty() && got.empty() && growth == growth_ && !isInBattle) faults += "took" + Accounts::ToText(taken) + " for nothing; ";
        if (!taken.empty()) FindPrice(taken);
        LeaveOutWhatIsSeen(got);
        if (!got.empty()) given_.push_back({got, frames_, Shows(ViewConst::VIEW_DAILY_MISSION)});
        last_ = now;
        growth_ = growth;
    }

    // A talent and a fighter's level may be paid in the same frame: then two buttons have said it together.
    void FindPrice(const Amounts& taken) {
        for (const auto& [picture, count] : taken)
            if (!WasSaid(count) && !WasSaidByTwo(count)) faults += Engine::Format("took {0}x {1}, which no button said; ", count, picture);
    }

    // Whether one of the last buttons named this price, the newest first. What a button says counts for one purchase only.
    bool WasSaid(int64_t price) {
        const auto found = std::find_if(said_.rbegin(), said_.rend(), [&](const ButtonText& said) { return Has(said.price, price); });
        if (found == said_.rend()) return false;
        paidPress = std::max(found->press, paidPress);
        found->price.erase(std::ranges::find(found->price, price));
        return true;
    }
    bool WasSaidByTwo(int64_t sum) {
        for (auto said = said_.rbegin(); said != said_.rend(); ++said)
            for (const int64_t price : std::vector(said->price)) {
                const ButtonText before = *said;
                said->price.clear();  // the rest of the sum must stand on another button
                const bool isRight = price > 0 && price < sum && WasSaid(sum - price);
                *said = before;
                if (isRight) return WasSaid(price);
            }
        return false;
    }

    // --- What is given --------------------------------------------------------------------------------------------------
    // Leaves out what needs no screen to tell of it: energy, which OnEnergyGot checks; stars for absence, which a button or the
    // tips line names; a new fighter, which the hangar shows.
    void LeaveOutWhatIsSeen(Amounts& got) {
        if (const int64_t energy = std::exchange(energyGot_, 0); energy > 0 && (got["energy"] -= energy) == 0) got.erase("energy");
        if (const auto stars = got.find("star"); stars != got.end() && AreForAbsence(stars->second)) got.erase(stars);
        if (Shows(ViewConst::VIEW_FIGHTER_SELECT)) std::erase_if(got, [](const auto& item) { return item.first.starts_with("Fighter"); });
    }

    bool AreForAbsence(int64_t stars) const {
        const Engine::SceneObject* line = Engine::Scene::FindObject("TipsText");
        const bool isInLine = line && line->activeInHierarchy() && Has(Accounts::PriceIn(*line), stars);
        return isInLine || (starsForAbsence_ > 0 && (stars == starsForAbsence_ || stars == 2 * starsForAbsence_));
    }

    void OnEnergyGot(Kestrune::EnergyAcquireWay way) {
        const int64_t got = Player().EnergyCount() - last_["energy"];
        const bool isRight = way == Kestrune::EnergyAcquireWay::AutoRecover ? Player().EnergyCount() <= Kestrune::GameConst::ENERGY_LIMIT
                                                                            : std::ranges::any_of(said_, [&](const ButtonText& said) { return Has(said.beside, got); });
        if (!isRight) faults += Engine::Format("gave {0} energy, which nothing said; ", got);
        energyGot_ += got;
    }

    // What a screen shows as a gift must have been given before the screen closes.
    void Compare(const GiftPlace& where) {
        const Engine::Transform* place = Shows(where.screen) ? &Kestrune::UIFrame::Main()->Find(where.screen)->transform() : nullptr;
        if (place && where.place) place = place->FindDescendant(where.place);
        if (!place || !place->object().activeInHierarchy()) {
            if (const auto told = shown_.find(where.screen); told != shown_.end()) {
                if (!told->second.empty()) faults += std::string(where.screen) + " showed" + Accounts::ToText(told->second) + ", which was never given; ";
                shown_.erase(told);
            }
            return;
        }
        const Amounts things = Accounts::ThingsShownIn(place->object());
        const bool isNew = !shown_.contains(where.screen);
        Amounts& open = shown_[where.screen];
        if (Settle(things)) open.clear();
        else if (isNew || !open.empty()) open = things;
    }

    // One gift, or all that wait: two chests may open together.
    bool Settle(const Amounts& things) {
        const auto gift = std::ranges::find(given_, things, &Gift::things);
        if (gift != given_.end()) return given_.erase(gift), true;
        Amounts all;
        for (const Gift& waiting : given_)
            for (const auto& [picture, count] : waiting.things) all[picture] += count;
        if (given_.empty() || all != things) return false;
        given_.clear();
        return true;
    }

    Amounts last_;
    int64_t growth_ = 0, sum_ = 0, energyGot_ = 0, starsForAbsence_ = 0;
    int frames_ = 0;
    std::vector<ButtonText> said_;          // by the last buttons
    std::vector<Gift> given_;               // not shown yet
    std::map<std::string, Amounts> shown_;  // by screens; empty once it was found among the gifts
};
