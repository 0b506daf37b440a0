/*
 * Writes reports as lines of JSON to a local file until another sink is put in its place. The
 * public methods of LocalLog differ in the kind and name they pass to Write, which opens or
 * rotates the file when needed and appends a line. Current and Replace work on one shared pointer.
 */
#include "services/AnalyticsSink.hpp"

#include <filesystem>
#include <fstream>

#include "engine/core/Time.hpp"
#include "engine/platform/Platform.hpp"

namespace Kestrune {

namespace {

// One line of JSON a report, in the player's folder. A full file is kept once and then replaced.
class LocalLog : public AnalyticsSink {
public:
    void Track(std::string_view event, const JsonValue& properties) override { Write("event", event, properties); }
    void SetUserProperties(const JsonValue& properties) override { Write("user", "set", properties); }
    void SetUserPropertiesOnce(const JsonValue& properties) override { Write("user", "set once", properties); }
    void ReportAction(std::string_view action, const JsonValue& parameters) override { Write("action", action, parameters); }
    void TrackByEngine(std::string_view event, const JsonValue& properties) override { Write("engine", event, properties); }

private:
    static constexpr std::streamoff largestFile = 1 << 20;

    void Write(std::string_view kind, std::string_view name, const JsonValue& properties) {
        // The size is tested before writing, so a file may pass the limit of 1048576 bytes by its
        // last line. If opening failed, the next report tries again.
        if (!file_.is_open() || file_.tellp() > largestFile) Open();
        JsonValue line = JsonValue::Object();
        line.Set("time", Clock::Current().LocalNow().ToText());
        line.Set("kind", kind);
        line.Set("name", name);
        line.Set("properties", properties);
        file_ << WriteJson(line) << std::endl;  // a phone may kill the game at any moment
    }

    void Open() {
        const std::filesystem::path path = Platform::PlayerFolder() / "analytics.log";
        file_.close();
        std::error_code ignored;
        std::filesystem::create_directories(path.parent_path(), ignored);
        // For a missing file file_size returns the largest uintmax_t, which would pass as too big,
        // so the error code has to be tested as well.
        if (std::filesystem::file_size(path, ignored) > uintmax_t(largestFile) && !ignored) std::filesystem::rename(path, path.string() + ".old", ignored);
        // close() sets the fail bit when no file was open, as on the first report.
        file_.clear();
        file_.open(path, std::ios::app);
    }

    std::ofstream file_;
};

// Built at the first call, so it doesn't depend on the order in which static objects are
// initialised.
std::shared_ptr<AnalyticsSink>& CurrentSink() {
    static std::shared_ptr<AnalyticsSink> sink = std::make_shared<LocalLog>();
    return sink;
}

}  // namespace

AnalyticsSink& AnalyticsSink::Current() { return *CurrentSink(); }

// Hands back the former sink, so a caller can restore it later. A reference got from Current()
// doesn't keep its sink alive.
std::shared_ptr<AnalyticsSink> AnalyticsSink::Replace(std::shared_ptr<AnalyticsSink> sink) {
    if (!sink) sink = std::make_shared<LocalLog>();
    return std::exchange(CurrentSink(), std::move(sink));
}

}  // namespace Kestrune
