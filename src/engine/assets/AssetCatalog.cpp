/*
 * Answers requests with a Result that is filled in later. Begin returns it unfinished and starts a
 * coroutine that completes it after NextFrame, so callers have to wait for `done`. Only LoadTexts
 * has work to do, reading text files through Assets; the other steps just succeed. An error left
 * by FailNext makes the next request of its step fail instead.
 */
#include "engine/assets/AssetCatalog.hpp"

#include <array>
#include <functional>

#include "engine/assets/Assets.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

std::array<std::string, 4> nextFailures;

std::shared_ptr<AssetCatalog::Result> Begin(AssetCatalog::Step step, std::function<void(AssetCatalog::Result&)> work = {}) {
    // Run takes its parameters by value because the coroutine goes on after Begin has returned.
    struct Steps {
        static Routine Run(std::shared_ptr<AssetCatalog::Result> result, std::string error, std::function<void(AssetCatalog::Result&)> work) {
            co_await NextFrame();
            result->error = std::move(error);
            result->succeeded = result->error.empty();
            if (result->succeeded && work) result->succeeded = Guard("asset catalogue", [&] { work(*result); }) && result->error.empty();
            result->progress = 1;
            result->done = true;
        }
    };
    auto result = std::make_shared<AssetCatalog::Result>();
    // The planned error is taken out when the request is made, so it counts for this one only.
    Scheduler::Start(Steps::Run(result, std::exchange(nextFailures[size_t(step)], {}), std::move(work)));
    return result;
}

}  // namespace

std::shared_ptr<AssetCatalog::Result> AssetCatalog::Open() { return Begin(Step::Open); }
std::shared_ptr<AssetCatalog::Result> AssetCatalog::LoadList() { return Begin(Step::LoadList); }
std::shared_ptr<AssetCatalog::Result> AssetCatalog::Fetch(std::string_view) { return Begin(Step::Fetch); }

std::shared_ptr<AssetCatalog::Result> AssetCatalog::LoadTexts(std::string_view label, Callback<std::string_view, const std::string&> onText) {
    // The label is copied, as its characters may be gone when the work runs. An unreadable file
    // makes the result a failure, but onText still gets the others.
    return Begin(Step::LoadTexts, [folder = std::string(label) + '/', onText](Result& result) {
        for (const std::string_view ending : {".json", ".csv", ".txt"})
            for (const std::string& name : Assets::List(folder, ending)) {
                const std::optional<std::string> text = Assets::ReadText(folder + name + std::string(ending));
                if (text) onText(name, *text);
                else result.error += name + " can't be read; ";
            }
    });
}

void AssetCatalog::FailNext(Step step, std::string error) { nextFailures[size_t(step)] = std::move(error); }

}  // namespace Engine
