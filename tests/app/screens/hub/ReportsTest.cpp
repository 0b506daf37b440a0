// What the analytics hear of the home screens: each thing as often as it happens.
#include "app/SampleGame.hpp"
#include "config/GameConst.hpp"
#include "services/AnalyticsSink.hpp"

using namespace Kestrune;

namespace {

// Puts a listener in the place of the analytics, plays the screens and compares what was reported.
// The listener keeps only actions, each written as its name and its play_id, such as
// "gt_ad_button_show 10". Heard() hands the list over and leaves it empty, so each check sees only
// what came since the last call.
class ReportsTest : public SampleGame<> {
protected:
    struct Listener : AnalyticsSink {
        void Track(std::string_view, const JsonValue&) override {}
        void SetUserProperties(const JsonValue&) override {}
        void SetUserPropertiesOnce(const JsonValue&) override {}
        void ReportAction(std::string_view action, const JsonValue& parameters) override { heard.push_back(std::string(action) + ' ' + parameters.Find("play_id")->text); }
        void TrackByEngine(std::string_view, const JsonValue&) override {}

        std::vector<std::string> heard;
    };

    ReportsTest() { AnalyticsSink::Replace(listener); }
    ~ReportsTest() override { AnalyticsSink::Replace(nullptr); }
    std::vector<std::string> Heard() { return std::exchange(listener->heard, {}); }

    // Declared below the constructor but made before its body runs, so Replace already gets a real
    // listener.
    std::shared_ptr<Listener> listener = std::make_shared<Listener>();
};

TEST_F(ReportsTest, AStepOfTheTutorialOnce) {
    const int32_t before = Player().GuideId();
    for (const auto& [step, touched] : {std::pair(GameConst::GUIDE_5, "EquipListView/1_"), std::pair(GameConst::GUIDE_7, "EquipCompView/Main")}) {
        Player().SetGuideId(step);
        Open(ViewConst::VIEW_EQUIP_COMP);
        // Called only to empty the list, so that what the opening reports isn't counted.
        Heard();
        // The touch comes twice and may be reported once, with the number after the step: step 5
        // would give "gt_guide 6".
        for (int i = 0; i < 2; ++i) Play(std::string(touched) + "; wait 0.5; EquipDetailView/CloseBtn; wait 0.5");
        EXPECT_THAT(Heard(), testing::ElementsAre("gt_guide " + std::to_string(step + 1)));
    }
    Player().SetGuideId(before);
}

TEST_F(ReportsTest, AGiftEachTimeItIsOffered) {
    for (int i = 0; i < 2; ++i) {
        Open(ViewConst::VIEW_DAILYGIFT);
        PassSeconds(2);
        // The list was emptied in the round before, so the second round must bring all three
        // again.
        EXPECT_THAT(Heard(), testing::ElementsAre("gt_ad_button_show 10", "gt_ad_button_show 11", "gt_ad_button_show 12"));
    }
}

}  // namespace
